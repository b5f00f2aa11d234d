// A notice on the mission board; also the picture of the chosen one and of the player's own mission.
// Suo: lock or cover; neirong: content; qian: the points; xunzhang: medals; zi: a text; gen: a root.
#pragma once
#include "defs/server_time.h"
#include "family/missions/contest_parts.h"
#include "ui/blocks/cells/player_head.h"

namespace game {

struct FamilyTaskItem_Data : GridItem_Data {
  Ref<PomFamilyMissionNotice> missionnotice;
};

class FamilyTaskItem : public GridItem {
 public:
  void setMenuDef(const Ref<PomFamilyMissionNotice>& notice);

  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  void onCreate() override;
  void onShow() override { setMenuDef(missionnotice); }

  Ref<PomFamilyMissionNotice> missionnotice;
  bool ingflag = false;  // whether it only shows the chosen notice or the player's mission
  Ptr<Node> icongen;
  Ptr<UIDovPlayer> player;
  Ptr<HeadIcon> headicon;  // picture of the member who has locked the notice
  Ptr<Sprite> bgspr;
  Ptr<Node> suonode, neirongnode, qiannode, timenode;
  Ptr<Label> timezi, qianzi, suotimezi, xunzhangzi;

 private:
  void showLock();
  void updateBoard() const;
};

inline bool isCovered(const PomFamilyMissionNotice& notice) { return ServerTime::now() < notice.showTime; }

}  // namespace game
