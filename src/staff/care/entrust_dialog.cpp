#include "staff/care/entrust_dialog.h"

#include "api/staff.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "text/names/goals.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_item_count.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

void UIHelp::showStaffEntrust(const Ref<PomTaskStaff>& taskStaff) {
  if (!taskStaff) return Log::write(Log::error, "showStaffEntrust传入了null的数据结构");
  if (auto* dialog = open<StaffEntrustDialog>("Staff/StaffEntrustDialog")) dialog->setEstustBean(taskStaff);
}

void StaffEntrustDialog::onCreate() {
  setShowAnim(true);
  setClickOutZoneClose(false);
  content_ = node->child<Label>("Content");
  favour_ = node->child<Label>("Favor/Label");
  rewards_ = node->child<GridAdapter>("Scroll View/Grid");
  PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::PAPER, "拒绝", -116, -173,
                          [this](Node* obj) { onEvent_Refuse(obj); });
  PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, "接受", 116, -173,
                          [this](Node* obj) { onEvent_Accept(obj); });
}

static std::string commissionText(const PomTaskStaff& commission) {
  std::string lines;
  for (int i = 0; i < commission.tasks.size(); ++i)
    lines += std::to_string(i + 1) + "、" + Task_StaffsDef::datas[commission.tasks[i]->templateId]->Desc + "\n";
  return commission.staffId < 0 ? lines : replaced(lines, "[#1]", StaffDef::datas[commission.staffId]->Name);
}

void StaffEntrustDialog::setEstustBean(const Ref<PomTaskStaff>& commission) {
  taskStaff = commission;
  content_->setText(commissionText(*commission));
  favour_->setText(textOf(TaskText::favourPlus) + std::to_string(commission->getFavor()));
  const auto cells = entriesHolding(commission->getAllRewards(), &RewardItem_Count_Data::bean);
  refill(*rewards_, cells, PrefabLoader::getPrefab("Tip/RewardItem_Count"));
}

void StaffEntrustDialog::onEvent_Accept(Node*) {
  UIHelp::removeNotification(this);
  NetSender::entrust_Revise(taskStaff);
}

void StaffEntrustDialog::onEvent_Refuse(Node*) {
  UIHelp::removeNotification(this);
  NetSender::entrust_Refuse(taskStaff);
}

}  // namespace game
