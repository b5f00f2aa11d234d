#include "restaurant/hud/game_icon_groups.h"

#include "api/restaurant.h"
#include "engine/touch/collider.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

static constexpr float kSlideWay = 170;
// How far above the buttons the girl's card is when it is shown, and when it starts to leave. It is higher than a
// button, so it has to start lower to get out of sight.
static constexpr float kCardShown = 58, kCardLeaving = -10;

static float shownLine() { return float(-AdaptiveUI::pixel_OffsetY); }

// ---- all rows

void GameIconGroups::addIconGroup(Node* rootObject, const List<Ptr<Node>>& objs, int groupId) {
  auto group = make<GameIconGroups>();
  group->rootObject = rootObject;
  group->groupId = groupId;
  for (const Ptr<Node>& member : objs) {
    auto* tween = member->ensure<PositionTween>();
    tween->setEnabled(false);
    if (Collider* area = member->get<Collider>()) area->slide = tween;
    group->icons.add(tween);
  }
  allIcons.add(group);
  showGroupId = -1;
}

// Deselects the girl whom the player has tapped. She goes on greeting the player until her row of buttons is replaced
// by any other.
static void deselectGirl() {
  GameUIInteface* screen = GameUIInteface::getInstance();
  if (!screen || !screen->showStaff_Bean) return;
  screen->showStaff_Bean = nullptr;
  if (MapLayer* map = MapLayer::own()) map->setSelect(false);
}

void GameIconGroups::showGroup(int groupId) {
  if (groupId == ICON_GROUP_NORMAL && RestaurantScene::isBeingRearranged()) groupId = ICON_GROUP_FIXUP;
  // The girl's row slides in again for each girl.
  if (groupId == showGroupId && groupId != ICON_GROUP_STAFFINFO) return;
  showGroupId = groupId;
  if (groupId != ICON_GROUP_STAFFINFO) deselectGirl();
  const Ref<GameIconGroups> target = getGameIconGroups(groupId);
  bool mustWait = false;
  for (const Ref<GameIconGroups>& group : allIcons) {
    if (group == target || !group->rootObject || !group->rootObject->active()) continue;
    if (group->isWaiting_) {
      group->rootObject->setActive(false);
      continue;
    }
    group->hideGroup(target);
    mustWait = true;
  }
  if (target && target->rootObject && !mustWait) target->showGroup();
}

Ref<GameIconGroups> GameIconGroups::getGameIconGroups(int groupId) {
  for (const Ref<GameIconGroups>& group : allIcons)
    if (group->groupId == groupId) return group;
  return nullptr;
}

// ---- one row

void GameIconGroups::showGroup() {
  stop(leaving_);
  isWaiting_ = false;
  rootObject->setActive(true);
  for (int slot = 0; slot < icons.size(); ++slot) {
    const float y = shownLine() + (isCard(slot) ? kCardShown : 0);
    slide(slot, y - kSlideWay, y);
  }
  if (auto* scatter = rootObject->get<BottomScatter>()) scatter->orderObjs();
}

// Lets the buttons be touched while the row still waits for another one to leave. They wait lower than where they begin
// to slide, because the girl's card would be seen there.
void GameIconGroups::prepare() {
  showGroup();
  isWaiting_ = true;
  for (const Ptr<PositionTween>& tween : icons) {
    tween->setEnabled(false);
    tween->node->setPosition(tween->from - Vec3{0, kSlideWay});
  }
}

void GameIconGroups::hideGroup(const Ref<GameIconGroups>& next) {
  for (int slot = 0; slot < icons.size(); ++slot) {
    const float y = shownLine() + (isCard(slot) ? kCardLeaving : 0);
    slide(slot, y, y - kSlideWay);
  }
  if (next) next->prepare();
  stop(leaving_);  // also cancels the row that was to follow
  // Waits by the clock instead of for the last tween, because the tween of a locked button doesn't run.
  leaving_ = after(rootObject.get(), float(icons.size() - 1) * delayT + durationT, [root = rootObject, next] {
    root->setActive(false);
    if (next) next->showGroup();
  });
}

void GameIconGroups::slide(int slot, float fromY, float toY) {
  const Ptr<PositionTween> tween = icons[slot];
  const float x = tween->node->position().x;
  tween->from = {x, fromY, 0};
  tween->to = {x, toY, 0};
  tween->duration = durationT;
  tween->delay = float(slot) * delayT;
  tween->reset();
  tween->play();
}

// ---- closing gaps

void BottomScatter::orderObjs() {
  constexpr int kFixed = 2;
  if (leftObjs.size() <= kFixed) return;
  float x = leftObjs[kFixed]->position().x;
  for (int i = kFixed; i < leftObjs.size(); ++i) {
    if (!leftObjs[i]->active()) continue;
    if (auto* tween = leftObjs[i]->get<PositionTween>()) tween->from.x = tween->to.x = x;
    x += float(gap);
  }
}

}  // namespace game
