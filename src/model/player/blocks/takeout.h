// A player's record: take-out.
#pragma once
#include "model/beans/counters.h"
#include "model/player/blocks/base.h"

namespace game {

struct PomTakeoutOrderBean;
struct PomTakeoutOrderIgnore;
struct PomTakeoutOrderRide;

struct GameDataTakeoutBlock : GameDataBaseBlock {
  List<Ref<PomTakeoutOrderBean>> orders;  // the player's take-out orders
  List<Ref<PomTakeoutOrderRide>> rides;   // the player's delivery vehicles
  int64_t lastSeekHelpTime = 0;           // server time of the player's last take-out help request
  Ref<PomDailyTimes> seekHelpDailyTimes = make<PomDailyTimes>();  // take-out help requests made today
  Ref<PomDailyTimes> helpDailyTimes = make<PomDailyTimes>();      // take-out helps given to friends today
  int64_t lastHelpTime = 0;                                       // server time of the last help given
  List<Ref<PomTakeoutOrderIgnore>> ignoreList;                    // ignored order ids

  // Both give every open order the newest vehicle.
  void setOrders(const List<Ref<PomTakeoutOrderBean>>& newOrders);
  void setOrder(const Ref<PomTakeoutOrderBean>& order);  // in place of the one with its id

  void setRide(const Ref<PomTakeoutOrderRide>& ride);  // there is one of each kind
  Ref<PomTakeoutOrderRide> getRides(int64_t template_id) const;
  void removeRides(const Ref<PomTakeoutOrderRide>& ride) { rides.remove(ride); }
  Ref<PomTakeoutOrderRide> getNewestRide() const;  // of those whose rent hasn't run out
  Ref<PomTakeoutOrderRide> getBestRide() const;    // likewise: the last in the table

  int getMaxHelpCount() const;  // a day, at the player's VIP level
  int getSeekHelpCount() const { return getMaxHelpCount() - seekHelpDailyTimes->getTimes(); }  // requests left today
  int getHelpCount() const { return helpDailyTimes->getTimes(); }                              // given today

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
