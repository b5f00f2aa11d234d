// Buying, arranging and selling furniture, and enlarging the house.
#include <map>
#include <set>

#include "defs/numbers/facings.h"
#include "defs/numbers/monitors.h"
#include "defs/rows/furniture.h"
#include "defs/rows/restaurant.h"
#include "engine/scene/clock.h"
#include "model/player/blocks/staff.h"
#include "model/rules/furniture_actions.h"
#include "model/rules/room_plan.h"
#include "protocol/restaurant.h"
#include "protocol/shop.h"
#include "protocol/storage.h"
#include "server/activities/activities.h"
#include "server/core/disk.h"
#include "server/service/posts.h"

namespace game::server {

using namespace Statics;

// ---- buying and selling

// Whether the player can buy the piece. Players who already have one can get more at any level, even of a theme's piece
// that they have won. But each front can be bought only once, because the house has only one.
static bool isOnOfferTo(const Account& account, const FurnitureDefBean& design, int64_t count) {
  const bool isFront = design.type == TYPE_F_OUTWALL;
  const bool hasOne = bool(account.data->getStorageFurniture(design.type, design.Id));
  if (isFront && (hasOne || count > 1)) return false;
  if (hasOne) return design.salesType || design.zhutiid != -1;
  return design.salesType && design.isShow() && design.UnlockLv <= account.level();
}

static void buyFurniture(Account& account, BuyFurnitureRequest& request, BuyFurnitureResponse& reply) {
  constexpr size_t bytesOfAPiece = 64;  // so small that a thousand tiles use little of the budget
  const int lines = request.furnitureIds.size();
  need(!request.isFamilyFurniture, Response::ERROR_NOT_AVAILABLE);
  need(lines > 0 && request.types.size() == lines && request.numList.size() == lines);
  int64_t exp = 0;
  std::map<int, int64_t> totals;
  for (int i = 0; i < lines; ++i) {
    const FurnitureDefBean& design = need(GameData::getFurnitureDef(request.types[i], request.furnitureIds[i]));
    const int64_t count = request.numList[i];
    const int64_t price = design.priceInSale(themeDiscountFor(account, design.zhutiid)) * count;
    need(isOnOfferTo(account, design, count), design.Name + "现在不出售，请先从购物车里去掉。");
    reply.newFurnitureList.addAll(grant(account, Item{design.type, design.Id, count}, IfFull::refuse).furnitures);
    totals[design.CurrencyType] += price;
    exp += design.EXP * count;
  }
  reply.priceList = payPrices(account, totals, request.agreedPrices);
  needBudgetForDisk(account, size_t(reply.newFurnitureList.size()) * bytesOfAPiece);
  if (exp > 0) grant(account, experience(exp));
}

static void sellFurniture(Account& account, SellFurnitureRequest& request, SellFurnitureResponse& reply) {
  need(!request.furnitureUidList.empty());
  for (const int64_t uid : request.furnitureUidList) {
    const Ref<StorageFurniture> piece = account.data->getStorageFurniture(uid);
    need(!need(piece, Response::FAILED).isPutUp(), Response::FAILED);
    const FurnitureDefBean& design = need(GameData::getFurnitureDef(piece->type, piece->id));
    need(design.isBoughtBack(), Response::FAILED);
    account.data->removeFurniture(piece);
    need(!__builtin_add_overflow(reply.sellPrice, design.sellingPrice(), &reply.sellPrice),
         Response::ERROR_OUT_OF_LIMIT);
  }
  if (reply.sellPrice > 0) grant(account, coins(reply.sellPrice));
}

// ---- arranging

namespace {

using Claim = PiecePlace::Claim;

std::vector<Claim> claimsOf(const StorageFurniture& piece) { return PiecePlace::of(piece).claims(piece.useType); }

void needCellsOfTheirOwn(const GameData& data, const List<Ref<StorageFurniture>>& changed) {
  std::map<Claim, int> claimants;
  for (const auto& piece : data.storageFurnitureList)
    for (const Claim& claim : claimsOf(*piece)) ++claimants[claim];
  for (const auto& piece : changed)
    for (const Claim& claim : claimsOf(*piece)) need(claimants[claim] == 1, Response::FAILED);
}

int countInRestaurant(const GameData& data, int type) {
  return FurnitureActions::Total{Monitor::nothing, type}.of(data);
}

// Removes the jobs on the stove, but not those that its cook has on other stoves. Its cooks are added to `cooks`: they
// get another post when all furniture is in place.
void putStoveAway(GameData& data, int64_t uid, List<Ref<UserStaff>>& cooks) {
  removeAllWith(data.cookSequenceList, [=](auto& job) { return job.furnitureUid == uid; });
  removeAllWith(data.dishUpgradeSequenceList, [=](auto& job) { return job.kitchenUid == uid; });
  for (const Ref<UserStaff>& girl : data.staffList)
    if (girl->isCooker() && girl->furnitureUid == uid) cooks.add(girl);
}

Ref<StorageFurniture> moveAsWished(Account& account, const RoomPlan& plan, const StorageFurniture& wish,
                                   List<Ref<UserStaff>>& cooksWithoutStove) {
  const Ref<StorageFurniture> piece = account.data->getStorageFurniture(wish.uid);
  need(piece && piece->type == wish.type && piece->id == wish.id, Response::FAILED);
  need(!wish.isPutUp() || plan.hasPlaceFor(PiecePlace::of(wish), wish.useType), Response::FAILED);
  const bool isAsItWas = wish.isPutUp() && wish.sameAs(piece);  // the request was repeated, because the reply was lost
  if (isAsItWas) return piece;
  if (piece->type == TYPE_KITCHEN && !wish.isPutUp()) putStoveAway(*account.data, piece->uid, cooksWithoutStove);
  removeAllWith(account.data->staffBlock->trains, [&](auto& training) { return training.furnitureUid == wish.uid; });
  piece->copyPositionFrom(wish);
  FurnitureActions::countArranged(account, *piece);
  return piece;
}

}  // namespace

static void saveArrangement(Account& account, UpdateFurnituresRequest& request, UpdateFurnituresResponse& reply) {
  const GameData& data = *account.data;
  const RoomPlan plan(data);
  const int mostStoves = std::max(data.getMaxKitchenSum(), countInRestaurant(data, TYPE_KITCHEN));
  const int mostCabinets = std::max(data.getMaxContainerSum(), countInRestaurant(data, TYPE_CONTAINER));
  const int counters = countInRestaurant(data, TYPE_VENDING);
  for (const Ref<UserStaff>& girl : data.staffList)
    if (girl->workType == UserStaff::TYPE_STAFFROOM) girl->syncRestEnergy(Clock::now());

  List<Ref<StorageFurniture>> changed;
  std::set<int64_t> named;
  for (const Ref<StorageFurniture>& wish : request.list) {
    need(named.insert(need(wish).uid).second, Response::FAILED);
    changed.add(moveAsWished(account, plan, *wish, reply.changedStaffs));
  }
  need(countInRestaurant(data, TYPE_KITCHEN) <= mostStoves && countInRestaurant(data, TYPE_CONTAINER) <= mostCabinets,
       UpdateFurnituresResponse::ERROR_KITCHEN_OUT_OF_LIMIT);
  need(countInRestaurant(data, TYPE_VENDING) == counters, Response::FAILED);
  needCellsOfTheirOwn(data, changed);
  for (const Ref<UserStaff>& cook : reply.changedStaffs) keepCooking(account, *cook);
}

// ---- enlarging the house

// Whether new cells may be covered with this design for free. Precious ones are left out.
static bool comesWithNewCells(const StorageFurniture& piece) {
  const auto design = GameData::getFurnitureDef(piece.type, piece.id);
  return design && design->salesType && design->zhutiid == -1 && design->CurrencyType == TYPE_COINS;
}

// Floor tiles continue their pattern: the new one is like that two cells farther inside. Otherwise the room gets more
// of its most frequent design.
static int designForNewCell(const GameData& data, byte floor, const PiecePlace& cell, bool alongX) {
  const int x = cell.x - (alongX ? 2 : 0);
  const int y = cell.y + (alongX ? 0 : 2);
  std::map<int, int> counts;
  int commonest = cell.id;
  for (const Ref<StorageFurniture>& piece : data.storageFurnitureList) {
    if (piece->type != cell.type || piece->useType != floor || !comesWithNewCells(*piece)) continue;
    if (cell.type == TYPE_FLOOR && piece->tileX == x && piece->tileY == y) return piece->id;
    if (++counts[piece->id] > counts[commonest]) commonest = piece->id;
  }
  return commonest;
}

static void coverNewCell(Account& account, BuyExpandResponse& reply, byte floor, const PiecePlace& cell, bool alongX) {
  const int design = designForNewCell(*account.data, floor, cell, alongX);
  const auto piece = make<StorageFurniture>(design, account.nextUid(), byte(cell.type), floor, byte(cell.x),
                                            byte(cell.y), byte(cell.facing));
  account.data->addFurniture(piece);
  reply.newAddFurnitures.add(piece);
}

// Enlarging moves everything towards the back, so the new row of cells is at the front.
static void coverNewRow(Account& account, BuyExpandResponse& reply, byte floor, bool alongX) {
  constexpr int bare = 0;
  const CellArea room = RoomPlan(*account.data).room(floor);
  const auto cover = [&](int type, int x, int y, int facing) {
    coverNewCell(account, reply, floor, {type, bare, x, y, facing}, alongX);
  };
  if (alongX) {
    for (int y = room.front; y <= room.back; ++y) cover(TYPE_FLOOR, room.right, y, 0);
    cover(TYPE_WALL, room.right, room.back + 1, upperRight);
  } else {
    for (int x = room.left; x <= room.right; ++x) cover(TYPE_FLOOR, x, room.front, 0);
    cover(TYPE_WALL, room.left - 1, room.front, upperLeft);
  }
}

static void enlargeHouse(Account& account, BuyExpandRequest& request, BuyExpandResponse& reply) {
  using Reply = BuyExpandResponse;
  GameData& data = *account.data;
  const Expand_RestaurantBean& size = needRow(Expand_Restaurant::datas, request.expandId, Reply::ERROR_NOT_OPEN);
  need(size.Open, Reply::ERROR_NOT_OPEN);
  const int cellsMore = size.AreaXTileSum + size.AreaYTileSum - data.restaurantXTileSum - data.restaurantYTileSum;
  need(cellsMore == 1, Reply::ERROR_SKIP_LEVEL);
  need(request.shopTileXSum == data.restaurantXTileSum && request.shopTileYSum == data.restaurantYTileSum);
  need(account.level() >= size.UnlockLv, Reply::ERROR_LEVEL);
  need(data.getGpLimit() >= size.UnlockGPLimit, Reply::ERROR_GP);
  payPrice(account, size.PriceType, size.Price);

  const bool alongX = size.AreaXTileSum > data.restaurantXTileSum;
  RoomPlan::enlarge(data, alongX);
  for (const byte floor : {StorageFurniture::USE_IN_CAFE, StorageFurniture::USE_IN_STAFFROOM})
    coverNewRow(account, reply, floor, alongX);
  data.staffBlock->trains.clear();  // girls who trained have been taken off their furniture
  reply.tileXSum = data.restaurantXTileSum;
  reply.tileYSum = data.restaurantYTileSum;
  reply.staffRoomTileXSum = data.staffRoomXTileSum;
  reply.staffRoomTileYSum = data.staffRoomYTileSum;
}

// ---- using

static void useFurniture(Account& account, UseFurnitureRequest& request, UseFurnitureResponse& reply) {
  const Ref<StorageFurniture> piece = account.data->getStorageFurniture(request.furnitureUid);
  const Ref<UserStaff> girl = account.data->getStaff(request.staffUid);
  need(piece && piece->isPutUp() && girl && isAtHome(*girl), Response::FAILED);
  reply.time = Clock::now();
  need(account.data->useFurniture(piece, girl, reply.time, false), Response::FAILED);
}

// A counter sells something only while a friend's girl works there.
static void sellAtCounter(Account& account, VendingSellRequest& request, VendingSellResponse& reply) {
  constexpr int64_t pause = 10 * kMinute;
  const auto worksThere = [&](auto& work) { return work.agree && work.furniture_id == request.vendingId; };
  need(anyWith(worksAt(account.id), worksThere), "在这里打工的店员已经回去了。");
  limitRate(account, "take-out sale", pause, 1);
  reply.coins = needRow(F_VendingDef::datas, request.vendingId).ItemPrice;
  if (reply.coins > 0) grant(account, coins(reply.coins));
}

static const Answers furniture = {serve(buyFurniture), serve(sellFurniture), serve(saveArrangement),
                                  serve(enlargeHouse), serve(useFurniture),  serve(sellAtCounter)};

}  // namespace game::server
