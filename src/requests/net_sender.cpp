#include "requests/net_sender.h"

#include "api/main_screen.h"
#include "api/pop_ups.h"
#include "api/recruitment.h"
#include "api/restaurant.h"
#include "api/teaching.h"
#include "common/loom.h"
#include "defs/rows/staff.h"
#include "device/jni_handler.h"
#include "engine/scene/clock.h"
#include "engine/touch/touch.h"
#include "model/rules/goal_rules.h"
#include "net/message_process.h"
#include "requests/at_logout.h"
#include "requests/client_helper.h"
#include "text/lan.h"
#include "ui/blocks/dialogs/close_after_success.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_loading.h"

namespace game::NetSender {

// ---- the connection

bool isAppRunning = true;
bool isReLogining = false;

void initServer() { user = make<UserBean>(make<GameData>()); }

int getVersionCode() { return JniHandler::getInstance()->getVersionCode(); }
int getUserSource() { return JniHandler::getInstance()->getUserSource(); }

void closeLink(int closeCode) { ClientHelper::getInstance()->closeLink(closeCode); }
void dropRequests() { ClientHelper::getInstance()->clearAllProtocal(); }
void forgetServers() {
  ClientHelper::getInstance()->setBestServer(nullptr);
  ClientHelper::getInstance()->serverList.clear();
}
bool isLinkLost() { return !ClientHelper::isLink && !isReLogining; }
bool isAnyPending(int before) { return ClientHelper::getInstance()->firstUnanswered(false) < before; }

// ---- the player

int getUserId() { return user ? user->getUserId() : 0; }

int getIntCoins() {
  constexpr int withRoomToAdd = 2'147'383'648;
  const int64_t coins = user->getCoins();
  return coins > INT32_MAX ? withRoomToAdd : int(coins);
}

int getDeviceType() {
  constexpr int desktop = 3;
  return desktop;
}

// ---- requests

Busy usualSign(const Request& request) {
  return dynamic_cast<const BackgroundRequest*>(&request) ? inBackground : whileBooked;
}

static bool isSetting(const Request& request) { return dynamic_cast<const SettingRequest*>(&request); }

// Returns a text that is the same for two requests if the second is a duplicate of the first.
static std::string duplicateKeyOf(const Ref<Request>& request) {
  JavaReader stream;
  stream.setBinaryReader(std::make_unique<ByteSource>(MessageProcess::toBytes(request)));
  const Ref<Request> copy = MessageProcess::arrayToRequest(stream);
  copy->blankVolatileFields();
  return MessageProcess::toBytes(copy);
}

// Requests that were granted late, after their busy sign had given up and the player could do other things. Index: the
// request's duplicateKeyOf(). Value: the time of the reply.
static std::map<std::string, int64_t> grantedLate;
static const AtLogout forgetGrants([] { grantedLate.clear(); });

// Shows the busy sign until the reply to this request comes; other replies don't hide it. If the caller has just shown
// a sign with another text, that one is used.
static nettyAction behindSign(const Busy& busy, const NettyCallback& pending, const nettyAction& handler) {
  if (const UILoading* shown = UILoading::getInstance(); !shown || shown->awaited != 0)
    showConnectDialog(busy.tipsId, busy.delayTime, busy.lastTime, busy.couldCancel, false);
  if (UILoading* sign = UILoading::getInstance()) sign->awaited = pending.callbackId;
  return [callbackId = pending.callbackId, key = pending.duplicateKey, handler](const Ref<Response>& reply) {
    const UILoading* shown = UILoading::getInstance();
    if (shown && shown->awaited == callbackId)
      hideConnectDialog();
    else if (reply->code == Response::SUCCESS)
      grantedLate[key] = Clock::now();
    handler(reply);
    accepted(*reply);  // tells the player of a refusal, unless the handler has done so
  };
}

// Returns the tapped button's window if it was opened before an identical earlier request was granted, so it may offer
// what is already done. Else null.
static Ptr<DialogBehaviour> outdatedWindow(const std::string& key) {
  const auto granted = grantedLate.find(key);
  const Node* button = Touch::current();
  if (granted == grantedLate.end() || !button) return nullptr;
  DialogBehaviour* window = button->nearest<DialogBehaviour>();
  return window && window->openedAt < granted->second ? window : nullptr;
}

// Whether the same form has been sent with other contents and has no reply yet. The player would pay twice for what
// both requests have in common, e.g. after adding a chair to a cart whose table is being bought.
static bool isFormPending(const Request& request) {
  const auto* form = dynamic_cast<const FormRequest*>(&request);
  return form && anyWith(ClientHelper::getInstance()->pending<FormRequest>(), [&](auto& pending) {
           return pending.msgType == form->msgType && pending.formOwner() == form->formOwner();
         });
}

// Counts what the request was for, and the totals in the record. In the tutorial, and while the room is rearranged, the
// record has things that the server may never get, so the totals don't count.
static void countForGoals(const Request& request, const Response& reply) {
  request.countFor(*user, reply);
  if (!MainScreen::isLoadFinished() || Teaching::teachflag) return;
  if (!RestaurantScene::isBeingRearranged()) user->updateTotals();
  // Here a commission has lapsed if its time was over when the server sent this reply. Replies come in their order, so
  // none that is still pending can finish it.
  GoalRules::dropLapsedCommissions(*user->gameData->taskBlock);
}

static void send(const Ref<Request>& request, const Ref<NettyCallback>& callback, SendPath path) {
  switch (path) {
    case SendPath::main: return sendMessage(request, callback);
    case SendPath::second: return sendMessageSecond(request, callback);
    case SendPath::immediately: return sendImmediatelyMessage(request, callback);
  }
}

void sendAndWait(const Ref<Request>& request, Busy busy, nettyAction action, SendPath path) {
  request->userId = user->getUserId();
  const bool hasSign = busy.lastTime > 0;
  const std::string key = hasSign ? duplicateKeyOf(request) : "";
  const auto pending = hasSign ? ClientHelper::getInstance()->callbackFor(key, isSetting(*request)) : nullptr;
  const auto callback = pending ? pending : NettyCallback::create({});
  callback->duplicateKey = key;
  const nettyAction handler = hasSign ? behindSign(busy, *callback, action) : action;
  callback->setAction([request, handler, origin = RequestOrigin()](const Ref<Response>& reply) {
    const ReplyScope scope(origin);
    const bool isGranted = reply->code == Response::SUCCESS;
    handler(reply);
    if (isGranted) countForGoals(*request, *reply);
  });
  if (pending) return;  // this request is a duplicate
  request->msgId = callback->callbackId;
  const auto refuse = [=](const char* why) { callback->callback(MessageProcess::refusalOf(request->msgType, why)); };
  if (isFormPending(*request)) return Loom::QueueOnMainThread([=] { refuse("刚才那次还在等待答复，请稍候。"); });
  const auto window = isSetting(*request) ? nullptr : outdatedWindow(key);
  if (!window) return send(request, callback, path);
  // Wait for the next frame, because some windows close before they send their request, and some after that. In a
  // window that stays open, the player may want the same thing twice.
  Loom::QueueOnMainThread([=] {
    const bool stays =
        window && window->stage == DialogBehaviour::Stage::open && !window->node->get<ClosesAfterSuccess>();
    if (stays) return send(request, callback, path);
    grantedLate.erase(key);  // the refusal below tells the player of it
    refuse("刚才那次已经办好了，没有重复。还想要的话，请再点一次。");
  });
}

void sendMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  ClientHelper::getInstance()->sendMessage(model, callback);
}
void sendMessageSecond(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  ClientHelper::getInstance()->sendMessageSecond(model, callback);
}
void sendImmediatelyMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  ClientHelper::getInstance()->sendImmediatelyMessage(model, callback);
}

