// What this device remembers of the server on whose cover the player stands.
#pragma once
#include <functional>
#include <string>

namespace game::KnownServer {

// ---- his restaurants there, by the names that he logs in with
bool hasRestaurant(const std::string& account);
void noteRestaurant(const std::string& account, bool isThere = true);

// ---- a visitor types no password: his game makes one for each server, or a host could log in as his visitor at others
std::string visitorPassword();
std::string formerVisitorPassword();  // once all servers had the same; empty where it needn't be replaced
void visitorPasswordIsReplaced();

// Servers are told apart by ids, and one could claim another's to hear its passwords. So when a known one has a new
// address he is asked; `then` is for a yes, and for all others at once.
void ifItIsReallyHis(std::function<void()> then);

}  // namespace game::KnownServer
