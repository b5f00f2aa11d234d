// The player's girls, those borrowed from friends, and the girls' stories.
#pragma once
#include "engine/core/part.h"
#include "model/girls/staff_bean.h"

namespace game {

struct StaffStoryLockBean;
struct UserBean;

struct PlayerGirls : Part {
  explicit PlayerGirls(UserBean& user) : user(user) {}

  void listGirls();  // fills `staffList` from the player's record

  // ---- girls (player_girls.cpp)
  // A filter is the work type that screens show, `TYPE_ALL` or `TYPE_NO_N`. The lists returned are new ones.
  Ref<StaffBean> addStaff(const Ref<UserStaff>& staff, bool isNew);
  void addStaffs(const List<Ref<UserStaff>>& staffs, bool isNew);
  void removeStaff(const Ref<StaffBean>& staffBean);
  void removeStaff(int64_t uid);
  Ref<StaffBean> replaceUserStaff(const Ref<UserStaff>& bean);  // null if the player doesn't have her
  void syncUserStaffs(const List<Ref<UserStaff>>& changedStaffs);
  void setStaffList(const StaffList& list) { staffList = list; }
  StaffList getStaffList() const { return staffList; }  // the list itself, not a copy
  Ref<StaffBean> getStaff(int id) const;
  Ref<StaffBean> getStaff(int64_t uid) const;
  Ref<StaffBean> getPrevStaff(const Ref<StaffBean>& selectedStaff) const;  // for scripts
  Ref<StaffBean> getNextStaff(const Ref<StaffBean>& selectedStaff) const;  // for scripts
  StaffList getStaffList(int filter) const;
  StaffList getStaffList(int filter, int minEnergy) const;
  // for scripts; under `TYPE_NO_N` only the best copy of each girl
  StaffList getStaffList2(int filter, int minEnergy) const;
  StaffList getStaffList(const Array<int>& filter, int minEnergy) const;
  StaffList getStaffListById(int id, bool sorted) const;  // `sorted`: the best first
  StaffList getStaffListRare(int rare) const;
  StaffList getStaffListExtraRare(int rare) const;
  StaffList getStaffListRareStar(int rare, int star) const;  // leaves out locked girls and the favourite
  int getStaffSum(const Array<int>& filter) const;           // cats count only under `TYPE_ALL`
  int getCatCount(bool isSecond) const;                      // cats upstairs if `isSecond`, else all the others
  Ref<StaffCollectionInfo> getCollectionInfo(int id) const;  // for scripts
  static void starOrderDesc(StaffList& list);                // the best first: by rarity, then by stars
  static void starOrderDesc2(StaffList& list);               // the weakest first: by quality, level and row
  StaffList staffList;

  // ---- their work (player_girls.cpp)
  void setWorkType(int64_t uid, int work);
  static constexpr auto& isInShopWork = UserStaff::isInShopWork;  // for scripts
  static bool couldChangeWork(const Ref<StaffBean>& staff);
  bool couldGoToStaffRoom() const { return true; }  // for scripts
  bool isTrainingStaff(int64_t uid) const;
  bool isDishUpgrading(int dishId) const;  // for scripts
  bool isDishUpgradingbyStaff(int64_t uid) const;

  // ---- girls borrowed from friends (player_girls.cpp)
  void initBorrowedStaff(const Ref<UserBorrowedStaffs>& borrowedStaffBean);
  void removeBorrowedStaff(const Ref<UserStaff>& staff);
  void clearTimeoutBorrowStaff();  // removes girls a day after the loan began
  StaffList getBorrowedStaffList(int filter, int minEnergy) const;
  Ref<StaffBean> getBorrowedStaff(int64_t uid) const;
  bool isBorrowedByMe(int64_t uid) const { return bool(getBorrowedStaff(uid)); }
  StaffList borrowedStaffList;

  // ---- their stories (player_stories.cpp). Only the player of this device has them
  void addStaffStory(const Ref<StaffBean>& girl);
  void removeStaffStory(const Ref<StaffBean>&) {}       // does nothing: unlocked stories stay, in case she comes back
  Ref<StaffStoryLockBean> getStaffStory(int id) const;  // an unknown story counts as unlocked
  bool getNewStaffStory(const Ref<StaffBean>& girl) const;
  List<int> refreshStaffStory(int monitortype, int itemId, int addValue);  // returns the girls who have a new story
  void openEarnedStories();  // unlocks the stories for which the girls have grown enough
  bool getStaffStoryValue(const Ref<StaffStoryLockBean>& story, int monitortype, int itemId, int addValue);
  // Both return whether this call has unlocked the story.
  bool getStaffStoryValueBySelf(const Ref<StaffStoryLockBean>& story);
  int getAllUnLockStoryPPNum() const;  // counts the girls without locked stories, and reports the number to the server
  List<Ref<StaffStoryLockBean>> staffstoryList;

 private:
  Ref<StaffBean> listStaff(const Ref<UserStaff>& staff);

  UserBean& user;
};

}  // namespace game
