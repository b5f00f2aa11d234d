// The main screen isn't notified of changes: it reads the player's record in every frame. Setting a text that a label
// already shows costs nothing.
#include "anim/ui_dov_player.h"
#include "api/activity.h"
#include "api/story.h"
#include "api/teaching.h"
#include "common/installation.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/restaurant.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"
#include "model/beans/people/user.h"
#include "model/beans/tasks/task.h"
#include "model/player/blocks/contest.h"
#include "model/player/blocks/storage.h"
#include "player/own_formulas.h"
#include "player/user_bean.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/skel_eff.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "text/names/general.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/small_widgets.h"

namespace game {

static std::string outOf(int count, int limit) { return std::to_string(count) + "/" + std::to_string(limit); }

void GameUIInteface::uiUpdate() {
  refreshFloorSwitch();
  if (const Ref<UserBean> user = UserBean::own()) {
    if (!Activities::isWheelTurning()) refreshPlayer();
    refreshSides(GameIconGroups::isShowGroup(GameIconGroups::ICON_GROUP_FIXUP));
    if (GameIconGroups::isShowGroup(GameIconGroups::ICON_GROUP_STAFFINFO)) refreshGirlRow();
    checkTask();
    dots.checkTipPointInUpdate();
    user->girls.clearTimeoutBorrowStaff();
  }
  xglogic();
}

// A job may add or remove others when it ends, so its index is looked up again after its step. A finished job still
// gets one last step before it is removed.
void GameUIInteface::checkTask() {
  if (isVisiting()) return;
  List<Ref<DisposableEvent>> jobs = UserBean::own()->jobs.getEvent();
  for (int next = 0; next < jobs.size();) {
    const Ref<DisposableEvent> job = jobs[next];
    const bool ends = job->isFinished();
    guarded("a timed job", [&] { job->step(); });
    const int place = jobs.indexOf(job);
    if (place < 0) continue;
    if (ends) jobs.removeAt(place);
    next = ends ? place : place + 1;
  }
}

// ---- the top of the screen

void GameUIInteface::refreshPlayer() {
  UserBean& user = *UserBean::own();
  setLabel_Coins(user.getCoins());
  setLabel_Diamond(user.getCrystals());
  setLabel_Heart(user.getFriendshipValue());
  setLabel_Smail(user.getGp(), user.getGpLimit());
  refreshShelfBar();
  setLabel_LvExp(user.getRestaurantLevel(), user.getExp());
  setPartExp();
  setLabel_Flower(user.getFlowerSum());
  setLabel_VipLv(user.getVipLevel());
  setTexture_HeadIcon();
}

void GameUIInteface::refreshShelfBar() {
  const int capacity = UserBean::own()->kitchen.getShelfCapacity();
  const int stock = UserBean::own()->gameData->storageBlock->getShelfCapacity();
  progress_Capacity->showCount(std::min(stock, capacity), capacity);
}

void GameUIInteface::setLabel_Coins(int64_t value) { label_Coins->setText(std::to_string(value)); }
void GameUIInteface::setLabel_Diamond(int value) { label_Diamond->setText(std::to_string(value)); }
void GameUIInteface::setLabel_Heart(int value) { label_Heart->setText(std::to_string(value)); }
void GameUIInteface::setLabel_Flower(int count) { label_HeadFlower->setText(std::to_string(count)); }
void GameUIInteface::setLabel_Smail(int value, int maxLimit) { label_Smail->setText(outOf(value, maxLimit)); }
void GameUIInteface::setLabel_VipLv(int) { label_HeadVip->setText(PellixStatic::isSarftVerstion ? "会员" : "VIP"); }

void GameUIInteface::setLabel_LvExp(int lv, int64_t exp) {
  label_HeadLv->setText((PellixStatic::isSarftVerstion ? "" : "Lv.") + std::to_string(lv));
  const auto& levels = Restaurant::datas;
  const int64_t span = lv > 0 && lv < levels.size() ? levels[lv]->Exp2 - levels[lv - 1]->Exp2 : 0;
  expProgress->setValue(span > 0 ? float(exp - levels[lv - 1]->Exp2) / float(span) : 1);
}

void GameUIInteface::setPartExp() {
  const int points = std::min(UserBean::own()->getFeverProgress(), UserBean::FEVER_MAX);
  const bool isFull = points == UserBean::FEVER_MAX;
  const bool wasFull = sprite_Part->node->active();
  partProgress->setValue(float(points) / UserBean::FEVER_MAX);
  sprite_Part->node->setActive(isFull);
  if (isFull && !wasFull) Story::loadlua("tut_Party.lua");
}

void GameUIInteface::setTexture_HeadIcon() {
  UserBean& user = *UserBean::own();
  texture_HeadIcon->setImgNode(user.getAvatar(user.getAvatar())->getImage(), user.getUserData()->avatar_frame);
}

// ---- the sides of the screen

void GameUIInteface::refreshFloorSwitch() {
  const MapLayer* map = MapLayer::own();
  const bool isUpstairs = map && map->twocengflag;
  upFloor->setActive(isUpstairs);
  downFloor->setActive(!isUpstairs);
}

static bool takesPartInContest(const UserBean& user) {
  const auto& contest = user.gameData->contestBlock;
  const int64_t now = ServerTime::now();
  return user.getRestaurantLevel() >= PellixStatic::LOCK_LV_MATCH && contest->createTime < now &&
         now < contest->end_time;
}

void GameUIInteface::refreshSides(bool isRearranging) {
  constexpr int kLastLevelWithPointer = 15;
  const UserBean& user = *UserBean::own();
  const bool isLed = Teaching::scriptrunflag || Teaching::teachflag || Teaching::smallteachflag;
  obj_TaskTipPoint->setActive(!isRearranging && !isLed && user.getRestaurantLevel() <= kLastLevelWithPointer);
  for (const Ptr<Node>& button : {obj_ViewMode, obj_Active, obj_Task}) button->setActive(!isRearranging);
  obj_Match->setActive(!isRearranging && takesPartInContest(user));
  if (obj_Match->active()) contestScore_->setnum(user.getContestScore(), true);

  if (!isRearranging) {
    for (const Ptr<Node>& counter : {obj_Proterty, obj_capacity}) counter->setActive(true);
    for (const Ptr<Node>& part : {obj_Comf, label_KitchenLimit->node, label_ShelfLimit->node}) part->setActive(false);
  } else if (MapLayer* map = MapLayer::own()) {
    refreshLimits(*map);
    refulshKitchenCount();
    refreshThemes(*map);
  }
}

// ---- while the player rearranges the room

// Returns the height of a widget that keeps its distance from the upper edge of the screen, also on a tall one.
static float atUpperEdge(float designed) { return designed + float(AdaptiveUI::pixel_OffsetY); }

void GameUIInteface::refreshLimits(const MapLayer& map) {
  const auto show = [&](const Ptr<Label>& counter, int kind, int limit) {
    counter->node->setActive(!map.twocengflag);
    if (map.twocengflag) return;
    const int placed = map.getJiaJuNum(kind);
    counter->setText((placed > limit ? "[ff0000]" : "[10456d]") + outOf(placed, limit));
  };
  const GameData& data = *UserBean::own()->gameData;
  show(label_ShelfLimit, JiaJu::JJK_HUOJIA, data.getCurrExpandRestaurantBean()->Container);
  show(label_KitchenLimit, JiaJu::JJK_CHUFANG, data.getMaxKitchenSum());
}

void GameUIInteface::refulshKitchenCount() {
  constexpr float kBelowCounters = 595, kBelowComfort = 506;
  const bool isUpstairs = MapLayer::own()->twocengflag;
  obj_Proterty->setActive(!isUpstairs);
  obj_capacity->setActive(!isUpstairs);
  obj_Comf->setActive(isUpstairs);
  fixMode->setPosition({fixMode->position().x, atUpperEdge(isUpstairs ? kBelowComfort : kBelowCounters)});
  if (isUpstairs) refreshComfort();
}

void GameUIInteface::refreshComfort() {
  constexpr float kScaleWidth = 248, kCosyFrom = 0.3f, kCrampedFrom = 0.7f;
  const float covered = FormulaHandle::get_Shushidu(true);
  obj_comfProgress->setPosition({covered * kScaleWidth, 0});
  LabelText comfort = LabelText::cosy;
  if (covered < kCosyFrom) comfort = LabelText::bare;
  if (covered >= kCrampedFrom) comfort = LabelText::cramped;
  label_comfLabel->setText(textOf(comfort));
  const auto hourly = [](float points) { return general(float(toInt(points * 10)) / 10) + textOf(LabelText::anHour); };
  label_comfExp->setText(hourly(FormulaHandle::get_ReviseExp(true)));
  label_comfPower->setText(hourly(FormulaHandle::get_ReviseSpeed(true)));
}

void GameUIInteface::refreshThemes(MapLayer& map) {
  constexpr Vec2 kStep{103, 0};
  const Vec2 first{-258, atUpperEdge(770)};
  const List<ThemePoints> themes = map.arranging.gettheme(false);
  for (int slot = 0; slot < int(fixThemeIcons.size()); ++slot) {
    Ptr<UIDovPlayer>& icon = fixThemeIcons[size_t(slot)];
    const bool hasTheme = slot < themes.size();
    if (hasTheme && !icon) icon = PrefabLoader::addUIDovPlayer(objIcon_Fixup.get(), true);
    if (icon) icon->node->setActive(hasTheme);
    if (!hasTheme) continue;
    icon->node->setPosition(first + kStep * float(slot));
    if (icon->dovActionId != themes[slot].theme)
      UIUntils::initPlayerNode(icon.get(), "Icon_theme", themes[slot].theme, 0);
  }
}

// ---- effects on buttons

void GameUIInteface::addxg(int kind, int subKind, int otherKind, int place) {
  enum { takeOut, publicity, ingredients };
  Ptr<Node> button = obj_mang_Customer;
  if (place == takeOut) button = transOrdert;
  if (place == publicity) button = tranPublicity;
  if (place == ingredients) button = mertialShop;
  SkelEff* effect = newPrefab<SkelEff>("vskeleff");
  effect->create(0, nullptr, button.get());
  effect->iinit(kind, subKind, otherKind, nullptr);
  xglist.add(effect);
}

void GameUIInteface::xglogic() {
  for (int i = 0; i < xglist.size(); ++i) {
    xglist[i]->logic();
    if (!xglist[i]->over) continue;
    destroy(xglist[i]->node.get());
    xglist.removeAt(i--);
  }
}

}  // namespace game
