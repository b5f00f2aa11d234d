// For scripts of patches: other names of functions in `api/store.h`.
#pragma once
#include "api/store.h"

namespace game::PellixStatic {

inline constexpr auto& get_AnySDK_Channel = AnySDK_Channel;

}  // namespace game::PellixStatic
