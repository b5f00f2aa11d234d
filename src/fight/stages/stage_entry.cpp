#include "fight/stages/stage_entry.h"

#include "api/feedback.h"
#include "api/fight.h"
#include "api/shop.h"
#include "defs/numbers/statics.h"
#include "defs/rows/items.h"
#include "engine/touch/collider.h"
#include "engine/values/texts.h"
#include "fight/stages/stage_parts.h"
#include "fight/stages/stage_requests.h"
#include "text/names/general.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showStageEnterInterface(const Ref<FightPointDefBean>& fightPointDefBean) {
  if (auto* dialog = open<StageEnterInterface>("Fight/stageenter")) dialog->setdata(fightPointDefBean);
}

void StageEnterInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(514, 324);
  const auto once = [this](Node* obj) { onEvent_QuickOnce(obj); };
  const auto fiveTimes = [this](Node* obj) { onEvent_QuickFiveTimes(obj); };
  kuai1 = addBigButton(butgen[0].get(), "快速完成1次", once);
  kuai5 = addBigButton(butgen[1].get(), "快速完成5次", fiveTimes);
  chufabut = addBigButton(butgen[2].get(), "出发", [this](Node* obj) { onEvent_Depart(obj); });
}

// ---- what it shows

static std::string conditionOf(const FightPointDefBean& stage) {
  enum Kind { withinSeconds = 2, aboutAGirl };
  const std::string value = std::to_string(stage.SuccessValue);
  switch (stage.SuccessCondition) {
    case withinSeconds: return replaced(stage.Desc, "[#1]", value);
    case aboutAGirl: return replaced(stage.Desc, "[#1]", textOf(LabelText::girl) + value);
    default: return stage.Desc;
  }
}

void StageEnterInterface::setdata(const Ref<FightPointDefBean>& stage) {
  fightPointDefBean = stage;
  titlelabel->setText(stage->Name);
  tiaojianlabel->setText(conditionOf(*stage));
  zhanlilabel->setText(textOf(LabelText::advisedPower) + std::to_string(stage->Difficulty));
  showGoals();
  showFoes();
  showRewards();
}

void StageEnterInterface::showGoals() {
  const FightPointDefBean& stage = *fightPointDefBean;
  const Ref<PomFightPoint> record = recordOf(stage);
  youxingmubiao->setActive(stage.Repeat);
  meixingmubiao->setActive(!stage.Repeat);
  for (const auto& quick : {kuai1, kuai5}) quick->node->setActive(stage.Repeat && record && record->hasAllStars());
  if (!stage.Repeat) return;
  for (int i = 0; i < mubiaotiao.size(); ++i)
    showStarGoal(*mubiaotiao[i], starGoal(stage, i), record && record->hasStar(i));
}

void StageEnterInterface::showFoes() {
  constexpr int kHeadSize = 135, kHeadDepth = 12;
  const List<int> foes = wholeNumbers(fightPointDefBean->Head);
  for (int i = 0; i < touxiangicon.size(); ++i) {
    touxiangicon[i]->node->parent()->setActive(i < foes.size());
    if (i > 0) touxiangicon[i]->setShowRectLimit(kHeadSize);
    if (i < foes.size()) showFoeHead(touxiangicon[i], *FightEnemyDef::datas[foes[i]], kHeadDepth);
  }
}

// Shows what a gift pack contains when it is tapped. Other types of items are ignored, because their ids mean something
// else in the table of packs.
static void showWhatAPackHolds(int, const Ref<Record>& tapped) {
  const Ref<RewardBean> item = tapped.as<RewardBean>();
  const auto pack = item->type == Statics::TYPE_GIFT_PACKAGE ? P_PackDef::getIdBean(item->id) : nullptr;
  if (pack && pack->showPro > 0) UIHelp::showPackShowDialog(pack);
}

static RewardList likelyRewardsOf(const FightPointDefBean& stage) {
  RewardList items;
  for (const std::string& entry : split(stage.ShowReward, "|")) items.add(countedReward(entry + "_1"));
  return items;
}

void StageEnterInterface::showRewards() {
  const FightPointDefBean& stage = *fightPointDefBean;
  const bool isFirst = !recordOf(stage) && stage.FirstReward != "null";
  jianglititlelabel->setText(textOf(isFirst ? LabelText::firstRewards : LabelText::likelyRewards));
  const RewardList items = isFirst ? countedRewards(stage.FirstReward) : likelyRewardsOf(stage);
  for (int i = 0; i < rewards.size(); ++i) {
    RewardItem_Count& cell = *rewards[i];
    cell.node->setActive(i < items.size());
    if (i >= items.size()) continue;
    cell.setReward(items[i], isFirst ? callbackIntObj() : showWhatAPackHolds);
    cell.setShowCount(isFirst);
    cell.setPress(isFirst);
  }
}

// ---- buttons

void StageEnterInterface::onEvent_Depart(Node*) { UIHelp::showFightTeamInterface(fightPointDefBean); }

void StageEnterInterface::winAtOnce(const Ptr<PellixButton>& button, int count) {
  if (!hasTicketsOrExplain(*fightPointDefBean, count)) return;
  if (ownTickets(kSweepingTicket) < count * countOfCost(fightPointDefBean->ClearCost))
    return UIHelp::showToast("没有足够的通行证");
  button->boxCollider->setEnabled(false);
  NetSender::sendFightResultQuick(count, fightPointDefBean, [button](const Ref<Record>&) {
    if (button) button->boxCollider->setEnabled(true);
  });
}

}  // namespace game
