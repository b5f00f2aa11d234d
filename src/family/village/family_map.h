// The family's village: its ground, ten buildings with their titles, and what moves there. One finger pans, two zoom.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "anim/ui_dov_player.h"
#include "engine/text/label.h"

namespace game {

struct TipPoolDat;

// The name over a building.
class Family_MapTitle : public Component {
 public:
  static constexpr int kNoLevel = -2;  // for a building without levels

  void setBuildLink(Node* building) { obj_Link = building; }
  // `offx` and `y` count from the middle of the building's touch area.
  void setInfo(int type, int lv, const std::string& name, int y, int offx);

  Ptr<Sprite> sprite_Bg;
  Ptr<Label> label_Title;
  Ptr<Node> obj_Lock;
  Ptr<Node> obj_Link;
  int buildType = 0;
};

class Family_Map : public Component {
 public:
  enum Slot { hall, bank, shop, store, kitchen, wishPool, builders, contest, portal, houses, slots };

  // ---- family_map.cpp: the buildings
  static void resetBuildPlayer0();  // does nothing if the player isn't in the village
  void resetBuildPlayer();
  void showBuildTip(int buildType);  // called after a tap on a building that isn't built yet

  // ---- family_map_view.cpp: fingers
  void initScaleValue();
  void correctScaleRect();  // limits zoom and position, so that the map fills the screen
  void rePaintScale();

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  int SCREEN_WIDTH = 2048, SCREEN_HEIGHT = 1152;  // size of the map
  List<Ptr<UIDovPlayer>> mapPlayer;               // sky, two belts of clouds, ground, foreground
  List<Ptr<UIDovPlayer>> mapBuild;                // index: slot; the same for `mapTitle`
  List<Ptr<Family_MapTitle>> mapTitle;
  Ptr<Node> buildTitle;  // template of the titles
  List<Ptr<APaintNodeSkel>> skel_RainBow;
  Ptr<APaintNodeSkel> buildSkel;  // the builders at work
  Ref<TipPoolDat> tipAddSPeed;    // the question whether to finish their work at once
  // If not -1, this type is shown as being built, whatever the family's record says.
  int ugradTypeFFFF = -1;

  // Position and zoom that the fingers have set, and (with "end") those that are shown, which follow smoothly.
  Vec2 offsetVector, endOffsetVector;
  float scale = 1, endScale = 1;
  Vec2 scaleRange{0.95f, 1.4f};

 private:
  void addLayers();
  void addBuildings();
  void prepareTutorial();
  void showConstruction(int buildType);
  void fitTouchAreas();
  void tapBuilding(int slot);
  void offerToFinish();
  void pressBuilding(Node* building, bool down);

  // ---- family_map_life.cpp
  void addEffects();
  APaintNodeSkel* addEffect(Node* parent, Vec2 place, int depth, int action);
  void alternateSheepActions(APaintNodeSkel* sheep);
  void stepEffects();

  // ---- family_map_view.cpp
  void press(Node* pressed, bool down);
  void drag(Node* dragged, Vec2 way);
  void zoomByKeys();
  void followFingers();
  Vec2 keptInside(Vec2 offset) const;

  int fingersDown_ = 0;
  Vec2 pressOffset_, pressPoint_;
  float pressScale_ = 1, pressDistance_ = 0;
};

}  // namespace game
