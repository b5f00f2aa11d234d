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
// The reply, or none where the shared handler has told of the error.
void sendFightResult(const Ref<FightPointDefBean>& stage, bool star1, bool star2, bool star3, int64_t mvpUid, int time,
                     const List<int64_t>& staffUidList, std::function<void(Ref<X12201Response>)> callObject);
}  // namespace NetSender

namespace Fight {

// ---- a girl's strength outside a battle
Ref<FightAttr> attributesOf(StaffBean& girl);  // she keeps them, so they must not hold her in turn
float powerOf(const Ref<FightAttr>& attr, bool refresh);

// ---- the stories round a battle
enum Phase { OPENING_SCENE, BATTLE, CLOSING_SCENE, OVER };
int getsta();            // of `FightManager`
void setsta(int phase);  // whichever first follows the battle reports the win
bool showsBoss();
bool takeBackKey();  // in a battle it offers to leave that, not the game
void setBackgroundOverFighters(bool over);

void setInitScene(bool isThere);  // `FightLoading::isInitScene`: the scene that it waits for

}  // namespace Fight

}  // namespace game
