#include "staff/cards/staff_story_node.h"

#include "api/staff_room.h"
#include "api/story.h"
#include "defs/reward_bean.h"
#include "defs/rows/stories.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "model/girls/girl_care.h"
#include "player/user_bean.h"
#include "text/names/staff.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

// ---- one story

void StaffStoryNodeItem::initWidget() {
  obj_New = node->child("New");
  obj_Lock = node->child("Lock");
  texBg = node->child<Picture>("BG");
  label_Title = node->child<Label>("Title");
  shade = node->child<Sprite>("Shade");
  touch(node.get()).click.set(this, &StaffStoryNodeItem::onEvent_Click);
}

void StaffStoryNodeItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<StaffStoryNodeItem_Data>();
  refreshState();
}

void StaffStoryNodeItem::refreshState() {
  const StaffStoryLockBean& story = *temp->bean;
  obj_Lock->setActive(story.lockflag);
  obj_New->setActive(!story.lockflag && !story.lookoverflag);
  placeTitle(story.lockflag);
  if (story.lockflag)
    return label_Title->setText(story.lockbyunlockscript ? textOf(RoomText::needsEarlierStory) : story.def->UnlockDesc);
  texBg->setTexture(StaffRoom::storyPicture(story.def->banner));
  label_Title->setText(story.def->Name);
}

// A story's name leaves the girl in the picture free. What unlocks a story has no picture beside it, and may be long.
void StaffStoryNodeItem::placeTitle(bool isLocked) {
  constexpr int widthBesideHer = 250, wholeWidth = 330, margins = 20, y = -28;
  const Vec3 place(isLocked ? 0 : -42, y);
  shade->setWidth(isLocked ? wholeWidth : widthBesideHer);
  label_Title->setWidth(shade->width() - margins);
  for (Node* part : {shade->node.get(), label_Title->node.get()}) part->setPosition(place);
}

void StaffStoryNodeItem::onEvent_Click(Node*) {
  constexpr int kFieldsOfAReward = 3;
  const Ref<StaffStoryLockBean> story = temp->bean;
  if (story->lockflag) return;
  Story::loadluasjjq(story->def->Script, make<RewardBean>(story->def->Rewards, kFieldsOfAReward), story);
}

// ---- the list

static bool hasRoom() {
  constexpr int kNeeded = 130;
  return AdaptiveScreen::isFixWidth() && AdaptiveUI::pixel_OffsetY > kNeeded;
}

StaffStoryNode* StaffStoryNode::addTo(Node* screen, int x, int y) {
  return hasRoom() ? PrefabLoader::add<StaffStoryNode>(screen, "Staff/StaffStoryNode", x, y) : nullptr;
}

StaffStoryNode* StaffStoryNode::addAcross(Node* screen) {
  constexpr int kHalfHeight = 82, kMargin = 12;
  const int y = kHalfHeight + kMargin - AdaptiveUI::UIScreenHeight / 2;
  return hasRoom() ? PrefabLoader::add<StaffStoryNode>(screen, "Staff/StaffStoryRow", 0, y) : nullptr;
}

void StaffStoryNode::onCreate() {
  storyGrid = node->child<GridAdapter>("Scroll View/Grid");
  storyItem = node->child("Item");
  storyItem->setActive(false);
}

void StaffStoryNode::setInfo(const Ref<StaffBean>& girl) {
  staffBean = girl;
  initList();
}

static List<Ref<StaffStoryLockBean>> storiesOf(const StaffBean& girl) {
  return rowsWith(UserBean::own()->girls.staffstoryList,
                  [&](auto& story) { return story.def->StaffId == girl.getId(); });
}

void StaffStoryNode::initList() {
  GridAdapter::Entries entries;
  for (const Ref<StaffStoryLockBean>& story : storiesOf(*staffBean)) {
    const auto entry = make<StaffStoryNodeItem_Data>();
    entry->id = entries.size();
    entry->bean = story;
    entries.add(entry);
  }
  refill(*storyGrid, entries, storyItem);
  storyGrid->resetPosition();
}

// ---- stories of girls who have no room

bool hasNewStoryHere(const Ref<StaffBean>& girl) {
  return !Story::isTutorialRunning() && !hasWardrobe(*girl) && UserBean::own()->girls.getNewStaffStory(girl);
}

void StoriesButton::onCreate() {
  touch(node.get()).click.add(this, [this](Node*) {
    if (auto* dialog = UIHelp::open<StaffStoriesDialog>("Staff/StaffStories")) dialog->setInfo(staffBean);
  });
  SoundEventer::add_But_ClickSound(node.get());
}

void StoriesButton::setInfo(const Ref<StaffBean>& girl) {
  staffBean = girl;
  node->setActive(!hasRoom() && !hasWardrobe(*girl) && !storiesOf(*girl).empty());
}

void StoriesButton::onFrame() { node->child("New")->setActive(hasNewStoryHere(staffBean)); }

void StaffStoriesDialog::onCreate() { addCloseButton(390, 180); }

void StaffStoriesDialog::setInfo(const Ref<StaffBean>& girl) {
  node->child<Label>("Frame/Title")->setText(girl->getName() + "的剧情");
  stories->setInfo(girl);
}

}  // namespace game
