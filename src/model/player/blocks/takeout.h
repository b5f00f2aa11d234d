// A player's record: take-out.
#pragma once
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomTakeoutOrderBean;
struct PomTakeoutOrderIgnore;
struct PomTakeoutOrderRide;

struct GameDataTakeoutBlock : GameDataBaseBlock {
  List<Ref<PomTakeoutOrderBean>> orders;  // the orders that the player can deliver or has delivered
  List<Ref<PomTakeoutOrderRide>> rides;   // the player's vehicles
  int64_t lastSeekHelpTime = 0;           // when the player last asked friends for goods; stored, no effect
  // How often the player has asked friends for goods today.
  Ref<PomDailyTimes> seekHelpDailyTimes = make<PomDailyTimes>();
  // How often the player has supplied goods for friends today.
  Ref<PomDailyTimes> helpDailyTimes = make<PomDailyTimes>();
  int64_t lastHelpTime = 0;                     // when the player last supplied goods for friends; stored, no effect
  List<Ref<PomTakeoutOrderIgnore>> ignoreList;  // hidden requests of friends; stored, no effect

  // Both functions assign the newest vehicle to every open order.
  void setOrders(const List<Ref<PomTakeoutOrderBean>>& newOrders);
  void setOrder(const Ref<PomTakeoutOrderBean>& order);  // replaces the order with the same id

  void setRide(const Ref<PomTakeoutOrderRide>& ride);  // replaces the vehicle of the same kind, if there is one
  Ref<PomTakeoutOrderRide> getRides(int64_t template_id) const;
  void removeRides(const Ref<PomTakeoutOrderRide>& ride) { rides.remove(ride); }
  Ref<PomTakeoutOrderRide> getNewestRide() const;  // the newest whose rent hasn't run out
  Ref<PomTakeoutOrderRide> getBestRide() const;    // the last of the table whose rent hasn't run out

  int getMaxHelpCount() const;  // how often a player of this VIP level can ask for help in a day
  int getSeekHelpCount() const { return getMaxHelpCount() - seekHelpDailyTimes->getTimes(); }  // requests left today
  int getHelpCount() const { return helpDailyTimes->getTimes(); }  // how often the player has helped today

  List<Ref<PomTakeoutOrderBean>> getOrders() const { return orders; }
  List<Ref<PomTakeoutOrderRide>> getRides() const { return rides; }
  void setRides(const List<Ref<PomTakeoutOrderRide>>& value) { rides = value; }
  int64_t getLastSeekHelpTime() const { return lastSeekHelpTime; }
  void setLastSeekHelpTime(int64_t value) { lastSeekHelpTime = value; }
  int64_t getLastHelpTime() const { return lastHelpTime; }
  void setLastHelpTime(int64_t value) { lastHelpTime = value; }
  List<Ref<PomTakeoutOrderIgnore>> getIgnoreList() const { return ignoreList; }
  void setIgnoreList(const List<Ref<PomTakeoutOrderIgnore>>& value) { ignoreList = value; }

 private:
  void proposeVehicle();
};

}  // namespace game
