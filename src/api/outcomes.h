// The restaurant runs in the client; the server hears of what changes the player's property.
#pragma once
#include "api/callback.h"

namespace game {

class JiaJu;
class People;
struct RewardBean;
struct StaffBean;

namespace NetSender {

using SkillRewards = std::function<void(bool used, const List<Ref<RewardBean>>& rewards)>;

// ---- outcome_requests.cpp: what happens in the restaurant. `earned` gets the coins that the server has paid for it.
// Whatever else it has booked is shown then, too: any answer that came before would take it off the counters again.
void reportMeal(int dishId, int64_t tableUid, Ptr<People> guest, callbackInt earned, callbackInt done);
void reportCombo(int dishId, int64_t shelfUid, int helping, callbackInt earned);  // from the second one
void reportLuck(int64_t girlUid, int skillId, callbackInt earned);  // a skill that works by chance has worked
void reportHelpAtStove(int64_t stoveUid, callbackInt earned);       // the bubble that a friend has left is popped
void reportHelpForGirl(int64_t girlUid, callbackInt earned);
// All of these, as scripts know them: `type` is an `Outcome` (defs/numbers/outcomes.h). What it doesn't need is 0, uids
// and the skill -1.
void sendTPDAction(int type, int dishid, int64_t furnitureUid, int combo, int popularity, int partyPoints,
                   int64_t staffuid, int skillid, Ptr<People> guest, callbackInt callInt, callbackInt callObj);

// ---- outcome_requests.cpp: points. Whatever is counted here is reported, wherever he is by then.
void gainPopularity(int points);    // lost ones are negative
void gainFever(int points);         // for the party
void takePopularity(int onServer);  // the server's total, to which comes what it hasn't heard of yet

// ---- outcome_requests.cpp: skills, the party
void sendUseNewSkill(int64_t staffuid, int skillid, bool byHand, SkillRewards callObj);  // zhudong: he set it off
void sendPartyAction(int coin, int exp, callbackInt earned = {});
void sendAddFeverProgress(int type);            // for scripts
void sendResetFever();                          // the bar is empty, unless the server refuses the party
void sendFoundSpecialCustomer(int customerId);  // for scripts

// ---- girl_requests.cpp: what tires a girl, and what she gains upstairs
void sendStaffService(const Ref<StaffBean>& bean, int actionType);
void sendTrainingOver(Ptr<People> person, Ptr<JiaJu> piece, callbackInt callInt);
void sendTraining(const Ref<StaffBean>& staff, Ptr<JiaJu> piece, callbackInt callInt);  // timed by the server
void sendTrainingIsComplete(const Ref<StaffBean>& staff, Ptr<JiaJu> piece, callbackInt callInt);

// ---- cafe_requests.cpp: the restaurant as a whole
void sendSetCafeName(const std::string& cafeName, bool free, callbackInt callInt);
void sendGetRevenueRec(callbackInt callInt);  // for scripts
void sendCafeContest();                       // for scripts
void sendChangeAssistant(int id);             // for scripts

}  // namespace NetSender

}  // namespace game
