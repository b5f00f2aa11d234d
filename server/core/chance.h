// Random draws by weight.
#pragma once
#include "engine/values/numbers.h"
#include "server/core/refusal.h"

namespace game::server {

// Returns a random index below `count`. Its probability is proportional to `weightAt(index)`. Refuses if all weights
// are 0.
template <class WeightAt>
int indexByWeight(int count, WeightAt weightAt) {
  int total = 0;
  for (int place = 0; place < count; ++place) total += weightAt(place);
  need(total > 0, Response::ERROR_RES);
  int place = 0;
  for (int lot = Random::range(0, total); (lot -= weightAt(place)) >= 0;) ++place;
  return place;
}

template <class Row>
Ref<Row> rowByWeight(const List<Ref<Row>>& rows, int Row::*weight) {
  return rows[indexByWeight(rows.size(), [&](int place) { return *rows[place].*weight; })];
}

}  // namespace game::server
