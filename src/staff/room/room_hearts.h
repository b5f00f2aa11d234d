// The hearts that gather in a furnished room: showing them, on the menu and on the chooser's cards, and collecting
// them.
#pragma once
#include "api/callback.h"
#include "engine/text/label.h"

namespace game {

struct StaffBean;

namespace NetSender {

void sendGetStaffFavor(const Ref<StaffBean>& staffBean, callbackInt callInt);

}  // namespace NetSender

// Shows the number of waiting hearts on "uis/heart", a glass heart that fills.
void showWaitingHearts(const Ref<StaffBean>& girl, Node& filling, Label& number);
void beatHeart(Node& heart, int& frame);  // makes the heart beat; call it in each frame

// Asks the server for the waiting hearts, and returns how many there are. `collected` is called only after success, and
// only if `owner` still exists.
int collectHearts(const Ref<StaffBean>& girl, Ptr<Component> owner, std::function<void()> collected);

// Lets a small heart fly from `heart` to its sibling `goal`, where an effect shows the girl's gain.
void sendHeartFlying(const Node& heart, Ptr<Node> goal, const Ref<StaffBean>& girl, int count,
                     std::function<void()> landed = {});

}  // namespace game
