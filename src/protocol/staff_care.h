// A girl's private side: her room, clothes, presents, stories and outings, and the collection.
#pragma once
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomPrice;
struct PomStaffShopping;
struct PomStaffShoppingBranch;
struct RewardBean;
struct StaffCollectionInfo;
struct StorageCostume;
struct StorageItem;
struct StorageStaffRoomItem;
struct UserStaff;

// Sends a girl on an outing. An older form of `X12001Request`, in which the player can't choose the place.
struct X10302Request : Request {
  static constexpr int TYPE_NUMBER = 0x10302;
  static constexpr int SHOPPING_TIME_LENGTH = 1800000;  // for scripts; duration of a trip in ms
  int64_t staffUid = 0;
  X10302Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the time at which the outing ends.
struct X10302Response : Response {
  static constexpr int TYPE_NUMBER = 0x10302;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_GOING_SHOPPING = 102;
  int64_t shoppingOverTime = 0;
  X10302Response() { msgType = TYPE_NUMBER; }
};

// Ends a girl's outing.
struct X10303Request : Request {
  static constexpr int TYPE_NUMBER = 0x10303;
  int64_t staffUid = 0;
  X10303Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the favour gained during the outing, and the time at which it ends.
struct X10303Response : Response {
  static constexpr int TYPE_NUMBER = 0x10303;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_NOT_GO_SHOPPING = 102;
  static constexpr int ERROR_GOING_SHOPPING_NOT_OVER = 103;  // the outing is not over yet
  int favorabilityPoint = 0;
  int64_t shoppingOverTime = 0;
  X10303Response() { msgType = TYPE_NUMBER; }
};

// Lets a girl meet somebody during her outing.
struct X10304Request : Request {
  static constexpr int TYPE_NUMBER = 0x10304;
  int64_t staffUid = 0;
  X10304Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the favour gained by the meeting, the id of a commission, and the items found.
struct X10304Response : Response {
  static constexpr int TYPE_NUMBER = 0x10304;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_MEET_ENTRUSTMENT = 102;
  int favorabilityPoint = 0;
  int entrustmentId = 0;
  List<Ref<StorageItem>> items;
  X10304Response() { msgType = TYPE_NUMBER; }
};

// Places furnishings in a girl's room.
struct X10310Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10310;
  int64_t staffUid = 0;
  List<Ref<StorageStaffRoomItem>> staffRoomItems = nullptr;
  X10310Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the furnishings of the girl's room, the favour that they have brought, and the time at which the
// player last collected it.
struct X10310Response : Response {
  static constexpr int TYPE_NUMBER = 0x10310;
  static constexpr int ERROR_NO_TEMPLATE = 101;  // the tables have no such furnishing
  static constexpr int ERROR_NO_STAFF_ROOM_ITEM = 102;
  List<Ref<StorageStaffRoomItem>> staffRoomList = nullptr;
  float favorabilityPoint = 0;
  int64_t lastTime = 0;
  X10310Response() { msgType = TYPE_NUMBER; }
};

// Changes what a girl wears.
struct X10316Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10316;
  int64_t staffUid = 0;
  List<Ref<StorageCostume>> costumes = nullptr;
  X10316Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the changed records of the costumes.
struct X10316Response : Response {
  static constexpr int TYPE_NUMBER = 0x10316;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  List<Ref<StorageCostume>> storageCostumes = nullptr;
  X10316Response() { msgType = TYPE_NUMBER; }
};

// An older form of `X12001Request`, which sends a girl on an outing.
struct X10317Request : Request {
  static constexpr int TYPE_NUMBER = 0x10317;
  int64_t staffUid = 0;
  int shoppingId = 0;
  X10317Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the scenes of the outing, the price paid, and the record of the outing. `allClear` tells whether
// the player has seen all scenes.
struct X10317Response : Response {
  static constexpr int TYPE_NUMBER = 0x10317;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_SHOPPING_CD = 102;     // the girl can't go on another outing yet
  static constexpr int ERROR_SHOPPING_TIMES = 103;  // the girl can't go on this outing again
  List<Ref<PomStaffShoppingBranch>> branchList;
  Ref<PomPrice> price;
  bool allClear = false;
  Ref<PomStaffShopping> shopping;
  X10317Response() { msgType = TYPE_NUMBER; }
};

// An older form of `X12002Request`, which asks for the records of all outings.
struct X10318Request : Request {
  static constexpr int TYPE_NUMBER = 0x10318;
  X10318Request() { msgType = TYPE_NUMBER; }
};

struct X10318Response : Response {
  static constexpr int TYPE_NUMBER = 0x10318;
  List<Ref<PomStaffShopping>> shoppingList;
  X10318Response() { msgType = TYPE_NUMBER; }
};

// Reports that the player has opened a girl's story. `readover` is true if the player has watched it to the end.
struct X10319Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10319;
  int staffStoryId = 0;
  bool readover = false;
  X10319Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the rewards for watching the story to its end.
struct X10319Response : Response {
  static constexpr int TYPE_NUMBER = 0x10319;
  List<Ref<RewardBean>> rewards;
  X10319Response() { msgType = TYPE_NUMBER; }
};

// Unlocks a girl's story.
struct X10320Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10320;
  int staffStoryId = 0;
  X10320Request() { msgType = TYPE_NUMBER; }
};

struct X10320Response : Response {
  static constexpr int TYPE_NUMBER = 0x10320;
  X10320Response() { msgType = TYPE_NUMBER; }
};

// Sets which of a girl's clothes are visible: on the head, the face and the body.
struct X10324Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10324;
  int64_t staffUid = 0;
  bool showHeadWear = false;
  bool showFaceWear = false;
  bool showBodyWear = false;
  X10324Request() { msgType = TYPE_NUMBER; }
};

struct X10324Response : Response {
  static constexpr int TYPE_NUMBER = 0x10324;
  static constexpr int ERROR_100 = 10324100;  // the girl was not found
  X10324Response() { msgType = TYPE_NUMBER; }
};

// Turns a girl into a cat, or back.
struct X10325Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10325;
  int64_t staffUid = 0;
  int form = 0;
  X10325Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the girl's record afterwards. A cook who was turned into a cat may have lost her stove.
struct X10325Response : Response {
  static constexpr int TYPE_NUMBER = 0x10325;
  static constexpr int ERROR_100 = 10325100;
  Ref<UserStaff> staff;
  X10325Response() { msgType = TYPE_NUMBER; }
};

// Collects the favour that the furnishings of a girl's room have brought.
struct X10326Request : Request {
  static constexpr int TYPE_NUMBER = 0x10326;
  int64_t staffUid = 0;
  X10326Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the favour gained, and the time of this collection.
struct X10326Response : Response {
  static constexpr int TYPE_NUMBER = 0x10326;
  static constexpr int ERROR_100 = 10326100;
  float favorabilityPoint = 0;
  int64_t lastTime = 0;
  X10326Response() { msgType = TYPE_NUMBER; }
};

// Sends a girl a letter with the player's wishes for her birthday.
struct X10341Request : Request {
  static constexpr int TYPE_NUMBER = 0x10341;
  int staffId = 0;
  std::string wishes;
  X10341Request() { msgType = TYPE_NUMBER; }
};

struct X10341Response : Response {
  static constexpr int TYPE_NUMBER = 0x10341;
  X10341Response() { msgType = TYPE_NUMBER; }
};

// Gives a girl her special look, or the usual one.
struct X10342Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10342;
  int64_t staffUid = 0;
  bool specialAvatar = false;
  X10342Request() { msgType = TYPE_NUMBER; }
};

struct X10342Response : Response {
  static constexpr int TYPE_NUMBER = 0x10342;
  X10342Response() { msgType = TYPE_NUMBER; }
};

// Sends a girl on the outing `shoppingId`.
struct X12001Request : Request {
  static constexpr int TYPE_NUMBER = 0x12001;
  int64_t staffUid = 0;
  int shoppingId = 0;
  X12001Request() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the scenes of the outing (each with its favour, experience and rewards), the price paid, and the
// record of the outing. `allClear` tells whether the player has seen all scenes.
struct X12001Response : Response {
  static constexpr int TYPE_NUMBER = 0x12001;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_SHOPPING_CD = 102;     // the girl can't go on another outing yet
  static constexpr int ERROR_SHOPPING_TIMES = 103;  // the girl can't go on this outing again
  static constexpr int ERROR_NO_SHOPPING_ITEMS = 104;
  List<Ref<PomStaffShoppingBranch>> branchList;
  Ref<PomPrice> price;
  bool allClear = false;
  Ref<PomStaffShopping> shopping;
  X12001Response() { msgType = TYPE_NUMBER; }
};

// Asks for the records of all outings.
struct X12002Request : Request {
  static constexpr int TYPE_NUMBER = 0x12002;
  X12002Request() { msgType = TYPE_NUMBER; }
};

struct X12002Response : Response {
  static constexpr int TYPE_NUMBER = 0x12002;
  List<Ref<PomStaffShopping>> shoppingList = nullptr;
  X12002Response() { msgType = TYPE_NUMBER; }
};

// Gives a girl the costume `costumeUid` to wear.
struct ChangeCostumeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_COSTUME;
  int64_t staffUid = 0;
  int64_t costumeUid = 0;
  ChangeCostumeRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeCostumeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_COSTUME;
};

// Asks which girls the player has collected.
struct GetCollectionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_COLLECTION_LIST;
  GetCollectionRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains one entry for each girl whom the player has collected.
struct GetCollectionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_COLLECTION_LIST;
  List<Ref<StaffCollectionInfo>> list;
};

// Updates the album's entry for the girl with the table id `staffId`.
struct UpdateCollectionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_COLLECTION;
  int staffId = 0;
  UpdateCollectionRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateCollectionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_COLLECTION;
};

