// The restaurant's life is simulated in the client. These requests tell the server all that changes the player's
// property.
#pragma once
#include "api/callback.h"

namespace game {

class JiaJu;
class People;
struct RewardBean;
struct StaffBean;

namespace NetSender {

using SkillRewards = std::function<void(bool used, const List<Ref<RewardBean>>& rewards)>;

// ---- outcome_requests.cpp: what happens in the restaurant. `earned` gets the coins that the server has paid for it
// Popularity, experience and the like are also shown only when the server's reply has come. If they were shown earlier,
// the reply to another request could set the counters back.
void reportMeal(int dishId, int64_t tableUid, Ptr<People> guest, callbackInt earned, callbackInt done);
void reportCombo(int dishId, int64_t shelfUid, int helping, callbackInt earned);  // called from the second combo on
void reportLuck(int64_t girlUid, int skillId, callbackInt earned);  // a girl's skill that works by chance has worked
void reportHelpAtStove(int64_t stoveUid, callbackInt earned);  // the player has popped the bubble that a friend left
void reportHelpForGirl(int64_t girlUid, callbackInt earned);
// Reports any of these outcomes. Scripts call only this function. `type` is an `Outcome` (defs/numbers/outcomes.h).
// Numbers that this type doesn't need are 0, uids and `skillId` -1.
void sendTPDAction(int type, int dishid, int64_t furnitureUid, int combo, int popularity, int partyPoints,
                   int64_t staffuid, int skillid, Ptr<People> guest, callbackInt callInt, callbackInt callObj);

// ---- outcome_requests.cpp: points. They are all reported, even if the player leaves the restaurant meanwhile.
void gainPopularity(int points);    // negative if points are lost
void gainFever(int points);         // for the party
void takePopularity(int onServer);  // takes the server's total and adds what hasn't been reported yet

// ---- outcome_requests.cpp: skills, the party
// zhudong: active; `byHand` is true if the player started the skill.
void sendUseNewSkill(int64_t staffuid, int skillid, bool byHand, SkillRewards callObj);
void sendPartyAction(int coin, int exp, callbackInt earned = {});
void sendAddFeverProgress(int type);            // for scripts
void sendResetFever();                          // empties the bar, unless the server refuses the party
void sendFoundSpecialCustomer(int customerId);  // for scripts

// ---- girl_requests.cpp: what costs a girl energy, and what she gains by training
void sendStaffService(const Ref<StaffBean>& bean, int actionType);
void sendTrainingOver(Ptr<People> person, Ptr<JiaJu> piece, callbackInt callInt);
// Reports a training; the server measures how long it takes.
void sendTraining(const Ref<StaffBean>& staff, Ptr<JiaJu> piece, callbackInt callInt);
void sendTrainingIsComplete(const Ref<StaffBean>& staff, Ptr<JiaJu> piece, callbackInt callInt);

// ---- cafe_requests.cpp: the restaurant as a whole
// Is refused if it costs more crystals than `agreedPrice` by now; -1 accepts any price.
void sendSetCafeName(const std::string& cafeName, bool free, callbackInt callInt, int agreedPrice = -1);
void sendGetRevenueRec(callbackInt callInt);  // for scripts
void sendCafeContest();                       // for scripts
void sendChangeAssistant(int id);             // for scripts

}  // namespace NetSender

}  // namespace game
