// A record of 5,000 dishes: the game's encoding compared to CBOR by nlohmann, both from and to the game's own objects.
#include <benchmark/benchmark.h>

#include <nlohmann/json.hpp>

#include "model/beans/tasks/jobs.h"
#include "model/player/game_data.h"

namespace game {

// Times both directions for two encodings of the same 5,000 dishes, which dishes() builds at its
// first call and then shares. The game's side writes and reads a GameData directly. The CBOR side
// goes through a tree of JSON values in both directions, and the cost of that tree is part of its
// time.
static Ref<GameData> makeDishes() {
  auto made = make<GameData>();
  // The arguments are id, star and exp, as decodeCbor passes them: dish 8 has 3 stars and 56 exp.
  for (int i = 0; i < 5000; ++i) made->menuList.add(make<Menu>(i, i % 5, i * 7));
  return made;
}

static const Ref<GameData>& dishes() {
  static const Ref<GameData> data = makeDishes();
  return data;
}

static void encodeRecord(benchmark::State& state) {
  JavaReader stream;
  for (auto _ : state) {
    stream.initBinaryWrite();
    dishes()->write(stream);
  }
  state.counters["bytes"] = double(stream.sink().length());
}
BENCHMARK(encodeRecord)->Unit(benchmark::kMillisecond);

// Holds the list of dishes alone, and the five field names are repeated in each entry, which adds
// to the size reported.
static std::vector<uint8_t> dishesAsCbor() {
  auto list = nlohmann::json::array();
  for (const auto& dish : dishes()->menuList)
    list.push_back({{"id", dish->id},
                    {"star", dish->star},
                    {"exp", dish->exp},
                    {"upgradeSuccess", dish->upgradeSuccess},
                    {"unlocked", dish->unlocked}});
  return nlohmann::json::to_cbor(list);
}

static void encodeCbor(benchmark::State& state) {
  size_t bytes = 0;
  for (auto _ : state) bytes = dishesAsCbor().size();
  state.counters["bytes"] = double(bytes);
}
BENCHMARK(encodeCbor)->Unit(benchmark::kMillisecond);

static void decodeRecord(benchmark::State& state) {
  // Encoded ahead of the loop, so that only reading is timed.
  const Array<byte> data = dishes()->getData();
  for (auto _ : state) {
    make<GameData>()->read(data);
    // Done within the timed loop, so the cost of freeing counts too and the records of earlier
    // passes don't pile up. decodeCbor does the same.
    freeUnusedRecords();
  }
}
BENCHMARK(decodeRecord)->Unit(benchmark::kMillisecond);

static void decodeCbor(benchmark::State& state) {
  const auto data = dishesAsCbor();
  for (auto _ : state) {
    auto read = make<GameData>();
    for (const auto& item : nlohmann::json::from_cbor(data)) {
      auto dish = make<Menu>(item["id"].get<int>(), item["star"].get<int>(), item["exp"].get<int>());
      dish->upgradeSuccess = item["upgradeSuccess"].get<bool>();
      dish->unlocked = item["unlocked"].get<bool>();
      read->menuList.add(dish);
    }
    freeUnusedRecords();
  }
}
BENCHMARK(decodeCbor)->Unit(benchmark::kMillisecond);

}  // namespace game
