#include "player/family_data.h"

#include "api/family.h"
#include "defs/rows/family.h"
#include "engine/core/log.h"
#include "model/beans/people/user.h"
#include "model/player/blocks/family.h"
#include "player/user_bean.h"

namespace game {

Ref<TavrFamilyData> TavrFamilyData::getInstance() {
  static const Ref<TavrFamilyData> instance = make<TavrFamilyData>();
  return instance;
}

void TavrFamilyData::setPomFamilyData(const Ref<PomFamilyData>& newData) {
  // Announce grown buildings only if the earlier buildings are known and belong to the same family. After a reply about
  // the contest, only the family's own record is known.
  if (familyData && familyData->building->familyId == newData->family->id) {
    familyData->renew(*newData->building);
    familyData->renew(*newData->family);
  }
  familyData->takeOver(*newData);
  UserData& player = *UserBean::own()->getUserData();
  player.familyId = newData->family->id;
  player.familyName = newData->family->name;
  renewEmblem();
}

void TavrFamilyData::renewEmblem() {
  if (!FamilyEmblems::shows(familyAvatar, familyData->family->familyIcon)) setAvatarData({});
}

void TavrFamilyData::setAvatarData(const Array<byte>&) {
  familyAvatar = FamilyEmblems::exchange(familyAvatar, familyData->family->familyIcon);
}

Ref<PomFamilyData> TavrFamilyData::getPomFamilyData() {
  if (!familyData) familyData = make<PomFamilyData>();
  return familyData;
}

Ref<Fm_UpdateData> TavrFamilyData::getBuildDef(int type, int lv) {
  return type == PomFamilyBuilding::FAMILY_BUILDING_TYPE_PEOPLE ? nullptr : FamilyRules::upgradeOfBuilding(type, lv);
}

// ---- members

Ref<PomFamilyMember> TavrFamilyData::getPomFamilyMember(int userId) const {
  return firstRow(familyData->memberList, [=](auto& member) { return member.userId == userId; });
}

int TavrFamilyData::getAdminCount() const {
  return countWith(familyData->memberList,
                   [](auto& member) { return member.roleType == PomFamilyMember::FAMILY_ROLE_ADMIN; });
}

Ref<PomFamilyMember> TavrFamilyData::getMineMemberInfo() const {
  return getPomFamilyMember(UserBean::own()->getUserId());
}

bool TavrFamilyData::hasRole(int roleType) const {
  const auto me = getMineMemberInfo();
  return me && me->roleType == roleType;
}

bool TavrFamilyData::isHadPermission(int permission) const {
  const auto me = getMineMemberInfo();
  return me && me->may(permission);
}

// ---- mail

void TavrFamilyData::addFamilyMail(const Ref<PomFamilyMail>& mail) {
  if (!anyWith(familyData->mails, [&](auto& held) { return held.id == mail->id; })) familyData->mails.insert(0, mail);
}

void TavrFamilyData::delFamilyMail(int mailId) {
  removeFirstWith(familyData->mails, [=](auto& mail) { return mail.id == mailId; });
}

int TavrFamilyData::checkNewMail() const {
  constexpr int waiting = PomFamilyMail::FAMILY_MAIL_STATUS_WAITING;
  const List<int> read = UserBean::own()->gameData->familyBlock->familyMailReadIds;
  return countWith(familyData->mails, [&](auto& mail) { return mail.status == waiting && !read.contains(mail.id); });
}

// ---- the warehouse

Ref<PomFamilyStorageItem> TavrFamilyData::getFamilyStorageItem(int itemType, int itemId) const {
  return firstRow(familyData->storage,
                  [=](auto& stack) { return stack.itemType == itemType && stack.itemId == itemId; });
}

int TavrFamilyData::getFamilyStorageItemSum(int itemType, int itemId) const {
  const auto stack = getFamilyStorageItem(itemType, itemId);
  return stack ? stack->itemSum : 0;
}

int TavrFamilyData::getFamilyStorageSpace() const {
  int taken = 0;
  for (const auto& stack : familyData->storage) taken += stack->itemSum;
  return taken;
}

void TavrFamilyData::addFamilyItemToStore(int itemType, int itemId, int num) {
  if (const auto held = getFamilyStorageItem(itemType, itemId)) {
    held->itemSum += num;
    return;
  }
  auto stack = make<PomFamilyStorageItem>();
  stack->familyId = getFamilyId();
  stack->itemType = itemType;
  stack->itemId = itemId;
  stack->itemSum = num;
  familyData->storage.add(stack);
}

void TavrFamilyData::setFamilyStorageItemSum(int itemType, int itemId, int sum) {
  addFamilyItemToStore(itemType, itemId, sum - getFamilyStorageItemSum(itemType, itemId));
}

void TavrFamilyData::addReward(const RewardList& rewards) {
  for (const auto& reward : rewards) addFamilyItemToStore(reward->type, reward->id, reward->getItemSum());
}

void TavrFamilyData::subFamilyStorageItem(int itemType, int itemId, int sum) {
  const auto stack = getFamilyStorageItem(itemType, itemId);
  if (!stack) return;
  if (stack->itemSum < sum) Log::write(Log::normal, "=====扣到负数了");
  stack->itemSum = std::max(stack->itemSum - sum, 0);
}

}  // namespace game
