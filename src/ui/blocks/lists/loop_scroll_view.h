// A list that keeps only the rows in view, and one more at each end. Each new row is placed beside its neighbour by
// the sizes of their root widgets, so they may differ. Sits on the node of the scroll view.
#pragma once
#include "engine/draw/widget.h"
#include "ui/blocks/lists/loop_scroll_bar.h"

namespace game {

// An entry.
struct LoopItemData : Record {
  void setId(int value) { id = value; }
  void setType(int value) { type = value; }

  Ref<Record> userData;
  int id = -1;
  int type = -1;
};

// A row.
struct LoopItemObject : Record {
  Ptr<Widget> widget;
  int dataIndex = -1;  // of its entry; -1 while it is parked
};

class LoopScrollView : public Component {
 public:
  enum ArrangeDirection { Left_to_Right, Right_to_Left, Up_to_Down, Down_to_Up };  // where later entries follow
  // Fills a row, and may change its size.
  using DelegateHandler = std::function<void(const Ref<LoopItemObject>& item, const Ref<LoopItemData>& data)>;

  // The list stays the caller's own: it is changed here and emptied by clear().
  void Init(List<Ref<LoopItemData>> datas, DelegateHandler onItemInitCallback);
  void setItemPrefab(Node* prefab) { itemPrefab = prefab; }
  void RemoveNode(int id);
  void setShowIndex(int id);  // for scripts; only tells the log if there is no such entry
  void clear();

  bool isVertical() const { return arrangeDirection >= Up_to_Down; }
  float lengthOf(const LoopItemObject& row) const;

  void onCreate() override;
  void onLateFrame() override { followView(); }

  Ptr<LoopScrollBar> loopScrollBar;
  ArrangeDirection arrangeDirection = Up_to_Down;
  Ptr<Node> itemPrefab;
  List<Ref<LoopItemObject>> itemsList;  // in the order of their entries
  List<Ref<LoopItemData>> datasList;
  Ptr<ScrollView> scrollView;
  Ptr<Node> itemParent;
  Ref<LoopItemObject> firstItem, lastItem;
  DelegateHandler OnItemInit;
  Vec3 itemStartPos;  // of the first entry's row
  float gapDis = 0;
  List<Ref<LoopItemObject>> itemLoop;  // parked rows, oldest first
  float initLocalX = 0, initLocalY = 0;
  float totlePanelWidth = 0;  // length of the view

 private:
  enum End { front = -1, back = 1 };
  void followView();
  bool mend(End end);  // adds or parks one row there; false if all is well
  void InitItem(const Ref<LoopItemObject>& row, int index);
  Ref<LoopItemObject> takeRow(int index);
  void parkRow(int place);
  void findEnds();
  int indexOfEntry(int id) const;
  Vec3 forward() const;
};

}  // namespace game
