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
  // Bytes by the path below the resource folders ("spriteH/Icon_Dish.bin"): the downloaded copy, else the packaged
  // one, else none. Tests put in files of their own.
  static std::function<std::optional<std::string>(const std::string& path)> read;

  // Lets `reader` go through the bytes. False, and a line in the log, if there are none or it fails.
  static bool decode(const std::string& path, const std::optional<std::string>& bytes,
                     const std::function<void(JavaReader&)>& reader);

  // By path without ".png". A missing or broken one has 8 x 8 pixels and a line in the log.
  static Ref<Texture> picture(const std::string& path, bool readable = false);
  static constexpr int missingSize = 8;

  // The half-size copy ("..._s") if pictures are kept so and there is one. The name tells it from the full one, so
  // whoever shares the texture cuts it right.
  static Ref<Texture> smallPicture(const std::string& path);
  static void expectSmallPicture(const std::string& path);  // see `DecodeAhead`
  static int shrunk(const Texture& texture) { return texture.name.ends_with("_s") ? 2 : 1; }
};

}  // namespace game
