/*
 * Takes one area's dialog from choosing a team through the wait to collecting the rewards.
 * `exploreStaff` is the shared state: the picker writes to it, `showSlots` draws it, and
 * `onEvent_Go` turns it into a run. `esBean` decides the stage, and `onFrame` reads it anew to
 * swap the buttons, so the handlers need not do so. `setExploreData` relies on the parts that
 * `onCreate` has found. Server replies and answers come late, so their callbacks hold the dialog
 * as a `Ptr` and test it before they use it.
 */
#include "dispatch/explore/area_dialog.h"

#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "dispatch/errands.h"
#include "dispatch/explore/area_screen.h"
#include "engine/core/log.h"
#include "model/rules/player_formulas.h"
#include "player/timed_jobs.h"
#include "restaurant/scene/posts.h"
#include "staff/cards/staff_list_given.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

using ExploreRules::borrowedSlot;

PublicityReadyInteface* UIHelp::showPublicityReadyDialog(const Ref<ExploreSequence>& run, const Ref<ExploreBean>& def) {
  auto* dialog = open<PublicityReadyInteface>("Publicity/PublicityReady");
  // The dialog may fail to open; the caller then gets null and has to expect it.
  if (dialog) dialog->setExploreData(run, def);
  return dialog;
}

// ---- an empty slot

void PublicityReadyStaffItem::onCreate() {
  sprite_BG = node->child<Sprite>("BG");
  label_BT = node->child<Label>("Label");
  obj_Add = node->child("Add");
  obj_Lock = node->child("Lock");
  label_LimitCharm = node->child<Label>("Label_LimitCharm");
  label_LimitCharm->node->setActive(false);
}

void PublicityReadyStaffItem::show(bool isOpen, const std::string& caption) {
  constexpr int openStyle = 1, lockedStyle = 19, openSize = 30, lockedSize = 25;
  obj_Add->setActive(isOpen);
  obj_Lock->setActive(!isOpen);
  UIUntils::setToGray(sprite_BG.get(), !isOpen);
  UIUntils::setLabelEffect(label_BT.get(), isOpen ? openStyle : lockedStyle, isOpen ? openSize : lockedSize);
  label_BT->setText(caption);
}

void PublicityReadyStaffItem::showOpen(const std::string& caption, int leastCharm) {
  show(true, caption);
  // A least charm of 0 means no demand, so the number is hidden; from 1 on it shows.
  label_LimitCharm->node->setActive(leastCharm >= 1);
  label_LimitCharm->setText(std::to_string(leastCharm));
}

void PublicityReadyStaffItem::showLocked(int opensAtLevel) {
  show(false, "知名度" + UIUntils::levelText(opensAtLevel));
  // The slot may have been drawn as open before, with its charm label visible.
  label_LimitCharm->node->setActive(false);
}

// ---- set-up

template <class T>
static List<Ptr<T>> numberedParts(const Node& root, const std::string& path, int count) {
  // The parts are numbered from 0: "NormalReward/Item" with a count of 2 finds Item0 and Item1.
  // Index and number stay equal, which `onEvent_Slot` relies on.
  List<Ptr<T>> parts;
  for (int i = 0; i < count; ++i) parts.add(root.child<T>(path + std::to_string(i)));
  return parts;
}

void PublicityReadyInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  label_ZoneName = node->child<Label>("Top/Label_Name");
  label_ZoneLv = node->child<Label>("Top/Label_Lv");
  progress_exp = node->child<UIProgressBuff>("Top/Progress Bar");
  obj_MaxLv = progress_exp->node->child("MaxFlag");
  label_Time = node->child<Label>("Top/Label_Time");
  label_PublicityTime = node->child<Label>("Top/Label_TimeTitle");
  label_rewardTitle = node->child<Label>("Label");
  reward_Sp = node->child<PublicityRewardItem_SP>("Top/SpReward");
  reward_normal = numberedParts<PublicityRewardItem>(*node, "NormalReward/Item", 2);
  reward_procent = numberedParts<PublicityRewardItem_Procent>(*node, "PropsReward/Item", 6);
  addSlots();
  addButtons();
}

