// The user agreement and the privacy policy.
#pragma once
#include <string>

namespace game::AgreementCN {

extern const std::string agreement;
extern const std::string agreement111;  // the same with the publisher, for the licensing office
extern const std::string privacy;       // true to what registration and login send: keep them in step

}  // namespace game::AgreementCN
