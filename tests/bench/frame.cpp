// A crowded scene. Measures the processor's work for a frame, and the time for the whole frame.
#include <GLES3/gl3.h>
#include <benchmark/benchmark.h>

#include <mutex>

#include "engine/draw/drawing.h"
#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/scene/scene.h"
#include "engine/text/label.h"

namespace game {

// Stands for a girl: one drawable of fifteen turning parts.
struct BenchFigure : Widget {
  Ref<Texture> part;
  BenchFigure() { isPellixDrawCall = true; }
  void emit(Batch& batch) override {
    if (!batch.setTexture(part.get())) return;
    const Pixel white = batch.ink({});
    for (int i = 0; i < 15; ++i) {
      // Part 14 sits at 14 * 8 = 112 and, at frame 45, has the angle 14 * 7 + 45 % 30 = 113. The
      // angles start again after 30 frames.
      const Placing joint = Placing::of(Vec3(0, float(i) * 8), float(i * 7 + Clock::frame() % 30), {1, 1, 1});
      const Vertex corners[] = {{joint({-15, -15}), {0, 0}, white},
                                {joint({-15, 15}), {0, 1}, white},
                                {joint({15, 15}), {1, 1}, white},
                                {joint({15, -15}), {1, 0}, white}};
      batch.quad(corners);
    }
  }
};

// The constructor builds everything once, and change() then alters only the labels in counters, so
// the amount of work stays alike from pass to pass.
struct CrowdedScene {
  std::vector<Label*> counters;
  int tick = 0;

  static Picture* picture(Node* parent, Ref<Texture> texture, Vec2 at, int depth) {
    auto* made = addChild(parent, "picture")->add<Picture>();
    made->setTexture(texture);
    made->pixelPerfect();
    made->setDepth(depth);
    made->node->setPosition(at);
    return made;
  }
  // Each call makes a texture of its own, even for equal sizes. Pictures share one only if they
  // are handed the same Ref.
  static Ref<Texture> texture(int width, int height, uint8_t shade) {
    return make<Texture>(Pixels(width, height, {shade, 200, 180, 255}));
  }

  CrowdedScene() {
    Node* map = addChild(nullptr, "map");
    map->add<Panel>();
    // Five columns by three rows around the origin: tile 7 has column 2 and row 1, which gives 2 *
    // 1024 - 2048 = 0 and 1024 - 1024 = 0.
    for (int i = 0; i < 15; ++i)
      picture(map, texture(1024, 1024, uint8_t(i)), {float(i % 5) * 1024 - 2048, float(i / 5) * 1024 - 1024}, 0);
    std::vector<Ref<Texture>> furniture;
    for (int i = 0; i < 40; ++i) furniture.push_back(texture(90 + i, 120, uint8_t(i * 6)));
    // Scatters without chance, so runs can be compared: 100 gives 6100 % 1500 - 750 = -650 and
    // 3700 % 800 - 400 = 100.
    const auto place = [](int i) { return Vec2{float(i * 61 % 1500) - 750, float(i * 37 % 800) - 400}; };
    // Pictures next to each other in depth have different textures, as i % 40 changes with each
    // step.
    for (int i = 0; i < 500; ++i) picture(map, furniture[size_t(i) % 40], place(i), i + 1);
    for (int i = 0; i < 60; ++i) {
      Node* node = addChild(map, "person");
      // The people's panels take depths 1 to 60, below the 1000 of the interface and the 1001 of
      // the list.
      node->add<Panel>()->setDepth(i + 1);
      node->setPosition(place(i * 7));
      node->add<BenchFigure>()->part = furniture[0];
    }
    Node* screen = addChild(nullptr, "interface");
    screen->add<Panel>()->setDepth(1000);
    for (int i = 0; i < 300; ++i) picture(screen, Texture::white(), place(i), i);
    for (int i = 0; i < 150; ++i) {
      auto* label = addChild(screen, "label")->add<Label>();
      label->setText("甜品店 " + std::to_string(i));
      label->setDepth(1000 + i);
      label->node->setPosition(place(i * 3));
      // The first 40 labels get new text in change(); the other 110 keep theirs.
      if (i < 40) counters.push_back(label);
    }
    Node* list = addChild(screen, "list");
    auto* panel = list->add<Panel>();
    panel->setDepth(1001);
    panel->setClipping(true);
    panel->setBaseRegion({0, 0, 400, 500});
    panel->setSoftness({0, 40});
    // The pictures start at -500 and end at 11 * 90 - 500 = 490, a longer stretch than the
    // region's 500, so the clipping has work to do.
    for (int i = 0; i < 12; ++i) picture(list, furniture[size_t(i)], {0, float(i * 90) - 500}, i);
    Loop::frame();
  }
  void change() {
    ++tick;
    // The number differs from that of the previous call, so no text can be reused from it. It has
    // three digits at most: tick 1000 shows 0.
    for (Label* label : counters) label->setText("剩余 " + std::to_string(tick % 1000));
  }
};

// Built at the first call and shared by both benchmarks, so tick and the label texts carry over
// from one to the other.
static CrowdedScene& scene() {
  static CrowdedScene all;
  return all;
}

// The processor's work for a frame: layout, texts, order and vertices, without the graphics card.
static void ownWork(benchmark::State& state) {
  scene();
  DrawList list;
  Batch batch;
  const auto frame = [&] {
    scene().change();
    list.collect(sceneRoot());
    batch.clear();
    list.write(batch, ClipWindow::of({-800, -450, 1600, 900}));
  };
  frame();  // the first frame draws all letters and fills the sheets, so it isn't measured
  for (auto _ : state) frame();
  state.counters["quads"] = batch.quadCount();
  state.counters["draws"] = batch.drawCount();
}
BENCHMARK(ownWork)->Unit(benchmark::kMillisecond);

static void wholeFrame(benchmark::State& state) {
  scene();
  static std::once_flag started;
  // The library may call this function several times, for each argument and to find the number of
  // passes, but drawing is started once.
  std::call_once(started, Drawing::start);
  Drawing::setOn(state.range(0) != 0);
  Window::ensureOpen();
  Loop::frame();
  for (auto _ : state) {
    scene().change();
    Loop::frame();
    // Waits until the graphics card is done. Otherwise the time would cover little more than
    // handing over the commands.
    if (state.range(0)) glFinish();
  }
}
BENCHMARK(wholeFrame)->Arg(1)->Arg(0)->ArgName("drawn")->Unit(benchmark::kMillisecond);

}  // namespace game
