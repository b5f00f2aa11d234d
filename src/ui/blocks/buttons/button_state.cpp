/*
 * Puts a state over a finished button and can take it off again. Each state has a key made of its
 * kind and its texts. begin() compares it with state_ and does nothing for the same key; for a new
 * one it first restores the original look, hides the parts of the last state and clears the
 * reason. Then the state changes the background pictures, shows a part of the prefab
 * "Button/State", or replaces the button's face by such a part. A reason that is left in reason_
 * makes refuses() stop the tap.
 */
#include "ui/blocks/buttons/button_state.h"

#include <algorithm>

#include "defs/reward_bean.h"
#include "engine/touch/collider.h"
#include "text/lan.h"
#include "ui/blocks/buttons/button_caption.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_feedback.h"

namespace game {

static constexpr Colour kMissing{0.663f, 0.212f, 0.271f, 1}, kLater{0.549f, 0.447f, 0.373f, 1};
static constexpr float kSlipHeight = 34, kSlipGap = -10;  // negative: the slip overlaps the button

PellixButton* addCancelButton(Node* parent, int x, int y, ClickCallback cancelled) {
  return PellixButton::addButton(parent, BUTTON_SIZE::BIG, BUTTON_COLOR::PAPER, Lan::but_contle, x, y,
                                 std::move(cancelled));
}

// ---- the button itself

void ButtonState::findGrounds() {
  // The pictures shown at this moment are taken as the original ones. So this may run only while
  // no state covers them, which the callers ensure by testing for an empty state_.
  grounds_.clear();
  for (Sprite* sprite : node->all<Sprite>(true))
    if (isButtonGround(*sprite)) grounds_.push_back({sprite, sprite->sprite()});
}

void ButtonState::drawGrounds(const char* picture) {
  // A null pointer becomes false: the original pictures are back.
  isCovered_ = picture;
  for (const Ground& ground : grounds_)
    if (ground.sprite) ground.sprite->setSprite(picture ? picture : ground.made);
}

void ButtonState::setOriginal(const char* picture) {
  // Before the first state the list may still be empty, and then the new picture would reach no
  // sprite.
  if (state_.empty()) findGrounds();
  for (Ground& ground : grounds_) ground.made = picture;
  // Under a state only the name is stored. The next begin() draws it, because it restores the
  // originals first.
  if (!isCovered_) drawGrounds(nullptr);
}

// Hides or shows all that was on the button before. The button's own node can't be hidden, because the parts of this
// class are below it. So only its widget is disabled.
void ButtonState::hideFace(bool hidden) {
  if (faceHidden_ == hidden) return;
  faceHidden_ = hidden;
  if (auto* own = node->get<Widget>()) own->setEnabled(!hidden);
  // Only children that were hidden here are shown again. Those that the screen had hidden itself
  // are not in the list and stay hidden.
  for (const Ptr<Node>& child : hidden_)
    if (child) child->setActive(true);
  hidden_.clear();
  if (!hidden) return;
  // parts_ is left out because it holds what is shown instead of the face.
  for (Node* child : node->children())
    if (child->active() && child != parts_) {
      hidden_.emplace_back(child);
      child->setActive(false);
    }
}

// Measures in the button's own coordinates, with y as the lower edge. A ground of 200 x 80 gives
// 194 x 71, moved by 2 to the right and 7 up.
Rect ButtonState::visible() const {
  constexpr float left = 2, above = 2, right = 4, below = 7;  // margins of a raised sprite: its outline and its shadow
  // The first ground that is present and active decides. If there is none, the collider gives the
  // area, and a node without either is an error.
  for (const Ground& ground : grounds_) {
    if (!ground.sprite || !ground.sprite->node->active()) continue;
    const Rect area = ground.sprite->area();
    const Vec2 corner = node->toLocal(ground.sprite->node->toWorld({area.x, area.y}));
    return {corner.x + left, corner.y + below, area.width - left - right, area.height - above - below};
  }
  const auto* collider = node->get<Collider>();
  if (!collider) fail(node->name + " is no button");
  return {collider->centre.x - collider->size.x / 2, collider->centre.y - collider->size.y / 2, collider->size.x,
          collider->size.y};
}

// The key holds the texts, so a changed amount counts as a new state and is drawn again. ready()
// has the empty key, which is also the initial one, so on a fresh button it does nothing.
bool ButtonState::begin(const std::string& state) {
  if (state_ == state) return false;
  if (state_.empty()) findGrounds();
  // The order matters: findGrounds() has to see the original pictures, and only afterwards may the
  // new state cover them.
  drawGrounds(nullptr);
  state_ = state;
  reason_.clear();
  hideFace(false);
  // Parts are kept and only hidden, so that part() can show them again without loading a copy.
  if (parts_)
    for (Node* part : parts_->children()) part->setActive(false);
  return true;
}

// ---- parts that are added to the button

Node* ButtonState::part(const char* name) {
  // The copy is made when a state first needs it. Its widgets are raised by the depth of the first
  // ground, which keeps their order among themselves.
  if (!parts_) {
    parts_ = PrefabLoader::addCopy(node.get(), "Button/State");
    parts_->name = "State";
    const int depth = grounds_.empty() ? 0 : grounds_[0].sprite->depth();
    for (Widget* widget : parts_->all<Widget>(true)) widget->setDepth(widget->depth() + depth);
  }
  Node* shown = parts_->child(name);
  shown->setActive(true);
  return shown;
}

// Centres icon and text together. With an icon and 60 units of text, the width is 34 + 60 + 24 =
// 118, the icon is at -33 and the text at 17, which leaves 12 on each side.
void ButtonState::showSlip(const char* paper, const std::string& icon, const std::string& text, Colour letters) {
  constexpr float side = 12, sign = 28, gap = 6;
  const Rect button = visible();
  Node* shown = part("Slip");
  auto* label = shown->child<Label>("Text");
  label->setText(text);
  label->setColour(letters);
  const float withIcon = icon.empty() ? 0 : sign + gap;
  // Has to be measured after setText(), because the width of the slip depends on the new text.
  const float words = label->printedSize().x;
  const float width = withIcon + words + 2 * side;
  shown->child<Sprite>("Paper")->setSprite(paper);
  shown->child<Sprite>("Paper")->setWidth(int(width));
  shown->child<Sprite>("Icon")->setSprite(icon);
  shown->child("Icon")->setPosition({side + sign / 2 - width / 2, 0});
  label->node->setPosition({withIcon / 2, 0});
  // The centre is 7 below the button's lower edge, so the slip, 34 high, covers the lowest 10
  // units of the button.
  const Vec2 below{button.centre().x, button.y - kSlipGap - kSlipHeight / 2};
  shown->setPosition(Vec3(slip == Vec2() ? below : slip));
}

// The middle is taken before the face is hidden, because visible() skips grounds that are
// inactive.
Node* ButtonState::instead(const char* name) {
  const Vec2 middle = visible().centre();
  Node* shown = part(name);
  hideFace(true);
  shown->setPosition(Vec3(middle));
  return shown;
}

// ---- the states

void ButtonState::ready() { begin(""); }

void ButtonState::lack(const std::string& icon, const std::string& what) {
  if (!begin("lack " + icon + what)) return;
  drawGrounds("button_grey");
  showSlip("slip_red", icon, what, kMissing);
  reason_ = what;
}

// With 120 of 300 the slip says "120/300", but the toast says "还差 180". That is why reason_ is
// replaced after the other lack() has set it.
void ButtonState::lack(const std::string& icon, int64_t has, int64_t needs) {
  if (has >= needs) return ready();
  lack(icon, std::to_string(has) + "/" + std::to_string(needs));
  reason_ = "还差 " + std::to_string(needs - has);
}

// There is no icon here. The item's name is in the text instead, and the toast repeats the slip.
void ButtonState::lack(const RewardBean& item, int has) {
  if (has >= item.getItemSum()) return ready();
  lack("", filled("{0} {1}/{2}", item.getItemName(), has, item.getItemSum()));
}

void ButtonState::flat(const std::string& why) {
  if (!begin("flat " + why)) return;
  drawGrounds("button_grey");
  reason_ = why;
}

void ButtonState::readyIf(bool isReady, const std::string& whyNot) {
  if (isReady)
    ready();
  else
    flat(whyNot);
}

// reason_ stays empty, unlike in lack(): refuses() then returns false, and the handler can go on
// to the shop.
void ButtonState::tooDear(const std::string& icon, int64_t missing) {
  if (!begin("dear " + icon + std::to_string(missing))) return;
  drawGrounds("button_dear");
  showSlip("slip_red", icon, "还差 " + std::to_string(missing), kMissing);
}

void ButtonState::locked(const std::string& when) {
  if (!begin("locked " + when)) return;
  drawGrounds("button_grey");
  showSlip("slip_grey", "icon_lock", when, kLater);
  reason_ = when;
}

// Only states that set a reason stop the tap. After run(), claim(), taken() or over() this returns
// false, so the handler has to deal with those itself.
bool ButtonState::refuses() const {
  if (!reason_.empty()) UIHelp::showToast(reason_);
  return !reason_.empty();
}

// The key has no time in it, so the face is replaced once, and later calls only update text and
// bar. On a button 194 wide the bar has 184 units: a share of 0.5 gives 92, while 0.1 would give
// 18 and is raised to 44.
void ButtonState::run(float share, const std::string& left) {
  constexpr float rim = 5, roundest = 44, clockAside = 32;
  if (begin("run")) instead("Run");
  const Rect button = visible();
  const Node* shown = part("Run");
  const float most = button.width - 2 * rim;
  shown->child<Label>("Text")->setText(left);
  shown->child<Sprite>("Groove")->setSize(int(button.width), int(button.height));
  auto* filling = shown->child<Sprite>("Filling");
  filling->setSize(int(std::max(roundest, most * std::clamp(share, 0.0f, 1.0f))), int(button.height - 2 * rim));
  filling->node->setPosition({rim - button.width / 2, 0});
  shown->child("Clock")->setPosition({clockAside - button.width / 2, 0});
}

// The face stays visible, because the glow is only added to it with part() and not shown by
// instead().
void ButtonState::claim() {
  constexpr float ringAround = 9, raysAside = 20, narrow = 140;  // buttons up to this width stand side by side
  if (!begin("claim")) return;
  const Rect button = visible();
  Node* shown = part("Glow");
  shown->setPosition(Vec3(button.centre()));
  shown->child<Sprite>("Ring")->setSize(int(button.width + 2 * ringAround), int(button.height + 2 * ringAround));
  for (const auto& [rays, side] : {std::pair("Left", -1.f), std::pair("Right", 1.f)}) {
    // visible() ignores the node's own scale, so it is multiplied in here: a button of 200 at
    // scale 0.6 is 120 wide and gets no rays, which would reach into its neighbour.
    shown->child(rays)->setActive(button.width * node->scale().x > narrow);
    shown->child(rays)->setPosition({side * (button.width / 2 + raysAside), 0});
  }
  shown->child("Badge")->setPosition({button.width / 2 - 4, button.height / 2});
}

// Centres tick and word as one group. For a word 60 wide the group is 100 wide, with the tick at
// -33 and the word at 20.
void ButtonState::taken(const std::string& word) {
  constexpr float tick = 34, gap = 6;
  if (!begin("taken " + word)) return;
  const Node* shown = instead("Taken");
  auto* label = shown->child<Label>("Text");
  label->setText(word);
  shown->child("Tick")->setPosition({-(label->printedSize().x + gap) / 2, 0});
  label->node->setPosition({(tick + gap) / 2, 0});
}

void ButtonState::over(const std::string& word) {
  if (begin("over " + word)) instead("Over")->child<Label>("Text")->setText(word);
}

}  // namespace game
