// A player's record: the player's own part in the family.
#pragma once
#include "model/beans/counters.h"
#include "model/beans/family/missions.h"
#include "wire/pom_base_bean.h"

namespace game {

struct PomFamilyCookingSequence;
struct PomFamilyPShopTimes;
struct PomFamilyShop;

struct GameDataFamilyBlock : PomBaseBean {
  bool familyOpen = false;  // the family feature is open for the player
  int badge = 0;
  List<int> familyMailReadIds;                                // ids of the family mails the player has read
  List<Ref<PomDailyTimesForItem>> donateTimesList;            // donation counters, one per item
  Ref<PomDailyTimes> wishDailyTimes = make<PomDailyTimes>();  // family wishes made today
  List<int> shopBuyHistory;                         // ids of the family-shop goods bought in the current shop period
  List<Ref<PomFamilyCookingSequence>> dishSeqList;  // the player's cooking jobs in the family kitchen
  Ref<PomFamilyMission> familyMission = make<PomFamilyMission>();
  int lastFamilyContestId = -1;  // id of the last family contest the player took part in
  Ref<PomDailyTimes> rareRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareSRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareSSRHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> rareURHelpDailyTime = make<PomDailyTimes>();
  Ref<PomDailyTimes> staffChipSeekHelpDailyTime = make<PomDailyTimes>();
  int64_t lastStaffChipSeekHelpTime = -1;               // server time of the last such chat request
  List<Ref<PomFamilyPShopTimes>> familyPShopTimesList;  // purchase counters of the family personal shop

  // How many pieces of girls of this rarity the player has given today; null for common girls.
  Ref<PomDailyTimes> piecesGiven(int rare) const;
  bool hasDonated(int type, int id) const;              // whether the player has donated it today
  PomDailyTimesForItem& donationsOf(int type, int id);  // adds a counter if there is none
  void forgetPurchasesBut(const List<Ref<PomFamilyShop>>& offers);
  int getFamilyPShopBuyTime(int id) const;                                // purchases in this period
  bool Contains(int id) const { return familyMailReadIds.contains(id); }  // whether the player has read this mail
  void addId(int mailId);
  void addcookseq(const Ref<PomFamilyCookingSequence>& seq) { dishSeqList.add(seq); }
  void removecookseq(int64_t uid);
  Ref<PomFamilyCookingSequence> getCookSeq(int64_t staffuid) const;

  List<int> getFamilyMailReadIds() const { return familyMailReadIds; }
  void setFamilyMailReadIds(const List<int>& value) { familyMailReadIds = value; }
};

}  // namespace game
