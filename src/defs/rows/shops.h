// Shops, the market, draws and other chances, VIP levels, rankings.
#pragma once
#include "defs/reading/cells.h"
#include "defs/server_time.h"

namespace game {

struct PomCatBox;

// ---- shops
struct CurrencyBean : Record {  // packs of one currency that are bought with another
  static constexpr int TYPE_COIN_PACK = 1;

  int Id = 0, Type = 0, CurrencyType = 0, GetNumber = 0, Bonus = 0, FirstBonus = 0;
  float Price = 0;
  std::string Name, Desc;

  void onRead();
};
struct Currency {
  static inline Rows<CurrencyBean> datas, dataCoins;
  static void onLoaded();
};

struct MysticShopDefBean : Record {
  int Id = 0, type = 0, ItemID = 0, CurrencyType = 0, Price = 0, Number = 0, Weight = 0, VipMin = 0, VipMax = 0;
  std::string Name;

  int priceFor(int vipLevel) const;
};
struct MysticShopDef {
  static inline Rows<MysticShopDefBean> datas;
  static int renewalPrice(int renewalsToday);  // crystals for renewing the shop's goods once more
};

struct MysticThreadDefBean : Record {  // what the mystery visitor asks for
  int Id = 0, UnlockLv = 0, Weight = 0;
  std::string Desc, ThreadItem, Reward;
  RewardList threadItems, rewards;

  void onRead();
};
struct MysticThreadDef {
  static inline Rows<MysticThreadDefBean> datas;
  static Ref<MysticThreadDefBean> getMysticThread(int threadId) { return rowById(datas, threadId); }
};

struct MasterShopDefBean : Record {
  int ID = 0, UnlockHeart = 0;
  std::string Desc, Formula, Reward;
};
struct MasterShopDef {
  static inline Rows<MasterShopDefBean> datas;
};

struct MainIngreCommodityBean : Record {  // what each upgrade of the ingredient shop costs
  int ID = 0, UnlockLv = 0, Gold = 0;
  std::string Material;
  RewardList rewards;

  void onRead() { rewards = RewardBean::decodeList(Material); }
};
struct MainIngreCommodityDef {
  static inline Rows<MainIngreCommodityBean> datas;
};

struct MainIngreShopBean : Record {
  int ID = 0, UnlockLv = 0, Number = 0, Increase = 0, Time = 0, CurrencyType1 = 0, Price1 = 0, increaseTime = 0;
};
struct MainIngreShopDef {
  static inline Rows<MainIngreShopBean> datas;
  static int unlockLv(int id);
};

struct MarketLvBean : Record {
  int Id = 0, RestaurantLv = 0, CurrencyType = 0, Price = 0;
  float Multiple = 0;  // the highest price, as a multiple of the usual one
};
struct MarketLvDef {
  static inline Rows<MarketLvBean> datas;
};

struct GiftDefBean : Record {
  int ID = 0, Quality = 0, Value = 0, Weight = 0;
  float HobbyCoefficient = 0;
  std::string Name, Desc;
  Array<int> Staff;
};
struct GiftDef {
  static inline Rows<GiftDefBean> datas;
  static inline Array<Rows<GiftDefBean>> dataByQuality = Array<Rows<GiftDefBean>>(6);

  static void onLoaded();
  static Rows<GiftDefBean> getGiftDefs(int quality) { return dataByQuality[quality]; }
  static Rows<GiftDefBean> getGiftDefs(const Array<int>& qualities);
};

struct DiscountPackageDefBean : Record {
  enum Period { daily = 2, weekly, monthly };  // `UnlockType`: the period in which `Times` may be bought

  int ID = 0, CurrencyType = 0, Type = 0, ItemID = 0, Order = 0, Times = 0, UnlockType = 0, UnlockValue = 0,
      UnlockVIPLv = 0, UnlockID = 0, VIPExp = 0;
  float Price = 0, ShowPrice2 = 0;
  std::string Name, StartTime, FinishTime;
  int64_t staTime = -1, endTime = -1;  // -1: no limit on this side

