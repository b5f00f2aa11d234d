#include "engine/draw/atlas.h"

#include <sstream>

#include "engine/draw/decode_ahead.h"
#include "engine/host/resources.h"

namespace game {

Atlas::Atlas(std::string_view text, const Pixels& page) {
  std::istringstream lines{std::string(text)};
  std::string line;
  int pageWidth = page.width, pageHeight = page.height;
  while (std::getline(lines, line)) {
    std::istringstream words(line);
    std::string word;
    if (!(words >> word)) continue;
    if (word == "page") {
      if (!(words >> pageWidth >> pageHeight)) fail("no line of an atlas: " + line);
      continue;
    }
    int x = 0, y = 0, width = 0, height = 0;
    const bool isRead = bool(words >> x >> y >> width >> height);
    const bool isArea = x >= 0 && y >= 0 && width > 0 && height > 0;
    const bool isOnPage = isArea && width <= pageWidth - x && height <= pageHeight - y;
    if (!isRead || !isArea || !isOnPage) fail("no line of an atlas: " + line);
    auto sprite = make<AtlasSprite>();
    sprite->name = word;
    words >> sprite->border.x >> sprite->border.y >> sprite->border.z >> sprite->border.w;
    sprite->texture = make<Texture>(page.part(x, page.height - y - height, width, height), false, Pages::interface);
    sprite->texture->name = word;
    if (sprites_.emplace(word, sprite).second) order_.push_back(word);
  }
}

Ref<AtlasSprite> Atlas::find(const std::string& sprite) const {
  const auto at = sprites_.find(sprite);
  return at == sprites_.end() ? nullptr : at->second;
}

std::vector<std::string> Atlas::names() const { return order_; }

Ref<Atlas> Atlas::load(const std::string& path) {
  auto atlas = make<Atlas>("", Pixels());
  guarded(path, [&] {
    const Pixels page = DecodeAhead::takeDecoded(loadBytes(path + ".png"));
    if (page.empty()) fail("its picture is damaged");
    atlas = make<Atlas>(loadBytes(path + ".atlas"), page);
  });
  atlas->name = path;
  return atlas;
}

Ref<Atlas> Atlas::interface() {
  static const auto& atlas = *new Ref<Atlas>(load("NUI/ui"));
  return atlas;
}

}  // namespace game
