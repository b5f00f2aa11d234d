// Limits for what players store on the server's disk: pictures, sounds, layouts, chat, letters. All players at one
// address share a budget for it, and the last free space is reserved for playing itself.
#pragma once
#include "server/core/account.h"
#include "wire/serializable_bean.h"

namespace game::server {

// These functions refuse if there is no room. Call them before anything is stored. For a player inside the game that
// runs this server there is no limit.
void needDiskFor(const Account& account, size_t bytes);
void needDiskFor(const Account& account, SerializableBean& record);
void needFreeDisk();                                           // checks only the disk, not the budget
void needBudgetForDisk(const Account& account, size_t bytes);  // checks only the budget, for what playing itself needs

// Tells the host in the log when the free space falls below the reserved part, and when there is enough again.
class DiskWatch {
 public:
  explicit DiskWatch(std::string folder) : folder_(std::move(folder)) {}
  void look();

 private:
  std::string folder_;
  bool wasLow_ = false;
};

// Thrown if the disk is completely full, so that something couldn't be saved.
struct DiskIsFull : Failure {
  using Failure::Failure;
};

}  // namespace game::server
