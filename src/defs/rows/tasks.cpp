#include "defs/rows/tasks.h"

#include "defs/numbers/item_types.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

void Task_ThreadBean::onRead() { rewardList = rewardPieces(Rewards); }
void Task_DailyBean::onRead() { rewardList = rewardPieces(Rewards); }
void Task_StaffsBean::onRead() { rewardList = rewardPieces(Rewards); }
void Task_Daily_VitalityBean::onRead() { rewardList = rewardPieces(Rewards); }

std::string Task_ThreadDef::getMainInStory(int threadId) {
  const auto story = firstRow(Task_StoryDef::datas, [=](auto& row) { return row.ThreadID == threadId; });
  const auto chapter = story ? Task_Story_Chapter::getStoryInChapter(story->ID) : nullptr;
  return chapter ? chapter->Name : "";
}

std::string Task_DailyDef::getTask_DailyBeanDaily(int templateId) {
  const auto task = rowById(datas, templateId);
  return task ? task->script : "";
}

void Task_Daily_VitalityDef::onLoaded() {
  constexpr int pointsOfTheDay = 188, pointsOfTheWeek = 293;
  refill(dailyDatas, datas, [](auto& row) { return row.MonitorType == pointsOfTheDay; });
  refill(weekDatas, datas, [](auto& row) { return row.MonitorType == pointsOfTheWeek; });
}

void Task_Story_ChapterBean::onRead() {
  for (int id : wholeNumbers(StoryID))
    if (id >= 0) ids.add(id);
}
Ref<Task_Story_ChapterBean> Task_Story_Chapter::getStoryInChapter(int storyId) {
  return firstRow(datas, [=](auto& chapter) { return chapter.ids.contains(storyId); });
}

std::string Task_ScriptPic::getpicbyscriptname(const std::string& name) {
  const auto row = firstRow(datas, [&](auto& row) { return row.GuideScript.starts_with(name); });
  return row ? row->ScriptPIC : "";
}

void AchievementGroupBean::onRead() {
  rewardBean = Array<Ref<RewardBean>>(Reward.size());
  for (int crown = 0; crown < Reward.size(); ++crown) rewardBean[crown] = RewardBean::decode(Reward[crown]);
}

std::string Contract_MainBean::getDayStr() const {
  const auto day = [](const std::string& time) {
    return time.substr(0, 4) + "." + time.substr(4, 2) + "." + time.substr(6, 2);
  };
  return day(StartTime) + "~" + day(EndTime);
}

void ExploreBean::onRead() {
  reward_Sp = RewardBean::decode(Reward1);
  reward_Normal = RewardBean::decodeList(Reward);
  for (auto& text : {Reward2, Reward3, Reward4}) {
    const auto chance = RewardBean::decodeList(text);
    if (!chance.empty()) reward_Procent.add(chance[0]);
  }
  reward_Procent.addAll(RewardBean::decodeList(Reward5));
}

Ref<RewardBean> Explore::parseRewardBean(const std::string& content) {
  Ref<RewardBean> parsed;
  logIfFails(content, [&] {
    const auto parts = split(content, "_");
    if (parts.size() < 3) fail("it needs a type, an id and a chance");
    auto reward = make<RewardBean>();
    reward->type = parseInt(parts[0]);
    reward->id = parseInt(parts[1]);
    reward->baseProb = parseFloat(parts[2]);
    if (reward->type == Statics::TYPE_COINS || reward->type == Statics::TYPE_RESTAURANT_EXP)
      reward->finalSum = toInt(reward->baseProb);
    parsed = reward;
  });
  return parsed;
}

void OrderRideBean::onRead() {
  const auto kinds = split(effectKinds, "|"), values = split(effectValues, "|");
  for (size_t i = 0; i < kinds.size(); ++i) {
    float* effect = nullptr;
    if (kinds[i] == "1") effect = &GoldEffect;
    if (kinds[i] == "2") effect = &EXPEffect;
    if (effect) logIfFails(effectValues, [&] { *effect = float(parseFloat(values.at(i))); });
  }
}

void HelpBean::onRead() {
  for (auto& paragraph : paragraphs)
    if (paragraph != "null" && paragraph != "-1") Desc.add(paragraph);
}

}  // namespace game
