// Take-out orders and vehicles.
#pragma once
#include "defs/reward_bean.h"
#include "model/beans/belongings/items.h"
#include "wire/pom_base_bean.h"

namespace game {

struct UserInfo;
struct UserStaff;

// One kind of goods that an order asks for.
struct PomTakeoutOrderItemBean : PomItem {
  int64_t bean_id = 0;    // id of this entry of the order
  bool clear = false;     // whether the goods are packed
  bool seekHelp = false;  // whether the player has asked friends for these goods
  int templateId = 0;
  std::string assistNickname;  // the friend who has supplied the goods
  int assistUserId = 0;        // the user id of that friend

  // Whether a girl's skill has taken effect, so that the player can pack one kind of goods for free.
  static inline bool useskillflag = false;

  bool write(JavaReader& out) override;

  bool isClear() const { return clear; }
  void setClear(bool value) { clear = value; }
  bool isSeekHelp() const { return seekHelp; }
  void setSeekHelp(bool value) { seekHelp = value; }
  int getTemplateId() const { return templateId; }
  void setTemplateId(int value) { templateId = value; }
  std::string getAssistNickname() const { return assistNickname; }
  void setAssistNickname(const std::string& value) { assistNickname = value; }
  int getAssistUserId() const { return assistUserId; }
  void setAssistUserId(int value) { assistUserId = value; }
};

// One kind of goods that a friend's order asks for.
struct PomTakeoutFriendOrderItemBean : PomTakeoutOrderItemBean {
  int userId = 0;
  Ref<UserInfo> info;

  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  Ref<UserInfo> getInfo() const { return info; }
  void setInfo(const Ref<UserInfo>& value) { info = value; }
};

// A take-out order.
struct PomTakeoutOrderBean : PomBaseBean {
  int64_t bean_id = 0;                       // id of the order on the server
  int order_template_id = 0;                 // row in the table `Order`
  int64_t vehicle_uid = 0;                   // row of the order's vehicle in the table `Order_Ride`
  int64_t next_cd_over_time = 0;             // when the next order appears, which replaces this one
  Ref<UserStaff> staff;                      // the girl who delivers the order
  List<Ref<PomTakeoutOrderItemBean>> items;  // the goods that the guest has ordered
  List<Ref<RewardBean>> rewards;
  int64_t send_time = 0;      // when the girl left
  int64_t send_over = 0;      // when the girl is back
  bool clear = false;         // stored, no effect
  int user_id = 0;            // the order's owner; stored, no effect
  int order_type = 0;         // the kind of order; stored, no effect
  float addCoinMultiple = 1;  // factor for the coins that the order brings; stored, no effect
  float addExpMultiple = 1;   // factor for the experience that the order brings; stored, no effect

  bool isCding() const;  // whether the next order hasn't appeared yet
  bool isSending() const;
  bool isFinish() const;  // whether the order was delivered and the reward isn't claimed yet
  // Whether the order waits for its goods.
  bool isOrdertaking() const { return !isCding() && !isSending() && !isFinish(); }
  bool isDisPatch() const;                       // whether the player holds all goods that are still missing
  void setItemClear(int64_t beanId, bool flag);  // marks the goods as packed; ignores `flag`

  int getOrder_template_id() const { return order_template_id; }
  void setOrder_template_id(int value) { order_template_id = value; }
  int64_t getVehicle_uid() const { return vehicle_uid; }
  void setVehicle_uid(int64_t value) { vehicle_uid = value; }
  int64_t getNext_cd_over_time() const { return next_cd_over_time; }
  void setNext_cd_over_time(int64_t value) { next_cd_over_time = value; }
  Ref<UserStaff> getStaff() const { return staff; }
  void setStaff(const Ref<UserStaff>& value) { staff = value; }
  List<Ref<PomTakeoutOrderItemBean>> getItems() const { return items; }
  void setItems(const List<Ref<PomTakeoutOrderItemBean>>& value) { items = value; }
  List<Ref<RewardBean>> getRewards() const { return rewards; }
  void setRewards(const List<Ref<RewardBean>>& value) { rewards = value; }
  int64_t getSend_time() const { return send_time; }
  void setSend_time(int64_t value) { send_time = value; }
  int64_t getSend_over() const { return send_over; }
  void setSend_over(int64_t value) { send_over = value; }
  bool isClear() const { return clear; }
  void setClear(bool value) { clear = value; }
  int getUser_id() const { return user_id; }
  void setUser_id(int value) { user_id = value; }
  int getOrder_type() const { return order_type; }
  void setOrder_type(int value) { order_type = value; }
  float getAddCoinMultiple() const { return addCoinMultiple; }
  void setAddCoinMultiple(float value) { addCoinMultiple = value; }
  float getAddExpMultiple() const { return addExpMultiple; }
  void setAddExpMultiple(float value) { addExpMultiple = value; }

 private:
  bool wasSent() const { return send_time > 0 && send_over > 0; }
};

// Orders that aren't shown. The game doesn't use this record.
struct PomTakeoutOrderIgnore : PomBaseBean {
  List<int> ignoreIds;

