// A server with its town, in a folder of its own, for the tests of its answers.
#pragma once
#include "engine/host/settings.h"
#include "server/answers.h"
#include "server/core/new_accounts.h"
#include "server/server.h"
#include "tests/unit/empty_tables.h"

namespace game::server {

class WithServer : public WithShippedTables {
 protected:
  static constexpr int64_t kStart = 1'800'000'000'000;  // Friday 2027-01-15, 16:00 in the town's time zone

  void SetUp() override {
    overrideSetting("lessons", "off");
    setTime(kStart);
    Files::write(Files::data + "server/accounts.db", newTown());
    restart();
  }
  void TearDown() override {
    server.reset();
    Clock::runWithFrames(0);
  }

  // The accounts of a server that has just founded its town. This takes longer than most tests, so it is done only
  // once, at kStart, and each test begins with a copy. A test that needs a town of its own removes the copy and
  // restarts.
  static const std::string& newTown() {
    static const std::string accounts = [] {
      const std::string folder = Files::data + "server/";
      {
        const Server founder(folder);
      }
      return Files::read(folder + "accounts.db").value();
    }();
    return accounts;
  }

  void restart() {
    server.reset();
    server = std::make_unique<Server>(Files::data + "server/");
    server->connections.stopwatch = [] { return 0.0; };  // so that on a busy machine no address uses up its time
  }
  static void setTime(int64_t time) { Clock::runWithFrames(time); }

  // Creates the player "new", "settled" or "rich", and returns the id. The login is "new.player" and so on, with the
  // password "secret".
  int prepared(const std::string& kind) {
    const std::string name = preparePlayer(*server, kind, "secret");
    int id = 0;
    server->transact([&] { id = playerNamed(name)->id; });
    return id;
  }

  void serveGuestsFor(int minutes, int userId) {
    for (; minutes > 0; --minutes) {
      setTime(Clock::now() + kMinute);
      server->change(userId, noteGuest);
    }
  }

  template <class Reply>
  Ref<Reply> ask(int userId, const Ref<Request>& request) {
    return server->answerAs(userId, request).as<Reply>();
  }
  template <class Asked>
  Ref<Response> send(int userId, const std::function<void(Asked&)>& fill) {
    const auto request = make<Asked>();
    fill(*request);
    return server->answerAs(userId, request);
  }

  // Runs `work` as an answer to a request would; returns the resulting code.
  int attempt(int userId, const std::function<void(Account&)>& work) {
    try {
      server->change(userId, work);
      return Response::SUCCESS;
    } catch (const Refusal& refusal) {
      return refusal.code;
    }
  }

  std::unique_ptr<Server> server;
};

}  // namespace game::server
