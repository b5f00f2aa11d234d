/*
 * Lets the player pick one or several girls from a list that can be ordered and filtered. The
 * choice of orders and the potion and team flags are set before the dialog opens; onCreate() takes
 * them over and puts the defaults back for the next opening. setCallBackObject() then delivers the
 * girls and the callback, and needs the widgets from onCreate(). Whatever changes the order, the
 * rarity, the row or a box ends in initList(), which builds the list anew from the unfiltered
 * girls. The result leaves through callObj: one girl at once, several on confirmation, or null for
 * leaving the team.
 */
#include "staff/cards/staff_list_given.h"

#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/touch/buttons.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

namespace {
struct OrderButton {
  int order;
  SHOW_TYPE view;
};
// Pairs each order with the value that the cells show under it. The position is also the index in
// button_State and the number in the button's name, so the three must be changed together.
constexpr OrderButton kOrderButtons[] = {
    {StaffListOrder::STAFF_ORDER_Rare_DESC, SHOW_TYPE_JOB},
    {StaffListOrder::STAFF_ORDER_STAR_DESC, SHOW_TYPE_JOB},
    {StaffListOrder::STAFF_ORDER_LEVEL_DESC, SHOW_TYPE_JOB},
    {StaffListOrder::STAFF_ORDER_QUALITY_DESC, SHOW_TYPE_JOB},
    {StaffListOrder::STAFF_ORDER_CHARM_DESC, SHOW_TYPE_CHARM},
    {StaffListOrder::STAFF_ORDER_Speed_DESC, SHOW_TYPE_SPEED},
    {StaffListOrder::STAFF_ORDER_Power_DESC, SHOW_TYPE_POWER},
    {StaffListOrder::STAFF_ORDER_Cook_DESC, SHOW_TYPE_Cook},
    {StaffListOrder::STAFF_ORDER_FightPower_DESC, SHOW_TYPE_Fight},
    {StaffListOrder::STAFF_ORDER_FightLv_DESC, SHOW_TYPE_Fight},
};
Node* checkmarkOf(const Ptr<Node>& box) { return box->child("Background/Checkmark"); }
}  // namespace

StaffListGiven* UIHelp::showStaffListGiven(const StaffList& staffList, int needPower, GIVEN_TYPE givenType,
                                           SHOW_TYPE showType, callbackObj callObj) {
  auto* dialog = open<StaffListGiven>("Staff/StaffListGiven");
  if (!dialog) return nullptr;
  // Without a callback the dialog opens with no girls or settings passed on; the caller can then
  // use setCallBackObject() itself.
  if (callObj) dialog->setCallBackObject(staffList, needPower, givenType, showType, std::move(callObj));
  return dialog;
}

void StaffCards::closePicker() { UIHelp::removeNotification(StaffListGiven::getInstance()); }

// ---- settings before the dialog opens

void StaffListGiven::offerOrders(std::initializer_list<Order> orders) {
  // The sequence in `orders` doesn't matter: {byLevel, byRarity} still begins with rarity, because
  // setGivenButton() goes by position.
  const auto has = [&](Order order) { return std::ranges::count(orders, order) > 0; };
  setGivenButton(has(byRarity), has(byStar), has(byLevel), has(byQuality), has(byCharm), has(bySpeed), has(byEnergy),
                 has(byCook), has(byFightPower), has(byFightLevel));
}

void StaffListGiven::setGivenButton(bool rare, bool star, bool level, bool quality, bool charm, bool speed, bool power,
                                    bool cook, bool fightpower, bool fightlv) {
  button_State = {rare, star, level, quality, charm, speed, power, cook, fightpower, fightlv};
  // Runs backwards so that the first offered order is assigned last and wins. With star (1) and
  // level (2) offered, level is set first and star replaces it. If nothing is offered, filterOrder
  // keeps its former value.
  for (int i = button_State.size() - 1; i >= 0; --i)
    if (button_State[i]) filterOrder = kOrderButtons[i].order;
}

void StaffListGiven::resetGivenButton() {
  offerOrders({byRarity, byStar, byLevel, byQuality, byEnergy});
  isUsePotion = isTeam = false;
}

// ---- set-up

void StaffListGiven::onCreate() {
  instance = this;
  setShowAnim(true);
  // The dialog works with its own copies from here on, since resetGivenButton() overwrites the
  // settings below.
  order_ = filterOrder;
  forPotion_ = isUsePotion;
  forTeam_ = isTeam;
  // Offering both fight orders turns on the fight mode, which changes the boxes and the rules of
  // isListed().
  fightuseflag = button_State[byFightPower] && button_State[byFightLevel];
  prepareOrders();
  // Must follow prepareOrders() and the line for fightuseflag, which still read the caller's
  // button_State.
  resetGivenButton();

  prepareBoxes();
  grid = node->child<GridAdapter>("Container/GridList/GridList");
  popupList->initPopup(Lan::staffListPopub1);
  popupList->onPopupEvent.add(this, [this](int rarity) {
    filterOrder1 = rarity;
    initList();
  });
  addCloseButton(489, 331);
  confirm_ =
      PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, "确定", 0, -272, [this](Node* obj) {
        onEvent_Confirm(obj);
      })->node;
}

