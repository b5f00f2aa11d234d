// Panning and zooming the village.
#include "api/story.h"
#include "engine/core/log.h"
#include "engine/touch/input.h"
#include "engine/values/numbers.h"
#include "family/village/family_map.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

void Family_Map::onStart() {
  constexpr float skyScale = 1.2f;
  initScaleValue();
  const float wider = AdaptiveScreen::isFixHeight() ? float(AdaptiveUI::UIScreenWidth) / 1600 : 1;
  const float taller = AdaptiveScreen::isFixWidth() ? float(AdaptiveUI::UIScreenHeight) / 900 : 1;
  mapPlayer[0]->node->setScale({wider * skyScale, taller * skyScale, 1});
  if (Story::isFamilyLessonDue()) scale = 1;
}

void Family_Map::initScaleValue() {
  offsetVector = endOffsetVector = {};
  const int width = AdaptiveUI::UIScreenWidth, height = AdaptiveUI::UIScreenHeight;
  if (AdaptiveScreen::isFixHeight()) SCREEN_WIDTH = SCREEN_HEIGHT * width / height;
  if (AdaptiveScreen::isFixWidth()) SCREEN_HEIGHT = SCREEN_WIDTH * height / width;
  scale = scaleRange.x = 0.95f;
  Log::write(Log::normal, "最低缩小值为===" + general(scale));
  rePaintScale();
}

// ---- the position and zoom that the fingers set

static bool isPinching() { return Input::fingers().size() >= 2; }
static float pinchWidth() { return (Input::fingers()[0].position - Input::fingers()[1].position).length(); }

void Family_Map::press(Node*, bool down) {
  if (Story::isFamilyLessonDue()) return;
  if (!down) {
    if (!isPinching()) fingersDown_ = 0;
    return;
  }
  fingersDown_ = isPinching() ? 2 : 1;
  pressOffset_ = offsetVector;
  pressScale_ = scale;
  pressPoint_ = Input::pointer();
  if (isPinching()) pressDistance_ = pinchWidth();
}

void Family_Map::drag(Node*, Vec2) {
  constexpr float pixelsToDouble = 500, resistance = 10;
  if (Story::isFamilyLessonDue()) return;
  // Only the finger's movement is divided by the zoom. Otherwise a zoomed map would jump at every touch.
  if (fingersDown_ == 1) offsetVector = pressOffset_ + (Input::pointer() - pressPoint_) * (1 / endScale);
  if (fingersDown_ != 2 || !isPinching()) return;
  scale = pressScale_ + (pinchWidth() - pressDistance_) / pixelsToDouble;
  if (scale > scaleRange.y) scale = scaleRange.y + (scale - scaleRange.y) / resistance;
}

void Family_Map::zoomByKeys() {
  constexpr float step = 0.05f;
  if (Input::devKeyHeld('w'))
    scale += step;
  else if (Input::devKeyHeld('s'))
    scale -= step;
}

// ---- the position and zoom that are shown

void Family_Map::followFingers() {
  const float share = scale > scaleRange.y ? std::clamp(scale - scaleRange.y, 0.07f, 1.0f) : 0.15f;
  endScale += (scale - endScale) * share;
  endOffsetVector = endOffsetVector + (offsetVector - endOffsetVector) * 0.3f;
}

Vec2 Family_Map::keptInside(Vec2 offset) const {
  const auto kept = [this](float place, int map, int screen) {
    const float spare = std::max(scale * float(map / 2) - float(screen / 2), 0.0f);
    return std::clamp(place, -spare, spare);
  };
  return {kept(offset.x, SCREEN_WIDTH, AdaptiveUI::UIScreenWidth),
          kept(offset.y, SCREEN_HEIGHT, AdaptiveUI::UIScreenHeight)};
}

void Family_Map::correctScaleRect() {
  scale = std::clamp(scale, scaleRange.x, scaleRange.y);
  offsetVector = keptInside(offsetVector);
}

void Family_Map::rePaintScale() {
  endOffsetVector = keptInside(endOffsetVector);
  endScale = std::max(endScale, scaleRange.x);
  node->setPosition(endOffsetVector);
  node->setScale({endScale, endScale, 1});
}

}  // namespace game
