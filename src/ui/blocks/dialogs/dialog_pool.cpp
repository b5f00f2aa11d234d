#include "ui/blocks/dialogs/dialog_pool.h"

#include "api/staff_room.h"
#include "api/story.h"
#include "common/installation.h"
#include "defs/reading/cells.h"
#include "engine/core/log.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/request_origin.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_help.h"

namespace game {

bool BasePoolDat::isOnShow() const { return dialogMono && dialogMono->node->active(); }

namespace {

bool isOpeningUnasked = false;

// Whether the pop-up can open now. The tutorial leads the player through rewards and new levels, so it delays only
// pop-ups that nobody asked for. During a lesson only questions open: everything else would be under its overlay, where
// nobody can confirm it.
bool canOpenNow(const BasePoolDat& dialog) {
  if (dialog.isBeingRevealed()) return false;
  if (Story::isLessonRunning()) return !dialog.isNews();
  return !(Story::isTutorialRunning() && dialog.isUnasked);
}

// While this is true, new levels wait. The restaurant tries again once nothing is open.
bool isBusyInAScreen() {
  return !Story::isTutorialRunning() &&
         (UIHelp::isShowFullDialog() || StaffRoom::dialogRoot() || Story::isQuestionAsked());
}

std::string whoPlays() {
  const Ref<UserBean> user = UserBean::own();
  return user ? PellixStatic::mainArchivePath + std::to_string(user->getUserId()) : "";
}

// Everything except questions and messages.
bool isGain(const BasePoolDat& dialog) { return !dynamic_cast<const TipPoolDat*>(&dialog); }

class PopUpQueue {
 public:
  explicit PopUpQueue(bool isForHome) : isForHome_(isForHome) {}

  void add(const Ref<BasePoolDat>& dialog) {
    if (isOpeningUnasked) dialog->isUnasked = true;
    waiting_.add(dialog);
    showNext();
  }
  void remove(const Ref<BasePoolDat>& dialog) {
    waiting_.remove(dialog);
    UIHelp::removeNotification(dialog->dialogMono.get());
    showNext();
  }
  void clear(bool closeAll) {
    const auto all = waiting_.copy();
    waiting_.clear();
    for (const Ref<BasePoolDat>& one : all)
      if (closeAll && one->isOnShow()) UIHelp::removeNotification(one->dialogMono.get());
  }

  void removeQuestions() {
    for (const Ref<BasePoolDat>& one : waiting_.copy())
      if (!one->isNews()) waiting_.remove(one);
  }

  void keepUnasked() {
    for (const Ref<BasePoolDat>& one : waiting_.copy())
      if (!one->isUnasked) waiting_.remove(one);
  }

  void keepUnseenRewards() {
    unreadOf_ = whoPlays();
    unread_ = rowsWith(waiting_, isGain);
    for (const Ref<BasePoolDat>& one : unread_) waiting_.remove(one);
  }

  // Returns whether the same player has logged in again.
  bool restoreUnseenRewards() {
    const auto unread = std::exchange(unread_, {});
    if (unreadOf_ != whoPlays()) return false;
    for (const Ref<BasePoolDat>& one : unread) waiting_.add(one);
    return true;
  }

  bool isAsking() const {
    return anyWith(waiting_, [](auto& one) { return !one.isNews() && one.isOnShow(); });
  }

  bool shows(const DialogBehaviour& dialog) const {
    return bool(firstRow(waiting_, [&](auto& one) { return one.dialogMono.get() == &dialog; }));
  }

  void showNext() {
    if (isForHome_ && (Story::isStoryRunning() || UIUntils::isFamily() || isBusyInAScreen())) return;
    for (const Ref<BasePoolDat>& one : waiting_)
      if (one->isOnShow()) return;
    while (const Ref<BasePoolDat> next = firstRow(waiting_, canOpenNow)) {
      const ReplyScope apart;  // opens the pop-up even if a stale reply is being handled
      guarded("pop-up", [&] { next->open(); });
      if (next->dialogMono) return;
      // Drop a pop-up that can't be opened, because all others would wait behind it for ever.
      Log::write(Log::error, "a pop-up that can't be opened is left out");
      waiting_.remove(next);
    }
  }

 private:
  // The first one is open or opens next, unless canOpenNow() delays it.
  List<Ref<BasePoolDat>> waiting_;
  List<Ref<BasePoolDat>> unread_;  // rewards that the player hadn't seen when the game returned to the cover
  std::string unreadOf_;
  bool isForHome_;
};

PopUpQueue& popUps() {
  static auto* queue = new PopUpQueue(false);
  return *queue;
}
PopUpQueue& levelUps() {
  static auto* queue = new PopUpQueue(true);
  return *queue;
}

}  // namespace

void DialogPool::addDialog(const Ref<BasePoolDat>& dialog) { popUps().add(dialog); }
void DialogPool::removeDialog(const Ref<BasePoolDat>& dialog) { popUps().remove(dialog); }
void DialogPool::clearAll() { popUps().clear(true); }
void DialogPool::clearPool() { popUps().clear(false); }

// Banners, too, can name rewards, such as a guest's present that still lay on the floor.
static List<Ref<NotifyMessage_Data>>& unseenBanners() {
  static auto* banners = new List<Ref<NotifyMessage_Data>>;
  return *banners;
}

// What the tutorial gives isn't kept: the player gets it again when the lesson is repeated.
void DialogPool::keepUnseenRewards() {
  if (Story::isTutorialRunning()) return;
  popUps().keepUnseenRewards();
  levelUps().keepUnseenRewards();
  unseenBanners() = NotifyMessage::datas.copy();
}
void DialogPool::restoreUnseenRewards() {
  const bool isSamePlayer = popUps().restoreUnseenRewards();
  levelUps().restoreUnseenRewards();
  const auto banners = std::exchange(unseenBanners(), {});
  if (isSamePlayer) NotifyMessage::datas.addAll(banners);
}

void DialogPool::removeQuestions() { popUps().removeQuestions(); }
void DialogPool::removeTutorialPopUps() {
  popUps().keepUnasked();
  levelUps().keepUnasked();
}
void DialogPool::addUnasked(const std::function<void()>& opener) {
  const bool before = std::exchange(isOpeningUnasked, true);
  guarded("a pop-up that nobody asked for", opener);
  isOpeningUnasked = before;
}
void DialogPool::showRemainDialog() { popUps().showNext(); }
bool DialogPool::isAsking() { return popUps().isAsking(); }

void LevelUpPool::addDialog(const Ref<BasePoolDat>& dialog) { levelUps().add(dialog); }
void LevelUpPool::removeDialog(const Ref<BasePoolDat>& dialog) { levelUps().remove(dialog); }
void LevelUpPool::showRemainDialog() { levelUps().showNext(); }
void LevelUpPool::clearAll() { levelUps().clear(true); }
void LevelUpPool::clearPool() { levelUps().clear(false); }

bool isPopUp(const DialogBehaviour& dialog) { return popUps().shows(dialog) || levelUps().shows(dialog); }

}  // namespace game
