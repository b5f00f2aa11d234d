#include "app/driver.h"

#include "api/application.h"
#include "api/connection.h"
#include "api/decoration.h"
#include "api/family.h"
#include "api/fight.h"
#include "api/main_screen.h"
#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "api/staff_room.h"
#include "api/store.h"
#include "api/story.h"
#include "api/teaching.h"
#include "api/visits.h"
#include "common/logger.h"
#include "defs/tables.h"
#include "device/jni_handler.h"
#include "engine/draw/camera.h"
#include "engine/draw/drawing.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/scene/scene.h"
#include "engine/sound/audio.h"
#include "engine/touch/input.h"
#include "player/user_bean.h"
#include "requests/client_helper.h"
#include "requests/heartbeat.h"
#include "requests/login.h"
#include "text/lan.h"
#include "ui/blocks/cells/touch_effects.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/base_loading.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

void Driver::onCreate() {
  UIPellixDrive::instance = this;
  UIPellixDrive::driveObject = node;
  UIPellixDrive::topUIRoot = node->child("UI Root");
  keep(node.get());
  UIUntils::readInfo();
  UIPellixDrive::loadDef(false);
  NetSender::startThread();
}

// Whether the back key has an effect. During a girl's question it has none, because it would close the dialog behind
// it. During a lesson it would close what the lesson points at, so it only answers questions that aren't a part of the
// lesson.
static bool isBackKeyActive() {
  if (Story::isQuestionAsked()) return false;
  if (!Teaching::teachflag && !Teaching::smallteachflag) return true;
  const DialogBehaviour* asked = UIHelp::getNofityTopDialog(classOf<Tip>());
  return asked && asked->stage == DialogBehaviour::Stage::open && asked->node->isUnder(Story::otherroot());
}

void Driver::onFrame() {
  watchOrientation();
  if (isBackKeyActive()) watchBackKey();
  followFinger();
}

void Driver::watchOrientation() {
  const int now = Window::orientation();
  const int before = std::exchange(screenOrient, now);
  if (before == 0 || before == now) return;
  Logger::Log(std::string("屏幕翻转=======") + (now == Window::landscapeLeft ? "LandscapeLeft" : "LandscapeRight"));
  UIPellixDrive::ScreenOrientChange(now);
}

// ---- pausing, resuming and ending

void Driver::onPause(bool paused) {
  Logger::Log(Logger::headline("Application Pause") + (paused ? "True" : "False"));
  isPause = paused;
  muteDevice(paused);  // the player may be on the phone
  NetSender::setPaused(paused);
  (paused ? UIPellixDrive::OnPasue : UIPellixDrive::OnResume)();
  (paused ? UIPellixDrive::openPush : UIPellixDrive::closePush)();
}

void Driver::onQuit() {
  Logger::Log(Logger::headline("Application Quit"));
  guarded("calling the player back", UIPellixDrive::openPush);
  NetSender::stopThread();
  NetSender::closeLink(CLOSE_QUIT);
  NetSender::isOnlogin = false;  // else dialogs that save when they close would open the connection again
}

bool UIPellixDrive::isLogined() { return NetSender::isLogined; }

void UIPellixDrive::openPush() {
  if (!isLogined() || !UserBean::own()) return;  // `isLogined` is also true after a refused login
  const UserBean& user = *UserBean::own();
  JniHandler::getInstance()->openPush(user.jobs.getExploreFinishTime(), user.jobs.getDishSoldoutTime(),
                                      user.jobs.getEnergyFullTime(), user.jobs.getCookdoneTime());
}

void UIPellixDrive::closePush() {
  if (isLogined()) JniHandler::getInstance()->closePush();
}

// ---- the back key takes the visible way out, or asks whether to leave. Quick repeated presses count as a mistake.

static constexpr int64_t kQuickPress = 300;  // ms since the last press

bool Driver::isExiting() const { return exitQuestion_ && exitQuestion_->isOnShow(); }

void Driver::watchBackKey() {
  constexpr int64_t forgotten = 1000;
  if (Input::keyUp(Key::back)) handleBackKey();
  if (clickCurTime < 0) return;
  const bool single = clickTimes == 1;
  if (Clock::now() - clickCurTime <= (single ? kQuickPress : forgotten)) return;
  clickTimes = 0;
  clickCurTime = -1;
  if (single && !isExiting()) askToLeave();
}

// Leaves the current place, such as a visit, and returns whether there was one to leave. A story covers most of them.
static bool leaveScene() {
  if (BaseLoading::loading) return true;  // the player is leaving already
  if (Fight::handleBackKey() || StaffRoom::handleBackKey() || Decoration::handleBackKey()) return true;
  if (Story::isStoryRunning()) return false;
  return RestaurantScene::closeWarning() || MainScreen::handleBackKey() || Visits::handleBackKey() ||
         FamilyScene::handleBackKey();
}

