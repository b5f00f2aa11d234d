// A reply that someone waits for.
#pragma once
#include <functional>

#include "protocol/message.h"

namespace game {

using nettyAction = std::function<void(const Ref<Response>&)>;

class NettyCallback : public Record {
 public:
  static constexpr int SUCCESS = 0;
  static constexpr int FAILED = 1;
  static constexpr int TIMEOUT = 2;

  static inline int callbackIndex = 1;  // the next one's id

  static Ref<NettyCallback> create(nettyAction action);
  NettyCallback();

  int callbackId = 0;  // travels as the request's `msgId` and comes back with the reply
  int64_t time = 0;    // of its making
  int64_t timeout = 60'000;
  std::string protocalName;  // the request's class

  void setAction(nettyAction action) { action_ = std::move(action); }
  void setTimeout(int64_t value) { timeout = value; }
  bool isExpired() const;
  void callback(const Ref<Response>& response) {
    if (action_) action_(response);
  }

 private:
  nettyAction action_;
};

}  // namespace game
