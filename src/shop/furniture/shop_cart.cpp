#include "shop/furniture/shop_cart.h"

#include "api/decoration.h"
#include "api/pop_ups.h"
#include "api/shop.h"
#include "api/story.h"
#include "player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "shop/currency/shop_recharge.h"
#include "shop/furniture/shop_row.h"
#include "shop/furniture/shop_screen.h"
#include "shop/shop_words.h"
#include "text/names/general.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

ShopCartInteface* UIHelp::showShopCart() {
  auto* cart = open<ShopCartInteface>("ShopCart");
  if (!cart) return nullptr;
  TutoriaInteface::object_ShopCar = cart->node;
  return cart;
}

void Shops::showCart(const FurnitureRows& beans, const Array<int>& counts, bool isUpdateFurniture) {
  ShopCartInteface* cart = ShopCartInteface::instance.get();
  if (!cart || cart->stage != DialogBehaviour::Stage::open) cart = UIHelp::showShopCart();
  if (cart) cart->setShopSpecific(beans, counts, isUpdateFurniture);
}

// ---- filling

static void showCoinPacks(Node*) {
  if (ShopRecharge* shop = UIHelp::showShopRecharge()) shop->setShowTabIndex(ShopRecharge::coinPacks);
}

void ShopCartInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  setClickOutZoneClose(false);
  PellixButtonClose::addButton(node.get(), 605, 367, [this](Node* obj) { onEvent_but_Close(obj); });
  goodGrid = node->child<GridAdapter>("GridList/GridList");
  item = node->child("ShopCartItem");

  Node* bar = node->child("botBar");
  label_NeedCoins = bar->child<Label>("coinBar/Label");
  label_NeedCrystal = bar->child<Label>("diamondBar/Label");
  touch(bar->child("coinBar/Button")).click.set(this, showCoinPacks);
  const auto addButton = [&](const std::string& words, const char* name) {
    auto* button = PellixButton::addButton(bar, BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, words, 453, 0,
                                           [this](Node* obj) { onEvent_but_Buy(obj); });
    button->node->name = name;
    return button;
  };
  buybut = addButton(Lan::buy, "Buy");
  quedingbut = addButton(Lan::but_confirm, "Confirm");
  quedingbut->node->setActive(false);
}

void ShopCartInteface::setShopSpecific(const FurnitureRows& designs, const Array<int>& counts, bool standInTheRoom) {
  listFurnBean = designs.copy();
  beanCount = counts;
  isUpdateFurniture = standInTheRoom;
  goodGrid->clear();
  datas.clear();
  for (int i = 0; i < listFurnBean.size(); ++i) {
    const auto entry = make<ShopCartItem_Data>();
    entry->bean = listFurnBean[i];
    entry->count = beanCount[i];
    datas.add(entry);
  }
  goodGrid->setListData(datas, item.get(), GRID_TYPE_NONE, true);
  rerfulshNeedMoney();
}

void ShopCartInteface::rerfulshNeedMoney() {
  int64_t coins = 0, crystals = 0;
  for (int i = 0; i < listFurnBean.size(); ++i) {
    row(i).showPrice();
    const int64_t price = int64_t(listFurnBean[i]->getActualPrice()) * row(i).curValue;
    if (listFurnBean[i]->CurrencyType == Statics::TYPE_COINS) coins += price;
    if (listFurnBean[i]->CurrencyType == Statics::TYPE_CRYSTALS) crystals += price;
  }
  label_NeedCoins->setText(std::to_string(coins));
  label_NeedCrystal->setText(std::to_string(crystals));
  const bool isFree = coins == 0 && crystals == 0;
  buybut->node->setActive(!isFree);
  quedingbut->node->setActive(isFree);
}

void ShopCartInteface::takeOutOfRoom(const FurnitureDefBean& design, int count) const {
  if (!isUpdateFurniture) return;
  for (int i = 0; i < count; ++i) Decoration::removefromche(design.type, design.Id);
}

void ShopCartInteface::delFurniture(ShopCartItem* cartItem) {
  if (listFurnBean.remove(cartItem->bean)) takeOutOfRoom(*cartItem->bean, cartItem->MaxValue);
  goodGrid->removeItem(cartItem);
  rerfulshNeedMoney();
}

// ---- paying

