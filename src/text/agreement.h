// The user agreement, as registration and the account settings show it.
#pragma once
#include <string>

namespace game::AgreementCN {

extern const std::string agreement111;

}  // namespace game::AgreementCN
