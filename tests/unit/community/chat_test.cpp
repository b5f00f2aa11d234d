// The chat as a device stores it: buffers, unread counts, the file, conversations and offers.
#include "common/installation.h"
#include "community/chat/message_manager.h"
#include "engine/host/files.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "tests/unit/log_lines.h"
#include "tests/unit/own_player.h"
#include "ui/core/user_info.h"

namespace game::Sample {

class ChatStore : public WithOwnPlayer {
 protected:
  using Line = ChatRecordBean;
  using Store = MessageManager;

  void SetUp() override {
    WithOwnPlayer::SetUp();
    data->userData->nick_name = "Mia";
    data->userData->userId = 12;
    file = Files::data + "messageManager_" + std::to_string(logIn()->getUserId());
    Store::clear();
  }
  void TearDown() override {
    Store::clear();
    UIUntils::isShowMiniChat = true;
    WithOwnPlayer::TearDown();
  }

  static Ref<Line> line(int id, int channel, int subChannel, int type = Line::TYPE_USER_TEXT, std::string words = "") {
    const auto made = make<Line>();
    made->id = id;
    made->channel = channel;
    made->subChannel = subChannel;
    made->type = type;
    made->content = words;
    made->checkAtFlag();
    return made;
  }
  static Ref<Line> said(int id, int sender, int64_t time) {
    const auto made = line(id, Line::CHANNEL_PRIVATE, 0);
    made->from_user_id = sender;
    made->time = time;
    return made;
  }
  static bool add(const Ref<Line>& one) { return Store::getInstance()->addRecord(one); }
  static Numbers valuesIn(int channel, int subChannel, int Line::* field) {
    return valuesOf(Store::getChannel(channel, subChannel)->chatPublicLists, field);
  }

