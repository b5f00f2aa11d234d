// One design among a blueprint's furniture: how many pieces it needs, and how many the player has.
#include "api/feedback.h"
#include "api/shop.h"
#include "api/visits.h"
#include "defs/rows/furniture.h"
#include "defs/rows/shops.h"
#include "player/user_bean.h"
#include "restaurant/decoration/blueprints/details.h"
#include "text/names/restaurant.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_untils.h"

namespace game {

// A type and id without a definition stop at the null check, so the unlock state, currency and
// price stay at their defaults. Theme furniture counts as unlocked at whatever restaurant level,
// and returns before the price is read because its way in is the theme's shop, not the cart.
FurnitureKind::FurnitureKind(int type, int id, int bluePrintType)
    : type(type), id(id), bluePrintType(bluePrintType), def(GameData::getFurnitureDef(type, id)) {
  if (!def) return;
  isThemeFurniture = ThemePoolCardDef::getThemeType(type, id) != -1;
  isUnlocked = isThemeFurniture || UserBean::own()->getRestaurantLevel() >= def->UnlockLv;
  if (isThemeFurniture) return;
  currencyType = def->CurrencyType;
  price = def->getActualPrice();
}

// ---- showing

void BlueDetailsItem::initWidget() {
  player = node->child<UIDovPlayer>("player");
  label_Count = node->child<Label>("Label");
  label_Had = node->child<Label>("HadLabel");
  // Widgets may be set up again for the same row; the button made the first time is kept, so no
  // second one is stacked on it.
  if (but_Buy) return;
  but_Buy = PellixButton::addButton(node.get(), BUTTON_SIZE::SMALL104, BUTTON_COLOR::NEW, Lan::buy, 0, -55,
                                    [this](Node* obj) { onEvent_clickBuy(obj); });
  but_Buy->node->name = "Buy";
}

void BlueDetailsItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<BlueDetailsItem_Data>();
  node->child("Unknown")->setActive(!kind().def);
  if (kind().def) {
    player->setShowRectLimit(90);
    UIUntils::initPlayerNode(player, kind().type, kind().id)->setDepth(5);
  }
  showWayTo();
  refreshInfo();
}

void BlueDetailsItem::showWayTo() {
  // A kind without a definition counts as open. That keeps the level text below from reading
  // `UnlockLv` through a null definition.
  const bool isOpen = kind().isUnlocked || !kind().def;
  if (kind().isThemeFurniture)
    but_Buy->setText(Lan::toRoll);
  else
    but_Buy->setText(isOpen ? Lan::buy : UIUntils::levelText(kind().def->UnlockLv));
  ButtonState& state = ButtonState::of(but_Buy);
  isOpen ? state.ready() : state.flat(textOf(BlueprintText::pieceIsLocked));
}

void BlueDetailsItem::refreshInfo() {
  haveSum = countOwned();
  // With 3 of 4 pieces the label reads 3/4, the 3 in the colour for too few, and the button stays.
  // At 4 of 4 the button gives way to `label_Had`. A kind without a definition has no button in
  // either case.
  const bool isEnough = haveSum >= kind().needSum;
  label_Count->setText((isEnough ? "[316b47]" : "[ff4746]") + std::to_string(haveSum) + "[626262]/" +
                       std::to_string(kind().needSum));
  but_Buy->node->setActive(!isEnough && kind().def);
  label_Had->node->setActive(isEnough);
}

// ---- what is missing

int BlueDetailsItem::countOwned() const {
  return kind().def ? UserBean::own()->furniture.getFurnitureAllSum(kind().type, kind().id, kind().bluePrintType) : 0;
}

// A row adds to the coin total or to the crystal total, not to both, because its kind has one
// currency.
int BlueDetailsItem::remainTotleCoinsPrice() const {
  return kind().currencyType == Statics::TYPE_COINS ? getNeedCount() * kind().price : 0;
}

int BlueDetailsItem::remainTotleCrystalPrice() const {
  return kind().currencyType == Statics::TYPE_CRYSTALS ? getNeedCount() * kind().price : 0;
}

void BlueDetailsItem::onEvent_clickBuy(Node*) {
  // Counted afresh instead of taken from `haveSum`, which is as old as the last `refreshInfo`.
  // Needing 4 and owning 1 puts 3 into the cart.
  const int missing = kind().needSum - countOwned();
  if (missing <= 0) return;
  if (kind().isThemeFurniture) {
    // Not -1 here, because `isThemeFurniture` was set by this same lookup.
    const int theme = ThemePoolCardDef::getThemeType(kind().type, kind().id);
    return NetSender::sendVisit(ThemePoolTypeDef::datas[theme]->ShopId, NetSender::VISIT_THEME, 0, {}, false);
  }
  // Relies on the state that `showWayTo` gave the button; a locked piece was made flat there.
  if (ButtonState::of(but_Buy).refuses()) return;
  Array<int> counts(1);
  counts[0] = missing;
  Shops::showCart({kind().def}, counts, false);
}

}  // namespace game
