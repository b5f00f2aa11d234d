// xiaoguo, "effect": what shows for a moment over the map. Whoever has it in a list steps it, and destroys it once it
// is `over`.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class JumpTo;
class SkelEff;
class SPaintNode;

class FightXiaoGuo : public Role {
 public:
  enum Kind {  // `bigkind`
    skeleton = 0,
    risingLabel = 1,
    valueBubble = 2,
    flyingDish = 4,
    reward = 5,  // flies to its counter, and is credited there
    visitReward = 6,
    material = 7,
    amountLabel = 8,
    liftedPlate = 9,
    dishFromHand = 10,
    dishToHand = 11,
    dishPicture = 12,
    afterimage = 13,
    dishCount = 14,
    risingAmount = 18
  };
  // A reward's `smallkind`.
  enum Counter { popularity = 0, experience = 1, coins = 4, fever = 5, friendship = 6, praise = 7 };

  // ---- fight_xiao_guo.cpp
  void create(int id, MapLayer* mapLayer, Node* target) override;
  // The three kinds, from, to, upstairs, its turn among several, the amount.
  void iinit(int k, int sk, int ok, Ptr<Role> rfrom, Ptr<Role> rto, bool uf, int delayindex, int delaytotal);
  void logic();
  void setdepth(int v) override;
  void setAlpha(int v) override;
  void setsmallkind(int v);
  static Vec2 xiuzheng(float x, float y) { return {x + y, (y - x) / 2}; }

  Ptr<Role> rolefrom, roleto;
  int delayindex = 0, delaytotal = 0;
  Ptr<PaintNode> paintnode, paintnodeex;
  Ptr<SkelEff> fxgpaintnode;
  Ptr<SPaintNode> renpaintnode;
  Ptr<Node> labelgen, texgen;  // gen: root
  Ptr<JumpTo> jt;
};

}  // namespace game
