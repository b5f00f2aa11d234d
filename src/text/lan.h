// All fixed texts of the game. Texts of dishes, girls and furniture are in the design tables.
#pragma once
#include <string>

#include "engine/core/core.h"

namespace game {

using Texts = Array<std::string>;
using TextRows = Array<Array<std::string>>;

// Placeholders "{0}", "{1}" ... are replaced by `filled`. "[388a3e]" sets the colour of the text after it, "@zs" draws
// a small picture. The indexes of the entries are fixed: scripts use them, and result codes and kinds serve as indexes.
// The game's own code asks for a text by name (text/names/).
namespace Lan {

inline constexpr int TYPE_CN = 0, TYPE_TW = 1, TYPE_EN = 2, TYPE_JP = 3;  // some for scripts
inline constexpr int TYPE = TYPE_CN;

extern const std::string gamename, url;
extern const Texts netInfo;  // general messages; shared result codes pick entries by number
extern const std::string em_zs, em_jb, em_hg, tip, add, close, crystalLassAndBuy, but_confirm, but_autoAdjust,
    but_contle, but_open, but_upload, but_collectMenu, but_borrow, but_requestBorrow, but_getReward, but_covert,
    but_qifo, but_getRewarded, but_noFinish, but_getRewards, but_jiequ, but_yes, but_addPower, but_pullOne, but_no,
    remain, dianran, remainTime, upgrade, but_unlock, but_exUnlock, lvLass, lvLass2, materialLass, but_Study,
    but_Finish, but_Refresh, but_Finished, locked, but_fill, countLass, select, cantExp, had, go, buy, toRoll, buyagine,
    put, ingore, help, requestHelp, requestJoin, delect, review, pay, use, sell, toSell, toWork, toHongBao, hecheng,
    see, toGo, addGrounp, addQQ, rate, toStudy, toFollow, toCopyFollow, day, forever, expLass, but_AddSpeed, coinsLass,
    coinsLass2, crystalLass, removeChannel, search, imInter, create, coins, crystal, friend_, achieveFinish, configTip,
    extendtip;
extern const Texts tranCatPerson;  // the two forms of a girl: girl or cat
extern const Texts xinaiPerson;    // which girl receives the guests
extern const std::string isSpend, isSpendCrystal;
extern const TextRows netErrorCode;      // registration of a device, of an account, login; by result code
extern const TextRows pomCommon;         // common dialogs: the message, then the words of its buttons
extern const TextRows pomInfo;           // visits and bullet comments
extern const TextRows cover;             // cover, login, registration, resource check
extern const Texts bluePrint;            // blueprint list tabs
extern const Texts bluePrintInfo;        // blueprints: labels, questions, results
extern const Texts changepwd;            // changing the password, by result code
extern const Texts bindPhone;            // binding results; 6 is the button
extern const Texts getveriCode;          // verification-code request results
extern const Texts checkInfo;            // daily check-in messages and the check-in button words
extern const Texts shopRechange;         // currency shop tabs
extern const Texts shopMonthItem;        // refresh period of a pack
extern const Texts vipInfo;              // VIP rewards and offers
extern const TextRows infos;             // player, friend, VIP and settings dialogs
extern const TextRows rank;              // rankings
extern const TextRows wheel;             // lucky wheel
extern const Texts setting;              // account, name, picture, reports
extern const Texts shopInfo;             // unlock conditions, placement limits
extern const TextRows shop;              // shop tabs, categories and item buttons
extern const TextRows storage;           // warehouse tabs, categories, buttons and messages
extern const Texts menuStudyInfo;        // dish research messages
extern const Texts menuInfo;             // dish unlock ways, unlock prompts and dish states
extern const Texts obtains;              // rewards by currency
extern const Texts vipLimitOut;          // full storages, by result code 2 to 4
extern const Texts pomFriend;            // following, codes, invitations
extern const Texts friendPopup;          // friend sort options
extern const Texts friendPopup2;         // friend filter by sex
extern const Texts friendTitle;          // friend screen tabs
extern const Texts expendZone;           // restaurant expansion refusals
extern const Texts switchWorkType;       // changing jobs, working at a friend's, refilling energy
extern const Texts staffroom;            // staff-room results
extern const Texts staffTrainTabfight;   // fight training tabs
extern const Texts staffTrainTab;        // staff training tabs
extern const Texts stafTrain;            // level, quality, star, awakening, skills
extern const Texts staffTabfight;        // rows of the fight team, as a filter
extern const Texts staffListPopubfight;  // fight staff sort options
extern const Texts staffattrfight;       // fight attributes
extern const Texts staffattr0fight;      // fight secondary attributes
extern const Texts staffattr1fight1;     // fight stats, physical
extern const Texts staffattr1fight2;     // fight stats, magical
extern const Texts staffPopub;           // staff sort options
extern const Texts staffListPopub;       // staff list sort options
extern const Texts staffListPopub1;      // rarity filter
extern const Texts staffTab;             // staff screen tabs
extern const Texts staffState;           // staff work state
extern const Texts staffInfo;            // staff list, places, pieces
extern const TextRows roll;              // recruitment
extern const Texts marketInfo;           // market
extern const Texts publicityInfo;        // sending staff out to advertise
extern const TextRows takeout;           // deliveries
extern const Texts orderInfo;            // orders and vehicles
extern const Texts materialShopInfo;     // ingredient shop
extern const Texts menuTypeName;         // dish type names
extern const Texts goodListName;         // goods type names
extern const Texts shelfInfo;            // shelves, storages, price hints
extern const TextRows pomAchieve;        // achievement texts
extern const Texts matchTab;             // contest tabs
extern const Texts familytaskTab;        // family contest tabs
extern const Texts cgTab;                // collection tabs
extern const Texts mailTab;              // mail tabs
extern const Texts mailInfo;             // mail results and labels
extern const TextRows mail;              // mail screen texts
extern const Texts taskInfo;             // task results, task kind names and task texts
extern const Texts limitCode;            // mystery shop
extern const TextRows dish;              // upgrade and research; row 4 by result code
extern const std::string readPhotoPermissionTip;
extern const Texts activeInfo;     // activities
extern const TextRows pomChat;     // chat and channels
extern const Texts flowerInfo;     // flower gift texts
extern const TextRows sendGift;    // gifts
extern const TextRows wish;        // wishes and the wish tree
extern const Texts connecting;     // busy sign and re-login, by tip id
extern const Texts visitInfo;      // visits, borrowed staff, duels, blocked players
extern const Texts pushmsg;        // reminders while the game is closed
extern const Texts tempode;        // reserved
extern const Texts certification;  // real names and playing time of minors
extern const Texts familyStore;    // family shop tab
extern const Texts familyBuilds;   // by building type, 1 to 10
extern const Texts family;         // family member and management words
extern const TextRows zhongwen;    // "Chinese": questions of the restaurant and staff screens, then their buttons
extern const TextRows fmzhongwen;  // the same for the family screens
extern const TextRows menuII;      // dish details
extern const Texts hongbao;        // red packet kinds
extern const Texts Emojistrs;      // names of the small pictures in texts, in the order of their codes
extern const std::string qqTip, qqTip2, openGift, newMsg, AtMe;
extern const Texts xxstrings;          // character show, staff room
extern const Texts xingxinqianzhui;    // progress lines of a girl's card; X is the number
extern const Texts pptsstring;         // asking the player to move a cabinet that is in the way or can't be reached
extern const TextRows scriptnameList;  // a random player name takes one word of each row
extern const Texts yulaniconname;      // yulan: preview; parts of a girl's room
extern const Texts fanGroupName;       // follower group names
extern const Texts matchnametemp;      // contest group names
extern const Texts newzhengli;         // "newly sorted": labels of many later screens
extern const Texts qiyue1;             // "contract": its buttons
extern const std::string getListFaild, netLassAndReset;

const std::string& getAgreement();

// Calls `visit` with every text in the order above, including empty ones. The font uses this to prepare all letters.
void forEachText(const std::function<void(const std::string&)>& visit);

}  // namespace Lan

// Returns the text with all "{0}" replaced by the first value, then all "{1}" by the second, and so on.
std::string filled(std::string text, const std::vector<std::string>& values);

template <class... Values>
std::string filled(const std::string& text, const Values&... values) {
  const auto asText = [](const auto& value) {
    if constexpr (std::is_arithmetic_v<std::decay_t<decltype(value)>>)
      return std::to_string(value);
    else
      return std::string(value);
  };
  return filled(text, std::vector<std::string>{asText(values)...});
}

}  // namespace game
