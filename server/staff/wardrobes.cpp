// What the girls wear. A costume is bought for all girls with the same id, and one of them can wear it at a time.
#include "defs/rows/costumes.h"
#include "defs/rows/staff.h"
#include "model/girls/girl_care.h"
#include "model/girls/outfits.h"
#include "model/girls/room_favour.h"
#include "model/player/blocks/storage.h"
#include "protocol/shop.h"
#include "protocol/staff_care.h"
#include "protocol/storage.h"
#include "server/answers.h"
#include "server/staff/room.h"

namespace game::server {

static Ref<StorageCostume> costumeOf(Account& account, const UserStaff& girl, int type, int id) {
  return firstRow(account.storage().storageCostumeList, [&](const StorageCostume& piece) {
    return piece.type == type && piece.id == id && piece.ownerStaffId == girl.id;
  });
}

static StorageCostume& addCostumeFor(Account& account, const UserStaff& girl, int type, int id) {
  const auto piece = make<StorageCostume>(id, type, -1);
  piece->sum = 1;
  piece->ownerStaffId = girl.id;
  account.data->addCostume(piece);
  return *piece;
}

static void wear(Account& account, UserStaff& girl, StorageCostume& piece) {
  const auto wornId = wearKindOf(piece.type)->wornId;
  if (const auto sameGirl = account.data->getStaff(piece.staffUid)) *sameGirl.*wornId = -1;
  piece.staffUid = girl.uid;
  girl.*wornId = piece.id;
}

// ---- buying

static bool hasBirthdayToday(const UserStaff& girl) {
  const auto asShown = make<StaffBean>();
  asShown->def = StaffDef::datas[girl.id];
  return asShown->isbirthday();
}

static void buyCostumes(Account& account, X11102Request& request, X11102Response& reply) {
  const UserStaff& girl = needGirl(account, request.staffUid);
  need(!request.buyItems.empty());
  need(hasWardrobe(*StaffDef::datas[girl.id]), "她没有自己的衣橱，买了也没处放。");
  std::map<int, int64_t> totals;
  for (const auto& wanted : request.buyItems) {
    const WearKind& kind = need(wearKindOf(need(wanted).type));
    const DressDefBean& row = needRow(GameData::getCostomeDefList(kind.type), wanted->id);
    need(wanted->sum == 1 && row.isShow() && row.isFor(girl.id) && !costumeOf(account, girl, kind.type, row.Id));
    addCostumeFor(account, girl, kind.type, row.Id);
    totals[row.CurrencyType] += row.getActualPrice(hasBirthdayToday(girl));
  }
  reply.priceList = payPrices(account, totals, request.agreedPrices);
}

// ---- from the warehouse

static void giveToGirl(Account& account, X11402Request& request, X11402Response& reply) {
  const UserStaff& girl = need(account.data->getStaff(request.staffUid), reply.ERROR_STAFF);
  const int type = request.cType, id = request.cId;
  const WearKind* kind = wearKindOf(type);
  need((kind || type == Statics::TYPE_STAFF_ROOM_ITEM) && held(account, type, id) > 0, reply.ERROR_ITEM);
  need(hasWardrobe(*StaffDef::datas[girl.id]), reply.ERROR_RARE_N);
  pay(account, Item{type, id});
  if (!kind) {
    need(!furnitureOf(girl.id, id, account.storage().storageStaffRoomItemList), reply.ERROR_HAS_ITEM);
    return addRoomItemFor(account, girl, id, -1);
  }
  need(needRow(GameData::getCostomeDefList(type), id).isFor(girl.id), reply.ERROR_ITEM);
  need(!costumeOf(account, girl, type, id), reply.ERROR_HAS_ITEM);
  addCostumeFor(account, girl, type, id);
}

// Costumes that belong to a girl can't be sold: they have no uid by which a request could name them, and no price but
// the shop's.
static void refuseCostumeSale(Account&, SellCostumeRequest&, SellCostumeResponse&) { refuse(Response::FAILED); }

// ---- wearing

static void changeClothes(Account& account, X10316Request& request, X10316Response& reply) {
  UserStaff& girl = needGirl(account, request.staffUid);
  for (const WearKind& kind : kWearKinds) girl.*kind.wornId = -1;
  for (const auto& piece : account.storage().storageCostumeList)
    if (piece->staffUid == girl.uid) piece->staffUid = -1;
  for (const auto& wanted : request.costumes) {
    const WearKind& kind = need(wearKindOf(need(wanted).type));
    need(girl.*kind.wornId == -1);
    wear(account, girl, need(costumeOf(account, girl, kind.type, wanted->id), Response::ERROR_NO_ENOUGH_ITEMS));
  }
  reply.storageCostumes = account.storage().storageCostumeList;
}

static void showOrHideWear(Account& account, X10324Request& request, X10324Response&) {
  UserStaff& girl = need(account.data->getStaff(request.staffUid), X10324Response::ERROR_100);
  girl.showBodyWear = request.showBodyWear;
  girl.showHeadWear = request.showHeadWear;
  girl.showFaceWear = request.showFaceWear;
}

// ---- for prepared players a girl with a few things to change into, and for each neighbour a girl with a hat

static void fillWardrobes(Account& account) {
  constexpr int kGossip = 10;
  if (account.role() == Role::neighbour && !account.data->staffList.empty()) {
    UserStaff& girl = *account.data->staffList[0];
    const int hat = account.id % C_HeadwearDef::datas.size();
    wear(account, girl, addCostumeFor(account, girl, Statics::TYPE_HEADWEAR, hat));
  }
  if (account.role() != Role::settled && account.role() != Role::rich) return;
  UserStaff& girl = *account.data->getStaffById(kGossip);
  for (const WearKind& kind : kWearKinds)
    for (const int id : {0, 1}) addCostumeFor(account, girl, kind.type, id);
  wear(account, girl, *costumeOf(account, girl, Statics::TYPE_DRESS, 0));
}

static const Answers wardrobes = {serve(buyCostumes),    serve(refuseCostumeSale), serve(changeClothes),
                                  serve(showOrHideWear), serve(giveToGirl),        prepare("wardrobes", fillWardrobes)};

}  // namespace game::server
