// The log. Any thread may write. Each message takes one line, whatever line breaks it has.
//
// New messages use `Log::write`, in English. The Chinese ones, and all that go through `Logger` (common/logger.h), are
// older. They stay as they are, because patches and readers of players' logs know them.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace game {

class Log {
 public:
  enum Kind { error, assertion, warning, normal, exception };  // keep these numbers: scripts use them

  // Each line begins with this machine's date and time.
  static void write(Kind kind, std::string_view text);
  // Warns that some content doesn't exist, e.g. "sprite star". Each name is logged once.
  static void warnMissing(const std::string& what);
  static std::string hint(std::string_view secret);  // "...3f9c": enough to tell two ids apart, too little to use one

  // Listeners are called with each message, on the thread that wrote it: text, stack trace (always empty), kind.
  using Listener = std::function<void(const std::string&, const std::string&, Kind)>;
  static void listen(Listener listener);

  static void toFile(const std::string& path);  // from now on only warnings and errors also go to standard error
  static void flush();
};

}  // namespace game
