// What stands around the house: its sign, the fish box, the mage, the portal to the fights, the mystery visitor, the
// parked vehicles, and what people walk behind.
#pragma once
#include <array>

#include "engine/core/core.h"
#include "engine/core/part.h"
#include "engine/scene/values.h"

namespace game {

class APaintNodeSkel;
class Che;
class JiaJu;
class MapLayer;
class PaintNode;
class People;
class Picture;
class SPaintNode;

class MapScenery : public Part {
 public:
  // What a tap opens at these places of the town, as an index in `otherrect`.
  enum Spot { limitShop, materialShop, takeOutOffice, potionShop, mage, familyClub, mysteryVisitor, portal };
  static inline std::array<Rect, 8> otherrect = {{{1625, 1732, 126, 155},
                                                  {2070, 1939, 126, 155},
                                                  {3150, 1870, 126, 155},
                                                  {3731, 1596, 126, 155},
                                                  {3527, 1403, 150, 230},
                                                  {1726, 552, 244, 298},
                                                  {2858, 714, 150, 230},
                                                  {237, 1105, 150, 230}}};

  explicit MapScenery(MapLayer& map) : map(map) {}
  void addScenery();
  void addche();          // che: the parked vehicles
  void shenmirenlogic();  // moves the figures and the fish box; called in every frame
  void chelogic();        // moves the vehicles; called in every tick
  void unload();          // releases the pictures that no other scene uses

  void refreshzhaopai();    // zhaopai: the sign over the door
  void setfishbox(int id);  // -1 hides it
  void setfashivisible(bool shown);
  void setshenmirenvisible(bool shown);
  void hideVisitorsCall();  // hides the bubble with which the mystery visitor calls the player
  void resetche();          // shows the vehicles that the owner has now

  Ptr<JiaJu> fishbox;
  Ptr<SPaintNode> fashirenpaintnode;  // fashi: the mage
  Ptr<People> shenmiren;              // the mystery visitor
  std::array<Ptr<Che>, 4> chearray;   // the parked vehicles
  // top ceng: what people walk behind; deng: lamps; paizi, renwupai: boards
  Ptr<PaintNode> maptopceng, maptopcenghei, maptopcengdeng, maptopcengpaizi, maptopcengrenwupai;

 private:
  void addSign();
  void addTopLayers();
  void addFishBox();
  void addMage();
  void addPortal();
  void addVisitor();
  void stepFishBox();
  void stepVisitor();
  void setcuansongmenvisible(bool shown);
  bool hasTownFigures() const;
  bool mayFeedFish() const;
  bool leadsToFights() const;

  MapLayer& map;
  Ptr<Picture> zhaopai;
  Ptr<APaintNodeSkel> chuansongmen;  // the portal
};

}  // namespace game
