/*
 * Lists the stoves of the player's own map and describes the chosen one in six lines: its job, or
 * a preview of the dish whose card was picked. initList fills the grid and then chooses a stove
 * through setKitchen, as a tap on a row does. setKitchen resets the preview, the frame, the lines
 * and the close-up, and tells the listeners of switchEvent. From then on uiUpdate writes the lines
 * again from jiaju, selectItem and showItem, so a change made on the stove shows up without a call
 * from outside.
 */
#include "kitchen/cooking/menu_viewer.h"

#include "api/staff_cards.h"
#include "defs/date.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "engine/touch/touch.h"
#include "kitchen/cooking/menu_take_item.h"
#include "kitchen/cooking/uicf.h"
#include "kitchen/stove.h"
#include "model/beans/belongings/storage_furniture.h"
#include "player/dish_bean.h"
#include "restaurant/actors/prefabs.h"
#include "text/lan.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/lists/grid_adapter.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- a stove's row

void MenuViewerItem::initWidget() {
  const Node* parts = node->child("BaseScale");
  playerKitchen = parts->child<UIDovPlayer>("player");
  playerStaffIcon = parts->child<UIDovPlayer>("Head/player");
  label_Time = parts->child<Label>("Time");
  playerMenuIcon = parts->child<UIDovPlayer>("Time/Sprite");
  obj_AdjustFlag = parts->child("adjustFlag");
  touch(node.get()).click.set(this, &MenuViewerItem::onEvent_ClickEvent);
}

// The cook is used without a check, so a stove may get a row here only if it has one.
void MenuViewerItem::initItem(const Ref<GridItem_Data>& entry) {
  data = entry.as<MenuViewerItem_Data>();
  kitchen = data->jiaju;
  obj = data->obj;
  UIUntils::initPlayerNode(playerKitchen, Statics::TYPE_KITCHEN, kitchen->jjbean->id);
  UIUntils::initPlayerNode(playerStaffIcon, Statics::TYPE_STAFF, cookOf(kitchen)->getId());
  uiUpdate();
}

void MenuViewerItem::onShow() {
  if (playerKitchen && playerKitchen->agdata) playerKitchen->paintforce();
}

void MenuViewerItem::uiUpdate() {
  if (!label_Time) return;
  ctEvent = kitchen ? kitchen->nowevent : nullptr;
  const Ref<Task> job = jobUnderWay(kitchen);
  const Ref<CookingTask> cooking = job.as<CookingTask>();
  const Ref<DishUpgradeTask> research = job.as<DishUpgradeTask>();
  label_Time->node->setActive(cooking || research);
  // The flag needs a batch that is still cooking and whose next heat setting is due. Research
  // doesn't raise it.
  obj_AdjustFlag->setActive(cooking && !isDone(cooking) && isHeatDue(*cooking->sequence));
  if (cooking) showJob(cooking->sequence->dishId, isDone(cooking), job->finishTime);
  if (research) showJob(research->dishBean->getDishId(), isDone(research), job->finishTime);
}

void MenuViewerItem::showJob(int dishId, bool isOver, int64_t finishTime) {
  label_Time->setText(isOver ? Lan::but_Finished : UIUntils::timeText(finishTime - ServerTime::now()));
  UIUntils::initPlayerNode(playerMenuIcon, Statics::TYPE_STORAGE_DISH, dishId);
}

void MenuViewerItem::onEvent_ClickEvent(Node*) {
  if (obj) obj(data);
}

// ---- the six lines of text

struct MenuViewer::Lines {
  static constexpr int count = 6;
  enum Titles { ofCooking, ofPreview, ofResearch };
  Titles titles;
  std::array<std::string, count> values;

  const std::string& title(int line) const {
    constexpr int finishTime = 1, cookingTime = 6;
    return Lan::menuII[titles == ofResearch][titles == ofPreview && line == finishTime ? cookingTime : line];
  }

  static Lines idle() { return {ofCooking, {"~~~", "~~~", "~~~", "~~~", "~~~", "~~~"}}; }
  static std::string clock(int64_t time) { return Date(time, true).toLogString(); }

  // The two limits include the bonuses, so these are taken off again to get the range that is
  // drawn by chance. With limits of 30 and 40 and bonuses of 5 for the cook, 3 for speed and 2 for
  // heat, added is 10: the lines read "20-30", "+5", "+3" and, last, "40". The time comes as
  // finished text, since a preview and a batch write it differently.
  static Lines yield(Titles titles, int id, int star, const std::string& time, int heatings, float cook, float speed) {
    using namespace FormulaHandle;
    const int base = MenuDef::getBaseCount(id, star);
    const int byCook = takeMenu_CookAddCount(base, cook, speed);
    const int bySpeed = takeMenu_ServerAddCount(base, cook, speed);
    const int added = byCook + bySpeed + takeMenu_TempAddCount(heatings, id, star);
    const int low = takeMenu_BaseCountLowLimit(heatings, id, star, cook, speed);
    const int high = takeMenu_BaseCountUpLimit(heatings, id, star, cook, speed);
    return {titles,
            {MenuDef::datas[id]->Name, time, filled("{0}-{1}", low - added, high - added), filled("+{0}", byCook),
             filled("+{0}", bySpeed), std::to_string(high)}};
  }

