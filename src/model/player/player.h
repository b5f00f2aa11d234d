// Whose record a shared rule changes: in the game the player of this device, on the server an account.
#pragma once
#include <cstdint>

namespace game {

struct GameData;

// Something that a player has done. Goals, stories and contests count it.
struct Action {
  int monitorType;         // a number of defs/numbers/monitors.h
  int64_t amount = 1;      // how much more, or the new total
  int id = -1;             // of the dish, girl or item
  int staffId = -1;        // table row of the girl who did it
  bool isTotal = false;    // whether `amount` is the new total
  int itemType = -1;       // of the item with this id; needed only if goals can ask for one type
  int secondStaffId = -1;  // if two girls did it together
  int vehicle = -1;        // table row of the vehicle that she took
};

struct Player {
  virtual GameData& record() const = 0;
  virtual void reportAction(const Action& action) = 0;  // counts it for all goals
  void reportTotal(Action total) {
    total.isTotal = true;
    reportAction(total);
  }
  virtual void addIntimacy(int friendId, int points) = 0;  // does nothing if the player doesn't follow this friend

 protected:
  ~Player() = default;
};

}  // namespace game
