/*
 * Turns the number at the head of a message into an object of the right class, which then reads
 * its own fields; toBytes() goes the other way. The tables from number to class are built from
 * each class's static TYPE_NUMBER at first use and then kept. Replies meant for servers are left
 * out of the table for players, so arrayToResponse() returns null for them.
 */
#include "net/message_process.h"
#include "net/gm_sender.h"

#include <unordered_map>

#include "protocol/protocal_no.h"

namespace game::MessageProcess {

using ClassesByNumber = std::unordered_map<int, const Class*>;

// Returns the number of a class of messages; 0 for base classes, which have none.
static int numberOf(const Class& type) {
  for (const Field& field : type.statics)
    if (std::string_view(field.name) == "TYPE_NUMBER") return *static_cast<const int*>(field.address);
  return 0;
}

static ClassesByNumber numbered(const Class& base) {
  ClassesByNumber classes;
  // Classes that can't be made or have number 0 are skipped. If two classes had the same number,
  // the later one would replace the earlier.
  for (const Class* type : allClasses())
    if (type->makeRecord && type->isA(base) && numberOf(*type)) classes[numberOf(*type)] = type;
  return classes;
}

static const ClassesByNumber& requests() {
  static const ClassesByNumber classes = numbered(classOf<Request>());
  return classes;
}

// Whether only servers and operators get this message, never players.
static bool isForServers(int number) {
  using No = ProtocalNo;
  // Decided before the ranges below, so players get these two wherever their numbers lie.
  if (number == No::GM_KICK_ALL_PLAYERS || number == No::GM_MAINTAIN_SERVER) return false;
  const bool forOperators = number >= No::GM_CREATE_REDEEM_CODE && number <= No::GM_CONSILE_CMD;
  return number <= No::INTERNAL_BROADCAST || number == No::PUSH_SERVER_ERROR || forOperators ||
         (number >= 0x11301 && number <= 0x11304);
}

static ClassesByNumber responsesForPlayers() {
  ClassesByNumber all = numbered(classOf<Response>());
  std::erase_if(all, [](const auto& one) { return isForServers(one.first); });
  return all;
}

static const ClassesByNumber& responses() {
  static const ClassesByNumber classes = responsesForPlayers();
  return classes;
}

template <class Message>
static Ref<Message> made(const ClassesByNumber& classes, int number) {
  const auto found = classes.find(number);
  if (found == classes.end()) return nullptr;
  // The cast holds only if `classes` was built for this kind of message: numbered() has checked
  // isA() for that base.
  Ref<Message> message(static_cast<Message*>(found->second->makeRecord()));
  message->msgType = number;
  return message;
}

Ref<Response> arrayToResponse(JavaReader& in) {
  const int number = in.readInt();
  const auto response = made<Response>(responses(), number);
  // Gets the number alone, before the body is read and even if no class was found. Its result is
  // dropped.
  if (GMSender::GM_EXCUTE_ABLE) GMMessageProcess::arrayToResponse(number);  // so that a patch can see every reply
  if (response) response->read(in);
  return response;
}

Ref<Request> arrayToRequest(JavaReader& in) {
  const int number = in.readInt();
  const auto request = made<Request>(requests(), number);
  // Without a class nobody knows the fields, so the body stays unread in the stream.
  if (!request) return nullptr;
  request->read(in);
  request->msgType = number;  // whatever number its body has
  return request;
}

int numberOf(const Response& response) { return numberOf(classOf(response)); }
Ref<Response> responseFor(int number) { return made<Response>(responses(), number); }
Ref<Response> refusalOf(int number, const std::string& why) {
  // The number must belong to a reply for players, since responseFor() gives null for others.
  const Ref<Response> refusal = responseFor(number);
  refusal->code = Response::FAILED;
  refusal->codeInfo = why;
  return refusal;
}

template <class Message>
static std::string bytesOf(const Ref<Message>& message) {
  // 0 counts as unset: numbered() leaves it out, so a receiver could never find a class for it.
  if (!message->msgType) fail(std::string(classOf(*message).name) + " has no msgType: its constructor must set it");
  JavaReader stream;
  stream.initBinaryWrite();
  stream.writeInt(message->msgType);
  // Failing here discards the stream, so a half-written message is never returned.
  if (!message->write(stream)) fail(std::string(classOf(*message).name) + " can't be written");
  return std::string(stream.sink().all());
}

std::string toBytes(const Ref<Request>& request) { return bytesOf(request); }
std::string toBytes(const Ref<Response>& response) { return bytesOf(response); }

}  // namespace game::MessageProcess

game::Ref<game::Response> game::GMMessageProcess::arrayToResponse(int msgType) {
  using No = ProtocalNo;
  // A table of its own, because responses() lacks the classes for servers. It holds every reply
  // with a number, and isListed decides which of them may be made.
  static const auto classes = MessageProcess::numbered(classOf<Response>());
  const bool isListed = (msgType >= No::GM_CREATE_REDEEM_CODE && msgType <= No::GM_KICK_USER) ||
                        (msgType >= No::GM_ADD_REDEEM_LINK && msgType <= No::GM_GET_ANALYSE_DATA) ||
                        msgType == No::GM_SEND_UPDATE_INFO || msgType == No::PUSH_SERVER_MOVE_TO_TARGET_SERVER;
  return isListed ? MessageProcess::made<Response>(classes, msgType) : nullptr;
}
