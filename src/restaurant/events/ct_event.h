// One small job in the restaurant. It leads one or two people and some furniture through its steps, and starts the next
// job at its end. A guest's visit is a chain of such events. `MapLayer` calls the `logic` of each once a tick.
#pragma once
#include <array>

#include "api/callback.h"
#include "defs/rules/service.h"

namespace game {

class JiaJu;
class MapLayer;
class People;
struct RewardBean;
struct StorageDish;

struct CTEvent : Record {
  // ---- kinds (`eid`): a guest's visit, in this order
  static constexpr int EID_JINMEN = 14;    // comes to the door
  static constexpr int EID_FADAN = 15;     // is given a leaflet
  static constexpr int EID_DENGWEI = 11;   // looks for a seat
  static constexpr int EID_LIULAN = 12;    // finds none, and looks round
  static constexpr int EID_LINGWEI = 0;    // goes to her seat
  static constexpr int EID_XIADAN = 2;     // orders
  static constexpr int EID_DENGCAI = 13;   // waits for the dish
  static constexpr int EID_SHANGCAI = 4;   // is served
  static constexpr int EID_CHI = 5;        // eats
  static constexpr int EID_SONGKE = 8;     // leaves
  static constexpr int EID_SHOUSHI = 9;    // her table is cleared
  static constexpr int EID_GANKE = 16;     // is sent away at once
  static constexpr int EID_WMJINMEN = 27;  // comes for take-out
  // ---- a girl's work
  static constexpr int EID_ZUOCAI = 3, EID_ZUOCAI2 = 17;      // cooks, does research
  static constexpr int EID_ZHUANHANG = 20;                    // changes her job
  static constexpr int EID_SHANGLOU = 21, EID_UPJINMEN = 23;  // climbs the stairs, enters the staff room
  static constexpr int EID_UPCHUMEN = 24, EID_XIALOU = 22;    // leaves the staff room, comes down the stairs
  static constexpr int EID_WAN = 25;                          // trains
  static constexpr int EID_SKILL = 26, EID_SKILL2 = 38;       // uses a skill that works by chance, uses a "new" one
  // ---- what a girl does in between
  static constexpr int EID_RUNTO = 28, EID_HEYAO = 29, EID_RANDOM = 30, EID_ZHAOHU = 31;
  static constexpr int EID_SHUPIAN = 32, EID_FENGJING = 33, EID_BIANDANG = 34, EID_WANJI = 35;
  static constexpr int EID_TOULAN = 36, EID_DIAO = 37;
  static constexpr int EID_WENTI = 39;  // has a question
  // ---- kinds without any steps: going back to the door, paying, working at the till, sweeping
  static constexpr int EID_HUIMEN = 1, EID_MAIDAN = 6, EID_SHOUYIN = 7, EID_DASAO = 10;

  static constexpr int STA_BEGIN = 0, STA_RUNNING = 1, STA_END = 2;
  // The steps (`runsta`) that several kinds share, or that scripts know. The others are in the file of their kind.
  // Other code mustn't set them: it moves an event on by calling its methods.
  enum Step { questionAnswered = 10, jobRunning = 100, waitsForTap = 1010, dialogOpen = 65530, waitsForReply = 65535 };
  static constexpr int unserved = -100;  // the `caiid` of a guest who leaves without a meal

  // ---- ct_event.cpp
  explicit CTEvent(MapLayer* maplayer);
  void iinit(int id, Ptr<People> person, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId, float wait, Ptr<People> other);
  void logic();
  void dropReferences();  // for scripts
  bool isWaitingForTap() const { return runsta == waitsForTap; }
  bool isWaitingForReply() const { return runsta == waitsForReply; }
  bool isDialogOpen() const { return runsta == dialogOpen; }
  bool lastsByItself() const;  // may take any time: cooking, research, training, a nap

  // ---- event_arrival.cpp: from the street to a seat
  void eid_fadan_logic();
  void eid_lingwei_logic();
  bool isOnWayToDoor() const;
  bool isWalkingOn() const;  // the guest has passed by the door, or has found no seat or no dish

