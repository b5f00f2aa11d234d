#include "restaurant/scene/crowd.h"

#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"
#include "ui/core/layers.h"
#include "ui/core/sight.h"
#include "ui/core/ui_help.h"

namespace game {

// Heads are a little smaller than this with their hair.
static Rect headOver(const Node& feet, float height) {
  constexpr float kWide = 64, kHigh = 62;
  const Placing& placing = feet.placing();
  const Vec2 middle = placing({0, height});
  const float zoom = std::abs(placing.d);
  return {middle.x - kWide / 2 * zoom, middle.y - kHigh / 2 * zoom, kWide * zoom, kHigh * zoom};
}

// Who sits is drawn by the seat.
std::vector<Rect> headsInSight(const MapLayer& scene, Whose whose) {
  constexpr float kStanding = 118, kSitting = 103;
  std::vector<Rect> heads;
  const auto counts = [&](const People& person) {
    return !person.sitflag && (whose == Whose::all || person.sta != People::STA_WALK);
  };
  for (const Ptr<People>& person : scene.pplist)
    if (counts(*person) && person->node->activeInScene()) heads.push_back(headOver(*person->node, kStanding));
  for (const Ptr<JiaJu>& seat : scene.jjlist)
    if (Bubble::isShown(seat->renpaintnode) && seat->node->activeInScene())
      heads.push_back(headOver(*seat->renpaintnode->node, kSitting));
  return heads;
}

static std::vector<Rect> buttons;

void lookForButtons() {
  constexpr float kHighest = 200;  // what is larger dims the map or lights it
  static Glances glances;
  if (!glances.isDue()) return;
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

static Rect areaAt(const Node& node, Vec2 middle, Vec2 size) {
  return boundsOf(node.placing(), {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y});
}

void giveNamesRoom(const MapLayer& scene) {
  constexpr int kEvery = 4, kStaysAway = 16;  // frames
  constexpr Vec2 kDish{56, 40}, kStove{0, 45}, kStoveSize{110, 100};
  constexpr float kHigh = 24, kBody = 0.6f;  // of a name; what may not be covered below a head, in heads
  static int frame = 0;
  if (++frame % kEvery != 0) return;
  std::vector<Rect> taken;
  for (const Ptr<People>& person : scene.pplist) {
    if (!person->hasName() || !person->node->activeInScene()) continue;
    if (taken.empty()) {
      taken = headsInSight(scene);
      for (Rect& head : taken) head = {head.x, head.y - head.height * kBody, head.width, head.height * (1 + kBody)};
      for (const auto& others : {Overhead::inSight(), buttonsInSight()})
        taken.insert(taken.end(), others.begin(), others.end());
      for (const Ptr<JiaJu>& piece : scene.jjlist) {
        if (piece->bigkind == JiaJu::JJK_ZHUOZI && Bubble::isShown(piece->caipaintnode))
          taken.push_back(areaAt(*piece->caipaintnode->node, {}, kDish));
        if (piece->bigkind == JiaJu::JJK_CHUFANG) taken.push_back(areaAt(*piece->node, kStove, kStoveSize));
      }
    }
    const Rect name = areaAt(*person->nameroot, {}, {float(person->nameplate->width()) / 2, kHigh});
    const bool fits = std::ranges::none_of(taken, [&](const Rect& other) { return shared(name, other) > 0; });
    person->nameRests = fits ? std::max(person->nameRests - kEvery, 0) : kStaysAway;
    if (fits) taken.push_back(name);
  }
}

}  // namespace game
