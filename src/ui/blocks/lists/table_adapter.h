// The list for rows of different lengths, e.g. in a chat. A row is as long as its collider after it has shown its
// entry, and extends from its position downwards or to the right. The component is on the node that contains the rows,
// below the scroll view.
#pragma once
#include "engine/draw/picture.h"
#include "ui/blocks/lists/grid_item.h"
#include "ui/blocks/lists/loop_scroll_bar.h"

namespace game {

class TableAdapter : public Component {
 public:
  using Entries = List<Ref<GridItem_Data>>;

  // ---- filling. `entries` is shared with the caller: the list changes it, and clear() empties it.
  void setLimitCount(int limit) { limitCount = limit; }
  void setItemGameObject(Node* item) { itemPrefab = item; }
  void setListData(Entries entries, Node* item);  // creates all rows
  // This function and the next two keep in place what the player is reading. `isAddIm`: creates the rows at once, not
  // only when they are nearly visible.
  void insertListData(int slot, const Entries& added, bool isAddIm);
  void addListData(const Entries& newList, bool isAddIm) { insertListData(dataList.size(), newList, isAddIm); }
  void removeItem(GridItem* item);
  void clear();
  const Entries& getTranData() const { return dataList; }

  // ---- scrolling
  void repositionNow();
  void resetPosition();
  void toStart();
  void toEnd();
  bool isEndPosition() const;
  void toEntry(int slot);  // the row must exist, also for the next function
  bool isBeforeView(int slot) const;

  void refreshState();  // creates, shows and hides rows for the present position

  void onCreate() override { setUp(); }
  void onLateFrame() override { refreshState(); }
  void onDestroy() override;

  Ptr<LoopScrollBar> loopScrollBar;
  Ptr<ScrollView> scrollView;
  Ptr<Panel> scrollPanel;
  Entries dataList;
  List<Ptr<GridItem>> itemList;  // one element for each entry; null while its row doesn't exist
  Vec3 panelInitPosition;
  Vec2 panelInitOffset;
  Vec2 centerPosition;  // of the visible part, in the panel
  int buffRange = 0;    // how many rows beyond the visible part exist, on each side
  float showRange = 0;  // length of the visible part
  int padding = 5;      // added to the length of each row
  Ptr<Node> itemPrefab;
  Ptr<Sprite> ornament;  // set by the template; null for most lists
  bool isInit = false;
  int limitCount = -1;  // how many entries are kept, the newest ones; -1: all

 private:
  struct Window {
    int first, last;  // indices of entries, both included
  };
  void setUp();
  void buildRow(int slot);
  void removeSlot(int slot);
  void changeBesideReading(const std::function<void()>& change);
  Window window() const;
  float hiddenLength() const;  // how much longer the content is than the visible part
  float scrolledWay() const;
  float beginOf(const GridItem& row) const;  // distance from the start of the list
  float wayTo(int slot) const;
  void scrollTo(float way);
  bool isVertical() const { return scrollView->movement == ScrollView::vertical; }
  // Direction in which the rows follow each other.
  Vec2 forward() const { return isVertical() ? Vec2{0, -1} : Vec2{1, 0}; }
};

}  // namespace game
