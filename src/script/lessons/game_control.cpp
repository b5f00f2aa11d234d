// Functions by which a script controls the game itself.
#include <map>

#include "api/help.h"
#include "api/main_screen.h"
#include "api/pop_ups.h"
#include "api/staff_room.h"
#include "common/logger.h"
#include "player/bean_instance.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/map_layer.h"
#include "script/script_manager.h"
#include "script/story_requests.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- screens

void ScriptManager::setState(int state) {
  enum { backToRoom = 0, closeAtOnce = 1, usualButtons = 10 };
  constexpr int whileButtonsSlide = 300;
  Logger::Log("setState");
  if (state != usualButtons) UIHelp::removeAllNotification(state == closeAtOnce);
  if (state != usualButtons && state != closeAtOnce) StaffRoom::clear();
  if (state != usualButtons && state != backToRoom) return sleep(kAtOnce);
  if (!isVisiting()) MainScreen::doShowNormal();
  sleep(whileButtonsSlide);
}

void ScriptManager::jumpToUI(int monitor) { MonitorJumper::jumpByMonitor(monitor, false); }

void ScriptManager::returnToUI(int monitor) {
  constexpr int market = 250;
  static const std::multimap<int, const char*> dialogsOver = {
      {210, "ExpBookSelector"},          {230, "StaffListGiven"},     {230, "TakeOutCarDialog"},
      {market, "FriendMarketInterface"}, {market, "MarketBuyDialog"}, {320, "MagicRecipeDialog"}};
  Logger::Log("returnToUI" + std::to_string(monitor));
  for (const auto& [screen, name] : dialogsOver) {
    const Class* kind = screen == monitor ? findClass(name) : nullptr;
    if (DialogBehaviour* dialog = kind ? UIHelp::getNofityContainsType(*kind) : nullptr)
      UIHelp::removeNotification(dialog);
  }
  if (monitor == market) jumpToUI(market);
}

void ScriptManager::getItems(const std::string& itemmsg, const std::string& items) {
  NetSender::sendGetTeachItems(itemmsg, items, [=, me = Ptr(this), script = scriptNumber_](int code) {
    if (code != Callback::SUCCESS) return;
    Logger::Log("continuescript7");
    const auto present = RewardBean::decodeList(items);
    if (me && me->thread && me->scriptNumber_ == script)
      me->lessonPresent_ = present;
    else
      UIHelp::showReward(present, "");  // the player has left the lesson meanwhile
  });
  sleep(kAtOnce);
}

void ScriptManager::moveTo(const std::string&, const std::string&) { label->setText("moveTo"); }

// ---- the map

void ScriptManager::centerShop(const std::string&, Rect area, float scale) {
  MapLayer& map = *MapLayer::shown();  // the visible one: a lesson may lead to another player's restaurant
  map.camera.movePMapTo(map.pmap->node->toWorld(area.centre()), scale, [me = Ptr(this), waited = stepNumber_] {
    if (me && me->stepNumber_ == waited) me->continuescript();
  });
}

static Vec3 overPreview(const JiaJu& preview) {
  return preview.node->position() + (preview.bigkind == JiaJu::JJK_QIANGSHI ? Vec3{-30, 150} : Vec3{0, preview.height});
}

void ScriptManager::setJJPosAndDirect(int kind, int design, int cellx, int celly, int direct) {
  constexpr int depth = 15'000, alpha = 140, depthOfHand = 21'500'000;
  removePreview();
  MapLayer& map = *MapLayer::own();
  Node* layer = map.pmap->nomallayer.get();
  JiaJu* preview = newPrefab<JiaJu>("vzhuotest");
  preview->create(0, &map, layer);
  preview->iinit(kind, design, cellx, celly, 1, 1, direct, false);
  preview->setdepth(depth);
  preview->footprint.qingX();
  preview->setAlpha(alpha);
  teachzhishijj = preview;

  teachzhishizhitou = ResManager::getGameObject("allpre", "zhishizhitou");
  teachzhishizhitou->setParent(layer);
  teachzhishizhitou->setPosition(overPreview(*preview));
  teachzhishizhitou->setScale(1);
  teachzhishizhitou->get<Panel>()->setDepth(depthOfHand);
}

// Shows by the hand and the tip what to do next: first to drag the piece to its place, then, when it is there, to tap
// the button that confirms it.
void ScriptManager::guideToPlace(const JJConfigNode& overlay) {
  constexpr Vec2 rimOfTick{0, 20};
  if (!teachzhishijj || !teachzhishizhitou) return;
  const Button& tick = *overlay.butarray[JJConfigNode::BUT_GOU];
  const Node& layer = *teachzhishizhitou->parent();
  const bool isInPlace = tick.enabled();
  teachzhishizhitou->setPosition(isInPlace ? Vec3(layer.toLocal(tick.node->toWorld(rimOfTick)))
                                           : overPreview(*teachzhishijj));
  if (std::exchange(wasInPlace_, isInPlace) == isInPlace) return;
  showTip(nowluaname, isInPlace ? tipInPlace_ : "先把它拖到手指着的地方吧。");
}

void ScriptManager::removePreview() {
  const Ptr<JiaJu> preview = std::exchange(teachzhishijj, nullptr);
  if (preview) destroy(preview->node.get());
  const Ptr<Node> hand = std::exchange(teachzhishizhitou, nullptr);
  if (hand) destroy(hand.get());
}

}  // namespace game
