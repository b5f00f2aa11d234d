// What the scene is put together from: the templates under "Prefabs/".
#pragma once
#include "resources/res_manager.h"

namespace game {

// A new copy, for its maker to put in its place.
template <class T>
T* newPrefab(const std::string& name) {
  const Node* copied = ResManager::getGameObject("allpre", name);
  T* made = copied ? copied->template get<T>() : nullptr;
  if (!made) fail("the template Prefabs/" + name + " is missing");
  return made;
}

}  // namespace game
