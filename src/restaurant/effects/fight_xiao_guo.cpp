// What all effects share, and the effects that are only decoration. Those that show rewards are in
// fight_xiao_guo_rewards.cpp.
#include "restaurant/effects/fight_xiao_guo.h"

#include "api/restaurant.h"
#include "device/sound_eventer.h"
#include "engine/motion/sequence.h"
#include "engine/motion/tween.h"
#include "engine/scene/clock.h"
#include "engine/text/label.h"
#include "engine/values/numbers.h"
#include "restaurant/actors/people.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/effects/icons.h"
#include "restaurant/effects/skel_eff.h"
#include "restaurant/scene/depths.h"
#include "ui/core/ui_untils.h"

namespace game {

using EffectIcons::tableTop;

static constexpr Vec2 kLabelRise{0, 100};
static constexpr float kLabelFade = 0.01f;

void FightXiaoGuo::create(int id, MapLayer* mapLayer, Node* target) {
  Role::create(id, mapLayer, target);
  cellkind = effect;
}

void FightXiaoGuo::iinit(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, bool upstairs,
                         int delayindex, int delaytotal) {
  static constexpr std::array<const char*, 21> namearray = {
      "xg",    "xg",   "xg", "men", "chufang", "texiao", "scxg", "", "menwai", "qiangshi", "diban",
      "qiang", "piao", "",   "",    "",        "",       "",     "", "",       "louti"};
  bigkind = kind;
  smallkind = subKind;
  otherkind = otherKind;
  rolefrom = from;
  roleto = to;
  upflag = upstairs;
  this->delayindex = delayindex;
  this->delaytotal = delaytotal;
  node->name = namearray.at(size_t(kind));
  sta = 0;
  elapsed = 0;
  switch (bigkind) {
    case skeleton: return beginSkeleton();
    case risingLabel: return beginRisingLabel();
    case valueBubble: return beginValueBubble();
    case flyingDish: return beginFlyingDish();
    case reward: return beginReward();
    case visitReward: return beginVisitReward();
    case material: return beginMaterial();
    case amountLabel: return beginAmountLabel();
    case liftedPlate: return beginLiftedPlate();
    case dishFromHand:
    case dishToHand: return beginDishMove();
    case dishPicture: return beginDishPicture();
    case afterimage: return beginAfterimage();
    case dishCount: return beginDishCount();
    case risingAmount: return beginRisingAmount();
  }
}

void FightXiaoGuo::logic() {
  constexpr int overRewards = EffectIcons::overAll + 10, overTable = Step::front + 1;
  constexpr float pictureFade = 0.007f;
  switch (bigkind) {
    case skeleton: return stepSkeleton();
    case valueBubble: fade(*label(), kLabelFade); return;
    case flyingDish: return stepFlyingDish();
    case reward: return stepReward();
    case visitReward: return stepVisitReward();
    case material: return stepMaterial();
    case amountLabel: fade(*label(), kLabelFade); return setdepth(overRewards);
    case liftedPlate: return stepLiftedPlate();
    case dishFromHand:
    case dishToHand: return setdepth(rolefrom ? rolefrom->dp + overTable : dp);
    case dishPicture: fade(*picture(), pictureFade); return;
    case afterimage: return stepAfterimage();
    case dishCount: return stepDishCount();
    case risingAmount: return stepRisingAmount();
  }
}

// ---- depth and transparency

static const FightXiaoGuo::SkillEffect* skillEffect(int flourish) {
  const auto row = size_t(flourish - FightXiaoGuo::firstSkillEffect);
  return row < FightXiaoGuo::newfxgproarray.size() ? &FightXiaoGuo::newfxgproarray[row] : nullptr;
}

// `rolefrom` can be null: a label can outlive the coin that it came from, and effects on the kitchen's screens have no
// actor.
void FightXiaoGuo::setdepth(int depth) {
  Role::setdepth(depth);
  if (Panel* own = node->get<Panel>()) own->setDepth(depth);
  if (paintnode) paintnode->setdepth(depth + 1);
  if (fxgpaintnode) {
    if (const SkillEffect* row = skillEffect(smallkind))
      fxgpaintnode->setdepth(row->place == row->front || row->place == row->overhead ? Step::beforeFigure
                                                                                     : Step::behind);
    else if (rolefrom)
      fxgpaintnode->setdepth();
  }
  if (!labelgen && !texgen) return;
  const int above = (rolefrom ? rolefrom->dp : depth) + Step::effect;
  (labelgen ? label() : picture())->setDepth(above);
  if (paintnodeex) paintnodeex->setdepth(above);
}

void FightXiaoGuo::setAlpha(int alpha) {
  if (paintnode) paintnode->setAlpha(alpha);
  if (bigkind != risingAmount) return;
  paintnodeex->setAlpha(alpha);
  label()->setAlpha(float(alpha) / 255);
}

void FightXiaoGuo::setsmallkind(int subKind) {
  smallkind = subKind;
  if (paintnode) paintnode->setFrameSpr(subKind, fx);
}

// ---- labels and pictures, and how they move

Label* FightXiaoGuo::addLabel(Node* parent, const std::string& text) {
  constexpr int style = 2, size = 24;
  labelgen = ResManager::getGameObject("allpre", "vlabelgen");
  putUnder(*labelgen, parent);
  UIUntils::setLabelEffect(label(), style, size);
  label()->setText(text);
  return label();
}

// Adds the amount, to the right of the icon of its counter.
void FightXiaoGuo::addAmount(int action) {
  Label* amount = addLabel(agroot.get(), (delaytotal > 0 ? "+" : "") + std::to_string(delaytotal));
  amount->setPivot(Pivot::left);
  amount->node->setPosition({0, 0});
  paintnodeex = EffectIcons::still(labelgen.get(), "texiao.bin", action, otherkind);
  paintnodeex->node->setPosition({-25, 0});
  paintnodeex->node->setScale(0.8f);
}

Label* FightXiaoGuo::label() const { return labelgen->child<Label>("Label"); }
Widget* FightXiaoGuo::picture() const { return texgen->child<Widget>("tex"); }

// Fades the widget and the icon beside it. `gently`: the alpha that they lose in each frame at first, so that the
// player can read them. Returns true once they are invisible.
bool FightXiaoGuo::fade(Widget& widget, float gently) {
  constexpr float readable = 0.75f, quickly = 0.05f, least = 0.01f;
  const float left = widget.alpha() - (widget.alpha() > readable ? gently : quickly);
  widget.setAlpha(std::max(left, least));
  paintnodeex->setAlpha(toInt(widget.alpha() * 255));
  return left <= 0;
}

// Moves a node and then ends the effect. Runs on time even while the effect is hidden (under the upper floor or behind
// a screen), because events wait until an actor's effects have ended.
void FightXiaoGuo::endAfterMove(Node* moved, Vec2 from, Vec2 to, float seconds, float wait) {
  moved->setPosition(from);
  PositionTween* move = tween<PositionTween>(moved, seconds, Vec3(to));
  move->delay = wait;
  move->whileHidden = true;
  Sequence::on(this).wait(wait + seconds).call([this] { over = true; });
}

// Lets a number rise from `place`, or from above the effects of its kind that are still rising there. All rise equally
// fast, so numbers never overlap.
void FightXiaoGuo::riseClearOf(const List<Ptr<FightXiaoGuo>>& effects, Vec2 place, float seconds) {
  constexpr float wide = 110, high = 34, wait = 0.1f;
  std::vector<Vec2> others;
  for (const Ptr<FightXiaoGuo>& one : effects)
    if (one && one->bigkind == bigkind) others.push_back(one->node->position() + one->labelgen->position());
  std::ranges::stable_sort(others, {}, &Vec2::y);
  for (const Vec2 other : others)
    if (std::abs(other.x - place.x) < wide && std::abs(other.y - place.y) < high) place.y = other.y + high;
  node->setPosition(place);
  endAfterMove(labelgen.get(), {0, 0}, kLabelRise, seconds, wait);
}

// ---- skeleton animations

static std::array<FightXiaoGuo::SkillEffect, 42> skillEffects() {
  using enum FightXiaoGuo::SkillEffect::Place;
  constexpr float once = FightXiaoGuo::SkillEffect::onePlay, lasts = FightXiaoGuo::SkillEffect::lasting;
  // clang-format off
  return {{
      /* 14 */ {once, front},    {-1, under},       {once, overhead}, {once, behind},    {once, overhead}, {once, overhead},
      /* 20 */ {once, front},    {lasts, front},    {lasts, front},   {lasts, front},    {lasts, overhead}, {-1, front},
      /* 26 */ {once, overhead}, {once, front},     {once, under},    {once, front},     {once, overhead}, {-1.5f, under},
      /* 32 */ {once, under},    {once, front},     {once, behind},   {once, overhead},  {lasts, overhead}, {once, overhead},
      /* 38 */ {lasts, front},   {lasts, under},    {once, front},    {once, under},     {once, overhead}, {once, front},
      /* 44 */ {once, front},    {once, front},     {lasts, front},   {once, overhead},  {once, front},    {-1, overhead},
      /* 50 */ {once, overhead}, {once, front},     {once, front},    {once, front},     {once, under},    {lasts, under}}};
  // clang-format on
}
const std::array<FightXiaoGuo::SkillEffect, 42> FightXiaoGuo::newfxgproarray = skillEffects();

bool MapEffects::standsOverhead(int flourish) {
  const FightXiaoGuo::SkillEffect* row = skillEffect(flourish);
  return row && row->place == row->overhead;
}

void FightXiaoGuo::beginSkeleton() {
  node->setPosition({0, 0});
  fxgpaintnode = newPrefab<SkelEff>("vskeleff");
  fxgpaintnode->create(0, maplayer, agroot.get());
  fxgpaintnode->iinit(0, smallkind, otherkind, rolefrom);
}

void FightXiaoGuo::stepSkeleton() {
  fxgpaintnode->logic();
  const SkillEffect* row = skillEffect(smallkind);
  const float life = row ? row->life : SkillEffect::onePlay;
  if (life == SkillEffect::onePlay && fxgpaintnode->over) over = true;
  if (life >= 0) return;
  elapsed -= Clock::frameTime();
  if (elapsed < life) over = true;
}

// ---- numbers

void FightXiaoGuo::beginRisingLabel() {
  enum { plus, times };
  constexpr float seconds = 0.9f, wait = 0.1f;
  node->setPosition({0, 120});
  std::string text;
  if (smallkind == plus) text = "+" + std::to_string(otherkind);
  if (smallkind == times) text = "x" + std::to_string(otherkind);
  addLabel(agroot.get(), text);
  endAfterMove(labelgen.get(), {0, 0}, kLabelRise, seconds, wait);
  tween<AlphaTween>(label()->node.get(), seconds, 0.4f)->delay = wait;
}

void FightXiaoGuo::beginValueBubble() {
  const int value = otherkind;
  std::string text;
  if (value != 0) text = (value > 0 ? "+" : "") + std::to_string(value);
  addLabel(agroot.get(), text);
  paintnodeex = EffectIcons::still(labelgen.get(), "Icon_SecondBubble", smallkind, 0);
  paintnodeex->node->setPosition({-35, 0});
  riseClearOf(rolefrom->xglist, {value == 0 ? 45.f : 15.f, 140}, 1.7f);
}

void FightXiaoGuo::beginDishCount() {
  node->setPosition({15, 140});
  addLabel(agroot.get(), otherkind > 0 ? "x" + std::to_string(otherkind) : "");
  paintnodeex = EffectIcons::dish(labelgen.get(), smallkind);
  paintnodeex->node->setPosition({-40, 10});
}

void FightXiaoGuo::stepDishCount() {
  labelgen->setPosition(Vec2(labelgen->position()) + Vec2{0, 2});
  if (fade(*label(), kLabelFade)) over = true;
}

void FightXiaoGuo::beginRisingAmount() {
  startPosition = {0, 140};
  node->setPosition(startPosition);
  addAmount(smallkind);
}

// Rises and fades for one second.
void FightXiaoGuo::stepRisingAmount() {
  elapsed += Clock::frameTime();
  setAlpha(toInt(255 - 180 * elapsed));
  if (elapsed < 1)
    node->setPosition(startPosition + Vec2{0, 60 * elapsed});
  else
    over = true;
}

// ---- dishes

static constexpr float kHalfFlight = 14;  // frames of each half: up from the stove, then down onto the cabinet

void FightXiaoGuo::beginFlyingDish() {
  paintnode = EffectIcons::dish(agroot.get(), smallkind);
  startPosition = Vec2(rolefrom->node->position()) + tableTop;
  endPosition = Vec2(roleto->node->position()) + tableTop;
  node->setPosition(startPosition);
  elapsed = delayindex == 1 ? kHalfFlight : 0;
  SoundEventer::play("fly_dish");
}

void FightXiaoGuo::stepFlyingDish() {
  constexpr float jumpheight = 80, fading = 255.f / 5;
  const float share = ++elapsed / kHalfFlight;
  const bool rising = share < 1;
  setAlpha(toInt(255 - fading * (rising ? share : (share - 1) * 1.2f)));
  node->setPosition(rising ? startPosition + Vec2{0, jumpheight * share}
                           : endPosition + Vec2{0, jumpheight * (2 - share)});
  if (rolefrom && roleto) setdepth(std::max(rolefrom->dp, roleto->dp) + Step::sitter + 1);
  if (share >= 2) over = true;
}

static constexpr float kPlateRise = 60;

void FightXiaoGuo::beginLiftedPlate() {
  constexpr float seconds = 0.6f, wait = 0.1f;
  paintnode = EffectIcons::still(agroot.get(), "Obj_Dish.bin", 0, 0);
  const Vec2 table = Vec2(rolefrom->node->position()) + tableTop;
  node->setPosition(table);
  if (roleto)
    endAfterMove(node.get(), table, Vec2(roleto->node->position()) + tableTop, seconds, wait);
  else
    endAfterMove(paintnode->node.get(), {0, 0}, {0, kPlateRise}, seconds, wait);
}

void FightXiaoGuo::stepLiftedPlate() { setAlpha(toInt((1 - paintnode->node->position().y / kPlateRise) * 255)); }

void FightXiaoGuo::beginDishMove() {
  constexpr Vec2 top{0, 68};
  paintnode = EffectIcons::still(agroot.get(), "Obj_Dish.bin", smallkind, otherkind);
  node->setPosition(rolefrom->node->position());
  const Vec2 hand = agroot->toLocal(roleto->caipaintnode->node->worldPosition());
  if (bigkind == dishFromHand)
    endAfterMove(paintnode->node.get(), hand, top, 0.5f, 0.3f);
  else
    endAfterMove(paintnode->node.get(), top, hand, 0.7f, 1);
}

void FightXiaoGuo::beginDishPicture() {
  node->setPosition({0, 0});
  texgen = ResManager::getGameObject("allpre", "vtexgen");
  putUnder(*texgen, agroot.get());
  texgen->setScale(0.8f);
  paintnodeex = EffectIcons::dish(texgen.get(), smallkind);
  paintnodeex->node->setPosition({-35, 8});
  endAfterMove(texgen.get(), {0, 140}, {0, 240}, 1.5f, 0.01f);
}

// ---- afterimages of a waitress, who starts one again when it is over

void FightXiaoGuo::beginAfterimage() {
  if (!renpaintnode) {
    node->ensure<Panel>();
    renpaintnode = newPrefab<SPaintNode>("spaintnode");
    renpaintnode->create1(agroot.get());
  }
  const People& waitress = dynamic_cast<People&>(*rolefrom);
  renpaintnode->setLinkData(waitress.spaintnode.get());
  renpaintnode->logic(0);
  setdepth(waitress.dp - 1);
  renpaintnode->setdepth(0);
  node->setPosition(waitress.node->position());
  node->setScale(waitress.agroot->scale());
  alpha = 0.32f;
  over = false;
}

// When the waitress walks up the screen, she gets a lower depth than the places where she has been. The afterimages
// that she left there must still be drawn behind her.
void FightXiaoGuo::stepAfterimage() {
  constexpr float fading = 0.02f;
  if (over) return;
  setdepth(std::min(dp, rolefrom->dp - 1));
  alpha -= fading;
  over = alpha < fading / 2;
  renpaintnode->setAlpha(over ? 0 : toInt(alpha * 255));
}

}  // namespace game
