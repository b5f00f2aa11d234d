// "Visit/GiveGiftPickDialog": a small shop where the player picks things for a gift pack.
#pragma once
#include "anim/ui_dov_player.h"
#include "engine/text/label.h"
#include "ui/blocks/buttons/icon_table.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct DressDefBean;
struct FurnitureDefBean;
struct RewardBean;

class GiveGiftPickDialog : public DialogBehaviour {
 public:
  static inline Ptr<GiveGiftPickDialog> instance;
  static GiveGiftPickDialog* getInstance() { return instance.get(); }
  // `callobj` is called with each picked gift, a `RewardBean`.
  void setCallBack(callbackObj callobj) { callObj = std::move(callobj); }

  // ---- tabs: departments at the top, and below them the types of goods in each
  void setTypeItemID(byte type, byte itemID);
  void initShop();
  void onToggle_IconEvent(int itemId);
  Routine init_ShopTop(byte type);
  void onToggle_LeftEvent(int itemId) { init_ShopLeftItem(byte(itemId)); }
  void init_ShopLeftItem(byte itemType);
  void test_BuyGoods(int type, int id);

  void closeDialog(Node* obj) override;
  void onCreate() override;
  void onStart() override { setTypeItemID(0, 0); }

  byte type = 0, itemType = 0;
  callbackObj callObj;

  // ---- set by the template
  Ptr<IconTable> iconTable, topTable;
  Ptr<IconGroup> iconGroup;
  Ptr<ScrollView> tabScrollView;
  Ptr<GridAdapter> goodGrid;
  Ptr<Node> goodItem;
};

struct GiveGiftPickItem_Data : GridItem_Data {
  bool isDrress = false;
  Ref<DressDefBean> dressDef;
  Ref<FurnitureDefBean> def;
};

class GiveGiftPickItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setDressBean(const Ref<DressDefBean>& dressDef);
  void setFurnitureBean(const Ref<FurnitureDefBean>& def);
  void onEvent_but_Click(Node*);

  void onCreate() override;

  Ref<DressDefBean> dressDef;
  Ref<FurnitureDefBean> furnDef;
  // Floor tiles and wallpaper come in the number that a whole room needs.
  int floorSum = 0, wallSum = 0;

  // ---- set by the template
  Ptr<Label> label_Title, label_Count, label_Price;
  Ptr<UIDovPlayer> paintNode;

 private:
  Ref<RewardBean> gift() const;  // creates the gift for these goods
  void show(const std::string& name);
};

}  // namespace game
