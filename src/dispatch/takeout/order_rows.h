// The rows for an order in the list, and for one of the goods that an order asks for. On a visit they show the host's
// orders.
#pragma once
#include "anim/ui_dov_player.h"
#include "dispatch/takeout/orders.h"
#include "engine/text/label.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

struct TakeOut_LeftItem_Data : GridItem_Data {
  Ref<PomTakeoutOrderBean> bean;
  int index = 0;
  callbackInt callInt;  // called with `index` when the row is pressed
};

class TakeOut_LeftItem : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override;
  void setTakeoutOrderBean(const Ref<PomTakeoutOrderBean>& order, int place, callbackInt chosen);
  void refreshBut();

  void onCreate() override;
  void onStart() override;
  void onFrame() override;

  Ref<PomTakeoutOrderBean> bean;
  int index = 0;
  callbackInt callInt;
  int delay = 0, maxLoop = 30;

  Ptr<Sprite> bg;
  Ptr<Label> label_lv;
  Ptr<PaintNode> paintNode;
  Ptr<Node> obj_stateRevice, obj_stateIng, obj_stateFinish;  // open, on its way, delivered
  Ptr<Sprite> sprite_Progress;                               // shows how much of the cool-down is left
  Ptr<Node> shadow;
};

struct TakeOut_MenuItem_Data : GridItem_Data {
  Ref<UserBean> user;
  Ref<PomTakeoutOrderBean> orderBean;
  Ref<PomTakeoutOrderItemBean> menuBean;
};

class TakeOut_MenuItem : public GridItem {
 public:
  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override { refreshInfo(); }
  void setMenuItemBean(const Ref<UserBean>& owner, const Ref<PomTakeoutOrderBean>& order,
                       const Ref<PomTakeoutOrderItemBean>& item);
  void refreshInfo();
  void onEvent_clickItem(Node* obj);
  bool isOwn() const { return user == UserBean::own(); }

  Ref<UserBean> user;  // owner of the order
  Ref<PomTakeoutOrderBean> orderBean;
  Ref<PomTakeoutOrderItemBean> menuBean;

  Ptr<Node> bg_normal, bg_request, bg_buzu;  // "buzu" means too few
  Ptr<Label> label_count, label_FriendName;
  Ptr<Node> finishSprite;
  Ptr<UIDovPlayer> paintNode;
  Ptr<ImgNode> imgNode;

 private:
  void showHelper();
};

}  // namespace game
