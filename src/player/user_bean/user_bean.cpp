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

UserBean::UserBean(const Ref<GameData>& bean)
    : messageBean(make<UserMessageBean>()), actions(make<HandleActionSet>()), beHandleActions(make<HandleActionSet>()) {
  bean->trim();
  setData(bean);
}

static void listDishes(UserBean& user) {
  for (DishList* list : {&user.dishesList, &user.dishesListJapan, &user.dishesListEuro, &user.dishesListDessert,
                         &user.dishesListDrink, &user.spListDrink})
    list->clear();
  auto& menus = user.gameData->menuList;
  exchangeSort(menus,
               [](auto& a, auto& b) { return MenuDef::datas[a->id]->Sequence < MenuDef::datas[b->id]->Sequence; });
  for (const auto& menu : menus) {
    auto dish = make<DishBean>();
    dish->setMenu(menu);
    user.dishesList.add(dish);
    if (DishList kind = user.getDishesList(dish->getFoodType()); !kind.isNull()) kind.add(dish);
  }
}

// Gives the sets in the record the names that the screens use.
static void nameFurnitureSets(UserBean& user) {
  static constexpr std::pair<int, FurnitureSetList UserBean::*> names[] = {
      {Statics::TYPE_TABLE, &UserBean::tables},         {Statics::TYPE_CHAIR, &UserBean::chairs},
      {Statics::TYPE_KITCHEN, &UserBean::kitchens},     {Statics::TYPE_CONTAINER, &UserBean::containers},
      {Statics::TYPE_VENDING, &UserBean::vendings},     {Statics::TYPE_FLOOR, &UserBean::floors},
      {Statics::TYPE_WALL, &UserBean::walls},           {Statics::TYPE_DECO, &UserBean::decos},
      {Statics::TYPE_WALLDECO, &UserBean::wallDecos},   {Statics::TYPE_F_SECONDFLOOR, &UserBean::secondfloor},
      {Statics::TYPE_SHELF, &UserBean::shelfs},         {Statics::TYPE_MONTHCARD, &UserBean::monthcards},
      {Statics::TYPE_F_OUTWALL, &UserBean::f_out_wall}, {Statics::TYPE_F_RAIL, &UserBean::rails},
      {Statics::TYPE_F_CARPET, &UserBean::f_Carpet},    {Statics::TYPE_FUNCTION, &UserBean::functions},
  };
  for (const auto& [type, name] : names) user.*name = user.gameData->getFurnitureSetList(type);
}

void UserBean::setData(const Ref<GameData>& bean) {
  gameData = bean;
  bean->getStorageBlock();  // creates the block if the record has none
  listDishes(*this);
  staffList.clear();
  for (const auto& staff : bean->staffList) {
    if (staff->workType == UserStaff::TYPE_WAITER)
      Log::write(Log::normal, "店员：" + std::to_string(staff->uid) + " " + std::to_string(staff->id));
    listStaff(staff);
  }
  for (const auto& item : getStorageStaffRoomItemList()) fillRoomItemSet(roomitem, item);
  for (const auto& costume : storage().storageCostumeList) listCostume(costume);
  sortCostumeSets();
  nameFurnitureSets(*this);
  sortFurnitureSets();
  Log::write(Log::normal, "userbean 数据压入完毕");
}

void UserBean::reload(const Ref<GameData>& bean) {
  bean->trim();  // removes what the tables don't know, as after the login
  data().load(bean->userData);
  for (const auto& staff : bean->staffList)
    if (!replaceUserStaff(staff)) addStaff(staff, false);
}

void UserBean::clear() {
  if (cleared) return;
  cleared = true;
  guarded("UserBean::clear", [&] {
    for (auto pictures : {avatarList, visitAvatar})
      for (Ref<Avatar>& picture : pictures) {
        if (picture) Avatars::clear(picture);
        picture = nullptr;
      }
    events.clear();
    Served::dropPortionsOf(gameData);
  });
}

UserData& UserBean::data() const { return *gameData->userData; }
GameDataStorageBlock& UserBean::storage() const { return *gameData->storageBlock; }

}  // namespace game
