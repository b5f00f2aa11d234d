// Owns the restaurant that is shown and the main screen over it, and replaces them when another restaurant is to be
// shown.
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
  // ---- map_manager.cpp: creating a new, empty layer for a player's restaurant. A loading screen builds it
  void initalllayer();      // the first one; which one depends on where the player comes from
  Routine initalllayer1();  // for scripts
  void reloadmap(const Ref<UserBean>& bean, byte loadType);
  Routine reloadmapyibu(Ref<UserBean> bean, byte loadType);
  void reloadmapyibuvisit(byte loadType);
  void backtohome();                       // for scripts
  void loadui(const Ref<UserBean>& bean);  // creates the main screen, or that for visitors

  // ---- map_manager.cpp: creation and destruction
  void iinit() override { node->setActive(true); }
  void clear() override;
  void clearsm();
  void onCreate() override;
  void onHide() override;
  static Node* poolHolder();  // returns `poolgen`; the first call creates it

  static inline Ptr<Node> poolgen;         // keeps tiles and walls between two scenes
  static inline bool destroyover = false;  // whether the next restaurant's layer has been created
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

// Destroys the node of a component whose class isn't known here. Does nothing for null.
void destroyNodeOf(const AnyPtr& component);

}  // namespace game
