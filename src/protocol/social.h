// Friends, visits, mail and chat.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/wish.h"
#include "model/beans/letters/chat.h"
#include "model/beans/letters/mail.h"
#include "model/beans/people/user.h"
#include "model/player/game_data.h"
#include "protocol/message.h"
#include "protocol/protocal_no.h"

namespace game {

struct PomWork;
struct StorageCostume;
struct StorageFurniture;
struct UserStaff;

// Gives the flower item `id` to player `friendId`, free of charge when `free`.
struct SendFlowerRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_FLOWER;
  int friendId = 0;
  int id = 0;
  bool free = false;
  SendFlowerRequest() { msgType = TYPE_NUMBER; }
};

// How it was paid.
struct SendFlowerResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_FLOWER;
  static constexpr int ERROR_SEND_TO_SELF = 300100;
  static constexpr int ERROR_SEND_BY_DI = 300101;
  static constexpr int SEND_TYPE_CURRENCY = 0;
  static constexpr int SEND_TYPE_ITEM = 1;
  int currencyType = 0;
  int price = 0;
  int sendType = 0;
  int socialPt = 0;
};

// Help given in the restaurant of `beHandledUserId`.
struct UploadHandleRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SOCIAL_REC_HANDLE;
  int beHandledUserId = 0;
  List<Ref<HandleAction>> actions;
  int kitchenLimit = 0;
  int staffLimit = 0;
  UploadHandleRequest() { msgType = TYPE_NUMBER; }
};

struct UploadHandleResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SOCIAL_REC_HANDLE;
  int socialPt = 0;
  int staffHandleAvailable = 0;
  int coins = 0;
  int friendship = 0;
  int collectId = -1;
  List<Ref<RewardBean>> rewards;
  UploadHandleResponse() { msgType = TYPE_NUMBER; }
};

// Reports a friendship-point action of kind `type` (`R_FRIEND_CLICK` 20, `R_FRIEND_RATE` 21).
struct AddFriendshipValueRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_FREINDSHIP_VALUE;
  static constexpr int R_FRIEND_CLICK = 20;
  static constexpr int R_FRIEND_RATE = 21;
  int type = 0;
  AddFriendshipValueRequest() { msgType = TYPE_NUMBER; }
};

struct AddFriendshipValueResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_FREINDSHIP_VALUE;
};

// Opens a restaurant.
struct VisitRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_VISIT_FRIEND;
  int toUserId = 0;
  bool isRandom = false;
  VisitRequest() { msgType = TYPE_NUMBER; }
};

// The visited player's record and the visit's context.
struct VisitResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_VISIT_FRIEND;
  Ref<GameData> bean = make<GameData>();
  Ref<VisitorListBean> visitor = make<VisitorListBean>();
  List<Ref<Mail>> borrowMail;
  List<Ref<Mail>> requestMail;
  Ref<UserBlockStatusBean> block = make<UserBlockStatusBean>();
  bool shouldRec = false;
  bool isBlocked = false;
  bool isFan = false;
  bool canReapMonthCard = false;
  int64_t nextReapMonthCardTimeTree = 0;
  int64_t nextReapMonthCardTimeUser = 0;
  int64_t monthCardOverTime = 0;
  List<Ref<PomWork>> works;
  List<Ref<PomAdjustHelp>> adjustHelpList;
  bool isOnline = false;
  Ref<PomMonthCardFriend> monthCard = make<PomMonthCardFriend>();
  VisitResponse() { msgType = TYPE_NUMBER; }
};

// Short profiles of the given players.
struct GetUserInfosRequest : Request {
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

// Whom the player follows.
struct AllFollowRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USER_ALL_FOLLOW;
  AllFollowRequest() { msgType = TYPE_NUMBER; }
};

struct AllFollowResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_USER_ALL_FOLLOW;
  List<Ref<UserInfo>> followList;
};

// The next page of followers.
struct AllFansRequest : Request {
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
struct FollowRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FOLLOW;
  int friendId = 0;
  int fanGroup = 0;
  FollowRequest() { msgType = TYPE_NUMBER; }
};

// How many players are followed now.
struct FollowResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FOLLOW;
  int followCount = 0;
};

// Stops following player `friendId`.
struct CancelFollowRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_FOLLOW;
  int friendId = 0;
  CancelFollowRequest() { msgType = TYPE_NUMBER; }
};

struct CancelFollowResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_FOLLOW;
};

// Sends a mail.
struct SendMailRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MAIL;
  Ref<Mail> mail = make<Mail>();
  bool isBlocked = false;
  SendMailRequest() { msgType = TYPE_NUMBER; }
};

