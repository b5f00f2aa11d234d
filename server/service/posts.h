// Which girl works where. For all answers that send a girl away or bring her back.
#pragma once
#include "model/beans/tasks/jobs.h"
#include "server/service/service.h"

namespace game::server {

// ---- for mails
std::string nameOfGirl(const UserStaff& girl);  // the player's name for her, or that of the table
// Fills in the names of the sender and the girl. The game's texts call each sender a friend, and this calls a stranger
// 店长.
std::string requestAbout(const UserStaff& girl, const std::string& text, const Account& from, const Account& to);

// ---- at home (posts.cpp)
bool isAtHome(const UserStaff& girl);  // working, upstairs or idle
// Gives the girl another job. She keeps the energy that she has regained. A cook loses her stove, and what was still
// cooking there.
void setWork(Account& account, UserStaff& girl, int workType);
void returnToPost(Account& account, UserStaff& girl);  // to her last one, or to none if it is taken
void keepCooking(Account& account, UserStaff& cook);   // at her own stove or a free one, or else as a waitress
void noteLoan(int borrowerId, int64_t staffUid);       // the borrower may put this friend's girl to work once
bool hasLoan(int borrowerId, int64_t staffUid);
inline constexpr const char* kLoanIsOver = "这位借来的店员已经回去了。";

// ---- at a friend's take-out counter (part_time.cpp). A counter is identified by its row
List<Ref<PomWork>> worksAt(int ownerId);
// Returns copies of the works that a visitor sees. At the town's counters these are only the visitor's own. Elsewhere
// they are all, except for girls who would have to give up the counter to one of the visitor's.
List<Ref<PomWork>> worksSeenBy(int visitorId, const Account& owner);
// Checks nothing: the girl must be at home, and the counter free.
void applyAtCounter(Account& lender, UserStaff& girl, Account& owner, const StorageFurniture& counter);
// The owner's answers to the application at this counter.
void agreeToWork(Account& owner, int row);
void turnDownWork(Account& owner, int row);
// Ends the girl's part-time work, if she has any. For a girl who is no longer in the lender's record.
void forgetPartTimeWork(const Account& lender, int64_t girl);

}  // namespace game::server
