// The game's server as a program of its own.
#include <malloc.h>
#include <sys/resource.h>

#include <csignal>
#include <memory>
#include <thread>

#include "engine/core/failure.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/common_clock.h"
#include "engine/values/numbers.h"
#include "server/footing/doors.h"

// Each of these can also stand in DIR/settings.txt, as `name = value`.
static const std::string kUsage = R"(A server for the game, which others join by ./play --server HOST

  build/serve [settings]

  --data DIR                  its folder: accounts, settings.txt. Without it "data". The log is printed
  --login_port N              7050; 0 is any free one. The same for
  --game_port N               6000
  --info_port N               6002
  --listen_at ADDRESS         127.0.0.1 keeps other machines out
  --public_address HOST       where games find this server, if not at the address that they called
  --min_version N             older games are turned away
  --max_version N             older ones are offered the update
  --update_address ADDRESS    where it is found
  --notice TEXT               players read it before they log in
  --group_chat on             the cover offers the group chat
  --maintenance TEXT          how long it will take; meanwhile nobody logs in
  --move_to HOST:GAME_PORT:INFO_PORT
                              logins are sent there
  --banned_ID TEXT            the reason why this player may not log in
  --certification on          players give their real names, and minors keep to their hour
  --holidays DATES            2027-06-09,2027-10-01: the public holidays, on which minors have their hour, too
  --lessons off               new players skip the tutorial and the lessons
  --free_mb N                 500; with less free on the disk, players can play but send nothing that stays,
                              and nobody new gets in
  --cut_at REQUEST            for tests: the link is cut in place of the answer to the first such request
  --clock FILE                for tests: goes by a clock that it shares with its games

For each address from which players call, many of whom may share one:

  --links_of_an_address N     200; each adds 160 KB to what may wait here for all of them
  --new_accounts_at_once N    20, then
  --new_accounts_a_minute N   3
  --wrong_passwords_at_once N 10 for one account, then
  --wrong_passwords_a_minute N 12
  --friends_from_an_address N 5 a day who trade with one player, give to him or judge him
  --kept_mb_a_day N           100 MB of pictures, sounds, chat, letters and furniture that stay in DIR
)";

static volatile std::sig_atomic_t stopped = 0;

// Each link takes two, and the usual allowance is less than that of the links.
static void allowAllDescriptors() {
  rlimit limit{};
  getrlimit(RLIMIT_NOFILE, &limit);
  limit.rlim_cur = limit.rlim_max;
  setrlimit(RLIMIT_NOFILE, &limit);
}

static std::unique_ptr<game::CommonClock> clockOfTheGames() {
  const std::string file = game::setting("clock");
  if (file.empty()) return nullptr;
  auto clock = std::make_unique<game::CommonClock>(file);
  game::Clock::runWithFrames(clock->now());
  return clock;
}

static int run() {
  using namespace game;
  const auto clock = clockOfTheGames();
  mallopt(M_ARENA_MAX, 1);              // else the thread of each link keeps what it has once packed and unpacked
  mallopt(M_MMAP_THRESHOLD, 64 << 10);  // and large blocks would leave holes that nothing fits
  allowAllDescriptors();
  Clock::followDevice();
  const std::string folder = Files::data + "server/";
  server::Published(folder).loadTables();
  if (!Files::claim(folder)) fail("a game or a server is running with this folder: " + folder);
  server::Server server(folder);
  server.published.files();  // now, so that players get the very tables that we go by
  server::Doors doors(server, numberSetting("login_port", 7050), numberSetting("game_port", 6000),
                      numberSetting("info_port", 6002), setting("listen_at", "0.0.0.0"));
  server.cutAt = numberSetting("cut_at", 0);
  Log::write(Log::normal, "players find the server at port " + std::to_string(doors.loginPort()) + " (game " +
                              std::to_string(server.gamePort) + ", status " + std::to_string(server.infoPort) + ")");
  while (!stopped) {
    guarded("server", [&] {
      doors.step();
      server.step();
    });
    freeUnheldRecords();
    ageFailures();
    clock ? clock->follow() : std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  return 0;
}

// A word that is misspelt starts nothing: it may have been to keep others out.
static void takeSettings(const std::vector<std::string>& words) {
  using namespace game;
  for (size_t i = 0; i < words.size(); i += 2) {
    const std::string& word = words[i];
    if (!word.starts_with("--banned_") && kUsage.find("\n  " + word + " ") == kUsage.npos)
      fail("unknown setting " + word + "; --help lists them");
    if (i + 1 == words.size()) fail(word + " needs a value");
    if (word == "--data")
      Files::data = words[i + 1] + "/";
    else
      overrideSetting(word.substr(2), words[i + 1]);
  }
}

int main(int count, char** words) {
  const std::vector<std::string> given(words + 1, words + count);
  if (std::ranges::count(given, "--help")) {
    std::fputs(kUsage.c_str(), stdout);
    return 0;
  }
  try {
    takeSettings(given);
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 2;
  }
  std::signal(SIGINT, [](int) { stopped = 1; });
  std::signal(SIGTERM, [](int) { stopped = 1; });
  try {
    return run();
  } catch (const std::exception& failure) {
    game::report("server", failure);
    return 1;
  }
}
