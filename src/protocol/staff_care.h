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

// Sends a girl shopping, in the older way without `shoppingId`.
struct X10302Request : Request {
  static constexpr int TYPE_NUMBER = 0x10302;
  static constexpr int SHOPPING_TIME_LENGTH = 1800000;  // for scripts; duration of a trip in ms
  int64_t staffUid = 0;
  X10302Request() { msgType = TYPE_NUMBER; }
};

// When the shopping trip ends.
struct X10302Response : Response {
  static constexpr int TYPE_NUMBER = 0x10302;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_GOING_SHOPPING = 102;
  int64_t shoppingOverTime = 0;
  X10302Response() { msgType = TYPE_NUMBER; }
};

// Ends a staff member's shopping trip.
struct X10303Request : Request {
  static constexpr int TYPE_NUMBER = 0x10303;
  int64_t staffUid = 0;
  X10303Request() { msgType = TYPE_NUMBER; }
};

// Favour points gained and the trip's end time.
struct X10303Response : Response {
  static constexpr int TYPE_NUMBER = 0x10303;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_NOT_GO_SHOPPING = 102;
  static constexpr int ERROR_GOING_SHOPPING_NOT_OVER = 103;  // the trip is not over yet
  int favorabilityPoint = 0;
  int64_t shoppingOverTime = 0;
  X10303Response() { msgType = TYPE_NUMBER; }
};

// Meets somebody while shopping.
struct X10304Request : Request {
  static constexpr int TYPE_NUMBER = 0x10304;
  int64_t staffUid = 0;
  X10304Request() { msgType = TYPE_NUMBER; }
};

// Favour points, an entrustment id and items.
struct X10304Response : Response {
  static constexpr int TYPE_NUMBER = 0x10304;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_MEET_ENTRUSTMENT = 102;
  int favorabilityPoint = 0;
  int entrustmentId = 0;
  List<Ref<StorageItem>> items;
  X10304Response() { msgType = TYPE_NUMBER; }
};

// Places staff-room items for a staff member.
struct X10310Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10310;
  int64_t staffUid = 0;
  List<Ref<StorageStaffRoomItem>> staffRoomItems = nullptr;
  X10310Request() { msgType = TYPE_NUMBER; }
};

// The staff-room items, the staff member's staff-room favour and the time it was last collected.
struct X10310Response : Response {
  static constexpr int TYPE_NUMBER = 0x10310;
  static constexpr int ERROR_NO_TEMPLATE = 101;  // no such item template
  static constexpr int ERROR_NO_STAFF_ROOM_ITEM = 102;
  List<Ref<StorageStaffRoomItem>> staffRoomList = nullptr;
  float favorabilityPoint = 0;
  int64_t lastTime = 0;
  X10310Response() { msgType = TYPE_NUMBER; }
};

// Changes the costumes a staff member wears.
struct X10316Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10316;
  int64_t staffUid = 0;
  List<Ref<StorageCostume>> costumes = nullptr;
  X10316Request() { msgType = TYPE_NUMBER; }
};

// Costume records.
struct X10316Response : Response {
  static constexpr int TYPE_NUMBER = 0x10316;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  List<Ref<StorageCostume>> storageCostumes = nullptr;
  X10316Response() { msgType = TYPE_NUMBER; }
};

// As `X12001Request`.
struct X10317Request : Request {
  static constexpr int TYPE_NUMBER = 0x10317;
  int64_t staffUid = 0;
  int shoppingId = 0;
  X10317Request() { msgType = TYPE_NUMBER; }
};

// As `X12001Response`.
struct X10317Response : Response {
  static constexpr int TYPE_NUMBER = 0x10317;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_SHOPPING_CD = 102;     // the outing is cooling down
  static constexpr int ERROR_SHOPPING_TIMES = 103;  // no outings left
  List<Ref<PomStaffShoppingBranch>> branchList;
  Ref<PomPrice> price;
  bool allClear = false;
  Ref<PomStaffShopping> shopping;
  X10317Response() { msgType = TYPE_NUMBER; }
};

// As `X12002Request`.
struct X10318Request : Request {
  static constexpr int TYPE_NUMBER = 0x10318;
  X10318Request() { msgType = TYPE_NUMBER; }
};

struct X10318Response : Response {
  static constexpr int TYPE_NUMBER = 0x10318;
  List<Ref<PomStaffShopping>> shoppingList;
  X10318Response() { msgType = TYPE_NUMBER; }
};

// Reports that a staff story was opened; `readover` is true when it was watched to the end.
struct X10319Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10319;
  int staffStoryId = 0;
  bool readover = false;
  X10319Request() { msgType = TYPE_NUMBER; }
};

// The rewards of a story watched to the end.
struct X10319Response : Response {
  static constexpr int TYPE_NUMBER = 0x10319;
  List<Ref<RewardBean>> rewards;
  X10319Response() { msgType = TYPE_NUMBER; }
};

// Unlocks a staff story.
struct X10320Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x10320;
  int staffStoryId = 0;
  X10320Request() { msgType = TYPE_NUMBER; }
};

struct X10320Response : Response {
  static constexpr int TYPE_NUMBER = 0x10320;
  X10320Response() { msgType = TYPE_NUMBER; }
};

// Sets which of a staff member's head, face and body wear is shown.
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
  static constexpr int ERROR_100 = 10324100;  // staff member not found
  X10324Response() { msgType = TYPE_NUMBER; }
};

