#include "server/core/background_work.h"

#include "common/durations.h"
#include "server/core/shared.h"
#include "server/server.h"

namespace game::server {

static std::vector<std::function<bool(Server&)>>& allPieces() {
  static std::vector<std::function<bool(Server&)>> pieces;  // each file adds its own before main()
  return pieces;
}

Registered inBackground(std::function<bool(Server&)> piece) {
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

static const Ranking playersToCleanUp({"left behind"});  // by player; the score is the time of the last attempt

static std::vector<std::function<bool(int)>>& cleanUpSteps() {
  static std::vector<std::function<bool(int)>> pieces;
  return pieces;
}

Registered cleanUpAfter(std::function<bool(int userId)> piece) {
  cleanUpSteps().push_back(std::move(piece));
  return {};
}

void startCleanUpAfter(int userId) { playersToCleanUp.set(userId, Clock::now()); }

static bool cleanUp(Server& server) {
  int userId = 0;
  const bool isDone = guarded("clearing up", [&] {
    server.transact([&] {
      const auto next = playersToCleanUp.list({.most = 1, .lowestFirst = true});
      if (next.empty()) return;
      userId = next.front().id;
      bool hasMore = false;
      for (const auto& piece : cleanUpSteps()) hasMore |= piece(userId);
      if (!hasMore) playersToCleanUp.remove(userId);
    });
  });
  if (!isDone && userId) server.transact([&] { startCleanUpAfter(userId); });  // after a failure, others come first
  return isDone && userId;
}

static const Registered clearing = inBackground(cleanUp);

}  // namespace game::server
