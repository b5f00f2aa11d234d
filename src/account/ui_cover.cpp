/*
 * Drives the title screen as a state machine that is polled on each frame. onCreate finds the
 * child nodes and begins with doReady, or goes straight to setInitFinish if a server is still
 * known. In the ready state, stepReady passes a row of gates for server, privacy, permissions,
 * notices and version; each returns early until it is settled, and the last one starts the copy of
 * the files. The dialogs answer through callbacks that set the flags which the gates read. A tap
 * on the background begins the login once the start state is reached.
 */
#include "account/ui_cover.h"

#include "account/ui_login.h"
#include "account/update/version_manager.h"
#include "anim/skeleton/spaint_node.h"
#include "api/account.h"
#include "api/mail.h"
#include "api/store.h"
#include "defs/rows/shops.h"
#include "device/jni_handler.h"
#include "device/music_player.h"
#include "engine/core/log.h"
#include "engine/draw/window.h"
#include "engine/host/host_app.h"
#include "engine/host/settings.h"
#include "engine/motion/tween.h"
#include "engine/touch/input.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "requests/client_helper.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- the screen

void Cover::serverChosen() {
  // The choice can come while no title screen exists. If there is one, its steps begin again from
  // the ready state.
  if (UICover::instance) UICover::instance->doReady();
}

void UICover::onCreate() {
  instance = this;
  qqchat = node->child<PellixImgButton>("qq");
  uiBg = node->child<Picture>("bg");
  obj_Link = node->child<Sprite>("Sprite");
  linkLabel = node->child<Label>("Sprite/LinkLabel");
  label_Version = node->child<Label>("Label_Version");
  label_Server = node->child<Label>("Label_Server");
  sprite_Start = node->child<Sprite>("Start");
  tweenAlpha = node->child<AlphaTween>("Start");
  label_Imei = node->child<Label>("Imei");
  proBar = node->child<UIProgressNormal>("ExpBar");
  obj_Info = node->child("Info");
  yinsibut = node->child("Info/yinsibut");
  fitScreen();
  initBg();
  Window::sizeFollowed.add(this, [this] {
    // The old picture has to go first, because initBg returns early as long as a picture of usable
    // size is shown.
    uiBg->setTexture(nullptr);
    initBg();
  });
  if (ClientHelper::getInstance()->bestServer)  // still known after a logout
    setInitFinish();
  else
    doReady();
  // The state is read at the moment of the tap, not when the handler is attached.
  touch(uiBg->node.get()).click.add(this, [this](Node*) { onEvent_ClickCover(state); });
}

void UICover::fitScreen() {
  for (Label* label : {label_Version.get(), label_Server.get(), label_Imei.get()})
    AdaptiveUI::adjustAdapter(label->node.get(), AdaptiveType::TYPE_TR);
  AdaptiveUI::adjustAdapter(qqchat->node.get(), AdaptiveType::TYPE_LEFT);  // stays below the title of tall pictures
  if (!AdaptiveScreen::isFixWidth()) return;
  AdaptiveUI::adjustAdapter(obj_Info.get(), AdaptiveType::TYPE_DOWN);
  // The shift starts from the position that the adjustment has left, so it has to come after it.
  obj_Info->setPosition(obj_Info->position() + Vec3{0, 20, 0});
}

std::string UICover::pictureForThisScreen() {
  const char* shape = AdaptiveScreen::isFixWidth() ? "1" : "0";
  // A fixed height is tested last and wins over a fixed width. The three cases give bg_cover2.jpg
  // for a fixed height, bg_cover1.jpg for a fixed width and bg_cover0.jpg otherwise.
  if (AdaptiveScreen::isFixHeight()) shape = "2";
  return PellixStatic::bgRoot + "bg_cover" + shape + ".jpg";
}

