// Requests to the family for pieces of a girl. Each member can give one piece to a request; the asker gets it by mail.
#include "defs/rows/items.h"
#include "defs/rows/staff.h"
#include "model/beans/belongings/items.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/family.h"
#include "protocol/family.h"
#include "server/chat/chat.h"
#include "server/family/guild.h"

namespace game::server::chat {

// Name of a note: the id of the request that the town hasn't answered yet.
static const std::string kOpenRequest = "request for pieces";

void askForPieces(Line& line, int girlId) {
  line.type = Line::TYPE_FAMILY_STAFF_CHIP;
  line.setChipBean(girlId, ChatRules::piecesAskedFor(StaffDef::getRare(girlId)), 0);
}

static bool lacksPieces(const Line& request) { return request.staffChipGiveCount < request.staffChipWantCount; }

// Posts an invisible line that tells the games the new count. It replaces the last such line.
static void announceCount(Line& request, int giverId) {
  if (request.updateChatId > 0) lines.remove(request.updateChatId);
  const Ref<Line> news = lineBy(giverId, request.channel, request.subChannel, "", Line::TYPE_FAMILY_STAFF_CHIP_UPDATE);
  news->updateChatId = request.id;
  postLine(news);
  request.updateChatId = news->id;
}

static void givePiece(Line& request, int giverId) {
  ++request.staffChipGiveCount;
  request.staffChipGUserIds.add(giverId);
  announceCount(request, giverId);
  if (residentOf(request.from_user_id)) return;
  sendMail(request.from_user_id, "家族伙伴的捐赠",
           profileOf(giverId)->nick_name + "看到了你的求助，送来一枚" + P_Chip::getChipName(request.staffChipId) + "。",
           {rewardOf({Statics::TYPE_STAFF_PIECE, request.staffChipId})});
}

static void letNeighboursGive(Account& asker, int channel = Line::CHANNEL_FAMILY, int subChannel = Line::FAMILY_HELP) {
  if (channel != Line::CHANNEL_FAMILY || subChannel != Line::FAMILY_HELP || !asker.note(kOpenRequest)) return;
  const Ref<Line> request = lines.find(asker.note(kOpenRequest));
  if (request && Clock::now() - request->createTime < 10 * kMinute) return;
  asker.notes.erase(kOpenRequest);
  if (!request || !mayRead(asker, *request)) return;
  for (const auto& member : guildMembers.list({"of", request->family}))
    if (residentOf(member->userId) && lacksPieces(*request)) givePiece(*request, member->userId);
}

static void takeRequest(Account& asker, const Line& sent, Line& line) {
  need(line.channel == Line::CHANNEL_FAMILY && line.subChannel == Line::FAMILY_HELP);
  const int girl = need(P_Chip::getChip(sent.staffChipId)).StaffID;
  need(anyWith(asker.data->staffList, [=](auto& own) { return own.id == girl; }) ||
       held(asker, Statics::TYPE_STAFF_PIECE, girl) > 0);
  askForPieces(line, girl);
  need(lacksPieces(line));
  GameDataFamilyBlock& family = *asker.data->familyBlock;
  need(Clock::now() >= family.lastStaffChipSeekHelpTime + ChatRules::timeBetweenRequests(),
       Response::ERROR_OUT_OF_LIMIT);
  useUp(*family.staffChipSeekHelpDailyTime, ChatRules::requestsADay());
  family.lastStaffChipSeekHelpTime = Clock::now();
  letNeighboursGive(asker);
}

static void awaitNeighbours(Account& asker, const Line& line) {
  if (line.type == Line::TYPE_FAMILY_STAFF_CHIP) asker.notes[kOpenRequest] = line.id;
}

static void donate(Account& giver, X12144Request& asked, X12144Response& reply) {
  needGuild(giver);
  const Ref<Line> request = lines.find(asked.chatId);
  need(request && request->type == Line::TYPE_FAMILY_STAFF_CHIP, reply.ERROR_100);
  need(mayRead(giver, *request), reply.ERROR_100);
  need(Clock::now() - request->createTime <= ChatRules::lifeOfRequest, reply.ERROR_100);
  need(request->from_user_id != giver.id, reply.ERROR_103);
  need(!request->isHelpChip(giver.id), reply.ERROR_104);
  need(lacksPieces(*request), reply.ERROR_101);
  const int girl = request->staffChipId;
  const int rare = StaffDef::getRare(girl);
  useUp(*giver.data->familyBlock->piecesGiven(rare), ChatRules::piecesGivenADay(rare), reply.ERROR_102);
  pay(giver, Item{Statics::TYPE_STAFF_PIECE, girl});
  reply.costItems.add(make<PomItem>(Statics::TYPE_STAFF_PIECE, girl, 1));
  givePiece(*request, giver.id);
}

static const Answers chatPieces = {takeLines(Line::TYPE_FAMILY_STAFF_CHIP, takeRequest), onLinePosted(awaitNeighbours),
                                   beforeReading(letNeighboursGive), serve(donate)};

}  // namespace game::server::chat
