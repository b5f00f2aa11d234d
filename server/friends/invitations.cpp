// New players enter the code of the player who has invited them. The first ones take the inviter's slots, which give
// rewards when the invited players reach certain levels.
#include "common/installation.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/rules/friends.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/market.h"
#include "protocol/friends.h"
#include "protocol/pushes.h"
#include "server/core/new_accounts.h"
#include "server/friends/friends.h"
#include "server/records/invitation_slots.h"
#include "text/promo_code.h"

namespace game::server {

static const Shared<InvitationSlots> invitationSlots("invitation slots");
static List<Ref<PomInvite>> slotsOf(const Account& inviter) { return invitationSlots.findOrAdd(inviter.id).slots; }

// By invited player; the score is the time of the invitation.
static Ranking invitedBy(int inviterId) { return Ranking({"invited by", inviterId}); }

static bool isFree(const PomInvite& slot) { return slot.inviteUserId <= 0; }

static void give(PomInvite& slot, const Account& inviter, int invitedId, int64_t time) {
  slot.userId = inviter.id;
  slot.inviteUserId = invitedId;
  slot.createTime = time;
}

static void noteInvitation(Account& inviter, int invitedId, int64_t time) {
  invitedBy(inviter.id).set(invitedId, time);
  ++inviter.user().promo_times;
  List<Ref<PomInvite>> slots = slotsOf(inviter);
  if (!anyWith(slots, isFree) && slots.size() < Invite::datas.size()) slots.add(make<PomInvite>());
  if (const Ref<PomInvite> slot = firstRow(slots, isFree)) give(*slot, inviter, invitedId, time);
}

static bool isPlayed(int userId) {
  const Account* account = playerIfReadable(userId);
  return !account || hasPlayedEnough(*account);
}

// A player's code can be computed from the id, so anybody could fill the slots with a handful of accounts. An invited
// player whom the inviter follows therefore gets a slot later: a free one, or that of an account that nobody plays.
static void letFriendsIn(const Account& inviter) {
  const InvitationSlots& all = invitationSlots.findOrAdd(inviter.id);
  for (const Ref<Follow>& one : followsBy(inviter.id)) {
    const int friendId = one->followedId;
    const int64_t invited = invitedBy(inviter.id).scoreOf(friendId);
    const bool hasSlot = anyWith(all.slots, [=](auto& slot) { return slot.inviteUserId == friendId; });
    if (!invited || hasSlot || all.turnedOut.contains(friendId)) continue;
    const Ref<PomInvite> slot = firstRow(all.slots, [&](auto& taken) {
      const int holderId = taken.inviteUserId;
      return isFree(taken) || (losesPlaceTo(inviter, holderId, friendId) && !isPlayed(holderId));
    });
    if (slot) give(*slot, inviter, friendId, invited);
  }
}

static void freeSlot(PomInvite& slot) { slot.inviteUserId = -1; }

// After an invited player has deleted the account, the inviter can invite somebody else in that slot.
static void makeRoomAfter(Account& invited) {
  const std::string& code = invited.user().used_promo_code;
  const int inviter = code.empty() ? 0 : PromoCodeGenV2::getUserIdFromInviteCode(code);
  const Ref<InvitationSlots> taken = invitationSlots.find(inviter);
  if (!taken) return;
  for (const auto& slot : taken->slots)
    if (slot->inviteUserId == invited.id) freeSlot(*slot);
  invitedBy(inviter).remove(invited.id);
}

static void useInviteCode(Account& account, UsePromoCodeRequest& request, UsePromoCodeResponse& reply) {
  using Reply = UsePromoCodeResponse;
  need(account.user().used_promo_code.empty(), Reply::ERROR_CODE_USED);
  need(account.level() <= PellixStatic::VISITCODE_LIMIT, Reply::ERROR_LEVEL_EXCEED);
  Account& inviter = need(player(PromoCodeGenV2::getUserIdFromInviteCode(request.code)), Response::FAILED);
  need(inviter.id != account.id, Reply::ERROR_MY_CODE);
  need(inviter.role() != Role::showroom, Response::FAILED);

  account.user().used_promo_code = PromoCodeGenV2::generateInviteCode(inviter.id);
  becomeFan(account, inviter);
  noteInvitation(inviter, account.id, Clock::now());
  sendPush(inviter, notice(X11309Response::INVITATION));
  reply.friendId = inviter.id;
  fillIn(reply, grant(account, countedRewards(GlobalDef::getValueString("SERVER_INVITED_REWARD_VALUE"))));
}

static void listInvited(Account& account, GetInviteUsersRequest&, GetInviteUsersResponse& reply) {
  constexpr int most = 200;
  List<int> ids;
  for (const Ranking::Entry& entry : invitedBy(account.id).list({.most = most, .lowestFirst = true})) ids.add(entry.id);
  reply.userList = asSeenBy(account, profilesOf(ids));
}

// ---- the slots

static Ref<PomInvite> withItsPlayer(const PomInvite& slot) {
  const auto shown = make<PomInvite>(slot);
  if (const Ref<UserInfo> invited = profileOf(slot.inviteUserId)) {
    shown->nick_name = invited->nick_name;
    shown->last_modify_avatar_time = invited->last_modify_avatar_time;
    shown->exp2 = invited->exp2;
    shown->isOnline = invited->online;
  }
  return shown;
}

static void listSlots(Account& account, X11605Request&, X11605Response& reply) {
  letFriendsIn(account);
  reply.inviteList = List<Ref<PomInvite>>();
  for (const Ref<PomInvite>& slot : slotsOf(account)) reply.inviteList.add(withItsPlayer(*slot));
}

static void claimInvitationReward(Account& account, X11606Request& request, X11606Response& reply) {
  using Reply = X11606Response;
  const int index = request.inviteIndex, which = request.rewardIndex;
  PomInvite& slot = needRow(slotsOf(account), index, Reply::ERROR_NOT_FOUND);
  const InviteBean& row = needRow(Invite::datas, index, Reply::ERROR_NOT_FOUND);
  need(slot.inviteUserId > 0 && (which == 0 || which == 1), Reply::ERROR_NOT_FOUND);
  markOnce(slot.rewarded(which), Reply::ERROR_IS_REWARDED);
  need(profileOf(slot.inviteUserId)->getRestaurantLevel() >= row.levelFor(which), Reply::ERROR_LEVEL);
  needPlayingTime(need(player(slot.inviteUserId)), "对方");
  if (opensMarketPlace(index, which)) return account.data->marketBlock->setInviteUnlock(true);
  need(row.reward(which), Reply::ERROR_NOT_FOUND);
  reply.rewardList = grant(account, RewardList{row.reward(which)}).rewards;
}

static void clearSlot(Account& account, X11607Request& request, X11607Response&) {
  need(request.invite_id > 0);
  PomInvite& slot = need(firstRow(slotsOf(account), [&](auto& one) { return one.inviteUserId == request.invite_id; }));
  need(Clock::now() - slot.createTime >= kInvitationKeepsItsSlot);
  invitationSlots.findOrAdd(account.id).turnedOut.add(slot.inviteUserId);
  freeSlot(slot);
}

// The town's characters show their codes, so that a player without friends has one to enter. Prepared players have
// invited two neighbours: one has reached the levels for both rewards, the other hasn't.
static void prepareInvitations(Account& account) {
  constexpr int bookseller = 14, postman = 11;
  if (account.role() == Role::neighbour) account.data->showIncodeOn = true;
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  noteInvitation(account, bookseller, Clock::now() - 2 * kWeek);
  noteInvitation(account, postman, Clock::now() - kWeek - kDay);
}

static const Answers invitations = {
    serve(useInviteCode),
    serve(listInvited),
    serve(listSlots),
    serve(claimInvitationReward),
    serve(clearSlot),
    prepare("invitations", prepareInvitations),
    when(Moment::deleted, makeRoomAfter),
};

}  // namespace game::server