  List<int> getIgnoreIds() const { return ignoreIds; }
  void setIgnoreIds(const List<int>& value) { ignoreIds = value; }
};

// What a vehicle adds to rewards.
struct PomTakeoutOrderVehicleEffect : PomBaseBean {
  int type = 0;
  float effect = 0;  // 0.2 for a fifth more

  int getType() const { return type; }
  void setType(int value) { type = value; }
  float getEffect() const { return effect; }
  void setEffect(float value) { effect = value; }
};

// A vehicle with which girls deliver orders.
struct PomTakeoutOrderRide : PomBaseBean {
  static constexpr int STATUS_READY = 0;
  static constexpr int STATUS_DELIVERY = 1;
  static constexpr int EFFECT_TYPE_COIN = 1;
  static constexpr int EFFECT_TYPE_EXP = 2;

  int64_t createTime = 0;   // when the player got the vehicle
  int64_t bean_id = 0;      // id of the vehicle on the server; stored, no effect
  int64_t template_id = 0;  // row in the table `Order_Ride`
  int status = 0;           // `STATUS_READY` or `STATUS_DELIVERY`
  std::string name;
  int CurrencyType = 0;  // the currency of the price; stored, no effect
  int price = 0;
  int64_t rentTime = 0;                                       // when the rent of the vehicle ends
  float cutTime = 0;                                          // the share of the delivery time that the vehicle saves
  List<Ref<PomTakeoutOrderVehicleEffect>> effects = nullptr;  // what the vehicle adds to rewards
  int sequence = 0;                                           // position in lists; stored, no effect
  int addCoins = 0;                                           // coins that the player has earned with the vehicle
  int addExps = 0;                                            // experience that the player has earned with the vehicle

  bool isAvailable() const { return status == STATUS_READY; }  // for scripts
  bool isTimeOut() const;                                      // whether the rent of the vehicle has run out
  float getEffect(int type) const;                             // returns 0 if the vehicle has no such effect

  int64_t getTemplate_id() const { return template_id; }
  void setTemplate_id(int64_t value) { template_id = value; }
  int getStatus() const { return status; }
  void setStatus(int value) { status = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  int getCurrencyType() const { return CurrencyType; }
  void setCurrencyType(int value) { CurrencyType = value; }
  int getPrice() const { return price; }
  void setPrice(int value) { price = value; }
  int64_t getRentTime() const { return rentTime; }
  void setRentTime(int64_t value) { rentTime = value; }
  float getCutTime() const { return cutTime; }
  void setCutTime(float value) { cutTime = value; }
  List<Ref<PomTakeoutOrderVehicleEffect>> getEffects() const { return effects; }
  void setEffects(const List<Ref<PomTakeoutOrderVehicleEffect>>& value) { effects = value; }
  int getSequence() const { return sequence; }
  void setSequence(int value) { sequence = value; }
  int getAddCoins() const { return addCoins; }
  void setAddCoins(int value) { addCoins = value; }
  int getAddExps() const { return addExps; }
  void setAddExps(int value) { addExps = value; }
};

// An older kind of order, which the replies with friends' orders still use.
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

  bool isPreparing() const { return total_status == STATUS_NOT_FINISH; }  // for scripts
  bool isRewarded() const { return total_status == STATUS_TOTAL_REWARDED; }
  bool isExpired(int64_t currTime) const { return total_status != STATUS_TOTAL_SENDING && expire_time < currTime; }
  bool isFinished(int64_t currTimeMM) const { return total_status == STATUS_TOTAL_SENDING && finish_time < currTimeMM; }
  bool isAllPrepared() const;  // for scripts
  // Copies all fields that are sent; both orders then share the lists.
  void copyFrom(const Ref<TakeoutOrderBean>& other);

  int64_t getStartTime() const { return start_time; }
  void setStartTime(int64_t time) { start_time = time; }
  Ref<UserStaff> getUserStaff() const { return staff; }
  void setUserStaff(const Ref<UserStaff>& girl);

 private:
  int64_t start_time = 0;
  Ref<UserStaff> staff;
};

// A request to a friend for goods that an order needs.
struct TakeoutOrderRequestBean : PomBaseBean {
  int id = 0;
  int user_id = 0;
  int friend_id = -1;
  std::string friend_name;
  int order_id = 0;
  int item_id = 0;
  Ref<RewardBean> item_bean = make<RewardBean>();
  int64_t expire_time = 0;

  bool sameAs(const Ref<TakeoutOrderRequestBean>& other) const;  // whether players, order and item are the same
};

// An older kind of vehicle.
struct TakeoutOrderVehicle : PomBaseBean {
  static constexpr int STATUS_READY = 0, STATUS_DELIVERY = 1, STATUS_BORROW = 2;

  int id = 0;
  int placeId = 0;
  int64_t uid = 0;
  int status = STATUS_READY;
  int64_t availableTime = 0;

  bool isAvailable() const { return status == STATUS_READY; }  // for scripts
  void setStatus(int value) { status = value; }
};

}  // namespace game
