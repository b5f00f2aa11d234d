// The restaurant's main screen, and the party.
#pragma once
#include "api/callback.h"
#include "engine/core/core.h"

namespace game {

class GameUIInteface;
class Node;
class OffLineInterface;
class PartyTime;
class TakePhotoInteface;
struct StaffBean;

namespace UIHelp {

GameUIInteface* addGameUI();  // it is no dialog: it lies below them all
PartyTime* startPartyTime();
TakePhotoInteface* showTakePhoto();
OffLineInterface* showOffLine(int sellMenu, int sellMoney);

}  // namespace UIHelp

namespace MainScreen {

bool exists();
Node* root();
Ptr<GameUIInteface> renew();  // a new one in place of the old
void LoadingFinish();         // the restaurant stands, and the loading screen is gone
void TeachFinish();           // the tutorial is over
void flushGameUI();           // a lost link is mended
void destoryGameUI();
bool isLoadFinished();  // from then on until the game leaves for its cover
void setLoadFinished(bool finished);

// ---- the usual row of buttons: while the room is rearranged, that for rearranging
bool areIconsShown();
void showIcons();     // in place of any other row
void doShowNormal();  // also looks which of them are unlocked
void doHideNormal();
void refreshLockFation();  // the buttons that come with a new level

// ---- the other rows
void doShowFixup();  // for rearranging
void doHideFixup();  // the usual one again, whichever shows
bool takeBackKey();  // presses "back"; false if the row that shows has none
void setModeIndex(int index);
void doShow_Node_StaffInfo(const Ref<StaffBean>& bean);
void refreshSkillicon(const Ref<StaffBean>& bean);

bool isPartyTime();
bool isTakingPhoto();
void setInviteCode(const std::string& code);  // for the cards of photos
void setViewMode(int index);
void addxg(int kind, int subKind, int otherKind,
           int place);    // an effect on the button of 0 take-out, 1 publicity, 2 ingredients
void showContestScore();  // at once, without rolling
void showMenuDialog();    // the next list of unlocked dishes, if one waits

// ---- red dots
void refresh_Tip_Mail();
void refresh_Tip_Publicity();
void refresh_Tip_TakeOut();
void refresh_Tip_Fans();
void refresh_Tip_Task();
void refresh_Tip_LeaveWord(bool isShow, int addCount);
int soldGoods();    // `GameUIInteface::sellCount0`
int endedOrders();  // `sellCount1`

}  // namespace MainScreen

namespace NetSender {

void sendFavorStaff(const Ref<StaffBean>& staffBean, callbackInt callInt);  // she becomes the receptionist
void sendWeather(int weathertype, int weatherlevel, int windlevel);         // his visitors see the same

}  // namespace NetSender

}  // namespace game
