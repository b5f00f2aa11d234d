// What the game remembers of the server that the player is about to enter: the player's restaurants there, and a
// visitor's password. It is saved under the server's id, see `PellixStatic::serverId`.
#pragma once
#include <functional>
#include <optional>
#include <string>

namespace game::KnownServer {

// Returns the password for a visitor on this server; none if the device is full. It is made up once and never changes,
// so a restaurant that comes back from a backup can still be entered. Each server has another one, or its operator
// could log in as this visitor elsewhere.
std::optional<std::string> visitorPassword();

// Whether the player has had a restaurant with this account on this server, or on one that was at this address before:
// if the host has set up a new server, the player has to learn that the restaurant is gone.
bool hasRestaurant(const std::string& account);
void noteRestaurant(const std::string& account);
void forgetRestaurant(const std::string& account);

// Enters the server, and then runs `then`. A server could claim the id of another to get what the game has saved for
// that one. So if the player has played on a server with this id at another address, this first asks whether the server
// has moved. A no ends the game. Call it before a script of this server runs, which could answer the question itself.
void ifGenuine(const std::function<void()>& then);
bool isKnown();  // whether this server was entered at this address last

void readNotesOfFirstBuilds();  // converts what they have stored, once

}  // namespace game::KnownServer
