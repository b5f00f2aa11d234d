// The chat on the server: who may write and read what, and what the server refuses to a game that is manipulated or
// repeats requests.
#include "protocol/chat.h"
#include "defs/rules/uids.h"
#include "engine/host/settings.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/people/user.h"
#include "protocol/family.h"
#include "protocol/mail.h"
#include "server/chat/chat.h"
#include "server/core/relations.h"
#include "server/family/guild.h"
#include "server/town/new_player.h"
#include "tests/unit/with_server.h"

namespace game::server::chat {

class ServerChat : public WithServer {
 protected:
  static constexpr int PUBLIC = 0, FAMILY = 1, PRIVATE = 2, SYSTEM = 3, ok = Response::SUCCESS;
  // A rare girl; a neighbour in Anna's family, and one in another family.
  static constexpr int taro = 1, mayor = 22, captain = 16;

  void SetUp() override {
    WithServer::SetUp();
    anna = prepared("settled");
    ben = prepared("rich");
    novice = prepared("new");
    server->transact([&] {
      follow(*player(anna), ben);
      follow(*player(ben), anna);
    });
  }
  static void pass(int64_t time) { setTime(Clock::now() + time); }

  // `place` is the sub-channel, or the receiver of a private line.
  static Ref<AddChatRecRequest> lineTo(int channel, int place, const std::string& words, int type = 0) {
    pass(kSecond);
    const auto request = make<AddChatRecRequest>();
    request->bean->channel = channel;
    (channel == PRIVATE ? request->bean->to_user_id : request->bean->subChannel) = place;
    request->bean->content = words;
    request->bean->type = type;
    request->bean->time = Clock::now();
    return request;
  }
  int code(int userId, const Ref<Request>& request) { return server->answerAs(userId, request)->code; }
  int say(int userId, int channel, int place, const std::string& words) {
    return code(userId, lineTo(channel, place, words));
  }
  // Sends a line with a voice; returns the request that downloads the voice.
  Ref<DownloadVoiceChatRequest> speak(int userId, int channel, int place) {
    const auto spoken = lineTo(channel, place, "[语音消息]", Line::TYPE_USER_VOICE);
    spoken->bean->voice = Array<byte>(64'000);
    const auto download = make<DownloadVoiceChatRequest>();
    download->path = ask<AddChatRecResponse>(userId, spoken)->voiceName;
    return download;
  }
  Lines poll(int userId, int channel, int subChannel, int heldId = 0) {
    const auto request = make<GetChatRecRequest>();
    request->requestType = GetChatRecRequest::TYPE_ID;
    request->channel = channel;
    request->subChannel = subChannel;
    request->familyId = server->dataOf(anna)->userData->familyId;  // Anna's family, whoever asks
    request->dcid = request->ccid = heldId;
    return ask<GetChatRecResponse>(userId, request)->beans;
  }
  Lines pollPrivate(int userId, int64_t heldTime) {
    const auto request = make<GetPrivateChatMessageRequest>();
    request->fromUserId = -1;
    request->lastMessageTime = heldTime;
    return ask<GetPrivateChatMessageResponse>(userId, request)->beans;
  }
  Lines history(int userId, int partner) {
    const auto request = make<AddChatSessionRequest>();
    request->chatUserId = partner;
    return ask<AddChatSessionResponse>(userId, request)->session->records;
  }
  static std::string textOf(const Lines& lines, int writer) {
    std::string words;
    for (const Ref<Line>& line : lines)
      if (line->from_user_id == writer && line->type == Line::TYPE_USER_TEXT) words += line->content;
    return words;
  }
  template <class Asked>
  static Ref<Asked> about(int channelId) {
    const auto request = make<Asked>();
    request->channelId = channelId;
    return request;
  }
  int join(int userId, int channelId, const std::string& password) {
    const auto request = about<X11612Request>(channelId);
    request->channelPwd = password;
    return code(userId, request);
  }
  int found(int userId, const std::string& password) {
    int id = 0;
    server->change(userId, [&](Account& founder) { id = foundChannel(founder, "茶话会", password); });
    return id;
  }
  Ref<AddChatRecResponse> askFor(int userId, int girl) {
    const auto request = lineTo(FAMILY, Line::FAMILY_HELP, "求助", Line::TYPE_FAMILY_STAFF_CHIP);
    request->bean->setChipBean(girl, 999, 0);
    return ask<AddChatRecResponse>(userId, request);
  }
  int give(int userId, int lineId) {
    const auto request = make<X12144Request>();
    request->chatId = lineId;
    return code(userId, request);
  }
  int piecesInMail(int userId) {
    return countWith(ask<AllMailResponse>(userId, make<AllMailRequest>())->mails, [](auto& mail) {
      return anyWith(mail.attachment->reward, [](auto& item) { return item.type == Statics::TYPE_STAFF_PIECE; });
    });
  }

  int anna = 0, ben = 0, novice = 0;
};

TEST_F(ServerChat, RefusesLinesThatTheirWriterMayNotSend) {
  const int locked = found(ben, "");
  const std::tuple<int, Ref<AddChatRecRequest>, int> cases[] = {
      {novice, lineTo(PUBLIC, 0, "too early"), Response::FAILED},
      {anna, lineTo(PUBLIC, locked, "no member"), Response::FAILED},
      {ben, lineTo(FAMILY, 0, "no guild"), Response::ERROR_NOT_IN_A_FAMILY},
      {anna, lineTo(FAMILY, 4, "no such place"), Response::ERROR_WRONG_PARAM},
      {novice, lineTo(PRIVATE, anna, "a stranger"), Response::FAILED},
      {anna, lineTo(SYSTEM, 0, "free crystals"), AddChatRecResponse::ERROR_CANT_SEND_SYSTEM_MSG},
      {anna, lineTo(PUBLIC, 0, "free crystals", Line::TYPE_SYSTEM_MESSAGE),
       AddChatRecResponse::ERROR_CANT_SEND_SYSTEM_MSG},
      {anna, lineTo(PUBLIC, 0, "join us", Line::TYPE_FAMILY_AD), Response::ERROR_WRONG_PARAM},
      {anna, lineTo(PUBLIC, 0, "wrong place", Line::TYPE_SELL), Response::ERROR_WRONG_PARAM},
      {anna, lineTo(PUBLIC, 0, "silence", Line::TYPE_USER_VOICE), AddChatRecResponse::ERROR_NO_VOICE},
      {anna, lineTo(PUBLIC, 0, std::string(301, 'a')), Response::FAILED},
  };
  for (const auto& [writer, request, refusal] : cases)
    EXPECT_EQ(code(writer, request), refusal) << request->bean->content;
  const auto flood = lineTo(PUBLIC, 0, "a");
  for (int i = 0; i < 15; ++i) code(anna, flood);
  EXPECT_EQ(textOf(poll(ben, PUBLIC, 0), anna), std::string(10, 'a'));
}

TEST_F(ServerChat, IgnoresTheNameAndGoodsThatARequestClaims) {
  const auto request = lineTo(PUBLIC, Line::CHANNEL_SELL, "出售", Line::TYPE_SELL);
  request->bean->from_user_id = mayor;
  request->bean->from_user_nick = "镇长奶奶";
  request->bean->attach = "2_0_99999";
  const int id = ask<AddChatRecResponse>(anna, request)->id;
  const Ref<Line> line = firstRow(poll(ben, PUBLIC, Line::CHANNEL_SELL), [=](auto& one) { return one.id == id; });
  EXPECT_EQ(line->from_user_id, anna);
  EXPECT_EQ(line->from_user_nick, server->dataOf(anna)->userData->nick_name);
  line->parseAttachInfo();
  EXPECT_FALSE(line->getGoods().empty());
  EXPECT_FALSE(anyWith(line->getGoods(), [](auto& good) { return good.type == Statics::TYPE_CRYSTALS; }));
}

TEST_F(ServerChat, ShowsLinesAndVoicesOnlyToTheirReceivers) {
  const int channel = found(anna, "123456");
  for (const auto& [kind, place, member] :
       {std::tuple{FAMILY, 0, mayor}, {PUBLIC, channel, anna}, {PRIVATE, ben, ben}}) {
    ASSERT_EQ(say(anna, kind, place, "secret"), ok);
    const auto download = speak(anna, kind, place);
    const auto read = [&, kind = kind, place = place](int reader) {
      return textOf(kind == PRIVATE ? pollPrivate(reader, 0) : poll(reader, kind, place), anna);
    };
    EXPECT_EQ(read(member), "secret");
    EXPECT_EQ(ask<DownloadVoiceChatResponse>(member, download)->data.size(), 64'000);
    for (const int outsider : {novice, captain}) {
      EXPECT_EQ(read(outsider) + textOf(history(outsider, anna), anna), "") << kind;
      EXPECT_EQ(code(outsider, download), Response::FAILED) << kind;
    }
  }
  server->change(anna, [](Account& account) { needGuild(account).release(account); });
  EXPECT_TRUE(poll(anna, FAMILY, 0).empty());
}

TEST_F(ServerChat, KeepsAVoiceAsLongAsItsLine) {
  const auto toBen = speak(anna, PRIVATE, ben), toGuild = speak(anna, FAMILY, 0);
  for (int i = 0; i < ChatRules::linesAChannel; ++i) speak(anna, FAMILY, 0);
  EXPECT_EQ(code(mayor, toGuild), Response::FAILED);
  EXPECT_EQ(code(ben, toBen), ok) << "lines to other players don't push this voice out";
  for (int i = 0; i < ChatSessionBean::maxRecords; ++i) say(ben, PRIVATE, anna, "a");
  EXPECT_EQ(code(ben, toBen), Response::FAILED);
}

TEST_F(ServerChat, SendsAPrivateLineUntilItHasArrivedAndKeepsItForBothPlayers) {
  const auto first = lineTo(PRIVATE, ben, "a");
  EXPECT_EQ(code(anna, first), ok);
  EXPECT_EQ(code(anna, first), Response::FAILED);
  EXPECT_EQ(textOf(pollPrivate(ben, 0), anna), "a");
  EXPECT_EQ(textOf(pollPrivate(ben, 0), anna), "a") << "the first reply was lost";

  const auto late = lineTo(PRIVATE, ben, "b");
  late->bean->time -= kMinute;
  code(anna, late);
  EXPECT_EQ(textOf(pollPrivate(ben, first->bean->time), anna), "b") << "a late line arrives although its time is older";
  EXPECT_EQ(textOf(pollPrivate(ben, first->bean->time), anna), "");
  restart();
  EXPECT_EQ(textOf(pollPrivate(ben, 0), anna), "") << "a restarted game polls from time 0 and gets no old lines again";
  EXPECT_EQ(textOf(history(ben, anna), anna), "ab");

  const auto deleting = make<DeleteChatSessionRequest>();
  deleting->chatUserId = anna;
  code(ben, deleting);
  EXPECT_FALSE(server->dataOf(ben)->chatList.contains(anna));
  say(anna, PRIVATE, ben, "c");
  EXPECT_EQ(textOf(history(ben, anna), anna), "c");
  EXPECT_EQ(textOf(history(anna, ben), anna), "abc");
}

TEST_F(ServerChat, DeliversNoLinesOfABlockedPlayerWithoutReportingIt) {
  const auto block = [&](bool isBlocked) {
    server->change(ben, [&](Account& account) { setBlocked(account, anna, isBlocked); });
  };
  block(true);
  EXPECT_EQ(say(anna, PRIVATE, ben, "a"), ok);
  EXPECT_EQ(say(ben, PRIVATE, anna, "b"), Response::FAILED);
  EXPECT_EQ(textOf(pollPrivate(ben, 0), anna), "");
  block(false);
  EXPECT_EQ(say(anna, PRIVATE, ben, "c"), ok);
  EXPECT_EQ(textOf(pollPrivate(ben, 0), anna) + textOf(history(ben, anna), anna), "cc");
  EXPECT_EQ(textOf(history(anna, ben), anna), "ac");
}

TEST_F(ServerChat, HidesWhatABannedPlayerHasSaidToAll) {
  const auto clip = speak(anna, PUBLIC, 0);
  say(anna, PUBLIC, 0, "a");
  for (const std::string reason : {"骂人", ""}) {
    overrideSetting("banned_" + std::to_string(anna), reason);
    EXPECT_EQ(textOf(poll(ben, PUBLIC, 0), anna), reason.empty() ? "a" : "");
    EXPECT_EQ(code(ben, clip) == ok, reason.empty());
  }
}

// A game asks for lines with higher ids than those on its device, and the operator has banned players by their ids. So
// the ids must not begin anew from the backup.
TEST_F(ServerChat, GivesNoIdTwiceAfterABackupIsRestored) {
  const std::string folder = Files::data + "server", backup = Files::data + "backup";
  const auto copy = [&](const std::string& from, const std::string& to) {
    server.reset();
    Files::remove(to);
    std::filesystem::copy(from, to, std::filesystem::copy_options::recursive);
    restart();
  };
  const auto idOfNewPlayer = [&] {
    int id = 0;
    server->transact([&] { id = createPlayer("DI#" + std::to_string(Clock::now()), newPlayer).id; });
    return id;
  };
  copy(folder, backup);
  pass(kHour);
  const int stranger = idOfNewPlayer();
  for (int i = 0; i < 5; ++i) say(anna, PUBLIC, 0, "lost"), say(anna, PRIVATE, ben, "lost");
  const int held = poll(ben, PUBLIC, 0).first()->id, heldPrivately = history(ben, anna).last()->id;
  copy(backup, folder);
  pass(kMinute);
  EXPECT_GT(idOfNewPlayer(), stranger);
  say(anna, PUBLIC, 0, "new");
  say(anna, PRIVATE, ben, "new");
  EXPECT_EQ(textOf(poll(ben, PUBLIC, 0, held), anna), "new");
  EXPECT_GT(history(ben, anna).last()->id, heldPrivately) << "a conversation is sorted by these ids";

  pass(365 * kDay);
  const int last = idOfNewPlayer();
  EXPECT_LT(last, Uids::firstPlayerOfTheStores) << "after a year, new players still count as this server's";
  const std::string ban = "banned_" + std::to_string(last + 1);
  overrideSetting(ban, "骂人");
  pass(kSecond);
  EXPECT_EQ(idOfNewPlayer(), last + 2) << "no new player gets the number of somebody who is banned";
  overrideSetting(ban, "");
}

TEST_F(ServerChat, RemovesTheLinesOfADeletedPlayer) {
  const int channel = found(anna, "");
  say(anna, PUBLIC, 0, "a");
  say(anna, PRIVATE, ben, "b");
  server->change(anna, deletePlayer);
  for (int step = 0; step < 5; ++step) server->step();
  EXPECT_EQ(textOf(poll(ben, PUBLIC, 0), anna) + textOf(pollPrivate(ben, 0), anna), "");
  EXPECT_EQ(code(ben, about<X11611Request>(channel)), X11611Response::ERROR_NO_CHANNEL);
}

TEST_F(ServerChat, ProtectsChannelsByPasswordAndEndsThemWithTheLastMember) {
  const auto founding = [&](const char* name, const char* password) {
    const auto request = make<X11610Request>();
    request->channelName = name;
    request->channelPwd = password;
    return ask<X11610Response>(anna, request);
  };
  for (const auto& [name, password] : {std::pair{" ", ""}, {"一二三四五六七", ""}, {"茶", "12345"}, {"茶", "abcdef"}})
    EXPECT_EQ(founding(name, password)->code, Response::ERROR_WRONG_PARAM) << name << password;
  const int id = founding("一二三四五六", "012345")->channelId;
  EXPECT_EQ(founding("又一个", "")->code, Response::FAILED) << "a player can't create two channels in a row";

  EXPECT_EQ(join(novice, id, "012345"), ok);
  EXPECT_EQ(join(novice, id, "012345"), Response::FAILED);
  EXPECT_EQ(say(novice, PUBLIC, id, "any level"), ok);
  EXPECT_EQ(textOf(poll(anna, PUBLIC, 0), novice), "any level")
      << "polling a fixed channel also returns the lines of the player's own channels";
  for (int i = 0; i < 10; ++i) EXPECT_EQ(join(ben, id, "12345"), X11612Response::ERROR_WRONG_PASSWORD);
  EXPECT_EQ(join(ben, id, "012345"), Response::FAILED)
      << "after too many wrong passwords the right one is refused, too";
  while (server->dataOf(ben)->channelList.size() < 10) found(ben, "");
  EXPECT_EQ(join(ben, id, "012345"), X11612Response::ERROR_TOO_MANY);

  EXPECT_EQ(code(anna, about<X11613Request>(id)), ok);
  EXPECT_EQ(code(anna, about<X11613Request>(id)), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(code(ben, about<X11611Request>(id)), ok);
  code(novice, about<X11613Request>(id));
  EXPECT_EQ(code(ben, about<X11611Request>(id)), X11611Response::ERROR_NO_CHANNEL);
  EXPECT_EQ(code(ben, about<X11614Request>(6)), X11614Response::ERROR_NO_CHANNEL);
}

TEST_F(ServerChat, MovesOnePieceFromEachMemberToThePlayerWhoAsked) {
  constexpr int chestnut = 0, tiramisu = 12;
  EXPECT_EQ(askFor(anna, chestnut)->code, Response::ERROR_WRONG_PARAM) << "pieces of a common girl can't be asked for";
  const int id = askFor(anna, taro)->id, mailed = piecesInMail(anna);
  EXPECT_EQ(askFor(anna, taro)->code, Response::ERROR_OUT_OF_LIMIT);
  EXPECT_EQ(give(anna, id), X12144Response::ERROR_103);
  EXPECT_EQ(give(captain, id), X12144Response::ERROR_100);

  int64_t before = 0;
  server->change(ben, [&](Account& account) {
    guildWith(player(anna)->user().familyId)->admit(account);
    grant(account, Item{Statics::TYPE_STAFF_PIECE, taro});
    before = held(account, Statics::TYPE_STAFF_PIECE, taro);
  });
  EXPECT_EQ(give(ben, id), ok);
  EXPECT_EQ(give(ben, id), X12144Response::ERROR_104);
  server->change(ben, [&](Account& account) { EXPECT_EQ(held(account, Statics::TYPE_STAFF_PIECE, taro), before - 1); });
  const Ref<Line> update = firstRow(poll(anna, FAMILY, 0, id), [=](auto& line) { return line.id == id; });
  EXPECT_EQ(std::pair(update->staffChipGiveCount, update->staffChipWantCount), std::pair(1, 20));
  EXPECT_EQ(piecesInMail(anna), mailed + 1);

  pass(30 * kMinute);
  for (int i = 0; i < 2; ++i) poll(anna, FAMILY, 0);
  EXPECT_EQ(piecesInMail(anna), mailed + 4) << "each of the guild's three neighbours gives one piece";

  server->change(ben, [](Account& account) { grant(account, Item{Statics::TYPE_STAFF_PIECE, tiramisu}); });
  const int ofTwo = askFor(ben, tiramisu)->id;
  pass(30 * kMinute);
  poll(ben, FAMILY, 0);
  EXPECT_EQ(give(anna, ofTwo), X12144Response::ERROR_101);
  pass(kDay);
  EXPECT_EQ(give(anna, ofTwo), X12144Response::ERROR_100);
}

TEST_F(ServerChat, LetsTheTownWriteOneLineAnHourAndAnswerUnansweredPlayers) {
  auto linesOfTheTown = [&, heldId = 0]() mutable {
    const Lines lines = poll(anna, PUBLIC, 0, heldId);
    for (const Ref<Line>& line : lines) heldId = std::max(heldId, line->id);
    return countWith(lines, [](auto& line) { return residentOf(line.from_user_id) != nullptr; });
  };
  linesOfTheTown();
  pass(3 * kHour);
  EXPECT_EQ(linesOfTheTown(), 3);
  for (const bool benAnswers : {false, true}) {
    say(anna, PUBLIC, 0, "hello");
    if (benAnswers) say(ben, PUBLIC, 0, "hello");
    EXPECT_EQ(linesOfTheTown(), 0);
    pass(10 * kSecond);
    EXPECT_EQ(linesOfTheTown(), benAnswers ? 0 : 1);
    EXPECT_EQ(linesOfTheTown(), 0);
  }
}

}  // namespace game::server::chat
