// Opens the namespace of the other header again.
#pragma once
#include <string>

namespace game::Zoo {
inline std::string title = "open";
}
