#include "protocol/blueprints.h"

#include "common/codecs.h"
#include "engine/draw/pixels.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/blueprints.h"
#include "model/rules/layouts.h"
#include "protocol/account.h"
#include "server/blueprints/blueprints.h"
#include "tests/unit/with_server.h"

namespace game::server {
namespace {

using namespace Statics;

class SharedBlueprints : public WithServer {
 protected:
  static constexpr int reader = 11, stranger = 12;
  void SetUp() override {
    WithServer::SetUp();
    author = prepared("new");
  }

  template <class Asked>
  int code(int userId, int id, const std::function<void(Asked&)>& fill = [](Asked&) {}) {
    const auto request = make<Asked>();
    request->blueprintId = id;
    fill(*request);
    return server->answerAs(userId, request)->code;
  }
  Ref<PomBlueprint> layout(bool upstairs = false) { return Layouts::of(*server->dataOf(author), upstairs); }
  Ref<X11901Response> upload(const Ref<PomBlueprint>& blueprint, int userId = 0) {
    const auto request = make<X11901Request>();
    request->blueprint = blueprint;
    return ask<X11901Response>(userId ? userId : author, request);
  }
  Ref<PomBlueprint> fetch(int userId, int id) {
    const auto request = make<X11905Request>();
    request->blueprintIds = {id};
    const auto found = ask<X11905Response>(userId, request)->blueprintList;
    return found.empty() ? nullptr : found[0];
  }
  int unlock(int currency) {
    const auto request = make<X11907Request>();
    request->currencyType = currency;
    return server->answerAs(author, request)->code;
  }

