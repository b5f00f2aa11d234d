// Visiting other restaurants, and helping there.
#include "protocol/visits.h"
#include "defs/numbers/unlock_levels.h"
#include "defs/reading/cells.h"
#include "defs/rows/furniture.h"
#include "defs/rows/global.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/rules/visit_rules.h"
#include "protocol/friends.h"
#include "protocol/pushes.h"
#include "server/core/relations.h"
#include "server/mail/mail.h"
#include "server/records/heat_help.h"
#include "server/records/help_received.h"
#include "server/service/posts.h"
#include "server/settings.h"
#include "server/staff/collection.h"
#include "server/trees/trees.h"
#include "server/visits/hosts.h"
#include "text/lan.h"

namespace game::server {

// ---- visiting

static const Shared<VisitorListBean> visitsPaid("visits paid");  // by visitor; the hosts visited today

// Chooses a player who was there lately, or a neighbour. Leaves out the last host, and everybody whom the visitor has
// blocked.
static int anyHostFor(const Account& visitor) {
  constexpr int candidates = 50;
  const List<int> seen = visitsPaid.findOrAdd(visitor.id).userDatas;
  const List<int> blocked = blockedBy(visitor);
  const Profiles others = rowsWith(profilesBy(ProfileOrder::lastLogin, {.most = candidates}), [&](auto& profile) {
    return profile.userId != visitor.id && (seen.empty() || profile.userId != seen.first()) &&
           livesLikeAPlayer(profile.userId) && !blocked.contains(profile.userId) && !isBanned(profile.userId);
  });
  need(!others.empty(), "现在没有别的店可以串门，晚点再来吧。");
  return others[Random::range(0, others.size())]->userId;
}

static bool isFirstVisitToday(const Account& visitor, int hostId) {
  VisitorListBean& hosts = visitsPaid.findOrAdd(visitor.id);
  hosts.cut(startOfDay(today()));
  const bool isFirst = !hosts.RemoveAt(hostId);
  hosts.add(hostId, Clock::now());
  return isFirst;
}

// Presents must be paid in bought crystals. Nothing is sold for money here, so these are the only ones.
static void givePocketMoney(Account& visitor, VisitResponse& reply) {
  if (visitor.level() < PellixStatic::LOCK_LV_DOWORK) return;
  const int crystals = GlobalDef::getValue("SERVER_POCKET_MONEY_VALUE");
  visitor.user().bought_crystals += crystals;
  reply.codeInfo = filled("铃铃给了你{0}颗钻石，可以用来给好友送花、送礼物哦", crystals);
  sendPush(visitor, notice(X11309Response::TOAST, reply.codeInfo));  // for games that don't show the reply's text
}

// Of another player's request visitors see only who has asked for which girl, and when.
static Ref<Mail> outlineOf(const Mail& request) {
  const auto shown = make<Mail>(request.time);
  shown->type = request.type;
  shown->from_user_id = request.from_user_id;
  shown->attachment->staff = make<UserStaff>();
  shown->attachment->staff->uid = request.attachment->staff->uid;
  return shown;
}

static void describeHost(const Account& visitor, const Account& host, VisitResponse& reply) {
  reply.bean = shownToVisitors(host);
  reply.bean->lastRequestBorrowStaffTime = lastAskedToBorrow(visitor.id, host.id);
  reply.visitor = visitorsOf(host.id);
  for (const Ref<Mail>& request : requestsToBorrow(host.id))
    if (!losesPlaceTo(host, request->from_user_id, visitor.id)) reply.borrowMail.add(outlineOf(*request));
  reply.works = worksSeenBy(visitor.id, host);
  for (const auto& help : heatHelps.list({"at", host.id}, {.from = startOfDay(today())}))
    if (!losesPlaceTo(host, help->helper_id, visitor.id)) reply.adjustHelpList.add(help);
  reply.isOnline = isOnline(host.id);
  reply.isBlocked = hasBlocked(host, visitor.id);
  reply.isFan = follows(host, visitor.id);
  fillInDiamondTree(visitor, host, reply);
}

static void letVisitorIn(Account& visitor, VisitRequest& request, VisitResponse& reply) {
  Account& host = needAccount(request.isRandom ? anyHostFor(visitor) : request.toUserId);
  need(host.id != visitor.id);
  describeHost(visitor, host, reply);
  if (!reply.isBlocked) noteVisit(host, visitor.id);
  reply.shouldRec = isFirstVisitToday(visitor, host.id);
  if (reply.shouldRec && host.id == kGuideId) givePocketMoney(visitor, reply);
}

// ---- help

namespace {

struct KindOfHelp {
  List<Ref<HandleAction>> HandleActionSet::* list;
  Ref<PomDailyTimes> GameData::* counter;
  int token;           // type of money; the helper gets one when tapping the bubble
  const char* thanks;  // setting with the reward in the reply
};

}  // namespace

static constexpr KindOfHelp kHelpAtStove{&HandleActionSet::kitchenActions, &GameData::handleKitchenDailyTimes,
                                         Statics::TYPE_COINS, "SERVER_STOVE_HELP_VALUE"};
static constexpr KindOfHelp kHelpForGirl{&HandleActionSet::staffActions, &GameData::handleStaffDailyTimes,
                                         Statics::TYPE_FRIENDSHIP, "SERVER_GIRL_HELP_VALUE"};
static const std::string kLuckyHelps = "lucky helps today", kCollected = "collected at friends' today";

// The game draws whether a help is lucky. The server accepts only as many in a day as an honest game would have.
static bool isLucky(Account& helper, const HandleAction& asked) {
  return asked.crit && asked.type == HandleAction::HANDLE_STAFF &&
         ++helper.notes[kLuckyHelps] <= GlobalDef::getValue("SERVER_LUCKY_HELPS_VALUE");
}

static void needFirstHelpFor(const List<Ref<HandleAction>>& given, Account& host, const HandleAction& asked) {
  if (asked.type == HandleAction::HANDLE_STAFF)
    need(host.data->getStaff(asked.uid), "她已经不在这家店了。");
  else
    needPlaced(host, asked.uid, F_KitchenDef::type);
  const auto here = rowsWith(given, [&](auto& help) { return help.beHandledUserId == host.id; });
  need(here.size() < VisitRules::kHelpsAVisit && !anyWith(here, [&](auto& help) { return help.uid == asked.uid; }),
       Response::ERROR_OUT_OF_LIMIT);
}

// Books one help, and returns the reward for it. The game checks the day's limit only when a visit begins, so a visit
// that has begun may be finished.
static Items countHelp(Account& helper, Account& host, const HandleAction& asked) {
  const KindOfHelp& kind = asked.type == HandleAction::HANDLE_STAFF ? kHelpForGirl : kHelpAtStove;
  HandleActionSet& given = *helper.data->myHandleAction;
  needFirstHelpFor(given.*kind.list, host, asked);
  useUp(*((*helper.data).*kind.counter), VisitRules::helpsADay(*helper.data) + VisitRules::kHelpsAVisit - 1);

  const auto help = make<HandleAction>(asked);
  help->time = Clock::now();
  help->actionUserId = helper.id;
  help->crit = isLucky(helper, asked);
  given.addRec(help);
  leaveBubble(host, help);
  grant(helper, Item{kind.token, 0, help->crit ? VisitRules::kLuckyHelp : 1});
  return costsOf(countedRewards(GlobalDef::getValueString(kind.thanks)));
}

static void takeHelp(Account& helper, UploadHandleRequest& request, UploadHandleResponse& reply) {
  Account& host = needFriend(helper, request.beHandledUserId);
  helper.data->myHandleAction->cutRec(Clock::now(), townZone);
  Items thanks;
  Batch helps;
  for (const Ref<HandleAction>& asked : request.actions)
    if (request.isHelp(need(asked)) && !helps.book([&] { addUp(thanks, countHelp(helper, host, *asked)); }))
      reply.refusedUids.add(asked->uid);
  helps.needOneBooked();
  need(!thanks.empty());
  reply.rewards = grant(helper, thanks).rewards;
  addSocialPoints(helper);

  UserData& user = helper.user();
  reply.staffHandleAvailable = user.userStatus->handle_staff_available_sum =
      std::max(VisitRules::helpsADay(*helper.data) - usesOf(*helper.data->handleStaffDailyTimes), 0);
  reply.socialPt = user.socialPt;
  reply.coins = int(std::min<int64_t>(user.coinsPro, INT_MAX));
  reply.friendship = user.friendship;
  reply.collectId = offerPainting(helper);
}

static void collectAtAFriends(Account& account, GetFriendValueRequest& request, GetFriendValueResponse& reply) {
  needFriend(account, request.friendId);
  need(request.type == request.FRIENDSHIP || request.type == request.COINS);
  need(++account.notes[kCollected] <= 2 * VisitRules::kHelpsAVisit, Response::ERROR_OUT_OF_LIMIT);
  if (request.type == request.COINS) {
    reply.coins = 10;
    grant(account, coins(reply.coins));
  } else {
    reply.friendship = 1;
    grant(account, friendship(reply.friendship));
  }
}

static const Answers visitAnswers = {
    serve(letVisitorIn),
    serve(takeHelp),
    serve(collectAtAFriends),
    serve([](Account& account, ClearHandleRequest&, ClearHandleResponse&) { helpReceived.remove(account.id); }),
    // Clicks and likes are rewarded by requests of their own, and these reports give nothing more.
    serve([](Account&, AddFriendshipValueRequest& request, AddFriendshipValueResponse&) {
      need(request.type == request.R_FRIEND_CLICK || request.type == request.R_FRIEND_RATE);
    }),
    when(Moment::newDay,
         [](Account& account) {
           account.notes.erase(kLuckyHelps);
           account.notes.erase(kCollected);
         }),
    when(Moment::deleted, [](Account& account) { visitsPaid.remove(account.id); }),
};

}  // namespace game::server
