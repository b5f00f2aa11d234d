// An optimistic update: a setting changes at once, before the server has confirmed it. Over a slow line the player may
// close the screen and open it again meanwhile, and must find what he has set. A refusal restores the last confirmed
// value. Of several values that are pending the last one counts.
//
//   askToSet(request, user->gameData, &GameData::dishPricePercent, percent);
#pragma once
#include <map>
#include <memory>
#include <type_traits>

#include "requests/net_sender.h"

namespace game::NetSender {

// Sets the field. The result is called with whether the server has granted it, and returns that.
template <class Owner, class Class, class Value>
auto setAtOnce(const Ref<Owner>& owner, Value Class::*field, std::type_identity_t<Value> chosen) {
  struct Pending {
    Value confirmed;
    int changes = 0;
  };
  static std::map<const Value*, std::weak_ptr<Pending>> all;  // each until its last reply
  Value& value = (*owner).*field;
  std::shared_ptr<Pending> pending = all[&value].lock();
  if (!pending) all[&value] = pending = std::make_shared<Pending>(value);
  value = chosen;
  return [owner, field, chosen, pending, change = ++pending->changes](bool isGranted) {
    if (isGranted) pending->confirmed = chosen;
    if (change == pending->changes) (*owner).*field = pending->confirmed;
    return isGranted;
  };
}

// The same together with its request. `then` is called with whether the server has granted it.
template <class Owner, class Class, class Value>
void askToSet(const Ref<Request>& request, const Ref<Owner>& owner, Value Class::*field,
              std::type_identity_t<Value> chosen, std::function<void(bool isGranted)> then = {}) {
  const auto settle = setAtOnce(owner, field, chosen);
  ask(request, [=](Response& reply) {
    const bool isGranted = settle(accepted(reply));
    callBack(then, isGranted);
  });
}

}  // namespace game::NetSender
