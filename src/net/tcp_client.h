// The game's connection. Opens one link at a time and reports its events. Main thread only.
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

  std::vector<ConnectHandler> OnConnectEvent;   // called when an attempt to connect has succeeded or failed
  std::vector<DataHandler> OnDataReceiveEvent;  // called when a message has come (Ok), or when the link has ended
  std::function<void(std::string message)> onMessage;

  bool Connected() const { return link_ && link_->isOpen(); }
  bool isConnecting() const { return link_ && connecting_; }
  int number() const { return number_; }  // number of the link; each new one gets another
  // Both return immediately. Close() calls no handlers.
  void Connect(const std::string& host, int port);
  void Close();
  void SendMessage(std::string message);  // dropped when there is no link

  void step();  // reports what has happened since the last frame

  // Opens a link to a server in this process. Returns null for all other addresses.
  static inline std::function<std::unique_ptr<Link>(const std::string& host, int port)> linkInside;

 private:
  void take(Link::Event& event);
  void end(NetEventType why, const std::string& text);

  std::unique_ptr<Link> link_;
  std::string target_;
  int number_ = 0;
  bool connecting_ = false;
  int writeErrCount_ = 0;  // failed writes in a row
};

}  // namespace game
