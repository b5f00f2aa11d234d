/*
 * Finds item and chip rows by their ids and turns cells with several numbers into lists as rows
 * are read. onLoaded() then splits the items by kind, so it needs datas to be complete. Lookups
 * search datas itself, not those lists.
 */
#include "defs/items.h"

#include "defs/staff.h"

namespace game {

enum Kinds { kFlower = 30, kExperienceBook = 31, kPotion = 40, kBuildingMaterial = 66 };

void P_ArticleBean::onRead() {
  if (Type == kPotion && effect2 != "null") addProperty = wholeNumbers(effect2);
}

int P_ArticleBean::getProperty(StaffProperty kind) const {
  const int place = kind == StaffProperty::cook ? 0 : kind == StaffProperty::speed ? 1 : 2;
  // unknow also gets place 2 above, so it has to be refused here. Without parsed numbers the list
  // is empty and the answer is 0.
  return kind != StaffProperty::unknow && place < addProperty.size() ? addProperty[place] : 0;
}

void P_Article::onLoaded() {
  const auto ofKind = [](int kind) { return rowsWith(datas, [=](auto& row) { return row.Type == kind; }); };
  datas_flower = ofKind(kFlower);
  datas_expbook = ofKind(kExperienceBook);
  datas_potion = ofKind(kPotion);
  datas_build = ofKind(kBuildingMaterial);
}

Ref<P_ArticleBean> P_Article::isArticle(int type, int id) {
  return firstRow(datas, [=](auto& row) { return row.Type == type && row.ID == id; });
}

int P_Article::isArticleNeedStorage(int type, int id) {
  const auto article = isArticle(type, id);
  // An item without a row gets 1.
  return article ? article->Storage : 1;
}

Ref<P_ChipBean> P_Chip::getChip(int staffId) {
  return firstRow(datas, [=](auto& row) { return row.StaffID == staffId; });
}
std::string P_Chip::getChipName(int staffId) {
  const auto chip = getChip(staffId);
  return chip ? chip->Name : "- ? -";
}

void P_PackDefBean::onRead() {
  rewards = RewardBean::decodeList(effectString);
  // A cell without '|' isn't parsed, and rewardsWeight stays as it was.
  if (rewardWeight.find('|') != std::string::npos) rewardsWeight = wholeNumbers(rewardWeight);
}

}  // namespace game
