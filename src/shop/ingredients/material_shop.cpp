/*
 * Shows the ingredient shop as two lists of cards, sells from them, and lets the player restock
 * what is sold out. Everything is drawn from the slots in the player's shop block: refreshShop
 * rebuilds the cards from them, and refreshDefBean does the same for the open dialog. In between,
 * cards and dialog compare a slot's time with the server time themselves, so a countdown can end
 * without a request. The static functions find the open shop or dialog through instance, which
 * onCreate sets and closeDialog clears, so a reply that comes after closing changes nothing on
 * screen.
 */
#include "shop/ingredients/material_shop.h"

#include "api/shelves.h"
#include "common/installation.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/shops.h"
#include "defs/rules/formulas.h"
#include "defs/rules/supplies.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "model/player/blocks/material_shop.h"
#include "player/user_bean.h"
#include "shop/ingredients/material_requests.h"
#include "shop/shelves/shelf_rows.h"
#include "shop/shop_words.h"
#include "text/lan.h"
#include "text/names/trade.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"
#include "ui/core/user_info.h"

namespace game {

static constexpr int kFramesBetweenUpdates = 12;  // between two updates of the remaining times

static GameDataMatshopBlock& ownShop() { return *UserBean::own()->gameData->getMatshopBlock(); }
// cooldownTime is a moment on the server's clock, not a duration. The result is zero or negative
// once that moment has passed.
static int64_t timeLeftOf(const PomMatshopItemBean& slot) { return slot.cooldownTime - ServerTime::now(); }
// A locked slot never counts as sold out, whatever its time says. At exactly zero the slot is on
// sale again.
static bool isSoldOut(const PomMatshopItemBean& slot) { return !slot.isLock && timeLeftOf(slot) > 0; }

// Cards, dialog and the total for buying everything take the price from here, so the VIP level
// affects them alike.
static int priceOf(const PomMatshopItemBean& slot) {
  return Supplies::priceForVip(slot.price, UserBean::own()->getVipLevel());
}

// Sets all three icons, because the dialog calls this again for new slots and an earlier icon must
// not stay on.
static void showCurrency(const Node* price, int currencyType) {
  price->child("Icon_Coin")->setActive(currencyType == Statics::TYPE_COINS);
  price->child("Icon_Crystal")->setActive(currencyType == Statics::TYPE_CRYSTALS);
  price->child("Icon_Friend")->setActive(currencyType == Statics::TYPE_FRIENDSHIP);
}

// ---- the shop

// Shows at once the goods that the login has brought, and refreshes them when the reply arrives.
void UIHelp::showMaterialShop() {
  open<MaterialShopInteface>("MaterialShop/MaterialShop");
  MaterialShopInteface::refreshShop();
  // The callback holds no pointer to the screen. If the shop was closed before the reply,
  // refreshShop finds no instance and returns.
  NetSender::sendMaterial_Update([](int) { MaterialShopInteface::refreshShop(); });
}

void MaterialShopInteface::onCreate() {
  instance = this;
  setShowAnim(true);
  noticeToggle->setValue(UIUntils::isMaterialNotice);
  buyallbut = PellixButton::addButton(node->child("Bottom"), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR,
                                      textOf(IngredientText::buyAll), 500, -6,
                                      [this](Node* button) { onEvent_BuyAll(button); });
}

// The arrows come last, because they are worked out from the number of cards that fill has just
// put into the lists.
void MaterialShopInteface::refreshShop() {
  MaterialShopInteface* shop = getInstance();
  if (!shop) return;
  shop->fill(*shop->gridBase, false);
  shop->fill(*shop->gridSenior, true);
  shop->showLevel();
  shop->showArrows();
}

// Returns the ingredients of one list. Locked ones come last, in the order in which they unlock.
static std::vector<Ref<ItemDefBean>> goodsOnShelf(bool fineOnes) {
  constexpr int firstFineQuality = 4;
  std::vector<Ref<ItemDefBean>> goods;
  // Walks through the definitions, not the slots, so an ingredient for which the shop has no slot
  // appears in neither list. Quality 3 goes to the everyday list, quality 4 to the fine one.
  for (const Ref<ItemDefBean>& ingredient : M_MainIngreDef::datas)
    if (ownShop().getMatShopItem_ById(ingredient->Id) && (ingredient->Quality >= firstFineQuality) == fineOnes)
      goods.push_back(ingredient);
  // Unlocked goods get the key 0 and so precede those with a positive unlock level; the stable
  // sort keeps the order of the definitions among equals. Unlocked A, C locked until 5, D locked
  // until 3 and unlocked B become A, B, D, C.
  std::ranges::stable_sort(goods, {}, [](const Ref<ItemDefBean>& ingredient) {
    return ownShop().getMatShopItem_ById(ingredient->Id)->isLock ? MainIngreShopDef::unlockLv(ingredient->Id) : 0;
  });
  return goods;
}

// Fills a list anew. It keeps its scroll position, because the player goes on shopping there.
void MaterialShopInteface::fill(GridAttach& list, bool withFineOnes) {
  // Must be read before the list is cleared. The clip offset runs against the movement of the
  // content, so an offset of 300 is restored by a move of -300.
  const Vec2 scrolled = list.scrollPanel->clipOffset() * -1;
  list.clear();
  for (const Ref<ItemDefBean>& ingredient : goodsOnShelf(withFineOnes)) {
    Node* card = addChild(list.node.get(), item.get());
    card->setActive(true);
    // setData draws into the player that the card's onCreate makes, so the card has to be created
    // first. The slot is never null here, since goodsOnShelf leaves out ingredients without one.
    card->get<MaterialItem>()->setData(ingredient, ownShop().getMatShopItem_ById(ingredient->Id));
  }
  list.scrollView->moveBy(scrolled);
  list.repositionNow(true);
}

void MaterialShopInteface::showNewGoods(int level) {
  const MaterialShopInteface* shop = getInstance();
  if (!shop) return;
  for (const auto& list : {shop->gridBase, shop->gridSenior}) {
    // Asks for the goods in the same order in which fill lays out the cards, so an index in this
    // vector is also the position of the card.
    const auto goods = goodsOnShelf(list == shop->gridSenior);
    // Compares unlock levels and not isLock, so the goods are found whether or not their slots are
    // already marked as unlocked.
    const auto isNew = [=](const auto& ingredient) { return MainIngreShopDef::unlockLv(ingredient->Id) == level; };
    const auto place = std::ranges::find_if(goods, isNew) - goods.begin();
    // This list gained nothing at the new level and stays where it is.
    if (place == std::ssize(goods)) continue;
    list->repositionNow();
    // With cells 200 wide and the first new ingredient at index 3, the content moves 600 to the
    // left, which puts that card at the left edge.
    list->scrollView->moveBy({-list->uiGrid->cellWidth * float(place), 0});
    list->repositionNow(true);
  }
}

void MaterialShopInteface::showLevel() {
  const int level = ownShop().shopLevel;
  const std::string text = UIUntils::levelText(level);
  // With ten rows of definitions, levels up to 9 are shown plainly, and level 10 counts as the
  // highest.
  if (level < MainIngreCommodityDef::datas.size()) return label_Lv->setText(text);
  label_Lv->setText(PellixStatic::isSarftVerstion ? "等级已满" : text + " (Max)");
}

// The arrow's own place in the tree selects the list: under Title1 the everyday goods, anywhere
// else the fine ones.
void MaterialShopInteface::scrollBeside(const Node* arrow, float steps) {
  (arrow->isUnder(node->child("Title1")) ? gridBase : gridSenior)->scrollView->scroll(steps);
}

// Shows an arrow only if the list goes on at its side.
void MaterialShopInteface::showArrows() {
  // Within this distance of an end the list counts as scrolled all the way, so small remainders
  // don't keep an arrow visible. Twelve cells of 100 end at 1200; a view whose right edge is at
  // 1195 no longer shows the right arrow.
  constexpr float kSlack = 10;
  for (const auto& [aisle, list] : {std::pair("Title1", gridBase), std::pair("Title2", gridSenior)}) {
    const float left = list->scrollPanel->clipOffset().x;
    const float right = left + list->scrollPanel->viewSize().x;
    const float end = list->uiGrid->cellWidth * float(list->getTransList().size());
    node->child(aisle)->child("Left")->setActive(left > kSlack);
    node->child(aisle)->child("Right")->setActive(right < end - kSlack);
  }
}

// The price for buying everything at once. This leaves out goods that aren't sold for coins.
static int priceOfAll() {
  int price = 0;
  // isSoldOut is false for locked slots, so the lock needs its own test. With 300 coins on sale,
  // 200 coins sold out, 500 coins locked and a slot for crystals, the total is 300.
  for (const auto& slot : ownShop().items)
    if (!slot->isLock && !isSoldOut(*slot) && slot->currencyType == Statics::TYPE_COINS) price += priceOf(*slot);
  return price;
}

void MaterialShopInteface::onEvent_BuyAll(Node*) {
  const int price = priceOfAll();
  if (price == 0) return UIHelp::showToast("食材都卖完了，等补货吧");
  // The time is taken now, together with the price the player is about to read, and not when the
  // question is answered. It goes along with the request as agreedAt.
  const auto buy = [readAt = ServerTime::now()] { NetSender::sendMaterial_BuyAll(readAt); };
  UIHelp::showTip_NoTitle(filled("一共[388a3e]@金币x{0}[777777]。", price) + textOf(IngredientText::reallyBuyAll),
                          Lan::but_yes, Lan::but_no, ifConfirmed(buy));
}

void MaterialShopInteface::onEvent_Upgrade(Node*) {
  // At the highest level a tap has no effect here, whereas showMaterialUpgrade would answer it
  // with a toast.
  if (ownShop().shopLevel < PellixStatic::MAXLevel_MaterialShop) UIHelp::showMaterialUpgrade();
}

void MaterialShopInteface::onEvent_Notice() {
  UIUntils::isMaterialNotice = noticeToggle->value();
  UIUntils::saveInfo();
}

void MaterialShopInteface::closeDialog(Node* obj) {
  // Cleared before the base class closes the dialog, so that refreshShop no longer reaches this
  // screen.
  instance = nullptr;
  DialogBehaviour::closeDialog(obj);
}

// ---- a card

void MaterialItem::onCreate() {
  constexpr int iconSize = 104, iconDepth = 102;
  // Made once per card; setData only gives it another picture.
  player = PrefabLoader::addUIDovPlayer(node->child("Card"), false);
  player->setShowRectLimit(iconSize);
  player->setDepth(iconDepth);
  SoundEventer::add_But_ClickSound(node.get());
}

void MaterialItem::setData(const Ref<ItemDefBean>& def, const Ref<PomMatshopItemBean>& slot) {
  itemDef = def;
  itemBean = slot;
  // Two different amounts are shown: what the player holds in the kitchen, and below it the size
  // of the lot that is sold.
  const int held = UserBean::own()->kitchen.getStorageMaterialCount(def->Id);
  node->child<Label>("Card/Title")->setText(def->Name);
  node->child<Label>("Card/Count")->setText(ShopTexts::owned(held));
  node->child<Label>("Card/Count/Label")->setText("x" + std::to_string(slot->num));
  node->child<Sprite>("Card/Cell")->setSprite(largeCellFor(def->Quality));
  showCurrency(node->child("Currency"), slot->currencyType);
  node->child<Label>("Currency/Price")->setText(std::to_string(priceOf(*slot)));
  UIUntils::initPlayerNode(player, Statics::TYPE_DISH_MATERIAL, def->Id);
  // Comes last, because it reads itemBean and itemDef and decides which of the parts filled above
  // are visible.
  refreshState();
}

void MaterialItem::onFrame() {
  // The counter runs from 0 to 11, so the state is refreshed on every twelfth frame.
  delay_ = (delay_ + 1) % kFramesBetweenUpdates;
  if (delay_ == 0) refreshState();
}

void MaterialItem::refreshState() {
  // Frames may pass before setData has supplied a slot.
  if (!itemBean) return;
  // At most one of the two is true, which leaves three states: locked, sold out, or on sale with
  // its price. When the time runs out, the next refresh swaps the countdown for the price.
  const bool isLocked = itemBean->isLock, isOut = isSoldOut(*itemBean);
  player->setAlpha(isLocked ? 0.5f : 1.0f);
  node->child("Card/Lock")->setActive(isLocked);
  node->child("Card/Count")->setActive(!isLocked);
  node->child("Card/Finish")->setActive(isOut);
  node->child("Time")->setActive(isOut);
  node->child("Currency")->setActive(!isLocked && !isOut);
  if (isLocked) showLock();
  if (isOut) node->child<Label>("Time/Label")->setText(UIUntils::timeText(timeLeftOf(*itemBean)));
}

void MaterialItem::showLock() {
  constexpr int margins = 10;
  auto* label = node->child<Label>("Card/Lock/Label");
  label->setText("商店" + UIUntils::levelText(MainIngreShopDef::unlockLv(itemDef->Id)) + Lan::but_unlock);
  // The width is measured after the text is set, as it depends on the level's wording. A label 120
  // wide gets a background of 130.
  node->child<Sprite>("Card/Lock/Bg")->setWidth(label->width() + margins);
}

void MaterialItem::onEvent_Click(Node*) {
  // The visible price lags behind the clock by up to twelve frames. If the time has just run out
  // but the card still shows the countdown, a tap opens the dialog instead of spending money on a
  // price the player hasn't seen.
  const bool showsPrice = node->child("Currency")->active();
  if (itemBean->isLock)
    UIHelp::showToast(textOf(IngredientText::needsHigherShop));
  else if (!showsPrice || isSoldOut(*itemBean))
    UIHelp::showMaterialBuyDialog(itemDef, itemBean);
  else
    NetSender::sendMaterial_Buy(itemDef, itemBean);
}

// ---- restocking

MaterialBuyDialog* UIHelp::showMaterialBuyDialog(const Ref<ItemDefBean>& itemDef,
                                                 const Ref<PomMatshopItemBean>& itemBean) {
  auto* dialog = open<MaterialBuyDialog>("MaterialShop/MaterialBuyDialog");
  if (dialog) dialog->setData(itemDef, itemBean);
  return dialog;
}

void MaterialBuyDialog::onCreate() {
  constexpr int x = 110, y = -135;
  constexpr float apart = 0.88f;  // scale of the buttons: at full size they would overlap
  instance = this;
  setShowAnim(true);
  behavourMaxLoop = kFramesBetweenUpdates - 2;
  auto* cancel = addCancelButton(node.get(), -x, y, [this](Node* button) { closeDialog(button); });
  // Shares its place with the restock button below; refreshState shows exactly one of them.
  but_Confirm = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, x, y,
                                        [this](Node* button) { onEvent_but_Confrim(button); });
  but_Supply = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, BUTTON_CURRENCY::CRYSTALS,
                                               textOf(IngredientText::restock), x, y,
                                               [this](Node* button) { onEvent_but_Supply(button); });
  for (Node* button : {cancel->node.get(), but_Confirm->node.get(), but_Supply->node.get()}) button->setScale(apart);
}

