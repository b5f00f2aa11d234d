// The popup beside one of an order's goods, with the ways to get it.
#pragma once
#include "dispatch/takeout/order_rows.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class TakeOutAllcGoods : public DialogBehaviour {
 public:
  static int getCrystalPrice(int type, int id, int sum);

  void setMenuItemBean(TakeOut_MenuItem* row, Node* obj);

  // ---- buttons. Those with the same name do the same in every group.
  void onEvent_Get(Node*);       // opens the ingredient shop or the kitchen
  void onEvent_Friend(Node*);    // asks friends for help
  void onEvent_Crystal(Node*);   // takes it from the player's stock, or for crystals if that is too small
  void onEvent_Skill(Node*);     // uses the skill of a girl that is ready
  void onEvent_Allocate(Node*);  // on a visit: gives it to the host

  void onCreate() override;

  Ptr<Sprite> bg;
  Ptr<Node> obj_Visit;
  Ptr<Node> obj_Normal, obj_Help;    // the second if the player has asked for help already
  Ptr<Node> obj_Normal1, obj_Help1;  // the same, with a button for the skill
  Ptr<Label> label_getItem, label_getItem2, label_getItem0, label_getItem20;
  Ptr<Label> label_Crystal1, label_Crystal2;
  Ptr<TakeOut_MenuItem> bean;
  Ptr<Node> beanObj;

 private:
  Node* wantedGroup() const;
  void writeCaptions(Node* group) const;
  void fill(bool isCrystal);

  // Kept here, because the row is destroyed when a reply refreshes the list of orders.
  Ref<PomTakeoutOrderBean> order_;
  Ref<PomTakeoutOrderItemBean> item_;
};

}  // namespace game