void UICover::initBg() {
  constexpr int smallest = 100;
  // A picture counts as present only if both sides are larger than 100, so a missing or tiny one
  // is loaded again. This early return keeps the repeated calls from onStart and enter cheap.
  if (const auto shown = uiBg->texture(); shown && shown->width() > smallest && shown->height() > smallest) return;
  coverBg = pictureForThisScreen();
  TextureManager::releaseTexture(coverBg);
  const bool mayReadDownloads = JniHandler::getInstance()->isPermissionSDGranted();
  uiBg->setTexture(mayReadDownloads ? TextureManager::loadImageJpg(coverBg) : TextureManager::loadImageJpg1(coverBg));
  if (!uiBg->texture()) return;
  // The picture's own size is needed before the scale is worked out. On a screen of 1200 by 800, a
  // picture of 1000 by 800 gives the factors 1, 1.2 and 1. The largest is used for both
  // directions, so the picture becomes 1200 by 960 and 160 units of its height don't fit.
  uiBg->pixelPerfect();
  // If the screen has none of the three shapes, the picture is enlarged and cut off, not distorted.
  uiBg->node->setScale(std::max({1.0f, float(AdaptiveUI::UIScreenWidth) / float(uiBg->width()),
                                 float(AdaptiveUI::UIScreenHeight) / float(uiBg->height())}));
}

void UICover::onStart() {
  MusicEventer::play_Title();
  MusicPlayer::getInstance()->setVolume(0.6f);
  label_Version->setText(PellixStatic::isSarftVerstion ? "1.0.0" : JniHandler::getInstance()->getVersionName());
  label_Imei->setText("");
  CTUTools::tofan(node.get());
  // Tries again in case onCreate couldn't load the picture; otherwise it returns at once.
  initBg();
}

void UICover::onDestroy() { TextureManager::releaseTexture(coverBg); }

// The bar, the start button and the status text exclude each other. Change the state through this
// method, because an assignment to the field alone would leave the widgets of the old state
// visible.
void UICover::enter(int next) {
  state = next;
  const bool withBar = state == STATE_COPY || state == STATE_UPDATE;
  proBar->node->setActive(withBar);
  sprite_Start->node->setActive(state == STATE_START);
  obj_Link->node->setActive(!withBar && state != STATE_START);
  initBg();
  if (state == STATE_START) SPaintNode::decodePictureAhead();
}

// ---- each frame

static bool offersGroupChat() {
  // The button stays hidden until a server is known. The limit is inclusive: with a highest
  // version of 100, version 100 still gets the button and 101 doesn't.
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->bestServer;
  return server && server->isQQServiceEnable &&
         server->qqServiceAvailableMaxVersion >= JniHandler::getInstance()->getVersionCode();
}

void UICover::onFrame() {
  Window::followSize();
  qqchat->node->setActive(offersGroupChat());
  switch (state) {
    case STATE_READY: stepReady(); break;
    case STATE_COPY:
      proBar->showText(copyInfo);
      proBar->setValue(procent);
      break;
    case STATE_GETLIST:
      showDots(textOf(CoverText::fetchingList));
      askForListIfOverdue();
      break;
    case STATE_CHECK: showDots(textOf(CoverText::comparingFiles)); break;
    case STATE_UPDATE: showDownload(); break;
    case STATE_START: blinkUnlessCovered(); break;
    case STATE_HOST: updateLinkLabel(msg50); break;
  }
  // The development key r acts like the host's "start" message. It is ignored while a text field
  // has the focus or a notice is open, so that typing the letter doesn't restart the file list.
  const bool isTypingOrReading = Input::focus() || !UIHelp::getNotifyArray().empty();
  if (Input::devKey('r') && !isTypingOrReading) set50msg("start");
}

void UICover::updateLinkLabel(const std::string& text) {
  linkLabel->setText(text);
  // The width is measured from the label, so the text must be set first. The background is 300
  // units wider than the text.
  obj_Link->setWidth(linkLabel->width() + 300);
}

void UICover::showDots(const std::string& text) {
  // Integer division gives one to three dots for ten frames each: counts 0 to 9 show one, 10 to 19
  // two, 20 to 29 three, and 30 starts again with one.
  updateLinkLabel(text + std::string(size_t(animIndex++ % 30 / 10 + 1), '.'));
}

// Sizes are kept in bytes and shown in whole kilobytes, rounded down, so 1536 bytes appear as 1KB.
// While the total is 0, the bar stays empty, which avoids a division by zero.
void UICover::showDownload() {
  proBar->showText(textOf(CoverText::fetchingFiles) + filled("({0}/{1}) [{2}KB/{3}KB]", downloadIndex,
                                                             downloadRes.size(), curDownSize / 1024,
                                                             totalDownSize / 1024));
  proBar->setValue(totalDownSize ? float(curDownSize) / float(totalDownSize) : 0);
}

void UICover::blinkUnlessCovered() {
  const bool isCovered = UIReg::getInstance() || UILogin::getInstance();
  // The animation is switched off before the alpha is fixed at one half, so that it doesn't
  // overwrite that value.
  tweenAlpha->setEnabled(!isCovered);
  if (isCovered) sprite_Start->setAlpha(0.5f);
}