// Lays a girl's card over each slot, at the same position. `addStaffButList` and `staffThumb` are
// filled in step, so one index means the same slot in both and in `exploreStaff`.
void PublicityReadyInteface::addSlots() {
  addStaffButList = numberedParts<PublicityReadyStaffItem>(*node, "StaffItems/Item", ExploreRules::slots);
  staffHead = PrefabLoader::getPrefab("Staff/StaffHeadCard");
  for (const auto& slot : addStaffButList) {
    touch(slot->node.get()).click.set(this, &PublicityReadyInteface::onEvent_Slot);
    SoundEventer::add_But_ClickSound(slot->node.get());
    Node* card = addChild(node.get(), staffHead.get());
    card->setPosition(slot->node->position());
    card->setActive(true);
    staffThumb.add(card->get<StaffThumb>());
  }
}

// Go, finish and finish now share one place. `onFrame` keeps exactly one of them active, so they
// do not cover each other.
void PublicityReadyInteface::addButtons() {
  constexpr int x = 246, y = -326;
  PellixButtonClose::addButton(node.get(), 552, 389, [this](Node* obj) { onEvent_Close(obj); });
  but_Go = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::POWER, Lan::go, x, y,
                                           [this](Node* obj) { onEvent_Go(obj); });
  but_Finish = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_Finish, x, y,
                                       [this](Node* obj) { onEvent_Collect(obj); });
  ButtonState::of(but_Finish).claim();
  but_Im = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS, Lan::but_Finish,
                                           x, y, [this](Node* obj) { onEvent_FinishNow(obj); });
}

void PublicityReadyInteface::onEvent_Close(Node* obj) {
  instance = nullptr;
  closeDialog(obj);
}

// ---- showing

template <class Cell>
static void showAreaRewards(const List<Ptr<Cell>>& cells, const RewardList& rewards) {
  // Cells without a reward get null, so that a redraw leaves nothing old in them: with 6 cells and
  // 4 rewards, cells 4 and 5 are emptied.
  for (int i = 0; i < cells.size(); ++i) cells[i]->setRewardBean(i < rewards.size() ? rewards[i] : nullptr);
}

// Also used to redraw the open dialog, through `showStoredRun`. `run` may be null if the area has
// none, but `area` is needed.
void PublicityReadyInteface::setExploreData(const Ref<ExploreSequence>& run, const Ref<ExploreBean>& area) {
  esBean = run;
  def = area;
  progress_exp->setMapInfo(def->Id);
  node->child("bg/Build/Texture" + std::to_string(def->Id))->setActive(true);
  reward_Sp->setRewardBean(def->reward_Sp);
  showAreaRewards(reward_normal, def->reward_Normal);
  showAreaRewards(reward_procent, def->reward_Procent);
  // Only a run that has started replaces the team. Otherwise the slots keep what they hold, so a
  // caller that wants them empty calls `clearData` first.
  if (hasBegun()) takeTeamOfRun();
  // This is the full duration. While there is a run, `onFrame` replaces it with the time left.
  label_Time->setText(UIUntils::timeText(UserBean::getExploreTime(def->Id)));
  const Array<int> inLevel = UserBean::own()->getExploreMapExp_Numerator(def->Id);
  // 30 of 120 points fill a quarter of the bar. Without the casts, integer division could give 0
  // there.
  progress_exp->setValue(float(inLevel[0]) / float(inLevel[1]));
  showSlots();
}

// The run's list has no gaps, because `onEvent_Go` skips empty slots: a girl sent from slot 1 with
// slot 0 empty comes back in slot 0. A friend's girl is kept in a list of her own and returns to
// her own slot.
void PublicityReadyInteface::takeTeamOfRun() {
  const auto put = [&](int slot, const Ref<UserStaff>& record) {
    exploreStaff[slot] = make<StaffBean>();
    exploreStaff[slot]->setUserStaff(record);
  };
  for (int slot = 0; slot < std::min(esBean->staffList.size(), ExploreRules::ownSlots); ++slot)
    put(slot, esBean->staffList[slot]);
  if (!esBean->borrowedStaffList.empty()) put(borrowedSlot, esBean->borrowedStaffList.first());
}

