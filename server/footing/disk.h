// What players leave on the host's disk: pictures, sounds, layouts, lines, letters. All who play at one address share a
// budget for it, and the last of the disk is for playing alone.
#pragma once
#include "server/footing/account.h"
#include "wire/serializable_bean.h"

namespace game::server {

// Before it is kept. The game that this server lives in may fill its own disk.
void needDiskFor(const Account& account, size_t bytes);
void needDiskFor(const Account& account, SerializableBean& record);
void needFreeDisk();                                           // for what has no budget
void needBudgetForDisk(const Account& account, size_t bytes);  // for what belongs to playing

// Nothing is left of it, and what was to be kept isn't.
struct DiskIsFull : Failure {
  using Failure::Failure;
};

}  // namespace game::server
