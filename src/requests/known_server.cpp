#include "requests/known_server.h"

#include <map>
#include <set>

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

// ---- the notes: a credential for each address

namespace {

struct Notes {
  std::string server;              // its id; empty if the player hasn't been there
  std::string password;            // the visitor's
  int64_t lastLogin = 0;           // ms since 1970; 0 if no login has succeeded yet
  std::set<std::string> accounts;  // with which the player has had a restaurant at this address
};

}  // namespace

static const std::string kNotes = "restaurants at ";  // begins the name of the credential

static Notes read(const std::string& place) {
  Notes notes;
  const auto part = split(Credentials::get(kNotes + place).value_or(""), "\t");
  if (part.size() >= 3)
    guarded(kNotes + place, [&] { notes = {part[0], part[1], parseLong(part[2]), {part.begin() + 3, part.end()}}; });
  return notes;
}

static bool write(const std::string& place, const Notes& notes) {
  std::string text = notes.server + "\t" + notes.password + "\t" + std::to_string(notes.lastLogin);
  for (const std::string& account : notes.accounts) text += "\t" + account;
  return Credentials::put(kNotes + place, text);
}

// Scripts of the present server can read the notes of its address. So if there is another server now, those of the
// former one get this name.
static std::string formerlyAt(const std::string& address, const std::string& server) {
  return address + ", server " + server;
}

// ---- the present server

static int id() {
  const Ref<ServerDefBean> server = ClientHelper::getInstance()->getBestServer();
  return server ? server->Id : 0;
}

bool isKnown() { return read(PellixStatic::address()).server == std::to_string(id()); }

std::optional<std::string> visitorPassword() {
  if (isKnown()) return read(PellixStatic::address()).password;
  const Notes here{std::to_string(id()), Credentials::random()};
  return write(PellixStatic::address(), here) ? std::optional(here.password) : std::nullopt;
}

static void change(const std::function<void(Notes& here)>& change) {
  Notes here = read(PellixStatic::address());
  change(here);
  write(PellixStatic::address(), here);
}

void noteLogin(const std::string& account) {
  change([&](Notes& here) {
    here.accounts.insert(account);
    here.lastLogin = Clock::now();
  });
}

bool hasRestaurant(const std::string& account) { return read(PellixStatic::address()).accounts.contains(account); }
void forgetRestaurant(const std::string& account) {
  change([&](Notes& here) { here.accounts.erase(account); });
}

// ---- another server at this address, or this server at another address

// Returns the notes of the latest login on this server, and their place. If there was none, the notes are new.
static std::pair<std::string, Notes> latestLogin() {
  std::pair<std::string, Notes> latest{"", {std::to_string(id()), Credentials::random()}};
  for (const std::string& name : Credentials::names()) {
    if (!name.starts_with(kNotes)) continue;
    const std::string place = name.substr(kNotes.size());
    const Notes notes = read(place);
    if (notes.server == latest.second.server && notes.lastLogin > latest.second.lastLogin) latest = {place, notes};
  }
  return latest;
}

// Replaces the notes of the server that was here before.
static void useHere(const std::string& place, Notes notes) {
  const std::string address = PellixStatic::address();
  Notes former = read(address);
  if (!former.server.empty()) {
    write(formerlyAt(address, former.server), former);
    UIUntils::putLoginAside(formerlyAt(address, former.server));
  }
  notes.accounts.merge(former.accounts);
  write(address, notes);
  if (!place.empty()) UIUntils::takeLoginFrom(place);
}

void ifGenuine(const std::function<void()>& then) {
  const auto goOn = [then] {
    PellixStatic::showFolderOfServer(id());
    then();
  };
  if (isKnown()) return goOn();
  const auto [place, notes] = latestLogin();
  const auto useAndGoOn = [=] {
    useHere(place, notes);
    goOn();
  };
  if (place.empty()) return useAndGoOn();
  const std::string address = place.substr(0, place.find(','));
  UIHelp::showTip(filled("这台服务器说，它是你在{0}\n玩过的那台，只是换了地址。\n真的换过吗？",
                         address == "home" ? "自己家" : " " + replaced(address, " ", ":")),
                  "换过", textOf(CoverText::leaveGame), [useAndGoOn](int button) {
                    if (button == Tip::TIP_CONFIRM)
                      useAndGoOn();
                    else
                      JniHandler::getInstance()->killPid();
                  });
}

// ---- the first builds of the game
// They noted the player's accounts at each address, and kept a visitor's password for each server.

static std::set<std::string> accountsIn(const std::string& list) {  // e.g. "|QQ#lili|DI#device|"
  const auto accounts = split(list, "|");
  return {accounts.begin(), accounts.end()};
}

static Notes notesOfFirstBuilds(const std::string& address, const std::map<std::string, std::string>& passwords) {
  Notes notes{.accounts = accountsIn(Preferences::get(kNotes + address, ""))};
  for (const auto& [server, password] : passwords) {
    if (!Preferences::has(address + " at " + server)) continue;
    if (!notes.server.empty()) write(formerlyAt(address, notes.server), notes);
    notes = {server, password, Clock::now(), notes.accounts};
  }
  return notes;
}

void readNotesOfFirstBuilds() {
  static const std::string kPassword = "visitor at ";
  std::map<std::string, std::string> passwords;  // by the server's id
  for (const std::string& name : Credentials::names())
    if (name.starts_with(kPassword)) passwords[name.substr(kPassword.size())] = Credentials::get(name).value_or("");
  for (const std::string& name : Preferences::names()) {
    const std::string address = name.starts_with(kNotes) ? name.substr(kNotes.size()) : "";
    const bool isAddress = address == "home" || address.find(' ') != address.npos;  // else it is a server's id
    if (!isAddress || Credentials::get(name)) continue;
    if (!write(address, notesOfFirstBuilds(address, passwords))) return;
  }
  for (const auto& [server, password] : passwords) Credentials::remove(kPassword + server);
}

}  // namespace game::KnownServer
