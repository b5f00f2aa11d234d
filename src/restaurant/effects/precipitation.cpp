/*
 * Simulates rain, snow and drifting petals in screen pixels, leaving out what a house covers. Each
 * `step` is one frame: rain and snow clear their `Specks` and fill them with new quads, while
 * petals are picture nodes that get moved. Rain rolls its streaks afresh in every frame and
 * remembers only where drops landed; flakes and petals keep their place and speed. Places are
 * rolled as remainders by the screen size in `CTGlobal`, which must therefore not be 0.
 */
#include "restaurant/effects/precipitation.h"

#include "common/tool.h"
#include "defs/rules/weather.h"
#include "engine/draw/panel.h"
#include "engine/host/resources.h"
#include "resources/ct_global.h"
#include "restaurant/actors/prefabs.h"

namespace game {

static int anyBelow(int limit) { return Tool::getRandom() % limit; }

// Clamped, because the level can come from another player's record.
static size_t countByLevel(int level, int each) { return size_t(std::clamp(level, 0, kHeaviestWeather) * each); }

// The house covers a point if its floor lies straight below it on the screen, no further away than the walls are high.
// Going up on the screen changes both coordinates of the plane by the same amount: x falls, y rises.
bool Shelter::covers(Vec2 point) const {
  const Vec2 at = toPlane(point);
  // Moving down by t gives (x + t, y - t), and `least` to `most` are the t that hit the floor. For
  // a floor from (0, 0) to (10, 10) and walls of 4, the point (-3, 5) gives 3 to 4 and is covered;
  // (-5, 5) gives 5 to 4 and isn't.
  const float least = std::max({0.f, floor.x - at.x, at.y - floor.top()});
  const float most = std::min({walls, floor.right() - at.x, at.y - floor.y});
  return floor.width > 0 && least <= most;
}

// ---- specks

Specks* Specks::create(Node* parent, const std::string& picture) {
  auto* specks = addChild(parent, picture.substr(picture.rfind('/') + 1))->add<Specks>();
  specks->setTexture(load<Texture>(picture));
  specks->setPivot(Pivot::bottomLeft);
  specks->setSize(CTGlobal::realWidth, CTGlobal::realHeight);
  return specks;
}

// `add` doesn't mark the change itself, so every redraw has to begin with this call.
void Specks::clear() {
  corners_.clear();
  markChanged();
}

// `across` and `up` reach from the middle to the edges, so they are half the width and height.
// Slanted vectors give a slanted quad.
void Specks::add(Vec2 middle, Vec2 across, Vec2 up) {
  corners_.insert(corners_.end(),
                  {middle - across - up, middle - across + up, middle + across + up, middle + across - up});
}

void Specks::onFill(Geometry& quads) {
  if (!texture()) return;
  for (int i = 0; i < count(); ++i) quads.quad({}, uv(), colour_);
  // The loop supplies only picture coordinates and colours; the real corners replace its empty
  // positions here. This needs exactly four corners per quad.
  quads.vertices = corners_;
}

// ---- rain

static constexpr float kDropLife = 3;

Rainfall::Rainfall(int wind, int level, Node* air, Node* ground)
    : slope_(wind),
      lengths_(std::max(30 - 5 * std::abs(std::clamp(wind, -6, 6)), 1)),
      drops_(countByLevel(level, 10)),
      streaks_(Specks::create(air, "Textures/rain")),
      rings_(Specks::create(ground, "Textures/ripple")),
      splashes_(Specks::create(ground, "Textures/rain")) {
  // Starts off the screen with a life of 0, 1 or 2, so that the drops don't all land in the same
  // frame.
  for (Drop& drop : drops_) drop = {{-100, -100}, float(anyBelow(3))};
}

void Rainfall::step(const Shelter& house) {
  constexpr int kShortest = 10;
  // The blurred picture is longer than the streak, because it fades out beyond both ends.
  constexpr float kHalfWidth = 3, kBlur = 1.6f;
  for (const Ptr<Specks>& specks : {streaks_, rings_, splashes_}) specks->clear();
  for (Drop& drop : drops_) {
    const Vec2 place{float(anyBelow(CTGlobal::realWidth)), float(anyBelow(CTGlobal::realHeight))};
    const int length = kShortest + anyBelow(lengths_);
    const Vec2 foot = place - Vec2{0, float(length)};
    // The foot is straight below `place` and the wind shifts the head: wind 5 and length 20 put it
    // 10 to the right.
    const Vec2 head = place + Vec2{float(slope_) * float(length) / 10, 0};
    if (!house.covers(head) && !house.covers(foot))
      streaks_->add((foot + head) * 0.5f, {kHalfWidth, 0}, (head - foot) * (kBlur / 2));
    // A landing is drawn for seven frames, with life 3, 2.5 and so on down to 0. Then the foot of
    // the current streak becomes the next one.
    drop = drop.life > 0 ? Drop{drop.at, drop.life - 0.5f} : Drop{foot, kDropLife};
    drawLanding(drop);
  }
}

void Rainfall::drawLanding(const Drop& drop) {
  const float age = kDropLife - drop.life;
  // Shrinks from 10 by 6, in half sizes, to 1 by 0 at the end of its life.
  rings_->add(drop.at, {10 - 3 * age, 0}, {0, 6 - 2 * age});
  if (drop.life <= 1) return;
  for (const float side : {-1.0f, 1.0f}) splashes_->add(drop.at + Vec2{side * (3 + drop.life), 8}, {2, 0}, {0, 3});
}

// ---- snow

Snowfall::Snowfall(int wind, int level, Specks* picture)
    : flakes(countByLevel(level, 64)), wind_(wind), picture_(picture) {
  for (Flake& flake : flakes) {
    flake.x = anyBelow(CTGlobal::realWidth);
    flake.y = anyBelow(CTGlobal::realHeight);
    roll(flake);
  }
}

void Snowfall::step(const Shelter& house) {
  blow();
  draw(house);
  stir();
  fall();
}

void Snowfall::roll(Flake& flake) const {
  const int way = anyBelow(2) == 0 ? -1 : 1;
  // Wind sets only the pace, not the side: with wind 5, a flake drifts 5 or 6 pixels a frame to
  // the left or right.
  flake.speed = way * (wind_ + anyBelow(2));
  flake.speedy = anyBelow(2) + 1;
}

void Snowfall::blow() {
  constexpr int kOneIn = 100, kGustFrames = 120;
  constexpr std::pair<int, int> kWays[] = {{0, -1}, {0, 1}, {-1, 0}, {1, 0}};
  if (gustLeft_ > 0) {
    --gustLeft_;
    // A gust adds one pixel a frame to each flake's own motion. An upward one holds a flake with
    // `speedy` 1 in place.
    for (Flake& flake : flakes) {
      flake.x += kWays[gustWay_].first;
      flake.y += kWays[gustWay_].second;
    }
  } else if (anyBelow(kOneIn) == 0) {
    gustLeft_ = kGustFrames;
    gustWay_ = anyBelow(4);
  }
}

void Snowfall::draw(const Shelter& house) {
  constexpr Vec2 kAcross{0.985f, 0.174f}, kUp{-0.174f, 0.985f};  // turned by ten degrees
  constexpr float kRadii[] = {6, 9, 7, 12};
  picture_->clear();
  for (size_t i = 0; i < flakes.size(); ++i) {
    // Depends on the index alone, so a flake keeps its size from frame to frame.
    const float radius = kRadii[i % std::size(kRadii)];
    const Vec2 place{float(flakes[i].x), float(flakes[i].y)};
    if (!house.covers(place)) picture_->add(place, kAcross * radius, kUp * radius);
  }
}

// Gives some of the flakes a new direction, every 19 frames.
void Snowfall::stir() {
  constexpr int kEvery = 19;
  cycle_ = (cycle_ + 1) % kEvery;
  if (cycle_ != 0) return;
  // First 3 and stride 4 reroll flakes 3, 7, 11 and so on; stride 1 rerolls all from `first` on.
  const int first = anyBelow(10), stride = anyBelow(10) + 1;
  for (int i = first; i < int(flakes.size()); i += stride) roll(flakes[size_t(i)]);
}

void Snowfall::fall() {
  for (Flake& flake : flakes) {
    flake.y -= flake.speedy;
    flake.x = (flake.x + flake.speed) % CTGlobal::realWidth;
    if (flake.y >= 0) continue;
    flake.y = CTGlobal::realHeight;
    flake.x = anyBelow(CTGlobal::realWidth);
    roll(flake);
  }
}

void tianqi::onStart() {
  // Must precede `initResource`, because `Specks::create` takes its size from these.
  CTGlobal::realWidth = CTGlobal::scrWidth;
  CTGlobal::realHeight = CTGlobal::scrHeight;
  initResource();
  if (const Panel* panel = Panel::of(node.get())) setDepth(panel->renderQueue(), panel->sortingOrder);
}

void tianqi::initResource() { groupRender = Specks::create(node.get(), "Textures/snow"); }

void tianqi::renderSnow() {
  if (!snow_) initSnow(5, 5);
  snow_->step();
}

// ---- petals

static float anyHeightOfPetal() { return float(Tool::getRandomInt(0, 2 * CTGlobal::realHeight)); }

PetalFlight::PetalFlight(bool areLeaves, Node* air) : petals_(15) {
  constexpr int kDesigns = 3;  // of blossoms, in "Effects.bin"; as many designs of leaves follow
  for (Petal& petal : petals_) {
    // Heights reach twice the screen, so some petals start above it and drift in later.
    petal.at = {float(anyBelow(CTGlobal::realWidth)), anyHeightOfPetal()};
    petal.speed = {float(Tool::getRandomInt(5, 20)), float(Tool::getRandomInt(0, 6))};
    petal.picture = newPrefab<PaintNode>("vpaintnode");
    petal.picture->create(air, "Effects.bin", Tool::getRandom(kDesigns) + (areLeaves ? kDesigns : 0), 0, 1);
    petal.picture->node->setPosition({-100, -100});
  }
}

void PetalFlight::step(const Shelter& house) {
  ++frames_;
  for (Petal& petal : petals_) {
    fly(petal);
    petal.picture->logic();
    petal.picture->node->setPosition(petal.at);
    // A covered petal is only hidden; it flies on and can reappear beyond the house.
    petal.picture->node->setActive(!house.covers(petal.at));
  }
}

// Moves a petal by one frame. The wind blows in puffs: one begins every ten frames and lasts three.
void PetalFlight::fly(Petal& petal) const {
  constexpr float kPace = 0.15f, kLightness = 0.25f, kAbating = 0.8f;
  const int sincePuff = frames_ % 10;
  if (petal.at.x > float(CTGlobal::realWidth) || petal.at.y < 0) {
    petal.at = {0, anyHeightOfPetal()};
    petal.speed = {float(Tool::getRandomInt(16, 32)), float(Tool::getRandomInt(-18, -8))};
  } else {
    if (sincePuff <= 2) {
      // Nothing slows a petal down: what a puff adds stays in its speed until it starts again at
      // the left edge.
      petal.speed = petal.speed + Vec2{petal.push.x, -petal.push.y};
      petal.push = petal.push * kAbating;
    }
    // A speed of {20, -12} moves the petal 3 to the right and 0.45 down.
    petal.at = petal.at + Vec2{petal.speed.x, petal.speed.y * kLightness} * kPace;
  }
  // Set after the move, so a new push first counts in the next frame.
  if (sincePuff == 0) petal.push = {Tool::getRandomFloat(), (1 - Tool::getRandomFloat()) * 3};
}

}  // namespace game
