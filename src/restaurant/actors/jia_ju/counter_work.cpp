#include "restaurant/actors/jia_ju/counter_work.h"

#include "anim/skeleton/spaint_node.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/staff.h"
#include "defs/server_time.h"
#include "model/beans/tasks/jobs.h"
#include "player/user_bean.h"
#include "restaurant/actors/bubbles.h"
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

// ---- the bubble and the girl

void CounterWork::createBubbleOfWork() {
  constexpr int labelStyle = 14, labelSize = 24, faceSize = 109;
  dagongpaopaintnode = Bubble::add(counter.agroot.get(), "dagongpaopaintnode", Bubble::work, 0, Overhead::asks);
  Node* bubble = dagongpaopaintnode->node.get();
  bubble->setPosition({25, 287});
  dagongpaopaintnodeqian = Bubble::addPicture(bubble, Bubble::file, Bubble::workIcons, 0, {});

  dagongicon = newPrefab<Picture>("yuantex");
  dagongicon->node->setParent(bubble);
  dagongicon->node->setPosition({-1, 6});
  dagongicon->setSize(faceSize, faceSize);
  dagongimg = dagongicon->node->ensure<ImgNode>();

  dagonglabel = newPrefab<Label>("ulabel");
  dagonglabel->node->setParent(bubble);
  dagonglabel->node->setPosition({-2, 75});
  dagonglabel->node->setActive(false);
  dagonglabel->setText("0h0m");
  UIUntils::setLabelEffect(dagonglabel.get(), labelStyle, labelSize);
}

void CounterWork::showWork(const Ref<PomWork>& work) {
  State state = appliedFor;
  if (work->isAgree()) state = hasRunOut(*work) ? done : atWork;
  if (state == atWork) setdagongren(work);
  setdagongpao(/*shown=*/true, state, UserBean::own()->friends.takePictureOf(work->from_user_id), /*iconvisible=*/true);
}

void CounterWork::hideWork() { setdagongpao(/*shown=*/false, hidden, nullptr, /*iconvisible=*/false); }

void CounterWork::setdagongpao(bool shown, int state, const Ref<Avatar>& avatar, bool iconvisible) {
  if (!counter.initover) return;
  if (avatar) {
    counter.touicon = avatar;
    dagongimg->setImageNodeData(avatar->getImage());
  }
  dagongsta = shown ? state : hidden;
  dagongpaopaintnode->node->setActive(shown);
  counter.renpaintnode->node->setActive(dagongsta == atWork);
  if (!shown) return;
  dagongpaopaintnodeqian->setFrameSpr(Bubble::workIcons, state);
  dagongpaopaintnodeqian->paint();
  dagonglabel->node->setActive(state == appliedFor || state == atWork);
  dagongicon->node->setActive(iconvisible);
}

void CounterWork::setdagongren(const Ref<PomWork>& work) {
  const int girl = int(work->staff_id);
  const auto awake = work->staff_awaking ? StaffAwakening::getStaffAwakeBean(girl) : nullptr;
  const int skin = awake ? awake->AwakeningID : StaffDef::datas[girl]->AnimaID;
  SPaintNode& figure = *counter.renpaintnode;
  figure.setSkin(Uniforms::unlikeOthers(*counter.maplayer, skin, figure), 0);
  for (const auto& [kind, worn] : {std::pair{StaffBean::WEAR_CLOTHES, work->staff_c_dress_id},
                                   {StaffBean::WEAR_HEAD, work->staff_c_head_id},
                                   {StaffBean::WEAR_FACE, work->staff_c_face_id}})
    figure.addSkin(kind, worn == -1 ? -1 : StaffBean::getDressAnimId(kind, worn));
  figure.playAction(Role::STA_STAND, true, 0);
}

// ---- the records

void CounterWork::addWork(const Ref<PomWork>& work) {
  dagongbean.add(work);
  if (dagongbean.size() == 1) showWork(work);
}

// Also removes the offers that have expired while they waited, so that they don't block the counter.
void CounterWork::nextdagongbean() {
  const auto isSettled = [](const PomWork& work) { return !work.isAgree() && hasRunOut(work); };
  if (dagongbean.empty()) return;
  do {
    counter.maplayer->visit.bierenjiadagongreset(dagongbean.first());
    dagongbean.removeAt(0);
  } while (!dagongbean.empty() && isSettled(*dagongbean.first()));
  if (dagongbean.empty())
    hideWork();
  else
    showWork(dagongbean.first());
}

void CounterWork::removedagongbean(const Ref<PomWork>& work) {
  if (dagongbean.size() >= 2 && !dagongbean[1]->isAgree() && dagongbean[1]->furniture_y == work->furniture_y)
    return dagongbean.removeAt(1);
  if (!dagongbean.empty()) dagongbean.removeAt(0);
  hideWork();
}

void CounterWork::clearWork() {
  dagongbean.clear();
  hideWork();
}

// ---- each tick

void CounterWork::stepWork() {
  if (dagongbean.empty()) return;
  const Ref<PomWork> work = dagongbean.first();
  if (dagongsta != (work->isAgree() ? atWork : appliedFor)) return;
  if (!hasRunOut(*work)) return dagonglabel->setText(UIUntils::timeText(timeLeftOf(*work)));
  if (!counter.maplayer->zijiflag) return dropWorkOfAVisit(*work);
  if (work->isAgree()) return showWork(work);
  nextdagongbean();
}

// Removes an expired record from the counter of a friend whom the player visits.
void CounterWork::dropWorkOfAVisit(const PomWork& work) {
  dagongbean.removeAt(0);
  hideWork();
  if (work.isAgree() || work.from_user_id != UserBean::own()->getUserId()) return;
  counter.maplayer->visit.setwaimaipao(true);
  UserBean::own()->friends.setFriendVendingSum(counter.maplayer->visitbean->getUserId(), 1);
}

}  // namespace game
