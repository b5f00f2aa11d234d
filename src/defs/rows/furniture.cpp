/*
 * Works out what a piece costs in a sale and brings when sold, orders pieces for the shop, and
 * reads the effects of upper floor pieces.
 */
#include "defs/rows/furniture.h"

#include "defs/rules/formulas.h"

namespace game {

int FurnitureDefBean::priceInSale(double themeDiscount) const {
  float factor = isInActivityTime() ? Discount : 1;
  // The smaller factor wins; the two aren't multiplied. Factors 0.8 and 0.7 give 0.7.
  if (type == Statics::TYPE_F_OUTWALL && themeDiscount > 0) factor = std::min(factor, float(themeDiscount));
  return discounted(factor, Price);
}

bool FurnitureDefBean::isBoughtBack() const {
  return isSell && type != Statics::TYPE_MONTHCARD && type != Statics::TYPE_FUNCTION;
}

// What is free brings nothing, or players could take and sell it again and again.
int FurnitureDefBean::sellingPrice() const {
  return Price > 0 ? FormulaHandle::getItemSellPrice(CurrencyType, Price) : 0;
}

FurnitureRows DefFaction::orderFurniture(const FurnitureRows& list) {
  // Sorting a copy keeps each id equal to its index in the table. Pieces with the same `Sequence`
  // keep their order.
  FurnitureRows sorted = list.copy();
  std::stable_sort(sorted.raw().begin(), sorted.raw().end(), [](const AnyRef& a, const AnyRef& b) {
    return static_cast<FurnitureDefBean*>(a.record)->Sequence < static_cast<FurnitureDefBean*>(b.record)->Sequence;
  });
  return sorted;
}

int Furniture_EventBean::getExpAdd() const { return effType.contains(Furniture_EventDef::EXP_ADD) ? Value : 0; }
int Furniture_EventBean::getPowerAdd() const { return effType.contains(Furniture_EventDef::POWER_ADD) ? Value : 0; }

}  // namespace game
