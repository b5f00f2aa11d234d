// The fixed texts by name. The headers beside this one have the names, in the order of the arrays in text/lan.h;
// text/lan.cpp has each before its text.
#pragma once
#include <type_traits>

#include "text/lan.h"

namespace game {

// In an array of rows a name stands for row * 100 + place.
inline constexpr int kPlacesInRow = 100;

template <class Name>
concept TextName = requires(Name name) { listOf(name); };

// A row that begins with this text: a question and the words of its buttons, or words for several kinds.
// `further` counts on from there.
template <TextName Name>
const Texts& rowOf(Name name, int further = 0) {
  return listOf(name)[int(name) / kPlacesInRow + further];
}

// With `further`, a text after this one. So those are asked for that follow each other as kinds or result codes do.
template <TextName Name>
const std::string& wordsOf(Name name, int further = 0) {
  if constexpr (std::is_same_v<decltype(listOf(name)), const Texts&>)
    return listOf(name)[int(name) + further];
  else
    return rowOf(name)[int(name) % kPlacesInRow + further];
}

}  // namespace game
