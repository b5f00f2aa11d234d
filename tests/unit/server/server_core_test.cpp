// What all answers of the server share: one transaction for each request, what is stored, and one clock.
#include <sys/stat.h>
#include <unistd.h>

#include "common/codecs.h"
#include "engine/host/settings.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/counters.h"
#include "model/beans/messages/mail.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "model/beans/tasks/goals.h"
#include "model/beans/tasks/jobs.h"
#include "model/girls/user_staff.h"
#include "model/player/blocks/contract.h"
#include "model/player/blocks/material_shop.h"
#include "protocol/account.h"
#include "protocol/gifts.h"
#include "protocol/pushes.h"
#include "protocol/servers.h"
#include "server/core/limits.h"
#include "server/core/names.h"
#include "tests/unit/net_records.h"
#include "tests/unit/server_peer.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

// Answers and periodic functions of the test, in place of those of a feature.
std::function<void(Account&)> work;
// Collects one letter for each periodic function that runs for anna, whose id is 1001, in the
// order in which they run. Tests clear it before the part they watch.
std::string moments;
Registered note(Moment moment, char letter) {
  return when(moment, [=](Account& account) {
    if (account.id == 1001) moments += letter;
  });
}
// work is looked up when a request arrives, so a test can change it between two requests. It has
// to be set before the first X11309Request, as calling an empty std::function throws.
const Answers testAnswers = {
    serve([](Account& account, X11309Request&, X11309Response&) { work(account); }),
    note(Moment::newMonth, 'm'),
    note(Moment::newWeek, 'w'),
    note(Moment::newDay, 'd'),
    note(Moment::left, 'l'),
    prepare("test", [](Account& account) { ++account.notes["prepared for the test"]; }),
};
// A cup is listed under its desc, which serves as the owner, and is ranked by its id. A change of
// desc therefore moves it to another list.
const Shared<Cup> cups("cup", [](const Cup& cup) -> Listings { return {{{"of", cup.desc}, cup.id}}; });

// Ends the program in place of a save, as if somebody had killed the server.
bool isKilledAtSave = false;
// The server asks for the listings when it saves a record, which makes this the place to stop it
// halfway. _exit runs no destructors, so nothing is closed or completed in an orderly way.
const Shared<Mail> fatalMails("fatal mail", [](const Mail&) -> Listings {
  if (isKilledAtSave) _exit(3);
  return {};
});

Ref<Cup> cup(int id, const std::string& owner) {
  const auto made = make<Cup>();
  made->id = id;
  made->desc = owner;
  return made;
}

// Joins the ids without separators, so the tests that use it keep to ids of one digit.
std::string idsOf(const List<Ref<Cup>>& listed) {
  std::string ids;
  for (const auto& one : listed) ids += std::to_string(one->id);
  return ids;
}

// Each test starts with anna, a new player with an account of her own, and the resident pigeon as
// the second party.
class ServerCore : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    anna = prepared("new");
  }
  // Logs anna in over a new link. Tests that need the link later keep the returned Peer; the
  // others just want the login to have happened.
  Peer loggedIn() {
    Peer peer(*server);
    EXPECT_EQ(peer.codeFor(Peer::login("new.player")), Response::SUCCESS);
    return peer;
  }
  int64_t coinsOf(int id) { return server->dataOf(id)->userData->coinsPro; }

  static constexpr int pigeon = 11;
  int anna = 0;
};

