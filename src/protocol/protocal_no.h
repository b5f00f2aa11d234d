// The numbers of the messages whose class has a name, such as `LoginRequest`. All other messages have their number in
// the name: X11219Request is 0x11219.
#pragma once

namespace game {

// Gives compile-time names to message numbers, so message classes can set their `TYPE_NUMBER`
// without repeating a bare integer. A request and its reply share one number: `BuyExpandRequest`
// and `BuyExpandResponse` both use 903, so the number names the exchange and not its direction.
// Request constructors copy `TYPE_NUMBER` into `msgType`, so a changed value here changes what
// they write there. The values are grouped in blocks, and each is written out, so a new constant
// shifts no other. Nothing in the struct makes the compiler reject a number used twice.
struct ProtocalNo {
  // ---- between servers
  static constexpr int INTERNAL_KICK_PLAYER_FROM_ALL_SERVER = 1;
  static constexpr int INTERNAL_KICK_PLAYER = 2;
  // Three constants have BROADCAST in their names and a number of their own: this one is 3,
  // `PUSH_SERVER_BROADCAST` is 1101 and `GM_BROADCAST` is 1201. `ServerBroadcastResponse`, which
  // fills the notice ticker, uses 1101.
  static constexpr int INTERNAL_BROADCAST = 3;

  // ---- time and lists of servers
  static constexpr int UTIL_SERVER_TIME = 100;
  static constexpr int UTIL_SERVER_LIST = 101;
  static constexpr int UTIL_POM_SERVER_LIST = 102;
  static constexpr int UTIL_POM_ALL_SERVER_LIST = 103;

  // ---- files and logs
  static constexpr int COMMON_CHECK_FILE = 200;
  static constexpr int COMMON_DOWNLOAD_RES = 201;
  static constexpr int COMMON_GET_CHECKLIST = 202;
  static constexpr int COMMON_UPLOAD_LOG = 203;
  static constexpr int COMMON_UPLOAD_FEEDBACK = 204;
  static constexpr int COMMON_REC_EVENT = 205;
  static constexpr int COMMON_RES_INDEX = 206;

