/*
 * Reports that no story, tutorial or lesson is running, and ignores calls to load or run scripts.
 * Its one visible effect is the notice for the story review.
 */
#include "api/story.h"

#include "restaurant/scene/map_layer.h"
#include "unbuilt/unwritten.h"

namespace game {

void UIHelp::showStaffStoryReview() { showUnwritten("Staff/StoryReview", "店员故事", "icon_date_book"); }

bool Story::isTutorialRunning() { return false; }
bool Story::isLessonRunning() { return false; }
bool Story::isFamilyLessonDue() { return false; }
bool Story::isTold() { return false; }
// Null, so a caller must check before it attaches a node.
Node* Story::dialogRoot() { return nullptr; }
void Story::jiaxieyi(int, bool) {}
void Story::loadluajq(const std::string&) {}
void Story::loadlua(const std::string&) {}
void Story::loadwenda(Ptr<People>) {}
void Story::responsecome(const Ref<Response>&) {}

// ---- script/map_lessons.cpp
void MapLayer::runscript() {}
void MapLayer::loadeduscript() {}
void MapLayer::loadeduscript2() {}
void MapLayer::jianxian() {}
// Gives 0 for whatever name is passed.
int MapLayer::getscritestep(const std::string& v) const { return 0; }
void MapLayer::keydownk() {}

}  // namespace game