  void readSaleTimes();  // fills staTime and endTime
  bool isOffered(int64_t now, int vipLevel) const;
  bool isLimited() const { return Times > 0; }
  int64_t priceOf(int count) const { return count * roundEven(Price); }
};
struct DiscountPackageDef {
  static inline Rows<DiscountPackageDefBean> datas;
};

// ---- draws
struct PoolTypeBean : Record {  // two rows for each pool: one draw, and ten
  int ID = 0, Type = 0, CurrencyType = 0, Price = 0, RareStaff = 0, RareItem = 0, RareChip = 0, LeastStaff = 0,
      LeastItem = 0, LeastChip = 0, grounp = 0;
  std::string Name, StartTime, EndTime;
  bool Display = false;
  float Discount = 0;
};
struct PoolTypeDef {
  static inline Rows<PoolTypeBean> datas;
  static int getPrice(int type) { return type < datas.size() ? datas[type]->Price : 0; }
  static int getActualPrice(int type);
  static Ref<PoolTypeBean> getPoolTypeBean(int id);
  static int getPoolTypeBeanGroup(int id);
  // Whether the table opens the pool with this id at present. Activities, which can open further pools, don't count.
  static bool isOpenByTable(int idOfOne, std::function<bool(const std::string&, const std::string&)> isNow = isBetween);
};

struct ThemePoolTypeBean : Record {
  int Id = 0, currencyType = 0, onePrice = 0, tenPrice = 0, ShopId = 0, Sequence = 0, ThemeCard = 0, ModuleNumbers = 0,
      GashaponID = 0;
  std::string Name, bgImg, StartTime, EndTime, ShowTime, GashaponShow;
  bool Display = false;
  float Discount = 0;
};
struct ThemePoolTypeDef {
  static constexpr int oneDraw = 1, tenDraws = 2;  // as requests name them

  static inline Rows<ThemePoolTypeBean> datas;
  static bool isInActivityTime(const Ref<ThemePoolTypeBean>& theme) {
    return isBetween(theme->StartTime, theme->EndTime);
  }
  static bool isInShowTime(const Ref<ThemePoolTypeBean>& theme) {
    return ServerTime::now() >= Date::parseDate(theme->ShowTime, true);
  }
  static bool isShow(const Ref<ThemePoolTypeBean>& theme);
  static int getPrice(int id, bool ten);
  static int getActualPrice(int id, bool ten);
  // Returns the price after all discounts, like `getActualPrice`. For the server, which passes the discount of the
  // player's activity.
  static int priceInSale(int id, bool ten, double activity);
  static bool isDiscounted(const Ref<ThemePoolTypeBean>& theme);  // by an activity, or by its own sale
  static Ref<ThemePoolTypeBean> getPoolTypeBean(int id);
};

struct ThemePoolCardBean : Record {
  int ID = 0, ItemType = 0, ItemID = 0, Number = 0, RoundNum = 0, Rare = 0, ThemeType = 0;
  std::string Desc;
};
struct ThemePoolCardDef {
  static inline Rows<ThemePoolCardBean> datas;
  static Rows<ThemePoolCardBean> cardsOf(int themeType);
  static int getThemeType(int type, int id);  // -1 if it belongs to no theme
};

struct Server_MonthCardBean : Record {  // the server's rules for a month card
  int Id = 0;
  int ReapTimes = 0;  // only the first row counts: -1 switches off the lesson that follows a new month card
};
struct Server_MonthCardDef {
  static inline Rows<Server_MonthCardBean> datas;
};

struct CatBoxDefBean : Record {  // boxes that cats are fed from
  int id = 0, Qaulity = 0, Time = 0;
  std::string Name, FishNumber;
  Array<std::string> LvRewards, Probability;
};
struct CatBoxDef {
  static inline Rows<CatBoxDefBean> datas;
  static int getlv(const Ref<PomCatBox>& catBox);    // 0 to 5, by the number of fish in it
  static bool getman(const Ref<PomCatBox>& catBox);  // man: full
};

struct FortuneCatDefBean : Record {
  int Id = 0, CurrencyType = 0, Price = 0, UnlockVIP = 0;
  std::string Name, Reward, Weight;
  int baseReward = 0;