// Sets a staff member's form.
struct X10325Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x10325;
  int64_t staffUid = 0;
  int form = 0;
  X10325Request() { msgType = TYPE_NUMBER; }
};

// The girl's record afterwards. A cook who was a cat may have lost her stove.
struct X10325Response : Response {
  static constexpr int TYPE_NUMBER = 0x10325;
  static constexpr int ERROR_100 = 10325100;
  Ref<UserStaff> staff;
  X10325Response() { msgType = TYPE_NUMBER; }
};

// Collects the favour a staff member has gathered in the staff room.
struct X10326Request : Request {
  static constexpr int TYPE_NUMBER = 0x10326;
  int64_t staffUid = 0;
  X10326Request() { msgType = TYPE_NUMBER; }
};

// The favour gained and the time of the collection.
struct X10326Response : Response {
  static constexpr int TYPE_NUMBER = 0x10326;
  static constexpr int ERROR_100 = 10326100;
  float favorabilityPoint = 0;
  int64_t lastTime = 0;
  X10326Response() { msgType = TYPE_NUMBER; }
};

// Sends a staff member a birthday letter with the player's wishes.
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

// Switches a staff member's special avatar on or off.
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

// Sends a staff member on the shopping outing `shoppingId`.
struct X12001Request : Request {
  static constexpr int TYPE_NUMBER = 0x12001;
  int64_t staffUid = 0;
  int shoppingId = 0;
  X12001Request() { msgType = TYPE_NUMBER; }
};

// The outing's branches (each with favour, staff experience and rewards), the price, whether every branch is cleared,
// and the outing record.
struct X12001Response : Response {
  static constexpr int TYPE_NUMBER = 0x12001;
  static constexpr int ERROR_STAFF_NOT_EXISTS = 101;
  static constexpr int ERROR_SHOPPING_CD = 102;     // the outing is cooling down
  static constexpr int ERROR_SHOPPING_TIMES = 103;  // no outings left
  static constexpr int ERROR_NO_SHOPPING_ITEMS = 104;
  List<Ref<PomStaffShoppingBranch>> branchList;
  Ref<PomPrice> price;
  bool allClear = false;
  Ref<PomStaffShopping> shopping;
  X12001Response() { msgType = TYPE_NUMBER; }
};

// Asks for the staff shopping states.
struct X12002Request : Request {
  static constexpr int TYPE_NUMBER = 0x12002;
  X12002Request() { msgType = TYPE_NUMBER; }
};

struct X12002Response : Response {
  static constexpr int TYPE_NUMBER = 0x12002;
  List<Ref<PomStaffShopping>> shoppingList = nullptr;
  X12002Response() { msgType = TYPE_NUMBER; }
};

// Puts the costume `costumeUid` on a staff member.
struct ChangeCostumeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_COSTUME;
  int64_t staffUid = 0;
  int64_t costumeUid = 0;
  ChangeCostumeRequest() { msgType = TYPE_NUMBER; }
};

struct ChangeCostumeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_CHANGE_COSTUME;
};

// Asks for the staff collection.
struct GetCollectionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_COLLECTION_LIST;
  GetCollectionRequest() { msgType = TYPE_NUMBER; }
};

// The collection entries.
struct GetCollectionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_GET_COLLECTION_LIST;
  List<Ref<StaffCollectionInfo>> list;
};

// Updates the collection entry of the staff template `staffId`.
struct UpdateCollectionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_COLLECTION;
  int staffId = 0;
  UpdateCollectionRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateCollectionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_UPDATE_COLLECTION;
};

// Takes the clothing `clothesUid` off a staff member.
struct TakeoffClothesRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TAKEOFF_COSTUME;
  int64_t staffUid = 0;
  int64_t clothesUid = 0;
  TakeoffClothesRequest() { msgType = TYPE_NUMBER; }
};

struct TakeoffClothesResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_TAKEOFF_COSTUME;
};

// Gives a gift to a guest or a girl.
struct SendGiftRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_GIFT;
  static constexpr int TYPE_CUSTOMER = 0;  // the receiver is a customer
  static constexpr int TYPE_STAFF = 1;     // the receiver is a staff member
  int giftId = 0;
  int64_t personId = 0;
  int type = 0;
  int extraEffect = 0;
  SendGiftRequest() { msgType = TYPE_NUMBER; }
};

// The receiver's favour afterwards.
struct SendGiftResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_SEND_GIFT;
  static constexpr int PERSON_NOT_EXIST =
      1;  // the receiver is not one of the player's own (a borrowed staff member cannot receive gifts)
  static constexpr int ERROR_NO_TIMES = 102;  // no gifts left
  float favorability = 0;
};

// Asks whether the collection picture `picId` of the staff template `staffId`, whose checksum is `md5`, is the latest.
struct CheckCollectionPictureRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COLLECTION_PIC_NEED_UPDATE;
  int staffId = 0;
  int picId = 0;
  std::string md5;
  CheckCollectionPictureRequest() { msgType = TYPE_NUMBER; }
};

// Whether the picture is the latest, and the picture's bytes.
struct CheckCollectionPictureResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::STAFF_COLLECTION_PIC_NEED_UPDATE;
  bool isLatest = false;
  Array<byte> bytes = {0};
};

// Gives a warehouse item to a staff member; `cType` and `cId` are the item's kind and id.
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
  static constexpr int ERROR_RARE_N = 103;    // the item cannot be given to a staff member of the lowest rank (N)
  static constexpr int ERROR_HAS_ITEM = 104;  // the staff member already has the item
  X11402Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
