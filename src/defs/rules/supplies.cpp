#include "defs/rules/supplies.h"

#include <cmath>

#include "defs/numbers/item_types.h"
#include "defs/rows/global.h"
#include "defs/rules/formulas.h"
#include "engine/values/numbers.h"

namespace game::Supplies {

int tenthsOf(float pricePercent) { return int(roundEven(pricePercent * kUsualPrice)); }

int priceForGuests(int usualPrice, float pricePercent) { return toInt(std::ceil(pricePercent * float(usualPrice))); }

float expectedPrice(int popularity) { return float(std::pow(double(std::max(popularity, 100)), double(0.33f)) / 9); }

int priceForVip(int price, int vipLevel) {
  constexpr int firstWithDiscount = 11;
  if (vipLevel < firstWithDiscount) return price;
  const float factor = GlobalDef::getValueF("PRIVILEGE_MAININGREDISC_VIP" + std::to_string(vipLevel) + "_VALUE");
  return toInt(std::ceil(factor * float(price)));
}

int crystalsFor(const RewardBean& material, int missing) {
  if (missing <= 0) return 0;
  switch (material.getPriceCurrency()) {
    case Statics::TYPE_CRYSTALS: return material.getSinglePrice() * missing;
    case Statics::TYPE_COINS: return FormulaHandle::coinsToCrystal(material.getSinglePrice() * missing);
    default: return 0;
  }
}

int makeUpPrice(int crystalsOfAll) {
  const int price = toInt(std::ceil(GlobalDef::getValueF("PRICE_MATERIALMAKEUP_COE_VALUE") * float(crystalsOfAll)));
  return std::min(price, GlobalDef::getValue("PRICE_MATERIALMAKEUP_MAX_VALUE"));
}

}  // namespace game::Supplies
