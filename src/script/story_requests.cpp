#include "script/story_requests.h"

#include <map>

#include "api/feedback.h"
#include "api/pop_ups.h"
#include "common/logger.h"
#include "defs/rows/stories.h"
#include "model/beans/records.h"
#include "model/girls/staff_bean.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/various.h"
#include "protocol/restaurant.h"
#include "protocol/staff_care.h"
#include "protocol/storage.h"
#include "protocol/tasks.h"
#include "requests/net_sender.h"

namespace game::NetSender {

// ---- steps

using RewardsCallback = std::function<void(const List<Ref<RewardBean>>&)>;

static void keepStep(const std::string& scriptName, int step) {
  Ref<PomTutorBean> record = user->isScriptFinished(scriptName);
  if (!record) {
    record = make<PomTutorBean>();
    user->gameData->finishedTutor.add(record);
    record->tutor_name = scriptName;
  }
  record->step = step;
  Logger::Log("教程状态已更新为" + scriptName + "  " + std::to_string(step));
}

// Reports a step, several times if necessary: after the next login the player would have to repeat a step that the
// server doesn't know.
static void reportStep(const std::string& scriptName, int step, RewardsCallback callObj, int triesLeft) {
  // The newest step of each script, so that a late reply can't set a script back.
  static std::map<std::string, int> newest;
  newest[scriptName] = step;
  const auto request = make<ExecuteScriptRequest>();
  request->scriptName = scriptName;
  request->step = step;
  ask(request, [=](ExecuteScriptResponse& reply) {
    const bool isNewest = newest[scriptName] == step;
    if (isNewest) keepStep(scriptName, step);
    if (reply.code != Response::SUCCESS && isNewest && triesLeft > 0)
      return reportStep(scriptName, step, callObj, triesLeft - 1);
    if (callObj) callObj(reply.rewards);
  });
}

void sendExecuteScript(const std::string& scriptName, int code, RewardsCallback callObj) {
  constexpr int furtherTries = 2;
  reportStep(scriptName, code, std::move(callObj), furtherTries);
}

void sendGetTeachItems(const std::string& desc, const std::string& items, callbackInt callInt) {
  const auto request = make<X11401Request>();
  request->desc = desc;
  request->items = items;
  ask(request, [=](X11401Response& reply) {
    // The player already got these items when the lesson began for the first time, and has left the game since.
    const bool hasIt = reply.code == X11401Response::ERROR_GET;
    if (reply.code != Response::SUCCESS && !hasIt) {
      callBack(callInt, Callback::FAILED);
      return explain(reply);
    }
    addReward(reply.rewards);
    callBack(callInt, hasIt ? reply.code : Callback::SUCCESS);
  });
}

// ---- a girl's story

void sendStaffStoryState(callbackInt callInt, const Ref<StaffStoryLockBean>& story, bool readToEnd) {
  const int id = story->def->ID;
  const auto request = make<X10319Request>();
  request->staffStoryId = id;
  request->readover = readToEnd;
  ask(request, [=](X10319Response& reply) {
    if (reply.code != Response::SUCCESS) {
      callBack(callInt, Callback::FAILED);
      if (reply.code != Response::FAILED) explain(reply);
      return;
    }
    GameDataStaffBlock& known = *user->gameData->staffBlock;
    known.staffStoryHistoryList.add(id);
    story->lookoverflag = true;
    if (readToEnd) {
      known.staffStoryRewardedList.add(id);
      story->lingleflag = true;
      addReward(reply.rewards);
      Staff_CGDef::setnew(id);
    }
    callBack(callInt, Callback::SUCCESS);
    if (readToEnd) UIHelp::showReward(reply.rewards, "");
  });
}

// ---- questions

template <class AnswerRequest, class Reply>
static void sendAnswer(int questionId, int answerId, callbackInt callInt, bool isRight,
                       List<int> GameDataBlock::* answeredQuestions, Ref<PomDailyTimes> GameDataBlock::* rightToday) {
  const auto request = make<AnswerRequest>();
  request->resId = questionId;
  request->answerIndex = answerId;
  ask(request, upToTenSeconds, [=](Reply& reply) {
    reply.wasExplained = reply.code == Reply::ERROR_101;  // no failure: there are no more rewards today
    if (!accepted(reply, {{Reply::ERROR_100, "答过此题"}})) return;
    addReward(reply.rewards);
    if (!reply.rewards.empty()) UIHelp::showReward(reply.rewards, "");
    GameDataBlock& block = *user->gameData->baseBlock;
    (block.*answeredQuestions).add(questionId);
    if (isRight) (block.*rightToday)->addOneTime();
    callBack(callInt, Callback::SUCCESS);
  });
}

void sendStaffQuestion(int questionId, int answerId, callbackInt callInt, bool isRight) {
  sendAnswer<X11507Request, X11507Response>(questionId, answerId, callInt, isRight,
                                            &GameDataBlock::overStaffQuestionIdList,
                                            &GameDataBlock::staffQuestionTimes);
}

void sendCustomQuestion(int questionId, int answerId, callbackInt callInt, bool isRight) {
  sendAnswer<X11508Request, X11508Response>(questionId, answerId, callInt, isRight,
                                            &GameDataBlock::overCustomerQuestionIdList,
                                            &GameDataBlock::customerQuestionTimes);
}

}  // namespace game::NetSender
