#include "restaurant/decoration/blueprints/blueprint_requests.h"

#include "api/feedback.h"
#include "defs/rows/restaurant.h"
#include "model/beans/tasks/rewards.h"
#include "model/player/blocks/blueprints.h"
#include "protocol/blueprints.h"
#include "requests/net_sender.h"
#include "restaurant/decoration/blueprints/blueprint_manager.h"
#include "text/names/restaurant.h"

namespace game::NetSender {

// ---- the player's own

void sendUploadBluePrintFurnitures(const Ref<PomBlueprint>& blueprint, callbackInt callInt) {
  const auto request = make<X11901Request>();
  request->blueprint = blueprint;
  ask(request, [=](X11901Response& reply) {
    if (!accepted(reply)) return;
    blueprint->id = reply.blueprintId;
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendUploadBluePrintImg(const Ref<PomBlueprint>& blueprint, const Array<byte>& buffer, callbackInt callInt) {
  const auto request = make<X11910Request>();
  request->blueprintId = blueprint->id;
  request->blueprintImg = buffer;
  ask(request, [=](X11910Response& reply) {
    if (accepted(reply)) callBack(callInt, Callback::SUCCESS);
  });
}

void send_BluePrint_Revise(const Ref<PomBlueprint>& blueprint, bool isPublic, bool isAnonymity, callbackInt callInt) {
  const auto request = make<X11902Request>();
  request->blueprintId = blueprint->id;
  request->isPublic = isPublic;
  request->isAnonymity = isAnonymity;
  ask(request, [=](X11902Response& reply) {
    if (!accepted(reply)) return;
    blueprint->isPublic = isPublic;
    blueprint->isAnonymity = isAnonymity;
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_BluePrint_Del(int blueprintId, callbackInt callInt) {
  const auto request = make<X11903Request>();
  request->blueprintId = blueprintId;
  ask(request, [=](X11903Response& reply) {
    if (accepted(reply, {{X11903Response::ERROR_100, textOf(BlueprintText::wasDeleted)}}))
      callBack(callInt, Callback::SUCCESS);
  });
}

void send_BluePrint_Expand(int currencyType, callbackInt callInt, int agreedLevel) {
  const auto request = make<X11907Request>();
  request->currencyType = currencyType;
  request->agreedLevel = agreedLevel;
  ask(request, [=](X11907Response& reply) {
    if (!accepted(reply)) return;
    ownBlueprints().setLevel(reply.nowLevel);
    if (const auto price = BlueprintLimitDef::datas[reply.nowLevel]->getReward(currencyType))
      user->subCurrendy(currencyType, price->getSum());
    callBack(callInt, Callback::SUCCESS);
    UIHelp::showToast(textOf(BlueprintText::expanded));
  });
}

// ---- those of all players

void send_BluePrint_Pull(int type, int orderType, int page, callbackBlueprints callObj) {
  const auto request = make<X11904Request>();
  request->type = type;
  request->orderType = orderType;
  request->page = page;
  ask(request, [=](X11904Response& reply) {
    callBack(callObj, reply.code == Response::SUCCESS ? reply.blueprintList : nullptr);
  });
}

void send_BluePrint_Pull(const List<int>& blueprintIds, callbackBlueprints callObj) {
  const auto request = make<X11905Request>();
  request->blueprintIds = blueprintIds;
  ask(request, [=](X11905Response& reply) {
    if (accepted(reply)) callBack(callObj, reply.blueprintList);
  });
}

void send_BluePrint_AddToCollect(const Ref<PomBlueprint>& blueprint, callbackInt callInt) {
  const auto request = make<X11908Request>();
  request->blueprintId = blueprint->id;
  ask(request, [=](X11908Response& reply) {
    if (!accepted(reply)) return;
    PomBluePrintManager::getInstance()->addCollectBluePrint(blueprint);
    UIHelp::showToast(textOf(BlueprintText::collected));
    callBack(callInt, Callback::SUCCESS);
  });
}

void send_BluePrint_Rate(const Ref<PomBlueprint>& bluePrint, bool isLike, callbackInt callInt) {
  if (ownBlueprints().isRated(bluePrint->id)) return UIHelp::showToast(textOf(BlueprintText::hasRated));
  const auto request = make<X11909Request>();
  request->blueprintId = bluePrint->id;
  request->isLike = isLike;
  ask(request, [=](X11909Response& reply) {
    if (!accepted(reply, {{X11909Response::ERROR_100, textOf(BlueprintText::doesNotExist)},
                          {X11909Response::ERROR_101, textOf(BlueprintText::serverHasRating)}}))
      return;
    ownBlueprints().likeIdList.add(bluePrint->id);
    bluePrint->like_sum += isLike ? 1 : -1;
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendDownloadBluePrintImg(int imgid, callbackInt callInt, std::function<void(const Array<byte>&)> callObj) {
  const auto request = make<X11911Request>();
  request->blueprintId = imgid;
  ask(request, [=](X11911Response& reply) {
    if (!accepted(reply, {{X11911Response::ERROR_100, "该图纸的缩略图不存在"}})) return;
    callBack(callObj, reply.blueprintImg);
    callBack(callInt, Callback::SUCCESS);
  });
}

}  // namespace game::NetSender
