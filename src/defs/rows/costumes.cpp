/*
 * Decides what a costume costs now and whether it is on show.
 */
#include "defs/rows/costumes.h"

#include "defs/rows/global.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"

namespace game {

int DressDefBean::getActualPrice(bool birthdayflag) const {
  const int price = isInActivityTime() ? discounted(Discount, Price) : Price;
  if (!birthdayflag) return price;
  const int tenths = GlobalDef::getValue("STAFFBIRTHDAY_DRESS_SALE_VALUE");
  // The birthday offer starts from the full price, so the two discounts don't add up: 200 at 8
  // tenths is 160.
  return std::min(price, int(roundEven(float(Price * tenths) / 10)));
}

bool DressDefBean::isShow() const {
  // A running activity overrides Visible and salesType, but not ShowTime.
  return ServerTime::now() >= Date::parseDate(ShowTime, true) && (isInActivityTime() || (Visible && salesType));
}

}  // namespace game
