// What people and cats need for talking.
#pragma once
#include "restaurant/actors/role.h"

namespace game {

struct StaffChatDefBean;

namespace talk {

constexpr int mostTalkers = 3;
constexpr int lineTicks = 100, shortWait = 1800;
constexpr const char* nothingToSay = "不想说话！";

int longWait();  // ticks between two lines
// Returns a random line that suits where the girl is and how she feels, or null.
Ref<StaffChatDefBean> lineOfGirl(const Role& girl);
Ref<StaffChatDefBean> lineOnDelivery(const Role& vehicle);

}  // namespace talk

}  // namespace game
