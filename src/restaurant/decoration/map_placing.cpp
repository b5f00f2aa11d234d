// Adds pieces to the room: from the shop, from the warehouse, or all at once by a blueprint.
#include "api/main_screen.h"
#include "api/teaching.h"
#include "defs/rows/shops.h"
#include "defs/rules/furniture_traits.h"
#include "model/beans/belongings/blueprint.h"
#include "model/rules/furniture_actions.h"
#include "model/rules/layouts.h"
#include "model/rules/room_plan.h"
#include "restaurant/actors/prefabs.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"
#include "text/names/restaurant.h"
#include "ui/core/ui_feedback.h"

namespace game {

namespace placing {

using namespace Statics;

constexpr int outerWindow = 57;

struct Spot {
  int x, y, facing;
};

int layerOfType(int type) {
  using enum FurnitureTraits::Place;
  if (type == outerWindow) return MapArranging::CONFIG_JIAJU;
  switch (traitsOf(type)->place) {
    case tile:
    case wallpaper:
    case screen: return MapArranging::CONFIG_DIBAN;
    case carpet: return MapArranging::CONFIG_DITAN;
    default: return MapArranging::CONFIG_JIAJU;
  }
}

// Returns true for the upper floor, false for the ground floor, and none for what fits on both.
std::optional<bool> floorOfType(int type, int where) {
  if (type == outerWindow || type == TYPE_F_OUTWALL) return true;  // the whole house can be seen from there
  const bool isNewTree = (type == TYPE_MONTHCARD || type == TYPE_FUNCTION) && where != JiaJu::fromWarehouse;
  const FurnitureTraits::Floors floors = traitsOf(type)->floors;
  if (floors == FurnitureTraits::both && !isNewTree) return std::nullopt;
  return floors == FurnitureTraits::above;
}

void showWhereItGoes(MapLayer& map, int type, int where) {
  const int layer = layerOfType(type);
  map.arranging.setconfig(true, layer);
  MainScreen::setModeIndex(layer);
  if (const std::optional<bool> upstairs = floorOfType(type, where)) map.settwoceng(*upstairs, false);
  if (type != TYPE_F_OUTWALL) return;
  PMap::mapscale = 1;
  map.camera.movescreentomid(false);
}

Spot firstSpot(int type, int facing, bool upflag, int where) {
  using C = CellData;
  constexpr int wallOfTutorial = 5;
  const byte storey = RoomPlan::floor(upflag);
  const CellArea room = C::plan().room(storey), floor = C::plan().withBalcony(storey);
  if (type == TYPE_VENDING) return {RoomPlan::columnOfCounters, RoomPlan::rowOfCounter(0), facing};
  if (type == TYPE_F_OUTWALL) return {0, 0, 0};
  if (type == outerWindow) return {C::roomnowbeginx, C::roomnowbeginy - 1, 0};
  if (type == TYPE_WALL || type == TYPE_WALLDECO) {
    const bool isTaught = Teaching::teachflag && !upflag && where == JiaJu::fromShop;
    return {room.left - 1, room.front + (isTaught ? wallOfTutorial : 0), 1};
  }
  if (type == TYPE_FLOOR && upflag) return {room.left + C::uproomwidth / 2, room.front + C::uproomheight / 2, 1};
  return {floor.left + C::roomwidth / 2 - 1, floor.front + C::roomheight / 2, 1};
}

// The view only follows a piece that has no position yet.
void bring(MapLayer& map, const Ref<StorageFurniture>& record, int where, Spot spot, bool byHand) {
  if (byHand) showWhereItGoes(map, record->type, where);
  const bool hasNoPlace = spot.x == -1 && spot.y == -1;
  if (hasNoPlace) spot = firstSpot(record->type, spot.facing, map.twocengflag, where);
  if (const Ptr<JiaJu> goal = Teaching::teachzhishijj; goal && Teaching::teachflag && where == JiaJu::fromShop)
    spot = {goal->cellx, goal->celly, goal->fx};
  record->tileX = byte(spot.x);
  record->tileY = byte(spot.y);
  record->direct = byte(spot.facing);
  map.addjiaju(record, where, map.twocengflag, hasNoPlace, byHand);
}

Ref<StorageFurniture> spareOf(int type, int id) {
  const Ref<StorageFurnitureSet> set = UserBean::own()->furniture.getFurnitureSet(type, id);
  return set ? set->getAvailableStorageFurnitureBean() : nullptr;
}

// Returns copies of the player's trees and prizes, which no layout contains.
FurnitureList unnamedPieces(const GameData& data, byte floor) {
  FurnitureList copies;
  for (const Ref<StorageFurniture>& piece : data.storageFurnitureList)
    if (piece->useType == floor && piece->type != TYPE_VENDING && !Layouts::isShareable(piece->type, piece->id))
      copies.add(piece->copy());
  return copies;
}

// A layout can come from another player. Pieces that this version of the game doesn't know, or for which this room has
// no place, are left out.
template <class Piece>
void furnishWith(MapLayer& map, const List<Ref<Piece>>& pieces) {
  const byte floor = RoomPlan::floor(map.twocengflag);
  const FurnitureList staying = unnamedPieces(*map.gameData, floor);
  const RoomPlan plan(*map.gameData);
  const auto put = [&](const Piece& piece) {
    if (plan.hasPlaceFor({piece.type, piece.id, piece.tileX, piece.tileY, piece.direct}, floor))
      map.arranging.addjiajufromshop(piece.type, piece.id, piece.tileX, piece.tileY, piece.direct,
                                     /*movescreenflag=*/false, /*byHand=*/false);
  };
  map.arranging.jjconfignode->asBatch([&] {
    map.arranging.jjconfignode->delall();
    for (const Ref<Piece>& piece : pieces)
      if (piece->type != TYPE_VENDING && piece->type != TYPE_F_OUTWALL) put(*piece);
    for (const Ref<Piece>& piece : pieces)
      if (piece->type == TYPE_F_OUTWALL && map.twocengflag && GameData::getFurnitureDef(piece->type, piece->id))
        map.arranging.addjiajufromshop(piece->type, piece->id, 0, 0, 0, /*movescreenflag=*/false, /*byHand=*/false);
    for (const Ref<StorageFurniture>& piece : staying) {
      map.arranging.addjiajufromstore(piece->type, piece->id, piece->tileX, piece->tileY, piece->direct,
                                      /*movescreenflag=*/false, /*byHand=*/false);
      map.arranging.jjconfignode->findPlace(false);
    }
    map.arranging.jjconfignode->putDownOrReturn();
  });
}

}  // namespace placing

// ---- one piece

void MapArranging::addjiajufromshop(int type, int id, int x, int y, int facing, bool movescreenflag, bool byHand) {
  jjconfignode->putDownOrReturn();
  if (placing::spareOf(type, id)) return addjiajufromstore(type, id, x, y, facing, movescreenflag, byHand);
  const int64_t unpaidUid = -UserBean::own()->gameData->getNextUID();
  const auto record = make<StorageFurniture>(id, unpaidUid, byte(type), StorageFurniture::NOT_IN_USE, 0, 0, 0);
  placing::bring(map, record, JiaJu::fromShop, {x, y, facing}, byHand);
}

void MapArranging::addjiajufromstore(int type, int id, int x, int y, int facing, bool, bool byHand) {
  jjconfignode->putDownOrReturn();
  if (const Ref<StorageFurniture> record = placing::spareOf(type, id))  // none is left if the player held the last one
    placing::bring(map, record, JiaJu::fromWarehouse, {x, y, facing}, byHand);
}

JiaJu* MapLayer::addjiaju(const Ref<StorageFurniture>& record, int where, bool upflag, bool movescreenflag,
                          bool byHand) {
  const int kind = JiaJu::bigkinddy(record->type);
  if (kind == JiaJu::JJK_WEIQIANG) {
    arranging.tryFront(record, where);
    return nullptr;
  }
  if (kind == JiaJu::JJK_WAIMAI) record->direct = 0;
  JiaJu* piece = newPrefab<JiaJu>("vzhuotest");
  piece->wherecomefrom = where;
  piece->create(0, this, layerFor(kind, record->direct, upflag));
  piece->init(record, where, upflag);
  file(piece, kind, upflag);
  if (where != JiaJu::fromRecord) arranging.jjconfignode->setJJ(piece, true, movescreenflag, byHand);
  if (arranging.configflag && arranging.configcengflag[MapArranging::CONFIG_PINGMIAN]) piece->setpingmode(true);
  return piece;
}

// ---- the front of the house is no piece: choosing one changes all fittings of the theme

void MapArranging::tryFront(const Ref<StorageFurniture>& front, int where) {
  if (map.weiqiangbean && weiqiangbeanindexconfiging == front->id) return;
  if (map.weiqiangbean) map.weiqiangbean->useType = StorageFurniture::NOT_IN_USE;
  huanweiqiang(front->id);
  if (where != JiaJu::fromRecord) jjconfignode->chooseFront(front, where);
}

void MapArranging::huanweiqiang(int id) {
  qiangid = id;
  for (const List<Ptr<JiaJu>>& fittings : {map.zhutilist, map.upfloorlist})
    for (const Ptr<JiaJu>& fitting : fittings) fitting->resetpaint(id);
}

// ---- after the player has paid for the cart

void MapArranging::shopcarbeanreset(const List<Ref<StorageFurniture>>& tempbeanlist1) {
  UserBean& player = *UserBean::own();
  for (const Ref<StorageFurniture>& bought : tempbeanlist1) {
    const auto isSameDesign = [&](const StorageFurniture& tried) {
      return tried.uid < 0 && tried.type == bought->type && tried.id == bought->id;
    };
    const auto replace = [&](Ref<StorageFurniture>& tried) {
      player.furniture.removeStorageFurniture1(tried->uid);
      bought->copyPositionFrom(*tried);
      bought->status = tried->status;
      tried = bought;
    };
    if (Ref<StorageFurniture>& front = jjconfignode->weiqiangbeanshop; front && isSameDesign(*front)) replace(front);
    JiaJu* piece = firstActor(jjconfignode->chejiajulist, [&](const JiaJu& one) { return isSameDesign(*one.jjbean); });
    if (!piece) continue;
    replace(piece->jjbean);
    piece->wherecomefrom = JiaJu::fromWarehouse;
    if (JiaJu* slot = jjconfignode->slotUnder(*piece)) slot->setjjbean(bought);
  }
}

// ---- a whole floor

bool MapArranging::youzuocai() const {
  return anyWith(map.eventlist, [](const CTEvent& event) { return event.isStoveJob(); });
}

void MapArranging::yijianbuzhi(const Ref<PomBlueprint>& blueprint) {
  if (Layouts::isUpstairs(*blueprint) || !youzuocai()) return zhenbuzhi(blueprint);
  const auto& words = rowOf(RestaurantText::breaksOffCooking);
  UIHelp::showTip(words[0], words[1], words[2], ifConfirmed(&map, [blueprint, this] { zhenbuzhi(blueprint); }));
}

void MapArranging::zhenbuzhi(const Ref<PomBlueprint>& blueprint) {
  map.settwoceng(blueprint->type != PomBlueprint::BLUEPRINT_TYPE_CAFE, false);
  setconfig(true, CONFIG_JIAJU);  // if the layout can't be saved, the player can go on from here or give it up
  MainScreen::setModeIndex(CONFIG_JIAJU);
  placing::furnishWith(map, blueprint->furnitures);
  jjconfignode->testall(/*onTheWayOut=*/true, /*byHand=*/false, blueprint->id);
}

void MapArranging::touzhuangxiutest() {
  if (!map.isOwnRestaurant()) {
    storageFurnitureList = map.gameData->storageFurnitureList;
    return;
  }
  setconfig(true, CONFIG_JIAJU);
  MainScreen::setModeIndex(CONFIG_JIAJU);
  const byte floor = RoomPlan::floor(map.twocengflag);
  placing::furnishWith(map, rowsWith(storageFurnitureList, [&](const StorageFurniture& piece) {
                         return piece.useType == floor || (piece.type == F_OutDeco::type && piece.isPutUp());
                       }));
}

// ---- themes

static std::vector<ThemePoints> pointsByTheme(const GameData& data) {
  std::vector<ThemePoints> themes;
  for (int theme = 0; theme < ThemePoolTypeDef::datas.size(); ++theme) themes.push_back({theme, 0});
  for (const Ref<StorageFurniture>& piece : data.storageFurnitureList) {
    if (piece->useType != StorageFurniture::USE_IN_CAFE) continue;
    const Ref<FurnitureDefBean> design = GameData::getFurnitureDef(piece->type, piece->id);
    if (design && size_t(design->zhutiid) < themes.size()) themes[size_t(design->zhutiid)].points += design->GP;
  }
  return themes;
}

List<ThemePoints> MapArranging::gettheme(bool refreshflag) {
  if (!lst.isNull() && !refreshflag) return lst;
  std::vector<ThemePoints> themes = pointsByTheme(*map.gameData);
  std::erase_if(themes, [](const ThemePoints& theme) { return theme.points <= 0; });
  std::ranges::stable_sort(themes, std::greater(), &ThemePoints::points);
  lst = List<ThemePoints>();
  lst.raw() = themes;
  return lst;
}

int MapArranging::getthemegp(int themeid) const {
  const std::vector<ThemePoints> themes = pointsByTheme(*map.gameData);
  return size_t(themeid) < themes.size() ? themes[size_t(themeid)].points : 0;
}

}  // namespace game
