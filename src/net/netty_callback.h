// A reply that someone waits for, until it comes or the login ends.
#pragma once
#include <functional>

#include "protocol/message.h"

namespace game {

using nettyAction = std::function<void(const Ref<Response>&)>;

class NettyCallback : public Record {
 public:
  static constexpr int SUCCESS = 0;
  static constexpr int FAILED = 1;
  static constexpr int TIMEOUT = 2;  // for scripts

  static inline int callbackIndex = 1;  // the next one's id

  static Ref<NettyCallback> create(nettyAction action) {
    auto callback = make<NettyCallback>();
    callback->setAction(std::move(action));
    return callback;
  }

  int callbackId = callbackIndex++;  // travels as the request's `msgId` and comes back with the reply
  std::string protocalName;          // the request's class
  std::string question;              // what was asked, if nobody may ask it again meanwhile

  void setAction(nettyAction action) { action_ = std::move(action); }
  void callback(const Ref<Response>& response) {
    if (action_) action_(response);
  }

 private:
  nettyAction action_;
};

}  // namespace game
