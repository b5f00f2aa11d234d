// xiaoguo, "effect": what shows for a moment over the map. Whoever has it in a list steps it, and destroys it once it
// is `over`.
#pragma once
#include "anim/skeleton/flourish.h"
#include "restaurant/actors/role.h"

namespace game {

class JumpTo;
class SkelEff;
class SPaintNode;
class Widget;
struct UserBean;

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
  // A value bubble's `smallkind`: what a girl gains or loses.
  struct Gain {
    enum Icon { cooking, speed, charm, favour, energy };
  };
  // A reward's `smallkind`.
  enum Counter { popularity = 0, experience = 1, coins = 4, fever = 5, friendship = 6, praise = 7 };

  // ---- fight_xiao_guo.cpp
  void create(int id, MapLayer* mapLayer, Node* target) override;
  // The three kinds, from, to, upstairs, its turn among several, the amount.
  void iinit(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, bool upstairs, int delayindex,
             int delaytotal);
  void logic();
  void setdepth(int depth) override;
  void setAlpha(int alpha) override;
  void setsmallkind(int subKind);
  static Vec2 xiuzheng(float x, float y) { return {x + y, (y - x) / 2}; }

  // ---- fight_xiao_guo_rewards.cpp
  static void credit(UserBean& player, int counter, int amount);  // and tells the server what it can't know
  // A reward carries along what is earned at the same place in the next moment; if there are many, anything alike.
  bool takesIn(int counter, const Role* from, int amount, bool isCrowded);
  void arrive();  // a reward that still flies is credited at once

  // The flourishes from this on belong to skills. The earlier ones end with their play, in front of their actor.
  struct SkillEffect {
    static constexpr float onePlay = 1, lasting = 0;
    enum Place { front, behind, overhead, under };
    float life;  // below 0: so many seconds
    Place place;
  };
  static constexpr int firstSkillEffect = Flourish::luckyBell;
  static const std::array<SkillEffect, 42> newfxgproarray;

  Ptr<Role> rolefrom, roleto;
  int delayindex = 0, delaytotal = 0;
  int64_t booked = 0;   // a reward: when the server answered that it is his
  int actiondelay = 0;  // frames until its turn
  float elapsed = 0;
  float alpha = 1;  // of an afterimage
  Vec2 startPosition, endPosition;
  Ptr<PaintNode> paintnode, paintnodeex;
  Ptr<SkelEff> fxgpaintnode;
  Ptr<SPaintNode> renpaintnode;
  Ptr<Node> labelgen, texgen;  // gen: root
  Ptr<JumpTo> jt;

 private:
  // ---- each kind begins, and most have a step
  void beginSkeleton();
  void stepSkeleton();
  void beginRisingLabel();
  void beginValueBubble();
  void beginFlyingDish();
  void stepFlyingDish();
  void beginLiftedPlate();
  void stepLiftedPlate();
  void beginDishMove();
  void beginDishPicture();
  void beginAfterimage();
  void stepAfterimage();
  void beginDishCount();
  void stepDishCount();
  void beginRisingAmount();
  void stepRisingAmount();
  void beginReward();
  void stepReward();
  void leaveForCounter();
  void land();
  void beginAmountLabel();
  void beginVisitReward();
  void stepVisitReward();
  void beginMaterial();
  void stepMaterial();

  // ---- what they are made of
  Label* addLabel(Node* parent, const std::string& text);
  void addAmount(int action);
  Label* label() const;
  Widget* picture() const;
  bool fade(Widget& widget, float gently);
  void endAfterMove(Node* moved, Vec2 from, Vec2 to, float seconds, float wait);
  void riseClearOf(const List<Ptr<FightXiaoGuo>>& effects, Vec2 place, float seconds);
  void popOut(Node* within, float height);
};

// On somebody, unless the same one is playing; it ends with its play, or lasts.
inline void showFlourish(Role& actor, int flourish) { actor.addxg2(FightXiaoGuo::skeleton, flourish, 0); }
inline void endFlourish(Role& actor, int flourish) { actor.delxg2(FightXiaoGuo::skeleton, flourish, 0); }

}  // namespace game
