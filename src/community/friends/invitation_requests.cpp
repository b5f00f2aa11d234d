// Requests about invite codes, and about the slots of players who have entered the player's code.
#include "api/feedback.h"
#include "api/pop_ups.h"
#include "community/friends/friend_requests.h"
#include "community/friends/lists/friend_screen.h"
#include "community/friends/lists/invite_panel.h"
#include "defs/rules/friends.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/market.h"
#include "protocol/friends.h"
#include "text/names/community.h"
#include "text/names/general.h"
#include "wire/flow.h"

namespace game::NetSender {

void sendUsePromoCode(const std::string& code, callbackInt callInt) {
  using Reply = UsePromoCodeResponse;
  const auto request = make<UsePromoCodeRequest>();
  request->code = code;
  ask(request, upToTenSeconds, [=](Reply& reply) {
    const bool isUnknown = reply.code == Response::FAILED && reply.codeInfo.empty();
    reply.wasExplained = isUnknown;  // the caller tells the player
    if (isUnknown) callBack(callInt, Callback::FAILED);
    if (!accepted(reply, {{Reply::ERROR_CODE_USED, textOf(FriendText::codeUsedBefore)},
                          {Reply::ERROR_LEVEL_EXCEED, textOf(FriendText::tooLateForCode)},
                          {Reply::ERROR_MY_CODE, textOf(FriendText::ownCode)},
                          {Reply::ERROR_DI, "游客不能使用邀请码，请注册或绑定手机升级成正式账号吧。"}}))
      return;
    UIHelp::showToast(textOf(FriendText::codeTaken));
    user->getUserData()->used_promo_code = code;
    requestOwnCounts({});  // the server also lets the player follow whoever has this code
    addGoods(reply.furnitures, reply.costumes, reply.staffs);
    addReward(reply.rewards);
    UIHelp::showReward(reply.rewards, "");
    callBack(callInt, Callback::SUCCESS);
  });
}

// Sent in the background: no action of the player causes this request, so it must not block taps.
void sendGetInviteList(bool, callbackInt callInt, callbackObj) {
  ask(make<GetInviteUsersRequest>(), [=](GetInviteUsersResponse& reply) {
    if (reply.code == Response::FAILED) callBack(callInt, Callback::FAILED);
    if (reply.code != Response::SUCCESS) return;
    callBack(callInt, Callback::SUCCESS);
    user->friends.setInviteList(reply.userList);
    user->getUserData()->promo_times = reply.userList.size();
  });
}

// ---- the invitation slots

static void refreshShownSlots() {
  const FriendInterface* screen = FriendInterface::getInstance();
  if (screen && screen->panelVisit->node->activeInScene()) screen->panelVisit->initData();
}

void takeNews(UserInfo& invited, const PomInvite& slot) {
  invited.nick_name = slot.nick_name;
  invited.exp2 = slot.exp2;
  invited.last_modify_avatar_time = slot.last_modify_avatar_time;
  invited.online = slot.isOnline;
}

void sendFriend_InvitList(std::function<void(const List<Ref<PomInvite>>&)> callObj) {
  ask(make<X11605Request>(), [=](X11605Response& reply) {
    if (!accepted(reply)) return;
    wire::updateInPlace(user->friends.pomInvites, reply.inviteList);
    for (const Ref<PomInvite>& slot : user->friends.pomInvites)
      if (const auto known = user->friends.getUserInfoBean(slot->inviteUserId)) takeNews(*known->getUserInfo(), *slot);
    refreshShownSlots();
    callBack(callObj, user->friends.pomInvites);
  });
}

void sendFriend_InvitGetReward(const Ref<PomInvite>& pomInvit, int inviteIndex, int rewardIndex, callbackInt callInt) {
  const auto request = make<X11606Request>();
  request->inviteIndex = inviteIndex;
  request->rewardIndex = rewardIndex;
  ask(request, upToTenSeconds, [=](X11606Response& reply) {
    if (!accepted(reply, {{X11606Response::ERROR_NOT_FOUND, "找不到这个奖励的数据"},
                          {X11606Response::ERROR_IS_REWARDED, "这个奖励已经领取过了"},
                          {X11606Response::ERROR_LEVEL, "玩家等级尚未达到可领取等级"}}))
      return;
    if (opensMarketPlace(inviteIndex, rewardIndex)) {
      user->gameData->marketBlock->setInviteUnlock(true);
      UIHelp::showToast("解锁市场邀请上架位。");
    } else {
      addReward(reply.rewardList);
      UIHelp::showReward(reply.rewardList, "");
    }
    pomInvit->rewarded(rewardIndex) = true;
    refreshShownSlots();
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendFriend_DelVisior(int invite_id, callbackInt callInt) {
  const auto request = make<X11607Request>();
  request->invite_id = invite_id;
  ask(request, [=](X11607Response& reply) {
    if (!accepted(reply)) return;
    for (const Ref<PomInvite>& slot : user->friends.pomInvites)
      if (slot->inviteUserId == invite_id) slot->inviteUserId = -1;
    refreshShownSlots();
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(FriendText::deleted));
  });
}

}  // namespace game::NetSender
