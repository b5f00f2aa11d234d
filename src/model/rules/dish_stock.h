// Cooked dishes that leave a player's stock, whether they stand in the cabinets or in the store.
#pragma once

namespace game {

struct GameDataStorageBlock;

// From the cabinets first. Of those in the store the shining ones go last, unless `isFirstUseSkin`.
void takeDish(GameDataStorageBlock& storage, int dishId, int sum, bool isFirstUseSkin = false);

}  // namespace game
