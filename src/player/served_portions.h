// Portions that were served, but aren't paid yet. A waitress takes them out of the cabinets at once, but the server
// learns of this only when the guest pays, and counts them as stock until then. So they are put back before any other
// change of the dishes, and taken out again after it.
#pragma once
#include "model/beans/belongings/items.h"

namespace game {

struct GameData;

namespace Served {

void changeStock(const Ref<GameData>& owner, const std::function<void()>& change);
// Adds a batch as the server did. `shelved` is how many dishes the server put into its cabinets, which are fuller than
// the game's while guests eat; below 0 if the reply doesn't say.
void addBatchLikeServer(const Ref<GameData>& owner, const Ref<StorageDish>& batch, int shelved, bool toCabinets);
// Returns the portion; the caller must take it out of the cabinets.
Ref<StorageDish> carry(const Ref<GameData>& owner, const StorageDish& stack);
void finishPortion(const Ref<StorageDish>& portion, bool isPaid);  // a portion that isn't paid goes back to the stock
// Called when the player's data are dropped, as a new login brings new dishes.
void dropPortionsOf(const Ref<GameData>& owner);

}  // namespace Served

}  // namespace game
