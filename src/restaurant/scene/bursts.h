// A bubble bursts, and what its actor shows afterwards. The actor is a person or a piece of furniture, and may be gone
// by the time a reply comes.
#pragma once
#include "api/callback.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/role.h"

namespace game {

class JiaJu;

namespace Bursts {

void pop(Ptr<Role> actor, std::function<void()> then = {});

// ---- at a friend's
void popAndSign(Ptr<Role> actor, BubbleIcon::Icon sign);  // the visitor's picture stays on it
callbackInt afterHelpWithHeat(Ptr<JiaJu> stove);          // for `sendHelpAdjustDish`
callbackInt afterHarvest(Ptr<JiaJu> tree);                // for `sendGetFriendMonthCardReward`
callbackInt afterWish(Ptr<JiaJu> tree);                   // for `sendWishTreeFriendWish`

}  // namespace Bursts

}  // namespace game
