// What an installation keeps beside the game's own files: preferences, secrets and settings.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace game {

// Values by key. They are written at the end of a frame in which one has changed.
class Preferences {
 public:
  static int get(const std::string& key, int otherwise);
  static float get(const std::string& key, float otherwise);
  static std::string get(const std::string& key, const std::string& otherwise);
  static std::string get(const std::string& key, const char* otherwise) { return get(key, std::string(otherwise)); }
  static void set(const std::string& key, int value);
  static void set(const std::string& key, float value);
  static void set(const std::string& key, const std::string& value);
  static void remove(const std::string& key);
  static bool has(const std::string& key);
  static std::vector<std::string> names();
  static void save();

  // ---- the same, by the names that scripts and screens use
  static Preferences* getInstance();
  static bool getBoolean(const std::string& key, bool otherwise) { return get(key, int(otherwise)) == 1; }
  static int getInt(const std::string& key, int otherwise) { return get(key, otherwise); }        // for scripts
  static float getFloat(const std::string& key, float otherwise) { return get(key, otherwise); }  // for scripts
  static void putBoolean(const std::string& key, bool value) { set(key, int(value)); }
  static void putInt(const std::string& key, int value) { set(key, value); }
  static void putFloat(const std::string& key, float value) { set(key, value); }
};

// Secrets, encrypted with a key of this installation and readable for this user only. Never put them into settings or
// logs.
class Credentials {
 public:
  static bool put(const std::string& name, const std::string& secret);
  static std::optional<std::string> get(const std::string& name);
  static void remove(const std::string& name);
  static std::vector<std::string> names();
  static std::string random();                      // 32 hex digits that nobody can guess
  static std::string own(const std::string& name);  // such digits, created when first asked for
};

// Settings of this installation: "settings.txt" in the data folder, with lines of `name = value`. For addresses, keys
// and developers' switches. The game only reads them.
std::string setting(const std::string& name, const std::string& otherwise = "");
int numberSetting(const std::string& name, int otherwise);                // a value that isn't a number is logged once
void overrideSetting(const std::string& name, const std::string& value);  // for the command line
const std::map<std::string, std::string>& givenSettings();                // from settings.txt and the command line

}  // namespace game
