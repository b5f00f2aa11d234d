// Owns the restaurant that is shown and the main screen over it, and puts up another one when asked.
#pragma once
#include "restaurant/scene/simple_game.h"

namespace game {

class MapLayer;
struct UserBean;

class MapManager : public MuScene {
 public:
  // A new, empty layer for this player's restaurant.
  void reloadmap(const Ref<UserBean>& bean);

  void iinit() override { node->setActive(true); }

  void onCreate() override;
  void onDestroy() override;

  Ptr<MapLayer> map;

 private:
  void removeMap();
};

}  // namespace game
