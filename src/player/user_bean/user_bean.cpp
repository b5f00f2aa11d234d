// Creates the lists for screens and restaurant from a player's record.
#include "player/user_bean.h"

#include "api/avatars.h"
#include "defs/rows/kitchen.h"
#include "engine/core/log.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "model/beans/server.h"
#include "model/player/blocks/storage.h"
#include "player/dish_bean.h"
#include "player/served_portions.h"

namespace game {

Ref<ServerSettingBean> UserBean::settings = make<ServerSettingBean>();

UserBean::UserBean(const Ref<GameData>& bean) {
  bean->trim();
  setData(bean);
}

void UserBean::setData(const Ref<GameData>& bean) {
  gameData = bean;
  bean->getStorageBlock();  // creates the block if the record has none
  kitchen.listDishes();
  girls.listGirls();
  wardrobe.listWardrobe();
  furniture.listFurnitureSets();
  Log::write(Log::normal, "userbean 数据压入完毕");
}

void UserBean::reload(const Ref<GameData>& bean) {
  bean->trim();  // removes what the tables don't know, as after the login
  data().load(bean->userData);
  for (const auto& staff : bean->staffList)
    if (!girls.replaceUserStaff(staff)) girls.addStaff(staff, false);
}

void UserBean::clear() {
  if (cleared) return;
  cleared = true;
  guarded("UserBean::clear", [&] {
    for (auto pictures : {avatarList, friends.visitAvatar})
      for (Ref<Avatar>& picture : pictures) {
        if (picture) Avatars::clear(picture);
        picture = nullptr;
      }
    jobs.events.clear();
    Served::dropPortionsOf(gameData);
  });
}

UserData& UserBean::data() const { return *gameData->userData; }
GameDataStorageBlock& UserBean::storage() const { return *gameData->storageBlock; }

}  // namespace game
