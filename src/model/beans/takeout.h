// Take-out orders and vehicles.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/items.h"
#include "wire/pom_base_bean.h"

namespace game {

struct UserInfo;
struct UserStaff;

// Something an order asks for.
struct PomTakeoutOrderItemBean : PomItem {
  int64_t bean_id = 0;         // the order item's own id
  bool clear = false;          // true once the good has been supplied
  bool seekHelp = false;       // true while the owner has asked friends to supply this good
  int templateId = 0;          // the good's template
  std::string assistNickname;  // nickname of the friend who supplied the good
  int assistUserId = 0;        // user id of that friend
};

// Something a friend's order asks for.
struct PomTakeoutFriendOrderItemBean : PomTakeoutOrderItemBean {
  int userId = 0;
  Ref<UserInfo> info;
};

// An order.
struct PomTakeoutOrderBean : PomBaseBean {
  int64_t bean_id = 0;                       // the order's unique id
  int order_template_id = 0;                 // index of the order's row in the take-out order design table `Order`
  int64_t vehicle_uid = 0;                   // the vehicle chosen for the order, given as the vehicle's template id
  int64_t next_cd_over_time = 0;             // end of the slot's cool-down
  Ref<UserStaff> staff;                      // the staff member assigned to the order
  List<Ref<PomTakeoutOrderItemBean>> items;  // the goods the order asks for
  List<Ref<RewardBean>> rewards;
  int64_t send_time = 0;      // when the delivery was sent
  int64_t send_over = 0;      // when the delivery ends
  bool clear = false;         // stored
  int user_id = 0;            // the owning player's id
  int order_type = 0;         // the order's kind
  float addCoinMultiple = 1;  // coin-reward multiplier
  float addExpMultiple = 1;   // experience-reward multiplier
};

// Orders that aren't shown.
struct PomTakeoutOrderIgnore : PomBaseBean {
  List<int> ignoreIds;
};

// What a vehicle adds to rewards.
struct PomTakeoutOrderVehicleEffect : PomBaseBean {
  int type = 0;
  float effect = 0;  // 0.2 for a fifth more
};

// A vehicle.
struct PomTakeoutOrderRide : PomBaseBean {
  static constexpr int STATUS_READY = 0;
  static constexpr int STATUS_DELIVERY = 1;
  static constexpr int EFFECT_TYPE_COIN = 1;
  static constexpr int EFFECT_TYPE_EXP = 2;

  int64_t createTime = 0;   // when the player got the vehicle
  int64_t bean_id = 0;      // the vehicle's unique id
  int64_t template_id = 0;  // index of the vehicle's row in the vehicle design table `Order_Ride`
  int status = 0;           // `STATUS_READY` or `STATUS_DELIVERY`
  std::string name;         // display name
  int CurrencyType = 0;     // currency code of the vehicle's price
  int price = 0;            // the vehicle's price
  int64_t rentTime = 0;     // when a rented vehicle expires
  float cutTime = 0;        // the vehicle's delivery-time cut
  List<Ref<PomTakeoutOrderVehicleEffect>> effects = nullptr;  // the vehicle's reward effects
  int sequence = 0;                                           // display order
  int addCoins = 0;                                           // coins the vehicle has earned
  int addExps = 0;                                            // restaurant experience the vehicle has earned

  bool isAvailable() const { return status == STATUS_READY; }
};

// An order in its older form, as friends' lists still bring it.
struct TakeoutOrderBean : PomBaseBean {
  static constexpr int STATUS_NOT_FINISH = 0;
  static constexpr int STATUS_NEED_HELP = -1;
  static constexpr int STATUS_FILLED = -2;
  static constexpr int STATUS_TOTAL_REWARDED = -3;
  static constexpr int STATUS_TOTAL_SENDING = -4;

  int order_id = 0;
  int user_id = 0;
  int place_id = 0;
  int64_t vehicle_uid = 0;
  int64_t expire_time = 0;
  int64_t finish_time = 0;
  int ap_cost = 0;
  int64_t staff_uid = 0;
  bool contain_request = false;
  List<Ref<RewardBean>> items;
  List<std::string> friendsNames;
  List<int> status;  // one for each of `items`
  List<Ref<RewardBean>> rewards;
  std::string nick_name;
  int total_status = 0;
  int customer_id = 0;
};

// A friend asked for something an order needs.
struct TakeoutOrderRequestBean : PomBaseBean {
  int id = 0;
  int user_id = 0;
  int friend_id = -1;
  std::string friend_name;
  int order_id = 0;
  int item_id = 0;
  Ref<RewardBean> item_bean = make<RewardBean>();
  int64_t expire_time = 0;
};

}  // namespace game
