#include "engine/draw/drawing.h"

#include <algorithm>
#include <numeric>

#include "engine/core/log.h"
#include "engine/draw/backdrop.h"
#include "engine/draw/camera.h"
#include "engine/draw/texture_memory.h"
#include "engine/draw/window.h"
#include "engine/host/files.h"
#include "engine/scene/scene.h"
#include "engine/scene/tree.h"

namespace game {

int Renderer::renderQueue() const {
  const Ref<Look> look = sharedLook();
  return look ? look->renderQueue : Look::kUsualQueue;
}

// ---- the list

void DrawList::collect(const Node* top, const Node* alsoTop) {
  entries_.clear();
  panels_.clear();
  panels_.push_back({nullptr, {}, 0});
  changed_.clear();
  stages_ = Camera::stageRoots();
  walk(top, {});
  if (alsoTop) walk(alsoTop, {});
  for (auto& widget : changed_)  // first, so that other threads decode pictures while fill() lays out texts
    if (Texture* picture = widget ? widget->picture() : nullptr) picture->prepareForDrawing();
  for (auto& widget : changed_)
    if (widget) guarded([&] { return "onFill at " + widget->node->path(); }, [&] { widget->fill(); });
  rankPanels();
  sort();
}

void DrawList::walk(const Node* node, Surroundings around) {
  if (!node->active()) return;
  const auto& components = node->components();
  for (Component* component : components) {
    if (component->drawnAs() != Component::Drawn::panel || !component->enabled()) continue;
    auto* panel = static_cast<Panel*>(component);
    const ClipWindow above = panel->unclipped ? ClipWindow() : panels_[size_t(around.panel)].window;
    panels_.push_back({panel, panel->ownWindow().inside(above), 0});
    around = {int(panels_.size()) - 1, around.alpha * panel->alpha(), nullptr};
  }
  Surroundings below = around;
  for (size_t i = 0; i < components.size(); ++i) {  // by index, because onInit may add components
    Component* component = components[i];
    if (component->drawnAs() != Component::Drawn::widget) continue;
    auto* widget = static_cast<Widget*>(component);
    below.alpha *= widget->alpha();
    if (!widget->shown()) continue;
    if (!widget->ready_) {
      widget->ready_ = true;
      guarded([&] { return "onInit at " + node->path(); }, [&] { widget->onInit(); });
    }
    if (widget->isPellixDrawCall) below.renderer = widget;
    if (widget->changed_) changed_.push_back(widget);
    add(widget, around);
  }
  for (size_t i = 0; i < components.size(); ++i)
    if (components[i]->drawnAs() == Component::Drawn::renderer && components[i]->shown()) add(components[i], below);
  for (int i = 0; i < node->childCount(); ++i)
    if (const Node* child = node->childAt(i); child->active() && !std::ranges::count(stages_, child))
      walk(child, below);
}

void DrawList::add(Component* component, const Surroundings& around) {
  Entry entry{component, around.panel, 0, 0, around.alpha, false, false, false};
  if (component->drawnAs() == Component::Drawn::widget) {
    auto* widget = static_cast<Widget*>(component);
    entry.depth = widget->depth();
    entry.age = widget->creation_;
    entry.first = widget->isPellixDrawCall;
    entry.free = widget->neverHidden;
  } else {
    entry.over = static_cast<Renderer*>(component)->renderQueue() >= 30000;
    entry.first = true;
    entry.depth = around.renderer ? around.renderer->depth() : INT32_MIN;
    entry.age = around.renderer ? around.renderer->creation_ : 0;
  }
  entries_.push_back(entry);
}

void DrawList::rankPanels() {
  std::vector<int> sorted(panels_.size());
  std::iota(sorted.begin(), sorted.end(), 0);
  std::sort(sorted.begin(), sorted.end(), [&](int a, int b) {
    const Panel *pa = panels_[size_t(a)].panel, *pb = panels_[size_t(b)].panel;
    if (!pa || !pb) return pa ? pa->depth() < 0 : pb && pb->depth() >= 0;
    return pb->isAbove(*pa);
  });
  for (size_t i = 0; i < sorted.size(); ++i) panels_[size_t(sorted[i])].rank = int(i);
}

void DrawList::sort() {
  places_.clear();
  for (const Entry& entry : entries_) {
    const uint64_t panel = entry.over ? 0xFFFFFF : uint64_t(panels_[size_t(entry.panel)].rank);
    const uint64_t depth = uint32_t(entry.depth) ^ 0x80000000u;  // maps negative depths below positive ones
    places_.push_back({panel << 33 | depth << 1 | (entry.first ? 0 : 1), entry.age, uint32_t(places_.size())});
  }
  if (places_ == lastPlaces_) return;  // in most frames the order doesn't change
  lastPlaces_ = order_ = places_;
  std::ranges::sort(order_);
  numberInDrawingOrder();
}

// Gives panels and widgets numbers that rise in drawing order (see renderQueue()).
void DrawList::numberInDrawingOrder() {
  int number = 3000;
  for (const Place& place : order_) {
    const Entry& entry = entries_[place.entry];
    number = std::min(number + 1, 29999);
    if (Panel* panel = panels_[size_t(entry.panel)].panel; panel && !entry.over) panel->order_ = number;
    if (entry.component->drawnAs() != Component::Drawn::widget) continue;
    auto* widget = static_cast<Widget*>(entry.component);
    if (widget->order_ == number) continue;
    widget->order_ = number;
    guarded([&] { return "onSortingChange at " + widget->node->path(); }, [&] { widget->onSortingChange(number); });
  }
}

void DrawList::write(Batch& batch, const ClipWindow& screen) {
  for (PanelEntry& panel : panels_) panel.window = panel.window.inside(screen);
  for (const Place& place : order_) {
    const Entry& entry = entries_[place.entry];
    const ClipWindow& window = entry.free ? screen : panels_[size_t(entry.panel)].window;
    Component* component = entry.component;
    if (entry.alpha <= 0 || window.empty() || !component->node) continue;
    batch.beginNode(component->node->placing(), entry.alpha, window);
    guarded([&] { return "drawing " + component->node->path(); },
            [&] {
              if (component->drawnAs() == Component::Drawn::widget)
                static_cast<Widget*>(component)->emit(batch);
              else
                static_cast<Renderer*>(component)->emit(batch);
            });
  }
}

// ---- the frame

namespace {
struct DrawingState {
  DrawList list;
  Batch batch;
  Backdrop backdrop;
  bool on = true, withoutCard = false;
  bool laidOut = false, drawn = false;  // in this frame
};
DrawingState& drawing() {
  static auto* state = new DrawingState;
  return *state;
}

void layOut() {
  drawing().list.collect(SceneTree::get().root, SceneTree::get().kept);
  Camera::layOutStages();
  drawing().laidOut = true;
}

void writeQuads() {
  DrawingState& state = drawing();
  TextureMemory::beginPicture();
  const Vec2 units = Window::units();
  state.batch.clear();
  state.list.write(state.batch, ClipWindow::of({-units.x / 2, -units.y / 2, units.x, units.y}));
}

void drawFrame() {
  DrawingState& state = drawing();
  Window::ensureOpen();
  if (!state.laidOut) layOut();
  Camera::renderNewTargets();  // before the main view, which may show them
  writeQuads();
  Camera::writeStages();
  state.batch.upload();
  state.backdrop.renew(state.batch);
  Window::beginPicture();
  state.backdrop.draw();
  Camera::drawStages();
  state.drawn = true;
}
}  // namespace

void Drawing::start() {
  Loop::at(Loop::layout, layOut);
  Loop::at(Loop::draw, [] {
    if (drawing().on && !Window::isMinimised()) return drawFrame();
    if (drawing().withoutCard) writeQuads();
    Camera::renderNewTargets();  // somebody may read their pixels, though no frame is drawn
  });
  Loop::at(Loop::present, [] {
    if (drawing().drawn) Window::present();
    drawing().laidOut = drawing().drawn = false;
  });
}

void Drawing::setOn(bool on) { drawing().on = on; }
void Drawing::setDrawingWithoutCard(bool on) { drawing().withoutCard = on; }
bool Drawing::isOn() { return drawing().on || drawing().withoutCard; }
int Drawing::quads() { return drawing().batch.quadCount(); }
int Drawing::draws() { return drawing().batch.drawCount(); }

Ref<Texture> captureScreen(Rect area) {
  if (!drawing().drawn) drawFrame();
  return make<Texture>(Window::read(int(area.x), int(area.y), int(area.width), int(area.height)), true);
}

Ref<Texture> captureScreen() {
  return captureScreen({0, 0, float(Window::pixelWidth()), float(Window::pixelHeight())});
}

bool saveScreen(const std::string& file) {
  const bool saved = Files::write(file, captureScreen()->png());
  if (!saved) Log::write(Log::error, "no picture in " + file);
  return saved;
}

}  // namespace game
