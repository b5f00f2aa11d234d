// A family of players, and who belongs to it.
#pragma once
#include "defs/server_time.h"
#include "model/beans/people/user_info.h"
#include "wire/pom_base_bean.h"

namespace game {

// A family.
struct PomFamily : PomBaseBean {
  int id = -1;
  std::string name;
  int createUserId = 0;  // who founded the family
  int patriarchUserId = 0;
  int level = 1;
  int playerSum = 0;       // how many members the family has
  int activeSum = 0;       // activity points of the family so far
  std::string notice;      // what the officers tell all members; stored, no effect
  std::string intro;       // the family's text about itself
  std::string familyIcon;  // name of the family's emblem
  int residentLevel = 1;   // level of the members' houses
  int gold = 0;            // funds of the family
  int64_t lastMaintainTime = ServerTime::now();
  int danLevel = 0;       // the family's league in the contest, 0 to 4
  int lastDanLevel = 0;   // the league in the previous contest; both are shown after the family has risen or fallen
  int lastActiveDay = 0;  // day of the last activity, as `dayOf` counts it
  int64_t disappearTime = -1;  // when the family ends, if its leader has dissolved it; else -1
  int day7ActiveNum = 0;       // activity points of the last seven days
  std::string qqgroup;         // number of the family's QQ group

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

  int64_t createTime = 0;
  int familyId = 0;
  int userId = 0;
  std::string nickname;
  int level = 0;
  int activeNum = 0;                        // activity points of the member so far
  int weekActiveNum = 0;                    // activity points of the member in this week
  int roleType = FAMILY_ROLE_NORMAL;        // the member's post, one of the `FAMILY_ROLE_` constants
  std::string auth = std::string(20, '0');  // what the member may do: "1" or "0" for each `FAMILY_AUTH_` constant
  int64_t lastAuthTime = 0;                 // when the member got the post
  int reputation = 0;                       // prestige that the member has in the family
  int lastActiveWeek = 0;
  int lastActiveMonth = 0;
  // On which days of the month the member has checked in: "1" or "0" for each.
  std::string checkin = std::string(31, '0');
  bool toImpeach = false;      // whether the member has voted to remove the leader, who has dissolved the family
  int64_t lastActiveTime = 0;  // when the member was last active
  int userAvatarFrame = 0;     // frame of the member's picture
  // When the member last changed the profile picture. It tells the cache of pictures whether its copy is out of date.
  int64_t lastModifyAvatarTime = 0;
  int gender = 0;

  void addActiveNum(int num);
  bool leads() const { return roleType == FAMILY_ROLE_PATRIARCH; }
  bool isOfficer() const { return leads() || roleType == FAMILY_ROLE_ADMIN; }
  bool may(int authType) const { return leads() || (size_t(authType) < auth.size() && auth[authType] == '1'); }
  // Whether this member may cancel the reservation that `holder` has for a mission.
  bool mayTouchLockOf(int holder) const { return holder == userId || (isOfficer() && may(FAMILY_AUTH_TASK)); }
  bool ranksBefore(const PomFamilyMember& other) const {
    return roleType != other.roleType ? roleType < other.roleType : activeNum > other.activeNum;
  }
  int donationMultiple(int64_t now) const;  // factor for the most that the member may donate, by role
  void setPermission(int authType, bool isEnable);
  static std::string getRoleType(int roleType);  // the role's name
  static int getRoleTypeID(int roleType);        // number of the picture on the role's badge
  // The member's profile, with the frame, gender and time of the picture in this record.
  Ref<DetailedUserInfo> getUserInfo() const;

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

// A mail to a family: a notice, or a player's application to join.
struct PomFamilyMail : PomBaseBean {
  static constexpr int FAMILY_MAIL_TYPE_NOTICE = 0;
  static constexpr int FAMILY_MAIL_TYPE_REQUEST = 1;
  static constexpr int FAMILY_MAIL_STATUS_WAITING = -1;  // nobody has answered the application yet
  static constexpr int FAMILY_MAIL_STATUS_OK = 0;        // the mail is a notice and needs no answer
  static constexpr int FAMILY_MAIL_STATUS_AGREED = 1;
  static constexpr int FAMILY_MAIL_STATUS_REFUSED = 2;

  int64_t createTime = 0;
  int id = -1;
  int familyId = -1;
  std::string title;
  std::string content;
  int fromUserId = -1;       // the sender; for an application, the player who wants to join
  std::string fromNickname;  // the sender's name; stored, no effect
  int fromAvatarFrame = 0;   // frame of the sender's picture
  int type = 0;              // one of the `FAMILY_MAIL_TYPE_` constants
  int status = 0;            // one of the `FAMILY_MAIL_STATUS_` constants
  int handlerUserId = 0;     // the officer who has answered the application; stored, no effect
  std::string extra = "{}";  // further data as a JSON object; stored, no effect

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
