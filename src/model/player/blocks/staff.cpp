#include "model/player/blocks/staff.h"

#include "defs/date.h"
#include "defs/reading/cells.h"
#include "defs/server_time.h"
#include "model/beans/lists.h"
#include "model/beans/people/staff.h"

namespace game {

Ref<UserStaffTrain> GameDataStaffBlock::getTraining(int64_t staffUid, int64_t furnitureUid) const {
  return firstRow(trains, [=](auto& one) { return one.staffUid == staffUid && one.furnitureUid == furnitureUid; });
}

Ref<PomStaffBirthday> GameDataStaffBlock::getBirthday(int staffid) const {
  const int year = Date(ServerTime::now(), true).getYear();
  return firstRow(birthdayList, [=](auto& birthday) { return birthday.year == year && birthday.staffId == staffid; });
}

static auto isOuting(int staffId, int shoppingId) {
  return [=](const PomStaffShopping& outing) { return outing.staffId == staffId && outing.shoppingId == shoppingId; };
}

int GameDataStaffBlock::getshoppingstar(int staffid, int shopid) const {
  const auto outing = firstRow(shoppingList, isOuting(staffid, shopid));
  return outing ? outing->shoppingStar : 0;
}

void GameDataStaffBlock::setshoppingstar(int staffid, int shopid, int star) {
  const auto known = rowsWith(shoppingList, isOuting(staffid, shopid));
  for (const auto& outing : known) outing->shoppingStar = std::max(outing->shoppingStar, star);
  if (!known.empty()) return;
  auto outing = make<PomStaffShopping>();
  outing->staffId = staffid;
  outing->shoppingId = shopid;
  outing->shoppingStar = star;
  shoppingList.add(outing);
}

}  // namespace game
