#include "defs/rules/furniture_traits.h"

#include <algorithm>

namespace game {

namespace {

using T = FurnitureTraits;
using enum T::Place;

constexpr bool staysAtHome = false;  // blueprints leave it out

constexpr T kTraits[] = {
    {F_TableDef::type, F_TableDef::datas, "Table", standing, T::below, true, 40, 70, Monitor::tableDesigns},
    {F_ChairDef::type, F_ChairDef::datas, "Chair", standing, T::below, true, 41, 71, Monitor::chairDesigns},
    {F_KitchenDef::type, F_KitchenDef::datas, "Kitchen", standing, T::below, true, 42, 72, Monitor::stoveDesigns},
    {F_ContainerDef::type, F_ContainerDef::datas, "DishContainer", standing, T::below, true, 43, 73,
     Monitor::cabinetDesigns},
    {F_VendingDef::type, F_VendingDef::datas, "Vending", counter, T::below, staysAtHome},
    {F_FloorDef::type, F_FloorDef::datas, "Floor", tile, T::both, true, 44, 74, Monitor::floorDesigns},
    {F_WallDef::type, F_WallDef::datas, "Wall", wallpaper, T::both, true, 45, 75, Monitor::wallDesigns},
    {F_DecoDef::type, F_DecoDef::datas, "Deco", standing, T::both, true, 46, 76, Monitor::decoDesigns},
    {F_WallDecoDef::type, F_WallDecoDef::datas, "WallDeco", onWall, T::both, true, 47, Monitor::wallDecosPutUp,
     Monitor::wallDecoDesigns},
    {F_SecondFloor::type, F_SecondFloor::datas, "SecondFloor", standing, T::above, true, Monitor::pastimesBought, 191},
    {F_ShelfDef::type, F_ShelfDef::datas, "Shelf", standing, T::below, true, 48, 78},
    {F_MonthCardDef::type, F_MonthCardDef::datas, "MonthCard", standing, T::both, staysAtHome},
    {F_OutDeco::type, F_OutDeco::datas, "OutDeco", front, T::below, true, 49, 79, Monitor::outerWallDesigns},
    {F_GashaponDef::type, F_GashaponDef::datas, "Gashapon", beforeHouse, T::below},
    {F_RailDef::type, F_RailDef::datas, "Rail", screen, T::both},
    {F_CarpetDef::type, F_CarpetDef::datas, "Carpet", carpet, T::both},
    {F_FunctionDef::type, F_FunctionDef::datas, "function", standing, T::both, staysAtHome},
};

}  // namespace

std::string T::icons() const { return place == beforeHouse ? "" : std::string("Icon_") + drawings; }

std::span<const T> allFurniture() { return kTraits; }

const T* traitsOf(int type) {
  const T* row = std::ranges::find(kTraits, type, &T::type);
  return row == std::end(kTraits) ? nullptr : row;
}

}  // namespace game