  int author = 0;
};

TEST_F(SharedBlueprints, RefuseInvalidLayouts) {
  const auto last = [](PomBlueprint& blueprint) -> PomSimpleFurniture& { return *blueprint.furnitures.last(); };
  const std::pair<const char*, std::function<void(PomBlueprint&)>> forgeries[] = {
      {"a third floor", [](auto& b) { b.type = 2; }},
      {"another size", [](auto& b) { ++b.area_y; }},
      {"an unknown design", [&](auto& b) { last(b).id = 999; }},
      {"an unknown type", [&](auto& b) { last(b).type = 200; }},
      {"in the street", [&](auto& b) { last(b).tileX = 30; }},
      {"beyond a byte", [&](auto& b) { last(b).tileY += 256; }},
      {"a fifth facing", [&](auto& b) { last(b).direct = 4; }},
      {"two on one cell", [](auto& b) { b.furnitures.add(b.furnitures[0]); }},
      {"a front downstairs", [&](auto& b) { last(b).type = TYPE_F_OUTWALL, last(b).id = 0; }},
  };
  for (const auto& [what, forge] : forgeries) {
    const Ref<PomBlueprint> forged = layout();
    forge(*forged);
    EXPECT_EQ(upload(forged)->code, Response::ERROR_WRONG_PARAM) << what;
  }
  EXPECT_EQ(upload(layout())->code, Response::SUCCESS);
  EXPECT_EQ(upload(layout(true))->code, Response::SUCCESS);
  EXPECT_EQ(upload(layout())->code, Response::ERROR_OUT_OF_LIMIT);
}

TEST_F(SharedBlueprints, IgnoreAuthorAndScoreOfTheRequestAndHideAnonymousAuthors) {
  const Ref<PomBlueprint> boast = layout();
  boast->userId = reader;
  boast->like_sum = 9999;
  boast->createTime = INT64_MAX;
  boast->isAnonymity = true;
  const int id = upload(boast)->blueprintId;
  const Ref<PomBlueprint> own = fetch(author, id), seen = fetch(reader, id);
  EXPECT_EQ(std::tuple(own->userId, own->like_sum, own->createTime), std::tuple(author, 0, kStart));
  EXPECT_EQ(std::pair(seen->userId, seen->userNickname), std::pair(0, std::string()));
}

TEST_F(SharedBlueprints, AcceptOnePictureOfTheRightSizeFromTheirAuthor) {
  const int id = upload(layout())->blueprintId;
  const auto send = [&](int userId, const std::string& file) {
    return code<X11910Request>(userId, id, [&](auto& request) { request.blueprintImg = asBytes(file); });
  };
  const std::string good = encodeJpeg(Pixels(680, 450));
  EXPECT_EQ(code<X11911Request>(reader, id), X11911Response::ERROR_100);
  for (const std::string& bad : {std::string(), good.substr(0, good.size() / 2), encodeJpeg(Pixels(68, 45))})
    EXPECT_EQ(send(author, bad), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(send(reader, good), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(send(author, good), Response::SUCCESS);
  EXPECT_EQ(send(author, good), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(code<X11911Request>(reader, id), Response::SUCCESS);
}

TEST_F(SharedBlueprints, StayUntilTheLastCollectorRemovesThem) {
  const int id = upload(layout())->blueprintId;
  EXPECT_EQ(code<X11908Request>(reader, id), Response::SUCCESS);
  for (const int again : {reader, author}) EXPECT_EQ(code<X11908Request>(again, id), Response::FAILED);
  EXPECT_EQ(code<X11909Request>(reader, id), Response::SUCCESS);
  EXPECT_EQ(code<X11909Request>(reader, id), X11909Response::ERROR_101);
  EXPECT_EQ(code<X11902Request>(reader, id), Response::FAILED);
  EXPECT_EQ(code<X11903Request>(stranger, id), X11903Response::ERROR_100);

  EXPECT_EQ(code<X11903Request>(author, id), Response::SUCCESS);
  EXPECT_EQ(fetch(reader, id)->like_sum, -1);
  EXPECT_FALSE(fetch(stranger, id));
  EXPECT_EQ(code<X11909Request>(stranger, id), X11909Response::ERROR_100);
  EXPECT_EQ(code<X11903Request>(reader, id), Response::SUCCESS);
  EXPECT_EQ(code<X11903Request>(reader, id), X11903Response::ERROR_100);
}

TEST_F(SharedBlueprints, StayWithoutTheNameOfTheirDeletedAuthor) {
  const int id = upload(layout())->blueprintId;
  EXPECT_EQ(code<X11908Request>(reader, id), Response::SUCCESS);
  server->answerAs(author, make<X10116Request>());
  EXPECT_EQ(fetch(reader, id)->userNickname, kDeletedName);
}

TEST_F(SharedBlueprints, AreDeletedWithTheirPicturesAfterTheirLastOwner) {
  const int fan = prepared("settled");
  const auto leaves = [&](int userId) { server->answerAs(userId, make<X10116Request>()); };
  const auto kept = [&](int id) {
    return server->store.file.number("SELECT count(*) FROM shared WHERE kind LIKE 'blueprint%' AND key = ?",
                                     Key(id).text);
  };
  const auto share = [&] {
    const int id = upload(layout())->blueprintId;
    const std::string picture = encodeJpeg(Pixels(680, 450)) + std::string(900'000, 'a');
    EXPECT_EQ(code<X11910Request>(author, id, [&](auto& it) { it.blueprintImg = asBytes(picture); }),
              Response::SUCCESS);
    EXPECT_EQ(code<X11908Request>(fan, id), Response::SUCCESS);
    return id;
  };
  const int first = share();
  server->transact(
      [&] { EXPECT_LT(blueprintPictures.find(first)->file.size(), 100'000) << "only the picture itself is stored"; });
  EXPECT_EQ(code<X11903Request>(author, first), Response::SUCCESS);
  EXPECT_EQ(kept(first), 2);
  EXPECT_EQ(code<X11903Request>(fan, first), Response::SUCCESS);
  EXPECT_EQ(kept(first), 0);

  const int second = share(), third = share();
  EXPECT_EQ(code<X11903Request>(author, second), Response::SUCCESS);
  leaves(author);
  EXPECT_EQ(kept(third), 2);
  leaves(fan);
  EXPECT_EQ(kept(second) + kept(third), 0);
}

TEST_F(SharedBlueprints, HaveSlotsThatCostThePriceOfTheirRow) {
  server->change(author, [](Account& account) { account.user().coinsPro = 15'000; });
  EXPECT_EQ(unlock(0), Response::SUCCESS);  // the first slot is free
  for (const int other : {0, int(TYPE_CRYSTALS)}) EXPECT_EQ(unlock(other), Response::ERROR_WRONG_PARAM);
  EXPECT_EQ(unlock(TYPE_COINS), Response::SUCCESS);
  EXPECT_EQ(unlock(TYPE_COINS), Response::ERROR_NO_COINS);
  EXPECT_EQ(server->dataOf(author)->userData->coinsPro, 5'000);
  server->change(author, [](Account& account) { account.data->blueprintBlock->level = 10; });
  EXPECT_EQ(unlock(TYPE_CRYSTALS), Response::ERROR_OUT_OF_LIMIT);
}

TEST_F(SharedBlueprints, OfTheTownAreValidAndHaveAPicture) {
  int seen = 0, id = upload(layout())->blueprintId;  // the town's own blueprints have the ids just before this one
  while (const Ref<PomBlueprint> blueprint = fetch(author, --id)) {
    for (const auto& line : blueprint->furnitures) ASSERT_TRUE(Layouts::hasPlaceFor(*blueprint, *line)) << seen;
    EXPECT_EQ(code<X11911Request>(author, id), Response::SUCCESS);
    EXPECT_GT(blueprint->createTime, kStart - 30 * kDay);
    ++seen;
  }
  EXPECT_GE(seen, 24);
}

TEST(LayoutPictures, AreFramedByTheDepthOfTheHouse) {
  const std::tuple<int, int, bool, int, int, float> cases[] = {
      {7, 7, false, 21, 28, 600}, {7, 7, true, 15, 34, 780}, {9, 8, false, 20, 29, 660}};
  for (const auto& [width, depth, upstairs, x, y, height] : cases) {
    const Layouts::Framing framing = Layouts::framingOf({width, depth}, upstairs);
    EXPECT_EQ(std::tuple(framing.cellX, framing.cellY, framing.scale), std::tuple(x, y, 800 / height));
  }
}

TEST(LayoutPictures, ShowTheWholeRoomCentred) {
  constexpr float cell = 60, shown = Layouts::viewHeight * Layouts::pictureWidth / Layouts::pictureHeight;
  for (const auto& [width, depth] : {std::pair(17, 17), std::pair(16, 17), std::pair(8, 7), std::pair(12, 12)}) {
    const RoomPlan plan{width, depth};
    const CellArea room = plan.room(StorageFurniture::USE_IN_CAFE);
    const Layouts::Framing framing = Layouts::framingOf(plan, false);
    const float middle = float(framing.cellX + framing.cellY) * cell + framing.shift.x;
    const float left = middle - float(room.left + room.front - 1) * cell;
    const float right = float(room.right + room.back + 1) * cell - middle;
    EXPECT_EQ(left, right) << width;
    EXPECT_LT(left * framing.scale, shown / 2) << width;
  }
}

}  // namespace
}  // namespace game::server