  // ---- friends, visits, mail, chat
  static constexpr int SOCIAL_SEND_FLOWER = 300;
  static constexpr int SOCIAL_SOCIAL_REC_HANDLE = 301;
  // The values don't run on without gaps: this one follows 301 directly. A number therefore can't
  // be worked out from a constant's position in the list.
  static constexpr int SOCIAL_ADD_FREINDSHIP_VALUE = 306;
  static constexpr int SOCIAL_VISIT_FRIEND = 307;
  static constexpr int SOCIAL_GET_USER_INFO = 308;
  static constexpr int SOCIAL_FIND_USER_BY_NICK = 309;
  static constexpr int SOCIAL_USER_ALL_FOLLOW = 311;
  static constexpr int SOCIAL_USER_ALLFANS = 312;
  static constexpr int SOCIAL_FOLLOW = 313;
  static constexpr int SOCIAL_CANCEL_FOLLOW = 314;
  static constexpr int SOCIAL_SEND_MAIL = 315;
  static constexpr int SOCIAL_GET_ALLMAIL = 316;
  static constexpr int SOCIAL_UPDATE_MAIL_STATUS = 318;
  static constexpr int SOCIAL_SEND_MESSAGE = 319;
  static constexpr int SOCIAL_GET_MESSAGE = 320;
  static constexpr int SOCIAL_REMOVE_MESSAGE = 321;
  static constexpr int SOCIAL_GET_RECOMMEND_USERS = 322;
  static constexpr int SOCIAL_GET_RECENT_VISIT = 323;
  static constexpr int SOCIAL_READ_MAILS = 324;
  static constexpr int SOCIAL_DELETE_FANS = 325;
  static constexpr int SOCIAL_RATE_USER = 326;
  static constexpr int SOCIAL_RANK = 327;
  static constexpr int SOCIAL_GET_DETAILED_USER_INFO = 328;
  static constexpr int SOCIAL_CANCEL_REQUEST_WORK = 329;
  static constexpr int SOCIAL_SEND_REQUEST_MAIL = 330;
  static constexpr int SOCIAL_FINISH_WORK = 331;
  static constexpr int SOCIAL_GET_MAIL_REWARD = 332;
  static constexpr int SOCIAL_CLEAR_HANDLE = 333;
  static constexpr int SOCIAL_GET_NEARBY_USERS = 334;
  static constexpr int SOCIAL_USE_PROMO_CODE = 335;
  static constexpr int SOCIAL_GET_FRIEND_VALUE = 336;
  static constexpr int SOCIAL_GET_USER_BY_NAME = 337;
  static constexpr int SOCIAL_ADD_CHAT_REC = 338;
  static constexpr int SOCIAL_GET_CHAT_REC = 339;
  static constexpr int SOCIAL_DOWNLOAD_VOICE_CHAT = 340;
  static constexpr int SOCIAL_SEND_GIFT_TO_FRIEND = 343;
  static constexpr int SOCIAL_SEND_WISH_TO_FRIENDS = 344;
  static constexpr int SOCIAL_REMOVE_WISH = 345;
  static constexpr int SOCIAL_HELP_WITH_WISH = 346;
  static constexpr int SOCIAL_GET_FRIENDS_WISHES = 347;
  static constexpr int SOCIAL_ADD_WISH = 348;
  static constexpr int SOCIAL_ADD_CHAT_SESSION = 349;
  static constexpr int SOCIAL_GET_PRIVATE_CHAT_MSG = 350;
  static constexpr int SOCIAL_HELP_WITH_RESEARCH = 351;
  static constexpr int SOCIAL_SEND_TAKEOUT_ORDER_HELP = 352;
  static constexpr int SOCIAL_HELP_FRIEND_TAKEOUT_ORDER = 353;
  static constexpr int SOCIAL_CREATE_TAKEOUT_ORDER = 354;
  static constexpr int SOCIAL_FILL_TAKEOUT_ORDER = 355;
  static constexpr int SOCIAL_SEND_TAKEOUT_ORDER = 356;
  static constexpr int SOCIAL_GET_TAKEOUT_ORDER_REWARD = 357;
  static constexpr int SOCIAL_REMOVE_FRIEND_TAKEOUT_ORDER_HELP = 358;
  static constexpr int SOCIAL_REFRESH_TAKEOUT_ORDER = 359;
  static constexpr int SOCIAL_UPDATE_ALL_TAKEOUT_ORDER = 360;
  static constexpr int SOCIAL_FINISH_TAKEOUT_ORDER = 361;
  static constexpr int SOCIAL_GET_FRIENDS_TAKEOUT_ORDERS = 362;
  static constexpr int SOCIAL_GET_BATCH_MAIL_REWARD = 373;
  static constexpr int SOCIAL_BATCH_UPDATE_MAIL_STATUS = 374;
  static constexpr int SOCIAL_PK = 375;
  static constexpr int SOCIAL_CAFE_CONTEST = 376;
  static constexpr int SOCIAL_ADD_TO_BLOCK_LIST = 377;
  static constexpr int SOCIAL_REPORT_USER = 378;
  static constexpr int SOCIAL_DELETE_BLACKLIST = 379;
  static constexpr int SOCIAL_GET_INVITE_USERS = 380;
  static constexpr int SOCIAL_QIANGHONGBAO = 381;
  static constexpr int SOCIAL_GET_HONGBAO_RESULT = 382;
  static constexpr int SOCIAL_DELETE_CHAT_SESSION = 383;

  // ---- exploration
  static constexpr int EXPLORE_START = 500;
  static constexpr int EXPLORE_IS_COMPLETE = 502;
  static constexpr int EXPLORE_GET_REWARD = 503;
  static constexpr int EXPLORE_IMMEDIATELY_COMPLETE = 504;

