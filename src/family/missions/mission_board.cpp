#include "family/missions/mission_board.h"

#include "api/help.h"
#include "common/durations.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/scene/scene.h"
#include "engine/touch/touch.h"
#include "family/missions/contest_window.h"
#include "family/missions/mission_requests.h"
#include "player/bean_instance.h"
#include "text/lan.h"
#include "text/names/family.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

using Board = FamilyTaskPanel0;
using enum BUTTON_SIZE;
using enum BUTTON_COLOR;

static int myFamilyId() { return UserBean::own()->getFamilyId(); }
static bool hasMission() { return ownMission()->templateId != -1; }
static bool isContestOver() { return ownFamily().contest->endTime < ServerTime::now(); }

// ---- set-up

PellixButton* Board::addButton(const Ptr<Node>& anchor, BUTTON_SIZE size, BUTTON_COLOR colour, const std::string& text,
                               Handler handler) {
  return PellixButton::addButton(anchor.get(), size, colour, text, 0, 0, std::bind_front(handler, this));
}

void FamilyTaskPanel0::onCreate() {
  instance = this;
  addButton(butzu0delgen, BIG, RED, "删除任务", &Board::onEvent_buttondel);
  addButton(butzu0jiegen, BIG, YELLOR, "接受任务", &Board::onEvent_buttonjie);
  addButton(butzu0biaogen, SMALL104, NEW, "锁定", &Board::onEvent_buttonsuo);
  addButton(butzu1delgen, BIG, RED, "删除任务", &Board::onEvent_buttondel);
  addButton(butzu1jiegen, BIG, YELLOR, "接受任务", &Board::onEvent_buttonjie);
  addButton(butzu1qubiaogen, SMALL104, RED, "解锁", &Board::onEvent_buttonjiesuo);
  jiasubut =
      PellixButtonCurrency::addButton(butzu2jiasugen.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS,
                                      Lan::but_AddSpeed, 0, 0, std::bind_front(&Board::onEvent_buttonjiasu, this));
  touch(recordbut.get()).click.add(this, &Board::onEvent_buttonrecord);
  SoundEventer::add_But_ClickSound(recordbut.get());
  for (int view = noticeView; const Ptr<Toggle>& toggle : {typecheck0, typecheck1}) {
    SoundEventer::add_But_ClickSound(toggle->node.get());
    toggle->change.add(this, [this, toggle, view] {
      if (toggle->value()) setlisttype(view);
    });
    ++view;
  }
  refresh();
}

// ---- fetching

// Returns a callback that does these steps after a success, unless the window has been closed.
callbackInt Board::thenDo(std::initializer_list<void (Board::*)()> steps) {
  return [board = Ptr(this), steps = std::vector(steps)](int code) {
    if (code != Callback::SUCCESS || !board) return;
    for (const auto step : steps) (*board.*step)();
  };
}

void FamilyTaskPanel0::refresh() {
  list0->setActive(false);
  list1->setActive(false);
  askedAt_ = ServerTime::now();
  FamilyNetSender::send_MissionSyncAll(
      myFamilyId(), thenDo({&Board::showPhase, &Board::refreshlist1, &Board::refreshmission, &Board::refreshrecord,
                            &Board::refreshOtherPage}));
}

// The player may have switched to another tab while the request was pending.
void FamilyTaskPanel0::refreshOtherPage() {
  if (FamilyTaskBarInteface::instance) FamilyTaskBarInteface::instance->refreshPage();
}

void FamilyTaskPanel0::refreshlist2() {
  FamilyNetSender::send_MissionSyncAll(myFamilyId(),
                                       thenDo({&Board::refreshlist1, &Board::refreshmission, &Board::refreshrecord}));
}

void FamilyTaskPanel0::refreshlistsend() {
  FamilyNetSender::send_MissionSyncList(myFamilyId(), thenDo({&Board::refreshmission, &Board::refreshrecord}));
}

// ---- showing

void Board::showPhase() {
  nextnode->setActive(isContestOver());
  ingnode->setActive(!nextnode->active());
}

void FamilyTaskPanel0::setlisttype(int view) {
  listtypeshow = view;
  list0->setActive(view == noticeView);
  list1->setActive(view != noticeView);
}

// Also switches the view itself, because a toggle that is already on doesn't call its handler.
void Board::showView(int view) {
  typecheck0->setValue(view == noticeView);
  typecheck1->setValue(view == missionView);
  setlisttype(view);
}

