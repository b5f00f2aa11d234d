// What players do, counted for the makers. No service listens: once started, it goes to the log.
#pragma once
#include <string>

#include "engine/core/log.h"

namespace game::Analytics {

inline bool started = false;  // some stores count for themselves, and the game must not

inline void event(const std::string& name) {
  if (started) Log::write(Log::normal, "analytics: " + name);
}
inline void event(const std::string& name, const std::string& label) { event(name + " " + label); }
inline void event(const std::string& name, const std::string& key, const std::string& value) {
  event(name, key + "=" + value);
}

}  // namespace game::Analytics
