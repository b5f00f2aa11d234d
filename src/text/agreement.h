// The user agreement and the privacy policy.
#pragma once
#include <string>

namespace game::AgreementCN {

extern const std::string agreement;
extern const std::string agreement111;  // the same with the publisher, for the licensing office
extern const std::string privacy;       // tells what registration and login send; must be changed together with them

}  // namespace game::AgreementCN
