// Templates of the interface by their path, with or without "NUIPrefab/" in front.
#pragma once
#include <map>

#include "engine/template/template.h"

namespace game {

class UIDovPlayer;

struct PrefabLoader {
  static inline const std::string prefabRoot = "NUIPrefab/";

  static Node* getPrefab(const std::string& path);  // the template itself; none if it is missing
  static void clear();                              // all are read anew

  // A copy below `parent`, shown, with its component.
  template <class T>
  static T* add(Node* parent, const std::string& path, int x = 0, int y = 0) {
    return addCopy(parent, path, x, y)->template get<T>();
  }
  static Node* addCopy(Node* parent, const std::string& path, int x = 0, int y = 0);

  // A new widget for icons and effects. With a collider it can be touched, and drags the list around it.
  static UIDovPlayer* addUIDovPlayer(Node* obj, bool isAddCollider);

  static inline std::map<std::string, Ptr<Node>> dPrefab;  // the templates that were asked for
};

}  // namespace game