void showConnectDialog(int tipsId, int64_t delayTime, int64_t lastTime, bool couldCancel, bool notAllowClose) {
  showConnectDialog(Lan::connecting[tipsId], delayTime, lastTime, couldCancel, notAllowClose);
}
void showConnectDialog(const std::string& content, int64_t delayTime, int64_t lastTime, bool couldCancel,
                       bool notAllowClose) {
  UIHelp::showLoading(content, delayTime, lastTime, couldCancel, notAllowClose);
}
void hideConnectDialog() { UIHelp::hideLoading(); }

// ---- rewards

void addReward(const List<Ref<RewardBean>>& rewards, bool showNotify) {
  bool someInTheMail = false;
  for (const Ref<RewardBean>& reward : rewards)
    someInTheMail |= !reward->addStorageSuccess || !addReward(reward, showNotify);
  if (someInTheMail) UIHelp::showToast("仓库已满，奖励暂存在邮件中。");
}

static Ref<StaffBean> toShow(const Ref<UserStaff>& staff) {
  const auto girl = make<StaffBean>();
  girl->setUserStaff(staff);
  return girl;
}

Ref<StaffBean> recordOfNewGirl(int staffId) {
  const auto staff = make<UserStaff>();
  staff->id = staffId;
  staff->quality = 1;
  staff->star = StaffRareDef::datas[StaffDef::getRare(staffId) - 1]->InitStar;
  staff->addExp(StaffLv::datas.first()->Exp, false);
  return toShow(staff);
}

bool addReward(const Ref<RewardBean>& bean, bool showNotify, bool isBoughtCrystals) {
  if (const int staffId = bean->type == Statics::TYPE_STAFF_PIECE ? bean->getPieceStaffId() : -1; staffId >= 0)
    PellixRunnable::postRunnable(
        [=] { UIHelp::showStaffRecruitStaffAnimation(recordOfNewGirl(staffId), {}, true, bean); });
  if (!bean->addStorageSuccess) return false;
  user->addRewards(bean, showNotify, isBoughtCrystals);
  return true;
}

void addAndShowRewards(const List<Ref<RewardBean>>& rewards) {
  addReward(rewards);
  if (!rewards.empty()) UIHelp::showReward(rewards, "");
}

void addGoods(const FurnitureList& furnitures, const List<Ref<StorageCostume>>& costumes,
              const List<Ref<UserStaff>>& staffs) {
  user->furniture.addFurnitures(furnitures);
  user->wardrobe.addCostumes(costumes);
  user->girls.addStaffs(staffs, true);
}

void showNewGirls(const List<Ref<UserStaff>>& staffs) {
  for (const Ref<UserStaff>& staff : staffs) {
    Recruitment::expectGirlWithoutDraw();
    UIHelp::showStaffRecruitStaffAnimation(toShow(staff), {}, false, nullptr);
  }
}

}  // namespace game::NetSender
