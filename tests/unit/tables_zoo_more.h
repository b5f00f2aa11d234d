// The namespace of the other header, opened again.
#pragma once
#include <string>

namespace game::Zoo {
inline std::string title = "open";
}
