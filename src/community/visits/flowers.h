// "Visit/GiveFlower": gives flowers to another player. They can be free, owned, or bought on the spot.
#pragma once
#include "anim/paint_node.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

struct P_ArticleBean;
struct UserInfo;

class GiveFlowerInterface : public DialogBehaviour {
 public:
  void setUserInfo(const Ref<UserInfo>& info) { this->info = info; }
  void initList();

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ref<UserInfo> info;  // the player who gets the flowers

  // ---- set by the template
  Ptr<Node> item;
  Ptr<GridAdapter> grid;
  Ptr<Label> label_Crystal;
};

struct GiveFlowerItem_Data : GridItem_Data {
  Ptr<GiveFlowerInterface> giveInte;
  int index = 0;
  Ref<P_ArticleBean> def;
};

class GiveFlowerItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  void setFlowerDef(Ptr<GiveFlowerInterface> giveInte, int index, const Ref<P_ArticleBean>& def);
  void onEvent_but_SendGift(Node*);

  int index = 0;
  Ref<P_ArticleBean> def;
  Ptr<GiveFlowerInterface> giveInte;
  Ptr<PellixButton> but_yellow;
  Ptr<PaintNode> paintNode;

  // ---- set by the template
  Ptr<Label> label_Title, label_Count, Label_ItemCount, label_Dest, label_Price;
  Ptr<Node> obj_FreeTip, obj_VipFlag, currency_item, icon_Diamond, icon_Coins;

 private:
  bool isFreeKind() const;
  bool isForVips() const;
  bool isBarred() const;
  int owned() const;
  void showWayToPay();
  void offerToBuy();
  void send(bool free);

  int freeOnesShown_ = 0;
};

}  // namespace game
