// The base of all records that game and server exchange: their public fields are what travels.
#pragma once
#include "wire/serializable_bean.h"

namespace game {

struct PomBaseBean : SerializableBean {
  using SerializableBean::read;
};

}  // namespace game
