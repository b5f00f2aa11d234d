/*
 * Turns the girls' text columns into lists and costs while rows are read, and answers lookups
 * about names, rarity and awakening. Once the table of girls is loaded, `onLoaded` picks those who
 * may be shown, and getRandomStaff draws from that selection. Costs for stars, grades and
 * awakening are parsed into RewardBean objects here, so that later code needn't read the text.
 */
#include "defs/rows/staff.h"

#include "defs/numbers/item_types.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rules/visiting_girls.h"
#include "defs/server_time.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "text/ctu_tools.h"

namespace game {

// ---- who they are

void StaffDefBean::onRead() {
  NamePIC = CTUTools::imgnametofan(NamePIC);
  starPotential = Array<List<int>>(starPotentialText.size());
  for (int i = 0; i < starPotentialText.size(); ++i) starPotential[i] = wholeNumbers(starPotentialText[i]);
  likeGift = rewardPieces(LikeGiftID);
}

std::string StaffDefBean::getBirthDayStr() const {
  if (StaffBirthday == "-1") return "保密";
  return StaffBirthday.substr(0, 2) + "月" + StaffBirthday.substr(2, 2) + "日";
}

void StaffDef::onLoaded() {
  // The times are compared only here, so a girl whose `ShowTime` passes later joins the selection
  // when this runs again.
  refill(noNStaff, datas, [](auto& girl) {
    return girl.Rare != StaffRareDef::STAFF_RARE_N && Date::parseDate(girl.ShowTime, true) < ServerTime::now() &&
           !isFromAnotherGame(girl.Id);
  });
}

Ref<StaffDefBean> StaffDef::getRandomStaff() { return randomRow(noNStaff); }

bool StaffDef::isNameOfAnother(int staffId, const std::string& name) {
  // Her own row is skipped, so a girl may have the name that the table gives her.
  return bool(firstRow(datas, [&](auto& row) { return row.Id != staffId && row.Name == trimmed(name); }));
}

// Rarity counts from 1 and rows from 0, so the rows must be in order of rarity. UR, which is 5,
// reads row 4, whose formula value is 5.
int StaffDef::getRareValue(int staffId) { return StaffRareDef::datas[getRare(staffId) - 1]->FormulaRare; }

// The formula value depends on the row's index, not on `Rare`.
void StaffRareBean::onRead() { FormulaRare = StaffRareDef::formulaValue[StaffRareDef::datas.size()]; }

Ref<StaffRareBean> StaffRareDef::getStaffRareBean(int rare) {
  return firstRow(datas, [=](auto& row) { return row.Rare == rare; });
}

// ---- how they grow

// "2|3_4|null": needs two girls of rarity 3 with 4 stars, and no item can replace one.
Ref<StaffStarUpBean> StaffStarUpBean::parse(const std::string& text) {
  auto need = make<StaffStarUpBean>();
  need->v = text;
  // Here `rb` stays null, whereas a third part of "null" below yields an item with type and id -1.
  if (text == "null") return need;
  const auto parts = split(text, "|");
  if (parts.size() < 3) fail("\"" + text + "\" must have three parts");
  const List<int> girl = wholeNumbers(parts[1], "_");
  need->num = parseInt(parts[0]);
  need->rare = girl[0];
  need->star = girl[1];
  const List<int> item = parts[2] == "null" ? List<int>{-1, -1} : wholeNumbers(parts[2], "_");
  need->rb = make<RewardBean>(item[0], item[1], 1);
  return need;
}

void StaffStarBean::onRead() {
  for (auto& text : starNumber) upbeans.add(StaffStarUpBean::parse(text));
}

void StaffQualityBean::onRead() {
  needMaterials = Array<RewardList>(4);
  needCurrency = Array<Ref<RewardBean>>(4);
  const std::string texts[] = {R_Material, SR_Material, SSR_Material, UR_Material};
  for (int i = 0; i < 4; ++i) {
    needMaterials[i] = RewardBean::decodeList(texts[i]);
    // The first cost in coins or crystals is kept apart and then taken out of the materials, so
    // that it isn't counted twice. It is null if the grade costs neither.
    needCurrency[i] = firstRow(needMaterials[i], [](auto& cost) {
      return cost.type == Statics::TYPE_COINS || cost.type == Statics::TYPE_CRYSTALS;
    });
    needMaterials[i].remove(needCurrency[i]);
  }
}

void StaffAwakeningBean::onRead() {
  NamePIC = CTUTools::imgnametofan(NamePIC);
  materialList = RewardBean::decodeList(Material);
}

Ref<StaffAwakeningBean> StaffAwakening::getStaffAwakeBean(int staffId) {
  return firstRow(datas, [=](auto& row) { return row.StaffID == staffId; });
}
float StaffAwakening::getStaffAwakeAbiCoe(int staffId) {
  const auto row = getStaffAwakeBean(staffId);
  return row ? row->AbilityCoe : 0;
}

}  // namespace game
