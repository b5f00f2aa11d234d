#include "api/story.h"

#include "unbuilt/unwritten.h"

namespace game {

void UIHelp::showStaffStoryReview() { showUnwritten("Staff/StoryReview", "店员故事", "icon_date_book"); }

bool Story::isTutorialRunning() { return false; }
bool Story::isLessonRunning() { return false; }
bool Story::isFamilyLessonDue() { return false; }
bool Story::isTold() { return false; }
Node* Story::dialogRoot() { return nullptr; }
void Story::responsecome(const Ref<Response>&) {}

}  // namespace game
