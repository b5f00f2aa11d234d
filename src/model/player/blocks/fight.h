// A player's record: fights.
#pragma once
#include "model/player/blocks/base.h"

namespace game {

struct FightPointDefBean;
struct PomFightPoint;
struct PomFightTeam;

struct GameDataFightBlock : GameDataBaseBlock {
  bool fightOpen = false;                   // whether the player has unlocked fights
  List<Ref<PomFightTeam>> fightTeamList;    // the player's teams
  List<Ref<PomFightPoint>> fightPointList;  // stages that the player has fought
  List<int> fightBoxRecord;                 // rows in the table of boxes that the player has opened

  // `big` is the chapter, `small` the stage in it.
  Ref<PomFightPoint> getFightPoint(int big, int small) const;
  int getFightPointStarNum(int big) const;
  // Returns the stage's record; the first win creates it.
  PomFightPoint& recordOfWonStage(const FightPointDefBean& stage);
  int nextStage() const;  // the first stage that isn't won yet; stages open in the order of their ids
  bool havefightBoxRecord(int id) const { return fightBoxRecord.contains(id); }
  int getTeamByUid(int64_t uid) const;  // number of her team, from 1; 0 if she is in none

  List<Ref<PomFightTeam>> getFightTeamList() const { return fightTeamList; }
  void setFightTeamList(const List<Ref<PomFightTeam>>& value) { fightTeamList = value; }
  List<Ref<PomFightPoint>> getFightPointList() const { return fightPointList; }
  void setFightPointList(const List<Ref<PomFightPoint>>& value) { fightPointList = value; }
};

}  // namespace game
