// What the answers about a girl's growth and about her skills share.
#pragma once
#include "model/girls/growth.h"
#include "model/girls/staff_bean.h"
#include "server/answers.h"

namespace game::server {

Ref<StaffBean> withTableRows(const Ref<UserStaff>& girl);  // for formulas that need a `StaffBean`
void payMaterials(Account& account, const RewardList& materials, int codeWhenLacking);

}  // namespace game::server
