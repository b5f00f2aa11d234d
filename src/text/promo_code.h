// Invite codes: a player's number in a form that he can tell a friend, and in which a slip of the finger shows.
#pragma once
#include <string>

namespace game::PromoCodeGenV2 {

std::string generateInviteCode(int id, int offset = 0);
int getUserIdFromInviteCode(const std::string& code, int offset = 0);  // in any case; -1 if it isn't one
bool isInviteCodeLegal(const std::string& check);                      // in capitals

}  // namespace game::PromoCodeGenV2
