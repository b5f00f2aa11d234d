#include "ui/blocks/cells/progress.h"

#include <algorithm>
#include <cmath>

#include "engine/values/numbers.h"

namespace game {

// ---- what all bars share

void UIProgressBase::onCreate() {
  initForgWidth = spr_Forg->width();
  spr_Forg->setType(SpriteType::filled);
  spr_Forg->setWay(FillWay::horizontal);
  setValue(value);
}

void UIProgressBase::setValue(float newValue) {
  value = newValue;
  spr_Forg->setAmount(value);
}

int UIProgressBase::widthOf(float part) const { return toInt(std::clamp(part, 0.0f, 1.0f) * float(initForgWidth)); }
int UIProgressBase::getProgressPositionX(float progress) const {
  return toInt(float(initForgWidth) * progress + float(initForgWidth / -2));
}

// ---- the plain one

void UIProgressNormal::showText(const std::string& str) {
  if (label_Progress) label_Progress->setText(str);
}

void UIProgressNormal::showCount(int64_t count, int64_t whole, const std::string& caption) {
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
  const bool arrived = preShowProgress <= baseShowValue + 0.01f;
  baseShowValue = arrived ? preShowProgress : baseShowValue + 0.01f;
  setValue(baseShowValue);
  if (arrived) preShowProgress = -1;
}

// ---- the one with a glint

void UIProgress::onCreate() {
  if (spr_Star) {
    spr_Star->setType(SpriteType::filled);
    spr_Star->setWay(FillWay::horizontal);
    spr_Star->setInvert(true);
  }
  UIProgressBase::onCreate();
}

static float glintHeight(float value) {  // it grows out of the beginning and shrinks into the end
  const float height = value < 0.1f ? 10 * value : value > 0.9f ? (1 - value) * 5 + 0.5f : 1;
  return std::clamp(height, 0.0f, 1.0f);
}

void UIProgress::placeGlint(Sprite* glint, int filled) const {
  const Vec3 bar = spr_Forg->node->position();
  glint->node->setScale({1, glintHeight(value), 1});
  glint->node->setPosition({starOffset + bar.x - float(initForgWidth / 2) + float(filled), bar.y, bar.z});
}

void UIProgress::setValue(float newValue) {
  UIProgressBase::setValue(newValue);
  if (!spr_Star) return;
  spr_Star->node->setActive(value < 1);
  if (value >= 1) return;
  placeGlint(spr_Star.get(), widthOf(value));
  spr_Star->setAmount((starOffset + float(widthOf(value))) / float(std::max(spr_Star->width(), 1)));
}

void UIProgress::setValueBuff(float buff) {
  buffValue = buff;
  addA = 0;
  if (buff < value) {
    showGain(false);
    buffShowValue = 0;
  } else if (buffShowValue == 0) {
    buffShowValue = value;
  }
}

void UIProgress::showGain(bool shown) {
  const auto show = [](const Ptr<Sprite>& sprite, bool on) {
    if (sprite) sprite->node->setActive(on);
  };
  const bool beyond = shown && buffShowValue > 1;
  show(pre_WeighB, shown && !beyond);
  show(pre_WeightT, beyond);
  show(pre_Star, shown);
  show(spr_Forg, !beyond);
  show(spr_Star, !shown);
}

void UIProgress::onFrame() {
  if ((buffValue != 0 && buffValue < value) || !pre_WeighB || !pre_WeightT) return;
  const bool gains = buffShowValue > value;
  showGain(gains);
  if (gains) {
    const float part = buffShowValue - std::floor(buffShowValue);
    (buffShowValue > 1 ? pre_WeightT : pre_WeighB)->setAmount(part == 0 ? 1 : part);
    if (pre_Star) {
      placeGlint(pre_Star.get(), widthOf(part));
      const float width = float(std::max(pre_Star->width(), 1));
      pre_Star->setAmount((float(widthOf(part)) - starOffset - (starOffset + width / 2)) / width);
    }
  }
  if (buffValue == buffShowValue) return;
  addA = addA > 0.2f ? 0.2f : addA + 0.02f;
  buffShowValue =
      buffShowValue < buffValue ? std::min(buffShowValue + addA, buffValue) : std::max(buffShowValue - addA, buffValue);
}

}  // namespace game
