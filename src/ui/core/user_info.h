// The player's settings on this device, and the login that is saved for the present server. Every setter saves all.
#pragma once
#include <string>

namespace game::UIUntils {

// ---- the saved login
inline const std::string LOGIN_TYPE_NORMAL = "", LOGIN_TYPE_DEVICEID = "DI";  // account and password; guest
inline std::string loginType;
inline std::string user_Account;
inline std::string user_Pwd;
inline bool isAutoLogin = false;  // stored, but has no effect
inline bool isRecordPwd = true;
inline bool isShowPwd = false;
// Ids of accounts at these services.
inline std::string openId_QQ, openId_Weixin, openId_Weibo, openId_FB, openId_GG, openId_AP;

void setUserAccountPwd(const std::string& account, const std::string& pwd);  // after each login
void setRecordPwd(bool flag);                                                // false also deletes the saved login
void recallLogin();              // loads the login for `PellixStatic::serverId`
void readLoginsOfFirstBuilds();  // converts them
void setAutoLogin(bool flag);
void setShowPwd(bool on);  // for scripts
// Each of these saves the id and makes its service the `loginType`.
void setOpen_QQ(const std::string& openId);
void setOpen_Weixin(const std::string& openId);
void setOpen_Weibo(const std::string& openId);
void setOpen_GG(const std::string& openId);
void setOpen_FB(const std::string& openId);
void setOpen_AP(const std::string& openId);

// ---- switches
inline bool Bgm_Switch = true, Snd_Switch = true;
inline bool cv_Switch = true;   // voices
inline bool cam_Switch = true;  // whether the camera follows a delivery
inline int qualityLevel = 1;
inline bool isMaterialNotice = true;       // whether the main screen counts ingredients that are ready
inline bool isShowMiniChat = true;         // whether to show news of the family's chat
inline bool isTipAddPoint = false;         // whether the player has read the hint about free points
inline bool isRate = false;                // whether the player has been asked for a rating
inline bool justShowPiece = true;          // whether to show only pieces of the player's own girls with five stars
inline bool menuautoclose = true;          // whether the menu closes after a dish was taken
inline int SELECTTYPE = 0, EXTRACOOK = 1;  // boxes of the dialog that picks a girl: 0 = ticked

void setShowMiniChat(bool flag);
void setTipAddPoint(bool flag);  // can't be set back to false
void setJustShowPiece(bool flag);
void setAutoClose(bool on);
void setSelectType(bool isSelect);
void setSelectExtraCook(bool isSelect);

// ---- "今日不再提醒" (no more reminders today)
// For each question, the day on which the player `silencedBy` has ticked this, as returned by today(); -1 = never.
// Other players on this device are still asked.
inline int nonActivityTip = -1, giftTipDay = -1, expTipDay = -1, addSpeedDay = -1, weaponholeDay = -1;
inline int fish0TipDay = -1, fish1TipDay = -1, fish2TipDay = -1, fish3TipDay = -1;
inline std::string silencedBy;

// The day in the town, by the server's clock. Each day has a different number.
int today();
bool isSilent(int silentDay);  // whether that day is today, and this player has ticked it
// Identifies the present player among all players and servers that this device knows.
std::string ownName();

void setNonActivityTip(int day);
void setgiftTipDay(int day);
void setexpTipDay(int day);
void setaddSpeedDay(int day);
void setweaponholeDay(int day);
void setfish0TipDay(int day);
void setfish1TipDay(int day);
void setfish2TipDay(int day);
void setfish3TipDay(int day);

void readInfo();  // reads as many fields as the file has
void saveInfo();

}  // namespace game::UIUntils
