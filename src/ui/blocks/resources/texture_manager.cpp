#include "ui/blocks/resources/texture_manager.h"
#include "engine/web/web_request.h"

#include <algorithm>
#include <array>
#include <map>

#include "engine/core/log.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

// ---- pictures that are kept by path

static std::map<std::string, Ref<Texture>>& texDictionary() {
  // A pointer, so that no texture is destroyed after main().
  static auto* kept = new std::map<std::string, Ref<Texture>>;
  return *kept;
}

static Ref<Texture> loadOnce(const std::string& path, PlatformTools::Reader (*open)(const std::string&)) {
  const auto known = texDictionary().find(path);
  if (known != texDictionary().end()) return known->second;
  const auto reader = open(path);
  if (!reader) {
    Log::write(Log::error, "没有找到该文件===" + path);
    return nullptr;
  }
  return texDictionary()[path] = Texture::fromFile(path, reader->source().all());
}

Ref<Texture> TextureManager::loadImagePng(const std::string& path) {
  return loadOnce(path, &PlatformTools::getSdCardResource);
}
Ref<Texture> TextureManager::loadImageJpg(const std::string& path) {
  return loadOnce(path, &PlatformTools::getSdCardResource);
}
Ref<Texture> TextureManager::loadImageJpg1(const std::string& path) {
  return loadOnce(path, &PlatformTools::getStreamingAssetsData);
}

void TextureManager::releaseTexture(const std::string& key) { texDictionary().erase(key); }
void TextureManager::releaseTexture(const Ref<Texture>& tex) {
  if (!tex) return;
  const size_t released = std::erase_if(texDictionary(), [&](const auto& entry) { return entry.second == tex; });
  if (!released) Log::write(Log::error, "释放失败" + tex->name);
}

// ---- pictures from the web

// The address comes from outside, so it must never open a file of the device.
void TextureManager::loadImage(const std::string& url, int, int, callbackObj obj) {
  obj(WebRequest::download(url)->texture());
}

// ---- DXT1: eight bytes for 4 x 4 pixels; two colours of 5:6:5 bits, then two bits a pixel that choose among four

static constexpr int kBlockSide = 4, kBlockBytes = 8;

static std::array<Pixel, 4> paletteOf(const byte* block) {
  const int first = block[0] | block[1] << 8, second = block[2] | block[3] << 8;
  const auto mixed = [&](int ofFirst, int ofSecond) {
    const auto channel = [&](int shift, int most) {
      const int sum = (first >> shift & most) * ofFirst + (second >> shift & most) * ofSecond;
      return uint8_t(sum * 255 / (most * (ofFirst + ofSecond)));
    };
    return Pixel{channel(11, 31), channel(5, 63), channel(0, 31), 255};
  };
  if (first > second) return {mixed(1, 0), mixed(0, 1), mixed(2, 1), mixed(1, 2)};
  return {mixed(1, 0), mixed(0, 1), mixed(1, 1), Pixel{}};
}

void TextureManager::loadImage(const Array<byte>& imgBytes, int width, int height, Picture* texture_HeadIcon) {
  if (!isSensibleSize(width, height)) fail("no picture has this size");
  const int across = (width + kBlockSide - 1) / kBlockSide;
  const int up = (height + kBlockSide - 1) / kBlockSide;
  if (imgBytes.size() < across * up * kBlockBytes) fail("too few bytes for a picture of this size");
  Pixels pixels(width, height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      const byte* block = &imgBytes[(y / kBlockSide * across + x / kBlockSide) * kBlockBytes];
      pixels.at(x, y) = paletteOf(block)[block[4 + y % kBlockSide] >> x % kBlockSide * 2 & 3];
    }
  texture_HeadIcon->setTexture(make<Texture>(std::move(pixels)));
}

}  // namespace game
