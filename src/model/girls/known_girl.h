// A server may be newer than these tables: girls, too, can have what no row stands for.
#pragma once

namespace game {

struct UserStaff;

// What she has from beyond the tables counts as the best they know, or as nothing. So she can work, and nobody else
// has to look.
void keepWithinTables(UserStaff& girl);

// Her values are listed by stars, from 1: without any she can't work.
void giveFirstStar(UserStaff& girl);

}  // namespace game
