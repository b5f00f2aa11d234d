// The girls' screen: work, presents, letters, the collection.
#pragma once
#include "api/callback.h"

namespace game {

class ArtInterface;
class ArtShowInterface;
class Effect_Gift;
class GiftListInteface;
class GridAdapter;
class Node;
class StaffAssignDialog;
class StaffInteface;
class StaffSwitchDialog;
struct PomTaskStaff;
struct RewardBean;
struct StaffBean;
struct StaffThumb_Data;
struct X11405Response;

enum SWITCHTYPE { SWITCH_TYPE_JOB, SWITCH_TYPE_TRAIL };

namespace UIHelp {

// ---- work
StaffInteface* showStaff();
StaffSwitchDialog* showStaffSwitch(SWITCHTYPE type, int curType, callbackInt callInt);
StaffAssignDialog* showStaffAssign(const Ref<StaffBean>& bean);
void showStaffEntrust(const Ref<PomTaskStaff>& taskStaff);
void showStaffCombine(const Ref<StaffThumb_Data>& data, callbackInt callInt);

// ---- presents
GiftListInteface* showGiftList(const Ref<StaffBean>& staffBean, callbackInt callInt, bool isUI);
Effect_Gift* showGiftEffect(const Ref<StaffBean>& bean, int add, bool isUI);

// ---- birthdays
void showBirthDayInfo(const Ref<StaffBean>& bean);
void showBirthDayXin(const Ref<StaffBean>& bean);     // xin: letter
void showBirthDayHuiXin(const Ref<StaffBean>& bean);  // huixin: reply

// ---- the collection
ArtInterface* showArt();
ArtShowInterface* showArtShow(int id, bool isnew, bool islook);

}  // namespace UIHelp

namespace NetSender {

void sendTouchHead(const Ref<StaffBean>& staffBean);
void sendStaffForm(int64_t staffUid, int form, callbackInt callInt);  // as a girl or as a cat
void sendStaffStoryUnlock(callbackInt callInt, int storyid);
// Fetches a piece for the collection. `callObj` gets null if the server refuses.
void send_GetCollect(int collectId, callbackInt callInt, std::function<void(const Ref<X11405Response>&)> callObj);
void updateStaffHeart();  // for scripts; updates the goals that count how many girls have how many hearts
void renewCommissions();  // lets other girls offer commissions in place of those who can't now
void entrust_getInfo(const Ref<PomTaskStaff>& commission);  // the reply shows the commission's bubble above the girl
void entrust_Revise(const Ref<PomTaskStaff>& taskStaff);    // the player accepts the commission
void entrust_Refuse(const Ref<PomTaskStaff>& taskStaff);

}  // namespace NetSender

// The open dialog of presents, as far as its cells need it.
namespace GiftList {

GridAdapter* uiGrid();  // the cells of the dialog; null while it is closed
bool isUI();            // whether the dialog was opened from a screen and not on the map

}  // namespace GiftList

namespace Collection {

// Shows the card of a painting that the player has just found, after the pop-ups that are open or waiting.
void showFound(int collectId, const Ref<X11405Response>& find);
// Shows a piece for the collection in a banner. For pieces that no girl drops on the floor, because none is in sight.
void announce(int collectId, const X11405Response& find);

}  // namespace Collection

namespace GiftEffect {

// Plays the effect for `add` points of favour, without a dialog.
void playUnder(Node* parent, const Ref<StaffBean>& bean, int add);

}  // namespace GiftEffect

namespace StaffScreen {

void showTab(int index);  // opens the screen at this tab
// Rebuilds the list of girls and selects this one, if the screen is open.
void setShowStaff(const Ref<StaffBean>& bean);
void removeStaffFormList(int64_t staffUid);                            // removes the girl's card, if the screen is open
void changeWorkType(const Ref<StaffBean>& staff, int targetWorkType);  // with all checks and questions
void closeGiftList();
void refreshShowStaff();  // refreshes the girl that the open screen shows
// Removes a borrowed girl from the list of those who work here, which is kept on this device.
void delBorrowStaff(int64_t staffUid);
List<Ref<StaffBean>> listedGirls();  // the girls in the list of the screen, cell by cell; null in a cell without a girl

}  // namespace StaffScreen

}  // namespace game
