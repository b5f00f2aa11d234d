// Hears the messages of the application that the game lives in. Each is one of these functions, by its name.
#pragma once
#include <string>

namespace game {

struct JniRevicer {
  static inline std::string platNickName;  // his name at the account service, if it has one

  static void listen();  // once at start

  // ---- an advertisement has begun; it has been seen to its end
  static void revice_lookadbegin(const std::string& text);
  static void revice_lookadend(const std::string& text);
};

}  // namespace game
