// What the replies of the shops have in common.
#pragma once
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "defs/numbers/monitors.h"
#include "requests/net_sender.h"

namespace game::NetSender {

using WordsForCodes = std::initializer_list<std::pair<int, std::string>>;

// Whether there were words for its code.
inline bool tellRefusal(const Response& reply, WordsForCodes refusals) {
  for (const auto& [code, words] : refusals)
    if (reply.code == code) return UIHelp::showToast(words), true;
  return false;
}

}  // namespace game::NetSender
