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

bool MapLayer::getnojj(int x, int y, const List<Ptr<JiaJu>>& list) { return !actorOnCell(list, x, y); }

void MapLayer::kuojian(const Ref<BuyExpandResponse>& response) {
  using C = CellData;
  const bool alongX = C::roomwidth < response->tileXSum || C::roomheight >= response->tileYSum;
  if (configflag) jjconfignode->putDownOrReturn();
  const FurnitureList asOnServer = configflag ? NetSender::piecesBeforeTheirChange() : FurnitureList();
  growShell(alongX);
  gameData->setRestaurantXTileSum(C::roomwidth);
  gameData->setRestaurantYTileSum(C::roomheight);
  gameData->setStaffRoomXTileSum(C::uproomwidth);
  gameData->setStaffRoomYTileSum(C::uproomheight);
  visitbean->addFurnitures(response->newAddFurnitures);
  dressFloorsAndWalls(response->newAddFurnitures);
  moveFurnitureWithWall(alongX);
  storeEvent();
  if (!configflag) return;

  NetSender::addprepareDataBeforeCafeArrangement(response->newAddFurnitures);
  NetSender::reprepareDataBeforeCafeArrangement();
  for (const Ref<StorageFurniture>& piece : asOnServer) {  // what the player had moved before must still be saved
    RoomPlan::moveWithWall(*piece, alongX);
    UserBean::getFurnitureFrom(NetSender::pre_furniture, piece->uid)->copyPositionFrom(*piece);
  }
  jjconfignode->asBatch([&] { moveChangeSetWithWall(alongX); });
}

void MapLayer::kuojian() {
  const bool alongX = CellData::roomwidth == CellData::roomheight;
  growShell(alongX);
  dressFloorsAndWalls(gameData->storageFurnitureList);
  moveFurnitureWithWall(alongX);
}

void MapLayer::growShell(bool alongX) {
  for (const Ptr<JiaJu>& piece : jjlist) piece->qingX();
  ++(alongX ? CellData::roomwidth : CellData::roomheight);
  ++(alongX ? CellData::uproomwidth : CellData::uproomheight);
  CellData::refreshup();
  pmap->kuojian();
  kuojianwall(alongX);
}

void MapLayer::kuojianwall(bool alongX) {
  for (const Ptr<JiaJu>& slot : slots()) slot->kuojian(alongX);
  weiqiang->resetweiqiang();
  weiqianghei->resetweiqiang();
  layShell(false);
}

void MapLayer::dressFloorsAndWalls(const List<Ref<StorageFurniture>>& records) {
  for (const Ref<StorageFurniture>& record : records) {
    if (record->useType == StorageFurniture::NOT_IN_USE) continue;
    if (record->type == F_WallDef::type) setwallbean(record);
    if (record->type == F_FloorDef::type) setdibanbean(record);
  }
}

void MapLayer::moveFurnitureWithWall(bool alongX) {
  for (const Ptr<JiaJu>& piece : jjlist) piece->kuojian(alongX);
  upmenkuang->kuojian(alongX);
  for (const Ptr<JiaJu>& piece : jjlist) clearEventByJJ(piece, false);
  if (jjconfignode) jjconfignode->freeBlockedGirls();
  yupaixu(true);
}

// The hidden pieces have moved with the wall, too. They have taken cells and changed records that belong to visible
// pieces at the moment, so this sets those again.
void MapLayer::moveChangeSetWithWall(bool alongX) {
  for (const List<Ptr<JiaJu>>& hidden : {jjconfignode->floorlist, jjconfignode->walllist})
    for (const Ptr<JiaJu>& piece : hidden) piece->kuojian(alongX);
  pmap->kuojian();
  for (const Ptr<JiaJu>& counter : waimailist) counter->huaX();
  for (const Ptr<JiaJu>& piece : jjlist) {
    if (!piece->visible) continue;
    piece->huaX();
    if (piece->bigkind != JiaJu::JJK_NIUDAN) piece->noteInRecord();
  }
  if (weiqiangbeanindexconfiging != weiqiangbeanindex) huanweiqiang(weiqiangbeanindexconfiging);
}

}  // namespace game
