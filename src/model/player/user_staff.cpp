#include "model/player/user_staff.h"

namespace game {

bool UserStaff::write(JavaReader& out) {
  guarded("UserStaff::write", [&] {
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
  return PomBaseBean::write(out);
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
  PomBaseBean::read(in);
}

bool UserBorrowedStaffs::remove(int64_t uid) { return staffs.remove(getStaff(uid)); }

Ref<UserStaff> UserBorrowedStaffs::getStaff(int64_t uid) const {
  for (const Ref<UserStaff>& staff : staffs)
    if (staff->uid == uid) return staff;
  return nullptr;
}

}  // namespace game
