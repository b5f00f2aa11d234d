/*
 * Shows either a running action or one still frame of an animation file. loadBin() has to come
 * first, since it creates the player from which the frames are taken. setAction() starts the
 * playing, while setFrame() and setActionFrame() both end in standStill(), which also fits the
 * frame to the wished size. onFrame() then paints in both cases but advances only an action.
 */
#include "anim/ui_dov_player.h"

#include "anim/sources.h"
#include "engine/values/numbers.h"
#include "resources/ct_global.h"

namespace game {

// ---- the file

void UIDovPlayer::setText(const std::string& playerPath) { setText(playerPath, false); }

void UIDovPlayer::setText(const std::string& playerPath, bool useInImgs) {
  text_ = playerPath;
  loadBin(playerPath, /*centerRotate=*/true, /*enableFreeRotate=*/true, /*smooth=*/true, useInImgs);
}

void UIDovPlayer::loadBin(const std::string& path, bool, bool, bool, bool useInImgs) {
  // The player is made once and reused when another file is loaded.
  if (!player) player = make<Playerr>();
  player->init(path, /*enableFreeRotate=*/true, /*longImageArray=*/false, /*antiAlias=*/true, nullptr);
  const Vec3 place = node->position();
  create(node.get(), player, 0, 0, 1, useInImgs);  // passing the node itself as parent leaves it where it is
  node->setPosition(place);
  isInit = true;
}

// ---- what it shows

void UIDovPlayer::setAction(int id, int loop) {
  isFrame = false;
  isAction = true;
  setPaintNodeAction(id, loop);
  setdepth(depth_);
}

void UIDovPlayer::setActionFrame(int actionId, int frameId) {
  dovActionId = actionId;
  dovFrameId = frameId;
  actionid = actionId;
  frameid = frameId;
  if (actionId == -1) return standStill(player->getFrame(frameId));
  const auto action = player->getAction(actionId);
  // An unknown action gives a null frame, for which standStill() leaves scale and collider
  // unchanged.
  standStill(action ? action->getFrame(frameId) : nullptr);
}

void UIDovPlayer::setFrame(int id) {
  curFrameIndex = dovFrameId = id;
  frameid = id;
  standStill(player->getFrame(id));
}

void UIDovPlayer::standStill(Ref<Frame> frame) {
  isFrame = true;
  isAction = false;
  paintforce();  // a list's row may have loaded another file since, so the same numbers may mean another picture
  curFrame = frame;
  // A frame without modules has nothing to measure, so the previous size stays.
  if (frame && !frame->modules.empty()) fit(*frame->getRectangle());
  setdepth(depth_);
}

Ref<Frame> UIDovPlayer::getCurrFrame() const {
  if (!player) return nullptr;
  return isFrame ? player->getFrame(curFrameIndex) : player->getCurrFrame();
}

// The base class copies first, because `player` is then taken from `agdata`. A source of another
// type makes the cast throw std::bad_cast.
void UIDovPlayer::copyFrom(const Component& source) {
  PaintNode::copyFrom(source);
  const auto& from = dynamic_cast<const UIDovPlayer&>(source);
  player = agdata;
  text_ = from.text_;
  depth_ = from.depth_;
  alpha_ = from.alpha_;
  color_ = from.color_;
}

void UIDovPlayer::onFrame() {
  if (!player) return;
  if (isAction) logic();
  paint();
}

// ---- sizes

void UIDovPlayer::setShowRectLimit(int sizex, int sizey) {
  rectLimitXSize = sizex;
  rectLimitYSize = sizey;
}

void UIDovPlayer::fit(const DovCollisionArea& area) {
  if (uiCollider) {
    const int width = toInt(area.width), height = toInt(area.height);
    // The area's y runs downwards and the collider's upwards, hence the minus signs. An area at
    // (-10, -20) of 40 x 30 gets its centre at (10, 5).
    uiCollider->centre = {area.x + float(width / 2), -area.y - float(height / 2)};
    uiCollider->size = {float(width), float(height), 1};
  }
  // Returns before the divisions below, which need sizes above 0; the collider has been updated by
  // then.
  if (area.width <= 0 || area.height <= 0) return;
  // The modules have their size on the atlas, which is half of the size shown.
  const float shown = ResManager::halftexflag && player->ag->drawsFromAtlas(this) ? 2 : 1;
  const float width = area.width * shown, height = area.height * shown;
  // The smaller ratio keeps the proportions, and the 1 prevents enlarging: 120 x 40 in a limit of
  // 60 x 30 gives min(0.5, 0.75, 1) = 0.5.
  if (rectLimitXSize != -1 && rectLimitYSize != -1)
    node->setScale(std::min({float(rectLimitXSize) / width, float(rectLimitYSize) / height, 1.0f}));
  // Without the 1 it can also enlarge: 20 x 10 in 60 x 60 gives min(3, 6) = 3. It runs second, so
  // it wins if both sizes are set.
  if (rectFullXSize != -1 && rectFullYSize != -1)
    node->setScale(std::min(float(rectFullXSize) / width, float(rectFullYSize) / height));
}

// ---- looks

void UIDovPlayer::setDepth(int depth) {
  // Before a file is loaded the depth is only remembered; setAction() and standStill() apply it
  // later.
  depth_ = depth;
  if (isInit) setdepth(depth);
}

void UIDovPlayer::setAlpha(float alpha) {
  alpha_ = alpha;
  // toInt() selects the overload for 0 to 255. With a float this function would call itself
  // without end.
  setAlpha(toInt(alpha * 255));
}

void UIDovPlayer::setColor(Colour color) {
  color_ = color;
  if (!usesPanel()) {
    for (const Ptr<Picture>& picture : texlist) {
      // Depending on this flag, the pictures take the whole colour or just its alpha; a panel
      // takes only the alpha.
      if (CTGlobal::paneldepth)
        picture->setColour(color);
      else
        picture->setAlpha(color.a);
    }
  } else if (Panel* panel = node->get<Panel>()) {
    panel->setAlpha(color.a);
  }
  refresh();
}

}  // namespace game
