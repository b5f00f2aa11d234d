// The request for redeem codes, and small reports to the server.
#pragma once
#include "api/callback.h"

namespace game::NetSender {

void sendCheckRedeemCode(const std::string& code);  // also shows the rewards

void sendUpdateUserExtraInfo(double latitude, double longitude, const std::string& cityCode,
                             const std::string& myLocationDescription);
void sendUpdateAnalyse(const std::string& name);  // for scripts
void sendUpdateUserDate(int type);                // for scripts; `type` is a small gain, see `UpdateUserDataRequest`
void sendChangeOfflineRules(bool allowOfflineBusiness);  // for scripts

}  // namespace game::NetSender
