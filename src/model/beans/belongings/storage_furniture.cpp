/*
 * Stores and loads a piece of furniture, and compares, copies and describes it. `write` produces
 * only the encoding that starts with the marker, while `read` looks at the first number and
 * accepts both. The fields carry no names or lengths, so each reader must take them in exactly the
 * order in which they were written.
 */
#include "model/beans/belongings/storage_furniture.h"

#include "defs/numbers/item_types.h"

namespace game {

StorageFurniture::StorageFurniture(int id, int64_t uid, byte type, byte useType, byte tileX, byte tileY, byte direct)
    : id(id), uid(uid), type(type), useType(useType), tileX(tileX), tileY(tileY), direct(direct) {}

// Returns false as soon as the dish or the month card fails to write.
bool StorageFurniture::write(JavaReader& out) {
  out.writeInt(CHECK_NEW_SERIALIZABLE_ID);
  out.writeInt(id);
  out.writeLong(uid);
  out.writeByte(type);
  out.writeByte(useType);
  // `useType` goes out first because the reader needs it to know whether these four bytes follow.
  if (isPutUp())
    for (byte value : {status, tileX, tileY, direct}) out.writeByte(value);
  // A missing dish and one with a sum of 0 are both stored as a single false.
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
    // As an int the marker is negative, so it can't be confused with an id of 0 or more.
    if (first != CHECK_NEW_SERIALIZABLE_ID) {
      id = first;
      readOldForm(in);
      return;
    }
    id = in.readInt();
    uid = in.readLong();
    type = in.readByte();
    useType = in.readByte();
    // Values that the stream omits keep what the object held before.
    if (isPutUp()) readPlace(in);
    if (in.readBoolean()) dish->read(in);
    if (in.readBoolean()) monthCard->read(in);
  });
}

// The caller has already read the id. Here `type`, not `useType`, decides whether the place is
// present, and `useType` comes after `status`. Dish and month card follow without flags, so both
// objects must exist before reading.
void StorageFurniture::readOldForm(JavaReader& in) {
  uid = in.readLong();
  type = in.readByte();
  if (type != 0) {
    status = in.readByte();
    useType = in.readByte();
    tileX = in.readByte();
    tileY = in.readByte();
    direct = in.readByte();
  }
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
  if (use == NOT_IN_USE) removeDish();
}

// The uid is kept, so `sameAs` holds between a piece and its copy until one of them is moved.
Ref<StorageFurniture> StorageFurniture::copy() const {
  return make<StorageFurniture>(id, uid, type, useType, tileX, tileY, direct);
}

bool StorageFurniture::sameAs(const Ref<StorageFurniture>& other) const {
  return id == other->id && uid == other->uid && type == other->type && useType == other->useType &&
         tileX == other->tileX && tileY == other->tileY && direct == other->direct;
}

// Sets `useType` directly, so the dishes stay even if the other piece is in the warehouse.
void StorageFurniture::copyPositionFrom(const StorageFurniture& other) {
  useType = other.useType;
  tileX = other.tileX;
  tileY = other.tileY;
  direct = other.direct;
}

std::string StorageFurniture::getDescription() const {
  static constexpr const char* names[] = {"桌子", "椅子", "灶台",     "橱柜",     "贩卖机", "地板",    "墙饰",
                                          "装饰", "墙纸", "二楼室内", "二楼室外", "货架",   "月卡装饰"};
  static constexpr const char* places[] = {"(未使用)", "(店铺)", "(休息室)", "(家族)"};
  if (useType >= std::size(places)) badIndex(useType, std::size(places));
  if (type < Statics::TYPE_TABLE) return "补位0";
  // The names must follow the type numbers without a gap from `TYPE_TABLE`, which has index 0, to
  // `TYPE_MONTHCARD`.
  if (type <= Statics::TYPE_MONTHCARD) return std::string(names[type - Statics::TYPE_TABLE]) + places[useType];
  // Also true for use 3, the last of `places`.
  const bool upstairs = useType >= USE_IN_STAFFROOM;
  switch (type) {
    case Statics::TYPE_F_OUTWALL: return upstairs ? "" : std::string("外墙") + places[useType];
    case 64: return upstairs ? "外墙" : "";
    case 65: return "外窗";
    case Statics::TYPE_F_RAIL: return "围栏";
    case Statics::TYPE_FUNCTION: return isPutUp() ? "功能家具" : "";
    default: return "";
  }
}

}  // namespace game
