// xiaoguo, "effect": something that is shown over the map for a short time. Whoever has it in a list calls `logic` in
// every frame, and destroys it once it is `over`.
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
  enum Kind {  // values of `bigkind`
    skeleton = 0,
    risingLabel = 1,
    valueBubble = 2,
    flyingDish = 4,
    reward = 5,  // flies to a counter of the main screen, and is credited when it lands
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
  // The `smallkind` of a value bubble: what a girl gains or loses.
  struct Gain {
    enum Icon { cooking, speed, charm, favour, energy };
  };
  // The `smallkind` of a reward: the counter that it belongs to.
  enum Counter { popularity = 0, experience = 1, coins = 4, fever = 5, friendship = 6, praise = 7 };

  // ---- fight_xiao_guo.cpp
  void create(int id, MapLayer* mapLayer, Node* target) override;
  // `delayindex`: the effect's index among several that start together. `delaytotal`: the amount that it shows.
  void iinit(int kind, int subKind, int otherKind, Ptr<Role> from, Ptr<Role> to, bool upstairs, int delayindex,
             int delaytotal);
  void logic();
  void setdepth(int depth) override;
  void setAlpha(int alpha) override;
  void setsmallkind(int subKind);
  static Vec2 xiuzheng(float x, float y) { return {x + y, (y - x) / 2}; }

  // ---- fight_xiao_guo_rewards.cpp
  // Adds the amount to the player's record. Also reports it to the server if the server can't know of it.
  static void credit(UserBean& player, int counter, int amount);
  // Adds the amount to this reward, if it is for the same counter and has just popped out of the same actor, or if
  // there are many rewards (`isCrowded`). Returns whether it did.
  bool tryToMerge(int counter, const Role* from, int amount, bool isCrowded);
  void arrive();  // credits a reward at once if it is still flying

  // How the effect of a skill is shown. Flourishes from `firstSkillEffect` on belong to skills; the earlier ones play
  // once, in front of their actor.
  struct SkillEffect {
    static constexpr float onePlay = 1, lasting = 0;
    enum Place { front, behind, overhead, under };
    float life;  // one of the constants above; below 0: a duration in seconds, negated
    Place place;
  };
  static constexpr int firstSkillEffect = Flourish::luckyBell;
  static const std::array<SkillEffect, 42> newfxgproarray;

  Ptr<Role> rolefrom, roleto;
  int delayindex = 0, delaytotal = 0;
  int64_t booked = 0;   // for a reward: when the server booked it, in epoch ms
  int actiondelay = 0;  // frames until the effect starts
  float elapsed = 0;
  float alpha = 1;  // alpha of an afterimage
  Vec2 startPosition, endPosition;
  Ptr<PaintNode> paintnode, paintnodeex;
  Ptr<SkelEff> fxgpaintnode;
  Ptr<SPaintNode> renpaintnode;
  Ptr<Node> labelgen, texgen;  // gen: root
  Ptr<JumpTo> jt;

 private:
  // ---- how each kind begins, and what most kinds do in each frame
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

  // ---- labels and pictures, and how they move
  Label* addLabel(Node* parent, const std::string& text);
  void addAmount(int action);
  Label* label() const;
  Widget* picture() const;
  bool fade(Widget& widget, float gently);
  void endAfterMove(Node* moved, Vec2 from, Vec2 to, float seconds, float wait);
  void riseClearOf(const List<Ptr<FightXiaoGuo>>& effects, Vec2 place, float seconds);
  void popOut(Node* within, float height);
};

// Shows a flourish on an actor, unless the same one is already playing. Some end by themselves; others last until
// `endFlourish`.
inline void showFlourish(Role& actor, int flourish) { actor.addxg2(FightXiaoGuo::skeleton, flourish, 0); }
inline void endFlourish(Role& actor, int flourish) { actor.delxg2(FightXiaoGuo::skeleton, flourish, 0); }

}  // namespace game
