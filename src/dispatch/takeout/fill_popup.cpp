#include "dispatch/takeout/fill_popup.h"

#include "api/kitchen.h"
#include "api/shelves.h"
#include "defs/rows/kitchen.h"
#include "dispatch/errands.h"
#include "dispatch/takeout/takeout_requests.h"
#include "engine/core/log.h"
#include "model/rules/dispatch_rules.h"
#include "text/names/trade.h"
#include "ui/core/ui_help.h"

namespace game {

TakeOutAllcGoods* UIHelp::showTakeOutAllocateGood(TakeOut_MenuItem* bean, Node* obj) {
  auto* popUp = open<TakeOutAllcGoods>("TakeOut/TakeOutAllcGoods", false);
  if (popUp) popUp->setMenuItemBean(bean, obj);
  return popUp;
}

int TakeOutAllcGoods::getCrystalPrice(int type, int id, int sum) {
  return TakeOutRules::crystalsToFill(*UserBean::own()->gameData, type, id, sum);
}

// ---- opening

void TakeOutAllcGoods::onCreate() {
  bg = node->child<Sprite>("bg");
  obj_Visit = node->child("Visit");
  obj_Normal = node->child("Normal");
  obj_Help = node->child("Normal_Help");
  obj_Normal1 = node->child("Normal1");
  obj_Help1 = node->child("Normal_Help1");
  label_getItem = obj_Normal->child<Label>("Allocate_Get/Label");
  label_getItem2 = obj_Help->child<Label>("Allocate_Get/Label");
  label_getItem0 = obj_Normal1->child<Label>("Allocate_Get/Label");
  label_getItem20 = obj_Help1->child<Label>("Allocate_Get/Label");
  label_Crystal1 = obj_Normal->child<Label>("AutoCrystal/Label");
  label_Crystal2 = obj_Help->child<Label>("AutoCrystal/Label");
}

Node* TakeOutAllcGoods::wantedGroup() const {
  if (!bean->isOwn()) return obj_Visit.get();
  const bool hasSkill = PomTakeoutOrderItemBean::useskillflag;
  if (item_->isSeekHelp()) return hasSkill ? obj_Help1.get() : obj_Help.get();
  return hasSkill ? obj_Normal1.get() : obj_Normal.get();
}

void TakeOutAllcGoods::writeCaptions(Node* group) const {
  const bool isIngredient = item_->type == Statics::TYPE_DISH_MATERIAL;
  for (const Ptr<Label>& label : {label_getItem, label_getItem2, label_getItem0, label_getItem20})
    label->setText(textOf(isIngredient ? OrderText::buyInShop : OrderText::cook));
  if (group == obj_Visit.get()) return;
  const int price = getCrystalPrice(item_->type, item_->id, item_->getSum());
  group->child<Label>("AutoCrystal/Label")->setText(isShortOf(*item_) ? filled("{0}钻石补齐", price) : "现在装盒");
}

void TakeOutAllcGoods::setMenuItemBean(TakeOut_MenuItem* row, Node* obj) {
  constexpr std::array heightByButtons = {0, 135, 224, 315, 406};
  constexpr float lowerEdge = -450, aboveItsPlace = 50;
  bean = row;
  beanObj = obj;
  order_ = row->orderBean;
  item_ = row->menuBean;
  Node* shown = wantedGroup();
  for (const Ptr<Node>& group : {obj_Visit, obj_Normal, obj_Help, obj_Normal1, obj_Help1})
    group->setActive(group.get() == shown);
  writeCaptions(shown);

  bg->setHeight(heightByButtons.at(size_t(shown->childCount())));
  node->setWorldPosition(obj->worldPosition());
  const Vec3 place = node->position();
  const auto height = float(bg->height());
  if (place.y - height < lowerEdge) node->setPosition({place.x, lowerEdge + height - aboveItsPlace, place.z});
}

// ---- its buttons

void TakeOutAllcGoods::onEvent_Get(Node* obj) {
  closeDialog(obj);
  if (item_->type == Statics::TYPE_DISH_MATERIAL) return UIHelp::showMaterialShop();
  Kitchen::open(MenuDef::datas[item_->id]->FoodType);
}

void TakeOutAllcGoods::onEvent_Friend(Node*) {
  Log::write(Log::normal, "好友协助");
  NetSender::sendTakeOut_RequestHelp(item_->bean_id, [popUp = Ptr(this), row = bean](const Ref<Record>& item) {
    if (row) row->menuBean = item.as<PomTakeoutOrderItemBean>();
    if (popUp) popUp->closeDialog(nullptr);
  });
}

void TakeOutAllcGoods::fill(bool isCrystal) {
  NetSender::sendTakeOut_ConfigByCrystal(order_, item_, isCrystal, {});
  closeDialog(nullptr);
}

void TakeOutAllcGoods::onEvent_Crystal(Node*) {
  if (!isShortOf(*item_)) return fill(false);
  UIHelp::showTip(filled("是否花费@钻石x{0}来补充此订单项？", getCrystalPrice(item_->type, item_->id, item_->getSum())),
                  Lan::but_confirm, Lan::but_contle, ifConfirmed(this, [this] { fill(true); }));
}

void TakeOutAllcGoods::onEvent_Skill(Node*) {
  const auto useSkill = [this] {
    NetSender::sendTakeOut_ConfigBySkill(order_, item_, false, {});
    closeDialog(nullptr);
  };
  UIHelp::showTip("是否使用技能来补充此订单项？", Lan::but_confirm, Lan::but_contle, ifConfirmed(this, useSkill));
}

void TakeOutAllcGoods::onEvent_Allocate(Node* obj) {
  Log::write(Log::normal, "普通配置");
  closeDialog(obj);
  if (isShortOf(*item_)) return UIHelp::showToast(textOf(OrderText::lacksGoodsForFriend));
  NetSender::sendTakeOut_HelpRequest(true, BeanInstance::getInstance()->visitBean->getUserId(), item_, {});
}

}  // namespace game