void FamilyTaskPanel0::refreshlist1() {
  const auto entries = entriesHolding(ownFamily().missionNoticeList, &FamilyTaskItem_Data::missionnotice);
  refill(*grid, entries, itemObject);
  grid->toStart();
  if (!entries.empty())
    setselectmissionnotice(ownFamily().missionNoticeList.first(), entries.first()->data_Object.get());
  if (ownMission()->contestOverTime < ServerTime::now()) dropOwnMission();
  showView(hasMission() ? missionView : noticeView);
}

void FamilyTaskPanel0::setselectmissionnotice(const Ref<PomFamilyMissionNotice>& notice, Node* row) {
  selectmissionnotice = notice;
  selectkuang->setActive(true);
  selectkuang->setPosition(grid->node->position() + row->position());
  refreshbut();
  showView(noticeView);
}

static bool mayTouchLocked(const PomFamilyMissionNotice& notice) {
  const Ref<PomFamilyMember> me = TavrFamilyData::getInstance()->getMineMemberInfo();
  return me && me->mayTouchLockOf(notice.markUserId);
}

void FamilyTaskPanel0::refreshbut() {
  const PomFamilyMissionNotice& notice = *selectmissionnotice;
  const Ref<Fm_MissionBean> row = missionRow(notice.resId);
  const bool isOpen = !isCovered(notice), isLocked = notice.markUserId >= 1;
  const int64_t duration = row->Time * kMinute;
  const bool outlastsContest = ownFamily().contest->endTime < ServerTime::now() + duration;
  xunzhanglabel->setText(isOpen ? std::to_string(row->medals()) : "???");
  jinbilabel->setText(isOpen ? std::to_string(row->Score) : "???");
  timelabel->setText((isOpen && outlastsContest ? "[b05e64]" : "[8B7D7A]") +
                     (isOpen ? UIUntils::timeText(duration) : "???"));
  neironglabel->setText(isOpen ? row->Desc : "");
  selectitemnode->setMenuDef(selectmissionnotice);
  butzu0->setActive(isOpen && !isLocked);
  butzu1->setActive(isOpen && isLocked && mayTouchLocked(notice));
  butzu2->setActive(!isOpen);
}

void Board::redrawNotices() {
  grid->refreshItemsData();
  refreshbut();
}

void FamilyTaskPanel0::refreshmission() {
  followMission();
  if (!hasMission()) return;
  if (!delmissionbut) {
    delmissionbut = addButton(delgen, BIG, RED, "删除任务", &Board::onEvent_buttondelmission);
    gomissionbut = addButton(goorfinishgen, BIG, NEW, "前往任务", &Board::onEvent_buttongomission);
    finishmissionbut = addButton(goorfinishgen, BIG, YELLOR, "领取奖励", &Board::onEvent_buttonfinishmission);
    const float toTheMiddle = (delgen->position().x - goorfinishgen->position().x) / 2;
    ButtonState::of(finishmissionbut).claim();
    finishmissionbut->node->setPosition({toTheMiddle, 0});  // centred, because the other buttons are hidden then
  }
  const PomFamilyMission& mission = *ownMission();
  const Ref<Fm_MissionBean> row = missionRow(mission.templateId);
  nowmissionxunzhanglabel->setText(std::to_string(row->medals()));
  nowmissionjinbilabel->setText(std::to_string(row->Score));
  nowmissionneirong->setText(row->Desc);
  nowmissionjindu->setText(filled("{0}/{1}", mission.nowValue, mission.monitorValue));
  const auto picture = make<PomFamilyMissionNotice>();
  picture->resId = mission.templateId;
  nowmissionitemnode->setMenuDef(picture);
  delmissionbut->node->setActive(!mission.isFinish());
  gomissionbut->node->setActive(!mission.isFinish());
  finishmissionbut->node->setActive(mission.isFinish());
}

// Shows the time that is left for the player's mission. A mission that isn't finished in time is dropped.
void Board::followMission() {
  const int64_t left = ownMission()->overTime - ServerTime::now();
  if (left < 0 && hasMission() && !ownMission()->isFinish()) dropOwnMission();
  nomissionnode->setActive(!hasMission());
  havemissionnode->setActive(hasMission());
  if (hasMission()) nowmissiontime->setText(left < 0 ? "--:--:--" : UIUntils::timeText(left));
}

