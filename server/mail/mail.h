// What other features use of the mailbox. Mail is sent with core/pushes.h.
#pragma once
#include "server/answers.h"

namespace game::server {

void addSocialPoints(Account& account);  // for one friendly action

// ---- from one player to another (letters.cpp)
// An earlier letter of the same type from the same sender is merged into the new one, with all its presents. So nobody
// can fill a mailbox.
void sendLetter(const Account& sender, const Account& receiver, const Ref<Mail>& letter);
Ref<Mail> earlierLetter(const Account& sender, const Account& receiver, int type);  // the one to merge with, or null

// ---- borrowing a friend's girl (loans.cpp)
// Sends a request without checking it. 铃铃 answers at once, and her answer is returned; in all other cases this
// returns null. The town's other characters answer a minute later.
Ref<Mail> askToBorrow(Account& borrower, Account& lender, UserStaff& girl);
int64_t lastAskedToBorrow(int borrowerId, int lenderId);  // 0 for never
bool hasLapsed(const Mail& request);                      // it's too old, or its sender has deleted the account
List<Ref<Mail>> requestsToBorrow(int lenderId);           // that the lender hasn't answered yet
List<Ref<UserStaff>> girlsLentTo(int borrowerId);         // each until she has worked once, or for a day
Granted lend(Account& lender, const Mail& request);       // returns the lender's reward
void declineToLend(Account& lender, const Mail& request);

}  // namespace game::server
