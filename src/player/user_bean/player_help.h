// What the player and the friends do for each other: help at a stove, cheer a girl, lend one, give one work.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"

namespace game {

struct HandleAction;
struct HandleActionSet;
struct Mail;
struct PomAdjustHelp;
struct PomWork;
struct UserBean;
struct UserInfoBean;

struct PlayerHelp : Part {
  explicit PlayerHelp(UserBean& user);

  // ---- help that the player gave
  void setHandleAction(const Ref<HandleActionSet>& set) { actions = set; }
  void setBeHandleAction(const Ref<HandleActionSet>& set) { beHandleActions = set; }
  void addAction(const Ref<HandleAction>& action);    // notes it also for the next report to the server
  void countAction(const Ref<HandleAction>& action);  // for what the server has already booked
  int kitchenHandledTime(int visitId) const;          // how often the player helped at this friend's stoves
  int staffHandledTime(int visitId) const;
  bool checkKitchenActionStatus(int64_t uid) const;  // whether the player helped at this stove
  bool checkStaffActionStatus(int64_t uid) const;
  int getBorrowTimeRemain() const;
  int getFreeFlowerSum() const;          // how many free flowers this device's player can still send today
  Ref<HandleActionSet> actions;          // help that the player gave
  Ref<HandleActionSet> beHandleActions;  // help that the player got
  List<Ref<HandleAction>> tempActions;   // help that isn't reported to the server yet
  List<Ref<PomAdjustHelp>> adjustHelpList;

  // ---- the buttons beside a friend's name
  // Disables the buttons for help that the player has used up.
  void checkAllHandleStatus(const Ref<UserInfoBean>& profile) const;
  void updateFriendsListStatus(int userId, bool couldHandleStaff, bool couldHandleKitchen, bool couldBorrowStaff,
                               bool couldRequestWork);
  void setFriendsKitchenHandled(int userId);
  void setFriendsStaffHandled(int userId);
  void setFriendsStaffBorrowed(int userId);
  void setFriendsWorkRequested(int userId);

  // ---- part-time work
  // "Requests": this player's girls work for others. "Beans": others' girls work at this player's counters.
  void setWorkRequestBeans(const List<Ref<PomWork>>& works) { workRequests = works; }
  List<Ref<PomWork>> getWorkRequests() const { return workRequests; }
  void addWorkRequestBean(const Ref<PomWork>& work) { workRequests.add(work); }
  void removeWorkRequestBean(const Ref<PomWork>& work) { workRequests.remove(work); }
  Ref<PomWork> getWorkBeansByStaffUid(int64_t staffuid) const;  // searches the requests
  void setRequestWorkStaffStatus(const List<Ref<Mail>>& mails);
  bool couldRequestWork() const { return false; }
  void setWorkBeans(const List<Ref<PomWork>>& works) { workBeans = works; }
  List<Ref<PomWork>> getWorkBeans() const { return workBeans; }
  void addWorkBean(const Ref<PomWork>& work) { workBeans.add(work); }
  void removeWorkBean(const Ref<PomWork>& work) { workBeans.remove(work); }
  void removeWorkBean(int furniture_y);  // only removes work that was agreed to
  Ref<PomWork> getPomWorkbyPlaceY(int furniture_y) const;
  List<Ref<PomWork>> workBeans, workRequests;

 private:
  UserBean& user;
};

}  // namespace game
