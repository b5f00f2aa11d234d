// Nobody tells the main screen of a change: it reads the player in every frame. Equal texts cost nothing.
#include "defs/restaurant.h"
#include "defs/unlock_levels.h"
#include "model/beans/task.h"
#include "model/player/user_bean.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "ui/blocks/cells/avatar.h"

namespace game {

void GameUIInteface::uiUpdate() {
  refreshFloorSwitch();
  if (!UserBean::own()) return;
  refreshPlayer();
  checkTask();
  UserBean::own()->clearTimeoutBorrowStaff();
}

// A job may add or remove others when it ends. One leaves only after the step that saw it finished.
void GameUIInteface::checkTask() {
  if (BeanInstance::getInstance()->isVisiting) return;
  List<Ref<DisposableEvent>> jobs = UserBean::own()->getEvent();
  for (const auto& job : jobs.copy()) {
    if (!jobs.contains(job)) continue;
    const bool ends = job->isFinished();
    job->step();
    if (ends) jobs.remove(job);
  }
}

void GameUIInteface::refreshPlayer() {
  UserBean& user = *UserBean::own();
  label_Name->setText(user.getNickName());
  setLabel_Coins(user.getCoins());
  setLabel_Diamond(user.getCrystals());
  setLabel_Heart(user.getFriendshipValue());
  setLabel_Smail(user.getGp(), user.getGpLimit());
  refreshShelfBar();
  setLabel_LvExp(user.getRestaurantLevel(), user.getExp());
  setPartExp();
  setLabel_Flower(user.getFlowerSum());
  setTexture_HeadIcon();

  const auto& contest = user.gameData->contestBlock;
  const int64_t now = user.getCurrTimeMM();
  obj_Match->setActive(user.getRestaurantLevel() >= PellixStatic::LOCK_LV_MATCH && contest->createTime < now &&
                       now < contest->end_time);
}

void GameUIInteface::refreshShelfBar() {
  const int capacity = UserBean::own()->getShelfCapacity();
  const int stock = UserBean::own()->getStorageDishOnContainerSum();
  progress_Capacity->showCount(std::min(stock, capacity), capacity);
}

void GameUIInteface::refreshFloorSwitch() {
  const MapLayer* map = MapLayer::getInstance();
  const bool isUpstairs = map && map->twocengflag;
  upFloor->setActive(isUpstairs);
  downFloor->setActive(!isUpstairs);
}

// ---- one by one

void GameUIInteface::setLabel_Coins(int64_t value) { label_Coins->setText(std::to_string(value)); }
void GameUIInteface::setLabel_Diamond(int value) { label_Diamond->setText(std::to_string(value)); }
void GameUIInteface::setLabel_Heart(int value) { label_Heart->setText(std::to_string(value)); }
void GameUIInteface::setLabel_Flower(int count) { label_HeadFlower->setText(std::to_string(count)); }
void GameUIInteface::setLabel_Smail(int value, int maxLimit) {
  label_Smail->setText(std::to_string(value) + "/" + std::to_string(maxLimit));
}

void GameUIInteface::setLabel_LvExp(int lv, int64_t exp) {
  label_HeadLv->setText("Lv." + std::to_string(lv));
  const auto& levels = Restaurant::datas;
  if (lv > 0 && lv < levels.size()) {
    const int64_t begin = levels[lv - 1]->Exp2;
    return expProgress->showCount(exp - begin, levels[lv]->Exp2 - begin);
  }
  expProgress->setValue(1);
  expProgress->showText("");
}

void GameUIInteface::setPartExp() {
  const int points = std::min(UserBean::own()->getFeverProgress(), UserBean::FEVER_MAX);
  partProgress->setValue(float(points) / UserBean::FEVER_MAX);
  label_Part->setText("派对 " + std::to_string(points * 100 / UserBean::FEVER_MAX) + "%");
  sprite_Part->node->setActive(points == UserBean::FEVER_MAX);
}

void GameUIInteface::setTexture_HeadIcon() {
  UserBean& user = *UserBean::own();
  texture_HeadIcon->setImgNode(user.getAvatar(user.getAvatar())->getImage(), user.getUserData()->avatar_frame);
}

}  // namespace game
