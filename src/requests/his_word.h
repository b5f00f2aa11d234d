// What he has set counts at once: over a slow line he may look at it again, and leave it as he reads it there, before
// the answer has come. A refusal puts back what was before. His last word counts.
//
//   const auto set = setAtOnce(user->gameData->dishPricePercent, percent);
//   ask(request, inBackground, [=](X10910Response& reply) { set(reply); });
#pragma once
#include <map>
#include <utility>

#include "requests/net_sender.h"

namespace game::NetSender {

template <class Value>
auto setAtOnce(Value& kept, std::type_identity_t<Value> chosen) {
  static std::map<const Value*, int> words;
  return [&kept, chosen, before = std::exchange(kept, chosen), word = ++words[&kept]](const Response& reply) {
    const bool isSet = accepted(reply);
    if (word == words[&kept]) kept = isSet ? chosen : before;
    return isSet;
  };
}

}  // namespace game::NetSender
