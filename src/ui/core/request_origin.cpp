#include "ui/core/request_origin.h"

#include "api/restaurant.h"
#include "api/story.h"
#include "common/loom.h"
#include "ui/blocks/dialogs/dialog_pool.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_loading.h"

namespace game {

static bool isListening() { return Story::isStoryRunning() || Story::isLessonRunning(); }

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
  bool answersQuestion = false;  // the request follows from the answer to a question that is still open
  bool isRearranged = false;
  // The busy sign that covered the screen when the request was sent. Empty once it has closed.
  const Ptr<UILoading> sign = UILoading::instance;

  void look() {
    answersQuestion = DialogPool::isAsking();
    isRearranged = RestaurantScene::isBeingRearranged();
    window = topWindow();
    isWindow = bool(window);
    if (isWindow) openedAt = window->openedAt;
  }
  // Beneath the sign the player can't open or close a window, but some open by themselves.
  bool isLeft() const {
    if (sign) return false;
    if (isWindow != bool(window) || topWindow() != window.get()) return true;
    return isWindow && window->openedAt != openedAt;
  }
};

// A tap often also opens or closes a window. So the place is read once more after the tap has been handled.
RequestOrigin::RequestOrigin()
    : followsStaleReply_(ReplyScope::isStale()), isPartOfLesson_(isListening()), place_(std::make_shared<Place>()) {
  place_->look();
  Loom::QueueOnMainThread([place = place_] { place->look(); });
}

// If a lesson made the player send the request, the reply doesn't become stale by waiting, however late it is.
bool RequestOrigin::isStale() const {
  constexpr int64_t longestPatience = 30'000;  // longer than any busy sign is shown
  if (followsStaleReply_ || departure_ != departures || place_->isLeft()) return true;
  if (RestaurantScene::isBeingRearranged() != place_->isRearranged || RestaurantScene::isGirlLifted()) return true;
  if (isPartOfLesson_) return false;
  const bool hasOtherQuestion = DialogPool::isAsking() && !place_->answersQuestion;
  return isListening() || hasOtherQuestion || Clock::now() - time_ > longestPatience;
}

// ---- while a reply is handled

ReplyScope::ReplyScope(const RequestOrigin& origin) : isStale_(origin.isStale()) { current = this; }
ReplyScope::ReplyScope() { current = this; }
ReplyScope::~ReplyScope() { current = outer_; }

}  // namespace game
