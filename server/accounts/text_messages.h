// Codes that prove that a player has a phone. This server can send no text message: each is left as a file,
// "text_messages/NUMBER.txt" in its folder, for the operator alone to read, until its code is used up.
#pragma once
#include <string>

namespace game::server {

enum class CodeIs { right, used, wrong, tooOld };

// A right one is used up. `by` is the address or player that tries: his wrong ones make it too old for him alone. All
// are counted as well, so the answer must set `reply.code` and not refuse, which would undo that.
CodeIs useCode(const std::string& by, const std::string& phone, int smsType, const std::string& code);

}  // namespace game::server
