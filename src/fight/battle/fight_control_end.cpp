// The end of a wave and of the battle, the stars that it has earned, and the report to the server.
#include "api/fight.h"
#include "api/pop_ups.h"
#include "engine/values/numbers.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_loading.h"
#include "fight/battle/fight_manager.h"
#include "fight/battle/fighters/fight_object.h"
#include "fight/battle/fui.h"
#include "model/beans/people/fight.h"
#include "model/player/blocks/fight.h"
#include "player/user_bean.h"
#include "protocol/fight.h"
#include "resources/ct_global.h"
#include "ui/blocks/dialogs/reward_dialog.h"
#include "ui/core/base_loading.h"
#include "ui/core/ui_feedback.h"

namespace game {

// ---- stars

void FightStarTask::addandtest(int type, int value) {
  if (type != monitorType) return;
  nowValue = type == FST_TIME ? value : nowValue + value;
  if (type == FST_HUAIRENDEAD && nowValue > monitorValue) sta = earned;
  if (type == FST_HAORENDEAD && nowValue >= monitorValue) sta = notEarned;
  if (type == FST_TIME && nowValue <= monitorValue) sta = earned;
}

void FightControl::startStarTasks() {
  fui->tasklist.clear();
  if (fightPointDefBean->StarsDesc == "null") return;
  const List<int> types = wholeNumbers(fightPointDefBean->StarsCondition);
  const List<int> thresholds = wholeNumbers(fightPointDefBean->StarsValue);
  for (int i = 0; i < types.size(); ++i) fui->tasklist.add(make<FightStarTask>(types[i], thresholds[i]));
}

void FightControl::FTSMonitor(int type, int value) {
  for (const Ref<FightStarTask>& task : fui->tasklist) task->addandtest(type, value);
}

// ---- the end of a wave

void FightControl::boovertest() {
  if (boover) return;
  bool hasStaff = false, hasFoes = false, areAllGone = true;
  guochangflag = true;
  for (const Ptr<FightObject>& one : fightlist) {
    if (!one->mainflag || one->sile) continue;
    if (one->zhen == FightObject::kStaff)
      hasStaff = true;
    else
      hasFoes = true;
    if (one->fightsta != FightObject::walkingOn) guochangflag = areAllGone = false;
    if (std::abs(one->place().x) < float(CTGlobal::realWidth / 2)) areAllGone = false;
  }

  if (!hasStaff) {
    boover = true;
    UIHelp::showFightResult(this, defeat, nullptr);
  } else if (!hasFoes && enemyboindex == kLastWave) {
    win();
  } else if (!hasFoes && areAllGone) {
    boover = true;
    fui->qiehuan();
  } else if (fightlimittime < 0) {
    boover = timeover = true;
    UIHelp::showFightResult(this, timeIsUp, nullptr);
  }
}

void FightControl::win() {
  boover = guochangflag = true;
  for (const Ptr<FightObject>& one : fightlist) {
    if (!one->isAlive()) continue;
    one->setdong(false, 5, 0);
    one->setmao(false, 2);
    one->setSta(FightObject::FO_WIN);
  }
  FTSMonitor(FightStarTask::FST_TIME, fightPointDefBean->TimeLimit - toInt(fightlimittime));
  FightManager::instance->runscript(FightManager::closing);
}

// ---- the report

List<Ptr<FightObject>> FightControl::team() const {
  List<Ptr<FightObject>> girls;
  for (const Ptr<FightObject>& one : fightlist)
    if (one->staffbean) girls.add(one);
  return girls;
}

int FightControl::getzhanli() {
  int sum = 0;
  for (const Ptr<FightObject>& girl : team())
    sum += toInt(make<FightAttr>(girl->staffbean, -1, -1, -1, nullptr)->getzhanli(true));
  return sum;
}

static bool isWon(const Ref<X12201Response>& reply) { return reply && reply->code == Response::SUCCESS; }

void FightControl::sendtosever() {
  const Ref<FightPointDefBean> stage = fightPointDefBean;
  List<int64_t> uids;
  mvp = nullptr;
  for (const Ptr<FightObject>& girl : team()) {
    uids.add(girl->staffbean->getUid());
    if (!mvp || girl->attr->datongji > mvp->attr->datongji) mvp = girl;
  }

  const auto held = UserBean::own()->gameData->fightBlock->getFightPoint(stage->Point, stage->PointChild);
  const auto isEarned = [&](int star) { return star < fui->tasklist.size() && fui->tasklist[star]->isEarned(); };
  star0 = (held && held->star1) || isEarned(0);
  star1 = (held && held->star2) || isEarned(1);
  star2 = (held && held->star3) || isEarned(2);

  isReplyPending = true;
  const int seconds = toInt(float(stage->TimeLimit) - fightlimittime);
  const auto answered = [battle = Ptr(this)](const Ref<X12201Response>& reply) {
    const bool isStillThere = battle && !BaseLoading::loading;
    if (isStillThere)
      battle->takeAnswer(reply);
    else if (isWon(reply))
      UIHelp::showReward(reply->rewards, "");
  };
  NetSender::sendFightResult(stage, star0, star1, star2, mvp->staffbean->getUid(), seconds, uids, answered);
}

void FightControl::takeAnswer(const Ref<X12201Response>& reply) {
  isReplyPending = false;
  fui->stayForResult();
  start(this, showResultAfterStory(reply));
}

Routine FightControl::showResultAfterStory(Ref<X12201Response> reply) {
  const auto unseen = isWon(reply) ? UIHelp::showRewardIfCutShort(reply->rewards, this) : nullptr;
  while (Fight::getsta() == Fight::CLOSING_SCENE) co_await frames(1);
  if (!reply)
    UIHelp::showTip_NoTitle("是否重新发送？", "是", "否", [self = Ptr(this)](int answer) {
      if (!self) return;
      if (answer == Tip::TIP_CONFIRM)
        self->sendtosever();
      else
        FightLoading::leaveForStages();
    });
  else if (!isWon(reply))
    FightLoading::leaveForStages();
  else {
    co_await delaytoshowresult(reply);
    DialogPool::removeDialog(unseen);
  }
}

Routine FightControl::delaytoshowresult(Ref<X12201Response> response) {
  co_await seconds(2);
  UIHelp::showFightResult(this, victory, response);
}

}  // namespace game
