// What he has set counts at once: over a slow line he may look at it again, and leave it as he reads it there, before
// the answer has come. A refusal puts back what was before. His last word counts.
//
//   const auto set = setAtOnce(user->gameData->dishPricePercent, percent);
//   ask(request, inBackground, [=](X10910Response& reply) { set(accepted(reply)); });
//
// The handler keeps alive whose value it is.
#pragma once
#include <map>
#include <memory>
#include <type_traits>

namespace game::NetSender {

template <class Value>
auto setAtOnce(Value& kept, std::type_identity_t<Value> chosen) {
  struct Talk {
    Value agreed;  // as the server has it
    int words = 0;
  };
  static std::map<const Value*, std::weak_ptr<Talk>> talks;  // each until its last answer
  std::shared_ptr<Talk> talk = talks[&kept].lock();
  if (!talk) talks[&kept] = talk = std::make_shared<Talk>(kept);
  kept = chosen;
  return [&kept, chosen, talk, word = ++talk->words](bool isGranted) {
    if (isGranted) talk->agreed = chosen;
    if (word == talk->words) kept = talk->agreed;
    return isGranted;
  };
}

}  // namespace game::NetSender
