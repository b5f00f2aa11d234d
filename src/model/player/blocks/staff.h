// A player's record: the girls' trainings, outings, stories and birthdays.
#pragma once
#include "model/player/blocks/base.h"

namespace game {

struct PomStaffBirthday;
struct PomStaffShopping;
struct UserStaffTrain;
struct UserStaffTrainCD;

struct GameDataStaffBlock : GameDataBaseBlock {
  List<Ref<UserStaffTrain>> trains;          // girls in training
  List<Ref<PomStaffShopping>> shoppingList;  // outings of each girl to each place
  List<int> staffStoryHistoryList;           // stories that the player has watched
  List<int> staffStoryUnlockList;            // stories that are unlocked
  List<int> staffStoryRewardedList;          // stories whose reward was claimed
  List<Ref<UserStaffTrainCD>> trainCDList;   // training furniture that was just used; stored, no effect
  List<Ref<PomStaffBirthday>> birthdayList;  // birthdays of the girls, year by year

  Ref<UserStaffTrain> getTraining(int64_t staffUid, int64_t furnitureUid) const;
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
