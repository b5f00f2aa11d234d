// The list that nearly all screens use. It shows entries as rows of one template in a scroll view, in one or more
// columns, and creates only the rows near the visible part. The component is on the node that contains the rows, below
// the scroll view.
#pragma once
#include "engine/draw/picture.h"
#include "engine/touch/scroll_view.h"
#include "ui/blocks/lists/grid_item.h"
#include "ui/blocks/lists/loop_scroll_bar.h"

namespace game {

enum GRID_RUNTYPE {
  GRID_TYPE_NONE,         // all rows are created at once
  GRID_TYPE_READLOAD,     // rows are created when they are nearly visible
  GRID_TYPE_READHIDE,     // the same as READLOAD
  GRID_TYPE_READLOADPOOL  // the same, and rows that are no longer visible are reused
};

class GridAdapter : public Component {
 public:
  using Entries = List<Ref<GridItem_Data>>;
  using Rows = List<Ptr<GridItem>>;

  // ---- filling. `entries` is shared with the caller: the list changes it, and clear() empties it.
  void setListData(Entries entries, Node* item, GRID_RUNTYPE newRunType, bool isUseHide);
  void clear(bool keep = false);  // true: the next setListData() keeps the scrolled position, if there were entries
  void addListData(Entries newList);
  void InsertListData(const Ref<GridItem_Data>& temp, int startIndex);  // for scripts
  void InsertItemListNode(int index, const Ref<GridItem_Data>& data);   // creates its row at once
  void removeItem(const Ref<GridItem_Data>& data);
  void removeItem(GridItem* item);
  void refreshItemsData();
  void refreshNullFlag();
  void sayWhenEmpty(const std::string& words);  // text for an empty list, e.g. where such things come from

  // Calls `refill` in the frame after `records` have got other elements, e.g. because they arrive after the screen has
  // opened. It waits while a finger or another window is on the list, because both would end up at another row, and
  // while the list still moves. Right after it, rows that are built anew can't be tapped, as in a new window.
  template <class... Kinds>
  void refillOnChange(std::function<void()> refill, const List<Ref<Kinds>>&... records) {
    recordsNow_ = [records...] {  // copies refer to the same elements
      std::vector<AnyRef> all;
      const auto add = [&](const std::vector<AnyRef>& some) {
        all.insert(all.end(), some.begin(), some.end());
        all.emplace_back();  // marks the end, because an element can change from one list to the next
      };
      (add(records.raw()), ...);
      return all;
    };
    shownRecords_ = recordsNow_();
    refill_ = std::move(refill);
  }

  // ---- scrolling
  void repositionGrid();
  void resetPosition();
  void toStart();
  void toEnd();
  void scrollOn(int lines);
  bool isEndPosition() const;
  void restrictOffset();         // springs back into the list in the next frame
  Routine respositionInitNow();  // for scripts

  // ---- measures
  void setCell(int width, int height);
  int lines() const;
  int lineOf(int slot) const { return slot / std::max(maxColumeLimit, 1); }
  Vec3 placeOf(int slot) const;  // where the entry's row is, whether it exists or not
  int getListHeight() const;
  float getGridSize() const;
  bool isFullCell() const { return getGridSize() * scale() >= showRange; }
  // Scale of the node with all rows, along the list.
  float scale() const { return isVor ? node->scale().y : node->scale().x; }
  const Rows& getTransList() const { return itemList; }  // one element for each entry; null while its row doesn't exist
  const Entries& getDataList() const { return dataList; }
  Node* getScrollPanel();

  void refreshState();  // creates, parks and hides rows for the present position

  void onCreate() override { initWidget(); }
  void onFrame() override;
  void onLateFrame() override;
  void onDestroy() override;

  GRID_RUNTYPE runType = GRID_TYPE_NONE;
  Ptr<LoopScrollBar> loopScrollBar;
  Ptr<ScrollView> scrollView;
  Ptr<Panel> scrollPanel;
  Entries dataList;
  Rows itemList;
  Vec3 panelInitPosition, panelFinishPosition;  // after the set-up; at the start of the list
  Vec2 panelInitOffset, panelFinishOffset;
  Vec2 centerPosition;  // of the visible part, in the panel
  bool isHor = false, isVor = false;
  float itemGap = 0;        // distance between two lines
  float itemGapSecond = 0;  // distance between two columns
  float buffRange = 0;      // rows exist up to half of this length beyond each end of the visible part
  float showRange = 0;      // length of the visible part
  Ptr<Node> itemPrefab;
  bool isShowNULL = true;  // whether an empty list shows a picture
  Ptr<Sprite> sprite_null;
  Ptr<Sprite> ornament;  // set by the template; null for most lists
  bool useReadLoad = false, useItemPool = false, useHideMode = false;
  float cellWidth = 0, cellHeight = 0;
  int maxColumeLimit = 1;
  bool isLoadFinish = false;
  bool isInit = false;
  Rows itemPool;     // parked rows for reuse, the oldest first
  Rows useItemList;  // rows near the visible part; only with a pool
  Vec3 keepPosition;
  Vec2 keepClipOffset;
  bool isKeepPosition = false;

 private:
  bool isInUse() const;
  void initWidget();
  void addNullPicture();
  void takeAxis(float width, float height);
  void measureView();
  void prepareTemplate();
  void buildFirstRows();
  void buildRow(int slot);
  void fitCollider(GridItem* row) const;
  void parkRow(int slot);
  void removeSlot(int slot);
  void countAsNew(int first);  // the player has to see the rows from this one on before they can be tapped
  void entriesChanged();
  void placePanel(Vec3 position, Vec2 clipOffset);
  float contentLength() const { return itemGap * scale() * float(lines()); }
  struct Window {
    int first, last;  // indices of entries, both included
  };
  Window window() const;

  std::function<std::vector<AnyRef>()> recordsNow_;  // empty if the list doesn't follow any records
  std::vector<AnyRef> shownRecords_;                 // as they were at the last refill
  std::function<void()> refill_;
};

}  // namespace game
