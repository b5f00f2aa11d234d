/*
 * Fills the icons for the kinds of task and passes a tap on to the task window, which then changes
 * its page. Girls and guests are shown by a head and their name from the tables, other kinds by a
 * given picture. The id must be stored before the kind is set, because setting the kind looks up
 * the person by that id. The two icons differ in how they use a picture: one copies its sprite,
 * the other takes over its node.
 */
#include "tasks/window/task_icons.h"

#include "api/story.h"
#include "api/tasks.h"
#include "defs/rows/staff.h"
#include "defs/rows/stories.h"
#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "tasks/window/task_window.h"
#include "text/lan.h"
#include "text/names/goals.h"
#include "ui/blocks/resources/platform_tools.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

using PellixStatic::TYPE_MAIN, PellixStatic::TYPE_ROLE, PellixStatic::TYPE_DAILY, PellixStatic::TYPE_FEEDER,
    PellixStatic::TYPE_CUSTOMER;

void TaskKindRow::onEvent_Click(Node*) {
  // The window changes its page in a coroutine that runs on this row. Without a window the tap
  // does nothing.
  if (TaskInteface* window = TaskInteface::getInstance()) start(this, window->updataTaskItem(taskType, taskiId));
}

void TaskKindRow::showHead(const std::string& heads, int size, Vec3 place, int depth) {
  // The head is made once and keeps its first person, so a row must not be given another girl or
  // guest later.
  if (iconPlayer) return;
  iconPlayer = PrefabLoader::addUIDovPlayer(node.get(), false);
  iconPlayer->setShowRectLimit(size);
  UIUntils::initPlayerNode(iconPlayer, heads, 0, taskiId);
  iconPlayer->node->setPosition(place);
  iconPlayer->setDepth(depth);
}

// ---- the icon in the task window

void TaskKindIcon::initWidget() {
  label_Title = node->child<Label>("Label");
  obj_TipFlag = node->child<TipPoint>("TipPoint");
  obj_UnSelect = node->child<Sprite>("UnSelect");
  obj_Select = node->child<Sprite>("Select");
  sprite_Arrow = node->child<Sprite>("Select/Sprite");
  spriteIcon = node->child<Sprite>("Icon");
}

void TaskKindIcon::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<TaskKindIcon_Data>();
  taskiId = temp->extraInt0;
  const bool hasFace = temp->extraInt1 == TYPE_ROLE || temp->extraInt1 == TYPE_CUSTOMER;
  // A person's head takes the place of the picture, which is hidden and needs no sprite in the
  // data.
  spriteIcon->node->setActive(!hasFace);
  if (!hasFace) setIcon(temp->icon.get());
  setTaskType(temp->extraInt1);
  // The kind has to be known by now, because setSelected chooses the sprites by it.
  setSelected(false);
}

void TaskKindIcon::setIcon(Sprite* picture) {
  icon = picture;
  // Only the sprite is copied into the row's own picture; the given one stays where it is.
  spriteIcon->setSprite(icon->sprite());
  spriteIcon->pixelPerfect();
}

void TaskKindIcon::setTaskType(int kind) {
  const auto showPerson = [this](const std::string& name, const char* heads) {
    label_Title->setText(name);
    showHead(heads, 100, {-18.5f, 0, 0}, 303);
  };
  taskType = kind;
  // A kind that isn't listed keeps the title it had.
  switch (kind) {
    case TYPE_MAIN: return label_Title->setText(textOf(TaskText::mainLine));
    case TYPE_DAILY: return label_Title->setText(textOf(TaskText::dailies));
    case TYPE_FEEDER: return label_Title->setText(textOf(TaskText::sideLine));
    case TYPE_ROLE: return showPerson(Story::replacestaffname(StaffDef::datas[taskiId]->Name), "Icon_Staff");
    case TYPE_CUSTOMER: return showPerson(Staff_CustomerDef::datas[taskiId]->StaffName, "Icon_Customer");
  }
}

