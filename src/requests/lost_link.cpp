// A link that is lost is mended behind the player's back, or he returns to the cover.
#include "api/restaurant.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "net/client_helper.h"
#include "requests/after_player.h"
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

// All attempts after one loss. The first answer ends them.
class Mending : public Record {
 public:
  bool isOver() const { return over_; }

  void attempt() {
    constexpr int silentAttempts = 3;
    if (++attempts_ > silentAttempts && !(question_ && question_->isOnShow())) askPlayer();
    if (!ClientHelper::isLink) tellNumber();
    if (isAsked()) return;
    sendLoginAgain(true, [self = Ref<Mending>(this)](int result) { self->answered(result); });
    askedOver_ = ClientHelper::getInstance()->tcpClient.number();
    askedAt_ = Clock::time();
  }

 private:
  // The answer brings his whole record. Over a slow line that takes longer than the time between two attempts, and each
  // would have it come once more, before anything else.
  bool isAsked() const {
    constexpr double patience = 30;
    const PellixSyncTcpClient& client = ClientHelper::getInstance()->tcpClient;
    const bool isSameLink = client.number() == askedOver_ && (client.Connected() || client.isConnecting());
    return isSameLink && Clock::time() - askedAt_ < patience;
  }

  void tellNumber() {
    told_ = make<ToastPoolDat>(filled(wordsOf(BusyText::tryNumber), ++ClientHelper::reconnectTime));
    ToastPool::addToast(told_);
  }

  void askPlayer() {
    if (question_) DialogPool::removeDialog(question_);  // it waits behind another, or went with all that was open
    const auto onAnswer = [self = Ref<Mending>(this)](int button) {
      self->question_ = nullptr;
      if (button == Tip::TIP_CANCEL) linkBreak(CLOSE_GAVE_UP, {});
    };
    question_ = UIHelp::showTip_NoTitle(wordsOf(GeneralText::linkIsLost), wordsOf(BusyText::waitAndTry),
                                        wordsOf(BusyText::logInAgain), onAnswer);
    question_->confirmChangesLess = true;  // he waits on
  }

  void answered(int result) {
    if (std::exchange(over_, true)) return;
    if (question_) DialogPool::removeDialog(std::exchange(question_, nullptr));
    hideConnectDialog();
    if (told_ && told_->dialogMono) ToastPool::removeToast(told_);  // it is no longer true
    if (result == Callback::SUCCESS) return UIHelp::showToast(wordsOf(LoginText::loggedIn));
    linkBreak(CLOSE_RELOGIN_REFUSED, {});
  }

  int attempts_ = 0;
  int askedOver_ = -1;  // the link's number
  double askedAt_ = 0;
  bool over_ = false;
  Ref<ToastPoolDat> told_;
  Ref<TipPoolDat> question_;  // wait, or give up?
};

}  // namespace

static Routine keepTrying(Ref<Mending> mending) {
  while (true) {
    co_await seconds(2);
    if (mending->isOver() || UIUntils::isCovering()) co_return;
    guarded("re-login", [&] { mending->attempt(); });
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

// On the cover he is only asked who he is. He logs in anew.
void reLogin() {
  if (!isOnlogin || isReLogining) return;
  if (UIUntils::isCovering()) return linkBreak(CLOSE_GAVE_UP, {});
  isReLogining = true;
  RestaurantScene::setPaused(true);
  trying() = start(UIHelp::getTopRoot(), keepTrying(make<Mending>()));
}

void linkBreak(int closeCode, callbackInt callInt) {
  stop(trying());  // it must not wake up in the next login
  serverValues.clear();
  isOnlogin = isReLogining = false;
  UIUntils::enterCover(closeCode, std::move(callInt));
  AfterPlayer::all();
}

}  // namespace game::NetSender
