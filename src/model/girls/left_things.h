// What a girl wore and had in her room stays with the player when she is given away. What she has asked for doesn't.
#pragma once

namespace game {

struct GameData;

// So that her namesakes can have it.
void freeThingsOfGoneGirls(GameData& data);

void endFavoursOfGoneGirls(GameData& data);  // what he has done is paid all the same

}  // namespace game
