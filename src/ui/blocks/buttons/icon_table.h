// Strips of tabs or icons at the head of a screen: one cell for each entry, one of them chosen.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"
#include "engine/touch/scroll_view.h"

namespace game {

struct IconBaseItem_Data : Record {
  int itemId = 0;  // what the strip chooses and reports by
  std::string itemTitle;
  int extraInt0 = 0, extraInt1 = 0;  // free
};

// On the root of a cell's template.
class IconBaseItem : public Component {
 public:
  virtual void initWidget() {}
  virtual void initItem(const Ref<IconBaseItem_Data>& data) {}
  virtual void setItemChange(bool isSelected) {}

  void setGridItem_Data(const Ref<IconBaseItem_Data>& data);
  void _initItem();    // once for each entry
  void refreshData();  // shows it again
  void setItemCallBack(callbackInt callInt) { itemCallBack = std::move(callInt); }
  void excateCallBack(int itemId);  // the cell was pressed

  Ref<IconBaseItem_Data> gridData;
  bool isInited = false;
  callbackInt itemCallBack;
};

class TaskIconItem;
class TopTabItem;

// Sits on a node right below a scroll view.
class IconTable : public Component {
 public:
  // The list stays the caller's own: it is changed here and emptied by clear().
  void setGridItems(List<Ref<IconBaseItem_Data>> entries, Node* prefab, callbackInt event, int defaultShow);
  void setShowItemIndex(int itemId);
  void resetScrollView();
  void clear();
  void removeItem(TopTabItem* cell);  // the ids of the others are counted anew
  const List<Ptr<IconBaseItem>>& GetChildList() const { return iconItems; }

  void onCreate() override;

  callbackInt tableEvent;  // gets the chosen id
  List<Ptr<IconBaseItem>> iconItems;
  List<Ref<IconBaseItem_Data>> datas;
  Ptr<Node> prefabObject;
  Pivot cellPivot = Pivot::left;  // which point of a cell stands on its place
  Vec2 padding;                   // only x: between two cells
  Ptr<ScrollView> scrollView;
  int nowindex = 0;

 private:
  void addCell(int index);
  void ResetPosotion();
};

// A fixed set of pictures that are handed out to tabs.
class IconGroup : public Component {
 public:
  void setItem(TopTabItem* itemScript, int index);
  void setItem(TaskIconItem* item, int index);

  void onDestroy() override;

  Array<Ptr<Sprite>> mSprite;
};

}  // namespace game
