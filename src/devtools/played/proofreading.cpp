#include "devtools/played/proofreading.h"

#include <algorithm>

#include "community/chat/bullets/bullets.h"
#include "community/mail/notices.h"
#include "engine/draw/camera.h"
#include "engine/draw/window.h"
#include "engine/scene/tree.h"
#include "engine/text/label.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/dialogs/notify_message.h"

namespace game {

namespace {
constexpr int kSmallestLetters = 14;
constexpr float kFaintest = 0.3f;  // what has less alpha is neither read nor hides anything
constexpr float kGrazing = 4;      // so far letters may reach over an edge or into each other

// A widget as the eye gets it: its quads on the screen, cut by the windows of its panels.
struct Seen {
  const Widget* widget;
  std::vector<Rect> quads;
};

Rect cutTo(const Rect& area, const ClipWindow& window) {
  const ClipWindow both = ClipWindow::of(area).inside(window);
  return {both.left, both.bottom, both.right - both.left, both.top - both.bottom};
}

Seen see(const Widget& widget) {
  Seen seen{&widget, {}};
  const ClipWindow window = widget.panel() ? widget.panel()->window() : ClipWindow{};
  const std::vector<Vec2>& corners = widget.quads().vertices;
  for (size_t i = 0; i + 3 < corners.size(); i += 4) {
    const Vec2 size = corners[i + 2] - corners[i];
    const Rect own{corners[i].x, corners[i].y, size.x, size.y};
    const Rect shown = cutTo(boundsOf(widget.node->placing(), own), window);
    if (shown.width > 0 && shown.height > 0) seen.quads.push_back(shown);
  }
  return seen;
}

void gather(const Node* node, std::vector<Seen>& all) {
  if (!node->active() || std::ranges::count(Camera::stageRoots(), node)) return;
  for (const Component* component : node->components()) {
    const auto* widget = dynamic_cast<const Widget*>(component);
    if (widget && widget->shown() && widget->finalAlpha() >= kFaintest) all.push_back(see(*widget));
  }
  for (const Node* child : node->children()) gather(child, all);
}

const Label* labelOf(const Seen& seen) { return dynamic_cast<const Label*>(seen.widget); }
std::string named(const Seen& text) { return '"' + labelOf(text)->text() + "\" at " + text.widget->node->path(); }

bool hasPlaceholder(std::string_view text) {
  for (size_t at = 0; at + 2 < text.size(); ++at)
    if (text[at] == '{' && text[at + 1] >= '0' && text[at + 1] <= '9' && text[at + 2] == '}') return true;
  return false;
}

bool isShrunkTooFar(const Label& label) {
  return label.printedFontSize() < std::min(label.fontSize(), kSmallestLetters);
}

// What lies wholly outside has been moved away on purpose.
bool crossesEdge(const Seen& text, const Rect& screen) {
  const ClipWindow lenient = ClipWindow::of(
      {screen.x - kGrazing, screen.y - kGrazing, screen.width + 2 * kGrazing, screen.height + 2 * kGrazing});
  const auto isSeen = [&](const Rect& quad) { return ClipWindow::of(screen).touches(quad); };
  const auto sticksOut = [&](const Rect& quad) {
    return !lenient.contains({quad.x, quad.y}) || !lenient.contains({quad.right(), quad.top()});
  };
  return std::ranges::any_of(text.quads, isSeen) && std::ranges::any_of(text.quads, sticksOut);
}

// A dialog, a plate or a shadow is drawn between the two at this point.
bool areParted(const Seen& lower, const Seen& upper, Vec2 point, const std::vector<Seen>& all) {
  return std::ranges::any_of(all, [&](const Seen& other) {
    const int turn = other.widget->renderQueue();
    if (turn <= lower.widget->renderQueue() || turn >= upper.widget->renderQueue() || labelOf(other)) return false;
    return std::ranges::any_of(other.quads, [&](const Rect& quad) { return quad.contains(point); });
  });
}

bool liesOver(const Seen& upper, const Seen& lower, const Rect& screen, const std::vector<Seen>& all) {
  if (upper.widget->renderQueue() <= lower.widget->renderQueue()) return false;
  for (const Rect& above : upper.quads)
    for (const Rect& below : lower.quads) {
      const Rect shared = cutTo(above, ClipWindow::of(below).inside(ClipWindow::of(screen)));
      if (shared.width > kGrazing && shared.height > kGrazing && !areParted(lower, upper, shared.centre(), all))
        return true;
    }
  return false;
}
}  // namespace

std::vector<std::string> proofreadScreen(const std::vector<Node*>& roaming) {
  std::vector<Seen> all;
  for (const Node* top : {SceneTree::get().root, SceneTree::get().kept}) gather(top, all);
  const auto roams = [&](const Node* node) {
    if (node->above<NotifyMessage>() || node->above<ServerNotice>() || node->above<DanMuManager>())
      return true;  // they come at any time
    return node->above<MapLayer>() || std::ranges::any_of(roaming, [&](const Node* top) { return node->isUnder(top); });
  };

  std::vector<std::string> marks;
  std::vector<const Seen*> placed;
  for (const Seen& text : all) {
    if (!labelOf(text) || text.quads.empty()) continue;
    if (hasPlaceholder(labelOf(text)->text())) marks.push_back(named(text) + " has a placeholder left");
    if (isShrunkTooFar(*labelOf(text))) marks.push_back(named(text) + " is shrunk past reading");
    if (!roams(text.widget->node.get())) placed.push_back(&text);
  }

  const Vec2 units = Window::units();
  const Rect screen{-units.x / 2, -units.y / 2, units.x, units.y};
  for (const Seen* text : placed) {
    if (crossesEdge(*text, screen)) marks.push_back(named(*text) + " runs out of the screen");
    for (const Seen* other : placed)
      if (liesOver(*text, *other, screen, all)) marks.push_back(named(*text) + " lies over " + named(*other));
  }
  return marks;
}

}  // namespace game
