#include "ui/core/wish.h"

#include "api/restaurant.h"
#include "api/story.h"
#include "common/loom.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/core/ui_help.h"

namespace game {

static bool isListening() { return Story::isTold() || Story::isLessonRunning(); }

DialogBehaviour* windowBeforeHim() {
  DialogBehaviour* highest = nullptr;
  for (const Ptr<DialogBehaviour>& dialog : UIHelp::getNotifyArray()) {
    const bool isOpen = dialog && dialog->stage == DialogBehaviour::Stage::open && !dialog->isPassing;
    if (isOpen && !isPopUp(*dialog)) highest = dialog.get();
  }
  return highest;
}

struct Wish::Place {
  bool isWindow = false;  // else the scene
  Ptr<DialogBehaviour> window;
  int64_t openedAt = 0;
  bool isAsked = false;  // by the very question whose answer is the wish

  void look() {
    isAsked = DialogPool::isAsking();
    window = windowBeforeHim();
    isWindow = bool(window);
    if (isWindow) openedAt = window->openedAt;
  }
  bool isLeft() const {
    if (isWindow != bool(window) || windowBeforeHim() != window.get()) return true;
    return isWindow && window->openedAt != openedAt;
  }
};

// Many a tap also opens or closes a window: so one looks again when that is done.
Wish::Wish() : isPartOfLesson_(isListening()), place_(std::make_shared<Place>()) {
  place_->look();
  Loom::QueueOnMainThread([place = place_] { place->look(); });
}

bool Wish::hasMovedOn() const { return departure_ != departures || place_->isLeft(); }

// A slow link only tells him to wait, and so he may. The lesson that had him ask surely is.
bool Wish::isOutdated() const {
  constexpr int64_t longestPatience = 30'000;  // of any busy sign
  const bool isGivenUp = !isPartOfLesson_ && Clock::now() - time_ > longestPatience;
  const bool isAtWork = RestaurantScene::isBeingRearranged() || RestaurantScene::isGirlLifted();
  const bool isAskedAnew = DialogPool::isAsking() && !place_->isAsked;
  const bool isBusy = isAtWork || (!isPartOfLesson_ && (isListening() || isAskedAnew));
  return isGivenUp || isBusy || hasMovedOn();
}

}  // namespace game