// The sent mail (`response`) and `socialPt`.
struct SendMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MAIL;
  static constexpr int ERROR_OTHER_REQUESTING_OR_WORKING = 1;
  int socialPt = 0;
  Ref<Mail> response = make<Mail>();
};

// All mails except those the game has.
struct AllMailRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_ALLMAIL;
  List<std::string> excepts;
  AllMailRequest() { msgType = TYPE_NUMBER; }
};

struct AllMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_ALLMAIL;
  List<Ref<Mail>> mails;
  Array<int> status = {0};
  int flowers = 0;
};

// Sets the status of mail `uuid` (of mail kind `type`).
struct UpdateMailStatusRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_MAIL_STATUS;
  std::string uuid;
  int status = 0;
  int type = 0;
  UpdateMailStatusRequest() { msgType = TYPE_NUMBER; }
};

struct UpdateMailStatusResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_UPDATE_MAIL_STATUS;
  static constexpr int STATUS_ALREADY_CHANGED = 0;
  static constexpr int STATUS_MAIL_NOT_EXIST = 1;
  static constexpr int STATUS_REQUEST_CANCELLED = 2;
  static constexpr int STATUS_REQUEST_FAILED = 3;
  int socialPt = 0;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int workId = 0;
};

// Leaves a message in a restaurant.
struct SendMessageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MESSAGE;
  Ref<Message> msg = make<Message>();
  bool isBlocked = false;
  bool isReply = false;
  std::string replyUuid;
  SendMessageRequest() { msgType = TYPE_NUMBER; }
};

struct SendMessageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_MESSAGE;
  static constexpr int ERROR_AUTH_NOT_FOLLOW = 100;
  static constexpr int ERROR_AUTH_NONE = 101;
};

// The message board of player `targetUserId` (`own` when it is the player's own), without the listed messages.
struct GetMessageRequest : Request {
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

// Deletes a board message.
struct RemoveMessageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_MESSAGE;
  std::string uuid;
  RemoveMessageRequest() { msgType = TYPE_NUMBER; }
};

struct RemoveMessageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_REMOVE_MESSAGE;
};

// Recommended players, without the listed ids.
struct GetRecommendUsersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECOMMEND_USERS;
  List<int> excepts;
  GetRecommendUsersRequest() { msgType = TYPE_NUMBER; }
};

struct GetRecommendUsersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECOMMEND_USERS;
  List<Ref<UserInfo>> bean;
};

// The recent visitors of the player's restaurant.
struct GetRecentVisitRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECENT_VISIT;
  GetRecentVisitRequest() { msgType = TYPE_NUMBER; }
};

struct GetRecentVisitResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_RECENT_VISIT;
  Ref<VisitorListBean> userList = make<VisitorListBean>();
};

// Marks the listed mails as read.
struct ReadMailRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_READ_MAILS;
  List<std::string> uuids;
  ReadMailRequest() { msgType = TYPE_NUMBER; }
};

struct ReadMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_READ_MAILS;
};

struct DeleteFansRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_FANS;
  int friendId = 0;
  DeleteFansRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteFansResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_FANS;
};

// Likes (`like` true) or dislikes the restaurant of player `friendId`.
struct RateUserRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_RATE_USER;
  int friendId = 0;
  bool like = false;
  RateUserRequest() { msgType = TYPE_NUMBER; }
};

struct RateUserResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_RATE_USER;
  int remainTime = 0;
};

// A ranking; `friends` for one among friends.
struct RankRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_RANK;
  int type = 0;
  List<int> friends;
  RankRequest() { msgType = TYPE_NUMBER; }
};

// The player's place, the ranked players and the player's own scores.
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

// The full profile of player `visitId`.
struct GetDetailedUserInfoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_DETAILED_USER_INFO;
  int visitId = 0;
  GetDetailedUserInfoRequest() { msgType = TYPE_NUMBER; }
};

struct GetDetailedUserInfoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_DETAILED_USER_INFO;
  Ref<DetailedUserInfo> info = make<DetailedUserInfo>();
};

struct CancelRequestWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_REQUEST_WORK;
  int to_user_id = 0;
  int64_t staff_uid = 0;
  int device_type = 0;
  std::string mail_uuid;
  CancelRequestWorkRequest() { msgType = TYPE_NUMBER; }
};

struct CancelRequestWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CANCEL_REQUEST_WORK;
  static constexpr int ERROR_FRIEND_DECIDING = 1;
  int64_t startWorkTime = 0;
};

struct SendRequestWorkMailRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_REQUEST_MAIL;
  Ref<Mail> mail = make<Mail>();
  int device_type = 0;
  bool isBlocked = false;
  SendRequestWorkMailRequest() { msgType = TYPE_NUMBER; }
};

