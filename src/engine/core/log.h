// The log: any thread, one line stays one line.
#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace game {

class Log {
 public:
  enum Kind { error, assertion, warning, normal, exception };  // the numbers are the game's

  // Each line begins with this machine's date and time.
  static void write(Kind kind, std::string_view text);
  // While one lives, plain lines are dropped.
  struct Quiet {
    Quiet();
    ~Quiet();
  };
  // Content that was asked for and isn't there, "sprite star": one warning, however often it is asked for.
  static void missing(const std::string& what);
  static std::string hint(std::string_view secret);  // "...3f9c": enough to tell two ids apart, too little to use one

  // Listeners hear every line on the thread that wrote it: text, trace, kind.
  using Listener = std::function<void(const std::string&, const std::string&, Kind)>;
  static void listen(Listener listener);

  static void toFile(const std::string& path);  // besides standard error
  static void flush();
};

}  // namespace game
