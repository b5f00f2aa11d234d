#include "server/core/background_work.h"

#include "common/durations.h"
#include "server/core/shared.h"
#include "server/server.h"

namespace game::server {

static std::vector<std::function<bool(Server&)>>& allPieces() {
  static std::vector<std::function<bool(Server&)>> pieces;  // each file adds its own before main()
  return pieces;
}

Served inBackground(std::function<bool(Server&)> piece) {
  allPieces().push_back(std::move(piece));
  return {};
}

// While there is work, every step does some of it. Otherwise this looks for work once a minute.
void BackgroundWork::use(Server& server) {
  const int64_t waited = Clock::now() - looked_;
  if (!isBusy_ && waited >= 0 && waited < kMinute) return;
  looked_ = Clock::now();
  isBusy_ = false;
  for (const auto& piece : allPieces()) guarded("spare time", [&] { isBusy_ |= piece(server); });
}

// ---- clearing up after deleted players

static const Ranking leftBehind({"left behind"});  // by player; the score is the time of the last attempt

static std::vector<std::function<bool(int)>>& clearUpPieces() {
  static std::vector<std::function<bool(int)>> pieces;
  return pieces;
}

Served cleanUpAfter(std::function<bool(int userId)> piece) {
  clearUpPieces().push_back(std::move(piece));
  return {};
}

void beginToClearUpAfter(int userId) { leftBehind.set(userId, Clock::now()); }

static bool clearUp(Server& server) {
  int userId = 0;
  const bool isDone = guarded("clearing up", [&] {
    server.transact([&] {
      const auto next = leftBehind.list({.most = 1, .lowestFirst = true});
      if (next.empty()) return;
      userId = next.front().id;
      bool isLeft = false;
      for (const auto& piece : clearUpPieces()) isLeft |= piece(userId);
      if (!isLeft) leftBehind.remove(userId);
    });
  });
  if (!isDone && userId) server.transact([&] { beginToClearUpAfter(userId); });  // after a failure, others come first
  return isDone && userId;
}

static const Served clearing = inBackground(clearUp);

}  // namespace game::server
