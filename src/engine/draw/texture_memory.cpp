#include "engine/draw/texture_memory.h"

#include <algorithm>
#include <vector>

#include "engine/draw/texture.h"
#include "engine/host/resources.h"

namespace game::TextureMemory {

static constexpr size_t kUsual = 128 << 20;
static constexpr uint32_t kSecond = 31;

static std::vector<Texture*>& onCard() {
  static auto* pictures = new std::vector<Texture*>;  // never deleted: textures in static variables outlive main()
  return *pictures;
}

static uint32_t placeBegan = 0;
[[maybe_unused]] static const bool noticed = onPlaceLeft([] { placeBegan = picturesDrawn; });

void add(Texture* picture) { onCard().push_back(picture); }
void remove(Texture* picture) { std::erase(onCard(), picture); }

void beginPicture() {
  if (++picturesDrawn % kSecond == 0) keepWithin(kUsual);
}

// Whether a texture that isn't being drawn may leave the card. A large one takes long to decode, so it stays until the
// player goes to another place: while a screen covers the place, its pictures aren't drawn, but they must be there when
// the screen closes.
static bool canBeEvicted(const Texture& picture) {
  constexpr size_t kQuicklyDecoded = 4 << 20;
  const uint32_t last = picture.lastDrawn();
  return last + kSecond <= picturesDrawn && (picture.bytesOnCard() <= kQuicklyDecoded || last < placeBegan);
}

void keepWithin(size_t bytes) {
  size_t taken = 0;
  for (const Texture* picture : onCard()) taken += picture->bytesOnCard();
  if (taken <= bytes) return;
  std::vector<Texture*> idle;
  std::ranges::copy_if(onCard(), std::back_inserter(idle),
                       [](const Texture* picture) { return canBeEvicted(*picture); });
  std::ranges::sort(idle, {}, &Texture::lastDrawn);
  for (Texture* picture : idle) {
    if (taken <= bytes) return;
    taken -= picture->bytesOnCard();
    picture->evict();
  }
}

}  // namespace game::TextureMemory
