// The girls in a player's record, and the book of all girls that the player ever had.
#include "common/logger.h"
#include "defs/rows/staff.h"
#include "model/girls/removed_girls.h"
#include "model/girls/staff_bean.h"
#include "model/player/game_data.h"

namespace game {

// ---- girls

Ref<UserStaff> GameData::getStaff(int64_t staffUid) const {
  return firstRow(staffList, [=](auto& girl) { return girl.getUid() == staffUid; });
}

Ref<UserStaff> GameData::getStaffById(int id) const {
  return firstRow(staffList, [=](auto& girl) { return girl.getId() == id; });
}

List<Ref<UserStaff>> GameData::getStaffByTemplateId(int templateId) const {
  return rowsWith(staffList, [=](auto& girl) { return girl.getId() == templateId; });
}

// Logs a girl's stars and name between two texts. Girls whom the table doesn't know are left out.
static void logStaff(const GameData& data, const char* before, const UserStaff& girl, const char* stars,
                     const std::string& after) {
  if (girl.id < 0 || girl.id >= StaffDef::datas.size()) return;
  data.addUserLog(before + std::to_string(girl.star) + stars + StaffDef::datas[girl.id]->Name + after,
                  GameData::LOG_TYPE_STAFF);
}

bool GameData::addUserStaff(const Ref<UserStaff>& staff) {
  if (staff) staffList.add(staff);
  return bool(staff);
}

void GameData::addStaff(const Ref<UserStaff>& staff, const std::string& reason) {
  logStaff(*this, "增加新员工【", *staff, "", "】抽取类型【" + reason + "】");
  staffList.add(staff);
}

void GameData::addStaffs(const List<Ref<UserStaff>>& newStaffs, const std::string& reason) {
  addStaffs(newStaffs);
  for (const auto& staff : newStaffs) logStaff(*this, "增加新员工【", *staff, "星", "】抽取类型【" + reason + "】");
}

void GameData::removeStaff(int64_t staffUid) {
  const auto staff = getStaff(staffUid);
  if (!staffList.remove(staff)) return;
  releaseThingsOfRemovedGirls(*this);
  dropCommissionsOfRemovedGirls(*this);
  takeRemovedGirlsOutOfTeams(*this);
  logStaff(*this, "合体吃掉员工【", *staff, "星", "】");
}

void GameData::addUserLog(const std::string& log, int type) const { Logger::Log(log); }

int GameData::getStffTopLevel() const {
  int top = 0;
  for (const auto& girl : staffList) top = std::max(top, girl->getLevel());
  return top;
}

int GameData::getStaffTopQuality() const {
  int top = 0;
  for (const auto& girl : staffList) top = std::max(top, girl->getQuality());
  return top;
}

Ref<UserStaff> GameData::getTopFavStaff(int rank) const {
  if (rank >= staffList.size()) return nullptr;
  auto girls = staffList.copy();
  exchangeSort(girls, [](auto& a, auto& b) { return a->getFavorabilityPoint() > b->getFavorabilityPoint(); });
  return girls[rank];
}

// ---- the book

bool GameData::addCollection(const Ref<StaffCollectionInfo>& info) {
  if (getCollection(info->id)) return false;
  collectionList.add(info);
  return true;
}

Ref<StaffCollectionInfo> GameData::getCollection(int id) const {
  return firstRow(collectionList, [=](auto& page) { return page.id == id; });
}

Ref<StaffCollectionInfo> GameData::getPrevCollection(int id) const {
  Ref<StaffCollectionInfo> nearest;
  for (const auto& page : collectionList)
    if (page->id < id && (!nearest || page->id > nearest->id)) nearest = page;
  return nearest;
}

Ref<StaffCollectionInfo> GameData::getNextCollection(int id) const {
  Ref<StaffCollectionInfo> nearest;
  for (const auto& page : collectionList)
    if (page->id > id && (!nearest || page->id < nearest->id)) nearest = page;
  return nearest;
}

}  // namespace game
