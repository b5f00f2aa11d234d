#include "api/store.h"

#include "engine/core/log.h"
#include "engine/host/host_app.h"
#include "model/player/user_bean.h"

namespace game {

void AndroidPlatform::ucsubmit() {
  const UserBean& user = *UserBean::own();
  const std::string zone = "1区";
  const int level = user.getRestaurantLevel();
  const int64_t registered = user.getUserData()->getRegTime();
  Log::write(Log::normal, "uccc====" + std::to_string(user.getUserId()) + user.getNickName() + zone +
                              std::to_string(level) + std::to_string(registered));
  HostApp::call("ucsubmit", {user.getUserId(), user.getNickName(), zone, level, registered});
}

}  // namespace game
