#include "server/footing/replies.h"

#include <algorithm>

#include "server/footing/transaction.h"
#include "server/server.h"

namespace game::server {

// A game numbers its requests one by one, so the next ones take the places of those that must have been heard long ago.
static constexpr int kMostUnderWay = 100;

void keepReply(int userId, int number, const std::string& reply) {
  const Transaction& transaction = Transaction::current();
  if (number <= 0 || !transaction.hasBooked()) return;
  transaction.file.run("REPLACE INTO reply VALUES (?, ?, ?, ?)", userId, number % kMostUnderWay, number, Blob{reply});
}

void forgetReplies(int userId) { Transaction::current().file.run("DELETE FROM reply WHERE player = ?", userId); }

std::optional<std::string> keptReply(Database& file, int userId, int number) {
  Query row = file.ask("SELECT message FROM reply WHERE player = ? AND place = ? AND number = ?", userId,
                       number % kMostUnderWay, number);
  if (!row.next()) return std::nullopt;
  return row.bytes(0);
}

std::vector<std::string> keptReplies(Database& file, int userId) {
  constexpr size_t mostBytes = Limits::unsentBytes / 2;  // or the player would be taken for one who doesn't read
  std::vector<std::string> replies;
  size_t bytes = 0;
  for (Query row = file.ask("SELECT message FROM reply WHERE player = ? ORDER BY number DESC", userId); row.next();) {
    std::string reply = row.bytes(0);
    bytes += reply.size();
    if (bytes > mostBytes) break;
    replies.push_back(std::move(reply));
  }
  std::ranges::reverse(replies);
  return replies;
}

}  // namespace game::server
