/*
 * Draws bars by setting the fill amount of a sprite, and places glints, gains, stripes and marks
 * along it. UIProgressBase::onCreate() measures the full width on which the positions depend, then
 * applies the value through the virtual setValue(). Bars that move do so in onFrame(), by a step
 * per frame and not by elapsed time. Subclasses therefore prepare their glint before they call the
 * base's onCreate(), and use the width only after it.
 */
#include "ui/blocks/cells/progress.h"

#include <algorithm>
#include <cmath>

#include "defs/rows/shops.h"
#include "defs/rows/tasks.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "player/user_bean.h"

namespace game {

// ---- what all bars share

void UIProgressBase::onCreate() {
  initForgWidth = spr_Forg->width();
  spr_Forg->setType(SpriteType::filled);
  spr_Forg->setWay(FillWay::horizontal);
  // Applies a value that was set earlier, now that the width is known.
  setValue(value);
}

void UIProgressBase::setValue(float newValue) {
  value = newValue;
  spr_Forg->setAmount(value);
}

int UIProgressBase::widthOf(float part) const { return toInt(std::clamp(part, 0.0f, 1.0f) * float(initForgWidth)); }
int UIProgressBase::getProgressPositionX(float progress) const {
  // A bar 200 wide gives 50 - 100 = -50 for a progress of 0.25. The progress isn't clamped here.
  return toInt(float(initForgWidth) * progress + float(initForgWidth / -2));
}

// ---- the plain one

void UIProgressNormal::showText(const std::string& str) {
  if (label_Progress) label_Progress->setText(str);
}

void UIProgressNormal::showCount(int64_t count, int64_t whole, const std::string& caption) {
  // A whole of 0 gives an empty bar instead of a division by zero.
  setValue(whole > 0 ? float(count) / float(whole) : 0);
  showText(caption + std::to_string(count) + "/" + std::to_string(whole));
}

void UIProgressNormal::setPreShow(float preShowValue, float newValue) {
  preShowProgress = preShowValue;
  baseShowValue = newValue;
  setValue(newValue);
}

void UIProgressNormal::onFrame() {
  if (preShowProgress == -1) return;
  // Rises by 0.01 per frame, so from 0.2 to 0.5 in about 30 frames. A goal below the present value
  // is reached at once.
  const bool arrived = preShowProgress <= baseShowValue + 0.01f;
  baseShowValue = arrived ? preShowProgress : baseShowValue + 0.01f;
  setValue(baseShowValue);
  if (arrived) preShowProgress = -1;
}

// ---- the glint

// The glint grows at the beginning of the bar and shrinks at its end.
float UIProgressGlinting::glintHeight() const {
  // Both slopes meet the full height of 1 at their limits: 0.05 gives 0.5, 0.95 gives 0.75, and a
  // full bar still gives 0.5.
  if (value < 0.1f) return 10 * value;
  return value > 0.9f ? (1 - value) * 5 + 0.5f : 1;
}

void UIProgressGlinting::placeGlint(Sprite* glint, int filled, float height) const {
  const Vec3 bar = spr_Forg->node->position();
  glint->node->setScale({1, height, 1});
  // The bar's position is its middle, so half the width is taken off to count from the left end.
  glint->node->setPosition({starOffset + bar.x - float(initForgWidth / 2) + float(filled), bar.y, bar.z});
}

// ---- the bar with a gain

void UIProgress::onCreate() {
  if (spr_Star) {
    spr_Star->setType(SpriteType::filled);
    spr_Star->setWay(FillWay::horizontal);
    spr_Star->setFlip(Flip::none);
    spr_Star->setInvert(true);
  }
  // Has to come last, because it calls setValue(), which already fills the glint.
  UIProgressBase::onCreate();
}

void UIProgress::setValue(float newValue) {
  UIProgressBase::setValue(newValue);
  if (!spr_Star) return;
  spr_Star->node->setActive(value < 1);
  if (value >= 1) return;
  placeGlint(spr_Star.get(), widthOf(value), std::clamp(glintHeight(), 0.0f, 1.0f));
  // Near the left end only a part of the glint is drawn: 10 filled units and a glint 40 wide give
  // 0.25 if the offset is 0.
  spr_Star->setAmount((starOffset + float(widthOf(value))) / float(std::max(spr_Star->width(), 1)));
}

void UIProgress::setValueBuff(float buff) {
  buffValue = buff;
  addA = 0;
  if (buff < value) {
    showGain(false);
    // 0 means that no gain is being shown. The next one then starts at the bar's value, while a
    // running one goes on from where it is.
    buffShowValue = 0;
  } else if (buffShowValue == 0) {
    buffShowValue = value;
  }
}

void UIProgress::showGain(bool shown) {
  const auto show = [](const Ptr<Sprite>& sprite, bool on) {
    if (sprite) sprite->node->setActive(on);
  };
  // Beyond the end, the second gain sprite replaces both the filling and the first gain sprite.
  const bool beyond = shown && buffShowValue > 1;
  show(pre_WeighB, shown && !beyond);
  show(pre_WeightT, beyond);
  show(pre_Star, shown);
  show(spr_Forg, !beyond);
  show(spr_Star, !shown);
}

void UIProgress::showGainSoFar() {
  // Only the part within the present bar is drawn: 2.3 gives 0.3. A whole number such as 2 is
  // drawn as a full bar, not as an empty one.
  const float part = buffShowValue - std::floor(buffShowValue);
  (buffShowValue > 1 ? pre_WeightT : pre_WeighB)->setAmount(part == 0 ? 1 : part);
  if (!pre_Star) return;
  placeGlint(pre_Star.get(), widthOf(part), std::clamp(glintHeight(), 0.0f, 1.0f));
  const float width = float(std::max(pre_Star->width(), 1));
  pre_Star->setAmount((float(widthOf(part)) - starOffset - (starOffset + width / 2)) / width);
}

void UIProgress::onFrame() {
  // A goal of 0 passes this test, so that the sprites of the gain are kept hidden below.
  if ((buffValue != 0 && buffValue < value) || !pre_WeighB || !pre_WeightT) return;
  const bool gains = buffShowValue > value;
  showGain(gains);
  if (gains) showGainSoFar();
  if (buffValue == buffShowValue) return;
  // The step grows by 0.02 per frame up to about 0.2. The limits below make the count land exactly
  // on the goal, which the comparison above relies on.
  addA = addA > 0.2f ? 0.2f : addA + 0.02f;
  buffShowValue =
      buffShowValue < buffValue ? std::min(buffShowValue + addA, buffValue) : std::max(buffShowValue - addA, buffValue);
}

// ---- the bar in a clip window

void UIProgressPanel::onCreate() {
  if (const Panel* outer = Panel::of(node.get())) {
    const int depth = outer->depth();
    // The clip window is drawn above the panel round it, and the other panels above the window.
    for (Panel* inner : node->all<Panel>(true)) inner->setDepth(depth + (inner == panel.get() ? 1 : 2));
  }
  UIProgressBase::onCreate();
  if (!panel) return;
  panel->setClipping(true);
  panel->setBaseRegion({0, 0, float(initForgWidth), panel->baseRegion().w});
}

void UIProgressPanel::setValue(float newValue) {
  UIProgressBase::setValue(newValue);
  // Unlike in UIProgress, the glint isn't hidden at 1, where its height is 0.5.
  if (spr_Star) placeGlint(spr_Star.get(), widthOf(value), glintHeight());
}

// ---- moving stripes

void ProgressMove::onCreate() {
  panel = node->get<Panel>();
  panelSizeWidth = panel->viewSize().x;
  uiProgress = node->nearest<UIProgress>();
}

void ProgressMove::onStart() {
  curPosX = 0;
  width = obj.first()->get<Widget>()->width();
  placeTiles();
}

void ProgressMove::placeTiles() {
  // With tiles 300 wide and curPosX at 30 they lie at 30 and -270, so the second one follows
  // without a gap.
  for (int i = 0; i < obj.size(); ++i) obj[i]->setPosition({float(curPosX - i * width), 0});
}

void ProgressMove::onFrame() {
  constexpr int speed = 3;
  if (!uiProgress) return;
  const float value = uiProgress->getValue();
  for (const Ptr<Node>& tile : obj) tile->setActive(value > 0);
  if (value <= 0) return;
  placeTiles();
  if (value >= moveStartValue) curPosX += speed;
  // Subtracting keeps the remainder, so the stripes don't jump: 301 becomes 1.
  if (curPosX >= width) curPosX -= width;
  const float filled = value * float(uiProgress->getProgressWidth());
  panel->setBaseRegion({0, 0, filled, panel->viewSize().y});
  // Keeps the left edge in place. If 50 of 200 are filled, the window's middle moves by -75, so it
  // reaches from -100 to -50.
  panel->setClipOffset({(filled - panelSizeWidth) / 2, 0});
}

// ---- the bar of an exploration area

void UIProgressBuff::setMapInfo(int area) {
  buffType = 0;
  mapId = area;
}

void UIProgressBuff::setValueBuff(int from, int to) {
  // If the count already lies in the new range, it goes on from there: at 250, a range from 100 to
  // 500 doesn't send it back to 100.
  const bool goesOn = from < to && to != 0 && from < curExp && to >= curExp;
  if (!goesOn) curExp = from;
  goalExp = to;
  if (from >= to) showFillings(/*gain=*/false, /*laterLevel=*/false);
}

int UIProgressBuff::getExploreBuffLv(int area, int realExp) const {
  // Before the count has begun curExp is 0, and the real experience decides.
  return UserBean::getExploreMapLevelFromExp(area, curExp >= 1 ? curExp : realExp);
}

void UIProgressBuff::showFillings(bool gain, bool laterLevel) {
  spr_Forg->node->setActive(!laterLevel);
  pre_WeighB->node->setActive(gain && !laterLevel);
  pre_WeightT->node->setActive(laterLevel);
}

// A tenth of the experience that is left, but no more than a tenth of a level.
int UIProgressBuff::nextStep() const {
  const int level = UserBean::getExploreMapLevelFromExp(mapId, curExp);
  // With 500 for the level and 2000 left the step is 50, with 30 left it is 3. The minimum of 1
  // lets the count finish, and it can't pass the goal.
  return std::max(std::min(Explore_AreaLv::datas[level]->AreaEXP[mapId], goalExp - curExp) / 10, 1);
}

void UIProgressBuff::countUp() {
  curExp += nextStep();
  const bool laterLevel =
      UserBean::own()->getExploreMapLevel(mapId) < UserBean::getExploreMapLevelFromExp(mapId, curExp);
  showFillings(true, laterLevel);
  (laterLevel ? pre_WeightT : pre_WeighB)->setAmount(float(UserBean::getExploreMapPercent(mapId, curExp)) / 100);
}

void UIProgressBuff::onFrame() {
  if (curExp < goalExp) {
    if (buffType != 0) return showFillings(/*gain=*/false, /*laterLevel=*/false);
    countUp();
  }
  const Array<int> inLevel = UserBean::getExploreMapExp_Numerator(mapId, curExp);
  showText(std::to_string(inLevel[0]) + "/" + std::to_string(inLevel[1]));
}

// ---- the bar of a feeding box

void PercentDianGroup::setdata(const Ref<CatBoxDefBean>& row, int fishCount) {
  const std::vector<std::string> marks = split(row->FishNumber, "|");
  // The last mark stands for the full bar. With "5|10|20|30|50" and a width of 200, the second dot
  // is placed at 200 * 10 / 50 = 40. There must be at least as many marks as dots, or at() throws.
  const int full = parseInt(marks.back());
  if (full <= 0) return progress->setValue(0);
  const int width = node->get<Widget>()->width();
  for (int i = 0; i < dians.size(); ++i)
    dians[i]->setPosition({float(width * parseInt(marks.at(size_t(i))) / full), 0});
  dians.first()->setActive(false);
  progress->setValue(float(fishCount) / float(full));
}

}  // namespace game
