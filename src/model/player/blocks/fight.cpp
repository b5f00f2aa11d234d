#include "model/player/blocks/fight.h"

#include "defs/rows/fight.h"
#include "model/beans/lists.h"
#include "model/beans/people/fight.h"

namespace game {

Ref<PomFightPoint> GameDataFightBlock::getFightPoint(int big, int small) const {
  return firstRow(fightPointList, [=](auto& stage) { return stage.point == big && stage.pointChild == small; });
}

int GameDataFightBlock::getFightPointStarNum(int big) const {
  int stars = 0;
  for (const auto& stage : fightPointList)
    if (stage->point == big) stars += stage->star1 + stage->star2 + stage->star3;
  return stars;
}

PomFightPoint& GameDataFightBlock::recordOfWonStage(const FightPointDefBean& stage) {
  if (const auto known = getFightPoint(stage.Point, stage.PointChild)) return *known;
  const auto record = make<PomFightPoint>();
  record->templateId = stage.ID;
  record->point = stage.Point;
  record->pointChild = stage.PointChild;
  fightPointList.add(record);
  return *record;
}

int GameDataFightBlock::nextStage() const {
  int next = 0;
  for (const auto& stage : fightPointList) next = std::max(next, stage->templateId + 1);
  return next;
}

int GameDataFightBlock::getTeamByUid(int64_t uid) const {
  return 1 + firstIndexWith(fightTeamList, [=](auto& team) { return team.staffUidList.contains(uid); });
}

}  // namespace game
