// Path searches: the longest way that exists on the map, and a search without a result, which visits every cell first.
#include <benchmark/benchmark.h>

#include "restaurant/grid/path_search.h"
#include "restaurant/grid/pmap.h"

namespace game {

static void pathOverTheWholeMap(benchmark::State& state) {
  PMap::resetCells();
  for (CellData& cell : PMap::dataArray.cells) cell.zhi = 0;
  // Walls with a gap at alternate ends, so that the way leads past every cell.
  for (int x = 4; x < PMap::mapWidth; x += 5)
    for (int y = 0; y < PMap::mapHeight; ++y)
      PMap::dataArray(x, y).zhi = y == (x % 2 ? 0 : PMap::mapHeight - 1) ? 0 : 10;
  int cells = 0;
  for (auto _ : state) benchmark::DoNotOptimize(cells = PathSearchInfo::AStarTest1(0, 0, 39, 0, 0));
  state.counters["cells"] = cells;
}
BENCHMARK(pathOverTheWholeMap)->Unit(benchmark::kMicrosecond);

static void reachOfADoor(benchmark::State& state) {
  CellData::refreshup();
  PMap::resetCells();
  for (auto _ : state) benchmark::DoNotOptimize(PathSearchInfo::reach(26, 27, 1));
}
BENCHMARK(reachOfADoor)->Unit(benchmark::kMicrosecond);

}  // namespace game