// Takes the costume `clothesUid` off a girl.
struct TakeoffClothesRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TAKEOFF_COSTUME;
  int64_t staffUid = 0;
  int64_t clothesUid = 0;
  TakeoffClothesRequest() { msgType = TYPE_NUMBER; }
};

struct TakeoffClothesResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TAKEOFF_COSTUME;
};

// Gives a present to a guest or a girl.
struct SendGiftRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_GIFT;
  static constexpr int TYPE_CUSTOMER = 0;
  static constexpr int TYPE_STAFF = 1;
  int giftId = 0;
  int64_t personId = 0;
  int type = 0;
  int extraEffect = 0;
  SendGiftRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// The reply contains the new favour of the guest or girl.
struct SendGiftResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_GIFT;
  static constexpr int PERSON_NOT_EXIST = 1;  // not one of the player's own girls; borrowed ones get no presents
  static constexpr int ERROR_NO_TIMES = 102;  // the player doesn't have this present
  float favorability = 0;
};

// Asks whether the game has the newest version of a girl's picture. `md5` is the checksum of the game's version.
struct CheckCollectionPictureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COLLECTION_PIC_NEED_UPDATE;
  int staffId = 0;
  int picId = 0;
  std::string md5;
  CheckCollectionPictureRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the newest picture if the game's version is older.
struct CheckCollectionPictureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COLLECTION_PIC_NEED_UPDATE;
  bool isLatest = false;
  Array<byte> bytes = {0};
};

// Gives a girl an item from the warehouse. `cType` and `cId` are the item's type and id.
struct X11402Request : Request {
  static constexpr int TYPE_NUMBER = 0x11402;
  int64_t staffUid = 0;
  int cType = 0;
  int cId = 0;
  X11402Request() { msgType = TYPE_NUMBER; }
};

struct X11402Response : Response {
  static constexpr int TYPE_NUMBER = 0x11402;
  static constexpr int ERROR_STAFF = 101;
  static constexpr int ERROR_ITEM = 102;
  static constexpr int ERROR_RARE_N = 103;    // common girls (rarity N) can't have the item
  static constexpr int ERROR_HAS_ITEM = 104;  // the girl already has the item
  X11402Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
