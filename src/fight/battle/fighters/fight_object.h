// One fighter of a battle. `FightControl` updates it; it walks, chooses its skills and takes blows by itself.
#pragma once
#include "anim/skeleton/apaint_node_skel.h"
#include "engine/draw/picture.h"
#include "fight/battle/codes.h"
#include "fight/battle/fighters/fight_attr.h"
#include "resources/ct_global.h"

namespace game {

class FightBuff;
class FightControl;
class FightDan;
class FightXG;
class JumpTo;
class Panel;

class FightObject : public Component {
 public:
  // Values of `fosta`. beida: is hit, tui: pushed back, mao: a cat, jiang: stiff, yun: stunned, shui: asleep, fu: held.
  static constexpr int FO_STAND = 0, FO_FIGHT = 1, FO_SKILL = 2, FO_BEIDA = 3, FO_DEAD = 4, FO_WIN = 5, FO_SHANMEI = 6,
                       FO_SHANYOU = 7, FO_RENG = 8, FO_NOACTSKILL = 9, FO_RUN = 10, FO_TUI = 11, FO_MAO = 12,
                       FO_JIANG = 13, FO_YUN = 14, FO_SHUI = 15, FO_FU = 16;
  static constexpr int kStaff = 0, kFoes = 1;  // values of `zhen`, the side
  static constexpr int kSlots = 5;
  static constexpr int kStopsBeforeEdge = 50;    // distance from the field's edge, unless it must come nearer
  enum Phase { entering, fighting, walkingOn };  // values of `fightsta`
  // Values of `fightsmallsta`.
  enum Turn { choosing = 0, striking = 1, recovering = 2, approaching = 3, pausing = 6, back = 21, blinking = 31 };

  // ---- overridden for girls and monsters
  virtual void init(int id, int side, int slot);  // which one, its side, its slot
  virtual void reset() {}                         // for developers
  virtual void reset(int slot) {}                 // for the next wave
  virtual void booveraddhpmp() {}                 // bo: wave; called when it has been beaten
  virtual void setAction2() {}
  virtual std::string getNowAction2() { return ""; }

  // ---- body and health (fight_object.cpp)
  void create(int id, FightControl* fightControl, Node* target);
  void logic(float dt);
  void actlogic(float dt);
  void setSta(int state);
  void fight(const List<Ptr<FightObject>>& opponents) { fosta = FO_FIGHT; }
  void setheidelay(int ticks);  // hei: dark. Stands still for this number of steps
  void addhp(int amount, bool critical, bool showsNumber);
  void addmp(float amount, bool showsNumber);
  float gethpmax() { return attr->getattr(FightAttr::ATTR_HPMAX); }
  void playsound();
  void dismiss();  // removes it from the battle

  // ---- where it stands
  Vec3 place() const { return node->position(); }
  Vec3 drawnPlace() const;  // position of its picture, which can be a little beside it
  int drawnDepth() const;
  float getdis(FightObject* enemy) const;  // horizontal distance
  float distanceTo(Vec3 point) const;      // straight distance
  bool faces(const FightObject& other) const;
  float facing() const;  // 1 to the right, -1 to the left
  bool isAlive() const { return fosta != FO_DEAD; }
  // With `exceptSelf` it isn't its own enemy.
  bool isEnemy(FightObject* fightObject, bool withBuffs, bool exceptSelf) const;

  // ---- what it does next (fight_object_turns.cpp)
  void ftlogic();
  bool skill2canuse();
  void useskillhei();  // darkens the field, too
  void useskill();
  const FightSkillStepBean& step() const { return *fightskillbean->stepbeanarray[skillbeanstepindex]; }
  void takeReach(int rangeType, int range);  // sets the reach of its next blow
  // Level of the girl's skill to which the step belongs; 0 for monsters.
  int levelOf(const FightSkillStepBean& step) const;

