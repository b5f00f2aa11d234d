/*
 * Takes one Sight of the screen and collects a line of complaint for each fault in its texts.
 * Texts of stage 0 are first judged singly, for placeholders and size; those that stay in place
 * are then held against the edge of the screen and against each other. Notices and speech bubbles
 * come last and are looked up in the whole Sight, not only in stage 0. The helpers share no state:
 * each gets what it needs and returns an answer or appends to the marks.
 */
#include "devtools/played/proofreading.h"

#include <algorithm>

#include "community/chat/bullets/bullets.h"
#include "community/mail/notices.h"
#include "engine/draw/window.h"
#include "engine/text/label.h"
#include "restaurant/actors/overhead.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/dialogs/notify_message.h"
#include "ui/core/sight.h"
#include "ui/core/ui_toast.h"

namespace game {

namespace {
constexpr int kSmallestLetters = 14;
constexpr float kGrazing = Sight::kGrazing;

// ClipWindow stores edges and Rect a corner with a size, so the rectangles are turned into edges,
// cut down to each other and to the screen, and turned back.
Rect sharedPart(const Rect& one, const Rect& other, const Rect& screen) {
  const ClipWindow both = ClipWindow::of(one).inside(ClipWindow::of(other)).inside(ClipWindow::of(screen));
  return {both.left, both.bottom, both.right - both.left, both.top - both.bottom};
}

// Null for a widget that isn't a Label, so the checks below also use it to tell texts from plates.
const Label* labelOf(const Seen& seen) { return dynamic_cast<const Label*>(seen.widget); }
std::string named(const Seen& text) {
  const Label* label = labelOf(text);
  return (label ? '"' + label->text() + "\" at " : "") + text.widget->node->path();
}

// Writing `at + 2 < size` instead of `at < size - 2` matters for texts shorter than two
// characters, where the unsigned subtraction would wrap round. Just one digit may stand between
// the braces: "{0}" is found, "{name}" isn't.
bool hasPlaceholder(std::string_view text) {
  for (size_t at = 0; at + 2 < text.size(); ++at)
    if (text[at] == '{' && text[at + 1] >= '0' && text[at + 1] <= '9' && text[at + 2] == '}') return true;
  return false;
}

// A label designed with small letters is measured by its own size. One of size 30 may be printed
// at 14 but not at 13, while one of size 12 is reported only below 12.
bool isShrunkTooFar(const Label& label) {
  return label.printedFontSize() < std::min(label.fontSize(), kSmallestLetters);
}

// Whether a text is partly outside the screen. One that is wholly outside has been moved there on purpose.
bool crossesEdge(const Seen& text, const Rect& screen) {
  const ClipWindow lenient = ClipWindow::of(
      {screen.x - kGrazing, screen.y - kGrazing, screen.width + 2 * kGrazing, screen.height + 2 * kGrazing});
  const auto isSeen = [&](const Rect& quad) { return ClipWindow::of(screen).touches(quad); };
  const auto sticksOut = [&](const Rect& quad) {
    // Two opposite corners are enough, because an upright rectangle lies inside another exactly if
    // both of these do.
    return !lenient.contains({quad.x, quad.y}) || !lenient.contains({quad.right(), quad.top()});
  };
  // The two conditions may be met by different quads, so a text with one quad on the screen and
  // another wholly outside also counts as crossing.
  return std::ranges::any_of(text.quads, isSeen) && std::ranges::any_of(text.quads, sticksOut);
}

// Whether a dialog, a plate or a shadow is drawn between the two texts at this point.
bool areParted(const Seen& lower, const Seen& upper, Vec2 point, const std::vector<Seen>& all) {
  return std::ranges::any_of(all, [&](const Seen& other) {
    if (!other.liesOver(lower) || !upper.liesOver(other) || labelOf(other)) return false;
    return std::ranges::any_of(other.quads, [&](const Rect& quad) { return quad.contains(point); });
  });
}

// Looks in one direction only: `upper` must be the one on top. The quads must share more than
// kGrazing both in width and in height, so letters that merely touch are let through. Whether
// something parts the texts is tested at the centre of each shared piece.
bool liesOver(const Seen& upper, const Seen& lower, const Rect& screen, const std::vector<Seen>& all) {
  if (!upper.liesOver(lower)) return false;
  for (const Rect& above : upper.quads)
    for (const Rect& below : lower.quads) {
      const Rect shared = sharedPart(above, below, screen);
      if (shared.width > kGrazing && shared.height > kGrazing && !areParted(lower, upper, shared.centre(), all))
        return true;
    }
  return false;
}

// Toasts and banners appear by themselves, so they mustn't cover texts that the player may be reading.
void markNotices(const Sight& sight, std::vector<std::string>& marks) {
  for (const Seen& seen : sight.all()) {
    const Node* node = seen.widget->node.get();
    const auto* toast = node->nearest<UIToast>();
    const auto* banner = node->nearest<NotifyMessage>();
    // A notice consists of several widgets. Only its background counts, so that the notice is
    // examined once and with the area of its plate.
    const bool isPlate =
        (toast && toast->bgWidget.get() == seen.widget) || (banner && banner->spriteBG.get() == seen.widget);
    if (!isPlate) continue;
    const Label& words = toast ? *toast->textlabel : *banner->label_Content;
    for (const Seen* text : sight.readUnder(seen.area, toast ? toast->node.get() : banner->node.get()))
      marks.push_back("the notice \"" + words.text() + "\" covers " + text->widget->node->path());
  }
}
// Speech bubbles on the map mustn't cover each other's texts, nor those of the screen.
void markBubbles(const Sight& sight, const Rect& screen, std::vector<std::string>& marks) {
  // The second value is the bubble to which the widget belongs. It is null for texts of the
  // screen, which therefore differ from every bubble's owner in the comparison below. Map texts
  // outside bubbles are left out.
  std::vector<std::pair<const Seen*, const Overhead*>> bubbles, texts;
  for (const Seen& seen : sight.all()) {
    if (seen.quads.empty()) continue;
    const Node* node = seen.widget->node.get();
    const auto* owner = node->nearest<Overhead>();
    if (owner && !seen.isText()) bubbles.emplace_back(&seen, owner);
    if (seen.isText() && (owner || !node->nearest<MapLayer>())) texts.emplace_back(&seen, owner);
  }
  for (const auto& [bubble, owner] : bubbles)
    for (const auto& [text, speaker] : texts)
      if (owner != speaker && text->stage <= bubble->stage && liesOver(*bubble, *text, screen, sight.all()))
        marks.push_back("a bubble covers " + named(*text));
}
}  // namespace

std::vector<std::string> proofreadScreen(const std::vector<Node*>& roaming) {
  const Sight sight;
  std::vector<Seen> all = sight.all();
  std::erase_if(all, [](const Seen& seen) { return seen.stage != 0; });
  const auto roams = [&](const Node* node) {
    if (node->nearest<NotifyMessage>() || node->nearest<ServerNotice>() || node->nearest<DanMuManager>())
      return true;  // notices can appear at any time, and move
    return node->nearest<MapLayer>() ||
           std::ranges::any_of(roaming, [&](const Node* top) { return node->isUnder(top); });
  };

  std::vector<std::string> marks;
  // These pointers lead into `all`, which mustn't grow, shrink or be sorted from here on.
  std::vector<const Seen*> placed;
  for (const Seen& text : all) {
    if (!labelOf(text) || text.quads.empty()) continue;
    if (hasPlaceholder(labelOf(text)->text())) marks.push_back(named(text) + " has a placeholder left");
    if (isShrunkTooFar(*labelOf(text))) marks.push_back(named(text) + " is shrunk past reading");
    if (!roams(text.widget->node.get())) placed.push_back(&text);
  }

  const Vec2 units = Window::units();
  // The origin is the centre of the screen: 1000 units of width reach from -500 to 500.
  const Rect screen{-units.x / 2, -units.y / 2, units.x, units.y};
  for (const Seen* text : placed) {
    if (crossesEdge(*text, screen)) marks.push_back(named(*text) + " runs out of the screen");
    // Each pair comes up twice, once in either order, because liesOver only finds the case in
    // which its first text is on top.
    for (const Seen* other : placed)
      if (liesOver(*text, *other, screen, all)) marks.push_back(named(*text) + " lies over " + named(*other));
  }
  markNotices(sight, marks);
  markBubbles(sight, screen, marks);
  return marks;
}

}  // namespace game
