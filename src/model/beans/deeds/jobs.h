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

  int64_t uid = 0;           // job id
  int dishId = 0;            // dish design id (position in the menu table `MenuDef`)
  int64_t staffUid = 0;      // the cook
  int64_t furnitureUid = 0;  // the stove piece
  int64_t startTime = 0;
  float baseRate = 0;       // rate carried into the cooked stack
  float cook = 0;           // the cook's cooking value used by the count formula
  float speed = 0;          // the cook's service value used by the count formula
  int status = 0;           // `DISH_UNDONE` 0, `DISH_DONE` 1
  int shinningDishSum = 0;  // shining dishes in the batch
  bool doubleDish = false;  // double-dish flag carried into the cooked stack
  float comboRate = 0;      // combo rate carried into the cooked stack
  int star = 1;             // dish star
  int64_t endTime = 0;
  bool isMoment = false;       // flag sent by the server
  int addDish = 0;             // dishes added to the batch
  float addDishMultiple = 1;   // multiplier of the batch
  float saveMatMultiple = 0;   // material factor (the saved share of materials is 1 minus it)
  bool isNoCost = false;       // the batch cost nothing
  bool isShinning = false;     // shining-batch flag sent by the server
  int adjustTimes = 0;         // adjustments made during cooking
  int64_t nextAdjustTime = 0;  // server time when the next adjustment is allowed
  int randomSum = 0;           // random extra dishes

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
  int64_t uid = 0;  // id of the research, given by the server's reply (0 until then)
  int dishId = 0;
  int64_t staffUid = 0;                  // the researching staff member
  int64_t kitchenUid = 0;                // the stove's furniture uid
  int star = 0;                          // the dish's star when the research began (the research leads to star + 1)
  int64_t startTime = 0;                 // server time in ms when it began
  int status = 0;                        // 0 running, 1 done (set when the server confirms completion)
  List<Ref<StorageItem>> auxiMaterials;  // extra materials

  DishUpgradeSequence() = default;
  DishUpgradeSequence(int64_t uid, int dishId, int64_t staffUid, int64_t kitchenUid, int star,
                      const List<Ref<StorageItem>>& auxiMaterials, int64_t startTime);
  int64_t getFinishTime() const;
  bool isFinished(int64_t time) const { return getFinishTime() < time; }
  bool isStateFinish() const { return status == 1; }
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

  int64_t uid = 0;                         // server id of the run
  int placeId = 0;                         // area id
  List<Ref<UserStaff>> staffList;          // the own staff sent, at most two
  List<Ref<UserStaff>> borrowedStaffList;  // the borrowed staff sent, at most one
  int64_t startTime = 0;                   // server time in milliseconds at which the run started
  int status = 0;  // `EXPLORE_UNDONE` (0) while running, `EXPLORE_DONE` (1) once the end is confirmed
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

// A girl at work in a friend's restaurant.
struct WorkSequence : PomBaseBean {
  int64_t uid = 0;
  int friendId = 0;
  int furnitureId = 0;
  int staffId = 0;
  int64_t startTime = 0;
  int status = 0;
};

// A request for work at somebody's device.
struct WorkRequest : PomBaseBean {
  static constexpr int DEVICE_TYPE_VENDING = 0;  // for scripts

  int from_user_id = 0;
  int to_user_id = 0;
  int device_type = 0;
  int64_t time = 0;
};

// A family facility at work, with up to five girls.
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
  int from_user_id = 0;       // the lender
  std::string from_nickname;  // the lender's nickname
  int to_user_id = 0;         // the restaurant owner the girl works for
  std::string to_nickname;    // that owner's nickname
  int64_t staff_uid = 0;      // the lent girl's uid (unique per owned girl)
  int staff_price = 0;
  int64_t staff_id = 0;       // the lent girl's design id (which girl she is)
  int64_t furniture_uid = 0;  // uid of the take-out counter she works at
  int furniture_id = 0;       // design id of that counter
  int furniture_y = 0;        // row of that counter in the owner's restaurant, by which the job is found
  bool agree = false;         // the restaurant owner has agreed to the work
  int64_t agree_time = 0;     // when it was agreed
  std::string mail_id;        // id of the mail that carried the request
  bool send_from_reward = false;
  int staff_c_head_id = 0;     // head-wear the girl wears, to draw her at the other restaurant
  int staff_c_dress_id = 0;    // dress she wears
  int staff_c_face_id = 0;     // face-wear she wears
  bool staff_awaking = false;  // she is awakened (drawn in her awakened look)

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
