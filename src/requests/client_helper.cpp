#include "requests/client_helper.h"

#include <algorithm>
#include <ranges>

#include "api/connection.h"
#include "api/feedback.h"
#include "api/restaurant.h"
#include "api/story.h"
#include "common/logger.h"
#include "defs/booking_time.h"
#include "defs/calendar.h"
#include "defs/server_time.h"
#include "engine/scene/scene.h"
#include "net/message_process.h"
#include "player/bean_instance.h"
#include "player/user_bean.h"
#include "protocol/account.h"
#include "protocol/protocal_no.h"
#include "requests/heartbeat.h"
#include "text/names/general.h"

namespace game {

static void log(const std::string& text) { Logger::LogNet(text); }

ClientHelper* ClientHelper::getInstance() {
  static auto* instance = new ClientHelper;
  return instance;
}

ClientHelper::ClientHelper() {
  tcpClient.onMessage = [this](std::string message) { reviceMessage(std::move(message)); };
  tcpClient.OnConnectEvent.push_back(
      [this](ConnectEvent event, const std::string& text) { connectHandler(event, text); });
  tcpClient.OnDataReceiveEvent.push_back([this](NetEventType event, const std::string&) { dataHandler(event); });
  Loop::at(Loop::beforeHooks, [this] { step(); });
}

void ClientHelper::step() {
  tcpClient.step();
  processMessages();
  sendWaiting();
}

void ClientHelper::processMessages() {
  while (!received_.empty()) {
    const std::string message = std::move(received_.front());
    received_.pop_front();
    guarded("reply", [&] { dispatch(message); });
    freeUnusedRecords();
  }
}

// ---- requests

void ClientHelper::sendMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  post(main_, model, callback);
}
void ClientHelper::sendMessageSecond(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  post(second_, model, callback);
  second_.back().canWait = true;
}
void ClientHelper::sendImmediatelyMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  post(immediate_, model, callback);
  sendWaiting();
}

void ClientHelper::sendGetServerMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  write(pack(model, callback));
}

// Encodes a request and registers its callback. That happens before the request is sent, so that a fast reply finds the
// callback. If the request can't be encoded, no callback stays behind.
ClientHelper::Parcel ClientHelper::pack(const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  const std::string name = classOf(*model).name;
  model->player_id = NetSender::getUserId();
  Parcel parcel{MessageProcess::toBytes(model),
                name + "   " + std::to_string(model->msgType) + "  " + std::to_string(model->msgId), callback};
  if (callback) {
    callback->request = model;
    addCallback(callback, name);
  }
  return parcel;
}

void ClientHelper::post(std::deque<Parcel>& queue, const Ref<Request>& model, const Ref<NettyCallback>& callback) {
  // A logged-in player's connection can be lost before the game has noticed it. Then a re-login restores it and sends
  // this request, so no other connection is opened here.
  const bool isLost = !isLinkedToGame() && NetSender::isColudReLogin();
  if (!serverList.empty() && !isLost) initLinkGame(false);
  queue.push_back(pack(model, callback));
  log("增加了一条协议  等待发送=== request>>> " + queue.back().label);
  requestMade(model->msgId, classOf(*model).name);
}

void ClientHelper::addCallback(const Ref<NettyCallback>& callback, const std::string& name) {
  callback->protocalName = name;
  callbacks_.push_back(callback);
}

Ref<NettyCallback> ClientHelper::callbackFor(const std::string& duplicateKey, bool isSetting) const {
  // Some settings are also sent without a busy sign, e.g. a girl's job when the player carries her to it.
  const auto mayChangeSetting = [](const NettyCallback& pending) {
    return !pending.duplicateKey.empty() || pending.request.as<SettingRequest>();
  };
  for (const Ref<NettyCallback>& callback : callbacks_ | std::views::reverse) {
    if (callback->duplicateKey == duplicateKey) return callback;
    if (isSetting && mayChangeSetting(*callback)) return nullptr;
  }
  return nullptr;
}

