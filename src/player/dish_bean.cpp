#include "player/dish_bean.h"

#include "common/tool.h"
#include "defs/rules/supplies.h"
#include "defs/server_time.h"
#include "player/user_bean.h"

namespace game {

void DishBean::setMenu(const Ref<Menu>& known) {
  menu = known;
  def = MenuDef::datas[known->id];
}

Ref<DishBean> DishBean::copy() const {
  auto other = make<DishBean>();
  other->menu = menu;
  other->def = def;
  return other;
}

bool DishBean::isUnlocked() const { return menu->isUnlocked(UserBean::own()->getRestaurantLevel()); }

int DishBean::getPrice1() const {
  return Supplies::priceForGuests(getPrice(), UserBean::own()->gameData->dishPricePercent);
}

// ---- research

void DishBean::startResearch(int64_t time, const Ref<StaffBean>& staff) {
  startResearchTime = time;
  researchStaff = staff;
  finishResearchTime = time + getResearchTimeMM();
}

void DishBean::stopResearch() {
  startResearchTime = finishResearchTime = 0;
  researchStaff = nullptr;
}

bool DishBean::isResearching() const { return finishResearchTime != 0 && ServerTime::now() < finishResearchTime; }

std::string DishBean::getFinishResearchTime() const {
  const int64_t left = finishResearchTime - ServerTime::now();
  return left > 0 ? Tool::mmToTimeHHMMSS(left, false) : "";
}

int DishBean::getFinishResearchPercent() const {
  if (finishResearchTime == startResearchTime) return 0;
  return int((finishResearchTime - ServerTime::now()) * 100 / (finishResearchTime - startResearchTime));
}

void DishBean::levelUp() {
  menu->addStar(1);
  startResearchTime = finishResearchTime = 0;
}

}  // namespace game
