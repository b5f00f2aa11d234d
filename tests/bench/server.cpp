// The rich player (who has everything): one request on the server, and the login in the game.
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <filesystem>

#include "defs/tables.h"
#include "engine/host/files.h"
#include "player/user_bean.h"
#include "protocol/pushes.h"
#include "server/answers.h"
#include "server/server.h"

namespace game::server {

// Buys and sells a chair in turn. The length of the player's record changes each time, so all of it is written anew.
static const Answers trade = {serve([](Account& account, X11309Request&, X11309Response&) {
  const Item chair{Statics::TYPE_CHAIR, 0};
  pay(account, coins(1));
  if (++account.notes["trades"] % 2)
    grant(account, chair);
  else
    pay(account, chair);
})};

template <class Work>
static void withTheRichPlayer(Work work) {
  loadAllTables(Files::packaged);
  Files::data = std::filesystem::temp_directory_path() / ("server_bench" + std::to_string(getpid()) + "/");
  {
    Server server(Files::data);
    const std::string name = preparePlayer(server, "rich", "secret");
    int id = 0;
    server.transact([&] { id = playerNamed(name)->id; });
    work(server, id);
  }
  Files::remove(Files::data);
}

// From the bytes of a request to those of its reply, with the save that it causes.
static void requestOfARichPlayer(benchmark::State& state) {
  withTheRichPlayer([&](Server& server, int id) {
    for (auto _ : state) {
      if (server.answerAs(id, make<X11309Request>())->code != Response::SUCCESS) state.SkipWithError("refused");
      freeUnusedRecords();
    }
  });
}
BENCHMARK(requestOfARichPlayer)->Unit(benchmark::kMillisecond);

// From the bytes of the player's record to the model, with freeing the previous one.
static void recordOfARichPlayerToModel(benchmark::State& state) {
  withTheRichPlayer([&](Server& server, int id) {
    const Array<byte> bytes = server.dataOf(id)->getData();
    for (auto _ : state) {
      const auto record = make<GameData>();
      record->read(bytes);
      make<UserBean>(record);
      freeUnusedRecords();
    }
  });
}
BENCHMARK(recordOfARichPlayerToModel)->Unit(benchmark::kMillisecond);

}  // namespace game::server
