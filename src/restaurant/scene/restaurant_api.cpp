// The functions of the restaurant that other modules call.
#include "api/restaurant.h"

#include "api/decoration.h"
#include "api/main_screen.h"
#include "api/staff_room.h"
#include "api/staff_work.h"
#include "api/story.h"
#include "api/visits.h"
#include "engine/touch/touch.h"
#include "player/bean_instance.h"
#include "restaurant/actors/role.h"
#include "restaurant/effects/diao_wu.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/depths.h"
#include "restaurant/scene/lin_node.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/map_manager.h"
#include "restaurant/scene/teach_tip.h"
#include "text/lan.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_pellix_drive.h"

namespace game {

bool RestaurantScene::exists() { return MapLayer::shown() != nullptr; }

bool RestaurantScene::isBeingBuilt() { return exists() && !MapLayer::shown()->loadingover; }

void RestaurantScene::buildStep(int progress) {
  if (MapLayer* map = MapLayer::shown()) guarded("building the restaurant", [&] { map->init2(progress); });
}

bool RestaurantScene::isBeingRearranged() { return MapLayer::own() && MapLayer::own()->arranging.configflag; }
bool RestaurantScene::isGirlLifted() { return MapLayer::own() && MapLayer::own()->lifting.linnode; }

void RestaurantScene::setPaused(bool paused) {
  if (MapLayer* map = MapLayer::shown()) map->setpeoplestop1(paused, false);
}

void RestaurantScene::setMapShown(bool shown) {
  MapLayer* map = MapLayer::shown();
  // Does nothing while the screen of a girl's room still covers the map.
  if (!map || !map->pmap || (shown && StaffRoom::dialogRoot())) return;
  map->pmap->node->setActive(shown);
  if (shown) map->repaint();
}

void RestaurantScene::forgetSelectedCar() {
  if (MapLayer* map = MapLayer::shown()) map->camera.nowche = nullptr;
}

template <class Tip>
static bool closeTip(const Node& root) {
  const std::vector<Tip*> tips = root.all<Tip>();
  if (!tips.empty()) touch(tips.front()->closebut.get()).click(tips.front()->closebut.get());
  return !tips.empty();
}

bool RestaurantScene::closeNote() { return closeTip<TeachTip>(*UIHelp::getUIRoot()); }
bool RestaurantScene::closeWarning() { return MapLayer::own() && closeTip<LinTip>(*MapLayer::own()->xg1panel); }

int RestaurantScene::keliuliang() { return exists() ? MapLayer::shown()->guests.keliuliang : 0; }

int RestaurantScene::themePopularity(int themeId) {
  const List<ThemePoints> themes = MapLayer::own() ? MapLayer::own()->arranging.gettheme(false) : nullptr;
  for (const ThemePoints& theme : themes)
    if (theme.theme == themeId) return theme.points;
  return themes.isNull() ? -1 : 0;
}

void RestaurantScene::loadeduscript(int level) {
  if (MapLayer* map = MapLayer::shown()) map->loadeduscript(level);
}

void RestaurantScene::loadeduscript2(int level) {
  if (MapLayer* map = MapLayer::shown()) map->loadeduscript2(level);
}

static void sendWhatWaits() {
  if (Story::isTutorialRunning()) return;  // the tutorial would take these for what its steps wait for
  if (MapLayer* map = MapLayer::own()) map->creditFlyingRewards();
  Visits::sendWaitingHelp();
  NetSender::sendWorkChanges(NetSender::WALK_TYPE_WALK);
}

// A phone may end a game in the background without notice, so everything that waits is sent when the game is paused.
static const uint64_t saveOnPause = UIPellixDrive::OnPasue.add(sendWhatWaits);

// Whether the player could lose changes of the room. What is put up during the tutorial can't be lost.
static bool isRoomUnsaved() { return RestaurantScene::isBeingRearranged() && !Story::isTutorialRunning(); }

bool RestaurantScene::mustAskBeforeLeaving() { return isRoomUnsaved() || MainScreen::isPartyTime(); }

void RestaurantScene::leave(const std::function<void()>& then) {
  if (ReplyScope::isStale()) return;
  const auto go = [=] {
    sendWhatWaits();
    then();
  };
  if (isRoomUnsaved()) return Decoration::leaveFor(go);
  if (!MainScreen::isPartyTime()) return go();
  UIHelp::showTip("派对还没有结束，现在离开就要提前散场了。确定离开吗？", Lan::but_yes, Lan::but_no, ifConfirmed(go));
}

void RestaurantScene::prepareToLeave() {
  // The player may have been thrown out on the way to a neighbour, and begins at home after the next login.
  MapManager::fromfamilyvisit = false;
  MapLayer* map = MapLayer::shown();
  if (!map) return;
  setPaused(true);  // after `backShop` the guests of a friend would count as the player's own
  Visits::sendWaitingHelp();
  BeanInstance::getInstance()->backShop();
  map->creditFlyingRewards();
  DiaoWu::removeAllDrops(*map);
  map->returejjbuffer();
  map->mm->clearsm();
}

void RestaurantScene::placeTakeoutCounter(const Ref<StorageFurniture>& piece) {
  if (MapLayer* map = MapLayer::own()) map->baiwaimai(piece);
}

int RestaurantScene::flyingCoins() { return MapLayer::tempcoin; }
int RestaurantScene::flyingFriendship() { return MapLayer::tempaixin; }
int RestaurantScene::flyingExperience() { return MapLayer::tempexp; }

int MapEffects::depthOver(const Ptr<Role>& role) { return role->dp + role->tempceng + Step::effect; }

}  // namespace game
