// Limits the memory that pictures from files take on the graphics card. If they take too much, those that haven't been
// drawn for longest are removed. They are decoded again when they are next drawn.
#pragma once
#include <cstddef>
#include <cstdint>

namespace game {

class Texture;

namespace TextureMemory {

inline uint32_t picturesDrawn = 0;  // frames so far, without those that were skipped

void add(Texture* picture);     // call when the picture has been put on the card
void remove(Texture* picture);  // call when it has left the card or is destroyed
void beginPicture();            // call before each frame is drawn

// Removes pictures until the rest takes no more than this; beginPicture() calls it once a second.
void keepWithin(size_t bytes);

}  // namespace TextureMemory
}  // namespace game
