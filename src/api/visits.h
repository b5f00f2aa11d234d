// Visits to another player's restaurant.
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

VisitUIInteface* addFriendUI();  // the main screen of a visit; if it exists, it is set up anew
void showVisitTakeOut(int friendId);
PkDialogInterface* showPkDialog();
GiveFlowerInterface* showGiveFlower(const Ref<UserInfo>& info);
GiveGiftInterface* showGiveGift(int friendID);
GiveGiftPickDialog* showGiveGiftPickDialog();
BorrowStaffInterface* showBorrowStaff(const List<Ref<StaffBean>>& data);
void showDoWorkDialog(const Ref<UserInfo>& userInfo);  // for scripts

}  // namespace UIHelp

namespace NetSender {

// The list from which a visit was started. The player can go on to the next restaurant in the same list.
inline constexpr int VISIT_FOLLOW = 0, VISIT_FANS = 1, VISIT_DAILY_VISIT = 2, VISIT_RANDOM = 3, VISIT_RANK = 4,
                     VISIT_NEARBY = 5, VISIT_SEARCH = 6, VISIT_BLACKLIST = 7, VISIT_INVITE = 8, VISIT_THEME = 9,
                     VISIT_MATCH = 10, VISIT_FAMILYMEMBER = 11, VISIT_MONTHCARD = 12, VISIT_WISHTREE = 13,
                     VISIT_FISHBOX = 14;

// ---- the player's own visitors
void sendGetVisitors();     // fetches the profiles of the visitors whose ids are known
void sendGetNewVisitors();  // fetches the ids of new visitors, too, and what friends have done for the player

// ---- going on a visit. With `isRandom` the server chooses the restaurant, and `visitId` is 0.
void sendVisit(int visitId, int type, int fromState, callbackInt callInt, bool isRandom);
void comeBack();                                      // returns home
inline int friendKitchenSum = 3, friendStaffSum = 3;  // limits that are sent with each report of help

}  // namespace NetSender

namespace Visits {

// Adds a free present to the dialog, in return for this mail.
void addFreeGift(GiveGiftInterface* dialog, const Ref<Mail>& mail);
Ptr<VisitUIInteface> renewScreen();  // creates the main screen of a visit, or sets it up anew
void refreshFollowState();           // refreshes the button for following the host, during a visit
// Called when the player stops following somebody. During a visit to that player, the bubbles that ask for help
// disappear.
void noteUnfollow();
void refreshTakeOut();  // the host's orders, if they are shown
// Runs `action`, which only works in the player's own restaurant. Elsewhere asks about going home instead.
void atHome(const std::function<void()>& action);
// Called when the player leaves: sends the help that hasn't been reported yet.
void sendWaitingHelp();
bool handleBackKey();  // returns home; false if the player is at home

}  // namespace Visits

}  // namespace game
