// Texts of the families' village.
#pragma once
#include "text/names/text_of.h"

namespace game {

// Their buildings, kitchen and missions.
enum class FamilyText {
  // The list has rows, so a value is the row times 100 plus the entry: 4103 is row 41, entry 3.
  donate = 0,
  kindsOfGifts = 100,
  onceADay = 200,
  benches = 3200,
  blessings = 3300,
  hasMission = 3400,
  acceptIt = 3700,
  giveItUp = 3800,
  addGirl = 4100,
  changeGirl = 4101,
  notOpen = 4102,
  isCooking = 4103,
  nextContestIn = 4200,
  contestEndsIn = 4300,
  capacity = 4400,
  soonRenewed = 4500,
  unlocks = 4600,
  mayBeBought = 4601,
  fullyGrown = 4900,
  notBuilt = 4901,
  isUpgraded = 5000,
  held = 5100,
  gave = 5200,
  familyGot = 5201
};
// Only the parameter's type matters: it picks the overload, and so the list, at compile time.
inline const TextRows& listOf(FamilyText) { return Lan::fmzhongwen; }

// Members and their posts.
enum class MemberText {
  apply,
  hasApplied,
  manageMembers,
  manageRights,
  manageMail,
  editFacts,
  leave,
  dissolve,
  promote,
  demote,
  expel,
  // Counting has reached 10 at `expel`; the explicit 13 skips two entries and puts `visit` at 16.
  leader = 13,
  deputy,
  member,
  visit,
  impeach = 20,
  keepFamily,
  impeached
};
inline const Texts& listOf(MemberText) { return Lan::family; }

}  // namespace game