void TaskKindIcon::setSelected(bool selected) {
  // Guests have their own set of sprites, for example "task_selected2" instead of "task_selected".
  const std::string ofAGuest = taskType == TYPE_CUSTOMER ? "2" : "";
  obj_Select->node->setActive(selected);
  obj_UnSelect->node->setActive(!selected);
  obj_Select->setSprite("task_selected" + ofAGuest);
  obj_UnSelect->setSprite("task_unselected" + ofAGuest);
  sprite_Arrow->setSprite("task_selectedArrow" + ofAGuest);
}

// ---- the icon with a lock

static constexpr int kLockedIconDepth = 101;
// Shared by the picture and the head, so that both sit at the same spot of the row.
static const Vec3 kLockedIconPlace{0, -6, 0};

void Tasks::setIcon(TaskIconItem* item, Sprite* icon) { item->setIcon(icon); }

void TaskIconItem::onCreate() {
  panel_Lock = node->child<Sprite>("Lock");
  label_Lock = node->child<Label>("Lock/Label");
  bg = node->child("BG");
  bg_Select = node->child("BG_Select");
  label_Title = node->child<Label>("Label");
  obj_TipFlag = node->child("TipFlag");
  panel_Lock->node->setActive(false);
  setShowTip(false);
  setSelected(false);
  touch(node.get()).click.add(this, &TaskIconItem::onEvent_Click);
  touch(node.get()).press.add(this, [](Node*, bool down) {
    // The press event also reports the release, which stays silent.
    if (down) SoundEventer::play_Tab();
  });
}

void TaskIconItem::onStart() {
  GridItem::onStart();
  UIUntils::setLabelEffect(label_Title.get(), 22, 24);
  UIUntils::setLabelEffect(label_Lock.get(), 27, 22);
}

void TaskIconItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<TaskIconItem_Data>();
  taskiId = entry->taskID;
  // A girl has no picture here: setTaskType gives her a head instead.
  if (entry->taskType != TYPE_ROLE) setIcon(entry->icon.get());
  setTaskType(entry->taskType);
}

void TaskIconItem::setIcon(Sprite* picture) {
  icon = picture;
  // The position is set after the move, because it is meant relative to the row.
  PlatformTools::setPresent(node.get(), icon->node.get())->setPosition(kLockedIconPlace);
  icon->setDepth(kLockedIconDepth);
}

void TaskIconItem::setTaskType(int kind) {
  taskType = kind;
  if (kind == TYPE_MAIN) label_Title->setText(textOf(TaskText::mainLine));
  if (kind == TYPE_DAILY) label_Title->setText(textOf(TaskText::dailies));
  // The steps below are for girls. Guests get neither a name nor a head in this icon.
  if (kind != TYPE_ROLE) return;
  label_Title->setText(StaffDef::datas[taskiId]->Name);
  showHead("Icon_Staff", 90, kLockedIconPlace, kLockedIconDepth);
}

void TaskIconItem::setSelected(bool selected) {
  bg_Select->setActive(selected);
  bg->setActive(!selected);
}

void TaskIconItem::uiUpdate() {
  // Only the main line can be locked. This is asked again at each update, so the lock goes away as
  // soon as the player reaches the level.
  const bool isLocked = taskType == TYPE_MAIN && !UserBean::own()->isThreadTaskUnlock();
  panel_Lock->node->setActive(isLocked);
  if (isLocked) label_Lock->setText(UIUntils::levelText(UserBean::own()->getThreadTaskUnlockLv()) + Lan::but_unlock);
}

bool TaskIconItem::canGetReward() const {
  const GameDataTaskBlock& block = GoalScreens::ownTasks();
  if (taskType == TYPE_MAIN) Log::write(Log::error, "the main line is claimed on its page");
  const auto commission = taskType == TYPE_ROLE ? block.getClaimStaffTaskbyId(taskiId) : nullptr;
  // The main line ends here with false, as does a girl without a commission that can be claimed.
  if (!commission && taskType != TYPE_DAILY) return false;
  const auto& tasks = commission ? commission->tasks : block.dailies;
  // The check for an empty list is needed because a test of all tasks would succeed when there are
  // none.
  return !tasks.empty() && allWith(tasks, [](auto& task) { return task.isFinish(); });
}

}  // namespace game
