/*
 * Answers requests to open a fight screen by calling showUnwritten with a path, a label and an
 * icon name, ignoring the beans, controls and callbacks passed in. Functions with a return type
 * hand back what showUnwritten gives, so its result has to convert to several pointer types; the
 * void ones discard it. Sending a fight result uses none of its figures and answers the callback
 * straight away.
 */
#include "api/fight.h"

#include "unbuilt/unwritten.h"

namespace game {

SelectStage* UIHelp::showStage() { return showUnwritten("Prefabs/fightui/selectstage", "挑战", "icon_fight"); }
void UIHelp::showStageBox() { showUnwritten("Fight/stagebox", "挑战", "icon_fight"); }
void UIHelp::showStageEnterInterface(const Ref<FightPointDefBean>&) {
  showUnwritten("Fight/stageenter", "挑战", "icon_fight");
}
void UIHelp::showFightTeamInterface(const Ref<FightPointDefBean>&) {
  showUnwritten("FightStaff/fightTeam", "挑战", "icon_fight");
}
void UIHelp::showFightResult(FightControl*, int, const Ref<X12201Response>&) {
  showUnwritten("Fight/fightresult", "挑战", "icon_fight");
}
void UIHelp::showFightResultData(FightControl*) { showUnwritten("Fight/fightresultxx", "挑战", "icon_fight"); }
FightStaffInterface* UIHelp::showStaffFight() {
  return showUnwritten("FightStaff/FightStaff", "挑战编队", "icon_fight");
}
FightStaffTrainInterface* UIHelp::showFightStaffTrain(const Ref<StaffBean>&, int) {
  return showUnwritten("FightStaff/FightStaffTrain", "挑战", "icon_fight");
}
FightExpBookSelector* UIHelp::showFightExpBookSelector(callbackObj, const List<Ref<PomItem>>&, int) {
  return showUnwritten("FightStaff/FightExpBookSelector", "挑战", "icon_fight");
}

void NetSender::sendFightResult(const Ref<FightPointDefBean>&, bool, bool, bool, int64_t, int, const List<int64_t>&,
                                std::function<void(Ref<X12201Response>)> callObject) {
  // Runs before sendFightResult returns, with a null response, so the callback must accept null
  // and must already hold a function when it is passed in.
  callObject(nullptr);
}

}  // namespace game
