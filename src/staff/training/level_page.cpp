#include "staff/training/level_page.h"

#include "api/feedback.h"
#include "api/help.h"
#include "api/training.h"
#include "defs/rules/formulas.h"
#include "model/girls/growth.h"
#include "player/user_bean.h"
#include "staff/training/material_add_item.h"
#include "staff/training/spare_materials.h"
#include "staff/training/train_instance.h"
#include "text/names/staff.h"

namespace game {

void Train_4LevelUp::onCreate() {
  constexpr int kHelp = 2;
  preparePage(kHelp);
  prepareSlots([this](Node* obj) { onEvent_AutoAdd(obj); }, [this](Node* obj) { onEvent_Confirm(obj); });
  for (int i = 0; i < kSlots; ++i) listItem[i]->node->get<Train_MaterialAddItem>()->setLevelUp(this, i);
  staffProperty1 = node->child<StaffProperty>("Top");
  label_coinsValue = obj_Bot->child<Label>("Coins/Label");
}

void Train_4LevelUp::setStaffBean(const Ref<StaffBean>& staff) {
  setGirl(staff);
  label_LvLimit->node->setActive(false);
  obj_Exps->setActive(true);
  obj_Bot->setActive(true);
  dropWhatCannotBeSpent();
  refreshNeedCoins();
}

// ---- costs and gains

void Train_4LevelUp::refreshNeedCoins() {
  const Growth::Gain gain = gainFrom(chosenItems());
  totleExp = gain.exp;
  needCoins = FormulaHandle::expBook2Coins(totleExp);
  label_coinsValue->setText(std::to_string(needCoins));
  staffProperty1->setPowerShow(gain.cook, gain.speed, gain.charm);
  showLevelToCome();
}

void Train_4LevelUp::showLevelToCome() {
  constexpr float kNearlyFull = 0.99f;
  const int now = staffBean->getLevel(), limit = staffBean->getLevelLimit();
  const int exp = staffBean->getExp() + totleExp;
  const int level = totleExp < 1 ? now : std::min(FormulaHandle::getLevel(exp), limit);
  const float lastBar = level < limit ? float(staffBean->bean->getLevelPercent(exp)) / 100 : kNearlyFull;
  TrainInstance::instance->staffShow->setExpBuff(totleExp < 1 ? 0 : lastBar + float(level - now));
  staffProperty1->setStaffBean(staffBean, level);
}

// ---- the two buttons

static const std::string kAtLevelLimit = "该店员已达到最大等级，无法提升经验~";

void Train_4LevelUp::onEvent_AutoAdd(Node*) {
  dropWhatCannotBeSpent();
  Spare::Units units = Spare::books();
  units.addAll(rowsWith(Spare::withoutTheBest(Spare::commonGirls()),
                        [&](auto& girl) { return girl.bean_id != staffBean->getUid(); }));
  const int missingExp = FormulaHandle::getArriveLvExp(staffBean->getLevelLimit()) - staffBean->getExp();
  if (missingExp <= 0 && !units.empty()) return UIHelp::showToast(kAtLevelLimit);
  addExperience(units, missingExp);
  showIfNothingFound("没有经验书，也没有空闲的N级店员。\n金币召唤每天都有免费的，常能得到经验书。去看看吗？",
                     MonitorJumper::toCoinDraw);
}

static bool isBusyGirl(const StaffBean& girl) {
  return girl.getWorkType() != UserStaff::TYPE_REST && girl.getWorkType() != UserStaff::TYPE_STAFFROOM;
}

void Train_4LevelUp::onEvent_Confirm(Node*) {
  dropWhatCannotBeSpent();
  refreshNeedCoins();
  const List<Ref<PomItem>> items = chosenItems();
  const bool hasBook = anyWith(items, [](auto& item) { return item.type == Statics::TYPE_EXP_BOOK; });
  if (totleExp > 0 && staffBean->getLevel() >= staffBean->getLevelLimit())
    return UIHelp::showToast(hasBook ? "店员已达到最大等级，无法使用经验书提升经验~" : kAtLevelLimit);
  if (items.empty()) return UIHelp::showToast("请添加经验书或者属性曜石。");

  const StaffList girls = chosenGirls();
  if (girls.empty()) return sendLevelUp(items);
  askFirst(anyWith(girls, isBusyGirl) ? TrainText::spareGirlIsBusy : TrainText::partWithGirls,
           [this, items] { sendLevelUp(items); });
}

void Train_4LevelUp::sendLevelUp(const List<Ref<PomItem>>& items) {
  // The getters store the attributes in the girl's object. The show after the training compares with them.
  staffBean->getCook(true);
  staffBean->getCharm(true);
  staffBean->getSpeed(true);
  NetSender::sendStaffUpgrade_Level(staffBean, NetSender::LEVEL_OF_WORK, items,
                                    [page = Ptr(this), girl = staffBean](int code) {
                                      if (code != Callback::SUCCESS) return;
                                      if (page) page->emptySlotsOf(girl);
                                      Training::refresh();
                                    });
}

}  // namespace game
