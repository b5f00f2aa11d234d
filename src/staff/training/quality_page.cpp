#include "staff/training/quality_page.h"

#include "api/feedback.h"
#include "defs/rows/staff.h"
#include "defs/rules/formulas.h"
#include "model/girls/growth.h"
#include "model/girls/staff_formulas.h"
#include "player/user_bean.h"
#include "staff/training/growth_requests.h"
#include "text/names/staff.h"
#include "ui/core/ui_feedback.h"

namespace game {

bool Train_2QualityUp::couldUpgrade(const Ref<StaffBean>& staff) {
  const Ref<StaffQualityBean> next = Growth::nextQuality(*staff->bean);
  return next && !next->getNeedMaterials(staff).empty() && ownsAll(next->getNeedMaterials(staff));
}

void Train_2QualityUp::onCreate() {
  constexpr int kHelp = 4;
  preparePage(kHelp);
  findAttributeLines(*node->child("Top"));
  label_v_power = node->child<Label>("Top/Sprite_Power/Label");
  needItem = node->child<Train_MaterialItem>("Center/Add0");
  label_Limit = node->child<Label>("Center/Label_Limit");
  obj_Bot = node->child("Bot");
  label_Coins = obj_Bot->child<Label>("Coins/Label");
  addConfirm(obj_Bot.get(), TrainText::raise, [this](Node* obj) { onEvent_but_Confirm(obj); });
}

void Train_2QualityUp::setStaffBean(const Ref<StaffBean>& staff) {
  setGirl(staff);
  qualityDef = StaffQualityDef::datas[staff->getQualityIndex()];
  nextQualityDef = Growth::nextQuality(*staff->bean);
  const bool inCrystals = nextQualityDef && price()->type == Statics::TYPE_CRYSTALS;
  obj_Bot->child<Sprite>("Coins/Icon")->setSprite(inCrystals ? "mini_crystal" : "mini_coin");
  refreshInfo();
}

void Train_2QualityUp::refreshInfo() {
  obj_Bot->setActive(bool(nextQualityDef));
  label_Limit->node->setActive(!nextQualityDef);
  if (nextQualityDef) return showNextStep();
  needItem->setMaterial(nullptr);
  writeAttributes(*staffBean, [](int value, STAFF_PROPERTYPE) { return atMost(value); });
  label_v_power->setText(atMost(FormulaHandle::getStaff_PowerLimit(staffBean->bean)));
}

void Train_2QualityUp::showNextStep() {
  using namespace FormulaHandle;
  const RewardList materials = nextQualityDef->getNeedMaterials(staffBean);
  needItem->setMaterial(materials.empty() ? nullptr : materials.first());
  markConfirm(needItem->isEnough());
  label_Coins->setText(std::to_string(price()->getSum()));

  const int id = staffBean->getId(), quality = staffBean->getQuality();
  const int gain = getStaff_QualityPropertyUp(id, quality + 1) - getStaff_QualityPropertyUp(id, quality);
  writeAttributes(*staffBean, [=](int value, STAFF_PROPERTYPE) {
    return gain < 1 ? std::to_string(value) : withGain(value, gain);
  });
  const int cap = getStaff_PowerLimit(staffBean->bean);
  label_v_power->setText(withGain(cap, getStaff_PowerLimit2(staffBean, quality + 1, staffBean->getStar()) - cap));
}

Ref<RewardBean> Train_2QualityUp::price() const {
  const Ref<RewardBean> named = nextQualityDef->getNeedCurrency(staffBean);
  return named ? named : make<RewardBean>(Statics::TYPE_COINS, 0, 0);
}

void Train_2QualityUp::onEvent_but_Confirm(Node*) {
  if (!nextQualityDef) return;
  if (!needItem->isEnough()) return UIHelp::showToast(Lan::materialLass);
  const Ref<RewardBean> cost = price();
  if (cost->type == Statics::TYPE_COINS && !hasCoinsOrExplain(cost->getSum())) return;
  if (cost->type == Statics::TYPE_CRYSTALS && UserBean::own()->getCrystals() < cost->getSum())
    return UIHelp::showCrystalLassTip();
  NetSender::sendStaffUpgrade_Quality(staffBean, nextQualityDef->getNeedMaterials(staffBean), [](int code) {
    if (code == Callback::SUCCESS) Training::refresh();
  });
}

}  // namespace game
