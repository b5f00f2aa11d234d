// A girl's clothes shop. There are three outfits: the saved one (`nowclothsbackup`), the one that the girl tries on
// (`nowcloths`), and the selected cards (`selectDef`). What the player hasn't bought yet is in the basket ("lan").
// Whenever the page is left, the girl's record gets the saved outfit back.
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
  // The costumes that are offered to the girl, in order.
  Rows<DressDefBean> initC_OrderDef(const Rows<DressDefBean>& source) const;
  void clearBuyList() { shopGrid->clear(); }
  void refreshvisiblebuts(const Ref<StaffBean>& staff, bool refreshren);
  void setvisiblebutcolor(Node* button, Colour colour);
  void onEvent_button(Node* button);

  // ---- trying on and buying (wu_shop_node_outfit.cpp)
  void setCloth(const Ref<DressDefBean>& def);  // a costume that is already selected is taken off
  void delCloth(const Ref<DressDefBean>& def, bool clearfromlan);
  void resetcloths();
  void addtolan(const Ref<DressDefBean>& def);
  void delfromlan(const Ref<DressDefBean>& def);
  void initlanlist();

  void onCreate() override;
  void onFrame() override;
  void onHide() override { takeOffTrials(); }
  void onDestroy() override { takeOffTrials(); }

  // ---- set by the template
  Ptr<GridAdapter> shopGrid;
  Ptr<Node> lanbut;                                 // opens the basket; saves the outfit if the basket is empty
  Ptr<Node> huanrenbut, yichubut;                   // "change girl"; "wardrobe"
  Ptr<Node> visiblebut0, visiblebut1, visiblebut2;  // hide or show what the girl wears in a slot
  Ptr<Node> tipnode;                                // the dialog with the basket
  Ptr<GridAdapter> tipshopGrid;
  Ptr<Label> tipzuanlabel, tipqianlabel;
  Ptr<Node> tipqdbut, tipqxbut, tipqkbut;  // queding: confirm; quxiao: cancel; qingkong: empty

  List<Ref<CrossDockItem1_Data>> lanItems;  // at most one for each slot
  int listtypeshow = -1;                    // index of the tab; -1 until one has been shown
  std::array<Ref<DressDefBean>, kWearSlots> selectDef;
  Outfit nowclothsbackup;

  static inline Ptr<WuShopNode> instance;

 private:
  void goBack();
  // Also called to show a hidden slot when something is tried on in it.
  void flipVisibility(size_t slot);
  void dressLargeFigure();

  void startFromSavedOutfit();
  void select(size_t slot, const Ref<DressDefBean>& def);  // null: takes off what she wears there
  void tryOn(size_t slot, const Ref<DressDefBean>& def);
  void wearOnTrial(size_t slot, const Ref<StorageCostume>& piece);
  void takeOffTrials() override;
  void undo();
  Ref<DressDefBean> inBasket(size_t slot) const;
  void emptyBasket();
  void buyBasket();
  void takePurchase(const List<Ref<PomItem>>& paid);
  void outfitAnswered(bool isSaved) override;

  bool isTrying_ = false;  // whether the girl's record differs from the saved outfit
};

}  // namespace game
