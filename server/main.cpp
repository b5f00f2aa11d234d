// The game's server as a program of its own.
#include <malloc.h>
#include <sys/resource.h>

#include <csignal>
#include <map>
#include <memory>
#include <thread>

#include "common/game_settings.h"
#include "common/logger.h"
#include "engine/core/failure.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/common_clock.h"
#include "server/core/disk.h"
#include "server/core/ports.h"
#include "server/settings.h"

static const char* const kUsage = R"(A server for the game. Players join it with ./play --server HOST

  build/serve [settings]

  --data DIR                   folder for all that the server stores (default: data)

The other settings can also be in DIR/settings.txt, one a line, as `name = value`. A setting on the command line
overrides the one in the file.

)";

static constexpr uint64_t kDiskToStart = 10 << 20;  // bytes; a new server writes 6 MB

static volatile std::sig_atomic_t stopped = 0;

// Raises the limit for open files as far as allowed. Each link takes two, and the usual limit is lower than that for
// links.
static void allowAllDescriptors() {
  rlimit limit{};
  getrlimit(RLIMIT_NOFILE, &limit);
  limit.rlim_cur = limit.rlim_max;
  setrlimit(RLIMIT_NOFILE, &limit);
}

static std::unique_ptr<game::CommonClock> clockOfTheGames() {
  const std::string file = game::server::hostSetting("clock");
  if (file.empty()) return nullptr;
  auto clock = std::make_unique<game::CommonClock>(file);
  game::Clock::runWithFrames(clock->now());
  return clock;
}

static int run() {
  using namespace game;
  const auto clock = clockOfTheGames();
  mallopt(M_ARENA_MAX, 1);              // otherwise the thread of each link keeps the memory that it has packed with
  mallopt(M_MMAP_THRESHOLD, 64 << 10);  // otherwise freed large blocks leave gaps that can't be reused
  allowAllDescriptors();
  Clock::followDevice();
  const std::string folder = Files::data + "server/";
  Logger::hasTraces = false;
  server::Published(folder).loadTables();
  if (!Files::makeWritable(folder)) fail("the server needs a folder that it can write to; see --data");
  if (!Files::lockFolder(folder)) fail("a game or a server is running with this folder: " + folder);
  if (Files::freeSpace(folder) < kDiskToStart) fail("the disk is full, so nobody could play: " + folder);
  server::Server server(folder);
  server.published.files();  // read now, so that players get the same tables as the server uses
  server::Ports ports(server, server::hostNumber("login_port"), server::hostNumber("game_port"),
                      server::hostNumber("info_port"), server::hostSetting("listen_at"));
  server.connections.cutAt = server::hostNumber("cut_at");
  server::DiskWatch disk(folder);
  Log::write(Log::normal, "players can join at port " + std::to_string(ports.loginPort()) + " (game " +
                              std::to_string(server.gamePort) + ", status " + std::to_string(server.infoPort) + ")");
  while (!stopped) {
    guarded("server", [&] {
      ports.step();
      server.step();
      disk.look();
    });
    freeUnusedRecords();
    ageFailures();
    if (clock)
      clock->advance();
    else
      std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  return 0;
}

static std::map<std::string, std::string> readArguments(const std::vector<std::string>& words) {
  using namespace game;
  std::map<std::string, std::string> given;
  for (size_t i = 0; i < words.size(); i += 2) {
    const std::string& word = words[i];
    const std::string name = word.starts_with("--") ? word.substr(2) : "";
    if (name != "data" && !findSetting(server::hostSettings, name))
      fail("unknown setting " + word + "; --help lists them");
    if (i + 1 == words.size()) fail(word + " needs a value");
    given[name] = words[i + 1];
  }
  return given;
}

// A misspelt setting may have been meant to keep others out, so a wrong name or value ends the program before it starts
// anything. An unknown name in settings.txt is only reported, because the file may have been written for another
// version.
static void takeSettings(std::map<std::string, std::string> given) {
  using namespace game;
  if (const auto folder = given.extract("data")) Files::data = folder.mapped() + "/";  // settings.txt lies there
  reportUnknownSettings({&gameSettings, &server::hostSettings});
  for (const auto& [name, value] : given) overrideSetting(name, value);
  checkSettings(server::hostSettings);
}

int main(int count, char** words) {
  const std::vector<std::string> given(words + 1, words + count);
  if (std::ranges::count(given, "--help")) {
    std::fputs((kUsage + game::helpOn(game::server::hostSettings, "--", " ")).c_str(), stdout);
    return 0;
  }
  try {
    takeSettings(readArguments(given));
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
