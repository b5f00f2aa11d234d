// Random draws by weight.
#pragma once
#include "engine/values/numbers.h"
#include "server/core/refusal.h"

namespace game::server {

// Returns the index of a random weight. Heavier ones are drawn more often. Refuses if all weights are 0.
inline int indexByWeight(const List<int>& weights) {
  int total = 0;
  for (int weight : weights) total += weight;
  need(total > 0, Response::ERROR_RES);
  int lot = Random::range(0, total), index = 0;
  for (; lot >= weights[index]; ++index) lot -= weights[index];
  return index;
}

template <class Row>
Ref<Row> rowByWeight(const List<Ref<Row>>& rows, int Row::* weight) {
  List<int> weights;
  for (const auto& row : rows) weights.add(*row.*weight);
  return rows[indexByWeight(weights)];
}

}  // namespace game::server
