// The files that came with the game. An update compares them with those of the server.
#pragma once
#include "defs/cells.h"
#include "model/beans/server.h"

namespace game {

struct ResCheck {
  static constexpr bool wholeOrNothing = true;
  static inline Rows<ResCheckBean> datas;
};

}  // namespace game
