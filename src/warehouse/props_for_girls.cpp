// Uses books, cans, clothes and things for a girl's room. The player picks the girl who gets one.
#include "api/feedback.h"
#include "api/staff_cards.h"
#include "api/training.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/staff.h"
#include "defs/rules/formulas.h"
#include "defs/rules/visiting_girls.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/girls/girl_care.h"
#include "model/girls/staff_bean.h"
#include "player/user_bean.h"
#include "staff/cards/card_requests.h"
#include "staff/cards/staff_list_given.h"
#include "text/lan.h"
#include "text/names/staff.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/ui_toast.h"
#include "ui/core/user_info.h"
#include "warehouse/props_row.h"

namespace game {

using namespace Statics;

namespace {

// An item that is to be used on a girl.
struct Giving {
  Ref<StorageItem> item;
  Ref<P_ArticleBean> def;

  void teach(const Ref<StaffBean>& girl) const;
  void feed(const Ref<StaffBean>& girl) const;
  void present(const Ref<StaffBean>& girl) const;

 private:
  bool isForFights() const { return item->type == TYPE_EXP_BOOK_FIGHT; }
  void sendBook(const Ref<StaffBean>& girl) const;
  callbackInt thenCloseIfUsedUp() const;
};

callbackInt Giving::thenCloseIfUsedUp() const {
  return [*this, picker = StaffListGiven::instance](int) {
    if (item->getSum() < 1) UIHelp::removeNotification(picker.get());
  };
}

void Giving::sendBook(const Ref<StaffBean>& girl) const {
  const Ref<PomItem> one = make<StorageItem>(item->type, item->id, 1);
  NetSender::sendStaffUpgrade_Level(girl, isForFights(), {one}, thenCloseIfUsedUp());
}

void Giving::teach(const Ref<StaffBean>& girl) const {
  if (!def) return;
  if (isForFights() ? girl->getFightLv(true) >= girl->getFightLevelLimit() : girl->getLevel() >= girl->getLevelLimit())
    return UIHelp::showToast("该店员已达到最大等级，无法提升经验~");
  const auto price = isForFights() ? FormulaHandle::fightexpBook2Coins : FormulaHandle::expBook2Coins;
  UIHelp::askUnlessSilent(UIUntils::expTipDay, UIUntils::setexpTipDay,
                          filled("是否需要消耗{0}金币使用该经验书？", price(def->EffectNumber)), Lan::but_yes,
                          Lan::but_no, [*this, girl] { sendBook(girl); });
}

void Giving::feed(const Ref<StaffBean>& girl) const {
  NetSender::sendUsePotion(girl->bean, item->id, [girl, done = thenCloseIfUsedUp()](int code) {
    if (code == Callback::SUCCESS)
      ToastMessage::showToast(
          filled(textOf(WorkText::refilled), girl->getName(), girl->getEnergy(), girl->getEnergyLimit()));
    done(code);
  });
}

void Giving::present(const Ref<StaffBean>& girl) const {
  StaffCards::closePicker();
  const UserBean& player = *UserBean::own();
  if (item->type == TYPE_STAFF_ROOM_ITEM) {
    const auto copies = player.wardrobe.getStorageStaffRoomItemSet(item->id);
    if (copies && copies->getSum(girl->getId()) > 0) return UIHelp::showToast(girl->getName() + "已拥有此道具");
  } else {
    const auto copies = player.wardrobe.getCostumeSet(item->type, item->id);
    if (copies && copies->getSumByStaffid(girl->getId()) > 0)
      return UIHelp::showToast(girl->getName() + "已经拥有这件衣服了哦~");
  }
  NetSender::sendUseStaffItem(girl, item, {});
}

// ---- the girls to choose from

StaffList girlsWithRooms() {
  return rowsWith(UserBean::own()->girls.getStaffList(), [](StaffBean& girl) {
    return girl.getDef()->Rare != StaffRareDef::STAFF_RARE_N && !isFromAnotherGame(girl.getId());
  });
}

StaffList girlsHelpedBy(const P_ArticleBean& can) {
  return rowsWith(UserBean::own()->girls.getStaffList(),
                  [&](StaffBean& girl) { return isPotionUseful(can, *girl.bean); });
}

}  // namespace

void StorePropsItem::useOnGirl() {
  const auto pick = [giving = Giving{bean, itemData->def}](const StaffList& girls, int needPower, SHOW_TYPE shown,
                                                           auto action) {
    UIHelp::showStaffListGiven(girls, needPower, GIVEN_SOLO, shown,
                               [=](const Ref<Record>& girl) { (giving.*action)(girl.as<StaffBean>()); });
  };
  switch (bean->type) {
    case TYPE_EXP_BOOK: return pick(UserBean::own()->girls.getStaffList().copy(), 0, SHOW_TYPE_JOB, &Giving::teach);
    case TYPE_EXP_BOOK_FIGHT:
      StaffListGiven::offerOrders({StaffListGiven::byFightPower, StaffListGiven::byFightLevel});
      return pick(girlsWithRooms(), 0, SHOW_TYPE_Fight, &Giving::teach);
    case TYPE_POTION:
      StaffListGiven::resetGivenButton();
      StaffListGiven::isUsePotion = true;
      return pick(girlsHelpedBy(*itemData->def), 0, SHOW_TYPE_POWER, &Giving::feed);
    default: return pick(girlsWithRooms(), StaffListGiven::NO_POWER_NEEDED, SHOW_TYPE_JOB, &Giving::present);
  }
}

}  // namespace game
