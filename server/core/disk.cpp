#include "server/core/disk.h"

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

}  // namespace game::server
