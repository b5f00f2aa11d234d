// Her clothes shop. There are three outfits: the saved one (`nowclothsbackup`), the one that she tries (`nowcloths`),
// and the marked cards (`selectDef`). What isn't hers yet waits in the basket ("lan"). However the page is left, she
// leaves it in the saved one.
#pragma once
#include "staff/room/clothes/costume_page.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class WuShopNode : public CostumePage {
 public:
  static WuShopNode* getInstance() { return instance.get(); }

  // ---- page and list (wu_shop_node.cpp)
  void refresh(const Ref<StaffBean>& staff) override;
  StaffRoom::Page kind() const override { return StaffRoom::Page::clothesShop; }
  void setlisttype(int type) override;
  void initBuyList(int type);
  Rows<DressDefBean> initC_OrderDef(const Rows<DressDefBean>& source) const;  // those that she is offered, in order
  void clearBuyList() { shopGrid->clear(); }
  void refreshvisiblebuts(const Ref<StaffBean>& staff, bool refreshren);
  void setvisiblebutcolor(Node* button, Colour colour);
  void onEvent_button(Node* button);

  // ---- trying on and buying (wu_shop_node_outfit.cpp)
  void setCloth(const Ref<DressDefBean>& def);  // the marked one comes off
  void delCloth(const Ref<DressDefBean>& def, bool clearfromlan);
  void resetcloths();
  void addtolan(const Ref<DressDefBean>& def);
  void delfromlan(const Ref<DressDefBean>& def);
  void initlanlist();

  void onCreate() override;
  void onFrame() override;
  void onHide() override { takeOffTrials(); }
  void onDestroy() override { takeOffTrials(); }

  // ---- named by the template
  Ptr<GridAdapter> shopGrid;
  Ptr<Node> lanbut;                                 // opens the basket; with an empty one it saves
  Ptr<Node> huanrenbut, yichubut;                   // change the girl; "yichu": wardrobe
  Ptr<Node> visiblebut0, visiblebut1, visiblebut2;  // hide what she wears in a slot
  Ptr<Node> tipnode;                                // the basket
  Ptr<GridAdapter> tipshopGrid;
  Ptr<Label> tipzuanlabel, tipqianlabel;
  Ptr<Node> tipqdbut, tipqxbut, tipqkbut;  // queding: confirm; quxiao: cancel; qingkong: empty

  List<Ref<CrossDockItem1_Data>> lanItems;  // at most one for a slot
  int listtypeshow = -1;                    // the tab; -1 until the first has been shown
  std::array<Ref<DressDefBean>, kWearSlots> selectDef;
  Outfit nowclothsbackup;

  static inline Ptr<WuShopNode> instance;

 private:
  void goBack();
  void flipVisibility(size_t slot);  // what was hidden also shows itself when it is tried on
  void dressLargeFigure();

  void startFromHerOutfit();
  void tryOn(size_t slot, const Ref<DressDefBean>& def);
  void wearOnTrial(size_t slot, const Ref<StorageCostume>& piece);
  void takeOffTrials() override;
  void undo();
  Ref<DressDefBean> inBasket(size_t slot) const;
  void emptyBasket();
  void buyBasket();
  void takePurchase();
  void outfitAnswered(bool isSaved) override;

  bool isTrying_ = false;  // her record differs from the saved outfit
};

}  // namespace game
