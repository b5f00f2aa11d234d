// Jobs that take time: cooking, research, training, exploration.
#pragma once
#include "model/beans/belongings/menu.h"

namespace game {

struct RewardBean;
struct StorageItem;
struct UserStaff;

// One batch of a dish on a stove.
struct CookingSequence : PomBaseBean {
  static constexpr int DISH_UNDONE = 0;
  static constexpr int DISH_DONE = 1;

  int64_t uid = 0;
  int dishId = 0;            // the dish's row in `MenuDef`
  int64_t staffUid = 0;      // the cook
  int64_t furnitureUid = 0;  // the stove
  int64_t startTime = 0;
  float baseRate = 0;       // copied to the `StorageDish` of the batch
  float cook = 0;           // the cook's cooking when the job began, which raises the number of portions
  float speed = 0;          // the cook's speed when the job began, which raises the number of portions
  int status = 0;           // `DISH_UNDONE` or `DISH_DONE`
  int shinningDishSum = 0;  // how many shining dishes the batch has; stored, no effect
  bool doubleDish = false;
  float comboRate = 0;  // copied to the `StorageDish` of the batch
  int star = 1;         // the dish's star when the job began
  int64_t endTime = 0;
  bool isMoment = false;      // whether a skill of the cook has finished the batch at once
  int addDish = 0;            // portions that skills and help from friends have added
  float addDishMultiple = 1;  // factor by which a skill of the cook multiplies the batch
  float saveMatMultiple = 0;  // share of the ingredients that was used; 1 for all
  bool isNoCost = false;      // whether a skill of the cook has made the batch free of ingredients
  bool isShinning = false;
  int adjustTimes = 0;         // how often the heat was set
  int64_t nextAdjustTime = 0;  // from when the heat can be set again
  int randomSum = 0;           // the number of portions that the server has drawn, before skills and help

  CookingSequence() = default;
  CookingSequence(int dishId, int64_t staffUid, int64_t furnitureUid, int star, int64_t startTime, int shinningDishSum,
                  float baseRate, float cook, float comboRate, bool doubleDish)
      : dishId(dishId),
        staffUid(staffUid),
        furnitureUid(furnitureUid),
        startTime(startTime),
        baseRate(baseRate),
        cook(cook),
        shinningDishSum(shinningDishSum),
        doubleDish(doubleDish),
        comboRate(comboRate),
        star(star) {}
  int64_t getFinishTime() const;
  bool isFinished(int64_t time) const { return getFinishTime() < time; }
  bool isStateFinish() const { return status == DISH_DONE; }
};

// The research of a dish's next star.
struct DishUpgradeSequence : PomBaseBean {
  int64_t uid = 0;  // id of the research; 0 until the server has replied
  int dishId = 0;
  int64_t staffUid = 0;                  // the girl who does the research
  int64_t kitchenUid = 0;                // the stove
  int star = 0;                          // the dish's star when the research began
  int64_t startTime = 0;                 // when the research began, by the server's clock
  int status = 0;                        // `DISH_UNDONE` or `DISH_DONE` of `CookingSequence`
  List<Ref<StorageItem>> auxiMaterials;  // items added to the research; stored, no effect

  DishUpgradeSequence() = default;
  DishUpgradeSequence(int64_t uid, int dishId, int64_t staffUid, int64_t kitchenUid, int star,
                      const List<Ref<StorageItem>>& auxiMaterials, int64_t startTime);
  int64_t getFinishTime() const;
  bool isFinished(int64_t time) const { return getFinishTime() < time; }
  bool isStateFinish() const { return status == CookingSequence::DISH_DONE; }
};

// A girl in training.
struct TrainingSequence : PomBaseBean {
  int id = 0;
  int64_t staffUid = 0;
  int type = 0;
  int64_t startTime = 0;
  int64_t finishTime = 0;

  bool isFinished(int64_t time) const { return finishTime < time; }
};

// One exploration.
struct ExploreSequence : PomBaseBean {
  static constexpr int EXPLORE_UNDONE = 0;
  static constexpr int EXPLORE_DONE = 1;

  int64_t uid = 0;                         // id of the exploration on the server
  int placeId = 0;                         // the area
  List<Ref<UserStaff>> staffList;          // the player's own girls who take part, at most two
  List<Ref<UserStaff>> borrowedStaffList;  // borrowed girls who take part, at most one
  int64_t startTime = 0;                   // when the exploration began, by the server's clock
  int status = 0;                          // `EXPLORE_UNDONE`, or `EXPLORE_DONE` once the server has confirmed the end
  List<Ref<RewardBean>> rewards;

  ExploreSequence() = default;
  ExploreSequence(int64_t uid, int placeId, const List<Ref<UserStaff>>& staffList,
                  const List<Ref<UserStaff>>& borrowedStaffList, int64_t startTime)
      : uid(uid), placeId(placeId), staffList(staffList), borrowedStaffList(borrowedStaffList), startTime(startTime) {}
  int64_t getExploreTimeMM() const;
  int64_t getFinishTime() const { return startTime + getExploreTimeMM(); }
  bool isFinish() const;
  bool hasStaff(int64_t staffUid) const;  // whether this girl takes part, own or borrowed
};

// How well the player has explored one area.
struct ExploreMap : PomBaseBean {
  int mapId = 0;
  int mapExp = 0;