void PublicityReadyInteface::clearData() {
  // Nothing is redrawn here; `showSlots` has to follow.
  for (int slot = 0; slot < exploreStaff.size(); ++slot) exploreStaff[slot] = nullptr;
}

void PublicityReadyInteface::showSlots() {
  for (int slot = 0; slot < exploreStaff.size(); ++slot) showSlot(slot);
  previewExp();
}

// Shows either the girl's card or the empty face, never both. An empty slot is locked or open,
// depending on the area's level.
void PublicityReadyInteface::showSlot(int slot) {
  constexpr int colourOfFriends = 2;
  const Ref<StaffBean> girl = exploreStaff[slot];
  PublicityReadyStaffItem& face = *addStaffButList[slot];
  face.node->setActive(!girl);
  staffThumb[slot]->node->setActive(bool(girl));
  if (girl) {
    // The run has a copy of her record from when she left, so show the present one.
    const Ref<StaffBean> presentRecord = UserBean::own()->girls.getStaff(girl->getUid());
    // If no present record is found under her uid, the run's copy is shown. A click on the card
    // goes to `pickFor`, which refuses once the run has begun.
    staffThumb[slot]->setStaffBean(presentRecord ? presentRecord : girl, nullptr, SHOW_TYPE_JOB, GIVEN_SOLO,
                                   [=, this](auto&) { pickFor(slot); });
    if (slot == borrowedSlot) staffThumb[slot]->setJobQuality(colourOfFriends);
  } else if (const int opensAt = ExploreRules::levelForSlot(*def, slot); shownLevelOf(def->Id) < opensAt) {
    // A slot that opens at level 5 is locked at a shown level of 4 and open at 5.
    face.showLocked(opensAt);
  } else {
    face.showOpen(textOf(slot == borrowedSlot ? AreaText::addFriendsGirl : AreaText::addGirl),
                  ExploreRules::charmForSlot(*def, slot));
  }
}

// Gives the bar the present points and the points after this team's run: 100 points and a team
// worth 20 make 100 and 120. It must run after each change of the team.
void PublicityReadyInteface::previewExp() {
  List<Ref<UserStaff>> records;
  for (const auto& girl : team()) records.add(girl->getUserStaff());
  const int exp = UserBean::own()->getExploreMapExp(def->Id);
  progress_exp->setValueBuff(exp, exp + FormulaHandle::get_ExploreAddExp(records));
}

void PublicityReadyInteface::showLevel() {
  // The bar counts levels from 0 and the player sees them from 1. With 10 rows in
  // `Explore_AreaLv`, a shown level of 10 is the last: the flag appears and the number on the bar
  // goes.
  const int level = progress_exp->getExploreBuffLv(def->Id, UserBean::own()->getExploreMapExp(def->Id)) + 1;
  label_ZoneLv->setText(UIUntils::levelText(level));
  obj_MaxLv->setActive(level >= Explore_AreaLv::datas.size());
  progress_exp->label_Show->node->setActive(!obj_MaxLv->active());
}

void PublicityReadyInteface::onFrame() {
  DialogBehaviour::onFrame();
  // The dialog runs frames only usefully once `setExploreData` has set the area, as the prices and
  // levels below need it.
  if (!def) return;
  // Without a run this is 0, which is why the finish button also asks for `esBean`. At exactly 0
  // seconds left, finish now gives way to finish.
  const int64_t left = esBean ? Errands::timeUntil(esBean->getFinishTime()) : 0;
  but_Go->node->setActive(!esBean);
  but_Im->node->setActive(left > 0);
  but_Finish->node->setActive(esBean && left <= 0);
  label_PublicityTime->setText(esBean ? Lan::remainTime : textOf(AreaText::duration));
  if (esBean) {
    label_Time->setText(UIUntils::timeText(left));
    but_Im->setPrice(float(priceOfHurrying()));
  } else {
    // A girl whose energy equals the cost can still go: at a cost of 5, one with 4 marks the price
    // as too much, one with 5 does not.
    const auto isTired = [&](const StaffBean& girl) { return girl.getEnergy() < def->APCost; };
    Errands::showEnergyPrice(*but_Go, def->APCost, anyWith(team(), isTired));
    if (team().empty())
      ButtonState::of(but_Go).lack("icon_staff", "先选店员");
    else
      ButtonState::of(but_Go).ready();
  }
  showLevel();
}

