#include "requests/own_restaurants.h"

#include <algorithm>
#include <vector>

#include "common/installation.h"
#include "defs/numbers/login_types.h"
#include "device/jni_handler.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "requests/client_helper.h"
#include "ui/core/ui_feedback.h"

namespace game::OwnRestaurants {

static std::string address() { return PellixStatic::joinedServer.empty() ? "home" : PellixStatic::joinedServer; }

static std::string server() {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->getBestServer();
  return std::to_string(server ? server->Id : 0);
}

// ---- the table: a line for each restaurant, the newest first

static const std::string kTable = "restaurants";  // name of the credential

static std::vector<OwnRestaurant> readTable() {
  std::vector<OwnRestaurant> table;
  for (const std::string& line : split(Credentials::get(kTable).value_or(""), "\n"))
    if (const auto part = split(line, "\t"); part.size() == 5)
      table.push_back({part[0], part[1], part[2] == "1", part[3], part[4]});
  return table;
}

// The same restaurant can have several addresses. With another password, it was one that no longer exists. It is kept,
// because the server can come back from a backup that has it.
bool save(OwnRestaurant restaurant) {
  std::string text;
  const auto add = [&](const OwnRestaurant& one) {
    text += one.account + "\t" + one.password + "\t" + std::to_string(one.isOpen) + "\t" + one.server + "\t" +
            one.address + "\n";
  };
  restaurant.server = server();
  restaurant.address = address();
  add(restaurant);
  for (const OwnRestaurant& one : readTable()) {
    const bool isSame = one.account == restaurant.account && one.server == restaurant.server;
    if (!isSame || one.address != restaurant.address || one.password != restaurant.password) add(one);
  }
  return Credentials::put(kTable, text);
}

// The first builds of the game had no table. They kept a visitor's password for each server, and noted its addresses.
static void addNoteOfFirstBuilds(std::vector<OwnRestaurant>& table) {
  const auto password = Credentials::get("visitor at " + server());
  const std::string visitor = PellixStatic::LOGIN_TYPE_DEVICEID + "#" + JniHandler::getInstance()->getDeviceId();
  if (!password) return;
  const bool isKnownHere = Preferences::has(address() + " at " + server());
  table.push_back({visitor, *password, true, server(), isKnownHere ? address() : ""});
}

// If the known address has another server now, returns the restaurant on the former one, because several servers at one
// address can share their accounts. A server that doesn't know the account says so.
std::optional<OwnRestaurant> here(const std::string& account) {
  std::vector<OwnRestaurant> table = readTable();
  addNoteOfFirstBuilds(table);
  const auto fit = [&](const OwnRestaurant& one) {
    const bool isThisServer = one.server == server(), isThisAddress = one.address == address();
    if (one.account != account) return 0;
    return isThisServer ? 2 + isThisAddress : isThisAddress && one.isOpen;
  };
  const auto best = std::ranges::max_element(table, {}, fit);
  return best != table.end() && fit(*best) > 0 ? std::optional(*best) : std::nullopt;
}

std::optional<std::string> passwordExcept(const std::string& account, const std::set<std::string>& wrong) {
  std::vector<OwnRestaurant> table = readTable();
  addNoteOfFirstBuilds(table);
  for (const OwnRestaurant& one : table)
    if (one.account == account && one.server == server() && !wrong.contains(one.password)) return one.password;
  return std::nullopt;
}

// ---- servers with a new address

void askWhetherMoved(const std::function<void()>& then) {
  UIHelp::showTip("这台服务器说，它是你玩过的那台，\n只是换了地址。真的换过吗？", "换过", "先问问朋友",
                  ifConfirmed(then));
}

bool asksWhetherMoved(const std::string& account, const std::function<void()>& then) {
  const auto known = here(account);
  if (!known || known->server != server() || known->address == address()) return false;
  if (PellixStatic::isServerOnThisMachine()) return false;
  askWhetherMoved([=] {
    save(*known);
    then();
  });
  return true;
}

}  // namespace game::OwnRestaurants
