// "Friend/FriendItem": one player's card in a list.
#pragma once
#include "api/callback.h"
#include "engine/text/label.h"
#include "player/user_info_bean.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/lists/grid_item.h"

namespace game {

// The list in which a player is shown. During a visit the player can go on to the next restaurant of the same list.
namespace FriendList {
enum { follows, fans, visitors, recommended, nearby = 5, found, blocked, invited };
}

struct FriendItem_Data : GridItem_Data {
  Ref<UserInfoBean> userInfoBean;  // null for an empty slot
  int type = FriendList::follows;
  callbackInt callInt;              // called with `FriendItem::TAPPED` or `DELETED`
  callbackObj callObj;              // called with the shown player after a tap
  bool isRefreshEditState = false;  // whether it gets a delete mark while the followed players are edited
};

class FriendItem : public GridItem {
 public:
  static constexpr int TAPPED = 0, DELETED = 1;

  void setUserInfoBean(const Ref<UserInfoBean>& player, int list);
  void refreshFlag();
  void setEditorMode(bool goalSwitch);  // whether a tap removes the card
  void setCallInt(callbackInt call) { callInt = std::move(call); }
  void setCallObj(callbackObj call) { callObj = std::move(call); }

  void onEvent_but_ClickItem(Node* obj);
  void onEvent_but_Del(Node* obj);

  void initWidget() override;
  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  void onStart() override;

  Ptr<Node> bg_Normal, bg_Vip;
  Ref<UserInfoBean> userInfoBean;
  int type = FriendList::follows;
  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_Name, label_Content, label_Lv, label_State;
  Ptr<Node> obj_DelFlag;
  Ptr<Node> obj_Flag_HF;  // "hufen": each follows the other
  Ptr<Node> obj_FlagZZS;  // "zuanshishu": the player has a diamond tree
  Ptr<Node> obj_HandleFlag, obj_Handle_Heart, obj_Handle_Work, obj_Handle_Borrow, obj_Handle_Coins;
  Ptr<Node> obj_Follow;
  Ptr<Label> label_Vip;
  Ptr<Node> obj_Distance;
  Ptr<Label> label_Distance;
  callbackInt callInt;
  callbackObj callObj;
  Ref<FriendItem_Data> temp;

 private:
  void showEmptySlot();
  void showLastSeen();
  void showVip(bool isVip);
  Node* hintToShow() const;
};

Colour levelOutline(bool isVip);
void showNameOnCard(Label& label, const std::string& name);  // in one line; a long name is narrowed
std::string distanceText(int metres);                        // "900米", "1.23km"

}  // namespace game
