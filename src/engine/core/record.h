// Records: data that is counted by reference (messages, beans, table rows, events).
#pragma once
#include <concepts>
#include <cstdint>
#include <cstring>
#include <functional>
#include <type_traits>

#include "engine/core/failure.h"

namespace game {

template <class T>
class Made;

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
  friend void freeUnusedRecords();
  template <class T>
  friend class Made;
  void lastRefGone();
  void stayForever();
  virtual void freeRecord() = 0;

  uint32_t holders_ = 0;
  bool waiting_ = false;  // listed for freeUnusedRecords()
};

// Frees the records whose last Ref is gone, unless there is a new one by now. The loop calls it after each callback.
void freeUnusedRecords();

// While one of these exists, no record or thing is freed. A script can call anything, and the functions that have
// called the script still use their objects, often without a Ref.
class InUse {
 public:
  InUse() { ++count_; }
  ~InUse() { --count_; }
  InUse(const InUse&) = delete;
  static bool any() { return count_ > 0; }

 private:
  static inline int count_ = 0;
};

// The base of all Refs. It keeps the templates small, and lets Ref<T> be used while T is incomplete.
struct AnyRef {
  Record* record = nullptr;

  AnyRef() = default;
  explicit AnyRef(Record* record) : record(record) { hold(); }
  AnyRef(const AnyRef& other) : record(other.record) { hold(); }
  AnyRef(AnyRef&& other) : record(std::exchange(other.record, nullptr)) {}
  AnyRef& operator=(AnyRef other) {
    std::swap(record, other.record);
    return *this;
  }
  ~AnyRef() {
    if (record && --record->holders_ == 0) record->lastRefGone();
  }
  explicit operator bool() const { return record != nullptr; }
  bool operator==(const AnyRef& other) const { return record == other.record; }

 private:
  void hold() {
    if (record) ++record->holders_;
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

  T* get() const { return static_cast<T*>(record); }
  T* operator->() const {
    if (!record) nullUsed(typeid(T));
    return static_cast<T*>(record);
  }
  T& operator*() const { return *operator->(); }
  bool operator==(const Ref& other) const { return record == other.record; }
  bool operator==(std::nullptr_t) const { return !record; }

  // The same record as a U; empty if it isn't one.
  template <class U>
  Ref<U> as() const {
    return Ref<U>(dynamic_cast<U*>(record));
  }
};

// The class of which make<T>() creates an object: T with the missing freeRecord().
template <class T>
class Made final : public T {
 public:
  using T::T;
  Made() = default;
  explicit Made(const T& other) : T(other) {}

  // Runs only if a constructor fails. If there has been a Ref to the object, somebody may have kept one. So its memory
  // is emptied and never used again.
  static void operator delete(void* memory) {
    Record* failed = static_cast<Made*>(memory);
    if (failed->holders_ == 0 && !failed->waiting_) return ::operator delete(memory);
    std::memset(memory, 0, sizeof(Made));
    failed->stayForever();
  }

 private:
  void freeRecord() override { ::delete this; }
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
  size_t operator()(const game::Ref<T>& r) const { return std::hash<const void*>()(r.record); }
};
