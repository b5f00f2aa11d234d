// Fights in the ruins.
#pragma once
#include "api/callback.h"

namespace game {

class FightControl;
class FightExpBookSelector;
class FightStaffInterface;
class FightStaffTrainInterface;
class SelectStage;
struct FightAttr;
struct FightPointDefBean;
struct PomItem;
struct StaffBean;
struct X12201Response;

namespace UIHelp {

// ---- stages
SelectStage* showStage();
void showStageBox();
void showStageEnterInterface(const Ref<FightPointDefBean>& fightPointDefBean);
void showFightTeamInterface(const Ref<FightPointDefBean>& fightPointDefBean);
void showFightResult(FightControl* fightControl, int result, const Ref<X12201Response>& rewards);
void showFightResultData(FightControl* fightControl);

// ---- fighters
FightStaffInterface* showStaffFight();
FightStaffTrainInterface* showFightStaffTrain(const Ref<StaffBean>& bean, int typeId);
FightExpBookSelector* showFightExpBookSelector(callbackObj callObj, const List<Ref<PomItem>>& remItems, int maxCount);

}  // namespace UIHelp

namespace NetSender {
// `callObject` gets the reply, or null if the shared handler has shown an error.
void sendFightResult(const Ref<FightPointDefBean>& stage, bool star1, bool star2, bool star3, int64_t mvpUid, int time,
                     const List<int64_t>& staffUidList, std::function<void(Ref<X12201Response>)> callObject);
}  // namespace NetSender

namespace Fight {

// ---- a girl's strength outside a battle
// Computes the girl's attributes for fights. Her record keeps the result, which therefore must not hold her with a
// `Ref`.
Ref<FightAttr> attributesOf(StaffBean& girl);
float powerOf(const Ref<FightAttr>& attr, bool refresh);

// ---- the stories before and after a battle
enum Phase { OPENING_SCENE, BATTLE, CLOSING_SCENE, OVER };
int getsta();  // one of the phases above
// Begins a phase. The first one after a battle, `CLOSING_SCENE` or `OVER`, reports the win to the server.
void setsta(int phase);
bool showsBoss();
bool handleBackKey();  // in a battle, offers to leave the battle instead of the game
void setBackgroundOverFighters(bool over);

// Tells the loading screen whether the scene that it waits for is there.
void setInitScene(bool isThere);

}  // namespace Fight

}  // namespace game
