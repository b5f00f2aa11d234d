// The dialog that shows what a building's next level brings, and the payment for it.
#include "device/sound_eventer.h"
#include "engine/scene/scene.h"
#include "family/property/builders.h"
#include "family/property/property_requests.h"
#include "text/ctu_tools.h"
#include "text/lan.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

FamilyBuildUpgradeSuccess* UIHelp::showFamilyBuildUpgrade(int buildType, int lastLv, int nextLv, bool isSuccessFinish,
                                                          FamilyBuildItem* item) {
  if (sceneName() != UIUntils::kVillageScene) return nullptr;
  auto* dialog = open<FamilyBuildUpgradeSuccess>("TavrFamily/FamilyBuildUpgradeSuccess");
  if (dialog) dialog->setInfo(buildType, lastLv, nextLv, isSuccessFinish, item);
  return dialog;
}

// ---- the comparison

namespace {

using Building = PomFamilyBuilding;
using Changes = std::vector<std::pair<std::string, std::string>>;

// Returns the lines with the numbers of a building's level; empty if it has none, or if there is no such level.
std::vector<std::string> figuresOf(int type, int level) {
  switch (type) {
    case Building::FAMILY_BUILDING_TYPE_CHAMBER: {
      const auto hall = Fm_ChamberDef::getFm_ChamberDefBeanByLv(level);
      if (!hall) return {};
      return {filled("维护费用：{0}/天", hall->DailyCost), filled("家族等级Lv.{0}", level),
              filled("家族建筑等级上限Lv.{0}", level)};
    }
    case Building::FAMILY_BUILDING_TYPE_CONTRIBUTION: {
      const auto bank = Fm_Contribution::getFm_ContributionBeanByLv(level);
      if (!bank) return {};
      return {filled("金币捐献上限：{0}", bank->most(bank->coins)),
              filled("钻石捐献上限：{0}", bank->most(bank->crystals))};
    }
    case Building::FAMILY_BUILDING_TYPE_STORE: {
      const auto store = Fm_Store::getFm_StoreBeanByLv(level);
      if (!store) return {};
      return {filled("仓库容量：{0}", store->Limit)};
    }
    case Building::FAMILY_BUILDING_TYPE_PEOPLE: {
      const auto houses = Fm_MemberDef::getFm_WashBeanByLv(level);
      return {filled("家族成员上限：{0}", houses ? houses->Member : 20)};
    }
    default: return {};
  }
}

// Levels 1 to 9 of the kitchen bring three levels for each of three workbenches. Level 10 opens the fourth, and levels
// 11 and 12 upgrade the first two once more.
Changes kitchenChanges(int nextLv) {
  if (nextLv == 1) return {{"", "家族厨房开放"}, {"", "1号工作台解锁"}};
  if (nextLv == 10) return {{"", "4号工作台解锁"}, {"", "4号工作台Lv.3"}};
  if (nextLv > 12) return {{"", ""}};
  if (nextLv > 10) return {{"", filled("{0}号工作台Lv.4", nextLv - 10)}};
  const std::string bench = filled("{0}号工作台", (nextLv + 2) / 3);
  const int before = (nextLv - 1) % 3;
  if (before == 0) return {{"", bench + "解锁"}};
  return {{bench + UIUntils::levelText(before), bench + UIUntils::levelText(before + 1)}};
}

Changes changesOf(int type, int lastLv, int nextLv) {
  if (type == Building::FAMILY_BUILDING_TYPE_KITCHEN) return kitchenChanges(lastLv == 0 ? 1 : nextLv);
  if (type == Building::FAMILY_BUILDING_TYPE_SHOP) return {{"", lastLv ? "商品种类增加" : "家族商店开放"}};
  if (type == Building::FAMILY_BUILDING_TYPE_WISH) return {{"", lastLv ? "家族奖励增加" : "家族许愿开放"}};
  const std::vector<std::string> before = figuresOf(type, lastLv);
  Changes changes;
  for (const std::string& after : figuresOf(type, nextLv))
    changes.emplace_back(before.empty() ? "" : before[changes.size()], after);
  return changes;
}

}  // namespace

void FamilyBuildUpgradeProperty::setText(const std::string& first, const std::string& second) {
  label_Pro0->setText(first);
  label_Pro1->setText(second);
}

void FamilyBuildUpgradeSuccess::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(397, 328);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -288,
                          [this](Node* button) { onEvent_ClickContrim(button); })
      ->node->name = "Confirm";
}

void FamilyBuildUpgradeSuccess::setInfo(int buildType, int lastLv, int nextLv, bool isNews, FamilyBuildItem* row) {
  constexpr float kFirstLine[] = {0, -174, -154, -131}, kLineHeight = 43;  // index: number of lines
  const std::string& name = Lan::familyBuilds[buildType];
  isSuccessFinish = isNews;
  item = row;
  buildType_ = buildType;
  level_ = lastLv;
  if (row) {
    price_ = row->updateData;
    kitchenType_ = row->kitchenType;
  }

  obj_Title->setActive(isNews);
  node->child("Question")->setActive(!isNews);
  label_Title->setText(name + "升级成功");
  if (isNews) SoundEventer::play_cafe_lup();
  label_Item0->setText(lastLv ? name + UIUntils::levelText(lastLv) : name);
  label_Item1->setText(name + UIUntils::levelText(nextLv));
  showBuildingIcon(catPlayer0, buildType, lastLv, 150);
  showBuildingIcon(catPlayer1, buildType, nextLv, 150);

  const Changes changes = changesOf(buildType, lastLv, nextLv);
  for (size_t i = 0; const auto& line : proObjs) {
    line->node->setActive(i < changes.size());
    if (i >= changes.size()) continue;
    line->setText(changes[i].first, changes[i].second);
    line->node->setPosition({0, kFirstLine[changes.size()] - kLineHeight * float(i++)});
  }
  CTUTools::tofan(node.get());
}

// ---- paying

static bool canAffordOrExplain(int funds) {
  if (TavrFamilyData::getInstance()->getFamilyCoins() >= funds) return true;
  UIHelp::showToast("家族资金不足");
  return false;
}

// `extra`: funds that replace missing materials; none if all are there.
static void startUpgrade(int type, int level, int kitchenType, const Ref<Fm_UpdateData>& price,
                         std::optional<int> extra) {
  const auto started = [=](int code) {
    if (code != Callback::SUCCESS) return;
    payFromFamily(price->FamilyGold + extra.value_or(0), price->rewards);
    FamilyScene::refreshBuildDialog();
  };
  FamilyNetSender::send_Family_UpgradeBuild(type, extra.has_value(), kitchenType, started, level, extra.value_or(-1));
}

void FamilyBuildUpgradeSuccess::onEvent_ClickContrim(Node* button) {
  if (isSuccessFinish || !price_) return closeDialog(button);
  if (!canAffordOrExplain(price_->FamilyGold)) return;
  const std::optional<int> extra = price_->fundsForWhatIsMissing(
      [](int type, int id) { return TavrFamilyData::getInstance()->getFamilyStorageItemSum(type, id); });
  const auto start = std::bind_front(startUpgrade, buildType_, level_, kitchenType_, price_, extra);
  const int total = price_->FamilyGold + extra.value_or(0);
  closeDialog(button);
  if (!extra) return start();
  const auto startIfAffordable = [=] {
    if (canAffordOrExplain(total)) start();
  };
  UIHelp::showTip_NoTitle(filled("是否额外花费@jz{0}补齐（共@jz{1}），并升级该建筑？", *extra, total), Lan::but_confirm,
                          Lan::but_contle, ifConfirmed(startIfAffordable));
}

}  // namespace game
