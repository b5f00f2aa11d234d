// diao wu, "dropped thing": it lies on the floor until it is tapped. It only shows what the server has given already.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class JumpTo;
struct X11405Response;

class DiaoWu : public Role {
 public:
  enum Kind { collectible = 1, gift = 5 };  // `bigkind`
  enum Stage { poppingOut, lying, floating };

  // ---- diao_wu.cpp
  void create(int id, MapLayer* mapLayer, Node* target) override;
  void iinit(int kind, int subKind, int otherKind, Ptr<Role> from);
  void logic();
  void piao(int state);  // "floats" away
  // All at once, where nobody will see them float: banners tell him, also of presents that were about to be shown.
  static void sweepUp(MapLayer& map);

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