void Driver::handleBackKey() {
  const int64_t now = Clock::now();
  // The second press of a double one was also meant for what is now closed.
  if (now - closedSomethingAt_ < kQuickPress) return;
  if (RestaurantScene::closeNote() || UIHelp::dismissTopDialog() || Story::handleBackKey() || leaveScene()) {
    closedSomethingAt_ = now;
    return;
  }
  if (PellixStatic::hasOwnExitDialog()) return JniHandler::getInstance()->exitGame();
  clickTimes = (clickTimes + 1) % 3;
  clickCurTime = now;
}

void Driver::askToLeave() {
  // An earlier question may still wait behind another dialog.
  if (exitQuestion_) DialogPool::removeDialog(exitQuestion_);
  if (MainScreen::isPartyTime()) return leaveGame();
  exitQuestion_ = UIHelp::showTip_NoTitle("店长大人，确定要退出游戏吗？", Lan::but_yes, Lan::but_no,
                                          ifConfirmed([this] { leaveGame(); }));
}

static bool isAnswered(int next) { return ClientHelper::getInstance()->firstUnanswered() >= next; }

// Tests the connection. It may have broken unnoticed, and requests that send or save the last changes would be lost.
static Routine checkConnection() {
  constexpr int64_t patience = 2000;
  NetSender::sendHeartBeat({});
  const int next = NettyCallback::callbackIndex;
  co_await until([=, end = Clock::now() + patience] { return isAnswered(next) || Clock::now() > end; });
  if (!isAnswered(next) && NetSender::isColudReLogin()) ClientHelper::getInstance()->linkBreak();
}

// Ends the game once the open screens have sent their changes, even if the connection has to be restored for that. If
// the server doesn't reply, the game ends after a few seconds all the same.
static Routine endWhenSaved() {
  constexpr int64_t longest = 3000, longestWithoutLink = 8000;
  UIHelp::removeAllNotification(true);
  co_await frames(2);  // until the requests have been sent
  const int next = NettyCallback::callbackIndex;
  const int64_t start = Clock::now();
  co_await until([=, linkedSince = start]() mutable {
    const int64_t now = Clock::now();
    if (NetSender::isReLogining) linkedSince = now;
    return isAnswered(next) || now - linkedSince > longest || now - start > longestWithoutLink;
  });
  JniHandler::getInstance()->killPid();
}

void Driver::leaveGame() {
  const bool isAsked = RestaurantScene::mustAskBeforeLeaving() && UIHelp::getNofityTopDialog(classOf<Tip>());
  if (isAsked) return;  // the open question may be this very one
  if (NetSender::isOnlogin) start(UIPellixDrive::getInstance().get(), checkConnection());
  RestaurantScene::leave([] { start(UIPellixDrive::getInstance().get(), endWhenSaved()); });
}

// ---- a sparkle where the finger comes down, and a trail behind it

static Vec2 fingerOnTheScreen() { return UIHelp::getUIRoot()->toLocal(Camera::worldAt(Input::pointer())); }

void Driver::followFinger() {
  constexpr float stillness = 0.03f;
  if (Input::down()) {
    pressPoint = fingerOnTheScreen();
    UIHelp::showClickDown(pressPoint.x, pressPoint.y);
  } else if (Input::held() && !Input::up()) {
    const Vec2 point = fingerOnTheScreen();
    if (drawShow)
      drawShow->node->setPosition(point);
    else if ((point - pressPoint).length() > stillness)
      drawShow = UIHelp::showClickDrag(point.x, point.y);
  } else if (drawShow) {
    const Ptr<ClickDragShow> trail = std::exchange(drawShow, nullptr);
    trail->End();
  }
}

// ---- the picture with a visitor's account

void saveVisitorPicture(const std::string& account) {
  start(UIPellixDrive::getInstance().get(), UIPellixDrive::CutVisitorScreenCapture(account, ""));
}

Routine UIPellixDrive::CutVisitorScreenCapture(std::string userId, std::string) {
  const Ptr<Node> caption = PrefabLoader::addCopy(UIHelp::getTopRoot(), "Cover/VisitorAccount");
  caption->child<Label>("Label")->setText("account=" + userId);
  co_await frameDrawn();
  destroy(caption.get());
  const std::string folder = setting("photo_folder", Files::data + "photos");
  const std::string file = folder + "/screencapture" + std::to_string(Clock::now()) + ".png";
  if (!saveScreen(file)) co_return;
  co_await seconds(2);  // the login shows its own toast at the same place first
  UIHelp::showToast("游客账号信息已保存到相册 ^_^");
}

}  // namespace game