  // ---- being hit by a foe (fight_object_hits.cpp). aida: take a blow, shanghai: damage
  void aida(FightObject* fightObject, FightDan* bullet, FightBuff* buff);
  void aidaactiontest();
  bool getmingzhong(FightObject* attacker, const Ref<FightSkillStepBean>& stepbean);
  int getshanghai2(FightObject* attacker, const Ref<FightSkillStepBean>& stepbean);
  bool getbaoji2(FightObject* attacker, const Ref<FightSkillStepBean>& stepbean);
  int getaddvalue2(FightObject* giver, const Ref<FightSkillStepBean>& stepbean);

  // ---- buffs (fight_object_buffs.cpp). One that is `over` no longer counts.
  // `id`: row of the table; `subKind`: `CastPremise1` of the skill; `duration`: ms; `fightObject`: the giver.
  void addbuff(int id, int subKind, int duration, FightObject* fightObject, const Ref<FightSkillStepBean>& stepbean);
  void setdong(bool on, float time, int kind);  // dong: frozen; kind 1 in a block of ice
  void setmao(bool on, float time);             // mao: cat; transformed
  bool havebufferid(int type) const { return getbufferbyid(type); }
  FightBuff* getbufferbyid(int type) const;
  bool havebuffertype(int type) const;
  bool havebuffernoattack() const;
  bool havebuffernoskill() const;
  void clearbuffbyid(int id);  // removes the buffs that a new one with this id ends
  void delallbuffandxg();      // living fighters keep the buffs of their passive skill
  void bufflogic(float dt);

  // ---- effects (fight_object_effects.cpp)
  // piaozi: floating number; `delaytotal` is its value.
  void addxgpiaozi(int kind, int subKind, int otherKind, int delaytotal);
  void addxgaida(int bulletId);  // the effect of a hit by this bullet
  void addxgnohit(const std::string& actionname);
  void addxgtoworld(const std::string& actionname);
  void addactxg(const std::string& actionname);  // lasts until `delactxg`
  void delactxg();
  void delxg2(int kind, int subKind, int otherKind);
  static void clearxg();
  void xglogic(float dt);
  void xgsetdepth();

  // ---- its parts
  Ptr<Node> agroot;                                  // root of the body, which looks left unless this is mirrored
  Ptr<Node> agroot1;                                 // root of effects and buffs
  Ptr<APaintNodeSkel> spaintnode, expaintnode;       // the body, and what it is turned into
  Ptr<APaintNodeSkel> xgpaintnode, buffxgpaintnode;  // the puff when it is transformed; the ice
  Ptr<Sprite> xuetiao;                               // "blood bar"
  Ptr<Panel> panel;
  Ptr<JumpTo> jt;
  Ptr<FightControl> fc;

  // ---- who it is
  int index = 0;  // the girl's or monster's row
  int zhen = kStaff;
  int wzindex = 0, daoindex = 0;  // wz, weizhi: slot; dao: lane
  bool mainflag = true;           // false for summoned creatures
  Ref<StaffBean> staffbean;
  Ref<StaffFightDefBean> stafffightdefbean;
  Ref<FightEnemyDefBean> enemydefbean;
  Ref<FightAttr> attr = make<FightAttr>();
  int hp = 100;
  int aidahp = -1;    // `hp` after the last blow that it took
  bool sile = false;  // "has died"
  // Offsets of the slots.
  static constexpr Vec2 pianyiarray[kSlots] = {{-280, 0}, {-125, -45}, {0, 45}, {155, -45}, {280, 45}};
  int pianyiwidth = CTGlobal::realWidth / 2 + 500;  // distance of the slots from the middle; all are outside the screen

