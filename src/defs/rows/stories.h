// Stories, pictures, words and questions of the girls; guests with a story; outings.
#pragma once
#include "defs/reading/cells.h"

namespace game {

struct StaffStoryBean : Record {
  int ID = 0, StaffId = 0;
  std::string Name;
  int UnlockType = 0, UnlockValue = 0;  // -1: open from the start
  std::string UnlockDesc, Script, Rewards, banner;
  int UnlockScript = 0;
};
struct StaffStoryDef {
  static inline Rows<StaffStoryBean> datas;
};

struct Staff_CGBean : Record {
  int Id = 0, StaffID = 0, StoryID = 0, Sequence = 0;
  std::string Name, ResourceName;
  bool newflag = false;  // whether the player hasn't looked at it yet
};
struct Staff_CGDef {
  static inline Rows<Staff_CGBean> datas;
  static Rows<Staff_CGBean> getCGs(int staffId);
  static void setnew(int storyId);
};

struct Staff_DialogBean : Record {
  int Id = 0, StaffId = 0;
  std::string GroupIDs;  // with commas: 1-7 staff room, 8 recruitment, 9 earnings while away
  int MotionID = 0;
  std::string DialogueVoice, Dialogue, Name;  // `Name`: "-1" if it isn't in the list of voices
};
struct Staff_DialogDef {
  static inline Rows<Staff_DialogBean> datas;
  static Ref<Staff_DialogBean> getRecuritWord(int staffId);
  static Rows<Staff_DialogBean> getDialogs(int staffId, int groupId);
  static Rows<Staff_DialogBean> getDialogs(int staffId);     // the girl's lines that are in the list of voices
  static void initC_OrderDef(Rows<Staff_DialogBean>& list);  // sorts by name
};

struct StaffChatDefBean : Record {
  int ID = 0, StaffID = 0, Motion = 0, Expression = 0;
  int State = 0;  // when it may be said: ground floor, upper floor, cook, waiter, flyers, lively, tired, guests ...
  std::string Lines;
};
struct Staff_ChatDef {
  static inline Rows<StaffChatDefBean> datas;
};

struct Staff_QuestionBean : Record {
  int Id = 0, StaffID = 0, MotionID = 0;
  std::string StaffQuestion;
  Array<std::string> StaffOptions;
  int Questionkey = 0;  // the right answer, from 1
  std::string DialogueVoice, Reward;
};
struct Staff_QuestionDef {
  static inline Rows<Staff_QuestionBean> datas;
  static bool haveQ(int staffId);                    // whether there is one that the player hasn't answered yet
  static Ref<Staff_QuestionBean> getQ(int staffId);  // a random one of these
};

struct Customer_QuestionBean : Record {
  int Id = 0, CustomerID = 0;
  std::string StaffQuestion;
  Array<std::string> StaffOptions;
  int Questionkey = 0;
  std::string Reward;
};
struct Customer_QuestionDef {
  static inline Rows<Customer_QuestionBean> datas;
  static bool haveQ(int guestId);  // gk, guke: guest
  static Ref<Customer_QuestionBean> getQ(int guestId);
};

// ---- guests with a favourite dish and a story
struct Staff_CustomerBean : Record {
  int ID = 0, AnimaID = 0, Gender = 0;
  std::string StaffName, StaffAge, StaffStature, StaffDesc, SweetName, Tip1, Tip2, TaskID;
  int LikeSweet = 0;  // a dish, -1 for none
  std::string LikeTheme, Taskstage, DropItem;
  int UnlockTimes = 0;
  Ref<RewardBean> dropItem;

  void onRead() { dropItem = RewardBean::decode(DropItem); }
};
struct Staff_CustomerDef {
  static inline Rows<Staff_CustomerBean> datas;
  static Ref<Staff_CustomerBean> getDropbyCustomer(const Ref<RewardBean>& item);
};

// ---- outings
struct Staff_ShoppingDefBean : Record {
  int Id = 0;
  std::string Name, desc, StartBranchIds, StartBranchWeights, RareReward;
  int CurrencyType = 0, Price = 0, ShoppingCD = 0;
  int DailyTimes = 0;  // how many tickets it takes
  bool DateShop = false;

  int firstBranch() const;  // row of the scene that comes first
};
struct Staff_ShoppingDef {
  static constexpr int DATE_GUIDE = 21;  // the consumable that a date takes
  static inline Rows<Staff_ShoppingDefBean> datas;
};

struct Staff_ShoppingBranchDefBean : Record {
  int Id = 0;
  std::string Name, desc, ScriptName, StaffDropIds, NextBranchIds, NextBranchWeights, UnlockType, UnlockValue;
  int StaffExp = 0, FavorabilityPoint = 0, DropId = 0;
  bool timesClear = false;
};
struct Staff_ShoppingBranchDef {
  static inline Rows<Staff_ShoppingBranchDefBean> datas;
};

struct staff_DateShopBean : Record {
  int Id = 0, type = 0, ItemID = 0, CurrencyType = 0, Price = 0, Number = 0, Weight = 0;
  std::string Name, Shop;
};
struct staff_DateShop {
  static inline Rows<staff_DateShopBean> datas;
  static Rows<staff_DateShopBean> getlistbyw(int place);
  static Ref<staff_DateShopBean> getrdm(int place);
  static Ref<staff_DateShopBean> getrdm();
};

}  // namespace game
