/*
 * Checks the scrolling lists: grids filled from data, rows attached by the screen, tables of rows
 * with different heights, and looping lists. Each test builds a view 400 wide and 800 high, fills
 * a list in it, scrolls by hand or by a simulated swipe, and compares which rows exist, where they
 * lie and what they show. Rows are mostly 100 high, so offsets can be worked out as row number
 * times 100, and a list of n rows ends at n * 100 - 800. Springs and momentum need frames to pass
 * before a position is final.
 */
#include <gtest/gtest.h>

#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/motion/spring.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"
#include "engine/touch/buttons.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "tests/unit/empty_scene.h"
#include "tests/unit/interface_parts.h"
#include "tests/unit/pass.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/lists/grid_attach.h"
#include "ui/blocks/lists/loop_scroll_view.h"
#include "ui/blocks/lists/table_adapter.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

struct ListsTest : EmptyScene {
  static Node* view400x800(ScrollView::Movement movement = ScrollView::vertical) {
    Node* view = addChild(nullptr, "view");
    auto* panel = view->add<Panel>();
    panel->setClipping(true);
    // The region is centred on the node, so the upper edge of the view lies at y = 400.
    panel->setBaseRegion({0, 0, 400, 800});
    view->add<ScrollView>()->movement = movement;
    return view;
  }
  // A list whose rows are 100 high.
  static GridAdapter* list(int columns = 1, ScrollView::Movement movement = ScrollView::vertical) {
    Node* view = view400x800(movement);
    Node* rows = newTemplate("rows");
    auto* grid = rows->add<Grid>();
    grid->cellWidth = 120;
    grid->perLine = columns;
    rows->add<GridAdapter>()->isShowNULL = false;
    // The rows join the view last, when the grid and its adapter are already set up.
    rows->setParent(view);
    return rows->get<GridAdapter>();
  }
  static Node* newRow() {
    Node* made = newTemplate("row");
    made->add<Widget>();
    made->add<TestRow>();
    made->add<Collider>();
    return made;
  }
  // The template is made on the first call and shared by later tests, so a test mustn't change it.
  static Node* row() {
    static Node* original = newRow();
    return original;
  }
  // Ids equal indices, so a row that shows 30 stands for entry 30.
  static GridAdapter::Entries entries(int count) {
    GridAdapter::Entries all;
    for (int i = 0; i < count; ++i) {
      all.add(make<GridItem_Data>());
      all.last()->id = i;
    }
    return all;
  }
  // Indices of the first and last row that exist.
  static std::pair<int, int> built(const GridAdapter* grid, bool shownOnly = false) {
    int first = -1, last = -1;
    for (int i = 0; i < grid->getTransList().size(); ++i) {
      const Ptr<GridItem>& item = grid->getTransList()[i];
      if (!item || (shownOnly && !item->node->active())) continue;
      if (first < 0) first = i;
      last = i;
    }
    return {first, last};
  }
};

TEST_F(ListsTest, OnlyRowsNearTheViewAreBuilt) {
  struct Case {
    const char* name;
    GRID_RUNTYPE type;
    bool hides;
    std::pair<int, int> filled, scrolled;  // indices of the first and last row that exist, before and after scrolling
  };
  // After scrolling by 3000, rows 30 to 37 fill the view. Rows 22 to 46 reach one more view height
  // to either side: (3000 - 800) / 100 = 22 and (3800 + 800) / 100 = 46. Loading when needed keeps
  // the rows already made, so its range still begins at 0.
  const Case cases[] = {{"all", GRID_TYPE_NONE, false, {0, 199}, {0, 199}},
                        {"all, hidden outside", GRID_TYPE_NONE, true, {0, 199}, {22, 46}},
                        {"when needed", GRID_TYPE_READLOAD, false, {0, 23}, {0, 46}},
                        {"used again", GRID_TYPE_READLOADPOOL, false, {0, 23}, {22, 46}}};
  for (const Case& one : cases) {
    SCOPED_TRACE(one.name);
    GridAdapter* grid = list();
    grid->setListData(entries(200), row(), one.type, one.hides);
    EXPECT_EQ(built(grid), one.filled);
    scrollPanel(grid->getScrollPanel(), {0, 3000});
    // No frame passes here, so the list has to be told to look at its new offset.
    grid->refreshState();
    EXPECT_EQ(built(grid, one.hides), one.scrolled);
    auto* seen = dynamic_cast<TestRow*>(grid->getTransList()[30].get());
    EXPECT_EQ(seen->shown, 30);
    // With GRID_TYPE_READLOADPOOL, row 30 is an object that showed an earlier entry before, so it
    // has been filled twice.
    EXPECT_EQ(seen->bound, one.type == GRID_TYPE_READLOADPOOL ? 2 : 1);
    EXPECT_EQ(seen->node->position().y, -3000);
  }
}

