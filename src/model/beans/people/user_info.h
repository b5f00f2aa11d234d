// Players, as others see them.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

// What other players can see of a player. The fields from `account` to `imei` are confidential, so never log a whole
// record.
struct UserInfo : PomBaseBean {
  static constexpr int SIGN_TYPE_TEXT = 0;
  static constexpr int SIGN_TYPE_VOICE = 1;

  int userId = 0;
  int source = 0;  // the store that the game was installed from; stored, no effect
  std::string nick_name;
  std::string sign;
  int signType = 0;  // `SIGN_TYPE_TEXT` or `SIGN_TYPE_VOICE`
  std::string cafe_name;
  int gender = 0;
  int vipExp = 0;
  int64_t exp2 = 0;  // experience of the restaurant
  // How many take-out counters the player has. For a friend, the game can set it to 1 if a girl can work at one of
  // them, and to 0 if not.
  int vending_sum = 0;
  int64_t vending_available_time = 0;  // when a girl last worked at these counters
  int flower_score = 0;
  int like_sum = 0;
  int dislike_sum = 0;
  int rate_score = 0;
  int social_score = 0;
  int cafe_score = 0;
  int rank_count = 0;
  std::string account;
  std::string password;
  std::string reg_email;
  std::string imei;
  int64_t reg_time = 0;
  std::string reg_phone_num;
  int followSum = 0;
  int fansSum = 0;
  int visitorSum = 0;
  std::string wishesStr;
  std::string managerStr;
  std::string favStaffStr;
  int friendship = 0;       // friendship points with the player of this device
  std::string social_type;  // the service of the player's account; the next field has the id there
  std::string social_id;
  int64_t last_modify_avatar_time = 0;
  int64_t last_login_time = 0;
  Array<bool> monthCardAvailable = Array<bool>(4);
  int lan = 1;  // language of the game; stored, no effect
  bool online = false;
  int contribution = 0;  // to the family; this and the next two fields are stored, no effect
  int contri_max = 0;
  int contri_week = 0;
  int familyId = 0;
  std::string familyName;
  int age = 0;
  std::string phoneNumber;
  std::string qq;
  std::string email;
  std::string visible;  // "1" or "0" for each `ProfileDetail`: whether others can see this detail
  int avatar_frame = 0;
  int fanGroup = 0;
  bool showIncodeOn = true;  // whether others may see the invite code
  bool showFamilyOn = true;

  int getRestaurantLevel() const;
  void addFriendship(int points) { friendship += points; }

  void setWishesStr(const std::string& value) { wishesStr = value; }
  int getFriendship() const { return friendship; }
  void setFriendship(int value) { friendship = value; }
  bool isOnline() const { return online; }
  void setOnline(bool value) { online = value; }
  int getDistance() const { return distance; }
  void setDistance(int value) { distance = value; }
  int getRank() const { return rank; }
  void setRank(int value) { rank = value; }
  int getTitleLevel() const { return titleLevel; }
  void setTitleLevel(int value) { titleLevel = value; }
  bool isRequestedByOthers() const { return requestedByOthers; }
  void setRequestedByOthers(bool value) { requestedByOthers = value; }
  bool isAllBorrowed() const { return allBorrowed; }
  void setAllBorrowed(bool value) { allBorrowed = value; }

 private:
  int distance = 0;  // distance from the player of this device; known after a search for players nearby
  int rank = 0;
  int titleLevel = 0;
  bool requestedByOthers = false;
  bool allBorrowed = false;  // whether all girls of this player are lent already; stored, no effect
};

// A player's profile as the server sends it for a single player.
struct DetailedUserInfo : UserInfo {};

}  // namespace game
