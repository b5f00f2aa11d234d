// The girls as the tables describe them: who they are and how they grow. A girl's id is her index in the table.
#pragma once
#include "defs/numbers/staff_property.h"
#include "defs/reading/cells.h"

namespace game {

struct StaffBean;
struct UserStaff;

struct StaffDefBean : Record {
  int Id = 0;
  std::string Name;
  int Rare = 0;                         // 1 N, 2 R, 3 SR, 4 SSR, 5 UR
  int Knife = 0, Speed = 0, Charm = 0;  // weights; the largest is what the girl is best at (knife: cooking)
  int AnimaID = 0;                      // skin of her figure
  int Shape = 0, ypianyi = 0;           // size in percent and height of her portrait
  std::string layer2djsonfilename;      // her portrait
  std::string LoadingPIC, SummonPIC, RoomPIC, NamePIC, FullbodyP;
  int PoolType = 0, Skill = 0, Character = 0, Likability = 0, Weight = 0;
  byte ComposePiece = 0;  // how many pieces make this girl
  int DecomposePiece = 0, PieceID = 0;
  int LikeFoodID = 0;
  std::string LikeGiftID;
  // The girl's profile. The columns have the names that the writers gave them.
  std::string 名字, 声优, 品种, 性格;    // full name, voice, breed, character
  std::string 喜好, 身高, 相关者, 简介;  // likes, height, those close to her, introduction
  std::string ShowTime;                  // when the girl may first be shown
  std::string StaffBirthday;             // "MMdd", or "-1" for a secret
  int StaffFightID = 0;
  std::string Letter, Reply;
  Array<std::string> starPotentialText;  // by star: cooking, speed, charm
  Array<List<int>> starPotential;
  Array<int> freeAbility;  // by star: points a level that the player may spend
  RewardList likeGift;

  void onRead();
  int getTotlePerproty(int star) const { return freeAbility[star - 1]; }
  std::string getBirthDayStr() const;
};

struct StaffDef {
  static constexpr int WORD_TYPE_STANDBY = 0, WORD_TYPE_WORKING = 1, WORD_TYPE_TIRED = 2, WORD_TYPE_WANTGIFT = 3;
  static constexpr int MAX_NAME_LENGTH = 7;  // of a name that the player gives the girl
  static inline Rows<StaffDefBean> datas;
  static inline Rows<StaffDefBean> noNStaff;  // the girls whom loading screens and shared pictures may show

  static void onLoaded();
  static Ref<StaffDefBean> getRandomStaff();  // null if no girl may be shown
  // for scripts
  static Ref<StaffDefBean> getRandomStaff1(int i) { return i < noNStaff.size() ? noNStaff[i] : nullptr; }
  // Returns how much of this attribute the girl gains with each level.
  static int getStaffStarPerproty(const Ref<UserStaff>& staff, STAFF_PROPERTYPE kind);
  static int getRare(int staffId) { return datas[staffId]->Rare; }
  static int getRareValue(int staffId);
  static bool isNameOfAnother(int staffId, const std::string& name);  // ignores blanks around the name
  static bool isMainEnergy(const Ref<UserStaff>& staff, STAFF_PROPERTYPE kind);
};

struct StaffRareBean : Record {
  int Rare = 0;
  float Coefficient = 0;
  int BaseKnife = 0, BaseSpeed = 0, BaseCharm = 0, BaseVIT = 0, UpperLv = 0;
  int InitStar = 0, UpperStaffStar = 0, UpperQuality = 0;
  int FormulaRare = 0;  // what the rarity counts for in formulas

  void onRead();
};
struct StaffRareDef {
  static constexpr int STAFF_RARE_N = 1, STAFF_RARE_R = 2, STAFF_RARE_SR = 3, STAFF_RARE_SSR = 4, STAFF_RARE_UR = 5;
  static inline const Array<int> formulaValue = {2, 2, 3, 4, 5, 6, 7, 8};
  static inline Rows<StaffRareBean> datas;

  static Ref<StaffRareBean> getStaffRareBean(int rare);
};

// ---- growth. Lists of costs by rarity begin with R, so their index is rarity - 2
struct StaffLvBean : Record {
  int ID = 0, Exp = 0;  // experience needed in all to reach the level
};
struct StaffLv {
  static inline Rows<StaffLvBean> datas;
};

struct StaffStarUpBean : Record {
  int num = 0, rare = 0, star = 0;  // how many girls, of which rarity and star, must be given away for it
  Ref<RewardBean> rb;               // an item that can replace one of them
  std::string v;

  static Ref<StaffStarUpBean> parse(const std::string& text);
};
struct StaffStarBean : Record {
  int staffStar = 0;
  int ChipNumber = 0;   // pieces that it takes to get to this star
  Array<int> StarGold;  // coins from this star to the next, by rarity
  Array<std::string> starNumber;
  List<Ref<StaffStarUpBean>> upbeans;

  void onRead();
};
struct StaffStar {
  static inline Rows<StaffStarBean> datas;
};

struct StaffQualityBean : Record {
  int StaffQuality = 0;
  float AbilityCoe = 0;
  std::string R_Material, SR_Material, SSR_Material, UR_Material;
  Array<RewardList> needMaterials;
  Array<Ref<RewardBean>> needCurrency;

  void onRead();
  RewardList getNeedMaterials(const Ref<StaffBean>& staff) const;  // both are null for a common girl, who has no grades
  Ref<RewardBean> getNeedCurrency(const Ref<StaffBean>& staff) const;
};
struct StaffQualityDef {
  static inline Rows<StaffQualityBean> datas;
};

struct StaffLimitBean : Record {
  int ID = 0, UnlockLv = 0;
  std::string Material;
  int Limit = 0;
};
struct StaffLimit {
  static inline Rows<StaffLimitBean> datas;
};

struct StaffAwakeningBean : Record {
  int StaffID = 0, AwakeningID = 0;
  int Favor = 0;  // hearts that the girl needs
  std::string Material;
  int AwakeningGold = 0, AwakeningSkill = 0;
  float AbilityCoe = 0;
  std::string layer2djsonfilename, LoadingPIC, SummonPIC, RoomPIC, NamePIC, FullbodyP;
  bool Initial = false;  // the girl can't be switched back to her first look
  RewardList materialList;

  void onRead();
};
struct StaffAwakening {
  static inline Rows<StaffAwakeningBean> datas;
  static Ref<StaffAwakeningBean> getStaffAwakeBean(int staffId);
  static float getStaffAwakeAbiCoe(int staffId);  // for scripts
};

}  // namespace game