// ---- the team

StaffList PublicityReadyInteface::team() const {
  StaffList girls;
  for (const auto& girl : exploreStaff)
    if (girl) girls.add(girl);
  return girls;
}

// Besides answering, this logs why nothing happens, so call it only when the player tries to
// change something.
bool PublicityReadyInteface::refusesChanges() const {
  if (hasBegun()) Log::write(Log::normal, textOf(AreaText::isUnderWay));
  return hasBegun();
}

void PublicityReadyInteface::onEvent_Slot(Node* obj) {
  // The slot is the last character of the node's name: "Item3" gives 3. This works for one digit
  // only, so there can be at most ten slots. Other endings fall to the range check below.
  const int slot = obj->name.back() - '0';
  if (refusesChanges() || slot < 0 || slot >= exploreStaff.size()) return;
  if (shownLevelOf(def->Id) < ExploreRules::levelForSlot(*def, slot))
    return UIHelp::showToast(textOf(AreaText::slotIsLocked));
  pickFor(slot);
}

StaffList PublicityReadyInteface::candidatesFor(int slot) const {
  using S = UserStaff;
  // Friends' girls are listed whatever their charm, less the one already in the slot. `onEvent_Go`
  // checks her charm later.
  if (slot == borrowedSlot) {
    StaffList borrowed = UserBean::own()->girls.getBorrowedStaffList(S::TYPE_ALL, 0);
    borrowed.remove(exploreStaff[borrowedSlot]);
    return borrowed;
  }
  const StaffList free = StaffListOrder::getExploreOrderStaffList(
      StaffListOrder::STAFF_ORDER_CHARM_DESC, 0, team(),
      {S::TYPE_BORROWED, S::TYPE_REST, S::TYPE_STAFFROOM, S::TYPE_COOK, S::TYPE_PROMOTER, S::TYPE_WAITER,
       S::TYPE_TRAINING, S::TYPE_FACILITY_TRAINING});
  // Uses the same charm test as `onEvent_Go`, so a girl offered here is not refused there unless
  // her charm changes.
  return rowsWith(free, [&](auto& girl) { return girl.getCharm(true) >= ExploreRules::charmForSlot(*def, slot); });
}

void PublicityReadyInteface::pickFor(int slot) {
  if (refusesChanges()) return;
  StaffListGiven::offerOrders({StaffListGiven::byCharm, StaffListGiven::byEnergy});
  // The picker can outlive this dialog. It is closed in either case, but the choice is stored only
  // if the dialog still exists.
  const auto picked = [dialog = Ptr(this), slot](const Ref<Record>& girl) {
    StaffCards::closePicker();
    if (!dialog) return;
    dialog->exploreStaff[slot] = girl.as<StaffBean>();
    dialog->showSlots();
  };
  const StaffList girls = candidatesFor(slot);
  const auto* picker = UIHelp::showStaffListGiven(girls, def->APCost, GIVEN_SOLO, SHOW_TYPE_CHARM, picked);
  // The hint is needed only for an empty list, and there is no grid to write it on if the picker
  // did not open.
  if (!picker || !girls.empty()) return;
  picker->grid->sayWhenEmpty(slot == borrowedSlot
                                 ? "还没有借来的店员，去好友的店里借一位吧"
                                 : filled("没有其他魅力达到{0}的店员", ExploreRules::charmForSlot(*def, slot)));
}

// ---- sending the team out

