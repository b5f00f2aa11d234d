// Only for scripts of patches. The game itself doesn't use these numbers, so changing one has no effect. Those that it
// does use are in the tables, in defs/rules/ and in the other lists of this folder. Times are in milliseconds, unless
// marked as frames.
#pragma once
#include <array>
#include <string>

#include "defs/rules/cooking.h"
#include "defs/rules/service.h"

namespace game::Statics {

// ---- the server
inline int LOGIC_SERVER_PORT = 6000, INTERNAL_SERVER_PORT = 6001, HTTP_SERVER_PORT = 6002, LOGIN_SERVER_PORT = 6010;
// In minutes: 15, 30 and 1.
inline constexpr int TIMEOUT_INTEVAL = 900'000, BACKGROUND_LIMIT_TIME = 1'800'000, MESSAGE_TIMEOUT = 60'000;

// ---- time
inline constexpr int64_t TIME_A_YEAR = 31'536'000'000;
// Dividing a number of frames by FPS gives seconds: customerPatient, 1280 frames, is 40 seconds,
// and customerAngerTime, 320 frames, is 10. TIP_DELAY_TIME isn't in frames but in milliseconds, so
// it is 0.3 seconds.
inline constexpr int FPS = 32, TIP_DELAY_TIME = 300;  // frames in a second of the rules; the screen shows one less
inline int64_t LAST_ASSISTANT_ADVERTISE_TIME = 0;

// ---- the grid
inline constexpr int MAP_SIZE = 25, STAFFROOM_SIZE = 14, FAMILYROOM_SIZE = 25;  // tiles along a side
// The halves, 60 and 30, follow from the full sizes. Both sizes should stay even, because
// whole-number division drops the remainder: a height of 61 would still give a half of 30, and two
// halves would no longer make a tile.
inline constexpr int TILE_WIDTH = 120, TILE_HEIGHT = 60, TILE_HW = TILE_WIDTH / 2, TILE_HH = TILE_HEIGHT / 2;
inline constexpr float DEFAULT_INVISIBLE_ALPHA = 0.2f;
// The range is the same as that of Facing in defs/numbers/facings.h, but the meanings differ: 1 is
// left here and upperLeft there. Don't pass one for the other.
inline constexpr int DIR_DOWN = 0, DIR_LEFT = 1, DIR_UP = 2, DIR_RIGHT = 3;

// ---- a new restaurant
inline constexpr int INIT_COINS = 150'000;
inline constexpr int RESTAURANT_INIT_FLOOR_ID = 1, RESTAURANT_INIT_WALL_ID = 1;
inline constexpr int STAFFROOM_INIT_FLOOR_ID = 3, STAFFROOM_INIT_WALL_ID = 1;
inline constexpr int STORAGE_DEFAULT_LENGTH = 500, CATEGORY_DEFAULT_MAX = 50;

// ---- levels that open something
inline constexpr int UNLOCK_RATE_LEVEL = 0, UNLOCK_PK_LEVEL = 0, UNLOCK_TAKEOUT_ORDER_LEVEL = 0,
                     UNLOCK_MARKET_LEVEL = 0, UNLOCK_MELTING_LEVEL = 0;
inline constexpr int UNLOCK_CHAT = 10, ENABLE_PRIVATE_CHAT_LEVEL = 10, SMELT_LEVEL = 10;
inline constexpr int UNLOCK_SEND_FLOWER_LEVEL = 10, SEND_FREE_FLOWER_LEVEL = 10, SEND_PAID_FLOWER_LEVEL = 25;
inline constexpr int UNLOCK_WISH_LEVEL = 12, UNLOCK_TRAIN_STAFF_LEVEL = 16, UNLOCK_ADVERTISE_LEVEL = 25;
// Three separate thresholds that have to keep this order: families open at 15, joining one takes
// 20, and founding one takes 30.
inline constexpr int UNLOCK_FAMILY_LEVEL = 15, JOIN_FAMILY_LEVEL = 20, CREATE_FAMILY_LEVEL = 30;
// An upper bound, unlike the other levels in this group, which are minimums.
inline constexpr int MAX_PROMO_CODE_LEVEL = 20;

// ---- guests
// In frames.
inline constexpr int customerPatient = 1280, customerEatingTime = 960, customerAngerTime = 320, EMO_TIME = 96;
// FEVER_MAX takes its value from kFullFever in the rules, so scripts see a change there without an
// edit here.
inline constexpr int FEVER_MAX = kFullFever, PARTY_TIME = 960;
inline constexpr int MAX_MINUTE_SELL_DISH = 500, MAX_DAILY_CLICK_FRIENDSHIP = 300;
inline constexpr int MAX_SEND_SP_CUSTOMER_GIFT_TIME_PER_DAY = 110;
// Read this together with the crystal prices on the next line, at the same index. Exactly one of
// the two is above 0: index 1 costs 50,000 coins and no crystals, index 3 no coins and 240
// crystals. A new entry needs a place in both lists.
inline constexpr std::array<int, 5> spCustomerUnlockPriceCoins = {10'000, 50'000, 200'000, 0, 0};
inline constexpr std::array<int, 5> spCustomerUnlockPriceCrystals = {0, 0, 0, 240, 450};
// These two aren't constants, so a script can assign to them while the program runs. The interval
// is ten minutes.
inline int QUESTION_GOOD_REWAD_INTEVAL = 600'000, QUESTION_GOOD_REWARD_PACKAGE = 82;
inline constexpr int REFRESH_SPCOSTUMER_TYPE_CRYSTALS = 1, REFRESH_SPCOSTUMER_TYPE_DEFAULT = 2;

// ---- the kitchen
inline constexpr int MAX_MENU_STAR = 10, MAX_AUXI_MATERIAL_SUM = 5;
inline constexpr float FOOD_STAFF_EXP_RATE = 0.75f;
inline constexpr bool FORCE_REMOVE_DUPLICATE_DISHED = false;
// defs/numbers/kinds.h defines these names too, in the same namespace, as it does with many others
// here. One source file can't include both headers, since that would define a name twice, and both
// definitions have to stay identical.
inline constexpr int MENU_TYPE_1 = 1, MENU_TYPE_2 = 2, MENU_TYPE_3 = 3, MENU_TYPE_4 = 4, MENU_TYPE_5 = 5;

// ---- girls
inline constexpr int STAFF_MAX_LEVEL = 110;
inline constexpr int ENERGY_BACKUP_PER_REST_SECOND = 45, ENERGY_BACKUP_PER_SECOND = 60;
// One hour and three minutes.
inline constexpr int TOUCH_HEAD_CD1 = 3'600'000, TOUCH_HEAD_CD2 = 180'000;
inline constexpr int HANDLE_MOTOU = 0, HANDLE_SHOUDAO = 1;  // a pat on the head, a chop with the hand
inline constexpr int QTE_DAI_INTEVAL = 192, QTE_GIFT_INTEVAL = 384, QTE_DRESS_INTEVAL = 960;  // dai: daydreaming
inline constexpr std::array<int, 5> UPGRADE_STAR = {1, 2, 5, 20, 9'999'999};
// Like UPGRADE_STAR, this has the indexes 0 to 4, and operator[] doesn't check them. An index of 5
// would read past the end.
inline constexpr std::array<int, 5> UPGRADE_QUALITY = {10, 15, 20, 25, 9'999'999};
inline constexpr int UPGRADE_SPECIAL = 20;
inline constexpr int STAFF_ID_KUMA = 86, STAFF_ID_XIONGJI = 87, STAFF_ID_LENG = 88, STAFF_ID_89 = 89,
                     ID_STAFF_LALA = 95, ID_STAFF_100 = 100;

// ---- the girls' skills
inline constexpr int SKILL_UNLOCK_ATTR = 200, STAFF_SKILL_MAX_LEVEL = 5, STAFF_SKILL_GROUP_NORMAL = 1;
inline constexpr int STAFF_SKILL_CHANGE_WORK_CD = 60'000, MAX_DAILY_SKILL_FRIENDSHIP_SUM = 100;
inline constexpr int SKILL_RARE_NORMAL = 1, SKILL_RARE_AWAKEN = 2;
inline constexpr int SKILL_PROFESSION_COOK = 1, SKILL_PROFESSION_WAITER = 2, SKILL_PROFESSION_PROMOTER = 3;
// Types 10 to 20 have only their number as a name. Cook, speed and charm come in this order here,
// but ARTICLE_EFFECT_ADD_ has charm before speed, so a type can't be turned into an effect by
// adding a fixed number.
inline constexpr int STAFF_SKILL_TYPE_COOK_UP = 1, STAFF_SKILL_TYPE_SPEED_UP = 2, STAFF_SKILL_TYPE_CHARM_UP = 3,
                     STAFF_SKILL_TYPE_DISH_NUM_UP = 4, STAFF_SKILL_TYPE_COOK_START = 5, STAFF_SKILL_TYPE_COOKING = 6,
                     STAFF_SKILL_TYPE_CD = 7, STAFF_SKILL_TYPE_PROBABILITY = 8,
                     STAFF_SKILL_TYPE_PROBABILITY_ON_MOVE = 9, STAFF_SKILL_TYPE_10 = 10, STAFF_SKILL_TYPE_11 = 11,
                     STAFF_SKILL_TYPE_12 = 12, STAFF_SKILL_TYPE_13 = 13, STAFF_SKILL_TYPE_14 = 14,
                     STAFF_SKILL_TYPE_15 = 15, STAFF_SKILL_TYPE_16 = 16, STAFF_SKILL_TYPE_17 = 17,
                     STAFF_SKILL_TYPE_18 = 18, STAFF_SKILL_TYPE_19 = 19, STAFF_SKILL_TYPE_20 = 20;
// These are texts, so they compare letter by letter: "12" comes before "6". Convert them before
// comparing them as numbers.
inline const std::string SKILL_POST_1 = "1", SKILL_POST_6 = "6", SKILL_POST_12 = "12";

// ---- recruitment; fengna is an offering at the shrine
inline constexpr int MAX_DAILY_ROLL_CARD_TIME = 10, MAX_FENGNA_TIME = 50;
// The numbers run from 4 to 15 without a gap, so a new type can't be put between two others
// without renumbering.
inline constexpr int RECRUIT_TYPE_SENIOR_1 = 4, RECRUIT_TYPE_SENIOR_11 = 5, RECRUIT_TYPE_FRIENDSHIP_1 = 6,
                     RECRUIT_TYPE_COIN_CARD = 7, RECRUIT_TYPE_CRYSTALS_CARD = 8, RECRUIT_TYPE_SENIOR_CARD = 9,
                     RECRUIT_TYPE_COIN_FREE = 10, RECRUIT_TYPE_CRYSTALS_FREE = 11, RECRUIT_TYPE_FRIENDSHIP_SENIOR = 12,
                     RECRUIT_TYPE_FENGNA = 13, RECRUIT_TYPE_MONTHCARD_FRIENDS = 14, RECRUIT_TYPE_MONTHCARD_OWN = 15;

// ---- friends
inline constexpr int FOLLOW_LIMIT = 100, MAX_DAILY_RATE_TIME = 20;
inline constexpr int MAX_BORROWED_WAITER = 3, BASE_BORROW_TIME = 10, BASE_REQUEST_WORK_TIME = 4;
inline constexpr int MAX_SEND_WISH_SUM = 8, GIFT_WEIGHT = 5;
// A level and its id share an index: 500 is at index 2, and so is id 37. One declaration gives
// both lists the same type, so their lengths can't differ.
inline constexpr std::array<int, 5> giftlevel = {100, 200, 500, 1000, 5000}, giftId = {35, 36, 37, 38, 39};
inline constexpr int HELP_WITH_RESEARCH_AP_COST = 100;
inline constexpr int DEVICE_ANDROID = 0, DEVICE_IOS = 1, DEVICE_WEBGL = 2, DEVICE_DESKTOP = 3;
inline constexpr int GENDER_MALE = 0, GENDER_FEMALE = 1, GENDER_BOTH = 2;

// ---- take-out and exploring
inline constexpr int MAX_DAILY_FREE_ORDERS = 10, EXPLORE_MAP_SUM = 2;
// 20 hours and 4 hours, so five refresh intervals fit into the time for which an order is
// available.
inline constexpr int TAKEOUT_AVAILABLE_TIME = 72'000'000, TAKEOUT_REFRESH_INTEVAL = 14'400'000;
inline constexpr int MAX_DAILY_HELP_TAKEOUT_TIME = 20, MAX_DAILY_REQUEST_FILL_TAKEOUT_TIME = 5;
// The type is float although the values are whole, so that dividing by them keeps the fraction:
// 100 / 200 gives 0.5, where whole numbers would give 0.
inline constexpr float TAKEOUT_CRYSTALS_FILL_SCALE_MATERIAL = 200, TAKEOUT_CRYSTALS_FILL_SCALE_DISH = 40;

// ---- market and shops
inline constexpr int MAX_GOODS_PUBLISH_SUM = 10, BASE_MARKET_STORAGE_SIZE = 10, MARKET_DEFAULT_LENGTH = 5;
// At each index the amount of dishes is a hundred times that of materials: index 2 has 5 and 500.
inline constexpr std::array<int, 4> marketMaterialSum = {1, 2, 5, 10}, marketDishSum = {100, 200, 500, 1000};
inline constexpr int MAX_PRICE_MULTI_TIMES = 5, SELL_TO_MINE_PKG = 2;
inline constexpr int REFRESH_MYSTICSHOP_PRICE = 20, REFRESH_FAMILYSHOP_PRICE = 20, REFRESH_STAFFSHOP_PRICE = 200;
// Ten minutes and four hours.
inline constexpr int MYSTICSHOP_REMAIN_TIME = 600'000, REFRESH_MYSTICSHOP_INTEVAL = 14'400'000;
inline constexpr int MAX_VIDEO_REWARD_TIME = 20, LOTTERY_MAX_VALUE = 10'000;
// A variable that scripts can switch. Being inline, it is one object for the whole program, so
// every source file sees the change.
inline bool LOTTERY_PERMISSION = false;

// ---- families
inline constexpr int CREATE_FAMILY_PRICE = 1000;  // the real price is `PellixStatic::FAMILY_CREATEPRICE`
inline constexpr int MAX_FAMILY_SIZE = 20, FACILITY_MAX_VALUE = 10;
inline constexpr int MAX_DAILY_DONATE_COINS_TIME = 1, MAX_DAILY_DONATE_COINS_NUM = 5000;
inline constexpr int MAX_DAILY_DONATE_CRYSTALS_TIME = 1, MAX_DAILY_DONATE_CRYSTALS_NUM = 20;
// NUM1 belongs to the big donation declared on this line, not to the small one above. Ten
// donations of 100 make 1000 crystals a day, against a single one of 20.
inline constexpr int MAX_DAILY_DONATE_BIG_CRYSTALS_TIME = 10, MAX_DAILY_DONATE_CRYSTALS_NUM1 = 100;
inline constexpr int FAMILY_DONATE_SHOP_REFRESH_INTEVAL = 14'400'000;
// With at least 2 crystals in each share, a packet of 1000 can be split into no more than 500
// shares.
inline constexpr int MAX_HONGBAO_CRYSTAL_SUM = 1000, MIN_PER_HONGBAO_CRYSTAL_SUM = 2;  // hongbao: a red packet

// ---- goals and articles
inline constexpr int TASK_STATUS_NOT_FINISH = 0, TASK_STATUS_FINISHED = 1, TASK_STATUS_REWARDED = 2;
// There is no name for 4. Cook, charm and speed are 5, 6 and 7, an order that differs from the
// skill types above.
inline constexpr int ARTICLE_EFFECT_ADD_EXP = 1, ARTICLE_EFFECT_ADD_ENERGY = 2, ARTICLE_EFFECT_ADD_ENERGY_ALLSTAFF = 3,
                     ARTICLE_EFFECT_ADD_COOK = 5, ARTICLE_EFFECT_ADD_CHARM = 6, ARTICLE_EFFECT_ADD_SPEED = 7,
                     ARTICLE_EFFECT_ADD_ALL_ATTR = 8;
inline constexpr int FORTUNE_CAT_CHECKIN = 3, FORTUNE_CAT_REFRESH = 4;
inline constexpr int ID_DECO_FIGURE_CABINET = 125;
inline const std::string ONE_TIME_REC_COMBINE = "combine";

// ---- screens
inline constexpr int SETTING_EXTRA = 0, SETTING_ABOUT_US = 1, SETTING_RATE_US = 2, SETTING_FACEBOOK = 3,
                     SETTING_TIEBA = 4, SETTING_QUN = 5, SETTING_REDEEM = 6, SETTING_FEEDBACK = 7,
                     SETTING_EXTRA_SIMPLE = 8;  // tieba: forum; qun: chat group
// Has one entry for each SETTING_ number, in the same order: SETTING_FACEBOOK is 3, and index 3
// holds 20. Entries 0 and 8 are both 9, so an id doesn't always lead back to one setting. A new
// setting needs an entry at its own index.
inline constexpr std::array<int, 9> SETTING_IDS = {9, 19, 21, 20, 10, 11, 12, 13, 9};
inline constexpr int STORAGE_LIST_RESTAURANT = 0, STORAGE_LIST_STAFFROOM = 1, STORAGE_LIST_DECORATE = 2,
                     STORAGE_LIST_Vending = 3, STORAGE_LIST_THEME = 4, STORAGE_LIST_ITEM = 5;
// SHOP_LIST_NEW takes 0, so the first four tabs of the storage are one higher here: Vending is 3
// there and 4 here. After that the lists part, since 4 is the theme tab in the storage and 5 is
// the expansion tab here.
inline constexpr int SHOP_LIST_NEW = 0, SHOP_LIST_RESTAURANT = 1, SHOP_LIST_STAFFROOM = 2, SHOP_LIST_DECORATE = 3,
                     SHOP_LIST_Vending = 4, SHOP_LIST_EXPAND = 5, SHOP_LIST_PROPS = 6;
inline constexpr int SCHEME_CUSTOMER = 0, SCHEME_STAFF = 1, SCHEME_CLOTHES = 2, SCHEME_HEADWEAR = 3,
                     SCHEME_FACEWEAR = 4, SCHEME_SP_CUSTOMER = 5, SCHEME_SPECIAL_AVATAR = 6, SCHEME_SPECIAL_PEOPLE = 7,
                     SCHEME_MANAGER_HAIR = 8, SCHEME_MANAGER_FACE = 9, SCHEME_MANAGER_DRESS = 10, SCHEME_PROP = 11;

// ---- rankings
inline constexpr int RANK_FLOWER_GLOBAL = 0, RANK_FLOWER_WEEK = 1, RANK_FLOWER_FRIENDS = 2;
// Each ranking has three numbers in a row: global, week, friends. A number divided by 3 gives the
// ranking, and the remainder gives the scope: 5 / 3 is 1 with remainder 2, the friends' list for
// rates.
inline constexpr int RANK_RATE_GLOBAL = 3, RANK_RATE_WEEK = 4, RANK_RATE_FRIENDS = 5;
inline constexpr int RANK_ACTIVITY_GLOBAL = 6, RANK_ACTIVITY_WEEK = 7, RANK_ACTIVITY_FRIENDS = 8;
inline constexpr int RANK_SCORE_GLOBAL = 9, RANK_SCORE_WEEK = 10, RANK_SCORE_FRIENDS = 11;
inline constexpr int RTYPE_FLOWER = 0, RTYPE_RATE = 1, RTYPE_SOCIAL = 2, RTYPE_CAFE = 3;

// ---- switches
inline bool highQuality = true, antiAlias = true, useBuffer = false, ENABLE_LAYER2D = true;
inline bool showPublicChat = true, showPrivateChat = true, showFamilyChat = true;
inline bool openDynamicUpdae = true, MANAGER_CREATED = true;
// These can be switched while the program runs, as they are variables and not constants.
inline bool DEBUG_INFO = false, DEBUG_ON = false, DEBUG_FURNITURE_ON = false, DEBUG_FURNITURE_AREA_ON = false,
            DEBUG_CUSTOMER_ON = false, DEBUG_STAFF_ON = false, DEBUG_TILE_ON = false, DEBUG_FLOOR_ON = false,
            SHOW_DEBUG_VALUES = false;
// customerBodyPath copies the text once, when it is initialised, so staffBodyPath has to be
// declared first. Assigning a new path to staffBodyPath later doesn't change customerBodyPath; a
// script has to set both.
inline std::string staffBodyPath = "第10版mode(未合图)", customerBodyPath = staffBodyPath;

}  // namespace game::Statics

namespace game::PellixStatic {

// Favour from one heart to the next.
inline constexpr std::array<float, 5> FAVOR_LEVEL_HEART = {50, 200, 500, 850, 1400};
// One day and four hours. Either would fit into an int, but 25 days in milliseconds would not, so
// int64_t keeps calculations with them from overflowing.
inline constexpr int64_t BORROW_STAFF_REQUEST = 86'400'000, BORROW_STAFF_WORK = 14'400'000;
inline constexpr int WORK_POSITION_LIMIT = 1, WORK_TIMES = 10, HELPFRIEND_ADJUST = 10;
// Not a constant, so a script can raise or lower it.
inline int Max_SpCount = 5;  // special guests
inline constexpr int VIP_PRICE_2_EXP = 10;

// ---- articles
inline constexpr int TYPE_TEMPEL = 63, ID_10_TEMPEL = kHourglass;
// ID_CARD_RENAME follows kRenameCard, while ID_RECURIT is a number of its own that has to be
// changed here.
inline constexpr int ID_RECURIT = 44, ID_CARD_RENAME = kRenameCard;
inline constexpr int TYPE_OTHER = 999, ID_OTHER_INVITREWARD = 0;

}  // namespace game::PellixStatic
