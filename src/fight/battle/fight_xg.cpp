#include "fight/battle/fight_xg.h"

#include <algorithm>

#include "engine/draw/atlas.h"
#include "engine/draw/panel.h"
#include "engine/motion/tween.h"
#include "fight/battle/battle_parts.h"
#include "fight/battle/fight_control.h"
#include "fight/battle/fighters/fight_object.h"
#include "restaurant/scene/crowd.h"

namespace game {

enum NumberFont { ourHurtFont, criticalFont, enemyHurtFont, mpFont, healFont, missFont, numberFonts };

void FightXG::create(int, FightControl* fightControl, Node* target) {
  fc = fightControl;
  putUnder(*node, target);
  if (!font.empty()) return;
  font = Array<Ref<Font>>(numberFonts);
  for (int i = 0; i < numberFonts; ++i)
    font[i] = make<PictureFont>(Atlas::load("Font/fight/FightFont" + std::to_string(i)), "");
}

// ---- numbers

static NumberFont fontFor(int kind, bool isCritical, int value, const FightObject& owner) {
  if (kind == FightXG::missSign) return missFont;
  if (kind == FightXG::mpNumber) return mpFont;
  if (isCritical) return criticalFont;
  if (value > 0) return healFont;
  return owner.zhen == FightObject::kFoes ? enemyHurtFont : ourHurtFont;
}

void FightXG::iinit(int kind, int subKind, int otherKind, FightObject* from, FightObject* to, int delayindex,
                    int delaytotal) {
  constexpr int otherNumber = 10;
  constexpr float kOverHead = 190;
  bigkind = kind;
  smallkind = subKind;
  otherkind = otherKind;
  rolefrom = from;
  roleto = to;
  if (kind != number && kind != otherNumber) return;

  over = false;
  node->ensure<Panel>()->setDepth(from->panel->depth() + 1);
  node->setPosition(from->drawnPlace() + Vec3{0, kOverHead});
  labelgen->setPosition({});
  label()->setAlpha(1);
  value_ = 0;
  age_ = 0;
  font_ = fontFor(subKind, otherKind == critical, delaytotal, *from);
  label()->setFont(font[font_]);
  add(delaytotal);
  const bool isDamage = font_ == criticalFont || font_ == ourHurtFont || font_ == enemyHurtFont;
  if (isDamage)
    zoom();
  else
    drift(delayindex);
}

// Adds the value to this number, if it is of the same kind and still new. So simultaneous hits show as one number.
// Returns whether it was added.
bool FightXG::addSimultaneousHit(int kind, bool isCritical, int value) {
  constexpr float kMoment = 0.35f;
  if (over || age_ > kMoment || font_ != fontFor(kind, isCritical, value, *rolefrom)) return false;
  add(value);
  return true;
}

Rect FightXG::area() const {
  const float scale = label()->node->scale().x * labelgen->scale().x;
  const Vec2 size = Vec2(float(label()->width()), float(label()->height())) * scale;
  const Vec2 middle = Vec2(node->position() + labelgen->position());
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

void FightXG::lift(float way) { node->setPosition(node->position() + Vec3{0, way}); }

void FightXG::spreadNumbers(const List<Ptr<FightObject>>& fighters, float ceiling) {
  constexpr float nearly = 0.01f;
  std::vector<FightXG*> numbers, shown;
  for (const Ptr<FightObject>& fighter : fighters)
    for (const Ptr<FightXG>& number : fighter->xgzilist)
      if (!number->over) numbers.push_back(number.get());
  // From bottom to top; at the same height the newest first.
  std::ranges::stable_sort(numbers, {},
                           [](const FightXG* one) { return std::pair(one->area().centre().y, one->age_); });
  for (FightXG* number : numbers) {
    const auto isInItsWay = [=](const FightXG* lower) { return shared(number->area(), lower->area()) > 0; };
    for (const FightXG* lower : shown)
      if (isInItsWay(lower)) number->lift(lower->area().top() - number->area().y + nearly);
    number->lift(std::min(ceiling - number->area().top(), 0.0f));
    number->over = std::ranges::any_of(shown, isInItsWay);  // no room is left, and the player has had time to read it
    number->node->setActive(!number->over);
    if (!number->over) shown.push_back(number);
  }
}

void FightXG::add(int value) {
  value_ += value;
  if (font_ == missFont) return label()->setText("&");
  const bool isGain = font_ == healFont || font_ == mpFont;
  label()->setText((isGain ? "+" : "") + std::to_string(value_));
}

void FightXG::zoom() {
  grow(0.1f, 0.2f, 0.07f);
  rise(0.5f, 0.47f);
}

void FightXG::drift(int turn) {
  const float wait = float(turn) * 0.1f + 0.07f;
  grow(1, 0.6f, wait);
  rise(0.6f, wait);
}

void FightXG::grow(float from, float seconds, float wait) {
  labelgen->setScale(from);
  tween<ScaleTween>(labelgen.get(), seconds, Vec3(1.5f, 1.5f, 1.5f))->delay = wait;
}

void FightXG::rise(float seconds, float wait) {
  auto* rising = tween<PositionTween>(labelgen.get(), seconds, Vec3(0, 100));
  rising->delay = wait;
  rising->finished.set(this, [this] { over = true; });
}

// ---- animated effects

void FightXG::play(Kind kind, FightObject* owner, const std::string& action, Vec3 at) {
  bigkind = kind;
  rolefrom = owner;
  actionname = action;
  xgpaintnode = (kind == lasting ? addBuffFigure : addFlyFigure)(agroot.get(), 100);
  xgpaintnode->playAction2(action, true);
  xgpaintnode->node->setScale(1.3f);
  xgpaintnode->node->setPosition(at);
}

void FightXG::iinit3buf(FightObject* from, const std::string& actionname) { play(lasting, from, actionname, {}); }

void FightXG::iinit4fly(FightObject* from, const std::string& actionname, int high) {
  play(once, from, actionname, {0, float(high)});
}

void FightXG::iinittoworld(FightObject* from, const std::string& actionname) {
  node->ensure<Panel>()->setDepth(from->panel->depth() + 10);
  play(once, from, actionname, from->place());
}

// ---- a step

void FightXG::logic(float dt) {
  constexpr int overAllFighters = 1'000'020;
  if (bigkind == once || bigkind == lasting) xgpaintnode->logic(dt);
  if (bigkind == once && xgpaintnode->isCurrEnd) over = true;
  if (bigkind != number) return;
  age_ += dt;
  const float alpha = label()->alpha();
  label()->setAlpha(std::max(0.01f, alpha - (alpha > 0.75f ? 0.007f : 0.05f)));
  setdepth(overAllFighters);
}

void FightXG::setdepth(int depth) {
  if (Panel* panel = node->get<Panel>()) panel->setDepth(depth);
  if (paintnode) paintnode->setdepth(depth + 1);
  if (xgpaintnode) xgpaintnode->setdepth(10);
  if (labelgen) label()->setDepth(rolefrom->dp + 38);
}

void FightXG::setAlpha(int alpha) {
  if (paintnode) paintnode->setAlpha(alpha);
}

void FightXG::setsmallkind(int subKind) {
  smallkind = subKind;
  if (paintnode) paintnode->setFrameSpr(smallkind, fx);
}

}  // namespace game
