// Two shops where members pay with medals. The family's own shop has changing offers. The medal shop ("P", personal)
// offers more as the family's league rises.
#pragma once
#include "engine/touch/buttons.h"
#include "family/family_parts.h"
#include "family/property/property_requests.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/count_dialog.h"

namespace game {

class FamilyShopItem : public Component {
 public:
  void setMysticShopDefBean(const Ref<PomFamilyShop>& offer);
  static bool isSold(const Ref<PomFamilyShop>& offer);  // whether the player has bought it; each member may do so once
  void showState();
  void onEvent_but_Click(Node*);

  void onCreate() override;

  Ptr<Label> label_Title, labelType, label_Count, label_Price;
  Ptr<Node> obj_Finish, obj_Icon_Friend;  // the sold mark; the medal
  Ptr<UIDovPlayer> paintNode;
  Ref<PomFamilyShop> shopItem;
  Ref<Fm_ShopDefBean> shopDef;
  Ref<RewardBean> rewardBean;
};

class FamilyShopInteface : public DialogBehaviour {
 public:
  static inline Ptr<FamilyShopInteface> instance;

  void refresh();      // requests new offers if the present ones have expired
  void zhenrefresh();  // "truly": shows the present offers
  void refreshqian();  // "money": shows the player's medals
  void onEvent_but_Click(Node*) { UIHelp::showFamilyPShop(); }

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ptr<Label> timelabel, qianlabel;
  Ptr<Grid> grid;
  Ptr<Node> closebut, icon;
};

struct FamilyPShopItemDate : GridItem_Data {
  Ref<Fm_PShopDefBean> defBean;
};

class FamilyPShopItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setInfo();
  void uiUpdate() override;
  void onEvent_Buy(Node*);

  Ptr<Label> label_Title, label_Desc, label_Time, label_ShowPrice, label_RemainBuyTimes, label_ResetType, label_lock;
  Ptr<UIDovPlayer> player;
  Ptr<Node> locknode;
  Ptr<PellixButtonCurrency> butPrice;
  Ref<Fm_PShopDefBean> bean;

 private:
  bool isLocked() const { return ownFamily().family->danLevel < bean->UnlockRange; }
  void showPeriod();
};

class FamilyPShop : public DialogBehaviour {
 public:
  void init();

  void onCreate() override;
  void onFrame() override;

  Ptr<GridAdapter> grid;
  Ptr<Node> obj_Item;
  Ptr<Label> label_Score;
};

// Asks how many to buy. "Dui": to exchange.
class FamilyMutiDuiDialog : public CountDialog {
 public:
  void setData(const Ref<Fm_PShopDefBean>& goods);
  void refreshInfo() override;
  void onEvent_but_Confrim(Node* button) override;

  void onCreate() override;

  Ptr<PellixButtonCurrency> butPrice;
  Ref<Fm_PShopDefBean> bean;
  int maxCount = INT_MAX;  // how many the player may still buy
};

}  // namespace game
