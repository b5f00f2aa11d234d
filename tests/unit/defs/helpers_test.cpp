#include <gtest/gtest.h>

#include <cfloat>
#include <climits>
#include <regex>
#include <set>

#include "api/store.h"
#include "common/logger.h"
#include "common/loom.h"
#include "defs/date.h"
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/server_tool.h"
#include "device/jni_handler.h"
#include "engine/host/settings.h"
#include "engine/scene/scene.h"
#include "engine/values/texts.h"
#include "tests/unit/device_zone.h"
#include "tests/unit/log_lines.h"
#include "text/ct_tools.h"
#include "text/ctu_tools.h"

namespace game {
namespace {

using Words = std::vector<std::string>;

TEST(Helpers, FormatDurations) {
  const struct {
    int mm;
    const char *ours, *servers;
  } cases[] = {
      {-1, "0:00:00 00:00 00:00 00:00 0h00m00s 0h00m 00分钟 0m00s", "0:00:00 00:00 0h00m00s 0h00m 0m00s"},
      {9'000, "0:00:09 0:00 00:09 00分09秒 09s 00m 00分钟 09s", "0:00:09 0:00 09s 00m 09s"},
      {309'999, "0:05:09 0:05 05:09 05分09秒 05m09s 05m 05分钟 5m09s", "0:05:09 0:05 05m09s 05m 05m09s"},
      {3'609'000, "1:00:09 1:00 00:09 00分09秒 1h00m09s 1h00m 1小时00分钟 09s", "1:00:09 1:00 1h00m09s 1h00m 09s"},
      {90'000'000, "25:00:00 25:00 00:00 00分00秒 1h00m00s 1h00m 1天 00s", "1:00:00 1:00 1h00m00s 1h00m 00s"},
  };
  for (const auto& [mm, ours, servers] : cases) {
    EXPECT_EQ(split(ours, " "),
              (Words{Tool::mmToTimeHHMMSS(mm, false), Tool::mmToTimeHHMM(mm), Tool::mmToTimeMMSS(mm),
                     Tool::mmToTimeMMSSCHN(mm), Tool::mmToTimeHHMMSS_HMS(mm), Tool::mmToTimeHHMM_HM(mm),
                     Tool::mmToTimeHHMM_DHM(mm), Tool::mmToTimeMMSS_MS(mm)}));
    EXPECT_EQ(split(servers, " "),
              (Words{ServerTool::mmToTimeHHMMSS(mm), ServerTool::mmToTimeHHMM(mm), ServerTool::mmToTimeHHMMSS_HMS(mm),
                     ServerTool::mmToTimeHHMM_HM(mm), ServerTool::mmToTimeMMSS_MS(mm)}));
  }
  EXPECT_EQ(Tool::mmToTimeHHMM_DHM(86'399'999), "23小时59分钟");
  EXPECT_EQ(Tool::mmToDay(-86'400'001), 0);
  EXPECT_EQ(ServerTool::mmToDay(-86'400'001), -1);
}

TEST(Helpers, DrawRandomNumbersWithinTheirBounds) {
  const auto drawn = [](auto draw) {
    std::set<int> all;
    for (int i = 0; i < 200; ++i) all.insert(draw());
    return all;
  };
  EXPECT_EQ(drawn([] { return Tool::getRandomInt(3, 5); }), (std::set{3, 4}));
  EXPECT_EQ(drawn([] { return ServerTool::getRandomIn(3, 5); }), (std::set{3, 4, 5}));
  EXPECT_EQ(drawn([] { return ServerTool::getRandom(-2); }), (std::set{0, 1}));
  EXPECT_EQ(Tool::getRandom(0), 0);
  EXPECT_THROW(Tool::getRandom(-1), Failure);
  EXPECT_THROW(ServerTool::getProb(0), Failure);
  const std::string id = UUID::randomUUID().tostring();
  EXPECT_TRUE(std::regex_match(id, std::regex("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}")));
}

TEST(Helpers, ComputeAnglesDistancesAndIntersections) {
  using namespace Tool;
  EXPECT_EQ((std::vector{bitMoveRight(-1, 1), bitMoveRight(-1, 32), bitMoveRight(8, 33)}),
            (std::vector{INT_MAX, 0, 4}));
  EXPECT_EQ((std::vector{getMaxId(2, 2, 1), getMaxId(1, 2, 3), getMinId(1, 0, 0)}), (std::vector{0, 2, 1}));
  EXPECT_EQ(scaleNum(0, 1.005f), 1.01f);
  EXPECT_FLOAT_EQ(getAngle(0, 0, 0, -1), 270);
  EXPECT_EQ(getAngleI(0, 0, -1, 0), 180);
  EXPECT_TRUE(intersects(0, 0, 10, 10, 10, 10, 4, 4));
  EXPECT_FALSE(intersects(0, 0, 10, 10, 11, 10, 4, 4));
  EXPECT_TRUE(inside(10, 10, 0, 0, 10, 10));
  EXPECT_FALSE(inside(10, 10, Rect{0, 0, 10, 10}));
  EXPECT_FALSE(contains(0, 0, 10, 10, 5, 5, INT_MAX, 1));
  EXPECT_EQ(pointToLine(0, 0, 10, 0, 4, 3), 3);
  EXPECT_EQ(pointToLineSq(0, 0, 10, 0, 11, 3), DBL_MAX);
  EXPECT_EQ(getIntersectPoint(0, 0, 4, 4, 0, 6, 6, 0).raw(), (std::vector<float>{3, 3}));
  // A parabola that is 100 off at half the way and back at the end.
  EXPECT_EQ(parseCurve(0, 5, 20, 100).raw(), (std::vector<float>{1, -20, 5}));
  EXPECT_TRUE(inTriangle({5, 5}, {0, 0}, {10, 0}, {0, 10}));
  EXPECT_FALSE(inTriangle({6, 5}, {0, 0}, {10, 0}, {0, 10}));

  const Array<Vec3> square = {{0, 0}, {10, 0}, {10, 10}, {0, 10}};
  for (const Vec3 in : {Vec3{5, 5}, Vec3{10, 10}, Vec3{0, 3}, Vec3{9.9f, 0.1f}})
    EXPECT_TRUE(CTTools::isinside(in, square));
  for (const Vec3 out : {Vec3{10.5f, 5}, Vec3{0, 12}}) EXPECT_FALSE(CTTools::isinside(out, square));
}

TEST(Helpers, MeasureTextsAndConvertScriptsAndNumberBases) {
  using namespace CTTools;
  EXPECT_EQ(getCharUnicodeLength("abé店🍰"), 9);
  EXPECT_EQ(getCharUnicodeLength14("绒铃纪事的甜品店"), 7);
  EXPECT_EQ(getCharUnicodeLength14("abcdefghijklm店n"), 13);
  EXPECT_EQ(GetPYString("啊，绒铃No.1座"), "a*rlNo.1z");
  ASSERT_EQ(length16(JT), length16(FT));
  EXPECT_EQ(J2F("绒铃纪事 1"), "絨鈴紀事 1");
  EXPECT_EQ(F2J("絨鈴紀事的頭髮"), "绒铃纪事的头发");
  EXPECT_TRUE(CTUTools::ContainChinese("a一"));
  EXPECT_FALSE(CTUTools::ContainChinese("ａ，1"));
  for (const auto* pairs : {&CTUTools::taiwanci, &CTUTools::taiwanci2, &CTUTools::taifancireturn})
    EXPECT_EQ(pairs->size() % 2, 0);

  EXPECT_EQ(AnyConvert::x2h(" fF ", 16), 255);
  EXPECT_EQ(AnyConvert::X2X("1010", 2, 10), "10");
  EXPECT_EQ(AnyConvert::h2x(-255, 16), "FF");
  EXPECT_EQ(AnyConvert::x2h(AnyConvert::h2x(INT64_MAX, 35), 35), INT64_MAX);
  for (const char* wrong : {"g", "8000000000000000"}) EXPECT_THROW(AnyConvert::x2h(wrong, 16), Failure) << wrong;
  EXPECT_THROW(AnyConvert::X2X("1", 2, 37), Failure);
}

TEST(Helpers, RecogniseTheStoreByTheUserSource) {
  const struct {
    const char *source, *loginType;
    bool brokered, ownExit;
  } cases[] = {{"0", "AS", false, false},     {"111548", "TP", false, false},  {"33", "VV", true, true},
               {"368", "VV", true, true},     {"255", "UC", false, true},      {"160160", "HW", false, false},
               {"101010", "EY", true, false}, {"9000001", "KK", false, false}, {"7", "AS", false, false}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.source);
    overrideSetting("user_source", one.source);
    JniHandler::userSource = JniHandler::NOT_ASKED;
    EXPECT_EQ(PellixStatic::AnySDK_Channel(), one.loginType);
    EXPECT_EQ(PellixStatic::isAnySdk(), one.brokered);
    EXPECT_EQ(PellixStatic::hasOwnExitDialog(), one.ownExit);
  }
  overrideSetting("user_source", "0");
  JniHandler::userSource = JniHandler::NOT_ASKED;
  EXPECT_EQ(Statics::MTYPE_362, 362);
}

TEST(Helpers, KeepTheLastThreeLoggedLinesOfAKind) {
  const auto recorder = make<LoggerRecord>();
  recorder->HandleLog("b", "t", Log::exception);
  for (const char* line : {"1", "2", "3", "4"}) recorder->HandleLog(line, "", Log::normal);
  for (const Log::Kind dropped : {Log::warning, Log::assertion}) recorder->HandleLog("x", "", dropped);
  EXPECT_EQ(recorder->getText(), "->2\n->3\n->4\nt->b\n");
}

// ---- dates

constexpr int64_t kThirdOfMay = 1'556'841'600'000;  // 2019, 00:00 UTC

TEST(Dates, InUtc8DontDependOnTheDevicesTimeZone) {
  const std::pair<const char*, int> devices[] = {{"UTC0", 0}, {"AAA-8", 480}, {"AAA-5:30", 330}, {"AAA3:30", -210}};
  for (const auto& [rule, minutes] : devices) {
    SCOPED_TRACE(rule);
    const DeviceZone zone(rule);
    EXPECT_EQ(Date::parseDate("201905030800", true), kThirdOfMay);
    EXPECT_EQ(Date::parseDate("201905030000", false), kThirdOfMay - minutes * 60'000);
    EXPECT_EQ(Date(kThirdOfMay + 309'000, true).toString(), " 2019年5月3日 08:05:09");
    EXPECT_EQ(Date(kThirdOfMay, false).getTimeZoneOffset(), minutes * 60);
    EXPECT_EQ(Date::getTotalMilliseconds(Date(kThirdOfMay + 7, false)), kThirdOfMay + 7);
  }
}

TEST(Dates, MayLackTheirMinutesAndAreOtherwiseRefused) {
  LogLines log;
  EXPECT_EQ(Date::parseDate("2019050308", true), kThirdOfMay);
  EXPECT_EQ(log.take().size(), 1u);
  for (const char* wrong : {"", "-1", "201905", "201902290000", "201905032400", "2019May30800"})
    EXPECT_THROW(Date::parseDate(wrong, true), Failure) << wrong;
}

TEST(Dates, CarryOverflowAndStayWithinShortMonths) {
  Date date(Date::parseDate("202001312359", true), true);
  const Date first = date;
  date.setMonth(2);
  EXPECT_EQ(date.toYMD(), "2020-2-29");
  date.setYear(2021);
  EXPECT_EQ(date.toYMD(), "2021-2-28");
  date.setMonth(12);
  date.setDate(31);
  date.setMinutes(61);
  EXPECT_EQ(date.toString2(), "2022/1/1 00:01:00");
  EXPECT_TRUE(first.before(date));
  EXPECT_TRUE(date.after(first));
  EXPECT_FALSE(date.before(date));
}

// ---- calls for later

// Notes which call ran in which frame, counted from 1.
struct CallsForLater : testing::Test {
  void SetUp() override {
    Clock::runWithFrames(0);
    bool isEmpty = false;  // earlier tests may have left calls
    PellixRunnable::postRunnable([&] { isEmpty = true; });
    runUntil([&] { return isEmpty; });
    runFrames(PellixRunnable::runDelay);
    frame = 0;
  }
  PostEvent note(const std::string& name) {
    return [this, name] { ran += name + std::to_string(frame) + " "; };
  }
  void runFrames(int count) {
    for (const int last = frame + count; frame < last;) {
      ++frame;
      Loop::frame();
    }
  }
  template <class Condition>
  void runUntil(Condition met) {
    for (const double end = Clock::sinceStart() + 10; !met() && Clock::sinceStart() < end;) runFrames(1);
  }
  int frame = 0;
  std::string ran;
};

TEST_F(CallsForLater, EachQueueRunsItsCallsInTheRightFrames) {
  for (const PostEvent& even : {note("a"), PostEvent(), note("b"), note("c")}) PellixRunnable::postRunnable(even);
  PellixRunnable::postRunnableIm([] { fail("a failing call must not stop the others"); });
  for (const char* name : {"i", "j"}) PellixRunnable::postRunnableIm(note(name));
  for (const char* name : {"x", "y"}) PellixRunnable::postRunnableDelay(note(name), 100);
  Loom::QueueOnMainThread(note("late"), 0.5f);
  Loom::RunAsync([&] { Loom::QueueOnMainThread(note("inner")); });
  runFrames(20);
  EXPECT_EQ(ran, "a1 inner2 i2 j3 y4 x4 b7 c12 late16 ");
}

}  // namespace
}  // namespace game
