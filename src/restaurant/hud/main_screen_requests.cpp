#include "api/main_screen.h"
#include "model/player/blocks/various.h"
#include "protocol/restaurant.h"
#include "protocol/staff.h"
#include "requests/net_sender.h"

namespace game {

void NetSender::sendFavorStaff(const Ref<StaffBean>& staffBean, callbackInt callInt) {
  auto request = make<X10340Request>();
  const int64_t uid = request->staffUid = staffBean->getUid();
  ask(request, [=](X10340Response& reply) {
    if (reply.code == Response::FAILED || !accepted(reply)) return callBack(callInt, Callback::FAILED);
    user->gameData->baseBlock->favStaffUid = uid;
    callBack(callInt, Callback::SUCCESS);
  });
}

void NetSender::sendWeather(int weathertype, int weatherlevel, int windlevel) {
  auto request = make<X11505Request>();
  request->weather_type = weathertype;
  request->weather_level = weatherlevel;
  request->weather_wind_level = windlevel;
  ask(request, [](X11505Response&) {});
}

}  // namespace game
