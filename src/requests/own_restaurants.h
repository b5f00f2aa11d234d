// The restaurants for which the player has typed no account: those of a visitor, and of accounts at other services. The
// game makes up their passwords, and keeps them in a table with the servers' ids and addresses.
#pragma once
#include <functional>
#include <optional>
#include <set>
#include <string>

namespace game {

struct OwnRestaurant {
  std::string account, password;
  bool isOpen = false;          // whether the server has opened the account, as far as the game knows
  std::string server, address;  // the server's id, and the address that the player has joined; set by `save`
};

namespace OwnRestaurants {

// Returns the restaurant of this account on the present server; none if the player has never wanted one there.
std::optional<OwnRestaurant> here(const std::string& account);
// Returns another password that this account has had on the present server; none if all of them are wrong.
std::optional<std::string> passwordExcept(const std::string& account, const std::set<std::string>& wrong);
// Adds the restaurant, as one on the present server. Returns false if the device is full.
bool save(OwnRestaurant restaurant);

// Asks whether a known server is at a new address now. `then` runs after a yes.
void askWhetherMoved(const std::function<void()>& then);
// Servers are told apart by their ids, and one could claim the id of another to get a login for it. So if the account
// has a restaurant on a server with this id, but at another address, this asks the player whether the server has moved,
// and returns true. `then` runs after a yes.
bool asksWhetherMoved(const std::string& account, const std::function<void()>& then);

}  // namespace OwnRestaurants

}  // namespace game
