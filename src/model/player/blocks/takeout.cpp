/*
 * Keeps the player's take-out orders and vehicles in step with newer versions of them. Both ways
 * to update orders clear the girl of the held order first, then copy the new data in, and end with
 * proposeVehicle, which writes a vehicle to the open orders. Vehicles are told apart by
 * template_id. Expired ones can stay in the list, but the searches for the newest and the best
 * pass over them.
 */
#include "model/player/blocks/takeout.h"

#include "defs/rows/shops.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/takeout.h"
#include "wire/flow.h"

namespace game {

// Detaches the girl from an order before the server's version is copied into it. She can be the player's own girl,
// whose record would be overwritten with that from the time when she left.
static void detachGirl(PomTakeoutOrderBean& order) { order.staff = nullptr; }

void GameDataTakeoutBlock::setOrders(const List<Ref<PomTakeoutOrderBean>>& newOrders) {
  for (const auto& order : orders) detachGirl(*order);
  List<Ref<PomTakeoutOrderBean>> news = newOrders;
  wire::updateInPlace(orders, news);
  // Comes after the update, because copied orders bring their own vehicle_uid and their state
  // decides whether they are still open.
  proposeVehicle();
}

void GameDataTakeoutBlock::setOrder(const Ref<PomTakeoutOrderBean>& order) {
  // An order whose id isn't held is not added; the vehicles are proposed again all the same.
  const int place = firstIndexWith(orders, [&](auto& held) { return held.bean_id == order->bean_id; });
  if (place >= 0) {
    detachGirl(*orders[place]);
    orders[place]->takeOver(*order);
  }
  proposeVehicle();
}

void GameDataTakeoutBlock::proposeVehicle() {
  const auto newest = getNewestRide();
  // Without a usable vehicle the open orders get 0, which also clears an earlier proposal.
  const int vehicle = newest ? int(newest->template_id) : 0;
  for (const auto& order : orders)
    if (order->isOrdertaking()) order->vehicle_uid = vehicle;
}

void GameDataTakeoutBlock::setRide(const Ref<PomTakeoutOrderRide>& ride) {
  const int index = firstIndexWith(rides, [&](auto& held) { return held.template_id == ride->template_id; });
  if (index < 0)
    rides.add(ride);
  else
    rides[index]->takeOver(*ride);
}

Ref<PomTakeoutOrderRide> GameDataTakeoutBlock::getRides(int64_t template_id) const {
  return firstRow(rides, [=](auto& ride) { return ride.template_id == template_id; });
}

// Returns null if no vehicle is usable. The strict comparison keeps the earlier of two equal ones.
// With template_id 1, 3 and 2, of which 3 has expired, the result is 2.
static Ref<PomTakeoutOrderRide> usableRideWithMost(const List<Ref<PomTakeoutOrderRide>>& rides,
                                                   int64_t PomTakeoutOrderRide::* measure) {
  Ref<PomTakeoutOrderRide> found;
  for (const auto& ride : rides)
    if (!ride->isTimeOut() && (!found || *ride.*measure > *found.*measure)) found = ride;
  return found;
}

Ref<PomTakeoutOrderRide> GameDataTakeoutBlock::getNewestRide() const {
  return usableRideWithMost(rides, &PomTakeoutOrderRide::createTime);
}

Ref<PomTakeoutOrderRide> GameDataTakeoutBlock::getBestRide() const {
  return usableRideWithMost(rides, &PomTakeoutOrderRide::template_id);
}

}  // namespace game