TEST_F(ListsTest, ColumnsAndLinesAreCentred) {
  GridAdapter* upright = list(3);
  upright->setListData(entries(5), row(), GRID_TYPE_NONE, false);
  // Middle of the first row, half a row below the upper end of the view.
  EXPECT_EQ(upright->node->position(), Vec3(0, 350));
  const auto at = [](GridAdapter* grid, int slot) { return grid->getTransList()[slot]->node->position(); };
  // Three columns of 120 lie at x = -120, 0 and 120. Slot 4 is the middle one of the second row.
  EXPECT_EQ(at(upright, 0), Vec3(-120, 0));
  EXPECT_EQ(at(upright, 4), Vec3(0, -100));
  EXPECT_EQ(upright->getListHeight(), 200);

  GridAdapter* lying = list(2, ScrollView::horizontal);
  lying->setListData(entries(3), row(), GRID_TYPE_NONE, false);
  // In a horizontal list perLine counts the lines from top to bottom. Two lines of 100 lie at y =
  // 50 and -50, and slot 2 starts the next column.
  EXPECT_EQ(at(lying, 1), Vec3(0, -50));
  EXPECT_EQ(at(lying, 2), Vec3(120, 50));
}

TEST_F(ListsTest, AShorterListScrollsBackIntoView) {
  GridAdapter* grid = list();
  grid->setListData(entries(50), row(), GRID_TYPE_READLOAD, false);
  EXPECT_FALSE(grid->isEndPosition());
  grid->toEnd();
  EXPECT_TRUE(grid->isEndPosition());
  grid->clear(true);
  // The list is shorter now, so it has to scroll back into view.
  grid->setListData(entries(20), row(), GRID_TYPE_READLOAD, false);
  // Clearing with true keeps the offset from the longer list, whose end was at 5000 - 800 = 4200.
  EXPECT_GT(grid->getScrollPanel()->position().y, 4000);
  pass(60);
  // The list springs back to its new end, 20 * 100 - 800 = 1200.
  EXPECT_NEAR(grid->getScrollPanel()->position().y, 1200, 1);

  const auto wanted = grid->getDataList()[12];
  PlatformTools::correctScrollItem_GridItem(grid, wanted);
  // The upper edge of the wanted row goes to the middle of the view: 12 * 100 - 400 = 800. This
  // happens at once, without frames passing.
  EXPECT_EQ(grid->getScrollPanel()->position().y, 800);
  grid->removeItem(wanted);
  EXPECT_EQ(grid->getDataList().size(), 19);
  // The entries after the removed one move up a slot, so slot 12 now shows the id 13.
  EXPECT_EQ(dynamic_cast<TestRow&>(*grid->getTransList()[12]).shown, 13);

  grid->toEnd();
  pass(60);
  // Removing the last of 19 rows moves the end from 1100 to 1000, so the rows left shift on the
  // screen.
  grid->removeItem(grid->getDataList().last());
  EXPECT_GT(grid->getTransList()[15]->node->ensure<TouchStop>()->newUntil, Clock::time())
      << "the rows above a removed one move back, too, so the player has to see them first";
}

TEST_F(ListsTest, ColumnsScrollByLines) {
  GridAdapter* grid = list(3);
  grid->setListData(entries(60), row(), GRID_TYPE_READLOAD, false);
  for (const auto& [slot, place] : {std::pair{31, 600}, {59, 1200}, {2, 0}}) {
    PlatformTools::correctScrollItem_GridItem(grid, grid->getDataList()[slot]);
    EXPECT_EQ(grid->getScrollPanel()->position().y, place) << slot;
    EXPECT_TRUE(grid->getTransList()[slot]);
  }
}

