// What the screens of the families' contest share.
#pragma once
#include "defs/rows/family.h"
#include "engine/touch/buttons.h"
#include "family/family_parts.h"
#include "model/player/blocks/family.h"
#include "text/lan.h"

namespace game {

inline Ref<PomFamilyMission>& ownMission() { return UserBean::own()->gameData->familyBlock->familyMission; }
inline void dropOwnMission() { ownMission() = make<PomFamilyMission>(); }
inline const Fm_RangeBean& ownLeague() { return *Fm_Range::datas[ownFamily().family->danLevel]; }
Ref<PomFamilyContestRec> ownContestRecord();  // null until the player has done something in the contest

Ref<Fm_MissionBean> missionRow(int id);  // "???" if this version of the game doesn't know the mission
// Creates `player` if it is null.
void showMissionIcon(Ptr<UIDovPlayer>& player, Node* parent, const Fm_MissionBean& row);

Node* addRow(Grid& grid, const Node* original);  // returns a visible copy of `original`

}  // namespace game
