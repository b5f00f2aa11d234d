#include "ui/blocks/resources/prefab_loader.h"

#include <map>

#include "engine/core/log.h"
#include "ui/blocks/resources/platform_tools.h"

namespace game {

Node* PrefabLoader::addCopy(Node* parent, const std::string& path, int x, int y) {
  Node* original = getPrefab(path);
  if (!original) fail("no template " + path);
  Node* made = addChild(parent, original);
  made->setPosition({float(x), float(y)});
  made->setActive(true);
  return made;
}

// ---- pictures

static std::map<std::string, Ref<Texture>>& keptTextures() {
  static auto* kept = new std::map<std::string, Ref<Texture>>;
  return *kept;
}

static Ref<Texture> loadOnce(const std::string& path, PlatformTools::Reader (*open)(const std::string&)) {
  const auto known = keptTextures().find(path);
  if (known != keptTextures().end()) return known->second;
  const auto reader = open(path);
  if (!reader) {
    Log::write(Log::error, "没有找到该文件===" + path);
    return nullptr;
  }
  return keptTextures()[path] = Texture::fromFile(path, reader->source().all());
}

Ref<Texture> TextureManager::loadImagePng(const std::string& path) {
  return loadOnce(path, &PlatformTools::getSdCardResource);
}
Ref<Texture> TextureManager::loadImageJpg1(const std::string& path) {
  return loadOnce(path, &PlatformTools::getStreamingAssetsData);
}

void TextureManager::releaseTexture(const std::string& key) { keptTextures().erase(key); }
void TextureManager::releaseTexture(const Ref<Texture>& tex) {
  if (!tex) return;
  const size_t released = std::erase_if(keptTextures(), [&](const auto& entry) { return entry.second == tex; });
  if (!released) Log::write(Log::error, "释放失败" + tex->name);
}

}  // namespace game
