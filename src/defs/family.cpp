#include "defs/family.h"

namespace game {

void Fm_LevelBean::onRead() {
  constexpr size_t shortestReward = 5;  // "1_0_5"; "null" is shorter
  for (auto& text : updateData->Materials) {
    const auto material = text.size() >= shortestReward ? RewardBean::decode(text) : nullptr;
    if (material) updateData->rewards.add(material);
  }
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
