// dan: a bullet, or anything else that a skill sends out. It moves and ends by itself; `FightControl` decides whom it
// hits.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "defs/rows/fight.h"

namespace game {

class FightControl;
class FightObject;
class JumpTo;

class FightDan : public Component {
 public:
  // Values of `bigkind`, the row's `Trajectory`. Some kinds end with a follow-up, the bullet that `ActionBeHit` names.
  enum Kind {
    strike = 0,  // appears at the target and hits after half a second
    aimed = 1,
    lobbed = 2,
    wave = 6,     // flies as long as its animation lasts
    rocket = 7,   // its follow-up appears at the target's distance
    burst = 8,    // appears where the bullet before it ended
    carrier = 9,  // its follow-up appears at the fighter it touches
    rider = 10,   // a burst that stays on its target
    thrown = 11,  // flies to where the target stood
    stray = 12,   // flies to a random opponent
    bomb = 13,    // lobbed at a random opponent, with a follow-up
    storm = 14,   // a burst beyond the target
    level = 15
  };
  // Values of `overtype`. With other values the bullet ends at its first hit.
  enum Ending { ranged = 1, piercing = 2, bouncing = 3, area = 20 };
  static constexpr int kNeutralSide = 2;  // the side of a confused shooter's bullet

  void create(int id, FightControl* fightControl, Node* target);
  // `earlier`: the bullet before a follow-up, or null.
  void iinit2(FightObject* from, FightObject* to, FightDan* earlier);
  void logic(float dt);
  void HandleEvent(std::string name, int number, std::string text);
  void guai(FightObject* fighter);  // guai: turn; flies on to this fighter

  bool ismubiao(FightObject* target) const;  // mubiao: whom it is meant for
  bool dalema(FightObject* fighter) const;   // "has it hit" this fighter
  void adddalewho(FightObject* fighter);
  const FightSkillStepBean& step() const { return *fightskillbean->stepbeanarray[skillbeanstepindex]; }
  Vec3 place() const { return node->position(); }

  void setdepth(int depth);
  void setAlpha(int alpha) { xgpaintnode->setAlpha(alpha); }
  void playsound();

  Ptr<Node> agroot;
  Ptr<APaintNodeSkel> xgpaintnode;
  Ptr<JumpTo> jt;
  Ptr<FightControl> fc;

  // ---- what it is
  Ref<FightBulletBean> fightbulletbean;
  int danid = 0, bigkind = strike, smallkind = 0;
  Ref<FightSkillBean> fightskillbean;
  int skillbeanstepindex = 0;
  int quntype = 0;  // qun: a crowd. 1 if the delayed hit takes all within `fdis`
  float fdis = 0;
  int overtype = 0, overdisortime = 0;  // its range, or how often it can still hit

  // ---- from whom, to whom
  Ptr<FightObject> fromwho, rolefrom, roleto;
  Ptr<FightObject> enemy;  // as long as this fighter can be hit, no other is
  int zhen = 0, daoindex = 0;
  List<Ptr<FightObject>> dalelist;

  // ---- its movement
  Vec3 vv, vvtemp;
  Vec3 lastpos, bornpos;
  int rolerootscalex = 1;
  float actionlasttime = 0, actiondatime = 0.5f;
  bool actiondaflag = false;
  bool over = false;

 private:
  bool launch(FightDan* parent);  // returns whether it may hit at once
  void launchStraight();
  void launchArc();
  void launchBurst(FightDan* parent);
  void aim(Vec2 way);
  void showPicture();

  void stepStraight();
  void stepArc();
  void testHit();
  void turnPicture();
  void followUp();
  bool isOutOfRange() const { return std::abs(place().x - bornpos.x) > float(overdisortime); }
  bool isBurst() const { return bigkind == burst || bigkind == rider || bigkind == storm; }
};

}  // namespace game
