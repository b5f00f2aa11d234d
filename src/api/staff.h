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
void showBirthDayXin(const Ref<StaffBean>& bean);     // "letter"
void showBirthDayHuiXin(const Ref<StaffBean>& bean);  // "reply"

// ---- the collection
ArtInterface* showArt();
ArtShowInterface* showArtShow(int id, bool isnew, bool islook);

}  // namespace UIHelp

namespace NetSender {

void sendTouchHead(const Ref<StaffBean>& staffBean);
void sendStaffForm(int64_t staffUid, int form, callbackInt callInt);  // girl or cat
void sendStaffStoryUnlock(callbackInt callInt, int storyid);
// A piece for the collection. `callObj` gets none if it is refused.
void send_GetCollect(int collectId, callbackInt callInt, std::function<void(const Ref<X11405Response>&)> callObj);
void updateStaffHeart();                                    // tells the goals how many girls have how many hearts
void renewFavours();                                        // others ask in place of those who can't now
void entrust_getInfo(const Ref<PomTaskStaff>& commission);  // the answer puts the favour's bubble over her
void entrust_Revise(const Ref<PomTaskStaff>& taskStaff);    // he will do her the favour
void entrust_Refuse(const Ref<PomTaskStaff>& taskStaff);

}  // namespace NetSender

// The dialog of presents, as its cells see it.
namespace GiftList {

GridAdapter* uiGrid();  // none while it is closed
bool isUI();            // it was opened from a screen, not on the map

}  // namespace GiftList

namespace Collection {

void setRewards(ArtShowInterface* viewer, const List<Ref<RewardBean>>& rewards);  // what came with its piece
void announce(int collectId, const X11405Response& find);                         // by a banner, where nobody drops it

}  // namespace Collection

namespace GiftEffect {

void playUnder(Node* parent, const Ref<StaffBean>& bean, int add);  // "Effect/effect_Gift", as no dialog

}  // namespace GiftEffect

namespace StaffScreen {

void showTab(int index);                        // opens it there
void setShowStaff(const Ref<StaffBean>& bean);  // if it is open: `initList`, then the routine that selects her
void removeStaffFormList(int64_t staffUid);     // her card, if the screen is open
void changeWorkType(const Ref<StaffBean>& staff, int targetWorkType);  // with its checks and questions
void closeGiftList();
void refreshShowStaff();                // the girl that it shows, if it is open
void delBorrowStaff(int64_t staffUid);  // `StaffAssignDialog`'s: the device forgets that she works here
List<Ref<StaffBean>> listedGirls();     // by cell of its `staffGrid`; none in a cell without a girl

}  // namespace StaffScreen

}  // namespace game