  // ---- the player
  static constexpr int USER_LOGIN = 600;
  static constexpr int USER_REGISTER = 601;
  static constexpr int USER_FILL_USERINFO = 602;
  // `UpdateUserDataRequest` sends just an event code in `type`, no amounts. The tables in that
  // class give the earnings by code: 15 (`R_COINS_COMBO5`) stands for 500 in `coinsPt`, and 42
  // (`R_GP_LEAVE_WITH_ANGER`) for -1 in `gpPt`, so an event can also cost something.
  static constexpr int USER_UPATE_USER_DATA = 603;
  static constexpr int USER_SET_NICKNAME = 604;
  static constexpr int USER_CHANGE_AVATAR = 605;
  static constexpr int USER_CHANGE_SIGN = 606;
  static constexpr int USER_GET_AVATAR = 607;
  static constexpr int USER_UPLOAD_AVATAR = 610;
  static constexpr int USER_GET_VIP_REWARD = 611;
  static constexpr int USER_DELETE_AVATAR = 612;
  // Shares its event codes with `UpdateUserDataRequest`, though the message is a different one.
  // The codes 0 to 9 index `partyPt`: 3 (`R_PARTY_QTE_DAI`) gives 10 points and 8
  // (`R_PARTY_COMBO6`) gives 32.
  static constexpr int USER_ADD_FEVER_PROGRESS = 613;
  // The request names both the old and the new level. The reply has separate lists for rewards,
  // furniture, costumes and girls, so code that handles it has to go through all four.
  static constexpr int USER_RESTAURANT_LVUP = 614;
  // `agreedPrice` in the request starts at -1, which accepts any price. 0 is a price of its own,
  // for a rename card, so the two must not be mixed up.
  static constexpr int USER_SET_CAFE_NAME = 615;
  static constexpr int USER_GET_CAFE_NAME = 616;
  static constexpr int USER_CHECKIN = 617;
  static constexpr int USER_RE_CHECKIN = 618;
  static constexpr int USER_CHECK_ACTIVITY = 619;
  static constexpr int USER_CHECK_ACHIEVEMENT = 620;
  static constexpr int USER_CHECK_MISSION = 621;
  static constexpr int USER_FINISH_MISSION = 622;
  static constexpr int USER_SYNC_MONITOR = 623;
  static constexpr int USER_UPDATE_SETTINGS = 624;
  static constexpr int USER_CHECK_REDEEM_CODE = 625;
  static constexpr int USER_LOGOUT = 626;
  static constexpr int USER_UPDATE_EXTRA_INFO = 627;
  static constexpr int USER_EXECUTE_SCRIPT = 628;
  static constexpr int USER_ACCEPT_MISSION = 629;
  static constexpr int USER_GET_NOTICE = 633;
  static constexpr int USER_UPLOAD_PICTURE = 634;
  static constexpr int USER_CHANGE_PICTURE = 635;
  // The request gives a period as two 64-bit values, `from` and `to`. The reply class adds no
  // fields of its own.
  static constexpr int USER_OFFLINE_REVNUE = 636;
  // Counting this request reports one `Monitor::parties`, whatever the reply contains. A second
  // counted reset for the same party would therefore count as a second party.
  static constexpr int USER_RESET_FEVER = 637;
  static constexpr int USER_ROLL_WHEEL = 638;
  static constexpr int USER_SET_PROFILE = 639;
  static constexpr int USER_GET_LEVEL_REWARD = 640;
  static constexpr int USER_GET_DAILY_ACTIVE_REWARD = 641;
  // Sent as a `SettingRequest`, like 664, and not as a plain `Request`. The settings object is
  // made together with the request, so its fields can be filled in at once.
  static constexpr int USER_SET_MANAGER = 642;
  static constexpr int USER_GET_REVENUE_REC = 643;
  static constexpr int USER_START_ADS = 644;
  static constexpr int USER_MANAGER_CHANGE_DRESS = 645;
  static constexpr int USER_BIND_PHONE_NUMBER = 646;
  static constexpr int USER_VERIFY_PHONE_NUMBER = 647;
  static constexpr int USER_SYNC_DATA = 651;
  static constexpr int USER_LINK_SOCIAL_ACCOUNT = 652;
  static constexpr int USER_BIND_ACCOUNT = 653;
  static constexpr int USER_GET_SNAPSHOT = 654;
  static constexpr int USER_SEND_FEEDBACK = 655;
  // Both the girl and the furniture are given by 64-bit uids, which name single pieces, not table
  // ids.
  static constexpr int USER_USE_FURNITURE = 656;
  static constexpr int USER_FOUND_SPECIAL_CUSTOMER = 657;
  static constexpr int USER_FENG_NA = 658;
  static constexpr int USER_EXCHANGE_ITEMS = 659;
  static constexpr int USER_GET_UC_ACCOUNT = 660;
  static constexpr int USER_GET_WX_ACCOUNT = 661;
  static constexpr int USER_GET_360_ACCOUNT = 662;
  static constexpr int USER_UPDATE_ANALYSE = 663;
  static constexpr int USER_CHANGE_ASSISTANT = 664;
  static constexpr int USER_GET_MONTH_CARD_REWARD = 665;
  static constexpr int USER_SEARCH_ACCOUNT_INFOS = 666;
  // The request has no field for a place, so the sender can't choose one. The reply has the price
  // and ten flags, with the indices 0 to 9.
  static constexpr int USER_UNLOCK_PARKING_PLACE = 667;
  // The reply has its own error codes, which start at 1: the place is taken (1), the vehicle
  // doesn't exist (2), or `PLACE_UNLOCK` (3). The same small values mean other things in other
  // replies, so a code must be read together with its message number.
  static constexpr int USER_USE_VEHICLE = 668;
  static constexpr int USER_CHANGE_OFFLINE_RULES = 669;
  static constexpr int USER_GET_FRIEND_MONTH_CARD_REWARD = 674;
  static constexpr int USER_CHECK_IOS_ORDER = 699;

