// Owns the restaurant that is shown and the main screen over it, and puts up another one when asked.
#pragma once
#include "engine/scene/routine.h"
#include "restaurant/scene/simple_game.h"

namespace game {

class BaseLoading;
class GameUIInteface;
class MapLayer;
class ScriptManager;
class VisitUIInteface;
struct UserBean;

class MapManager : public MuScene {
 public:
  // ---- map_manager.cpp: a new, empty layer for this player's restaurant, which a loading screen builds
  void initalllayer();      // the first one, by the way in which the scene was entered
  Routine initalllayer1();  // for scripts
  void reloadmap(const Ref<UserBean>& bean, byte loadType);
  Routine reloadmapyibu(Ref<UserBean> bean, byte loadType);
  void reloadmapyibuvisit(byte loadType);
  void backtohome();                       // for scripts
  void loadui(const Ref<UserBean>& bean);  // a new main screen, or a visitor's

  // ---- map_manager.cpp: its life
  void iinit() override { node->setActive(true); }
  void clear() override;
  void clearsm();
  void onCreate() override;
  void onHide() override;
  static Node* poolHolder();  // `poolgen`, which the first to ask makes

  static inline Ptr<Node> poolgen;         // keeps tiles and walls between two scenes
  static inline bool destroyover = false;  // the new layer is there
  static inline bool fromfamilyvisit = false;
  static inline Ref<UserBean> fromfamilyvisitbean;

  Ptr<MapLayer> map;
  Ptr<GameUIInteface> zdui;  // the main screen
  Ptr<VisitUIInteface> zdui2;
  Ptr<ScriptManager> sm;
  Ptr<Node> mload;  // `poolgen`
  Ptr<BaseLoading> loading;
  Ref<UserBean> bean;
  int mapindex = 0;

 private:
  void replaceMap(const Ref<UserBean>& owner, byte loadType);
  void removeMap();
};

// For a component of a feature, whose class the scene doesn't know. None does nothing.
void destroyNodeOf(const AnyPtr& component);

}  // namespace game
