// Replaces functions of the game during one test, as a patch script would.
#pragma once
#include "engine/core/core.h"
#include "engine/tables/patch.h"

namespace game {

class ReplacedFunctions {
 public:
  ~ReplacedFunctions() { restoreAll(this); }

  // For a function of a namespace or a static method: replace(NetSender::reLogin, [&] { ++reLogins; }).
  template <class Result, class... Arguments>
  void replace(Result (*function)(Arguments...), std::type_identity_t<std::function<Result(Arguments...)>> instead) {
    const auto call = [instead]<size_t... at>(void** values, std::index_sequence<at...>) {
      return instead(*static_cast<std::decay_t<Arguments>*>(values[at])...);
    };
    install(reinterpret_cast<Code>(function), [call](void** values, void* result) {
      if constexpr (std::is_void_v<Result>)
        call(values, std::index_sequence_for<Arguments...>());
      else
        new (result) Result(call(values, std::index_sequence_for<Arguments...>()));
    });
  }

 private:
  void install(Code function, const AnyCall& call) {
    for (const Class* owner : allClasses())
      for (const Method& method : owner->methods)
        if (method.code == function && game::replace(method, this, call)) return;
    fail("this function can't be replaced");
  }
};

}  // namespace game