// Also runs while the dialog is open, when refreshDefBean passes the slot from a new reply, so it
// sets every part that depends on the slot.
void MaterialBuyDialog::setData(const Ref<ItemDefBean>& def, const Ref<PomMatshopItemBean>& slot) {
  itemDef = def;
  itemBean = slot;
  node->child<Label>("Item/Card/Title")->setText(def->Name);
  node->child<Label>("Item/Card/Count")->setText("x" + std::to_string(slot->num));
  node->child<Sprite>("Item/Card/Cell")->setSprite(largeCellFor(def->Quality));
  showCurrency(node->child("TotlePrice"), slot->currencyType);
  UIUntils::initPlayerNode(node->child<UIDovPlayer>("Icon"), Statics::TYPE_DISH_MATERIAL, def->Id);
  refreshState();
}

void MaterialBuyDialog::refreshState() {
  if (!itemBean) return;
  const bool isOut = isSoldOut(*itemBean);
  for (Node* part : {but_Supply->node.get(), node->child("Item/SellOut"), node->child("ItemCd")})
    part->setActive(isOut);
  for (Node* part : {but_Confirm->node.get(), node->child("TotlePrice")}) part->setActive(!isOut);
  // On sale, only the purchase price is needed. The lines below are for a sold-out slot and its
  // time left.
  if (!isOut) return node->child<Label>("TotlePrice/Label")->setText(std::to_string(priceOf(*itemBean)));
  node->child<Label>("ItemCd/Label")->setText(UIUntils::timeText(timeLeftOf(*itemBean)));
  // The crystals are worked out from the time left, so the price on the button is renewed along
  // with the countdown.
  but_Supply->setPrice(float(FormulaHandle::get_NeedCrystal_ImMaterialBuy(timeLeftOf(*itemBean))));
}

void MaterialBuyDialog::refreshDefBean() {
  MaterialBuyDialog* dialog = getInstance();
  if (!dialog) return;
  // Looks the slot up again by id, because the dialog may still hold the one from before the
  // reply. Without such a slot there is nothing left to sell, and the dialog closes.
  if (const auto slot = ownShop().getMatShopItem_ById(dialog->itemDef->Id))
    dialog->setData(dialog->itemDef, slot);
  else
    dialog->closeDialog(nullptr);
}

void MaterialBuyDialog::onEvent_but_Confrim(Node* button) {
  NetSender::sendMaterial_Buy(itemDef, itemBean);
  closeDialog(button);
}

// Leaves the dialog open: once the reply has brought the restocked slot, refreshDefBean turns this
// button into the one for buying.
void MaterialBuyDialog::onEvent_but_Supply(Node*) { NetSender::sendMaterial_Supply(itemDef->Id); }

void MaterialBuyDialog::closeDialog(Node* obj) {
  instance = nullptr;
  DialogBehaviour::closeDialog(obj);
}

}  // namespace game
