// Small things that the server is told, and the codes that it pays for.
#pragma once
#include "api/callback.h"

namespace game::NetSender {

void sendCheckRedeemCode(const std::string& code);  // and shows what it brought

void sendUpdateUserExtraInfo(double latitude, double longitude, const std::string& cityCode,
                             const std::string& myLocationDescription);
void sendUpdateAnalyse(const std::string& name);  // for scripts
void sendUpdateUserDate(int type);                // for scripts; a small gain, as `UpdateUserDataRequest` numbers them
void sendChangeOfflineRules(bool allowOfflineBusiness);  // for scripts

}  // namespace game::NetSender
