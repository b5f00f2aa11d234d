#include "account/settings/system_dialog.h"

#include "api/settings.h"
#include "common/loom.h"
#include "device/jni_handler.h"
#include "device/music_player.h"
#include "device/project_setting.h"
#include "device/sound_player.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

Setting_SystemDialog* UIHelp::showSetting_SystemDialog() {
  return open<Setting_SystemDialog>("Set/Setting_SystemDialog");
}

static GameData& ownSwitches() { return *UserBean::own()->gameData; }

void Setting_SystemDialog::onCreate() {
  using Self = Setting_SystemDialog;
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 312, 305, [this](Node* clicked) { onEvent_but_Close(clicked); });
  const auto wire = [this](const std::string& row, bool isOn, void (Self::*flipped)(Node*, bool)) {
    auto* button = node->child<UISwitchButton>(row + "/Switch");
    button->setSelectedState(isOn);
    button->onSelectedChange.add(this, std::bind_front(flipped, this));
    return button;
  };
  const GameData& own = ownSwitches();
  musicSwitch = wire("BaseSet/Switch_Music", UIUntils::Bgm_Switch, &Self::onEvent_Switch_Music);
  soundSwitch = wire("BaseSet/Switch_Sound", UIUntils::Snd_Switch, &Self::onEvent_Switch_Sound);
  bulletSwitch = wire("BaseSet/Switch_Word", own.danmuOn, &Self::onEvent_Switch_Word);
  fireWorksSwitch = wire("BaseSet/Switch_Quart", own.fireworksOn, &Self::onEvent_Switch_FireWorks);
  cvSwitch = wire("BaseSet/Switch_CV", UIUntils::cv_Switch, &Self::onEvent_Switch_Cv);
  camSwitch = wire("BaseSet/Switch_Cam", UIUntils::cam_Switch, &Self::onEvent_Switch_Cam);
  exploreSwitch = wire("PushSet/Switch_Explore", own.pushExploreOn, &Self::onEvent_Switch_Explore);
  powerSwitch = wire("PushSet/Switch_Power", own.pushAPOn, &Self::onEvent_Switch_Power);
  sellOutSwitch = wire("PushSet/Switch_SellOut", own.pushSellOutOn, &Self::onEvent_Switch_SellOut);
  cookSwitch = wire("PushSet/Switch_Cook", own.pushCookOn, &Self::onEvent_Switch_Cook);
  offLine = wire("RunSet/Switch_Offline", own.autoOfflineSellOn, &Self::onEvent_Switch_OffLine);
  getMenu = wire("RunSet/Switch_GetMenu", own.dishToContainerOn, &Self::onEvent_Switch_GetMenu);
}

void Setting_SystemDialog::onStart() {
  qualityLv = UIUntils::qualityLevel;
  setQualityLevel();
}

void Setting_SystemDialog::onEvent_but_Close(Node*) { UIHelp::removeNotification(this); }

void Setting_SystemDialog::onDestroy() {
  NetSender::sendUpdateSettings();
  UIUntils::saveInfo();
}

// ---- sound and display

void Setting_SystemDialog::onEvent_Switch_Music(Node*, bool on) {
  UIUntils::Bgm_Switch = on;
  MusicPlayer::setPlayering(on);
  if (on) MusicEventer::play_Game();
}

void Setting_SystemDialog::onEvent_Switch_Sound(Node*, bool on) {
  UIUntils::Snd_Switch = on;
  SoundPlayer::setPlayering(on);
}
void Setting_SystemDialog::onEvent_Switch_Word(Node*, bool on) { ownSwitches().danmuOn = on; }
void Setting_SystemDialog::onEvent_Switch_FireWorks(Node*, bool on) { ownSwitches().fireworksOn = on; }

void Setting_SystemDialog::onEvent_Switch_Cv(Node*, bool on) {
  UIUntils::cv_Switch = on;
  UIUntils::saveInfo();
}

void Setting_SystemDialog::onEvent_Switch_Cam(Node*, bool on) {
  UIUntils::cam_Switch = on;
  UIUntils::saveInfo();
}

void Setting_SystemDialog::onEvent_switchQuality(Node*) {
  qualityLv = (qualityLv + 1) % ProjectSetting::qualityLevels;
  setQualityLevel();
}

void Setting_SystemDialog::setQualityLevel() {
  PellixRunnable::postRunnable([level = qualityLv] {
    UIUntils::qualityLevel = level;
    ProjectSetting::setQualityLevel(level);
  });
}

// ---- switches that change notifications. The planned ones are cancelled; the next pause plans new ones.

static void setAndForgetCalls(bool& value, bool on) {
  value = on;
  JniHandler::getInstance()->closePush();
}

void Setting_SystemDialog::onEvent_Switch_Explore(Node*, bool on) {
  setAndForgetCalls(ownSwitches().pushExploreOn, on);
}
void Setting_SystemDialog::onEvent_Switch_Power(Node*, bool on) { setAndForgetCalls(ownSwitches().pushAPOn, on); }
void Setting_SystemDialog::onEvent_Switch_SellOut(Node*, bool on) {
  setAndForgetCalls(ownSwitches().pushSellOutOn, on);
}
void Setting_SystemDialog::onEvent_Switch_Cook(Node*, bool on) { setAndForgetCalls(ownSwitches().pushCookOn, on); }
void Setting_SystemDialog::onEvent_Switch_OffLine(Node*, bool on) {
  setAndForgetCalls(ownSwitches().autoOfflineSellOn, on);
}
void Setting_SystemDialog::onEvent_Switch_GetMenu(Node*, bool on) {
  setAndForgetCalls(ownSwitches().dishToContainerOn, on);
}

}  // namespace game
