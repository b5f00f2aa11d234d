// A family, the players' guild, and who belongs to it.
#pragma once
#include "defs/server_time.h"
#include "model/beans/people/user_info.h"
#include "wire/pom_base_bean.h"

namespace game {

// A family.
struct PomFamily : PomBaseBean {
  int id = -1;
  std::string name;
  int createUserId = 0;  // user id of the founder
  int patriarchUserId = 0;
  int level = 1;
  int playerSum = 0;                             // number of members, as the family lists show it
  int activeSum = 0;                             // the family's total activity points
  std::string notice;                            // notice-board text
  std::string intro;                             // introduction text
  std::string familyIcon;                        // key of the family's emblem picture
  int residentLevel = 1;                         // level of the residential area as the family record carries it
  int gold = 0;                                  // family funds
  int64_t lastMaintainTime = ServerTime::now();  // time of the last upkeep
  int danLevel = 0;                              // league (dan) level of the family in the family contest, 0 to 4
  int lastDanLevel = 0;        // dan level of the previous contest, shown beside the new one when the level changes
  int lastActiveDay = 0;       // day number of the last activity
  int64_t disappearTime = -1;  // time at which the family dissolves
  int day7ActiveNum = 0;       // activity points of the last seven days
  std::string qqgroup;         // the family's QQ group number, as text

