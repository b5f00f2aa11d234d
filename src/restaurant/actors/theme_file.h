// Front, stairs, railings and door frame of a theme are drawn from one group with one large picture.
#pragma once
#include <string>

namespace game {

// The name of both, without its ending.
inline std::string fileOfTheme(int theme) {
  return (theme < 10 ? "Obj_OutDeco_0" : "Obj_OutDeco_") + std::to_string(theme);
}

}  // namespace game
