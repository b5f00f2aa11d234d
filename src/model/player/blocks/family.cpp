#include "model/player/blocks/family.h"

#include "defs/rows/staff.h"
#include "model/beans/family/buildings.h"
#include "model/beans/family/property.h"
#include "model/beans/lists.h"
#include "model/beans/people/user.h"
#include "model/player/game_data.h"

namespace game {

Ref<PomDailyTimes> GameDataFamilyBlock::piecesGiven(int rare) const {
  switch (rare) {
    case StaffRareDef::STAFF_RARE_R: return rareRHelpDailyTime;
    case StaffRareDef::STAFF_RARE_SR: return rareSRHelpDailyTime;
    case StaffRareDef::STAFF_RARE_SSR: return rareSSRHelpDailyTime;
    case StaffRareDef::STAFF_RARE_UR: return rareURHelpDailyTime;
    default: return nullptr;
  }
}

bool GameDataFamilyBlock::hasDonated(int type, int id) const {
  const auto counter = firstRow(donateTimesList, [=](auto& one) { return one.type == type && one.id == id; });
  return counter && counter->getTimes() > 0;
}

PomDailyTimesForItem& GameDataFamilyBlock::donationsOf(int type, int id) {
  auto counter = firstRow(donateTimesList, [=](auto& one) { return one.type == type && one.id == id; });
  if (!counter) {
    counter = make<PomDailyTimesForItem>();
    donateTimesList.add(counter);
  }
  counter->type = type;
  counter->id = id;
  return *counter;
}

void GameDataFamilyBlock::keepPurchasesOf(const List<Ref<PomFamilyShop>>& offers) {
  List<int> kept;
  for (const auto& offer : offers)
    if (shopBuyHistory.contains(offer->id)) kept.add(offer->id);
  shopBuyHistory = kept;
}

int GameDataFamilyBlock::getFamilyPShopBuyTime(int id) const {
  const auto bought = firstRow(familyPShopTimesList, [=](auto& counter) { return counter.resId == id; });
  return bought ? bought->getTimes() : 0;
}

void GameDataFamilyBlock::addId(int mailId) {
  if (!Contains(mailId)) familyMailReadIds.add(mailId);
}

void GameDataFamilyBlock::removecookseq(int64_t uid) {
  removeFirstWith(dishSeqList, [=](auto& batch) { return batch.uid == uid; });
}

Ref<PomFamilyCookingSequence> GameDataFamilyBlock::getCookSeq(int64_t staffuid) const {
  return firstRow(dishSeqList, [=](auto& batch) { return batch.staffUid == staffuid; });
}

void forgetFamily(GameData& player) {
  player.userData->familyId = -1;
  player.userData->familyName.clear();
  player.familyBlock->familyMailReadIds.clear();
  player.familyBlock->familyMission = make<PomFamilyMission>();
  player.familyBlock->lastFamilyContestId = -1;
}

}  // namespace game
