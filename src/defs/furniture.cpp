/*
 * Orders furniture rows by Sequence and tells what a furniture event adds.
 */
#include "defs/furniture.h"

namespace game {

FurnitureRows DefFaction::orderFurniture(const FurnitureRows& list) {
  // Sorts a copy, so the caller's list keeps its order. Rows of equal Sequence stay in the order
  // they had.
  FurnitureRows sorted = list.copy();
  std::stable_sort(sorted.raw().begin(), sorted.raw().end(), [](const AnyRef& a, const AnyRef& b) {
    return static_cast<FurnitureDefBean*>(a.o)->Sequence < static_cast<FurnitureDefBean*>(b.o)->Sequence;
  });
  return sorted;
}

// An event has one Value; if effType contains both effects, it counts in full for each.
int Furniture_EventBean::getExpAdd() const { return effType.contains(Furniture_EventDef::EXP_ADD) ? Value : 0; }
int Furniture_EventBean::getPowerAdd() const { return effType.contains(Furniture_EventDef::POWER_ADD) ? Value : 0; }

}  // namespace game
