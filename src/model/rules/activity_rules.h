// Rules for activities, the contest and the rankings that game and server share.
#pragma once
#include "defs/rows/activities.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/goals.h"

namespace game {

struct Action;
struct GameData;
struct UserData;
struct UserInfo;

namespace ActivityRules {

inline constexpr double noDiscount = -100;

// The factor that the first running activity puts on a theme's prices, or `noDiscount`.
double themeDiscount(const List<Ref<PomActive>>& activities, int themeId, int64_t now);

// Counts an action for the contest, and returns the score that it brings. Each time a task is completed, it scores and
// starts again. The right girls, clothes or vehicle give extra score. The tasks add up totals, too.
int countForContest(const GameData& data, const Action& action, const List<int>& byStaffIds);

}  // namespace ActivityRules

// One of the twelve rankings, by its number.
struct RankKind {
  enum Group { flowers, likes, socialPoints, rating, groups };
  enum Scope { allTime, thisWeek, friends, scopes };
  static constexpr int count = int(groups) * int(scopes);

  int number = 0;

  int group() const { return number / scopes; }
  int scope() const { return number % scopes; }
  bool countsTheWeek() const { return scope() != allTime && group() != rating; }
};

int UserInfo::* scoreInLine(RankKind kind);
int UserData::* scoreInRecord(RankKind kind);

}  // namespace game
