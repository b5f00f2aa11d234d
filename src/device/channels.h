// For scripts of patches: what they call functions of `api/store.h`.
#pragma once
#include "api/store.h"

namespace game::PellixStatic {

inline constexpr auto& get_AnySDK_Channel = AnySDK_Channel;

}  // namespace game::PellixStatic
