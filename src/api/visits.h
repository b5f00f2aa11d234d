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
void showDoWorkDialog(const Ref<UserInfo>& userInfo);

}  // namespace UIHelp

namespace NetSender {

void sendVisit(int visitId, int type, int fromState, callbackInt callInt, bool isRandom);
void comeBack();                                      // home
inline int friendKitchenSum = 3, friendStaffSum = 3;  // the limits that go with a report of help

}  // namespace NetSender

namespace Visits {

void addFreeGift(GiveGiftInterface* dialog, const Ref<Mail>& mail);  // `GiveGiftInterface`'s: in return for this one
Ptr<VisitUIInteface> renewScreen();  // `UIHelp::addFriendUI`, for those who don't know the class
void refreshFollowState();           // `VisitUIInteface`'s, on a visit
void refreshTakeOut();               // the host's orders, if they are shown

}  // namespace Visits

}  // namespace game
