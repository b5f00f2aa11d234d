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

  --headless          don't open a window
  --fast              run the game clock as fast as the machine allows
  --seed N            draw the same random numbers in every run
  --now TIME          start the game clock at this time: "2027-02-14 18:30" or milliseconds since 1970
  --zone ZONE         time zone of the device, e.g. America/New_York; --now is read in it, too
  --size 2000x900     size of the screen
  --data DIR          folder of the player's files
  --player NAME       log in as a prepared player: new, settled or rich. Each has a folder of its own
  --lessons off       let new players begin with a furnished restaurant, without the tutorial and the lessons
  --show TEMPLATE     show only this screen template, e.g. Cover/Login
  --shot FILE.png     save a picture of the last frame
  --seconds N         end after N seconds of game time
  --script FILE.lua   let a script play (see tests/play)
  --server HOST       join this server instead of the one inside the game; also HOST:PORT
  --clock FILE        for tests: share a clock with that server
)";

// Reads a local time, "2027-02-14 18:30", or epoch ms. Returns epoch ms.
static int64_t readTime(const std::string& text) {
  std::tm moment{};
  const char* rest = strptime(text.c_str(), "%Y-%m-%d %H:%M", &moment);
  if (!rest || *rest) {
    if (text.find_first_not_of("0123456789") != text.npos) fail("needs a time, e.g. \"2027-02-14 18:30\"");
    return parseLong(text);
  }
  moment.tm_isdst = -1;
  return int64_t(std::mktime(&moment)) * 1000;
}

// The system takes an unknown zone for UTC.
static void setZone(const std::string& zone) {
  if (!Files::exists("/usr/share/zoneinfo/" + zone)) fail("unknown time zone");
  setenv("TZ", zone.c_str(), 1);
  tzset();
}

static void readSize(const std::string& text, Options& options) {
  const auto sides = split(text, "x");
  if (sides.size() != 2) fail("needs width and height, e.g. 2000x900");
  options.width = parseInt(sides[0]);
  options.height = parseInt(sides[1]);
  if (options.height < 1 || options.width < options.height) fail("the width can't be less than the height");
}

static void readArguments(const std::vector<std::string>& words, Options& options) {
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
static std::vector<std::string> optionsInScript(const std::string& file) {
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
  readArguments(given, options);
  readArguments(optionsInScript(options.script), options);
  readArguments(given, options);  // once more, because the command line overrides the script
  if (std::ranges::count(given, "--lessons") && !options.server.empty())
    fail("--lessons doesn't work with --server, because the server decides: build/serve --lessons off");
  if (options.lessons.empty() && !options.script.empty()) options.lessons = "off";  // the default for scripts
  if (!options.player.empty() && !plainName(options.player)) fail("--player needs new, settled or rich");
  if (!options.player.empty() && !options.server.empty())
    fail("--player doesn't work with --server: the prepared players are on the server inside the game");
  return options;
}

}  // namespace game
