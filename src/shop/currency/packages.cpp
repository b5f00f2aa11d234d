#include "shop/currency/packages.h"

#include "api/shop.h"
#include "api/warehouse.h"
#include "common/tool.h"
#include "defs/rows/items.h"
#include "defs/server_time.h"
#include "model/beans/counters.h"
#include "player/user_bean.h"
#include "shop/shop_requests.h"
#include "shop/shop_words.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/ui_help.h"

namespace game {

static int purchasesLeft(const DiscountPackageDefBean& package) {
  return package.Times - UserBean::own()->gameData->getPackAgeBuyTime(package.ID);
}
static bool isUsedUp(const DiscountPackageDefBean& package) {
  return package.isLimited() && purchasesLeft(package) < 1;
}

static void showPackage(const Ptr<UIDovPlayer>& picture, const DiscountPackageDefBean& package, int size) {
  showItemIcon(picture, *make<RewardBean>(package.Type, package.ItemID, 1), size, 100);
}

// ---- the list

void Panel_Package::onCreate() {
  grid = node->child<GridAdapter>("Panel_Package");
  obj_Item = node->parent()->child("Package_Item");
  init();
}

void Panel_Package::init() {
  instance = this;
  auto offered = rowsWith(DiscountPackageDef::datas, [](auto& package) {
    package.readSaleTimes();
    return package.isOffered(ServerTime::now(), UserBean::own()->getVipLevel()) && !isUsedUp(package);
  });
  exchangeSort(offered, [](auto& a, auto& b) { return a->Order < b->Order; });
  const auto entries = entriesHolding(offered, &Package_ItemDate::defBean);
  refill(*grid, entries, obj_Item);
}

// ---- a package

void Package_Item::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<Package_ItemDate>();
  bean = temp->defBean;
  setInfo();
}

void Package_Item::setInfo() {
  label_Title->setText(bean->Name);
  label_Desc->setText(RewardBean::getItemDesc(bean->Type, bean->ItemID));
  showPackage(player, *bean, 200);
  const int64_t left = bean->endTime - ServerTime::now();
  label_Time->setText(left > 0 ? filled("{0}:{1}{2}", Lan::remainTime, Tool::mmToDay(left), Lan::day) : "");
  showPeriod();
  if (!butPrice) {
    butPrice =
        PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::PURCHES, ShopTexts::buttonFor(bean->CurrencyType),
                                        Lan::buy, 0, -224, [this](Node* obj) { onEvent_Buy(obj); });
    butPrice->node->name = "Buy";
  }
  butPrice->setPrice(bean->Price);
  label_ShowPrice->setText(ShopTexts::struck(general(bean->ShowPrice2)));
  uiUpdate();
}

void Package_Item::showPeriod() {
  using enum DiscountPackageDefBean::Period;
  const bool comesBack = bean->UnlockType >= daily && bean->UnlockType <= monthly;
  label_ResetType->node->setActive(comesBack || bean->Times == 1);
  label_ResetType->setText(comesBack ? textOf(PackageText::everyDay, bean->UnlockType - daily)
                                     : textOf(PackageText::onlyOnce));
}

void Package_Item::uiUpdate() {
  label_RemainBuyTimes->setText(bean->isLimited() ? filled("{0}{1}/{2}", textOf(LabelText::mayBeBought),
                                                           std::max(purchasesLeft(*bean), 0), bean->Times)
                                                  : "");
}

void Package_Item::onEvent_Buy(Node*) {
  if (isUsedUp(*bean)) return UIHelp::showToast("可购买机会已经用完了~");
  const auto bought = [row = Ptr(this)](int) {
    if (row && isUsedUp(*row->bean)) Panel_Package::instance->grid->removeItem(row.get());
    Warehouse::refreshPackages();
  };
  if (bean->CurrencyType == Statics::TYPE_CRYSTALS)
    UIHelp::showPackageBuyCrystalDialog(bean, bought);
  else
    UIHelp::showPackageBuyDialog(bean, bought);
}

// ---- what both dialogs that confirm a purchase share

void PackageQuestion::addButtons(int y, ClickCallback confirm, ClickCallback cancel) {
  confirmObject = PellixButtonCurrency::addButton(
      node.get(), BUTTON_TYPE::PURCHES, ShopTexts::buttonFor(bean->CurrencyType), Lan::buy, 130, y, std::move(confirm));
  confirmObject->node->name = "Buy";
  confirmObject->setPrice(bean->Price);
  addCancelButton(node.get(), -130, y, std::move(cancel))->node->name = "Cancel";
}

