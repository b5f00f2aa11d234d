// A lasting effect on a fighter: it changes an attribute, acts repeatedly (a tick), shields, or forbids something. The
// fighter updates it.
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
  // `id`: row of the table; `subKind`: `CastPremise1` of the skill; `duration`: ms, or 0 for that of the row; `from`:
  // giver; `to`: holder.
  void iinit(int id, int subKind, int duration, FightObject* from, FightObject* to, Vec3 pos, int delayindex,
             int delaytotal, const Ref<FightSkillStepBean>& step);
  void logic(float dt);
  void exeeffect(int type);  // applies a tick, if the buff has one of this kind and it is due
  int getvalue();            // strength of a tick, from the giver's present attributes
  void setdepth(int depth);
  bool isPassive() const { return smallkind == CastPremise::passive; }  // invisible, and lasts for the whole battle

  // These return the strongest increase of an attribute by buffs, minus the strongest decrease.
  static float getattrb(FightObject* fighter, int type);  // for a basic attribute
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
  int exhp = 0;                        // damage that a shield can still take
  bool over = false;

 private:
  float interval() const { return float(buffbean->EffectInterval) / 1000; }
};

}  // namespace game
