#include "family/missions/league_change.h"

#include "engine/draw/panel.h"
#include "engine/touch/touch.h"
#include "family/village/level_ani_node.h"
#include "resources/res_manager.h"

namespace game {

static const std::string kLeagueFigure = "UIhan";

FamilyTaskLevelChange* UIHelp::showFamilyTaskLevelChange() {
  return open<FamilyTaskLevelChange>("TavrFamily/FamilyTaskLevelChange");
}

void FamilyScene::changlv() {
  if (FamilyTaskLevelChange::instance) FamilyTaskLevelChange::instance->changlv();
}

void FamilyScene::aniend() {
  if (FamilyTaskLevelChange::instance) FamilyTaskLevelChange::instance->aniend();
}

void FamilyTaskLevelChange::onCreate() {
  constexpr int kStyle = 39, kSize = 30;
  instance = this;
  touch(node.get()).click.add(this, &FamilyTaskLevelChange::onEvent_Click);
  for (const Ptr<Label>& name : {duanzi0, duanzi1}) UIUntils::setLabelEffect(name.get(), kStyle, kSize);
}

void FamilyTaskLevelChange::onStart() {
  const PomFamily& family = *ownFamily().family;
  changetype = std::clamp(family.danLevel - family.lastDanLevel, -1, 1);
  familyAvatar = FamilyAvatarManager::getFamilyAvatar(family.familyIcon);
  showEmblems();
  duanzi0->setText(Fm_Range::datas[family.lastDanLevel]->Name);
  duanzi1->setText(Fm_Range::datas[family.danLevel]->Name);
  xing0->setActive(true);
  for (const Ptr<Node>& later : {xing1, guang, zi}) later->setActive(false);
  startAnimation();
}

void FamilyTaskLevelChange::showEmblems() {
  imgNode0->show(familyAvatar, ownFamily().family->lastDanLevel);
  imgNode1->show(familyAvatar, ownFamily().family->danLevel);
}

// Plays the animation for rising, falling or staying. When it has ended, the model's next action is played in a loop.
void FamilyTaskLevelChange::startAnimation() {
  enum { rises = 1, falls = 3, stays = 5, kDepth = 100 };
  paintnode = ResManager::getGameObject("allpre", "vapaintnodeskel")->get<APaintNodeSkel>();
  paintnode->create1(title.get(), kLeagueFigure, kLeagueFigure);
  paintnode->node->setScale(1);
  paintnode->node->setPosition({});
  paintnode->setdepth(kDepth);
  paintnode->addEvent(this, [relay = Ptr(title->ensure<LevelAniNode>())](std::string event, int, std::string) {
    if (event == "changlv") relay->changlv();
    if (event == "end") relay->end();
  });
  int action = stays;
  if (changetype > 0) action = rises;
  if (changetype < 0) action = falls;
  paintnode->playAction(action, false);
}

void FamilyTaskLevelChange::onFrame() {
  DialogBehaviour::onFrame();
  showEmblems();
  if (!paintnode || !paintnode->node->active()) return;
  paintnode->logic();
  if (!paintnode->isCurrEnd || paintnode->nowAction % 2 == 0) return;
  changlv();  // again, because a damaged animation may not have sent its events
  aniend();
  paintnode->playAction(paintnode->nowAction + 1, true);
}

void FamilyTaskLevelChange::changlv() {
  xing0->setActive(false);
  xing1->setActive(true);
}

void FamilyTaskLevelChange::aniend() {
  guang->setActive(changetype >= 0);
  zi->setActive(true);
}

void FamilyTaskLevelChange::onEvent_Click(Node* tapped) {
  if (node->get<Panel>()->alpha() == 1) closeDialog(tapped);
}

void FamilyTaskLevelChange::onDestroy() { SActionGroup::delAGFromBuffer(kLeagueFigure); }

}  // namespace game
