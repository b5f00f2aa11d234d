// Friends: following, finding, blocking, inviting; their wishes and the message board.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user_info.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct StorageCostume;
struct StorageFurniture;
struct UserData;
struct UserStaff;

// Reports that the player has done something for a friendship. `type` is `R_FRIEND_CLICK` or `R_FRIEND_RATE`.
struct AddFriendshipValueRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_FREINDSHIP_VALUE;
  static constexpr int R_FRIEND_CLICK = 20;
  static constexpr int R_FRIEND_RATE = 21;
  int type = 0;
  AddFriendshipValueRequest() { msgType = TYPE_NUMBER; }
};

struct AddFriendshipValueResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_FREINDSHIP_VALUE;
};

// Fetches short profiles of the given players.
struct GetUserInfosRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_USER_INFO;
  List<int> userIds;
  int maxResult = 0;
  GetUserInfosRequest() { msgType = TYPE_NUMBER; }
};

struct GetUserInfosResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_USER_INFO;
  List<Ref<UserInfo>> userInfos;
};

struct FindUserByNickRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FIND_USER_BY_NICK;
  std::string nick;
  FindUserByNickRequest() { msgType = TYPE_NUMBER; }
};

struct FindUserByNickResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FIND_USER_BY_NICK;
  List<Ref<UserData>> playerList;
};

// Asks for the players whom the player follows.
struct AllFollowRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USER_ALL_FOLLOW;
  AllFollowRequest() { msgType = TYPE_NUMBER; }
};

struct AllFollowResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USER_ALL_FOLLOW;
  List<Ref<UserInfo>> followList;
};

// Asks for the next page of followers.
struct AllFansRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USER_ALLFANS;
  int lastDataId = 0;
  AllFansRequest() { msgType = TYPE_NUMBER; }
};

struct AllFansResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USER_ALLFANS;
  List<Ref<UserInfo>> fansList;
  int fansCount = 0;
  int lastDataId = 0;
};

// Follows a player.
struct FollowRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FOLLOW;
  int friendId = 0;
  int fanGroup = 0;
  FollowRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the number of players whom the player follows now.
struct FollowResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FOLLOW;
  static const Ref<FollowResponse> template_;
  int followCount = 0;
  // for scripts; always returns the same object, with new values
  static Ref<FollowResponse> newObject(int msgId, int code, int followCount);
};

// Stops following player `friendId`.
struct CancelFollowRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_FOLLOW;
  int friendId = 0;
  CancelFollowRequest() { msgType = TYPE_NUMBER; }
};

struct CancelFollowResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_FOLLOW;
};

// Leaves a message in a restaurant.
struct SendMessageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MESSAGE;
  Ref<Message> msg = make<Message>();
  bool isBlocked = false;
  bool isReply = false;
  std::string replyUuid;
  SendMessageRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
  void blankVolatileFields() override {
    msg->time = 0;
    msg->uuid.clear();
  }
};

struct SendMessageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MESSAGE;
  static constexpr int ERROR_AUTH_NOT_FOLLOW = 100;
  static constexpr int ERROR_AUTH_NONE = 101;
};

// Fetches the messages left in the restaurant of player `targetUserId`, except for the listed ones. `own` is true for
// the player's own restaurant.
struct GetMessageRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_MESSAGE;
  int targetUserId = 0;
  bool own = false;
  List<std::string> exceptUUids;
  GetMessageRequest() { msgType = TYPE_NUMBER; }
};

struct GetMessageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_MESSAGE;
  Ref<UserMessageBean> bean = make<UserMessageBean>();
};

// Deletes a message left in the player's restaurant.
struct RemoveMessageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_MESSAGE;
  std::string uuid;
  RemoveMessageRequest() { msgType = TYPE_NUMBER; }
};

struct RemoveMessageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_MESSAGE;
};

