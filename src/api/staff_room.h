// A girl's own room: her large figure, clothes, furnishings and dates.
#pragma once
#include "api/callback.h"

namespace game {

class Node;
class Texture;
struct DressDefBean;
struct StaffBean;
struct StorageCostume;
struct StorageStaffRoomItem;

namespace StaffRoom {

// The page at which the room opens. From 0 on these are the pages of one girl's room; if no girl is given, the player
// first chooses one.
inline constexpr int CHOOSE_GIRL = -1, CHOOSE_ALBUM = -2;

// Opens the room of `girl` at this page. If a room is open already, closes the windows above it and shows the girl's
// room there; without such a window this was a second tap, and nothing happens. "wu": room.
void startwu(Node* parent, int page, const Ref<StaffBean>& girl);
void clear();          // closes the room, if it is open
Node* dialogRoot();    // the parent for dialogs while the room is open, else null
bool handleBackKey();  // closes the top window or page of the room; false if no room is open
bool isOnDate();       // whether the player is on a date with the girl, which nothing may interrupt
// Whether a press may reach the large figures; while the room is open, only one on its backdrop.
bool letsTouchThrough();

// ---- for stories and lessons. These do nothing while the room is closed.
bool hasLoaded();      // whether the room is open and has been loaded
void refreshlist();    // refreshes the page with facts about the girl
void showInfoAgain();  // shows and refreshes that page again, after the girl's story

// ---- for the girls' other screens
Ref<Texture> storyPicture(const std::string& name);  // the picture of a story, from memory if it was loaded before
void refreshMenu();                                  // refreshes the room's menu, if the room is open
void refreshweituobut();  // refreshes the button for the girl's commission, after it has been accepted or refused

// ---- for the room's title bar
enum class Page { other, menu, clothesShop, date };
Page pageOf(const Node* screen);
List<Ref<StaffBean>> otherGirls();             // the girls whose rooms can be entered from this one
void enterRoomOf(const Ref<StaffBean>& girl);  // opens that room on the same page

// ---- a costume was dropped on the girl
void tryOnInShop(const Ref<DressDefBean>& costume);
void tryOnInWardrobe(const Ref<DressDefBean>& costume);

}  // namespace StaffRoom

// Each request names everything that the girl is to wear, or that her room is to have. On success the caller has to
// change her record.
namespace NetSender {

void sendChangeClothes(const Ref<StaffBean>& staffBean, const List<Ref<StorageCostume>>& costumes, callbackInt callInt);
void sendStaffWearShow(const Ref<StaffBean>& staffBean, bool showBodyWear, bool showHeadWear, bool showFaceWear,
                       callbackInt callInt);
void sendChangeRoomItem(const List<Ref<StorageStaffRoomItem>>& staffRoomItemIds, const Ref<StaffBean>& staff,
                        callbackInt callInt);

}  // namespace NetSender

}  // namespace game
