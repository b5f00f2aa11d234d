/*
 * Fades name plates in and out so that they don't cover figures, bubbles, buttons, cats, dishes or
 * stoves. Showing a plate puts it in a shared list, and `giveRoom` walks that list: it moves each
 * alpha a step in every call, but tests for overlaps only in some. The test sets `framesHidden_`,
 * which the next fades follow.
 */
#include "restaurant/actors/name_plate.h"

#include <algorithm>

#include "engine/draw/clip.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/mao.h"
#include "restaurant/scene/crowd.h"
#include "restaurant/scene/map_layer.h"

namespace game {

void NamePlate::onShow() {
  inScene_.push_back(this);
  setAlpha(0);
  // Any value above 0 hides the name; 1 is used up by the first check that finds room.
  framesHidden_ = 1;  // hidden until `giveRoom` has checked whether there is room
}

Rect NamePlate::covered() const {
  const auto* plate = node->child<Widget>("plate");
  return boundsOf(plate->node->placing(), plate->area());
}

bool NamePlate::isLegible() const {
  constexpr float kSmallest = 0.75f;
  return node->placing().d >= kSmallest;
}

static std::vector<Rect> whatMustBeSeen(const MapLayer& scene) {
  constexpr Rect kDish{-28, -20, 56, 40}, kStove{-55, -5, 110, 100}, kCat{-28, 0, 56, 60};
  std::vector<Rect> seen = figuresInSight(scene);
  for (const auto& others : {Overhead::inSight(), buttonsInSight()})
    seen.insert(seen.end(), others.begin(), others.end());
  const auto add = [&](const Node& node, const Rect& area) {
    if (node.activeInScene()) seen.push_back(boundsOf(node.placing(), area));
  };
  for (const Ptr<Mao>& cat : scene.maolist) add(*cat->node, kCat);
  for (const Ptr<JiaJu>& piece : scene.jjlist) {
    if (piece->bigkind == JiaJu::JJK_ZHUOZI && piece->caipaintnode) add(*piece->caipaintnode->node, kDish);
    if (piece->bigkind == JiaJu::JJK_CHUFANG) add(*piece->node, kStove);
  }
  return seen;
}

void NamePlate::giveRoom(const MapLayer& scene) {
  constexpr int kEvery = 4, kStaysAway = 16;  // frames; with shorter times names would flicker when people walk by
  constexpr float kFades = 0.2f;              // change of alpha in each frame
  static int frame = 0;
  // Runs before the early return, so a fade goes on between checks; from 0 to 1 takes five frames.
  for (NamePlate* name : inScene_)
    name->setAlpha(std::clamp(name->alpha() + (name->framesHidden_ > 0 ? -kFades : kFades), 0.f, 1.f));
  if (++frame % kEvery != 0 || std::ranges::none_of(inScene_, &NamePlate::isLegible)) return;
  std::vector<Rect> taken = whatMustBeSeen(scene);
  for (NamePlate* name : inScene_) {
    const Rect area = name->covered();
    const bool fits =
        name->isLegible() && std::ranges::none_of(taken, [&](const Rect& other) { return shared(area, other) > 0; });
    // After a collision, four fitting checks in a row are needed: 16, 12, 8, 4, 0. Another
    // collision starts again at 16.
    name->framesHidden_ = fits ? std::max(name->framesHidden_ - kEvery, 0) : kStaysAway;
    // Names earlier in the list win. One that fits but is still waiting already keeps its place.
    if (fits) taken.push_back(area);
  }
}

}  // namespace game
