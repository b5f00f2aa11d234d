// From the number in front of a message to its class.
#pragma once
#include "engine/tables/class.h"
#include "protocol/message.h"

namespace game {

namespace MessageProcess {

// The reply in a message, or none if no class has its number. A damaged one comes with what could be read.
Ref<Response> arrayToResponse(JavaReader& in);

// For the server's side.
Ref<Request> arrayToRequest(JavaReader& in);
Ref<Response> responseFor(int number);   // new, numbered; none if there is no such reply
int numberOf(const Response& response);  // of its class

// As if the server had refused it.
Ref<Response> refusalOf(int number, const std::string& why);

// A message as it travels: number, then fields. Throws when a field can't be written.
std::string toBytes(const Ref<Request>& request);
std::string toBytes(const Ref<Response>& response);

}  // namespace MessageProcess

namespace GMMessageProcess {

// An empty reply of the kinds that operators get, or of a silent move to another server; none for all others.
Ref<Response> arrayToResponse(int msgType);

}  // namespace GMMessageProcess

}  // namespace game
