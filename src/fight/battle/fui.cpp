#include "fight/battle/fui.h"

#include "common/logger.h"
#include "common/tool.h"
#include "device/music_player.h"
#include "engine/draw/texture.h"
#include "engine/motion/tween.h"
#include "engine/touch/buttons.h"
#include "engine/touch/collider.h"
#include "engine/touch/touch.h"
#include "engine/values/numbers.h"
#include "fight/battle/fight_loading.h"
#include "fight/battle/fight_manager.h"
#include "fight/battle/fighters/fight_object.h"
#include "model/girls/staff_bean.h"
#include "restaurant/actors/prefabs.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/small_widgets.h"
#include "ui/core/ui_feedback.h"

namespace game {

static PaintNode* addIcon(Node* holder, const char* name, const char* group, float scale, int depth) {
  auto* icon = newPrefab<PaintNode>("vpaintnode");
  icon->node->name = name;
  icon->useinuiflag = true;
  icon->create(holder, group, 0, 0, 1);
  icon->node->setScale(scale);
  icon->setdepth(depth);
  icon->paint();
  return icon;
}

// ---- a girl's card

static void showSkill(Picture& round, const PaintNode& icon) {
  if (!icon.texlist.empty()) showRound(round, *icon.texlist.first());  // empty if its file is damaged
}

void FUIskillcard::onCreate() {
  toupaintnode = addIcon(stafftougen.get(), "toupaintnode", "Icon_Staff.bin", 0.25f, 210);
  skilliconpaintnode = addIcon(skillicongen.get(), "iconpaintnode", "Skill_work.bin", 1, 210);
  skilliconpaintnode->node->setActive(false);
  showSkill(*texicon, *skilliconpaintnode);
  touch(node.get()).click.add(this, [this](Node*) {
    if (fightobject && fightobject->skill2canuse()) fightobject->useskillhei();
  });
}

void FUIskillcard::setFO(FightObject* fighter) {
  fightobject = fighter;
  setStaff(fighter->staffbean);
}

void FUIskillcard::setStaff(const Ref<StaffBean>& staff) {
  constexpr int ultimate = 2;
  staffBean = staff;
  toupaintnode->setFrameSpr(staff->getUserStaff()->isWakeUp() && !staff->isSpecialAvatar(), staff->getId());
  skilliconpaintnode->setFrameSpr(staff->getFightDef()->skilliconids[ultimate], 0);
  skilliconpaintnode->paint();
  showSkill(*texicon, *skilliconpaintnode);
}

void FUIskillcard::onFrame() {
  if (!fightobject) return;
  const FightAttr& attr = *fightobject->attr;
  const bool isReady = fightobject->skill2canuse();
  neilitiao->setAmount(attr.mp / attr.mpmax);
  heizhezhao->setActive(attr.mp < attr.mpmax);
  guang->setActive(isReady);
  node->get<Collider>()->setEnabled(isReady);
}

// ---- the whole screen

void FUI::onCreate() {
  fitScreen();
  toupaintnode = addIcon(bossicongen.get(), "paobaopaintnode", "Icon_Staff.bin", 0.5f, 10);
  bossnode->setActive(false);
  refreshbut();
}

void FUI::fitScreen() {
  AdaptiveUI::adjustAdapter(autobut->node.get(), AdaptiveType::TYPE_BL);
  AdaptiveUI::adjustAdapter(jiasubut->node.get(), AdaptiveType::TYPE_BR);
  AdaptiveUI::adjustAdapter(pausebut->parent(), AdaptiveType::TYPE_TOP);
  AdaptiveUI::adjustAdapter(pausebut.get(), AdaptiveType::TYPE_RIGHT);
  AdaptiveUI::adjustAdapter(timelabel->node->parent(), AdaptiveType::TYPE_RIGHT);
  AdaptiveUI::adjustAdapter(touarray[0]->node->parent(), AdaptiveType::TYPE_DOWN);
}

float FUI::getLowEdgeOfBar() const {
  constexpr float halfBar = 50;
  return pausebut->parent()->position().y - halfBar;
}

void FUI::init(const List<Ptr<FightObject>>& fighters) {
  for (int k = 0; k < touarray.size(); ++k) {
    touarray[k]->node->setActive(k < fighters.size());
    if (k < fighters.size()) touarray[k]->setFO(fighters[k].get());
  }
  touarray[0]->node->parent()->get<Grid>()->layout();
}

void FUI::setboss(FightObject* enemy) {
  boss = enemy;
  bossnode->setActive(enemy != nullptr);
  if (enemy) toupaintnode->setFrameSpr(enemy->enemydefbean->HeadActionType - 1, enemy->enemydefbean->HeadActionID);
  if (const auto music = MusicPlayer::getInstance()) music->PlayW(enemy ? "battle_boss" : "battle_bgm", true, {});
}

void FUI::onFrame() {
  timelabel->setText(Tool::mmToTimeMMSS(toInt<int64_t>(FightControl::fightlimittime * 1000)));
  if (boss) showBossHp();
}

void FUI::showBossHp() {
  const int left = std::max(boss->hp, 0);
  const float most = boss->gethpmax();
  bosshplabel->setText(std::to_string(left) + "/" + std::to_string(toInt(most)));
  bosshptiao->setAmount(float(left) / most);
}

void FUI::qiehuan() {
  mengban->setTexture(Texture::black());
  mengban->setColour({0, 0, 0, 0});
  mengban->node->setActive(true);
  auto* fade = tween<ColourTween>(mengban->node.get(), 0.8f, Colour{0, 0, 0, 1});
  fade->delay = 0.1f;
  fade->finished.set(this, [this, fade] {
    Logger::Log(general(mengban->alpha()));
    if (mengban->alpha() * 255 <= 200) return destroy(fade);
    fade->playBack();
    fc->nextbo();
  });
}

// ---- buttons. They do nothing once the battle has been reported.

static bool isReported() { return FightManager::instance->sta == Fight::OVER; }

void FUI::refreshbut() {
  autobut->setSprite(FightControl::autoftflag ? "fight_auto" : "fight_autono");
  jiasubut->setSprite("fight_jiasu" + std::to_string(FightControl::jiasulevel));
  for (const auto& button : {autobut, jiasubut}) button->pixelPerfect();
}

void FUI::changeSpeed() {
  if (isReported()) return;
  FightControl::jiasulevel = 3 - FightControl::jiasulevel;
  refreshbut();
}

void FUI::changeAuto() {
  if (isReported()) return;
  FightControl::autoftflag = !FightControl::autoftflag;
  refreshbut();
}

// Asks whether to leave the battle. That is also possible while the reply to the report is pending: on a slow
// connection it can take minutes, and the busy sign disappears long before.
void FUI::askToLeave() {
  if (isReported() && !fc->isReplyPending) return;
  fc->pauseflag = true;
  question_ = UIHelp::showTip_NoTitle("确定要退出吗？", "是", "否", [battle = fc](int answer) {
    if (!battle) return;
    if (answer == Tip::TIP_CONFIRM)
      FightLoading::leaveForStages();
    else
      battle->pauseflag = false;
  });
}

void FUI::stayForResult() {
  const auto question = std::exchange(question_, nullptr);
  if (question) DialogPool::removeDialog(question);
  fc->pauseflag = false;
}

}  // namespace game