  ExploreMap() = default;
  ExploreMap(int mapId, int mapExp) : mapId(mapId), mapExp(mapExp) {}
  void addExp(int exp) { mapExp += exp; }
};

// A girl at work in a friend's restaurant. The game doesn't use this record.
struct WorkSequence : PomBaseBean {
  int64_t uid = 0;
  int friendId = 0;
  int furnitureId = 0;
  int staffId = 0;
  int64_t startTime = 0;
  int status = 0;
};

// A request to let a girl work at a device in another player's restaurant. The game doesn't use this record.
struct WorkRequest : PomBaseBean {
  static constexpr int DEVICE_TYPE_VENDING = 0;  // for scripts

  int from_user_id = 0;
  int to_user_id = 0;
  int device_type = 0;
  int64_t time = 0;
};

// A facility of the family at which up to five girls work.
struct FacilityRecordBean : PomBaseBean {
  int id = 0;
  int userId = 0;
  int facilityType = 0;
  int facilityId = 0;
  Array<int64_t> staffUid = {0, 0, 0, 0, 0};
  int64_t startTime = 0;
  int64_t finishTime = 0;

  bool isFinished(int64_t time) const { return time >= finishTime; }
};

// A girl's part-time work at a friend's counter, for two hours.
struct PomWork : PomBaseBean {
  int64_t createTime = 0;  // when the request was made
  int id = 0;
  int from_user_id = 0;       // the girl's owner
  std::string from_nickname;  // the owner's name; stored, no effect
  int to_user_id = 0;         // the player in whose restaurant the girl works (the host)
  std::string to_nickname;    // the host's name
  int64_t staff_uid = 0;      // the girl's uid
  int staff_price = 0;
  int64_t staff_id = 0;       // the girl's row in the table of girls
  int64_t furniture_uid = 0;  // the take-out counter at which the girl works
  int furniture_id = 0;       // row of the take-out counter in its table
  int furniture_y = 0;        // the counter's row of cells in the restaurant, by which the work is found
  bool agree = false;         // whether the host has agreed
  int64_t agree_time = 0;     // when the host agreed
  std::string mail_id;        // the mail with the request
  bool send_from_reward = false;
  // What the girl wears on her head. This field and the next three let the other player's game draw her.
  int staff_c_head_id = 0;
  int staff_c_dress_id = 0;    // the girl's dress
  int staff_c_face_id = 0;     // what the girl wears on her face
  bool staff_awaking = false;  // whether the girl is awakened, and so looks different

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFrom_user_id() const { return from_user_id; }
  void setFrom_user_id(int value) { from_user_id = value; }
  std::string getFrom_nickname() const { return from_nickname; }
  void setFrom_nickname(const std::string& value) { from_nickname = value; }
  int getTo_user_id() const { return to_user_id; }
  void setTo_user_id(int value) { to_user_id = value; }
  std::string getTo_nickname() const { return to_nickname; }
  void setTo_nickname(const std::string& value) { to_nickname = value; }
  int64_t getStaff_uid() const { return staff_uid; }
  void setStaff_uid(int64_t value) { staff_uid = value; }
  int getStaff_price() const { return staff_price; }
  void setStaff_price(int value) { staff_price = value; }
  int64_t getStaff_id() const { return staff_id; }
  void setStaff_id(int64_t value) { staff_id = value; }
  int64_t getFurniture_uid() const { return furniture_uid; }
  void setFurniture_uid(int64_t value) { furniture_uid = value; }
  int getFurniture_id() const { return furniture_id; }
  void setFurniture_id(int value) { furniture_id = value; }
  int getFurniture_y() const { return furniture_y; }
  void setFurniture_y(int value) { furniture_y = value; }
  bool isAgree() const { return agree; }
  void setAgree(bool value) { agree = value; }
  int64_t getAgree_time() const { return agree_time; }
  void setAgree_time(int64_t value) { agree_time = value; }
  std::string getMail_id() const { return mail_id; }
  void setMail_id(const std::string& value) { mail_id = value; }
  bool isSend_from_reward() const { return send_from_reward; }
  void setSend_from_reward(bool value) { send_from_reward = value; }
  int getStaff_c_head_id() const { return staff_c_head_id; }
  void setStaff_c_head_id(int value) { staff_c_head_id = value; }
  int getStaff_c_dress_id() const { return staff_c_dress_id; }
  void setStaff_c_dress_id(int value) { staff_c_dress_id = value; }
  int getStaff_c_face_id() const { return staff_c_face_id; }
  void setStaff_c_face_id(int value) { staff_c_face_id = value; }
  bool isStaff_awaking() const { return staff_awaking; }
  void setStaff_awaking(bool value) { staff_awaking = value; }
};

}  // namespace game
