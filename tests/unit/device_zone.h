// Sets the time zone of this process while the object lives, e.g. "AAA-8" for eight hours ahead of UTC.
#pragma once
#include <cstdlib>
#include <ctime>
#include <optional>
#include <string>

namespace game {

class DeviceZone {
 public:
  explicit DeviceZone(const char* rule) { set(rule); }
  ~DeviceZone() { set(before_ ? before_->c_str() : nullptr); }

 private:
  static void set(const char* rule) {
    if (rule)
      setenv("TZ", rule, 1);
    else
      unsetenv("TZ");
    tzset();
  }
  std::optional<std::string> before_ = getenv("TZ") ? std::optional<std::string>(getenv("TZ")) : std::nullopt;
};

}  // namespace game
