// The list of the whole game: shows a list of entries as rows of one template in a scroll view, in one or more columns,
// and builds only the rows that are near the window. Sits on the node that holds the rows, below the scroll view.
#pragma once
#include "engine/draw/picture.h"
#include "engine/touch/scroll_view.h"
#include "ui/blocks/lists/grid_item.h"
#include "ui/blocks/lists/loop_scroll_bar.h"

namespace game {

enum GRID_RUNTYPE {
  GRID_TYPE_NONE,         // all rows at once
  GRID_TYPE_READLOAD,     // rows are built when the window comes near them
  GRID_TYPE_READHIDE,     // the same
  GRID_TYPE_READLOADPOOL  // and those that the window has left are used again
};

class GridAdapter : public Component {
 public:
  using Entries = List<Ref<GridItem_Data>>;
  using Rows = List<Ptr<GridItem>>;

  // ---- filling. The list stays the caller's own: it is changed here and emptied by clear().
  void setListData(Entries entries, Node* item, GRID_RUNTYPE newRunType, bool isUseHide);
  void clear(bool keep = false);  // true: the next filling keeps the place in the list
  void addListData(Entries newList);
  void InsertListData(const Ref<GridItem_Data>& temp, int startIndex);  // for scripts
  void InsertItemListNode(int index, const Ref<GridItem_Data>& data);   // its row is built at once
  void removeItem(const Ref<GridItem_Data>& data);
  void removeItem(GridItem* item);
  void refreshItemsData();
  void refreshNullFlag();
  void sayWhenEmpty(const std::string& words);  // where something comes from, say

  // ---- place in the list
  void repositionGrid();
  void resetPosition();
  void toStart();
  void toEnd();
  void scrollOn(int lines);
  bool isEndPosition() const;
  void restrictOffset();         // one frame later, springs back inside
  Routine respositionInitNow();  // for scripts

  // ---- measures
  void setCell(int width, int height);
  int lines() const;
  int lineOf(int slot) const { return slot / std::max(maxColumeLimit, 1); }
  int getListHeight() const;
  float getGridSize() const;
  bool isFullCell() const { return getGridSize() * scale() >= showRange; }
  float scale() const { return isVor ? node->scale().y : node->scale().x; }  // of all rows together, along the list
  const Rows& getTransList() const { return itemList; }  // one place for each entry, empty while its row isn't built
  const Entries& getDataList() const { return dataList; }
  Node* getScrollPanel();

  void refreshState();  // builds, parks and hides rows as the window stands now

  void onCreate() override { initWidget(); }
  void onLateFrame() override;
  void onDestroy() override;

  GRID_RUNTYPE runType = GRID_TYPE_NONE;
  Ptr<LoopScrollBar> loopScrollBar;
  Ptr<ScrollView> scrollView;
  Ptr<Panel> scrollPanel;
  Entries dataList;
  Rows itemList;
  Vec3 panelInitPosition, panelFinishPosition;  // after set-up; at the list's start
  Vec2 panelInitOffset, panelFinishOffset;
  Vec2 centerPosition;  // of the view, in the panel
  bool isHor = false, isVor = false;
  float itemGap = 0;        // from line to line
  float itemGapSecond = 0;  // from column to column
  float buffRange = 0;      // how much more than the view is built
  float showRange = 0;      // length of the view
  Ptr<Node> itemPrefab;
  bool isShowNULL = true;  // an empty list shows a picture
  Ptr<Sprite> sprite_null;
  Ptr<Sprite> ornament;  // stands at the foot of a short list; of one that runs sideways, in its corner
  bool useReadLoad = false, useItemPool = false, useHideMode = false;
  float cellWidth = 0, cellHeight = 0;
  int maxColumeLimit = 1;
  bool isLoadFinish = false;
  bool isInit = false;
  Rows itemPool;     // parked rows, oldest first
  Rows useItemList;  // inside the window; with a pool only
  Vec3 keepPosition;
  Vec2 keepClipOffset;
  bool isKeepPosition = false;

 private:
  void initWidget();
  void addNullPicture();
  void placeOrnament();
  void takeAxis(float width, float height);
  void measureView();
  void prepareTemplate();
  void buildFirstRows();
  void buildRow(int slot);
  void fitCollider(GridItem* row) const;
  void parkRow(int slot);
  void removeSlot(int slot);
  void entriesChanged();
  void placePanel(Vec3 position, Vec2 clipOffset);
  float contentLength() const { return itemGap * scale() * float(lines()); }
  struct Window {
    int first, last;  // slots, both inside
  };
  Window window() const;
};

}  // namespace game
