// The other end of a link to the server: sends requests as a game would, and reads the replies.
#pragma once
#include "net/login_proof.h"
#include "net/message_process.h"
#include "protocol/account.h"
#include "server/answers.h"
#include "server/server.h"

namespace game::server {

struct Peer {
  explicit Peer(Server& server, const std::string& address = "10.0.0.1") : server(server) {
    LinkPair pair = makeMemoryLink();
    server.connections.accept(std::move(pair.server), {.address = address});
    link = std::move(pair.client);
    faults = std::move(pair.faults);
  }
  List<Ref<Response>> receive() {
    server.step();
    return received();
  }
  List<Ref<Response>> received() {
    List<Ref<Response>> all;
    for (const Link::Event& event : link->events()) {
      if (event.kind != Link::Event::message) continue;
      JavaReader stream;
      stream.setBinaryReader(ByteSource::over(event.text));
      all.add(MessageProcess::arrayToResponse(stream));
    }
    return all;
  }
  void send(const Ref<Request>& request) { link->send(MessageProcess::toBytes(request)); }
  int codeFor(const std::string& message) {  // 0 if no reply comes
    link->send(message);
    const auto all = receive();
    return all.empty() ? 0 : all.first()->code;
  }
  int codeFor(const Ref<Request>& request) { return codeFor(MessageProcess::toBytes(request)); }

  static Ref<X10102Request> login(const std::string& name, const std::string& password = "secret") {
    static int64_t time = 0;
    const auto request = make<X10102Request>();
    request->account = name;
    request->loginTime = ++time;
    request->password = loginProof(password, time);
    return request;
  }

  Server& server;
  std::unique_ptr<Link> link;
  std::shared_ptr<NetworkFaults> faults;
};

}  // namespace game::server
