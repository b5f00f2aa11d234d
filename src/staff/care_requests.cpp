// What is done to a girl for her own sake.
#include "api/staff.h"
#include "protocol/staff.h"
#include "requests/net_sender.h"
#include "text/ct_tools.h"

namespace game {

void NetSender::sendTouchHead(const Ref<StaffBean>& staffBean) {
  auto request = make<HandleStaffRequest>();
  request->userId = user->getUserId();
  request->staffUid = staffBean->getUid();
  request->handleType = HandleStaffRequest::TOUCH_HEAD;
  ask(request, [=](HandleStaffResponse& reply) {
    // The time changes only if both the code and the `success` flag of the reply agree. After a
    // refusal the old time stays.
    if (reply.code == Response::SUCCESS && reply.success) staffBean->setLastTouchheadTime(CTTools::currentTimeMillis());
  });
}

void NetSender::sendStaffForm(int64_t staffUid, int form, callbackInt callInt) {
  auto request = make<X10325Request>();
  request->staffUid = staffUid;
  request->form = form;
  ask(request, [=](X10325Response& reply) {
    // A FAILED code decides the result at once, without accepted() being asked. For other codes
    // accepted() decides, so `callInt` hears one result for each reply.
    const bool done = reply.code != Response::FAILED && accepted(reply);
    callBack(callInt, done ? Callback::SUCCESS : Callback::FAILED);
  });
}

}  // namespace game
