// Requests about the work that costs a girl energy, and about what she gains upstairs.
#include "defs/booking_time.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/girls/growth.h"
#include "model/player/blocks/staff.h"
#include "protocol/staff.h"
#include "protocol/training.h"
#include "requests/net_sender.h"
#include "restaurant/events/event_helpers.h"
#include "wire/flow.h"

namespace game::NetSender {

void sendStaffService(const Ref<StaffBean>& bean, int actionType) {
  if (isVisiting() || !bean || bean->getId() < 0) return;
  const auto request = make<StaffServiceRequest>();
  request->uid = bean->getUid();
  request->actionType = actionType;
  ask(request, [=](StaffServiceResponse& reply) {
    if (reply.code != Response::SUCCESS) return;
    bean->subEnergy(StaffServiceRequest::actionEnergy[actionType]);
    if (reply.currExp > 0) bean->bean->setExp(reply.currExp, true);
  });
}

// ---- training

template <class Request>
static Ref<Request> aboutTraining(const Ref<StaffBean>& girl, const JiaJu& piece) {
  const auto request = make<Request>();
  request->staffUid = girl->getUid();
  request->furnitureUid = piece.jjbean->uid;
  return request;
}

// The girl's record gets the gains at once. Her figure only shows them, and may be gone by then.
static void takeOverGains(StaffBean& girl, const X10321Response& gains) {
  UserStaff& record = *girl.getUserStaff();
  Growth::practise(record, {.cook = gains.cook, .speed = gains.speed, .charm = gains.charm});
  girl.addFavorabilityPoint(float(gains.favorabilityPoint));
  record.addEnergy(float(gains.energy));
}

void sendTrainingOver(Ptr<People> person, Ptr<JiaJu> piece, callbackInt callInt) {
  if (isVisiting()) return callBack(callInt, Callback::SUCCESS);
  ask(aboutTraining<X10321Request>(person->ppbean, *piece), [=, uid = person->ppbean->getUid()](X10321Response& reply) {
    const bool agreed = reply.code == Response::SUCCESS;
    if (const Ref<StaffBean> girl = user->girls.getStaff(uid); agreed && girl) takeOverGains(*girl, reply);
    if (agreed && person)
      person->trainzhi = {reply.cook, reply.speed, reply.charm, reply.favorabilityPoint, reply.energy};
    callBack(callInt, agreed ? Callback::SUCCESS : Callback::FAILED);
    if (reply.code != Response::FAILED) accepted(reply);
  });
}

void sendTraining(const Ref<StaffBean>& staff, Ptr<JiaJu> piece, callbackInt callInt) {
  if (isVisiting()) return;
  const auto request = aboutTraining<X10305Request>(staff, *piece);
  ask(request, [=](X10305Response& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    wire::updateInPlace(user->gameData->staffBlock->trains, reply.trains);
    const auto begun = firstRow(reply.trains, [&](auto& one) { return one.furnitureUid == request->furnitureUid; });
    if (piece && begun) piece->pastime.xltask = begun;
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendTrainingIsComplete(const Ref<StaffBean>& staff, Ptr<JiaJu> piece, callbackInt callInt) {
  if (isVisiting()) return;
  const auto request = aboutTraining<X10306Request>(staff, *piece);
  ask(request, [=](X10306Response& reply) {
    if (reply.code == Response::FAILED) return callBack(callInt, Callback::FAILED);
    if (!accepted(reply)) return;
    GameDataStaffBlock& block = *user->gameData->staffBlock;
    if (const auto training = block.getTraining(request->staffUid, request->furnitureUid))
      Growth::endTraining(*user, *staff->bean, *training, ServerTime::bookingTimeOrNow());
    wire::updateInPlace(block.trains, reply.trains);
    staff->lastTrainPower = reply.lastEnergy;
    callBack(callInt, Callback::SUCCESS);
    if (piece) piece->pastime.xltask = nullptr;
  });
}

}  // namespace game::NetSender
