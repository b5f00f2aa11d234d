// What the screens of the families' contest have in common.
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
Ref<PomFamilyContestRec> ownContestRecord();  // none before he has done anything

Ref<Fm_MissionBean> missionRow(int id);  // one that this game doesn't know yet is "???"
void showMissionIcon(Ptr<UIDovPlayer>& player, Node* parent, const Fm_MissionBean& row);  // made when first needed

Node* addRow(Grid& grid, const Node* original);  // a shown copy

}  // namespace game
