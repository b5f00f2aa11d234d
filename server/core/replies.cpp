#include "server/core/replies.h"

#include <algorithm>

#include "server/core/limits.h"
#include "server/core/new_accounts.h"
#include "server/core/transaction.h"
#include "server/server.h"

namespace game::server {

// Deletes the oldest replies of an address, so that a game that never confirms any can't fill the disk.
static void forgetOldest(Database& file, int64_t address) {
  file.run(
      "DELETE FROM reply WHERE rowid IN (SELECT rowid FROM (SELECT rowid, sum(length(message)) OVER "
      "(ORDER BY rowid DESC) AS bytes FROM reply WHERE address = ?) WHERE bytes > ?)",
      address, Limits::bytesOfAnAddress());
}

void keepReply(const Account& account, int number, const std::string& reply) {
  // Only one reply in 50 starts the deletion, to save time. Whoever leaves the most replies starts it most often.
  constexpr int oneIn = 50;
  const Transaction& transaction = Transaction::current();
  if (number <= 0 || !transaction.hasBooked()) return;
  const int64_t address = addressOf(account);
  transaction.file.run("REPLACE INTO reply (player, number, message, address) VALUES (?, ?, ?, ?)", account.id, number,
                       Blob{reply}, address);
  if (transaction.file.number("SELECT max(rowid) FROM reply") % oneIn == 0) forgetOldest(transaction.file, address);
}

void forgetReplies(int userId, int upTo) {
  Transaction::current().file.run("DELETE FROM reply WHERE player = ? AND number < ?", userId, upTo);
}

std::optional<std::string> keptReply(Database& file, int userId, int number) {
  Query row = file.ask("SELECT message FROM reply WHERE player = ? AND number = ?", userId, number);
  if (!row.next()) return std::nullopt;
  return row.bytes(0);
}

std::vector<std::string> keptReplies(Database& file, int userId) {
  // With more unsent bytes the link would be closed, as if the player didn't read.
  constexpr size_t mostBytes = Limits::unsentBytes / 2;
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
