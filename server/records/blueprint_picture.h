#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

struct BlueprintPicture : PomBaseBean {
  Array<byte> file;  // JPEG; empty for one of the town's until somebody first looks at it
};

}  // namespace game::server
