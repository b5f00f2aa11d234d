// One exchange over http or https, from its start to its end. It waits, so it belongs on a pool thread.
#pragma once
#include <atomic>
#include <functional>
#include <optional>
#include <string>

namespace game {

struct HttpCall {
  std::string address;
  std::optional<std::string> form;  // the body of a POST; none for a GET
  std::string userAgent, cookies;
  bool oldProtocol = false;  // HTTP 1.0
  int timeout = 30'000;      // ms
  int timeToConnect = 0;     // ms of it, at most; 0 = no other limit
  size_t longest = 32 << 20;
};

struct HttpReply {
  int status = 0;  // 0 if nobody answered
  std::string bytes;
  std::string error;  // empty if all went well
};

// Certificates are checked, and a redirection leads nowhere but to http and https.
HttpReply fetch(const HttpCall& call, const std::atomic<bool>* cancelled = nullptr);
// The environment may name a proxy. Addresses that begin like this one are called without it from now on.
void callWithoutProxy(const std::string& address);

// Pages of a server that lives in this process; none for those elsewhere. Main thread.
extern std::function<std::optional<std::string>(const std::string& address)> pageInside;

}  // namespace game
