// dan: a bullet, or whatever else a skill sends out. It moves and ends by itself; whom it hits, the driver says.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "defs/rows/fight.h"

namespace game {

class FightControl;
class FightObject;
class JumpTo;

class FightDan : public Component {
 public:
  // `bigkind`, the row's `Trajectory`. A follow-up is the row that `ActionBeHit` names.
  enum Kind {
    strike = 0,  // shows at the target and hits after half a second
    aimed = 1,
    lobbed = 2,
    wave = 6,     // flies as long as its action lasts
    rocket = 7,   // a follow-up at the target's distance
    burst = 8,    // where its parent ended
    carrier = 9,  // a follow-up at whom it touches
    rider = 10,   // a burst that stays on its target
    thrown = 11,  // straight to where the target stood
    stray = 12,   // to any opponent
    bomb = 13,    // lobbed at any opponent, with a follow-up
    storm = 14,   // a burst beyond the target
    level = 15
  };
  enum Ending { ranged = 1, piercing = 2, bouncing = 3, area = 20 };  // `overtype`; any other ends with its first hit
  static constexpr int kNobodysSide = 2;                              // of a confused shooter's bullet

  void create(int id, FightControl* fightControl, Node* target);
  void iinit2(FightObject* from, FightObject* to, FightDan* earlier);  // shooter, target, its parent or none
  void logic(float dt);
  void HandleEvent(std::string name, int number, std::string text);
  void guai(FightObject* fighter);  // "turn" towards the next one

  bool ismubiao(FightObject* target) const;  // mubiao: whom it is meant for
  bool dalema(FightObject* fighter) const;   // "has it hit" that one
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
  int quntype = 0;  // qun: a crowd. 1 if its delayed hit takes all within `fdis`
  float fdis = 0;
  int overtype = 0, overdisortime = 0;  // its range, or the hits that are left

  // ---- from whom, to whom
  Ptr<FightObject> fromwho, rolefrom, roleto;
  Ptr<FightObject> enemy;  // while this one can be hit, no other is
  int zhen = 0, daoindex = 0;
  List<Ptr<FightObject>> dalelist;

  // ---- its way
  Vec3 vv, vvtemp;
  Vec3 lastpos, bornpos;
  int rolerootscalex = 1;
  float actionlasttime = 0, actiondatime = 0.5f;
  bool actiondaflag = false;
  bool over = false;

 private:
  bool launch(FightDan* parent);  // whether it may hit at once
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
