// Take-out and exploration: what the game foretells and the server then decides, by the same rules.
#pragma once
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
int getNewVechileId();  // the own player's newest, for his open orders; the table's first if he has none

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

}  // namespace game
