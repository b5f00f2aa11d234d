// For the generated tables only.
#pragma once
#include <iterator>
#include <new>

#include "engine/tables/class.h"

namespace game {

template <auto Value>
inline constexpr auto constant = Value;  // an address for numbers that have none

template <class T>
constexpr auto recordMaker() -> Record* (*)() {
  if constexpr (std::is_base_of_v<Record, T> && std::is_default_constructible_v<T>)
    return [] { return static_cast<Record*>(new T); };
  else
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
inline constexpr bool isSequence = false;
template <class T>
inline constexpr bool isSequence<List<T>> = true;
template <class T>
inline constexpr bool isSequence<Array<T>> = true;

template <class T>
constexpr Handling handlingOf() {
  Handling made{};
  if constexpr (std::is_default_constructible_v<T> && std::is_copy_assignable_v<T>) {
    made.create = [](void* at) { new (at) T(); };
    made.destroy = [](void* at) { static_cast<T*>(at)->~T(); };
    made.assign = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
  }
  if constexpr (isSequence<T>) {
    made.isNull = [](const void* list) { return static_cast<const T*>(list)->isNull(); };
    made.count = [](const void* list) { return static_cast<const T*>(list)->size(); };
    made.items = [](const void* list) -> void* { return static_cast<const T*>(list)->raw().data(); };
    made.resize = [](void* list, int count) { static_cast<T*>(list)->raw().resize(size_t(count)); };
  }
  return made;
}
template <class T>
inline constexpr Handling handling = handlingOf<T>();

}  // namespace game
