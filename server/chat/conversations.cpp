// Private lines. Each is sent with every poll until the receiver's game has confirmed it.
#include "model/beans/people/user.h"
#include "protocol/chat.h"
#include "server/chat/chat.h"
#include "server/core/background_work.h"
#include "server/core/relations.h"

namespace game::server::chat {

static std::string conversationOf(const Line& line) {
  return ChatSessionBean::sessionIdOf(line.from_user_id, line.to_user_id);
}

static Listings listingsOf(const PrivateLine& kept) {
  const Line& line = *kept.line;
  Listings listings = {{conversationOf(line), line.id}, {{"by", line.from_user_id}, line.time}};
  if (kept.state < PrivateLine::ARRIVED) listings.push_back({{"for", line.to_user_id}, line.time});
  return listings;
}
// By {conversation, id}.
static const Shared<PrivateLine> privateLines("private line", listingsOf,
                                              [](const PrivateLine& kept) { forgetClipOf(*kept.line); });

// Name of the note that has the id up to which the player has deleted the conversation. The partner still has it.
static std::string noteOfDeleting(int partnerId) { return "chat deleted with " + std::to_string(partnerId); }

void postPrivateLine(const Ref<Line>& line) {
  const std::string conversation = conversationOf(*line);
  need(!anyWith(
           privateLines.list(conversation),
           [&](auto& kept) { return kept.line->from_user_id == line->from_user_id && kept.line->time == line->time; }),
       Response::FAILED);
  line->id = nextNumber({"private lines", conversation});
  PrivateLine& kept = privateLines.put({conversation, line->id}, make<PrivateLine>());
  kept.line = line;
  privateLines.keepOnly(conversation, ChatSessionBean::maxRecords);
  player(line->from_user_id)->data->addPrivateChatSession(line->to_user_id);
  const Account& receiver = *player(line->to_user_id);
  if (hasBlocked(receiver, line->from_user_id))
    kept.state = PrivateLine::KEPT_BACK;
  else
    receiver.data->addPrivateChatSession(line->from_user_id);
}

// Refuses unless the two follow each other. A player whom the partner has blocked isn't refused and doesn't notice it,
// but the partner never gets the lines.
void needToTalkTo(const Account& speaker, const Account& partner) {
  need(partner.id != speaker.id && follows(speaker, partner.id) && follows(partner, speaker.id),
       "互相关注之后才能私聊。");
  need(!hasBlocked(speaker, partner.id), "他在你的黑名单里，先把他移出来再聊吧。");
}

Lines linesBetween(int userId, int otherId, const Page& page) {
  Lines found;
  for (const Ref<PrivateLine>& kept : privateLines.list(ChatSessionBean::sessionIdOf(userId, otherId), page))
    found.add(kept->line);
  return found;
}

static void sendPrivateLines(Account& receiver, GetPrivateChatMessageRequest& request,
                             GetPrivateChatMessageResponse& reply) {
  runReadingSteps(receiver, Line::CHANNEL_PRIVATE, 0);
  for (const Ref<PrivateLine>& kept : privateLines.list({"for", receiver.id}, {.lowestFirst = true})) {
    const int sender = kept->line->from_user_id;
    if (request.fromUserId != -1 && request.fromUserId != sender) continue;
    const bool isThere = kept->state == PrivateLine::HANDED_OUT && kept->line->time <= request.lastMessageTime;
    const bool isWanted = follows(receiver, sender) && !hasBlocked(receiver, sender) &&
                          kept->line->id > receiver.note(noteOfDeleting(sender));
    kept->state = isThere || !isWanted ? PrivateLine::ARRIVED : PrivateLine::HANDED_OUT;
    if (kept->state == PrivateLine::HANDED_OUT) reply.beans.add(kept->line);
  }
  reply.msgBySql = !reply.beans.empty();
}

static bool isFor(const Account& reader, const PrivateLine& kept) {
  return kept.state != PrivateLine::KEPT_BACK || kept.line->from_user_id == reader.id;
}

static void openConversation(Account& account, AddChatSessionRequest& request, AddChatSessionResponse& reply) {
  const Account& partner = needAccount(request.chatUserId);
  needToTalkTo(account, partner);
  account.data->addPrivateChatSession(partner.id);
  ChatSessionBean& session = *reply.session;
  session.fromUser = partner.id;
  session.fromUserName = partner.user().nick_name;
  session.toUser = account.id;
  session.toUserName = account.user().nick_name;
  const Page notDeleted = {.lowestFirst = true, .from = account.note(noteOfDeleting(partner.id)) + 1};
  for (const Ref<PrivateLine>& kept : privateLines.list(session.getSessionId(), notDeleted))
    if (kept->line->time > request.lastChatTime && isFor(account, *kept)) session.records.add(kept->line);
}

static void deleteConversation(Account& account, DeleteChatSessionRequest& request, DeleteChatSessionResponse&) {
  account.data->removePrivateChatSession(request.chatUserId);
  for (const Ref<Line>& last : linesBetween(account.id, request.chatUserId, {.most = 1}))
    account.notes[noteOfDeleting(request.chatUserId)] = last->id;
}

static bool removePrivateLinesOf(int userId) { return privateLines.removeSome({"by", userId}); }

static const Answers conversations = {cleanUpAfter(removePrivateLinesOf), serve(sendPrivateLines),
                                      serve(openConversation), serve(deleteConversation)};

}  // namespace game::server::chat
