#include "protocol/restaurant.h"

namespace game {

// Returns a table of earnings, indexed by code. `amounts` are for the codes from `first` on; the others earn nothing.
static Array<int> earnings(int length, int first, std::initializer_list<int> amounts) {
  Array<int> table(length);
  for (int amount : amounts) table[first++] = amount;
  return table;
}

const Array<int> UpdateUserDataRequest::partyPt = {1, 2, 2, 10, 2, 4, 8, 16, 32, 3};
const Array<int> UpdateUserDataRequest::friendPt = earnings(30, R_FRIEND_CLICK, {1, 1});
const Array<int> UpdateUserDataRequest::coinsPt = earnings(49, R_COINS_CLICK, {1, 1, 10, 20, 100, 500, 5, 1, 0});
const Array<int> UpdateUserDataRequest::gpPt = earnings(50, R_GP_RATE, {1, 1, -1});
const Array<int> UpdateUserDataRequest::expPt = earnings(50, R_EXP_EATING, {1, 1, 1, 1, 0, 0, 0, 0, 0, 20'000});

}  // namespace game
