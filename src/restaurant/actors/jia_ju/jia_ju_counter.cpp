// A take-out counter shows the first of its work records. When that one has expired, it shows the next.
#include "anim/skeleton/spaint_node.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "model/beans/tasks/jobs.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/counter_work.h"
#include "restaurant/scene/map_layer.h"
#include "restaurant/scene/uniforms.h"
#include "ui/blocks/cells/avatar.h"
#include "ui/core/ui_untils.h"

namespace game {

static int64_t timeLeftOf(const PomWork& work) {
  const int64_t end = work.isAgree() ? work.agree_time + PellixStatic::WORK_ING_TIME
                                     : work.createTime + PellixStatic::WORK_OVER_TIME_REQUEST;
  return end - ServerTime::now();
}

bool CounterWork::hasRunOut(const PomWork& work) { return timeLeftOf(work) < 0; }

void CounterWork::show(JiaJu& counter, const Ref<PomWork>& work) {
  State state = appliedFor;
  if (work->isAgree()) state = hasRunOut(*work) ? done : atWork;
  if (state == atWork) counter.setdagongren(work);
  counter.setdagongpao(true, state, UserBean::own()->friends.takePictureOf(work->from_user_id), true);
}

void CounterWork::hide(JiaJu& counter) { counter.setdagongpao(false, offered, nullptr, false); }

// ---- the bubble and the girl

void JiaJu::setdagongpao(bool shown, int state, const Ref<Avatar>& avatar, bool iconvisible) {
  using enum CounterWork::State;
  if (!initover) return;
  if (avatar) {
    this->touicon = avatar;
    dagongimg->setImageNodeData(avatar->getImage());
  }
  dagongsta = shown ? state : hidden;
  dagongpaopaintnode->node->setActive(shown);
  renpaintnode->node->setActive(dagongsta == atWork);
  if (!shown) return;
  dagongpaopaintnodeqian->setFrameSpr(Bubble::workIcons, state);
  dagongpaopaintnodeqian->paint();
  dagonglabel->node->setActive(state == appliedFor || state == atWork);
  dagongicon->node->setActive(iconvisible);
}

void JiaJu::setdagongren(const Ref<PomWork>& work) {
  const int girl = int(work->staff_id);
  const auto awake = work->staff_awaking ? StaffAwakening::getStaffAwakeBean(girl) : nullptr;
  const int skin = awake ? awake->AwakeningID : StaffDef::datas[girl]->AnimaID;
  renpaintnode->setSkin(Uniforms::unlikeOthers(*maplayer, skin, *renpaintnode), 0);
  for (const auto& [kind, worn] : {std::pair{StaffBean::WEAR_CLOTHES, work->staff_c_dress_id},
                                   {StaffBean::WEAR_HEAD, work->staff_c_head_id},
                                   {StaffBean::WEAR_FACE, work->staff_c_face_id}})
    renpaintnode->addSkin(kind, worn == -1 ? -1 : StaffBean::getDressAnimId(kind, worn));
  renpaintnode->playAction(STA_STAND, true, 0);
}

// ---- the counter's work records

// Removes the first record and shows the next one. Also removes the offers that have expired while they waited, so that
// they don't block the counter.
void JiaJu::nextdagongbean() {
  const auto isSettled = [](const PomWork& work) { return !work.isAgree() && CounterWork::hasRunOut(work); };
  if (dagongbean.empty()) return;
  do {
    maplayer->visit.bierenjiadagongreset(dagongbean.first());
    dagongbean.removeAt(0);
  } while (!dagongbean.empty() && isSettled(*dagongbean.first()));
  if (dagongbean.empty())
    CounterWork::hide(*this);
  else
    CounterWork::show(*this, dagongbean.first());
}

void JiaJu::removedagongbean(const Ref<PomWork>& pomWork) {
  if (dagongbean.size() >= 2 && !dagongbean[1]->isAgree() && dagongbean[1]->furniture_y == pomWork->furniture_y)
    return dagongbean.removeAt(1);
  if (!dagongbean.empty()) dagongbean.removeAt(0);
  CounterWork::hide(*this);
}

// ---- each tick

// Removes an expired record from the counter of a friend whom the player visits.
static void dropWorkOfAVisit(JiaJu& counter, const PomWork& work) {
  counter.dagongbean.removeAt(0);
  CounterWork::hide(counter);
  if (work.isAgree() || work.from_user_id != UserBean::own()->getUserId()) return;
  counter.maplayer->visit.setwaimaipao(true);
  UserBean::own()->friends.setFriendVendingSum(counter.maplayer->visitbean->getUserId(), 1);
}

void JiaJu::stepWork() {
  if (dagongbean.empty()) return;
  const Ref<PomWork> work = dagongbean.first();
  if (dagongsta != (work->isAgree() ? CounterWork::atWork : CounterWork::appliedFor)) return;
  if (!CounterWork::hasRunOut(*work)) return dagonglabel->setText(UIUntils::timeText(timeLeftOf(*work)));
  if (!isInOwnRestaurant()) return dropWorkOfAVisit(*this, *work);
  if (work->isAgree()) return CounterWork::show(*this, work);
  CounterWork::hide(*this);
  nextdagongbean();
}

}  // namespace game
