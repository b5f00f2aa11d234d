// Work at friends' restaurants, invitations, chat channels, follow groups.
#pragma once
#include "model/beans/deeds/takeout.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

// Forward declarations are enough here because these types only appear inside Ref and List
// members. Code that creates one of these objects or reads its fields must include the full
// definition itself. The take-out beans are different: some responses below construct a
// TakeoutOrderBean in place, which needs the complete type, so takeout.h is included.
struct PomInvite;
struct PomPublicChannel;
struct PomWork;
struct RewardBean;
struct StorageCostume;
struct StorageFurniture;
struct UserIdListBean;
struct UserStaff;

// Asks a friend to let a girl work at one of his pieces of furniture.
struct X11601Request : Request {
  static constexpr int TYPE_NUMBER = 0x11601;
  int toUserId = 0;
  // Carries the whole furniture record, where X11604Request names a piece by its uid alone.
  Ref<StorageFurniture> targetFurniture;
  int64_t staffUid = 0;
  // msgType is inherited, so it cannot go in this constructor's initializer list and is assigned
  // in the body. The other constructors here do the same.
  X11601Request() { msgType = TYPE_NUMBER; }
};

// The new work record, added to the player's work requests.
struct X11601Response : Response {
  // Same number as in X11601Request: a request and its response share one type number and differ
  // only by their base struct. Where the number is a literal, as here, a change must be made in
  // both structs.
  static constexpr int TYPE_NUMBER = 0x11601;
  // These small codes are reused between messages. 101 is ERROR_PLACE_TAKEN here,
  // ERROR_NOT_APPLIED in X11602Response and ERROR_NO_WORK in X11603Response, so a code means
  // something only together with its message type.
  static constexpr int ERROR_PLACE_TAKEN = 101, ERROR_APPLIED_ALREADY = 102, ERROR_NO_TIMES = 103,
                       ERROR_NOT_FOLLOWED = 104, ERROR_STAFF_BUSY = 105, ERROR_SHOWROOM = 106;
  Ref<PomWork> work;
  X11601Response() { msgType = TYPE_NUMBER; }
};

// Withdraws that staff member's work request.
struct X11602Request : Request {
  static constexpr int TYPE_NUMBER = 0x11602;
  // Staff uids are 64-bit while user ids are plain int. Keep the width when copying one, since
  // narrowing it to int could make two different uids equal.
  int64_t staffUid = 0;
  int toUserId = 0;
  X11602Request() { msgType = TYPE_NUMBER; }
};

struct X11602Response : Response {
  static constexpr int TYPE_NUMBER = 0x11602;
  static constexpr int ERROR_NOT_APPLIED = 101, ERROR_AGREED = 102;
  Ref<UserStaff> staff;
  X11602Response() { msgType = TYPE_NUMBER; }
};

// Ends a staff member's part-time work and brings her back.
struct X11603Request : Request {
  static constexpr int TYPE_NUMBER = 0x11603;
  // The staff uid alone selects the work to end. Unlike the withdrawal in X11602Request, no other
  // player's id is sent.
  int64_t staffUid = 0;
  X11603Request() { msgType = TYPE_NUMBER; }
};

// Her updated record.
struct X11603Response : Response {
  static constexpr int TYPE_NUMBER = 0x11603;
  static constexpr int ERROR_NO_WORK = 101;
  Ref<UserStaff> staff;
  X11603Response() { msgType = TYPE_NUMBER; }
};

// Ends the work done at one of the player's own furniture pieces and collects its rewards.
struct X11604Request : Request {
  static constexpr int TYPE_NUMBER = 0x11604;
  // Work is chosen by the place where it is done, not by the worker as in X11603Request.
  int64_t furnitureUid = 0;
  X11604Request() { msgType = TYPE_NUMBER; }
};

struct X11604Response : Response {
  static constexpr int TYPE_NUMBER = 0x11604;
  static constexpr int ERROR_NO_WORK = 101;
  List<Ref<RewardBean>> rewards;
  X11604Response() { msgType = TYPE_NUMBER; }
};

