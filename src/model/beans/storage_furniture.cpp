/*
 * Encodes and decodes the player's furniture and counts what is free among pieces, clothes and
 * room things. Writing produces only the newer, shorter form, while reading accepts both forms and
 * picks one by the first int. The sets hold references to pieces, so their counts follow each
 * piece's current `useType` or `staffUid` and are worked out anew at every call.
 */
#include "model/beans/storage_furniture.h"

namespace game {

namespace {

// The older form begins with the piece's id at this place, so no id may ever equal this value. As
// an int it is negative.
constexpr int newForm = int(0xE3CAAF45);  // begins the form that leaves out what a piece doesn't have

}  // namespace

StorageFurniture::StorageFurniture(int id, int64_t uid, byte type, byte useType, byte tileX, byte tileY, byte direct)
    : id(id), uid(uid), type(type), useType(useType), tileX(tileX), tileY(tileY), direct(direct) {}

// The order of fields must match `read` exactly, as nothing in the bytes names them. False means
// that the dish or the card failed to write, with the earlier fields already in `out`.
bool StorageFurniture::write(JavaReader& out) {
  out.writeInt(newForm);
  out.writeInt(id);
  out.writeLong(uid);
  out.writeByte(type);
  out.writeByte(useType);
  // A piece in the warehouse has no place, so these four bytes are left out. `readPlace` takes
  // them in the same order.
  if (useType != NOT_IN_USE)
    for (byte value : {status, tileX, tileY, direct}) out.writeByte(value);
  const bool hasDish = dish && dish->getSum() > 0;
  out.writeBoolean(hasDish);
  if (hasDish && !dish->write(out)) return false;
  const bool hasCard = monthCard && monthCard->id != -1;
  out.writeBoolean(hasCard);
  return !hasCard || monthCard->write(out);
}

void StorageFurniture::read(JavaReader& in) {
  guarded("StorageFurniture::read", [&] {
    const int first = in.readInt();
    // Any other first int is already the id of the older form, so it is kept and not read again.
    if (first != newForm) {
      id = first;
      readOldForm(in);
      return;
    }
    id = in.readInt();
    uid = in.readLong();
    type = in.readByte();
    useType = in.readByte();
    // What the bytes leave out isn't reset: a newly made piece keeps its defaults, a reused one
    // its former values.
    if (useType != NOT_IN_USE) readPlace(in);
    if (in.readBoolean()) dish->read(in);
    if (in.readBoolean()) monthCard->read(in);
  });
}

void StorageFurniture::readOldForm(JavaReader& in) {
  uid = in.readLong();
  type = in.readByte();
  // In this form type 0 has no place bytes, and `useType` comes after `status`, unlike in the
  // newer form.
  if (type != 0) {
    status = in.readByte();
    useType = in.readByte();
    tileX = in.readByte();
    tileY = in.readByte();
    direct = in.readByte();
  }
  // The older form has no flags: dish and card always follow, so both objects must exist to take
  // in their bytes.
  if (!dish) removeDish();
  dish->read(in);
  if (!monthCard) monthCard = make<PomMonthCard>();
  monthCard->read(in);
}

void StorageFurniture::readPlace(JavaReader& in) {
  status = in.readByte();
  tileX = in.readByte();
  tileY = in.readByte();
  direct = in.readByte();
}

void StorageFurniture::setUseType(byte use) {
  useType = use;
  // Puts an empty dish there, not null. Tile and direction keep their last values.
  if (use == NOT_IN_USE) removeDish();
}

// The uid is kept, so `sameAs` holds between both until one of them is moved. The copy isn't
// marked as new.
Ref<StorageFurniture> StorageFurniture::copy() const {
  return make<StorageFurniture>(id, uid, type, useType, tileX, tileY, direct);
}

bool StorageFurniture::sameAs(const Ref<StorageFurniture>& other) const {
  return id == other->id && uid == other->uid && type == other->type && useType == other->useType &&
         tileX == other->tileX && tileY == other->tileY && direct == other->direct;
}

std::string StorageFurniture::getDescription() const {
  static constexpr const char* names[] = {"桌子", "椅子", "灶台",     "橱柜",     "贩卖机", "地板",    "墙饰",
                                          "装饰", "墙纸", "二楼室内", "二楼室外", "货架",   "月卡装饰"};
  static constexpr const char* places[] = {"(未使用)", "(店铺)", "(休息室)", "(家族)"};
  if (useType >= std::size(places)) badIndex(useType, std::size(places));
  if (type < 6) return "补位0";
  // The names begin with type 6: type 9 in use 1 takes `names[3]` and `places[1]`, which gives
  // "橱柜(店铺)".
  if (type <= 18) return std::string(names[type - 6]) + places[useType];
  const bool upstairs = useType >= USE_IN_STAFFROOM;
  switch (type) {
    case 55: return upstairs ? "" : std::string("外墙") + places[useType];
    case 64: return upstairs ? "外墙" : "";
    case 65: return "外窗";
    case 70: return "围栏";
    case 83: return useType == NOT_IN_USE ? "" : "功能家具";
    default: return "";
  }
}

StorageFurnitureSet::StorageFurnitureSet(const Ref<StorageFurniture>& first, int sequence)
    : id(first->id), sequenceId(sequence), type(first->type) {
  addItem(first);
}

void StorageFurnitureSet::addItem(const Ref<StorageFurniture>& piece) {
  furnitures.add(piece);
  // One new piece marks the whole set. Removing that piece doesn't take the mark away; only
  // `setNew` does.
  if (piece->isNewed()) isNew = true;
}

void StorageFurnitureSet::removeItem(const Ref<StorageFurniture>& piece) {
  // Returns right after removing, since the later pieces move down by one index. An unknown uid
  // changes nothing.
  for (int i = 0; i < furnitures.size(); ++i)
    if (furnitures[i]->uid == piece->uid) return furnitures.removeAt(i);
}

int StorageFurnitureSet::getAvailableSum() const {
  int sum = 0;
  for (const auto& piece : furnitures) sum += piece->useType == StorageFurniture::NOT_IN_USE ? 1 : 0;
  return sum;
}

// The first free piece in list order, or null when `getAvailableSum` is 0.
Ref<StorageFurniture> StorageFurnitureSet::getAvailableStorageFurnitureBean() const {
  for (const auto& piece : furnitures)
    if (piece->useType == StorageFurniture::NOT_IN_USE) return piece;
  return nullptr;
}

int StorageCostumeSet::getAvailableSum() const {
  return count([](const StorageCostume& dress) { return dress.staffUid == -1; });
}
// Also counts clothes that other girls wear. Of three made for her, one on her, one on another
// girl and one free, this gives 2 and `getAvailableSum2` gives 1.
int StorageCostumeSet::getAvailableSum(int staffId, int64_t staffUid) const {
  return count(
      [=](const StorageCostume& dress) { return dress.ownerStaffId == staffId && dress.staffUid != staffUid; });
}
int StorageCostumeSet::getAvailableSum2(int staffId) const {
  return count([=](const StorageCostume& dress) { return dress.ownerStaffId == staffId && dress.staffUid == -1; });
}
int StorageCostumeSet::getSumByStaffid(int staffId) const {
  return count([=](const StorageCostume& dress) { return dress.ownerStaffId == staffId; });
}

int StorageStaffRoomItemSet::getSum(int ownerId) const {
  return count([=](const StorageStaffRoomItem& item) { return item.ownerStaffId == ownerId; });
}
int StorageStaffRoomItemSet::getAvailableSum(int ownerId) const {
  return count([=](const StorageStaffRoomItem& item) { return item.staffUid == -1 && item.ownerStaffId == ownerId; });
}

}  // namespace game
