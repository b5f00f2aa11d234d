// Limits and waits of the game's rules, and its switches. Times are in milliseconds unless it says frames.
#pragma once
#include <array>
#include <cstdint>
#include <string>

#include "common/tool.h"
#include "defs/numbers/item_types.h"
#include "defs/numbers/kinds.h"
#include "defs/numbers/monitors.h"

namespace game::Statics {

// ---- the server
inline int SERVER_TIMEZONE = 0;  // hours
inline int LOGIC_SERVER_PORT = 6000, INTERNAL_SERVER_PORT = 6001, HTTP_SERVER_PORT = 6002, LOGIN_SERVER_PORT = 6010;
inline int DEVELOPER_USER_ID = 3;  // keeps the town's own stall
inline constexpr int TIMEOUT_INTEVAL = 900'000, BACKGROUND_LIMIT_TIME = 1'800'000, MESSAGE_TIMEOUT = 60'000;

// ---- what it says at every login
inline int START_USER_ID = 100'000;
inline bool ENABLE_ADS = true;
inline int MIN_SHOW_ADS_VIP_EXP = 1'000'000;
inline double EXP_MULTI_RATE = 1;
inline bool ENABLE_CHANGENAME = true, ENABLE_DELUSER = false;
inline bool ENABLE_ERWEIMA = false;  // the square code on shared pictures

// ---- time
inline constexpr int64_t TIME_A_YEAR = 31'536'000'000;
inline constexpr int FPS = 32, INTEVAL = 31;  // the rules' own second; the screen has one frame less
inline constexpr int TIP_DELAY_TIME = 300;
inline int MIN_ALARM_INTEVAL = 3'600'000;  // the device calls the player back no sooner
inline int64_t LAST_ASSISTANT_ADVERTISE_TIME = 0;

// ---- the grid
inline constexpr int MAP_SIZE = 25, STAFFROOM_SIZE = 14, FAMILYROOM_SIZE = 25;  // tiles along a side
inline constexpr int TILE_WIDTH = 120, TILE_HEIGHT = 60, TILE_HW = TILE_WIDTH / 2, TILE_HH = TILE_HEIGHT / 2;
inline constexpr float DEFAULT_INVISIBLE_ALPHA = 0.2f;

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
inline constexpr int UNLOCK_FAMILY_LEVEL = 15, JOIN_FAMILY_LEVEL = 20, CREATE_FAMILY_LEVEL = 30;
inline constexpr int MAX_PROMO_CODE_LEVEL = 20;
inline constexpr int CURR_AVAILABLE_LEVEL_REWAWRD = 5;  // levels with a reward of their own

// ---- guests
inline constexpr int customerPatient = 1280, customerEatingTime = 960, customerAngerTime = 320,
                     EMO_TIME = 96;  // frames
inline constexpr int FEVER_MAX = 500, PARTY_TIME = 960;
inline constexpr int MAX_MINUTE_SELL_DISH = 500;
inline constexpr int MAX_DAILY_CLICK_COINS = 10'000, MAX_DAILY_CLICK_GP = 500, MAX_DAILY_CLICK_EXP = 1000,
                     MAX_DAILY_CLICK_FRIENDSHIP = 300;
inline constexpr int MAX_SEND_SP_CUSTOMER_GIFT_TIME_PER_DAY = 110;
inline constexpr std::array<int, 5> spCustomerUnlockPriceCoins = {10'000, 50'000, 200'000, 0, 0};
inline constexpr std::array<int, 5> spCustomerUnlockPriceCrystals = {0, 0, 0, 240, 450};
inline int QUESTION_GOOD_REWAD_INTEVAL = 600'000, QUESTION_GOOD_REWARD_PACKAGE = 82;

// ---- the kitchen
inline constexpr int MAX_MENU_STAR = 10, MAX_AUXI_MATERIAL_SUM = 5;
inline constexpr float FOOD_STAFF_EXP_RATE = 0.75f;
inline constexpr bool FORCE_REMOVE_DUPLICATE_DISHED = false;

// ---- girls
inline constexpr int STAFF_MAX_LEVEL = 110;
inline constexpr int ENERGY_BACKUP_PER_REST_SECOND = 45, ENERGY_BACKUP_PER_SECOND = 60;
inline constexpr int TOUCH_HEAD_CD1 = 3'600'000, TOUCH_HEAD_CD2 = 180'000;
inline constexpr int QTE_DAI_INTEVAL = 192, QTE_GIFT_INTEVAL = 384, QTE_DRESS_INTEVAL = 960;  // dai: daydreaming
inline constexpr std::array<int, 5> UPGRADE_STAR = {1, 2, 5, 20, 9'999'999};
inline constexpr std::array<int, 5> UPGRADE_QUALITY = {10, 15, 20, 25, 9'999'999};
inline constexpr int UPGRADE_SPECIAL = 20;
inline constexpr int SKILL_UNLOCK_ATTR = 200, STAFF_SKILL_MAX_LEVEL = 5, STAFF_SKILL_GROUP_NORMAL = 1;
inline constexpr int STAFF_SKILL_CHANGE_WORK_CD = 60'000, MAX_DAILY_SKILL_FRIENDSHIP_SUM = 100;
inline constexpr int MAX_DAILY_ROLL_CARD_TIME = 10, MAX_FENGNA_TIME = 50;

// ---- borrowed girls
inline constexpr int64_t BORROW_SAME_STAFF_REFRESH_TIME = 14'400'000;  // until a girl can be lent again
inline constexpr int64_t BORROW_STAFF_REFRESH_TIME = 79'200'000;       // until the same friend can be asked again
inline constexpr int64_t BORROW_STAFF_REMAIN_TIME = 86'400'000;        // that she stays
inline constexpr int64_t BORROWED_WAITER_WORK_TIME = 3'600'000;
inline constexpr int MAX_BORROWED_WAITER = 3, BASE_BORROW_TIME = 10, BASE_REQUEST_WORK_TIME = 4;

// ---- friends
inline constexpr int FOLLOW_LIMIT = 100;
inline constexpr int MAX_DAILY_RATE_TIME = 20;
inline constexpr int MAX_DAILY_PK_TIME = 5;  // duels
inline constexpr int MAX_SEND_WISH_SUM = 8, MAX_SEND_FRIEND_GIFT_SUM = 8, GIFT_WEIGHT = 5;
inline constexpr std::array<int, 5> giftlevel = {100, 200, 500, 1000, 5000}, giftId = {35, 36, 37, 38, 39};
inline constexpr int HELP_WITH_RESEARCH_AP_COST = 100;
inline constexpr int MAX_GRAB_CRYSTALS_SUM = 20, MAX_GRAB_GASHAPON_SUM = 5;

// ---- take-out and exploring
inline constexpr int TAKEOUT_ORDER_MAX_SUM = 6, MAX_DAILY_FREE_ORDERS = 10;
inline constexpr int TAKEOUT_AVAILABLE_TIME = 72'000'000, TAKEOUT_REFRESH_INTEVAL = 14'400'000;
inline constexpr int TAKEOUT_HELP_MAX = 20, MAX_DAILY_HELP_TAKEOUT_TIME = 20, MAX_DAILY_REQUEST_FILL_TAKEOUT_TIME = 5;
inline constexpr float TAKEOUT_CRYSTALS_FILL_SCALE_MATERIAL = 200, TAKEOUT_CRYSTALS_FILL_SCALE_DISH = 40;
inline constexpr int EXPLORE_MAP_SUM = 2;

// ---- market and shops
inline constexpr int MAX_GOODS_PUBLISH_SUM = 10, BASE_MARKET_STORAGE_SIZE = 10, MARKET_DEFAULT_LENGTH = 5;
inline constexpr std::array<int, 4> marketMaterialSum = {1, 2, 5, 10}, marketDishSum = {100, 200, 500, 1000};
inline constexpr int REFRESH_MARKET_TIME = 14'400'000, MAX_PRICE_MULTI_TIMES = 5, SELL_TO_MINE_PKG = 2;
inline constexpr int REFRESH_MYSTICSHOP_PRICE = 20, REFRESH_FAMILYSHOP_PRICE = 20, REFRESH_STAFFSHOP_PRICE = 200;
inline constexpr int MYSTICSHOP_REMAIN_TIME = 600'000, REFRESH_MYSTICSHOP_INTEVAL = 14'400'000;
inline constexpr int MAX_VIDEO_REWARD_TIME = 20, LOTTERY_MAX_VALUE = 10'000;
inline bool LOTTERY_PERMISSION = false;

// ---- families
inline constexpr int CREATE_FAMILY_PRICE = 1000, MAX_FAMILY_SIZE = 20, MAX_DAILY_ACCEPT_FAMILY_TIME = 10;
inline constexpr int MAX_DAILY_DONATE_COINS_TIME = 1, MAX_DAILY_DONATE_COINS_NUM = 5000;
inline constexpr int MAX_DAILY_DONATE_CRYSTALS_TIME = 1, MAX_DAILY_DONATE_CRYSTALS_NUM = 20;
inline constexpr int MAX_DAILY_DONATE_BIG_CRYSTALS_TIME = 10, MAX_DAILY_DONATE_CRYSTALS_NUM1 = 100;
inline constexpr int FAMILY_DONATE_SHOP_REFRESH_INTEVAL = 14'400'000, FACILITY_MAX_VALUE = 10;
inline constexpr int MAX_HONGBAO_CRYSTAL_SUM = 1000, MIN_PER_HONGBAO_CRYSTAL_SUM = 2;  // hongbao: a red packet

// ---- switches
inline bool highQuality = true, antiAlias = true, useBuffer = false, ENABLE_LAYER2D = true;
inline bool showPublicChat = true, showPrivateChat = true, showFamilyChat = true;
inline bool openDynamicUpdae = true, MANAGER_CREATED = true;
inline bool DEBUG_INFO = false, DEBUG_ON = false, DEBUG_FURNITURE_ON = false, DEBUG_FURNITURE_AREA_ON = false,
            DEBUG_CUSTOMER_ON = false, DEBUG_STAFF_ON = false, DEBUG_TILE_ON = false, DEBUG_FLOOR_ON = false,
            SHOW_DEBUG_VALUES = false;
inline std::string staffBodyPath = "第10版mode(未合图)", customerBodyPath = staffBodyPath;

}  // namespace game::Statics
