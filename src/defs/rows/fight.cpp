/*
 * Turns ids and levels into costs, attributes and skill values from the fight tables. Costs are
 * texts in the cells, so a method picks or builds such a text and hands it to `costPieces`. A
 * skill's value comes from one of its two stages, and `onRead` must have given both stages the
 * growth text first. Ids and levels serve directly as positions in `datas`.
 */
#include "defs/rows/fight.h"

#include "defs/reading/columns.h"
#include "defs/rows/global.h"
#include "defs/rows/staff.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

RewardList StaffFightDefBean::getLvUpgradeMaterial(int skill, int lv) const {
  const auto steps = split(SkillArticles[skill], ";");
  // Levels count from 1, so level 3 reads steps[2].
  if (lv < 1 || lv > int(steps.size())) badIndex(lv - 1, long(steps.size()));
  return costPieces(steps[size_t(lv - 1)]);
}

float FightAttributeDef::getattr(int first, const Array<float>& values, int attribute) {
  // Row `first + i` holds the shares for `values[i]`. Values 10, 20 and 30 with shares 0.5, 0.1
  // and 0 give 5 + 2 + 0 = 7.
  float sum = 0;
  for (int i = 0; i < values.size(); ++i) sum += values[i] * datas[first + i]->attrpercent[attribute];
  return sum;
}

// ---- skills

void FightSkillStepBean::read(JavaReader& in) {
  const TableColumns stage(classOf<FightSkillStepBean>(), columns);
  for (const TableColumn& column : stage.all()) column.read(in, *this);
}

float FightSkillStepBean::getvaluebytempid(int id, int lv) const {
  const float values[] = {float(CastValue1), EffectValue1, IgnoreValue1, TriggerDebuffProbb1, DebuffHurmCoe1};
  // Ids 1 to 5 mean the five values above in that order, and 6 to 10 the same fields in the second
  // stage. Other ids give 0.
  if (id < 1 || id > 2 * growingValues) return 0;
  const float start = values[(id - 1) % growingValues];
  if (LvupValue == "null") return start;
  const auto growth = split(LvupValue, "|");
  if (id > int(growth.size())) badIndex(id - 1, long(growth.size()));
  // The start uses the remainder but the growth uses the whole id: id 7 starts from EffectValue1
  // and grows by growth[6]. A start of 100 with growth 5 gives 115 at level 3.
  return start + float(parseFloat(growth[size_t(id - 1)])) * float(lv);
}

void FightSkillBean::onRead() {
  // Each stage needs its own index, since `ownValue` uses it to choose between ids 1 to 5 and 6 to
  // 10.
  for (int stage = 0; stage < 2; ++stage) {
    stepbeanarray[stage]->skilltype = Type;
    stepbeanarray[stage]->duanindex = stage;
    stepbeanarray[stage]->LvupValue = LvupValue;
  }
}

float FightSkillBean::getvaluebytempid(const Ref<StaffBean>& staffBean, int id, int lv) const {
  return stepbeanarray[id > FightSkillStepBean::growingValues ? 1 : 0]->getvaluebytempid(id, lv);
}

std::string FightSkillBean::getDesc(const Ref<StaffBean>& staffBean, int lv) const {
  return describe(staffBean, lv, "[ff0000]", "[666666]");
}
std::string FightSkillBean::getDesc2(const Ref<StaffBean>& staffBean, int lv) const {
  return describe(staffBean, lv, "", "");
}

std::string FightSkillBean::describe(const Ref<StaffBean>& staffBean, int lv, const std::string& before,
                                     const std::string& after) const {
  std::string text = SkillDesc;
  for (int id = 1; id <= 2 * FightSkillStepBean::growingValues; ++id) {
    const std::string number = std::to_string(id);
    // The brackets are part of the search, so "[1]" never matches inside "[10]". A value of 0.125
    // fills "[2%]" with 12.5%, and 1500 ms fills "[2s]" with 1.5秒.
    const float value = getvaluebytempid(staffBean, id, lv);
    text = replaced(text, "[" + number + "]", before + general(value) + after);
    text = replaced(text, "[" + number + "%]", before + general(std::round(value * 10'000) / 100) + "%" + after);
    text = replaced(text, "[" + number + "s]", before + general(std::round(value / 100) / 10) + "秒" + after);
  }
  return text;
}

// ---- weapons

float FightWeaponDefBean::getattr(int lv, int attribute) const {
  return (1 + FightWeaponLvDef::datas[lv]->StrEffect) * float(attrs[attribute]);
}

static FightWeaponDefBean& weaponOf(int staffId) {
  return *FightWeaponDef::datas[StaffDef::datas[staffId]->StaffFightID];
}

RewardList FightWeaponDef::getLvUpgradeMaterial(int staffId, int nextlv) {
  const FightWeaponDefBean& weapon = weaponOf(staffId);
  // The step to `nextlv` is priced in the row before it, so `nextlv` must be at least 1.
  const FightWeaponLvDefBean& step = *FightWeaponLvDef::datas[nextlv - 1];
  RewardList needed;
  // The weapon names the article and the level row gives its count; they are joined into one cost
  // text.
  if (weapon.StrArticle0 != "null" && step.StrArticleNumber != 0)
    needed.addAll(costPieces(weapon.StrArticle0 + "_" + std::to_string(step.StrArticleNumber)));
  for (auto& more : {step.StrArticle1, step.StrArticle2})
    if (more != "null") needed.addAll(costPieces(more));
  return needed;
}

int FightWeaponDef::crystalsToRefine(int lockedHoles) {
  return GlobalDef::getValue("REFRESH_ARTICLE_UNLOCK" + std::to_string(lockedHoles) + "_VALUE");
}
int FightWeaponDef::coinsToRefine(int lockedHoles) {
  return GlobalDef::getValue("REFRESH_GOLD_UNLOCK" + std::to_string(lockedHoles) + "_VALUE");
}

RewardList FightWeaponDef::getRefreshMaterial(int staffId, const std::string& locks) {
  const int count = crystalsToRefine(int(std::ranges::count(locks, '1')));
  return costPieces(weaponOf(staffId).RefreshArticle + "_" + std::to_string(count));
}

// ---- the campaign

Rows<FightPointDefBean> FightPointDef::getdatabyChapter(int chapter) {
  return rowsWith(datas, [=](auto& row) { return row.Chapter == chapter; });
}
Rows<FightBoxDefBean> FightBoxDef::getboxlist(int chapterIndex) {
  // `PointID` counts chapters from 1, so index 0 finds the boxes with `PointID` 1.
  return rowsWith(datas, [=](auto& row) { return row.PointID == chapterIndex + 1; });
}

}  // namespace game
