/*
 * Connects two components to a `DovPlayerr`: one for widgets, which shows still frames and follows
 * the panel's clipping and sorting, and one that ticks and paints its action itself. In both,
 * setText() stores the path and loads the file through loadBin(), and a player must exist before
 * an action or frame is chosen. The flags isFrame and isAction are switched together, so that one
 * of the two is set after a choice.
 */
#include "anim/dov/dov_nodes.h"

#include "engine/core/log.h"
#include "engine/values/numbers.h"

namespace game {

// ---- UIDovPlayer2

void UIDovPlayer2::copyFrom(const Component& source) {
  Widget::copyFrom(source);
  // Without a player, onCreate() loads the file named by mText into a new one for this copy.
  player = nullptr;
}

void UIDovPlayer2::onCreate() {
  if (!player) setText(mText);
}

void UIDovPlayer2::setText(const std::string& path) {
  mText = path;
  // An empty path is stored, but a player that is already there stays.
  if (!path.empty()) loadBin(path, /*centerRotate=*/true, /*enableFreeRotate=*/true, /*smooth=*/false);
}

void UIDovPlayer2::loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate, bool smooth) {
  player = make<DovPlayerr>(node.get());
  player->setDovPlayerr(path, centerRotate, enableFreeRotate, smooth);
  // The new player may bring other materials, and they need the clip values too.
  updateClip();
}

void UIDovPlayer2::setAction(int id, int loop) {
  isFrame = false;
  isAction = true;
  player->setAction(id, loop);
}

void UIDovPlayer2::setActionFrame(int actionId, int frameId) {
  const Ref<DovAction> action = player->getAction(actionId);
  standStill(action ? action->getFrame(frameId) : nullptr);
}

void UIDovPlayer2::setFrame(int id) {
  curFrameIndex = id;
  standStill(player->getFrame(id));
}

void UIDovPlayer2::standStill(Ref<DovFrame> frame) {
  isFrame = true;
  isAction = false;
  curFrame = frame;
  // The flags and curFrame have changed by now, but the mesh, size and scale keep their last
  // state.
  if (!frame) return;
  frame->paint(player->getMeshGroup());
  const Ref<DovCollisionArea> area = frame->getRectangle();
  resetWigdetSize(*area);
  adjustLocalScale(*area);
}

void UIDovPlayer2::resetWigdetSize(const DovCollisionArea& area) {
  setSize(toInt(area.width), toInt(area.height));
  if (uiCollider) uiCollider->size = {float(width()), float(height()), 1};
}

void UIDovPlayer2::adjustLocalScale(const DovCollisionArea& area) {
  if (rectLimitXSize == -1 || rectLimitYSize == -1) return;
  // The scale shrinks to fit but doesn't grow beyond 1. With limits of 100 x 50, an area of 200 x
  // 80 gives min(1, 0.5, 0.625) = 0.5.
  node->setScale(std::min({1.f, float(rectLimitXSize) / area.width, float(rectLimitYSize) / area.height}));
}

void UIDovPlayer2::updateClip() {
  const Panel* above = panel();
  if (!above || !above->clipping()) return;
  const Rect window = above->clipRect();
  const Vec2 half{window.width / 2, window.height / 2}, soft = above->softness();
  const float scale = above->node->worldScale().x;
  // The panel's world position is divided by its scale, so the middle is in the panel's own units,
  // like the window.
  const Vec2 middle = window.centre() + Vec2(above->node->worldPosition()) * (1 / scale);
  constexpr float hardEdge = 1000;
  for (const Ref<Look>& look : player->ag->material) {
    // World position times the last two values plus the first two gives -1 to 1 across the window.
    // With middle 100, half width 200 and scale 0.5, the right edge is at world x 150, and 150 *
    // 0.01 - 0.5 = 1.
    look->vectors["_ClipRange0"] = {-middle.x / half.x, -middle.y / half.y, 1 / half.x / scale, 1 / half.y / scale};
    // Softness 10 with half width 200 gives 20. The constant stands in for softness 0, which would
    // divide by zero.
    look->vectors["_ClipArgs0"] = {soft.x > 0 ? half.x / soft.x : hardEdge, soft.y > 0 ? half.y / soft.y : hardEdge, 0,
                                   1};
  }
}

void UIDovPlayer2::onSortingChange(int) {
  // The notice can come before a file is loaded.
  if (!player) return;
  Log::write(Log::normal, "sorting 改变   接收到通知    " + node->name + "     " + std::to_string(sortingOrder()) +
                              "      " + std::to_string(renderQueue()));
  for (const Ref<Look>& look : player->getMeshGroup()->getMaterials()) look->renderQueue = renderQueue();
  player->getMeshGroup()->getMeshRenderer()->sortingOrder = sortingOrder();
  updateClip();
}

// ---- SpriteDovPlayer

void SpriteDovPlayer::onCreate() {
  player = make<DovPlayerr>(node.get());
  setText(mText);
}

void SpriteDovPlayer::setText(const std::string& path) {
  mText = path;
  if (!path.empty()) loadBin(path, /*centerRotate=*/true, /*enableFreeRotate=*/true);
}

void SpriteDovPlayer::loadBin(const std::string& path, bool centerRotate, bool enableFreeRotate) {
  // Covers a call that comes before onCreate().
  if (!player) player = make<DovPlayerr>(node.get());
  player->setDovPlayerr(path, centerRotate, enableFreeRotate, false);
}

void SpriteDovPlayer::setAction(int id, int loop) {
  isFrame = false;
  isAction = true;
  player->setAction(id, loop);
}

void SpriteDovPlayer::setFrame(int id) {
  isFrame = true;
  isAction = false;
  if (const Ref<DovFrame> frame = player->getFrame(id)) frame->paint(player->getMeshGroup());
}

void SpriteDovPlayer::onFrame() {
  // After setFrame() this returns early, so the still frame isn't painted over.
  if (!isAction || !player) return;
  player->playAction();
  if (player->needRefresh) player->paint();
}

}  // namespace game