TEST_F(ListsTest, ScrollingTakesTheScaleOfTheListIntoAccount) {
  GridAdapter* grid = list();
  grid->node->setScale(2);
  grid->setListData(entries(20), row(), GRID_TYPE_READLOAD, false);
  EXPECT_EQ(grid->node->position(), Vec3(0, 300));  // middle of the first row, which is 200 high at this scale
  grid->toEnd();
  EXPECT_TRUE(grid->isEndPosition());
  // The offset is measured in the view's units, so a row counts 200 here, not 100.
  EXPECT_NEAR(grid->getScrollPanel()->position().y, 20 * 200 - 800, 15);
  PlatformTools::correctScrollItem_GridItem(grid, grid->getDataList()[12]);
  EXPECT_EQ(grid->getScrollPanel()->position().y, 12 * 200 - 400);
}

TEST_F(ListsTest, ARowThatFailsToBuildDoesntStopTheOthers) {
  GridAdapter* grid = list();
  auto all = entries(100);
  // The id -1 marks the one entry whose row is meant to fail.
  all[30]->id = -1;
  grid->setListData(all, row(), GRID_TYPE_READLOAD, false);
  scrollPanel(grid->getScrollPanel(), {0, 2000});
  grid->refreshState();
  // The second call would try row 30 again. The 37 children below, one for each of rows 0 to 36,
  // show that no extra node is left behind.
  grid->refreshState();
  EXPECT_EQ(built(grid), std::pair(0, 36));
  EXPECT_EQ(grid->node->children().size(), 37U);

  all.clear();  // the screen clears its own array while the list still uses it
  scrollPanel(grid->getScrollPanel(), {0, 2000});
  EXPECT_NO_THROW(grid->refreshState());
}

// ---- rows that the screen makes itself

TEST_F(ListsTest, AttachedRowsKeepTheirPlacesWhileHidden) {
  Node* rows = addChild(view400x800(), "rows");
  rows->setPosition({0, 350});
  rows->add<Grid>()->perLine = 1;
  auto* attach = rows->add<GridAttach>();
  for (int i = 0; i < 30; ++i) addChild(rows, row());
  attach->repositionNow();
  Loop::frame();
  const auto shown = [&](int slot) { return attach->obj[slot]->active(); };
  EXPECT_TRUE(shown(8)) << "the ninth row is the last one near enough to be shown";
  EXPECT_FALSE(shown(9)) << "the ninth row is the last one near enough to be shown";

  // 30 rows end at 3000 - 800 = 2200.
  attach->scrollView->moveBy({0, 2200});  // scrolls to the end
  Loop::frame();
  EXPECT_FALSE(shown(0));
  EXPECT_TRUE(shown(29));
  addChild(rows, row());
  // With true the offset stays as it is while the new row gets its place. The call without it
  // further down goes back to the first row.
  attach->repositionNow(true);
  EXPECT_EQ(attach->obj[30]->position().y, -3000);
  EXPECT_NEAR(attach->scrollPanel->clipOffset().y, -2200, 1);

  // Later rows move up after each removal, so slot 0 is a different row each time.
  for (int i = 0; i < 3; ++i) attach->RemoveNode(attach->obj[0].get());
  Loop::frame();
  EXPECT_EQ(attach->obj[27]->position().y, -2700);
  // 28 rows remain, so the end moves back from 2200 to 2800 - 800 = 2000.
  EXPECT_NEAR(attach->scrollPanel->clipOffset().y, -2000, 1) << "no gap stays behind the last row";
  attach->repositionNow();
  EXPECT_TRUE(shown(0));
  EXPECT_FALSE(shown(27));
}

// ---- rows of different lengths

