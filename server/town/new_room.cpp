#include "server/town/new_room.h"

#include "defs/numbers/item_types.h"
#include "defs/rows/restaurant.h"
#include "server/town/furnisher.h"

namespace game::server {

namespace {

using namespace Statics;

constexpr Design pinkTable{TYPE_TABLE, 0}, mintTable{TYPE_TABLE, 1}, honeyTable{TYPE_TABLE, 2},
    woodenTable{TYPE_TABLE, 3};
constexpr Design heartChair{TYPE_CHAIR, 0}, shellChair{TYPE_CHAIR, 1}, starChair{TYPE_CHAIR, 2},
    catChair{TYPE_CHAIR, 3};
constexpr Design mintStove{TYPE_KITCHEN, 0}, pinkStove{TYPE_KITCHEN, 1};
constexpr Design pinkCabinet{TYPE_CONTAINER, 0};
constexpr Design creamTile{TYPE_FLOOR, 0}, caramelTile{TYPE_FLOOR, 1}, planks{TYPE_FLOOR, 2};
constexpr Design pinkStripes{TYPE_WALL, 0}, lilacStars{TYPE_WALL, 3};
constexpr Design leafyPlant{TYPE_DECO, 0}, topiary{TYPE_DECO, 1}, cherryTree{TYPE_DECO, 2}, foldingBoard{TYPE_DECO, 3},
    teddy{TYPE_DECO, 4}, floorLamp{TYPE_DECO, 5}, till{TYPE_DECO, 7};
constexpr Design pinkWindow{TYPE_WALLDECO, 0}, mintWindow{TYPE_WALLDECO, 1}, menuBoard{TYPE_WALLDECO, 2},
    cupcakePicture{TYPE_WALLDECO, 3}, cupShelf{TYPE_WALLDECO, 4}, wallClock{TYPE_WALLDECO, 5},
    kitchenTools{TYPE_WALLDECO, 6}, bunting{TYPE_WALLDECO, 7};
constexpr Design pinkCarpet{TYPE_F_CARPET, 0}, mintCarpet{TYPE_F_CARPET, 1}, runner{TYPE_F_CARPET, 3};
constexpr Design coffeeBar{TYPE_F_SECONDFLOOR, 4}, guitar{TYPE_F_SECONDFLOOR, 5}, sofa{TYPE_F_SECONDFLOOR, 8},
    easyChair{TYPE_F_SECONDFLOOR, 9}, bed{TYPE_F_SECONDFLOOR, 10};
constexpr Design strawberryHouse{TYPE_F_OUTWALL, 0}, takeOutCounter{TYPE_VENDING, 0};

// The floor is x 19 to 25, y 25 to 31, with the door at (25, 27) and (25, 28). The rows y 27 and 29 are the aisles.
constexpr Placed restaurant[] = {
    // The kitchen, with its cooks between stove and wall, so that they look into the room.
    {mintStove, 21, 30, upperRight},
    {pinkStove, 22, 30, upperRight},
    {till, 24, 30, upperLeft},
    {pinkCabinet, 19, 29},
    {leafyPlant, 19, 31},
    {cherryTree, 25, 31},
    // The guests' side.
    {mintCarpet, 19, 26},
    {mintTable, 20, 27, upperRight},
    {shellChair, 20, 28, lowerLeft},
    {pinkCarpet, 22, 25},
    {pinkTable, 23, 26, upperLeft},
    {heartChair, 22, 26, lowerRight},
    {honeyTable, 21, 25, upperLeft},
    {starChair, 20, 25, lowerRight},
    {woodenTable, 22, 28, lowerRight},
    {catChair, 23, 28, upperLeft},
    {runner, 23, 29, upperLeft},
    {teddy, 19, 28, lowerRight},
    {topiary, 19, 25},
    {foldingBoard, 25, 25},
    // The left wall.
    {pinkWindow, 18, 25, upperLeft},
    {menuBoard, 18, 26, upperLeft},
    {mintWindow, 18, 28, upperLeft},
    {bunting, 18, 29, upperLeft},
    {cupcakePicture, 18, 31, upperLeft},
    // The right wall.
    {wallClock, 19, 32, upperRight},
    {mintWindow, 20, 32, upperRight},
    {kitchenTools, 21, 32, upperRight},
    {cupShelf, 23, 32, upperRight},
    {pinkWindow, 25, 32, upperRight},
    // Outside.
    {strawberryHouse, 25, 25},
    {takeOutCounter, 3, 24},
};

// The staff room is x 15 to 17, y 33 to 35; the balcony reaches to x 21 and y 29. The way from the stairs at (15, 35)
// and (16, 35) to the balcony's door at (17, 33) stays free.
constexpr Placed upstairs[] = {
    {bed, 15, 33, upperLeft},
    {pinkWindow, 14, 34, upperLeft},
    {cupcakePicture, 14, 33, upperLeft},
    {wallClock, 17, 36, upperRight},
    {coffeeBar, 19, 35},
    {easyChair, 20, 35},
    {cherryTree, 21, 35},
    {pinkCarpet, 18, 30},
    {sofa, 18, 31, upperLeft},
    {easyChair, 19, 32},
    {guitar, 17, 30},
    {floorLamp, 15, 32},
    {teddy, 15, 31, lowerRight},
    {topiary, 15, 29},
    {leafyPlant, 21, 29},
};

}  // namespace

void furnishNewRooms(GameData& data) {
  setRoomSize(data, *Expand_Restaurant::datas.first());

  Furnisher below(data, StorageFurniture::USE_IN_CAFE);
  below.shell(creamTile, caramelTile, pinkStripes);
  for (const Placed& piece : restaurant) below.put(piece);

  Furnisher above(data, StorageFurniture::USE_IN_STAFFROOM);
  above.shell(planks, planks, lilacStars);
  for (const Placed& piece : upstairs) above.put(piece);
}

// Whether the player buys this piece in the tutorial. Its script names the same places.
static bool isBoughtInTutorial(const Placed& piece) {
  const auto is = [&](Design design) { return piece.design.type == design.type && piece.design.id == design.id; };
  return is(pinkTable) || is(heartChair) || is(leafyPlant) || is(mintWindow);
}

// Whether the tutorial takes this piece out of the room. It gives back only what the player buys.
static bool isHeldBack(const Placed& piece) {
  const int type = piece.design.type;
  return type == TYPE_TABLE || type == TYPE_CHAIR || type == TYPE_DECO ||
         (type == TYPE_WALLDECO && piece.facing != upperLeft);
}

void furnishRoomsOfPupil(GameData& data) {
  setRoomSize(data, *Expand_Restaurant::datas[1]);
  const auto putIntoWiderRoom = [&](Furnisher& floor, const Placed& piece) -> StorageFurniture& {
    floor.put(piece);
    RoomPlan::moveWithWall(*data.storageFurnitureList.last(), true);
    return *data.storageFurnitureList.last();
  };

  Furnisher below(data, StorageFurniture::USE_IN_CAFE);
  below.shell(creamTile, caramelTile, pinkStripes);
  for (const Placed& piece : restaurant) {
    StorageFurniture& record = putIntoWiderRoom(below, piece);
    const bool isSecondStove = piece.design.type == TYPE_KITCHEN && piece.design.id == pinkStove.id;
    if (isSecondStove || (isHeldBack(piece) && !isBoughtInTutorial(piece)))
      record.useType = StorageFurniture::NOT_IN_USE;
  }

  Furnisher above(data, StorageFurniture::USE_IN_STAFFROOM);
  above.shell(planks, planks, lilacStars);
  for (const Placed& piece : upstairs) putIntoWiderRoom(above, piece);
}

}  // namespace game::server
