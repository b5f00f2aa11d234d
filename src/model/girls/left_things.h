// What a girl wore and had in her room stays with the player when she is given away.
#pragma once

namespace game {

struct GameData;

// So that her namesakes can have it.
void freeThingsOfGoneGirls(GameData& data);

}  // namespace game
