// How every screen talks to the server. This header has what all requests share; each feature reopens NetSender in a
// small header of its own, with one function for each of its requests:
//
//   ask(request, [=](X11907Response& reply) {
//     if (!accepted(reply)) return callBack(callInt, Callback::FAILED);
//     ...
//     callBack(callInt, Callback::SUCCESS);
//   });
//
// A handler may run after its dialog has closed or the scene has changed: it holds things by `Ptr`.
#pragma once
#include <map>

#include "api/connection.h"
#include "defs/reward_bean.h"
#include "engine/host/settings.h"
#include "model/player/static_key_values.h"
#include "model/player/user_bean.h"
#include "net/netty_callback.h"

namespace game {

// The busy sign of a request. When it gives up or is tapped away the request stays, and so does its handler.
struct Busy {
  // Its words, in `Lan::connecting`; `SAVING` is for scripts.
  static constexpr int LOADING = 0, WAITING = 5, SAVING = 6, SENDING = 8;

  int64_t delayTime = 0;  // ms until it shows
  int64_t lastTime = 0;   // ms until it gives up; 0 = no sign at all
  int tipsId = WAITING;
  bool couldCancel = true;
  bool lastWordCounts = false;  // also if he has said the same before, and something else since
};

// The usual one: his button stays pressed, it takes all touches at once, and shows itself only if the answer is late.
inline constexpr Busy whileBooked{1000, 5000};
// For what he may set back and forth.
inline constexpr Busy whileSet{.delayTime = 1000, .lastTime = 5000, .lastWordCounts = true};
inline constexpr Busy whileUploading{1000, 30'000, Busy::SENDING};
// For what nobody has tapped: reports, and what the game fetches by itself. It has no sign, and counts each time.
inline constexpr Busy inBackground;
// For a list that a screen waits for, with a callback. Without one the game only renews what it knows.
template <class Callback>
Busy signFor(const Callback& callback) {
  return callback ? whileBooked : inBackground;
}

enum class SendPath { main, second, immediately };  // second: when nothing else waits; immediately: before all, or lost

// Any caller may leave his callback out.
template <class... Arguments>
void callBack(const std::function<void(Arguments...)>& callback, std::type_identity_t<Arguments>... arguments) {
  if (callback) callback(arguments...);
}

namespace NetSender {

void initServer();  // once at start

// ---- the player
inline Ref<UserBean> user;            // an empty one until the first login; each full login brings a new one
inline StaticKeyValues serverValues;  // came with the login
inline int timeZone = 8;              // of this device, in hours
int getIntCoins();
int getDeviceType();
inline Preferences getPreferences() { return {}; }  // for scripts

// ---- requests
// Numbers and sends it. The handler takes the reply's own class and runs in a later frame, once or never; coins and
// crystals are brought up to date after it.
//
// Of a refusal he is told in the end, if he has asked: by the handler, or else in the common words. A handler that
// takes a refusal for an answer, with nothing to tell, sets its code to SUCCESS.
//
// What has a busy sign is asked only once: if the same is asked again before its answer has come, the sign shows anew
// and the new handler takes the old one's place. Without another word it has the usual one.
// What he has got while he was reading the same question anew is refused: he may not know it yet.
template <class Handler>
void ask(const Ref<Request>& request, Busy busy, Handler handler, SendPath path = SendPath::main);
template <class Handler>
void ask(const Ref<Request>& request, Handler handler, SendPath path = SendPath::main) {
  ask(request, whileBooked, std::move(handler), path);
}

bool accepted(const Response& reply);                                            // if not, the player has been told why
bool accepted(const Response& reply, const std::map<int, std::string>& toasts);  // for the request's own codes
void handleErrorCode(const Response& response);
void tellDishStorageIsFull();  // and offers the next size, if there is one
void offerLargerDishStorage(const std::string& question, const std::string& whenLargest);  // the same in other words
void tellItemStorageIsFull();

// The same in single steps.
void sendMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
void sendMessageSecond(const Ref<Request>& model, const Ref<NettyCallback>& callback);
void sendImmediatelyMessage(const Ref<Request>& model, const Ref<NettyCallback>& callback);
void showConnectDialog(int tipsId, int64_t delayTime, int64_t lastTime, bool couldCancel, bool notAllowClose);
void showConnectDialog(const std::string& content, int64_t delayTime, int64_t lastTime, bool couldCancel,
                       bool notAllowClose);
void hideConnectDialog();
void closeLink(int closeCode);

// ---- rewards of a reply. Those that found no room wait in the mail.
void addReward(const List<Ref<RewardBean>>& rewards, bool showNotify = false);
bool addReward(const Ref<RewardBean>& bean, bool showNotify = false, bool isBoughtCrystals = false);
void addAndShowRewards(const List<Ref<RewardBean>>& rewards);  // no dialog for none
// What comes as records of its own, beside the rewards.
void addGoods(const FurnitureList& furnitures, const List<Ref<StorageCostume>>& costumes,
              const List<Ref<UserStaff>>& staffs);
void showNewGirls(const List<Ref<UserStaff>>& staffs);  // each makes her entrance
Ref<StaffBean> girlAsSheBegins(int staffId);            // for the entrance of one who comes as her pieces

// ---- what `ask` is made of
void sendAndWait(const Ref<Request>& request, Busy busy, nettyAction action, SendPath path);

template <class Reply>
nettyAction withOwnClass(std::function<void(Reply&)> handler) {
  return [handler](const Ref<Response>& reply) { handler(*reply.as<std::remove_const_t<Reply>>()); };
}
template <class Handler>
void ask(const Ref<Request>& request, Busy busy, Handler handler, SendPath path) {
  sendAndWait(request, busy, withOwnClass(std::function(std::move(handler))), path);
}

}  // namespace NetSender

}  // namespace game