// Asks for the players whom the player invited.
struct X11605Request : Request {
  static constexpr int TYPE_NUMBER = 0x11605;
  X11605Request() { msgType = TYPE_NUMBER; }
};

struct X11605Response : Response {
  static constexpr int TYPE_NUMBER = 0x11605;
  // Explicitly null until something assigns it, so code that may see the response before then has
  // to handle null as well as an empty list.
  List<Ref<PomInvite>> inviteList = nullptr;
  X11605Response() { msgType = TYPE_NUMBER; }
};

// Claims an invitation reward; the pair 0, 0 unlocks the invitation place of the market instead.
struct X11606Request : Request {
  static constexpr int TYPE_NUMBER = 0x11606;
  // Both indexes default to 0, so a request sent without setting them is the unlock request, not a
  // claim. A claim must differ from 0 in at least one of the two, for example 0, 1 or 1, 0.
  int inviteIndex = 0;
  int rewardIndex = 0;
  X11606Request() { msgType = TYPE_NUMBER; }
};

struct X11606Response : Response {
  static constexpr int TYPE_NUMBER = 0x11606;
  static constexpr int ERROR_NOT_FOUND = 101, ERROR_IS_REWARDED = 102, ERROR_LEVEL = 103;
  List<Ref<RewardBean>> rewardList = nullptr;
  X11606Response() { msgType = TYPE_NUMBER; }
};

// Deletes an invited player from the list.
struct X11607Request : Request {
  static constexpr int TYPE_NUMBER = 0x11607;
  int invite_id = 0;
  X11607Request() { msgType = TYPE_NUMBER; }
};

// Carries no data, so the invite_id to drop from a local list has to come from the request.
struct X11607Response : Response {
  static constexpr int TYPE_NUMBER = 0x11607;
  X11607Response() { msgType = TYPE_NUMBER; }
};

// Creates a player chat channel, with or without a password.
struct X11610Request : Request {
  static constexpr int TYPE_NUMBER = 0x11610;
  std::string channelName;
  // There is no separate flag for a protected channel; this string is the only field that can tell
  // the two kinds apart.
  std::string channelPwd;
  X11610Request() { msgType = TYPE_NUMBER; }
};

// The new channel's id.
struct X11610Response : Response {
  static constexpr int TYPE_NUMBER = 0x11610;
  // Channel codes contain the message number, written in decimal digits: 11610 followed by 100.
  // They cannot be computed from TYPE_NUMBER, because 0x11610 is 71184 in decimal, and 71184 *
  // 1000 + 100 gives 71184100 instead.
  static constexpr int ERROR_TOO_MANY = 11610100;
  int channelId = 0;
  X11610Response() { msgType = TYPE_NUMBER; }
};

// Looks a channel up by its id.
struct X11611Request : Request {
  static constexpr int TYPE_NUMBER = 0x11611;
  int channelId = 0;
  X11611Request() { msgType = TYPE_NUMBER; }
};

struct X11611Response : Response {
  static constexpr int TYPE_NUMBER = 0x11611;
  static constexpr int ERROR_NO_CHANNEL = 11611100;
  static constexpr int ERROR_TOO_MANY = 11611101;
  std::string channelName;
  // Says only whether a password exists; the password itself is not in the response. A caller can
  // use this to decide whether to ask for one before sending X11612Request.
  bool hasPwd = false;
  X11611Response() { msgType = TYPE_NUMBER; }
};

// Joins a channel.
struct X11612Request : Request {
  static constexpr int TYPE_NUMBER = 0x11612;
  int channelId = 0;
  std::string channelPwd;
  X11612Request() { msgType = TYPE_NUMBER; }
};

// The joined channel, added to the player's channel list.
struct X11612Response : Response {
  static constexpr int TYPE_NUMBER = 0x11612;
  // The same condition has a different value in each channel message: 11611100 for the lookup,
  // 11612100 here and 11614100 for the selection. Compare with the constant of the response being
  // handled.
  static constexpr int ERROR_NO_CHANNEL = 11612100;
  static constexpr int ERROR_WRONG_PASSWORD = 11612101;
  static constexpr int ERROR_TOO_MANY = 11612102;
  Ref<PomPublicChannel> channel;
  X11612Response() { msgType = TYPE_NUMBER; }
};

