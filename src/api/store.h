// The store that the game was installed from. Two of them want to hear how the player gets on.
#pragma once

namespace game {

namespace PellixStatic {

bool is_Channel_UC();
bool is_Channel_HuaWei();

}  // namespace PellixStatic

namespace AndroidPlatform {

void ucsubmit();  // tells it who plays, and his level

}  // namespace AndroidPlatform

}  // namespace game
