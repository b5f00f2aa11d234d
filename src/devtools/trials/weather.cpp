/*
 * Creates the rain or snow on the first step that finds none, so stepping after a release starts
 * afresh.
 */
#include "devtools/trials/weather.h"

namespace game {

void tianqitest::renderRain() {
  if (!rain_) initRain(0, 1);
  rain_->step();
}

void tianqitest::initSnow(int wind, int level) {
  snow_.emplace(wind, level, Specks::create(node.get(), "Textures/snow"));
}

void tianqitest::renderSnow() {
  if (!snow_) initSnow(5, 5);
  snow_->step();
}

}  // namespace game
