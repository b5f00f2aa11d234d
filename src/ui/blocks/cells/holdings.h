#pragma once
#include <cstdint>
#include <optional>

namespace game {

// What the player has of a currency or of popularity; nothing for other kinds of items.
std::optional<int64_t> heldCurrency(int type);

}  // namespace game
