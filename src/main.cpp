#include <malloc.h>

#include <cstdio>

#include "app/application.h"
#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "server/backstage/words.h"
#include "server/server.h"
#include "server/town/town.h"

static void startServer(const game::Options& options) {
  using namespace game;
  server::Server& inside = server::runInside(Files::data + "server/");
  if (options.player.empty()) return;
  const std::string password = Credentials::own("prepared player").substr(0, 16);
  logInAtStart(server::preparePlayer(inside, options.player, password), password);
}

int main(int count, char** words) {
  // A heap of its own gives each thread fresh, small pages, which cost it three times as much as decoding its picture.
  mallopt(M_ARENA_MAX, 1);
  try {
    const game::Options options = game::readOptions(count, words);
    if (options.help) {
      std::fputs(game::kUsage, stdout);
      return 0;
    }
    game::openGame(options);
    if (!options.server.empty()) return game::playGame(options, nullptr);
    startServer(options);
    return game::playGame(options, game::server::teachWords);
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 2;
  }
}