int ClientHelper::firstUnanswered(bool orWhatCanWait) const {
  int first = NettyCallback::callbackIndex;
  for (const auto* parcels : {&main_, &second_, &unanswered_, &lost_})
    for (const Parcel& parcel : *parcels)
      if (parcel.callback && (orWhatCanWait || !parcel.canWait)) first = std::min(first, parcel.callback->callbackId);
  return first;
}

void ClientHelper::write(const Parcel& parcel) {
  tcpClient.SendMessage(parcel.message);
  log("request<<< ==============================" + parcel.label + "==============================");
}

void ClientHelper::sendAll(std::deque<Parcel>& queue, int most) {
  for (; !queue.empty() && most > 0; --most) {
    Parcel parcel = std::move(queue.front());
    queue.pop_front();
    write(parcel);
    ++parcel.timesSent;
    if (parcel.callback) unanswered_.push_back(std::move(parcel));
  }
}

void ClientHelper::sendWaiting() {
  if (!tcpClient.Connected()) {
    if (!tcpClient.isConnecting()) immediate_.clear();
    return;
  }
  for (; !immediate_.empty(); immediate_.pop_front()) write(immediate_.front());
  if (linkTarget_ != LinkTarget::toGame) return;  // a server with the list can't handle requests of the game
  if (NetSender::isReLogining) return;
  sendAll(main_, INT_MAX);
  // These requests fetch pictures. If all were sent at once over a slow connection, the reply to the player's next tap
  // would have to wait for all of them.
  constexpr int mostPending = 2;
  sendAll(second_, mostPending - int(std::ranges::count(unanswered_, true, &Parcel::canWait)));
}

// ---- requests that lose their link

// Called when the connection is closed or replaced. During a re-login the requests without a reply are kept, to be sent
// again after it. Otherwise they are dropped, because no reply can come.
void ClientHelper::keepOrDropUnanswered() {
  const std::deque<Parcel> parcels = std::exchange(unanswered_, {});
  if (!NetSender::isReLogining) return dropCallbacks(parcels);
  std::ranges::copy(parcels, std::back_inserter(lost_));
}

void ClientHelper::dropCallbacks(const std::deque<Parcel>& parcels) {
  for (const Parcel& parcel : parcels) std::erase(callbacks_, parcel.callback);
}

// Called when the connection is lost and no re-login restores it, e.g. on the cover. Requests with a busy sign are
// refused, so that the player learns of it at once and can try again. The others are dropped.
void ClientHelper::refusePendingRequests() {
  for (auto* parcels : {&main_, &second_, &unanswered_})
    for (const Parcel& parcel : std::exchange(*parcels, {})) {
      const bool hasBusySign = parcel.callback && !parcel.callback->duplicateKey.empty();
      if (hasBusySign)
        refuse(parcel, textOf(GeneralText::linkFailed));
      else
        dropCallbacks({parcel});
    }
}

void ClientHelper::refuse(const Parcel& parcel, const std::string& why) {
  const Ref<Response> refusal = MessageProcess::refusalOf(fromBigEndian<int>(parcel.message.data()), why);
  refusal->msgId = parcel.callback->callbackId;
  received_.push_front(MessageProcess::toBytes(refusal));
}

// Called after a re-login. By then the server has repeated the replies to all requests that it had booked. So the
// remaining ones never arrived, or changed nothing, and can be sent again.
void ClientHelper::sendLostAgain() {
  constexpr int mostTimes = 3;  // the request itself may be the reason why the connection breaks
  for (; !lost_.empty(); lost_.pop_back()) {
    Parcel& parcel = lost_.back();
    if (parcel.timesSent < mostTimes)
      (parcel.canWait ? second_ : main_).push_front(std::move(parcel));
    else
      refuse(parcel, "网络不稳定，刚才的操作没有成功。");
  }
}

void ClientHelper::clearAllProtocal() {
  immediate_.clear();
  main_.clear();
  second_.clear();
  unanswered_.clear();
  lost_.clear();
  received_.clear();
  callbacks_.clear();
}

// ---- replies

