#include "kitchen/research/menu_upgrade.h"

#include "api/research.h"
#include "defs/rules/formulas.h"
#include "defs/server_time.h"
#include "kitchen/stove.h"
#include "player/dish_bean.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/dish_card.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

// ---- one side

void MenuUpgradeItem::setMenuBean(const Ref<Menu>& menu, int star, bool isUpgradedItem) {
  const MenuDefBean& dish = *MenuDef::datas[menu->id];
  const auto show = [&](Label& label, auto valueAt, auto textAt) {
    if (star < 1) return label.setText("0");
    const bool hasRisen = isUpgradedItem && star > 1 && valueAt(star - 1) < valueAt(star);
    label.setText(filled("{0}{1}", hasRisen ? "[54873f]" : "", textAt(star)));
  };
  const auto exp = [&](int at) { return dish.EXP[at - 1]; };
  const auto price = [&](int at) { return dish.Price[at - 1]; };
  const auto heatings = [&](int at) { return MenuDef::getTempMaxCount(dish.Id, at); };
  const auto count = [&](int at) { return FormulaHandle::takeMenu_BaseCountRangeInt(dish.Id, at); };
  const auto range = [&](int at) { return FormulaHandle::takeMenu_BaseCountRange(dish.Id, at); };
  label_Title->setText(dish.Name);
  show(*label_Exp, exp, exp);
  show(*label_Count, count, range);
  show(*label_TempeCount, heatings, heatings);
  show(*label_Price, price, price);
  dish_card::showStars(starList, star);
  dish_card::showPicture(paintNode, dish);
}

// ---- the dialog after a research

void UIHelp::showMenuUpgrade(const Ref<Menu>& menu) {
  const auto request = make<MenuPoolDat>();
  request->menu = menu;
  DialogPool::addDialog(request);
}

MenuUpgradeInteface* UIHelp::showMenuUpgrade(const Ref<MenuPoolDat>& menu) {
  auto* dialog = open<MenuUpgradeInteface>("Menu/MenuUpgradeSuccess");
  dialog->setMenuBean(menu);
  return dialog;
}

void MenuPoolDat::open() { UIHelp::showMenuUpgrade(Ref<MenuPoolDat>(this)); }

void MenuUpgradeInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  setClickOutZoneClose(false);
  wayOut = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -222,
                                   [this](Node* button) { onEvent_but_Contrim(button); })
               ->node;
}

void MenuUpgradeInteface::setMenuBean(const Ref<MenuPoolDat>& request) {
  poolDat = request;
  poolDat->setDialogBehaviour(this);
  const int star = poolDat->menu->getStar();
  lastMenu->setMenuBean(poolDat->menu, std::max(star - 1, -1), false);
  curMenu->setMenuBean(poolDat->menu, std::max(star, 0), true);
}

// ---- the dialog during a research

MenuUpgradingDialog* UIHelp::showMenuUpgradingDialog(JiaJu* kitchen) {
  auto* dialog = open<MenuUpgradingDialog>("Menu/MenuUpgradingDialog");
  if (dialog) dialog->setInfo(kitchen);
  return dialog;
}

void MenuUpgradingDialog::onCreate() {
  setShowAnim(true);
  addCloseButton(483, 290);
  but_Purches =
      PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::PURCHES, BUTTON_CURRENCY::CRYSTALS, Lan::but_AddSpeed, 0,
                                      -202, [this](Node* button) { onEvent_AddSpeed(button); });
}

void MenuUpgradingDialog::setInfo(Ptr<JiaJu> stove) {
  kitchen = stove;
  cookTask = stove && stove->bigkind == JiaJu::JJK_CHUFANG ? researchOf(stove) : nullptr;
  if (!cookTask) return UIHelp::showToast("出错了 ~——~");
  const Ref<Menu> menu = cookTask->dishBean->getMenu();
  lastMenu->setMenuBean(menu, menu->getStar(), false);
  curMenu->setMenuBean(menu, menu->getStar() + 1, true);
  refreshInfo();
}

void MenuUpgradingDialog::refreshInfo() {
  if (!cookTask) return;
  const int64_t left = cookTask->finishTime - ServerTime::now();
  if (left < 1) return UIHelp::removeNotification(this);
  label_RemainTime->setText(UIUntils::timeText(left));
  but_Purches->setPrice(float(crystalsToHurry(*cookTask->sequence)));
}

void MenuUpgradingDialog::onEvent_AddSpeed(Node*) {
  UIHelp::removeNotification(this);
  MapLayer::own()->jiasucook(kitchen);
}

}  // namespace game
