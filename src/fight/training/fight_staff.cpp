/*
 * Keeps a filtered, sorted list of girls in step with the cards of the chosen one. A tab or an
 * order changes its filter and calls initList, which refills the grid and chooses the first girl;
 * a tap on a cell leads to the same setShowStaff. The grid's own data serves as the list of girls,
 * so places in it are looked up afresh instead of being stored. The chosen girl is kept in
 * seleStaff, from which the cards are redrawn and the training screen is opened.
 */
#include "fight/training/fight_staff.h"

#include "api/fight.h"
#include "api/staff.h"
#include "api/staff_work.h"
#include "api/story.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/touch/touch.h"
#include "fight/training/fight_training.h"
#include "fight/training/fighters.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "staff/cards/staff_thumb.h"
#include "staff/cards/wide_list.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/tab_lists.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

// The place of an order here is its option in the popup, so both must keep the same sequence.
static const Array<int> kFighterOrders = {StaffListOrder::STAFF_ORDER_Rare_DESC,
                                          StaffListOrder::STAFF_ORDER_FightPower_DESC,
                                          StaffListOrder::STAFF_ORDER_FightLv_DESC};

// ---- set-up

FightStaffInterface* UIHelp::showStaffFight() {
  Log::write(Log::normal, "打开店员房间");
  auto* screen = open<FightStaffInterface>("FightStaff/FightStaff");
  if (!screen) return nullptr;
  TutoriaInteface::object_StaffSetting = screen->node;
  Log::write(Log::normal, "打开店员房间结束");
  return screen;
}

// The order matters: adaptToScreen moves parts that findList has found, and prepareGirl reads the
// position of the side panel after it was adapted. The girls are listed later, once onStart has
// added the tabs.
void FightStaffInterface::onCreate() {
  instance = this;
  setFullState(true);
  setClickOutZoneClose(false);
  topTitle = TopTitle::addTopTitle(this, textOf(StaffText::title), [this](int) { leave(); });
  Node* side = node->child("ContentGroup/Container/ContentBG");
  findList();
  adaptToScreen(side);
  prepareGirl(side);
  Fighters::renewPowers();
  updateStaffLimit();
}

void FightStaffInterface::findList() {
  const Node* container = node->child("ContentGroup/Container");
  topTable = node->child<IconTable>("ContentGroup/UpTabGroup/TopTable");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());
  iconGroup = node->child<IconGroup>("ContentGroup/UpTabGroup/TopIcon");
  label_StaffShow = container->child<Label>("StaffLimit/Label");
  staffGrid = container->child<GridAdapter>("GridList/GridList");
  staffGrid->buffRange = 2 * staffGrid->cellHeight;  // builds one more row beyond each edge
  itemStaff = PrefabLoader::getPrefab("Staff/StaffHeadCard");
  itemRect = container->child("GridList/Rect");
  popupList = container->child<PellixPopupList>("popupList");
  popupList->initPopup(Lan::staffListPopubfight);
  // filterOrder is static, so the screen opens again with the order chosen last. The handler is
  // added after the option is set, because it leads to initList, which needs the cards that
  // prepareGirl has yet to create.
  popupList->setOptionIndex(getPopupIndex(filterOrder));
  popupList->onPopupEvent.add(this, &FightStaffInterface::onEvent_PopupEvent);
}

// The two cases are tested separately: a fixed height moves the side panel and widens the list, a
// fixed width moves the upper parts and adjusts the clipped area. The background is adjusted in
// either case.
void FightStaffInterface::adaptToScreen(Node* side) {
  using enum AdaptiveType;
  AdaptiveUI::adjustAdapter(node->child("bg/bg_huawen"), TYPE_BG);
  if (AdaptiveScreen::isFixHeight()) {
    AdaptiveUI::adjustAdapter(side, TYPE_LEFT_1z4);
    widenStaffList(node->child("ContentGroup"), staffGrid.get());
  }
  if (!AdaptiveScreen::isFixWidth()) return;
  for (Node* part : {topTable->node.get(), popupList->node.get(), label_StaffShow->node->parent(), side})
    AdaptiveUI::adjustAdapter(part, TYPE_TOP);
  AdaptiveUI::adjustAdapter(staffGrid->node->parent(), TYPE_PANELCLIP);
  AdaptiveUI::adjustAdapter(side->parent()->child("ContentItem"), TYPE_IMG_HEIGHT);
}

