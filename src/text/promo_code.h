// Invite codes: a player's number in a form that he can tell a friend, and in which a slip of the finger shows.
#pragma once
#include <cstdint>
#include <string>

namespace game::PromoCodeGenV2 {

std::string generateInviteCode(int id, int offset = 0);
int getUserIdFromInviteCode(const std::string& code, int offset = 0);  // in any case; -1 if it isn't one
bool isInviteCodeLegal(const std::string& check);                      // in capitals
void toTest();                                                         // for scripts; a sample, into the log

// ---- numbers in other radixes
int64_t anyToTen(const std::string& input, int base);  // fails on a digit that the radix doesn't have
std::string tenToAnyConversion(int64_t number, int base);
std::string anyToAny(const std::string& input, int sourceBase, int targetBase);  // for scripts
int changeDec(char digit);  // for scripts; of the 62 digits: figures, capitals, small letters
char numToChar(int temp);   // for scripts

}  // namespace game::PromoCodeGenV2
