/*
 * Turns the command line into an Options object. Each row of one table holds the help text of an
 * option and the function that stores its value; the name and whether a value follows are read out
 * of the help text itself, so the layout of that text matters. readOptions applies the command
 * line, then the options line of the script, then the command line again, and at last refuses
 * combinations that can't work. Errors are thrown as Failure, with the option's name in front.
 */
#include "app/options.h"

#include <ctime>
#include <fstream>
#include <iomanip>
#include <sstream>

#include "common/game_settings.h"
#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// Reads a local time, "2027-02-14 18:30", or epoch ms. Returns epoch ms.
static int64_t readTime(const std::string& text) {
  // strptime returns null if the text doesn't fit, otherwise the place where it stopped. Both must
  // be checked, because "2027-02-14 18:30:15" fits but leaves ":15". Epoch ms such as
  // 1771068600000 fail at the first "-" and are then accepted as digits only.
  std::tm moment{};
  const char* rest = strptime(text.c_str(), "%Y-%m-%d %H:%M", &moment);
  if (!rest || *rest) {
    if (text.find_first_not_of("0123456789") != text.npos) fail("needs a time, e.g. \"2027-02-14 18:30\"");
    return parseLong(text);
  }
  // Lets mktime find out whether summer time is in force. With the 0 from the initialization, a
  // time in summer would come out an hour off. mktime goes by the zone that setZone has set.
  moment.tm_isdst = -1;
  return int64_t(std::mktime(&moment)) * 1000;
}

// The system takes an unknown zone for UTC.
static void setZone(const std::string& zone) {
  if (!Files::exists("/usr/share/zoneinfo/" + zone)) fail("unknown time zone");
  setenv("TZ", zone.c_str(), 1);
  tzset();
}

static void readSize(Options& options, const std::string& text) {
  const auto sides = split(text, "x");
  if (sides.size() != 2) fail("needs width and height, e.g. 2000x900");
  options.width = parseInt(sides[0]);
  options.height = parseInt(sides[1]);
  // Together the two tests make both sides positive: 2000x900 and 900x900 pass, 900x2000 and 0x0
  // don't.
  if (options.height < 1 || options.width < options.height) fail("the width can't be less than the height");
}

// Turns a switch on, or stores the value of an option.
template <auto field>
static void set(Options& options, const std::string& text) {
  // The type of the field decides at compile time. A switch ignores the text, which in its case is
  // the option's own name.
  if constexpr (std::is_same_v<decltype(field), bool Options::*>)
    options.*field = true;
  else
    options.*field = text;
}

namespace {
struct Option {
  std::string_view help;  // begins with the name. One space and the value follow ("  --seed N"), or several spaces
  void (*read)(Options&, const std::string& value);

  // In "  --seed N" the first space after the two leading ones is at 8, so the name is the 6
  // characters from 2 on. hasValue looks at the character after that space: here "N" at 9, so a
  // value follows. After "  --headless" a second space stands there, so it is a switch.
  std::string_view name() const { return help.substr(2, help.find(' ', 2) - 2); }
  bool hasValue() const { return help[2 + name().size() + 1] != ' '; }
};
}  // namespace

// ./play reads the help from this file, because it must know the options before the game is built.
static const Option kOptions[] = {
    {"  --headless          don't open a window", set<&Options::headless>},
    {"  --fast              run the game clock as fast as the machine allows", set<&Options::fast>},
    {"  --seed N            draw the same random numbers in every run",
     [](Options& options, auto& text) { options.seed = uint64_t(parseLong(text)); }},
    {"  --now TIME          start the game clock at this time: '2027-02-14 18:30' or milliseconds since 1970",
     [](Options& options, auto& text) { options.now = readTime(text); }},
    {"  --zone ZONE         time zone of the device, e.g. America/New_York; --now is read in it, too",
     [](Options&, auto& text) { setZone(text); }},
    {"  --size 2000x900     size of the screen", readSize},
    {"  --data DIR          folder of the player's files", set<&Options::data>},
    {"  --player NAME       log in as a prepared player: new, settled or rich. Each has a folder of its own",
     set<&Options::player>},
    {"  --lessons off       let new players begin with a furnished restaurant, without the tutorial and the lessons",
     set<&Options::lessons>},
    {"  --show TEMPLATE     show only this screen template, e.g. Cover/Login", set<&Options::show>},
    {"  --shot FILE.png     save a picture of the last frame", set<&Options::shot>},
    {"  --seconds N         end after N seconds of game time",
     [](Options& options, auto& text) { options.seconds = parseFloat(text); }},
    {"  --script FILE.lua   let a script play (see tests/play)", set<&Options::script>},
    {"  --server HOST       join this server instead of the one inside the game; also HOST:PORT",
     set<&Options::server>},
    {"  --clock FILE        for tests: share a clock with that server", set<&Options::clock>},
    {"  --help              list these options; build/client --help explains the settings, too", set<&Options::help>},
};

