// Formulas that take no player as a parameter and mean this device's own one.
#pragma once
#include <cstdint>

namespace game {

namespace NetSender {
inline int64_t entrustTime = 0;  // when the last commission was offered, or the player logged in
}

namespace FormulaHandle {

int getShelf_TotleLenght();  // for scripts

// ---- the market
float getShowShui(int sellPlayerId);  // shui: the tax that the player pays as a buyer
int getMarketBuyPrice(int sellPlayerId, int basePrice, int num);
int getUnlockPositionPrice();  // crystals for one more slot of the stall

// Returns whether a girl may offer a commission now. If so, this counts as an offer, and the next one is possible five
// minutes later.
bool isCouldEntrust();

// ---- the staff room
// Screens (`isUseUI`) get values for the room as it is now. Girls rest by the "source" values, which don't change
// while the player rearranges the room.
inline float sourceShushidu = 0, sourceRevisePower = 0, sourceReviseExp = 0;
float get_Shushidu(bool isUseUI);        // shushidu, comfort: the share of the floor that furniture covers
float get_ShushiduEffect(bool isUseUI);  // factor for rest; it falls if furniture covers more than half of the floor
float get_ReviseSpeed(bool isUseUI);     // energy an hour
float get_ReviseExp(bool isUseUI);       // experience an hour
float caleReviseSpeed(bool isUseUI);
float caleReviseExp(bool isUseUI);
void cacheRoomValues(bool still);  // while true, the functions above keep returning their first results

}  // namespace FormulaHandle

namespace PomFormula {

// Gives the resting girls what they have regained until `time`. To be called before the room's rates change.
void fixFinish(int64_t time);

}  // namespace PomFormula

}  // namespace game
