#include "ui/blocks/dialogs/upgrade_dialog.h"

#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rules/supplies.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/dialogs/player_push_show.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- one material

void MaterialUpgradeItem::onCreate() {
  obj_Count = node->child("Count");
  label_Count = node->child<Label>("Count/Label");
  obj_Finish = node->child("Finish");
  player = PrefabLoader::addUIDovPlayer(node.get(), true);
}

void MaterialUpgradeItem::setRewardBean(const Ref<RewardBean>& material, bool isHandedIn) {
  constexpr int iconSize = 100, iconDepth = 7;
  bean = material;
  isFillEnd = isHandedIn;
  PlayerPushShowHandler::addClickShow(bean, player->node.get());
  label_Count->setColour({});
  label_Count->setText(
      filled("[{0}]{1}/{2}", isEngroy() ? "388a3e" : "ff5757", bean->finalSum - missing(), bean->finalSum));
  showItemIcon(player, *bean, iconSize, iconDepth);
  obj_Finish->setActive(isFillEnd);
  obj_Count->setActive(!isFillEnd);
}

int MaterialUpgradeItem::missing() const {
  if (!bean || isFillEnd) return 0;
  return std::max(bean->finalSum - UserBean::own()->getItemSum(bean->type, bean->id), 0);
}

int MaterialUpgradeItem::pullNeedCrystal() const { return bean ? Supplies::crystalsFor(*bean, missing()) : 0; }

// ---- the dialog

void UpgradeDialog::onCreate() {
  constexpr int mostMaterials = 3, fillRow = -5;
  setShowAnim(true);
  label_Title = node->child<Label>("title0/Label");
  label_Condition = node->child<Label>("title0/Label_Upgrade");
  label_Lv = node->child<Label>("title1/curLv");
  label_EffectTitle = node->child<Label>("title1/Label");
  label_Effect = node->child<Label>("title1/ShopLv");
  label_PullOver = node->child<Label>("PullOver");
  for (int i = 0; i < mostMaterials; ++i)
    items.add(node->child<MaterialUpgradeItem>("title0/Item" + std::to_string(i)));

  const auto fill = [this](Node* button) { onEvent_OnePull(button); };
  but_pullMaterial = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::PURCHES, BUTTON_CURRENCY::CRYSTALS,
                                                     Lan::but_pullOne, 0, fillRow, fill);
  but_Fill =
      PellixButton::addButton(node.get(), BUTTON_SIZE::NORMAL, BUTTON_COLOR::YELLOR, Lan::but_fill, 0, fillRow, fill);
  addCancelButton(node.get(), -122, kButtonRow, [this](Node* button) { onEvent_but_cancel(button); });
}

PellixButtonCurrency* UpgradeDialog::addConfirmForCoins() {
  constexpr float clearOfCancel = 0.9f;
  auto* confirm =
      PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::COINS, Lan::upgrade, 110,
                                      kButtonRow, [this](Node* button) { onEvent_but_confrim(button); });
  confirm->node->setScale(clearOfCancel);
  return confirm;
}

void UpgradeDialog::showStoreStep(int steps, int unlockLv, std::optional<int> nextLimit) {
  const std::string highest = PellixStatic::isSarftVerstion ? "已满级" : "Lv.Max";
  label_Lv->setText(nextLimit ? UIUntils::levelText(steps + 1) : highest);
  label_Condition->setText(filled(textOf(ShelfText::needsLevel), unlockLv));
  label_Effect->setText(nextLimit ? filled(textOf(ShelfText::growsTo), *nextLimit) : textOf(ShelfText::isLargest));
}

void UpgradeDialog::showMaterials(const RewardList& materials, bool areHandedIn) {
  constexpr float spacing = 170;
  areHandedIn_ = areHandedIn;
  const int shown = std::min(materials.size(), items.size());
  for (int i = 0; i < items.size(); ++i) {
    Node* cell = items[i]->node.get();
    cell->setActive(i < shown);
    cell->setPosition({spacing * (float(i) - float(shown - 1) / 2), cell->position().y});
    if (i < shown) items[i]->setRewardBean(materials[i], areHandedIn);
  }
  label_PullOver->node->setActive(areHandedIn);
  but_Fill->node->setActive(!areHandedIn && isEngroy());
  but_pullMaterial->node->setActive(!areHandedIn && !isEngroy());
  but_pullMaterial->setPrice(float(getNeedCrystal()));
}

void UpgradeDialog::judge(const Ptr<Node>& confirm, int unlockLv) const {
  ButtonState& state = ButtonState::of(confirm);
  if (UserBean::own()->getRestaurantLevel() < unlockLv) return state.locked(UIUntils::levelText(unlockLv) + " 开放");
  for (const auto& item : items) {
    if (item->isEngroy()) continue;
    return state.lack(*item->bean, UserBean::own()->getItemSum(item->bean->type, item->bean->id));
  }
  state.ready();
}

bool UpgradeDialog::isEngroy() const {
  for (const auto& item : items)
    if (!item->isEngroy()) return false;
  return true;
}

int UpgradeDialog::getNeedCrystal() const {
  int crystals = 0;
  for (const auto& item : items) crystals += item->pullNeedCrystal();
  return Supplies::makeUpPrice(crystals);
}

void UpgradeDialog::onEvent_OnePull(Node*) {
  if (areHandedIn_) return;
  const int price = getNeedCrystal();
  const std::string question =
      isEngroy() ? "是否填充升级所需建材？填充后建材将会扣除。"
                 : filled("是否花费@zs{0}来补齐升级所需建材？补齐后将扣除对应数量的建材和钻石", price);
  UIHelp::showTip_NoTitle(question, Lan::but_confirm, Lan::but_contle,
                          ifConfirmed(this, [this, price] { handIn(price); }));
}

bool UpgradeDialog::mayUpgradeOrExplain(int coins, int unlockLv) const {
  const Ref<UserBean> user = UserBean::own();
  if (user->getCoins() < coins)
    UIHelp::showToast(filled(Lan::coinsLass2, coins, user->getCoins()));
  else if (user->getRestaurantLevel() < unlockLv)
    UIHelp::showToast(Lan::lvLass);
  else if (!isEngroy())
    UIHelp::showToast(Lan::materialLass);
  else
    return true;
  return false;
}

}  // namespace game
