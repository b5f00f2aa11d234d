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
struct Vec2;

namespace UIHelp {

GameUIInteface* addGameUI();  // it isn't a dialog: it is below all dialogs
PartyTime* startPartyTime();
TakePhotoInteface* showTakePhoto();
OffLineInterface* showOffLine(int sellMenu, int sellMoney);

}  // namespace UIHelp

namespace MainScreen {

bool exists();
Node* root();
Ptr<GameUIInteface> renew();  // replaces the screen by a new one
void LoadingFinish();         // called when the restaurant has been built and the loading screen is gone
void TeachFinish();           // called when the tutorial is over
void flushGameUI();           // called when the player has logged in again after a lost link
void destoryGameUI();
bool isLoadFinished();  // from LoadingFinish() until the game returns to the cover
void setLoadFinished(bool finished);

// ---- the usual row of buttons. While the room is being rearranged, this means the row for rearranging.
bool areIconsShown();
void showIcons();     // shows the usual row in place of any other
void doShowNormal();  // also updates which buttons are unlocked
void doHideNormal();
void tapButtonAt(Vec2 pixel);  // taps the button that is there once the row has slid in
void refreshLockFation();      // updates the buttons that a new level unlocks

// ---- the other rows
bool isOtherRowShown();
void doShowFixup();    // shows the row for rearranging
void doHideFixup();    // returns from any row to the usual one
bool handleBackKey();  // presses "back"; false if the current row has no such button
void setModeIndex(int index);
void doShow_Node_StaffInfo(const Ref<StaffBean>& bean);
// For replies about a girl, which can be late: they leave alone whatever row the player has opened since.
void showGirlAfterReply(const Ref<StaffBean>& girl);
void closeRowOf(const Ref<StaffBean>& girl);
void refreshSkillicon(const Ref<StaffBean>& bean);

bool isPartyTime();
bool isTakingPhoto();
void setInviteCode(const std::string& code);  // the code to print on photo cards
void setViewMode(int index);
// Plays an effect on a button. `place` is 0 for take-out, 1 for publicity, 2 for ingredients.
void addxg(int kind, int subKind, int otherKind, int place);
void showContestScore();  // shows the score of the contest at once, without rolling digits
void showMenuDialog();    // shows the dishes that were unlocked together, for the first group that waits

// ---- red dots
void refresh_Tip_LeaveWord(bool isShow, int addCount);
int soldGoods();    // how many goods the player has sold at the market
int endedOrders();  // how many of the player's buy orders are over

}  // namespace MainScreen

namespace NetSender {

void sendFavorStaff(const Ref<StaffBean>& staffBean, callbackInt callInt);  // makes the girl the receptionist
// Tells the server, so that visitors see the same weather.
void sendWeather(int weathertype, int weatherlevel, int windlevel);

}  // namespace NetSender

}  // namespace game