// Removes a channel from the player's list.
struct X11613Request : Request {
  static constexpr int TYPE_NUMBER = 0x11613;
  int channelId = 0;
  X11613Request() { msgType = TYPE_NUMBER; }
};

// Returns no channel id, so the caller needs the one from its request to update the list.
struct X11613Response : Response {
  static constexpr int TYPE_NUMBER = 0x11613;
  X11613Response() { msgType = TYPE_NUMBER; }
};

// Selects one of the system's public channels as the player's.
struct X11614Request : Request {
  static constexpr int TYPE_NUMBER = 0x11614;
  // Only an id is sent, with no password field as in X11612Request.
  int channelId = 0;
  X11614Request() { msgType = TYPE_NUMBER; }
};

struct X11614Response : Response {
  static constexpr int TYPE_NUMBER = 0x11614;
  static constexpr int ERROR_NO_CHANNEL = 11614100;
  X11614Response() { msgType = TYPE_NUMBER; }
};

// Asks for the players who newly follow the player.
struct X11620Request : Request {
  static constexpr int TYPE_NUMBER = 0x11620;
  X11620Request() { msgType = TYPE_NUMBER; }
};

// Their user ids.
struct X11620Response : Response {
  static constexpr int TYPE_NUMBER = 0x11620;
  Ref<UserIdListBean> newFans;
  X11620Response() { msgType = TYPE_NUMBER; }
};

// Puts a followed player into a group.
struct X11621Request : Request {
  static constexpr int TYPE_NUMBER = 0x11621;
  int friendId = 0;
  // The group is referred to by number, the same field X11622Request uses to rename it, so a new
  // name needs no change to this message.
  int fanGroup = 0;
  X11621Request() { msgType = TYPE_NUMBER; }
};

struct X11621Response : Response {
  static constexpr int TYPE_NUMBER = 0x11621;
  X11621Response() { msgType = TYPE_NUMBER; }
};

// Renames a group.
struct X11622Request : Request {
  static constexpr int TYPE_NUMBER = 0x11622;
  int fanGroup = 0;
  std::string name;
  X11622Request() { msgType = TYPE_NUMBER; }
};

struct X11622Response : Response {
  static constexpr int TYPE_NUMBER = 0x11622;
  X11622Response() { msgType = TYPE_NUMBER; }
};

// Asks for the player's work records.
struct X11630Request : Request {
  static constexpr int TYPE_NUMBER = 0x11630;
  X11630Request() { msgType = TYPE_NUMBER; }
};

struct X11630Response : Response {
  static constexpr int TYPE_NUMBER = 0x11630;
  // Null until assigned. The elements have the same type as the single record in X11601Response,
  // so both can go into one collection.
  List<Ref<PomWork>> workList = nullptr;
  X11630Response() { msgType = TYPE_NUMBER; }
};

// ---- help with take-out and research

struct HelpWithResearchRequest : Request {
  // From here on the numbers come from ProtocalNo, so changing a constant there moves the request
  // and its response together.
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_WITH_RESEARCH;
  int64_t staffUid = 0;
  int friendId = 0;
  std::string friendName;
  int64_t researchUid = 0;
  HelpWithResearchRequest() { msgType = TYPE_NUMBER; }
};

struct HelpWithResearchResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_WITH_RESEARCH;
};

struct SendOrderHelpRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER_HELP;
  // A list, so one message can carry several help requests.
  List<Ref<TakeoutOrderRequestBean>> beans;
  SendOrderHelpRequest() { msgType = TYPE_NUMBER; }
};

struct SendOrderHelpResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER_HELP;
};

// Fills an item of a friend's order.
struct HelpFriendOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_FRIEND_TAKEOUT_ORDER;
  // All four ids are plain int, so the compiler will not notice if two of them are swapped. Assign
  // them by name.
  int friendId = 0;
  int orderId = 0;
  int itemId = 0;
  int requestId = 0;
  HelpFriendOrderRequest() { msgType = TYPE_NUMBER; }
};

struct HelpFriendOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_FRIEND_TAKEOUT_ORDER;
  List<Ref<RewardBean>> rewards;
};