struct SendRequestWorkMailResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_REQUEST_MAIL;
  static constexpr int ERROR_ALREADY_REQUESTED = 1;
  static constexpr int ERROR_REQUEST_TIME_FULL = 2;
  int socialPt = 0;
};

struct FinishWorkRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_WORK;
  int record_id = 0;
  FinishWorkRequest() { msgType = TYPE_NUMBER; }
};

struct FinishWorkResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_FINISH_WORK;
  static constexpr int ERROR_NOT_FINISHED = 1;
  List<Ref<RewardBean>> rewards;
};

// Claims the attachments of mail `uuid`.
struct GetMailRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_MAIL_REWARD;
  std::string uuid;
  int status = 0;
  GetMailRewardRequest() { msgType = TYPE_NUMBER; }
};

struct GetMailRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_MAIL_REWARD;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int STATUS_ALREADY_CHANGED = 10;
  static constexpr int STATUS_MAIL_NOT_EXIST = 11;
  static constexpr int STATUS_REQUEST_CANCELLED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
};

// Forgets the help that visitors gave.
struct ClearHandleRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CLEAR_HANDLE;
  ClearHandleRequest() { msgType = TYPE_NUMBER; }
};

struct ClearHandleResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CLEAR_HANDLE;
};

// Up to `sum` players near the device.
struct GetNearbyUsersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_NEARBY_USERS;
  List<int> userList;
  double latitude = 0;
  double lontitude = 0;
  int sum = 0;
  GetNearbyUsersRequest() { msgType = TYPE_NUMBER; }
};

// One distance per player, in the same order.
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
};

// `friendId` is the inviting player.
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

// Collects from player `friendId` friendship points (`type` `FRIENDSHIP` 0) or coins (`COINS` 1).
struct GetFriendValueRequest : Request {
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

// Posts a message in the chat.
struct AddChatRecRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_REC;
  Ref<ChatRecordBean> bean = make<ChatRecordBean>();
  AddChatRecRequest() { msgType = TYPE_NUMBER; }
};

// `id` and `voiceName` are the server's values for the new record.
struct AddChatRecResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_REC;
  static constexpr int ERROR_NO_VOICE = 101;
  static constexpr int ERROR_CANT_SEND_SYSTEM_MSG = 102;
  int id = 0;
  int type = 0;
  std::string voiceName;
};

// Chat of a channel, chosen by `requestType`.
struct GetChatRecRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_CHAT_REC;
  static constexpr int TYPE_SUM = 0;
  static constexpr int TYPE_TIME = 1;
  static constexpr int TYPE_ID = 2;
  int requestType = 0;
  int channel = 0;
  int subChannel = 0;
  int familyId = 0;
  int sum = 0;
  int64_t from = 0;
  int64_t to = 0;
  int dcid = 0;
  int ccid = 0;
  GetChatRecRequest() { msgType = TYPE_NUMBER; }
};

struct GetChatRecResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_CHAT_REC;
  List<Ref<ChatRecordBean>> beans;
};

// Fetches a voice.
struct DownloadVoiceChatRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DOWNLOAD_VOICE_CHAT;
  std::string path;
  DownloadVoiceChatRequest() { msgType = TYPE_NUMBER; }
};

// The clip's bytes.
struct DownloadVoiceChatResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DOWNLOAD_VOICE_CHAT;
  Array<byte> data = {0};
};

// Gives items to a friend, perhaps in answer to a mail.
struct SendGiftToFriendRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_GIFT_TO_FRIEND;
  List<Ref<RewardBean>> beans;
  int friendUserId = 0;
  std::string content;
  Array<byte> voiceMsg = {0};
  bool containsVoiceMsg = false;
  std::string mailUUID;
  SendGiftToFriendRequest() { msgType = TYPE_NUMBER; }
};

struct SendGiftToFriendResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_SEND_GIFT_TO_FRIEND;
  List<Ref<RewardBean>> rewards;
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

// Opens a private chat session with player `chatUserId`.
struct AddChatSessionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_SESSION;
  int chatUserId = 0;
  int64_t lastChatTime = 0;
  AddChatSessionRequest() { msgType = TYPE_NUMBER; }
};

struct AddChatSessionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_ADD_CHAT_SESSION;
  Ref<ChatSessionBean> session = make<ChatSessionBean>();
};

// Private messages from player `fromUserId` (or from the listed players) newer than `lastMessageTime`.
struct GetPrivateChatMessageRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_PRIVATE_CHAT_MSG;
  int fromUserId = 0;
  int64_t lastMessageTime = 0;
  List<int> friends;
  GetPrivateChatMessageRequest() { msgType = TYPE_NUMBER; }
};

