// Rules for take-out and exploration. The game uses them to show results in advance, the server to decide them.
#pragma once
#include "defs/reward_bean.h"

namespace game {

struct ExploreBean;
struct ExploreMap;
struct ExploreSequence;
struct GameData;
struct UserStaff;

namespace TakeOutRules {

inline constexpr int hardestOrder = 5;

int64_t deliveryTime(float cutTime);     // in ms; `cutTime` is the share that a vehicle saves
int withBonus(int amount, float share);  // coins or experience with a vehicle's bonus
int priceOfOne(int type, int id);        // coins that one portion or ingredient is worth
int crystalsToFill(const GameData& data, int type, int id, int sum);

}  // namespace TakeOutRules

// Levels of areas count from 1, as the player sees them.
namespace ExploreRules {

inline constexpr int ownSlots = 2, borrowedSlot = 2, slots = 3;

int levelAt(int area, int exp);  // the level that a player has with this much experience of the area
int levelOf(const GameData& data, int area);
Ref<ExploreMap> mapOf(GameData& data, int area);  // adds one if there is none
bool isOpen(const GameData& data, const ExploreBean& area);
int levelForSlot(const ExploreBean& area, int slot);
int charmForSlot(const ExploreBean& area, int slot);

List<Ref<UserStaff>> teamOf(const ExploreSequence& run);     // the player's own girls, then the borrowed one
void finishRun(GameData& data, const ExploreSequence& run);  // removes it, and adds its experience to the area

// ---- what each girl adds
float expOfCharm(int charm);
float bonusOfCharm(int charm);

// ---- what a team finds. `bonus` is the sum over its girls.
int countOf(const RewardBean& reward, int level, float bonus);
float chanceOf(const RewardBean& reward, int level, float bonus);

}  // namespace ExploreRules

}  // namespace game
