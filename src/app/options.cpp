#include "app/options.h"

#include <ctime>
#include <fstream>
#include <functional>
#include <iomanip>
#include <map>
#include <sstream>

#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

const char* const kUsage = R"(绒铃纪事

  ./play [options]

  --headless          no window
  --fast              the game clock runs as fast as the machine allows
  --seed N            the same chance every time
  --now TIME          where the game clock starts: "2027-02-14 18:30" or milliseconds since 1970
  --zone ZONE         where the device stands: America/New_York. Before --now, which is read there
  --size 2000x900     another shape of the screen
  --data DIR          folder of the player's files
  --player NAME       new, settled or rich: made in a folder of his own, and logged in
  --lessons off       new players begin with a furnished restaurant, and without tutorial and lessons
  --show TEMPLATE     one screen template alone, for example Cover/Login
  --shot FILE.png     a picture of the last frame
  --seconds N         ends after N seconds of game time
  --script FILE.lua   plays the game by itself (see tests/play)
  --server HOST       joins a server elsewhere instead of the game's own; also HOST:PORT
  --clock FILE        for tests: goes by a clock that it shares with that server
)";

// Reads a local time, "2027-02-14 18:30", or epoch ms. Returns epoch ms.
static int64_t readTime(const std::string& text) {
  std::tm moment{};
  const char* rest = strptime(text.c_str(), "%Y-%m-%d %H:%M", &moment);
  if (!rest || *rest) return parseLong(text);
  moment.tm_isdst = -1;
  return int64_t(std::mktime(&moment)) * 1000;
}

// The system takes an unknown zone for UTC.
static void setZone(const std::string& zone) {
  if (!Files::exists("/usr/share/zoneinfo/" + zone)) fail("there is no such zone");
  setenv("TZ", zone.c_str(), 1);
  tzset();
}

static void readSize(const std::string& text, Options& options) {
  const auto sides = split(text, "x");
  if (sides.size() != 2) fail("it takes width and height, as in 2000x900");
  options.width = parseInt(sides[0]);
  options.height = parseInt(sides[1]);
  if (options.height < 1 || options.width < options.height) fail("the screen lies on its side");
}

static void readWords(const std::vector<std::string>& words, Options& options) {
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
      {"--zone", setZone},
      {"--now", [&](const std::string& text) { options.now = readTime(text); }},
      {"--size", [&](const std::string& text) { readSize(text, options); }},
      {"--data", [&](const std::string& text) { options.data = text; }},
      {"--player", [&](const std::string& text) { options.player = text; }},
      {"--lessons", [&](const std::string& text) { options.lessons = text; }},
      {"--show", [&](const std::string& text) { options.show = text; }},
      {"--shot", [&](const std::string& text) { options.shot = text; }},
      {"--seconds", [&](const std::string& text) { options.seconds = parseFloat(text); }},
      {"--script", [&](const std::string& text) { options.script = text; }},
      {"--server", [&](const std::string& text) { options.server = text; }},
      {"--clock", [&](const std::string& text) { options.clock = text; }},
  };
  for (size_t i = 0; i < words.size(); ++i) {
    const std::string& word = words[i];
    if (const auto found = switches.find(word); found != switches.end()) {
      found->second();
      continue;
    }
    const auto found = values.find(word);
    if (found == values.end()) fail("unknown option " + word + "; --help lists them");
    if (i + 1 == words.size()) fail(word + " needs a value");
    try {
      found->second(words[++i]);
    } catch (const Failure& failure) {
      fail(word + " " + words[i] + ": " + failure.what());
    }
  }
}

// Returns the options that a script asks for in a line like this: -- options: --player rich --now "2027-02-28 23:58"
static std::vector<std::string> wordsOfScript(const std::string& file) {
  constexpr std::string_view mark = "-- options:";
  std::vector<std::string> words;
  std::ifstream script(file);
  for (std::string line; std::getline(script, line);) {
    if (!line.starts_with(mark)) continue;
    std::istringstream rest(line.substr(mark.size()));
    for (std::string word; rest >> std::quoted(word);) words.push_back(word);
  }
  return words;
}

Options readOptions(int count, char** words) {
  const std::vector<std::string> given(words + 1, words + count);
  Options options;
  readWords(given, options);
  readWords(wordsOfScript(options.script), options);
  readWords(given, options);  // once more, because the command line overrides the script
  if (std::ranges::count(given, "--lessons") && !options.server.empty())
    fail("--lessons is for the server to say: build/serve --lessons off");
  if (options.lessons.empty() && !options.script.empty()) options.lessons = "off";  // the default for scripts
  if (!options.player.empty() && !plainName(options.player)) fail("--player needs new, settled or rich");
  if (!options.player.empty() && !options.server.empty()) fail("--player lives on the game's own server only");
  return options;
}

}  // namespace game
