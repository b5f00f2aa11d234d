#include "shop/furniture/theme_draw.h"

#include "api/shop.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/furniture.h"
#include "player/user_bean.h"
#include "shop/shop_requests.h"
#include "shop/shop_words.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/cells/goods_card.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"

namespace game {

static constexpr int kOneDrawX = 144, kTenDrawsX = 431;
static constexpr int kDrawButtonsY = -384, kDrawButtonsInSaleY = -391, kFormerPricesY = -346;

static Ref<FurnitureDefBean> prizeOf(const Ref<ThemePoolCardBean>& card) {
  return GameData::getFurnitureDefBean(card->ItemType, card->ItemID);
}

// ---- the machine

FurnitureRobot* UIHelp::showFurnitureRobot(int themeType) {
  auto* machine = open<FurnitureRobot>("Furniture/FurnitureRobot");
  if (machine) machine->initList(themeType);
  return machine;
}

void FurnitureRobot::onCreate() {
  setShowAnim(true);
  addCloseButton(663, 391);
  gridAdapter = node->child<GridAdapter>("Scroll View/Grid");
  obj_Item = node->child("Item");
  buttCard = node->child("Button_Card");
  but_TenCard = node->child("Button_TenCard");
  label_Price = buttCard->child<Label>("Button/labelPrice");
  label_TenPrice = but_TenCard->child<Label>("Button/labelPrice");
  label_1SaleDiscount = node->child<Label>("OneLabel");
  label_10SaleDiscount = node->child<Label>("TenLabel");
  for (const bool ten : {false, true})
    touch((ten ? but_TenCard : buttCard).get()).click.set(this, [this, ten](Node* button) {
      if (!ButtonState::of(button).refuses()) draw(ten, true);
    });
  touch(gongshibut.get()).click.set(this, [this](Node*) { UIHelp::showGongShi(showDatas); });
}

void FurnitureRobot::initList(int theme) {
  themeType = theme;
  typeBean = ThemePoolTypeDef::datas[themeType];
  buttonType = ShopTexts::buttonFor(typeBean->currencyType);
  buttOne = addDrawButton(false);
  buttTen = addDrawButton(true);
  listCards();
  uiUpdate();
}

PellixButtonCurrency* FurnitureRobot::addDrawButton(bool ten) {
  auto* button = PellixButtonCurrency::addButton(node.get(), BUTTON_TYPE::NORMAL, buttonType, ten ? "抽十次" : "抽一次",
                                                 ten ? kTenDrawsX : kOneDrawX, kDrawButtonsY,
                                                 [this, ten](Node*) { askToDraw(ten); });
  button->node->name = ten ? "Ten" : "One";
  return button;
}

void FurnitureRobot::listCards() {
  showDatas = ThemePoolCardDef::cardsOf(themeType);
  exchangeSort(showDatas, [](auto& a, auto& b) { return prizeOf(a)->GP > prizeOf(b)->GP; });
  const auto entries = entriesHolding(showDatas, &FurnitureRobotItem_Data::def);
  refill(*gridAdapter, entries, obj_Item);
}

static void showTickets(const Ptr<Node>& button, const Ptr<Label>& label, int needed) {
  const auto ticket = make<RewardBean>(PellixStatic::TYPE_RECURIT, PellixStatic::ID_RECURIT_THEME, 0);
  const int held = UserBean::own()->getItemSum(ticket->type, ticket->id);
  const bool isEnough = held >= std::max(needed, 1);
  label->setText(filled("{0}{1}[27323A]/{2}", isEnough ? "[0a9d14]" : "[ff0000]", held, needed));
  ButtonState::of(button).readyIf(isEnough, ticket->getItemName() + "不足");
}

void FurnitureRobot::uiUpdate() {
  if (!typeBean) return;  // no data: `--show` displays the template alone
  showTickets(buttCard, label_Price, typeBean->ThemeCard);
  showTickets(but_TenCard, label_TenPrice, typeBean->ThemeCard * 10);
  showSale();
}

void FurnitureRobot::showSale() {
  const bool isSale = ThemePoolTypeDef::isDiscounted(typeBean);
  const auto showFormer = [=](Label& label, int price, int x) {
    label.node->setActive(isSale);
    label.node->setPosition({float(x), kFormerPricesY});
    label.setText(ShopTexts::struckInRed(price));
  };
  showFormer(*label_1SaleDiscount, typeBean->onePrice, kOneDrawX);
  showFormer(*label_10SaleDiscount, typeBean->tenPrice, kTenDrawsX);
  buttOne->setPrice(float(priceOf(false)));
  buttTen->setPrice(float(priceOf(true)));
  for (const Ptr<Node>& button : {buttOne->node, buttTen->node, buttCard, but_TenCard})
    button->setPosition({button->position().x, float(isSale ? kDrawButtonsInSaleY : kDrawButtonsY)});
}

int FurnitureRobot::priceOf(bool ten) const { return ThemePoolTypeDef::getActualPrice(themeType, ten); }

void FurnitureRobot::askToDraw(bool ten) {
  const int price = priceOf(ten);
  constexpr const char* signs[] = {"@jb", "@zs", "@hg"};
  const std::string question =
      filled(ten ? "是否花费{0}{1}进行一次主题家具十连抽取？" : "是否花费{0}{1}进行一次主题家具抽取？",
             signs[int(buttonType)], price);
  const auto drawAtThisPrice = [=, this] {
    if (priceOf(ten) == price)
      draw(ten, false);
    else
      askToDraw(ten);  // a sale has ended before the player confirmed
  };
  UIHelp::showTip_NoTitle(question, Lan::but_yes, Lan::but_no, ifConfirmed(this, drawAtThisPrice));
}

void FurnitureRobot::draw(bool ten, bool withTickets) {
  using namespace NetSender;
  sendRollFurniture(typeBean, themeType, ten ? ROLL_FURNITURE_TEN : ROLL_FURNITURE_ONE, withTickets);
}

// ---- a prize

void FurnitureRobotItem::initWidget() {
  label_Count = node->child<Label>("Label_Count");
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
}

void FurnitureRobotItem::initItem(const Ref<GridItem_Data>& data) { setBean(data.as<FurnitureRobotItem_Data>()->def); }

void FurnitureRobotItem::setBean(const Ref<ThemePoolCardBean>& card) {
  def = card;
  const Ref<FurnitureDefBean> prize = prizeOf(def);
  GoodsCard::chooseStage(node.get(), prize->type);
  node->child<Label>("Title/Label")->setText(prize->Name);
  node->child<Label>("gp/Label")->setText(std::to_string(prize->GP));
  uiUpdate();
  showItemIcon(paintNode, *make<RewardBean>(prize->type, prize->Id, 0), 160, 100);
  paintNode->node->setPosition({0, -7});
}

void FurnitureRobotItem::uiUpdate() {
  const int owned = UserBean::own()->gameData->getStorageFurnitureList(def->ItemType, def->ItemID).size();
  label_Count->node->setActive(owned > 0);
  label_Count->setText(ShopTexts::owned(owned));
}

// ---- the odds

GongShiDialog* UIHelp::showGongShi(const Rows<ThemePoolCardBean>& themeType) {
  auto* notice = open<GongShiDialog>("Furniture/GongShiDialog");
  if (notice) notice->setText(themeType);
  return notice;
}

void GongShiDialog::onCreate() {
  const auto close = [this](Node* obj) { closeDialog(obj); };
  setShowAnim(true);
  PellixButtonClose::addButton(node.get(), 286, 304, close);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -294, close);
}

void GongShiDialog::setText(const Rows<ThemePoolCardBean>& showDatas) {
  int total = 0;
  for (const auto& card : showDatas) total += card->RoundNum;
  std::string lines;
  for (const auto& card : showDatas)
    lines +=
        filled("{0}*{1}    {2}%\n", card->Desc, card->Number, fixed(float(card->RoundNum) / float(total) * 100, 2));
  jilulabel->setText(lines);
}

}  // namespace game
