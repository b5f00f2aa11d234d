// Runs a battle: it sets up both sides, updates everything on the field, and decides whom blows and bullets hit.
// Positions are relative to its node.
#pragma once
#include "defs/rows/fight.h"
#include "engine/draw/picture.h"
#include "engine/scene/routine.h"

namespace game {

class FightDan;
class FightObject;
class FightShou;
class FightXG;
class FUI;
struct X12201Response;

// One of the stage's three conditions for a star.
struct FightStarTask : Record {
  // Values of `monitorType`. huairen, haoren: the bad ones, the good ones.
  static constexpr int FST_HUAIRENDEAD = 1, FST_HAORENDEAD = 2, FST_TIME = 3;

  enum State { notEarned, earned };  // values of `sta`

  // The star for the girls who are still standing is earned from the start, until too many have fallen.
  FightStarTask(int type, int threshold)
      : monitorType(type), monitorValue(threshold), sta(type == FST_HAORENDEAD ? earned : notEarned) {}
  void addandtest(int type, int value);
  bool isEarned() const { return sta == earned; }

  int monitorType = 0, nowValue = 0, monitorValue = 0;
  int sta = notEarned;
};

class FightControl : public Component {
 public:
  enum Outcome { victory, defeat, timeIsUp };
  static constexpr float kStep = 0.0333f;  // seconds of the battle in one step, however long a frame takes
  static constexpr int kLastWave = 2;

  // ---- chosen before the scene is loaded, and kept for the next battle
  static inline int fightteamindex = 0;
  static inline Ref<FightPointDefBean> fightPointDefBean;
  static inline float fightlimittime = 0;  // seconds left
  static inline int enemyboindex = 0;      // bo: wave
  static inline bool autoftflag = false;   // the girls cast their ultimates automatically
  static inline int jiasulevel = 1;        // jiasu: speed; steps per frame

  // ---- its course (fight_control.cpp)
  void logic();
  void logic(float dt);
  void nextbo();
  void resetbo();  // starts the stage again
  void reset();    // for developers
  void useskillhei(FightObject* fighter);
  void Play(const std::string& fileName);

  void onCreate() override;
  void onStart() override;
  void onFrame() override;
  void onDestroy() override;

  // ---- whom to strike (fight_control_targets.cpp)
  // If the skill is a summon, this creates the creature.
  FightObject* getenemy(FightObject* fighter);
  FightObject* getenemyskill2test(FightObject* fighter, const Ref<FightSkillBean>& skill);
  FightObject* getenemyrandom(FightObject* fighter);
  bool haveenemy(FightObject* fighter);
  bool skillcanuse(FightObject* fighter, int premise, int triggerInterval1);

  // ---- whom blows and bullets hit (fight_control_blows.cpp). qiang: gun, peng: touch
  void daenemy2(FightObject* attacker, bool isSpell);
  void daenemybyqiang(FightObject* attacker);
  void adddan2(FightObject* from, FightObject* to, FightDan* earlier);
  void daenemybydan(FightDan* bullet);
  void pengdan(FightDan* bullet, bool creating);
  void guaidan(FightDan* bullet);

  // ---- the end (fight_control_end.cpp)
  void boovertest();
  void FTSMonitor(int type, int value);  // reports an event that may count for a star
  void sendtosever();
  Routine delaytoshowresult(Ref<X12201Response> response);
  int getzhanli();
  List<Ptr<FightObject>> team() const;  // the girls, including those who have fallen

  Ptr<FUI> fui;
  Ptr<Picture> fightbg;
  List<Ptr<FightObject>> fightlist;  // the girls, the monsters of the wave, and summoned creatures
  List<Ptr<FightDan>> danlist;
  List<Ptr<FightXG>> xglist;
  bool boover = false;  // the wave or the battle has ended
  bool timeover = false, pauseflag = false;
  bool isReplyPending = false;  // the reply to the report is pending
  bool guochangflag = false;    // guochang: between two waves, when the clock stands still
  int heidelay = -1;
  Ptr<FightObject> mvp;
  bool star0 = false, star1 = false, star2 = false;

 private:
  void addTeam();
  void addWave();
  FightShou* addMonster(int id, int side, int slot);
  void changeWave(const List<Ptr<FightObject>>& marching);
  void showGround(const char* ending);
  void placeGround();
  void followDeveloperKeys();

  FightObject* summon(FightObject& summoner);
  void placeCreature(FightObject& summoner);

  void startStarTasks();
  void win();
  void takeAnswer(const Ref<X12201Response>& reply);
  Routine showResultAfterStory(Ref<X12201Response> reply);
};

}  // namespace game
