// The buttons of the girls' screen.
#include "api/restaurant.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "api/staff_work.h"
#include "api/training.h"
#include "defs/reading/cells.h"
#include "defs/rows/staff.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "engine/values/texts.h"
#include "model/player/game_data.h"
#include "player/user_bean.h"
#include "restaurant/actors/jia_ju.h"
#include "restaurant/actors/people.h"
#include "restaurant/events/ct_event.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/posts.h"
#include "staff/care/care_requests.h"
#include "staff/screen/staff_inteface.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/staff.h"
#include "ui/blocks/buttons/top_title.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

void StaffInteface::bindActions() {
  touch(callBut.get()).click.set(this, &StaffInteface::onEvent_buttonCall);
  touch(clothBut.get()).click.set(this, &StaffInteface::onEvent_buttonCloth);
  touch(giftBut.get()).click.set(this, &StaffInteface::onEvent_buttonGift);
  touch(trainBut.get()).click.set(this, &StaffInteface::onEvent_buttonTrain);
  touch(tween_addPoint->node.get()).click.set(this, &StaffInteface::onEvent_buttonAddPoint);
  touch(kuobut.get()).click.set(this, &StaffInteface::onEvent_buttonKuo);
  wakeSwitch->onSelectedChange.add(this, &StaffInteface::onEvent_Switch_Wake);
  for (const Ptr<Node>& button : {callBut, clothBut, giftBut, trainBut, tween_addPoint->node})
    SoundEventer::add_But_ClickSound(button.get());
}

// ---- changing a girl's work

static bool refuseWork(StaffText why) {
  UIHelp::showTip(textOf(why), Lan::but_confirm, "", {});
  return true;
}

static bool refuseWithoutStove(bool worksAlready) {
  const UserBean& player = *UserBean::own();
  const int stoves = MapLayer::getchufangtempnum();
  const int cooks = player.girls.getStaffSum({UserStaff::TYPE_COOK});
  if (cooks < stoves) return false;
  if ((worksAlready ? stoves : cooks) >= player.gameData->getMaxKitchenSum())
    return refuseWork(worksAlready ? StaffText::stovesAreTakenByOthers : StaffText::stovesAreTaken);
  UIHelp::showToast(textOf(StaffText::noFreeStove));
  return true;
}

// Returns true if there is no place for the girl in this work. A message then says why.
static bool lacksAPlace(const StaffBean& girl, int work) {
  if (work == UserStaff::TYPE_STAFFROOM)
    return Posts::isFull(Posts::staffRoom) && refuseWork(StaffText::staffRoomIsFull);
  const bool worksAlready = UserStaff::isInShopWork(girl.getWorkTypeOnShow());
  if (UserStaff::isInShopWork(work) && !worksAlready && Posts::isFull(Posts::restaurant))
    return refuseWork(StaffText::restaurantIsFull);
  return work == UserStaff::TYPE_COOK && refuseWithoutStove(worksAlready);
}

static void assignWork(StaffBean& girl, int work) {
  girl.setWorkTypeOnShow(work);
  NetSender::pushWorkChange(girl.getUid(), girl.getWorkType(), work);
}

static void assignWorkIfAgreed(const Ref<StaffBean>& girl, int work) {
  Posts::ifStaffMayLeave(girl, [girl, work] {
    assignWork(*girl, work);
    StaffInteface::refreshShowStaff();
  });
}

void StaffInteface::changeWorkType(const Ref<StaffBean>& girl, int targetWorkType) {
  if (std::ranges::count(MapLayer::worktypetrans, targetWorkType) == 0)
    return UIHelp::showToast("请手动为该店员指定一个职位吧~");
  if (girl && girl->getWorkTypeOnShow() == targetWorkType) return;
  if (girl && PlayerGirls::couldChangeWork(girl) && !lacksAPlace(*girl, targetWorkType))
    assignWorkIfAgreed(girl, targetWorkType);
  refreshShowStaff();
}

void StaffInteface::onEvent_buttonCall(Node*) {
  const Ref<StaffBean> girl = seleStaff;
  if (!girl) return;
  const bool idles = girl->getWorkTypeOnShow() == UserStaff::TYPE_REST;
  changeWorkType(girl, idles ? girl->getLastWorkType() : UserStaff::TYPE_REST);
  refreshShowStaff();
}

// ---- leaving the screen

void StaffInteface::leave() {
  NetSender::sendWorkChanges(NetSender::WALK_TYPE_NO);
  TopTitle::close(this);
}

void StaffInteface::closeDilaogEvent() { NetSender::sendWorkChanges(NetSender::WALK_TYPE_WALK); }

void StaffInteface::onEvent_buttonCloth(Node*) {
  constexpr int kFirstPage = 0;
  if (!seleStaff) return;
  StaffRoom::startwu(UIHelp::getUIRoot(), kFirstPage, seleStaff);
  NetSender::sendWorkChanges(NetSender::WALK_TYPE_WALK);
}

void StaffInteface::onEvent_buttonTrain(Node*) {
  if (!seleStaff) return;
  UIHelp::showStaffTrain(seleStaff);
  NetSender::sendWorkChanges(NetSender::WALK_TYPE_WALK);
}

// ---- dialogs

void StaffInteface::onEvent_buttonGift(Node*) {
  if (seleStaff) UIHelp::showGiftList(seleStaff, {}, true);
}

void StaffInteface::onEvent_buttonAddPoint(Node*) {
  if (!seleStaff) return;
  UIUntils::setTipAddPoint(true);
  pulseAddPoint(false);
  UIHelp::showStaffAdjustProDialog(seleStaff);
}

void StaffInteface::onEvent_buttonKuo(Node*) {
  const GameData& data = *UserBean::own()->gameData;
  if (data.staffExpandSum >= StaffLimit::datas.size() - 1) return UIHelp::showToast(textOf(GeneralText::overTheLimit));
  const int price = countedRewards(StaffLimit::datas[data.staffExpandSum + 1]->Material)[0]->finalSum;
  const int places = data.getNextMaxStaffSum() - data.getMaxStaffSum();
  const std::string question =
      replaced(replaced(textOf(StaffText::buyMorePlaces), "{0}", std::to_string(places)), "{2}", std::to_string(price));
  const auto buyPlaces = [price] {
    if (UserBean::own()->getCrystals() < price) return UIHelp::showToast(textOf(GeneralText::tooFewCrystals));
    NetSender::sendExpandStaffLimit([](int) {
      if (instance) instance->updateStaffLimit();
    });
  };
  UIHelp::showTip(question, Lan::but_yes, Lan::but_no, ifConfirmed(buyPlaces));
}

// The player may have selected another girl before the reply arrives.
void StaffInteface::onEvent_Switch_Wake(Node*, bool flag) {
  if (!seleStaff) return;
  NetSender::sendStaffSpecialAvatar(seleStaff->getUid(), flag, [girl = seleStaff, flag](int code) {
    if (code != Callback::SUCCESS) return;
    girl->bean->setSpecialAvatar(flag);
    StaffFigures::redraw(girl->getUid());
    if (!instance) return;
    instance->staffCard->setStaffBean(instance->seleStaff, 1);
    instance->staffGrid->refreshItemsData();
  });
}

}  // namespace game
