// On a phone the game lives inside a host application that answers by method name. This one takes its place: results
// come at once, everything else as a message, one text each, in the next frame or later, never inside the call.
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
  // Unknown names and wrong arguments throw.
  static HostValue call(const std::string& name, const HostValues& arguments = {});
  template <class T>
  static T ask(const std::string& method, const HostValues& arguments = {}) {
    return std::get<T>(call(method, arguments));
  }

  // Who hears the messages: set by the game's receiver.
  static std::function<void(const std::string& message, const std::string& text)> receiver;
  static void send(const std::string& message, const std::string& text, double seconds = 0);

  // Once all installations signed in with these, and were one person at each account service.
  static inline const std::vector<std::string> kSharedIds = {
      "test-qq",     "test-weibo", "test-gg", "test-fb",
      "test-anysdk", "test-hw",    "test-uc", "wx5cf4451da398e874a70c4f2cb5e7f1f9"};

  // A desktop has no gallery, so the game lends the host one. It answers with "revice_Avatar", or not at all.
  static inline void (*picturePicker)(bool mayMove) = nullptr;
};

// http and https only, as one argument, never through a shell.
bool openBrowser(const std::string& address);

}  // namespace game
