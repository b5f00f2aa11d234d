#include "requests/known_server.h"

#include <algorithm>
#include <set>

#include "common/installation.h"
#include "device/jni_handler.h"
#include "engine/core/log.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "requests/client_helper.h"
#include "text/names/account.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game::KnownServer {

static std::string id() {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->getBestServer();
  return std::to_string(server ? server->Id : 0);
}

std::optional<std::string> visitorPassword() {
  std::optional<std::string> password;
  guarded("the visitor's password", [&] { password = Credentials::own("visitor at " + id()); });
  return password;
}

// ---- the player's restaurants on each server

namespace {

struct Restaurants {
  std::string address;             // of the latest login on this server; empty if there was none
  std::set<std::string> accounts;  // e.g. "QQ#lili"
};

}  // namespace

static const std::string kRestaurants = "restaurants at ";  // begins the name of the credential

static Restaurants restaurantsAt(const std::string& server) {
  const auto part = split(Credentials::get(kRestaurants + server).value_or(""), "\t");
  return {part[0], {part.begin() + 1, part.end()}};
}

static bool save(const std::string& server, const Restaurants& all) {
  std::string text = all.address;
  for (const std::string& account : all.accounts) text += "\t" + account;
  return Credentials::put(kRestaurants + server, text);
}

bool hasRestaurant(const std::string& account) { return restaurantsAt(id()).accounts.contains(account); }

void noteRestaurant(const std::string& account) {
  Restaurants here = restaurantsAt(id());
  here.address = PellixStatic::address();
  here.accounts.insert(account);
  save(id(), here);
}

void forgetRestaurant(const std::string& account) {
  Restaurants here = restaurantsAt(id());
  here.accounts.erase(account);
  save(id(), here);
}

// ---- entering a server

bool isKnown() { return PellixStatic::serverId == id(); }

// Takes over the accounts of the server that was at this address before; see `hasRestaurant`.
static void enter() {
  Restaurants here = restaurantsAt(id());
  here.accounts.merge(restaurantsAt(PellixStatic::serverId).accounts);
  save(id(), here);
  PellixStatic::enterServer(id());
  UIUntils::recallLogin();
}

void ifGenuine(const std::function<void()>& then) {
  if (isKnown()) return then();
  const auto enterAndGoOn = [then] {
    enter();
    then();
  };
  const std::string before = restaurantsAt(id()).address;
  if (before.empty() || before == PellixStatic::address()) return enterAndGoOn();
  UIHelp::showTip(
      filled("这台服务器说，它是你在{0}\n玩过的那台，只是换了地址。\n真的换过吗？\n拿不准就先问问开服的朋友。",
             before == "home" ? "自己家" : " " + replaced(before, " ", ":")),
      "换过", textOf(CoverText::leaveGame), [enterAndGoOn](int button) {
        if (button == Tip::TIP_CONFIRM)
          enterAndGoOn();
        else
          JniHandler::getInstance()->killPid();
      });
}

// ---- the first builds of the game
// They kept lists of the player's accounts in the preferences, by server id and by address. For visitors they also
// noted which server was at which address. Scripts can change the preferences, so this is used only before the first of
// them runs, when no server has been entered yet.

void readNotesOfFirstBuilds() {
  const auto isOfAddress = [](const std::string& name) { return name.starts_with("server at "); };
  if (std::ranges::any_of(Credentials::names(), isOfAddress)) return;
  std::set<std::string> servers;  // ids and addresses
  for (const std::string& name : Preferences::names())
    if (name.starts_with(kRestaurants)) servers.insert(name.substr(kRestaurants.size()));
  for (const std::string& server : servers) {
    Restaurants there;
    for (const std::string& account : split(Preferences::get(kRestaurants + server, ""), "|"))
      if (!account.empty()) there.accounts.insert(account);
    for (const std::string& address : servers) {
      if (!Preferences::has(address + " at " + server)) continue;
      there.address = address;
      Credentials::put("server at " + address, server);
    }
    if (save(server, there)) Preferences::remove(kRestaurants + server);  // else the device is full
  }
  UIUntils::readLoginsOfFirstBuilds();
}

}  // namespace game::KnownServer
