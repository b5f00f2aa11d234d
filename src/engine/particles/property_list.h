// An XML property list as particle editors write it: <plist><dict><key>speed</key><real>40</real> ...
// Only the text of a value counts, not its element.
#pragma once
#include <map>
#include <string>
#include <string_view>

namespace game {

class PropertyList {
 public:
  explicit PropertyList(std::string_view xml);  // throws if it isn't one, or has a key twice

  bool has(const std::string& key) const { return values_.contains(key); }
  // These throw if the key is missing or its value has another form. The message names the key.
  const std::string& text(const std::string& key) const;
  float number(const std::string& key) const;
  int whole(const std::string& key) const;
  bool flag(const std::string& key) const;

 private:
  std::map<std::string, std::string> values_;
};

}  // namespace game
