// What players do, counted for the makers. No service listens: it goes to the log.
#pragma once
#include "engine/core/log.h"

namespace game::Analytics {

inline void event(const std::string& name) { Log::write(Log::normal, "analytics: " + name); }
inline void event(const std::string& name, const std::string& key, const std::string& value) {
  event(name + " " + key + "=" + value);
}

}  // namespace game::Analytics
