// Invite codes: a player's id in a form that is easy to pass on, and in which a typing error is noticed.
#pragma once
#include <cstdint>
#include <string>

namespace game::PromoCodeGenV2 {

std::string generateInviteCode(int id, int offset = 0);
// Small letters will do, too; -1 if the code is invalid.
int getUserIdFromInviteCode(const std::string& code, int offset = 0);
bool isInviteCodeLegal(const std::string& check);  // `check` has to be in capitals
void toTest();                                     // for scripts; writes a sample into the log

// ---- numbers in other radixes
int64_t anyToTen(const std::string& input, int base);  // throws if the base has no such digit
std::string tenToAnyConversion(int64_t number, int base);
std::string anyToAny(const std::string& input, int sourceBase, int targetBase);  // for scripts
int changeDec(char digit);  // for scripts; of the 62 digits: figures, capitals, small letters
char numToChar(int temp);   // for scripts

}  // namespace game::PromoCodeGenV2
