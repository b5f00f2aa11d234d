// Rules for tasks, achievements, the check-in and the contract that game and server share.
#pragma once
#include <optional>
#include <vector>

#include "defs/numbers/item_types.h"
#include "defs/rows/tasks.h"
#include "model/player/blocks/tasks.h"

namespace game {

struct Action;
struct GameData;
struct UserData;

namespace GoalRules {

inline constexpr int kBranchLevel = 15, kCommissionLevel = 15, kMostCommissions = 5;

// ---- which goals count what the player does now

// One of the player's goals, and whose it is. It may be finished already.
struct CurrentGoal {
  int kind;  // PellixStatic::TYPE_MAIN and so on, or one of the two below
  Ref<PomTask> task;
  int staffId = -1;     // of the girl who has asked for it
  int customerId = -1;  // of the special guest whose wish it is
};
inline constexpr int kActivityGoal = -1, kAchievement = 100;
using CurrentGoals = std::vector<CurrentGoal>;

CurrentGoals achievementGoals(const GameData& data);
// A commission counts only what its own girl does, so `staffIds` are the girls who have done something.
CurrentGoals taskGoals(const GameData& data, const List<int>& staffIds);
CurrentGoals activityGoals(const GameData& data);
CurrentGoals allGoals(const GameData& data, const List<int>& staffIds);  // the three lists above in one

// Drops the commissions that the player has accepted but not finished in time.
void dropLapsedCommissions(GameDataTaskBlock& tasks);

// Returns the level that opens the main line's chapter; -1 if it is open.
int levelForMainLine(const GameData& data);
inline bool isMainLineOpen(const GameData& data) { return levelForMainLine(data) == -1; }

// ---- counting. These functions finish a goal that is reached, and leave finished ones as they are.
bool watches(const PomTask& goal, const Action& action);  // whether the goal counts this kind of action and this item
bool count(PomTask& goal, const Action& action);          // whether the action has changed the goal
// Raises a goal for a total, such as the number of girls, to what the player's record says. Returns whether it rose.
bool updateTotal(PomTask& goal, const GameData& data);
void finishGoal(PomTask& goal);
// Marks the wishes of each special guest as finished if all of them are. The red dot of the guest's page shows that.
void finishWishes(GameDataTaskBlock& tasks);
// Returns the total that the player's record has for a monitor; none if the monitor counts actions. `id` is that of the
// girl, dish and so on; -1 for the best of all. (goal_totals.cpp)
std::optional<int64_t> totalInRecord(const GameData& data, int monitorType, int id);

// ---- activity points, and the chests that they open
int pointsOfTheDay(const GameDataTaskBlock& tasks);
inline int pointsOfTheWeek(const GameDataTaskBlock& tasks) { return tasks.activeNum + pointsOfTheDay(tasks); }

// ---- achievements
// Whether the previous one has been claimed.
bool isAchievementOpen(const GameDataTaskBlock& tasks, const AchievementDefBean& row);
int achievementsClaimed(const GameDataTaskBlock& tasks);
int achievedIn(const GameDataTaskBlock& tasks, int groupId);  // claimed or not
// Returns the highest crown that the player has claimed. If there is none, adds one of level -1.
Ref<PomAchievementHistory> highestCrownOf(GameDataTaskBlock& tasks, int groupId);
int crownReached(const AchievementGroupBean& group, int achieved);  // -1 if there is none

// ---- owning a whole outfit
struct OutfitPiece {
  int type, id, monitorType;
};
inline constexpr OutfitPiece kOutfitPieces[] = {
    {Statics::TYPE_DRESS, 25, 298},    {Statics::TYPE_DRESS, 26, 298},    {Statics::TYPE_DRESS, 24, 298},
    {Statics::TYPE_HEADWEAR, 8, 298},  {Statics::TYPE_HEADWEAR, 12, 299}, {Statics::TYPE_DRESS, 31, 299},
    {Statics::TYPE_HEADWEAR, 13, 300}, {Statics::TYPE_DRESS, 32, 300},    {Statics::TYPE_DRESS, 33, 303},
    {Statics::TYPE_DRESS, 34, 303},    {Statics::TYPE_DRESS, 13, 303},    {Statics::TYPE_HEADWEAR, 14, 303},
    {Statics::TYPE_HEADWEAR, 15, 303}};
int piecesOfOutfit(int monitorType);  // 0 if this monitor counts no outfit

// ---- the check-in
int makeUpPrice(const UserData& user);  // in crystals

// ---- the contract: each level has a reward on up to three tracks
inline constexpr int kTracks = 3;
Rows<Contract_RewardBean> levelsOf(const PomContract& contract);
Ref<RewardBean> rewardOnTrack(const Contract_RewardBean& level, int track);  // null if the level has no reward there
List<int> claimedOnTrack(const PomContract& contract, int track);  // returns the contract's own list, not a copy
bool isClaimable(const PomContract& contract, const Contract_RewardBean& level, int track);
int claimableCount(const PomContract& contract, const Contract_RewardBean& level);

}  // namespace GoalRules

}  // namespace game
