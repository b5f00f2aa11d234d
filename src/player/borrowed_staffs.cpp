#include "player/borrowed_staffs.h"

#include "common/installation.h"
#include "engine/core/log.h"
#include "engine/host/files.h"
#include "player/user_bean.h"

namespace game {

bool BorrowedStaffs::removeExpiredStaffs(int64_t now) {
  const int before = staffs.size();
  staffs = rowsWith(staffs, [&](const UserStaff& girl) { return girl.getChangeWorkTime() + SHIFT >= now; });
  return staffs.size() < before;
}

static std::string folderOfBorrower() {
  return PellixStatic::mainArchivePath + std::to_string(UserBean::own()->getUserId());
}

std::string BorrowedStaffs::getBorrowPath() {
  return folderOfBorrower() + "/borrowed_staff_" + std::to_string(UserBean::own()->getUserId());
}

static std::string fileOfWaiters() { return BorrowedStaffs::getBorrowPath() + "waiter"; }

Ref<BorrowedStaffs> BorrowedStaffs::load() {
  auto borrowed = make<BorrowedStaffs>();
  JavaReader stream;
  stream.setBinaryReader(std::make_unique<ByteSource>(Files::read(fileOfWaiters()).value_or("")));
  if (stream.available() > 0) borrowed->read(stream);
  if (stream.hasErrors) fail("the file of the borrowed girls is damaged");
  return borrowed;
}

void BorrowedStaffs::store() {
  const Array<byte> bytes = getData();
  Files::makeFolders(folderOfBorrower());
  if (!Files::write(fileOfWaiters(), std::string(bytes.raw().begin(), bytes.raw().end())))
    Log::write(Log::error, "the borrowed girls can't be saved");
}

}  // namespace game
