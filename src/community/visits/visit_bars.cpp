#include "community/visits/visit_bars.h"

#include "api/friends.h"
#include "community/visits/visit_requests.h"
#include "model/beans/people/user.h"
#include "model/rules/visit_rules.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/core/item_icons.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_untils.h"

namespace game {

using Visits::host;

// ---- the host

void VisitUI_Head::init() {
  isThemeShop = PlayerFriends::isThemeAccount(host()->getUserId());
  isDevelopShop = PlayerFriends::isDeveloperAccount(host()->getUserId());
  but_Follow->setActive(!isThemeShop);
  Label_Block->node->setActive(isOfAPlayer());
}

void VisitUI_Head::refreshFollowState() {
  if (host()) but_Follow->setActive(isOfAPlayer() && !host()->friends.isMyFolloww());
}

void VisitUI_Head::refreshHeadInfo() {
  const Ref<UserBean> owner = host();
  if (!owner) return;
  imgNode->setImgNode(owner->getAvatar(0)->getImage(), owner->getUserData()->avatar_frame);
  label_head_Name->setText(owner->getNickName());
  label_head_Lv->setText("Lv." + std::to_string(owner->getRestaurantLevel()));
  label_head_Flower->setText(std::to_string(owner->getFlowerSum()));
  const bool isVip = owner->getVipLevel() >= 1;
  label_Vip->setText("VIP");
  UIUntils::setToGray(label_Vip.get(), !isVip);
  UIUntils::setToGray(vipBar.get(), !isVip);
  Label_Block->node->setActive(isOfAPlayer() && !UserBean::own()->friends.isBlockUser(owner->getUserId()));
}

void VisitUI_Head::onEvent_ClickHead(Node*) {
  if (!isThemeShop) UIHelp::showPlayerInfo(host()->getUserId());
}

void VisitUI_Head::changeFollow() {
  const Ref<UserBean> owner = host();
  if (!couldChangeFollow || PlayerFriends::isDeveloperAccount(owner->getUserId()))
    return UIHelp::showToast(textOf(VisitText::notNow));
  const bool begins = !owner->friends.isMyFolloww();
  const auto done = [=, bar = Ptr(this)](int code) {
    if (code != Callback::SUCCESS) return;
    owner->friends.setMyFollow(begins);
    if (!bar || owner != host()) return;
    bar->refreshFollowState();
    if (begins) UIHelp::showFriendGroupDialog(owner->getMyUserInfo());
  };
  if (begins)
    NetSender::sendFollow(owner, done);
  else
    NetSender::sendCancelFollow(owner, done);
}

void VisitUI_Head::onEvent_addBlockList(Node*) {
  const auto done = [bar = Ptr(this)](int code) {
    if (code == Callback::SUCCESS && bar) bar->refreshHeadInfo();
  };
  UIHelp::showTip_NoTitle(
      textOf(VisitText::reallyBlock), Lan::but_confirm, Lan::but_contle,
      ifConfirmed([done, whom = host()->getMyUserInfo()] { NetSender::sendAddToBlockList(whom, done, {}); }));
}

// ---- the bar in a showroom

void VisitUI_ThemeBar::uiUpdate() {
  const Ref<UserBean> player = UserBean::own();
  if (!player) return;  // null when the template is shown without a game
  label_Coins->setText(std::to_string(player->getCoins()));
  label_Crystal->setText(std::to_string(player->getCrystals()));
  label_Friend->setText(std::to_string(player->getFriendshipValue()));
}

// ---- red packets

static Ref<StorageItem> packetOf(const UserBean& owner, int place) {
  return owner.getItem(Statics::TYPE_MIC, VisitRules::packetId(place));
}

void VisitUIHongBao::refresh() {
  constexpr int missingLook = 74, size = 54;
  constexpr float deeper = -14;  // y of missing packets, which are partly hidden by the bar in front of them
  if (!host()) return;
  for (int place = 0; place < baoarray.size(); ++place) {
    auto* icon = baoarray[place]->child<UIDovPlayer>("Icon");
    const auto look = UIUntils::getPlayerInfo(Statics::TYPE_MIC, VisitRules::packetId(place));
    icon->setShowRectLimit(size);
    const bool isThere = packetOf(*host(), place) != nullptr;
    UIUntils::initPlayerNode(icon, look.player, isThere ? look.actionId : missingLook, 0);
    icon->setDepth(-1);
    icon->node->setPosition({0, isThere ? 0 : deeper});
  }
}

void VisitUIHongBao::onEventClick(Node* slot) {
  const int place = baoarray.indexOf(slot);
  if (place < 0) return;
  if (packetOf(*host(), place)) return UIHelp::showToast("这种红包对方已经有了，灰色的还缺");
  const std::string name = RewardBean::getItemName(Statics::TYPE_MIC, VisitRules::packetId(place));
  const Ref<StorageItem> own = packetOf(*UserBean::own(), place);
  if (!own) return UIHelp::showToast("对方还缺" + name + "，你有两个以上就能送一个");
  if (own->getSum() < 1) return;
  if (own->getSum() == 1) return UIHelp::showToast("只剩一个" + name + "了，有多余的红包再赠送给好友吧");
  const auto given = [set = Ptr(this)](int) {
    if (set) set->refresh();
  };
  UIHelp::showTip(filled("是否送出一个{0}？（当前拥有{1}个）", name, own->getSum()), "是", "否",
                  ifConfirmed([=, hostId = host()->getUserId()] { NetSender::sendGiveHongbao(hostId, own, given); }));
}

}  // namespace game
