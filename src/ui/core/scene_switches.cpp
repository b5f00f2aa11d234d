#include "ui/core/scene_switches.h"

#include "api/avatars.h"
#include "api/blueprints.h"
#include "api/chat.h"
#include "api/connection.h"
#include "api/family.h"
#include "api/fight.h"
#include "api/main_screen.h"
#include "api/market.h"
#include "api/recruitment.h"
#include "api/restaurant.h"
#include "api/tasks.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "player/bean_instance.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/base_loading.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game::UIUntils {

static void beginScene(const std::string& path) {
  Window::followSize();
  loadScene(path);
}
static void loadGameScene(const std::string& name) { beginScene("Scenes/" + name); }
static void logJump() { Log::write(Log::normal, "========跳转========"); }
static void logCleaning() { Log::write(Log::normal, "========清理========"); }
static void logClosingDialogs() { Log::write(Log::normal, "-----------清理弹框-------------"); }
static void askNetworkType() { NetSender::networkType = JniHandler::getInstance()->getNetworkType(); }

// ---- the cover (the login screen)

static void forgetSession() {
  NetSender::lastRandomMarketTime = 0;
  NetSender::dropRequests();
  logCleaning();
  BeanInstance::getInstance()->backShop();
  UIHelp::clearRecuritDates();
  Blueprints::releaseThumbnails();
  setAutoLogin(false);
}

// Called if the player is logged in but still on the cover, e.g. while a dialog asks for the player's real name. Open
// questions and pending requests mustn't affect the next login.
static void forgetLogin() {
  DialogPool::clearAll();
  NetSender::dropRequests();
  UIHelp::hideLoading();  // the reply that would close the busy sign never comes
}

void enterCover(int closeCode, callbackInt callInt) {
  MainScreen::setLoadFinished(false);
  NetSender::closeLink(closeCode);
  if (isCovering()) return forgetLogin();
  scene_State = SCENE_COVER;
  isGoBack = isGoBackFight = false;
  forgetSession();
  logJump();
  RestaurantScene::prepareToLeave();
  DialogPool::keepUnseenRewards();
  if (BaseLoading::loading) destroyNow(BaseLoading::loading->node.get());
  beginScene("Cover");
  if (callInt) callInt(Callback::SUCCESS);
  if (closeCode != CLOSE_LOGOUT) NetSender::forgetServers();  // this one may be the cause of the trouble
}

// ---- the restaurant

// Calls clearUp() in the same frame. One frame later, that would also remove the first replies of a fast server.
void enterGame(bool isUseLoading, bool isFromLogin) {
  logJump();
  enterGameLoading(isUseLoading);
  logCleaning();
  clearUp(isFromLogin);
  if (isFromLogin) DialogPool::restoreUnseenRewards();
  if (isUseLoading) FamilyScene::setInitScene(false);
  askNetworkType();
}

void enterGameLoading(bool isUseLoading) {
  scene_State = SCENE_GAME;
  loadGameScene(kRestaurantScene);
  if (isUseLoading) BaseLoading::getInstance(BaseLoading::TYPE_LOGIN, false);
}

void clearUp(bool isFromLogin) {
  logClosingDialogs();
  UIHelp::removeSceneAllNotification();
  if (isFromLogin) {
    DialogPool::clearPool();
    LevelUpPool::clearPool();
    NotifyMessage::clearNotifyMessage();
    Chat::clearMessages();
    Tasks::clearNotify();
    Avatars::clearAll();
  }
  Blueprints::releaseThumbnails();
}

// ---- the family

static void startFamilyScene() {
  if (!BaseLoading::canStart()) return;
  logClosingDialogs();
  UIHelp::removeSceneAllNotification();
  logJump();
  NetSender::sendWhereabouts(false);
  enterFamilyLoading(false);
  askNetworkType();
}

void enterFamily() {
  RestaurantScene::leave([] { post(startFamilyScene); });
}

void enterFamilyLoading(bool isGoB) {
  if (!BaseLoading::canStart()) return;
  isGoBackFight = false;
  FamilyScene::setInitScene(false);
  isGoBack = isGoB;
  BaseLoading::getInstance(BaseLoading::TYPE_Family, isGoBack);
}

void enterFamilyScene() {
  UIHelp::removeSceneAllNotification();
  scene_State = SCENE_Family;
  loadGameScene(kVillageScene);
}

// ---- a fight. Open dialogs are destroyed with their scene

static void startFightScene() {
  if (!BaseLoading::canStart()) return;
  logClosingDialogs();
  UIHelp::endAllNotification();
  logJump();
  NetSender::sendWhereabouts(false);
  enterFightLoading(false);
  askNetworkType();
}

void enterFight() {
  RestaurantScene::leave([] { post(startFightScene); });
}

void enterFightLoading(bool isGoB) {
  if (!BaseLoading::canStart()) return;
  isGoBack = false;
  Fight::setInitScene(false);
  isGoBackFight = isGoB;
  BaseLoading::getInstance(BaseLoading::TYPE_Fight, isGoBackFight);
}

void enterFightScene() {
  scene_State = SCENE_Family;
  loadGameScene(kBattleScene);
}

}  // namespace game::UIUntils
