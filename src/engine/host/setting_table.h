// What a program can be told by settings: one table, which makes its help and checks the values that are given.
#pragma once
#include <string>
#include <vector>

namespace game {

struct SettingKind {
  const char* needs;  // completes the message "it needs ..."
  bool (*admits)(const std::string& value);
};
extern const SettingKind kText, kNumber, kPort, kOnOrOff, kAddress, kServer, kDates;

struct SettingRow {
  const char* name;  // "banned_ID" stands for one setting for each number that an account can have
  const SettingKind* kind;
  const char* placeholder = "";  // stands for the value in the help, e.g. "N"
  const char* defaultValue = "";
  const char* help = "";
};

// A row without a kind is a heading in the help.
using SettingTable = std::vector<SettingRow>;

const SettingRow* findSetting(const SettingTable& table, const std::string& name);  // null if there is none
// Explains the settings. `before` and `between` show how to write one: "--" and " " give "--login_port N".
std::string helpOn(const SettingTable& table, const std::string& before, const std::string& between);
// Checks all settings that were given in settings.txt or on the command line. Throws a message for the user if a value
// is wrong. Names that aren't in the table are skipped, because another program may use the same folder.
void checkSettings(const SettingTable& table);
// Logs the names of given settings that are in none of the tables, e.g. because they are misspelt.
void reportUnknownSettings(const std::vector<const SettingTable*>& tables);

}  // namespace game
