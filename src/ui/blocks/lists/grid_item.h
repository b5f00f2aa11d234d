// Rows of lists: what an entry holds, and the component that shows it.
#pragma once
#include "engine/scene/node.h"

namespace game {

struct GridItem_Data : Record {
  Ptr<Node> data_Object;  // the row that showed this entry last
  int id = 0;             // free for the screens
  Ptr<Node> obj_prefab;   // its own row template, for lists without one
};

// On the root of every row template. Buttons build on it too.
class GridItem : public Component {
 public:
  // ---- for rows to override
  virtual void initWidget() {}                              // find the widgets; each time it gets an entry
  virtual void initItem(const Ref<GridItem_Data>& data) {}  // show the entry
  virtual void uiUpdate() {}                                // every frame while the row is active
  virtual void uninstallTempResource() {}                   // lets go of heavy pictures while the list is hidden
  virtual void installTempResource() {}

  void showEntry(const Ref<GridItem_Data>& data);  // what lists do with a row: initWidget and the next two
  void setGridItem_Data(const Ref<GridItem_Data>& data);
  void _initItem();    // once for each entry
  void refreshData();  // shows it again
  void _uninstallTempResource();
  void _installTempResource();

  void onStart() override;
  void onFrame() override { uiUpdate(); }

  float itemSize = 0;  // along a table's axis
  Ref<GridItem_Data> gridData;
  bool isInited = false;
  int itemDelay = 0;  // for rows that update less often, as dialogs do
  int itemMaxLoop = 4;
  bool resourceLoaded = true;
};

}  // namespace game
