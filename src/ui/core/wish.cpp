#include "ui/core/wish.h"

#include <algorithm>

#include "api/restaurant.h"
#include "api/story.h"
#include "ui/core/ui_help.h"

namespace game {

static bool isListening() { return Story::isTold() || Story::isLessonRunning(); }

// Those that hide the scene.
static std::vector<Ptr<DialogBehaviour>> fullScreens() {
  std::vector<Ptr<DialogBehaviour>> open;
  for (const Ptr<DialogBehaviour>& dialog : UIHelp::getNotifyArray())
    if (dialog && dialog->isFullState() && dialog->stage == DialogBehaviour::Stage::open) open.push_back(dialog);
  return open;
}

Wish::Wish() : isPartOfLesson_(isListening()), screens_(fullScreens()) {}

bool Wish::isOutdated() const {
  const auto isNew = [&](const Ptr<DialogBehaviour>& screen) { return std::ranges::count(screens_, screen) == 0; };
  const bool isElsewhere = departure_ != departures || std::ranges::any_of(fullScreens(), isNew);
  const bool isBusy = RestaurantScene::isBeingRearranged() || (isListening() && !isPartOfLesson_);
  return isElsewhere || isBusy;
}

}  // namespace game
