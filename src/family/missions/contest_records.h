// What each member has done in this contest, and which missions each has removed from the board.
// Renwu: missions; jifen: points; shan: removed; zuzhang: the leader; lajitong: dustbin; zi: a text.
#pragma once
#include "family/missions/contest_parts.h"
#include "ui/blocks/cells/player_head.h"

namespace game {

class FamilyTaskRecordItem : public Component {
 public:
  void setdata(const Ref<PomFamilyContestRec>& record);
  void onEvent_Log(Node*);

  Ptr<Label> namezi, levelzi, renwuzi, jifenzi, shanzi;
  Ptr<Node> zuzhang, lajitongbut;
  Ptr<HeadIcon> headicon;
  Ref<PomFamilyContestRec> data;
};

class FamilyTaskRecord : public DialogBehaviour {
 public:
  static void starOrderDesc(List<Ref<PomFamilyContestRec>>& list);  // best first
  void onCreate() override;

  Ptr<Grid> grid;
  Ptr<Node> itemnode;
  Ptr<FamilyTaskRecordItem> selfitem;

 private:
  void showRecords();
};

struct FamilyTaskLogItem_Data : GridItem_Data {
  Ref<PomFamilyMissionRemoveLog> missionlog;
};

class FamilyTaskLogItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setMenuDef(const Ref<PomFamilyMissionRemoveLog>& entry);

  Ptr<Node> icongen;
  Ptr<UIDovPlayer> player;
  Ptr<Label> qianzi, timezi;  // the mission's points, and how often it was removed
  Ref<PomFamilyMissionRemoveLog> missionlog;
};

class FamilyTaskLog : public DialogBehaviour {
 public:
  static void starOrderDesc(List<Ref<PomFamilyMissionRemoveLog>>& list);  // missions with the most points first
  void setuserid(int id) { userid = id; }

  void onCreate() override {
    setShowAnim(true);
    addCloseButton(455, 328);
  }
  void onStart() override;

  Ptr<GridAdapter> grid;
  Ptr<Node> itemnode;
  int userid = 0;

 private:
  void showLog(const List<Ref<PomFamilyMissionRemoveLog>>& log);
};

}  // namespace game
