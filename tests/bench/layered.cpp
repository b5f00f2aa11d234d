// A girl shown large, as a layered character. Measures the processor's work for one frame of her, and the time until
// another girl is ready to be drawn.
#include <benchmark/benchmark.h>

#include "defs/tables.h"
#include "engine/draw/drawing.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "staff/figure/layer_node_new.h"

namespace game {

// Keeps one canvas with its draw list and batch, on which one girl after another can be shown.
// enter() puts a girl there, starts a motion, writes her vertices and uploads them.
// frameOfALayeredGirl enters once and times only update() and write(), while changeOfGirl times
// enter() as a whole, upload included.
struct LargeGirl {
  LayerNodeNew* canvas = addChild(nullptr, "canvas")->add<LayerNodeNew>();
  DrawList list;
  Batch batch;

  LargeGirl() {
    loadAllTables(Files::packaged);
    Window::ensureOpen();
  }
  ~LargeGirl() { destroyNow(canvas->node.get()); }

  Ref<LayerModel> enter(int id) {
    canvas->delallren(true);
    const auto model = canvas->addren("layer2d/model/girl" + std::to_string(id) + ".json", id, {}, true)->GetModel();
    model->StartRandomMotion(LayerModel::kMotions, MotionQueue::force);
    write();
    batch.upload();
    return model;
  }
  void write() {
    list.collect(canvas->node.get());
    batch.clear();
    list.write(batch, ClipWindow::of({-800, -450, 1600, 900}));
  }
};

static void frameOfALayeredGirl(benchmark::State& state) {
  LargeGirl girl;
  const auto model = girl.enter(5);
  Clock::runWithFrames(Clock::now());
  Loop::frame();
  for (auto _ : state) {
    // A motion can end during the measurement. The next one starts at once, so that the timed
    // frames don't show a girl at rest.
    if (!model->isMoving()) model->StartRandomMotion(LayerModel::kMotions, MotionQueue::force);
    model->update();
    girl.write();
  }
  state.counters["quads"] = girl.batch.quadCount();
}
BENCHMARK(frameOfALayeredGirl)->Unit(benchmark::kMillisecond);

static void changeOfGirl(benchmark::State& state) {
  LargeGirl girl;
  int next = 0;
  // Goes through the ids 0 to 12 in turn, so a girl comes back only after twelve others.
  for (auto _ : state) girl.enter(next++ % 13);
}
BENCHMARK(changeOfGirl)->Unit(benchmark::kMillisecond);

}  // namespace game