void StaffListGiven::prepareOrders() {
  const Node* strip = node->child("Container/Switch");
  for (int i = 0; i < button_State.size(); ++i) {
    auto* button = strip->child<UISwitchButton>("Button" + std::to_string(i));
    SoundEventer::add_But_ClickSound(button->node.get());
    button->onSelectedChange.add(this, [this, i](Node*, bool) { chooseOrder(i); });
    button->node->setActive(button_State[i]);
    orderButtons_.add(button);
  }
  // Laid out only after the loop has decided which buttons are shown.
  strip->get<Grid>()->layout();
}

void StaffListGiven::prepareBoxes() {
  // Two groups of boxes share the same place: this one for work, "gougroup1" for fights. Just one
  // of them is visible.
  Node* work = node->child("gougroup0");  // "gou": tick
  work->setActive(!fightuseflag);
  showBusy_ = work->child("UserProtocol");
  extraCook_ = work->child("ExtraCook");
  // For both settings 0 means ticked. They are kept in UIUntils and not in the dialog, so the
  // ticks have to be set from them here.
  checkmarkOf(showBusy_)->setActive(UIUntils::SELECTTYPE == 0);
  checkmarkOf(extraCook_)->setActive(UIUntils::EXTRACOOK == 0);
  touch(showBusy_.get()).click.set(this, &StaffListGiven::onEvent_ShowBusy);
  touch(extraCook_.get()).click.set(this, &StaffListGiven::onEvent_ExtraCook);

  Node* fight = node->child("gougroup1");
  fight->setActive(fightuseflag);
  for (const char* name : {"allpai", "qianpai", "zhongpai", "houpai"}) {  // "pai": row; front, middle, back
    // Row 0 stands for all rows, and 1 to 3 for front, middle and back. isListed() compares this
    // number with the girl's own row.
    const int row = rowBoxes_.size();
    rowBoxes_.add(fight->child(name));
    checkmarkOf(rowBoxes_[row])->setActive(row == row_);
    touch(rowBoxes_[row].get()).click.set(this, [this, row](Node*) { chooseRow(row); });
  }
  Node* leave = fight->child("Button");
  leave->setActive(forTeam_);
  touch(leave).click.set(this, &StaffListGiven::onEvent_LeaveTeam);
}

void StaffListGiven::setCallBackObject(StaffList girls, int energy, GIVEN_TYPE picking, SHOW_TYPE view,
                                       callbackObj onPick) {
  // Stays unfiltered. initList() starts from it each time, so a filter that is taken back brings
  // the girls back.
  backupsourceStaffList = girls;
  filterOrder1 = 0;
  popupList->setOptionIndex(0);
  needPower = energy;
  givenType = picking;
  showType = view;
  callObj = std::move(onPick);

  // Picking several needs room for the confirm button: the background grows by 89 (662 to 751) and
  // the boxes move down by the same 89 (-259 to -348).
  const bool several = givenType == GIVEN_MULT;
  confirm_->setActive(several);
  node->child<Sprite>("bgGroup")->setHeight(several ? 751 : 662);
  const float boxesY = several ? -348 : -259;
  showBusy_->setPosition({-422, boxesY});
  extraCook_->setPosition({-148, boxesY});
  node->child("gougroup1")->setPosition({0, boxesY});
  // Whether a girl is busy is only asked about when the task costs energy.
  showBusy_->setActive(needPower != NO_POWER_NEEDED);
  extraCook_->setActive(false);
}

void StaffListGiven::setMaxSelect(int current, int max) {
  curSelect = current;
  maxSelect = max;
}

void StaffListGiven::onStart() {
  // Comes before the list is built, because isListed() checks whether the box for cooks is
  // visible. chooseOrder() then builds the first list.
  uiUpdate();
  for (int i = 0; i < orderButtons_.size(); ++i)
    if (kOrderButtons[i].order == order_) chooseOrder(i);
}

// The box that leaves out cooks is offered only while busy girls are listed.
void StaffListGiven::uiUpdate() { extraCook_->setActive(checkmarkOf(showBusy_)->activeInScene()); }

// ---- order and filters

void StaffListGiven::chooseOrder(int button) {
  for (int i = 0; i < orderButtons_.size(); ++i) orderButtons_[i]->setSelectedState(i == button);
  order_ = kOrderButtons[button].order;
  showType = kOrderButtons[button].view;
  // In a team the fight view has its own variant. This has to be settled before initList(), which
  // copies showType into every entry.
  if (showType == SHOW_TYPE_Fight && forTeam_) showType = SHOW_TYPE_FightAndTeam;
  initList();
}

void StaffListGiven::chooseRow(int row) {
  // A tap on the present row would only build the same list again.
  if (row_ == row) return;
  row_ = row;
  for (int i = 0; i < rowBoxes_.size(); ++i) checkmarkOf(rowBoxes_[i])->setActive(i == row);
  initList();
}

void StaffListGiven::onEvent_ShowBusy(Node*) {
  Node* mark = checkmarkOf(showBusy_);
  mark->setActive(!mark->active());
  UIUntils::setSelectType(mark->active());
  // The setting and the visibility of the cook box must both be up to date before initList(),
  // since isListed() reads them.
  uiUpdate();
  initList();
}