  // Uses the star and the cook's values stored in the batch, so the figures don't move when the
  // dish or the cook improves meanwhile.
  static Lines cooking(const CookingSequence& batch) {
    return yield(ofCooking, batch.dishId, batch.star, clock(batch.getFinishTime()), batch.adjustTimes, batch.cook,
                 batch.speed);
  }

  static Lines research(const DishUpgradeSequence& job) {
    // With the present star, so that the lines show the same gains as the dish's card.
    const auto dish = make<Menu>(job.dishId, job.star, 0);
    return {ofResearch,
            {MenuDef::datas[job.dishId]->Name, clock(job.getFinishTime()), filled("{0}->{1}", job.star, job.star + 1),
             filled("+{0}", dish->getUpdateIncarseTemple()), filled("+{0}", dish->getUpdateIncarseExp()),
             std::to_string(dish->getUpdateIncarseCount())}};
  }
};

void MenuViewer::write(const Lines& lines) {
  for (int i = 0; i < Lines::count; ++i) {
    Label_Title[i]->setText(lines.title(i));
    Label_Info[i]->setText(lines.values.at(size_t(i)));
  }
}

void MenuViewer::setLabelInfo(Ptr<JiaJu> stove) {
  const Ref<CookingTask> cooking = jobUnderWay(stove).as<CookingTask>();
  const Ref<DishUpgradeTask> research = jobUnderWay(stove).as<DishUpgradeTask>();
  // Returns before the preview is dropped: an idle stove can still have a dish previewed, while a
  // job under way ends the preview.
  if (!cooking && !research) return write(Lines::idle());
  showMenuTakeItem(nullptr);
  write(cooking ? Lines::cooking(*cooking->sequence) : Lines::research(*research->sequence));
}

void MenuViewer::showMenuTakeItem(Ptr<MenuTakeItem> card) {
  // Stored before the checks, so null ends the preview. In that case nothing is written, and the
  // old lines stay until the caller or the next update replaces them.
  showItem = card;
  const Ref<StaffBean> cook = cookOf(jiaju);
  if (!cook || !card) return;
  const DishBean& dish = *card->dishBean;
  write(Lines::yield(Lines::ofPreview, dish.getDishId(), dish.getStar(), UIUntils::timeText(dish.getCookTimeMM()), 0,
                     float(cook->getCook(true)), float(cook->getSpeed(true))));
}

int MenuViewer::readyMenuId() const { return showItem ? showItem->dishBean->getDishId() : -1; }

// Refreshes the lines also when the stove is empty. Otherwise they would still describe the dish that was taken out.
void MenuViewer::uiUpdate() {
  // The preview is written anew each time, so it follows changes in the cook's values. Once the
  // stove has an event and its row is selected, the stove's own lines win. If the order is still
  // pending and there is no job yet, these are the idle lines, and showItem stays set until
  // setLabelInfo finds a job.
  const bool isBusy = jiaju && jiaju->nowevent;
  if (showItem && !(isBusy && selectItem))
    showMenuTakeItem(showItem);
  else if (selectItem)
    setLabelInfo(selectItem->kitchen);
  showEnergy();
}

// ---- set-up

void MenuViewer::onCreate() {
  constexpr int whatEnergyIs = 0;
  Label_Title = Array<Ptr<Label>>(Lines::count);
  Label_Info = Array<Ptr<Label>>(Lines::count);
  for (int i = 0; i < Lines::count; ++i) {
    Label_Title[i] = node->child<Label>(filled("Top/Info_Title{0}", i));
    Label_Info[i] = node->child<Label>(filled("Top/Info_Info{0}", i));
  }
  grid = node->child<GridAdapter>("Scroll View/Grid");
  obj_Item = node->child("Item");
  obj_Rect = node->child("Scroll View/Rect");
  obj_Item->setActive(false);
  obj_Rect->setActive(false);
  // Has to come before adaptToScreen, which moves the close-up's node.
  addCloseUp();
  progress_Power = node->child<UIProgressNormal>("Power");
  PlayerPushShowHandler::addClickShow(whatEnergyIs, node->child("Power/Icon"), nullptr);
  addPower = node->child("Power/Add");
  touch(addPower.get()).click.set(this, &MenuViewer::onEvent_but_Add);
  adaptToScreen();
  setAniReadyFlag(true);
}

void MenuViewer::addCloseUp() {
  uicf = newPrefab<UICF>("UICF");
  uicf->node->setParent(node.get());
  uicf->node->setScale(1.3f);
  uicf->node->setPosition({25, -660});
  uicf->node->setActive(true);
}

