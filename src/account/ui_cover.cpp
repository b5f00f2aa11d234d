#include "account/ui_cover.h"

#include "api/account.h"
#include "api/application.h"
#include "api/mail.h"
#include "device/android_platform.h"
#include "device/jni_handler.h"
#include "device/music_player.h"
#include "engine/core/log.h"
#include "engine/host/host_app.h"
#include "engine/host/settings.h"
#include "engine/touch/input.h"
#include "net/client_helper.h"
#include "requests/login.h"
#include "text/lan.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_loading.h"
#include "ui/core/user_info.h"

namespace game {

// ---- the screen

void Cover::serverChosen() {
  if (UICover::instance) UICover::instance->doReady();
}

void UICover::onCreate() {
  instance = this;
  uiBg = node->child<Picture>("bg");
  obj_Link = node->child<Sprite>("Sprite");
  linkLabel = node->child<Label>("Sprite/LinkLabel");
  label_Version = node->child<Label>("Label_Version");
  label_Server = node->child<Label>("Label_Server");
  sprite_Start = node->child("Start");
  fitScreen();
}

void UICover::fitScreen() {
  const char* shape = AdaptiveScreen::isFixHeight() ? "2" : AdaptiveScreen::isFixWidth() ? "1" : "0";
  coverBg = std::string("bg/bg_cover") + shape + ".jpg";
  uiBg->setTexture(TextureManager::loadImageJpg(coverBg));
  uiBg->pixelPerfect();
  // On screens beyond the three shapes it grows, and is cut rather than stretched.
  uiBg->node->setScale(std::max({1.0f, float(AdaptiveUI::UIScreenWidth) / float(uiBg->width()),
                                 float(AdaptiveUI::UIScreenHeight) / float(uiBg->height())}));
  AdaptiveUI::adjustAdapter(label_Version->node.get(), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustAdapter(label_Server->node.get(), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustAdapter(node->child("Info"), AdaptiveType::TYPE_DOWN);
}

void UICover::onStart() {
  label_Version->setText(JniHandler::getInstance()->getVersionName());
  if (ClientHelper::getInstance()->bestServer)  // kept by a logout
    setInitFinish();
  else
    doReady();
  MusicEventer::play_Title();
  MusicPlayer::getInstance()->setVolume(0.6f);
}

void UICover::onFrame() {
  const bool covered = !UIHelp::getNotifyArray().empty() || UILoading::getInstance();
  obj_Link->node->setActive(state == STATE_READY && !covered);
  sprite_Start->setActive(state == STATE_START && !covered);
}

void UICover::onDestroy() { TextureManager::releaseTexture(coverBg); }

void UICover::updateLinkLabel(const std::string& text) {
  linkLabel->setText(text);
  obj_Link->setWidth(linkLabel->width() + 300);
}

// ---- taps

void UICover::onEvent_ClickCover(Node*) {
  if (state == STATE_START) UIHelp::show_Cover_Login();
}

void UICover::onEvent_but_ClickLabel(Node*) {
  const std::string link = yinsilabel->linkAt(Input::lastTouch());
  if (link == "120") UIHelp::showYinSiDialog(PolicyPage::privacy);
  if (link == "121") UIHelp::showYinSiDialog(PolicyPage::agreement);
}

void UICover::onEvent_yinsi(Node*) { UIHelp::showYinSiDialog(PolicyPage::privacy); }

// ---- from READY to START

namespace {

// What the player says to a dialog, for the routine that waits for it.
class PlayersAnswer {
 public:
  callbackInt receiver() const {
    return [given = given_](int answer) { *given = answer; };
  }
  Wait arrives() const {
    return until([given = given_] { return given->has_value(); });
  }
  bool isYes() const { return *given_ == Tip::TIP_CONFIRM; }

 private:
  std::shared_ptr<std::optional<int>> given_ = std::make_shared<std::optional<int>>();
};

}  // namespace

void UICover::doReady() {
  state = STATE_READY;
  stop(gettingReady_);
  gettingReady_ = start(this, getReady());
}

Routine UICover::getReady() {
  co_await findServer();
  co_await askConsent();
  co_await showNotices();
  co_await checkVersion();
  if (bestServer->dynamic_update != 0) Log::write(Log::warning, "the server offers newer files; none are fetched");
  setInitFinish();
  co_await logInAsBefore();
}

Routine UICover::findServer() {
  ClientHelper* client = ClientHelper::getInstance();
  while (!client->isServerReady() || !client->getBestServer()) {
    updateLinkLabel(Lan::cover[9][++notReadyTime % 60 / 30]);
    co_await frames(1);
  }
  bestServer = client->getBestServer();
  updateLinkLabel(Lan::cover[5][2]);
  label_Server->setText(bestServer->Name);
}

Routine UICover::askConsent() {
  const auto host = JniHandler::getInstance();
  constexpr int lastSystemWithoutPolicy = 20;
  if (!Preferences::get("isShowhtmlFinish", 0) &&
      AndroidPlatform::getInstance()->getSDKVersion() > lastSystemWithoutPolicy) {
    co_await seconds(0.8);  // the picture first
    const PlayersAnswer agreed;
    UIHelp::showYinSiDialog(PolicyPage::privacy, agreed.receiver(), true);
    co_await agreed.arrives();
    Preferences::set("isShowhtmlFinish", 1);
  }
  if (!Preferences::get("isShowquanxianFinish", 0)) {
    const PlayersAnswer read;
    UIHelp::showQuanXianDialog(read.receiver());
    co_await read.arrives();
    Preferences::set("isShowquanxianFinish", 1);
    host->checkPermission(JniHandler::PERMISSION_STORAGE);
    host->checkPermission(JniHandler::PERMISSION_PHONE);
  }
  host->quanxianFinish();
}

Routine UICover::showNotices() {
  if (bestServer->noticeList.empty()) co_return;
  JniHandler::getInstance()->checkPermission(JniHandler::PERMISSION_STORAGE);
  JniHandler::getInstance()->checkPermission(JniHandler::PERMISSION_PHONE);
  const PlayersAnswer read;
  UIHelp::showNoticeDialog(bestServer->noticeList, read.receiver());
  co_await read.arrives();
}

// A version that is too old never gets past this.
Routine UICover::checkVersion() {
  const int version = JniHandler::getInstance()->getVersionCode();
  const bool forced = version < bestServer->min_version;
  if (!forced && version >= bestServer->max_version) co_return;
  const Texts words = Lan::cover[forced ? 13 : 11];
  const std::string question = bestServer->version_control_Info.empty() ? words[0] : bestServer->version_control_Info;
  do {
    const PlayersAnswer answer;
    UIHelp::showTip(question, words[1], forced ? TipWord() : words[2], answer.receiver());
    co_await answer.arrives();
    if (answer.isYes()) openBrowser(bestServer->new_version_android_own);
  } while (forced);
}

void UICover::setInitFinish() {
  state = STATE_START;
  label_Server->setText(ClientHelper::getInstance()->bestServer->Name);
  runPatchScript("");
  UILauncher::printLuaState();
}

// ---- logging in

void UICover::logIn(const std::string& account, const std::string& password, const std::string& type, int patience) {
  NetSender::showConnectDialog(Lan::cover[1][5], 0, patience, true, false);
  NetSender::sendLogin(account, password, type, JniHandler::getInstance()->getUserSource(), false,
                       [](int) { NetSender::hideConnectDialog(); });
}

Routine UICover::logInAsBefore() {
  using namespace UIUntils;
  co_await seconds(1.5);  // time for a look at the picture, or a tap to choose another account
  if (!isAutoLogin || user_Account.empty() || user_Pwd.empty()) co_return;
  if (!UIHelp::getNotifyArray().empty()) co_return;
  logIn(user_Account, user_Pwd, loginType);
}

// Who knows it and the device's id owns the account, so no two installations share one unless they are told to.
static std::string visitorPassword() {
  const std::string given = setting("registration_password");
  return given.empty() ? Credentials::own("visitor") : given;
}

static void askForDeviceId() {
  UIHelp::showTip(Lan::readPhotoPermissionTip, Lan::but_yes, Lan::but_no, [](int button) {
    if (button == Tip::TIP_CONFIRM) JniHandler::getInstance()->checkPermission(JniHandler::PERMISSION_PHONE);
  });
}

void UICover::visitorReg() {
  const auto host = JniHandler::getInstance();
  const std::string device = host->getDeviceId();
  if (!host->isPermissionReadPhotoGranted() || device.size() <= 6) return askForDeviceId();
  const std::string type = UIUntils::LOGIN_TYPE_DEVICEID, account = type + "#" + device, password = visitorPassword();
  NetSender::showConnectDialog(Lan::cover[1][6], 0, 10'000, true, false);
  NetSender::sendRegisterDevice(type, host->getUserSource(), account, password, "", "", "", [=](int result) {
    NetSender::hideConnectDialog();
    if (result != Callback::SUCCESS) return;
    if (NetSender::isFristRegister) saveVisitorPicture(account);
    Log::write(Log::normal, "login from LOGIN_TYPE_DEVICEID ..." + device.substr(device.size() - 4));
    logIn(account, password, type);
  });
}

}  // namespace game
