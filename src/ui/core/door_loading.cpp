#include "ui/core/door_loading.h"

#include "anim/skeleton/action_group.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/core/ui_help.h"

namespace game {

static void twinkle(const Node* stars) {
  for (Picture* star : stars->all<Picture>())
    tween<AlphaTween>(star->node.get(), float(Random::range(1, 5)), Random::unit())->repeat = Repeat::pingPong;
}

void DoorLoading::onCreate() {
  BaseLoading::onCreate();
  top_Tween = node->child<PositionTween>("Top");
  shadowTween = node->child<PositionTween>("Texture");
  starLTween = node->child<PositionTween>("Door_L/Star_L");
  starRTween = node->child<PositionTween>("Door_R/Star_R");
  animation1 = node->child<SkelView>("Door_L/Skel");
  animation2 = node->child<SkelView>("Door_R/Skel");
  const auto doors = SActionGroup::getAGFromBuffer("Doors", "Doors");
  for (const auto& door : {animation1, animation2}) door->setModel(doors->skeletonDataAsset, doors->loaderbean->img);
  fitScreen();
  playDoors("animation1", [this] { finishClosing(); });
  for (const auto& stars : {starLTween, starRTween}) twinkle(stars->node.get());
}

void DoorLoading::fitScreen() {
  AdaptiveUI::adjustAdapter(node->child("Top/Left"), AdaptiveType::TYPE_TL);
  AdaptiveUI::adjustAdapter(node->child("Top/Right"), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustAdapter(shadowTween->node.get(), AdaptiveType::TYPE_BG_WIDTH);
  if (!AdaptiveScreen::isFixWidth()) return;
  for (Vec3* end : {&shadowTween->from, &shadowTween->to}) end->y -= float(AdaptiveUI::pixel_OffsetY);
  const float growth = float(2 * AdaptiveUI::pixel_OffsetY + 900) / 900 + 0.01f;
  for (Node* door : {node->child("Door_L"), node->child("Door_R")})
    door->setScale({growth * door->scale().x, growth, 1});
}

void DoorLoading::onStart() {
  resetData();
  node->setScale(node->scale() + Vec3(0, 0.01f));  // slightly larger, so that no line of the scene shows at the edge
}

void DoorLoading::resetData() {
  BaseLoading::resetData();
  closeAnimationFinish = false;
  closeFrameCount = 0;
}

void DoorLoading::playDoors(const std::string& action, std::function<void()> atEnd) {
  for (const auto& door : {animation1, animation2}) door->state()->set(0, action, false);
  animation1->state()->complete.set(this, [atEnd](std::string) { atEnd(); });
}

void DoorLoading::finishClosing() {
  if (!closeAnimationFinish) {
    closeAnimationFinish = true;
    doorsClosed();
  }
}

void DoorLoading::advance() {
  constexpr int patience = 300;  // in frames; then the doors count as closed even if their animation hasn't ended
  if (closeFrameCount++ >= patience && !closeAnimationFinish) {
    Log::write(Log::error, "触发了  自动标记完成关门的事件");
    finishClosing();
  }
  if (!closeAnimationFinish || !isSceneThere() || loadProcess >= kStages) return;
  for (int i = 0; i < kStagesAFrame; ++i) buildStage(loadProcess++);
  if (loadProcess >= kStages) open();
}

void DoorLoading::open() {
  doorsOpening();
  for (const auto& part : {starLTween, starRTween, top_Tween, shadowTween}) {
    part->duration = 0.4f;
    part->delay = 0;
    part->playBack();
  }
  playDoors("animation2", [this] {
    UIHelp::destoryPanel(node.get());
    loading = nullptr;
    doorsOpened();
    DialogPool::showRemainDialog();
    LevelUpPool::showRemainDialog();
    NotifyMessage::showNotifyMessage();
  });
}

}  // namespace game
