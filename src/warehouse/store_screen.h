// The warehouse: furniture that isn't placed anywhere, and all items of the player.
#pragma once
#include "defs/rows/shops.h"
#include "engine/text/label.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct StorageFurnitureSet;

class StoreInteface : public DialogBehaviour {
 public:
  enum Icon { restaurant, lounge, decoration, vending, themes, props, icons };
  enum PropsTab { cans, books, packages, materials, others, fights };
  // Arguments for getFurnitureTipCount(), besides the types of furniture.
  static constexpr int ALL_ITEMS = 999, FIREWORKS = 1000, ALL_BUT_FIREWORKS = 1001;

  static inline Ptr<StoreInteface> instance;
  static StoreInteface* getInstance() { return instance.get(); }

  // ---- choosing a list
  static std::pair<int, int> listToBeginWith();
  static bool isFilled(int icon, int tab);
  static int firstFilledTab(int icon);       // 0 if all lists of this icon are empty
  Routine setTypeItemID(int icon, int tab);  // takes effect in the next frame
  void setShowType(int icon) { iconTable->setShowItemIndex(icon); }
  void setShowItemType(int tab);
  void onToggle_TopEvent(int icon);
  void switch_IconShopType(int icon);
  void onToggle_TabEvent(int tab);

  // ---- for rows and replies. Does nothing while the warehouse is closed.
  static void refreshGrid(int tabIndex, int gridIndex, bool isKeepPosition);  // does nothing unless this list is shown

  // ---- red dots and capacity
  static int getFurnitureTipCount(int kind);
  void refreshIconTip();
  void refreshTab();
  void refreshStorageLimit();

  void buyGoods(int kind, int id) { OnPutGoodsEvent(kind, id); }  // puts a piece into the room
  void test_PutGoods(int kind, int id);
  void onEvent_buttonEnterShop(Node*);
  void leaveEmptyList(Node*);
  void onEvent_ClickAddLimit(Node*);

  void onCreate() override;
  void onStart() override { initShop(); }
  void onFrame() override;
  void setVisible(bool flag) override;

  int type = restaurant, itemType = 0;  // indices of the chosen icon and tab
  static inline std::pair<int, int> listOfLastPiece{restaurant, 0};
  Ref<ThemePoolTypeBean> showThemeBean;
  bool isKeepPosition = false;
  Handlers<int, int> OnPutGoodsEvent;
  Ptr<IconTable> iconTable, topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Limit;
  Ptr<Label> label_Limit;
  Ptr<Node> TopTab, storeItem, storePropsItem, item_TakeOut, item_SecondEquip, item_Shelf, themeItem;  // templates

 private:
  void findParts();
  void adaptToScreen();
  void initShop();
  void releasePictures();
  void dropUsedUp();
  void offerWayOut();

  // ---- store_lists.cpp
  static std::vector<int> kindsOn(int icon, int tab);
  static bool isInWarehouse(const StorageFurnitureSet& set);
  GridAdapter::Entries entriesOf(int tab);
  GridAdapter::Entries furnitureOf(const std::vector<int>& kinds, bool ofChosenTheme) const;
  Ref<GridItem_Data> entryFor(const Ref<StorageFurnitureSet>& set, bool ofChosenTheme) const;
  GridAdapter::Entries themeCards();
  GridAdapter::Entries itemsOf(int tab) const;
  void chooseTheme(const Ref<ThemePoolTypeBean>& theme);
};

}  // namespace game
