/*
 * Gives each new callback the next id and the current time, and compares its age with its timeout
 * on the game's clock.
 */
#include "net/netty_callback.h"

#include "engine/scene/clock.h"

namespace game {

NettyCallback::NettyCallback() : callbackId(callbackIndex++), time(Clock::now()) {}

Ref<NettyCallback> NettyCallback::create(nettyAction action) {
  auto callback = make<NettyCallback>();
  callback->setAction(std::move(action));
  return callback;
}

bool NettyCallback::isExpired() const { return time + timeout < Clock::now(); }

}  // namespace game
