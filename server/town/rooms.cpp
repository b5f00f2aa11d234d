// Stoves stand along the right wall, and cabinets along the left one. The rest of a floor has islands of 2 x 2 cells
// with aisles around them, so that every piece can be reached, whatever the tables contain.
#include "server/town/rooms.h"

#include "defs/numbers/unlock_levels.h"
#include "defs/rows/furniture.h"
#include "defs/rules/pastimes.h"
#include "model/beans/people/user.h"
#include "server/town/counters.h"
#include "server/town/furnisher.h"

namespace game::server {

using namespace Statics;

namespace {

constexpr int kIslandStep = 3;

Area islandAt(int x, int y) { return {x, x + 1, y, y + 1}; }

class Decorator {
 public:
  Decorator(GameData& data, const Style& style)
      : data_(data),
        style_(style),
        below_(data, StorageFurniture::USE_IN_CAFE),
        above_(data, StorageFurniture::USE_IN_STAFFROOM) {}

  void restaurant() {
    constexpr int floorsByColour[][2] = {{strawberryMilk, mint}, {cream, mint}, {cream, caramel}, {planks, planks}};
    const auto [tile, otherTile] = floorsByColour[style_.colour];
    below_.shell(pick(TYPE_FLOOR, tile), pick(TYPE_FLOOR, otherTile), own(TYPE_WALL));
    trees();
    kitchen();
    cabinets();
    diningRoom();
    hangOnWalls(below_, below_.room.left);
    outside();
  }

  // The room's door is in the back corner, and the balcony's door in the front corner. The aisles connect them.
  void upstairs() {
    constexpr int balconyWidth = RoomPlan::balconyWidth;
    const Area room = above_.room;
    above_.shell(pick(TYPE_FLOOR, planks), pick(TYPE_FLOOR, planks), pick(TYPE_WALL, style_.colour + 1));
    hangOnWalls(above_, room.left + 2);
    lounge({room.left, room.right - 1, room.front, room.back - 1});
    for (int x = room.left + kIslandStep; x < room.right; ++x)
      if ((x - room.left) % kIslandStep < 2)
        above_.putIfFree({x % 2 ? next(TYPE_DECO, oneCell) : nextPastime(isSmallAtWall), x, room.back}, room);
    lounge({room.right + balconyWidth - 1, room.right + balconyWidth, room.front - 1, room.back - 1});
    lounge({room.left, room.right + balconyWidth, room.front - balconyWidth, room.front - balconyWidth + 1});
  }

 private:
  // ---- designs

  enum PlainFloor { cream, caramel, planks, mint, strawberryMilk };

  enum Size { anySize, oneCell };

  Design pick(int type, int number, Size size = anySize) const {
    const FurnitureRows all = rowsWith(GameData::getFurnitureDefList(type),
                                       [=](auto& row) { return size == anySize || row.XTile * row.YTile == 1; });
    FurnitureRows rows = rowsWith(all, [&](auto& row) { return row.zhutiid == style_.theme; });
    if (rows.empty()) rows = rowsWith(all, [](auto& row) { return row.zhutiid < 0; });
    return {type, rows[number % rows.size()]->Id};
  }
  Design own(int type) const { return pick(type, style_.colour); }
  Design next(int type, Size size = anySize) { return pick(type, style_.colour + turns_[type]++, size); }

  // Chooses a decoration for an island. A theme has only two, so others come between them.
  Design sightOn(int island) {
    return style_.theme >= 0 && island % 2 == 1 ? nextCompanion() : next(TYPE_DECO, oneCell);
  }

  // Chooses a plant or lamp to go with the theme. Pink trees don't suit the themes of cats and night.
  Design nextCompanion() {
    enum { leafyPlant, topiary, cherryTree, floorLamp = 5 };
    constexpr int catTheme = 2;
    constexpr int trees[] = {topiary, cherryTree}, withoutPink[] = {floorLamp, leafyPlant};
    return {TYPE_DECO, (style_.theme < catTheme ? trees : withoutPink)[companions_++ % 2]};
  }

  // Of all fitting designs, chooses the one that the player has the fewest of. Those on which girls rest come first.
  template <class Test>
  Design nextPastime(Test fits) {
    constexpr int sofa = 8;
    const int designs = F_SecondFloor::datas.size();
    int chosen = -1;
    for (int turn = 0; turn < designs; ++turn) {
      const int design = (sofa + style_.colour + turn) % designs;
      if (fits(PastimeUse::of(design)) && (chosen < 0 || pastimes_[design] < pastimes_[chosen])) chosen = design;
    }
    ++pastimes_[chosen];
    return {TYPE_F_SECONDFLOOR, chosen};
  }
  static bool isSmallAtWall(const PastimeUse& use) { return use.standsAtWall() && use.length == 1; }

  // ---- the restaurant

  // Puts the trees into the corners at the ends of the kitchen, where nobody has to pass.
  void trees() {
    constexpr int diamondTreeLevel = 8;
    const Area room = below_.room;
    const int level = data_.getRestaurantLevel();
    if (level >= PellixStatic::LOCK_LV_WISHTREE) below_.putIfFree({{TYPE_FUNCTION, 0}, room.left, room.back}, room);
    if (level >= diamondTreeLevel) below_.putIfFree({{TYPE_MONTHCARD, 0}, room.right, room.back}, room);
  }

  // Puts the stoves in pairs, so that each cook can get to her place between stove and wall.
  void kitchen() {
    const Area room = below_.room;
    int left = data_.getMaxKitchenSum();
    for (int x = room.left + 2; x < room.right; ++x) {
      if ((x - room.left) % kIslandStep == 1) continue;
      const Placed stove{pick(TYPE_KITCHEN, style_.colour, oneCell), x, room.back - 1, upperRight};
      if (left > 0 && below_.putIfFree(stove, room))
        --left;
      else
        below_.putIfFree({next(TYPE_DECO, oneCell), x, room.back}, room);
    }
    below_.putIfFree({next(TYPE_DECO, oneCell), room.left, room.back}, room);
  }

