#include "anim/sources.h"

#include "engine/host/files.h"

namespace game {

std::function<std::optional<std::string>(const std::string&)> AnimationSources::read = [](const std::string& path) {
  return Files::read(Files::packaged + path);
};

static Ref<Texture> decoded(const std::string& path, std::string_view bytes, bool readable) {
  auto texture = Texture::fromFile(path + ".png", bytes, readable);
  texture->name = path.substr(path.rfind('/') + 1);
  return texture;
}

Ref<Texture> AnimationSources::picture(const std::string& path, bool readable) {
  return decoded(path, read(path + ".png").value_or(""), readable);
}

Ref<Texture> AnimationSources::smallPicture(const std::string& path) {
  if (const auto half = halfSize ? read(path + "_s.png") : std::nullopt) return decoded(path + "_s", *half, false);
  return picture(path);
}

}  // namespace game