void FamilyTaskPanel0::refreshrecord() {
  const Ref<PomFamilyContestRec> record = ownContestRecord();
  const int quota = ownLeague().MissionNumbers;
  recordlabel->setText(filled("{0}/{1}", record ? quota - record->takeMissionTimes : 0, quota));
}

void FamilyTaskPanel0::onFrame() {
  constexpr int64_t kAskAgainAfter = 5000;
  const int64_t now = ServerTime::now();
  const int64_t untilNext = ownFamily().contest->nextTime - now;
  if (isContestOver()) {
    showPhase();
    nexttimelabel->setText(textOf(FamilyText::nextContestIn) + UIUntils::timeText(untilNext));
    if (untilNext <= 0 && now - askedAt_ >= kAskAgainAfter) refresh();
    return;
  }
  if (!ingnode->active()) {
    showPhase();
    refresh();
  }
  if (selectmissionnotice && isCovered(*selectmissionnotice))
    jiasubut->setPrice(float(FamilyRules::priceOfUncovering(selectmissionnotice->showTime - now)));
  followMission();
}

// ---- taps

// Asks the question, and disables the button until it is answered.
static void askOnce(Node* button, const std::string& question, std::function<void()> yes) {
  const Ptr<Collider> area = button->get<Collider>();
  area->setEnabled(false);
  UIHelp::showTip_NoTitle(question, Lan::but_yes, Lan::but_no, [=](int answer) {
    if (area) area->setEnabled(true);
    if (answer == Tip::TIP_CONFIRM) yes();
  });
}

void FamilyTaskPanel0::onEvent_buttonjie(Node* button) {
  if (hasMission()) return UIHelp::showToast(textOf(FamilyText::hasMission));
  const Ref<Fm_MissionBean> row = missionRow(selectmissionnotice->resId);
  const callbackInt taken =
      thenDo({&Board::redrawNotices, &Board::refreshmission, &Board::refreshrecord, &Board::showOwnMission});
  askOnce(button, row->Desc + filled(textOf(FamilyText::acceptIt), row->Score), [=, notice = selectmissionnotice] {
    FamilyNetSender::send_MissionNoticeAccept(myFamilyId(), notice, taken);
  });
}

void FamilyTaskPanel0::onEvent_buttondel(Node*) {
  FamilyNetSender::send_MissionNoticeDel(myFamilyId(), selectmissionnotice, thenDo({&Board::redrawNotices}));
}

void FamilyTaskPanel0::onEvent_buttonsuo(Node*) {
  FamilyNetSender::send_MissionNoticeMark(myFamilyId(), selectmissionnotice, thenDo({&Board::redrawNotices}));
}

void FamilyTaskPanel0::onEvent_buttonjiesuo(Node*) {
  FamilyNetSender::send_MissionNoticeMarkCancel(myFamilyId(), selectmissionnotice, thenDo({&Board::redrawNotices}));
}

void FamilyTaskPanel0::onEvent_buttonjiasu(Node*) {
  FamilyNetSender::send_MissionNoticeImmediately(myFamilyId(), selectmissionnotice, thenDo({&Board::redrawNotices}));
}

void FamilyTaskPanel0::onEvent_buttondelmission(Node* button) {
  askOnce(button, textOf(FamilyText::giveItUp),
          [done = thenDo({&Board::refreshmission})] { FamilyNetSender::send_MissionDel(myFamilyId(), done); });
}

void FamilyTaskPanel0::onEvent_buttonfinishmission(Node*) {
  FamilyNetSender::send_MissionFinish(myFamilyId(), thenDo({&Board::refreshmission}));
}

void FamilyTaskPanel0::onEvent_buttongomission(Node* button) {
  const int jump = missionRow(ownMission()->templateId)->State;
  if (sceneName() == UIUntils::kRestaurantScene) {
    FamilyTaskBarInteface::instance->closeDialog(button);
    return MonitorJumper::jump_ToID(jump);
  }
  FamilyTaskBarInteface::familymissionjumpid = jump;
  BeanInstance::getInstance()->backShop();
  UIUntils::enterFamilyLoading(true);
}

void FamilyTaskPanel0::onEvent_buttonrecord(Node*) { UIHelp::showFamilyTaskRecord(); }

}  // namespace game
