/*
 * Reads animation files and their pictures through the replaceable `read` function. Pictures come
 * in full or half size; the choice ends up in the texture's name, from which shrunk() gets the
 * factor.
 */
#include "anim/sources.h"

#include "engine/draw/decode_ahead.h"
#include "wire/resource_files.h"

namespace game {

std::function<std::optional<std::string>(const std::string&)> AnimationSources::read = ResourceFiles::bytesOf;

bool AnimationSources::decode(const std::string& path, const std::optional<std::string>& bytes,
                              const std::function<void(JavaReader&)>& reader) {
  // A missing file is raised as a failure inside the guard, so it takes the same path as a reader
  // that fails.
  return guarded("animation " + path, [&] {
    if (!bytes) fail("no such file");
    JavaReader din;
    din.setBinaryReader(ByteSource::over(*bytes));
    reader(din);
  });
}

static Ref<Texture> decoded(const std::string& path, std::string_view bytes, bool readable) {
  auto texture = Texture::fromFile(path + ".png", bytes, readable);
  // Keeps the part after the last slash: "a/b_s" becomes "b_s". Without a slash, npos + 1 wraps to
  // 0 and the whole path stays. The "_s" must survive, because shrunk() looks for it.
  texture->name = path.substr(path.rfind('/') + 1);
  return texture;
}

Ref<Texture> AnimationSources::picture(const std::string& path, bool readable) {
  return decoded(path, read(path + ".png").value_or(""), readable);
}

Ref<Texture> AnimationSources::smallPicture(const std::string& path) {
  if (const auto bytes = ResManager::halftexflag ? read(path + "_s.png") : std::nullopt; bytes && !bytes->empty()) {
    const Ref<Texture> half = decoded(path + "_s", *bytes, false);
    if (half->width() != missingSize || half->height() != missingSize) return half;
  }
  return picture(path);
}

void AnimationSources::decodeSmallPictureAhead(const std::string& path) {
  auto bytes = ResManager::halftexflag ? read(path + "_s.png") : std::nullopt;
  if (!bytes) bytes = read(path + ".png");
  if (bytes) DecodeAhead::startDecoding(*bytes);
}

}  // namespace game
