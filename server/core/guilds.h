// The families' records, as far as the ledger needs them: funds and warehouses. The rest is in server/family.
#pragma once
#include "model/beans/family/family.h"
#include "server/core/shared.h"

namespace game::server {

// By the family's id, which its members have in `familyId`.
inline const Shared<PomFamily> guilds("guild", [](const PomFamily& guild) -> Listings {
  return {{"all", guild.day7ActiveNum}, {{"name", guild.name}, guild.day7ActiveNum}};
});

// By {family, type, id}. The list {"of", guild} is a family's whole warehouse.
inline const Shared<PomFamilyStorageItem> guildItems("guild item", [](const PomFamilyStorageItem& stack) -> Listings {
  return {{{"of", stack.familyId}, stack.itemId}};
});

}  // namespace game::server