void ClientHelper::reviceMessage(std::string message) {
  lastReviceTime = ServerTime::now();
  ++reviceMsgCount;
  received_.push_back(std::move(message));
}

void ClientHelper::dispatch(const std::string& message) {
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(message));
  if (const auto response = MessageProcess::arrayToResponse(stream)) {
    if (response->cms) {
      // The game's estimate of the server's time can be too early. Then a new day has begun there, but not yet here.
      if (response->cms > ServerTime::now()) ServerTime::set(response->cms);
      NetSender::renewAllowances(dayOf(response->cms));
    } else {
      response->cms = ServerTime::now();  // for servers that don't send it
    }
    const ServerTime::ProcessingReply at(response->cms);
    if (!notifyCallback(response)) NetSender::handleFreeResponse(response);
    return;
  }
  const int number = fromBigEndian<int>(message.data());
  if (number == ProtocalNo::PUSH_SERVER_ERROR) return;  // an error inside the server, of which players aren't told
  Logger::LogNetE("no responser msgType=" + std::to_string(number));
  UIHelp::showToast("收到未知协议=  msgType=" + std::to_string(number));
}

bool ClientHelper::notifyCallback(const Ref<Response>& response) {
  const auto found = std::find_if(callbacks_.begin(), callbacks_.end(),
                                  [&](const auto& one) { return one->callbackId == response->msgId; });
  if (found == callbacks_.end()) return false;
  const Ref<NettyCallback> callback = *found;
  callbacks_.erase(found);  // before the call, which may clear the whole list
  for (auto* parcels : {&unanswered_, &lost_})
    std::erase_if(*parcels, [&](const Parcel& parcel) { return parcel.callback == callback; });
  const std::string name = classOf(*response).name;
  log("reponse>>> " + name + "  " + std::to_string(response->msgType) + "   " + std::to_string(response->msgId) +
      "==============================" + std::to_string(response->code));
  replyArrived();
  guarded(name, [&] { callback->callback(response); });
  Story::responsecome(response);
  takeCurrency(*response);
  replyProcessed(*response);
  // The server doesn't know this login any more. This is checked for all requests, because the player may only watch
  // the restaurant, and the game shows no refusals of what it requests by itself. During a login the link must stay
  // open.
  if (response->code == Response::ERROR_NEED_RELOGIN && NetSender::isColudReLogin()) linkBreak();
  return true;
}

// Takes over the balances that the server has sent. They replace what the game has calculated by itself.
void ClientHelper::takeCurrency(const Response& response) {
  for (int without : {ProtocalNo::USER_ROLL_WHEEL, ProtocalNo::COMMON_CHECK_FILE, ProtocalNo::COMMON_GET_CHECKLIST})
    if (response.msgType == without) return;
  if (response.code != Response::SUCCESS || response.msgId <= commonCurrencyMaxId) return;
  const Ref<UserBean> own = BeanInstance::getInstance()->userBean;
  if (!own || Story::isTutorialRunning()) return;  // the tutorial has balances of its own
  // After a login, requests that were lost before it are repeated. They are answered later, but have lower numbers.
  commonCurrencyMaxId = response.msgType == X10102Request::TYPE_NUMBER ? -1 : response.msgId;
  if (response.gd_coins_pro >= 0) own->setCoins(response.gd_coins_pro - RestaurantScene::flyingCoins());
  if (response.gd_crystals >= 0) own->setRewardCrystals(response.gd_crystals);
  if (response.gd_bought_crystals >= 0) own->setBoughtCrystals(response.gd_bought_crystals);
  if (response.gd_friendship >= 0)
    own->setFriendshipValue(response.gd_friendship - RestaurantScene::flyingFriendship());
  if (response.gd_exp2 > 0) own->setExp(response.gd_exp2 - RestaurantScene::flyingExperience());
}

// ---- the link

static const std::string kBar(35, '=');  // makes the connection's events easy to find in the log

void ClientHelper::connect(const std::string& host, int port) {
  log("连接服务器===" + host + "   " + std::to_string(port));
  isLink = false;
  linkTarget_ = LinkTarget::toGame;
  keepOrDropUnanswered();
  tcpClient.Connect(host, port);
}

