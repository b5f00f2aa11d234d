// Screens on which the player chooses goods, for a place of the stall or for a buy order. There are five tabs of
// dishes, one of ingredients and one of building materials.
#pragma once
#include "defs/rows/items.h"
#include "defs/rows/kitchen.h"
#include "market/market_parts.h"
#include "ui/blocks/buttons/icon_table.h"

namespace game {

// The chosen goods. One of the three pairs is set.
struct GoodsChoice {
  Ref<MenuDefBean> menuDef;
  Ref<StorageDish> dishBean;
  Ref<ItemDefBean> materialDef;
  Ref<StorageMaterial> materialBean;
  Ref<P_ArticleBean> itemDef;
  Ref<StorageItem> itemBean;
  int placeId = -1;
};

struct GoodListItem_Data : GridItem_Data, GoodsChoice {};

class GoodsPicker : public DialogBehaviour {
 public:
  void setShowTabIndex(int tab) { proIndex = tab; }
  // Closes the picker if it is open for this place. Over a slow connection the player may have opened it for another
  // place before the reply; then it stays open, and shows what is left.
  void placeIsFilled(int place);
  void onCreate() override;

  int placeId = -1;
  int proIndex = -1;  // the tab that the opener has requested; -1 for none

  // The template sets these.
  Ptr<IconTable> topTable;
  Ptr<GridAdapter> grid;
  Ptr<Node> item;

 protected:
  enum class Offer { inStock, everything };
  void buildTabs(callbackInt chosen);
  void fill(int tab, Offer offer);
  void openRequestedTab();  // opens the tab `proIndex`, and forgets it
};

class GoodListInteface : public GoodsPicker {
 public:
  static GoodListInteface* getInstance() { return ifOpen(instance); }

  void setPlaceId(int place) { placeId = place; }
  void initTopTab();
  void onToggle_TopEvent(int tab);
  void initList(int tab) { fill(tab, Offer::inStock); }

  void onCreate() override;
  void onStart() override { initTopTab(); }
  void onDestroy() override { lasttab = shownTab_; }

  static inline Ptr<GoodListInteface> instance;
  static inline int lasttab = -1;  // the tab when the picker was last closed; takes precedence over `proIndex`

 private:
  int shownTab_ = 0;
};

// Chooses the goods for a buy order. Closing only hides it.
class WantGoodListInterface : public GoodsPicker {
 public:
  static WantGoodListInterface* getInstance() { return ifOpen(instance); }

  void setPlaceId(int place);
  void onToggle_TopEvent(int tab);
  void initList(int tab) { fill(tab, Offer::everything); }

  void onCreate() override;
  void onStart() override;

  static inline Ptr<WantGoodListInterface> instance;
};

class GoodsRow : public GridItem, public GoodsChoice {
 public:
  void setMenuBean(const Ref<MenuDefBean>& def, const Ref<StorageDish>& dish);
  void setMaterialBean(const Ref<ItemDefBean>& def, const Ref<StorageMaterial>& ingredient);
  void setItemBean(const Ref<P_ArticleBean>& def, const Ref<StorageItem>& article);

  void initItem(const Ref<GridItem_Data>& data) override;
  void onCreate() override;

  Ptr<Label> label_Remain;

 protected:
  const PomItem* stack() const;  // null before the row has an entry
  int kind() const;

 private:
  void show(const std::string& name);
};

class GoodListItem : public GoodsRow {
 public:
  void onEvent_but_ClickItem(Node*);
  void uiUpdate() override;
};

class WantGoodListItem : public GoodsRow {
 public:
  void onEvent_but_ClickItem(Node*);
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;

  Ptr<Label> chajialabel;  // "chajia" means difference in price
};

}  // namespace game
