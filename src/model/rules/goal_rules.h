// Rules for tasks, achievements, the check-in and the contract that game and server share.
#pragma once
#include "defs/rows/tasks.h"
#include "model/player/blocks/tasks.h"

namespace game {

struct UserData;

namespace GoalRules {

inline constexpr int kBranchLevel = 15, kCommissionLevel = 15, kMostCommissions = 5;

// ---- activity points, and the chests that they open
int pointsOfTheDay(const GameDataTaskBlock& tasks);
inline int pointsOfTheWeek(const GameDataTaskBlock& tasks) { return tasks.activeNum + pointsOfTheDay(tasks); }

// ---- achievements
// Whether the previous one has been claimed.
bool isAchievementOpen(const GameDataTaskBlock& tasks, const AchievementDefBean& row);
int achievementsClaimed(const GameDataTaskBlock& tasks);
int crownReached(const AchievementGroupBean& group, int achieved);  // -1 if there is none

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
