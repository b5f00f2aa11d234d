// Pictures from files stay with the graphics card for as long as there is room. Past that, those that haven't been
// drawn for longest leave it, and are decoded once more when they are drawn again.
#pragma once
#include <cstddef>
#include <cstdint>

namespace game {

class Texture;

namespace CardRoom {

inline uint32_t picturesDrawn = 0;  // frames, but for those that are left out

void add(Texture* picture);     // it came there
void remove(Texture* picture);  // it left, or is gone
void beginPicture();            // before anything is drawn into it

void keepWithin(size_t bytes);  // now; what `beginPicture` does once a second

}  // namespace CardRoom
}  // namespace game