// Each case makes the same changes and then ends in its own way. The last one succeeds, which also
// shows that the failures before it left nothing behind.
TEST_F(ServerCore, SavesAllChangesOfARequestOrNone) {
  const struct {
    std::function<void()> ending;
    int code;
  } cases[] = {
      {[] { refuse(11309100); }, 11309100},
      {[] { fail("a broken answer"); }, Response::ERROR_UNKNOWN},
      {[] { remakeResident(0); }, Response::ERROR_UNKNOWN},  // uses a null pointer
      {[&] {
         // Lets the work itself succeed and the storing of anna's row fail. RAISE(FAIL) doesn't
         // undo earlier statements, so the server has to roll back. The trigger is created inside
         // the transaction and disappears with it, otherwise the successful case after this one
         // would fail, too.
         server->store.file.run(
             "CREATE TEMP TRIGGER full BEFORE UPDATE ON account WHEN new.id = 1001 BEGIN SELECT RAISE(FAIL, 'the disk "
             "is full'); END");
       },
       Response::ERROR_UNKNOWN},
      {[] {}, Response::SUCCESS},
  };
  Peer peer = loggedIn();
  const int64_t annaHad = coinsOf(anna), pigeonHad = coinsOf(pigeon);
  for (const auto& one : cases) {
    // The changes touch all that a request can reach here: the player's own account, another one,
    // a shared record, a mark for a first time, and a push.
    work = [&](Account& account) {
      pay(account, coins(500));
      grant(*player(pigeon), coins(500));
      cups.put(1, cup(1, "anna"));
      // Within the transaction the new cup is already counted, although it isn't stored yet.
      EXPECT_EQ(cups.count({"of", "anna"}), 1);
      // This is true in each round because the mark of the round before was rolled back with the
      // rest.
      EXPECT_TRUE(firstTime("the prize"));
      sendPush(account, notice(8, "sold"));
      one.ending();
    };
    peer.link->send(MessageProcess::toBytes(Ref<Request>(make<X11309Request>())));
    const auto replies = peer.receive();
    // Serves as 0 or 1 in the sums below.
    const int done = one.code == Response::SUCCESS;
    // A success brings the reply and the push. After a failure the push must be dropped, so the
    // reply comes alone.
    ASSERT_EQ(replies.size(), 1 + done);
    EXPECT_EQ(replies.first()->code, one.code);
    // The reply to a failed request carries no balance, which shows as -1.
    EXPECT_EQ(replies.first()->gd_coins_pro, done ? annaHad - 500 : -1);
    EXPECT_EQ(coinsOf(anna), annaHad - 500 * done);
    EXPECT_EQ(coinsOf(pigeon), pigeonHad + 500 * done);
    server->transact([&] { EXPECT_EQ(bool(cups.find(1)), done); });
  }
  // Reads everything again from the database, in case memory alone was right.
  restart();
  EXPECT_EQ(coinsOf(anna), annaHad - 500);
  EXPECT_EQ(coinsOf(pigeon), pigeonHad + 500);
}

TEST_F(ServerCore, ReadsTheRightRowAfterANullPointerLeftAQueryOpen) {
  // With a null title the function is left by a Failure after the row was fetched. The statement
  // may then still stand on pigeon's row, and the next use of the same SQL must start afresh with
  // its own id.
  const auto nameOf = [&](int id, const std::string* title) {
    Query row = server->store.file.ask("SELECT name FROM account WHERE id = ?", id);
    row.next();
    return *title + row.bytes(0);
  };
  const std::string title = "the ";
  EXPECT_THROW(nameOf(pigeon, nullptr), Failure);
  EXPECT_EQ(nameOf(anna, &title), "the new.player");
}

TEST_F(ServerCore, HandlesOnlyCompleteRequestsOfTheClassTheyName) {
  int carriedOut = 0;
  work = [&](Account&) { ++carriedOut; };
  const std::string whole = MessageProcess::toBytes(Ref<Request>(make<X11309Request>()));
  EXPECT_EQ(Peer(*server).codeFor(whole), Response::ERROR_NEED_RELOGIN);
  // The first 4 bytes hold the number of the request, and with fewer of them there is nothing to
  // answer, hence the 0. A new link for each length keeps the broken requests from adding up to
  // Limits::brokenRequests.
  for (size_t length = 0; length < whole.size(); ++length)
    EXPECT_EQ(loggedIn().codeFor(whole.substr(0, length)), length < 4 ? 0 : Response::ERROR_WRONG_PARAM) << length;
  Peer peer = loggedIn();
  EXPECT_EQ(peer.codeFor(whole + "x"), Response::ERROR_WRONG_PARAM);
  // The refusal holds for one request: the same bytes succeed when they are sent again.
  server->refuseNext(X11309Request::TYPE_NUMBER, Response::ERROR_NO_AP);
  EXPECT_EQ(peer.codeFor(whole), Response::ERROR_NO_AP);
  // None of the requests so far, cut, too long or refused, may have reached the work.
  EXPECT_EQ(carriedOut, 0);
  EXPECT_EQ(peer.codeFor(whole), Response::SUCCESS);

  // The request claims another type in msgType, while the number at the front is set back to the
  // true one. The class of the answer shows that the front number decides.
  const auto disguised = make<GetServerTimeRequest>();
  disguised->msgType = DownloadResRequest::TYPE_NUMBER;
  std::string message = MessageProcess::toBytes(Ref<Request>(disguised));
  toBigEndian(message.data(), int(GetServerTimeRequest::TYPE_NUMBER));
  peer.link->send(message);
  EXPECT_TRUE(peer.receive().first().as<GetServerTimeResponse>());
}

