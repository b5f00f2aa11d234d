// Removes cooked dishes from a player's stock.
#pragma once

namespace game {

struct GameDataStorageBlock;

// Takes dishes from the cabinets first, then from the store. There, shining ones go last unless `isFirstUseSkin`.
void takeDish(GameDataStorageBlock& storage, int dishId, int sum, bool isFirstUseSkin = false);

}  // namespace game
