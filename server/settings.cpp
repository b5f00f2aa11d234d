// All that a host can set: build/serve takes it on the command line and in DIR/settings.txt, and the server inside the
// game in settings.txt of the player's folder.
#include "server/settings.h"

#include "engine/core/failure.h"
#include "engine/host/settings.h"
#include "engine/values/numbers.h"

namespace game::server {

const SettingTable hostSettings = {
    {"login_port", &kPort, "N", "7050", "0 is any free one. The same for"},
    {"game_port", &kPort, "N", "6000"},
    {"info_port", &kPort, "N", "6002"},
    {"listen_at", &kAddress, "ADDRESS", "0.0.0.0", "127.0.0.1 keeps other machines out"},
    {"public_address", &kText, "HOST", "", "where games find this server, if not at the address that they called"},
    {"min_version", &kNumber, "N", "0", "older games are turned away"},
    {"max_version", &kNumber, "N", "0", "older ones are offered the update"},
    {"update_address", &kText, "ADDRESS", "", "where it is found"},
    {"notice", &kText, "TEXT", "", "players read it before they log in"},
    {"group_chat", &kOnOrOff, "on", "off", "whether the cover offers the group chat"},
    {"maintenance", &kText, "TEXT", "", "how long it will take; meanwhile nobody logs in"},
    {"move_to", &kServer, "HOST:GAME_PORT:INFO_PORT", "", "logins are sent there"},
    {"banned_ID", &kText, "TEXT", "",
     "the reason why the player with this number may not log in. Who plays as a\n"
     "visitor can come back as somebody new, unless --new_accounts_at_once is 0"},
    {"certification", &kOnOrOff, "on", "off", "whether players give their real names, and minors keep to their hour"},
    {"holidays", &kText, "DATES", "",
     "e.g. 2027-06-09,2027-10-01: public holidays, on which minors have their hour, too"},
    {"lessons", &kOnOrOff, "off", "on", "whether new players get the tutorial and the lessons"},
    {"free_mb", &kNumber, "N", "500",
     "with less free on the disk, players can play but send nothing that stays,\nand nobody new gets in"},
    {"cut_at", &kNumber, "REQUEST", "", "for tests: the link is cut in place of the answer to the first such request"},
    {"clock", &kText, "FILE", "", "for tests: goes by a clock that it shares with its games"},

    {"", nullptr, "", "", "For each address from which players call, many of whom may share one:"},
    {"links_of_an_address", &kNumber, "N", "200", "each adds 160 KB to what may wait here for all of them"},
    {"new_accounts_at_once", &kNumber, "N", "20", "0 takes no new players at all"},
    {"new_accounts_a_minute", &kNumber, "N", "3", "once those are used up"},
    {"wrong_passwords_at_once", &kNumber, "N", "10", "for one account"},
    {"wrong_passwords_a_minute", &kNumber, "N", "12", "once those are used up"},
    {"friends_from_an_address", &kNumber, "N", "5", "a day who trade with one player, give to him or judge him"},
    {"kept_mb_a_day", &kNumber, "N", "100", "pictures, sounds, chat, letters and furniture that stay in DIR"},
};

int hostNumber(const std::string& name) {
  const SettingRow* row = findSetting(hostSettings, name);
  if (!row) fail("there is no setting " + name);
  return numberSetting(name, *row->usual ? parseInt(row->usual) : 0);
}

}  // namespace game::server
