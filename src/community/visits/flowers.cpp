#include "community/visits/flowers.h"

#include "community/visits/visit_requests.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "model/beans/people/user_info.h"
#include "restaurant/actors/prefabs.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "ui/blocks/buttons/button_state.h"
#include "ui/blocks/lists/entries.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_untils.h"

namespace game {

GiveFlowerInterface* UIHelp::showGiveFlower(const Ref<UserInfo>& info) {
  auto* dialog = open<GiveFlowerInterface>("Visit/GiveFlower");
  if (dialog) dialog->setUserInfo(info);
  return dialog;
}

void GiveFlowerInterface::onCreate() {
  setShowAnim(true);
  addCloseButton(605, 317);
}

void GiveFlowerInterface::onStart() {
  if (UserBean::own()) initList();
}

void GiveFlowerInterface::initList() {
  const auto entries = entriesFor<GiveFlowerItem_Data>(P_Article::datas_flower, [this](auto& entry, auto& kind) {
    entry.giveInte = this;
    entry.index = entry.id;
    entry.def = kind;
  });
  refill(*grid, entries, item, GRID_TYPE_READLOAD);
}

void GiveFlowerInterface::onFrame() {
  DialogBehaviour::onFrame();
  if (UserBean::own()) label_Crystal->setText(std::to_string(UserBean::own()->gameData->getBoughtCrystals()));
}

// ---- one kind of flower

void GiveFlowerItem::initWidget() {
  if (but_yellow) return;
  but_yellow = PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, textOf(FlowerText::give), 0,
                                       -230, [this](Node* button) { onEvent_but_SendGift(button); });
  but_yellow->node->name = "Give";
  paintNode = newPrefab<PaintNode>("vpaintnode");
}

void GiveFlowerItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<GiveFlowerItem_Data>();
  setFlowerDef(entry->giveInte, entry->index, entry->def);
}

// The number of free flowers changes at midnight.
void GiveFlowerItem::uiUpdate() {
  if (def && isFreeKind() && freeOnesShown_ != UserBean::own()->help.getFreeFlowerSum()) showWayToPay();
}

bool GiveFlowerItem::isFreeKind() const { return def->ID == PellixStatic::FREE_FLOWER_ID; }
bool GiveFlowerItem::isForVips() const { return !isFreeKind() && def->CurrencyType == Statics::TYPE_CRYSTALS; }
bool GiveFlowerItem::isBarred() const { return isForVips() && UserBean::own()->getVipLevel() < 1; }
int GiveFlowerItem::owned() const { return UserBean::own()->getItemSum(Statics::TYPE_FLOWER, def->ID); }

void GiveFlowerItem::setFlowerDef(Ptr<GiveFlowerInterface> giveInte, int index, const Ref<P_ArticleBean>& def) {
  this->giveInte = giveInte;
  this->index = index;
  this->def = def;
  UIUntils::initPlayerNode(node.get(), paintNode.get(), def->Type, def->ID);
  paintNode->node->setPosition({0, 90});
  paintNode->node->setScale(1.4f);
  paintNode->setdepth(8);
  label_Title->setText(def->Name);
  label_Count->setText("x" + std::to_string(def->EffectNumber));
  Label_ItemCount->setText(Lan::remain + ": x" + std::to_string(owned()));
  Label_ItemCount->setEnabled(owned() > 0);  // hidden if 0, because free flowers may be left
  showWayToPay();
}

void GiveFlowerItem::showWayToPay() {
  const int freeOnes = freeOnesShown_ = UserBean::own()->help.getFreeFlowerSum();
  const bool isUsedUp = isFreeKind() && freeOnes < 1;
  label_Dest->setText(isFreeKind() ? filled(textOf(FlowerText::freeOnesLeft), freeOnes)
                                   : filled(textOf(FlowerText::bothGetFlowers), def->EffectNumber, def->EffectNumber));
  currency_item->setActive(!isFreeKind());
  icon_Diamond->setActive(def->CurrencyType == Statics::TYPE_CRYSTALS);
  icon_Coins->setActive(def->CurrencyType == Statics::TYPE_COINS);
  label_Price->setText(std::to_string(def->Price));
  obj_VipFlag->setActive(isForVips());
  obj_FreeTip->setActive(isUsedUp);
  but_yellow->node->setActive(!isUsedUp);
  if (isBarred())
    ButtonState::of(but_yellow).locked(UIUntils::vipText(1));
  else
    ButtonState::of(but_yellow).ready();
  but_yellow->setText(textOf(isFreeKind() ? FlowerText::giveForFree : FlowerText::give));
}

// ---- giving

void GiveFlowerItem::onEvent_but_SendGift(Node*) {
  if (ButtonState::of(but_yellow).refuses()) return;
  if (isFreeKind() && UserBean::own()->help.getFreeFlowerSum() >= 1) return send(true);
  if (owned() >= 1)
    send(false);
  else
    offerToBuy();
}

void GiveFlowerItem::offerToBuy() {
  const UserBean& player = *UserBean::own();
  const bool inCrystals = def->CurrencyType == Statics::TYPE_CRYSTALS;
  if (!inCrystals && def->CurrencyType != Statics::TYPE_COINS) return;
  if (inCrystals && player.gameData->getBoughtCrystals() < def->Price)
    return UIHelp::showBoughtCrystalLassTip(textOf(GeneralText::onlyBoughtCrystals));
  if (!inCrystals && player.getCoins() < def->Price) return UIHelp::showToast(textOf(GeneralText::tooFewCoins));
  const std::string question = filled(textOf(inCrystals ? FlowerText::buyForCrystals : FlowerText::buyForCoins),
                                      def->Price, def->EffectNumber, Label::plain(giveInte->info->nick_name));
  UIHelp::showTip_NoTitle(question, Lan::but_yes, Lan::but_no, ifConfirmed(this, [this] { send(false); }));
}

void GiveFlowerItem::send(bool free) {
  NetSender::sendSendFlower(giveInte->info->userId, def, free, [row = Ptr(this)](int code) {
    if (code == Callback::SUCCESS && row) row->setFlowerDef(row->giveInte, row->index, row->def);
  });
}

}  // namespace game
