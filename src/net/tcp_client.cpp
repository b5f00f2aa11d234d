/*
 * Holds at most one link and turns its events into calls of handlers. step() fetches the events
 * and gives each to take(), which passes on messages and calls end() when an open link is over.
 * Opening and closing both change number_, by which step() notices that a handler has closed or
 * replaced the link it was working on.
 */
#include "net/tcp_client.h"

#include "common/logger.h"
#include "engine/core/core.h"
#include "net/tcp_link.h"

namespace game {

void PellixSyncTcpClient::Connect(const std::string& host, int port) {
  Close();
  // Needed besides the one in Close(), which returns early without a link. The first link gets 1;
  // connecting again while it exists gives 3.
  ++number_;
  target_ = host + "    " + std::to_string(port);
  connecting_ = true;
  if (linkInside) link_ = linkInside(host, port);
  // Used when linkInside isn't set or has returned null for this address.
  if (!link_) link_ = connectTcp(host, port);
}

void PellixSyncTcpClient::Close() {
  if (!link_) return;
  ++number_;
  link_.reset();
  connecting_ = false;
  Logger::LogNet("TcpClient close Socket");
}

void PellixSyncTcpClient::SendMessage(std::string message) {
  if (Connected()) return link_->send(std::move(message));
  Logger::LogNet("client.connected----->>false");
}

void PellixSyncTcpClient::step() {
  if (!link_) return;
  const int number = number_;
  for (Link::Event& event : link_->events()) {
    take(event);
    if (number != number_) return;  // a handler has closed the link, so the remaining events no longer count
  }
}

template <class Handlers, class... Arguments>
static void callAll(const Handlers& handlers, const Arguments&... arguments) {
  // Loops over a copy, so a handler may add or remove handlers while it runs.
  for (const auto& handler : Handlers(handlers)) guarded("connection", [&] { handler(arguments...); });
}

void PellixSyncTcpClient::take(Link::Event& event) {
  switch (event.kind) {
    case Link::Event::opened:
      connecting_ = false;
      Logger::LogNet("socket连接成功" + target_);
      return callAll(OnConnectEvent, ConnectEvent::Success, target_);
    case Link::Event::notOpened:
      Logger::LogNet("无法连接服务器}" + target_ + " " + event.text);
      Close();
      return callAll(OnConnectEvent, ConnectEvent::Fail, target_ + "\n" + event.text);
    case Link::Event::message:
      if (onMessage) guarded("message", [&] { onMessage(std::move(event.text)); });
      return callAll(OnDataReceiveEvent, NetEventType::Ok, std::string());
    case Link::Event::frame: return;  // only links of the server have packed frames
    case Link::Event::damaged: return Logger::LogNetE("dropped: " + event.text);
    case Link::Event::written: writeErrCount_ = 0; return;
    case Link::Event::notWritten:
      Logger::LogNet("写入错误  服务器连接可能已丢失\n" + event.text);
      // Counts failures in a row: after two failures and a success, the next failure is the first
      // again.
      if (++writeErrCount_ == 3) end(NetEventType::WriteError, event.text);
      return;
    case Link::Event::lost: return end(NetEventType::Exception, event.text);
    case Link::Event::closedByOther: return end(NetEventType::Disconnect, event.text);
  }
}

void PellixSyncTcpClient::end(NetEventType why, const std::string& text) {
  writeErrCount_ = 0;
  // Closes before the handlers run, so that one of them can call Connect() at once without its new
  // link being closed here.
  Close();
  callAll(OnDataReceiveEvent, why, text);
  Logger::LogNetE("连接断开:>      " + text + " NetEvent:>" + std::to_string(int(why)));
}

}  // namespace game