struct GetPrivateChatMessageResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_PRIVATE_CHAT_MSG;
  bool privateChat = false;
  bool msgBySql = false;
  List<int> fromUsers;
  List<Ref<ChatRecordBean>> beans;
};

// Claims the attachments of all listed mails.
struct BatchGetMailRewardRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_BATCH_MAIL_REWARD;
  List<std::string> uuids;
  BatchGetMailRewardRequest() { msgType = TYPE_NUMBER; }
};

// `deleteMailIds` lists mail uuids.
struct BatchGetMailRewardResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_BATCH_MAIL_REWARD;
  static constexpr int ERROR_FURNITURE_OUT_OF_LIMIT = 2;
  static constexpr int ERROR_ITEM_OUT_OF_LIMIT = 3;
  static constexpr int ERROR_STAFF_OUT_OF_LIMIT = 4;
  static constexpr int STATUS_ALREADY_CHANGED = 10;
  static constexpr int STATUS_MAIL_NOT_EXIST = 11;
  static constexpr int STATUS_REQUEST_CANCELLED = 12;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  List<std::string> deleteMailIds;
  BatchGetMailRewardResponse() { msgType = TYPE_NUMBER; }
};

// Sets the status of several mails; `allStatus` holds one status per uuid, in the same order.
struct BatchUpdateMailStatusRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_BATCH_UPDATE_MAIL_STATUS;
  List<std::string> uuids;
  List<int> allStatus;
  BatchUpdateMailStatusRequest() { msgType = TYPE_NUMBER; }
};

struct BatchUpdateMailStatusResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_BATCH_UPDATE_MAIL_STATUS;
  static constexpr int STATUS_ALREADY_CHANGED = 0;
  static constexpr int STATUS_MAIL_NOT_EXIST = 1;
  static constexpr int STATUS_REQUEST_CANCELLED = 2;
  static constexpr int STATUS_REQUEST_FAILED = 3;
  int socialPt = 0;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int workId = 0;
};

// The outcome of the rating contest against the visited restaurant `friendUserId`, with the player's own restaurant
// rating level.
struct PKRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_PK;
  int friendUserId = 0;
  int rateLevel = 0;
  bool win = false;
  PKRequest() { msgType = TYPE_NUMBER; }
};

struct PKResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_PK;
};

// Reports the player's restaurant rating level as `score` for the restaurant contest.
struct CafeContestRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CAFE_CONTEST;
  int score = 0;
  CafeContestRequest() { msgType = TYPE_NUMBER; }
};

struct CafeContestResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_CAFE_CONTEST;
  List<Ref<RewardBean>> rewards;
  List<Ref<StorageFurniture>> furnitures;
  List<Ref<StorageCostume>> costumes;
  List<Ref<UserStaff>> staffs;
  int rewardLevel = 0;
};

// Blocks player `toUserId`.
struct AddToBlockListRequest : Request {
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
struct DeleteBlackListRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_BLACKLIST;
  List<int> friendIds = nullptr;
  DeleteBlackListRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteBlackListResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_BLACKLIST;
};

// The players who entered this player's invite code.
struct GetInviteUsersRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_INVITE_USERS;
  GetInviteUsersRequest() { msgType = TYPE_NUMBER; }
};

struct GetInviteUsersResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_INVITE_USERS;
  List<Ref<UserInfo>> userList;
};

// Grabs a share of the red packet `id` posted in a chat record.
struct QiangHongbaoRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_QIANGHONGBAO;
  int id = 0;
  QiangHongbaoRequest() { msgType = TYPE_NUMBER; }
};

// What was grabbed.
struct QiangHongbaoResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_QIANGHONGBAO;
  static constexpr int ERROR_ALREADY_GET = 1;
  List<Ref<RewardBean>> bean;
};

// Who got what from red packet `hbId`.
struct GetHongbaoResultRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_HONGBAO_RESULT;
  int hbId = 0;
  GetHongbaoResultRequest() { msgType = TYPE_NUMBER; }
};

struct GetHongbaoResultResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_GET_HONGBAO_RESULT;
  List<Ref<HongbaoRecBean>> rec;
  List<Ref<UserInfo>> infos;
};

// Deletes the private chat session with player `chatUserId`.
struct DeleteChatSessionRequest : Request {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_CHAT_SESSION;
  int chatUserId = 0;
  DeleteChatSessionRequest() { msgType = TYPE_NUMBER; }
};

struct DeleteChatSessionResponse : Response {
  static constexpr int TYPE_NUMBER = ProtocalNo::SOCIAL_DELETE_CHAT_SESSION;
};

}  // namespace game
