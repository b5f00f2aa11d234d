/*
 * Gives a button's label the colours that fit the background it stands on. Each late frame,
 * follow() looks for the background with ground() and compares its picture with the one in shown_.
 * Only if they differ does it take colour and rim from kLetters and set them on the label. The
 * same table decides which sprites count as button backgrounds at all.
 */
#include "ui/blocks/buttons/button_caption.h"

#include <algorithm>

#include "engine/motion/tween.h"

namespace game {

namespace {
struct Letters {
  const char* ground;
  Colour colour, rim;  // no rim if its alpha is 0
};
}  // namespace
static constexpr Colour kWhite, kNoRim{0, 0, 0, 0};
static constexpr Colour kPale{0.553f, 0.475f, 0.42f, 1}, kCocoa{0.435f, 0.271f, 0.208f, 1};
static constexpr Colour kHoneyRim{0.659f, 0.384f, 0.11f, 1};
// A picture that is missing here is no button background: captions ignore it, and so does
// ButtonState, which asks isButtonGround().
static constexpr Letters kLetters[] = {
    {"button_yellow", kWhite, kHoneyRim},
    {"chongzhi_jinbi", kWhite, kHoneyRim},
    {"button_red", kWhite, {0.663f, 0.212f, 0.271f, 1}},
    {"button_mint", kWhite, {0.243f, 0.541f, 0.471f, 1}},
    {"anniu_1", kWhite, {0.243f, 0.541f, 0.471f, 1}},
    {"button_grey", kPale, kNoRim},
    {"small_grey", kPale, kNoRim},
    {"hui_zhengchang", kPale, kNoRim},
    {"anjiu_huise", kPale, kNoRim},
    {"button_paper", kCocoa, kNoRim},
    {"small_paper", kCocoa, kNoRim},
    {"button_dear", kCocoa, kNoRim},
    {"pill_button", kCocoa, kNoRim},
    {"pill_button_pink", kCocoa, kNoRim},
};
// At this size and below, the rim is broader, to separate thin letters from the background.
static constexpr int kSmallSize = 24;

// Returns null for an unknown picture, otherwise a pointer into the static table.
static const Letters* lettersOn(const std::string& ground) {
  const auto found = std::ranges::find(kLetters, ground, &Letters::ground);
  return found == std::end(kLetters) ? nullptr : found;
}

bool isButtonGround(const Sprite& sprite) { return lettersOn(sprite.sprite()); }

// Looks only at direct children and skips inactive ones, so a button that switches between two
// backgrounds gets the colours of the visible one.
static const Sprite* shownGroundBelow(const Node* node) {
  for (int i = 0; i < node->childCount(); ++i) {
    const auto* sprite = node->childAt(i)->get<Sprite>();
    if (sprite && node->childAt(i)->active() && isButtonGround(*sprite)) return sprite;
  }
  return nullptr;
}

// The order is: below the label, the parent itself, then the label's siblings. The nearest
// background wins if a button lies on another one.
const Sprite* ButtonCaption::ground() const {
  if (const Sprite* own = shownGroundBelow(node.get())) return own;
  const Node* above = node->parent();
  const auto* sprite = above ? above->get<Sprite>() : nullptr;
  if (sprite && isButtonGround(*sprite)) return sprite;
  return above ? shownGroundBelow(above) : nullptr;
}

// Without clearing shown_, follow() would find the same background as before and leave the label
// in its other style.
void ButtonCaption::restore() {
  shown_.clear();
  follow();
}

void ButtonCaption::follow() {
  const Sprite* under = ground();
  // If there is no background, the label keeps its last colours. If the picture is the same,
  // nothing is set, so colours that others give the label in between survive.
  if (!under || under->sprite() == shown_) return;
  shown_ = under->sprite();
  // The pointer can't be null here, because ground() returns only sprites whose picture is in the
  // table.
  const Letters& letters = *lettersOn(shown_);
  auto* label = node->get<Label>();
  label->setColour(letters.colour);
  changedTo = letters.colour;
  // The tint after a press must end with the new colour.
  if (auto* tint = node->get<ColourTween>()) tint->to = letters.colour;
  label->setEffect(letters.rim.a > 0 ? LabelEffect::outline : LabelEffect::none);
  label->setEffectColour(letters.rim);
  // Size 24 still gets the broad rim of 3.4; from 25 on it is 3.
  const float width = label->fontSize() > kSmallSize ? 3 : 3.4f;
  label->setEffectDistance({width, width});
}

}  // namespace game
