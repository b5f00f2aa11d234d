// Requests to the server. This header has what all requests share. Each feature reopens NetSender in a small header of
// its own, with one function for each of its requests:
//
//   ask(request, [=](X11907Response& reply) {
//     if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
//     ...
//     callBack(callInt, Callback::SUCCESS);
//   });
//
// A handler may run after its dialog has closed or the scene has changed, so it must hold things by `Ptr`.
#pragma once
#include <map>

#include "api/connection.h"
#include "defs/reward_bean.h"
#include "engine/host/settings.h"
#include "net/netty_callback.h"
#include "player/user_bean.h"
#include "requests/static_key_values.h"

namespace game {

// The busy sign of a request. From the tap on, the tapped button stays pressed and other touches are blocked; the sign
// itself shows only if the reply is late. When it gives up or the player closes it, the request and its handler stay
// active.
struct Busy {
  // Indexes of its text in `Lan::connecting`; `SAVING` is for scripts.
  static constexpr int LOADING = 0, WAITING = 5, SAVING = 6, SENDING = 8;

  int64_t delayTime = 1000;  // ms until it shows
  int64_t lastTime = 5000;   // ms until it gives up; 0 for no sign at all
  int tipsId = WAITING;
  bool couldCancel = true;
};

// Whether a request has a sign is declared by its message (protocol/message.h). A caller only names one that differs.
inline constexpr Busy upToTenSeconds{.lastTime = 10'000}, visibleAtOnce{.delayTime = 0},
    visibleAtOnceUpToTenSeconds{.delayTime = 0, .lastTime = 10'000};
inline constexpr Busy whileUploading{.lastTime = 30'000, .tipsId = Busy::SENDING};
// For a request that the player sometimes taps and the game sometimes sends by itself:
inline constexpr Busy whileBooked, inBackground{.lastTime = 0};
// For lists. If there is a callback, a screen waits for the list. Without one, the game only updates what it knows.
template <class Callback>
Busy signFor(const Callback& callback) {
  return callback ? whileBooked : inBackground;
}

// `second` is sent when nothing else waits. `immediately` is sent before all others, but dropped if there is no
// connection.
enum class SendPath { main, second, immediately };

// Calls a callback, which may be empty.
template <class... Arguments>
void callBack(const std::function<void(Arguments...)>& callback, std::type_identity_t<Arguments>... arguments) {
  if (callback) callback(arguments...);
}

namespace NetSender {

void initServer();  // called once at the start

// ---- the player
// The player of this device, as requests call `UserBean::own()`. Before the first login this is an empty record.
inline Ref<UserBean> user;
inline StaticKeyValues serverValues;  // from the reply to the login
inline int timeZone = 8;              // of this device, in hours
int getIntCoins();
int getDeviceType();
inline Preferences getPreferences() { return {}; }  // for scripts

// ---- requests
// Sends a request. The handler's parameter has the reply's own class. The handler runs in a later frame, once or never.
// After it, the player's coins and crystals are updated.
//
// If a request with a busy sign is refused, the player is always told why: `accepted(reply)` is called after the
// handler. A handler that shows a dialog instead, or for which the refusal is no failure, sets `reply.wasExplained`.
//
// A duplicate of a pending request isn't sent: the sign shows anew, and the new handler replaces the old one. The base
// class of the message declares what counts as a duplicate.
//
// A request can be granted after its busy sign has given up. If the player then taps the same button again, in a window
// that was opened before the reply, the second request is refused: the player may not know yet that the first one was
// granted.
template <class Handler>
void ask(const Ref<Request>& request, Handler handler, SendPath path = SendPath::main);
template <class Handler>
void ask(const Ref<Request>& request, Busy busy, Handler handler);

// ---- refusals
// Whether a request succeeded. If not, explains why. `toasts` has texts for the request's own codes.
bool accepted(const Response& reply);
bool accepted(const Response& reply, const std::map<int, std::string>& toasts);
// Tells the player why a request was refused, with the usual message or with this text. FAILED can mean anything, so if
// the reply brings a reason of its own, that one is shown. Sets `reply.wasExplained`, and does nothing if it is set
// already.
void explain(const Response& reply);
void explain(const Response& reply, const std::string& why);
void handleErrorCode(const Response& response);  // the usual message itself, which patches can replace
void showDishStorageFull();                      // also offers the next size, if there is one
void offerLargerDishStorage(const std::string& question, const std::string& whenLargest);  // the same with other texts
void showItemStorageFull();

// The single steps of ask().
void sendMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
void sendMessageSecond(const Ref<Request>& model, const Ref<NettyCallback>& callback);
void sendImmediatelyMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
void showConnectDialog(int tipsId, int64_t delayTime, int64_t lastTime, bool couldCancel, bool notAllowClose);
void showConnectDialog(const std::string& content, int64_t delayTime, int64_t lastTime, bool couldCancel,
                       bool notAllowClose);
void hideConnectDialog();

// ---- rewards of a reply. Those for which there was no room are in the mail.
void addReward(const List<Ref<RewardBean>>& rewards, bool showNotify = false);
bool addReward(const Ref<RewardBean>& bean, bool showNotify = false, bool isBoughtCrystals = false);
void addAndShowRewards(const List<Ref<RewardBean>>& rewards);  // shows no dialog if there are none
// Adds goods that a reply has as records of their own, beside the rewards.
void addGoods(const FurnitureList& furnitures, const List<Ref<StorageCostume>>& costumes,
              const List<Ref<UserStaff>>& staffs);
void showNewGirls(const List<Ref<UserStaff>>& staffs);  // each girl plays her entrance
Ref<StaffBean> recordOfNewGirl(int staffId);  // a girl's first record, for the entrance of one who was won in pieces

// ---- the parts of `ask`
Busy usualSign(const Request& request);  // the sign that the message's base class declares
void sendAndWait(const Ref<Request>& request, Busy busy, nettyAction action, SendPath path);

template <class Reply>
nettyAction withOwnClass(std::function<void(Reply&)> handler) {
  return [handler](const Ref<Response>& reply) { handler(*reply.as<std::remove_const_t<Reply>>()); };
}
template <class Handler>
void ask(const Ref<Request>& request, Handler handler, SendPath path) {
  sendAndWait(request, usualSign(*request), withOwnClass(std::function(std::move(handler))), path);
}
template <class Handler>
void ask(const Ref<Request>& request, Busy busy, Handler handler) {
  sendAndWait(request, busy, withOwnClass(std::function(std::move(handler))), SendPath::main);
}

}  // namespace NetSender

}  // namespace game
