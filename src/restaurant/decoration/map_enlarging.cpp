// The house grows by a row of cells. Its front stays where it is: a back wall moves outwards, and the furniture moves
// with it.
#include "api/decoration.h"
#include "defs/rows/furniture.h"
#include "model/rules/room_plan.h"
#include "protocol/restaurant.h"
#include "restaurant/decoration/furniture_requests.h"
#include "restaurant/decoration/jj_config_node.h"
#include "restaurant/scene/actor_lists.h"

namespace game {

bool MapArranging::getnojj(int x, int y, const List<Ptr<JiaJu>>& list) { return !actorOnCell(list, x, y); }

void MapArranging::kuojian(const Ref<BuyExpandResponse>& response) {
  using C = CellData;
  const bool alongX = C::roomwidth < response->tileXSum || C::roomheight >= response->tileYSum;
  if (configflag) jjconfignode->putDownOrReturn();
  const FurnitureList asOnServer = configflag ? NetSender::piecesBeforeTheirChange() : FurnitureList();
  growShell(alongX);
  map.gameData->setRestaurantXTileSum(C::roomwidth);
  map.gameData->setRestaurantYTileSum(C::roomheight);
  map.gameData->setStaffRoomXTileSum(C::uproomwidth);
  map.gameData->setStaffRoomYTileSum(C::uproomheight);
  map.visitbean->furniture.addFurnitures(response->newAddFurnitures);
  dressFloorsAndWalls(response->newAddFurnitures);
  moveFurnitureWithWall(alongX);
  map.storeEvent();
  if (!configflag) return;

  NetSender::addprepareDataBeforeCafeArrangement(response->newAddFurnitures);
  NetSender::reprepareDataBeforeCafeArrangement();
  for (const Ref<StorageFurniture>& piece : asOnServer) {  // what the player had moved before must still be saved
    RoomPlan::moveWithWall(*piece, alongX);
    PlayerFurniture::getFurnitureFrom(NetSender::pre_furniture, piece->uid)->copyPositionFrom(*piece);
  }
  jjconfignode->asBatch([&] { moveChangeSetWithWall(alongX); });
}

void MapArranging::kuojian() {
  const bool alongX = CellData::roomwidth == CellData::roomheight;
  growShell(alongX);
  dressFloorsAndWalls(map.gameData->storageFurnitureList);
  moveFurnitureWithWall(alongX);
}

void MapArranging::growShell(bool alongX) {
  for (const Ptr<JiaJu>& piece : map.jjlist) piece->footprint.qingX();
  ++(alongX ? CellData::roomwidth : CellData::roomheight);
  ++(alongX ? CellData::uproomwidth : CellData::uproomheight);
  CellData::refreshup();
  map.pmap->kuojian();
  kuojianwall(alongX);
}

void MapArranging::kuojianwall(bool alongX) {
  for (const Ptr<JiaJu>& slot : map.slots()) slot->kuojian(alongX);
  map.weiqiang->resetweiqiang();
  map.weiqianghei->resetweiqiang();
  map.layShell(false);
}

void MapArranging::dressFloorsAndWalls(const List<Ref<StorageFurniture>>& records) {
  for (const Ref<StorageFurniture>& record : records) {
    if (!record->isPutUp()) continue;
    if (record->type == F_WallDef::type) map.setwallbean(record);
    if (record->type == F_FloorDef::type) map.setdibanbean(record);
  }
}

void MapArranging::moveFurnitureWithWall(bool alongX) {
  for (const Ptr<JiaJu>& piece : map.jjlist) piece->kuojian(alongX);
  map.upmenkuang->kuojian(alongX);
  for (const Ptr<JiaJu>& piece : map.jjlist) map.clearEventByJJ(piece, false);
  if (jjconfignode) jjconfignode->freeBlockedGirls();
  map.order.yupaixu(true);
}

// The hidden pieces have moved with the wall, too. They have taken cells and changed records that belong to visible
// pieces at the moment, so this sets those again.
void MapArranging::moveChangeSetWithWall(bool alongX) {
  for (const List<Ptr<JiaJu>>& hidden : {jjconfignode->floorlist, jjconfignode->walllist})
    for (const Ptr<JiaJu>& piece : hidden) piece->kuojian(alongX);
  map.pmap->kuojian();
  for (const Ptr<JiaJu>& counter : map.waimailist) counter->footprint.huaX();
  for (const Ptr<JiaJu>& piece : map.jjlist) {
    if (!piece->visible) continue;
    piece->footprint.huaX();
    if (piece->bigkind != JiaJu::JJK_NIUDAN) piece->noteInRecord();
  }
  if (weiqiangbeanindexconfiging != map.weiqiangbeanindex) huanweiqiang(weiqiangbeanindexconfiging);
}

}  // namespace game
