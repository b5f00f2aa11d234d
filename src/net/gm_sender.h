// GM: game master, an operator. The players' game sends none of the operators' requests, but a patch can add them here.
#pragma once
#include "net/netty_callback.h"

namespace game {

struct GMSender {
  static inline bool GM_EXCUTE_ABLE = true;  // whether `GMMessageProcess` is called for every reply

  // for scripts
  static void sendGMaddRedeem(const std::string& name, const std::string& code) { NettyCallback::create({}); }
  static void sendGMCreateRedeem() { NettyCallback::create({}); }  // for scripts
};

}  // namespace game
