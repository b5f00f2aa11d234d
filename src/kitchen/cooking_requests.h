// The requests about stoves that only the kitchen sends; the others are in api/kitchen.h.
#pragma once
#include "api/kitchen.h"

namespace game {

struct StorageDishBean;

namespace NetSender {

// Collects the dish.
void sendCookingIsComplete10908(Ptr<JiaJu> kitchen, const Ref<CookingTask>& task, callbackInt callInt);
void sendMoveDish(Ptr<JiaJu> kitchen, Ptr<JiaJu> container, const Ref<StorageDishBean>& storageBean,
                  callbackInt callInt);  // for scripts
void sendCancelCooking(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt);
void sendImmediatelyCompleteCooking(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt);
void sendAdjustDish(Ptr<JiaJu> kitchen, const Ref<CookingSequence>& sequence, callbackInt callInt);  // sets the heat

// Reports that a stove's request has succeeded. If the restaurant was rebuilt meanwhile, the new stove with this uid
// resumes its work from the player's record.
void finishWithSuccess(const Ptr<JiaJu>& stove, int64_t uid, const callbackInt& callInt);

}  // namespace NetSender

}  // namespace game
