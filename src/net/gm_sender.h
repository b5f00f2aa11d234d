// GM: game master, an operator. The players' game sends none of their requests; a patch may put them in here.
#pragma once
#include "net/netty_callback.h"

namespace game {

struct GMSender {
  static inline bool GM_EXCUTE_ABLE = true;  // `GMMessageProcess` hears of every reply

  // for scripts
  static void sendGMaddRedeem(const std::string& name, const std::string& code) { NettyCallback::create({}); }
  static void sendGMCreateRedeem() { NettyCallback::create({}); }  // for scripts
};

}  // namespace game
