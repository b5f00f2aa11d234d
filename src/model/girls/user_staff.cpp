#include "model/girls/user_staff.h"

#include <map>

#include "common/logger.h"
#include "defs/booking_time.h"
#include "defs/numbers/statics.h"
#include "defs/server_time.h"
#include "engine/values/texts.h"
#include "model/beans/lists.h"

namespace game {

const Array<std::string> UserStaff::typeName = {"无职位", "甜品师",   "服务员",   "推销",       "所有",      "研发",
                                                "探险",   "休息",     "训练",     "借用",       "申请打工",  "打工中",
                                                "外送中", "家族食材", "家族药水", "家族经验书", "家族衣服店"};

// Calls `use` with each field that is sent without a name, in the order in which they are sent.
template <class Core, class Use>
static void eachOfCore(Core& girl, Use use) {
  const auto each = [&](auto&... fields) { (use(fields), ...); };
  each(girl.id, girl.uid, girl.exp, girl.star, girl.energy, girl.quality, girl.charm, girl.cook, girl.speed);
  each(girl.favorability, girl.workType, girl.lastWorkType, girl.changeWorkTime, girl.extraInfo, girl.name);
  each(girl.clothUid, girl.headwearUid, girl.facewearUid, girl.giftSkill, girl.specialAvatar, girl.furnitureUid);
  each(girl.borrowTime, girl.borrowUserId, girl.lastSendGiftTime, girl.sendGiftTimeToday);
  each(girl.qualityProgress, girl.trainRemain, girl.wakeup);
}

namespace {

struct Writing {
  JavaReader& out;
  void operator()(int value) const { out.writeInt(value); }
  void operator()(int64_t value) const { out.writeLong(value); }
  void operator()(float value) const { out.writeFloat(value); }
  void operator()(bool value) const { out.writeBoolean(value); }
  void operator()(const std::string& value) const { out.writeUTF(value); }
};

struct Reading {
  JavaReader& in;
  void operator()(int& value) const { value = in.readInt(); }
  void operator()(int64_t& value) const { value = in.readLong(); }
  void operator()(float& value) const { value = in.readFloat(); }
  void operator()(bool& value) const { value = in.readBoolean(); }
  void operator()(std::string& value) const { value = in.readUTF(true); }
};

}  // namespace

bool UserStaff::write(JavaReader& out) {
  const bool written = guarded("UserStaff::write", [&] { eachOfCore(*this, Writing{out}); });
  return written && PomBaseBean::write(out);
}

void UserStaff::read(JavaReader& in) {
  guarded("UserStaff::read", [&] { eachOfCore(*this, Reading{in}); });
  PomBaseBean::read(in);
}

void UserStaff::takeOver(SerializableBean& news) {
  static_cast<StaffCore&>(*this) = dynamic_cast<UserStaff&>(news);
  PomBaseBean::takeOver(news);
}

// Experience and energy are copied without what resting added: that is calculated from `changeWorkTime` again.
void UserStaff::load(const Ref<UserStaff>& other) {
  id = other->id;
  uid = other->uid;
  exp = other->exp;
  star = other->star;
  energy = other->getEnergyWithoutRest();
  quality = other->quality;
  charm = other->charm;
  cook = other->cook;
  speed = other->speed;
  favorability = other->favorability;
  workType = other->workType;
  lastWorkType = other->lastWorkType;
  changeWorkTime = other->changeWorkTime;
  autoRest = other->autoRest;
  name = other->name;
  clothUid = other->clothUid;
  headwearUid = other->headwearUid;
  facewearUid = other->facewearUid;
  giftSkill = other->getGiftSkill();
  specialAvatar = other->specialAvatar;
  furnitureUid = other->furnitureUid;
  lastTouchHeadTime = other->lastTouchHeadTime;
  extraProb = other->extraProb;
}

// ---- `extraInfo`: notes about her

// Reads up to the first piece that isn't "key=value" or repeats a key.
void UserStaff::parseExtraInfo() const {
  extraInfos.clear();
  for (const std::string& piece : split(extraInfo, ";")) {
    const std::vector<std::string> parts = split(piece, "=");
    if (parts.size() >= 2 && extraInfos.emplace(parts[0], parts[1]).second) continue;
    if (!piece.empty()) Logger::Log("a girl's notes break off at \"" + piece + "\"");
    break;
  }
}

std::string UserStaff::getExtraInfo(const std::string& key) const {
  parseExtraInfo();
  return valueIn(extraInfos, key, "");
}

void UserStaff::setExtraInfo(const std::string& text) {
  extraInfo = text;
  parseExtraInfo();
}

void UserStaff::appendExtraInfo(const std::string& key, const std::string& value) {
  parseExtraInfo();
  if (!extraInfos.emplace(key, value).second) fail("the girl has a note \"" + key + "\" already");
  extraInfo = textOf(extraInfos, extraInfo);
}

void UserStaff::removeExtraInfo(const std::string& key) {
  parseExtraInfo();
  extraInfos.erase(key);
  extraInfo = textOf(extraInfos, extraInfo);
}

// ---- work

void UserStaff::setWorkType(int work) {
  if (work != workType) setWorkType(work, ServerTime::bookingTimeOrNow());
}

void UserStaff::setWorkType(int work, int64_t time) {
  // `lastWorkType` is the work to which she returns, and that is never asking for work.
  if (work != workType && workType != TYPE_REQUESTING_WORK) lastWorkType = workType;
  workType = work;
  changeWorkTime = time;
}

bool UserStaff::couldChangeWorkType() const {
  return workType != TYPE_EXPLORE && workType != TYPE_TRAINING && workType != TYPE_BORROWED &&
         workType != TYPE_REQUESTING_WORK;
}

bool UserStaff::isOnMap(int work) {
  return work == TYPE_COOK || work == TYPE_WAITER || work == TYPE_PROMOTER || work == TYPE_STAFFROOM ||
         work == TYPE_TRAINING;
}

bool UserStaff::isBusying(const Ref<UserStaff>& staff) {
  constexpr int busy[] = {TYPE_COOK, TYPE_WAITER, TYPE_PROMOTER, TYPE_TRAINING, TYPE_FACILITY_TRAINING};
  return std::ranges::count(busy, staff->workType) > 0;
}

// ---- borrowed girls

bool UserBorrowedStaffs::remove(int64_t uid) { return staffs.remove(getStaff(uid)); }

Ref<UserStaff> UserBorrowedStaffs::getStaff(int64_t uid) const {
  for (const Ref<UserStaff>& staff : staffs)
    if (staff->uid == uid) return staff;
  return nullptr;
}

void UserBorrowedStaffs::removeExpiredStaffs() {
  const int64_t now = ServerTime::now();
  removeAllWith(staffs,
                [=](auto& girl) { return girl.getChangeWorkTime() + Statics::BORROW_STAFF_REMAIN_TIME <= now; });
}

}  // namespace game
