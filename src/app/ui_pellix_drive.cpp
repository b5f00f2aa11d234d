/*
 * Ties the life of the connection to that of the game: the network thread starts with the driver,
 * pauses with the application and stops before the link is closed. In every frame the driver also
 * watches the back key. A separate routine saves a picture of a visitor's account and runs on the
 * driver.
 */
#include "app/ui_pellix_drive.h"

#include "api/application.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/draw/drawing.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "engine/touch/input.h"
#include "requests/heartbeat.h"
#include "text/lan.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

void UIPellixDrive::onCreate() {
  instance = this;
  keep(node.get());
  UIUntils::readInfo();
  NetSender::startThread();
}

void UIPellixDrive::onFrame() { watchBackKey(); }

void UIPellixDrive::onPause(bool paused) { NetSender::setPaused(paused); }

void UIPellixDrive::onQuit() {
  Log::write(Log::normal, "===============================Application Quit===============================");
  NetSender::stopThread();
  NetSender::closeLink(CLOSE_QUIT);
}

// ---- the back key closes a dialog. Without one, one press asks whether to leave; quick ones are taken for a slip

bool UIPellixDrive::isExiting() const { return exitQuestion_ && exitQuestion_->isOnShow(); }

void UIPellixDrive::watchBackKey() {
  constexpr int64_t secondPress = 300, forgotten = 1000;
  // A press that closes a dialog isn't counted. The others count 1, 2, 0 and so on, and each one
  // restarts the waiting time.
  if (Input::keyUp(Key::back) && !UIHelp::dismissTopDialog()) {
    clickTimes = (clickTimes + 1) % 3;
    clickCurTime = Clock::now();
  }
  if (clickCurTime < 0) return;
  const bool single = clickTimes == 1;
  // One press at 0 ms asks in the first frame after 300 ms. With a second press at 200 ms the
  // count is 2, and after 1200 ms both are forgotten without a question. A clickCurTime of -1
  // means that no press is waiting.
  if (Clock::now() - clickCurTime <= (single ? secondPress : forgotten)) return;
  clickTimes = 0;
  clickCurTime = -1;
  if (!single || isExiting()) return;
  if (exitQuestion_) DialogPool::removeDialog(exitQuestion_);  // it may still wait behind another one
  exitQuestion_ = UIHelp::showTip_NoTitle("店长大人 确定要退出游戏吗？", Lan::but_yes, Lan::but_no, [](int button) {
    if (button == Tip::TIP_CONFIRM) JniHandler::getInstance()->killPid();
  });
}

// ---- a visitor's picture

void saveVisitorPicture(const std::string& account) {
  start(UIPellixDrive::getInstance().get(), UIPellixDrive::CutVisitorScreenCapture(account));
}

// Takes the account by value: the routine goes on after its caller has returned, when a reference
// could be dangling.
Routine UIPellixDrive::CutVisitorScreenCapture(std::string userId) {
  const Ptr<Node> caption = PrefabLoader::addCopy(UIHelp::getTopRoot(), "Cover/VisitorAccount");
  caption->child<Label>("Label")->setText("account=" + userId);
  // The caption must have been drawn before the screen is saved. From here to saveScreen the
  // routine doesn't wait again, so the caption can already be removed.
  co_await frameDrawn();
  destroy(caption.get());
  const std::string folder = setting("photo_folder", Files::data + "photos");
  const std::string file = folder + "/screencapture" + std::to_string(Clock::now()) + ".png";
  if (!saveScreen(file)) co_return;
  co_await seconds(2);  // the login has its own toast, in the same place
  UIHelp::showToast("游客账号信息已保存到相册 ^_^");
}

}  // namespace game