void PackageQuestion::buy(int count) {
  closeDialog(nullptr);
  NetSender::sendBuy_PlayerPackage(bean, count, [package = bean, count, bought = buySuccessCallBack](int) {
    if (package->isLimited()) UserBean::own()->gameData->getPackAgeBuyTime(package)->addTimes(count);
    if (bought) bought(Callback::SUCCESS);
  });
}

// ---- confirming one package; lists its contents

PackageBuyDialog* UIHelp::showPackageBuyDialog(const Ref<DiscountPackageDefBean>& bean, callbackInt callInt) {
  auto* dialog = open<PackageBuyDialog>("PackageBuyDialog");
  if (dialog) dialog->setBean(bean, std::move(callInt));
  return dialog;
}

void PackageBuyDialog::onCreate() {
  setShowAnim(true);
  label_Title = node->child<Label>("Title/Label");
  emojiLabel = node->child<UIEmojiLabel>("textbg/textLabel");
  touch(node->child("close")).click.set(this, &PackageBuyDialog::onEvent_buttonClose);
}

static std::string contentsInWords(const DiscountPackageDefBean& package) {
  if (package.Type != Statics::TYPE_GIFT_PACKAGE) return RewardBean::getItemName(package.Type, package.ItemID) + "x1";
  const P_PackDefBean& pack = *P_PackDef::datas[package.ItemID];
  std::string words;
  for (const Ref<RewardBean>& item : pack.rewards)
    words += filled("{0}{1}x{2}", words.empty() ? "" : ",", item->getItemName(), item->copy()->getSum());
  if (pack.ObtainType == P_PackDefBean::TYPE_RANDOM) return "礼包可能开出的物品：" + words;
  return pack.ObtainType == P_PackDefBean::TYPE_SELECT ? "任选一种：" + words : words;
}

void PackageBuyDialog::setBean(const Ref<DiscountPackageDefBean>& package, callbackInt bought) {
  bean = package;
  buySuccessCallBack = std::move(bought);
  label_Title->setText(bean->Name);
  emojiLabel->setText(contentsInWords(*bean), /*emojiEnable=*/false, /*currencyEnable=*/true);
  addButtons(-122, [this](Node* obj) { onEvent_buttonConfrim(obj); }, [this](Node* obj) { onEvent_buttonCenter(obj); });
}

// ---- confirming packages for crystals; asks how many

PackageBuyCrystalDialog* UIHelp::showPackageBuyCrystalDialog(const Ref<DiscountPackageDefBean>& bean,
                                                             callbackInt callInt) {
  auto* dialog = open<PackageBuyCrystalDialog>("PackageBuyCrystalDialog");
  if (dialog) dialog->setBean(bean, std::move(callInt));
  return dialog;
}

void PackageBuyCrystalDialog::onCreate() {
  instance = this;
  setShowAnim(true);
  addCloseButton(256, 223);
  label_Name = node->child<Label>("Food/tittle/Label_Title");
  paintNode = node->child<UIDovPlayer>("Food/player");
  label_selectPrice = node->child<Label>("Bar_Price/Label_Count");
  label_selectCount = node->child<Label>("Bar_Count/Label_Count");
  stepper_ = node->child<CountStepper>("Bar_Count");
  stepper_->changed.set(this, [this](int count) {
    selectCount = count;
    refreshInfo();
  });
}

void PackageBuyCrystalDialog::setBean(const Ref<DiscountPackageDefBean>& package, callbackInt bought) {
  bean = package;
  buySuccessCallBack = std::move(bought);
  label_Name->setText(bean->Name);
  maxCount = purchasesLeft(*bean);
  stepper_->setRange(1, maxCount);
  selectCount = 1;
  stepper_->setValue(selectCount);
  showPackage(paintNode, *bean, 100);
  addButtons(-180, [this](Node* obj) { onEvent_but_Confrim(obj); }, [this](Node* obj) { onEvent_but_Centle(obj); });
  refreshInfo();
}

void PackageBuyCrystalDialog::refreshInfo() {
  const int64_t total = bean->priceOf(selectCount);
  label_selectCount->setText(std::to_string(selectCount));
  label_selectPrice->setText(std::to_string(total));
  confirmObject->setPrice(float(total));
}

}  // namespace game
