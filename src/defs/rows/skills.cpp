/*
 * Turns the text columns of the skill tables into values when a row is read, and answers by level
 * what a skill does, what its next step costs and how its description reads. Skills of the first
 * kind keep parsed lists in which the position stands for the level. Skills for work search the
 * effect rows that each skill collected in its `onRead`, so the effect table has to be loaded
 * before theirs. Descriptions are templates in which marks such as [#1] give way to numbers.
 */
#include "defs/rows/skills.h"

#include "engine/core/log.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

static bool contains(const std::string& text, const std::string& mark) { return text.find(mark) != std::string::npos; }

// ---- skills of the first kind

Ref<Staff_SkillProperty> Staff_SkillProperty::parseProperty(const List<int>& post, const std::string& content) {
  auto property = make<Staff_SkillProperty>();
  property->skill_Post = post;
  logIfFails(content, [&] {
    const auto range = split(content, "_");
    property->value1 = float(parseFloat(range[0]));
    // Without a second number `value2` keeps its -1, by which getSkillValueDesc tells a single
    // value from a range.
    if (range.size() > 1) property->value2 = float(parseFloat(range[1]));
  });
  return property;
}

void Staff_SkillBean::onRead() {
  const List<int> post = wholeNumbers(Post);
  for (auto& level : Skill_Lv) {
    SkillProperties properties;
    // One level can hold several properties: "10_20|5" becomes a range from 10 to 20 and the
    // single value 5, which the description calls [#1] and [#2].
    for (auto& piece : split(level, "|")) properties.add(Staff_SkillProperty::parseProperty(post, piece));
    lvup_Property.add(properties);
  }

  const List<int> materials = wholeNumbers(LvUp_Article);
  for (auto& step : Lv_Number) {
    const List<int> counts = wholeNumbers(step);
    RewardList needed;
    // The two columns are matched by position, so a step needs a count for each material; a count
    // of 0 leaves that material out.
    for (int i = 0; i < materials.size(); ++i)
      if (counts[i] > 0) needed.add(make<RewardBean>(Article_Type, materials[i], counts[i]));
    lvup_NeedMat.add(needed);
  }
  resetMaterial = make<RewardBean>(Reborn_Type, Reborn_Article, Reborn_Number);
}

SkillProperties Staff_SkillBean::getLvProperty(int lv) const {
  if (lv >= 1 && lv <= lvup_Property.size()) return lvup_Property[lv - 1];
  Log::write(Log::error, Name + " has no level " + std::to_string(lv));
  return nullptr;
}

RewardList Staff_SkillBean::getLvUpgradeMaterial(int lv) const {
  // Steps count from 0, while getLvProperty counts levels from 1; hence the + 1 in the message.
  if (lv >= 0 && lv < lvup_NeedMat.size()) return lvup_NeedMat[lv];
  Log::write(Log::error, Name + " can't rise from level " + std::to_string(lv + 1));
  return nullptr;
}

std::string Staff_SkillBean::getSkillValueDesc(int level) const {
  std::string text = Desc;
  for (int i = 0; i < 3; ++i) {
    const std::string number = "[#" + std::to_string(i + 1);
    const std::string plain = number + "]", percent = number + "%]";
    // A skill may have fewer than three properties, so only those that the text mentions are
    // looked up.
    if (!contains(text, plain) && !contains(text, percent)) continue;
    const auto& property = *getLvProperty(level)[i];
    if (property.value1 == -1 || property.value2 == -1) {
      text = replaced(text, percent, general(property.value1 * 100) + "%");
      text = replaced(text, plain, general(property.value1));
    } else {
      text = replaced(text, plain, general(property.value1) + "~" + general(property.value2));
    }
  }
  return text;
}

// ---- skills for work

Rows<Skill_EffectBean> Skill_EffectDef::getListBySkillId(int id) {
  return rowsWith(datas, [=](auto& row) { return row.Skill == id; });
}

Ref<Skill_EffectBean> Skill_workBean::getLvEffectBean(int level) const {
  return firstRow(datas, [=](auto& row) { return row.level == level; });
}

float Skill_workBean::getSkillValueF(int level, int index) const {
  const auto effect = getLvEffectBean(level);
  switch (index) {
    case 0: return effect->Effect1;
    case 1: return effect->Effect2;
    case 2: return effect->Effect3;
    case minutesBetweenUses: return float(toInt(effect->ACD));
    default: return 0;
  }
}

RewardList Skill_workBean::getLvUpgradeMaterial(int level) const {
  const auto effect = getLvEffectBean(level);
  return effect ? costPieces(effect->LvUp_Article) : RewardList(nullptr);
}

// Takes minutes: 45 gives "45分钟", 90 gives "1小时30分钟" and 120 just "2小时".
static std::string duration(float value) {
  const int all = toInt(value);
  const int hours = all / 60;
  const int minutes = all % 60;
  if (hours == 0) return std::to_string(all) + "分钟";
  return std::to_string(hours) + "小时" + (minutes == 0 ? "" : std::to_string(minutes) + "分钟");
}

std::string Skill_workBean::getSkillValueDesc(int level, int staffLevel) const {
  const auto effect = getLvEffectBean(level);
  const float values[] = {effect->Effect1, effect->Effect2, effect->Effect3};
  std::string text = Desc;
  for (int i = 0; i < 3; ++i) {
    const std::string number = std::to_string(i + 1);
    text = replaced(text, "[#" + number + "%]", general(values[i] * 100) + "%");
    text = replaced(text, "[#" + number + "]", general(values[i]));
    text = replaced(text, "[##" + number + "]", duration(values[i]));
  }
  text = replaced(text, "[#ACD]", duration(effect->ACD));
  text = replaced(text, "[#PCD]", duration(effect->PCD));
  // The loop's marks include the closing bracket, so [#1] can't match inside [#16]. This mark
  // grows with the girl: an `Effect1` of 1.5 at level 10 gives 15.
  return replaced(text, "[#16]", fixed(effect->Effect1 * float(staffLevel), 0));
}

}  // namespace game