void ClientHelper::closeLink(int closeCode) {
  log(std::string("closeLink ============ ") + (tcpClient.Connected() ? "True" : "False") + "    " +
      std::to_string(closeCode));
  sendWaiting();  // the request for the logout may still be waiting
  tcpClient.Close();
  keepOrDropUnanswered();
  isLink = false;
  linkTarget_ = LinkTarget::none;
}

bool ClientHelper::isLinkedToGame() const {
  return linkTarget_ == LinkTarget::toGame && (tcpClient.Connected() || tcpClient.isConnecting());
}

void ClientHelper::connectToGame(const Ref<ServerDefBean>& server) {
  lastConnectServer = server;
  connect(server->getServerUrl(shouldUseUrl()), server->logic_port);
}

void ClientHelper::initLinkGame(bool isForceReLink) {
  if (isLinkedToGame() && !isForceReLink) return;
  const auto server = getBestServer();
  if (!server) return;
  ClientHelper::isForceReLink = isForceReLink;
  connectToGame(server);
}

void ClientHelper::initGameClient() {
  if (isLinkedToGame()) return;
  log("尝试连接游戏逻辑服务器");
  if (const auto server = lastConnectServer ? lastConnectServer : getBestServer()) connectToGame(server);
}

void ClientHelper::connectHandler(ConnectEvent event, const std::string& text) {
  if (event == ConnectEvent::Fail) {
    log(kBar + "ConnectEvent 创建" + text + "连接失败" + kBar);
    // Whether the player's restaurant is on this server. Then the game must not switch to another one.
    const bool hasPlayer = NetSender::isReLogining || NetSender::isColudReLogin();
    if (linkTarget_ == LinkTarget::toGame && !hasPlayer) {
      removeServer(lastConnectServer);
      UIHelp::showToast(textOf(GeneralText::noServer));
    }
    return linkBreak();
  }
  isLink = true;
  log(kBar + "ConnectEvent 创建" + text + "连接成功" + kBar);
  if (linkTarget_ != LinkTarget::toList) return;
  if (serverList.empty()) return sendRequestServer();
  closeLink(CLOSE_LIST_IS_HERE);  // not needed any more: a server of an earlier list has replied
}

void ClientHelper::dataHandler(NetEventType event) {
  const auto note = [](const std::string& text) { log(kBar + "NetEventType " + text + kBar); };
  switch (event) {
    case NetEventType::Ok: return;
    case NetEventType::WrongHost: return note("WrongHost");
    case NetEventType::MessageToLong: return note("MessageToLong");
    case NetEventType::WriteError: note("Exception 连续三次写入错误"); break;
    case NetEventType::Exception: note("Exception 断开连接"); break;
    case NetEventType::Disconnect: note("Disconnect 断开连接"); break;
  }
  // First handles the messages that arrived before the connection ended. One of them may have opened the next
  // connection.
  processMessages();
  if (!isLinkedToGame()) linkBreak();
}

void ClientHelper::linkBreak() {
  // If the old connection still worked, a late reply to an earlier login could be taken for the reply to the next one.
  tcpClient.Close();
  couldSend = isLink = false;
  const LinkTarget lost = std::exchange(linkTarget_, LinkTarget::none);
  if (lost == LinkTarget::toList) reportNoServer();
  if (NetSender::isReLogining) return;  // the next attempt opens another connection
  if (!NetSender::isColudReLogin()) {   // nobody is logged in
    if (lost != LinkTarget::toList) refusePendingRequests();
    return;
  }
  UIHelp::showToast("网络不稳定，与服务器断开连接！");
  log(std::string("断线了.....................") + (NetSender::isAppRunning ? "True" : "False") + "      " +
      std::to_string(reviceMsgCount));
  isForceReLink = true;
  // Also while the game is in the background. Otherwise the player would return to the cover, and e.g. lose the changes
  // to a room that was being rearranged.
  NetSender::reLogin();
}

}  // namespace game