  std::string file;
};

TEST_F(ChatStore, KeepsFortyLinesWithoutDuplicatesAndPollsAfterTheLastReceivedOne) {
  for (int id = 1; id <= 41; ++id) add(line(id, 1, 1));
  const Numbers ids = valuesIn(1, 1, &Line::id);
  EXPECT_EQ(ids.size(), 40u);
  EXPECT_EQ(ids.front(), 2);
  EXPECT_EQ(Store::getChannelMaxId(1, 0), 0)
      << "after an own line, the lines that others sent before it are still polled";

  Store::getChannel(1, 1)->setHasNewMsg(false);
  EXPECT_FALSE(add(line(1, 1, 1)));
  EXPECT_FALSE(Store::getChannel(1, 1)->isHasNewMsg()) << "a line that is older than the forty isn't unread";

  const auto again = line(30, 1, 1, Line::TYPE_FAMILY_STAFF_CHIP);
  again->setChipBean(1, 20, 3);
  again->setReviceTrue();
  EXPECT_FALSE(add(again));
  EXPECT_EQ(valuesIn(1, 1, &Line::id), ids);
  EXPECT_EQ(valuesIn(1, 1, &Line::staffChipGiveCount)[28], 3);
  EXPECT_EQ(Store::getChannelMaxId(1, 0), 30) << "the family's sub-channels are polled as one";

  for (int id = 42; id <= 90; ++id) {
    const auto gift = line(id, 1, 1, Line::TYPE_FAMILY_STAFF_CHIP_UPDATE);
    gift->updateChatId = 30;
    add(gift);
  }
  EXPECT_EQ(valuesIn(1, 1, &Line::id)[27], 30) << "a request for pieces isn't pushed out by the gifts for it";
}

TEST_F(ChatStore, DropsOldPublicLinesUpToTheFirstThatMentionsThePlayer) {
  const auto talk = [](int named) {
    ChatLines lines;
    for (int id = 1; id <= 40; ++id) {
      lines.add(line(id, 0, id % 2 ? 2 : 10001, Line::TYPE_USER_TEXT, id == named ? "hi @Mia" : ""));
      lines.last()->setReviceTrue();
    }
    return lines;
  };
  ChatLines lines = talk(0), naming = talk(5);
  dropOldPublicLines(lines);
  dropOldPublicLines(naming);
  EXPECT_EQ(lines.size(), 20 + 11);
  EXPECT_EQ(naming.size(), 40 - 2);
  for (const auto& one : lines) add(one);
  for (const auto& late : talk(0)) add(late);
  EXPECT_EQ(valuesIn(0, 2, &Line::id).front(), 19) << "a late reply adds no dropped lines again";
  EXPECT_EQ(valuesIn(0, 2, &Line::id).size(), 11u);
}

TEST_F(ChatStore, KeepsOthersLinesWhenOnePlayerFillsAFixedChannel) {
  constexpr int talker = 99;
  for (int id = 1; id <= 100; ++id) {
    const auto one = line(id, 0, 2);
    one->from_user_id = id > 20 ? talker : id % 4;
    add(one);
  }
  const auto talkersLines = [=] {
    const Numbers writers = valuesIn(0, 2, &Line::from_user_id);
    return std::pair(std::ranges::count(writers, talker), writers.size());
  };
  EXPECT_EQ(talkersLines(), std::pair(20l, 40ul));
  dropOldPublicLines(Store::getChannel(0, 2)->chatPublicLists);
  EXPECT_EQ(talkersLines(), std::pair(6l, 11ul));
}

TEST_F(ChatStore, CountsUnreadLinesAlsoAfterARestart) {
  data->addChennelList(make<PomPublicChannel>());
  data->channelList.first()->id = 10001;
  struct Case {
    Ref<Line> line;
    bool showsNews;
    Numbers counts;  // unread messages: public, from players, from the system, of the family
  };
  const Case cases[] = {
      {line(1, 0, 2), true, {0, 0, 0, 0}},
      {line(1, 0, 2, 0, "hi @Mia"), true, {1, 0, 0, 0}},
      {line(1, 0, 2, 0, "hi @mia"), true, {0, 0, 0, 0}},
      {line(1, 0, 10001), true, {0, 1, 0, 0}},
      {line(1, 3, 0), true, {0, 0, 1, 0}},
      {line(1, 1, 3), true, {0, 0, 0, 1}},
      {line(1, 1, 3), false, {0, 0, 0, 0}},
      {line(1, 1, 3, 0, "@Mia"), false, {0, 0, 0, 1}},
      {line(1, 1, 1, Line::TYPE_FAMILY_STAFF_CHIP_UPDATE), true, {0, 0, 0, 0}},
  };
  for (const Case& one : cases) {
    Store::clear();
    Files::remove(file);
    UIUntils::isShowMiniChat = one.showsNews;
    add(one.line);
    for (int start = 0; start < 2; ++start) {
      EXPECT_EQ((Numbers{Store::Channel_Public_System_NewCount, Store::Channel_Public_Config_NewCount,
                         Store::Channel_System_NewCount, Store::Channel_Family_NewCount}),
                one.counts)
          << "case " << &one - cases;
      Store::saveInfo();
      Store::clear();
      Store::getInstance();
    }
  }
}

TEST_F(ChatStore, CountsNoUnreadLinesOfABlockedPlayerButKeepsThem) {
  const auto rude = make<UserInfo>();
  rude->userId = 5;
  data->addChennelList(make<PomPublicChannel>());
  data->channelList.first()->id = 10001;
  for (const int channel : {2, 10001}) {
    const auto named = line(channel, 0, channel, 0, "hi @Mia");
    named->from_user_id = rude->userId;
    add(named);
  }
  const auto unread = [] { return Store::Channel_Public_System_NewCount + Store::Channel_Public_Config_NewCount; };
  EXPECT_EQ(unread(), 2);
  UserBean& own = *UserBean::own();
  own.friends.blockedUsers.add(own.friends.takeProfile(rude));
  Store::followBlockList();
  EXPECT_EQ(unread(), 0);
  own.friends.blockedUsers.clear();
  Store::followBlockList();
  EXPECT_EQ(unread(), 2);
}

TEST_F(ChatStore, ShowsAPublicRedPacketInTwoChannelsAndMarksBothAsOpened) {
  const auto packet = line(7, 0, 0, Line::TYPE_USER_HONGBAO);
  add(packet);
  const Ref<ChannelRecords> play = Store::getChannel(0, Line::CHANNEL_PLAY);
  EXPECT_FALSE(play->isHasNewMsg());
  Store::getInstance()->makeHongbaoGeted(packet);
  EXPECT_TRUE(packet->isRequested());
  EXPECT_TRUE(play->chatPublicLists.first()->isRequested());
}

TEST_F(ChatStore, PollsAfterTheLastReceivedLineNotAfterAnOwnLineOrACopiedPacket) {
  const auto own = line(9, 0, 2);
  own->from_user_id = UserBean::own()->getUserId();
  add(own);
  for (const auto& received : {line(5, 0, 2), line(5, 0, Line::CHANNEL_PLAY)}) {
    received->setReviceTrue();
    add(received);
  }
  EXPECT_EQ(valuesIn(0, 2, &Line::id), (Numbers{5, 9})) << "the server's order";
  add(line(9, 0, 0, Line::TYPE_USER_HONGBAO));
  for (int start = 0; start < 2; ++start) {
    EXPECT_EQ(Store::getChannelMaxId(0, 2), 5);
    EXPECT_EQ(Store::getChannelMaxId(0, Line::CHANNEL_PLAY), 5);
    Store::saveInfo();
    Store::clear();
    Store::getInstance();
  }
}

TEST_F(ChatStore, RestoresStoredLinesExceptThoseOfFormerChannelsAndFamilies) {
  const Numbers types = {Line::TYPE_USER_VOICE, Line::TYPE_SYSTEM, Line::TYPE_FAMILY_AD, Line::TYPE_SELL};
  for (int id = 0; id < 4; ++id) add(line(id, 0, 0, types[size_t(id)]));
  Store::getChannel(0, 0)->chatPublicLists.last()->attach = "42_3_25|42_4_1";
  data->addChennelList(make<PomPublicChannel>());
  data->channelList.first()->id = 10001;
  add(line(20, 0, 10001));
  add(line(21, 0, 10002));
  for (const int family : {1, 2}) {
    add(line(30 + family, 1, 0));
    Store::getChannel(1, 0)->chatPublicLists.last()->family = family;
  }
  Store::saveInfo();
  Store::clear();
  data->userData->familyId = 2;  // a family has accepted the player while the game was closed

  Store::getInstance();
  EXPECT_EQ(valuesIn(0, 0, &Line::type), types);
  EXPECT_EQ(valuesOf(Store::getChannel(0, 0)->chatPublicLists.last()->getGoods(), &PomItem::sum), (Numbers{25, 1}));
  EXPECT_EQ(Store::getChannel_CustomMaxId(), 20);
  EXPECT_EQ(valuesIn(1, 0, &Line::id), Numbers{32});
}

TEST_F(ChatStore, LoadsTheChannelsBeforeADamagedPlaceAndLogsItOnce) {
  for (int subChannel = 0; subChannel < 3; ++subChannel) add(line(subChannel + 1, 0, subChannel));
  Store::saveInfo();
  const std::string sound = *Files::read(file);
  std::string hugeLength = sound;
  hugeLength.replace(20, 4, "\xff\xff\xff\xf0");
  const std::pair<std::string, int> cases[] = {
      {sound.substr(0, sound.size() - 29), 2}, {hugeLength, 0}, {"if then if then if then if then", 0}};
  for (const auto& [bytes, channels] : cases) {
    Files::write(file, bytes);
    LogLines log;
    for (int start = 0; start < 2; ++start) {
      Store::clear();
      Store::getInstance();
      EXPECT_EQ(Store::channelsRecords.size(), channels);
    }
    EXPECT_EQ(log.take().size(), 1u);
  }
}

TEST_F(ChatStore, KeepsEachPrivateLineOnceWhenBothPlayersWriteAtTheSameTime) {
  constexpr int player = 12, friend_ = 7;
  const auto session = make<ChatSessionBean>();
  EXPECT_EQ(session->addChatRecords(said(0, player, 100)), 1);
  EXPECT_EQ(session->addChatRecords(said(0, player, 300)), 2);
  EXPECT_TRUE(session->addChatRecord(said(2, friend_, 200)));
  EXPECT_FALSE(session->addAllChatRecords({said(1, player, 100), said(2, friend_, 200), said(3, player, 300)}));
  session->sortById();
  EXPECT_EQ(valuesOf(session->records, &Line::from_user_id), (Numbers{player, friend_, player}));
  EXPECT_EQ(valuesOf(session->records, &Line::id), (Numbers{1, 2, 3}));

  ChatLines many;
  for (int id = 63; id > 3; --id) many.add(said(id, friend_, 1000 + id));
  EXPECT_TRUE(session->addAllChatRecords(many));
  EXPECT_EQ(session->records.size(), 50);
  EXPECT_EQ(session->records.first()->id, 14);
}

TEST_F(ChatStore, TurnsALineIntoAnOfferOnlyInTradeChannelsAndWithGoodsForSale) {
  for (int id = 0; id < 9; ++id) {
    data->goods.add(make<PomMarketItem>());
    data->goods.last()->type = 42;
    data->goods.last()->id = id;
    data->goods.last()->sum = 5;
  }
  data->goods[0]->isSold = true;
  data->goods[2]->passwd = "1234";
  const auto offered = [&](const char* words, int channel, int subChannel) {
    const auto one = line(0, channel, subChannel, Line::TYPE_USER_TEXT, words);
    one->reformTypes(data, channel, subChannel);
    one->parseAttachInfo();
    EXPECT_EQ(one->type == Line::TYPE_SELL, !one->getGoods().empty());
    return valuesOf(one->getGoods(), &PomItem::id);
  };
  EXPECT_EQ(offered("低价", 0, 5), (Numbers{1, 3, 4, 5, 6, 7}));
  EXPECT_EQ(offered("for sale", 1, 3).size(), 6u);
  EXPECT_TRUE(offered("出售", 0, 3).empty());
  EXPECT_TRUE(offered("你好", 0, 5).empty());
  data->goods.clear();
  EXPECT_TRUE(offered("出售", 0, 5).empty());
}

TEST_F(ChatStore, ReadsTheValidPartsOfADamagedOffer) {
  struct Case {
    int type;
    const char* attach;
    int becomes, counters;
  };
  const Case cases[] = {{Line::TYPE_WORK, "1_900_24|x_1 2_901|3_902_256", Line::TYPE_WORK, 2},
                        {Line::TYPE_WORK, "17", Line::TYPE_USER_TEXT, 0},
                        {Line::TYPE_SELL, "42_3_1|a_b_c", Line::TYPE_USER_TEXT, 0},
                        {Line::TYPE_SELL, "", Line::TYPE_USER_TEXT, 0}};
  for (const Case& one : cases) {
    const auto offer = line(1, 0, 4, one.type);
    offer->attach = one.attach;
    offer->parseAttachInfo();
    EXPECT_EQ(offer->type, one.becomes) << one.attach;
    EXPECT_EQ(offer->getVendingId().size(), one.counters) << one.attach;
  }
}

}  // namespace game::Sample
