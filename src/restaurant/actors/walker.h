// Somebody who lives in the restaurant or on the street: a person or a cat. She walks through doors, can vanish and
// appear elsewhere, and passes the time by herself.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

class Widget;

class Walker : public Role {
 public:
  static constexpr int STA_SHANMEI = 1000, STA_SHANYOU = 1001;  // values of `sta`: vanishes, appears

  // Values of `aista`: how she passes the time. Only people play, with the furniture upstairs; only cats do tricks.
  enum Idle {
    released = -1,
    deciding = 0,
    willStand = 1,
    willStroll = 2,
    willPlay = 3,
    pausing = 6,
    standing = 11,
    settingOut = 21,
    strolling = 22,
    playing = 110  // does a trick
  };

  // Values of `ppsta` and `mmsta`: whether she passes the time by herself, or does what an event or the player wants.
  enum Occupation { free, busy };

  void setSta(int state) { sta = state; }
  virtual void xianshen(bool flag) = 0;  // "shows herself": shows or hides the figure
  int getneiwai() const;                 // nei wai, "inside, outside": `inRestaurant` or `onStreet`
  virtual void clearpath();

  // ---- vanishing in one place and appearing in another
  void shanto(int cellX, int cellY, bool upstairs);                // vanishes here and appears there
  void shanto1(int cellX, int cellY) { putOnCell(cellX, cellY); }  // is put there at once
  void shanto2(int cellX, int cellY);                              // is put there and appears in a flash
  virtual bool land();                                             // appears now; false if she hasn't vanished

  int aista = released;
  int waitDelay = 0;          // ticks in the present `aista`
  int randomactiondelay = 0;  // ticks since she last fidgeted or did a trick
  int creatdhdelay = 0;       // ticks until she talks again
  int nowAction = -1, lastAction = 0;
  int rdmindex = 0;  // index of one of several poses or tricks
  bool selectflag = false, runflag = false;
  int menrdmpoint = 0;                            // which of a door's two lanes she takes
  int shantocellx = 0, shantocelly = 0;           // shan, "flash": the cell on which she will appear
  bool shantoupflag = false;                      // whether that is upstairs
  bool shanmeiflag = false, shanyouflag = false;  // she vanishes, appears; an event may have changed `sta` meanwhile
  bool teshushanflag = false;                     // teshu, "special": with the flash of a skill
  Ptr<Widget> yingzi;                             // the shadow

 protected:
  static constexpr float kSecondsOfTick = 0.03f;

  void halt();
  void walkOnGround(int cellX, int cellY);  // on the ground floor and the street, and through the door between them
  void stepTeleport();
  virtual int stateAfterLanding() const { return STA_STAND; }

  // ---- passing the time: she stands or strolls for a while, pauses, and decides anew
  void passTime(int standTicks, int pauseTicks);
  void idleAs(Idle next);
  static Idle standOrStroll();

 private:
  void flash(int action);
};

}  // namespace game
