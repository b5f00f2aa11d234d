// Where animation files and their pictures come from.
#pragma once
#include <functional>
#include <optional>
#include <string>

#include "engine/draw/texture.h"
#include "resources/res_manager.h"
#include "wire/java_reader.h"

namespace game {

struct AnimationSources {
  // Returns a file's bytes by its path below the resource folders ("spriteH/Icon_Dish.bin"): the downloaded copy, else
  // the packaged one, else none. Tests replace this function to supply files of their own.
  static std::function<std::optional<std::string>(const std::string& path)> read;

  // Calls `reader` with the bytes. If there are none or it fails, logs this and returns false.
  static bool decode(const std::string& path, const std::optional<std::string>& bytes,
                     const std::function<void(JavaReader&)>& reader);

  // Loads a picture by its path without ".png". If it is missing or broken, this is logged, and the picture has 8 x 8
  // pixels.
  static Ref<Texture> picture(const std::string& path, bool readable = false);
  static constexpr int missingSize = 8;

  // Loads the half-size copy ("..._s") if the game uses such copies and there is one, else the full picture. The
  // texture's name tells which it is: see shrunk().
  static Ref<Texture> smallPicture(const std::string& path);
  // Begins to decode it in another thread, see `DecodeAhead`.
  static void decodeSmallPictureAhead(const std::string& path);
  static int shrunk(const Texture& texture) { return texture.name.ends_with("_s") ? 2 : 1; }
};

}  // namespace game
