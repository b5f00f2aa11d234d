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

// Where it starts. From 0 up these are the pages of one girl's room; without a girl he chooses first whose.
inline constexpr int CHOOSE_GIRL = -1, CHOOSE_ALBUM = -2;

void startwu(Node* parent, int page, const Ref<StaffBean>& girl);  // "wu": room
void clear();                                                      // closes it, if it is open
Node* dialogRoot();                                                // where dialogs go while it is open; else none
bool takeBackKey();                                                // leaves what is shown, up to the room itself
bool isOnDate();                                                   // scene after scene: nothing may interrupt
bool letsTouchThrough();  // to the large figures: while it is open, only a press on its backdrop

// ---- for stories and lessons; nothing while it is closed
bool hasLoaded();      // it is open, and its `loadnode` is gone
void refreshlist();    // of `wuxinxinode`, her page of facts
void showInfoAgain();  // after her story: shows that page and `dhnode`, and refreshes it

// ---- for the girls' other screens
Ref<Texture> storyPicture(const std::string& name);  // `StoryItem::getTextureFromBuffer`
void refreshMenu();                                  // `WuMenuNode`, if the room is open
void refreshweituobut();                             // of `wuyangnode`, once her commission is taken or refused

// ---- for its title bar
enum class Page { other, menu, clothesShop, date };
Page pageOf(const Node* screen);
List<Ref<StaffBean>> otherGirls();             // whose rooms can be entered from the one that is shown
void enterRoomOf(const Ref<StaffBean>& girl);  // on the same page

// ---- a costume was dropped on the girl
void tryOnInShop(const Ref<DressDefBean>& costume);
void tryOnInWardrobe(const Ref<DressDefBean>& costume);

}  // namespace StaffRoom

// Each names all that she is to wear, or that her room is to hold. The caller changes her when it has succeeded.
namespace NetSender {

void sendChangeClothes(const Ref<StaffBean>& staffBean, const List<Ref<StorageCostume>>& costumes, callbackInt callInt);
void sendStaffWearShow(const Ref<StaffBean>& staffBean, bool showBodyWear, bool showHeadWear, bool showFaceWear,
                       callbackInt callInt);
void sendChangeRoomItem(const List<Ref<StorageStaffRoomItem>>& staffRoomItemIds, const Ref<StaffBean>& staff,
                        callbackInt callInt);

}  // namespace NetSender

}  // namespace game
