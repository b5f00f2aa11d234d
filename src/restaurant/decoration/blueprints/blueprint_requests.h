// What is asked of the server about blueprints. Only success is reported, unless a comment says more.
#pragma once
#include "api/callback.h"
#include "model/beans/belongings/blueprint.h"

namespace game {

using BlueprintList = List<Ref<PomBlueprint>>;
using callbackBlueprints = std::function<void(const BlueprintList& blueprints)>;

namespace NetSender {

// ---- his own
void sendUploadBluePrintFurnitures(const Ref<PomBlueprint>& blueprint, callbackInt callInt);  // gives it its id
void sendUploadBluePrintImg(const Ref<PomBlueprint>& blueprint, const Array<byte>& buffer, callbackInt callInt);
void send_BluePrint_Revise(const Ref<PomBlueprint>& blueprint, bool isPublic, bool isAnonymity, callbackInt callInt);
void send_BluePrint_Del(int blueprintId, callbackInt callInt);  // or drops a collected one
// `agreedLevel`: from which he has agreed to pay for the next slot.
void send_BluePrint_Expand(int currencyType, callbackInt callInt, int agreedLevel = -1);

// ---- everybody's
void send_BluePrint_Pull(int type, int orderType, int page, callbackBlueprints callObj);  // from 1; null if refused
void send_BluePrint_Pull(const List<int>& blueprintIds, callbackBlueprints callObj);
void send_BluePrint_AddToCollect(const Ref<PomBlueprint>& blueprint, callbackInt callInt);
void send_BluePrint_Rate(const Ref<PomBlueprint>& bluePrint, bool isLike, callbackInt callInt);
void sendDownloadBluePrintImg(int imgid, callbackInt callInt, std::function<void(const Array<byte>&)> callObj);

}  // namespace NetSender

}  // namespace game
