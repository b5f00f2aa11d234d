// Settings that the server gives at login, by name.
#pragma once
#include <map>
#include <string>

namespace game {

class StaticKeyValues {
 public:
  static inline StaticKeyValues* instance = nullptr;  // the last one made

  StaticKeyValues() { instance = this; }
  ~StaticKeyValues() {
    if (instance == this) instance = nullptr;
  }
  void put(const std::string& key, const std::string& value) { maps[key] = value; }
  void clear() { maps.clear(); }

  // These return `otherwise` also if the text is no number or truth value.
  int getIntValue(const std::string& key, int otherwise = 0) const;
  int64_t getLongValue(const std::string& key, int64_t otherwise = 0) const;  // for scripts
  float getFloatValue(const std::string& key, float otherwise = 0) const;     // for scripts
  double getDoubleValue(const std::string& key, double otherwise = 0) const;  // for scripts
  bool getBoolean(const std::string& key, bool otherwise) const;
  std::string getStringValue(const std::string& key, const std::string& otherwise = "") const;  // for scripts

 private:
  template <class Value, class Parse>
  Value parsed(const std::string& key, Value otherwise, Parse parse) const;

  std::map<std::string, std::string> maps;
};

}  // namespace game
