// What an account weighs with others. Anybody can make as many as he likes, and the crystals of the first minute buy
// levels, but nobody can buy time: a player is known once guests have eaten at his place in some minutes of our clock.
// And however many play at one address, another player gains no more by them in a day than by a few friends.
#pragma once
#include "server/footing/account.h"
#include "server/footing/shared.h"

namespace game::server {

void noteGuest(Account& account);                                // one has eaten
void noteAddress(Account& account, const std::string& address);  // from which he plays; none: inside the game
int64_t addressOf(const Account& account);                       // only tells them apart; 0 for none

bool isKnown(const Account& account);
// If he isn't, he is told how long it will take. The words are about "you", unless it is somebody else who is new.
void needKnown(const Account& account, const std::string& who = "你");

// ---- before another player gains by what he does. The town's people mind nobody

bool countsFor(const Account& account, const Account& other);
void needToCountFor(const Account& account, const Account& other);
// For small kindnesses, which are free at once.
bool isAmongTheFew(const Account& account, const Account& other);
void needToBeAmongTheFew(const Account& account, const Account& other);

// ---- a few digits that keep others out of something of a player's

// Whether he has typed them. Wrong ones count for all at his address, and too many are refused whatever he types next.
bool knowsDigits(const Account& account, const Key& guarded, bool areRight);

}  // namespace game::server