void ShopCartInteface::onEvent_but_Buy(Node*) {
  const std::string seen = label_NeedCoins->text() + " " + label_NeedCrystal->text();
  rerfulshNeedMoney();
  if (seen != label_NeedCoins->text() + " " + label_NeedCrystal->text())
    return UIHelp::showToast("优惠变了，请再看一眼价格");
  List<int> counts;
  for (int i = 0; i < listFurnBean.size(); ++i) {
    ShopCartItem& wanted = row(i);
    takeOutOfRoom(*wanted.bean, wanted.MaxValue - wanted.curValue);
    if (isUpdateFurniture) wanted.setCount(wanted.curValue);  // so that a second try doesn't remove pieces again
    counts.add(wanted.curValue);
  }
  if (counts.empty()) {
    if (isUpdateFurniture) saveRoom();
    return;
  }
  const auto receive = [forRoom = isUpdateFurniture,
                        goesOn = Decoration::isSameRearranging()](const FurnitureList& bought) {
    if (bought.isNull()) return;
    UserBean::own()->furniture.addFurnitures(bought);
    // Hides outer walls that the player owns now.
    ShopInteface::refreshGrid(ShopInteface::decoration, ShopInteface::outerWalls);
    if (MapLayer* map = MapLayer::own(); forRoom && map && map->arranging.configflag)
      map->arranging.shopcarbeanreset(bought);
    if (!instance || instance->isUpdateFurniture != forRoom) return;  // the player may have opened the cart anew
    if (!forRoom || (goesOn() && Decoration::isAllPaid())) return instance->receive();
    Decoration::showCart();  // fills the open cart anew: some of its pieces may be paid by now
  };
  NetSender::sendBuyFurniture(listFurnBean.copy(), counts, false, {}, receive);
}

void ShopCartInteface::receive() {
  if (!isUpdateFurniture) {
    closeDialog(nullptr);
    return UIHelp::showToast(textOf(GeneralText::bought));
  }
  setShopSpecific({}, {}, true);  // if saving fails, the button must not buy them again
  saveRoom();
}

void ShopCartInteface::saveRoom() {
  constexpr int noBlueprint = -1;
  const auto saved = [cart = Ptr(this)](int code) {
    if (code != Callback::SUCCESS) return;
    UIHelp::removeNotification(cart.get());
    Decoration::saveAndEnd();
  };
  NetSender::sendUpdateFurnitures(saved, noBlueprint);
}

// Closing the cart leads back to arranging the room, even if the player was about to leave it. So one piece that is too
// expensive doesn't cost the player all the other changes.
void ShopCartInteface::onEvent_but_Close(Node* obj) { closeDialog(obj); }

// ---- a row

void ShopCartItem::initWidget() {
  stepper_ = node->child<CountStepper>("botBarOper");
  stepper_->changed.set(this, [this](int count) {
    curValue = count;
    ShopCartInteface::instance->rerfulshNeedMoney();
  });
  stepper_->overMost.set(this, [] { UIHelp::showToast("摆好的都在这里了，想多买就先去摆一件"); });
  touch(node->child("Del")).click.set(this, &ShopCartItem::askToDrop);
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
  GoodsCard::giveTouchBox(paintNode.get());
  touch(paintNode->node.get()).press.set(this, &ShopCartItem::onEvent_Icon);
}

void ShopCartItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<ShopCartItem_Data>();
  setFurnitureDefBean(entry->bean, entry->count);
}

void ShopCartItem::setFurnitureDefBean(const Ref<FurnitureDefBean>& design, int count) {
  bean = design;
  GoodsCard::chooseStage(node.get(), bean->type);
  const bool isForCoins = bean->CurrencyType == Statics::TYPE_COINS;
  node->child("Currency/coinIcon")->setActive(isForCoins);
  node->child("Currency/diamondIcon")->setActive(!isForCoins);
  node->child<Label>("LabelTitle")->setText(bean->Name);
  node->child<Label>("Smail/LabelSmail")->setText(std::to_string(bean->GP));
  node->child<Label>("Star/LabelStar")->setText(std::to_string(bean->EXP));
  showPrice();
  setCount(count);
  showItemIcon(paintNode, *make<RewardBean>(bean->type, bean->Id, 0), 180, 100);
  paintNode->node->setPosition({0, 80});
}

void ShopCartItem::showPrice() {
  node->child<Label>("Currency/LabelDiamond")->setText(std::to_string(bean->getActualPrice()));
}

void ShopCartItem::setCount(int count) {
  curValue = MaxValue = count;
  stepper_->setRange(1, count);
  stepper_->setValue(count);
}

void ShopCartItem::onEvent_Icon(Node* pressed, bool state) {
  explainWhilePressed(make<RewardBean>(bean->type, bean->Id, 0), pressed, state);
}

void ShopCartItem::askToDrop(Node*) {
  const auto takeOut = [this] { ShopCartInteface::instance->delFurniture(this); };
  UIHelp::showTip("是否清空此装饰？", Lan::but_yes, Lan::but_no, ifConfirmed(this, takeOut));
}

}  // namespace game