  int getId() const { return id; }
  void setId(int value) { id = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  int getCreateUserId() const { return createUserId; }
  void setCreateUserId(int value) { createUserId = value; }
  int getPatriarchUserId() const { return patriarchUserId; }
  void setPatriarchUserId(int value) { patriarchUserId = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  int getPlayerSum() const { return playerSum; }
  void setPlayerSum(int value) { playerSum = value; }
  int getActiveSum() const { return activeSum; }
  void setActiveSum(int value) { activeSum = value; }
  std::string getNotice() const { return notice; }
  void setNotice(const std::string& value) { notice = value; }
  std::string getIntro() const { return intro; }
  void setIntro(const std::string& value) { intro = value; }
  std::string getFamilyIcon() const { return familyIcon; }
  void setFamilyIcon(const std::string& value) { familyIcon = value; }
};

// A member of a family.
struct PomFamilyMember : PomBaseBean {
  static constexpr int FAMILY_ROLE_PATRIARCH = 1;
  static constexpr int FAMILY_ROLE_ADMIN = 2;
  static constexpr int FAMILY_ROLE_NORMAL = 3;
  static constexpr int FAMILY_AUTH_MAIL = 0;  // indices into `auth`
  static constexpr int FAMILY_AUTH_MEMBER = 1;
  static constexpr int FAMILY_AUTH_INTRO = 2;
  static constexpr int FAMILY_AUTH_BUILDING = 3;
  static constexpr int FAMILY_AUTH_TASK = 4;

  int64_t createTime = 0;  // creation time of the membership record
  int familyId = 0;
  int userId = 0;
  std::string nickname;
  int level = 0;
  int activeNum = 0;                           // the member's activity points
  int weekActiveNum = 0;                       // the member's activity points of the current week
  int roleType = FAMILY_ROLE_NORMAL;           // role, one of the `FAMILY_ROLE_` values
  std::string auth = std::string(20, '0');     // '0' or '1' for each `FAMILY_AUTH_`
  int64_t lastAuthTime = 0;                    // time of the member's last promotion
  int reputation = 0;                          // the member's prestige in the family, shown in member lists
  int lastActiveWeek = 0;                      // week of the last activity
  int lastActiveMonth = 0;                     // month of the last activity
  std::string checkin = std::string(31, '0');  // check-in calendar of the current month
  bool toImpeach = false;            // the member has voted to impeach the patriarch while a dissolution is pending
  int64_t lastActiveTime = 0;        // time of the last activity
  int userAvatarFrame = 0;           // id of the member's profile-picture frame
  int64_t lastModifyAvatarTime = 0;  // time the member last changed the profile picture
  int gender = 0;

  void addActiveNum(int num);
  bool leads() const { return roleType == FAMILY_ROLE_PATRIARCH; }
  bool isOfficer() const { return leads() || roleType == FAMILY_ROLE_ADMIN; }
  bool may(int authType) const { return leads() || (size_t(authType) < auth.size() && auth[authType] == '1'); }
  // Whether this member may remove the mark that `holder` has put on a mission.
  bool mayTouchLockOf(int holder) const { return holder == userId || (isOfficer() && may(FAMILY_AUTH_TASK)); }
  bool ranksBefore(const PomFamilyMember& other) const {
    return roleType != other.roleType ? roleType < other.roleType : activeNum > other.activeNum;
  }
  int donationMultiple(int64_t now) const;  // factor for the most that the member may donate, by role
  void setPermission(int authType, bool isEnable);
  static std::string getRoleType(int roleType);  // the role's name
  static int getRoleTypeID(int roleType);        // number of the picture on the role's badge
  Ref<DetailedUserInfo> getUserInfo() const;     // with the member's own picture, frame and gender

  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  std::string getNickname() const { return nickname; }
  void setNickname(const std::string& value) { nickname = value; }
  int getLevel() const { return level; }
  void setLevel(int value) { level = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
  int getRoleType() const { return roleType; }
  void setRoleType(int value) { roleType = value; }
  std::string getAuth() const { return auth; }
  void setAuth(const std::string& value) { auth = value; }
  int getReputation() const { return reputation; }
  void setReputation(int value) { reputation = value; }
  void setUserInfo(const Ref<DetailedUserInfo>& value) { userInfo = value; }

 private:
  Ref<DetailedUserInfo> userInfo = make<DetailedUserInfo>();
};

// News for the family, or somebody who wants to join.
struct PomFamilyMail : PomBaseBean {
  static constexpr int FAMILY_MAIL_TYPE_NOTICE = 0;
  static constexpr int FAMILY_MAIL_TYPE_REQUEST = 1;
  static constexpr int FAMILY_MAIL_STATUS_WAITING = -1;  // an application without an answer
  static constexpr int FAMILY_MAIL_STATUS_OK = 0;        // a notice
  static constexpr int FAMILY_MAIL_STATUS_AGREED = 1;
  static constexpr int FAMILY_MAIL_STATUS_REFUSED = 2;

  int64_t createTime = 0;  // time the mail was sent
  int id = -1;
  int familyId = -1;
  std::string title;
  std::string content;
  int fromUserId = -1;       // sender's user id (for a request: the applicant)
  std::string fromNickname;  // sender's nickname
  int fromAvatarFrame = 0;   // id of the sender's profile-picture frame
  int type = 0;              // one of the `FAMILY_MAIL_TYPE_` values
  int status = 0;            // one of the `FAMILY_MAIL_STATUS_` values
  int handlerUserId = 0;     // user id of the member who handled the request
  std::string extra = "{}";  // further data as the text of a JSON object

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  std::string getTitle() const { return title; }
  void setTitle(const std::string& value) { title = value; }
  std::string getContent() const { return content; }
  void setContent(const std::string& value) { content = value; }
  int getFromUserId() const { return fromUserId; }
  void setFromUserId(int value) { fromUserId = value; }
  std::string getFromNickname() const { return fromNickname; }
  void setFromNickname(const std::string& value) { fromNickname = value; }
  int getFromAvatarFrame() const { return fromAvatarFrame; }
  void setFromAvatarFrame(int value) { fromAvatarFrame = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getStatus() const { return status; }
  void setStatus(int value) { status = value; }
  int getHandlerUserId() const { return handlerUserId; }
  void setHandlerUserId(int value) { handlerUserId = value; }
  std::string getExtra() const { return extra; }
  void setExtra(const std::string& value) { extra = value; }
};

// A family's activity on one day.
struct PomFamilyDailyActive : PomBaseBean {
  int familyId = 0;
  int dayNum = 0;
  int activeNum = 0;

  int getFamilyId() const { return familyId; }
  void setFamilyId(int value) { familyId = value; }
  int getDayNum() const { return dayNum; }
  void setDayNum(int value) { dayNum = value; }
  int getActiveNum() const { return activeNum; }
  void setActiveNum(int value) { activeNum = value; }
};

}  // namespace game
