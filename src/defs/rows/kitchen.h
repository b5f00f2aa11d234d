// Dishes, ingredients, recipes. The id of a dish is its index in the table. Lists by star begin with star 1.
#pragma once
#include "defs/reading/cells.h"
#include "defs/rows/items.h"

namespace game {

struct StaffBean;

struct MenuDefBean : Record {
  int Id = 0;
  std::string Name, Desc;
  int FoodType = 0;   // one of the kinds in `MenuDef`
  int MonitorID = 0;  // frame in the pictures of its kind
  int Rare = 0, Sequence = 0, UnlockType = 0, UnlockId = 0, UnlockCook = 0, orderUnlock = 0;
  Array<int> EXP, Number, APCost, Price, GP;  // per cooking; `Price` is per portion
  Array<float> Time;                          // minutes
  Array<int> ResearchTime, ResearchAP, ResearchCook, StarEXP;
  Array<int> StarNumber;  // how many cooked portions give the dish a point of experience
  Array<int> adjustTime;  // how often the heat can be set
  Array<std::string> intervalTemp;
  Array<List<int>> interval;  // seconds until the heat can be set again
  std::string material;
  Array<std::string> RMaterial;  // materials for the next star; index 0 is from star 1 to 2
  int ResearchStar = 0, UpIngre = 0, UpIngreNumber = 0;
  int fmbasenumber = 0, FMUnlockCook = 0;  // in the family's kitchen: portions, and the cooking that the girl needs
  std::string fmmaterial;

  Ref<RewardBean> material0, material1, fmmaterial0, fmmaterial1;
  RewardList materials, fmmaterials;
  Array<RewardList> studyMaterial;

  void onRead();
  RewardList getStudyMaterial(int star) const;
};

struct MenuDef {
  enum Kind { cakes = 1, pastries, coldDesserts, drinks, partyDishes };  // values of `FoodType`
  static constexpr int UNLOCK_TYPE_LEVEL = -1, UNLOCK_TYPE_Story = 0, UNLOCK_TYPE_BuyBYCoins = 1,
                       UNLOCK_TYPE_Achieve = 2, UNLOCK_TYPE_BuyBYCrystal = 3, UNLOCK_TYPE_TEMP = 4,
                       UNLOCK_TYPE_CUSTOMERTASK = 6;
  static inline Rows<MenuDefBean> datas;

  static Rows<MenuDefBean> getMenuTypeList(int foodType);
  // A locked dish has no star; it shows the values of star 1.
  static int getBaseCount(int dishId, int dishStar) { return datas[dishId]->Number[std::max(dishStar, 1) - 1]; }
  static int getTempMaxCount(int dishId, int dishStar) { return datas[dishId]->adjustTime[std::max(dishStar, 1) - 1]; }
  // How many portions give the dish a point of experience if this girl cooks it; -1 for no particular girl.
  static int getCouldAddExpMenuCount(int dishId, int dishStar, int64_t staffuid);
  static int getCouldAddExpMenuCount(int dishId, int dishStar, const Ref<StaffBean>& staff);
};

struct M_MainIngreDef {
  static inline Rows<ItemDefBean> datas;
};

struct RecipeDefBean : Record {
  int Id = 0;
  std::string Desc;
  int UnlockHeart = 0;
  std::string Formula, Reward;
  int Time = 0, UseTime = 0, order = 0;
  bool Display = false;
  std::string StartTime, EndTime;
  RewardList formulaReward, rewards;

  void onRead();
};
struct RecipeDef {
  static inline Rows<RecipeDefBean> datas;
};

}  // namespace game
