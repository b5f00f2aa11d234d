#include "engine/host/setting_table.h"

#include <arpa/inet.h>

#include <algorithm>
#include <ctime>

#include "engine/core/failure.h"
#include "engine/core/log.h"
#include "engine/host/settings.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

// ---- kinds

static bool isNumberUpTo(const std::string& value, int highest) {
  try {
    const int number = parseInt(value);
    return number >= 0 && number <= highest;
  } catch (const Failure&) {
    return false;
  }
}

static bool isPort(const std::string& value) { return isNumberUpTo(value, 65535); }

static bool isServer(const std::string& value) {
  const auto parts = split(value, ":");
  return value.empty() || (parts.size() == 3 && !parts[0].empty() && isPort(parts[1]) && isPort(parts[2]));
}

static bool isAddress(const std::string& value) {
  in_addr address;
  return inet_pton(AF_INET, value.c_str(), &address) == 1;
}

static bool isDate(const std::string& text) {
  std::tm date{};
  char written[16];
  if (!strptime(trimmed(text).c_str(), "%Y-%m-%d", &date)) return false;
  timegm(&date);  // turns February 31 into March 3
  return trimmed(text) == std::string(written, std::strftime(written, sizeof written, "%Y-%m-%d", &date));
}

static bool areDates(const std::string& value) {
  return value.empty() || std::ranges::all_of(split(value, ","), isDate);
}

const SettingKind kText = {"a text", [](auto&) { return true; }};
const SettingKind kNumber = {"a number from 0", [](auto& value) { return isNumberUpTo(value, INT32_MAX); }};
const SettingKind kPort = {"a number from 0 to 65535", isPort};
const SettingKind kOnOrOff = {"\"on\" or \"off\"", [](auto& value) { return value == "on" || value == "off"; }};
const SettingKind kAddress = {"an address like 127.0.0.1", isAddress};
const SettingKind kServer = {"HOST:GAME_PORT:INFO_PORT", isServer};
const SettingKind kDates = {"dates like 2027-10-01, separated by commas", areDates};

// ---- the table

static bool isNamed(const SettingRow& row, const std::string& name) {
  const std::string known = row.name;
  if (!row.kind || !known.ends_with("_ID")) return row.kind && name == known;
  const std::string beginning = known.substr(0, known.size() - 2);
  if (!name.starts_with(beginning)) return false;
  const std::string id = name.substr(beginning.size());
  return id.find_first_not_of("0123456789") == id.npos && isNumberUpTo(id, INT32_MAX);
}

const SettingRow* findSetting(const SettingTable& table, const std::string& name) {
  const auto found = std::ranges::find_if(table, [&](auto& row) { return isNamed(row, name); });
  return found == table.end() ? nullptr : &*found;
}

static std::string helpOn(const SettingRow& row, const std::string& before, const std::string& between) {
  constexpr size_t column = 31;
  const std::string indent(column, ' ');
  std::string line = "  " + before + row.name + between + row.placeholder;
  line += line.size() < column ? std::string(column - line.size(), ' ') : "\n" + indent;
  line += replaced(row.help, "\n", "\n" + indent);
  return line + (*row.defaultValue ? " (default: " + std::string(row.defaultValue) + ")\n" : "\n");
}

std::string helpOn(const SettingTable& table, const std::string& before, const std::string& between) {
  std::string text;
  for (const SettingRow& row : table)
    text += row.kind ? helpOn(row, before, between) : "\n" + std::string(row.help) + "\n\n";
  return text;
}

void checkSettings(const SettingTable& table) {
  for (const auto& [name, value] : givenSettings())
    if (const SettingRow* row = findSetting(table, name); row && !row->kind->admits(value))
      fail("wrong value for the setting " + name + ": \"" + value + "\". It needs " + row->kind->needs);
}

void reportUnknownSettings(const std::vector<const SettingTable*>& tables) {
  for (const auto& [name, value] : givenSettings())
    if (std::ranges::none_of(tables, [&](auto* table) { return findSetting(*table, name); }))
      Log::write(Log::normal, "settings.txt: there is no setting " + name);
}

}  // namespace game
