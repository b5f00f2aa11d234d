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
void showLevelUp(int64_t staffUid);  // plays the effect for a new level on the girl, if she is on the map
void showName(const Ref<StaffBean>& staff);
void showQuality(const Ref<StaffBean>& staff);  // shows the girl's quality by the colour of her name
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
// Returns the points of a theme's furniture in the restaurant: 0 if there is none, -1 if they haven't been counted yet.
int themePopularity(int themeId);
void loadeduscript(int level);   // called after the level-up dialog: starts the lesson for this level, if there is one
void loadeduscript2(int level);  // called after the list of unlocked things: starts the lesson for this level, too
// Shows the help that friends have given, and the stoves whose heat they have set.
void showHelpReceived(const HandleActionSet& help);
void placeTakeoutCounter(const Ref<StorageFurniture>& piece);  // places a new counter at the free spot of its cell

// ---- things that the back key closes although they are no dialogs. False if there is none.
bool closeNote();     // closes the picture that a lesson has left above all dialogs
bool closeWarning();  // closes the warning that a cook would lose her dish

// ---- leaving the restaurant
// Call this before every visit, battle, trip to the village and logout, even if there is no restaurant. If the room is
// being rearranged, the player chooses whether to save it. Then requests that still wait are sent and `then` runs,
// unless the player decides to stay. Does nothing if a late reply calls it and the player has moved on.
void leave(const std::function<void()>& then);
bool mustAskBeforeLeaving();  // whether leave() would first ask the player
// Called before the scene is destroyed. Ends a visit, and drops changes of the room that aren't saved.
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
void fetchSalesIfHome();  // fetches what the girls have sold while the device slept

}  // namespace NetSender

// The effects that are drawn over people and furniture.
namespace MapEffects {

int depthOver(const Ptr<Role>& role);  // the depth for an effect in front of this person
bool standsOverhead(int flourish);     // whether this effect is drawn above the person's head

}  // namespace MapEffects

}  // namespace game
