// Rows of lists: the data of an entry, and the component that shows it.
#pragma once
#include "engine/scene/node.h"

namespace game {

struct GridItem_Data : Record {
  Ptr<Node> data_Object;  // the row that showed this entry last
  int id = 0;             // free for use by screens
  Ptr<Node> obj_prefab;   // its own row template, for lists that have none
};

// Base of all rows. The component is on the root of every row template. Buttons are based on it, too.
class GridItem : public Component {
 public:
  // ---- for rows to override
  virtual void initWidget() {}                              // finds the widgets; called for each new entry
  virtual void initItem(const Ref<GridItem_Data>& data) {}  // shows the entry
  virtual void uiUpdate() {}                                // called in every frame while the row is active
  virtual void uninstallTempResource() {}                   // releases large pictures while the list is hidden
  virtual void installTempResource() {}

  // Called by lists: initWidget() and the next two.
  void showEntry(const Ref<GridItem_Data>& data);
  void setGridItem_Data(const Ref<GridItem_Data>& data);
  void _initItem();    // shows the entry, but only once
  void refreshData();  // shows the entry again
  void _uninstallTempResource();
  void _installTempResource();

  void onStart() override;
  void onFrame() override { uiUpdate(); }

  float itemSize = 0;  // length of the row in a `TableAdapter`
  Ref<GridItem_Data> gridData;
  bool isInited = false;
  int itemDelay = 0;  // counts frames, for rows that don't update in each
  int itemMaxLoop = 4;
  bool resourceLoaded = true;
};

}  // namespace game