void PublicityReadyInteface::onEvent_Go(Node*) {
  List<Ref<UserStaff>> own, borrowed;
  for (int slot = 0; slot < exploreStaff.size(); ++slot) {
    const Ref<StaffBean> girl = exploreStaff[slot];
    if (!girl) continue;
    // Checks all filled slots again, as friends' girls were offered without regard to charm. One
    // failure stops the whole team.
    if (girl->getCharm(true) < ExploreRules::charmForSlot(*def, slot))
      return UIHelp::showToast(girl->getName() + "的魅力值不足，不能去宣传哦~");
    (slot == borrowedSlot ? borrowed : own).add(girl->getUserStaff());
  }
  // A friend's girl alone is enough for a run.
  if (own.empty() && borrowed.empty()) return UIHelp::showToast(textOf(AreaText::needsAGirl));
  const auto run = make<ExploreSequence>(0, def->Id, own, borrowed, ServerTime::now());
  // Only the player's own girls are asked about here; if one is busy, the question warns of it.
  const bool areBusy = anyWith(own, [](UserStaff& girl) { return UserStaff::isBusying(Ref<UserStaff>(&girl)); });
  // If the dialog is closed before the answer, nothing is sent.
  const auto go = [dialog = Ptr(this), run] {
    if (dialog) dialog->send(run);
  };
  Posts::ifAllMayLeave(team(), go, areBusy ? "有些店员正在工作，确定要派出宣传吗？" : "");
}

void PublicityReadyInteface::send(const Ref<ExploreSequence>& run) {
  run->startTime = ServerTime::now();  // the player may have answered a question late
  const auto refill = [dialog = Ptr(this)](int) {
    if (dialog) dialog->showStoredRun();
  };
  NetSender::sendExplore(run, [=, dialog = Ptr(this)](int code) {
    if (code != Callback::SUCCESS) {
      // The other girls stay in their slots, so the player can try again.
      if (dialog) dialog->removeDepartedGirl();
      return;
    }
    PublicityInteface::refreshIfOpen();
    refill(code);
    // The job is added even if the dialog has been closed meanwhile, because the run goes on
    // without it. When it fires, completion is reported first, and `refill` redraws from the
    // stored run after the reply.
    UserBean::own()->jobs.addEvent(
        NetSender::addExploreTask(run, [=](int) { NetSender::sendExploreIsComplete(run, refill); }));
  });
}

// Empties the slot for a friend's girl if she has gone home since she was chosen.
void PublicityReadyInteface::removeDepartedGirl() {
  // A reference, so that setting it to null below empties the slot itself and not a copy.
  Ref<StaffBean>& girl = exploreStaff[borrowedSlot];
  if (!girl || UserBean::own()->girls.getBorrowedStaff(girl->getUid())) return;
  girl = nullptr;
  showSlots();
}

void PublicityReadyInteface::showStoredRun() {
  // After collecting there may be no run, and `setExploreData` would then leave the old team in
  // the slots.
  clearData();
  setExploreData(UserBean::own()->getExploreSequence(def->Id), def);
}

// ---- speeding up and collecting

int PublicityReadyInteface::priceOfHurrying() const {
  // Needs a run. `onFrame` calls this only when there is one, and the button that leads here is
  // active only while time is left.
  return FormulaHandle::get_NeedCrystal_ImPublity(Errands::timeUntil(esBean->getFinishTime()));
}

void PublicityReadyInteface::onEvent_FinishNow(Node*) {
  const int price = priceOfHurrying();
  // Checked before the question, so that the player is not asked to confirm a price beyond the
  // crystals at hand.
  if (UserBean::own()->getCrystals() < price) return UIHelp::showCrystalLassTip();
  // Success leads straight on to collecting the rewards. Run and area are captured on their own,
  // because the dialog is closed by then and its fields cannot be relied on.
  const callbackInt hurried = closeAfterSuccess(this, [run = esBean, area = def] {
    PublicityInteface::refreshIfOpen();
    NetSender::sendGetExploreReward(run, area, [](int) { PublicityInteface::refreshIfOpen(); }, {});
  });
  UIHelp::showTip_NoTitle(
      filled(textOf(AreaText::finishAtOnce), price), Lan::but_yes, Lan::but_no,
      ifConfirmed(this, [run = esBean, hurried] { NetSender::sendImmediatelyCompleteExplore(run, hurried); }));
}

void PublicityReadyInteface::onEvent_Collect(Node*) {
  const auto answered = [dialog = Ptr(this)](int code) {
    // Closes whatever the answer was; only a success reads the stored run again. The area screen
    // is refreshed even if the dialog has gone.
    if (dialog) dialog->closeDialog(nullptr);
    if (dialog && code == Callback::SUCCESS) dialog->showStoredRun();
    PublicityInteface::refreshIfOpen();
  };
  NetSender::sendGetExploreReward(esBean, def, answered, {});
}

}  // namespace game
