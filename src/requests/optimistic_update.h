// An optimistic update: a setting changes at once, before the server has confirmed it. Over a slow connection the
// player may close the screen and open it again before the reply, and must find the new value there. If the server
// refuses, the last confirmed value is restored. Of several pending changes the last one counts.
//
//   askToSet(request, user->gameData, &GameData::dishPricePercent, percent);
#pragma once
#include <map>
#include <memory>
#include <type_traits>

#include "requests/net_sender.h"

namespace game::NetSender {

// Sets the field at once. The caller passes the server's decision to the returned function, which restores the old
// value after a refusal, and returns the same decision.
template <class Owner, class Class, class Value>
auto setAtOnce(const Ref<Owner>& owner, Value Class::* field, std::type_identity_t<Value> chosen) {
  struct Pending {
    Value confirmed;
    int changes = 0;
  };
  // Pending changes, by the address of the field. An entry expires with its last reply.
  static std::map<const Value*, std::weak_ptr<Pending>> all;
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

// Does the same, and sends the request. `done` is called with SUCCESS or FAILED.
template <class Owner, class Class, class Value>
void askToSet(const Ref<Request>& request, const Ref<Owner>& owner, Value Class::* field,
              std::type_identity_t<Value> chosen, callbackInt done = {}) {
  const auto settle = setAtOnce(owner, field, chosen);
  ask(request, [=](Response& reply) {
    const bool isGranted = settle(accepted(reply));
    callBack(done, isGranted ? Callback::SUCCESS : Callback::FAILED);
  });
}

}  // namespace game::NetSender
