// The player's switches on this device and his saved login: the file "userInfo". Every setter writes it anew. A server
// elsewhere has a saved login of its own.
#pragma once
#include <string>

namespace game::UIUntils {

// ---- the saved login
inline const std::string LOGIN_TYPE_NORMAL = "", LOGIN_TYPE_DEVICEID = "DI";  // account and password; a visitor
inline std::string loginType;
inline std::string user_Account;
inline std::string user_Pwd;      // kept among the credentials, never in the file
inline bool isAutoLogin = false;  // only kept
inline bool isRecordPwd = true;
inline bool isShowPwd = false;
inline std::string openId_QQ, openId_Weixin, openId_Weibo, openId_FB, openId_GG, openId_AP;  // at account services

void setUserAccountPwd(const std::string& account, const std::string& pwd);  // not for accounts of a service
void setRecordPwd(bool flag);                                                // off: the saved login is forgotten
void setAutoLogin(bool flag);
bool hasLoginHere();       // saved at this server's address
bool keepsLoginsApart();   // false until this version has saved one
void setShowPwd(bool on);  // for scripts
// Each of these makes its service the `loginType`.
void setOpen_QQ(const std::string& openId);
void setOpen_Weixin(const std::string& openId);
void setOpen_Weibo(const std::string& openId);
void setOpen_GG(const std::string& openId);
void setOpen_FB(const std::string& openId);
void setOpen_AP(const std::string& openId);

// ---- switches
inline bool Bgm_Switch = true, Snd_Switch = true;
inline bool cv_Switch = true;   // voices
inline bool cam_Switch = true;  // the camera follows a delivery
inline int qualityLevel = 1;
inline bool isMaterialNotice = true;       // the main screen counts ingredients that are ready
inline bool isShowMiniChat = true;         // news of the family's chat
inline bool isTipAddPoint = false;         // the hint about free points has been read
inline bool isRate = false;                // has been asked for a rating
inline bool justShowPiece = true;          // only pieces of own girls with five stars
inline bool menuautoclose = true;          // after a dish was taken
inline int SELECTTYPE = 0, EXTRACOOK = 1;  // boxes of the staff picker: 0 = ticked

void setShowMiniChat(bool flag);
void setTipAddPoint(bool flag);  // once set, it stays
void setJustShowPiece(bool flag);
void setAutoClose(bool on);
void setSelectType(bool isSelect);
void setSelectExtraCook(bool isSelect);

// ---- "今日不再提醒": the day, as `today` counts it, on which `silencedBy` asked not to be reminded again; -1 = never.
// Whoever plays after him on this device is asked
inline int nonActivityTip = -1, giftTipDay = -1, expTipDay = -1, addSpeedDay = -1, weaponholeDay = -1;
inline int fish0TipDay = -1, fish1TipDay = -1, fish2TipDay = -1, fish3TipDay = -1;
inline std::string silencedBy;

int today();                   // in the town, by the server's clock; no two days have the same number
bool isSilent(int silentDay);  // one of those days is today, and was this player's word
std::string ownName();         // of whoever plays, among all players and servers that this device knows

void setNonActivityTip(int day);
void setgiftTipDay(int day);
void setexpTipDay(int day);
void setaddSpeedDay(int day);
void setweaponholeDay(int day);
void setfish0TipDay(int day);
void setfish1TipDay(int day);
void setfish2TipDay(int day);
void setfish3TipDay(int day);

void readInfo();  // takes as much as the file has
void saveInfo();

}  // namespace game::UIUntils
