// Following other players, fans, and the block list.
#include "defs/numbers/monitors.h"
#include "defs/rows/sensitive_words.h"
#include "defs/rules/friends.h"
#include "defs/rules/names.h"
#include "engine/core/log.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/various.h"
#include "protocol/account.h"
#include "protocol/friends.h"
#include "protocol/pushes.h"
#include "server/core/disk.h"
#include "server/friends/friends.h"
#include "server/records/complaint.h"
#include "server/service/service.h"
#include "server/settings.h"
#include "text/lan.h"

namespace game::server {

static const char* const kNotFollowed = "你没有关注这位店长。";
static constexpr int kFansAPage = 30, kMostBlocked = 200;
static constexpr int64_t kNeighboursNotice = kMinute;
static const std::string kNewestFanKnown = "newest fan known";      // name of a note: the id of that follow
static const std::string kFollowBackDue = "the town follows back";  // name of a note: when the town follows back next

// ---- following

void becomeFan(Account& follower, Account& followed) {
  if (followed.role() == Role::guide || follows(follower, followed.id)) return;  // everybody follows the guide anyway
  follow(follower, followed.id);
  if (followed.isOfTheTown())
    follower.notes.emplace(kFollowBackDue, Clock::now() + kNeighboursNotice);
  else if (!hasBlocked(followed, follower.id))
    sendPush(followed, notice(X11309Response::FOLLOWER));
}

// Following a player twice is no error: some games forget a follow if the profile doesn't arrive after it.
static void followPlayer(Account& account, FollowRequest& request, FollowResponse& reply) {
  Account& other = needAccount(request.friendId);
  need(other.id != account.id && other.role() != Role::showroom, "这家店不能关注。");
  becomeFan(account, other);
  reply.followCount = account.data->followCount;
  need(reply.followCount <= account.data->getFollowLimit(), Response::ERROR_OUT_OF_LIMIT);
}

static void stopFollowing(Account& account, CancelFollowRequest& request, CancelFollowResponse&) {
  need(follows(account, request.friendId), kNotFollowed);
  unfollow(account.id, request.friendId);
}

static void letTheTownFollowBack(Account& account) {
  if (!account.note(kFollowBackDue) || Clock::now() < account.note(kFollowBackDue)) return;
  account.notes.erase(kFollowBackDue);
  for (const Ref<Follow>& one : followsBy(account.id)) {
    if (!residentOf(one->followedId)) continue;
    if (Clock::now() < one->since + kNeighboursNotice)
      account.notes.emplace(kFollowBackDue, one->since + kNeighboursNotice);
    else
      becomeFan(*player(one->followedId), account);
  }
}

static void listFollowed(Account& account, AllFollowRequest&, AllFollowResponse& reply) {
  List<int> ids;
  for (const Ref<Follow>& one : followsBy(account.id)) ids.add(one->followedId);
  reply.followList = asSeenBy(account, profilesOf(ids));
}

// ---- groups

static int needGroup(const Account& account, int group) {
  need(group >= 0 && group < account.data->baseBlock->fanGroupName.size());
  return group;
}

static void putIntoGroup(Account& account, X11621Request& request, X11621Response&) {
  if (request.friendId != kGuideId)
    need(followOf(account.id, request.friendId), kNotFollowed).group = needGroup(account, request.fanGroup);
}

static void nameGroup(Account& account, X11622Request& request, X11622Response&) {
  need(!request.name.empty() && length16(request.name) <= kMaskedGrowth * kLongestGroupName);
  account.data->baseBlock->fanGroupName[needGroup(account, request.fanGroup)] =
      SensitiveWords::replaceIllegalWord2Level(request.name);
}

// ---- fans

// Returns the next follows without those of banned players. The list is empty only if none are left, because the game
// takes an empty page for the last one.
static List<Ref<Follow>> pageOfFans(const Account& account, Page page) {
  page.most = kFansAPage;
  while (true) {
    const List<Ref<Follow>> all = followsOf(account.id, page);
    const auto shown = rowsWith(all, [](auto& one) { return !isBanned(one.followerId); });
    if (!shown.empty() || all.empty()) return shown;
    if (page.lowestFirst)
      page.from = all.last()->id + 1;
    else
      page.to = all.last()->id - 1;
  }
}

// The game recognises friends by finding them among the fans that it has. So the first page contains all friends.
static void listFans(Account& account, AllFansRequest& request, AllFansResponse& reply) {
  const bool isFirstPage = request.lastDataId <= 0;
  List<int> ids;
  reply.lastDataId = request.lastDataId;
  for (const auto& one : pageOfFans(account, {.to = isFirstPage ? INT64_MAX : request.lastDataId - 1})) {
    ids.add(one->followerId);
    reply.lastDataId = one->id;
  }
  if (isFirstPage)
    for (const Ref<Follow>& one : followsBy(account.id))
      if (followOf(one->followedId, account.id) && !ids.contains(one->followedId) && !isBanned(one->followedId))
        ids.add(one->followedId);
  reply.fansList = asSeenBy(account, profilesOf(ids));
  reply.fansCount = account.user().fans_count;
}

// Returns the earliest fans whom the player hasn't been told of yet. Each is reported only once.
static Ref<UserIdListBean> takeNewFans(Account& account) {
  const auto news = make<UserIdListBean>();
  int64_t& known = account.notes[kNewestFanKnown];
  for (const Ref<Follow>& one : pageOfFans(account, {.lowestFirst = true, .from = known + 1})) {
    known = std::max<int64_t>(known, one->id);
    if (!hasBlocked(account, one->followerId)) news->userDatas.add(one->followerId);
  }
  return news;
}

// ---- blocking and reporting

static void blockPlayer(Account& account, AddToBlockListRequest& request, AddToBlockListResponse&) {
  need(request.toUserId != account.id && request.toUserId != kGuideId && profileOf(request.toUserId),
       "这位店长不能加入黑名单。");
  setBlocked(account, request.toUserId, true);
  const int blocked = blockedBy(account).size();
  need(blocked <= kMostBlocked, Response::ERROR_OUT_OF_LIMIT);
  account.reportTotal({Monitor::blockedPlayers, blocked});
}

static void unblockPlayers(Account& account, DeleteBlackListRequest& request, DeleteBlackListResponse&) {
  need(!request.friendIds.empty(), Response::FAILED);
  Batch players;
  for (const int id : request.friendIds)
    players.book([&] {
      need(hasBlocked(account, id), "他已经不在黑名单里了。");
      setBlocked(account, id, false);
    });
  players.needOneBooked();
}

static const Shared<Complaint> complaints("complaint");

static std::string inQuotes(const std::string& typed) { return "\"" + replaced(onOneLine(typed), "\"", "'") + "\""; }

// Writes the complaint into the log for the operator. The players' own texts come last, so that none can pass for the
// server's.
static void logComplaint(const Complaint& complaint) {
  const std::string facts =
      filled("server: player {0} has reported player {1}, whom --banned_{1} would keep out: ", complaint.byUserId,
             complaint.ofUserId);
  const auto nameOf = [](int userId) { return inQuotes(profileOf(userId)->nick_name); };
  Log::write(Log::normal, facts + nameOf(complaint.byUserId) + " says of " + nameOf(complaint.ofUserId) + " " +
                              inQuotes(complaint.reason));
}

static void takeComplaint(Account& account, ReportUserRequest& request, ReportUserResponse&) {
  constexpr int inARow = 5;
  need(request.toUserId != account.id && profileOf(request.toUserId) && length16(request.reason) <= kLongestTypedLine);
  limitRate(account, "complaints", kMinute, inARow);
  needDiskFor(account, request.reason.size());
  Complaint& complaint = complaints.findOrAdd({account.id, request.toUserId});
  complaint.byUserId = account.id;
  complaint.ofUserId = request.toUserId;
  complaint.time = Clock::now();
  complaint.reason = request.reason;
  logComplaint(complaint);
}

// ---- prepared players follow the whole town

static void befriendTheTown(Account& account) {
  constexpr int friendsOfTheSettled = 8, groups = 5;
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  int count = 0;
  for (const int neighbour : neighbourIds()) {
    follow(account, neighbour);
    followOf(account.id, neighbour)->group = neighbour % groups;
    account.addIntimacy(neighbour, 7 * neighbour % 60);
    if (++count <= friendsOfTheSettled || account.role() == Role::rich) follow(*player(neighbour), account.id);
  }
  takeNewFans(account);
}

static const Answers following = {
    serve(followPlayer),
    serve(stopFollowing),
    serve(listFollowed),
    serve(putIntoGroup),
    serve(nameGroup),
    serve(listFans),
    serve([](Account& account, X11620Request&, X11620Response& reply) { reply.newFans = takeNewFans(account); }),
    serve(blockPlayer),
    serve(unblockPlayers),
    serve(takeComplaint),
    atLogin([](Account& account, X10102Response& reply) {
      reply.newFans = takeNewFans(account);
      reply.blockList = blockedBy(account);
    }),
    when(Moment::fetched, letTheTownFollowBack),
    prepare("follows", befriendTheTown),
};

}  // namespace game::server
