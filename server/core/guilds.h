// The guilds' records, as far as the ledger needs them: funds and stores. The rest is in server/family.
#pragma once
#include "model/beans/family/family.h"
#include "server/core/shared.h"

namespace game::server {

// By the guild's id, which its members have in `familyId`.
inline const Shared<PomFamily> guilds("guild", [](const PomFamily& guild) -> Listings {
  return {{"all", guild.day7ActiveNum}, {{"name", guild.name}, guild.day7ActiveNum}};
});

// By {guild, type, id}. The list {"of", guild} is a guild's whole store.
inline const Shared<PomFamilyStorageItem> guildItems("guild item", [](const PomFamilyStorageItem& stack) -> Listings {
  return {{{"of", stack.familyId}, stack.itemId}};
});

}  // namespace game::server
