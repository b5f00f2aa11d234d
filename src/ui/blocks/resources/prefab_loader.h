// Templates of the interface, by their path with or without "NUIPrefab/" in front.
#pragma once
#include <map>

#include "engine/template/template.h"

namespace game {

class UIDovPlayer;

struct PrefabLoader {
  static inline const std::string prefabRoot = "NUIPrefab/";

  static Node* getPrefab(const std::string& path);  // returns the template itself; null if it is missing
  static void clear();                              // forgets all templates, so that they are read again

  // Adds a visible copy below `parent` and returns its component.
  template <class T>
  static T* add(Node* parent, const std::string& path, int x = 0, int y = 0) {
    return addCopy(parent, path, x, y)->template get<T>();
  }
  static Node* addCopy(Node* parent, const std::string& path, int x = 0, int y = 0);

  // Adds a widget for icons and effects. With a collider it can be touched, and dragging it scrolls the list around it.
  static UIDovPlayer* addUIDovPlayer(Node* obj, bool isAddCollider);

  static inline std::map<std::string, Ptr<Node>> dPrefab;  // all templates that were requested
};

}  // namespace game
