#include "defs/rows/stories.h"

#include "defs/rows/global.h"
#include "model/beans/people/user.h"
#include "model/beans/records.h"
#include "model/player/blocks/staff.h"
#include "protocol/restaurant.h"
#include "protocol/staff_care.h"
#include "protocol/tasks.h"
#include "script/script_manager.h"
#include "tests/unit/replaced_functions.h"
#include "tests/unit/with_server.h"
#include "text/ctu_tools.h"

namespace game::server {

static std::string steppedBody(const std::string& source) {
  const std::string text = ScriptManager::addyiald(source);
  return text.substr(0, text.find("\n\r\n\tfunction continue"));
}

TEST(StepRewrite, InsertsAYieldAfterCallsThatTakeTime) {
  const std::string say = "mission:showDialog()", stop = "\ncoroutine.yield()",
                    last = "\nmission:stopauto()\n" + say + stop;
  const std::pair<std::string, std::string> cases[] = {
      {"x=1\n" + say + "\nmission:sleep(5)", "\nx=1" + last + "\nmission:sleep(5)" + stop},
      {say + "\n" + say, "\n" + say + stop + last},
      {"  mission:setstep(s,1)\r\n\tmission:executeScript(s)\n" + say,
       "\n  mission:setstep(s,1)\r\n\tmission:executeScript(s)" + stop + last},
      {"mission:removeCG2()\n\n" + say + "\n--" + say, "\nmission:removeCG2()\n" + last + "\n--" + say},
      {"local n = mission:getstep(s)\n" + say, "\nlocal n = mission:getstep(s)" + last},
  };
  for (const auto& [source, expected] : cases) EXPECT_EQ(steppedBody(source), expected);
  EXPECT_THROW(ScriptManager::addyiald("--" + say), Failure);
}

TEST(StepRewrite, DoesntTranslateTheNamesOfAreas) {
  ReplacedFunctions functions;
  functions.replace(CTUTools::jiantofan, [](std::string text) { return "<" + text + ">"; });
  const std::string body = steppedBody("a(s,m:getArea('x'),'tip')\nb=m:getArea('y')\n--getArea,\nmission:showDialog()");
  EXPECT_TRUE(body.starts_with("\na(s,m:getArea('x')<,'tip')>\nb=m:getArea('y')\n<--getArea,>\n")) << body;
}

class StoryAnswers : public WithServer {
 protected:
  void SetUp() override {
    WithServer::SetUp();
    playerId = prepared("new");
  }
  int64_t coins() { return server->dataOf(playerId)->userData->coinsPro; }
  int answerGuest(int id, bool rightly) {
    const auto request = make<X11508Request>();
    const int right = Customer_QuestionDef::datas[id]->Questionkey;
    request->resId = id;
    request->answerIndex = rightly ? right : right % 4 + 1;
    return ask<Response>(playerId, request)->code;
  }
  int playerId = 0;
};

TEST_F(StoryAnswers, AFinishedScriptStaysFinished) {
  const struct {
    std::string name;
    int step;
    bool taken;
  } reports[] = {{"edu_a", 0, true},   {"edu_a", 101, false}, {"edu_a", -1, false}, {"edu_a", 100, true},
                 {"edu_a", 10, false}, {"edu_a", 100, true},  {"", 1, false},       {std::string(99, 'x'), 1, false}};
  const int before = server->dataOf(playerId)->finishedTutor.size();
  for (const auto& [name, step, taken] : reports) {
    const auto request = make<ExecuteScriptRequest>();
    request->scriptName = name;
    request->step = step;
    EXPECT_EQ(ask<Response>(playerId, request)->code == Response::SUCCESS, taken) << name << step;
  }
  EXPECT_EQ(server->dataOf(playerId)->finishedTutor.size(), before + 1);
  EXPECT_EQ(server->dataOf(playerId)->finishedTutor.last()->step, 100);
}

TEST_F(StoryAnswers, ALessonGivesItsPresentOnceEvenIfItIsSkipped) {
  const auto finish = [&](int player) {
    const auto request = make<ExecuteScriptRequest>();
    request->scriptName = "edu_fight";
    request->step = 100;
    return ask<ExecuteScriptResponse>(player, request)->rewards.size();
  };
  EXPECT_EQ(finish(playerId), 0) << "at this level the fights aren't unlocked yet";
  const int grown = prepared("settled");
  EXPECT_EQ(finish(grown), 1);
  EXPECT_EQ(finish(grown), 0);
}

TEST_F(StoryAnswers, AGirlsStoryPaysOnceAndOnlyWhenItIsOpen) {
  const auto read = [&](int id) {
    const auto request = make<X10319Request>();
    request->staffStoryId = id;
    request->readover = true;
    return ask<Response>(playerId, request)->code == Response::SUCCESS;
  };
  const int ofAStranger = firstRow(StaffStoryDef::datas, [](auto& row) { return row.StaffId == 12; })->ID;
  const int64_t before = coins();
  EXPECT_TRUE(read(0));
  for (const int id : {0, 1, ofAStranger, -1, 999}) EXPECT_FALSE(read(id)) << id;
  EXPECT_EQ(coins(), before + 300);
  server->change(playerId, [](Account& account) { account.data->staffBlock->staffStoryUnlockList.add(1); });
  EXPECT_TRUE(read(1));
}

TEST_F(StoryAnswers, RightAnswersArePaidUpToTheDaysLimit) {
  const int limit = GlobalDef::getValue("ASK_CUSTOMER_RIGHTNUMBERLIMIT_VALUE");
  const int64_t before = coins();
  EXPECT_EQ(answerGuest(0, false), Response::SUCCESS);
  EXPECT_EQ(answerGuest(0, true), X11508Response::ERROR_100);
  for (int id = 1; id <= limit; ++id) EXPECT_EQ(answerGuest(id, true), Response::SUCCESS);
  EXPECT_EQ(answerGuest(limit + 1, true), X11508Response::ERROR_101);
  EXPECT_EQ(coins(), before + 100 * limit);
  setTime(kStart + kDay);
  EXPECT_EQ(answerGuest(limit + 1, true), Response::SUCCESS);
}

TEST_F(StoryAnswers, AGuestRepeatsQuestionsTheNextDayOnceAllWereAnswered) {
  const auto questionsOf = [](int guest) {
    return rowsWith(Customer_QuestionDef::datas, [=](auto& question) { return question.CustomerID == guest; });
  };
  const int ofFirstGuest = questionsOf(0).first()->Id, ofSecondGuest = questionsOf(1).first()->Id;
  for (const auto& question : questionsOf(0)) answerGuest(question->Id, false);
  answerGuest(ofSecondGuest, false);
  EXPECT_EQ(answerGuest(ofFirstGuest, false), X11508Response::ERROR_100);
  setTime(kStart + kDay);
  EXPECT_EQ(answerGuest(ofFirstGuest, false), Response::SUCCESS);
  EXPECT_EQ(answerGuest(ofSecondGuest, false), X11508Response::ERROR_100) << "this guest has other questions left";
}

}  // namespace game::server
