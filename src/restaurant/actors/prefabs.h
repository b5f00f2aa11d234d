// What the scene is put together from: the templates under "Prefabs/".
#pragma once
#include "engine/scene/node.h"
#include "engine/template/template.h"

namespace game {

// A new copy, for its maker to put in its place.
template <class T>
T* newPrefab(const std::string& name) {
  const Node* original = templateNode("Prefabs/" + name);
  T* made = original ? copy(original)->template get<T>() : nullptr;
  if (!made) fail("the template Prefabs/" + name + " is missing");
  return made;
}

}  // namespace game
