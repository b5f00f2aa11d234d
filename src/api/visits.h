// In another player's restaurant.
#pragma once
#include "api/callback.h"

namespace game {

class BorrowStaffInterface;
class GiveFlowerInterface;
class GiveGiftInterface;
class GiveGiftPickDialog;
class PkDialogInterface;
class VisitUIInteface;
struct Mail;
struct StaffBean;
struct UserInfo;

namespace UIHelp {

VisitUIInteface* addFriendUI();  // the main screen of a visit; one that stands is set up anew
void showVisitTakeOut(int friendId);
PkDialogInterface* showPkDialog();
GiveFlowerInterface* showGiveFlower(const Ref<UserInfo>& info);
GiveGiftInterface* showGiveGift(int friendID);
GiveGiftPickDialog* showGiveGiftPickDialog();
BorrowStaffInterface* showBorrowStaff(const List<Ref<StaffBean>>& data);
void showDoWorkDialog(const Ref<UserInfo>& userInfo);  // for scripts

}  // namespace UIHelp

namespace NetSender {

// The list that a visit was begun from, and goes on through.
inline constexpr int VISIT_FOLLOW = 0, VISIT_FANS = 1, VISIT_DAILY_VISIT = 2, VISIT_RANDOM = 3, VISIT_RANK = 4,
                     VISIT_NEARBY = 5, VISIT_SEARCH = 6, VISIT_BLACKLIST = 7, VISIT_INVITE = 8, VISIT_THEME = 9,
                     VISIT_MATCH = 10, VISIT_FAMILYMEMBER = 11, VISIT_MONTHCARD = 12, VISIT_WISHTREE = 13,
                     VISIT_FISHBOX = 14;

// ---- who was here
void sendGetVisitors();     // the profiles of those whose ids he has
void sendGetNewVisitors();  // the ids, too, and what friends have done for him

// ---- going there. With `isRandom` the server chooses, and `visitId` is 0.
void sendVisit(int visitId, int type, int fromState, callbackInt callInt, bool isRandom);
void comeBack();                                      // home
inline int friendKitchenSum = 3, friendStaffSum = 3;  // the limits that go with a report of help

}  // namespace NetSender

namespace Visits {

void addFreeGift(GiveGiftInterface* dialog, const Ref<Mail>& mail);  // `GiveGiftInterface`'s: in return for this one
Ptr<VisitUIInteface> renewScreen();              // `UIHelp::addFriendUI`, for those who don't know the class
void refreshFollowState();                       // `VisitUIInteface`'s, on a visit
void noteUnfollow();                             // on a visit: a host who is followed no more asks for no help
void refreshTakeOut();                           // the host's orders, if they are shown
void atHome(const std::function<void()>& deed);  // what works on his own room; elsewhere he may go home first
void sendWaitingHelp();                          // he leaves while the rest of his help is being given
bool takeBackKey();                              // goes home; false if he is there

}  // namespace Visits

}  // namespace game