// Asks for recommended players, without the listed ids.
struct GetRecommendUsersRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECOMMEND_USERS;
  List<int> excepts;
  GetRecommendUsersRequest() { msgType = TYPE_NUMBER; }
};

struct GetRecommendUsersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECOMMEND_USERS;
  List<Ref<UserInfo>> bean;
};

struct DeleteFansRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_FANS;
  int friendId = 0;
  DeleteFansRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteFansResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_FANS;
};

// Fetches a ranking. With `friends`, only friends are in it.
struct RankRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_RANK;
  int type = 0;
  List<int> friends;
  RankRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains the ranked players, and the rank and scores of the player who asks.
struct RankResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_RANK;
  int myRank = 0;
  List<Ref<UserInfo>> rankData;
  int flower_score = 0;
  int like_sum = 0;
  int dislike_sum = 0;
  int rate_score = 0;
  int social_score = 0;
  int cafe_score = 0;
};

// Fetches the full profile of player `visitId`.
struct GetDetailedUserInfoRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_DETAILED_USER_INFO;
  int visitId = 0;
  GetDetailedUserInfoRequest() { msgType = TYPE_NUMBER; }
};

struct GetDetailedUserInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_DETAILED_USER_INFO;
  Ref<DetailedUserInfo> info = make<DetailedUserInfo>();
};

// Asks for up to `sum` players near the device.
struct GetNearbyUsersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_NEARBY_USERS;
  List<int> userList;
  double latitude = 0;
  double lontitude = 0;
  int sum = 0;
  GetNearbyUsersRequest() { msgType = TYPE_NUMBER; }
};

// The reply contains players near the device, and in the same order their distances.
struct GetNearbyUsersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_NEARBY_USERS;
  List<Ref<UserInfo>> userInfos;
  List<int> distances;
};

// Enters another player's invite code.
struct UsePromoCodeRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USE_PROMO_CODE;
  std::string code;
  UsePromoCodeRequest() { msgType = TYPE_NUMBER; }
  void countFor(Player& player, const Response& reply) const override;
};

// `friendId` is the player whose code it is.
struct UsePromoCodeResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USE_PROMO_CODE;
  static constexpr int ERROR_CODE_USED = 1;
  static constexpr int ERROR_LEVEL_EXCEED = 2;
  static constexpr int ERROR_MY_CODE = 3;
  static constexpr int ERROR_DI = 335100;
  int friendId = 0;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

// Collects friendship points or coins at a friend's restaurant, as `type` says.
struct GetFriendValueRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIEND_VALUE;
  static constexpr int FRIENDSHIP = 0;
  static constexpr int COINS = 1;
  int friendId = 0;
  int type = 0;
  GetFriendValueRequest() { msgType = TYPE_NUMBER; }
};

struct GetFriendValueResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIEND_VALUE;
  int friendship = 0;
  int coins = 0;
  List<Ref<RewardBean>> rewards;
};

// Searches players by nickname.
struct GetUserByNameRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_USER_BY_NAME;
  std::string nick;
  GetUserByNameRequest() { msgType = TYPE_NUMBER; }
};

struct GetUserByNameResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_USER_BY_NAME;
  List<Ref<UserInfo>> users;
};

struct SendWishToFriendsRequese : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_WISH_TO_FRIENDS;
  List<int> friends;
  Ref<WishBean> wb = make<WishBean>();
  std::string msg;
  Array<byte> voiceMsg = {0};
  SendWishToFriendsRequese() { msgType = TYPE_NUMBER; }
};

struct SendWishToFriendsResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_WISH_TO_FRIENDS;
  static constexpr int ERROR_WISH_ALEADY_SEND = 1;
};

struct RemoveWishRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_WISH;
  Ref<WishBean> wb = make<WishBean>();
  RemoveWishRequest() { msgType = TYPE_NUMBER; }
};

struct RemoveWishResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_WISH;
  std::string wish;
};

