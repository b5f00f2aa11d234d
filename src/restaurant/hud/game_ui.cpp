#include "restaurant/hud/game_ui.h"

#include "api/blueprints.h"
#include "api/chat.h"
#include "api/kitchen.h"
#include "api/mail.h"
#include "api/main_screen.h"
#include "api/story.h"
#include "api/tasks.h"
#include "api/teaching.h"
#include "defs/numbers/unlock_levels.h"
#include "device/jni_handler.h"
#include "device/music_player.h"
#include "model/beans/messages/mail.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/storage.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "requests/arrival.h"
#include "requests/login.h"
#include "restaurant/hud/game_icon_groups.h"
#include "restaurant/hud/off_line_interface.h"
#include "restaurant/hud/party_time.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/teach_tip.h"
#include "text/ctu_tools.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

// ---- creation and start

void GameUIInteface::onStart() {
  CTUTools::tofan(node.get());
  Kitchen::dropKeptScreens();
  refreshLockFation();
  Tasks::showFirstTabNext();
}

void GameUIInteface::LoadingFinish() {
  loadFinished = true;
  MusicEventer::play_Game();
  if (const Ptr<MusicPlayer> music = MusicPlayer::getInstance()) {
    music->setMixerValue("BGM_PITCH", 1);
    music->setMixerValue("BGM_HIGH_CUTFREG", 10);
  }
  instance->init();
  instance->setViewMode(MapLayer::viewAll);
  Blueprints::renewManager();
  // Asks the platform for a picture only after registering: later the player may have chosen another one.
  if (NetSender::isFristRegister) {
    NetSender::isFristRegister = false;
    JniHandler::getInstance()->tryGetPlatformUserInfo(UIUntils::loginType);
  }
}

void GameUIInteface::TeachFinish() {
  if (instance) instance->init();
}

void GameUIInteface::destoryGameUI() {
  if (instance) destroy(instance->node.get());
}

// Stores the messages on the player's board. The red dot also counts those that were left while the player was away.
static void takeMessageBoard(const Ref<UserMessageBean>& board) {
  const Ref<UserBean> user = UserBean::own();
  if (!board || !user) return;
  const auto arrived = user->mail.addMessageList(board);
  const auto fresh = user->mail.getMessageList()->checkCouldScrollMessage(user->mail.getMessageList()->messageList);
  MainScreen::refresh_Tip_LeaveWord(true, countWith(arrived, [&](auto& line) { return fresh.contains(Ref(&line)); }));
  if (user->gameData->danmuOn) Chat::startBullets(fresh, false);
}

void GameUIInteface::init() {
  if (Teaching::teachflag) return;
  const Ref<UserBean> user = UserBean::own();
  BeanInstance::getInstance()->setVisitUserBean(nullptr);
  NetSender::sendGetMessage(user->getUserId(), true, {}, takeMessageBoard);
  NetSender::sendMailList();
  setViewMode(MapLayer::viewAll);
  flushGameUI();
  doShowNormal();
  start(this, greet());
  NotifyMessage::showNotifyMessage();
}

Routine GameUIInteface::greet() {
  const std::string note = TeachTip::unread();
  if (!note.empty()) MapLayer::own()->showteachtip(note);
  const auto hasRead = [] { return UIHelp::getUIRoot()->all<TeachTip>().empty(); };
  if (!hasRead()) co_await until(hasRead);
  const Ref<UserBean> user = UserBean::own();
  const int sold = user->offlineTotalSellDishSum;
  if (sold == 0) co_return NetSender::showCheckinDialog();
  UIHelp::showOffLine(sold, user->offlineTotalEarnedMoney)->setCallback([](int) { NetSender::showCheckinDialog(); });
}

// ---- buttons that are locked at first

// Shows or hides a button. Returns whether it has just been unlocked. In that case it grows to its size, quickly at
// first, so that the player can soon read it.
static bool setUnlocked(const Ptr<Node>& button, bool unlocked) {
  const bool isNew = unlocked && !button->active();
  button->setActive(unlocked);
  if (!isNew) return false;
  button->setScale(0);
  tween<ScaleTween>(button.get(), 1, Vec3(1, 1, 1))->curve = {
      {{0, 0}, {0.25f, 1.12f}, {0.5f, 0.98f}, {0.7f, 1}, {1, 1}}};
  return true;
}

void GameUIInteface::refreshLockFation() {
  const Ref<UserBean> user = UserBean::own();
  if (!user) return;
  const int level = user->getRestaurantLevel();
  const GameData& data = *user->gameData;
  if (setUnlocked(tranPublicity, level >= PellixStatic::LOCK_LV_EXPULISH)) Story::loadlua("tut_explore.lua");
  setUnlocked(transMarket, level >= PellixStatic::LOCK_LV_MARKET);
  obj_mang_Customer->setActive(data.baseBlock->geticonvisible());
  obj_mang_Art->setActive(!data.storageBlock->collect.empty());
  obj_Contract->setActive(!PlatformTools::useStreamingAssets && data.contractBlock->getnowindex() != -1);
  if (setUnlocked(transOrdert, level >= PellixStatic::LOCK_LV_ORDER)) Story::loadlua("tut_order.lua");
  refreshLockFightBut();
}

// The button is always hidden: fights begin at the portal on the map.
void GameUIInteface::refreshLockFightBut() { transFight->setActive(false); }

// ---- what is visible

void GameUIInteface::setViewMode(int index) {
  for (int i = 0; i < viewButList.size(); ++i) viewButList[i]->setActive(i == index);
  if (MapLayer* map = MapLayer::own()) map->setshitu(index);
}

void GameUIInteface::doShowNormal() {
  if (PartyTime::isPartyTime) return;
  if (MapLayer* map = MapLayer::own()) map->hideuidelay = 0;
  refreshLockFation();
  GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_NORMAL);
}
void GameUIInteface::doHideNormal() { GameIconGroups::showGroup(GameIconGroups::Icon_Group_Hide); }

void GameUIInteface::doShowFixup() { GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_FIXUP); }
void GameUIInteface::doHideFixup() { GameIconGroups::showGroup(GameIconGroups::ICON_GROUP_NORMAL); }

void GameUIInteface::doShowTop() {
  HeadIcon_Tween->playBack();
  Currency_Tween->playBack();
}
void GameUIInteface::doHideTop() {
  HeadIcon_Tween->play();
  Currency_Tween->play();
}

}  // namespace game
