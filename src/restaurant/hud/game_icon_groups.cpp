#include "restaurant/hud/game_icon_groups.h"

#include "api/restaurant.h"
#include "engine/touch/collider.h"
#include "engine/touch/taps.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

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

float GameIconGroups::shownY(int slot) const { return float((isCard(slot) ? 58 : 0) - AdaptiveUI::pixel_OffsetY); }
float GameIconGroups::hiddenY(int slot) const {
  return float((isCard(slot) ? -180 : -170) - AdaptiveUI::pixel_OffsetY);
}

void GameIconGroups::showGroup() { slideIn(0); }

void GameIconGroups::slideIn(float wait) {
  stop(leaving_);
  rootObject->setActive(true);
  for (int slot = 0; slot < icons.size(); ++slot) slide(slot, hiddenY(slot), shownY(slot), wait);
  if (auto* scatter = rootObject->get<BottomScatter>()) scatter->orderObjs();
}

void GameIconGroups::hideGroup(const Ref<GameIconGroups>& next) {
  for (int slot = 0; slot < icons.size(); ++slot) slide(slot, icons[slot]->node->position().y, hiddenY(slot), 0);
  const float time = float(icons.size() - 1) * delayT + durationT;
  if (next) next->slideIn(time);
  stop(leaving_);
  // Waits by the clock instead of for the last tween, because the tween of a locked button doesn't run.
  leaving_ = after(rootObject.get(), time, [root = rootObject] {
    root->setActive(false);
    Taps::screenChanged();  // the next row becomes visible only now
  });
}

void GameIconGroups::slide(int slot, float fromY, float toY, float wait) {
  const Ptr<PositionTween> tween = icons[slot];
  const float x = tween->node->position().x;
  tween->from = {x, fromY, 0};
  tween->to = {x, toY, 0};
  tween->duration = durationT;
  tween->delay = wait + float(slot) * delayT;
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
