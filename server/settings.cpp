// The player's switches that go with his account.
#include "protocol/user.h"
#include "server/answers.h"

namespace game::server {

static void keepSwitches(Account& account, UpdateSettingsRequest& request, UpdateSettingsResponse&) {
  copySwitches(request, *account.data);
}

static const Answers settings = {serve(keepSwitches)};

}  // namespace game::server