std::string helpOnOptions() {
  std::string text = "绒铃纪事\n\n  ./play [options]\n\n";
  for (const Option& option : kOptions) text.append(option.help) += '\n';
  text += R"(
Settings are in the file settings.txt in the player's folder, one a line. The game never writes this file; at its start
it prints the names that it doesn't know. The settings of build/serve work there, too, for the server inside the game.
)";
  return text + helpOn(gameSettings, "", " = ");
}

static void readArguments(const std::vector<std::string>& words, Options& options) {
  for (size_t i = 0; i < words.size(); ++i) {
    const std::string& name = words[i];
    const auto option = std::ranges::find(kOptions, name, &Option::name);
    if (option == std::end(kOptions)) fail("unknown option " + name + "; --help lists them");
    // Steps on to the value, so that the loop doesn't take it for an option. The value may begin
    // with dashes, too. For a switch, i stays at the name.
    if (option->hasValue() && ++i == words.size()) fail(name + " needs a value");
    try {
      option->read(options, words[i]);
    } catch (const Failure& failure) {
      // Puts the option in front of the reason, e.g. "--size 900x2000: the width can't be less
      // than the height".
      fail(name + " " + words[i] + ": " + failure.what());
    }
  }
}

// Returns the options that a script asks for in a line like this: -- options: --player rich --now "2027-02-28 23:58"
static std::vector<std::string> optionsInScript(const std::string& file) {
  constexpr std::string_view mark = "-- options:";
  std::vector<std::string> words;
  std::ifstream script(file);
  for (std::string line; std::getline(script, line);) {
    // The mark must be at the very beginning of a line. Several such lines add up. If there is no
    // script, the file can't be opened and the list stays empty.
    if (!line.starts_with(mark)) continue;
    std::istringstream rest(line.substr(mark.size()));
    // std::quoted keeps "2027-02-28 23:58" together as one word and removes its quotes; words
    // without quotes end at a space.
    for (std::string word; rest >> std::quoted(word);) words.push_back(word);
  }
  return words;
}

Options readOptions(int count, char** words) {
  const std::vector<std::string> given(words + 1, words + count);
  Options options;
  // This first pass is needed to learn the name of the script. Reading the same words again later
  // does no harm, because each option just overwrites its value. If the script names no zone, the
  // last pass also reads a --now that stands before --zone once more, now in that zone. A switch
  // that the script turns on stays on, as no option turns one off.
  readArguments(given, options);
  readArguments(optionsInScript(options.script), options);
  readArguments(given, options);  // once more, because the command line overrides the script
  // Looks at the words of the command line, not at options.lessons: a script's own --lessons isn't
  // refused when a server is joined.
  if (std::ranges::count(given, "--lessons") && !options.server.empty())
    fail("--lessons doesn't work with --server, because the server decides: build/serve --lessons off");
  if (options.lessons.empty() && !options.script.empty()) options.lessons = "off";  // the default for scripts
  if (!options.player.empty() && !plainName(options.player)) fail("--player needs new, settled or rich");
  if (!options.player.empty() && !options.server.empty())
    fail("--player doesn't work with --server: the prepared players are on the server inside the game");
  return options;
}

}  // namespace game
