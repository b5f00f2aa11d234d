// What a visitor may do and give, for his screens and for the server.
#pragma once
#include <vector>

#include "engine/core/core.h"

namespace game {

struct GameData;
struct RewardBean;

namespace VisitRules {

// ---- helping
inline constexpr int kLuckyHelp = 10;   // hearts for it, in place of one
int helpsADay(const GameData& helper);  // with girls, and as many at stoves

// ---- how much closer two players grow
inline constexpr int kIntimacyOfVisit = 5, kIntimacyOfLike = 2, kIntimacyOfFlower = 5;

// ---- gift packs
inline constexpr int kLongestGreeting = 40;        // letters
const std::vector<std::vector<int>>& giftTypes();  // clothes, the restaurant, the staff room, decoration
bool isGift(int type, int id);                     // of those, what the shop sells for crystals just now
int priceOfPack(const List<Ref<RewardBean>>& gifts);

// ---- the set of red packets, which friends complete for each other
inline constexpr int kPackets = 8;
int packetId(int place);
bool isPacket(int type, int id);
bool arePacketsSwapped(const GameData& giver, int64_t now);

}  // namespace VisitRules

}  // namespace game