// With a fixed width the spare room is vertical: the upper parts go up, the lower ones down, and
// the wall fills the gap between them. With a fixed height just the list is adapted.
void MenuViewer::adaptToScreen() {
  Node* view = node->child("Scroll View");
  if (AdaptiveScreen::isFixWidth()) {
    for (const char* high : {"Top", "Power"}) AdaptiveUI::adjustAdapter(node->child(high), AdaptiveType::TYPE_TOP);
    for (Node* low : {node->child("BG"), uicf->node.get(), view})
      AdaptiveUI::adjustAdapter(low, AdaptiveType::TYPE_DOWN);
    raiseWall();
  } else if (AdaptiveScreen::isFixHeight()) {
    AdaptiveUI::adjustAdapter(view, AdaptiveType::TYPE_PANELCLIP);
    AdaptiveUI::adjustAdapter(view, AdaptiveType::TYPE_RIGHT);
  }
}

// Stretches the wall up to the panel above it. If there is room, it gets a shelf.
void MenuViewer::raiseWall() {
  constexpr int roomForShelf = 80;
  Node *wall = node->child("BG/Wall"), *shelf = node->child("BG/Shelf");
  AdaptiveUI::adjustAdapter(wall, AdaptiveType::TYPE_IMG_HEIGHT);
  for (Node* part : {wall, shelf}) AdaptiveUI::adjustAdapter(part, AdaptiveType::TYPE_TOP);
  // An offset of exactly 80 is enough for the shelf; with 79 it stays hidden.
  shelf->setActive(AdaptiveUI::pixel_OffsetY >= roomForShelf);
}

// ---- the stoves

void MenuViewer::initList() {
  const MapLayer* map = MapLayer::own();
  const List<Ptr<JiaJu>> stoves = map ? map->getChuFangList() : List<Ptr<JiaJu>>();
  const auto entries = entriesFor<MenuViewerItem_Data>(stoves, [&](auto& entry, const auto& stove) {
    entry.jiaju = stove;
    entry.obj = [this](const Ref<Record>& tapped) { setKitchen(tapped.as<MenuViewerItem_Data>()->jiaju); };
  });
  refill(*grid, entries, obj_Item);
  // Comes after the refill, because setSelected looks for the stove among the grid's rows. The
  // stove chosen before is kept if it is still listed, so showing the screen again doesn't lose
  // the choice. Otherwise the first one is taken.
  if (stoves.empty())
    setKitchen(nullptr);
  else
    setKitchen(stoves.indexOf(jiaju) >= 0 ? jiaju : stoves.first());
}

// The order matters. jiaju is set first because showEnergy reads it, and so may listeners through
// getJiaju. The preview is dropped explicitly because setLabelInfo leaves it alone when the stove
// is idle. switchEvent is called after the row and the lines have been brought up to date.
void MenuViewer::setKitchen(Ptr<JiaJu> stove) {
  jiaju = stove;
  showMenuTakeItem(nullptr);
  setSelected(stove);
  setLabelInfo(stove);
  switchEvent(stove);
  uicf->setcf(stove);
  showEnergy();
}

void MenuViewer::setSelected(Ptr<JiaJu> stove) {
  // Cleared first, so that null or a stove without a row leaves nothing selected and hides the
  // frame.
  selectItem = nullptr;
  for (const Ptr<GridItem>& row : grid->getTransList())
    if (auto* item = dynamic_cast<MenuViewerItem*>(row.get()); item && stove && item->kitchen == stove)
      selectItem = item;
  obj_Rect->setActive(bool(selectItem));
  if (!selectItem) return;
  // A row's position is relative to the grid, but the frame is the grid's sibling, so both are
  // added: a grid at y -50 and a row at y -200 put the frame at y -250.
  obj_Rect->setPosition(grid->node->position() + selectItem->node->position());
  PlatformTools::correctScrollView_Item(selectItem->node.get());  // scrolls to it, as the list may be longer
}

Ref<Task> MenuViewer::getMenuTask() const { return jobUnderWay(jiaju); }
int MenuViewer::getMakeMenuId() const { return jiaju && jiaju->nowevent ? jiaju->caiid : -1; }

// ---- the cook

void MenuViewer::showEnergy() {
  const Ref<StaffBean> cook = cookOf(jiaju);
  addPower->setActive(bool(cook));
  // Without a cook the bar keeps its last value; just the button for adding energy disappears.
  if (cook) progress_Power->showCount(cook->getEnergy(), cook->getEnergyLimit());
}

void MenuViewer::onEvent_but_Add(Node*) {
  const Ref<StaffBean> cook = cookOf(jiaju);
  if (!cook) return;
  // The viewer may be gone by the time the power dialog reports back, hence the guarded pointer.
  UIHelp::showPowerDialog(cook, [viewer = Ptr<MenuViewer>(this)](int) {
    if (viewer) viewer->showEnergy();
  });
}

}  // namespace game
