// Numbers that only name something: a tab, a kind, a direction, a row that rules know.
#pragma once
#include <array>
#include <string>

namespace game::Statics {

// ---- screens
inline constexpr int SETTING_EXTRA = 0, SETTING_ABOUT_US = 1, SETTING_RATE_US = 2, SETTING_FACEBOOK = 3,
                     SETTING_TIEBA = 4, SETTING_QUN = 5, SETTING_REDEEM = 6, SETTING_FEEDBACK = 7,
                     SETTING_EXTRA_SIMPLE = 8;  // tieba: forum; qun: chat group
// The SETTING_ numbers are the indexes of this list, so its order and length depend on them:
// SETTING_ABOUT_US is 1 and finds 19, SETTING_QUN is 5 and finds 11. Both SETTING_EXTRA and
// SETTING_EXTRA_SIMPLE find 9, so searching for 9 from the front always ends at SETTING_EXTRA.
inline constexpr std::array<int, 9> SETTING_IDS = {9, 19, 21, 20, 10, 11, 12, 13, 9};
inline constexpr int STORAGE_LIST_RESTAURANT = 0, STORAGE_LIST_STAFFROOM = 1, STORAGE_LIST_DECORATE = 2,
                     STORAGE_LIST_Vending = 3, STORAGE_LIST_THEME = 4, STORAGE_LIST_ITEM = 5;
// Not interchangeable with STORAGE_LIST_: 1 is the restaurant tab here, but the staff room tab
// there.
inline constexpr int SHOP_LIST_NEW = 0, SHOP_LIST_RESTAURANT = 1, SHOP_LIST_STAFFROOM = 2, SHOP_LIST_DECORATE = 3,
                     SHOP_LIST_Vending = 4, SHOP_LIST_EXPAND = 5, SHOP_LIST_PROPS = 6;
// These names and values also stand in defs/numbers/for_scripts.h. Change both places together,
// and don't include both headers in one source file, as the second definition of a name is an
// error.
inline constexpr int MENU_TYPE_1 = 1, MENU_TYPE_2 = 2, MENU_TYPE_3 = 3, MENU_TYPE_4 = 4, MENU_TYPE_5 = 5;

// ---- rankings
inline constexpr int RANK_FLOWER_GLOBAL = 0, RANK_FLOWER_WEEK = 1, RANK_FLOWER_FRIENDS = 2;
inline constexpr int RANK_RATE_GLOBAL = 3, RANK_RATE_WEEK = 4, RANK_RATE_FRIENDS = 5;
// The pattern of the rankings is three times the kind plus the scope, where global is 0, week 1
// and friends 2. Activity is kind 2, so its week is 2 * 3 + 1 = 7. A new scope would shift the
// number of each later ranking.
inline constexpr int RANK_ACTIVITY_GLOBAL = 6, RANK_ACTIVITY_WEEK = 7, RANK_ACTIVITY_FRIENDS = 8;
inline constexpr int RANK_SCORE_GLOBAL = 9, RANK_SCORE_WEEK = 10, RANK_SCORE_FRIENDS = 11;
// Numbers a kind of ranking without its scope, so RTYPE_RATE, 1, isn't the same as
// RANK_FLOWER_WEEK, which is also 1.
inline constexpr int RTYPE_FLOWER = 0, RTYPE_RATE = 1, RTYPE_SOCIAL = 2, RTYPE_CAFE = 3;

// ---- people
inline constexpr int DEVICE_ANDROID = 0, DEVICE_IOS = 1, DEVICE_WEBGL = 2, DEVICE_DESKTOP = 3;
inline constexpr int GENDER_MALE = 0, GENDER_FEMALE = 1, GENDER_BOTH = 2;
// Starts at down and goes on to left, up and right, so the opposite direction is two steps away:
// (DIR_RIGHT + 2) % 4 is 1, DIR_LEFT.
inline constexpr int DIR_DOWN = 0, DIR_LEFT = 1, DIR_UP = 2, DIR_RIGHT = 3;
inline constexpr int HANDLE_MOTOU = 0, HANDLE_SHOUDAO = 1;  // a pat on the head, a chop with the hand
inline constexpr int SCHEME_CUSTOMER = 0, SCHEME_STAFF = 1, SCHEME_CLOTHES = 2, SCHEME_HEADWEAR = 3,
                     SCHEME_FACEWEAR = 4, SCHEME_SP_CUSTOMER = 5, SCHEME_SPECIAL_AVATAR = 6, SCHEME_SPECIAL_PEOPLE = 7,
                     SCHEME_MANAGER_HAIR = 8, SCHEME_MANAGER_FACE = 9, SCHEME_MANAGER_DRESS = 10, SCHEME_PROP = 11;
inline constexpr int REFRESH_SPCOSTUMER_TYPE_CRYSTALS = 1, REFRESH_SPCOSTUMER_TYPE_DEFAULT = 2;

// ---- recruitment; fengna is an offering at the shrine
inline constexpr int RECRUIT_TYPE_SENIOR_1 = 4, RECRUIT_TYPE_SENIOR_11 = 5, RECRUIT_TYPE_FRIENDSHIP_1 = 6,
                     RECRUIT_TYPE_COIN_CARD = 7, RECRUIT_TYPE_CRYSTALS_CARD = 8, RECRUIT_TYPE_SENIOR_CARD = 9,
                     RECRUIT_TYPE_COIN_FREE = 10, RECRUIT_TYPE_CRYSTALS_FREE = 11, RECRUIT_TYPE_FRIENDSHIP_SENIOR = 12,
                     RECRUIT_TYPE_FENGNA = 13, RECRUIT_TYPE_MONTHCARD_FRIENDS = 14, RECRUIT_TYPE_MONTHCARD_OWN = 15;

// ---- skills
inline constexpr int SKILL_RARE_NORMAL = 1, SKILL_RARE_AWAKEN = 2;
inline constexpr int SKILL_PROFESSION_COOK = 1, SKILL_PROFESSION_WAITER = 2, SKILL_PROFESSION_PROMOTER = 3;
// The numbers run from 1 to 20 without a gap, and the types from 10 on are named by number alone.
inline constexpr int STAFF_SKILL_TYPE_COOK_UP = 1, STAFF_SKILL_TYPE_SPEED_UP = 2, STAFF_SKILL_TYPE_CHARM_UP = 3,
                     STAFF_SKILL_TYPE_DISH_NUM_UP = 4, STAFF_SKILL_TYPE_COOK_START = 5, STAFF_SKILL_TYPE_COOKING = 6,
                     STAFF_SKILL_TYPE_CD = 7, STAFF_SKILL_TYPE_PROBABILITY = 8,
                     STAFF_SKILL_TYPE_PROBABILITY_ON_MOVE = 9, STAFF_SKILL_TYPE_10 = 10, STAFF_SKILL_TYPE_11 = 11,
                     STAFF_SKILL_TYPE_12 = 12, STAFF_SKILL_TYPE_13 = 13, STAFF_SKILL_TYPE_14 = 14,
                     STAFF_SKILL_TYPE_15 = 15, STAFF_SKILL_TYPE_16 = 16, STAFF_SKILL_TYPE_17 = 17,
                     STAFF_SKILL_TYPE_18 = 18, STAFF_SKILL_TYPE_19 = 19, STAFF_SKILL_TYPE_20 = 20;
// Kept as texts, so a number has to be converted before it can be compared with them.
inline const std::string SKILL_POST_1 = "1", SKILL_POST_6 = "6", SKILL_POST_12 = "12";

// ---- goals and articles
inline constexpr int TASK_STATUS_NOT_FINISH = 0, TASK_STATUS_FINISHED = 1, TASK_STATUS_REWARDED = 2;
// The number 4 is left out, so a loop from 1 to 8 meets one value without a name.
// ARTICLE_EFFECT_ADD_ALL_ATTR has a number of its own and isn't a combination of 5, 6 and 7; these
// values can't be joined as flags.
inline constexpr int ARTICLE_EFFECT_ADD_EXP = 1, ARTICLE_EFFECT_ADD_ENERGY = 2, ARTICLE_EFFECT_ADD_ENERGY_ALLSTAFF = 3,
                     ARTICLE_EFFECT_ADD_COOK = 5, ARTICLE_EFFECT_ADD_CHARM = 6, ARTICLE_EFFECT_ADD_SPEED = 7,
                     ARTICLE_EFFECT_ADD_ALL_ATTR = 8;
inline constexpr int FORTUNE_CAT_CHECKIN = 3, FORTUNE_CAT_REFRESH = 4;
inline const std::string ONE_TIME_REC_COMBINE = "combine";

// ---- rows with rules of their own
inline constexpr int STAFF_ID_KUMA = 86, STAFF_ID_XIONGJI = 87, STAFF_ID_LENG = 88, STAFF_ID_89 = 89,
                     ID_STAFF_LALA = 95, ID_STAFF_100 = 100;
inline constexpr int ID_DECO_FIGURE_CABINET = 125;

}  // namespace game::Statics
