#include "ui/core/request_origin.h"

#include "api/restaurant.h"
#include "api/story.h"
#include "common/loom.h"
#include "engine/core/log.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/core/ui_help.h"

namespace game {

static bool isListening() { return Story::isTold() || Story::isLessonRunning(); }

DialogBehaviour* topWindow() {
  DialogBehaviour* highest = nullptr;
  for (const Ptr<DialogBehaviour>& dialog : UIHelp::getNotifyArray()) {
    const bool isOpen = dialog && dialog->stage == DialogBehaviour::Stage::open && !dialog->isPassing;
    if (isOpen && !isPopUp(*dialog)) highest = dialog.get();
  }
  return highest;
}

struct RequestOrigin::Place {
  bool isWindow = false;  // false: the player is in the scene, without a window
  Ptr<DialogBehaviour> window;
  int64_t openedAt = 0;
  bool isAsked = false;  // the request follows from the answer to a question that is still open

  void look() {
    isAsked = DialogPool::isAsking();
    window = topWindow();
    isWindow = bool(window);
    if (isWindow) openedAt = window->openedAt;
  }
  bool isLeft() const {
    if (isWindow != bool(window) || topWindow() != window.get()) return true;
    return isWindow && window->openedAt != openedAt;
  }
};

// Many a tap also opens or closes a window, so the place is looked at again once that is done.
RequestOrigin::RequestOrigin() : isPartOfLesson_(isListening()), place_(std::make_shared<Place>()) {
  place_->look();
  Loom::QueueOnMainThread([place = place_] { place->look(); });
}

bool RequestOrigin::hasMovedOn() const { return departure_ != departures || place_->isLeft(); }

// A lesson that had the player ask waits for the reply, however long it takes.
bool RequestOrigin::isStale() const {
  constexpr int64_t longestPatience = 30'000;  // longer than any busy sign is shown
  const bool isGivenUp = !isPartOfLesson_ && Clock::now() - time_ > longestPatience;
  const bool isAtWork = RestaurantScene::isBeingRearranged() || RestaurantScene::isGirlLifted();
  const bool isAskedAnew = DialogPool::isAsking() && !place_->isAsked;
  const bool isBusy = isAtWork || (!isPartOfLesson_ && (isListening() || isAskedAnew));
  return isGivenUp || isBusy || hasMovedOn();
}

// ---- while a reply is handled

ReplyScope::ReplyScope(const RequestOrigin& origin) : isStale_(origin.isStale()), hasMovedOn_(origin.hasMovedOn()) {
  current = this;
}
ReplyScope::ReplyScope() { current = this; }
ReplyScope::~ReplyScope() { current = outer_; }

void ReplyScope::needFreshReply() {
  if (!isCallback || !isStale()) return;
  Log::write(Log::normal, "the reply is stale: no window opens, for the player has moved on");
  throw Stale("stale reply");
}

}  // namespace game
