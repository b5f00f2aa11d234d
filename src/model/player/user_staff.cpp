/*
 * Carries a girl's record over the wire, copies a newer record into an existing one and notes her
 * changes of work. `write` and `read` are two halves of one format and must change together. The
 * time stamped by `setWorkType` is the starting point from which the gains of resting are worked
 * out, so each path that touches it affects her energy and experience too. Borrowed girls are kept
 * in a list of their own and found by uid.
 */
#include "model/player/user_staff.h"

#include "defs/server_time.h"
#include "model/beans/extra_info.h"

namespace game {

bool UserStaff::write(JavaReader& out) {
  // The fields carry no names, so position alone tells them apart. A field added, moved or given
  // another width here but not in `read` shifts all that follow it.
  const bool written = guarded("UserStaff::write", [&] {
    out.writeInt(id);
    out.writeLong(uid);
    out.writeInt(exp);
    out.writeInt(star);
    out.writeFloat(energy);
    out.writeInt(quality);
    out.writeInt(charm);
    out.writeInt(cook);
    out.writeInt(speed);
    out.writeFloat(favorability);
    out.writeInt(workType);
    out.writeInt(lastWorkType);
    out.writeLong(changeWorkTime);
    out.writeUTF(extraInfo);
    out.writeUTF(name);
    out.writeLong(clothUid);
    out.writeLong(headwearUid);
    out.writeLong(facewearUid);
    out.writeInt(giftSkill);
    out.writeBoolean(specialAvatar);
    out.writeLong(furnitureUid);
    out.writeLong(borrowTime);
    out.writeInt(borrowUserId);
    out.writeLong(lastSendGiftTime);
    out.writeInt(sendGiftTimeToday);
    out.writeInt(qualityProgress);
    out.writeInt(trainRemain);
    out.writeBoolean(wakeup);
  });
  // The base part comes last, and only if her own fields went through; otherwise the result is
  // false.
  return written && PomBaseBean::write(out);
}

void UserStaff::read(JavaReader& in) {
  guarded("UserStaff::read", [&] {
    id = in.readInt();
    uid = in.readLong();
    exp = in.readInt();
    star = in.readInt();
    energy = in.readFloat();
    quality = in.readInt();
    charm = in.readInt();
    cook = in.readInt();
    speed = in.readInt();
    favorability = in.readFloat();
    workType = in.readInt();
    lastWorkType = in.readInt();
    changeWorkTime = in.readLong();
    extraInfo = in.readUTF(true);
    name = in.readUTF(true);
    clothUid = in.readLong();
    headwearUid = in.readLong();
    facewearUid = in.readLong();
    giftSkill = in.readInt();
    specialAvatar = in.readBoolean();
    furnitureUid = in.readLong();
    borrowTime = in.readLong();
    borrowUserId = in.readInt();
    lastSendGiftTime = in.readLong();
    sendGiftTimeToday = in.readInt();
    qualityProgress = in.readInt();
    trainRemain = in.readInt();
    wakeup = in.readBoolean();
  });
  // Last here as well, since `write` puts the base part after her own fields.
  PomBaseBean::read(in);
}

std::string UserStaff::getExtraInfo(const std::string& key) const { return extraInfoOf(extraInfo, key, ""); }

// Experience and energy come without what resting added: that follows from `changeWorkTime` again.
void UserStaff::load(const Ref<UserStaff>& other) {
  // Not everything is taken over: `extraInfo`, `wakeup`, `qualityProgress`, `trainRemain` and the
  // fields about borrowing and sending gifts keep their present values.
  id = other->id;
  uid = other->uid;
  exp = other->exp;
  star = other->star;
  // Asked of the other record, whose limit fits its own star and level; this one is only half
  // filled at this point.
  energy = other->getEnergyWithoutRest();
  quality = other->quality;
  charm = other->charm;
  cook = other->cook;
  speed = other->speed;
  favorability = other->favorability;
  workType = other->workType;
  lastWorkType = other->lastWorkType;
  changeWorkTime = other->changeWorkTime;
  name = other->name;
  clothUid = other->clothUid;
  headwearUid = other->headwearUid;
  facewearUid = other->facewearUid;
  // The getter gives 0 below five stars, so a girl of four stars with gift skill 3 is stored here
  // with 0.
  giftSkill = other->getGiftSkill();
  specialAvatar = other->specialAvatar;
  furnitureUid = other->furnitureUid;
  lastTouchHeadTime = other->lastTouchHeadTime;
  extraProb = other->extraProb;
}

void UserStaff::setWorkType(int work) {
  // A new stamp for the same work would begin her rest anew and lose what it has brought so far.
  if (work != workType) setWorkType(work, ServerTime::now());
}

void UserStaff::setWorkType(int work, int64_t time) {
  // A cook who asks for work and then becomes a waiter keeps `TYPE_COOK` as her last work: the
  // first step notes it, the second leaves it. Unlike the overload above, this one sets the time
  // even if the work stays the same.
  if (work != workType && workType != TYPE_REQUESTING_WORK) lastWorkType = workType;  // asking is no post to go back to
  workType = work;
  changeWorkTime = time;
}

// Any work not named here may be left, and so may a new type until it is added.
bool UserStaff::couldChangeWorkType() const {
  return workType != TYPE_EXPLORE && workType != TYPE_TRAINING && workType != TYPE_BORROWED &&
         workType != TYPE_REQUESTING_WORK;
}

bool UserBorrowedStaffs::remove(int64_t uid) { return staffs.remove(getStaff(uid)); }

Ref<UserStaff> UserBorrowedStaffs::getStaff(int64_t uid) const {
  for (const Ref<UserStaff>& staff : staffs)
    if (staff->uid == uid) return staff;
  return nullptr;
}

}  // namespace game