  // ---- event_serving.cpp: ordering, waiting, being served
  void eid_shangcai_logic();
  void returnPortion();  // puts the portion back into the cabinets, unless it has been eaten

  // ---- event_meal.cpp: a combo is one more helping
  void eid_chi_logic();
  bool isEating() const;
  bool hasEatenUp() const;
  void takeAnotherHelping();
  bool getcombo(int combo0, Ptr<JiaJu> table);
  int getcomboexqian(int combo) const { return comboqianbase.at(size_t(combo)); }  // for scripts; qian: money

  // ---- event_leaving.cpp: and clearing the table, which a tap or a skill can do instead
  void eid_shoushi_logic();
  bool shoushibyplayer(Ptr<JiaJu> piece);
  bool shoushibyplayer2(Ptr<People> girl);

  // ---- event_stove.cpp: cooking and research
  void eid_zuocai_logic();
  bool isStoveJob() const { return eid == EID_ZUOCAI || eid == EID_ZUOCAI2; }
  bool isJobRunning() const { return runsta == jobRunning; }
  bool isHeatAwaited() const;     // the heat is due for the first time, which needs no tap
  bool isBeingCollected() const;  // the player has tapped the stove, and the dialog is open or about to open
  void takeTap();                 // goes on if the event waits for a tap
  void leaveDialog();             // waits for another tap, if the dialog was for collecting
  void showExtraPortions();
  void waitForHeat();
  void goOnCooking();  // does nothing if the batch has been given up
  void finishBatch();
  // Opens the dialog for collecting when the batch is done, unless the player has gone on to something else.
  void openWhenDone();
  void giveUpBatch();
  void waitForTap() { runsta = waitsForTap; }
  void waitForCollecting();
  void emptyStove();
  void endResearch();

  // ---- event_staff.cpp: change of job, stairs, training
  void eid_wan_newlogic();
  void wanlogic();  // for scripts; training whose time the server sets

  // ---- event_pastimes.cpp: skills, pastimes, questions
  void eid_skill2_logic();
  void endGreeting();
  void wakeUp();
  void endQuestion();  // does nothing if the question is over

  // ---- event_reactions.cpp: a person or a piece of furniture is moved, or (`delflag`) taken away
  void ppmovetest(Ptr<People> person, bool delflag);
  void jjmovetest(Ptr<JiaJu> piece, bool delflag);
  // Ends the job at a stove, which then begins anew from the player's record. While another request of the stove is
  // pending, the record doesn't have its result yet, so this waits for the reply. It does nothing to a pending order.
  void jjmovetestcf(Ptr<JiaJu> piece, bool delflag);
  void jjmovetest1(Ptr<JiaJu> piece, bool delflag);  // lets events go on where they can; for scripts
  // Whether the event uses this piece, or the chair or table that belongs to it.
  bool concerns(const JiaJu& furniture) const;

  // Index: the number of combos so far. Values: the coins paid for a combo; the chance of another one, in percent.
  static constexpr std::array comboqianbase = kComboCoins;
  static constexpr std::array combobase = kComboChances;

  Ptr<MapLayer> maplayer;
  int eid = 0, sta = STA_BEGIN, runsta = 0;
  int lastStep = 0, ticksThere = 0;  // the step at the last tick; for how many ticks it has lasted

  Ptr<People> pp, expp;  // who does the job; the guest whom she stops in the street
  Ptr<JiaJu> jjfrom, jjto;
  int caiid = 0;  // a dish, or whatever number the kind needs
  float waittime = 0;
  int chici = 0;             // crisps that the girl has eaten
  Ref<StorageDish> portion;  // the portion that is carried or eaten, until the guest pays for it
  List<Ref<RewardBean>> skillrewards;

  // ---- a meal
  float chiwaittime = 0;     // ticks that are left of the helping
  float chiwaitsubtime = 0;  // seconds that a skill takes off each helping
  int partydelay = 0;
  int combo = 0;
  bool comboflag = false;  // the guest wants another helping
  // Because of a skill, the guest wants another helping: at once; for sure.
  bool lijicomboflag = false, combochiflag = false;
  bool cuichiflag = false;  // a skill makes the guest eat faster

