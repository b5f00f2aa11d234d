#include "requests/known_server.h"

#include <algorithm>
#include <set>
#include <vector>

#include "common/installation.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/host/settings.h"
#include "engine/scene/clock.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"
#include "requests/client_helper.h"
#include "text/names/account.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game::KnownServer {

// ---- the tables: a credential for each address

namespace {

struct Line {
  std::string server;              // its id
  std::string password;            // the visitor's
  int64_t lastLogin = 0;           // ms since 1970; 0 if no login has succeeded yet
  std::set<std::string> accounts;  // with which the player has logged in
};
using Table = std::vector<Line>;

}  // namespace

static const std::string kTable = "restaurants at ";  // begins the name of the credential

static Table read(const std::string& address) {
  Table table;
  const std::string text = Credentials::get(kTable + address).value_or("");
  guarded(kTable + address, [&] {
    for (const std::string& line : split(text, "\n"))
      if (const auto part = split(line, "\t"); part.size() >= 3)
        table.push_back({part[0], part[1], parseLong(part[2]), {part.begin() + 3, part.end()}});
  });
  return table;
}

static bool write(const std::string& address, const Table& table) {
  std::string text;
  for (const Line& line : table) {
    text += line.server + "\t" + line.password + "\t" + std::to_string(line.lastLogin);
    for (const std::string& account : line.accounts) text += "\t" + account;
    text += "\n";
  }
  return Credentials::put(kTable + address, text);
}

static Line& lineOf(Table& table, const std::string& server) {
  const auto known = std::ranges::find(table, server, &Line::server);
  return known != table.end() ? *known : table.emplace_back(server, Credentials::random());
}

// ---- the present server

static std::string server() {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->getBestServer();
  return std::to_string(server ? server->Id : 0);
}

std::optional<std::string> visitorPassword() {
  Table table = read(PellixStatic::address());
  const size_t known = table.size();
  const std::string password = lineOf(table, server()).password;
  const bool isKept = table.size() == known || write(PellixStatic::address(), table);
  return isKept ? std::optional(password) : std::nullopt;
}

bool hasRestaurant(const std::string& account) {
  return std::ranges::any_of(read(PellixStatic::address()),
                             [&](const Line& line) { return line.accounts.contains(account); });
}

void noteLogin(const std::string& account) {
  Table table = read(PellixStatic::address());
  Line& here = lineOf(table, server());
  here.accounts.insert(account);
  here.lastLogin = Clock::now();
  write(PellixStatic::address(), table);
}

void forgetRestaurant(const std::string& account) {
  Table table = read(PellixStatic::address());
  for (Line& line : table) line.accounts.erase(account);
  write(PellixStatic::address(), table);
}

// ---- a server with a new address

// Returns the latest login on the present server, and its address.
static std::pair<std::string, Line> latestLogin() {
  std::pair<std::string, Line> latest;
  for (const std::string& name : Credentials::names()) {
    if (!name.starts_with(kTable)) continue;
    const std::string address = name.substr(kTable.size());
    for (const Line& line : read(address))
      if (line.server == server() && line.lastLogin > latest.second.lastLogin) latest = {address, line};
  }
  return latest;
}

void ifGenuine(const std::function<void()>& then) {
  Table here = read(PellixStatic::address());
  const auto [formerAddress, latest] = latestLogin();
  if (lineOf(here, server()).lastLogin || !latest.lastLogin) return then();
  lineOf(here, server()) = latest;
  const auto takeOver = [=] {
    write(PellixStatic::address(), here);
    UIUntils::takeLoginFrom(formerAddress);
    then();
  };
  if (PellixStatic::isServerOnThisMachine()) return takeOver();
  UIHelp::showTip("这台服务器说，它是你玩过的那台，\n只是换了地址。真的换过吗？", "换过", textOf(CoverText::leaveGame),
                  [takeOver](int button) {
                    if (button == Tip::TIP_CONFIRM)
                      takeOver();
                    else
                      JniHandler::getInstance()->killPid();
                  });
}

// ---- the first builds of the game
// They kept a visitor's password for each server, and noted at which addresses the server was.

static std::set<std::string> accountsIn(const std::string& list) {  // e.g. "|QQ#lili|DI#device|"
  const auto accounts = split(list, "|");
  return {accounts.begin(), accounts.end()};
}

void readNotesOfFirstBuilds() {
  static const std::string kPassword = "visitor at ", kAddress = "visitor came to ";
  for (const std::string& secret : Credentials::names()) {
    if (!secret.starts_with(kPassword)) continue;
    const std::string id = secret.substr(kPassword.size()), password = Credentials::get(secret).value_or("");
    for (const std::string& note : Preferences::names()) {
      const std::string address = note.starts_with(kAddress) ? note.substr(kAddress.size()) : "";
      if (!Preferences::has(address + " at " + id)) continue;
      Table table = read(address);
      lineOf(table, id) = {id, password, Clock::now(), accountsIn(Preferences::get("restaurants at " + address, ""))};
      if (!write(address, table)) return;
    }
    Credentials::remove(secret);
  }
}

}  // namespace game::KnownServer