void FightStaffInterface::prepareGirl(Node* side) {
  constexpr int kStoriesX = -386, kStoriesBelow = 539;
  staffCard = PrefabLoader::add<FightStaffShow>(side, "FightStaff/FightStaffShow", 180, 50);
  staffInfo = side->child<FightStaffAttrCard>("StaffValue");
  obj_Faction = side->child("StaffFaction");
  // Finds a button below obj_Faction, which therefore has to be set before this is called, and
  // gives it its handler and the click sound.
  const auto button = [this](const char* name, void (FightStaffInterface::*handler)(Node*)) {
    Node* found = obj_Faction->child(name);
    touch(found).click.set(this, handler);
    SoundEventer::add_But_ClickSound(found);
    return found;
  };
  clothBut = button("Cloth", &FightStaffInterface::onEvent_buttonCloth);
  giftBut = button("Gift", &FightStaffInterface::onEvent_buttonGift);
  callBut = button("Call", &FightStaffInterface::onEvent_buttonTrain);
  // Placed relative to the side panel: with the panel at y = 100 the stories are at 100 - 539 =
  // -439. The result can be null, hence the test in setShowStaff.
  staffBaseInfo = StaffStoryNode::addTo(node.get(), kStoriesX, int(side->position().y) - kStoriesBelow);
}

void FightStaffInterface::leave() {
  NetSender::sendWorkChanges(NetSender::WALK_TYPE_NO);
  TopTitle::close(this);
}

void FightStaffInterface::closeDilaogEvent() { NetSender::sendWorkChanges(NetSender::WALK_TYPE_WALK); }

// ---- tabs and orders

void FightStaffInterface::initTopShop() {
  const TabList tabs = pictureTabs(Lan::staffTabfight, iconGroup.get(), {.offsetX = -7, .scale = 0.9f, .width = 140});
  const auto choose = [this](int itemId) { onToggle_TopEvent(itemId); };
  topTable->clear();
  topTable->setGridItems(tabs, TopTab.get(), choose, 0);
}

void FightStaffInterface::onToggle_TopEvent(int itemId) {
  // The tab's place is added to TYPE_FIGHT_ALL, so tab 2 filters by TYPE_FIGHT_ALL + 2, and the
  // titles must follow the order of those types. An id outside the titles keeps the old filter,
  // but the list is still rebuilt.
  if (itemId >= 0 && itemId < Lan::staffTabfight.size()) filterWorkType = UserStaff::TYPE_FIGHT_ALL + itemId;
  initList();
  updateStaffLimit();
}

Routine FightStaffInterface::setShowTabIndex(int index) {
  co_await frameDrawn();
  topTable->setShowItemIndex(index);
}

// An index outside the table keeps the present order and just rebuilds the list.
void FightStaffInterface::onEvent_PopupEvent(int index) {
  if (index >= 0 && index < kFighterOrders.size()) filterOrder = kFighterOrders[index];
  initList();
}

// An order that isn't in the popup gives option 0, since a failed search is raised from below
// zero.
int FightStaffInterface::getPopupIndex(int order) { return std::max(kFighterOrders.indexOf(order), 0); }

// ---- the list

void FightStaffInterface::initList() {
  const StaffList girls = Fighters::among(StaffListOrder::getListFilter2(filterOrder, filterWorkType, false));
  GridAdapter::Entries cells;
  for (const Ref<StaffBean>& girl : girls) {
    const auto cell = make<StaffThumb_Data>();
    cell->bean = girl;
    cell->showType = SHOW_TYPE_Fight;
    cell->isTipStarUpgrade = true;
    // Looks up the cell when it is tapped, not now: the cells aren't built yet, and scrolling can
    // change which node shows the girl.
    cell->callObj = [this, girl](const Ref<Record>&) { setShowStaff(girl, cellOf(girl)); };
    cells.add(cell);
  }
  // The grid must hold the new girls before one is chosen, because cellOf searches the grid's
  // data. With no girls the frame is hidden, while seleStaff and her cards stay as they were.
  refill(*staffGrid, cells, itemStaff, GRID_TYPE_READLOADPOOL);
  itemRect->setActive(!girls.empty());
  if (!girls.empty()) setShowStaff(girls.first(), cellOf(girls.first()));
  staffGrid->resetPosition();
  label_StaffShow->setText(std::to_string(girls.size()));
}