TEST_F(ServerCore, RefusesRequestsThatOnlyNewerGamesSend) {
  // Any request that has fields; below, its number is replaced by an unknown one.
  const auto request = make<GetServerTimeRequest>();
  request->msgId = 7;
  std::string message = MessageProcess::toBytes(Ref<Request>(request));
  constexpr int number = 0x1ffff;
  toBigEndian(message.data(), number);
  Peer peer = loggedIn();
  peer.link->send(message);
  // The step and the events are used directly, because the raw bytes of the answer are needed: no
  // response class belongs to this number.
  server->step();
  const auto events = peer.link->events();
  const auto answer = std::ranges::find(events, Link::Event::message, &Link::Event::kind);
  ASSERT_NE(answer, events.end());
  // An answer consists of the number as an int and then the fields of the response. The number and
  // the msgId come back unchanged, so the game can tell which request was refused.
  JavaReader stream;
  stream.setBinaryReader(ByteSource::over(answer->text));
  EXPECT_EQ(stream.readInt(), number);
  const auto reply = make<Response>();
  reply->read(stream);
  EXPECT_EQ(reply->msgId, 7);
  EXPECT_EQ(reply->code, Response::ERROR_NOT_AVAILABLE);
}

TEST_F(ServerCore, NeverOverwritesARecordThatItCannotReadCompletely) {
  // Reads the record past the server's own loading. Stored records may be compressed, which the
  // two bytes of the gzip header reveal.
  const auto stored = [&] {
    Query row = server->store.file.ask("SELECT record FROM account WHERE id = ?", anna);
    row.next();
    const std::string saved = row.bytes(0);
    return saved.starts_with("\x1F\x8B") ? gunzip(saved, 1 << 20) : saved;
  };
  const std::string sound = stored();
  // A field's name is followed by the tag of its type. Another tag there makes the reader meet a
  // type that it doesn't expect.
  const auto withTag = [&](const std::string& field, int tag) {
    std::string bytes = sound;
    bytes.at(bytes.find(field) + field.size()) = char(tag);
    return bytes;
  };
  using S = SerializableBean;
  // Three records have a wrong tag, one lacks its last 4 bytes and one ends after 9. The damaged
  // bytes are stored uncompressed.
  for (const std::string& damaged :
       {withTag("restaurantXTileSum", S::TYPE_FLOAT), withTag("showHeadWear", S::TYPE_BYTE),
        withTag("wheesItem", S::TYPE_FLOAT_ARRAYLIST), sound.substr(0, sound.size() - 4), sound.substr(0, 9)}) {
    server->store.file.run("UPDATE account SET record = ? WHERE id = ?", Blob{damaged}, anna);
    // The restart makes the server load the record from the file instead of using the account in
    // memory.
    restart();
    EXPECT_EQ(Peer(*server).codeFor(Peer::login("new.player")), Response::ERROR_UNKNOWN);
    // The comparison is made outside the macro, so a failure doesn't print the binary record.
    EXPECT_TRUE(stored() == damaged);
  }
}

TEST_F(ServerCore, AddsMissingRowsToOlderRecordsAndUnloadsUnusedOnes) {
  const int dishes = server->dataOf(anna)->menuList.size();
  // The missing row imitates a record stored before the dish existed. The hour without use then
  // lets the server unload the account, and loading it again has to add the row.
  server->change(anna, [](Account& account) { account.data->menuList.removeAt(3); });
  setTime(kStart + kHour);
  server->step();
  EXPECT_FALSE(server->store.isInMemory(anna));
  EXPECT_EQ(server->dataOf(anna)->menuList.size(), dishes);
}

TEST_F(ServerCore, ProtectsItsFilesFromOtherUsersAndASecondServer) {
  const auto names = Files::list(Files::data + "server");
  ASSERT_GT(names.size(), 2u) << "the folder has the accounts, their log and the id";
  for (const std::string& name : names) {
    struct stat file{};
    ASSERT_EQ(stat((Files::data + "server/" + name).c_str(), &file), 0);
    // The mask covers all rights of the group and of others, so just the owner's may be set.
    EXPECT_EQ(file.st_mode & 077, 0u) << name;
  }
  // The running server still has this folder open, and a second one would overwrite its data.
  EXPECT_THROW(Database(Files::data + "server/"), Failure);
}

