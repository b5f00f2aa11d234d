// What the game knows of the player's family: the record that the server sent last, with all changes since.
#pragma once
#include "defs/reading/cells.h"
#include "defs/rows/family.h"
#include "model/beans/family/family.h"

namespace game {

struct FamilyAvatar;

struct TavrFamilyData : Record {
  static Ref<TavrFamilyData> getInstance();
  void setPomFamilyData(const Ref<PomFamilyData>& newData);  // also announces buildings whose level rose
  Ref<PomFamilyData> getPomFamilyData();
  void renewEmblem();  // to be called after any change of the family's record
  // Shows the emblem under its new name; ignores the argument, as the file exists already.
  void setAvatarData(const Array<byte>& avatarBytes);
  int getFamilyId() const { return familyData->family->id; }
  static Ref<Fm_UpdateData> getBuildDef(int type, int lv);  // for scripts

  // ---- members
  Ref<PomFamilyMember> getPomFamilyMember(int userId) const;
  void removePomFamilyMember(int userId) { familyData->memberList.remove(getPomFamilyMember(userId)); }
  int getAdminCount() const;
  static constexpr auto& getFamilyMemberMaxCount = FamilyRules::mostMembers;  // for scripts

  // ---- the player as a member
  Ref<PomFamilyMember> getMineMemberInfo() const;
  bool isFounder() const { return hasRole(PomFamilyMember::FAMILY_ROLE_PATRIARCH); }
  bool isAdmin() const { return hasRole(PomFamilyMember::FAMILY_ROLE_ADMIN); }
  bool isMember() const { return hasRole(PomFamilyMember::FAMILY_ROLE_NORMAL); }  // for scripts
  bool isHadPermission(int permission) const;

  // ---- mail
  void addFamilyMail(const Ref<PomFamilyMail>& mail);  // for scripts
  void delFamilyMail(int mailId);
  int checkNewMail() const;  // the number of unread applications

  // ---- funds and warehouse; neither goes below 0
  int getFamilyCoins() const { return familyData->family->gold; }
  void addFamilyCoins(int value) { familyData->family->gold += value; }
  void subFamilyCoins(int value) { familyData->family->gold = std::max(getFamilyCoins() - value, 0); }
  Ref<PomFamilyStorageItem> getFamilyStorageItem(int itemType, int itemId) const;
  int getFamilyStorageItemSum(int itemType, int itemId) const;
  int getFamilyStorageSpace() const;  // how much room is taken
  void addFamilyItemToStore(int itemType, int itemId, int num);
  void setFamilyStorageItemSum(int itemType, int itemId, int sum);
  void addReward(const RewardList& rewards);
  void subFamilyStorageItem(int itemType, int itemId, int sum);

  Ref<PomFamilyData> familyData = make<PomFamilyData>();
  Ref<FamilyAvatar> familyAvatar;  // the emblem

 private:
  bool hasRole(int roleType) const;
};

inline PomFamilyData& ownFamily() { return *TavrFamilyData::getInstance()->getPomFamilyData(); }

}  // namespace game
