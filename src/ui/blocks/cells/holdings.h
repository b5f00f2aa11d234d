#pragma once
#include <cstdint>
#include <optional>

namespace game {

// Returns how much the player has of a currency or of popularity; none for other types of items.
std::optional<int64_t> heldCurrency(int type);

}  // namespace game
