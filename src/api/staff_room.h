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

// "wu": room. If one is open already, leads from a window that lies over it to this girl's room.
void startwu(Node* parent, int page, const Ref<StaffBean>& girl);
void clear();                                                      // closes it, if it is open
Node* dialogRoot();                                                // where dialogs go while it is open; else none
bool takeBackKey();                                                // leaves what is shown, up to the room itself
bool isOnDate();                                                   // scene after scene: nothing may interrupt
bool letsTouchThrough();  // to the large figures: while it is open, only a press on its backdrop

// ---- for stories and lessons. These do nothing while the room is closed.
bool hasLoaded();      // whether the room is open and its `loadnode` is gone
void refreshlist();    // refreshes `wuxinxinode`, the page with facts about the girl
void showInfoAgain();  // after the girl's story: shows and refreshes that page and `dhnode`

// ---- for the girls' other screens
Ref<Texture> storyPicture(const std::string& name);  // `StoryItem::getTextureFromBuffer`
void refreshMenu();                                  // `WuMenuNode::refreshMenu`, if the room is open
void refreshweituobut();  // `wuyangnode::refreshweituobut`, after the girl's commission has been accepted or refused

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
