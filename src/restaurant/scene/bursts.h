// Lets a bubble burst, and then shows what follows. The actor is a person or a piece of furniture, and may already be
// destroyed when a reply arrives.
#pragma once
#include "api/callback.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/role.h"

namespace game {

class JiaJu;

namespace Bursts {

void pop(Ptr<Role> actor, std::function<void()> then = {});

// ---- on a visit to a friend
// Bursts the bubble, and then shows one with `sign` and the visitor's picture.
void popAndSign(Ptr<Role> actor, BubbleIcon::Icon sign);
callbackInt afterHelpWithHeat(Ptr<JiaJu> stove);  // callback for `sendHelpAdjustDish`
callbackInt afterHarvest(Ptr<JiaJu> tree);        // callback for `sendGetFriendMonthCardReward`
callbackInt afterWish(Ptr<JiaJu> tree);           // callback for `sendWishTreeFriendWish`

}  // namespace Bursts

}  // namespace game
