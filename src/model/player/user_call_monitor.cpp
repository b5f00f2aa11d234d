/*
 * Matches pieces of clothing against a fixed table of outfits. `takeFlag` looks a piece up by type
 * and id and sets its flag in `callMots`, while the other two functions answer questions about the
 * table alone. A piece has the same index in the table and in `callMots`, so both must keep the
 * same length and order.
 */
#include "model/player/user_call_monitor.h"

#include <algorithm>

#include "defs/numbers/item_types.h"

namespace game::UserCallMonitor {

using Statics::TYPE_DRESS, Statics::TYPE_HEADWEAR, Statics::TYPE_FACEWEAR;

// Thirteen rows, one for each flag. A new row also needs a longer `callMots`.
static constexpr struct {
  int type, id, monitor;
} kOutfitPieces[] = {
    {TYPE_DRESS, 25, 298},    {TYPE_DRESS, 26, 298},    {TYPE_DRESS, 24, 298},
    {TYPE_HEADWEAR, 8, 298},  {TYPE_HEADWEAR, 12, 299}, {TYPE_DRESS, 31, 299},  //
    {TYPE_HEADWEAR, 13, 300}, {TYPE_DRESS, 32, 300},                            //
    {TYPE_DRESS, 33, 303},    {TYPE_DRESS, 34, 303},    {TYPE_DRESS, 13, 303},
    {TYPE_HEADWEAR, 14, 303}, {TYPE_HEADWEAR, 15, 303},
};

// Counts the pieces that make up the outfit, not those owned: 298 gives 4.
int piecesOfOutfit(int monitorType) {
  return int(std::ranges::count_if(kOutfitPieces, [=](auto& piece) { return piece.monitor == monitorType; }));
}

int goalOfPiece(int piece) { return kOutfitPieces[piece].monitor; }

// Only ever sets flags; a piece outside the table changes nothing.
void takeFlag(int itemType, int itemId) {
  for (int i = 0; i < callMots.size(); ++i)
    if (kOutfitPieces[i].type == itemType && kOutfitPieces[i].id == itemId) callMots[i] = 1;
}

}  // namespace game::UserCallMonitor
