// As much of the guilds as the ledger books on: their funds and their stores. The rest is in server/family.
#pragma once
#include "model/beans/family/family.h"
#include "server/footing/shared.h"

namespace game::server {

// Under their id, which members carry in `familyId`.
inline const Shared<PomFamily> guilds("guild", [](const PomFamily& guild) -> Listings {
  return {{"all", guild.day7ActiveNum}, {{"name", guild.name}, guild.day7ActiveNum}};
});

// Under {guild, type, id}; a guild's store is the list {"of", guild}.
inline const Shared<PomFamilyStorageItem> guildItems("guild item", [](const PomFamilyStorageItem& stack) -> Listings {
  return {{{"of", stack.familyId}, stack.itemId}};
});

}  // namespace game::server
