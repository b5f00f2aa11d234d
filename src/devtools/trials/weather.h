// The restaurant's rain and snow on a bare panel, from its node upwards and to the right. tianqi: weather.
#pragma once
#include "restaurant/effects/precipitation.h"

namespace game {

class tianqitest : public Component {
 public:
  void initRain(int wind, int level) { rain_.emplace(wind, level, node.get(), node.get()); }
  void renderRain();
  void releaseRain() { rain_.reset(); }

  void initSnow(int wind, int level);
  void renderSnow();
  void releaseSnow() { snow_.reset(); }

  void onStart() override { node->get<Panel>()->tianqiflag = true; }
  void onFrame() override { renderRain(); }

 private:
  std::optional<Rainfall> rain_;
  std::optional<Snowfall> snow_;
};

}  // namespace game
