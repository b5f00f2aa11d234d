/*
 * Filters and searches the loaded tables of pictures, lines, guests and outings. Only `setnew`
 * changes rows, by flagging a story's pictures as new. Columns with several ids are parsed at each
 * lookup, not when the row is read.
 */
#include "defs/rows/stories.h"

#include "engine/core/log.h"

namespace game {

Rows<Staff_CGBean> Staff_CGDef::getCGs(int staffId) {
  return rowsWith(datas, [=](auto& row) { return row.StaffID == staffId; });
}
void Staff_CGDef::setnew(int storyId) {
  for (auto& picture : datas)
    if (picture->StoryID == storyId) picture->newflag = true;
}

// Group ids are compared as numbers, since a text search for group 1 would also hit "10,12".
Rows<Staff_DialogBean> Staff_DialogDef::getDialogs(int staffId, int groupId) {
  return rowsWith(
      datas, [=](auto& row) { return row.StaffId == staffId && wholeNumbers(row.GroupIDs, ",").contains(groupId); });
}
Rows<Staff_DialogBean> Staff_DialogDef::getDialogs(int staffId) {
  return rowsWith(datas, [=](auto& row) { return row.StaffId == staffId && row.Name != "-1"; });
}
void Staff_DialogDef::initC_OrderDef(Rows<Staff_DialogBean>& list) {
  exchangeSort(list, [](auto& a, auto& b) { return a->Name < b->Name; });
}
Ref<Staff_DialogBean> Staff_DialogDef::getRecuritWord(int staffId) {
  constexpr int recruitment = 8;
  const auto words = getDialogs(staffId, recruitment);
  if (!words.empty()) return words.first();
  Log::write(Log::error, "没有找到该店员的语言！   配置表有问题");
  return nullptr;
}

// The item's number doesn't matter; the first guest in the table who drops this type and id is
// returned.
Ref<Staff_CustomerBean> Staff_CustomerDef::getDropbyCustomer(const Ref<RewardBean>& item) {
  return firstRow(datas, [&](auto& guest) {
    return guest.dropItem && guest.dropItem->type == item->type && guest.dropItem->id == item->id;
  });
}

// Ids count from 1 and rows from 0: a first id of 5 gives row 4.
int Staff_ShoppingDefBean::firstBranch() const { return wholeNumbers(StartBranchIds)[0] - 1; }

Rows<staff_DateShopBean> staff_DateShop::getlistbyw(int place) {
  return rowsWith(datas, [=](auto& row) { return wholeNumbers(row.Shop).contains(place); });
}
Ref<staff_DateShopBean> staff_DateShop::getrdm(int place) {
  const auto offers = getlistbyw(place);
  // A place without offers falls back on the first row of the whole table.
  return offers.empty() ? datas[0] : randomRow(offers);
}
Ref<staff_DateShopBean> staff_DateShop::getrdm() { return randomRow(datas); }

}  // namespace game
