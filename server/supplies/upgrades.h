// Building materials for an upgrade. They are paid together with the upgrade, or handed in before it. Only when they
// are handed in can crystals replace what is missing.
#pragma once
#include "server/answers.h"

namespace game::server {

// Puts the materials that the player has into `taken`, and returns the price in crystals for the rest.
// `agreedCrystals`: the most that the player has agreed to; -1 for any price.
Ref<PomPrice> handIn(Account& account, const RewardList& materials, bool& areHandedIn, List<Ref<PomItem>>& taken,
                     int agreedCrystals);
void useUpMaterials(Account& account, const RewardList& materials, bool& wereHandedIn);

// Row n of a store's table has the step from size n to the next. Refuses at the last size.
template <class Row>
const Row& needStep(const Rows<Row>& sizes, int size) {
  need(size + 1 < sizes.size(), Response::ERROR_OUT_OF_LIMIT);
  return needRow(sizes, size);
}

}  // namespace game::server
