// The game's one connection at a time: makes links, and tells what becomes of them. Main thread only.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "net/link.h"

namespace game {

enum class ConnectEvent { Fail, Success };
enum class NetEventType { Ok, WrongHost, MessageToLong, WriteError, Exception, Disconnect };

class PellixSyncTcpClient {
 public:
  using ConnectHandler = std::function<void(ConnectEvent, const std::string& text)>;
  using DataHandler = std::function<void(NetEventType, const std::string& text)>;

  std::vector<ConnectHandler> OnConnectEvent;   // each attempt ends in one of these
  std::vector<DataHandler> OnDataReceiveEvent;  // a message came (Ok), or the link ended
  std::function<void(std::string message)> onMessage;

  bool Connected() const { return link_ && link_->isOpen(); }
  bool isConnecting() const { return link_ && connecting_; }
  int number() const { return number_; }  // of the link: each call has its own
  // Both return at once. Closing is no loss of the link: nobody is told.
  void Connect(const std::string& host, int port);
  void Close();
  void SendMessage(std::string message);  // dropped when there is no link

  void step();  // tells what happened since the last frame

  // The way to a server that lives in this process; none for hosts elsewhere.
  static inline std::function<std::unique_ptr<Link>(const std::string& host, int port)> linkInside;

 private:
  void take(Link::Event& event);
  void end(NetEventType why, const std::string& text);

  std::unique_ptr<Link> link_;
  std::string target_;
  int number_ = 0;
  bool connecting_ = false;
  int writeErrCount_ = 0;  // failures in a row
};

}  // namespace game
