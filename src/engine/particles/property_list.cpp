#include "engine/particles/property_list.h"

#include <cmath>
#include <pugixml.hpp>

#include "engine/core/failure.h"
#include "engine/values/numbers.h"

namespace game {

PropertyList::PropertyList(std::string_view xml) {
  pugi::xml_document document;
  if (const auto result = document.load_buffer(xml.data(), xml.size()); !result) fail(result.description());
  const pugi::xml_node root = document.document_element();
  if (std::string_view(root.name()) != "plist") fail("no property list");
  std::string key;
  for (const pugi::xml_node& dictionary : root.children())
    for (const pugi::xml_node& entry : dictionary.children()) {
      if (std::string_view(entry.name()) == "key")
        key = entry.text().get();
      else if (!values_.emplace(key, entry.text().get()).second)
        fail("\"" + key + "\" is given twice");
    }
}

const std::string& PropertyList::text(const std::string& key) const {
  const auto found = values_.find(key);
  if (found == values_.end()) fail("\"" + key + "\" is missing");
  return found->second;
}

template <class Parse>
static auto parsedValue(const std::string& key, const std::string& text, Parse parse) {
  try {
    return parse(text);
  } catch (const Failure& failure) {
    fail(key + ": " + failure.what());
  }
}

float PropertyList::number(const std::string& key) const {
  const float value = float(parsedValue(key, text(key), parseFloat));
  if (!std::isfinite(value)) fail(key + " is no finite number");
  return value;
}

int PropertyList::whole(const std::string& key) const { return parsedValue(key, text(key), parseInt); }
bool PropertyList::flag(const std::string& key) const { return parsedValue(key, text(key), parseBool); }

}  // namespace game
