// A player's record: the girls' trainings, outings, stories and birthdays.
#pragma once
#include "model/player/blocks/base.h"

namespace game {

struct PomStaffBirthday;
struct PomStaffShopping;
struct UserStaffTrain;
struct UserStaffTrainCD;

struct GameDataStaffBlock : GameDataBaseBlock {
  List<Ref<UserStaffTrain>> trains;          // running staff trainings
  List<Ref<PomStaffShopping>> shoppingList;  // shopping trips per staff and trip
  List<int> staffStoryHistoryList;           // ids of the staff stories the player has viewed
  List<int> staffStoryUnlockList;            // ids of the staff stories unlocked on the server
  List<int> staffStoryRewardedList;          // ids of the staff stories whose reward was claimed
  List<Ref<UserStaffTrainCD>> trainCDList;   // cool-downs of training furniture: `furnitureUid`, `nextUseTime`
  List<Ref<PomStaffBirthday>> birthdayList;  // staff birthday records

  Ref<PomStaffBirthday> getBirthday(int staffid) const;  // her record of this year; null if there is none
  int getshoppingstar(int staffid, int shopid) const;
  void setshoppingstar(int staffid, int shopid, int star);  // keeps the old star if it is higher

  List<Ref<UserStaffTrain>> getTrains() const { return trains; }
  void setTrains(const List<Ref<UserStaffTrain>>& value) { trains = value; }
  List<Ref<PomStaffShopping>> getShoppingList() const { return shoppingList; }
  void setShoppingList(const List<Ref<PomStaffShopping>>& value) { shoppingList = value; }
  List<int> getStaffStoryHistoryList() const { return staffStoryHistoryList; }
  void setStaffStoryHistoryList(const List<int>& value) { staffStoryHistoryList = value; }
  List<int> getStaffStoryRewardedList() const { return staffStoryRewardedList; }
  void setStaffStoryRewardedList(const List<int>& value) { staffStoryRewardedList = value; }
};

}  // namespace game
