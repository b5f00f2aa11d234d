#include "staff/room/room_hearts.h"

#include "api/staff.h"
#include "defs/monitors.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "protocol/staff.h"
#include "requests/net_sender.h"
#include "staff/room/wu_layer.h"

namespace game {

void NetSender::sendGetStaffFavor(const Ref<StaffBean>& staffBean, callbackInt callInt) {
  auto request = make<X10326Request>();
  request->staffUid = staffBean->getUid();
  ask(request, Busy{1000, 5000}, [=](X10326Response& reply) {
    if (reply.code != Response::SUCCESS) {
      callBack(callInt, Callback::FAILED);
      if (reply.code != Response::FAILED) handleErrorCode(reply);
      return;
    }
    staffBean->addFavorabilityPoint(float(toInt(reply.favorabilityPoint)));
    for (const auto& namesake : user->getStaffListById(staffBean->getId(), false)) {
      namesake->bean->tempStaffRoomFavorability = 0;
      namesake->bean->lastGetStaffRoomFavorabilityTime = reply.lastTime;
    }
    updateStaffHeart();
    user->callMonitor(Monitor::girlHearts, Statics::MTYPE_DOTYPE_MAXVALUE, staffBean->getId(),
                      staffBean->getFavorabilityHeartSum());
    callBack(callInt, Callback::SUCCESS);
  });
}

void showWaitingHearts(const Ref<StaffBean>& girl, Node& filling, Label& number) {
  constexpr float kFull = 100, kHeight = 84;
  const int waiting = WuLayer::instance->getxinnum(girl);
  number.setText("+" + std::to_string(waiting));
  filling.setPosition({0, (kFull - float(waiting)) / kFull * -kHeight});
}

int collectHearts(const Ref<StaffBean>& girl, Ptr<Component> owner, std::function<void()> collected) {
  Log::write(Log::normal, "xin");
  const int waiting = WuLayer::instance->getxinnum(girl);
  if (waiting == 0) return 0;
  NetSender::sendGetStaffFavor(girl, [=](int code) {
    if (code == Callback::SUCCESS && owner && WuLayer::instance) collected();
  });
  return waiting;
}

}  // namespace game
