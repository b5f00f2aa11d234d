// Reads and writes messages. The number at the beginning of a message says of which class it is.
#pragma once
#include "engine/tables/class.h"
#include "protocol/message.h"

namespace game {

namespace MessageProcess {

// Returns the reply in a message, null if no class has its number. If it is damaged, it has the fields that could be
// read.
Ref<Response> arrayToResponse(JavaReader& in);

// The same for a request, for the server.
Ref<Request> arrayToRequest(JavaReader& in);
Ref<Response> responseFor(int number);   // a new, empty reply with this number; null if there is no such reply
int numberOf(const Response& response);  // the number of its class

// Returns a reply that says that the server has refused the request.
Ref<Response> refusalOf(int number, const std::string& why);

// Returns a message as it is sent: its number, then its fields. Throws if a field can't be written.
std::string toBytes(const Ref<Request>& request);
std::string toBytes(const Ref<Response>& response);

}  // namespace MessageProcess

namespace GMMessageProcess {

// Returns an empty reply, if it is one of those for operators or that for a silent move to another server. Else null.
Ref<Response> arrayToResponse(int msgType);

}  // namespace GMMessageProcess

}  // namespace game
