// Requests about blueprints. They only call back on success, unless a comment says more.
#pragma once
#include "api/callback.h"
#include "model/beans/belongings/blueprint.h"

namespace game {

using BlueprintList = List<Ref<PomBlueprint>>;
using callbackBlueprints = std::function<void(const BlueprintList& blueprints)>;

namespace NetSender {

// ---- the player's own
// Also sets the blueprint's id.
void sendUploadBluePrintFurnitures(const Ref<PomBlueprint>& blueprint, callbackInt callInt);
void sendUploadBluePrintImg(const Ref<PomBlueprint>& blueprint, const Array<byte>& buffer, callbackInt callInt);
void send_BluePrint_Revise(const Ref<PomBlueprint>& blueprint, bool isPublic, bool isAnonymity, callbackInt callInt);
void send_BluePrint_Del(int blueprintId, callbackInt callInt);  // also removes a collected one
// `agreedLevel`: the slots' level for which the player has agreed to the price of the next one; -1 if nobody was asked.
void send_BluePrint_Expand(int currencyType, callbackInt callInt, int agreedLevel = -1);

// ---- those of all players
// Pages count from 1. Calls back with null if the server refuses.
void send_BluePrint_Pull(int type, int orderType, int page, callbackBlueprints callObj);
void send_BluePrint_Pull(const List<int>& blueprintIds, callbackBlueprints callObj);
void send_BluePrint_AddToCollect(const Ref<PomBlueprint>& blueprint, callbackInt callInt);
void send_BluePrint_Rate(const Ref<PomBlueprint>& bluePrint, bool isLike, callbackInt callInt);
void sendDownloadBluePrintImg(int imgid, callbackInt callInt, std::function<void(const Array<byte>&)> callObj);

}  // namespace NetSender

}  // namespace game
