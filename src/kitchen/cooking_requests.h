// The requests of a stove that only the kitchen sends; the others are in api/kitchen.h.
#pragma once
#include "api/kitchen.h"

namespace game {

struct StorageDishBean;

namespace NetSender {

void sendCookingIsComplete10908(Ptr<JiaJu> kitchen, const Ref<CookingTask>& task, callbackInt callInt);  // collects
void sendMoveDish(Ptr<JiaJu> kitchen, Ptr<JiaJu> container, const Ref<StorageDishBean>& storageBean,
                  callbackInt callInt);  // for scripts
void sendCancelCooking(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt);
void sendImmediatelyCompleteCooking(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt);
void sendAdjustDish(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt);  // sets the heat

// A stove's request has succeeded. If the restaurant was built anew meanwhile, the stove in its place follows the
// record.
void tellSuccess(const Ptr<JiaJu>& stove, int64_t uid, const callbackInt& callInt);

}  // namespace NetSender

}  // namespace game
