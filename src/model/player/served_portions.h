// Portions on their way to a guest, or before her, until she has paid. A waitress takes them out of the game's
// cabinets, but the server hears of them only with the bill, and counts them among its dishes until then. So whatever
// both sides book of the dishes, and whatever the server tells of them, is booked here while these are put back.
#pragma once
#include "model/beans/belongings/items.h"

namespace game {

struct GameData;

namespace Served {

void bookDishes(const Ref<GameData>& owner, const std::function<void()>& deed);
// A batch as the server has stowed it: while guests eat, its cabinets are fuller than ours. `shelved` below 0: it
// doesn't tell.
void stowBatch(const Ref<GameData>& owner, const Ref<StorageDish>& batch, int shelved, bool toCabinets);
Ref<StorageDish> carry(const Ref<GameData>& owner, const StorageDish& stack);  // its caller takes one off the shelves
void settle(const Ref<StorageDish>& portion, bool isPaid);                     // unpaid, it goes back
void forget(const Ref<GameData>& owner);                                       // a new login brings new dishes

}  // namespace Served

}  // namespace game
