// The settings of a server. build/serve reads them from the command line and from DIR/settings.txt, the server inside
// the game from settings.txt in the player's folder.
#include "server/settings.h"

#include "defs/rules/chat.h"
#include "engine/core/failure.h"
#include "engine/host/settings.h"
#include "engine/values/numbers.h"

namespace game::server {

const SettingTable hostSettings = {
    {"login_port", &kPort, "N", "7050", "TCP port to which games connect first; 0 takes any free one"},
    {"game_port", &kPort, "N", "6000", "TCP port of the game itself"},
    {"info_port", &kPort, "N", "6002", "TCP port of the server's status and weather"},
    {"listen_at", &kAddress, "ADDRESS", "0.0.0.0", "127.0.0.1 keeps other machines out"},
    {"public_address", &kText, "HOST", "", "where players reach the server, if not at the address that they entered"},
    {"min_version", &kNumber, "N", "0", "refuse older versions of the game"},
    {"max_version", &kNumber, "N", "0", "offer an update to older versions"},
    {"update_address", &kText, "URL", "", "where players find the update"},
    {"notice", &kText, "TEXT", "", "shown to players before they log in"},
    {"group_chat", &kOnOrOff, "on|off", "off", "whether the login screen offers the group chat"},
    {"maintenance", &kText, "TEXT", "", "refuse all logins; TEXT says for how long, e.g. 两个小时"},
    {"move_to", &kServer, "HOST:GAME_PORT:INFO_PORT", "", "where this server has moved: players are sent to that one"},
    {"banned_ID", &kText, "TEXT", "",
     "refuse the player with this number, e.g. --banned_1002 骂人; TEXT is the\n"
     "reason that the player reads. Visitors can come back with a new account,\n"
     "unless --new_accounts_at_once is 0"},
    {"certification", &kOnOrOff, "on|off", "off",
     "whether players must give their real names; minors can then play only from\n"
     "20:00 to 21:00, on Friday to Sunday and on public holidays"},
    {"holidays", &kDates, "DATES", "", "the public holidays for this, e.g. 2027-06-09,2027-10-01"},
    {"lessons", &kOnOrOff, "on|off", "on", "whether new players get the tutorial and the lessons"},
    {"free_mb", &kNumber, "N", "500",
     "with less free space on the disk, players can still play, but not send\n"
     "pictures or letters, and no new players are accepted"},
    {"cut_at", &kNumber, "REQUEST", "0", "for tests: close the connection instead of answering this request once"},
    {"clock", &kText, "FILE", "", "for tests: share a clock with the games"},

    {"", nullptr, "", "", "Limits for each IP address. Several players may share one:"},
    {"links_of_an_address", &kNumber, "N", "200", "connections at the same time; each can take 160 KB of memory"},
    {"new_accounts_at_once", &kNumber, "N", "20", "new accounts in a row; 0 accepts no new players"},
    {"new_accounts_a_minute", &kNumber, "N", "3", "new accounts a minute after that"},
    {"wrong_passwords_at_once", &kNumber, "N", "10", "wrong passwords in a row for one account"},
    {"wrong_passwords_a_minute", &kNumber, "N", "12", "wrong passwords a minute after that"},
    {"friends_from_an_address", &kNumber, "N", "5",
     "players a day who can trade with the same player, or give presents or ratings"},
    {"kept_mb_a_day", &kNumber, "N", "100",
     "MB a day of pictures, sounds, letters, chat and furniture that are stored"},
};

std::string hostSetting(const std::string& name) {
  const SettingRow* row = findSetting(hostSettings, name);
  if (!row) fail("there is no setting " + name);
  return setting(name, row->defaultValue);
}

int hostNumber(const std::string& name) { return parseInt(hostSetting(name)); }

std::string reasonOfBan(int userId) { return hostSetting(ChatRules::banOf(userId)); }

std::vector<int> bannedPlayers() {
  static const std::string start = "banned_";
  std::vector<int> players;
  for (const auto& [name, reason] : givenSettings())
    if (name.starts_with(start) && findSetting(hostSettings, name) && !reason.empty())
      players.push_back(parseInt(name.substr(start.size())));
  return players;
}

}  // namespace game::server
