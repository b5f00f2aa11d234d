// Codes that prove that a player has a phone. This server can't send text messages. It leaves each in its folder as a
// file, "text_messages/NUMBER.txt", which only the operator can read, and deletes it when the code is used.
#pragma once
#include <string>

namespace game::server {

enum class CodeIs { right, used, wrong, tooOld };

// Checks a code. A right one is used up. `by` is the address or player that tries it: after too many wrong codes, `by`
// gets only `tooOld`. All wrong codes are counted as well. So the answer must set `reply.code`, because a refusal would
// undo the count.
CodeIs useCode(const std::string& by, const std::string& phone, int smsType, const std::string& code);

}  // namespace game::server
