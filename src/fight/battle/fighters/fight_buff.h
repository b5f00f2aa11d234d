// Something that lasts on a fighter: it changes an attribute, ticks, shields or forbids. Its holder steps it.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "defs/rows/fight.h"
#include "fight/battle/codes.h"

namespace game {

class FightControl;
class FightObject;

class FightBuff : public Component {
 public:
  void create(int id, FightControl* fightControl, Node* target);
  // Its row, the premise of the skill, milliseconds (0: as the row says), giver and holder.
  void iinit(int id, int subKind, int duration, FightObject* from, FightObject* to, Vec3 pos, int delayindex,
             int delaytotal, const Ref<FightSkillStepBean>& step);
  void logic(float dt);
  void exeeffect(int type);  // a tick, if it has one of this kind and it is due
  int getvalue();            // of a tick, as strong as the giver is now
  void setdepth(int depth);
  bool isPassive() const { return smallkind == CastPremise::passive; }  // unseen, and for the whole battle

  // The strongest buff that raises an attribute, less the strongest that lowers it.
  static float getattrb(FightObject* fighter, int type);  // a basic one
  static float getattr(FightObject* fighter, int type);

  Ptr<Node> agroot;
  Ptr<APaintNodeSkel> xgpaintnode;
  Ptr<FightControl> fc;
  Ptr<FightObject> fromwho, rolefrom, roleto;
  Ref<FightBuffBean> buffbean;
  Ref<FightSkillStepBean> stepbean;
  int bigkind = 0, smallkind = 0, otherkind = 0;
  float Duration = 0;                  // milliseconds
  float lasttime = 0, lasttimexg = 0;  // seconds since it was given, and until its next tick
  int exhp = 0;                        // what a shield still takes
  bool over = false;

 private:
  float interval() const { return float(buffbean->EffectInterval) / 1000; }
};

}  // namespace game
