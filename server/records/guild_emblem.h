#pragma once
#include "server/core/shared.h"
#include "wire/pom_base_bean.h"

namespace game::server {

struct GuildEmblem : PomBaseBean {
  Array<byte> file;  // PNG or JPEG
};

// By the name that the family has in `familyIcon`. A new picture gets a new name, because games cache the old one.
inline const Shared<GuildEmblem> guildEmblems("guild emblem");

}  // namespace game::server
