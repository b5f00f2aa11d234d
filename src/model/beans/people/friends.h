// What players do for each other: visits, ratings, invitations, help.
#pragma once
#include "common/durations.h"
#include "wire/pom_base_bean.h"

namespace game {

// A list of players. `userFreindship` has the friendship points that each has with the player of this device.
struct UserIdListBean : PomBaseBean {
  List<int> userDatas;
  List<int> userFreindship;
};

// Who visited a restaurant and when, the newest first.
struct VisitorListBean : PomBaseBean {
  List<int> userDatas;
  List<int64_t> visitTime;

  void add(int userId, int64_t time);  // a player who was in the list before moves to its front
  bool RemoveAt(int userId);           // returns whether the player was in the list
  bool isVisitedToday(int userId, int64_t fromTime, int64_t toTime) const;
  void cut(int64_t startTime);  // removes visits before this time
  void cut(int remain);         // keeps the newest `remain` visits
};

// The players whom the player has rated, and when.
struct RateRecord : PomBaseBean {
  List<int> users;
  List<int64_t> time;

  void add(int user);
  bool rated(int userId) const { return users.contains(userId); }
  // for scripts; keeps the ratings of today and of the `daySum` days before; returns whether any was removed
  bool cutByDay(int daySum);
  void clear() {
    users.clear();
    time.clear();
  }
};

// A visit to a friend's restaurant. The game doesn't use this record.
struct PomVisitFriendHistory : PomBaseBean {
  int64_t visitTime = 0;
  int friendId = 0;

  int64_t getVisitTime() const { return visitTime; }
  void setVisitTime(int64_t value) { visitTime = value; }
  int getFriendId() const { return friendId; }
  void setFriendId(int value) { friendId = value; }
};

// An invitation: a friend who has entered the player's invite code.
struct PomInvite : PomBaseBean {
  int64_t createTime = 0;
  int userId = 0;          // the player who has invited the friend; stored, no effect
  int inviteUserId = 0;    // the friend
  bool rewarded1 = false;  // whether the first reward was claimed
  bool rewarded2 = false;  // whether the second reward was claimed
  std::string nick_name;   // the friend's name
  // When the friend last changed the profile picture. It tells the cache of pictures whether its copy is out of date.
  int64_t last_modify_avatar_time = 0;
  int64_t exp2 = 0;  // experience of the friend's restaurant
  bool isOnline = false;

  bool& rewarded(int index) { return index == 0 ? rewarded1 : rewarded2; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getInviteUserId() const { return inviteUserId; }
  void setInviteUserId(int value) { inviteUserId = value; }
  bool isRewarded1() const { return rewarded1; }
  void setRewarded1(bool value) { rewarded1 = value; }
  bool isRewarded2() const { return rewarded2; }
  void setRewarded2(bool value) { rewarded2 = value; }
  std::string getNick_name() const { return nick_name; }
  void setNick_name(const std::string& value) { nick_name = value; }
  int64_t getLast_modify_avatar_time() const { return last_modify_avatar_time; }
  void setLast_modify_avatar_time(int64_t value) { last_modify_avatar_time = value; }
  int64_t getExp() const { return exp2; }
  void setExp(int64_t value) { exp2 = value; }
  bool isOnlined() const { return isOnline; }
  void setOnline(bool value) { isOnline = value; }
};

// Help given in somebody's restaurant.
struct HandleAction : PomBaseBean {
  static constexpr int HANDLE_KITCHEN = 0;
  static constexpr int HANDLE_STAFF = 1;
  static constexpr int HANDLE_BORROW = 2;
  static constexpr int HANDLE_REQUEST = 3;
  static constexpr int HANDLE_KITCHEN_RESEARCH = 4;

  int type = 0;             // one of the `HANDLE_` constants
  int64_t time = 0;         // when the help was given, by the server's clock
  int64_t uid = 0;          // the girl or the stove that was helped
  int beHandledUserId = 0;  // the player in whose restaurant the help was given
  int actionUserId = 0;     // the player who has helped
  bool crit = false;        // whether the help counted double

  HandleAction() = default;
  HandleAction(int type, int helperId, int hostId, int64_t uid);  // help that is given now
};

// The help that players have given, by kind.
struct HandleActionSet : PomBaseBean {
  List<Ref<HandleAction>> kitchenActions;
  List<Ref<HandleAction>> staffActions;
  List<Ref<HandleAction>> borrowActions;
  List<Ref<HandleAction>> requestActions;

  void addRec(const Ref<HandleAction>& action);
  // Adds help that another player gave in this restaurant. If the list is full, it replaces an entry of the player who
  // helped most.
  void addBeHandledAction(const Ref<HandleAction>& action, int kitchenLimit, int staffLimit);  // for scripts

  // Removes expired records: help at stoves and with girls after the day on which it was given, a loan after 22 hours,
  // a request after 24.
  void cutRec(int64_t now, int timeZone);
  // for scripts; like `cutRec`, but counts days in UTC, and also keeps the help of the day before
  void cutRecFromServer(int64_t now);

 private:
  static constexpr int64_t time24hr = kDay;
  static constexpr int64_t time22hr = 79'200'000;

  void cut(int64_t now, int64_t zoneOffset, int firstDayKept);
};

// Help that a friend has given with a dish on the player's stove.
struct PomAdjustHelp : PomBaseBean {
  int64_t createTime = 0;  // when the help was given, by the server's clock
  int id = 0;
  int user_id = 0;      // the player who was helped
  int helper_id = 0;    // the friend who has helped
  int64_t seq_uid = 0;  // the cooking job that was helped
  bool adjusted = false;
  int addDish = 0;  // portions that this job has gained so far by skills and help

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getUser_id() const { return user_id; }
  void setUser_id(int value) { user_id = value; }
  int getHelper_id() const { return helper_id; }
  void setHelper_id(int value) { helper_id = value; }
  int64_t getSeq_uid() const { return seq_uid; }
  void setSeq_uid(int64_t value) { seq_uid = value; }
  bool isAdjusted() const { return adjusted; }
  void setAdjusted(bool value) { adjusted = value; }
};

// A request to borrow a friend's girl. The game sends a mail instead of this record.
struct BorrowRequest : PomBaseBean {
  int from_user_id = 0;
  int to_user_id = 0;
  int64_t staff_uid = 0;
  int64_t time = 0;
};

// What the player has done with friends, and when.
struct SocialActivityRecord : PomBaseBean {
  static constexpr int ACT_GET_LOVE_PT = 0;
  static constexpr int ACT_GET_KITCHEN_PT = 1;
  static constexpr int ACT_BORROW_FRIENDS_STAFF = 2;
  static constexpr int ACT_AGREE_BORROW_MY_STAFF = 3;
  static constexpr int ACT_REQUEST_WORK = 4;
  static constexpr int ACT_AGREE_REQUEST_WORK = 5;
  static inline const Array<int> addPt = {3, 1, 20, 5, 20, 10};  // for scripts; points for each time; index: kind
  // How often the log can have each kind; index: kind.
  static inline const Array<int> maxTime = {150, 600, 10, 120, 10, 12};

  List<int> activity;
  List<int64_t> time;

  bool add(int activityType);  // returns false if the kind is unknown or has reached its limit
  // for scripts; keeps the entries of today and of the `daySum` days before; returns whether any was removed
  bool cutByDay(int daySum);
};

}  // namespace game
