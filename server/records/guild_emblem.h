#pragma once
#include "server/footing/shared.h"
#include "wire/pom_base_bean.h"

namespace game::server {

struct GuildEmblem : PomBaseBean {
  Array<byte> file;  // PNG or JPEG
};

// Under the name that its guild carries in `familyIcon`. A new picture gets a new name, for games keep the old one.
inline const Shared<GuildEmblem> guildEmblems("guild emblem");

}  // namespace game::server
