// Records: data that is counted by reference (messages, beans, table rows, events).
#pragma once
#include <concepts>
#include <cstdint>
#include <functional>
#include <type_traits>

#include "engine/core/failure.h"

namespace game {

// The first Ref to a record on the stack, or to one that is a plain member, would free it. So only make<T>() can create
// a record; elsewhere the class is abstract. Main thread only.
class Record {
 public:
  Record() = default;
  Record(const Record&) {}
  Record& operator=(const Record&) { return *this; }
  int holders() const { return int(holders_); }

 protected:
  ~Record() = default;

 private:
  friend struct AnyRef;
  friend void freeUnheldRecords();
  void unheld();
  virtual void freeRecord() = 0;

  uint32_t holders_ = 0;
  bool waiting_ = false;  // listed for freeUnheldRecords()
};

// Frees the records whose last Ref is gone, unless there is a new one by now. The loop calls it after each callback.
void freeUnheldRecords();

// The base of all Refs. It keeps the templates small, and lets Ref<T> be used while T is incomplete.
struct AnyRef {
  Record* o = nullptr;

  AnyRef() = default;
  explicit AnyRef(Record* record) : o(record) { hold(); }
  AnyRef(const AnyRef& other) : o(other.o) { hold(); }
  AnyRef(AnyRef&& other) : o(std::exchange(other.o, nullptr)) {}
  AnyRef& operator=(AnyRef other) {
    std::swap(o, other.o);
    return *this;
  }
  ~AnyRef() {
    if (o && --o->holders_ == 0) o->unheld();
  }
  explicit operator bool() const { return o != nullptr; }
  bool operator==(const AnyRef& other) const { return o == other.o; }

 private:
  void hold() {
    if (o) ++o->holders_;
  }
};

template <class T>
struct Ref : AnyRef {
  Ref() = default;
  Ref(std::nullptr_t) {}
  explicit Ref(T* record) : AnyRef(record) {}
  template <class U>
    requires std::is_convertible_v<U*, T*>
  Ref(const Ref<U>& other) : AnyRef(other) {}

  T* get() const { return static_cast<T*>(o); }
  T* operator->() const {
    if (!o) nullUsed(typeid(T));
    return static_cast<T*>(o);
  }
  T& operator*() const { return *operator->(); }
  bool operator==(const Ref& other) const { return o == other.o; }
  bool operator==(std::nullptr_t) const { return !o; }

  // The same record as a U; empty if it isn't one.
  template <class U>
  Ref<U> as() const {
    return Ref<U>(dynamic_cast<U*>(o));
  }
};

// The class of which make<T>() creates an object: T with the missing freeRecord().
template <class T>
class Made final : public T {
 public:
  using T::T;
  Made() = default;
  explicit Made(const T& other) : T(other) {}

 private:
  void freeRecord() override { delete this; }
};

template <class T, class... Arguments>
Ref<T> make(Arguments&&... arguments) {
  return Ref<T>(new Made<T>(std::forward<Arguments>(arguments)...));
}

template <class T>
inline constexpr bool isRef = false;
template <class T>
inline constexpr bool isRef<Ref<T>> = true;

}  // namespace game

template <class T>
struct std::hash<game::Ref<T>> {
  size_t operator()(const game::Ref<T>& r) const { return std::hash<const void*>()(r.o); }
};
