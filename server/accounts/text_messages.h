// Codes that prove that a player has a phone. This server can send no text message: each is left as a file,
// "text_messages/NUMBER.txt" in its folder, for the operator alone to read, until its code is used up.
#pragma once
#include <string>

namespace game::server {

enum class CodeIs { right, wrong, tooOld };

// A right one is used up. A wrong one costs a try, so the answer must set `reply.code` and not refuse: that would give
// the try back.
CodeIs useCode(const std::string& phone, int smsType, const std::string& code);

}  // namespace game::server