// The beginning of the message selects the action. For "download" and "copy", the text after the
// first bar is kept, so "copy|3 of 9" stores "3 of 9"; without a bar, the old text stays. The
// stored text is visible only in STATE_HOST.
void UICover::set50msg(const std::string& msg) {
  if (msg.starts_with("download") || msg.starts_with("copy")) {
    if (const size_t bar = msg.find('|'); bar != msg.npos) msg50 = msg.substr(bar + 1);
  } else if (msg.starts_with("start")) {
    // The version data is read and saved before the file list is requested.
    VersionManager::readData2();
    VersionManager::saveData();
    doGetList(false);
  } else if (msg.starts_with("noobb")) {
    // The callback doesn't look at which button was pressed: whichever one calls it ends the game.
    UIHelp::showTip("没有发现数据包，请从googleplay重新下载完整游戏。", textOf(CoverText::confirm),
                    textOf(CoverText::leaveGame), [](int) { JniHandler::getInstance()->killPid(); });
  }
}

// ---- what comes before the update

void UICover::doReady() {
  // A running update is stopped first, so that it can't go on changing the state while the steps
  // begin again.
  stop(updating_);
  enter(STATE_READY);
  // Notices are shown anew each time the steps restart, while the answers about privacy and
  // permissions are kept in the preferences.
  isShowNoticed = isShowNoticeFinish = false;
  isShowhtmled = Preferences::getBoolean("isShowhtmled", false);
  isShowhtmlFinish = Preferences::getBoolean("isShowhtmlFinish", false);
  isShowquanxianed = Preferences::getBoolean("isShowquanxianed", false);
  isShowquanxianFinish = Preferences::getBoolean("isShowquanxianFinish", false);
  // The dialog is skipped if it was answered in an earlier run, so the host has to be told from
  // here.
  if (isShowquanxianFinish) JniHandler::getInstance()->quanxianFinish();
  constexpr int lastSystemWithoutPolicy = 20;
  // On these systems the privacy question counts as answered, but nothing is saved about it.
  if (JniHandler::getInstance()->getSDKVersion() <= lastSystemWithoutPolicy) isShowhtmled = isShowhtmlFinish = true;
}

void UICover::stepReady() {
  ClientHelper* client = ClientHelper::getInstance();
  // The text changes every 30 frames: counts 1 to 29 choose text 0, 30 to 59 choose text 1, and 60
  // returns to text 0.
  if (!client->isServerReady()) return updateLinkLabel(textOf(CoverText::connecting, ++notReadyTime % 60 / 30));
  updateLinkLabel(textOf(CoverText::connected));
  // The return leaves the check to the next frame. If the client still gave no server, it is asked
  // again, and the lines below don't run without one.
  if (!bestServer) {
    bestServer = client->getBestServer();
    return;
  }
  label_Server->setText(bestServer->Name);
  if (!isShowhtmlFinish) return askPrivacy();
  if (!isShowquanxianFinish) return explainPermissions();
  if (!isShowNoticeFinish && !bestServer->noticeList.empty()) return showNotices();
  checkVersion();
}

static void askForPermissions() {
  JniHandler::getInstance()->checkPermission(JniHandler::PERMISSION_STORAGE);
  JniHandler::getInstance()->checkPermission(JniHandler::PERMISSION_PHONE);
}

void UICover::askPrivacy() {
  // stepReady comes here on each frame until the player answers, so this flag keeps the dialog
  // from opening again and again.
  if (isShowhtmled) return;
  isShowhtmled = true;
  const auto agreed = [cover = Ptr<UICover>(this)](int) {
    cover->isShowhtmlFinish = true;
    // Both keys are saved only with the answer. If "shown" were saved earlier and the game closed
    // before the answer, the next start would neither show the dialog nor pass the gate.
    for (const char* key : {"isShowhtmled", "isShowhtmlFinish"}) Preferences::putBoolean(key, true);
  };
  UIHelp::showYinSiDialog(PellixStatic::is_Channel_Mi() ? PolicyPage::both : PolicyPage::privacy, agreed, true);
}