TEST_F(ListsTest, ATableStacksRowsOfAnyHeightAndKeepsTheNewest) {
  Node* original = newTemplate("message");
  // With the pivot at the top, a row's position is its upper edge, whatever its height.
  original->add<Widget>()->setPivot(Pivot::top);
  original->add<Collider>();
  original->add<LongRow>();
  auto* table = addChild(view400x800(), "rows")->add<TableAdapter>();
  // The ids serve as heights here: LongRow takes its length from the entry.
  const auto lengths = [](std::initializer_list<int> all) {
    TableAdapter::Entries made = entries(int(all.size()));
    for (int i = 0; i < made.size(); ++i) made[i]->id = all.begin()[i];
    return made;
  };
  table->setLimitCount(50);
  table->setListData(lengths({35, 55, 95}), original);
  // Rows are 5 apart: 35 + 5 = 40, then 40 + 55 + 5 = 100.
  EXPECT_EQ(table->itemList[1]->node->position().y, -40);
  EXPECT_EQ(table->itemList[2]->node->position().y, -100);
  EXPECT_TRUE(table->isEndPosition()) << "a list that fits is always at its end";

  for (int i = 0; i < 48; ++i) table->addListData(lengths({95}), false);
  Loop::frame();
  // 3 + 48 entries are one more than the limit of 50, so the oldest, 35 high, is dropped and the
  // one of 55 moves to the top.
  EXPECT_EQ(table->getTranData().size(), 50);
  EXPECT_EQ(table->itemList[0]->gridData->id, 55);
  EXPECT_EQ(table->itemList[0]->node->position().y, 0);
  EXPECT_TRUE(table->itemList[14]) << "five rows below the view are built ahead";
  EXPECT_FALSE(table->itemList[15]) << "five rows below the view are built ahead";

  table->clear();
  for (int i = 0; i < 30; ++i) table->addListData(lengths({95}), true);
  EXPECT_FALSE(table->isEndPosition());
  table->toEnd();
  Loop::frame();
  EXPECT_EQ(table->scrollPanel->clipOffset().y, -(3000 - 10 - 800));
  EXPECT_TRUE(table->isEndPosition());
  // Some rows above the view stay active as well: row 16 ends well above the part that is shown.
  EXPECT_TRUE(table->itemList[16]->node->active());
  EXPECT_FALSE(table->itemList[15]->node->active());

  table->toEntry(10);
  // Held by pointer, because its index changes from 10 to 12 when two rows are inserted above it.
  const Ptr<GridItem> read = table->itemList[10];
  const auto placeInView = [&] { return read->node->worldPosition().y; };
  const float before = placeInView();
  table->insertListData(4, lengths({35, 95}), true);
  EXPECT_EQ(placeInView(), before) << "a row that is read stays in its place when others come above it";
  // Slot 8 is still above the row being read, which is in slot 12 by now.
  table->removeItem(table->itemList[8].get());
  EXPECT_EQ(placeInView(), before) << "and when one above it is removed";
}

// ---- dragging

static void swipe(ScrollView* view, float units, int framesPassing = 1) {
  view->pressBegan({});
  pass(framesPassing);
  view->dragged(Vec2{0, units} * Window::pixelsPerUnit());
  view->pressEnded();
}

TEST_F(ListsTest, AQuickSwipeEndsWithinTheList) {
  const auto attached = [](int count) {
    Node* rows = addChild(view400x800(), "rows");
    rows->setPosition({0, 350});
    rows->add<Grid>()->perLine = 1;
    auto* attach = rows->add<GridAttach>();
    for (int i = 0; i < count; ++i) addChild(rows, row());
    attach->repositionNow();
    return attach->scrollView.get();
  };
  const auto adapted = [](GRID_RUNTYPE type) {
    // Captures the type by value, since the inner function is called after adapted has returned.
    return [type](int count) {
      GridAdapter* grid = list();
      grid->setListData(entries(count), row(), type, type == GRID_TYPE_NONE);
      return grid->scrollView.get();
    };
  };
  const auto table = [](int count) {
    auto* made = addChild(view400x800(), "rows")->add<TableAdapter>();
    Node* original = newTemplate("line");
    original->add<Widget>()->setPivot(Pivot::top);
    // Height 95 and the table's gap of 5 make 100 a row, so all four kinds of list have the same
    // length.
    original->add<Collider>()->size = {100, 95};
    original->add<GridItem>();
    made->setListData(entries(count), original);
    return made->scrollView.get();
  };
  struct Case {
    const char* name;
    std::function<ScrollView*(int count)> fill;
  };
  for (const Case& one : {Case{"attached", attached},
                          {"hidden", adapted(GRID_TYPE_NONE)},
                          {"used again", adapted(GRID_TYPE_READLOADPOOL)},
                          {"of all lengths", table}}) {
    SCOPED_TRACE(one.name);
    ScrollView* view = one.fill(40);
    const float start = view->node->position().y;
    const auto rests = [&] {
      // Enough frames for the momentum and the spring at the end to come to rest.
      pass(150);
      return view->node->position().y - start;
    };
    // Two swipes drag only 900 of the 3200 to the end. Momentum does the rest and mustn't carry
    // the list past it.
    swipe(view, 450);
    swipe(view, 450);
    EXPECT_NEAR(rests(), 40 * 100 - 800, 1);
    swipe(view, -450);
    swipe(view, -450);
    EXPECT_NEAR(rests(), 0, 1);

    view = one.fill(5);
    swipe(view, 300, 10);
    EXPECT_EQ(view->node->position().y, start) << "a list that fits doesn't scroll";
  }
}

