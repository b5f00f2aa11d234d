#include "ui/core/sight.h"

#include <algorithm>

#include "anim/paint_node.h"
#include "api/restaurant.h"
#include "engine/draw/camera.h"
#include "engine/draw/picture.h"
#include "engine/draw/window.h"
#include "engine/scene/tree.h"
#include "engine/text/label.h"
#include "engine/touch/input.h"
#include "ui/blocks/cells/progress.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/core/layers.h"
#include "ui/core/ui_help.h"

namespace game {

// Widgets with less alpha are ignored: they can't be read, and hide nothing.
static constexpr float kFaintest = 0.3f;

static Rect cutTo(const Rect& area, const ClipWindow& window) {
  const ClipWindow both = ClipWindow::of(area).inside(window);
  return {both.left, both.bottom, both.right - both.left, both.top - both.bottom};
}

static Rect aroundAll(const std::vector<Rect>& quads) {
  if (quads.empty()) return {};
  ClipWindow all = ClipWindow::of(quads.front());
  for (const Rect& quad : quads) {
    all.left = std::min(all.left, quad.x);
    all.right = std::max(all.right, quad.right());
    all.bottom = std::min(all.bottom, quad.y);
    all.top = std::max(all.top, quad.top());
  }
  return {all.left, all.bottom, all.right - all.left, all.top - all.bottom};
}

static Seen see(const Widget& widget, int stage, Vec2 middle) {
  Seen seen{&widget, {}, {}, stage};
  const ClipWindow window = widget.panel() ? widget.panel()->window() : ClipWindow{};
  const std::vector<Vec2>& corners = widget.quads().vertices;
  for (size_t i = 0; i + 3 < corners.size(); i += 4) {
    const Vec2 size = corners[i + 2] - corners[i];
    const Rect own{corners[i].x, corners[i].y, size.x, size.y};
    const Rect shown = cutTo(boundsOf(widget.node->placing(), own), window);
    if (shown.width > 0 && shown.height > 0)
      seen.quads.push_back({shown.x - middle.x, shown.y - middle.y, shown.width, shown.height});
  }
  seen.area = aroundAll(seen.quads);
  return seen;
}

bool Seen::isText() const { return dynamic_cast<const Label*>(widget) || widget->node->get<Lettering>(); }

bool Seen::liesOver(const Seen& other) const {
  return stage != other.stage ? stage > other.stage : widget->renderQueue() > other.widget->renderQueue();
}

Sight::Sight() : stages_(Camera::stageRoots()) {
  for (const Node* top : {SceneTree::get().root, SceneTree::get().kept}) gather(top, 0, {});
  for (const Camera* camera : Camera::all())
    if (camera->stage && camera->onScreen()) gather(camera->root(), camera->depth, camera->root()->worldPosition());
}

void Sight::gather(const Node* node, int stage, Vec2 middle) {
  for (const Component* component : node->components()) {
    const auto* widget = dynamic_cast<const Widget*>(component);
    if (widget && widget->shown() && widget->finalAlpha() >= kFaintest) all_.push_back(see(*widget, stage, middle));
  }
  for (const Node* child : node->children())
    if (child->active() && !std::ranges::count(stages_, child)) gather(child, stage, middle);
}

bool LookTimer::isDue() {
  constexpr int kOpening = 10, kEvery = 16;
  const List<Ptr<DialogBehaviour>>& open = UIHelp::getNotifyArray();
  const void* top = open.empty() ? nullptr : open.last().get();
  if (top_ != top || Input::up()) frames_ = 0;
  top_ = top;
  return ++frames_ <= kOpening || frames_ % kEvery == 0;
}

// ---- finding what is being read

static bool passesBy(const Seen& text) {
  const auto* dialog = text.widget->node->nearest<DialogBehaviour>();
  const bool isOnMap = text.stage == 0 && RestaurantScene::exists() && text.widget->panel() &&
                       text.widget->panel()->depth() <= UIHelp::underButtons;
  return isOnMap || (dialog && dialog->isPassing) || text.widget->node->nearest<PassingNotice>();
}

static bool isBar(const Node* node) {
  return node->get<UIProgressBase>() || (node->parent() && node->parent()->get<UIProgressBase>());
}

static bool isField(const Widget& widget) {
  const auto* sprite = dynamic_cast<const Sprite*>(&widget);
  return sprite && sprite->sprite() == "input";
}

// Frames around something that is selected or pointed at. They don't hide it, but make it more likely to be read.
static bool isFrame(const Seen& seen) {
  const auto* sprite = dynamic_cast<const Sprite*>(seen.widget);
  return sprite && (sprite->sprite().ends_with("_chosen") || sprite->sprite().starts_with("hole_"));
}

bool Sight::isHidden(const Seen& text, const Node* notice) const {
  const Vec2 middle = text.area.centre();
  return std::ranges::any_of(all_, [&](const Seen& other) {
    return other.area.contains(middle) && !other.isText() && !isFrame(other) && other.liesOver(text) &&
           !other.widget->node->isUnder(notice);
  });
}

static float sharedArea(const Seen& seen, Rect area) {
  const Rect shared = cutTo(seen.area, ClipWindow::of(area));
  return shared.width > Sight::kGrazing && shared.height > Sight::kGrazing ? shared.width * shared.height : 0;
}

static bool isRead(const Seen& seen) {
  return seen.isText() ? !passesBy(seen) : isBar(seen.widget->node.get()) || isField(*seen.widget);
}

std::vector<const Seen*> Sight::readUnder(Rect area, const Node* notice) const {
  std::vector<const Seen*> read;
  for (const Seen& seen : all_)
    if (sharedArea(seen, area) > 0 && isRead(seen) && !seen.widget->node->isUnder(notice) && !isHidden(seen, notice))
      read.push_back(&seen);
  return read;
}

// ---- finding a place for a notice

// Small pictures that players look at: faces, goods, icons beside numbers. Larger pictures are scenery, and stretched
// ones are backgrounds.
static bool isLookedAt(const Seen& seen) {
  constexpr float kLargest = 200;
  const Widget* widget = seen.widget;
  const auto* sprite = dynamic_cast<const Sprite*>(widget);
  const bool isPicture = (sprite && sprite->type() == SpriteType::simple) || dynamic_cast<const Picture*>(widget) ||
                         dynamic_cast<const PaintNode*>(widget);
  return isPicture && seen.area.width <= kLargest && seen.area.height <= kLargest && !passesBy(seen);
}

static bool isTitle(const Seen& seen) {
  const auto* sprite = dynamic_cast<const Sprite*>(seen.widget);
  return sprite && sprite->sprite().starts_with("title_");
}

// Returns how much it matters that the player sees this; 0 if a notice may cover it.
static float worthOf(const Seen& seen) {
  constexpr float kOfText = 20, kOfPicture = 1;  // a picture can be recognised even if a part of it is covered
  // Covering the ornament round a title does little harm.
  constexpr float kOfTitle = 0.1f;
  if (isRead(seen)) return kOfText;
  if (isLookedAt(seen)) return kOfPicture;
  return isTitle(seen) ? kOfTitle : 0;
}

size_t Sight::clearest(const std::vector<Rect>& places, const Node* notice) const {
  std::vector<std::pair<const Seen*, float>> spared;
  const Rect reach = aroundAll(places);
  for (const Seen& seen : all_) {
    if (sharedArea(seen, reach) == 0 || seen.widget->node->isUnder(notice)) continue;
    const float worth = worthOf(seen);
    if (worth > 0 && !isHidden(seen, notice)) spared.emplace_back(&seen, worth);
  }
  size_t best = 0;
  float least = std::numeric_limits<float>::max();
  for (size_t i = 0; i < places.size() && least > 0; ++i) {
    float covered = 0;
    for (const auto& [seen, worth] : spared) covered += worth * sharedArea(*seen, places[i]);
    if (covered < least) {
      least = covered;
      best = i;
    }
  }
  return best;
}

}  // namespace game
