// Things: the objects of a scene, such as nodes and components. A thing is owned by its parent. Everybody else holds a
// Ptr, which becomes empty when the thing is destroyed.
#pragma once
#include <cstdint>
#include <functional>
#include <type_traits>

#include "engine/core/failure.h"

namespace game {

class Thing {
 public:
  Thing();
  virtual ~Thing();
  Thing(const Thing&) = delete;
  Thing& operator=(const Thing&) = delete;

  // Makes every Ptr to this thing empty. The memory may be freed a little later.
  void invalidatePtrs();

 private:
  friend struct AnyPtr;
  uint32_t place_ = 0;
};

// One entry for each living thing. No initialisers: with them the program's file would contain the whole table.
class ThingPlace {
 public:
  static int living();  // how many things exist

 private:
  friend class Thing;
  friend struct AnyPtr;
  Thing* thing;
  uint32_t generation;
  uint32_t nextFree;

  static constexpr uint32_t capacity = 1 << 20;  // entries that are never used cost no memory
  static ThingPlace all[capacity];               // entry 0 stays unused: it is what an empty Ptr names
};

// An index into ThingPlace::all and the `generation` of that entry, which rises each time the entry is reused. These 8
// bytes may be kept and copied by any thread, but only the main thread may ask for the thing.
struct AnyPtr {
  uint32_t place = 0;
  uint32_t generation = 0;

  AnyPtr() = default;
  explicit AnyPtr(const Thing* thing);
  // Used too often for a checked index, and `place` is always valid.
  [[clang::no_sanitize("array-bounds")]] Thing* thing() const {
    return ThingPlace::all[place].generation == generation ? ThingPlace::all[place].thing : nullptr;
  }
  explicit operator bool() const { return thing() != nullptr; }
  bool operator==(const AnyPtr& other) const { return thing() == other.thing(); }
};

template <class T>
struct Ptr : AnyPtr {
  Ptr() = default;
  Ptr(std::nullptr_t) {}
  Ptr(T* thing) : AnyPtr(thing) {}
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ptr(const Ptr<U>& other) : AnyPtr(other) {}

  T* get() const { return static_cast<T*>(thing()); }
  T* operator->() const {
    Thing* found = thing();
    if (!found) nullUsed(typeid(T));
    return static_cast<T*>(found);
  }
  T& operator*() const { return *operator->(); }
  bool operator==(const Ptr& other) const { return thing() == other.thing(); }
  bool operator==(const T* other) const { return get() == other; }
  bool operator==(std::nullptr_t) const { return !thing(); }

  // The same thing as a U; empty if it isn't one.
  template <class U>
  Ptr<U> as() const {
    return Ptr<U>(dynamic_cast<U*>(thing()));
  }
};

template <class T>
inline constexpr bool isPtr = false;
template <class T>
inline constexpr bool isPtr<Ptr<T>> = true;

}  // namespace game

template <class T>
struct std::hash<game::Ptr<T>> {
  size_t operator()(const game::Ptr<T>& p) const { return std::hash<const void*>()(p.thing()); }
};
