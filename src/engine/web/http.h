// Sends one HTTP request and waits for the reply, so it belongs on a worker thread.
#pragma once
#include <atomic>
#include <functional>
#include <optional>
#include <string>

namespace game {

struct HttpCall {
  std::string address;
  std::optional<std::string> form;  // the body of a POST request; none for GET
  std::string userAgent, cookies;
  bool oldProtocol = false;  // HTTP 1.0
  int timeout = 30'000;      // ms
  int timeToConnect = 0;     // ms of `timeout` that connecting may take; 0 = all
  size_t longest = 32 << 20;
};

struct HttpReply {
  int status = 0;  // 0 if no server answered
  std::string bytes;
  std::string error;  // empty on success
};

// Certificates are checked. Redirections are followed to http and https only.
HttpReply fetch(const HttpCall& call, const std::atomic<bool>* cancelled = nullptr);
// From now on addresses that begin with `address` are called without the proxy that the environment may name.
void callWithoutProxy(const std::string& address);

// Returns a page of a server that runs inside this process; none for other addresses. Main thread only.
extern std::function<std::optional<std::string>(const std::string& address)> findLocalPage;

}  // namespace game