  void onRead() { baseReward = parseInt(Reward.substr(0, Reward.find('|'))); }
};
struct FortuneCatDef {
  static inline Rows<FortuneCatDefBean> datas;
};

struct RollWheelDataBean : Record {
  int Id = 0, Type = 0, ItemID = 0, CurrencyType = 0, Price = 0, Sum = 0, Weight = 0;
  std::string Name;
};
struct RollWheelData {
  static inline Rows<RollWheelDataBean> datas;
};

struct WishTreeBean : Record {
  int id = 0, TotalPage = 0, Page = 0, Type = 0, ItemID = 0, Number = 0, Price = 0, Water = 0, UnlockLv = 0;
  std::string Name;
};
struct WishTreeDef {
  static inline Rows<WishTreeBean> datas;
};

// ---- rankings, invitations, stores
struct RankRewardBean : Record {
  int Id = 0, LowerLimit = 0, UpperLimit = 0;  // the first and the last place that get this reward
  std::string rewardText;
  RewardList Reward;

  void onRead();
};
RewardList rankReward(const Rows<RankRewardBean>& ranks, int rank);  // `rank` counts from 0

struct RankRate {
  static inline Rows<RankRewardBean> datas;
  static RewardList getReward(int rank) { return rankReward(datas, rank); }
};
struct RankRose {
  static inline Rows<RankRewardBean> datas;
  static RewardList getReward(int rank) { return rankReward(datas, rank); }
};
struct RankSocial {
  static inline Rows<RankRewardBean> datas;
  static RewardList getReward(int rank) { return rankReward(datas, rank); }
};

struct InviteBean : Record {
  int Id = 0, FriendLv1 = 0, FriendLv2 = 0;
  std::string Description, Reward1, Reward2;
  Ref<RewardBean> reward1, reward2;

  int levelFor(int index) const { return index == 0 ? FriendLv1 : FriendLv2; }
  Ref<RewardBean> reward(int index) const { return index == 0 ? reward1 : reward2; }
  void onRead();
};
struct Invite {
  static inline Rows<InviteBean> datas;
};

struct ChannelsDefBean : Record {
  int channelID = 0;
  std::string name, package, storePakcage, toStoreUrl;
};
struct ChannelsDef {
  static inline Rows<ChannelsDefBean> datas;
  static Ref<ChannelsDefBean> getChannelsDefBean(int channelID);
};

// ---- VIP levels and the daily check-in
struct VIPBean : Record {
  int ID = 0;
  float Number = 0;
  std::string MonthReward;  // a digit for each day, by which its reward is multiplied
  std::string Package, EverydayItem;
  int CurrencyType = 0, ShowPrice = 0, Price = 0, HeadPortrait = 0, AvatarBox = 0, Message = 0, Popular = 0,
      Friends = 0, GiftStaff = 0, Borrow = 0, FreeFlower = 0, EverydayGold = 0, Turntable = 0, Vending = 0,
      VendingNumber = 0, HelpTimes = 0, MarketPlace = 0, ThumbsUp = 0;
  float MarketCharge = 0, MainIngreDisc = 0, MysticShop = 0;
  int Exp = 0;
  Array<int> MonthRewardMulti = Array<int>(31);
  RewardList Reward;
  Array<float> valueUpper;  // in the order of the VIP dialog

  void onRead();
};
struct VIP {
  static inline Rows<VIPBean> datas;
};

struct MonthRewardBean : Record {
  int Id = 0;
  Array<std::string> rewardTexts;
  Array<Ref<RewardBean>> Reward;  // by day

  void onRead();
};
struct MonthReward {
  static inline Rows<MonthRewardBean> datas;
};

}  // namespace game
