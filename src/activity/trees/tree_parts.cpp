#include "activity/trees/tree_parts.h"

#include "api/friends.h"
#include "device/sound_eventer.h"
#include "engine/touch/touch.h"
#include "requests/net_sender.h"
#include "ui/blocks/cells/avatar.h"

namespace game {

void TreesDialog::fill(GridAdapter& list, const GridAdapter::Entries& entries, Node* row) {
  list.clear(true);
  list.setListData(entries, row, GRID_TYPE_READLOAD, true);
}

// ---- friends

void showPlayerCard(int userId, int visitType) { Friends::setVisitType(UIHelp::showPlayerInfo(userId), visitType); }

void FriendTouItem_Data::offerCard(FriendTouItem_Data& entry, const Ref<UserInfoBean>& player, TreeVisit visit) {
  entry.userInfoBean = player;
  entry.type = visit;
  entry.callInt = [userId = player->getUserId(), visit](int) { showPlayerCard(userId, visit); };
}

void FriendTouItem::onCreate() {
  SoundEventer::add_Item_SelectSound(node.get());
  touch(node.get()).click.add(this, &FriendTouItem::onEvent_but_ClickItem);
}

void FriendTouItem::initItem(const Ref<GridItem_Data>& data) {
  const FriendTouItem_Data& entry = *data.as<FriendTouItem_Data>();
  setUserInfoBean(entry.userInfoBean, entry.type);
  setCallInt(entry.callInt);
  setCallObj(entry.callObj);
}

void FriendTouItem::uiUpdate() {
  if (userInfoBean) imgNode->setImageNodeData(userInfoBean->getAvatar()->getImage());
}

void FriendTouItem::onEvent_but_ClickItem(Node*) {
  callBack(callInt, 0);
  callBack(callObj, userInfoBean);
}

}  // namespace game
