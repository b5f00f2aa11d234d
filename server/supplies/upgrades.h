// Building materials for an upgrade: paid with it, or handed in beforehand, when crystals make up for what is missing.
#pragma once
#include "server/answers.h"

namespace game::server {

// Takes what he has of them into `taken`, and gives the crystals that the rest has cost. `agreedCrystals`: -1 for any.
Ref<PomPrice> handIn(Account& account, const RewardList& materials, bool& areHandedIn, List<Ref<PomItem>>& taken,
                     int agreedCrystals);
void useUpMaterials(Account& account, const RewardList& materials, bool& wereHandedIn);

// The row at n of a store's table tells the step from size n; the last size has none.
template <class Row>
const Row& needStep(const Rows<Row>& sizes, int size) {
  need(size + 1 < sizes.size(), Response::ERROR_OUT_OF_LIMIT);
  return needRow(sizes, size);
}

}  // namespace game::server
