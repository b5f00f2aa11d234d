#include "script/story_review.h"

#include "api/story.h"
#include "common/installation.h"
#include "defs/rows/tasks.h"
#include "model/beans/tasks/goals.h"
#include "model/player/blocks/tasks.h"
#include "player/user_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

void UIHelp::showStaffStoryReview() { open<StoryReviewInteface>("Staff/StoryReview"); }

// ---- the screen

void StoryReviewInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  titleAdapter = node->child<GridAdapter>("LeftTitle/Grid");
  obj_Title = node->child("LeftItem");
  contentAdapter = node->child<GridAdapter>("Scroll View/Grid");
  obj_Content = node->child("Item");
  gridRect = node->child<Sprite>("LeftTitle/Rect");
  addCloseButton(620, 390);
}

void StoryReviewInteface::onStart() {
  const GridAdapter::Entries chapters = reachedChapters();
  titleAdapter->clear();
  titleAdapter->setListData(chapters, obj_Title.get(), GRID_TYPE_NONE, false);
  gridRect->node->setActive(!chapters.empty());
  if (chapters.empty())
    contentAdapter->setListData({}, obj_Content.get(), GRID_TYPE_NONE, false);
  else
    initContent(chapters[0].as<StoryTitleItem_Data>());
  titleAdapter->toStart();
}

GridAdapter::Entries StoryReviewInteface::reachedChapters() {
  GridAdapter::Entries chapters;
  const auto mainline = UserBean::own() ? UserBean::own()->gameData->taskBlock->getMainline() : nullptr;
  if (!mainline) return chapters;
  const int lastDone = mainline->templateId - (mainline->isNotFinish() ? 1 : 0);
  for (const auto& row : Task_Story_Chapter::datas) {
    const auto chapter = make<StoryTitleItem_Data>();
    chapter->storyId = row->ID;
    for (const int id : row->ids)
      if (PellixStatic::isSarftVerstion || Task_StoryDef::datas[id]->ThreadID <= lastDone) chapter->ids.add(id);
    chapter->callObj = [this](const Ref<Record>& chosen) { initContent(chosen.as<StoryTitleItem_Data>()); };
    if (!chapter->ids.empty()) chapters.add(chapter);
  }
  return chapters;
}

void StoryReviewInteface::initContent(const Ref<StoryTitleItem_Data>& chapter) {
  gridRect->node->setPosition(chapter->data_Object->position() + titleAdapter->node->position());
  const auto scenes = entriesHolding(chapter->ids, &StoryContentItem_Data::storyId);
  contentAdapter->clear();
  contentAdapter->setListData(scenes, obj_Content.get(), GRID_TYPE_NONE, false);
}

// ---- a chapter

void StoryTitleItem::onCreate() {
  label_Title = node->child<Label>("Label");
  player = node->child<UIDovPlayer>("player");
  touch(node.get()).click.add(this, &StoryTitleItem::onEvent_Click);
}

void StoryTitleItem::onStart() {
  constexpr int style = 7, size = 26;
  GridItem::onStart();
  UIUntils::setLabelEffect(label_Title.get(), style, size);
}

void StoryTitleItem::initItem(const Ref<GridItem_Data>& data) {
  constexpr int iconDepth = 100;
  temp = data.as<StoryTitleItem_Data>();
  callObj = temp->callObj;
  def = Task_Story_Chapter::datas[temp->storyId];
  label_Title->setText(def->Name + "   " + def->Desc);
  UIUntils::initPlayerNode(player, "Icon_Story", 0, def->monitorID);
  player->setDepth(iconDepth);
}

// ---- a scene

void StoryContentItem::onCreate() {
  label_content = node->child<Label>("Label");
  PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::NEW, "回顾", 241, 5,
                          [this](Node*) { Story::loadluajq(bean->Script); });
}

void StoryContentItem::initItem(const Ref<GridItem_Data>& data) {
  bean = Task_StoryDef::datas[data.as<StoryContentItem_Data>()->storyId];
  label_content->setText(bean->Desc);
}

}  // namespace game
