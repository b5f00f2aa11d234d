// The dishes on furniture: cooked on a stove, kept in the cabinets, eaten at a table.
#include "anim/skeleton/apaint_node_skel.h"
#include "api/outcomes.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/girls/staff_bean.h"
#include "model/player/blocks/storage.h"
#include "player/storage_dish_bean.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/scene/map_layer.h"

namespace game {

// ---- the picture

namespace dish_heaps {
enum Heap { one = 0, some = 5, many = 10 };  // added to the action of the kind of food

Heap of(int portions) {
  if (portions <= 10) return one;
  return portions <= 100 ? some : many;
}
bool shines(const Ref<StorageDishBean>& stock) { return stock && stock->storageBean->shinningDishSum > 0; }
}  // namespace dish_heaps

Ref<MenuDefBean> JiaJu::dishRow(int dishId) {
  if (dishId >= MenuDef::datas.size()) Log::warnMissing("dish " + std::to_string(dishId));
  return dishId >= 0 && dishId < MenuDef::datas.size() ? MenuDef::datas[dishId] : nullptr;
}

// Does nothing for cabinets, whose dishes are part of their pictures.
void JiaJu::showDish(int dishId, int heap) {
  const Ref<MenuDefBean> dish = dishRow(dishId);
  if (!caipaintnode || !dish) return;
  caipaintnode->node->setActive(true);
  caipaintnode->setFrameSpr(dish->FoodType + heap, dish->MonitorID);
}

void JiaJu::addcai(int num, int dishId) {
  if (!initover) return;
  cainum = num;
  addcaivnum(num, dishId);
  if (yanspaintnode) yanspaintnode->node->setActive(dish_heaps::shines(storageDishBean));
  Log::write(Log::normal, "nowcainum=========add================" + std::to_string(cainum) + "  " +
                              std::to_string(storageDishBean ? storageDishBean->getSum() : 0));
}

void JiaJu::addcaivnum(int num, int dishId) {
  caiid = dishId;
  showDish(dishId, dish_heaps::of(num));
}

void JiaJu::youcai(int dishId) {
  const bool onStove = bigkind == JJK_CHUFANG;
  showDish(dishId, onStove ? dish_heaps::some : dish_heaps::one);
  if (onStove && dish_heaps::shines(storageDishBean)) yanspaintnode->node->setActive(true);
}

void JiaJu::wucai(int) {
  cainum = 0;
  caiid = -1;
  storageDishBean = nullptr;
  caibean = nullptr;
  zzwucai();
  if (bigkind == JJK_CHUFANG) yanspaintnode->node->setActive(false);
}

// ---- the stock, which all cabinets share

int JiaJu::getcainum() const {
  return bigkind == JJK_HUOJIA ? maplayer->gameData->getStorageBlock()->getShelfCapacity() : cainum;
}

void JiaJu::refreshcai(int combo, int dishId, callbackInt earned) {
  if (combo > 0)
    NetSender::reportCombo(dishId, jjbean->uid, combo + 1, std::move(earned));
  else if (bigkind == JJK_HUOJIA)
    maplayer->gameData->getStorageBlock()->subShelfDish(dishId, 1);
}

// ---- a table after the meal

float JiaJu::gethaoping() const {
  constexpr int usual = 10, pointsPerPercent = 1200;
  if (!fuwuyuan || !fuwuyuan->ppbean) return usual;
  const float forCooking = storageDishBean ? storageDishBean->storageBean->cook / pointsPerPercent : 0;
  const int forService = fuwuyuan->ppbean->getSpeed(true) / pointsPerPercent;
  return usual + forCooking + float(forService);
}

void JiaJu::shengcai() {
  constexpr int emptyPlate = 0;
  caipaintnode->setFrameSpr(emptyPlate, 0);
  haopingflag = gethaoping() > float(Random::range(0, 100));
}

void JiaJu::shoushi(bool flag) {
  yanspaintnode->node->setActive(flag);
  yanspaintnode->logic();
}

void JiaJu::zzwucai() {
  if (caipaintnode) caipaintnode->node->setActive(false);
}

void JiaJu::zzreset() {
  constexpr int firstCombo = 2;
  zzwucai();
  shoushi(false);
  jjsta = free;
  const Ptr<JiaJu> chair = tabledechairconfigqian;
  if (!chair) return;
  chair->jjsta = free;
  chair->setcombopao(firstCombo, false);
  chair->setshejiaopao(false, Bubble::opening, BubbleIcon::dishDone, nullptr, false);
  chair->setlaifangpao(false, nullptr);
}

}  // namespace game
