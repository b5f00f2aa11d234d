// Rules for visits that game and server share: helping and giving.
#pragma once
#include <vector>

#include "engine/core/core.h"

namespace game {

struct GameData;
struct RewardBean;

namespace VisitRules {

// ---- helping
inline constexpr int kLuckyHelp = 10;   // friendship points for a lucky help, instead of one
inline constexpr int kHelpsAVisit = 3;  // with girls, and as many at stoves
int helpsADay(const GameData& helper);  // how often a player can help with girls in a day, and as often at stoves

// ---- points of intimacy that two players gain
inline constexpr int kIntimacyOfVisit = 5, kIntimacyOfLike = 2, kIntimacyOfFlower = 5;

// ---- gift packs
inline constexpr int kLongestGreeting = 40;        // characters
const std::vector<std::vector<int>>& giftTypes();  // item types: clothes, the restaurant, the staff room, decoration
bool isGift(int type, int id);  // whether it is of these types and the shop sells it for crystals now
int priceOfPack(const List<Ref<RewardBean>>& gifts);

// ---- the set of red packets, which friends complete for each other
inline constexpr int kPackets = 8;
int packetId(int place);
bool isPacket(int type, int id);
bool arePacketsSwapped(const GameData& giver, int64_t now);

}  // namespace VisitRules

}  // namespace game
