// What a program can be told by settings: one table, which makes its help and checks the values that are given.
#pragma once
#include <string>
#include <vector>

namespace game {

struct SettingKind {
  const char* needs;  // completes the message "it needs ..."
  bool (*admits)(const std::string& value);
};
extern const SettingKind kText, kNumber, kPort, kOnOrOff, kAddress, kServer;

struct SettingRow {
  const char* name;  // "banned_ID" stands for one setting for each number
  const SettingKind* kind;
  const char* value = "";  // its name in the help
  const char* usual = "";  // the value if none is given
  const char* help = "";
};

// A row without a kind is a heading in the help.
using SettingTable = std::vector<SettingRow>;

const SettingRow* findSetting(const SettingTable& table, const std::string& name);  // null: unknown
std::string helpOn(const SettingTable& table);
// Of all settings that are given, in settings.txt or on the command line. Throws a sentence for the user; names that
// aren't in the table pass, for they may be meant for another program with the same folder.
void checkSettings(const SettingTable& table);

}  // namespace game
