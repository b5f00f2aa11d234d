// Restores a lost connection in the background. If that fails, the player returns to the cover.
#include "api/restaurant.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "requests/at_logout.h"
#include "requests/client_helper.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/account.h"
#include "text/names/general.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_toast.h"

namespace game::NetSender {

namespace {

// All attempts to log in again after one loss. The first reply ends them.
class ReLoginAttempts : public Record {
 public:
  bool isOver() const { return over_; }

  void attempt() {
    constexpr int silentAttempts = 3;
    if (++attempts_ > silentAttempts && !(question_ && question_->isOnShow())) askPlayer();
    if (!ClientHelper::isLink) showAttemptNumber();
    if (isLoginPending()) return;
    sendLoginAgain(true, [self = Ref<ReLoginAttempts>(this)](int result) { self->onLoginResult(result); });
    linkOfLogin_ = ClientHelper::getInstance()->tcpClient.number();
    loginSentAt_ = Clock::time();
  }

 private:
  // Whether the last login still waits for its reply over the current link. The reply has the player's whole record.
  // Over a slow connection it takes longer than the pause between two attempts, and another attempt would only make the
  // server send it once more.
  bool isLoginPending() const {
    constexpr double patience = 30;
    const PellixSyncTcpClient& client = ClientHelper::getInstance()->tcpClient;
    const bool isSameLink = client.number() == linkOfLogin_ && (client.Connected() || client.isConnecting());
    return isSameLink && Clock::time() - loginSentAt_ < patience;
  }

  void showAttemptNumber() {
    toast_ = make<ToastPoolDat>(filled(textOf(BusyText::tryNumber), ++ClientHelper::reconnectTime));
    ToastPool::addToast(toast_);
  }

  void askPlayer() {
    // The earlier question waits behind another dialog, or was closed with all others.
    if (question_) DialogPool::removeDialog(question_);
    const auto onAnswer = [self = Ref<ReLoginAttempts>(this)](int button) {
      self->question_ = nullptr;
      if (button == Tip::TIP_CANCEL) linkBreak(CLOSE_GAVE_UP, {});
    };
    question_ = UIHelp::showTip_NoTitle(textOf(GeneralText::linkIsLost), textOf(BusyText::waitAndTry),
                                        textOf(BusyText::logInAgain), onAnswer);
    question_->confirmChangesLess = true;  // confirming it only means to go on waiting
  }

  void onLoginResult(int result) {
    if (over_) return;
    over_ = true;
    if (question_) DialogPool::removeDialog(question_);
    question_ = nullptr;
    hideConnectDialog();
    if (toast_ && toast_->dialogMono)
      ToastPool::removeToast(toast_);  // the message about the attempts is no longer true
    if (result == Callback::SUCCESS) return UIHelp::showToast(textOf(LoginText::loggedIn));
    linkBreak(CLOSE_RELOGIN_REFUSED, {});
  }

  int attempts_ = 0;
  int linkOfLogin_ = -1;  // number of the link over which the last login was sent
  double loginSentAt_ = 0;
  bool over_ = false;
  Ref<ToastPoolDat> toast_;
  Ref<TipPoolDat> question_;  // asks whether to wait or to give up
};

}  // namespace

static Routine keepTrying(Ref<ReLoginAttempts> attempts) {
  while (true) {
    co_await seconds(2);
    if (attempts->isOver() || UIUntils::isCovering()) co_return;
    guarded("re-login", [&] { attempts->attempt(); });
  }
}

static RoutineRef& trying() {
  static auto* routine = new RoutineRef;
  return *routine;
}

bool isColudReLogin() {
  Log::write(Log::normal,
             filled("isReLogining==   {0}   {1}", isReLogining ? "True" : "False", isOnlogin ? "False" : "True"));
  return isOnlogin && !isReLogining;
}

// On the cover the connection isn't restored, because the player isn't in the restaurant yet and can log in again.
void reLogin() {
  if (!isOnlogin || isReLogining) return;
  if (UIUntils::isCovering()) return linkBreak(CLOSE_GAVE_UP, {});
  isReLogining = true;
  RestaurantScene::setPaused(true);
  trying() = start(UIHelp::getTopRoot(), keepTrying(make<ReLoginAttempts>()));
}

void linkBreak(int closeCode, callbackInt callInt) {
  stop(trying());  // otherwise the attempts would go on during the next login
  serverValues.clear();
  isOnlogin = isReLogining = false;
  UIUntils::enterCover(closeCode, std::move(callInt));
  AtLogout::all();
}

}  // namespace game::NetSender