  void cabinets() {
    const Area room = below_.room;
    const Area wall{room.left, room.left, room.front, room.back - 1};
    int left = data_.getMaxContainerSum();
    for (int y = wall.back; y >= wall.front; --y)
      if (left > 0 && below_.putIfFree({own(TYPE_CONTAINER), wall.left, y}, wall)) --left;
    for (int y = wall.front; y <= wall.back; y += 2)
      below_.putIfFree({next(TYPE_DECO, oneCell), wall.left, y, lowerRight}, wall);
  }

  void diningRoom() {
    const Area room = below_.room;
    const Area zone{room.left + 2, room.right - 1, room.front, room.back - 3};
    std::vector<std::pair<int, int>> islands;
    for (int x = zone.right - 1; x >= zone.left; x -= kIslandStep)
      for (int y = zone.front; y < zone.back; y += kIslandStep) islands.push_back({x, y});
    const int count = int(islands.size());
    const int tables = tablesFilledAt(data_.getRestaurantLevel());
    for (int i = 0; i < count; ++i) {
      const auto [x, y] = islands[size_t(i)];
      const int tablesHere = (i + 1) * tables / count - i * tables / count;
      if (tablesHere > 1)
        tablesForTwo(x, y, i);
      else if (tablesHere == 1)
        nook(x, y, i);
      else
        bower(x, y, i);
    }
  }

  // Enough tables for the usual number of guests, and for those of a party.
  static int tablesFilledAt(int level) { return 4 + level / 6; }

  // The guest looks across the table to the lower left. Dishes come from the cabinets on that side. So the waitress
  // stops beside the table, and not in front of the guest's face.
  void seat(int x, int y, int shade) {
    const int colour = style_.colour + shade % 2;
    below_.putIfFree({pick(TYPE_CHAIR, colour, oneCell), x, y + 1, lowerLeft}, below_.room);
    below_.putIfFree({pick(TYPE_TABLE, colour, oneCell), x, y, upperRight}, below_.room);
  }

  void tablesForTwo(int x, int y, int shade) {
    for (int side : {x, x + 1}) seat(side, y, shade);
  }

  // One table on a carpet, with a decoration behind it. The cell before the decoration is for the waitress.
  void nook(int x, int y, int island) {
    below_.putIfFree({own(TYPE_F_CARPET), x, y - 1}, below_.room);
    seat(x + 1, y, 0);
    below_.putIfFree({sightOn(island), x, y + 1}, below_.room);
  }

  // An island without a table. Half of these have only one decoration, because a large room needs quiet places.
  void bower(int x, int y, int island) {
    below_.putIfFree({own(TYPE_F_CARPET), x, y - 1}, below_.room);
    below_.putIfFree({sightOn(island), x, y + 1}, below_.room);
    if (island % 2 == 0) below_.putIfFree({nextCompanion(), x + 1, y + 1}, below_.room);
  }

  void outside() {
    below_.put({own(TYPE_F_OUTWALL), below_.room.right, below_.room.front});
    int counters = 0;
    for (int level : kCounterLevels) {
      if (data_.getRestaurantLevel() < level) continue;
      below_.put({pick(TYPE_VENDING, style_.colour + counters), kCounterX, rowOfCounter(counters)});
      ++counters;
    }
    data_.userData->vending_sum = data_.vendingSum = counters;
  }

  // ---- both floors

  void hangOnWalls(Furnisher& floor, int fromX) {
    const Area room = floor.room;
    const Area left{room.left - 1, room.left - 1, room.front, room.back},
        right{fromX, room.right, room.back + 1, room.back + 1};
    for (int y = left.front; y <= left.back; y += 2)
      floor.putIfFree({next(TYPE_WALLDECO), left.left, y, upperLeft}, left);
    for (int x = right.left; x <= right.right; x += 2)
      floor.putIfFree({next(TYPE_WALLDECO), x, right.back, upperRight}, right);
  }

  void lounge(const Area& zone) {
    for (int x = zone.left; x < zone.right; x += kIslandStep)
      for (int y = zone.front; y < zone.back; y += kIslandStep) {
        const Area island = islandAt(x, y);
        const bool isAtEdge = x == above_.room.left;
        const bool isAtWall = isAtEdge && y >= above_.room.front;
        const Design pastime = nextPastime([=](const PastimeUse& use) {
          return use.standsAtWall() == isAtWall && !(isAtEdge && use.keepsUsersCell());
        });
        if ((x + y) / kIslandStep % 2 == 0) above_.putIfFree({next(TYPE_F_CARPET), x, y}, zone);
        above_.putIfFree({pastime, x, y, isAtWall ? upperLeft : lowerLeft}, island);
        // Small, and behind the other piece, so it hides nothing.
        above_.putIfFree({next(TYPE_DECO, oneCell), x, y + 1}, island);
      }
  }

  GameData& data_;
  Style style_;
  Furnisher below_, above_;
  std::map<int, int> turns_;  // by type: how many designs have been used, one row after the other
  std::map<int, int> pastimes_;
  int companions_ = 0;
};

}  // namespace

void furnishRooms(GameData& data, const Style& style) {
  const auto allowed = [&](auto& size) { return size.UnlockLv <= data.getRestaurantLevel(); };
  setRoomSize(data, *rowsWith(Expand_Restaurant::datas, allowed).last());
  Decorator decorator(data, style);
  decorator.restaurant();
  decorator.upstairs();
}

}  // namespace game::server
