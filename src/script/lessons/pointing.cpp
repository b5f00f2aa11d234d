#include "script/lessons/pointing.h"

#include <algorithm>
#include <array>
#include <numeric>
#include <optional>
#include <span>

#include "api/restaurant.h"
#include "engine/draw/window.h"
#include "engine/text/label.h"
#include "engine/touch/collider.h"
#include "restaurant/scene/crowd.h"
#include "restaurant/scene/map_layer.h"
#include "script/script_manager.h"
#include "ui/blocks/lists/grid_item.h"
#include "ui/core/sight.h"
#include "ui/core/ui_help.h"

namespace game {

// Fits the paper to its text, so that a short tip covers less.
void fitPaper(const ScriptManager& layer) {
  constexpr int kBesideWords = 170, kHeadFromLeft = 70, kWordsFromLeft = 129;
  Node* paper = layer.tslabel->node->parent();
  const int width = int(layer.tslabel->printedSize().x) + kBesideWords;
  paper->get<Widget>()->setWidth(width);
  paper->setPosition({});
  paper->child("Head")->setPosition({float(kHeadFromLeft - width / 2), 4});
  layer.tslabel->node->setPosition({float(kWordsFromLeft - width / 2 + layer.tslabel->width() / 2), 3});
}

static Rect areaOfHole(const ScriptManager& layer) {
  const Widget& hole = *layer.otbut->get<Widget>();
  return {layer.otbut->position().x, layer.otbut->position().y, float(hole.width()), float(hole.height())};
}

static Rect aroundBoth(Rect one, Rect other) {
  const float left = std::min(one.x, other.x), bottom = std::min(one.y, other.y);
  return {left, bottom, std::max(one.right(), other.right()) - left, std::max(one.top(), other.top()) - bottom};
}

// Returns the area of the list's row that has the button, because the row's picture shows what the button is for.
// Returns the hole if the button isn't in a list.
static Rect areaOfRow(const ScriptManager& layer, Rect hole) {
  const Node* button = layer.pointedAt();
  const auto* row = button && button->parent() ? button->parent()->nearest<GridItem>() : nullptr;
  const Collider* card = row ? row->node->get<Collider>() : nullptr;
  if (!card) return hole;
  const Rect seen = card->worldBounds();
  const Vec2 corner = layer.node->toLocal({seen.x, seen.y});
  const Vec2 end = layer.node->toLocal({seen.right(), seen.top()});
  return {corner.x, corner.y, end.x - corner.x, end.y - corner.y};
}

// Places the hand at the edge of the hole, so that it doesn't cover the text there: below the hole, or above it at the
// bottom of the screen. Returns the area of the hand.
static Rect placeHand(const ScriptManager& layer, Rect hole) {
  constexpr float kTouches = 10, kReach = 130, kBreadth = 100;
  const bool fromBelow = hole.y - kReach > -Window::units().y / 2;
  const Vec2 tip{hole.centre().x, fromBelow ? hole.y + kTouches : hole.top() - kTouches};
  const Ptr<Node> hand = layer.zhishizhitou->child("Fingertip");
  const float side = layer.zhishizhitou->scale().x;
  const Vec2 way = tip - Vec2(layer.zhishizhitou->position());
  hand->setPosition({way.x * side, way.y});
  hand->setScale({1, fromBelow ? 1.f : -1.f, 1});
  return {side > 0 ? tip.x : tip.x - kBreadth, fromBelow ? tip.y - kReach : tip.y, kBreadth, kReach};
}

// Returns the areas of the people that can be seen in the restaurant. There are none while a dialog is open.
static std::vector<Rect> peopleInSight() {
  constexpr float kBody = 1.3f;  // height of a body, in heads
  const auto isWindow = [](const Ptr<DialogBehaviour>& dialog) {
    return !dialog->isPassing && dialog->stage == DialogBehaviour::Stage::open && dialog->node->activeInScene();
  };
  if (!RestaurantScene::exists() || std::ranges::any_of(UIHelp::getNotifyArray().raw(), isWindow)) return {};
  std::vector<Rect> people = headsInSight(*MapLayer::shown());
  for (Rect& one : people) one = {one.x, one.y - one.height * kBody, one.width, one.height * (1 + kBody)};
  return people;
}

// Returns four places for the middle of the paper: below, above, right and left of the area.
static std::array<Vec2, 4> beside(Rect taken, Vec2 paper) {
  constexpr float kGap = 12;
  const Vec2 middle = taken.centre();
  const Vec2 away = (Vec2(taken.width, taken.height) + paper) * 0.5f + Vec2{kGap, kGap};
  return {{{middle.x, middle.y - away.y},
           {middle.x, middle.y + away.y},
           {middle.x + away.x, middle.y},
           {middle.x - away.x, middle.y}}};
}

static void preferOverNobody(std::span<Rect> places) {
  std::ranges::stable_sort(places, {}, [people = peopleInSight()](Rect place) {
    return std::accumulate(people.begin(), people.end(), 0.f,
                           [&](float covered, Rect one) { return covered + shared(place, one); });
  });
}

// Places the paper beside hole and hand, or else in the middle of the screen, where it covers least. Beside the hole it
// avoids people, too. Once it is beside the hole it stays there, because otherwise it would give way to everybody who
// walks past.
void placePaper(const ScriptManager& layer) {
  constexpr float kStep = 50, kSignBelow = 30;  // for the sign below, which says that any tap will do
  const Node* paper = layer.tslabel->node->parent();
  const Widget& sheet = *paper->get<Widget>();
  const Vec2 size{float(sheet.width()), float(sheet.height())};
  const Vec2 room = (Window::units() - size) * 0.5f;
  const Rect hole = areaOfHole(layer);
  const Rect taken = layer.zhishizhitou->active() ? aroundBoth(hole, placeHand(layer, hole)) : hole;
  const Rect row = areaOfRow(layer, hole);
  std::vector<Vec2> centres;
  for (const Rect area : {taken, aroundBoth(taken, row)})
    std::ranges::copy(beside(area, size), std::back_inserter(centres));
  const size_t closeOnes = centres.size();
  const float lowest = kSignBelow - room.y;
  for (float y = lowest; y <= room.y; y += kStep) centres.push_back({0, y});
  const Vec2 now = Vec2(paper->position()) + Vec2(layer.tslabeldi->position());
  std::vector<Rect> places;
  size_t near = 0;
  std::optional<Rect> kept;
  for (size_t i = 0; i < centres.size(); ++i) {
    const Vec2 inside{std::clamp(centres[i].x, -room.x, room.x), std::clamp(centres[i].y, lowest, room.y)};
    const Rect place{inside.x - size.x / 2, inside.y - size.y / 2, size.x, size.y};
    if (ClipWindow::of(taken).touches(place)) continue;
    places.push_back(place);
    if (i >= closeOnes) continue;
    ++near;
    if ((inside - now).length() < 1) kept = place;
  }
  preferOverNobody(std::span(places).first(near));
  if (kept) places.insert(places.begin(), *kept);
  const auto hidesRow = [&](Rect place) { return ClipWindow::of(row).touches(place); };
  if (!std::ranges::all_of(places, hidesRow)) std::erase_if(places, hidesRow);
  if (places.empty()) return;
  const Vec2 best = places[Sight().clearest(places, layer.otherroot.get())].centre();
  layer.tslabel->node->parent()->setPosition(best - Vec2(layer.tslabeldi->position()));
}

}  // namespace game
