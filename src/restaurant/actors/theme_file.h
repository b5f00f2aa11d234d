// The front, the stairs, the railings and the door frame of a theme are drawn from one group of pictures and one large
// picture.
#pragma once
#include <string>

namespace game {

// Returns the name of these two files, without its ending.
inline std::string fileOfTheme(int theme) {
  return (theme < 10 ? "Obj_OutDeco_0" : "Obj_OutDeco_") + std::to_string(theme);
}

}  // namespace game
