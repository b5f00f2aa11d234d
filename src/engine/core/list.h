// List and Array. Both are references: a copy refers to the same elements, and a change through one is seen through the
// other. copy() makes separate elements. A const List or Array can only be read.
#pragma once
#include <algorithm>
#include <initializer_list>
#include <vector>

#include "engine/core/record.h"

namespace game {

using byte = uint8_t;

struct Flag {  // a bool with an address of its own, which std::vector<bool> doesn't give
  bool value = false;
};

template <class T>
struct StoredAs {
  using type = T;
};
template <class T>
struct StoredAs<Ref<T>> {
  using type = AnyRef;  // lists of all kinds of records share one vector type
};
template <>
struct StoredAs<bool> {
  using type = Flag;
};

template <class Stored>
struct Elements : Record {
  std::vector<Stored> items;
};

// The base of List and Array. It is null, or empty with no memory taken yet, or has elements in memory.
template <class T>
class Sequence_ {
 public:
  using Stored = typename StoredAs<T>::type;
  using Body = Elements<Stored>;

  Sequence_() = default;
  Sequence_(std::nullptr_t) : none_(true) {}
  Sequence_(const Sequence_& other) : body_(other.shared()), none_(other.none_) {}
  Sequence_(Sequence_&& other) : body_(std::move(other.body_)), none_(other.none_) {}
  Sequence_& operator=(const Sequence_& other) {
    body_ = other.shared();
    none_ = other.none_;
    return *this;
  }

  Sequence_& operator=(Sequence_&& other) {
    std::swap(body_, other.body_);
    std::swap(none_, other.none_);
    return *this;
  }

  bool isNull() const { return none_; }
  int size() const { return body_.record ? int(body()->items.size()) : 0; }
  bool empty() const { return size() == 0; }

  T& operator[](long index) { return at(index); }
  const T& operator[](long index) const { return at(index); }
  T& first() { return at(0); }
  const T& first() const { return at(0); }
  T& last() { return at(size() - 1); }
  const T& last() const { return at(size() - 1); }

  int indexOf(const T& wanted) const {
    for (int i = 0; i < size(); ++i)
      if ((*this)[i] == wanted) return i;
    return -1;
  }
  bool contains(const T& wanted) const { return indexOf(wanted) >= 0; }

  // Whether both refer to the same elements, not whether the elements are equal.
  bool isSameList(const Sequence_& other) const {
    return shared().record == other.shared().record && none_ == other.none_;
  }

  // The elements as they lie in memory, for sorting and encoding. The first version turns a null list into an empty
  // one.
  std::vector<Stored>& raw() {
    make();
    return body()->items;
  }
  const std::vector<Stored>& raw() const {
    static const std::vector<Stored> none;
    return body_.record ? body()->items : none;
  }

  // Iterates by index. Elements may be changed meanwhile; adding or removing one throws.
  template <class Sequence, class Item>
  class Iterator {
   public:
    Iterator(Sequence* list, int at) : list_(list), at_(at), count_(list->size()) {}
    Item& operator*() const {
      if (list_->size() != count_) changedWhileIterating();
      return (*list_)[at_];
    }
    Iterator& operator++() {
      ++at_;
      return *this;
    }
    bool operator!=(const Iterator& end) const { return at_ != end.at_; }

   private:
    Sequence* list_;
    int at_;
    int count_;
  };
  Iterator<Sequence_, T> begin() { return {this, 0}; }
  Iterator<Sequence_, T> end() { return {this, size()}; }
  Iterator<const Sequence_, const T> begin() const { return {this, 0}; }
  Iterator<const Sequence_, const T> end() const { return {this, size()}; }

 protected:
  Body* body() const { return static_cast<Body*>(body_.record); }
  void make() const {
    if (!body_.record) body_ = game::make<Body>();
    none_ = false;
  }
  const AnyRef& shared() const {  // takes memory for an empty list before it is copied, so that both copies share it
    if (!body_.record && !none_) make();
    return body_;
  }

 private:
  T& at(long index) const {
    if (index < 0 || index >= size()) badIndex(index, size());
    return reinterpret_cast<T&>(body()->items[size_t(index)]);
  }

  mutable AnyRef body_;
  mutable bool none_ = false;
};

template <class T>
class List : public Sequence_<T> {
  using Base = Sequence_<T>;

 public:
  using Base::Base;
  List() = default;
  List(std::initializer_list<T> items) {
    for (const T& item : items) add(item);
  }

  void add(const T& item) {
    T kept = item;  // a copy, because `item` may be an element of this list
    this->raw().push_back(reinterpret_cast<typename Base::Stored&&>(kept));
  }
  void addAll(const Base& other) {
    const auto items = other.raw();  // a copy, because `other` may be this list
    this->raw().insert(this->raw().end(), items.begin(), items.end());
  }
  void insert(long index, const T& item) {
    if (index < 0 || index > this->size()) badIndex(index, this->size());
    T kept = item;
    this->raw().insert(this->raw().begin() + index, reinterpret_cast<typename Base::Stored&&>(kept));
  }
  void removeAt(long index) {
    if (index < 0 || index >= this->size()) badIndex(index, this->size());
    this->raw().erase(this->raw().begin() + index);
  }
  bool remove(const T& item) {
    const int index = this->indexOf(item);
    if (index >= 0) removeAt(index);
    return index >= 0;
  }
  void clear() { this->raw().clear(); }
  List copy() const {
    List other;
    other.raw() = this->raw();
    return other;
  }
};

template <class T>
class Array : public Sequence_<T> {
  using Base = Sequence_<T>;

 public:
  using Base::Base;
  Array() = default;
  explicit Array(int count) {
    if (count < 0) badIndex(count, 0);
    this->raw().resize(size_t(count));
  }
  Array(std::initializer_list<T> items) {
    for (const T& item : items) {
      T kept = item;
      this->raw().push_back(reinterpret_cast<typename Base::Stored&&>(kept));
    }
  }
  Array copy() const {
    Array other;
    other.raw() = this->raw();
    return other;
  }
};

// A parameter of this kind refuses a const list: the function changes the caller's.
template <class L>
concept Changeable = !std::is_const_v<std::remove_reference_t<L>>;

// Numbers that messages mark with tags of their own (`Tag`). In code they behave like plain numbers.
template <class Value, int Tag>
struct Marked {
  Value value = 0;
  Marked() = default;
  Marked(Value v) : value(v) {}
  operator Value&() { return value; }
  operator Value() const { return value; }
};
using num = Marked<int, 33>;
using numf = Marked<float, 34>;
using numl = Marked<int64_t, 35>;

// Sorts: for each i, for each j > i, swap when before(j, i). This puts equal elements into the order that the game's
// lists show on the screen, and no other sort gives the same.
template <Changeable L, class Before>
void exchangeSort(L&& list, Before before) {
  for (int i = 0; i < list.size(); ++i)
    for (int j = i + 1; j < list.size(); ++j)
      if (before(list[j], list[i])) std::swap(list[i], list[j]);
}

}  // namespace game
