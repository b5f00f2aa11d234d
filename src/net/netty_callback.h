// The callback of a request. It waits until the reply comes or the login ends.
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

  static inline int callbackIndex = 1;  // the next callback's id

  static Ref<NettyCallback> create(nettyAction action) {
    auto callback = make<NettyCallback>();
    callback->setAction(std::move(action));
    return callback;
  }

  int callbackId = callbackIndex++;  // travels as the request's `msgId` and comes back with the reply
  Ref<Request> request;
  std::string protocalName;  // the request's class
  std::string duplicateKey;  // content of the request; set if the same request must not be sent twice at a time

  void setAction(nettyAction action) { action_ = std::move(action); }
  void callback(const Ref<Response>& response) {
    if (action_) action_(response);
  }

 private:
  nettyAction action_;
};

}  // namespace game