TEST_F(ListsTest, RefillingAListEndsTheDragInProgress) {
  GridAdapter* grid = list();
  grid->setListData(entries(50), row(), GRID_TYPE_READLOAD, true);
  ScrollView* view = grid->scrollView.get();
  view->pressBegan({});
  view->dragged(Vec2{0, 400} * Window::pixelsPerUnit());
  grid->clear();
  grid->setListData(entries(20), row(), GRID_TYPE_READLOAD, true);
  // The finger is still down from before the refill. If the old drag went on, this move would
  // shift the new list.
  view->dragged(Vec2{0, 410} * Window::pixelsPerUnit());
  EXPECT_EQ(view->node->position().y, 0);
  view->pressEnded();
}

TEST_F(ListsTest, ALoopingListShowsTheRightEntriesAfterScrollingAndRemoving) {
  Node* view = view400x800();
  // The view stays inactive until the ring has its fields, and is switched on before Init.
  view->setActive(false);
  auto* ring = view->add<LoopScrollView>();
  ring->scrollView = view->get<ScrollView>();
  ring->itemParent = addChild(view, "rows");
  ring->itemStartPos = {0, 360};
  ring->gapDis = 10;
  ring->setItemPrefab(row());
  view->setActive(true);
  List<Ref<LoopItemData>> all;
  for (int id = 0; id < 100; ++id) {
    all.add(make<LoopItemData>());
    all.last()->setId(id);
  }
  ring->Init(all, [](const Ref<LoopItemObject>& item, const Ref<LoopItemData>& data) {
    // Entries with odd ids are 160 high and those with even ids 80, so places can't be worked out
    // from a fixed height.
    item->widget->setHeight(data->id % 2 ? 160 : 80);
    item->widget->node->get<TestRow>()->shown = data->id;
  });
  // Each row shows the entry of its index, with a gap of 10 to its neighbour.
  const auto expectRowsInOrder = [&](const char* when) {
    for (int i = 0; i < ring->itemsList.size(); ++i) {
      const Ptr<Widget> one = ring->itemsList[i]->widget;
      EXPECT_EQ(one->node->get<TestRow>()->shown, all[ring->itemsList[i]->dataIndex]->id) << when;
      if (i == 0) continue;
      const Ptr<Widget> above = ring->itemsList[i - 1]->widget;
      // Positions are the middles of the rows: neighbours of 80 and 160 lie 10 + 120 = 130 apart.
      EXPECT_EQ(above->node->position().y - one->node->position().y, 10 + (above->height() + one->height()) / 2)
          << when;
    }
    // Rows that leave the view are used again, so only a few spare nodes may exist beside those in
    // the list.
    EXPECT_LE(ring->itemParent->childCount(), ring->itemsList.size() + 3) << when;
  };
  // Row 6 spans 780 to 860 and crosses the lower edge of the view at 800. Row 7, from 870, is the
  // one spare row beyond it.
  EXPECT_EQ(ring->lastItem->dataIndex, 7);
  ring->RemoveNode(3);
  expectRowsInOrder("a tall row has gone");
  // Scrolls in steps with a frame after each, so the ring can move rows from one end to the other
  // as it goes.
  for (int i = 0; i < 20; ++i) {
    ring->scrollView->moveBy({0, 150});
    Loop::frame();
  }
  EXPECT_FALSE(ring->firstItem->widget->onScreen());
  EXPECT_TRUE(ring->itemsList[1]->widget->onScreen());
  // Entry 0 has long been scrolled away. Removing it lowers the index of each row on the screen by
  // one, though none of them may change what it shows.
  ring->RemoveNode(0);
  ring->RemoveNode(-1);
  expectRowsInOrder("an entry without a row has gone");
  // The ring and the test share one list, so the removals show here. The index -1 removes nothing:
  // 100 - 2 = 98.
  EXPECT_EQ(all.size(), 98);
}

}  // namespace game
