// Helps to register what templates may write about a kind of widget.
#pragma once
#include "engine/tables/class.h"
#include "engine/template/template.h"
#include "engine/values/numbers.h"
#include "engine/values/texts.h"

namespace game {

template <class T>
T enumerator(const std::string& name) {
  const NamedValue* found = classOf<T>().value(name);
  if (!found) fail("\"" + name + "\" is no " + classOf<T>().name);
  return T(found->value);
}

// One text for each type of value.
template <class T>
T readAs(const std::string& text) {
  if constexpr (std::is_enum_v<T>)
    return enumerator<T>(text);
  else if constexpr (std::is_same_v<T, bool>)
    return parseBool(text);
  else if constexpr (std::is_same_v<T, int>)
    return parseInt(text);
  else if constexpr (std::is_same_v<T, float>)
    return float(parseFloat(text));
  else if constexpr (std::is_same_v<T, Vec2>)
    return readVec2(text);
  else if constexpr (std::is_same_v<T, Colour>)
    return parseColour(text);
  else
    return replaced(text, "\\n", "\n");
}

// The attribute is handed to the setter.
template <class T, class Base, class Value>
void attribute(const std::string& name, void (Base::*set)(Value)) {
  attribute<T>(name, [set](T& one, const std::string& text) { (one.*set)(readAs<std::decay_t<Value>>(text)); });
}

}  // namespace game
