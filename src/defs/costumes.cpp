/*
 * Works out a costume's present price and whether it is on show, both depending on its activity
 * time.
 */
#include "defs/costumes.h"

#include "defs/global.h"
#include "defs/server_time.h"

namespace game {

int DressDefBean::getActualPrice(bool birthday) const {
  const int price = isInActivityTime() ? discounted(Discount, Price) : Price;
  if (!birthday) return price;
  // The birthday price starts from the full Price, so the two discounts don't add up; the lower
  // price counts.
  return std::min(price, discounted(0.1f, Price * GlobalDef::getValue("STAFFBIRTHDAY_DRESS_SALE_VALUE")));
}

bool DressDefBean::isShow() const {
  return ServerTime::now() >= tableTime(ShowTime) && (isInActivityTime() || (Visible && salesType));
}

}  // namespace game