  // ---- what it can do
  Ref<FightSkillBean> fightskillbean;         // the one in use
  Ref<FightSkillBean> fightskillbean_putong;  // putong: the normal attack
  Array<Ref<FightSkillBean>> fightskillbean_skill1array;
  // Chosen at random from `fightskillbean_skill1array`; null if there is nothing to cast.
  Ref<FightSkillBean> fightskillbean_skill1;
  Ref<FightSkillBean> fightskillbean_skill2;  // the girl's ultimate
  int skillbeanstepindex = 0;
  float skill1cdtime = 0;
  float v = 0;               // how far it walks in a step
  float ydis = 0, fdis = 0;  // how far it sees, and strikes
  int fttime = 0;            // steps from blow to blow
  int dakind = 0;

  // ---- what it is doing
  int fosta = FO_STAND, fightsta = entering, fightsmallsta = choosing;
  int delay = 0;
  Vec3 vv;         // velocity
  Vec3 backuppos;  // position before it blinked to its target
  Ptr<FightObject> enemy;
  Ptr<FightObject> enemyback;  // who has taunted it
  Ptr<FightObject> zhaohuan;   // "summon": its creature
  bool fightle = false;        // whether a blow of this turn has been dealt
  int nowAction = 0;
  std::string nowActionStr;
  int dongzuozuindex = 3;  // dongzuo zu: set of actions
  float actionlasttime = 0;

  // ---- its last blow. dan: bullet
  Vec3 danpian, dawh;  // the muzzle; the reach
  int danid = 0, dantype = 0, dandis = 0;

  // ---- its states: the seconds that they still last, or steps for the grey (hei) and the red (hong)
  bool maoflag = false, dongflag = false;
  float tuistopdelaytime = 0, maostopdelaytime = 0, dongstopdelaytime = 0, yunstopdelaytime = 0, shuistopdelaytime = 0,
        fustopdelaytime = 0;
  // The fighter can't act while the first of these counts from 0 down to the second.
  float jiangstopdelaytime = 0, jiangstopendtime = 0;
  float huifudelaytime = 1;
  int heidelay = -1, hongdelay = 2;
  List<Ptr<FightBuff>> bufflist;
  List<Ptr<FightXG>> xglist, xgzilist;           // zi: numbers
  static inline List<Ptr<FightXG>> xgzichilist;  // chi: the pool of numbers that can be used again
  int dp = 0;

 protected:
  static constexpr float kHalfWidth = 90;
  virtual float halfWidth() const { return kHalfWidth; }  // width of its picture behind its position
  void placePicture();
  void faceTheOtherSide();
  void blinkTo(Vec3 there);
  Vec3 placeBefore(const FightObject& target) const;
  void showHp();
  void dropAllBuffs();

 private:
  // ---- body
  void countDown(float dt);
  void regenerate();
  void stepBody(float dt);
  void stepKnockback(float dt);
  void fadeAway();
  void showOtherBody(bool other);
  void puff();
  bool isSpellbound() const;
  bool isHeld() const { return fosta == FO_YUN || fosta == FO_SHUI || fosta == FO_FU; }
  void endState();

  // ---- turns
  void walk();
  void enter();
  void walkOn();
  void takeTurn();
  void chooseSkill();
  void chooseTurn();
  void strike();
  void recover();
  void approach();
  void blink();
  void pause(int steps);
  void turnTo(const FightObject& other);
  bool waitsForItsCreature(const FightSkillBean& skill) const;

  // ---- hits
  void takeBlow(FightObject& attacker, FightDan* bullet);
  void takeHelp(FightObject& helper, const Ref<FightSkillStepBean>& step);
  void takeDamage(FightObject& attacker, const Ref<FightSkillStepBean>& step);
  void rollDebuff(FightObject& attacker, const Ref<FightSkillStepBean>& step);
  void takeTick(FightBuff& buff, bool isImmune);
  void fallByBlowOf(FightObject& attacker);
  void die();

  // ---- buffs
  void control(const FightBuffBean& row, int milliseconds, FightObject* giver, const Ref<FightSkillStepBean>& step);
  void stopSkillSound();
};

}  // namespace game