void UICover::explainPermissions() {
  if (isShowquanxianed) return;
  isShowquanxianed = true;
  UIHelp::showQuanXianDialog([cover = Ptr<UICover>(this)](int) {
    cover->isShowquanxianFinish = true;
    for (const char* key : {"isShowquanxianed", "isShowquanxianFinish"}) Preferences::putBoolean(key, true);
    // The system's own questions come only after the player has read the explanation.
    askForPermissions();
    JniHandler::getInstance()->quanxianFinish();
  });
}

void UICover::showNotices() {
  if (isShowNoticed) return;
  isShowNoticed = true;
  askForPermissions();
  UIHelp::showNoticeDialog(bestServer->noticeList,
                           [cover = Ptr<UICover>(this)](int) { cover->isShowNoticeFinish = true; });
}

// Goes on if the game's version is new enough. If it is too old, the question comes back each time, and the game can't
// go on.
void UICover::checkVersion() {
  const int version = JniHandler::getInstance()->getVersionCode();
  // With a minimum of 10 and a maximum of 12, version 9 has to be updated, 10 and 11 are offered
  // an update, and 12 goes on without a question.
  const bool isForced = version < bestServer->min_version;
  if (!isForced && version >= bestServer->max_version) return doCopy();
  // Each kind of question has its own flag against opening on every frame. The callback clears the
  // one for the forced update, so stepReady can ask again on the next frame.
  bool& isOnShow = isForced ? isShowVersionLow : upgradeDialogOnShow;
  if (isOnShow) return;
  isOnShow = true;
  const Texts words = rowOf(isForced ? CoverText::demandUpdate : CoverText::offerUpdate);
  const std::string question = bestServer->version_control_Info.empty() ? words[0] : bestServer->version_control_Info;
  UIHelp::showTip(question, words[1], isForced ? ButtonText() : words[2], [=, cover = Ptr<UICover>(this)](int button) {
    cover->isShowVersionLow = false;
    if (button == Tip::TIP_CONFIRM)
      cover->openNewVersion();
    else if (!isForced)
      cover->doCopy();
  });
}

void UICover::openNewVersion() {
  const auto host = JniHandler::getInstance();
  const std::string& address = bestServer->new_version_android_own;
  Log::write(Log::normal, "openUrl======" + address + "   " + bestServer->version_control_Info);
  const Ref<ChannelsDefBean> store = ChannelsDef::getChannelsDefBean(host->getUserSource());
  // The store is used only if the channel has a row and the server sent no text of its own. In the
  // other cases the browser opens the address that the server gave.
  if (store && bestServer->version_control_Info.empty())
    return host->updateToStore(store->package, store->storePakcage, store->toStoreUrl);
  openBrowser(PellixStatic::is_Channel_IOS() ? bestServer->new_version_ios : address);
}

// ---- taps

void UICover::onEvent_ClickCover(int state) {
  using namespace PellixStatic;
  // The handler is attached from the beginning, so taps during the earlier steps end here.
  if (state != STATE_START) return;
  const auto host = JniHandler::getInstance();
  if (is_Channel_UC()) return host->login_uc();
  if (is_Channel_HuaWei()) return host->login_hw();
  // UC and Huawei are tested earlier and so keep their own login even if this condition holds for
  // them too.
  if (isAnySdk() || is_Channel_KuaiKan()) return host->login_anysdk();
  // Both calls may repeat the last login at once instead of opening a dialog.
  if (is_Channel_GooglePlay())
    UIHelp::show_Cover_LoginGG();
  else
    UIHelp::show_Cover_Login();
}

void UICover::onEvent_but_ClickLabel(Node*) {
  const std::string link = yinsilabel->linkAt(Input::lastTouch());
  if (link == "120") UIHelp::showYinSiDialog(PolicyPage::privacy);
  if (link == "121") UIHelp::showYinSiDialog(PolicyPage::agreement);
}

void UICover::onEvent_yinsi(Node*) { UIHelp::showYinSiDialog(PolicyPage::privacy); }
void UICover::onEvent_clickQQChat(Node*) { JniHandler::getInstance()->joinQQServer(setting("service_number")); }
void UICover::onEvent_but_Reg(Node*) { UIHelp::show_Cover_Reg(); }
void UICover::onEvent_but_Login(Node*) { UIHelp::show_Cover_Login(); }

void UICover::onEvent_but_Visitor(Node*) {
  // A visitor's account is named after the device id, so it can't be registered without one.
  if (JniHandler::getInstance()->getDeviceId().empty()) return UIHelp::showToast(textOf(CoverText::noDeviceId));
  visitorReg();
}

}  // namespace game
