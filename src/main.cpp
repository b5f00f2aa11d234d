#include <cstdio>

#include "app/application.h"
#include "engine/core/failure.h"
#include "engine/host/files.h"
#include "server/server.h"

int main(int count, char** words) {
  try {
    const game::Options options = game::readOptions(count, words);
    if (options.help) {
      std::fputs(game::kUsage, stdout);
      return 0;
    }
    game::openGame(options);
    if (options.server.empty()) game::server::runInside(game::Files::data + "server/");
    return game::playGame(options);
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 2;
  }
}
