#include "model/player/user_bean.h"

namespace game {

UserBean::UserBean(const Ref<GameData>& bean) : gameData(bean) {
  bean->trim();
  listDishes();
  for (const auto& staff : bean->staffList) listStaff(staff);
  for (const auto& item : storage().storageStaffRoomItemList) fillRoomItemSet(item);
  for (const auto& costume : storage().storageCostumeList) fillCostumeSet(costume);
  sortCostumeSets();
  for (const auto& piece : bean->storageFurnitureList) fillFurnitureSet(piece);
  sortFurnitureSets();
}

void UserBean::reload(const Ref<GameData>& bean) {
  bean->trim();  // what was left out at the login must not get in now
  gameData->userData->load(bean->userData);
  for (const auto& staff : bean->staffList)
    if (!replaceUserStaff(staff)) addStaff(staff, false);
}

Ref<PomTutorBean> UserBean::isScriptFinished(const std::string& name) const {
  return firstRow(gameData->finishedTutor, [&](auto& lesson) { return lesson.tutor_name == name; });
}

}  // namespace game
