#include "server/footing/spare_time.h"

#include "server/footing/shared.h"
#include "server/server.h"

namespace game::server {

static std::vector<std::function<bool(Server&)>>& allPieces() {
  static std::vector<std::function<bool(Server&)>> pieces;  // files add theirs before main()
  return pieces;
}

Served inSpareTime(std::function<bool(Server&)> piece) {
  allPieces().push_back(std::move(piece));
  return {};
}

// While there is something to do, each step does some of it.
void SpareTime::use(Server& server) {
  const int64_t waited = Clock::now() - looked_;
  if (!isBusy_ && waited >= 0 && waited < kMinute) return;
  looked_ = Clock::now();
  isBusy_ = false;
  for (const auto& piece : allPieces()) guarded("spare time", [&] { isBusy_ |= piece(server); });
}

// ---- after a deleted player

static const Ranking leftBehind({"left behind"});  // the score is the time of the last try

static std::vector<std::function<bool(int)>>& piecesAfterHim() {
  static std::vector<std::function<bool(int)>> pieces;
  return pieces;
}

Served clearUpAfter(std::function<bool(int userId)> piece) {
  piecesAfterHim().push_back(std::move(piece));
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
      for (const auto& piece : piecesAfterHim()) isLeft |= piece(userId);
      if (!isLeft) leftBehind.remove(userId);
    });
  });
  if (!isDone && userId) server.transact([&] { beginToClearUpAfter(userId); });  // the others first
  return isDone && userId;
}

static const Served clearing = inSpareTime(clearUp);

}  // namespace game::server