  // ---- cooking
  static constexpr int DISH_COOKING = 700;
  static constexpr int DISH_UPGRADE = 703;
  static constexpr int DISH_COOKING_IS_COMPLETE = 704;
  static constexpr int DISH_UPGRADE_IS_COMPLETE = 705;
  static constexpr int DISH_MOVE_DISH = 706;
  static constexpr int DISH_SUB_STORAGE_DISH = 707;
  static constexpr int DISH_CANCEL_COOKING = 708;
  static constexpr int DISH_CANCEL_DISH_GPGRADE = 709;
  static constexpr int DISH_IMMEDIATELY_COMPLETE_COOKING = 710;
  static constexpr int DISH_IMMEDIATELY_COMPLETE_UPGRADE = 711;
  static constexpr int DISH_REMOVE_STORAGE_DISH = 712;
  static constexpr int DISH_IMMEDIATELY_SELL_STORAGE_DISH = 713;
  static constexpr int DISH_SELL_DISH = 714;
  static constexpr int DISH_REMOVE_UPGRADE = 715;

  // ---- the girls
  static constexpr int STAFF_RECRUIT_STAFF = 801;
  static constexpr int STAFF_CHANGE_COSTUME = 802;
  static constexpr int STAFF_COMBINE_STAFF = 803;
  static constexpr int STAFF_GET_COLLECTION_LIST = 804;
  static constexpr int STAFF_TRAIN = 805;
  static constexpr int STAFF_UPDATE_COLLECTION = 806;
  static constexpr int STAFF_SERVICE = 807;
  static constexpr int STAFF_CHANGEWORK = 808;
  static constexpr int STAFF_UPDATE_SINGLE_STAFFINFO = 809;
  static constexpr int STAFF_GET_BORROWED = 810;
  static constexpr int STAFF_CHANGE_STAFF_NAME = 811;
  static constexpr int STAFF_TAKEOFF_COSTUME = 812;
  // In the reply, 1 is `UNLOCKED` and 2 is `NEED_FAVOR`. Here 1 is not an error, unlike in the
  // reply to 815, where it is `PERSON_NOT_EXIST`.
  static constexpr int STAFF_UNLOCK_SP_CUSTOMER = 813;
  static constexpr int STAFF_SEND_GIFT = 814;
  // The favour in the reply is the new value, not the increase, and it is a `float`.
  static constexpr int STAFF_SP_CUSTOEMR_EAT = 815;
  static constexpr int STAFF_SEND_TO_WORK = 816;
  static constexpr int STAFF_COLLECTION_PIC_NEED_UPDATE = 817;
  static constexpr int STAFF_HANDLE = 818;
  static constexpr int STAFF_SYNC_WORK = 819;

  // ---- shops
  static constexpr int SHOP_BUY_FURNITURE = 900;
  static constexpr int SHOP_BUY_CURRENCY = 902;
  // Request and reply name the restaurant's size differently: `shopTileXSum` is the width before
  // the change, `tileXSum` the one after it. `staffRoomTileXSum` has the same name in both, but
  // holds the old size in the request and the new one in the reply.
  static constexpr int SHOP_BUY_EXPAND = 903;
  static constexpr int SHOP_BUY_COSTUME = 904;
  static constexpr int SHOP_BUY_ITEMS = 905;
  static constexpr int SHOP_BUY_GIFT_PACKAGE = 906;
  static constexpr int SHOP_OPEN_GIFT_PACKAGE = 907;
  static constexpr int SHOP_OPEN_GAME_PACKAGE = 908;
  static constexpr int SHOP_REFRESH_MYSTIC_SHOP = 909;
  static constexpr int SHOP_BUY_MYSTIC_ITEM = 910;
  static constexpr int SHOP_CALL_MYSTIC_SHOP = 911;
  static constexpr int SHOP_VENDING_SELL = 912;
  static constexpr int SHOP_ROLL_FURNITURE = 913;

