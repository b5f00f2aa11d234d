#include "family/missions/contest_parts.h"

#include "ui/core/item_icons.h"

namespace game {

Ref<PomFamilyContestRec> ownContestRecord() {
  const int me = UserBean::own()->getUserId();
  return firstRow(ownFamily().contestRecList, [=](auto& record) { return record.memberUserId == me; });
}

Ref<Fm_MissionBean> missionRow(int id) {
  if (const auto row = Fm_Mission::getbyid(id)) return row;
  const auto unknown = make<Fm_MissionBean>();
  unknown->Desc = "???";
  unknown->Rewards = "73_0_0";
  return unknown;
}

void showMissionIcon(Ptr<UIDovPlayer>& player, Node* parent, const Fm_MissionBean& row) {
  constexpr int kDepth = 8;
  if (!player) player = addChild(parent, "icon")->add<UIDovPlayer>();
  UIUntils::initPlayerNode(player, "Icon_FmMission", row.Icon, 0);
  player->setDepth(kDepth);
}

Node* addRow(Grid& grid, const Node* original) {
  Node* row = addChild(grid.node.get(), original);
  row->setActive(true);
  grid.layout();
  return row;
}

}  // namespace game
