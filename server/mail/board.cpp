// Each restaurant's message board: what visitors write, and one answer of its owner to each line.
#include <set>

#include "defs/numbers/monitors.h"
#include "defs/rows/sensitive_words.h"
#include "engine/values/texts.h"
#include "protocol/friends.h"
#include "server/answers.h"
#include "server/footing/acquaintance.h"
#include "server/service/service.h"
#include "wire/file_handler.h"

namespace game::server {

static const Shared<Message> boardLines("board line", [](const Message& line) -> Listings {
  return {{{"on", line.toUserId}, line.time}};
});
static constexpr int kLinesABoard = 50, kLongestLine = 200, kLongestUuid = 36, kLargestClip = 256 * 1024;
enum BoardOpenTo { everybody, thoseHeFollows, nobody };

static Ref<Message> lineFrom(const Account& writer, int ownerId, const std::string& content) {
  const auto line = make<Message>();
  line->fromUserId = writer.id;
  line->fromUserName = writer.user().nick_name;
  line->vipLevel = writer.data->getVipLevel();
  line->toUserId = ownerId;
  line->time = Clock::now();
  line->content = content;
  return line;
}

static void pinUp(const Ref<Message>& line) {
  boardLines.put({line->toUserId, line->uuid}, line);
  boardLines.keepOnly({"on", line->toUserId}, kLinesABoard);
}

static int boardRefusal(const Account& owner, int writerId) {
  if (owner.data->messageAuthType == nobody) return SendMessageResponse::ERROR_AUTH_NONE;
  const bool isStranger = owner.data->messageAuthType == thoseHeFollows && !follows(owner, writerId);
  return isStranger ? SendMessageResponse::ERROR_AUTH_NOT_FOLLOW : 0;
}

// A private line is for its writer and the owner, whatever the request claims. Clips are fetched one by one.
static void showBoard(Account& account, GetMessageRequest& request, GetMessageResponse& reply) {
  std::set<std::string> known;
  for (const std::string& uuid : request.exceptUUids) known.insert(uuid);
  for (const Ref<Message>& line : boardLines.list({"on", request.targetUserId}, {.lowestFirst = true})) {
    const bool mayRead = !line->isPrivate || account.id == line->toUserId || account.id == line->fromUserId;
    if (!mayRead || known.contains(line->uuid)) continue;
    reply.bean->add(make<Message>(*line));
    reply.bean->messageList.last()->voiceMsg = Array<byte>();
  }
}

static void leaveLine(Account& account, const SendMessageRequest& request, const std::string& content) {
  const Message& sent = *request.msg;
  const bool isSpoken = sent.type == Message::TYPE_VOICE;
  need(isSpoken ? FileHandler::isPlainName(content) && sent.voiceMsg.size() <= kLargestClip
                : sent.type == Message::TYPE_TEXT);
  need(FileHandler::isPlainName(sent.uuid) && sent.uuid.size() <= kLongestUuid);
  const Account& owner = need(player(sent.toUserId));
  need(owner.id != account.id && !boardLines.find({owner.id, sent.uuid}));
  if (const int code = boardRefusal(owner, account.id)) refuse(code);
  if (hasBlocked(owner, account.id)) return;  // he shall not notice

  const Ref<Message> line = lineFrom(account, owner.id, content);
  line->uuid = sent.uuid;  // his game knows it by this
  line->style = sent.style;
  line->color = sent.color;
  line->isPrivate = sent.isPrivate;
  line->type = sent.type;
  if (isSpoken) line->voiceMsg = sent.voiceMsg;
  pinUp(line);
}

static void writeOnBoard(Account& account, SendMessageRequest& request, SendMessageResponse&) {
  constexpr int inARow = 10;
  const std::string& written = need(request.msg).content;
  need(!written.empty() && length16(written) <= kLongestLine);
  keepPace(account, "board", 3 * kSecond, inARow);
  const std::string content = SensitiveWords::replaceIllegalWord2Level(written);
  did(account, {Monitor::linesWritten});
  if (!request.isReply) return leaveLine(account, request, content);
  Message& answered = need(boardLines.find({account.id, request.replyUuid}), Response::FAILED);
  need(answered.reply.empty(), Response::FAILED);
  answered.reply = content;
}

static void takeLineDown(Account& account, RemoveMessageRequest& request, RemoveMessageResponse&) {
  need(boardLines.find({account.id, request.uuid}), Response::FAILED);
  boardLines.remove({account.id, request.uuid});
}

// They begin when the restaurant has been open for a night.
static void letNeighboursWrite(Account& account) {
  static const char* const words[] = {"路过闻到香味，就走不动了。", "今天的甜品也很好吃！", "店里布置得真舒服。",
                                      "给我留一块蛋糕，明天来拿。", "店员们都好有精神呀。", "生意兴隆，改天再来！",
                                      "我家的猫说还想再来。"};
  if (!lastDayOf(account)) return;
  for (const int id : neighboursOfTheDay(account))
    if (!boardRefusal(account, id) && !hasBlocked(account, id))
      pinUp(lineFrom(*player(id), account.id, words[size_t(id + today()) % std::size(words)]));
}

static const Answers boards = {serve(showBoard), serve(writeOnBoard), serve(takeLineDown),
                               when(Moment::newDay, letNeighboursWrite)};

}  // namespace game::server
