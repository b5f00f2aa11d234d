// Clean-up after a girl was given away. The player keeps her clothes and the things in her room, but loses what she has
// asked for.
#pragma once

namespace game {

struct GameData;

// Marks her clothes and things as unused, so that other girls of the same name can have them.
void releaseThingsOfRemovedGirls(GameData& data);

// Keeps finished commissions, because their reward can still be claimed.
void dropCommissionsOfRemovedGirls(GameData& data);

void takeRemovedGirlsOutOfTeams(GameData& data);

}  // namespace game
