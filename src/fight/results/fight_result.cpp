#include "fight/results/fight_result.h"

#include "api/fight.h"
#include "device/music_player.h"
#include "device/sound_player.h"
#include "engine/touch/buttons.h"
#include "engine/touch/touch.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fight_loading.h"
#include "fight/battle/fighters/fight_object.h"
#include "fight/battle/fui.h"
#include "fight/stages/stage_parts.h"
#include "player/user_bean.h"
#include "protocol/fight.h"
#include "resources/res_manager.h"
#include "text/names/general.h"
#include "ui/core/scene_switches.h"
#include "ui/core/staff_figure.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- set-up

void UIHelp::showFightResult(FightControl* fightControl, int result, const Ref<X12201Response>& rewards) {
  if (auto* dialog = open<FightResultInterface>("Fight/fightresult")) dialog->setResult(fightControl, result, rewards);
}

static void leaveBattleFor(int screen) {
  FightLoading::backtoui = screen;
  UIUntils::enterFightLoading(true);
}

void FightResultInterface::onCreate() {
  instance = this;
  setShowAnim(true);
  setClickOutZoneClose(false);
  touch(shujubut.get()).click.set(this, &FightResultInterface::onEvent_Data);
  for (int tab = 0; tab < shibaishengjibut.size(); ++tab)
    touch(shibaishengjibut[tab].get()).click.set(this, [tab](Node*) { leaveBattleFor(tab); });
  addBigButton(shibaibutgen.get(), "再次挑战", [this](Node* obj) { onEvent_Retry(obj); });
  back_ = addBigButton(fanhuibutgen.get(), "返回", [this](Node* obj) { onEvent_Return(obj); });
}

// ---- what it shows

void FightResultInterface::setResult(FightControl* control, int result, const Ref<X12201Response>& reply) {
  const bool isWon = result == FightControl::victory;
  fc = control;
  fightPointDefBean = FightControl::fightPointDefBean;
  MusicPlayer::getInstance()->Stop();
  showStars(isWon);
  showTeam();
  titletex->setTexture(ResManager::getTex11("bg/fight_result_tt" + std::to_string(result) + ".png"));
  lizinode->setActive(isWon);
  shenglinode->setActive(isWon);
  shibainode->setActive(!isWon);
  mvpnode->setActive(isWon && reply);
  if (!isWon) {
    back_->setColor(BUTTON_COLOR::PAPER);  // after a defeat the main button is that for another try
    page->setPosition({});
    shibaizhanli0->setText(textOf(LabelText::ownPower) + std::to_string(fc->getzhanli()));
    shibaizhanli1->setText(textOf(LabelText::advisedPowerAfterLoss) + std::to_string(fightPointDefBean->Difficulty));
    return;
  }
  wayOut = back_->node;
  SoundPlayer::getInstance()->Play("cafe_lup");
  if (!reply) return;
  showRewards(reply->rewards);
  markBestGirl();
  celebrate();
}

void FightResultInterface::showStars(bool isWon) {
  const bool hasStars = isWon && fightPointDefBean->StarsDesc != "null";
  youxingnode->setActive(hasStars);
  wuxingnode->setActive(!hasStars);
  if (!hasStars) return;
  for (int i = 0; i < xingspr.size(); ++i)
    showStarGoal(*xingspr[i], starGoal(*fightPointDefBean, i), fc->fui->tasklist[i]->isEarned());
}

void FightResultInterface::showTeam() {
  const List<int64_t> uids = savedTeam(FightControl::fightteamindex);
  for (int slot = 0; slot < tx.size(); ++slot) {
    const Ref<StaffBean> girl = slot < uids.size() ? UserBean::own()->girls.getStaff(uids[slot]) : nullptr;
    tx[slot]->node->setActive(bool(girl));
    if (!girl) continue;
    girl->renewFightPower();
    tx[slot]->setStaffBean(girl, nullptr, SHOW_TYPE_FightAndName, GIVEN_SOLO, {});
  }
  tx.first()->node->parent()->get<Grid>()->layout();
}

void FightResultInterface::showRewards(const RewardList& rewards) {
  for (const Ptr<RewardItem_Count>& cell : rewardslist) destroy(cell->node.get());
  rewardslist.clear();
  for (const Ref<RewardBean>& item : rewards) {
    if (item->type == Statics::TYPE_RESTAURANT_EXP || item->type == Statics::TYPE_COINS) {
      (item->type == Statics::TYPE_COINS ? shengliqian : shenglixing)->setText(std::to_string(item->getSum()));
      continue;
    }
    Node* cell = addChild(grid.get(), icon.get());
    cell->setScale(1);
    cell->setActive(true);
    rewardslist.add(cell->get<RewardItem_Count>());
    rewardslist.last()->setReward(item, {});
  }
  grid->get<Grid>()->layout();
}

void FightResultInterface::markBestGirl() {
  for (const Ptr<StaffThumb>& card : tx)
    if (card->bean && card->bean->getUid() == fc->mvp->staffbean->getUid())
      mvpnode->setPosition(card->node->position() + card->node->parent()->position());
}

void FightResultInterface::celebrate() {
  List<Ref<StaffBean>> girls = {fc->mvp->staffbean};
  for (const Ptr<StaffThumb>& card : tx)
    if (card->node->active() && card->bean->getUid() != girls.first()->getUid()) girls.add(card->bean);
  for (int i = 0; i < winners.size(); ++i) {
    winners[i]->node->setActive(i < girls.size());
    if (i < girls.size()) winners[i]->setTexture(UIUntils::largePictureOf(*girls[i]));
  }
  bestName->setText("MVP " + girls.first()->getName());
}

// ---- buttons

void FightResultInterface::onEvent_Data(Node*) { UIHelp::showFightResultData(fc.get()); }

void FightResultInterface::onEvent_Retry(Node* obj) {
  closeDialog(obj);
  fc->resetbo();
}

void FightResultInterface::onEvent_Return(Node*) { leaveBattleFor(FightLoading::kStageMap); }

}  // namespace game
