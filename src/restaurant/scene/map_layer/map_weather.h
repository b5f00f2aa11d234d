// The weather and the nightfall over a restaurant. At home they follow the player's own place and time; on a visit the
// weather is that of the owner.
#pragma once
#include <array>
#include <vector>

#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/routine.h"

namespace game {

class MapLayer;
class Node;
struct Precipitation;

class MapWeather : public Part {
 public:
  enum Sky { clearSky = -1, rain, snow, autumnLeaves, blossoms };

  explicit MapWeather(MapLayer& map) : map(map) {}
  void begin();        // finds out the weather and shows it
  void tianheitest();  // tianhei, "nightfall": updates darkness and weather; called in every frame
  void removeWeather() { releaseRain(), releaseSnow(), releaseSakura(); }

  int weatherkind = clearSky, weatherlevel = 0, windlevel = 0;

  // The weather service's codes for light, medium and heavy rain, then for snow. `darkAlpha`: how dark it is at each
  // hour.
  static std::array<std::vector<int>, 6> weatherCode;
  static inline std::array<float, 24> darkAlpha = {.5f, .5f, .5f, .5f, .5f, .5f, .5f, .3f, .2f, .1f, 0,   0,
                                                   0,   0,   0,   0,   0,   0,   .1f, .2f, .3f, .5f, .5f, .5f};

  void rdmweather();  // for scripts

 private:
  Routine getweather();
  void initweather();
  void settianhei(float darkAlpha0);
  void initRain(int wind, int level);
  void renderRain();
  void releaseRain() { removePanels(); }
  void initSnow(int wind, int level);
  void renderSnow();
  void releaseSnow() { removePanels(); }
  void initSakura(int kind, int level);  // sakura: blossoms; leaves fly in the same way
  void drawSakura();
  void releaseSakura() { removePanels(); }
  Node* panel(Ptr<Node>& panel, int depth);
  void removePanels();  // all kinds of weather share them, so they can only be removed together

  MapLayer& map;
  Ptr<Node> xgtx1panel, xgtx0panel;  // in the air, and on the ground
  Ref<Precipitation> falling;        // drops, flakes and petals
};

}  // namespace game
