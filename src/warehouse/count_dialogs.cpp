/*
 * Lets the player choose a count and then sells or opens that many. A UIHelp opener creates the
 * window and hands it the goods; the setter stores them and calls show, and the confirm handler
 * reads selectCount and sends the request. The sale window stays open until the reply comes, while
 * the package windows close first. Each setter must run before its confirm handler, which relies
 * on the stored goods.
 */
#include "warehouse/count_dialogs.h"

#include "api/decoration.h"
#include "api/shop.h"
#include "api/warehouse.h"
#include "requests/net_sender.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/core/ui_help.h"

namespace game {

StoreSellDialog* UIHelp::showStoreSellDialog(const Ref<StorageItem>& propsBean, const Ref<P_ArticleBean>& propsDef,
                                             const Ref<DressDefBean>& dressDef, const Ref<RoomDefBean>& roomDef,
                                             callbackInt callInt) {
  auto* dialog = open<StoreSellDialog>("Store/StoreSellDialog");
  // The window may be null, in which case nothing is set and the caller gets the null.
  if (dialog) dialog->setArticleBean(propsBean, propsDef, dressDef, roomDef, std::move(callInt));
  return dialog;
}

StoreSellDialog* UIHelp::showStoreSellDialog(const Ref<StorageFurnitureSet>& furnBean,
                                             const Ref<FurnitureDefBean>& furnDef, callbackInt callInt) {
  auto* dialog = open<StoreSellDialog>("Store/StoreSellDialog");
  if (dialog) dialog->setFurnitureDefBean(furnBean, furnDef, std::move(callInt));
  return dialog;
}

StoreUserDialog* UIHelp::showStoreUserDialog(const Ref<P_PackDefBean>& packBean, const Ref<StorageItem>& storeItem,
                                             callbackInt callInt) {
  auto* dialog = open<StoreUserDialog>("Store/StoreUserDialog");
  if (dialog) dialog->setPackageOpen(packBean, storeItem, std::move(callInt));
  return dialog;
}

MutiBaoDialog* UIHelp::showMutiBaoDialog(const Ref<StorageItem>& item, callbackInt callInt) {
  auto* dialog = open<MutiBaoDialog>("Activity/MutiBaoDialog");
  if (dialog) dialog->setData(item, std::move(callInt));
  return dialog;
}

// ---- selling

void StoreSellDialog::onCreate() {
  // The reply to a sale finds the window through instance, as the one that asked may be gone by
  // then.
  instance = this;
  addParts(Lan::but_confirm, BUTTON_COLOR::RED);
  // refreshInfo writes to this label without a check, so it must be found before the first
  // refresh.
  label_selectPrice = node->child<Label>("Bar_Price/Label_Count");
}

void StoreSellDialog::setArticleBean(const Ref<StorageItem>& item, const Ref<P_ArticleBean>& article,
                                     const Ref<DressDefBean>& dress, const Ref<RoomDefBean>& room, callbackInt done) {
  // Stored before show, because priceOfOne reads propsBean as long as furnDef is empty.
  propsBean = item;
  propsDef = article;
  dressDef = dress;
  roomDef = room;
  callInt = std::move(done);
  show(item->type, item->id, RewardBean::getItemName(item->type, item->id), item->getSum(), item->getSum());
}

void StoreSellDialog::setFurnitureDefBean(const Ref<StorageFurnitureSet>& set, const Ref<FurnitureDefBean>& design,
                                          callbackInt done) {
  furnBean = set;
  furnDef = design;
  callInt = std::move(done);
  // Only spare pieces are for sale: a set of 5 with 2 in use offers 3. The list isn't cleared
  // first, so this expects a newly opened window.
  for (const Ref<StorageFurniture>& piece : set->furnitures)
    if (piece->isSpare()) spareUids_.add(piece->uid);
  show(set->type, set->id, design->Name, spareUids_.size(), spareUids_.size());
}

// furnDef marks a furniture sale. Without it propsBean must be set, which setArticleBean sees to.
int StoreSellDialog::priceOfOne() const {
  return furnDef ? furnDef->sellingPrice() : sellingPriceOf(propsBean->type, propsBean->id);
}

// Widens the count before multiplying: 50,000 pieces at 50,000 each make 2,500,000,000, which is
// more than a 32-bit int holds.
void StoreSellDialog::refreshInfo() { label_selectPrice->setText(std::to_string(int64_t(selectCount) * priceOfOne())); }

// Returns the pieces to sell. A second tap on "sell" names the same ones again, so that a late reply doesn't cost the
// player any others.
List<int64_t> StoreSellDialog::chosenPieces() const {
  List<int64_t> uids;
  // Takes from the front in a fixed order: of 11, 12 and 13 with a count of 2 it gives 11 and 12.
  for (const int64_t uid : spareUids_)
    if (uids.size() < selectCount) uids.add(uid);
  return uids;
}

void StoreSellDialog::onEvent_but_Confrim(Node* button) {
  // A count of 0 closes the window without a request, and the opener isn't called.
  if (selectCount < 1) return closeDialog(button);
  // Over a slow connection the player may have closed this window and opened it anew before the reply. If it now offers
  // other pieces of furniture, it stays open. For items it offers the same stack, so it closes.
  const callbackInt sold = [item = propsBean, uids = spareUids_, opener = callInt](int) {
    // Uses captured copies rather than the window's fields, so the opener is told even after the
    // window has gone.
    callBack(opener, Callback::SUCCESS);
    // Looks at instance only after the opener has run, as that may have changed the windows. A
    // furniture window has no propsBean, so the reply to an item sale leaves it open.
    const bool isSameQuestion =
        instance && (item ? instance->propsBean == item : instance->spareUids_.isSameList(uids));
    if (isSameQuestion) instance->closeDialog(nullptr);
  };
  // Only setArticleBean fills propsBean, so an empty one means furniture, which is sold by uid and
  // not by count.
  if (propsBean) return NetSender::sendSellItem(propsBean, selectCount, sold);
  NetSender::sendSellFurniture(chosenPieces(), sold);
}

// ---- opening

static void showPackages(CountDialog& dialog, const StorageItem& packages) {
  // Caps one opening at 30: a stack of 45 offers 30, and a stack of 12 offers 12. The last
  // argument is 1, whereas a sale passes the full amount there.
  constexpr int mostAtOnce = 30;
  dialog.show(packages.type, packages.id, RewardBean::getItemName(packages.type, packages.id),
              std::min(packages.getSum(), mostAtOnce), 1);
}

void StoreUserDialog::onCreate() {
  instance = this;
  addParts(Lan::but_open);
}

void StoreUserDialog::setPackageOpen(const Ref<P_PackDefBean>& package, const Ref<StorageItem>& item,
                                     callbackInt done) {
  packBean = package;
  storeItem = item;
  callInt = std::move(done);
  showPackages(*this, *item);
}

void StoreUserDialog::onEvent_but_Confrim(Node* button) {
  // Closing first leaves no button for a second tap. The fields are read afterwards, so the object
  // must outlive this call.
  closeDialog(button);
  if (selectCount > 0) NetSender::sendOpenGamePackage(storeItem->id, 0, callInt, selectCount);
}

void MutiBaoDialog::onCreate() { addParts(Lan::but_open); }

void MutiBaoDialog::setData(const Ref<StorageItem>& packages, callbackInt done) {
  // packages must not be null, as it is dereferenced below to show the count.
  item = packages;
  callInt = std::move(done);
  showPackages(*this, *item);
}

void MutiBaoDialog::onEvent_but_open(Node* button) {
  closeDialog(button);
  // Passes the chosen count on to openGift, which gets the stack itself rather than its id. With a
  // count of 0 the window just closes.
  if (selectCount > 0) UIHelp::openGift(item, callInt, selectCount);
}

}  // namespace game
