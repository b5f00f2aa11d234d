// Whether an account may matter to other players. Anybody can create any number of accounts and buy levels with the
// crystals of the first minute, but nobody can buy time. So a player is "known" once guests have eaten in the
// restaurant in several different minutes of the server's clock. Besides, another player can profit from only a few
// accounts at one address a day, however many there are.
#pragma once
#include "server/core/account.h"
#include "server/core/shared.h"

namespace game::server {

void noteGuest(Account& account);                                // call it when a guest has eaten
void noteAddress(Account& account, const std::string& address);  // of the player's device; empty inside the game
int64_t addressOf(const Account& account);                       // a hash, to tell addresses apart; 0 for none

bool hasPlayedEnough(const Account& account);
// Refuses if the player isn't known yet, and says how many minutes are missing. The text says "you", unless `who` names
// another player.
void needPlayingTime(const Account& account, const std::string& who = "你");

// ---- to be checked before another player profits from what this one does. The town's own characters accept everybody

bool mayBenefit(const Account& account, const Account& other);
void needToBenefit(const Account& account, const Account& other);
// For small favours, which new players may do at once.
bool isWithinAddressLimit(const Account& account, const Account& other);
void needAddressLimit(const Account& account, const Account& other);

// ---- passwords of a few digits that protect something of a player's

// Returns `areRight`. Wrong attempts count for all players at the same address; after too many of them every attempt is
// refused for a while, even a right one.
bool checkDigits(const Account& account, const Key& guarded, bool areRight);

}  // namespace game::server
