// Progress in scripts, the girls' stories, and questions of girls and guests.
#include "defs/rows/stories.h"

#include "defs/numbers/pellix_static.h"
#include "defs/rows/global.h"
#include "model/beans/records.h"
#include "model/player/blocks/staff.h"
#include "model/player/blocks/various.h"
#include "protocol/restaurant.h"
#include "protocol/staff_care.h"
#include "protocol/storage.h"
#include "protocol/tasks.h"
#include "server/answers.h"

namespace game::server {

// ---- presents of lessons. A lesson's script names its present, but only these exist, and each is given once

struct Present {
  // Kept in encoded form: giveLessonsPresent compares it as text with what the game asks for, and
  // RewardBean::decodeList turns it into rewards.
  const char* items;
  int level;
};

// Returns nothing for a lesson without a present. giveLessonsPresent refuses such a lesson, while
// keepScriptStep just goes on without rewards.
static std::optional<Present> presentOf(const std::string& lesson) {
  const std::map<std::string, Present> presents = {
      {"edu_Recipe", {"75_54_1", PellixStatic::LOCK_LV_XIAOFASHI}},
      {"edu_fight", {"63_102_10", GlobalDef::getValue("FIGHT_UNLOCK_LV_VALUE")}},
      {"edu_wishtree", {"75_124_5", PellixStatic::LOCK_LV_WISHTREE}}};
  const auto present = presents.find(lesson);
  return present == presents.end() ? std::nullopt : std::optional(present->second);
}

// Below the level, && stops before firstTime, so asking too early doesn't touch the mark for this
// lesson and player. Both ways to a present, by request and by finishing the script, come through
// here with the same key.
static bool isDue(const Account& account, const std::string& lesson, const Present& present) {
  return account.data->getRestaurantLevel() >= present.level && firstTime({"present of " + lesson, account.id});
}

static void giveLessonsPresent(Account& account, X11401Request& request, X11401Response& reply) {
  const auto present = presentOf(request.desc);
  // The items in the request must match the table's text exactly. That is why the request's own
  // string can be decoded for the grant below.
  need(present && request.items == present->items);
  need(isDue(account, request.desc, *present), X11401Response::ERROR_GET);
  reply.rewards = grant(account, RewardBean::decodeList(request.items)).rewards;
}

// ---- steps of scripts, as the game reports them

static constexpr int kFinished = 100;

static void keepScriptStep(Account& account, ExecuteScriptRequest& request, ExecuteScriptResponse& reply) {
  constexpr int mostScripts = 200;
  constexpr size_t longestName = 40;
  // Script names come from the game and aren't looked up in any table, so their length and the
  // number of records are limited to bound what one account can store.
  need(!request.scriptName.empty() && request.scriptName.size() <= longestName, Response::FAILED);
  need(request.step >= 0 && request.step <= kFinished, Response::FAILED);
  auto& records = account.data->finishedTutor;
  auto record = firstRow(records, [&](auto& one) { return one.tutor_name == request.scriptName; });
  if (!record) {
    need(records.size() < mostScripts, Response::ERROR_OUT_OF_LIMIT);
    record = make<PomTutorBean>();
    records.add(record);
    record->tutor_name = request.scriptName;
  }
  // A finished script stays finished: after step 100, a report of step 40 is refused, but 100 is
  // accepted again. Such a repeat reaches the present below once more, so a player whose level was
  // too low the first time can still get it later.
  need(record->step != kFinished || request.step == kFinished, Response::FAILED);
  record->step = request.step;

  // A player who has skipped a lesson still needs its present: nobody can enter the ruins without amulets.
  const auto present = request.step == kFinished ? presentOf(request.scriptName) : std::nullopt;
  // A present that isn't due is no error here, unlike in giveLessonsPresent: the step is kept and
  // the reply has no rewards.
  if (present && isDue(account, request.scriptName, *present))
    reply.rewards = grant(account, RewardBean::decodeList(present->items)).rewards;
}

// ---- a girl's story

static void seeStaffStory(Account& account, X10319Request& request, X10319Response& reply) {
  // A story with this unlock type needs no entry in staffStoryUnlockList.
  constexpr int fromTheStart = -1;
  const int id = request.staffStoryId;
  const StaffStoryBean& story = needRow(StaffStoryDef::datas, id);
  GameDataStaffBlock& known = *account.data->staffBlock;
  need(account.data->getStaffById(story.StaffId), Response::FAILED);
  need(story.UnlockType == fromTheStart || known.staffStoryUnlockList.contains(id), Response::FAILED);
  // Opening a story puts it in the history even when it isn't read to the end. The test keeps a
  // second reading from adding the id twice.
  if (!known.staffStoryHistoryList.contains(id)) known.staffStoryHistoryList.add(id);
  if (!request.readover) return;
  // The reward is given once per story, so reading it to the end again is refused, though opening
  // it again is not.
  need(!known.staffStoryRewardedList.contains(id), Response::FAILED);
  known.staffStoryRewardedList.add(id);
  reply.rewards = grant(account, countedRewards(story.Rewards)).rewards;
}

// ---- questions. Each can be answered once, and only some right answers a day are rewarded

template <class Row, class Reply>
static void judgeAnswer(Account& account, const Row& question, int answer, Reply& reply, List<int>& answered,
                        PomDailyTimes& rightToday, const char* limit) {
  // Answers count from 1: with three options, 1 to 3 pass, while 0 and 4 are refused.
  need(answer >= 1 && answer <= question.StaffOptions.size());
  need(!answered.contains(question.Id), Reply::ERROR_100);
  // The question is noted before the answer is judged, so a wrong answer uses it up too and can't
  // be corrected by a second try.
  answered.add(question.Id);
  if (answer != question.Questionkey) return;
  // Wrong answers have returned by now, so they don't count towards the day's limit.
  useUp(rightToday, GlobalDef::getValue(limit), Reply::ERROR_101);
  reply.rewards = grant(account, countedRewards(question.Reward)).rewards;
}

static void answerGirl(Account& account, X11507Request& request, X11507Response& reply) {
  const Staff_QuestionBean& question = needRow(Staff_QuestionDef::datas, request.resId);
  // A girl's question needs the girl herself among the player's staff. Guests have no such
  // condition in answerGuest.
  need(account.data->getStaffById(question.StaffID), X11507Response::ERROR_101);
  GameDataBlock& block = *account.data->baseBlock;
  judgeAnswer(account, question, request.answerIndex, reply, block.overStaffQuestionIdList, *block.staffQuestionTimes,
              "ASK_STAFF_RIGHTNUMBERLIMIT_VALUE");
}

static void answerGuest(Account& account, X11508Request& request, X11508Response& reply) {
  GameDataBlock& block = *account.data->baseBlock;
  judgeAnswer(account, needRow(Customer_QuestionDef::datas, request.resId), request.answerIndex, reply,
              block.overCustomerQuestionIdList, *block.customerQuestionTimes, "ASK_CUSTOMER_RIGHTNUMBERLIMIT_VALUE");
}

// The handlers are static and are reached through this list, so a new one has no effect until it
// is named here.
static const Answers stories = {serve(keepScriptStep), serve(giveLessonsPresent), serve(seeStaffStory),
                                serve(answerGirl), serve(answerGuest)};

}  // namespace game::server
