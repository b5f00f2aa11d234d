// The requests of the stages' dialogs. The report of a battle is in api/fight.h.
#pragma once
#include "api/callback.h"

namespace game {

struct FightPointDefBean;
struct PomFightTeam;

namespace NetSender {

// Calls `callObject` with the reply, or with null if the request is refused.
void sendFightResultQuick(int count, const Ref<FightPointDefBean>& stage, callbackObj callObject);
void sendFightBoxOpen(int boxindex, callbackInt callInt);

void sendFightTeam(int teamNum, const Ref<PomFightTeam>& team, callbackInt callInt);  // for scripts
// All teams, without a busy sign.
void sendFightTeamNew(const List<Ref<PomFightTeam>>& teamList, callbackInt callInt);

}  // namespace NetSender

}  // namespace game
