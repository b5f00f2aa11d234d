// Loads large pictures from the resource files, and keeps them by path until they are released.
#pragma once
#include "api/callback.h"
#include "engine/draw/picture.h"

namespace game {

struct TextureManager {
  // These return null and write to the log if the file is missing.
  static Ref<Texture> loadImagePng(const std::string& path);
  static Ref<Texture> loadImageJpg(const std::string& path);
  static Ref<Texture> loadImageJpg1(const std::string& path);  // reads the packaged copy only
  static void releaseTexture(const Ref<Texture>& tex);
  static void releaseTexture(const std::string& key);

  // ---- pictures that aren't kept
  static void loadImage(const Array<byte>& imgBytes, int width, int height, Picture* texture_HeadIcon);  // DXT1 blocks
  // `obj` gets the texture at once, still transparent. The picture appears in it, at its own size, when it has been
  // downloaded.
  static void loadImage(const std::string& url, int width, int height, callbackObj obj);
};

}  // namespace game
