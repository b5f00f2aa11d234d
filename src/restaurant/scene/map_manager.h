// Owns the restaurant that is shown and the main screen over it, and puts up another one when asked.
#pragma once
#include "restaurant/scene/simple_game.h"

namespace game {

class GameUIInteface;
class MapLayer;
struct UserBean;

class MapManager : public MuScene {
 public:
  // A new, empty layer for this player's restaurant, and the loading screen that leads it through its build.
  void reloadmap(const Ref<UserBean>& bean, int loadType);
  void loadui();  // a new main screen

  void iinit() override { node->setActive(true); }

  void onCreate() override;
  void onDestroy() override;

  Ptr<MapLayer> map;
  Ptr<GameUIInteface> zdui;  // the main screen

 private:
  void removeMap();
};

}  // namespace game
