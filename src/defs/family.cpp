#include "defs/family.h"

#include <limits>

namespace game {

void Fm_LevelBean::onRead() {
  for (auto& text : updateData->Materials)
    if (auto material = RewardBean::decode(text)) updateData->rewards.add(material);
}

void Fm_WishReward::starOrderDesc(const Rows<Fm_WishRewardBean>& list) {
  exchangeSort(list, [](auto& a, auto& b) { return a->Price > b->Price; });
}

static RewardList dearestFirst(const Rows<Fm_WishRewardBean>& rows) {
  Fm_WishReward::starOrderDesc(rows);
  RewardList rewards;
  for (auto& row : rows) {
    auto reward = make<RewardBean>(row->Type, row->ItemID, 0);
    reward->setSum(row->Number);
    rewards.add(reward);
  }
  return rewards;
}

RewardList Fm_WishReward::gethelplist(int lv) {
  return dearestFirst(rowsWith(datas, [=](auto& row) { return row.Stage == lv; }));
}
RewardList Fm_WishReward::gethelplist(int lv, int pricelow, int pricehigh) {
  return dearestFirst(
      rowsWith(datas, [=](auto& row) { return row.Stage <= lv && row.Price >= pricelow && row.Price < pricehigh; }));
}

}  // namespace game
