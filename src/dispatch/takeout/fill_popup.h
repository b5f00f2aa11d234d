// The ways to come by one of an order's goods, beside its row.
#pragma once
#include "dispatch/takeout/order_rows.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class TakeOutAllcGoods : public DialogBehaviour {
 public:
  static int getCrystalPrice(int type, int id, int sum);

  void setMenuItemBean(TakeOut_MenuItem* row, Node* obj);

  // ---- the buttons of one name do the same in every group
  void onEvent_Get(Node*);       // to the shop, or to the kitchen
  void onEvent_Friend(Node*);    // asks for help
  void onEvent_Crystal(Node*);   // out of his stock, if that is enough
  void onEvent_Skill(Node*);     // a girl's, which has fired and waits
  void onEvent_Allocate(Node*);  // for the host of a visit

  void onCreate() override;

  Ptr<Sprite> bg;
  Ptr<Node> obj_Visit;
  Ptr<Node> obj_Normal, obj_Help;    // the second: he has asked for help already
  Ptr<Node> obj_Normal1, obj_Help1;  // the same with the skill
  Ptr<Label> label_getItem, label_getItem2, label_getItem0, label_getItem20;
  Ptr<Label> label_Crystal1, label_Crystal2;
  Ptr<TakeOut_MenuItem> bean;
  Ptr<Node> beanObj;

 private:
  Node* wantedGroup() const;
  void writeCaptions(Node* group) const;
  void fill(bool isCrystal);

  // The row ends when a reply lists the orders anew.
  Ref<PomTakeoutOrderBean> order_;
  Ref<PomTakeoutOrderItemBean> item_;
};

}  // namespace game