 private:
  // ---- ct_event.cpp: helpers for all kinds
  bool isBeginning() const { return sta == STA_BEGIN; }
  bool isAt(int kind, int step) const { return eid == kind && sta == STA_RUNNING && runsta == step; }
  void run(int step = 0) {
    sta = STA_RUNNING;
    runsta = step;
  }
  void end() { sta = STA_END; }
  bool timeIsUp() { return --waittime < 0; }  // counts one tick
  bool stands() const;
  void takeControl(bool clearPath = true);
  void releasePerson(bool clearPath = true);
  void finish(bool clearPath = true) {
    releasePerson(clearPath);
    end();
  }
  Ref<CTEvent> begin(int id, Ptr<People> who, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId) const;
  void sendAway();

  // ---- ct_event.cpp: a reply sets the next step only if the event still waits for it
  callbackInt awaitReply(int onSuccess, int onRefusal, std::function<void()> afterSuccess = {});
  void waitForReply(int stepWithoutIt);
  void watchReply();
  int requests = 0;
  int stepWithoutReply = 0;
  int awaited = 0;  // number of the request whose reply is awaited
  int64_t replyDue = 0;
  bool isOutdated = false;  // whether the record of the stove's job has changed while a reply was awaited

  // ---- event_arrival.cpp
  void comeToDoor();
  void stopForLeaflet();
  void decideAtDoor();
  void lookInside();
  void handOverLeaflet();
  bool asksQuestion() const;
  void useLeafletSkills();
  void breakOffLeaflet();
  void resumeWayToDoor();
  void chooseSeat();
  void lookRound();
  void buyToGo();
  void leaveAtStreetsEnd();

  // ---- event_serving.cpp
  void order();
  void waitForWaitress();
  void noteOrder();
  void waitForDish();
  void giveUp(Ptr<JiaJu> table, int popularityLost);
  void setOutForDish();
  void pickUpDish();
  void carryDish();
  void putDownDish();
  void useServingSkills(CTEvent& meal);
  void askForTip();
  bool hasServed() const;
  bool isOnWayToCabinet() const;
  bool isOnWayToTable() const;  // to note an order, or with the dish

  // ---- event_meal.cpp
  void beginMeal();
  void beginHelping();
  void payForParty();
  void endHelping();
  void reportMeal();
  void thankForMeal();
  void offerCombo();
  void takeCombo();
  void endMeal();

  // ---- event_leaving.cpp
  void leave();
  void getUpFromTable();
  void rerouteLeaving();
  void setOutForTable();
  bool isOnWayToClear() const;
  void endClearing();
  bool clearForWaitress(Ptr<People> helper);
  void breakOffClearing();

  // ---- event_stove.cpp
  void holdStove();
  void putCookToWork();
  void releaseCook();
  void beginCooking();
  void showCookedBatch();
  void clearStove();
  void research();
  void beginResearch();
  void confirmResearch();
  std::function<void()> openIfThere;

  // ---- event_staff.cpp
  void changeJob();
  void setOutForPost();
  void takeNewJob();
  void goToPost();
  void climbStairs();
  void enterStaffRoom();
  void leaveStaffRoom();
  void comeDownstairs();
  void resumeJob();
  void setOutForTraining();
  void train();
  void stepOnto();
  void sitDownOn();
  void putThingsBack();
  void stepOff();
  void endTraining();
  void beginTimedTraining();
  void confirmTimedTraining();

  // ---- event_pastimes.cpp
  void callGuests();
  void runToCell();
  void drink();
  void fidget();
  void greet();
  void eatCrisps();
  void passTime();
  void doze();
  void land();
  void beginSkill();
  void keepSkillUp();
  void endSkill();
  void askQuestion();
  void closeQuestion();

  // ---- event_reactions.cpp
  void dropStoveJob();
  void cancelStoveJob();
  void breakOffStairs();
  void breakOffTraining(bool clearPath);
  void sendGuestAway();
  void followTable(bool removed);
  void followCabinet(bool removed);
};

}  // namespace game
