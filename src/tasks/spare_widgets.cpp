#include "tasks/spare_widgets.h"

#include <cmath>
#include <numbers>

#include "device/sound_eventer.h"
#include "engine/core/log.h"
#include "engine/scene/clock.h"
#include "engine/template/template.h"
#include "text/names/goals.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- rows

void TaskChild_OtherItem1::onCreate() {
  for (const auto& title : {label_Title, label_LockDescTitle}) UIUntils::setLabelEffect(title.get(), 6);
  for (const auto& words : {label_Desc, label_LockDesc}) UIUntils::setLabelEffect(words.get(), 7);
  UIUntils::setLabelEffect(obj_Revice->child<Label>("Label"), 2);
  items = {unlocknode->child<ItemRewardItem>("Item0")};
  items.first()->node->setActive(false);
  touch(obj_Revice.get()).click.add(this, &TaskChild_OtherItem1::onEvent_but_getReward);
}

void TaskChild_OtherItem1::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<TaskOtherItem_Data1>();
  staffDef = entry->taskDef_staff;
  staffBean = entry->staffBean;
  isStaffTaskLock = getlock();
  label_Title->setText(staffDef->Desc);
  locknode->setActive(isStaffTaskLock);
  unlocknode->setActive(!isStaffTaskLock);
  if (isStaffTaskLock) return;
  for (int i = 0; i < items.size(); ++i) {
    items[i]->node->setActive(i < staffDef->rewardList.size());
    if (i < staffDef->rewardList.size()) items[i]->setRewardBean(staffDef->rewardList[i]);
  }
}

void TaskChild_OtherItem1::onEvent_but_getReward(Node*) {
  if (isStaffTaskLock) Log::write(Log::normal, "没有标记成未解锁的店员任务");
}

void TaskItem::onCreate() {
  touch(node->child("ImFinish")).click.add(this, &TaskItem::onEvent_but_IMFinish);
  touch(node->child("Look")).click.add(this, &TaskItem::onEvent_but_Look);
  for (const char* button : {"ImFinish", "Look"}) SoundEventer::add_But_ClickSound(node->child(button));
}

void TaskItem::onStart() {
  static constexpr std::pair<const char*, int> styles[] = {
      {"tip/Title", 7}, {"bgBar/Panel/labelProgress", 9}, {"ImFinish/Label", 15}, {"Look/Label", 2}};
  for (const auto& [path, style] : styles) UIUntils::setLabelEffect(node->child<Label>(path), style);
}

void TaskItem::onEvent_but_IMFinish(Node*) { UIHelp::showToast(textOf(TaskText::isLocked)); }

void AchieveTip::setInfo() {
  auto* label = addChild(scrollView->node.get(), "Label")->add<Label>();
  label->setPivot(Pivot::topLeft);
  label->setFit(LabelFit::growHeight);
  label->setWidth(336);
  label->setText("[8e5e6c]");
  label->node->add<Collider>()->size = {float(label->width()), float(label->height()), 0};
  scrollView->reset();
}

// ---- the ring

void RollProgress::onCreate() {
  panel_Lock = node->child("Lock");
  sprite_ProgressGB = node->child<Sprite>("IconProgressBG");
  sprite_Progress = node->child<Sprite>("IconProgress");
  pointSprite = node->child<Sprite>("Point");
  paintNode = addChild(node.get(), templateNode("Prefabs/vpaintnode"))->get<PaintNode>();
}

void RollProgress::setBeanDef(const Ref<MissionBean>& mission) {
  bean = mission;
  paintNode->setdepth(15);
}

void RollProgress::setProgress(float value, float targetValue) {
  showProgress = true;
  targetProgress = targetValue / 100;
  sprite_Progress->setAmount(value / 100);
  startTime = float(Clock::time());
}

void RollProgress::onFrame() {
  constexpr float radius = 50, speed = 0.05f, degree = std::numbers::pi_v<float> / 180;
  if (!showProgress) return;
  const float step = std::clamp((float(Clock::time()) - startTime) * speed, 0.0f, 1.0f);
  const float fill = std::lerp(sprite_Progress->amount(), targetProgress, step);
  const float angle = float(90 - toInt(fill * 360)) * degree;
  sprite_Progress->setAmount(fill);
  pointSprite->node->setPosition({radius * std::cos(angle), radius * std::sin(angle), 0});
  showProgress = fill != targetProgress;
}

}  // namespace game
