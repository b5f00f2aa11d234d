// The mailbox's answers, as far as other features lean on them. Mail is sent with footing/pushes.h.
#pragma once
#include "server/answers.h"

namespace game::server {

void addSocialPoints(Account& account);  // for one friendly deed

// ---- from one player to another (letters.cpp)
// Letters of one kind from one sender are one, with all that they bring, so that nobody can fill a mailbox.
void sendLetter(const Account& sender, const Account& receiver, const Ref<Mail>& letter);
Ref<Mail> earlierLetter(const Account& sender, const Account& receiver, int type);  // which the next one will take in

// ---- borrowing a friend's girl (loans.cpp)
// No questions asked. The town's people answer by themselves, and 铃铃 at once: her answer is given, else none.
Ref<Mail> askToBorrow(Account& borrower, Account& lender, UserStaff& girl);
int64_t lastAskedToBorrow(int borrowerId, int lenderId);  // 0 for never
bool hasLapsed(const Mail& request);                      // it's too old, or its sender has deleted the account
List<Ref<Mail>> requestsToBorrow(int lenderId);           // that wait for his answer
List<Ref<UserStaff>> girlsLentTo(int borrowerId);         // until she has worked once, for a day at most
Granted lend(Account& lender, const Mail& request);       // gives his thanks
void declineToLend(Account& lender, const Mail& request);

}  // namespace game::server
