#include "server/core/disk.h"

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "server/answers.h"
#include "server/core/limits.h"
#include "server/core/new_accounts.h"
#include "server/server.h"
#include "text/lan.h"

namespace game::server {

void needFreeDisk() {
  if (Files::freeSpace(Server::running()->folder) < Limits::freeDisk())
    refuse("服务器的硬盘快满了，暂时存不下新的东西。");
}

void needBudgetForDisk(const Account& account, size_t bytes) {
  if (!addressOf(account)) return;
  Budgets& budgets = Server::running()->budgets;
  const Key budgetKey{"disk", addressOf(account)};
  const int kilobytes = 1 + int(bytes / 1024);
  if (budgets.spend(budgetKey, Limits::keptKilobytes(), kilobytes)) return;
  const int64_t until = budgets.emptyUntil(budgetKey, Limits::keptKilobytes(), kilobytes);
  refuse(filled("今天从同一个网络存到服务器的东西已经够多了，{0}分钟后再试吧。", 1 + (until - Clock::now()) / kMinute));
}

void needDiskFor(const Account& account, size_t bytes) {
  if (addressOf(account)) needFreeDisk();
  needBudgetForDisk(account, bytes);
}

void needDiskFor(const Account& account, SerializableBean& record) { needDiskFor(account, bytesOf(record).size()); }

// The space has to grow a little beyond the limit to count as enough again. Otherwise each change around the limit
// would write a line.
void DiskWatch::look() {
  const uint64_t limit = Limits::freeDisk(), free = Files::freeSpace(folder_);
  const bool isLow = free < (wasLow_ ? limit + limit / 10 : limit);
  if (isLow == std::exchange(wasLow_, isLow)) return;
  if (!isLow) return Log::write(Log::normal, "server: the disk has enough free space again");
  Log::write(Log::warning, "server: only " + std::to_string(free >> 20) +
                               " MB are free on the disk. Until there is more, new players are refused, and nobody can "
                               "store pictures or letters (--free_mb)");
}

}  // namespace game::server
