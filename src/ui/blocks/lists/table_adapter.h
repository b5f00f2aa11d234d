// The list for rows of different lengths, as in a chat: each is as long as its collider once it shows its entry, and
// hangs from its own place downwards or to the right. Sits on the node that holds the rows, below the scroll view.
#pragma once
#include "ui/blocks/lists/grid_item.h"
#include "ui/blocks/lists/loop_scroll_bar.h"

namespace game {

class TableAdapter : public Component {
 public:
  using Entries = List<Ref<GridItem_Data>>;

  // ---- filling. The list stays the caller's own: it is changed here and emptied by clear().
  void setLimitCount(int limit) { limitCount = limit; }
  void setItemGameObject(Node* item) { itemPrefab = item; }
  void setListData(Entries entries, Node* item);    // builds every row
  void addListData(Entries newList, bool isAddIm);  // their rows at once, or when the view comes near
  void removeItem(GridItem* item);
  void clear();
  const Entries& getTranData() const { return dataList; }

  // ---- place in the list
  void repositionNow();
  void resetPosition();
  void toStart();
  void toEnd();
  bool isEndPosition() const;
  void toEntry(int slot);  // this and the next for one whose row is built
  bool isBeforeView(int slot) const;

  void refreshState();  // builds, shows and hides rows as the view stands now

  void onCreate() override { setUp(); }
  void onLateFrame() override { refreshState(); }
  void onDestroy() override;

  Ptr<LoopScrollBar> loopScrollBar;
  Ptr<ScrollView> scrollView;
  Ptr<Panel> scrollPanel;
  Entries dataList;
  List<Ptr<GridItem>> itemList;  // one place for each entry, empty while its row isn't built
  Vec3 panelInitPosition;
  Vec2 panelInitOffset;
  Vec2 centerPosition;  // of the view, in the panel
  int buffRange = 0;    // rows beyond each side of the view
  float showRange = 0;  // length of the view
  int padding = 5;      // added to each row
  Ptr<Node> itemPrefab;
  bool isInit = false;
  int limitCount = -1;  // only so many entries are kept, the newest; -1: all

 private:
  struct Window {
    int first, last;  // slots, both inside
  };
  void setUp();
  void buildRow(int slot);
  void removeSlot(int slot);
  Window window() const;
  float hiddenLength() const;  // what the content is longer than the view
  float scrolledWay() const;
  float wayTo(int slot) const;
  void scrollTo(float way);
  bool isVertical() const { return scrollView->movement == ScrollView::vertical; }
  Vec2 forward() const { return isVertical() ? Vec2{0, -1} : Vec2{1, 0}; }  // where later rows lie
};

}  // namespace game