struct CreateTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CREATE_TAKEOUT_ORDER;
  int placeId = 0;
  CreateTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct CreateTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CREATE_TAKEOUT_ORDER;
  // Created along with the response, so there is an object to fill or read from the start. The
  // initializer runs for each response, so two responses do not share a bean.
  Ref<TakeoutOrderBean> bean = make<TakeoutOrderBean>();
};

struct FillTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FILL_TAKEOUT_ORDER;
  int orderId = 0;
  int itemId = 0;
  // Off by default, so spending crystals has to be requested explicitly.
  bool useCrystals = false;
  FillTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct FillTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FILL_TAKEOUT_ORDER;
  List<Ref<RewardBean>> rewards;
  int costCrystals = 0;
  // 0 is also the value before anything is read, so it cannot by itself show that a status
  // arrived.
  int newStatus = 0;
};

struct SendTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER;
  int orderId = 0;
  int64_t vehicleUid = 0;
  int64_t staffUid = 0;
  SendTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct SendTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_TAKEOUT_ORDER;
  // 64-bit, as in GetTakeoutOrderRewardResponse; do not store it in an int.
  int64_t finishTime = 0;
  Ref<TakeoutOrderBean> order = make<TakeoutOrderBean>();
};

struct GetTakeoutOrderRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_TAKEOUT_ORDER_REWARD;
  int orderId = 0;
  GetTakeoutOrderRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetTakeoutOrderRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_TAKEOUT_ORDER_REWARD;
  List<Ref<RewardBean>> rewards;
  // Furniture, costumes and staff come as full records in lists of their own, beside the general
  // rewards list. Code that applies the result has to go through all four lists.
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int totalStatus = 0;
  int64_t finishTime = 0;
};

struct RemoveFriendTakeoutOrderHelpRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_FRIEND_TAKEOUT_ORDER_HELP;
  int orderId = 0;
  RemoveFriendTakeoutOrderHelpRequest() { msgType = TYPE_NUMBER; }
};

struct RemoveFriendTakeoutOrderHelpResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_FRIEND_TAKEOUT_ORDER_HELP;
};

struct RefreshTakeoutOrderRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REFRESH_TAKEOUT_ORDER;
  // Addresses the order by its place, as CreateTakeoutOrderRequest does, while filling, sending
  // and finishing use the order id.
  int placeId = 0;
  bool useCrystals = false;
  RefreshTakeoutOrderRequest() { msgType = TYPE_NUMBER; }
};

struct RefreshTakeoutOrderResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REFRESH_TAKEOUT_ORDER;
  Ref<TakeoutOrderBean> order = make<TakeoutOrderBean>();
  int cost = 0;
};

struct UpdateAllTakeoutOrdersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_ALL_TAKEOUT_ORDER;
  List<int> follow;
  UpdateAllTakeoutOrdersRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateAllTakeoutOrdersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_ALL_TAKEOUT_ORDER;
  // Both lists hold the same bean type, so only the field name tells them apart. Keep them
  // separate when passing them on.
  List<Ref<TakeoutOrderBean>> orders;
  List<Ref<TakeoutOrderBean>> requests;
};

struct FinishTakeoutOrdersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_TAKEOUT_ORDER;
  // Unlike filling and refreshing, there is no useCrystals switch here. The caller sends just the
  // order id and learns the amount from costCrystals in the response.
  int orderId = 0;
  FinishTakeoutOrdersRequest() { msgType = TYPE_NUMBER; }
};

struct FinishTakeoutOrdersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_TAKEOUT_ORDER;
  int costCrystals = 0;
};

// Asks for a friend's take-out orders.
struct GetFriendsTakeoutOrdersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIENDS_TAKEOUT_ORDERS;
  // One friend per message, despite the plural name. The response has no friend id field of its
  // own, so keep this value to know whose orders were asked for.
  int friendId = 0;
  GetFriendsTakeoutOrdersRequest() { msgType = TYPE_NUMBER; }
};

struct GetFriendsTakeoutOrdersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIENDS_TAKEOUT_ORDERS;
  List<Ref<TakeoutOrderBean>> orders;
};

}  // namespace game
