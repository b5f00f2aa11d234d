// What the game remembers of the server that the player is about to enter, apart for each address that the player has
// joined.
#pragma once
#include <functional>
#include <optional>
#include <string>

namespace game::KnownServer {

// Returns the password for a visitor on this server; none if the device is full. It is made up once and never changes,
// so a restaurant that comes back from a backup can still be entered. Each server has another one, or its operator
// could log in as this visitor elsewhere.
std::optional<std::string> visitorPassword();

void noteLogin(const std::string& account);
// Whether the player has had a restaurant at this address. If it was on another server, the host has set up a new one,
// and the player has to learn that the restaurant is gone.
bool hasRestaurant(const std::string& account);
void forgetRestaurant(const std::string& account);

// Servers are told apart by their ids, and one could claim the id of another to get its logins. So if the player has
// been on a server with this id, but only at other addresses, this asks whether the server has moved. A yes copies all
// logins to this address, and a no ends the game. `then` runs after a yes, or at once if there is nothing to ask. Call
// it before a script of this server runs, which could answer the question itself.
void ifGenuine(const std::function<void()>& then);
bool isKnown();  // whether that was done for this server at this address

void readNotesOfFirstBuilds();  // converts what they have stored, once

}  // namespace game::KnownServer
