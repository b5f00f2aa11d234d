// How players use the server's disk.
#include "server/core/disk.h"

#include "common/codecs.h"
#include "defs/rules/chat.h"
#include "engine/draw/pixels.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/blueprints.h"
#include "model/rules/layouts.h"
#include "protocol/blueprints.h"
#include "protocol/chat.h"
#include "protocol/family.h"
#include "protocol/friends.h"
#include "protocol/profile.h"
#include "protocol/visits.h"
#include "server/blueprints/blueprints.h"
#include "server/core/limits.h"
#include "tests/unit/log_lines.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {

class DiskLimits : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    anna = prepared("new");
    ben = prepared("rich");
    moveTo("10.0.0.1");
  }
  void TearDown() override {
    overrideSetting("kept_mb_a_day", "100");
    overrideSetting("free_mb", "500");
    overrideSetting("links_of_an_address", "200");
    WithServer::TearDown();
  }
  void moveTo(const std::string& address) {
    for (const int id : {anna, ben, mayor})
      server->change(id, [&](Account& account) { noteAddress(account, address); });
  }

  Ref<Response> speakOnBoard(int bytes) {
    setTime(Clock::now() + 3 * kSecond);
    return send<SendMessageRequest>(ben, [&](auto& it) {
      it.msg->toUserId = anna;
      it.msg->type = Message::TYPE_VOICE;
      it.msg->content = "clip";
      it.msg->voiceMsg = Array<byte>(bytes);
    });
  }
  Ref<Response> speakInChat() {
    return send<AddChatRecRequest>(ben, [](auto& it) {
      it.bean->type = ChatRecordBean::TYPE_USER_VOICE, it.bean->channel = ChatRecordBean::CHANNEL_PUBLIC;
      it.bean->content = "clip", it.bean->voice = Array<byte>(ChatRules::clipBytesASecond);
    });
  }
  Ref<Response> shareLayout() {
    server->change(ben, [](Account& account) { account.data->blueprintBlock->mineIdList = {}; });
    return send<X11901Request>(ben, [&](auto& it) { it.blueprint = Layouts::of(*server->dataOf(ben), false); });
  }
  Ref<Response> photographLayout() {
    server->change(ben, [&](Account& account) {
      account.data->blueprintBlock->mineIdList = {layout};
      blueprintPictures.remove(layout);
    });
    return send<X11910Request>(
        ben, [&](auto& it) { it.blueprintId = layout, it.blueprintImg = asBytes(encodeJpeg(Pixels(680, 450))); });
  }
  Ref<Response> uploadPicture() {
    return send<UploadAvatarRequest>(ben, [](auto& it) { it.location = 1, it.avatar = asBytes(encodePng({9, 9})); });
  }
  Ref<Response> uploadEmblem() {
    return send<X12104Request>(mayor, [&](auto& it) {
      it.familyId = server->dataOf(mayor)->userData->familyId, it.familyIconImg = asBytes(encodePng({9, 9}));
    });
  }

  static constexpr int mayor = 22;
  int anna = 0, ben = 0, layout = 0;
};

TEST_F(DiskLimits, AnAddressHasADailyLimitAndTheLastSpaceIsKeptForPlaying) {
  layout = shareLayout().as<X11901Response>()->blueprintId;
  const std::function<Ref<Response>()> uploads[] = {
      [&] { return speakOnBoard(100); },  [&] { return speakInChat(); },   [&] { return shareLayout(); },
      [&] { return photographLayout(); }, [&] { return uploadPicture(); }, [&] { return uploadEmblem(); }};
  const auto expectRefusals = [&](const std::string& words) {
    for (const auto& upload : uploads) EXPECT_TRUE(upload()->codeInfo.starts_with(words)) << &upload - uploads;
  };

  overrideSetting("kept_mb_a_day", "1");
  moveTo("10.0.0.2");
  int clips = 0;
  while (clips < 10 && speakOnBoard(255 * 1024)->code == Response::SUCCESS) ++clips;
  EXPECT_EQ(clips, 4);
  expectRefusals("今天从同一个网络存到服务器的东西已经够多了，");
  moveTo("10.0.0.3");
  for (const auto& upload : uploads) EXPECT_EQ(upload()->code, Response::SUCCESS) << &upload - uploads;

  overrideSetting("free_mb", "2000000000");
  expectRefusals("服务器的硬盘快满了");
  EXPECT_EQ(Peer(*server).codeFor(Peer::login("new.player")), Response::SUCCESS);
}

TEST_F(DiskLimits, TheHostIsToldWhenTheReservedSpaceIsReachedAndWhenThereIsEnoughAgain) {
  LogLines log;
  DiskWatch disk(server->folder);
  for (const char* limit : {"1", "2000000000", "1"}) {
    overrideSetting("free_mb", limit);
    disk.look();
    disk.look();
  }
  const auto lines = log.take();
  ASSERT_EQ(lines.size(), 2u);
  EXPECT_NE(lines[0].find("new players are refused"), std::string::npos) << lines[0];
  EXPECT_NE(lines[1].find("enough free space again"), std::string::npos) << lines[1];
}

TEST_F(DiskLimits, AFullDiskIsReportedToThePlayerAndLosesNothing) {
  server->store.file.run("PRAGMA max_page_count = 1");  // the file can't grow
  const auto clip = speakOnBoard(255 * 1024);
  EXPECT_EQ(clip->code, Response::ERROR_UNKNOWN);
  EXPECT_TRUE(clip->codeInfo.starts_with("服务器的硬盘满了"));
  server->store.file.run("PRAGMA max_page_count = 1000000");
  EXPECT_EQ(speakOnBoard(255 * 1024)->code, Response::SUCCESS);
}

TEST_F(DiskLimits, OnlyRepliesThatMayNotHaveArrivedAreKept) {
  overrideSetting("links_of_an_address", "10");  // so that little data may wait to be sent
  const auto visit = make<VisitRequest>();
  visit->toUserId = ben;
  const auto replies = [&] { return server->store.file.number("SELECT sum(length(message)) FROM reply"); };
  for (int i = 0; i < 60; ++i) {
    setTime(Clock::now() + kMinute);
    ++visit->msgId;
    EXPECT_EQ(ask<Response>(anna, visit)->code, Response::SUCCESS);
  }
  EXPECT_LT(replies(), int64_t(2 * Limits::bytesOfAnAddress()));
}

}  // namespace game::server