// Replaces the number that initList has written by the sum of all her owner's girls, if no
// narrower type is chosen. It has to run after initList, or the number would be overwritten.
void FightStaffInterface::updateStaffLimit() {
  if (filterWorkType == UserStaff::TYPE_ALL)
    label_StaffShow->setText(std::to_string(UserBean::own()->girls.getStaffSum({UserStaff::TYPE_ALL})));
}

StaffList FightStaffInterface::listedGirls() const {
  StaffList girls;
  for (const Ref<GridItem_Data>& cell : staffGrid->getDataList()) girls.add(cell.as<StaffThumb_Data>()->bean);
  return girls;
}

// The grid's data and its built cells share one index. A place without a built cell, such as one
// scrolled far out of sight, gives null, as does a girl who isn't listed.
Node* FightStaffInterface::cellOf(const Ref<StaffBean>& girl) const {
  const int place = listedGirls().indexOf(girl);
  return place >= 0 && staffGrid->getTransList()[place] ? staffGrid->getTransList()[place]->node.get() : nullptr;
}

void FightStaffInterface::removeStaffFormList(int64_t uid) {
  const int place = firstIndexWith(listedGirls(), [=](auto& girl) { return girl.getUid() == uid; });
  // The entry is copied so that it stays alive while the grid takes it out of the list this
  // reference comes from.
  if (place >= 0) staffGrid->removeItem(Ref<GridItem_Data>(staffGrid->getDataList()[place]));
  const StaffList rest = listedGirls();
  if (rest.empty()) return;
  // The girl who followed moves up into the free place. Of four girls, removing place 1 chooses
  // the new place 1, and removing place 3 is clamped to 2. If the uid wasn't listed, -1 becomes 0
  // and the first girl is chosen.
  const Ref<StaffBean> neighbour = rest[std::clamp(place, 0, rest.size() - 1)];
  setShowStaff(neighbour, cellOf(neighbour));
}

// ---- the chosen girl

void FightStaffInterface::setShowStaff(const Ref<StaffBean>& staff, Node* cell) {
  // Without a girl nothing changes. Without a cell her cards are still updated, but the frame
  // around the cell in the list stays where it is.
  if (!staff) return;
  staffTransform = cell;
  seleStaff = staff;
  showStaffState(staff);
  refreshskillicon();
  if (staffBaseInfo) staffBaseInfo->setInfo(staff);
  obj_Faction->setPosition({-218, -284});
  clothBut->setActive(true);
  if (!cell) return;
  // The cell's position is relative to the grid, so the grid's own is added: a grid at (10, 0) and
  // a cell at (0, -200) put the frame at (10, -200).
  itemRect->setPosition(staffGrid->node->position() + cell->position());
  auto* thumb = cell->get<StaffThumb>();
  // Binds the thumb again so that the next tap on it arrives here with this cell, without a search
  // through the list.
  thumb->setStaffBean(staff, nullptr, thumb->type, GIVEN_SOLO,
                      [this, cell](const Ref<Record>& tapped) { setShowStaff(tapped.as<StaffBean>(), cell); });
}

// Takes the girl by value, as the caller's reference may be gone when the routine resumes a frame
// later. If she has no built cell by then, the choice stays as it is.
Routine FightStaffInterface::setShowStaff(Ref<StaffBean> staff) {
  co_await frames(1);
  if (Node* cell = cellOf(staff)) setShowStaff(staff, cell);
}

void FightStaffInterface::refreshskillicon() {
  if (!seleStaff) return;
  staffInfo->setStaffBean(seleStaff);
  staffCard->setStaffBean(seleStaff, 1);
}

void FightStaffInterface::refreshShowStaff() {
  // Passes a copy, because setShowStaff assigns to seleStaff while still reading its argument.
  if (instance) instance->setShowStaff(Ref<StaffBean>(instance->seleStaff), instance->cellOf(instance->seleStaff));
}

void FightStaffInterface::changeWorkType(const Ref<StaffBean>& staff, int targetWorkType) {
  StaffScreen::changeWorkType(staff, targetWorkType);
}

void FightStaffInterface::train(int tab) {
  if (seleStaff) UIHelp::showFightStaffTrain(seleStaff, tab);
}

void FightStaffInterface::onEvent_buttonCloth(Node*) { train(FightStaffTrainInterface::Train_TYPE_LevelUp); }
void FightStaffInterface::onEvent_buttonGift(Node*) { train(FightStaffTrainInterface::Train_TYPE_Weapon); }
void FightStaffInterface::onEvent_buttonTrain(Node*) { train(FightStaffTrainInterface::Train_TYPE_Skill); }

}  // namespace game
