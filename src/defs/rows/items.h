// Small things that are kept in the warehouse, and the warehouse itself.
#pragma once
#include "defs/numbers/staff_property.h"
#include "defs/reading/cells.h"

namespace game {

// ---- sizes of storages. Row n is for a storage that has been enlarged n times
struct F_ShelfLimitBean : Record {
  int ID = 0, UnlockLv = 0;
  std::string Material;
  int Limit = 0;
  RewardList needMaterials;

  void onRead() { needMaterials = RewardBean::decodeList(Material); }
};
struct F_ShelfLimitDef {  // dishes
  static inline Rows<F_ShelfLimitBean> datas;
};

struct Item_LimitBean : Record {
  int ID = 0, UnlockLv = 0;
  std::string Material;
  int Limit = 0, Gold = 0;
  RewardList needMaterials;

  void onRead() { needMaterials = RewardBean::decodeList(Material); }
};
struct Item_LimitDef {
  static inline Rows<Item_LimitBean> datas;
};

// ---- kinds of items. Row n - 1 is for kind n
struct TypeBean : Record {
  int ID = 0;
  std::string info, Name, Desc1;
};
struct TypeDef {
  static inline Rows<TypeBean> datas;
};

struct Type_IconBean : Record {
  int Id = 0, MonitorID = 0;
  std::string Name, Desc;  // "null": this picture opens no explanation
};
struct Type_IconDef {
  static inline Rows<Type_IconBean> datas;
};

// What the ingredient and item shops sell. Screens also create one to ask the player about a purchase.
struct ItemDefBean : Record {
  int Id = 0, Type = 0;
  std::string Name, Desc;
  int CurrencyType = 0, Price = 0, Quality = 0;
  bool salesType = false;
};

// ---- articles
struct P_ArticleBean : Record {
  int ID = 0, Type = 0;
  std::string Name, Desc;
  int MonitorID = 0;  // frame of its picture
  int Effect = 0, EffectNumber = 0;
  bool SalesType = false;
  int CurrencyType = 0, Price = 0, Number = 0;  // `Price` is for `Number` pieces together
  int Quality = 0, Weight = 0;
  std::string effect2;  // of potions: what cooking, speed and charm gain, or "null"
  int effect2Time = 0;  // minutes
  int Storage = 0;      // 1: takes up room in the warehouse
  int Place = 0;
  List<int> addProperty;

  void onRead();
  int getProperty(STAFF_PROPERTYPE kind) const;
  int64_t priceOf(int pieces) const { return int64_t(Price) * (pieces / Number); }
};
struct P_Article {
  static constexpr int firework = 61;

  static inline Rows<P_ArticleBean> datas, datas_flower, datas_expbook, datas_potion, datas_build;

  static void onLoaded();
  static Ref<P_ArticleBean> isArticle(int type, int id);
  static int isArticleNeedStorage(int type, int id);
};

struct P_ChipBean : P_ArticleBean {  // pieces that make up a girl
  int StaffID = 0;
};
struct P_Chip {
  static inline Rows<P_ChipBean> datas;
  static Ref<P_ChipBean> getChip(int staffId);
  static std::string getChipName(int staffId);
};

struct P_FrameDefBean : Record {  // frames of profile pictures
  int ID = 0, Type = 0;
  std::string Name, Desc;
  int MonitorID = 0, Effect = 0, EffectNumber = 0;
  bool SalesType = false, display = false;
  int CurrencyType = 0, Price = 0, Number = 0, Quality = 0, Weight = 0;
};
struct P_FrameDef {
  static inline Rows<P_FrameDefBean> datas;
  static Ref<P_FrameDefBean> getDef(int id) { return rowById(datas, id); }
};

struct P_PackDefBean : P_ArticleBean {  // gift packs
  std::string effectString, rewardWeight;
  bool Display = false, isOpen = false;
  bool Storage = false;  // whether it takes up room in the warehouse; hides the number `P_ArticleBean::Storage`
  int ObtainType = 0;
  int showPro = 0;  // 0: its contents aren't shown before it is opened
  RewardList rewards;
  List<int> rewardsWeight;  // the weight of each of `rewards`, in the same order; so sort only copies of `rewards`

  static constexpr int TYPE_OBTAINALL = 1, TYPE_RANDOM = 2, TYPE_SELECT = 3;

  void onRead();
};
struct P_PackDef {
  static inline Rows<P_PackDefBean> datas;
  static Ref<P_PackDefBean> getIdBean(int id) { return rowById(datas, id); }
};

// Whether the player's things of this type are kept beside the warehouse, and never shown in it.
bool isOutsideWarehouse(int type);
int sellingPriceOf(int type, int id);  // coins for one piece from the warehouse; 0 if it can't be sold

struct P_CollectionBean : Record {  // pieces of art
  int ID = 0, Type = 0, Quality = 0, Weight = 0, Icon = 0;
  std::string Name, Desc, Reward, Repeat, PicName, CG;
};
struct P_Collection {
  static inline Rows<P_CollectionBean> datas;
  static Ref<P_CollectionBean> getCollection(int id) { return rowById(datas, id); }
};

}  // namespace game
