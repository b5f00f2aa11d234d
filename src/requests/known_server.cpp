#include "requests/known_server.h"

#include <algorithm>
#include <array>

#include "common/installation.h"
#include "engine/host/settings.h"
#include "engine/values/texts.h"
#include "model/beans/server.h"
#include "requests/client_helper.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/user_info.h"

namespace game::KnownServer {

static int idHere() {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->getBestServer();
  return server ? server->Id : 0;
}
static std::string address() { return PellixStatic::joinedServer.empty() ? "home" : PellixStatic::joinedServer; }
static std::string here(const std::string& what) { return what + " at " + std::to_string(idHere()); }

// ---- restaurants, as "|QQ#lili|DI#device|": a list by server id and one by address, since either can change

static const std::string kNone = "|";

static std::array<std::string, 2> listsHere() { return {here("restaurants"), "restaurants at " + address()}; }

bool hasRestaurant(const std::string& account) {
  return std::ranges::any_of(listsHere(), [&](const std::string& list) {
    return Preferences::get(list, kNone).find("|" + account + "|") != std::string::npos;
  });
}

void noteRestaurant(const std::string& account, bool isThere) {
  for (const std::string& list : listsHere()) {
    const std::string others = replaced(Preferences::get(list, kNone), "|" + account + "|", "|");
    Preferences::set(list, isThere ? others + account + "|" : others);
  }
}

// ---- the password of a visitor

static bool hasVisitorPassword() { return Credentials::get(here("visitor")).has_value(); }

std::string visitorPassword() { return Credentials::own(here("visitor")); }

// ---- a new id or address

static bool isKnown() { return hasVisitorPassword() || PellixStatic::hasFilesOf(idHere()); }

static bool isOnThisMachine() {
  return std::ranges::any_of(std::array{"home", "127.0.0.1", "localhost"},
                             [](const char* name) { return address().find(name) != std::string::npos; });
}

void ifServerIsGenuine(std::function<void()> then) {
  const std::string place = here(address()), anyVisit = "visitor came to " + address();
  const auto goOn = [=] {
    for (const std::string& note : {place, anyVisit}) Preferences::set(note, 1);
    then();
  };
  // Only visits are noted. A player who has logged in here in another way, e.g. by a typed name, knows the server, too.
  const bool hasOtherLogin = UIUntils::hasLoginHere() && !Preferences::has(anyVisit);
  if (!isKnown() || isOnThisMachine() || Preferences::has(place) || hasOtherLogin) return goOn();
  UIHelp::showTip("这台服务器说，它是你玩过的那台，\n只是换了地址。真的换过吗？", "换过", "先问问朋友",
                  ifConfirmed(goOn));
}

}  // namespace game::KnownServer
