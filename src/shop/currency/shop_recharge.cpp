#include "shop/currency/shop_recharge.h"

#include "api/shop.h"
#include "common/installation.h"
#include "player/user_bean.h"
#include "shop/shop_requests.h"
#include "shop/shop_words.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/top_tab_item.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

namespace {
struct RechargePage {
  ShopRecharge::Tab id;
  CurrencyTabText title;
  const char* panel;
  int height;  // of the background behind the panel
};
}  // namespace
static constexpr RechargePage kRechargePages[] = {
    {ShopRecharge::coinPacks, CurrencyTabText::coins, "Panel_Coins", 678},
    {ShopRecharge::packages, CurrencyTabText::packages, "Scroll View_Package", 590}};

ShopRecharge* UIHelp::showShopRecharge() {
  return PellixStatic::isSarftVerstion ? nullptr : open<ShopRecharge>("ShopRecharge");
}

// ---- the dialog

void ShopRecharge::onCreate() {
  instance = this;
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 497, 372, [this](Node* obj) { onEvent_buttonClose(obj); });
  bg_Sprite = node->child<Sprite>("bg/shangcengdi");
  topTable = node->child<IconTable>("TopTable");
  iconGroup = node->child<IconGroup>("TopIcon");
  TopTab = TopTabItem::getTopTabPrefab(topTable.get());

  List<Ref<IconBaseItem_Data>> tabs;
  for (const RechargePage& page : kRechargePages) {
    const auto tab = make<TopTabItem_Data>();
    tab->itemId = page.id;
    tab->itemTitle = textOf(page.title);
    tab->icon = iconGroup->mSprite[tabs.size()];
    tabs.add(tab);
    panelList.add(node->child(page.panel));
  }
  topTable->clear();
  topTable->setGridItems(tabs, TopTab.get(), [this](int id) { onToggle_TopEvent(id); }, coinPacks);
}

void ShopRecharge::switchTab(int id) {
  for (int i = 0; i < panelList.size(); ++i) {
    panelList[i]->setActive(kRechargePages[i].id == id);
    if (kRechargePages[i].id == id) bg_Sprite->setHeight(kRechargePages[i].height);
  }
}

void ShopRecharge::onEvent_buttonClose(Node*) {
  if (dialogCallInt) dialogCallInt(0);
  UIHelp::removeNotification(this);
}

// ---- packs of coins

void Panel_Coins::onCreate() {
  grid = node->get<Grid>();
  item = node->parent()->child("Item_Coins");
}

void Panel_Coins::initItem() {
  for (int place = 0; place < Currency::dataCoins.size(); ++place) {
    Node* pack = addChild(node.get(), item.get());
    pack->name = "Pack" + std::to_string(place);
    pack->setActive(true);
    pack->get<CoinsItem>()->setItemContent(Currency::dataCoins[place], place);
  }
  grid->layout();
}

void CoinsItem::onCreate() {
  label_Title = node->child<Label>("Title");
  label_Dist = node->child<Label>("Label");
  obj_Crystal = node->child("Icon");
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
  button_But = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::PURCHES, BUTTON_CURRENCY::CRYSTALS, Lan::buy, 0,
                                               -109, [this](Node* obj) { onEvent_but_buyCrystal(obj); });
  button_But->node->name = "Buy";
}

void CoinsItem::setItemContent(const Ref<CurrencyBean>& pack, int place) {
  constexpr int signWidth = 40;
  constexpr float amountY = 86;
  bean = pack;
  index = place;
  label_Title->setText(bean->Name);
  label_Dist->setText("+" + std::to_string(bean->GetNumber));
  button_But->setPrice(float(toInt(bean->Price)));
  const int left = -(label_Dist->width() + signWidth) / 2;
  obj_Crystal->setPosition({float(left + signWidth / 2), amountY});
  label_Dist->node->setPosition({float(left + signWidth), amountY});
  UIUntils::initPlayerNode(paintNode, "Icon_Currency", CurrencyBean::TYPE_COIN_PACK, place);
  paintNode->setDepth(8);
}

void CoinsItem::onEvent_but_buyCrystal(Node*) {
  if (index == -1) return;
  const auto buy = [pack = bean] {
    if (float(UserBean::own()->getCrystals()) < pack->Price)
      return UIHelp::showToast(textOf(GeneralText::tooFewCrystals));
    NetSender::sendBuyCurrency(pack);
  };
  UIHelp::showTip(filled(Lan::isSpendCrystal, general(bean->Price), bean->Name), Lan::but_yes, Lan::but_no,
                  ifConfirmed(buy));
}

}  // namespace game
