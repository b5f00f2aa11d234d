#include "requests/pushes.h"

#include "api/chat.h"
#include "api/dispatch.h"
#include "api/family.h"
#include "api/friends.h"
#include "api/mail.h"
#include "api/market.h"
#include "api/pop_ups.h"
#include "api/restaurant.h"
#include "api/trees.h"
#include "api/visits.h"
#include "defs/booking_time.h"
#include "engine/core/log.h"
#include "engine/scene/scene.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "model/beans/messages/chat.h"
#include "model/player/blocks/family.h"
#include "player/family_data.h"
#include "protocol/operator.h"
#include "protocol/pushes.h"
#include "requests/at_logout.h"
#include "requests/heartbeat.h"
#include "requests/login.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"

namespace game::NetSender {

using News = X11309Response;

// ---- pushes that have classes of their own

static void broadcast(const std::string& notice, int cycleTime) {
  const auto push = make<ServerBroadcastResponse>();
  push->notice = notice;
  push->cycleTime = cycleTime;
  Broadcasts::addNotice(push);
}

void showLoggedInElsewhere() {
  UIHelp::showTip_NoTitle("您的账号在另一台设备上登录了，这边先下线啦", Lan::but_confirm, {}, {});
}

static void kicked(const PlayerOfflineResponse& push) {
  Log::write(Log::normal, "====================================你已经被服务器踢出来了=======================");
  if (UIUntils::isCovering())
    Log::write(Log::normal, "已经在封面了");
  else if (push.pushOfflineType == PlayerOfflineResponse::PLAYS_ELSEWHERE)
    post(showLoggedInElsewhere);  // later, because the cover closes all questions when it appears
  else
    UIHelp::showToast(textOf(GeneralText::loggedOut));
  linkBreak(CLOSE_KICKED, {});
}

static void allKicked(const std::string& reason) {
  Log::write(Log::normal, "====================================GM全服踢人=======================");
  UIHelp::showTip_NoTitle(reason, Lan::but_confirm, {}, ifConfirmed([] { linkBreak(CLOSE_ALL_KICKED, {}); }));
}

static void take(const Ref<Response>& backResponse) {
  if (const auto push = backResponse.as<PlayerOfflineResponse>()) return kicked(*push);
  if (backResponse.as<GMKickAllPlayerResponse>()) return allKicked(backResponse->codeInfo);
  if (backResponse.as<GetTapjoyCurrencyResponse>()) return UIHelp::showToast(textOf(GeneralText::rewardsAreInMail));
  if (const auto push = backResponse.as<ServerBroadcastResponse>()) return Broadcasts::addNotice(push);
  if (const auto push = backResponse.as<MoveToTargetServerResponse>()) return moveToServer(push->targetServer);
  if (const auto push = backResponse.as<News>()) return addPushResponse(push);
  if (const auto push = backResponse.as<PushDialogResponse>())
    UIHelp::showTip_NoTitle(push->content, push->btnText, {}, {});
  if (const auto push = backResponse.as<ServerBroadcastFireworksResponse>(); push && user->gameData->fireworksOn)
    broadcast(push->notice, push->cycleTime);
}

void handleFreeResponse(const Ref<Response>& backResponse) {
  DialogPool::addUnasked([&] { take(backResponse); });
}

// ---- news that has an effect at once

static void forgetFamilyChat() {
  Chat::delChannel(ChatRecordBean::CHANNEL_FAMILY, -1);
  Chat::clearFamilyMsg();
}

static void joinedFamily(const News& news) {
  forgetFamilyChat();
  NotifyMessage::showNotify("", 0, 0, "有家族通过了您的加入申请哦~");
  user->getUserData()->familyId = parseInt(news.getExtraInfo("familyId", "-1"));
}

void leaveFamily() {
  forgetFamilyChat();
  forgetFamily(*user->gameData);
}

static void expelledFromFamily() {
  leaveFamily();
  user->getUserData()->quit_family_time = ServerTime::bookingTimeOrNow();
  NotifyMessage::showNotify("", 0, 0, "您被家族管理踢出了家族，o(╥﹏╥)o~");
}

// The player can join another family at once.
static void familyDissolved() {
  leaveFamily();
  NotifyMessage::showNotify("", 0, 0, "您的家族已经解散了，镇上还有别的家族在等您哦~");
}

// `stack` is "type_id_sum".
static void familyStockChanged(const std::string& stack) {
  const auto numbers = split(stack, "_");
  if (numbers.size() != 3) return;
  TavrFamilyData::getInstance()->setFamilyStorageItemSum(parseInt(numbers[0]), parseInt(numbers[1]),
                                                         parseInt(numbers[2]));
  FamilyScene::refreshStore();
  FamilyScene::refreshBuildDialog();
  FamilyScene::refreshKitchen();
}

static void rewarded(const List<Ref<RewardBean>>& rewards) {
  if (rewards.empty()) return;
  UIHelp::showReward(rewards, "");
  addReward(rewards);
}

void addPushResponse(const Ref<X11309Response>& pushResponse) {
  const News& news = *pushResponse;
  switch (news.type) {
    case News::BROADCAST: return broadcast(news.excontent, std::max(news.actionId, 1));
    case News::DIALOG: return void(UIHelp::showTip_NoTitle(news.excontent, Lan::but_confirm, {}, {}));
    case News::TOAST: return UIHelp::showToast(news.excontent);
    case News::BANNER: return NotifyMessage::showNotify(news.playerBin, news.actionId, news.frameId, news.excontent);
    case News::FAMILY_JOINED: return joinedFamily(news);
    case News::FAMILY_EXPELLED: return expelledFromFamily();
    case News::FAMILY_DISSOLVED: return familyDissolved();
    case News::REWARDS: return rewarded(RewardBean::decodeList(news.excontent));
    case News::BOARD_MESSAGE: return syncMessage();
    case News::FAMILY_FUNDS: ownFamily().family->gold = parseInt(news.excontent); return;
    case News::FAMILY_STOCK: return familyStockChanged(news.excontent);
    default: pushResponseList.add(pushResponse);
  }
}

// ---- news after which something has to be fetched

void renewVillage() {
  if (sceneName() == UIUntils::kVillageScene) FamilyNetSender::send_Family_MyDetails({});
}

// The text of such news is "id=35;".
static void fetchFamilyMail(const News& news) {
  const auto pieces = split(replaced(replaced(news.excontent, ";", " "), "=", " "), " ");
  if (pieces.size() < 2) return;
  const int id = parseInt(pieces[1]);
  Log::write(Log::normal, "=======拉取家族邮件===" + std::to_string(id));
  FamilyNetSender::send_Family_getMails(id);
}

// What the game fetches after which news. After a lost connection it fetches everything, because it may have missed any
// of these news.
static constexpr std::pair<int, void (*)()> kFetches[] = {
    {News::MAIL, sendMailList},
    {News::INVITATION,
     [] {
       sendGetInviteList(false, {}, {});
       sendFriend_InvitList({});
     }},
    {News::FOLLOWER, sendGetNewFollow},
    {News::VISITOR, sendGetNewVisitors},
    {News::FRIEND_RENAMED, noteRenamedFriend},
    {News::SOLD_ALONE, fetchSalesIfHome},
    {News::ORDER_HELPED, fetchHelpWithOrders},
    {News::FISH_RETURNED, [] { sendGetFishBox({}); }},
    {News::TREE_HARVESTED, [] { sendMonthCardSta({}); }},
    {News::FAMILY_CHANGED, renewVillage},
    {News::MARKET,
     [] {
       sendMarket_CheckSelfMarket({});
       sendMarket_CheckWants({});
     }},
};

static const AtLogout forgetNews([] { pushResponseList.clear(); });

void executePushResponse() {
  const List<Ref<News>> waiting = pushResponseList.copy();
  pushResponseList.clear();
  for (const Ref<News>& news : waiting)
    if (news->type == News::FAMILY_MAIL) guarded("family mail", [&] { fetchFamilyMail(*news); });

  for (const auto& [type, fetch] : kFetches)
    if (anyWith(waiting, [=](auto& news) { return news.type == type; })) fetch();
}

// ---- news that was missed during a lost connection

static void showLateNews(int type, const std::string& content = "") {
  const auto news = make<News>();
  news->type = type;
  news->excontent = content;
  addPushResponse(news);
}

void makeUpForMissedNews(const GameData& record) {
  for (const auto& [type, fetch] : kFetches) showLateNews(type);
  const int family = record.userData->familyId;
  if (std::max(family, 0) == std::max(user->getFamilyId(), 0)) return;
  if (family > 0) return showLateNews(News::FAMILY_JOINED, filled("familyId={0};", family));
  const bool isExpelled = record.userData->quit_family_time > user->getUserData()->quit_family_time;
  showLateNews(isExpelled ? News::FAMILY_EXPELLED : News::FAMILY_DISSOLVED);
}

}  // namespace game::NetSender
