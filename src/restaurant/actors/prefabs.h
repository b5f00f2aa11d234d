// The templates under "Prefabs/", from which the scene is built.
#pragma once
#include "resources/res_manager.h"

namespace game {

// Returns a new copy. The caller has to put it in its place.
template <class T>
T* newPrefab(const std::string& name) {
  const Node* copied = ResManager::getGameObject("allpre", name);
  T* made = copied ? copied->template get<T>() : nullptr;
  if (!made) fail("the template Prefabs/" + name + " is missing");
  return made;
}

}  // namespace game
