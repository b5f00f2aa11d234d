// A player's record: room layouts that the player published, collected and rated.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct GameDataBlueprintBlock : PomBaseBean {
  int level = 0;         // how many blueprints the player can have, as a row in the table of limits
  List<int> mineIdList;  // blueprints that the player has uploaded
  List<int> markIdList;  // blueprints of others that the player has collected
  List<int> likeIdList;  // blueprints that the player has rated

  bool isMine(int id) const { return mineIdList.contains(id); }
  bool isCollect(int id) const { return markIdList.contains(id); }
  bool isRated(int id) const { return likeIdList.contains(id); }
  void delMineBlueId(int id) { mineIdList.remove(id); }  // for scripts
  void delMarkBlueId(int id) { markIdList.remove(id); }  // for scripts
  void addLevel();                                       // for scripts; up to the table's last

  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  List<int> getMineIdList() const { return mineIdList; }
  void setMineIdList(const List<int>& value) { mineIdList = value; }
  List<int> getMarkIdList() const { return markIdList; }
  void setMarkIdList(const List<int>& value) { markIdList = value; }
  List<int> getLikeIdList() const { return likeIdList; }
  void setLikeIdList(const List<int>& value) { likeIdList = value; }
};

}  // namespace game
