/*
 * Turns the text cells of dishes and recipes into reward lists and times, once per row, so that
 * later lookups by star or kind need no parsing.
 */
#include "defs/rows/kitchen.h"

#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// No dish needs more than two ingredients.
static RewardList ingredients(const std::string& text) {
  RewardList found = rewardPieces(text);
  while (found.size() > 2) found.removeAt(2);
  return found;
}

void MenuDefBean::onRead() {
  // A dish with one ingredient gets null as its second.
  const auto at = [](const RewardList& list, int i) { return i < list.size() ? list[i] : nullptr; };
  materials = ingredients(material);
  material0 = at(materials, 0);
  material1 = at(materials, 1);
  fmmaterials = ingredients(fmmaterial);
  fmmaterial0 = at(fmmaterials, 0);
  fmmaterial1 = at(fmmaterials, 1);

  studyMaterial = Array<RewardList>(RMaterial.size());
  for (int i = 0; i < RMaterial.size(); ++i) studyMaterial[i] = RewardBean::decodeList(RMaterial[i]);

  interval = Array<List<int>>(intervalTemp.size());
  // Minutes become whole seconds: "0.5|2" gives 30 and 120.
  for (int i = 0; i < intervalTemp.size(); ++i)
    for (auto& minutes : split(intervalTemp[i], "|")) interval[i].add(toInt(float(parseFloat(minutes)) * 60));
}

// Star 1 reads index 0. Star 0, or one past the last entry, gives a null list and not an empty
// one.
RewardList MenuDefBean::getStudyMaterial(int star) const {
  return star >= 1 && star <= studyMaterial.size() ? studyMaterial[star - 1] : RewardList(nullptr);
}

Rows<MenuDefBean> MenuDef::getMenuTypeList(int foodType) {
  return rowsWith(datas, [=](auto& dish) { return dish.FoodType == foodType; });
}

void RecipeDefBean::onRead() {
  formulaReward = RewardBean::decodeList(Formula);
  rewards = RewardBean::decodeList(Reward);
}

}  // namespace game
