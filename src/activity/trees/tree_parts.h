// What the dialogs of the trees and the feeding box share.
#pragma once
#include "player/user_info_bean.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

class TreesDialog : public DialogBehaviour {
 protected:
  static void fill(GridAdapter& list, const GridAdapter::Entries& entries, Node* row);
};

// The list from which a visit begins. The visit can go on to the next players of this list.
enum TreeVisit { visitOfHarvester = 12, visitOfWellWisher = 13, visitOfFeeder = 14 };
void showPlayerCard(int userId, int visitType);

struct FriendTouItem_Data : GridItem_Data {
  static void offerCard(FriendTouItem_Data& entry, const Ref<UserInfoBean>& player, TreeVisit visit);

  Ref<UserInfoBean> userInfoBean;
  int type = 0;  // a `TreeVisit`
  callbackInt callInt;
  callbackObj callObj;
};

// A friend's picture, which can be tapped. "tou" means head.
class FriendTouItem : public GridItem {
 public:
  void setUserInfoBean(const Ref<UserInfoBean>& player, int visitType) {
    userInfoBean = player;
    type = visitType;
  }
  void setCallInt(callbackInt call) { callInt = std::move(call); }
  void setCallObj(callbackObj call) { callObj = std::move(call); }
  void onEvent_but_ClickItem(Node*);

  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  void onCreate() override;

  Ptr<ImgNode> imgNode;
  Ref<UserInfoBean> userInfoBean;
  int type = 0;
  callbackInt callInt;
  callbackObj callObj;
};

}  // namespace game
