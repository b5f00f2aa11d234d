#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

struct BlueprintPicture : PomBaseBean {
  Array<byte> file;  // JPEG; a blueprint of the town has none until somebody first looks at it
};

}  // namespace game::server
