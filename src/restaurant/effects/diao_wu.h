// diao wu, "dropped thing": a reward that pops out of somebody and lies on the floor until the player taps it, or for
// some seconds. The server has already given it; this only shows it.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class JumpTo;
struct X11405Response;

class DiaoWu : public Role {
 public:
  enum Kind { collectible = 1, gift = 5 };  // values of `bigkind`
  enum Stage { poppingOut, lying, floating };

  // ---- diao_wu.cpp
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int kind, int subKind, int otherKind, Ptr<Role> from);
  void logic();
  void piao(int state);  // piao, "float": the drop rises and fades away
  // Removes all drops at once, when nobody would see them float away (e.g. the player goes upstairs). Banners tell the
  // player what they were, and also show the presents that were about to pop out.
  static void removeAllDrops(MapLayer& map);

  Ptr<Role> rolefrom;
  Ptr<PaintNode> paintnode;
  Ptr<Node> guang;
  Ptr<JumpTo> jt;
  Ref<X11405Response> response;

 private:
  bool showCollectible();
  bool showGift();
  void announceGift() const;
};

}  // namespace game
