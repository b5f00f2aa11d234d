// Limits the records of girls to what this game's tables know. The server may be newer, so that a girl wears e.g. a
// dress that no row describes.
#pragma once

namespace game {

struct UserStaff;

// Sets each value that the tables don't know to the highest that they know, or to none. So the girl can work, and no
// other code needs to check her.
void limitToTables(UserStaff& girl);

}  // namespace game
