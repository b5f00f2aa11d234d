#include "requests/static_key_values.h"

#include "engine/core/failure.h"
#include "engine/values/numbers.h"

namespace game {

template <class Value, class Parse>
Value StaticKeyValues::parsed(const std::string& key, Value otherwise, Parse parse) const {
  const auto found = maps.find(key);
  if (found != maps.end()) guarded("server setting " + key, [&] { otherwise = Value(parse(found->second)); });
  return otherwise;
}

int StaticKeyValues::getIntValue(const std::string& key, int otherwise) const {
  return parsed(key, otherwise, parseInt);
}
int64_t StaticKeyValues::getLongValue(const std::string& key, int64_t otherwise) const {
  return parsed(key, otherwise, parseLong);
}
float StaticKeyValues::getFloatValue(const std::string& key, float otherwise) const {
  return parsed(key, otherwise, parseFloat);
}
double StaticKeyValues::getDoubleValue(const std::string& key, double otherwise) const {
  return parsed(key, otherwise, parseFloat);
}
bool StaticKeyValues::getBoolean(const std::string& key, bool otherwise) const {
  return parsed(key, otherwise, parseBool);
}
std::string StaticKeyValues::getStringValue(const std::string& key, const std::string& otherwise) const {
  const auto found = maps.find(key);
  return found == maps.end() ? otherwise : found->second;
}

}  // namespace game
