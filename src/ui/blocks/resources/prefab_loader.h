// Templates of the interface by their path below "NUIPrefab/", and pictures that lie among the resource files.
#pragma once
#include "engine/draw/texture.h"
#include "engine/template/template.h"

namespace game {

struct PrefabLoader {
  static inline const std::string prefabRoot = "NUIPrefab/";

  // The template itself; none if it is missing.
  static Node* getPrefab(const std::string& path) { return templateNode(path); }

  // A copy below `parent`, shown, with its component.
  template <class T>
  static T* add(Node* parent, const std::string& path, int x = 0, int y = 0) {
    return addCopy(parent, path, x, y)->template get<T>();
  }
  static Node* addCopy(Node* parent, const std::string& path, int x = 0, int y = 0);
};

// Large pictures are kept by path until somebody gives them back.
struct TextureManager {
  static Ref<Texture> loadImagePng(const std::string& path);
  static Ref<Texture> loadImageJpg(const std::string& path) { return loadImagePng(path); }
  static Ref<Texture> loadImageJpg1(const std::string& path);  // the packaged copy
  static void releaseTexture(const Ref<Texture>& tex);
  static void releaseTexture(const std::string& key);
};

}  // namespace game
