// The part of the clothes shop for trying on, the basket, buying and saving.
#include "api/restaurant.h"
#include "engine/core/log.h"
#include "model/beans/lists.h"
#include "requests/net_sender.h"
#include "staff/room/clothes/wu_shop_node.h"
#include "staff/room/room_requests.h"
#include "staff/room/room_widgets.h"
#include "staff/room/wu_layer.h"
#include "ui/blocks/buttons/top_title.h"

namespace game {

// ---- trying on

void WuShopNode::startFromSavedOutfit() {
  // Takes whatever the girl's record holds as the saved outfit, so trials have to be taken off
  // before this is called.
  nowcloths = nowclothsbackup = outfitOf(*staffBean);
  for (size_t slot = 0; slot < kWearSlots; ++slot)
    selectDef[slot] = nowcloths[slot] ? GameData::getCostumeDef(nowcloths[slot]->type, nowcloths[slot]->id) : nullptr;
  lanItems.clear();
}

void WuShopNode::setCloth(const Ref<DressDefBean>& def) {
  const size_t slot = slotOf(listType);
  // The slot's unpaid row goes first, and tryOn() adds the new one if she doesn't own it. With A
  // in the basket and selected, a tap on B swaps A for B; a tap on A instead empties the slot and
  // leaves nothing to pay for.
  delfromlan(inBasket(slot));
  select(slot, def == selectDef[slot] ? nullptr : def);
  if (selectDef[slot] && !(*staffBean->bean.*kWearKinds[slot].shown)) flipVisibility(slot);
  refreshCard();
  shopGrid->refreshItemsData();
  refreshvisiblebuts(staffBean, false);
}

void WuShopNode::select(size_t slot, const Ref<DressDefBean>& def) {
  selectDef[slot] = def;
  def ? tryOn(slot, def) : wearOnTrial(slot, nullptr);
  WuLayer::instance->setCloth(int(slot), def, staffBean);
}

void WuShopNode::tryOn(size_t slot, const Ref<DressDefBean>& def) {
  const Ref<StorageCostume> own = UserBean::own()->wardrobe.getCostume(def->type, def->Id, staffBean->getId());
  // The temporary piece isn't in the wardrobe, so ownCopiesOfOutfit() leaves it out until the
  // costume is bought.
  wearOnTrial(slot, own ? own : make<StorageCostume>(def->Id, def->type, -1));
  if (!own) addtolan(def);
}

void WuShopNode::wearOnTrial(size_t slot, const Ref<StorageCostume>& piece) {
  const WearKind& kind = kWearKinds[slot];
  // Has to be read before putOn() changes what she wears.
  const Ref<StorageCostume> before = *staffBean.*kind.worn;
  if (before && before->staffUid == staffBean->getUid()) before->staffUid = -1;  // otherwise a namesake wears it
  nowcloths[slot] = piece;
  (*staffBean.*kind.putOn)(piece, true);
  // Makes the next takeOffTrials() restore the record.
  isTrying_ = true;
}

void WuShopNode::delCloth(const Ref<DressDefBean>& def, bool clearfromlan) {
  const Ref<DressDefBean> row = def;  // copied, because `def` may refer to an element that is removed below
  for (size_t slot = 0; slot < kWearSlots; ++slot) {
    if (selectDef[slot] == row) {
      wearOnTrial(slot, nullptr);
      selectDef[slot] = nullptr;
      WuLayer::instance->setCloth(int(slot), selectDef[slot], staffBean);
    } else if (inBasket(slot) == row) {  // taken off by "undo", but still in the basket
      // undo() leaves nowcloths alone in a slot with a basket row, so the saved piece returns only
      // here.
      nowcloths[slot] = nowclothsbackup[slot];
    }
  }
  // Follows the loop, because inBasket() has to find the row there. emptyBasket() passes false,
  // since it is still walking through lanItems.
  if (clearfromlan) delfromlan(row);
  if (clearfromlan && lanItems.empty()) WuLayer::instance->addtan(tipnode.get(), false);
  refreshCard();
  shopGrid->refreshItemsData();
}

// ---- back to the saved outfit

void WuShopNode::takeOffTrials() {
  // Also keeps onHide() and onDestroy() from using staffBean before a girl has been set.
  if (!isTrying_) return;
  isTrying_ = false;
  // Only the girl's record goes back. nowcloths and selectDef stay, because outfitAnswered() still
  // reads from them what was on trial.
  for (size_t slot = 0; slot < kWearSlots; ++slot) (*staffBean.*kWearKinds[slot].putOn)(nowclothsbackup[slot], false);
  StaffFigures::redraw(staffBean->getUid());
}

void WuShopNode::resetcloths() {
  takeOffTrials();
  dressLargeFigure();
}

void WuShopNode::undo() {
  resetcloths();
  // A slot with a basket row keeps its trial piece. With the saved piece there, buyBasket() would
  // send two pieces for one slot: the saved one and the bought one.
  for (size_t slot = 0; slot < kWearSlots; ++slot)
    if (!inBasket(slot)) nowcloths[slot] = nowclothsbackup[slot];
  selectDef = {};
  refreshCard();
  shopGrid->refreshItemsData();
}

// ---- the basket

Ref<DressDefBean> WuShopNode::inBasket(size_t slot) const {
  const auto entry = firstRow(lanItems, [&](const auto& one) { return one.dressDef->type == kWearKinds[slot].type; });
  return entry ? entry->dressDef : nullptr;
}

void WuShopNode::addtolan(const Ref<DressDefBean>& def) {
  // A row that is already in the basket stays as it is; its count isn't raised. Another row of the
  // same type is replaced, which keeps one for each slot.
  if (anyWith(lanItems, [&](const auto& one) { return one.dressDef == def; })) return;
  removeFirstWith(lanItems, [&](const auto& one) { return one.dressDef->type == def->type; });
  lanItems.add(entryOf(def, TYPE_LAN, 0));
  lanItems.last()->num = 1;
}

void WuShopNode::delfromlan(const Ref<DressDefBean>& def) {
  removeFirstWith(lanItems, [&](const auto& one) { return one.dressDef == def; });
}

void WuShopNode::initlanlist() {
  GridAdapter::Entries cards;
  int crystals = 0, coins = 0;
  for (const auto& entry : lanItems) {
    cards.add(entry);
    // Whatever isn't priced in crystals counts as coins. Single rows of 20 and 30 crystals and one
    // of 500 coins give 50 and 500.
    int& total = entry->dressDef->CurrencyType == Statics::TYPE_CRYSTALS ? crystals : coins;
    total += entry->dressDef->getActualPrice(staffBean->isbirthday()) * entry->num;
  }
  refill(*tipshopGrid, cards, crossItem);
  tipzuanlabel->setText(std::to_string(crystals));
  tipqianlabel->setText(std::to_string(coins));
}

void WuShopNode::emptyBasket() {
  for (const auto& entry : lanItems) delCloth(entry->dressDef, false);
  lanItems.clear();
  initlanlist();
  WuLayer::instance->addtan(tipnode.get(), false);
}

// ---- buying and saving

void WuShopNode::buyBasket() {
  if (lanItems.empty()) return;  // tapped again while the dialog is closing
  // The labels still hold the amounts that the player saw. If they read 0 and 500 and the rebuilt
  // list gives 0 and 400, nothing is sent; the new amounts stay on show, and the next tap finds
  // them equal and buys.
  const std::string seen = tipzuanlabel->text() + " " + tipqianlabel->text();
  initlanlist();
  if (seen != tipzuanlabel->text() + " " + tipqianlabel->text())
    return WuLayer::instance->showToast("生日优惠变了，请再看一眼价格");
  NetSender::showConnectDialog(Busy::WAITING, 0, kLongestWait, /*couldCancel=*/true, /*notAllowClose=*/false);
  List<Ref<PomItem>> pieces;
  // Starts with what she owns; the loop adds the basket's pieces, which the wardrobe doesn't have
  // yet.
  Costumes outfit = ownCopiesOfOutfit();
  for (const auto& entry : lanItems)
    for (int copy = 0; copy < entry->num; ++copy) {
      const auto piece = make<StorageCostume>(entry->dressDef->Id, entry->dressDef->type, -1);
      piece->ownerStaffId = staffBean->getId();
      piece->sum = 1;
      pieces.add(piece);
      outfit.add(piece);
    }
  const auto answered = [pieces, girl = staffBean](int code) {
    // Looked up only now: the player may have left the room and entered its shop again.
    WuShopNode* page = getInstance();
    if (!page || !page->node->activeInScene() || page->staffBean != girl) return;
    if (code == Callback::SUCCESS)
      page->takePurchase(pieces);
    else
      WuLayer::instance->addtan(page->tipnode.get(), false);
  };
  NetSender::sendBuyCloths(pieces, staffBean->getUid(), staffBean->getId(), answered);
  // Sent after the purchase, because the outfit contains pieces that she gets only through it. The
  // delay is 0, as the busy sign was already asked for at once.
  saveOutfit(outfit, 0);
}

// Removes what is paid from the basket. While the purchase was pending, the player may have added more.
void WuShopNode::takePurchase(const List<Ref<PomItem>>& paid) {
  for (const auto& piece : paid) {
    const auto entry = firstRow(
        lanItems, [&](const auto& one) { return one.dressDef->type == piece->type && one.dressDef->Id == piece->id; });
    // Each paid piece lowers the count by one, so a row with a count of 1 goes at once. A row that
    // the player has swapped out meanwhile isn't found and is skipped.
    if (entry && --entry->num == 0) delfromlan(entry->dressDef);
  }
  if (lanItems.empty()) tipnode->setActive(false);
  if (tipnode->active()) initlanlist();
  node->all<TopTitle1>().at(0)->refresh();
  const Costumes pieces = ownCopiesOfOutfit();
  for (const auto& piece : pieces) WuLayer::instance->setchundang(piece->type, piece->id);
  Log::write(Log::normal, "chuanlist===========" + std::to_string(pieces.size()));
  // Builds the cards anew, so that they are checked again for what she owns.
  initBuyList(listType);
}

void WuShopNode::outfitAnswered(bool isSaved) {
  if (!isSaved && !lanItems.empty()) return;  // the purchase failed: the basket stays as it is
  std::array<Ref<DressDefBean>, kWearSlots> tried;
  // Collected before startFromSavedOutfit() overwrites both outfits, the selection and the basket.
  // A slot that was only emptied stays null here and isn't emptied again below.
  for (size_t slot = 0; slot < kWearSlots; ++slot)
    if (nowcloths[slot] != nowclothsbackup[slot]) tried[slot] = selectDef[slot];
  const auto unpaid = lanItems.copy();
  // After a success saveOutfit() has already taken the trials off and dressed her in the new
  // pieces. isTrying_ is false by then, so this can't put the old outfit back over them; it only
  // redresses the large figure.
  resetcloths();
  startFromSavedOutfit();
  lanItems = unpaid;
  if (isSaved)  // the player may have tried on more since the request
    for (size_t slot = 0; slot < kWearSlots; ++slot)
      if (tried[slot] && tried[slot] != selectDef[slot]) select(slot, tried[slot]);
  refreshCard();
  shopGrid->refreshItemsData();
  if (!isSaved) return;
  WuLayer& room = *WuLayer::instance;
  room.showToast("换装成功");
  // Starts only from idle, so that it doesn't replace something else in progress.
  if (room.nowdhkind == WuLayer::idle) room.setrandomdh(WuLayer::dressed);
}

}  // namespace game
