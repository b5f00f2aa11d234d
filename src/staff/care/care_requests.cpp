#include "staff/care/care_requests.h"

#include "api/feedback.h"
#include "defs/booking_time.h"
#include "defs/rows/staff.h"
#include "engine/core/analytics.h"
#include "engine/values/numbers.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/staff.h"
#include "protocol/staff.h"
#include "protocol/staff_care.h"
#include "requests/net_sender.h"
#include "restaurant/scene/posts.h"
#include "text/names/general.h"

namespace game {

static void passOnResult(const Response& reply, const callbackInt& callInt) {
  callBack(callInt, reply.code == Response::SUCCESS ? Callback::SUCCESS : Callback::FAILED);
}

// ---- hearts

void NetSender::updateStaffHeart() { user->updateTotals(); }

void NetSender::sendSendGife2(const Ref<StaffBean>& staffBean, int giftId, int extraEffect, bool isUI,
                              callbackInt callInt) {
  using Reply = SendGiftResponse;
  auto request = make<SendGiftRequest>();
  request->userId = user->getUserId();
  request->giftId = giftId;
  request->personId = staffBean->getUid();
  request->extraEffect = extraEffect;
  request->type = SendGiftRequest::TYPE_STAFF;
  ask(request, [=](Reply& reply) {
    if (!accepted(reply, {{Reply::PERSON_NOT_EXIST, "没有从自己的店里找到该店员，借来的店员不能贿赂哦~"},
                          {Reply::ERROR_NO_TIMES, textOf(GeneralText::presentNotOwned)}}))
      return;
    const int gain = toInt(reply.favorability - staffBean->getFavorablityPoint());
    staffBean->addFavorabilityPoint(float(gain));
    user->gameData->subGift(giftId);
    UIHelp::showGiftEffect(staffBean, gain, isUI);
    Analytics::event("send_gift");
    callBack(callInt, Callback::SUCCESS);
  });
}

void NetSender::sendTouchHead(const Ref<StaffBean>& staffBean) {
  auto request = make<HandleStaffRequest>();
  request->userId = user->getUserId();
  request->staffUid = staffBean->getUid();
  request->handleType = HandleStaffRequest::TOUCH_HEAD;
  ask(request, [=](HandleStaffResponse& reply) {
    if (reply.code != Response::SUCCESS || !reply.success) return;
    staffBean->setLastTouchheadTime(ServerTime::bookingTimeOrNow());
    staffBean->addFavorabilityPoint(1);
    UIHelp::showGiftEffect(staffBean, 1, false);
  });
}

// ---- stories and letters

void NetSender::sendStaffStoryUnlock(callbackInt callInt, int storyid) {
  auto request = make<X10320Request>();
  request->staffStoryId = storyid;
  ask(request, [=](X10320Response& reply) {
    if (reply.code == Response::SUCCESS) user->gameData->staffBlock->staffStoryUnlockList.add(storyid);
    passOnResult(reply, callInt);
  });
}

void NetSender::sendStaffBirthdayLetter(callbackInt callInt, int staffid, const std::string& wishes) {
  auto request = make<X10341Request>();
  request->staffId = staffid;
  request->wishes = wishes;
  ask(request, [=](X10341Response& reply) {
    if (reply.code == Response::SUCCESS) keepBirthdayLetter(*user->gameData, staffid, wishes);
    passOnResult(reply, callInt);
  });
}

// ---- the girl's form and look

void NetSender::sendStaffForm(int64_t staffUid, int form, callbackInt callInt) {
  auto request = make<X10325Request>();
  request->staffUid = staffUid;
  request->form = form;
  ask(request, [=](X10325Response& reply) {
    const Ref<StaffBean> girl = reply.code == Response::SUCCESS ? user->girls.getStaff(staffUid) : nullptr;
    // Settles the energy regained so far, because a girl in the form of a cat regains none.
    if (girl) girl->getUserStaff()->syncRestEnergy(reply.cms);
    const bool isPostKnown = girl && reply.staff && user->girls.replaceUserStaff(reply.staff);
    passOnResult(reply, callInt);
    if (girl && !isPostKnown) Posts::askForStove(girl);
  });
}

void NetSender::sendStaffSpecialAvatar(int64_t staffUid, bool flag, callbackInt callInt) {
  auto request = make<X10342Request>();
  request->staffUid = staffUid;
  request->specialAvatar = flag;
  ask(request, [=](X10342Response& reply) { passOnResult(reply, callInt); });
}

// ---- room for more girls

void NetSender::sendExpandStaffLimit(callbackInt callInt) {
  const int next = user->gameData->staffExpandSum + 1;
  auto request = make<X10343Request>();
  request->nextStaffLimitLevel = next;
  ask(request, [=](X10343Response& reply) {
    if (!accepted(reply, {{Response::ERROR_NO_CRYSTALS, textOf(GeneralText::tooFewCrystals)}})) return;
    user->subCurrency(reply.price);
    user->gameData->staffExpandSum = next;
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(GeneralText::upgraded));
  });
}

}  // namespace game
