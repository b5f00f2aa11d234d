// What a press on the map begins, and what is selected.
#include "api/main_screen.h"
#include "engine/touch/input.h"
#include "restaurant/grid/pmap.h"
#include "restaurant/scene/map_layer.h"

namespace game {

std::vector<Vec2> MapLayer::fingersOnScreen() {
  std::vector<Vec2> pixels;
  for (const Finger& finger : Input::fingers())
    if (finger.phase != Finger::ended) pixels.push_back(finger.position);
  return pixels;
}

// The finger that is left over from a pinch moves nothing: nobody lifts two at once.
void MapLayer::onPress(Node*, bool pressed) {
  if (!initover) return;
  const std::vector<Vec2> fingers = fingersOnScreen();
  dragflag = pressed && fingers.size() == 1;
  if (dragflag) holdMap(fingers[0]);
  if (fingers.empty()) MainScreen::doShowNormal();
  if (fingers.size() < 2) return;
  oldPosition1 = fingers[0];
  oldPosition2 = fingers[1];
  startScale = PMap::mapscale;
}

}  // namespace game
