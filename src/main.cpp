#include <malloc.h>

#include <cstdio>

#include "app/application.h"
#include "common/installation.h"
#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "server/server.h"
#include "server/settings.h"
#include "server/testing/script_functions.h"
#include "server/town/town.h"

static void startServer(const game::Options& options) {
  using namespace game;
  server::Server& inside = server::runInside(Files::data + PellixStatic::serverRoot);
  if (options.player.empty()) return;
  const std::string password = Credentials::own("prepared player").substr(0, 16);
  logInAtStart(server::preparePlayer(inside, options.player, password), password);
}

int main(int count, char** words) {
  mallopt(M_ARENA_MAX, 1);             // the game's threads share one heap, which saves 100 MB
  mallopt(M_MMAP_THRESHOLD, 4 << 20);  // unused memory of large pictures returns to the system, which saves 25 MB
  try {
    const game::Options options = game::readOptions(count, words);
    if (options.help) {
      std::fputs(game::helpOnOptions().c_str(), stdout);
      return 0;
    }
    game::openGame(options, game::server::hostSettings);
    if (game::isServerElsewhere(options))
      return game::playGame(options, options.clock.empty() ? nullptr : game::server::defineComparing);
    startServer(options);
    return game::playGame(options, game::server::defineServerFunctions);
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 2;
  }
}