// SQLite starts again at the beginning of its log once the content has been moved to the database.
// A round that writes about 3 MB without making the file longer has therefore used the old room
// again.
TEST_F(ServerCore, EmptiesTheLogOfItsDatabaseWhileItRuns) {
  constexpr int cupsInAll = 100;
  const auto lengthOfLog = [] { return std::filesystem::file_size(Files::data + "server/accounts.db-wal"); };
  std::string text;
  bool isRoomUsedAgain = false;
  for (int round = 0; round < 50 && !isRoomUsedAgain; ++round) {
    const auto before = lengthOfLog();
    // Another character for each round makes sure that all 100 cups really change and have to be
    // written.
    text = std::string(30'000, char('0' + round));
    for (int id = 0; id < cupsInAll; ++id) server->transact([&] { cups.put(id, cup(id, text)); });
    isRoomUsedAgain = lengthOfLog() == before;
    server->step();
    usleep(50'000);  // time for the thread that empties the log
  }
  EXPECT_TRUE(isRoomUsedAgain);
  // Emptying the log must not lose anything: all cups have to come back with the text of the last
  // round.
  restart();
  server->transact([&] { EXPECT_EQ(cups.count({"of", text}), cupsInAll); });
}

TEST_F(ServerCore, ListsSharedRecordsByTheirCurrentValues) {
  server->transact([] {
    for (int id : {3, 1, 4, 2}) cups.put(id, cup(id, "anna"));
    // A slash inside a part of a key must not make it equal to a key of two parts.
    cups.put({"a/b"}, cup(8, "bert"));
    EXPECT_FALSE(cups.find({"a", "b"}));
  });
  server->transact([] {
    const Key annas{"of", "anna"};
    // The order is by id and not by insertion, with the highest first. From the lowest, skipping 1
    // and taking 2 gives 2 and 3; from and to both belong to the range.
    EXPECT_EQ(idsOf(cups.list(annas)), "4321");
    EXPECT_EQ(idsOf(cups.list(annas, {.most = 2, .skip = 1, .lowestFirst = true})), "23");
    EXPECT_EQ(idsOf(cups.list(annas, {.from = 2, .to = 3})), "32");
    // The cup is changed in place, without another put, and the lists must follow within the same
    // transaction.
    cups.find(4)->desc = "bert";
    cups.remove(3);
    EXPECT_EQ(idsOf(cups.list({"of", "bert"})), "84");
    // The cups 1 and 2 are left to anna. The highest stays, so 1 is removed from the store as
    // well, as the search after the restart shows.
    cups.keepOnly(annas, 1);
  });
  restart();
  server->transact([] {
    EXPECT_EQ(idsOf(cups.list({"of", "anna"})), "2");
    EXPECT_FALSE(cups.find(1));

    const Ranking week({"test", 1});
    // Points for the same id add up: 11 gets 5 + 5 = 10 and passes 12 with its 9.
    for (const auto& [id, score] : {std::pair(11, 5), {12, 9}, {13, 7}, {11, 5}}) week.add(id, score);
    EXPECT_EQ(week.list({.most = 1}).at(0).id, 11);
  });
}

TEST_F(ServerCore, KeepsProfilesUpToDateWithoutLoadingAccounts) {
  server->change(anna, [](Account& account) { account.user().nick_name = "小鸽"; });
  // After the restart no account is in memory, so the profiles have to come from what was stored.
  // The login then loads anna's account alone.
  restart();
  const Peer peer = loggedIn();
  server->transact([&] {
    const Profiles found = profilesNamed("小鸽", 10);
    ASSERT_EQ(found.size(), 2);
    // Anna comes first and is the one who is online.
    EXPECT_EQ(found[0]->userId, anna);
    EXPECT_TRUE(found[0]->online);
    EXPECT_EQ(found[1]->userId, pigeon);
    EXPECT_FALSE(found[1]->online);
    EXPECT_EQ(profilesBy(ProfileOrder::experience, {.most = 1}).first()->nick_name, "镇长奶奶");
    EXPECT_TRUE(isNameOfAnother("小鸽", pigeon));
    EXPECT_FALSE(isNameOfAnother("小鸽", anna));
    EXPECT_FALSE(isNameOfAnother("鸽", anna));
    // Names are compared by their looks: punctuation is left out, and the traditional form of a
    // character equals the simplified one. A star does make a difference, and a name of nothing
    // but punctuation equals nobody's.
    EXPECT_TRUE(isNameOfAnother("小·鸽。", pigeon));
    EXPECT_TRUE(isNameOfAnother("小鴿", pigeon));
    EXPECT_FALSE(isNameOfAnother("小鸽★", pigeon));
    EXPECT_FALSE(isNameOfAnother("。", anna));
    EXPECT_EQ(looksOf("Аnna1003"), looksOf("Ａnnal0O3")) << "a Cyrillic A, and letters for digits";
    EXPECT_EQ(looksOf("René"), looksOf("Rene\u0301")) << "an accented letter, and an accent of its own";
    EXPECT_NE(looksOf("Anna"), looksOf("Anne"));
    EXPECT_NE(looksOf("がま"), looksOf("かま"));
    EXPECT_TRUE(isTakenForTheTown("系統"));
    // Here, too, punctuation doesn't help. The whole name has to match, so a longer one that
    // contains the word is allowed.
    EXPECT_TRUE(isTakenForTheTown("栗子！"));
    EXPECT_FALSE(isTakenForTheTown("糖炒栗子"));
  });
  EXPECT_FALSE(server->store.isInMemory(pigeon));
}

// The cases build on each other, since what runs depends on the last visit. Reading anna's account
// is what sets the functions off.
TEST_F(ServerCore, RunsEachPeriodicFunctionOnceAfterAnAbsenceOfAnyLength) {
  const int64_t midnight = kStart + 8 * kHour;  // when Saturday begins
  // Going back before midnight and forward again doesn't repeat the day. Two days after Saturday a
  // week begins. Day 16 is the first of a month and a Monday, so all three run, and 400 days of
  // absence still give each letter once.
  const std::pair<int64_t, std::string> cases[] = {{midnight - 1, ""},
                                                   {midnight, "d"},
                                                   {kStart, ""},
                                                   {midnight + kHour, ""},
                                                   {midnight + 2 * kDay, "wd"},
                                                   {midnight + 15 * kDay, "wd"},
                                                   {midnight + 16 * kDay, "mwd"},
                                                   {midnight + 400 * kDay, "mwd"},
                                                   // The clock was ahead and has been set right.
                                                   {midnight + 20 * kDay, ""},
                                                   {midnight + 21 * kDay, "d"}};
  for (const auto& [time, expected] : cases) {
    setTime(time);
    moments.clear();
    server->dataOf(anna);
    EXPECT_EQ(moments, expected) << time - midnight;
  }
}

// Times stored while the clock was a month ahead move back by that month and keep their distance
// from the present: a cooldown that had an hour to go still has an hour to go.
TEST_F(ServerCore, CorrectsStoredTimesAfterItsClockWasAhead) {
  constexpr int64_t month = 30 * kDay;
  const auto slotOf = [](GameData& data) { return data.matshopBlock->items.first(); };
  const auto coins = [](Account& account) { return usesOf(*account.data->freeCoinRollTimes); };
  setTime(kStart + month);
  loggedIn();
  server->change(anna, [&](Account& account) {
    useUp(*account.data->freeCoinRollTimes, 1);
    slotOf(*account.data)->cooldownTime = Clock::now() + kHour;
    account.data->staffList[0]->changeWorkTime = Clock::now();
    sendMail(anna, "a letter", "", {});
  });
  // The server starts while the clock is still ahead, and notices the jump back while it runs.
  restart();
  setTime(kStart);
  server->change(anna, [&](Account& account) {
    EXPECT_EQ(coins(account), 1) << "the used draw stays used";
    EXPECT_EQ(slotOf(*account.data)->cooldownTime, kStart + kHour);
    EXPECT_EQ(account.data->staffList[0]->changeWorkTime, kStart);
    EXPECT_LE(account.lastSeen(), kStart);
    EXPECT_EQ(mails.list({"to", anna}).first()->time, kStart);
  });
  // The used draw belongs to the corrected day, so it is free again one day later and not after a
  // month.
  setTime(kStart + kDay);
  server->change(anna, [&](Account& account) { EXPECT_EQ(coins(account), 0); });
}

// The cooldown is set to kStart + 8 days while the clock is 3 days ahead, so one correction gives
// kStart + 5 days. A second one after the crash would give kStart + 2 days.
TEST_F(ServerCore, MovesNoTimeTwiceIfKilledWhileCorrectingThem) {
  const auto slot = [&] { return server->dataOf(anna)->matshopBlock->items.first(); };
  setTime(kStart + 3 * kDay);
  loggedIn();
  server->change(anna, [](Account& account) {
    account.data->matshopBlock->items.first()->cooldownTime = Clock::now() + 5 * kDay;
    // This mail has a time to correct, so it has to be saved during the correction, and saving it
    // ends the program.
    fatalMails.put(1, make<Mail>()).time = Clock::now();
  });
  // The database allows one server at a time, so this one has to close before the child process of
  // EXPECT_EXIT opens the files.
  server.reset();
  setTime(kStart);
  isKilledAtSave = true;
  // The child dies with code 3 in the middle of the correction. This process keeps its own memory
  // and shares just the files, from which the next restart goes on.
  EXPECT_EXIT(restart(), testing::ExitedWithCode(3), "");
  isKilledAtSave = false;
  restart();
  EXPECT_EQ(slot()->cooldownTime, kStart + 5 * kDay);
}

// The link was last heard at a time that now lies a day ahead. Measured from there, it would stay
// open for a day longer than Limits::silence.
TEST_F(ServerCore, StillClosesSilentLinksAfterItsClockIsSetBack) {
  const Peer silent = loggedIn();
  setTime(kStart - kDay);
  server->step();
  setTime(kStart - kDay + Limits::silence + 1);
  server->step();
  EXPECT_FALSE(server->connections.isOnline(anna));
}

// The end of a season is a date in the calendar, unlike a cooldown, so it must not move when other
// times are corrected.
TEST_F(ServerCore, KeepsTheSeasonAndCheckInsWhenItsClockIsCorrected) {
  const auto season = [&] { return server->dataOf(anna)->contractBlock->contractList.first(); };
  const int64_t itsEnd = season()->endTime;
  server->change(anna, [](Account& account) { account.data->contractBlock->contractList.first()->exp = 700; });
  setTime(kStart + 3 * kDay);
  loggedIn();
  setTime(kStart);
  restart();
  EXPECT_EQ(season()->endTime, itsEnd);
  setTime(itsEnd - kHour);
  EXPECT_EQ(season()->exp, 700) << "the season lasts until its last day";

  const int64_t lastOfMarch = itsEnd - kHour;
  // Checks in while the clock is 20 days ahead and then on the true day. The entry for the later
  // day must not block the true one.
  setTime(lastOfMarch + 20 * kDay);
  loggedIn();
  EXPECT_EQ(ask<CheckInResponse>(anna, make<CheckInRequest>())->code, Response::SUCCESS);
  setTime(lastOfMarch);
  EXPECT_EQ(ask<CheckInResponse>(anna, make<CheckInRequest>())->code, Response::SUCCESS)
      << "a check-in in April doesn't count for 31 March";
}

// If the server took this early time for the right one, it would move changeWorkTime back by
// decades. Instead the value is the same once the clock is right again.
TEST_F(ServerCore, ChangesNoStoredTimesWhileItsClockShowsAnImpossibleYear) {
  server->change(anna, [](Account& account) { account.data->staffList[0]->changeWorkTime = Clock::now(); });
  setTime(kDay);
  loggedIn();
  setTime(kStart + kDay);
  EXPECT_EQ(server->dataOf(anna)->staffList[0]->changeWorkTime, kStart);
}

TEST_F(ServerCore, LetsOnlyTheDeviceThatLoggedInLastReconnect) {
  // Reconnects as a game that remembers its last login at the given time. Kept replies and pushes
  // may come before the reply to the login, so the last one is taken.
  const auto codeOfGoingOn = [&](int64_t lastLogin) {
    const auto login = Peer::login("new.player");
    login->reLogin = true;
    login->lastLogin = lastLogin;
    Peer peer(*server);
    peer.send(login);
    return peer.receive().last()->code;
  };
  loggedIn();
  EXPECT_EQ(codeOfGoingOn(kStart + kHour), Response::FAILED)
      << "after a backup was restored, the server doesn't know this login";
  EXPECT_EQ(codeOfGoingOn(kStart), Response::SUCCESS);
  EXPECT_EQ(codeOfGoingOn(0), Response::SUCCESS) << "some games don't send their last login";
  setTime(kStart + kMinute);
  loggedIn();
  EXPECT_EQ(codeOfGoingOn(kStart), Response::ERROR_NEED_RELOGIN) << "a copy of the game's folder has logged in since";

  // The server's last login now lies a minute ahead of its clock. This small step back must not
  // lock out the game that knows that login.
  setTime(kStart);
  for (int attempt = 0; attempt < 2; ++attempt)  // the first reply may get lost
    EXPECT_EQ(codeOfGoingOn(kStart + kMinute), Response::SUCCESS) << "the server's clock was a little ahead";
  const Peer online = loggedIn();
  // Three hours are too much for that. The running link is closed, and reconnecting is refused
  // until the game logs in fully.
  setTime(kStart - 3 * kHour);
  server->dataOf(anna);
  server->step();
  EXPECT_FALSE(server->connections.isOnline(anna)) << "all times were corrected, so the game's copies are wrong";
  EXPECT_EQ(codeOfGoingOn(kStart), Response::FAILED) << "the game has to fetch the corrected times by a full login";
}

TEST_F(ServerCore, CountsDaysInTheTownsTimeZone) {
  // The time zone that the game sends has no influence: the day number stays that of the town.
  const auto login = Peer::login("new.player");
  login->timeZone = 24'000;
  EXPECT_EQ(Peer(*server).codeFor(login), Response::SUCCESS);
  EXPECT_EQ(ask<GetServerTimeResponse>(anna, make<GetServerTimeRequest>())->dayNum, 20'833);

  // 77 is the code for a draw that is used up. The town's midnight is 8 hours after kStart, and
  // the draw is free again exactly then, not a moment earlier.
  const auto use = [](Account& account) { useUp(*account.data->freeCoinRollTimes, 1, 77); };
  EXPECT_EQ(attempt(anna, use), Response::SUCCESS);
  setTime(kStart + 8 * kHour - 1);
  EXPECT_EQ(attempt(anna, use), 77);
  setTime(kStart + 8 * kHour);
  EXPECT_EQ(attempt(anna, use), Response::SUCCESS);
}

// The rows run in order on one server, since later ones need the accounts of earlier ones. Names
// of 5 and of 19 letters are refused and one of 6 is accepted; the same lower bound shows for
// passwords. The names with DI# and QQ# are exempt from it.
TEST_F(ServerCore, RegistersOnlyValidNamesAndPasswords) {
  const struct {
    std::string name, password;
    int code;
  } cases[] = {{"berta", "secret", 104},
               {std::string(19, 'b'), "secret", 104},
               {"bertha", "short", 105},
               {"resident 11", "secret", 102},
               {"bertha", "secret", 1000},
               {"bertha", "another", 100},
               // The first reply may have been lost, so the same registration succeeds again.
               {"bertha", "secret", 1000},
               {"DI#1", "a", 1000},
               {"DI#1", "a", 1000},
               {"DI#1", "another", 100},
               {"QQ#1", "a", 1000},
               {"QQ#1", "a", 1000},
               {"QQ#1", "another", 100}};
  for (const auto& one : cases) {
    const auto request = make<X10101Request>();
    request->phone = one.name;
    request->password = one.password;
    // 0 stands for nobody, as there is no account yet at this point.
    EXPECT_EQ(server->answerAs(0, request)->code, one.code) << one.name << " " << one.password;
  }
}

TEST_F(ServerCore, RefusesReplayedLoginsWrongPasswordsAndOldVersions) {
  Peer first(*server), second(*server);
  // The same request object is sent twice. Its proof is good for one login, so the second link is
  // refused although the password is right.
  const auto replayed = Peer::login("new.player");
  EXPECT_EQ(first.codeFor(replayed), Response::SUCCESS);
  EXPECT_EQ(second.codeFor(replayed), 100);
  const auto refused = Peer::login("new.player");
  refused->tables = "older ones";
  EXPECT_EQ(second.codeFor(refused), X10102Response::ERROR_OTHER_TABLES);
  refused->tables = "";
  EXPECT_EQ(second.codeFor(refused), 100) << "a refused login has used up its proof, too";
  EXPECT_EQ(second.codeFor(Peer::login("resident 11", "")), 100);
  EXPECT_EQ(server->page("/info"), "online=1;limit=500;");

  overrideSetting("min_version", "7");
  EXPECT_EQ(second.codeFor(Peer::login("new.player")), 103);
  // Put back at once, since the logins below need to be accepted.
  overrideSetting("min_version", "0");

  // Anna moves from the first link to the second, and then that one is cut. Together this must
  // count as leaving once.
  moments.clear();
  EXPECT_EQ(second.codeFor(Peer::login("new.player")), Response::SUCCESS);
  EXPECT_TRUE(first.receive().first().as<PlayerOfflineResponse>());
  server->connections.cutLink(anna);
  EXPECT_EQ(moments, "l");

  Files::remove(Files::data + "credentials/server account 1001.secret");
  // Not "wrong password", since the server can't check it.
  EXPECT_EQ(first.codeFor(Peer::login("new.player")), Response::ERROR_UNKNOWN);
}

TEST_F(ServerCore, RepeatsRepliesAfterAReconnect) {
  Peer before = loggedIn();
  // Request 6 pays nothing and request 7 pays one coin. Both are carried out, but the game doesn't
  // read the replies, as if the connection had broken.
  for (const int price : {0, 1}) {
    work = [=](Account& account) { pay(account, coins(price)); };
    const auto request = make<X11309Request>();
    request->msgId = 6 + price;
    before.link->send(MessageProcess::toBytes(Ref<Request>(request)));
    server->step();
  }
  // Logs in as request 8 on a new link and returns the numbers of all replies in the order of
  // their arrival, so kept ones stand before the 8.
  const auto repliesAfterLogin = [&](bool reLogin, const std::string& device = "") {
    Peer peer(*server);
    const auto login = Peer::login("new.player");
    login->msgId = 8;
    login->reLogin = reLogin;
    login->idfv = device;
    peer.link->send(MessageProcess::toBytes(Ref<Request>(login)));
    std::vector<int> replies;
    for (const auto& reply : peer.receive()) replies.push_back(reply->msgId);
    return replies;
  };
  before.received();
  const int64_t balance = coinsOf(anna);
  // work still takes a coin, so the balance would show it if the repeated number were carried out
  // again.
  const auto again = make<X11309Request>();
  again->msgId = 7;
  EXPECT_EQ(before.codeFor(again), Response::SUCCESS);
  EXPECT_EQ(coinsOf(anna), balance) << "a repeated request is booked once";
  const auto bind = make<X10107Request>();
  bind->msgId = 9;
  bind->socialType = bind->socialId = "QQ";
  for (int time = 0; time < 2; ++time)
    EXPECT_EQ(before.codeFor(bind), Response::SUCCESS) << "the same holds for requests about the account";
  // Request 6 has changed nothing, so its reply isn't kept: it can be sent again.
  EXPECT_EQ(repliesAfterLogin(true), (std::vector<int>{7, 9, 8}));
  // 0 is the push that ends the game on the first phone.
  EXPECT_EQ(repliesAfterLogin(true, "another phone"), (std::vector<int>{0, 8}));
  // After a new start the game counts its requests from the beginning, so the old replies must not be sent.
  EXPECT_EQ(repliesAfterLogin(false), (std::vector<int>{8}));
}

TEST_F(ServerCore, KeepsAReplyUntilTheGameHasReceivedIt) {
  Peer peer = loggedIn();
  const auto buy = [&](int number) {
    work = [](Account& account) { pay(account, coins(1)); };
    const auto request = make<X11309Request>();
    request->msgId = number;
    EXPECT_EQ(peer.codeFor(request), Response::SUCCESS);
  };
  // firstUnanswered tells the server that the game has all replies with lower numbers, so those
  // can be deleted.
  const auto beat = [&](int number, int firstUnanswered) {
    const auto request = make<GetServerTimeRequest>();
    request->msgId = number;
    request->firstUnanswered = firstUnanswered;
    EXPECT_EQ(peer.codeFor(request), Response::SUCCESS);
  };
  constexpr int last = 400;
  for (int number = 1; number <= last; ++number) buy(number);
  // The replies from 7 on are still wanted, so they stay, although that is far more than the 300
  // kept without such a message. Request 7 is therefore answered from the store and costs nothing.
  beat(last + 1, 7);
  const int64_t balance = coinsOf(anna);
  buy(7);
  EXPECT_EQ(coinsOf(anna), balance);
  beat(last + 2, 0);  // from games that don't send which replies they have received
  // Without that information the newest 300 numbers are kept: 402 - 300 = 102 is the lowest left.
  EXPECT_EQ(server->store.file.number("SELECT min(number) FROM reply"), last + 2 - 300);
  beat(last + 3, last + 3);
  EXPECT_EQ(server->store.file.number("SELECT count(*) FROM reply"), 0);
}

TEST_F(ServerCore, ClosesLinksThatExceedALimit) {
  // Tells whether exactly the given number of messages closes a link: it must still be open after
  // one fewer. The link is new for each call, so the counts don't mix.
  const auto isExpelledAfter = [&](int times, const std::string& message) {
    Peer peer(*server);
    for (int i = 1; i < times; ++i) peer.codeFor(message);
    const bool wasOpen = peer.link->isOpen();
    peer.codeFor(message);
    return wasOpen && !peer.link->isOpen();
  };
  const std::string guess = MessageProcess::toBytes(Ref<Request>(Peer::login("new.player", "x")));
  EXPECT_TRUE(isExpelledAfter(Limits::wrongPasswordsInARow, guess));
  EXPECT_TRUE(isExpelledAfter(Limits::brokenRequests, "nonsense"));

  Peer stranger(*server), guest = loggedIn();
  // The same silence closes the link without a login and spares the other. That one is closed
  // later, when Limits::silence has passed.
  setTime(kStart + Limits::timeToLogIn + 1);
  stranger.receive();
  guest.receive();
  EXPECT_FALSE(stranger.link->isOpen());
  EXPECT_TRUE(guest.link->isOpen());
  setTime(kStart + Limits::silence + 1);
  guest.receive();
  EXPECT_FALSE(guest.link->isOpen());
}

TEST_F(ServerCore, AnswersOthersDuringAFloodOfRequests) {
  Peer flooder(*server), other(*server);
  for (int i = 0; i < 1000; ++i)
    flooder.link->send(MessageProcess::toBytes(Ref<Request>(make<GetServerTimeRequest>())));
  // All 1000 requests are waiting before the server takes its first step, yet the other link gets
  // its answer without waiting for them.
  EXPECT_EQ(other.codeFor(make<GetServerTimeRequest>()), Response::SUCCESS);
  int answered = flooder.receive().size();
  // The server has taken two steps by now, one for each Peer that waited for replies.
  EXPECT_LE(answered, 2 * Limits::requestsInAStep);
  // The rest must be delayed and not dropped, so the sum has to reach 1000 in the end.
  for (int step = 0; step < 1000; ++step) answered += flooder.receive().size();
  EXPECT_EQ(answered, 1000);
}

TEST_F(ServerCore, PreparesEachFeatureOnceForTheTownAndThePreparedPlayers) {
  const int settled = prepared("settled");
  // Neither the new start nor preparing the player again may raise the counter to 2. Anna, a new
  // player, has to stay at 0.
  restart();
  prepared("settled");
  for (const auto& [id, expected] : {std::pair(anna, 0), {settled, 1}, {kGuideId, 1}, {104, 1}})
    server->change(
        id, [expected = expected](Account& account) { EXPECT_EQ(account.note("prepared for the test"), expected); });
}

}  // namespace
}  // namespace game::server
