// The base of all records that game and server exchange. Their public fields are sent.
#pragma once
#include "wire/serializable_bean.h"

namespace game {

struct PomBaseBean : SerializableBean {
  using SerializableBean::read;
};

}  // namespace game
