#include "dispatch/takeout/order_rows.h"

#include "api/dispatch.h"
#include "api/friends.h"
#include "defs/rows/global.h"
#include "device/sound_eventer.h"
#include "dispatch/errands.h"
#include "restaurant/actors/prefabs.h"
#include "text/names/trade.h"
#include "ui/blocks/cells/reward_cells.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/item_icons.h"
#include "ui/core/refresh_pace.h"
#include "ui/core/ui_untils.h"

namespace game {

void TakeOutRows::showOrder(Node* row, const Ref<PomTakeoutOrderBean>& order, int index, callbackInt chosen) {
  row->get<TakeOut_LeftItem>()->setTakeoutOrderBean(order, index, std::move(chosen));
}

Ref<GridItem_Data> TakeOutRows::entryOf(const Ref<UserBean>& owner, const Ref<PomTakeoutOrderBean>& order,
                                        const Ref<PomTakeoutOrderItemBean>& item) {
  auto entry = make<TakeOut_MenuItem_Data>();
  entry->user = owner;
  entry->orderBean = order;
  entry->menuBean = item;
  return entry;
}

// ---- an order

void TakeOut_LeftItem::onCreate() {
  bg = node->get<Sprite>();
  label_lv = node->child<Label>("Label_Lv");
  obj_stateRevice = node->child("State_Revice");
  obj_stateIng = node->child("State_Ing");
  obj_stateFinish = node->child("State_Finish");
  sprite_Progress = node->child<Sprite>("Progress");
  shadow = node->child("GrayShadow");
  touch(node.get()).press.add(this, [this](Node*, bool down) {
    if (down && callInt) callInt(index);
  });
  SoundEventer::add_But_ClickSound(node.get());
}

void TakeOut_LeftItem::onStart() {
  GridItem::onStart();
  PellixStatic::order_CdTime = GlobalDef::getValue("ORDER_CANCEL_CD_VALUE") * 1000;
}

void TakeOut_LeftItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<TakeOut_LeftItem_Data>();
  setTakeoutOrderBean(entry->bean, entry->index, entry->callInt);
}

void TakeOut_LeftItem::setTakeoutOrderBean(const Ref<PomTakeoutOrderBean>& order, int place, callbackInt chosen) {
  bean = order;
  index = place;
  callInt = std::move(chosen);
  const OrderBean& row = *Order::datas[bean->order_template_id];
  label_lv->setText(UIUntils::levelText(row.Difficult));
  if (paintNode) destroy(paintNode->node.get());
  paintNode = newPrefab<PaintNode>("vpaintnode");
  UIUntils::initPlayerNode(node.get(), paintNode.get(), "Icon_Staff", 0, row.MonitorID);
  paintNode->node->setScale({0.79f, 0.79f, 1});
  paintNode->setdepth(20);
  refreshBut();
}

void TakeOut_LeftItem::onFrame() {
  if (isRefreshDue(delay, maxLoop)) refreshBut();
}

void TakeOut_LeftItem::refreshBut() {
  if (!bean) return;
  const bool coolsDown = !bean->isFinish() && bean->isCding();
  obj_stateFinish->setActive(bean->isFinish());
  obj_stateIng->setActive(!coolsDown && bean->isSending());
  obj_stateRevice->setActive(bean->isOrdertaking());
  shadow->setActive(coolsDown);
  sprite_Progress->node->setActive(coolsDown);
  if (coolsDown)
    sprite_Progress->setAmount(float(Errands::timeUntil(bean->next_cd_over_time)) / float(PellixStatic::order_CdTime));
}

// ---- one of its goods

void TakeOut_MenuItem::initWidget() {
  if (paintNode) return;
  bg_normal = node->child("BG1");
  bg_request = node->child("BG2");
  bg_buzu = node->child("BG3");
  label_count = node->child<Label>("Label");
  finishSprite = node->child("Finish");
  imgNode = node->child<ImgNode>("HeadIcon");
  label_FriendName = node->child<Label>("HeadIcon/Label");
  paintNode = PrefabLoader::addUIDovPlayer(node.get(), false);
  for (Node* part : {node.get(), imgNode->node.get()})
    touch(part).click.set(this, &TakeOut_MenuItem::onEvent_clickItem);
  SoundEventer::add_But_ClickSound(node.get());
}

void TakeOut_MenuItem::initItem(const Ref<GridItem_Data>& data) {
  const auto entry = data.as<TakeOut_MenuItem_Data>();
  setMenuItemBean(entry->user, entry->orderBean, entry->menuBean);
}

void TakeOut_MenuItem::setMenuItemBean(const Ref<UserBean>& owner, const Ref<PomTakeoutOrderBean>& order,
                                       const Ref<PomTakeoutOrderItemBean>& item) {
  initWidget();
  user = owner;
  orderBean = order;
  menuBean = item;
  showItemIcon(paintNode, *make<RewardBean>(item->type, item->id, 0), 100, 100);
  paintNode->node->setPosition({0, 12});
  refreshInfo();
}

static std::string heldOfWanted(const PomItem& item) {
  return filled(isShortOf(item) ? "[ff0000]{0}/{1}" : "[316b47]{0}/{1}", NetSender::fill_OrderMenu(item.type, item.id),
                item.getSum());
}

void TakeOut_MenuItem::refreshInfo() {
  if (!menuBean) return;
  const bool isFilled = menuBean->isClear() || (isOwn() && (orderBean->isSending() || orderBean->isFinish()));
  const bool asks = menuBean->isSeekHelp() && !(isOwn() && isFilled);
  const bool isShort = !asks && isOwn() && !isFilled && isShortOf(*menuBean);
  bg_request->setActive(asks);
  bg_buzu->setActive(isShort);
  bg_normal->setActive(!asks && !isShort);
  label_count->setColour({1, 1, 1, 1});
  label_count->setText(isFilled ? "[422f2f]" + textOf(OrderText::isFilled) : heldOfWanted(*menuBean));
  finishSprite->setActive(isFilled);
  showHelper();
}

void TakeOut_MenuItem::showHelper() {
  const bool wasHelped = menuBean->assistUserId > 0;
  imgNode->node->setActive(wasHelped);
  paintNode->node->setActive(!wasHelped);
  label_count->node->setActive(!wasHelped);
  if (!wasHelped) return;
  PlayerHead& helper = PlayerHead::in(*imgNode);
  if (!helper.isShowing(menuBean->assistUserId)) helper.showPlayer(menuBean->assistUserId, 0, Avatar::SIZE_MEDIUM);
  label_FriendName->setText(menuBean->assistNickname);
}

void TakeOut_MenuItem::onEvent_clickItem(Node* obj) {
  if (!orderBean || !orderBean->isOrdertaking()) return;
  if (isOwn() && menuBean->assistUserId > 0)
    UIHelp::showPlayerInfo(menuBean->assistUserId);
  else if (!menuBean->isClear() && (isOwn() || menuBean->isSeekHelp()))
    UIHelp::showTakeOutAllocateGood(this, obj);
}

}  // namespace game
