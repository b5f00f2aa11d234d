// Replies that games haven't confirmed yet. A reply can be lost with the connection or the server, although its request
// was booked. So it is sent again at the login that restores the connection; a game ignores replies that it already
// has. If a game repeats a request with the same number, it gets the same reply.
#pragma once
#include <climits>
#include <optional>
#include <string>
#include <vector>

#include "server/core/account.h"
#include "server/core/database.h"

namespace game::server {

// The reply is saved in the same commit as the request's changes. If the request has changed nothing, no reply is kept:
// the game can ask again.
void keepReply(const Account& account, int number, const std::string& reply);
void forgetReplies(int userId, int upTo = INT_MAX);  // deletes the replies to requests with lower numbers
std::optional<std::string> keptReply(Database& file, int userId, int number);
std::vector<std::string> keptReplies(Database& file, int userId);  // in the order of their requests

}  // namespace game::server
