// What players were answered, until their games have heard it. A reply may get lost with the link or with the server
// itself, though its request was booked: the login that mends the link brings it once more. The game takes no notice of
// those that it has. And should it ask once more by the same number, it hears the same.
#pragma once
#include <climits>
#include <optional>
#include <string>
#include <vector>

#include "server/footing/account.h"
#include "server/footing/database.h"

namespace game::server {

// Comes with the commit of its request. Where nothing was booked nothing is kept: that can be asked again.
void keepReply(const Account& account, int number, const std::string& reply);
void forgetReplies(int userId, int upTo = INT_MAX);  // those to earlier requests than this one
std::optional<std::string> keptReply(Database& file, int userId, int number);
std::vector<std::string> keptReplies(Database& file, int userId);  // in their order

}  // namespace game::server
