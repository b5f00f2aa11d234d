// What the design tables have in common: lists of rows, and what stands in their texts.
#pragma once
#include <functional>
#include <string>

#include "defs/date.h"
#include "defs/reward_bean.h"
#include "engine/core/core.h"
#include "engine/values/numbers.h"

namespace game {

template <class Row>
using Rows = List<Ref<Row>>;
using RewardList = List<Ref<RewardBean>>;

List<int> wholeNumbers(const std::string& text, std::string_view separator = "|");

// Each piece by itself; what is no reward ("null", "-1") is left out.
RewardList rewardPieces(const std::string& text, std::string_view separator = "|");

// What a step costs: one reward for each piece, also for a piece that names none.
RewardList costPieces(const std::string& text);

// "type_id_count" without chances, several joined by "|" or a blank. Nothing may be missing.
Ref<RewardBean> countedReward(const std::string& text);
RewardList countedRewards(const std::string& text);

// Whether the server's clock is between them, both ends included. Never if a text is empty.
bool isBetween(const std::string& start, const std::string& end);

// Halves of a coin go to the even neighbour.
int discounted(float factor, int price);

// The first row with this id, or none.
template <class Row>
Ref<Row> rowById(const Rows<Row>& rows, int id) {
  for (auto& row : rows)
    if constexpr (requires { row->ID; }) {
      if (row->ID == id) return row;
    } else {
      if (row->Id == id) return row;
    }
  return nullptr;
}

template <class Row, class Wanted>
Ref<Row> firstRow(const Rows<Row>& rows, Wanted wanted) {
  for (auto& row : rows)
    if (wanted(*row)) return row;
  return nullptr;
}

// The list stays the same one, so whoever holds it sees the rows of a new load.
template <class Row, class Wanted>
void refill(Rows<Row>& list, const Rows<Row>& rows, Wanted wanted) {
  list.clear();
  for (auto& row : rows)
    if (wanted(*row)) list.add(row);
}

template <class Row, class Wanted>
Rows<Row> rowsWith(const Rows<Row>& rows, Wanted wanted) {
  Rows<Row> found;
  refill(found, rows, wanted);
  return found;
}

// Any of them, or none if there are none.
template <class Row>
Ref<Row> anyRow(const Rows<Row>& rows) {
  return rows.empty() ? nullptr : rows[Random::range(0, rows.size())];
}

// For a piece of a cell that may be wrong without harm to its row: the log tells, and the table is read on.
void tolerated(const std::string& piece, const std::function<void()>& read);

}  // namespace game
