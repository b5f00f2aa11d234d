// On a phone the game runs inside an application, which it calls by method names. On the desktop this class takes the
// application's place.
// Results are returned at once. Everything else comes as a message with one text, in the next frame or later, never
// during the call.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <variant>
#include <vector>

namespace game {

using HostMap = std::map<std::string, std::string>;
using HostValue = std::variant<std::monostate, bool, int, int64_t, double, std::string, std::vector<double>, HostMap>;
using HostValues = std::vector<HostValue>;

class HostApp {
 public:
  // Throws if the name is unknown or the arguments are wrong.
  static HostValue call(const std::string& name, const HostValues& arguments = {});
  template <class T>
  static T ask(const std::string& method, const HostValues& arguments = {}) {
    return std::get<T>(call(method, arguments));
  }

  // Gets the messages. Set by the game.
  static std::function<void(const std::string& message, const std::string& text)> receiver;
  static void send(const std::string& message, const std::string& text, double seconds = 0);

  // Lets the player choose a picture, since a desktop has no gallery. Set by the game. The answer is the message
  // "revice_Avatar"; there is none if the player cancels.
  static inline void (*picturePicker)(bool mayMove) = nullptr;
};

// Only http and https. The address is passed as one argument, never through a shell.
bool openBrowser(const std::string& address);

}  // namespace game
