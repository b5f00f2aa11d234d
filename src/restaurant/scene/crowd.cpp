#include "restaurant/scene/crowd.h"

#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/layers.h"
#include "ui/core/sight.h"
#include "ui/core/ui_help.h"

namespace game {

// Returns the area of a head on the screen. It is a little larger than the head with its hair.
static Rect headOver(const Node& feet, float height) {
  constexpr float kWide = 64, kHigh = 62;
  const Placing& placing = feet.placing();
  const Vec2 middle = placing({0, height});
  const float zoom = std::abs(placing.d);
  return {middle.x - kWide / 2 * zoom, middle.y - kHigh / 2 * zoom, kWide * zoom, kHigh * zoom};
}

// A person who sits is drawn by her seat, so her head is found there.
std::vector<Rect> headsInSight(const MapLayer& scene, HeadFilter filter) {
  constexpr float kStanding = 118, kSitting = 103;
  std::vector<Rect> heads;
  const auto counts = [&](const People& person) {
    return !person.sitflag && (filter == HeadFilter::all || person.sta != People::STA_WALK);
  };
  for (const Ptr<People>& person : scene.pplist)
    if (counts(*person) && person->node->activeInScene()) heads.push_back(headOver(*person->node, kStanding));
  for (const Ptr<JiaJu>& seat : scene.jjlist)
    if (Bubble::isShown(seat->renpaintnode) && seat->node->activeInScene())
      heads.push_back(headOver(*seat->renpaintnode->node, kSitting));
  return heads;
}

std::vector<Rect> figuresInSight(const MapLayer& scene) {
  constexpr float kBody = 1.15f;  // height of the body down to the shoes, as a multiple of the head's
  std::vector<Rect> figures = headsInSight(scene);
  for (Rect& one : figures) one = {one.x, one.y - one.height * kBody, one.width, one.height * (1 + kBody)};
  return figures;
}

static std::vector<Rect> buttons;

void lookForButtons() {
  constexpr float kHighest = 200;  // larger widgets aren't buttons: they dim or light the map
  static LookTimer lookTimer;
  if (!lookTimer.isDue()) return;
  const Sight sight(UIHelp::getUIRoot());
  buttons.clear();
  for (const Seen& seen : sight.all()) {
    const Panel* panel = seen.widget->panel();
    if (panel && panel->depth() > UIHelp::underButtons && seen.area.height < kHighest) buttons.push_back(seen.area);
  }
}

const std::vector<Rect>& buttonsInSight() { return buttons; }

float shared(const Rect& one, const Rect& other) {
  const float width = std::min(one.right(), other.right()) - std::max(one.x, other.x);
  const float height = std::min(one.top(), other.top()) - std::max(one.y, other.y);
  return std::max(width, 0.f) * std::max(height, 0.f);
}

}  // namespace game
