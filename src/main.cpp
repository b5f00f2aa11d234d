#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <utility>

#include "app/application.h"
#include "common/installation.h"
#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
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

// The system clears a page when it's first written to. A large one can take as long as a whole frame, so another thread
// has those cleared that the heap has just grown by, before anybody needs them.
static void clearNewMemory() {
  static char* known = static_cast<char*>(sbrk(0));
  char* const end = static_cast<char*>(sbrk(0));
  char* const grownFrom = std::exchange(known, end);
  if (end <= grownFrom) return;
  game::work([grownFrom, end] {
    constexpr size_t largePage = 2 << 20;
    for (char* page = grownFrom; page < end; page += largePage)
      madvise(page, std::min(largePage, size_t(end - page)), MADV_POPULATE_WRITE);
  });
}

// Memory that is new from the system comes in pages that must be cleared one by one, which can take longer than
// decoding a picture into them. So all threads share one heap, and what a picture took stays there for the next one.
static void keepMemoryAtHand() {
  constexpr int largePicture = 32 << 20, ahead = 8 << 20;
  mallopt(M_ARENA_MAX, 1);
  mallopt(M_MMAP_THRESHOLD, largePicture);
  mallopt(M_TRIM_THRESHOLD, largePicture);
  mallopt(M_TOP_PAD, ahead);
  game::Loop::at(game::Loop::last, clearNewMemory);
}

int main(int count, char** words) {
  keepMemoryAtHand();
  try {
    const game::Options options = game::readOptions(count, words);
    if (options.help) {
      std::fputs(game::kUsage, stdout);
      return 0;
    }
    game::openGame(options, game::server::hostSettings);
    if (game::isServerElsewhere(options))
      return game::playGame(options, options.clock.empty() ? nullptr : game::server::defineFunctionsOfJoinedServer);
    startServer(options);
    return game::playGame(options, game::server::defineServerFunctions);
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 2;
  }
}
