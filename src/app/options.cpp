#include "app/options.h"

#include <ctime>
#include <functional>
#include <map>

#include "engine/core/failure.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

const char* const kUsage = R"(绒铃纪事

  ./play [options]

  --headless          no window
  --fast              the game clock runs as fast as the machine allows
  --seed N            the same chance every time
  --now TIME          where the game clock starts: "2027-02-14 18:30" or milliseconds since 1970
  --size 2000x900     another shape of the screen
  --data DIR          folder of the player's files
  --show TEMPLATE     one screen template alone, for example Cover/Login
  --shot FILE.png     a picture of the last frame
  --seconds N         ends after N seconds of game time
  --script FILE.lua   plays the game by itself (see tests/play)
  --server HOST       joins a server elsewhere instead of the game's own; also HOST:PORT
)";

// Local time, as a clock on the wall shows it.
static int64_t readTime(const std::string& text) {
  std::tm moment{};
  const char* rest = strptime(text.c_str(), "%Y-%m-%d %H:%M", &moment);
  if (!rest || *rest) return parseLong(text);
  moment.tm_isdst = -1;
  return int64_t(std::mktime(&moment)) * 1000;
}

static void readSize(const std::string& text, Options& options) {
  const auto sides = split(text, "x");
  if (sides.size() != 2) fail("--size needs width and height, as in 2000x900");
  options.width = parseInt(sides[0]);
  options.height = parseInt(sides[1]);
  if (options.height < 1 || options.width < options.height) fail("--size: the screen lies on its side");
}

Options readOptions(int count, char** words) {
  Options options;
  const std::map<std::string, std::function<void()>> switches = {
      {"--headless", [&] { options.headless = true; }},
      {"--fast", [&] { options.fast = true; }},
      {"--help", [&] { options.help = true; }},
  };
  const std::map<std::string, std::function<void(const std::string&)>> values = {
      {"--seed",
       [&](const std::string& text) {
         options.hasSeed = true;
         options.seed = uint64_t(parseLong(text));
       }},
      {"--now", [&](const std::string& text) { options.now = readTime(text); }},
      {"--size", [&](const std::string& text) { readSize(text, options); }},
      {"--data", [&](const std::string& text) { options.data = text; }},
      {"--show", [&](const std::string& text) { options.show = text; }},
      {"--shot", [&](const std::string& text) { options.shot = text; }},
      {"--seconds", [&](const std::string& text) { options.seconds = parseFloat(text); }},
      {"--script", [&](const std::string& text) { options.script = text; }},
      {"--server", [&](const std::string& text) { options.server = text; }},
  };
  for (int i = 1; i < count; ++i) {
    const std::string word = words[i];
    if (const auto found = switches.find(word); found != switches.end()) {
      found->second();
      continue;
    }
    const auto found = values.find(word);
    if (found == values.end()) fail("unknown option " + word + "; --help lists them");
    if (i + 1 == count) fail(word + " needs a value");
    found->second(words[++i]);
  }
  return options;
}

}  // namespace game