void StaffListGiven::onEvent_ExtraCook(Node*) {
  // Reads the value from before the tap: 1 means not ticked so far, so this tap sets the tick, and
  // 0 means it removes it.
  const bool leftOut = UIUntils::EXTRACOOK == 1;
  checkmarkOf(extraCook_)->setActive(leftOut);
  UIUntils::setSelectExtraCook(leftOut);
  initList();
}

bool StaffListGiven::isListed(const StaffBean& girl) const {
  const bool isBorrowed = UserBean::own()->girls.isBorrowedByMe(girl.getUid());
  if (fightuseflag) {
    const int row = girl.getFightPlace();
    const bool hasRow = row >= UserStaff::FIGHT_QIAN && row <= UserStaff::FIGHT_HOU;
    // In fight mode borrowed girls are left out. A girl without a row is listed under every row,
    // so she can still be found.
    return !isBorrowed && (row_ == 0 || !hasRow || row == row_);
  }
  const int work = girl.getWorkType();
  const bool isIdle = work == UserStaff::TYPE_REST || work == UserStaff::TYPE_STAFFROOM;
  // With the box for busy girls unticked, only idle and borrowed ones remain. This returns before
  // the rules for cooks and potions, which therefore don't apply here.
  if (UIUntils::SELECTTYPE != 0 && needPower != NO_POWER_NEEDED) return isIdle || isBorrowed;
  // activeInScene() also requires the box itself to be visible, so a tick in a hidden box has no
  // effect.
  if (work == UserStaff::TYPE_COOK && checkmarkOf(extraCook_)->activeInScene()) return false;
  // A potion is offered only to girls who are at work; otherwise everyone who got this far is
  // listed.
  return !(forPotion_ && isIdle);
}

// ---- the list

static void logListTime(const std::string& step) {
  Log::write(Log::normal, "initList" + step + "=======" + std::to_string(Clock::now()));
}

void StaffListGiven::initList() {
  logListTime("");
  // The pop-up lists rarities from the highest down: 1 gives UR and 2 the one below. For 0, which
  // means all, the number is not used.
  const int rarity = StaffRareDef::STAFF_RARE_UR + 1 - filterOrder1;
  sourceStaffList =
      rowsWith(backupsourceStaffList, [&](auto& girl) { return filterOrder1 == 0 || girl.def->Rare == rarity; });
  staffList = rowsWith(StaffListOrder::orderStaffList(sourceStaffList, order_, false),
                       [this](auto& girl) { return isListed(girl); });
  logListTime("1");

  GridAdapter::Entries entries;
  for (const Ref<StaffBean>& girl : staffList) {
    const auto entry = make<StaffThumb_Data>();
    entry->bean = girl;
    entry->showType = showType;
    entry->givenType = givenType;
    entry->needPower = needPower;
    entry->isShowName = true;
    // Captures a plain pointer. A Ref to the entry inside its own callback would keep the entry
    // alive for good.
    entry->callObj = [this, itself = entry.get()](const Ref<Record>&) { pick(*itself); };
    entries.add(entry);
  }
  refill(*grid, entries, PrefabLoader::getPrefab("Staff/StaffHeadCard"), GRID_TYPE_READLOAD);
  // The hint advises other filters, so it is given only if there were girls to filter.
  if (!backupsourceStaffList.empty()) grid->sayWhenEmpty("没有符合筛选的店员，换个条件看看吧");
  logListTime("2");
}

// ---- picking

StaffList StaffListGiven::selectedStaff() const {
  StaffList selected;
  // The selection is read from the cells themselves; rows that are not girl cells are skipped.
  for (const Ptr<GridItem>& row : grid->getTransList())
    if (const auto* cell = dynamic_cast<StaffThumb*>(row.get()); cell && cell->isSelected) selected.add(cell->bean);
  return selected;
}

void StaffListGiven::pick(const StaffThumb_Data& entry) {
  // The dialog is not closed here. The callback decides, and can use StaffCards::closePicker().
  if (givenType == GIVEN_SOLO) return callObj(Ref<StaffBean>(entry.bean));
  // The cell just tapped is already counted. With a maximum of 5 and 2 chosen before, three may be
  // selected here; the fourth is unselected again.
  if (selectedStaff().size() <= maxSelect - curSelect) return;
  entry.data_Object->get<StaffThumb>()->setSelected(false);
  Log::write(Log::normal, "超出上限");
}

void StaffListGiven::onEvent_LeaveTeam(Node* obj) {
  closeDialog(obj);
  // Null tells the callback that the place in the team is to be vacated, so a caller that sets
  // isTeam must handle it.
  callObj(nullptr);
}

void StaffListGiven::onEvent_Confirm(Node* obj) {
  const auto picked = make<PickedStaff>();
  // Collected before closeDialog(), because the selection lives in the cells of this dialog.
  picked->staffList = selectedStaff();
  closeDialog(obj);
  if (givenType == GIVEN_MULT) callObj(picked);
}

}  // namespace game
