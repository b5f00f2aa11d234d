// The order in which everything on the map is drawn (paixu, "sorting"), and in which a tap finds it. Inside the house
// every cell has a rank, which is computed when furniture has moved, and an actor's depth follows from the rank of its
// cell. The few actors outside are sorted in every frame.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

class JiaJu;
class MapLayer;
class Node;
class Role;
struct Rolepx;

class MapOrder : public Part {
 public:
  explicit MapOrder(MapLayer& map) : map(map) {}

  void paixu();  // gives each actor its layer and its depth; called in every frame
  // yu, "beforehand": ranks the cells; called whenever furniture has moved. `flag`: also calls `banban`.
  void yupaixu(bool flag);

  void paixu1();  // fills the lists of what a tap can hit, from back to front; called before a tap is handled
  List<Ptr<Role>> backwallbackpaintlist1, insidepaintlist1, outsidepaintlist1, upinsidepaintlist1;
  // These stay empty unless a script fills them.
  List<Ptr<Role>> backwallpaintlist1, outsidejjpaintlist1, upbackwallpaintlist1;

  static void sortWalls(const List<Ptr<JiaJu>>& walls, int firstDepth);
  // Return the index at which an actor belongs in a list: `inserttotemp` sorts from front to back, `inserttotempy` by
  // the far edge.
  static int inserttotemp(const List<Ptr<Role>>& templist, const Role& actor);
  static int inserttotemp(const List<Ref<Rolepx>>& templist, const Rolepx& square);
  static int inserttotempy(const List<Ptr<Role>>& templist, const Role& actor);
  static int inserttotempy(const List<Ref<Rolepx>>& templist, const Rolepx& square);

 private:
  static int inserttotemp1(const List<Ptr<Role>>& templist, const Role& actor);
  static int inserttotemp1up(const List<Ptr<Role>>& templist, const Role& actor);
  void banban();  // divides the furniture into panels, so that people can be drawn between them
  void addPanels(bool upflag);

  MapLayer& map;
  List<Ptr<Node>> banbanpanellist;
};

}  // namespace game
