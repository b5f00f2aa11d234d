// Take-out and exploration: what the game foretells and the server then decides, by the same rules.
#pragma once
#include <array>

#include "defs/reward_bean.h"

namespace game {

struct ExploreBean;
struct GameData;

namespace TakeOutRules {

inline constexpr int hardestOrder = 5;

int64_t deliveryTime(float cutTime);     // ms; a vehicle saves that share of it
int withBonus(int amount, float share);  // of coins or experience, from a vehicle
int priceOfOne(int type, int id);        // coins that a portion or an ingredient is worth
int crystalsToFill(const GameData& data, int type, int id, int sum);

}  // namespace TakeOutRules

// Levels of areas are those that the player sees, from 1.
namespace ExploreRules {

inline constexpr int ownSlots = 2, borrowedSlot = 2, slots = 3;

int levelOf(const GameData& data, int area);
bool isOpen(const GameData& data, const ExploreBean& area);
int levelForSlot(const ExploreBean& area, int slot);
int charmForSlot(const ExploreBean& area, int slot);

// ---- what each girl adds
float expOfCharm(int charm);
float bonusOfCharm(int charm);

// ---- what a team with that bonus finds
int countOf(const RewardBean& reward, int level, float bonus);
float chanceOf(const RewardBean& reward, int level, float bonus);

}  // namespace ExploreRules

namespace Monitor {

inline constexpr int deliveries = 170, deliveriesOfDifficulty = 199, ordersCancelled = 236, ordersHelpedWith = 169;
inline constexpr std::array deliveriesFromDifficulty1 = {259, 260, 261, 262, 263};
inline constexpr int dishesSentOut = 184, ingredientsSentOut = 185, dishesDeliveredBy = 290, vehiclesOwned = 258;
inline constexpr int explorationsBegun = 52, explorationsCollected = 126, specialGuestsFound = 120;
inline constexpr std::array explorationsOfArea = {129, 130, 195, 196, 197}, levelOfArea = {127, 128, 192, 193, 194};

}  // namespace Monitor

}  // namespace game
