// Counts what players do. No service receives the events: once started, they go to the log.
#pragma once
#include <string>

#include "engine/core/log.h"

namespace game::Analytics {

inline bool started = false;  // stays false where the app store counts for itself

inline void event(const std::string& name) {
  if (started) Log::write(Log::normal, "analytics: " + name);
}
inline void event(const std::string& name, const std::string& label) { event(name + " " + label); }
inline void event(const std::string& name, const std::string& key, const std::string& value) {
  event(name, key + "=" + value);
}

}  // namespace game::Analytics
