// The hearts that gather in a furnished room, as the menu and the chooser's cards show and collect them.
#pragma once
#include "api/callback.h"
#include "engine/text/label.h"

namespace game {

struct StaffBean;

namespace NetSender {

void sendGetStaffFavor(const Ref<StaffBean>& staffBean, callbackInt callInt);

}  // namespace NetSender

// "uis/heart": a glass heart that fills, and its number.
void showWaitingHearts(const Ref<StaffBean>& girl, Node& filling, Label& number);
void beatHeart(Node& heart, int& frame);  // in each frame

// Gives how many wait. If any do, they are asked for; `collected` follows only success, and only while `owner` lives.
int collectHearts(const Ref<StaffBean>& girl, Ptr<Component> owner, std::function<void()> collected);

// From the heart to its neighbour `goal`, where she is seen to get them.
void sendHeartFlying(const Node& heart, Ptr<Node> goal, const Ref<StaffBean>& girl, int count,
                     std::function<void()> landed = {});

}  // namespace game
