// The doors that cover the screen while the room changes from one girl to another.
#include "device/sound_eventer.h"
#include "device/sound_player.h"
#include "engine/motion/tween.h"
#include "player/user_bean.h"
#include "resources/res_manager.h"
#include "staff/room/wu_layer.h"

namespace game {

enum DoorAction { doorCloses, doorOpens, doorIsShut };
static constexpr int kMiddleDoor = 1;  // the middle one of the three doors; the others are the neighbours'
static constexpr float kFromDoorToDoor = 1600;

template <class Kind>
static Routine glide(Ptr<Node> doors, Vec3 from, Vec3 to, float seconds) {
  constexpr float kDelay = 0.1f;
  doors->ensure<Kind>()->setValue(from);
  const Ptr<Kind> way = tween<Kind>(doors.get(), seconds, to);
  way->delay = kDelay;
  co_await until([way] { return !way->enabled(); });
}

void WuLayer::addDoors() {
  constexpr int kFirstDepth = 150, kDepthStep = 10;
  for (int i = 0; i < int(loadag.size()); ++i) {
    auto* door = ResManager::getGameObject("allpre", "vapaintnodeskel")->get<APaintNodeSkel>();
    door->create1(loadnode.get(), "Door", "Door");
    door->playAction(doorIsShut, true);
    door->setdepth(kFirstDepth + i * kDepthStep);
    door->node->setPosition({float(i - kMiddleDoor) * kFromDoorToDoor, 0});
    loadag[size_t(i)] = door;
  }
}

void WuLayer::stopDoors() {
  stop(doors_);
  for (Tween* way : loadnode->all<Tween>(true)) destroyNow(way);
  loadnode->setPosition({});
  loadnode->setScale(1);
}

void WuLayer::choose(const Ref<StaffBean>& girl) {
  nowppbean = girl;
  ppbeanlist = UserBean::own()->girls.getStaffListById(girl->getId(), true);
  ppbeanindex = std::max(0, ppbeanlist.indexOf(girl));
}

void WuLayer::jinwu(const Ref<StaffBean>& bean, int state) {
  selectrennode->node->setActive(false);
  selectrennode2->node->setActive(false);
  choose(bean);
  stopDoors();
  loadnode->setActive(true);
  for (const auto& door : loadag) door->playAction(doorIsShut, false);
  dhnode->setActive(false);  // the bubble still shows a line of the girl before
  nowdhkindplaytime = 0;
  layer2dinitover = false;
  LayerModel::motionrandomchangeflag = false;
  doors_ = start(this, openDoor());
  dropStillPicture();
  setSta(state);
}

Routine WuLayer::openDoor() {
  // Draw the closed doors first, because loading the girl takes a while.
  co_await frames(1);
  // `guarded`: the doors must open again even if something fails.
  guarded("a girl in her room", [this] { loadFigure(); });
  co_await frames(1);
  guarded("a girl's room", [this] { wuroomtunode->refresh(nowppbean); });
  co_await seconds(0.35);
  loadag[kMiddleDoor]->playAction(doorOpens, false);
  SoundEventer::play("door_open");
  layer2dinitover = true;
  co_await glide<ScaleTween>(loadnode, {1, 1, 1}, {6, 6, 6}, 0.5f);
  loadnode->setActive(false);
  loadnode->setScale(1);
  if (wumenunode && sta == menu) wumenunode->node->setActive(true);
  LayerModel::motionrandomchangeflag = LayerModel::actionendflag = false;
  nowvoicelenght = -1;
  greet();
}

void WuLayer::jinwuani(const Ref<StaffBean>& bean, int state, int side) {
  stopDoors();
  loadnode->setActive(true);
  loadag[kMiddleDoor]->playAction(doorCloses, false);
  SoundPlayer::getInstance()->Stop();
  SoundEventer::play("door_close");
  doors_ = start(this, walkToNextDoor(bean, state, side));
}

Routine WuLayer::walkToNextDoor(Ref<StaffBean> bean, int state, int side) {
  co_await glide<ScaleTween>(loadnode, {5, 5, 5}, {1, 1, 1}, 0.3f);
  co_await glide<PositionTween>(loadnode, {}, {float(side) * kFromDoorToDoor, 0}, 0.7f);
  jinwu(bean, state);
}

}  // namespace game
