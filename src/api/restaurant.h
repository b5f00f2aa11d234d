// The living restaurant.
#pragma once
#include "engine/core/core.h"

namespace game {

class CustomInterface;
struct HandleActionSet;
struct StaffBean;
struct StorageFurniture;
class Role;

namespace UIHelp {

CustomInterface* showCustomInterface(int guestId);  // whose task pops up; -1 for none
void showNewFriend();                               // who has told her story, once the server has made her one

}  // namespace UIHelp

// The girls as they walk about.
namespace StaffFigures {

void redraw(int64_t staffUid);       // in the clothes that her record names
void showLevelUp(int64_t staffUid);  // her figure plays effect 0 of kind 0, if she is on the map
void showName(const Ref<StaffBean>& staff);
void showQuality(const Ref<StaffBean>& staff);  // the colour of her name
void remove(int64_t staffUid);
void showDrinking(const List<int64_t>& staffUids, int energy);
void sendToStaffRoom(const Ref<StaffBean>& staff);  // the scene tells the player if it is full

}  // namespace StaffFigures

// Without a restaurant on the screen these do nothing, or answer no.
namespace RestaurantScene {

// ---- the loading screen leads it through its build
bool exists();
bool isBeingBuilt();
void buildStep(int progress);  // 1 to 100, each once, one a frame

// ---- while it runs
bool isBeingRearranged();
bool isGirlLifted();
void setPaused(bool paused);
void setMapShown(bool shown);  // nobody would see it behind a dialog that fills the screen
void forgetSelectedCar();
int keliuliang();                  // "flow of guests": passers-by in a minute
int themePopularity(int themeId);  // by `MapLayer::gettheme`: 0 for one that isn't in it, -1 without that list
void loadeduscript(int level);     // after the level-up dialog: the lesson that belongs to it is due, if any
void loadeduscript2(int level);    // the same after the list of unlocked things
void showHelpReceived(const HandleActionSet& help);            // and what friends have set the heat of
void placeTakeoutCounter(const Ref<StorageFurniture>& piece);  // a new one, at the free spot of its cell

// ---- the back key closes what is no dialog. False if it isn't there
bool closeNote();     // the picture that a lesson has left, which lies over all dialogs
bool closeWarning();  // that a cook would lose her dish

// ---- the way out
// Before every visit, battle, village and logout, and with or without a restaurant. A room that is being rearranged is
// saved or given up as he chooses, and what still waits for the server is sent; then `then` runs, unless he stays.
void leave(const std::function<void()>& then);
bool asksWhoLeaves();   // whether it would ask him first
void prepareToLeave();  // the scene is going, whatever he wants: a visit and a room not saved by now are given up

// ---- what has been earned and is still on its way to the counters
int flyingCoins();
int flyingFriendship();
int flyingExperience();

}  // namespace RestaurantScene

namespace NetSender {

void sendWhereabouts(bool nowHome);  // he has gone elsewhere, rearranges his room or takes a photo, or is back
void fetchSalesIfHome();             // what his girls have sold while the device slept

}  // namespace NetSender

// The effects "Eff" over people and furniture.
namespace MapEffects {

int depthOver(const Ptr<Role>& role);  // of what plays before it
bool standsOverhead(int flourish);     // its place in `FightXiaoGuo::newfxgproarray` is 2

}  // namespace MapEffects

}  // namespace game
