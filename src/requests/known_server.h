// What this device remembers of the server that the player is about to enter.
#pragma once
#include <functional>
#include <string>

namespace game::KnownServer {

// ---- the player's restaurants there, by the names of their accounts
bool hasRestaurant(const std::string& account);
void noteRestaurant(const std::string& account, bool isThere = true);

// ---- a visitor's password. Each server has its own, else its operator could log in as this visitor elsewhere.
std::string visitorPassword();

// Servers are identified by their ids, and one could pretend to be another to get its passwords. So if a known server
// has a new address, the player is asked whether that is right, and `then` runs after a yes. In all other cases it runs
// at once.
void ifServerIsGenuine(std::function<void()> then);

}  // namespace game::KnownServer
