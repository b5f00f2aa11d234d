#include "dispatch/explore/area_rewards.h"

#include "dispatch/explore/area_dialog.h"
#include "model/rules/player_formulas.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_untils.h"

namespace game {

void AreaReward::takeIcon(UIDovPlayer* icon) {
  player = icon;
  touch(icon->node.get()).press.add(this, [this](Node* pressed, bool down) {
    explainWhilePressed(make<RewardBean>(bean->type, bean->id, 0), pressed, down);
  });
}

void AreaReward::setRewardBean(const Ref<RewardBean>& reward) {
  bean = reward;
  node->setActive(bool(bean));
  if (bean) show();
}

// ---- rewards that are always found

void PublicityRewardItem::onCreate() {
  for (int quality = 0; quality < kQualities; ++quality) bgs.add(qualityFrame(node.get(), quality));
  label_Count = node->child<Label>("Label");
  badge = node->child<Sprite>("Count");
  takeIcon(PrefabLoader::addUIDovPlayer(node.get(), true));
}

void PublicityRewardItem::show() { showInFrame(103); }

void PublicityRewardItem::showInFrame(int depth) {
  for (int quality = 0; quality < kQualities; ++quality) bgs[quality]->setActive(quality == bean->getItemQuality());
  showItemIcon(player, *bean, 107, depth);
  onFrame();
}

void PublicityRewardItem::onFrame() {
  const auto* dialog = PublicityReadyInteface::getInstance();
  if (bean && dialog) showYield(shownLevelOf(dialog->def->Id), dialog->getExploreStaffs());
}

void PublicityRewardItem::showYield(int level, const Array<Ref<StaffBean>>& team) {
  constexpr int margins = 20, y = -43;
  label_Count->setText(std::to_string(FormulaHandle::get_ExploreRewardCount(bean, level, team)));
  fitAmountBadge(badge.get(), *label_Count, margins, y);
}

// ---- rewards that are found with some luck

void PublicityRewardItem_Procent::onCreate() {
  PublicityRewardItem::onCreate();
  progress = node->child<UIProgressNormal>("Progress Bar");
}

void PublicityRewardItem_Procent::show() {
  const int quality = bean->getItemQuality();
  if (quality >= 0 && quality < kQualities) UIUntils::setLabelEffect(label_Count.get(), kStyleOfQuality[quality], 30);
  showInFrame(8);
}

void PublicityRewardItem_Procent::showYield(int level, const Array<Ref<StaffBean>>& team) {
  PublicityRewardItem::showYield(level, team);
  const float chance = FormulaHandle::get_ExploreStaffTotlePrecent(bean, level, team);
  progress->setValue(chance);
  progress->showText(general(double(roundEven(double(chance * 100) * 10)) / 10) + "%");
}

// ---- the area's treasure

void PublicityRewardItem_SP::onCreate() {
  label_Name = node->child<Label>("Label");
  takeIcon(node->child<UIDovPlayer>("player"));
}

void PublicityRewardItem_SP::show() {
  label_Name->setText(bean->getItemName());
  showItemIcon(player, *bean, 100, 120);
}

}  // namespace game
