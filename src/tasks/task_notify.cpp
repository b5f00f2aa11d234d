/*
 * Shows queued task notices one after another on a single widget. Tasks::addNotify puts a notice
 * in the static queue, and checkShowNotify takes out the oldest one when the widget is free. The
 * node's active flag marks the widget as busy: showNotify sets it, two fades run, and endNotify
 * clears it and asks the queue again.
 */
#include "tasks/task_notify.h"

#include "api/main_screen.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/pellix_static.h"
#include "engine/core/log.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/sight.h"

namespace game {

void Tasks::addNotify(const Ref<TaskNotify_Data>& data) { TaskNotify::addNotify(data); }
void Tasks::clearNotify() { TaskNotify::clearNotify(); }

void TaskNotify::addNotify(const Ref<TaskNotify_Data>& data) {
  if (!MainScreen::exists() || !MainScreen::isLoadFinished()) return;
  datas.add(data);
  checkShowNotify();
}

void TaskNotify::checkShowNotify() {
  if (datas.empty()) return;
  // Without a widget, or while a notice is still showing, the entry stays queued. endNotify comes
  // back here, so nothing has to poll.
  if (!instance || instance->node->active()) return Log::write(Log::normal, "排队 显示");
  const Ref<TaskNotify_Data> next = datas.first();
  datas.removeAt(0);
  instance->showNotify(next);
}

void TaskNotify::onCreate() {
  instance = this;
  widget = node->get<Widget>();
  node->ensure<PassingNotice>();
  tweenAlpha = node->ensure<AlphaTween>();
  tweenAlpha->whileHidden = true;  // also behind a full screen; otherwise the queue would only grow
  obj_Finish = node->child("Finish");
  obj_New = node->child("New");
  label_Progress = node->child<Label>("Label_Progress");
  iconMain = node->child("Label_Progress/Sprite0");
  iconBranch = node->child("Label_Progress/Sprite1");
  iconDeliy = node->child("Label_Progress/Sprite2");
  iconPlayer = PrefabLoader::addUIDovPlayer(label_Progress->node.get(), false);
  iconPlayer->setShowRectLimit(40);
  iconPlayer->node->setPosition(iconMain->position());
  iconPlayer->setDepth(200);
  // An inactive node means a free widget, so the first checkShowNotify can take a notice.
  node->setActive(false);
}

void TaskNotify::showNotify(const Ref<TaskNotify_Data>& shown) {
  constexpr float stays = 2;
  node->setActive(true);
  data = shown;
  // With a goal the count is capped: 7 of 5 reads "5/5". With a goal of 0, the same 7 reads "x7".
  label_Progress->setText(data->goal
                              ? std::to_string(std::min(data->showNum, data->goal)) + "/" + std::to_string(data->goal)
                              : "x" + std::to_string(data->showNum));
  if (data->notifyType >= TaskNotify_Data::TYPE_PROGRESS && data->notifyType <= TaskNotify_Data::TYPE_NEW) {
    label_Progress->node->setActive(data->notifyType == TaskNotify_Data::TYPE_PROGRESS);
    obj_Finish->setActive(data->notifyType == TaskNotify_Data::TYPE_FINISH);
    obj_New->setActive(data->notifyType == TaskNotify_Data::TYPE_NEW);
  }
  showWhoseTask();
  // The fade out is set up when the fade in has finished, because both use the same tween.
  fade(0, 1, 0, [this] { fade(1, 0, stays, [this] { endNotify(); }); });
}

void TaskNotify::showWhoseTask() {
  using namespace PellixStatic;
  const int kind = data->taskType;
  // These kinds leave before any icon is touched, so the icons stay as the last notice set them.
  if (kind < TYPE_MAIN || kind == TYPE_FAMILY || kind > TYPE_CUSTOMER) return;
  iconMain->setActive(kind == TYPE_MAIN);
  iconBranch->setActive(kind == TYPE_FEEDER);
  iconDeliy->setActive(kind == TYPE_DAILY);
  iconPlayer->node->setActive(kind == TYPE_ROLE || kind == TYPE_CUSTOMER);
  if (kind == TYPE_ROLE) UIUntils::initPlayerNode(iconPlayer, Statics::TYPE_STAFF, data->StaffId);
  if (kind == TYPE_CUSTOMER) UIUntils::initPlayerNode(iconPlayer, "Icon_Customer", 0, data->CustomerId);
}

void TaskNotify::fade(float from, float to, float delay, std::function<void()> then) {
  tweenAlpha->from = from;
  tweenAlpha->to = to;
  tweenAlpha->delay = delay;
  tweenAlpha->duration = 0.5f;
  tweenAlpha->finished.set(this, std::move(then));
  tweenAlpha->reset();
  tweenAlpha->play();
}

void TaskNotify::endNotify() {
  // This comes first: checkShowNotify takes an active node as busy and would leave the next notice
  // waiting.
  node->setActive(false);
  checkShowNotify();
}

}  // namespace game