  // ---- storage
  static constexpr int STORAGE_UPDATE_FURNITURES = 1000;
  static constexpr int STORAGE_DROP_ITEM = 1001;
  static constexpr int STORAGE_SELL_STORAGECOSTUME = 1002;
  static constexpr int STORAGE_SELL_STORAGEFURNITURE = 1003;
  static constexpr int STORAGE_USE_POTION = 1004;
  static constexpr int STORAGE_EXPAND_ITEM_STORAGE = 1005;
  static constexpr int STORAGE_EXPAND_STAFF_STORAGE = 1006;
  static constexpr int STORAGE_EXPAND_FURNITURE_STORAGE = 1007;
  static constexpr int STORAGE_GET_ITEMS = 1008;
  static constexpr int STORAGE_USE_ITEM = 1009;
  static constexpr int STORAGE_USE_EXP_BOOK = 1010;
  static constexpr int STORAGE_EXCHANGE_STAFF = 1011;
  static constexpr int STORAGE_GET_REWARD = 1012;
  static constexpr int STORAGE_EXPAND_MARKET_STORAGE = 1013;

  // ---- pushes, which the server sends without a request
  static constexpr int PUSH_OFFLINE = 1100;
  static constexpr int PUSH_SERVER_BROADCAST = 1101;
  static constexpr int PUSH_DISCONNECTED = 1102;
  // The class of this push adds no fields, so the push itself doesn't say how many crystals were
  // added.
  static constexpr int PUSH_GET_TAPJOY_CURRENCY = 1103;
  // The constructor of `ServerErrorResponse` sets `code` to `SUCCESS`. Code that looks only at
  // `code` would miss the error; the message number tells it.
  static constexpr int PUSH_SERVER_ERROR = 1104;
  static constexpr int PUSH_DIALOG = 1105;
  // Has the same fields as 1101, `notice` and `cycleTime`. The separate number lets the game tell
  // these lines apart, which it needs because players can switch them off.
  static constexpr int PUSH_SERVER_BROADCAST_FIREWORKS = 1106;
  // The push carries the whole `ServerDefBean` of the new server, not just an id. `targetServer`
  // has no initial object, so the sender has to set it.
  static constexpr int PUSH_SERVER_MOVE_TO_TARGET_SERVER = 1107;

  // ---- operators
  static constexpr int GM_CREATE_REDEEM_CODE = 1200;
  static constexpr int GM_BROADCAST = 1201;
  static constexpr int GM_SEARCH_USERS = 1202;
  static constexpr int GM_SEND_MAILS = 1203;
  static constexpr int GM_KICK_ALL_PLAYERS = 1204;
  static constexpr int GM_MAINTAIN_SERVER = 1205;
  static constexpr int GM_DOWNLOAD_USER_DATA = 1206;
  static constexpr int GM_UPDATE_RES = 1207;
  static constexpr int GM_BLOCK_USER = 1208;
  static constexpr int GM_KICK_USER = 1209;
  static constexpr int GM_ADD_REDEEM_LINK = 1211;
  static constexpr int GM_GET_REDEEM_LINK = 1212;
  static constexpr int GM_GET_ACTIVITY_LOG = 1213;
  static constexpr int GM_REWRITE_USER_DATA = 1214;
  static constexpr int GM_SEND_SYS_MAILS = 1215;
  static constexpr int GM_GET_ANALYSE_DATA = 1216;
  static constexpr int GM_SEND_UPDATE_INFO = 1218;
  static constexpr int GM_BIND_ACCOUNT = 1219;
  static constexpr int GM_REFRESH_DAILY_EVENT = 1220;
  static constexpr int GM_CONSILE_CMD = 1221;

  // ---- training, second version
  static constexpr int DT_STAFF_WAKEUP = 5000;
  // Separate from `STAFF_TRAIN`, which is 805. Both constants exist side by side, so code for one
  // number doesn't cover the other.
  static constexpr int DT_STAFF_TRAIN = 5001;
  static constexpr int DT_STAFF_ADD_QUALITY = 5002;
};

}  // namespace game
