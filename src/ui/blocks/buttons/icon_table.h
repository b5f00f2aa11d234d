// Strips of tabs or icons at the top of a screen. There is a cell for each entry, and one cell is selected.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/touch/scroll_view.h"

namespace game {

struct IconBaseItem_Data : Record {
  int itemId = 0;  // identifies the entry when a cell is selected
  std::string itemTitle;
  int extraInt0 = 0, extraInt1 = 0;  // free for use by screens
};

// A cell. The component is on the root of the cell's template.
class IconBaseItem : public Component {
 public:
  virtual void initWidget() {}
  virtual void initItem(const Ref<IconBaseItem_Data>& data) {}
  virtual void setItemChange(bool isSelected) {}

  void setGridItem_Data(const Ref<IconBaseItem_Data>& data);
  void _initItem();    // shows the entry, but only once
  void refreshData();  // shows the entry again
  void setItemCallBack(callbackInt callInt) { itemCallBack = std::move(callInt); }
  void excateCallBack(int itemId);  // called when the cell was pressed

  Ref<IconBaseItem_Data> gridData;
  bool isInited = false;
  callbackInt itemCallBack;
};

class TaskIconItem;
class TopTabItem;

// The strip. Its node must be directly below a scroll view.
class IconTable : public Component {
 public:
  // `entries` is shared with the caller: the strip changes the list, and clear() empties it.
  void setGridItems(List<Ref<IconBaseItem_Data>> entries, Node* prefab, callbackInt event, int defaultShow);
  void setShowItemIndex(int itemId);
  void resetScrollView();
  void clear();
  void removeItem(TopTabItem* cell);  // gives the other entries new ids
  const List<Ptr<IconBaseItem>>& GetChildList() const { return iconItems; }

  void onCreate() override;

  callbackInt tableEvent;  // called with the selected id
  List<Ptr<IconBaseItem>> iconItems;
  List<Ref<IconBaseItem_Data>> datas;
  Ptr<Node> prefabObject;
  Pivot cellPivot = Pivot::left;  // which point of a cell is at the cell's position
  Vec2 padding;                   // only x is used: the distance between two cells
  Ptr<ScrollView> scrollView;
  int nowindex = 0;

 private:
  void addCell(int index);
  void ResetPosotion();
};

// A fixed set of pictures for tabs.
class IconGroup : public Component {
 public:
  void setItem(TopTabItem* itemScript, int index);
  void setItem(TaskIconItem* item, int index);

  void onDestroy() override;

  Array<Ptr<Sprite>> mSprite;
};

}  // namespace game
