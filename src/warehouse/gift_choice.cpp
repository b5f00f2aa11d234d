#include "warehouse/gift_choice.h"

#include "api/feedback.h"
#include "api/shop.h"
#include "api/warehouse.h"
#include "common/installation.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "model/beans/records.h"
#include "player/user_bean.h"
#include "text/lan.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/lists/entries.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/blocks/resources/texture_manager.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

static Ref<RewardBean> asPackage(const StorageItem& item) {
  return make<RewardBean>(item.type, item.id, item.getSum());
}

void UIHelp::openGift(const Ref<StorageItem>& item, callbackInt callInt, int sum) {
  if (auto* dialog = open<GiftOpen>("GiftOpen")) dialog->setGiftBean(asPackage(*item), std::move(callInt), sum);
}

void UIHelp::openGiftStaffPiece(const Ref<StorageItem>& item, callbackInt callInt) {
  if (auto* dialog = open<GiftStaffPiece>("GiftStaffPiece")) dialog->setGiftBean(asPackage(*item), std::move(callInt));
}

// ---- what both dialogs share

RewardList GiftChoice::contents() const {
  const bool isKnown = bean->type == Statics::TYPE_GAME_PACKAGE && bean->id < P_PackDef::datas.size();
  return isKnown ? P_PackDef::datas[bean->id]->rewards : RewardList{bean};
}

template <class Entry>
void GiftChoice::offer(const Ref<RewardBean>& package, callbackInt done, std::function<void(int place)> tapped) {
  bean = package;
  callInt = std::move(done);
  GridAdapter::Entries entries;
  for (const Ref<RewardBean>& reward : contents()) {
    const auto entry = make<Entry>();
    entry->id = entries.size();
    entry->bean = reward;
    entry->callIntObj = [tapped, place = entry->id](int, const Ref<Record>&) { tapped(place); };
    entries.add(entry);
  }
  refill(*gridAdapter, entries, obj_Item);
  centreRow(*gridAdapter);
}

void GiftChoice::take(int packages) {
  const RewardBean& chosen = *contents()[selectId];
  if (chosen.type != Statics::TYPE_STAFF || !UserBean::own()->girls.getStaff(chosen.id)) return send(packages);
  UIHelp::showTip_NoTitle("已拥有该店员，是否确认领取？", Lan::but_confirm, Lan::but_contle,
                          ifConfirmed(this, [this] { send(1); }));
}

void GiftChoice::send(int packages) {
  closeDialog(nullptr);
  NetSender::sendOpenGamePackage(bean->id, selectId, callInt, packages);
}

// ---- the dialog for things

void GiftOpen::onCreate() {
  addCloseButton(243, 131);
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -190,
                          [this](Node* button) { onEvent_clickContrim(button); });
  gridAdapter = node->child<GridAdapter>("GridList/GridList");
  obj_Item = PrefabLoader::getPrefab("Tip/RewardItem_Count");
}

void GiftOpen::setGiftBean(const Ref<RewardBean>& package, callbackInt done, int packages) {
  sum = packages;
  offer<RewardItem_Count_Data>(package, std::move(done), [this](int place) { setSelectIndex(place); });
  setSelectIndex(0);
}

void GiftOpen::setSelectIndex(int index) {
  const GridAdapter::Rows& rows = gridAdapter->getTransList();
  selectId = index < rows.size() ? index : -1;
  for (int place = 0; place < rows.size(); ++place) {
    auto* cell = rows[place]->node->get<RewardItem_Count>();
    cell->setOpenSelectMode();
    cell->setSelected(place == index);
  }
}

void GiftOpen::onEvent_clickContrim(Node*) {
  if (selectId < 0) return UIHelp::showToast("选择一个奖励物品吧~");
  take(sum);
}

// ---- the dialog for girls

void GiftStaffPiece::onCreate() {
  setShowAnim(true);
  addCloseButton(646, 329);
  gridAdapter = node->child<GridAdapter>("GridList/GridList");
  obj_Item = node->child("Item");
}

void GiftStaffPiece::setGiftBean(const Ref<RewardBean>& package, callbackInt done) {
  offer<GiftStaffPieceItem_Data>(package, std::move(done), [this](int place) {
    selectId = place;
    onEvent_clickContrim(nullptr);
  });
}

void GiftStaffPieceItem::initWidget() {
  if (label_Name) return;
  label_Name = node->child<Label>("Name");
  rareSprite = node->child<Sprite>("Rare");
  tex_Role = node->child<Picture>("Texture");
  PellixButton::addButton(node.get(), BUTTON_SIZE::BIG, BUTTON_COLOR::YELLOR, Lan::but_confirm, 0, -257,
                          [this](Node*) { temp->callIntObj(temp->id, temp->bean); });
}

void GiftStaffPieceItem::initItem(const Ref<GridItem_Data>& data) {
  temp = data.as<GiftStaffPieceItem_Data>();
  setStaffPieceBean(temp->bean);
}

void GiftStaffPieceItem::setStaffPieceBean(const Ref<RewardBean>& reward) {
  if (reward->id < 0 || reward->id >= StaffDef::datas.size()) return;
  const StaffDefBean& girl = *StaffDef::datas[reward->id];
  label_Name->setText(girl.Name);
  rareSprite->setSprite(pingzhisprname[girl.Rare]);
  rareSprite->pixelPerfect();
  role = PellixStatic::roleRoot + girl.RoomPIC;
  tex_Role->setTexture(TextureManager::loadImagePng(role));
  tex_Role->pixelPerfect();
}

void GiftStaffPieceItem::onDestroy() {
  if (!role.empty()) TextureManager::releaseTexture(role);
}

}  // namespace game
