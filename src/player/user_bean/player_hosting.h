// What matters only while the player of this device visits this player: the help that the visitor can give, and the
// month card tree.
#pragma once
#include "engine/core/core.h"
#include "engine/core/part.h"
#include "model/rules/visit_rules.h"

namespace game {

struct Mail;
struct UserBean;

struct PlayerHosting : Part {
  explicit PlayerHosting(const UserBean& user) : user(user) {}

  bool isonline = false;
  bool isBlocked = false;  // has blocked the player of this device
  bool isFan = false;      // is a fan of this device's player

  // ---- help that the visitor can give during this visit (player_help.cpp)
  static constexpr int NO_MORE_HELP = 999;
  bool couldHandleKitchen() const { return handledKitchen < VisitRules::kHelpsAVisit; }
  void handleKitchen() { ++handledKitchen; }
  void dontAllowHandleKitchen() { handledKitchen = NO_MORE_HELP; }
  bool couldHandleStaff() const { return helpedStaff < VisitRules::kHelpsAVisit; }
  void helpStaff() { ++helpedStaff; }
  static constexpr auto fuckStaff = &PlayerHosting::helpStaff;  // the old, coarse name, for scripts
  void dontAllowHandleStaff() { helpedStaff = NO_MORE_HELP; }
  bool couldBorrow() const;
  bool staffCouldBeBorrow(int64_t uid) const;
  Ref<Mail> getBorrowMail(int64_t uid) const;
  int handledKitchen = 0, helpedStaff = 0;
  static constexpr auto fuckedStaff = &PlayerHosting::helpedStaff;  // for scripts

  // ---- the month card tree
  bool canReapMonthCard = false;
  bool canUseMonthCard = true;  // false once it was used during this visit
  bool geleflag = false;        // gele ("reaped"): this device's player has done so today
  int64_t monthCardOverTime = 0, nextReapMonthCardTimeTree = 0, nextReapMonthCardTimeUser = 0;
  int64_t nextReapMonthCardTime = 0;  // the one of these two times that applies
  int reapmonthcardtimekind = 0;      // which of the two it is

 private:
  const UserBean& user;
};

}  // namespace game
