// A list of a thousand rows that is scrolled fast, up and down. Measures the processor's work for one frame, vertices
// included.
#include <benchmark/benchmark.h>

#include "engine/draw/drawing.h"
#include "tests/bench/start_once.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

static void listScrollFrame(benchmark::State& state) {
  startOnce();
  Node* view = copy(templateNode("Gallery/Lists")->child("Pooled"));
  auto* list = view->child<GridAdapter>("View/Rows");
  GridAdapter::Entries entries;
  for (int id = 0; id < 1000; ++id) {
    entries.add(make<GridItem_Data>());
    entries.last()->id = id;
  }
  list->setListData(entries, templateNode("GalleryParts/Row"), GRID_TYPE_READLOADPOOL, false);

  DrawList drawn;
  Batch batch;
  int frames = 0;
  const auto frame = [&] {
    list->scrollView->moveBy({0, frames++ / 1000 % 2 ? -70.0f : 70.0f});
    list->onLateFrame();
    drawn.collect(view);
    batch.clear();
    drawn.write(batch, ClipWindow::of({-800, -450, 1600, 900}));
  };
  frame();  // the first frame draws all letters and fills the sheets, so it isn't measured
  for (auto _ : state) frame();
  state.counters["rows"] = list->node->childCount();
  destroyNow(view);
}
BENCHMARK(listScrollFrame)->Unit(benchmark::kMillisecond);

}  // namespace game
