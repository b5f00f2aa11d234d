// One small job in the restaurant: it takes a person or two and some furniture through its steps, and at its end
// starts the next one. A guest's visit is a chain of them. The layer steps each once a tick.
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
  // ---- kinds (`eid`): a guest's visit, in its order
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
  static constexpr int EID_UPCHUMEN = 24, EID_XIALOU = 22;    // leaves it, comes down
  static constexpr int EID_WAN = 25;                          // trains
  static constexpr int EID_SKILL = 26, EID_SKILL2 = 38;       // a skill by chance, a new one
  // ---- her moments in between
  static constexpr int EID_RUNTO = 28, EID_HEYAO = 29, EID_RANDOM = 30, EID_ZHAOHU = 31;
  static constexpr int EID_SHUPIAN = 32, EID_FENGJING = 33, EID_BIANDANG = 34, EID_WANJI = 35;
  static constexpr int EID_TOULAN = 36, EID_DIAO = 37;
  static constexpr int EID_WENTI = 39;  // has a question
  // ---- without steps: back to the door, the bill, the till, sweeping
  static constexpr int EID_HUIMEN = 1, EID_MAIDAN = 6, EID_SHOUYIN = 7, EID_DASAO = 10;

  static constexpr int STA_BEGIN = 0, STA_RUNNING = 1, STA_END = 2;
  // The steps (`runsta`) that several kinds share, or scripts know. The others stand in the file of their kind, and
  // whoever else moves an event on does so by its methods.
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
  bool lastsByItself() const;  // however long: cooking, research, training, a nap

  // ---- event_arrival.cpp: from the street to a seat
  void eid_fadan_logic();
  void eid_lingwei_logic();
  bool isOnWayToDoor() const;
  bool isWalkingOn() const;  // has passed by the door, or found no seat or no dish

  // ---- event_serving.cpp: ordering, waiting, being served
  void eid_shangcai_logic();
  void returnPortion();  // to the cabinets, unless it has been eaten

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
  bool isJobRunning() const { return runsta == jobRunning; }
  bool isHeatAwaited() const;     // for the first time, which needs no tap
  bool isBeingCollected() const;  // tapped, and its dialog is open or about to be
  void takeTap();                 // if it waits for one
  void leaveDialog();             // waits for another tap, if the dialog was for collecting
  void showExtraPortions();
  void waitForHeat();
  void goOnCooking();  // unless the batch has been given up
  void finishBatch();
  void openWhenDone();  // the dialog for collecting, if he is still where he has tapped
  void giveUpBatch();
  void waitForTap() { runsta = waitsForTap; }
  void waitForCollecting();
  void emptyStove();
  void endResearch();

  // ---- event_staff.cpp: change of job, stairs, training
  void eid_wan_newlogic();
  void wanlogic();  // timed by the server; for scripts

  // ---- event_moments.cpp: skills, pastimes, questions
  void eid_skill2_logic();
  void endGreeting();
  void wakeUp();
  void endQuestion();  // nothing if she asks none any more

  // ---- event_reactions.cpp: somebody or something is moved, or (`delflag`) taken away
  void ppmovetest(Ptr<People> person, bool delflag);
  void jjmovetest(Ptr<JiaJu> piece, bool delflag);
  void jjmovetestcf(Ptr<JiaJu> piece, bool delflag);  // the stoves begin anew
  void jjmovetest1(Ptr<JiaJu> piece, bool delflag);   // keeps going where it can; for scripts
  bool concerns(const JiaJu& furniture) const;        // it, or the chair or table that belongs to it

  // By combos so far: the coins paid for it; the chance of another, in percent.
  static constexpr std::array comboqianbase = kComboCoins;
  static constexpr std::array combobase = kComboChances;

  Ptr<MapLayer> maplayer;
  int eid = 0, sta = STA_BEGIN, runsta = 0;
  int lastStep = 0, ticksThere = 0;  // at the last tick, and how many it has lasted

  Ptr<People> pp, expp;  // who does it; whom she stops in the street
  Ptr<JiaJu> jjfrom, jjto;
  int caiid = 0;  // a dish, or whatever number the kind needs
  float waittime = 0;
  int chici = 0;             // crisps eaten
  Ref<StorageDish> portion;  // carried or being eaten, until the bill takes it over
  List<Ref<RewardBean>> skillrewards;

  // ---- a meal
  float chiwaittime = 0;     // ticks left
  float chiwaitsubtime = 0;  // seconds that a skill takes off each helping
  int partydelay = 0;
  int combo = 0;
  bool comboflag = false;                            // she would have another
  bool lijicomboflag = false, combochiflag = false;  // by a skill: at once; for sure
  bool cuichiflag = false;                           // a skill hurries her

 private:
  // ---- ct_event.cpp: what all kinds are made of
  bool isBeginning() const { return sta == STA_BEGIN; }
  bool isAt(int kind, int step) const { return eid == kind && sta == STA_RUNNING && runsta == step; }
  void run(int step = 0) { sta = STA_RUNNING, runsta = step; }
  void end() { sta = STA_END; }
  bool timeIsUp() { return --waittime < 0; }  // counts one tick
  bool stands() const;
  void take(bool clearPath = true);
  void letGo(bool clearPath = true);
  void finish(bool clearPath = true) { letGo(clearPath), end(); }
  Ref<CTEvent> begin(int id, Ptr<People> who, Ptr<JiaJu> from, Ptr<JiaJu> to, int dishId) const;
  void sendAway();

  // ---- ct_event.cpp: a reply sets the next step only if the event still waits for it
  callbackInt awaitReply(int onSuccess, int onRefusal, std::function<void()> afterSuccess = {});
  void waitForReply(int stepWithoutIt);
  void watchReply();
  int requests = 0;
  int stepWithoutReply = 0;
  int awaited = 0;  // the request's number
  int64_t replyDue = 0;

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
  bool clearInHerPlace(Ptr<People> helper);
  void breakOffClearing();

  // ---- event_stove.cpp
  void holdStove();
  void putCookToWork();
  void relieveCook();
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

  // ---- event_moments.cpp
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
