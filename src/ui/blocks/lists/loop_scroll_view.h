// A list that has only the visible rows, and one more at each end. Rows can differ in size: each new row is placed
// beside its neighbour by the sizes of their root widgets. The component is on the node of the scroll view.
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
  int dataIndex = -1;  // index of its entry; -1 while the row is parked
};

class LoopScrollView : public Component {
 public:
  // Direction in which the entries follow each other.
  enum ArrangeDirection { Left_to_Right, Right_to_Left, Up_to_Down, Down_to_Up };
  // Fills a row, and may change its size.
  using DelegateHandler = std::function<void(const Ref<LoopItemObject>& item, const Ref<LoopItemData>& data)>;

  // `datas` is shared with the caller: the list changes it, and clear() empties it.
  void Init(List<Ref<LoopItemData>> datas, DelegateHandler onItemInitCallback);
  void setItemPrefab(Node* prefab) { itemPrefab = prefab; }
  void RemoveNode(int id);
  void setShowIndex(int id);  // for scripts; only writes to the log if there is no such entry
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
  Vec3 itemStartPos;  // position of the first entry's row
  float gapDis = 0;
  List<Ref<LoopItemObject>> itemLoop;  // parked rows for reuse, the oldest first
  float initLocalX = 0, initLocalY = 0;
  float totlePanelWidth = 0;  // length of the visible part

 private:
  enum End { front = -1, back = 1 };
  void followView();
  bool adjustEnd(End end);  // adds or parks one row at this end; false if nothing was to do
  void InitItem(const Ref<LoopItemObject>& row, int index);
  Ref<LoopItemObject> takeRow(int index);
  void parkRow(int place);
  void findEnds();
  int indexOfEntry(int id) const;
  Vec3 forward() const;
};

}  // namespace game