struct WishHelpRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_WITH_WISH;
  int friendId = 0;
  Ref<RewardBean> rb = make<RewardBean>();
  WishHelpRequest() { msgType = TYPE_NUMBER; }
};

struct WishHelpResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_HELP_WITH_WISH;
};

struct GetFriendWishesRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIENDS_WISHES;
  int friendId = 0;
  GetFriendWishesRequest() { msgType = TYPE_NUMBER; }
};

struct GetFriendWishesResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_FRIENDS_WISHES;
  std::string wishes;
};

struct AddWishRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_WISH;
  Ref<WishBean> wb = make<WishBean>();
  AddWishRequest() { msgType = TYPE_NUMBER; }
};

struct AddWishResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_WISH;
  std::string wishes;
};

// Blocks player `toUserId`.
struct AddToBlockListRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_TO_BLOCK_LIST;
  int toUserId = 0;
  AddToBlockListRequest() { msgType = TYPE_NUMBER; }
};

struct AddToBlockListResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_TO_BLOCK_LIST;
};

// Reports player `toUserId` with a reason text.
struct ReportUserRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REPORT_USER;
  int toUserId = 0;
  std::string reason;
  ReportUserRequest() { msgType = TYPE_NUMBER; }
};

struct ReportUserResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REPORT_USER;
};

// Removes the listed players from the block list.
struct DeleteBlackListRequest : SettingRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_BLACKLIST;
  List<int> friendIds = nullptr;
  DeleteBlackListRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteBlackListResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_BLACKLIST;
};

// Asks for the players who entered this player's invite code.
struct GetInviteUsersRequest : BackgroundRequest {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_INVITE_USERS;
  GetInviteUsersRequest() { msgType = TYPE_NUMBER; }
};

struct GetInviteUsersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_INVITE_USERS;
  List<Ref<UserInfo>> userList;
};

// Asks for the players whom the player invited.
struct X11605Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11605;
  X11605Request() { msgType = TYPE_NUMBER; }
};

struct X11605Response : Response {
  static constexpr int TYPE_NUMBER = 0x11605;
  List<Ref<PomInvite>> inviteList = nullptr;
  X11605Response() { msgType = TYPE_NUMBER; }
};

// Claims a reward for an invitation. If both indices are 0, the player's stall gets one more place instead.
struct X11606Request : Request {
  static constexpr int TYPE_NUMBER = 0x11606;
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

// Removes an invited player from the list.
struct X11607Request : Request {
  static constexpr int TYPE_NUMBER = 0x11607;
  int invite_id = 0;
  X11607Request() { msgType = TYPE_NUMBER; }
};

struct X11607Response : Response {
  static constexpr int TYPE_NUMBER = 0x11607;
  X11607Response() { msgType = TYPE_NUMBER; }
};

// Asks who has followed the player since the last request.
struct X11620Request : BackgroundRequest {
  static constexpr int TYPE_NUMBER = 0x11620;
  X11620Request() { msgType = TYPE_NUMBER; }
};

// The reply contains the ids of the player's new followers.
struct X11620Response : Response {
  static constexpr int TYPE_NUMBER = 0x11620;
  Ref<UserIdListBean> newFans;
  X11620Response() { msgType = TYPE_NUMBER; }
};

// Puts a followed player into a group.
struct X11621Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x11621;
  int friendId = 0;
  int fanGroup = 0;
  X11621Request() { msgType = TYPE_NUMBER; }
};

struct X11621Response : Response {
  static constexpr int TYPE_NUMBER = 0x11621;
  X11621Response() { msgType = TYPE_NUMBER; }
};

// Renames a group.
struct X11622Request : SettingRequest {
  static constexpr int TYPE_NUMBER = 0x11622;
  int fanGroup = 0;
  std::string name;
  X11622Request() { msgType = TYPE_NUMBER; }
};

struct X11622Response : Response {
  static constexpr int TYPE_NUMBER = 0x11622;
  X11622Response() { msgType = TYPE_NUMBER; }
};

}  // namespace game
