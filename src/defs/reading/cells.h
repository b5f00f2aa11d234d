// Shared by all design tables: lists of rows, and functions that read the texts in their cells.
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

// Reads each piece by itself. What isn't a reward (e.g. "null", "-1") is left out.
RewardList rewardPieces(const std::string& text, std::string_view separator = "|");

// Reads what a step costs: one reward for each piece, even if a piece names none.
RewardList costPieces(const std::string& text);

// Reads "type_id_count" without chances; several are joined by "|" or a blank. Throws if a part is missing.
Ref<RewardBean> countedReward(const std::string& text);
RewardList countedRewards(const std::string& text);

// Whether the server's clock is between the two times, both included. False if a text is empty.
bool isBetween(const std::string& start, const std::string& end);

// A price with its discount. Halves are rounded to the even neighbour.
int discounted(float factor, int price);

// The first row with this id; null if there is none.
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

// Fills `list` with the wanted rows. It stays the same list, so whoever holds it sees the new rows when the tables are
// loaded again.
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

// A random row; null if there are none.
template <class Row>
Ref<Row> randomRow(const Rows<Row>& rows) {
  return rows.empty() ? nullptr : rows[Random::range(0, rows.size())];
}

// Runs `read` for a piece of a cell that may be wrong without harm to its row. A failure is logged, and the rest of the
// table is still read.
void logIfFails(const std::string& piece, const std::function<void()>& read);

}  // namespace game
