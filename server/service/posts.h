// Which girl works where: for all answers that send one away or bring her back.
#pragma once
#include "model/beans/deeds/jobs.h"
#include "server/service/service.h"

namespace game::server {

std::string nameOfGirl(const UserStaff& girl);  // as mails call her

// ---- at home (posts.cpp)
bool isAtHome(const UserStaff& girl);  // at work, upstairs or idle
// She keeps what she has regained. A cook loses her stove, and what was still on the fire.
void setWork(Account& account, UserStaff& girl, int workType);
void returnToPost(Account& account, UserStaff& girl);  // her last one; she idles if it has been taken
bool isAtStove(const UserStaff& girl);                 // a cook; a cat keeps the job, and leaves the stove to others
void keepCooking(Account& account, UserStaff& cook);   // at her own stove or a free one, else she waits at tables
void noteAsked(Account& account, int kind, int friendId, int64_t staffUid);  // a `HandleAction` that he knows again
void noteLoan(int borrowerId, int64_t staffUid);  // he may put that girl of a friend to work, once
bool hasLoan(int borrowerId, int64_t staffUid);
inline constexpr const char* kLoanIsOver = "这位借来的店员已经回去了。";

// ---- at a friend's take-out counter (part_time.cpp), which is known by its row
List<Ref<PomWork>> worksAt(int ownerId);
// Copies: at the town's counters his own girl, elsewhere all who don't make way for him.
List<Ref<PomWork>> worksSeenBy(int visitorId, const Account& owner);
// No questions asked: the girl is at home, the counter is free.
void applyAtCounter(Account& lender, UserStaff& girl, Account& owner, const StorageFurniture& counter);
// The owner's answer to the application that waits there.
void agreeToWork(Account& owner, int row);
void turnDownWork(Account& owner, int row);
void forgetPartTimeWork(const Account& lender, int64_t girl);  // if she has any: she isn't there any more

}  // namespace game::server
