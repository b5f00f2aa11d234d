// The fixed texts by name. The headers beside this one have the names, in the order of the arrays in text/lan.h. In
// text/lan.cpp each name stands before its text.
#pragma once
#include <type_traits>

#include "text/lan.h"

namespace game {

// In an array of rows, the value of a name is row * 100 + index in the row.
inline constexpr int kPlacesInRow = 100;

template <class Name>
concept TextName = requires(Name name) { listOf(name); };

// Returns the row that begins with this text: a question and the texts of its buttons, or texts for several kinds.
// `further` is added to the index of the row.
template <TextName Name>
const Texts& rowOf(Name name, int further = 0) {
  return listOf(name)[int(name) / kPlacesInRow + further];
}

// Returns the text. `further` is added to its index, for texts that are in the order of kinds or result codes.
template <TextName Name>
const std::string& textOf(Name name, int further = 0) {
  if constexpr (std::is_same_v<decltype(listOf(name)), const Texts&>)
    return listOf(name)[int(name) + further];
  else
    return rowOf(name)[int(name) % kPlacesInRow + further];
}

}  // namespace game
