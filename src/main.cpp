#include <malloc.h>

#include <cstdio>

#include "app/application.h"
#include "common/installation.h"
#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "server/backstage/words.h"
#include "server/server.h"
#include "server/town/town.h"

static void startServer(const game::Options& options) {
  using namespace game;
  server::Server& inside = server::runInside(Files::data + PellixStatic::serverRoot);
  if (options.player.empty()) return;
  const std::string password = Credentials::own("prepared player").substr(0, 16);
  logInAtStart(server::preparePlayer(inside, options.player, password), password);
}

// Memory that is new from the system comes in pages that must be cleared one by one, which can take longer than
// decoding a picture into them. So all threads share one heap, and what a picture took stays there for the next one.
static void keepMemoryAtHand() {
  constexpr int largePicture = 32 << 20;
  mallopt(M_ARENA_MAX, 1);
  mallopt(M_MMAP_THRESHOLD, largePicture);
  mallopt(M_TRIM_THRESHOLD, largePicture);
}

int main(int count, char** words) {
  keepMemoryAtHand();
  try {
    const game::Options options = game::readOptions(count, words);
    if (options.help) {
      std::fputs(game::kUsage, stdout);
      return 0;
    }
    game::openGame(options);
    if (game::isServerElsewhere(options))
      return game::playGame(options, options.clock.empty() ? nullptr : game::server::teachWordsElsewhere);
    startServer(options);
    return game::playGame(options, game::server::teachWords);
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 2;
  }
}
