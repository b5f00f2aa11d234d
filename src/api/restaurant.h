// The restaurant's scene, and its people.
#pragma once
#include "engine/core/core.h"

namespace game {

class CustomInterface;
struct HandleActionSet;
struct StaffBean;
struct StorageFurniture;
class Role;

namespace UIHelp {

CustomInterface* showCustomInterface(int guestId);  // the guest whose task opens; -1 for none
// Shows the guest whom the server has just made a friend, after she has told her story.
void showNewFriend();

}  // namespace UIHelp

// The figures of the girls who walk about in the restaurant.
namespace StaffFigures {

void redraw(int64_t staffUid);       // with the clothes in her record
void showLevelUp(int64_t staffUid);  // plays effect 0 of kind 0 on her, if she is on the map
void showName(const Ref<StaffBean>& staff);
void showQuality(const Ref<StaffBean>& staff);  // the colour of her name, which shows her quality
void remove(int64_t staffUid);
void showDrinking(const List<int64_t>& staffUids, int energy);
void sendToStaffRoom(const Ref<StaffBean>& staff);  // tells the player if the room is full

}  // namespace StaffFigures

// Without a restaurant on the screen these do nothing, or return false.
namespace RestaurantScene {

// ---- building the scene, which the loading screen controls
bool exists();
bool isBeingBuilt();
void buildStep(int progress);  // called for each number from 1 to 100, once a frame

// ---- while it runs
bool isBeingRearranged();
bool isGirlLifted();
void setPaused(bool paused);
void setMapShown(bool shown);  // a dialog that fills the screen hides the map, to save the work of drawing it
void forgetSelectedCar();
int keliuliang();  // keliuliang: flow of guests; passers-by per minute
// From `MapLayer::gettheme`: 0 if the theme isn't in its list, -1 if there is no list.
int themePopularity(int themeId);
void loadeduscript(int level);   // called after the level-up dialog: starts the lesson for this level, if there is one
void loadeduscript2(int level);  // the same after the list of unlocked things
// Shows the help that friends have given, and the stoves whose heat they have set.
void showHelpReceived(const HandleActionSet& help);
void placeTakeoutCounter(const Ref<StorageFurniture>& piece);  // places a new one at the free spot of its cell

// ---- things that the back key closes although they are no dialogs. False if there is none.
bool closeNote();     // the picture that a lesson has left, which is above all dialogs
bool closeWarning();  // the warning that a cook would lose her dish

// ---- leaving the restaurant
// Call this before every visit, battle, trip to the village and logout, even if there is no restaurant. If the room is
// being rearranged, the player chooses whether to save it. Then requests that still wait are sent and `then` runs,
// unless the player decides to stay.
void leave(const std::function<void()>& then);
bool asksWhoLeaves();  // whether leave() would first ask the player
// The scene is about to be destroyed. Ends a visit, and drops changes of the room that aren't saved.
void prepareToLeave();

// ---- what has been earned but is still flying to the counters
int flyingCoins();
int flyingFriendship();
int flyingExperience();

}  // namespace RestaurantScene

namespace NetSender {

// Tells the server whether the player is in the restaurant or busy elsewhere: on a visit, rearranging the room or
// taking a photo.
void sendWhereabouts(bool nowHome);
void fetchSalesIfHome();  // what the girls have sold while the device slept

}  // namespace NetSender

// The effects "Eff" over people and furniture.
namespace MapEffects {

int depthOver(const Ptr<Role>& role);  // the depth for an effect in front of this person
bool standsOverhead(int flourish);     // whether the entry of `FightXiaoGuo::newfxgproarray` is 2

}  // namespace MapEffects

}  // namespace game
