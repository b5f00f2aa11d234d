// Prices that depend on the activities running today.
#include "api/activity.h"
#include "defs/rows/furniture.h"
#include "defs/rows/shops.h"

namespace game {

// Other pieces of a theme are drawn, not bought: an activity makes their draw cheaper instead.
int FurnitureDefBean::getActualPrice() const {
  return priceInSale(type == Statics::TYPE_F_OUTWALL ? ActivityUIUnits::themeActivityDiscount(zhutiid) : 1);
}

int ThemePoolTypeDef::getActualPrice(int id, bool ten) {
  return priceInSale(id, ten, ActivityUIUnits::themeActivityDiscount(id));
}

bool ThemePoolTypeDef::isDiscounted(const Ref<ThemePoolTypeBean>& theme) {
  return ActivityUIUnits::themeActivityDiscount(theme->Id) > 0 || isInActivityTime(theme);
}

}  // namespace game
