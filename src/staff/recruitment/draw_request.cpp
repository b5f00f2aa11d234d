#include "staff/recruitment/draw_request.h"

#include <map>

#include "api/feedback.h"
#include "api/mail.h"
#include "api/recruitment.h"
#include "api/teaching.h"
#include "defs/booking_time.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/shops.h"
#include "model/beans/counters.h"
#include "model/beans/people/staff.h"
#include "model/girls/staff_bean.h"
#include "model/rules/draw_kind.h"
#include "protocol/recruitment.h"
#include "requests/net_sender.h"
#include "staff/recruitment/draw_results.h"
#include "staff/recruitment/pool_pages.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "text/names/trade.h"
#include "ui/blocks/dialogs/notify_message.h"

namespace game::NetSender {

static void drawInTutorial() {
  StaffRecruitShowInteface::limaflag = false;
  DrawEntries girls;
  for (const Ref<UserStaff>& girl : std::exchange(Teaching::teachpplist, {}))
    girls.add(user->girls.addStaff(girl, true));
  hideConnectDialog();
  UIHelp::addRecuritDates(girls, true);
}

static bool pageSkipsShow(DrawKind kind) {
  const bool boxes[] = {StaffRecruit_Coins::checkboxcheck, StaffRecruit_CrystalPanel::checkboxcheck,
                        StaffRecruit_ActivePanel::checkboxcheck, StaffRecruit_ActivePanel2::checkboxcheck};
  return boxes[kind.type / 2];
}

// ---- a refused draw

static void takeMoneyFromReply(const RecruitResponse& reply) {
  user->setCoins(reply.coins);
  user->gameData->setBoughtCrystals(reply.boughtCrystals);
  user->gameData->setRewardCrystals(reply.rewardCrystals);
  user->setFriendshipValue(reply.friendship);
}

// FAILED without a text means that the player can't pay; such a reply has the true amounts of money. If there is a
// text, the reason is another one (e.g. a broken connection) and the reply has no amounts.
static void showDrawRefused(const RecruitResponse& reply, const callbackInt& callInt) {
  static const std::map<int, DialogText> words = {{Response::FAILED, DialogText::notRecruited},
                                                  {RecruitResponse::ERROR_DAILY_TIMES, DialogText::tooManyDrawsToday},
                                                  {RecruitResponse::ERROR_100, DialogText::noFreeDrawLeft},
                                                  {RecruitResponse::ERROR_102, DialogText::serverCountsOtherwise}};
  if (!words.contains(reply.code)) return;
  if (reply.code == Response::FAILED && reply.codeInfo.empty()) takeMoneyFromReply(reply);
  explain(reply, textOf(words.at(reply.code)));
  callBack(callInt, Callback::FAILED);
}

// ---- a successful draw

static void takePriceOfDraw(DrawKind kind, const RecruitResponse& reply) {
  if (reply.isFree && kind.type == DrawKind::CRYSTALS_1)
    user->gameData->lastFreeCrystalsRollTime = ServerTime::bookingTimeOrNow();
  if (reply.subItem)
    user->subItem(Statics::TYPE_CONSUMABLE, DrawKind::kTicket, kind.type == DrawKind::CRYSTALS_10 ? kind.draws() : 1);
  if (!kind.exists()) return;
  if (kind.type == DrawKind::COINS_10 || !(reply.isFree || reply.subItem)) {
    const int price = PoolTypeDef::getActualPrice(kind.type);
    if (kind.costsCoins())
      user->subCoins(price);
    else
      user->subCrystals(price);
  }
  kind.advanceGuarantee(*user->gameData);
}

static void takeHiddenRewards(const RewardList& rewards) {
  addReward(rewards);
  int scrolls = 0;
  for (const auto& reward : rewards)
    if (reward->type == Statics::TYPE_MIC) scrolls += reward->getSum();
  if (scrolls <= 0) return;
  const std::string name = RewardBean::getItemName(Statics::TYPE_MIC, PellixStatic::ID_MAGICSTORE);
  NotifyMessage::showMagicStoreNotify(scrolls, filled("恭喜您获得{0}{1}。", scrolls, name));
}

// Added as plain items, without any show: if a girl came as pieces, her card plays her entrance.
static void storeDrawnItems(const RecruitResponse& reply) {
  for (const int place : reply.addStorageList) {
    if (place < 0 || place >= reply.rewards.size()) continue;
    RewardBean& item = *reply.rewards[place];
    user->addRewards(make<RewardBean>(item.type, item.id, item.getSum()), /*showNotify=*/false,
                     /*isBoughtCrystals=*/false);
  }
  if (reply.addStorageList.size() >= reply.rewards.size()) return;
  UIHelp::showToast(textOf(StoreText::restIsInMail));
  sendMailList();
}

static DrawEntries takeWhatWasDrawn(const RecruitResponse& reply) {
  for (const auto& girl : user->girls.getStaffList()) girl->setNewRolled(false);
  DrawEntries entries;
  for (const auto& item : reply.rewards) entries.add(item);
  takeHiddenRewards(reply.hiddenRewards);
  storeDrawnItems(reply);
  for (const auto& record : reply.userStaffs) entries.add(user->girls.addStaff(record, true));
  return entries;
}

void sendRollStaff(int type, bool isFree, bool subItem, callbackInt callInt,
                   std::function<void(const List<Ref<Record>>&)> callObj, int agreedPrice) {
  if (Teaching::isTutorialAt(TutorialStep::drawsGirls)) return drawInTutorial();
  const DrawKind kind{type};
  if (kind.exists()) StaffRecruitShowInteface::limaflag = pageSkipsShow(kind);

  const auto request = make<RecruitRequest>();
  request->type = type;
  request->isFree = isFree;
  request->subItem = subItem;
  request->itemNum = user->getItemSum(Statics::TYPE_CONSUMABLE, DrawKind::kTicket);
  request->coins = getIntCoins();
  request->crystals = user->getCrystals();
  request->agreedPrice = agreedPrice;
  ask(request, [=](RecruitResponse& reply) {
    if (reply.code != Response::SUCCESS) return showDrawRefused(reply, callInt);
    user->gameData->todayFreeCoinRollCD = reply.coinsFreeCD;
    user->gameData->freeCoinRollTimes->takeTimes(reply.coinsFreeTimes);
    takePriceOfDraw(kind, reply);
    const DrawEntries entries = takeWhatWasDrawn(reply);
    UIHelp::addRecuritDates(entries.copy(), kind.exists() && !kind.costsCoins());
    callBack(callObj, entries);
  });
}

}  // namespace game::NetSender
