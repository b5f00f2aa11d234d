#include "staff/room/room_hearts.h"

#include "api/feedback.h"
#include "api/staff.h"
#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "model/girls/room_favour.h"
#include "protocol/staff_care.h"
#include "requests/net_sender.h"
#include "resources/res_manager.h"
#include "restaurant/effects/jump_to.h"
#include "staff/room/wu_layer.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

void NetSender::sendGetStaffFavor(const Ref<StaffBean>& staffBean, callbackInt callInt) {
  auto request = make<X10326Request>();
  request->staffUid = staffBean->getUid();
  ask(request, [=](X10326Response& reply) {
    if (reply.code != Response::SUCCESS) return callBack(callInt, Callback::FAILED);
    staffBean->addFavorabilityPoint(float(toInt(reply.favorabilityPoint)));
    emptyRooms(user->gameData->getStaffByTemplateId(staffBean->getId()), reply.lastTime);
    callBack(callInt, Callback::SUCCESS);
  });
}

void showWaitingHearts(const Ref<StaffBean>& girl, Node& filling, Label& number) {
  constexpr float kFull = 100, kHeight = 84;
  const int waiting = WuLayer::instance->getxinnum(girl);
  number.setText("+" + std::to_string(waiting));
  number.node->setActive(waiting > 0);  // "+0" would look like the girl's favour
  filling.setPosition({0, (kFull - std::min(float(waiting), kFull)) / kFull * -kHeight});
}

void beatHeart(Node& heart, int& frame) {
  constexpr int kBeatFrames = 150, kSwellsFrom = 120, kLargest = 14;  // frames, and the largest swelling in hundredths
  const int swelling = std::min({frame - kSwellsFrom + 1, kLargest, kBeatFrames - 1 - frame});
  if (swelling > 0) heart.setScale(1 + float(swelling) / 100);
  frame = (frame + 1) % kBeatFrames;
}

int collectHearts(const Ref<StaffBean>& girl, Ptr<Component> owner, std::function<void()> collected) {
  Log::write(Log::normal, "xin");
  const int waiting = WuLayer::instance->getxinnum(girl);
  if (waiting == 0) {
    UIHelp::showToast("在房间里摆些家具，爱心会慢慢攒起来");
    return 0;
  }
  NetSender::sendGetStaffFavor(girl, [=](int code) {
    if (code == Callback::SUCCESS && owner && WuLayer::instance) collected();
  });
  return waiting;
}

void sendHeartFlying(const Node& heart, Ptr<Node> goal, const Ref<StaffBean>& girl, int count,
                     std::function<void()> landed) {
  constexpr float kHeight = 100, kSeconds = 1.2f;
  Node* small = PlatformTools::setPresent(heart.parent(), ResManager::getGameObject("allpre", "vxinspr"));
  small->setPosition(heart.position());
  auto* flight = small->ensure<JumpTo>();
  flight->creat(goal->position(), kHeight, 1, kSeconds, /*lowers=*/true, /*startsSlowly=*/false);
  flight->mycallback = [=, girl = girl](int) {
    GiftEffect::playUnder(goal.get(), girl, count);
    callBack(landed);
  };
}

}  // namespace game
