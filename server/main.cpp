// The game's server as a program of its own: serve [--data DIR] [--SETTING VALUE ...]
//   login_port, game_port, info_port   0 = any free one
//   listen_at                          127.0.0.1 keeps other machines out
//   public_address                     where the game finds this server, if not at the address that it called
//   min_version, max_version           of the game; update_address is where a newer one is found
//   notice                             a text that players read before they log in
//   group_chat                         on: the cover offers the group chat
//   maintenance                        how long it will take, in words; meanwhile nobody logs in
//   move_to                            HOST:GAME_PORT:INFO_PORT, where logins are sent
//   banned_ID                          the reason why this player may not log in
//   certification                      on: players give their real names, and minors keep to their hour
//   lessons                            off: new players skip the tutorial and the lessons
//   cut_at                             for tests, see Server::cutAt
// and for each address from which players call, many of whom may share one:
//   links_of_an_address                200; each adds 160 KB to what may wait here for all of them
//   new_accounts_at_once               20; then new_accounts_a_minute, 3
//   wrong_passwords_at_once            10 for one account; then wrong_passwords_a_minute, 12
#include <malloc.h>
#include <sys/resource.h>

#include <csignal>
#include <cstring>
#include <thread>

#include "engine/core/log.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/values/numbers.h"
#include "server/footing/doors.h"

static volatile std::sig_atomic_t stopped = 0;

// Each link takes two, and the usual allowance is less than that of the links.
static void allowAllDescriptors() {
  rlimit limit{};
  getrlimit(RLIMIT_NOFILE, &limit);
  limit.rlim_cur = limit.rlim_max;
  setrlimit(RLIMIT_NOFILE, &limit);
}

static int run() {
  using namespace game;
  mallopt(M_ARENA_MAX, 1);              // else the thread of each link keeps what it has once packed and unpacked
  mallopt(M_MMAP_THRESHOLD, 64 << 10);  // and large blocks would leave holes that nothing fits
  allowAllDescriptors();
  const std::string folder = Files::data + "server/";
  server::Published(folder).loadTables();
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
    std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  return 0;
}

int main(int count, char** words) {
  for (int i = 1; i + 1 < count; i += 2) {  // --login_port 7050 and so on, as in the settings file
    if (!std::strcmp(words[i], "--data"))
      game::Files::data = std::string(words[i + 1]) + "/";
    else
      game::overrideSetting(words[i] + std::strspn(words[i], "-"), words[i + 1]);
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
