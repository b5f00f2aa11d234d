// A player's record: the player's own part in the family.
#pragma once
#include "model/beans/counters.h"
#include "model/beans/family/missions.h"
#include "wire/pom_base_bean.h"

namespace game {

struct GameData;
struct PomFamilyCookingSequence;
struct PomFamilyPShopTimes;
struct PomFamilyShop;

struct GameDataFamilyBlock : PomBaseBean {
  bool familyOpen = false;  // whether the player has unlocked families
  int badge = 0;
  List<int> familyMailReadIds;                      // family mails that the player has read
  List<Ref<PomDailyTimesForItem>> donateTimesList;  // what the player has donated today, one entry for each item
  // How often the player has made a wish at the family's pool today.
  Ref<PomDailyTimes> wishDailyTimes = make<PomDailyTimes>();
  List<int> shopBuyHistory;  // what the player has bought since the family's shop got its present goods
  List<Ref<PomFamilyCookingSequence>> dishSeqList;  // what the player's girls are cooking in the family's kitchen
  Ref<PomFamilyMission> familyMission = make<PomFamilyMission>();
  int lastFamilyContestId = -1;  // the last contest that the player has seen
  Ref<PomDailyTimes> rareRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareSRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareSSRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareURHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> staffChipSeekHelpDailyTime = make<PomDailyTimes>();
  int64_t lastStaffChipSeekHelpTime = -1;               // when the player last asked the family for pieces of a girl
  List<Ref<PomFamilyPShopTimes>> familyPShopTimesList;  // how often the player has exchanged medals for each offer

  // How many pieces of girls of this rarity the player has given today; null for common girls.
  Ref<PomDailyTimes> piecesGiven(int rare) const;
  bool hasDonated(int type, int id) const;              // whether the player has donated it today
  PomDailyTimesForItem& donationsOf(int type, int id);  // adds a counter if there is none
  void keepPurchasesOf(const List<Ref<PomFamilyShop>>& offers);
  int getFamilyPShopBuyTime(int id) const;                                // purchases in this period
  bool Contains(int id) const { return familyMailReadIds.contains(id); }  // whether the player has read this mail
  void addId(int mailId);
  void addcookseq(const Ref<PomFamilyCookingSequence>& seq) { dishSeqList.add(seq); }
  void removecookseq(int64_t uid);
  Ref<PomFamilyCookingSequence> getCookSeq(int64_t staffuid) const;

  List<int> getFamilyMailReadIds() const { return familyMailReadIds; }
  void setFamilyMailReadIds(const List<int>& value) { familyMailReadIds = value; }
};

void forgetFamily(GameData& player);  // to be called when the player is no longer a member

}  // namespace game
