// For the generated tables only.
#pragma once
#include <array>
#include <iterator>
#include <new>
#include <tuple>

#include "engine/tables/class.h"
#include "engine/tables/method.h"

namespace game {

template <auto Value>
inline constexpr auto constant = Value;  // gives an address to a constant that has none

// ---- making and handling values

template <class T>
constexpr auto recordMaker() -> Record* (*)() {
  // Nested, not joined with &&, because the operands of && would all be instantiated, and Made<T>
  // is meant for records alone.
  if constexpr (std::is_base_of_v<Record, T>) {
    if constexpr (std::is_default_constructible_v<Made<T>>) return []() -> Record* { return new Made<T>; };
  }
  return nullptr;
}

template <class T>
constexpr auto thingMaker() -> Thing* (*)() {
  if constexpr (std::is_base_of_v<Thing, T> && std::is_default_constructible_v<T>)
    return [] { return static_cast<Thing*>(new T); };
  else
    return nullptr;
}

template <class T>
constexpr StructMaker structMakerOf() {
  StructMaker made{nullptr, [](void* at) { static_cast<T*>(at)->~T(); }};
  // The parentheses in T() matter: a struct without a constructor of its own starts with zeros
  // instead of whatever lay in the memory.
  if constexpr (std::is_default_constructible_v<T>) made.create = [](void* at) { new (at) T(); };
  return made;
}
template <class T>
inline constexpr StructMaker makingOf = structMakerOf<T>();

template <class T>
constexpr const StructMaker* structMaker() {
  // Records and things have makers of their own above. makingOf<T> is named only in the branch
  // taken, so its destructor call is never compiled for a type that has none to call.
  constexpr bool isPlain = std::is_class_v<T> && !std::is_base_of_v<Record, T> && !std::is_base_of_v<Thing, T>;
  if constexpr (isPlain && std::is_destructible_v<T> && !std::is_abstract_v<T>)
    return &makingOf<T>;
  else
    return nullptr;
}

template <class T>
concept Resizable = requires(T list) { list.raw().resize(1); };
template <class T>
concept Vector = requires(T list) {
  list.data();
  list.emplace_back();
};
template <class T>
concept Fixed = requires(T list) { list.fill(list[0]); };
template <class T>
concept Map = requires(T map) {
  typename T::mapped_type;
  map.upper_bound(map.begin()->first);
};

// A class with a copy constructor or destructor of its own is passed by address, and returned in memory that the caller
// provides.
template <class T>
inline constexpr bool travelsAsPointer =
    !(std::is_trivially_copy_constructible_v<T> && std::is_trivially_move_constructible_v<T> &&
      std::is_trivially_destructible_v<T>);

template <class T>
struct Former : Record {  // a value that is freed with the unused records
  T value;
};
template <class T>
void renew(T& value, std::unordered_set<const void*>& renewed) {
  // One renewal per address and set: a second one would put memory aside that callers may just
  // have begun to use.
  if (!renewed.insert(&value).second) return;
  const auto former = make<Former<T>>();
  // The swap moves the old memory into the record without touching the elements, so a loop that is
  // still walking them goes on undisturbed. The copy back then gives `value` equal contents in
  // memory of its own.
  std::swap(former->value, value);
  value = former->value;
}

template <class T>
constexpr Handling handlingOf() {
  // All entries start as null, and each one is set only if T supports the operation. Callers must
  // test an entry before they use it.
  Handling made{};
  made.travelsAsPointer = travelsAsPointer<T>;
  if constexpr (std::is_default_constructible_v<T>) made.create = [](void* at) { new (at) T(); };
  if constexpr (std::is_copy_assignable_v<T>)
    made.assign = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
  // Not for maps: whoever walks one compares with the end of this very map.
  if constexpr (std::is_copy_assignable_v<T> && std::is_default_constructible_v<T> &&
                !std::is_trivially_destructible_v<T> && !Map<T>)
    made.renew = [](void* at, auto& renewed) {
      // Works on what raw() returns, so `renewed` holds the address of that container, not the
      // address `at`.
      if constexpr (Resizable<T>)
        renew(static_cast<T*>(at)->raw(), renewed);
      else
        renew(*static_cast<T*>(at), renewed);
    };
  if constexpr (std::is_destructible_v<T>) made.destroy = [](void* at) { static_cast<T*>(at)->~T(); };
  if constexpr (Resizable<T>) {
    made.isNull = [](const void* list) { return static_cast<const T*>(list)->isNull(); };
    made.count = [](const void* list) { return static_cast<const T*>(list)->size(); };
    made.items = [](const void* list) -> void* {
      return const_cast<void*>(static_cast<const void*>(static_cast<const T*>(list)->raw().data()));
    };
    made.resize = [](void* list, int count) { static_cast<T*>(list)->raw().resize(size_t(count)); };
  } else if constexpr (Vector<T>) {
    made.isNull = [](const void*) { return false; };
    made.count = [](const void* list) { return int(static_cast<const T*>(list)->size()); };
    made.items = [](const void* list) -> void* { return const_cast<T*>(static_cast<const T*>(list))->data(); };
    made.resize = [](void* list, int count) { static_cast<T*>(list)->resize(size_t(count)); };
  } else if constexpr (Fixed<T>) {
    made.isNull = [](const void*) { return false; };
    made.count = [](const void*) { return int(std::tuple_size_v<T>); };
    // The elements of a std::array begin at its own address. `resize` stays null, since the length
    // is part of the type.
    made.items = [](const void* list) { return const_cast<void*>(list); };
  } else if constexpr (Map<T>) {
    using Key = typename T::key_type;
    made.count = [](const void* map) { return int(static_cast<const T*>(map)->size()); };
    made.find = [](void* at, const void* key, bool make) -> void* {
      auto& map = *static_cast<T*>(at);
      // A missing key gets a value made by its default constructor. The address stays good while
      // other keys come and go, because a std::map doesn't move its entries.
      if (make) return &map[*static_cast<const Key*>(key)];
      const auto found = map.find(*static_cast<const Key*>(key));
      return found == map.end() ? nullptr : &found->second;
    };
    made.erase = [](void* map, const void* key) {  // freed later: a function that walks the map may be at it
      // extract() unlinks the entry without moving or freeing it, so pointers to its key and value
      // still work. A missing key gives an empty node, which does no harm.
      make<Former<typename T::node_type>>()->value = static_cast<T*>(map)->extract(*static_cast<const Key*>(key));
    };
    made.after = [](void* at, const void* key) -> std::pair<const void*, void*> {
      auto& map = *static_cast<T*>(at);
      // Searches by key and keeps no iterator, so a walk survives the removal of the entry it
      // stands at: with keys 1, 3 and 5, if 3 is erased, the entry after 3 is still 5.
      const auto next = key ? map.upper_bound(*static_cast<const Key*>(key)) : map.begin();
      if (next == map.end()) return {nullptr, nullptr};
      return {&next->first, &next->second};
    };
  }
  return made;
}
template <class T>
inline constexpr Handling handling = handlingOf<T>();

// ---- calling methods, and taking their place

void replaced(void** slots, void* result);  // called by all thunks; defined in engine/tables/patch.cpp

// Stands for any result that is returned in the caller's memory. Its destructor, though empty,
// makes the compiler return it that way, so `this` is the address where the caller expects the
// real value, whatever its size. The caller destroys that value. Without the deleted copy
// constructor it could be built elsewhere and lose its contents.
struct Built {
  explicit Built(void** slots) { replaced(slots, this); }
  Built(const Built&) = delete;
  ~Built() {}
};
// One void* for all types that go by address, so methods that differ only in such types share a
// shape.
template <class T>
using Passed = std::conditional_t<travelsAsPointer<T>, void*, T>;
template <class T>
using Returned = std::conditional_t<travelsAsPointer<T>, Built, T>;

template <class R, class... A>
struct ShapeOf {
  // The code is called through a pointer whose type may differ from its own, for example with
  // void* in place of a class. The sanitizer would stop at that.
  [[clang::no_sanitize("function")]] static void call(Code code, void** slots, void* result) {
    callWith(reinterpret_cast<R (*)(A...)>(code), slots, result, std::index_sequence_for<A...>());
  }
  template <size_t... I>
  [[clang::no_sanitize("function")]] static void callWith(R (*code)(A...), void** slots, void* result,
                                                          std::index_sequence<I...>) {
    // Each slot has the address of an argument as it travels, so for a Passed type that is void*
    // it is the address of a pointer. If R is Built, nothing is copied: the call constructs its
    // result directly at `result`.
    if constexpr (std::is_void_v<R>)
      code(*static_cast<A*>(slots[I])...);
    else
      new (result) R(code(*static_cast<A*>(slots[I])...));
  }
  static R thunk(A... a) {
    // The slots point to this function's own parameters and are good only until it returns. The
    // null at the end keeps the array from being empty if there are no arguments.
    void* slots[] = {&a..., nullptr};
    if constexpr (std::is_void_v<R>) {
      replaced(slots, nullptr);
    } else if constexpr (std::is_same_v<R, Built>) {
      return Built(slots);
    } else {
      // Raw memory, because replaced() constructs the result. With a type from Returned no
      // destructor is due afterwards, since what isn't Built is trivial to copy and destroy.
      alignas(R) char memory[sizeof(R)];
      replaced(slots, memory);
      return *reinterpret_cast<R*>(memory);
    }
  }
};
template <class R, class... A>
inline const CallShape shape = {&ShapeOf<R, A...>::call, reinterpret_cast<Code>(&ShapeOf<R, A...>::thunk)};

// Makes the compiler emit a method that is defined in a header but never called. The method may be private, since it is
// an argument of an explicit instantiation.
template <auto Member>
struct Kept {
  [[gnu::used]] static constinit inline const auto member = Member;
};

// ---- functions and lists of handlers

template <class T>
struct Binding;

template <class R, class... A>
struct Binding<std::function<R(A...)>> {
  static void bind(void* at, const Thing*, AnyCall call) {
    *static_cast<std::function<R(A...)>*>(at) = [call = std::move(call)](A... a) -> R {
      // For a reference, &a is the address of what it refers to, just as AnyCall wants it. The
      // casts remove const and volatile, so that any argument fits into the array.
      void* values[] = {const_cast<void*>(static_cast<const volatile void*>(&a))..., nullptr};
      if constexpr (std::is_void_v<R>) {
        call(values, nullptr);
      } else {
        alignas(R) char memory[sizeof(R)];
        call(values, memory);
        R& made = *reinterpret_cast<R*>(memory);
        // Destroys the value in `memory` after the return has moved it out. It is made only after
        // the call, so if that throws, a result that was never constructed isn't destroyed.
        struct End {
          R& made;
          ~End() { made.~R(); }
        } end{made};
        return std::move(made);
      }
    };
  }
  static void call(void* at, void** values, void* result) {
    callWith(at, values, result, std::index_sequence_for<A...>());
  }
  template <size_t... I>
  static void callWith(void* at, void** values, void* result, std::index_sequence<I...>) {
    auto& function = *static_cast<std::function<R(A...)>*>(at);
    if (!function) fail("there is no function to call");
    // An argument taken by value is copied from its address, so the caller keeps and destroys its
    // own. A reference is bound to the caller's object itself.
    if constexpr (std::is_void_v<R>)
      function(static_cast<A>(*static_cast<std::remove_reference_t<A>*>(values[I]))...);
    else
      new (result) R(function(static_cast<A>(*static_cast<std::remove_reference_t<A>*>(values[I]))...));
  }
};

template <template <class...> class Handlers, class... A>
  requires requires(Handlers<A...>& handlers) { typename Handlers<A...>::Call; }
struct Binding<Handlers<A...>> {
  static void bind(void* at, const Thing* owner, AnyCall call) {
    // Handlers return nothing, so the call is first wrapped as a void function, and `call` gets
    // null as its result.
    std::function<void(A...)> made;
    Binding<std::function<void(A...)>>::bind(&made, owner, std::move(call));
    auto& handlers = *static_cast<Handlers<A...>*>(at);
    if (owner)
      handlers.add(owner, std::move(made));
    else
      handlers.add(std::move(made));
  }
  static void call(void* at, void** values, void* result) {
    // Wrapping the whole list as one function reuses the unpacking of `values` above. It holds
    // only the address `at` and is gone when this call ends.
    std::function<void(A...)> made = [at](A... a) { (*static_cast<Handlers<A...>*>(at))(static_cast<A>(a)...); };
    Binding<std::function<void(A...)>>::call(&made, values, result);
  }
};

}  // namespace game
