/*
 * Converts between pixel rectangles and fractions of a texture, with the fractions as the leading
 * form. Setters write edges and then measure the pixel size from them, so a texture must be
 * present before any of them runs. A flipped region is simply one whose first edge is greater than
 * its second, and the measured size stays positive.
 */
#include "anim/mesh/texture_region.h"

#include "engine/values/numbers.h"

namespace game {

TextureRegion::TextureRegion(Ref<Texture> texture) {
  if (!texture) fail("texture cannot be null.");
  setRegion(texture);
}

TextureRegion::TextureRegion(Ref<Texture> texture, int x, int y, int width, int height) : texture(texture) {
  setRegion(x, y, width, height);
}

TextureRegion::TextureRegion(Ref<Texture> texture, Vec2 corner, Vec2 opposite) : texture(texture) {
  setRegionUV(corner.x, corner.y, opposite.x, opposite.y);
}

TextureRegion::TextureRegion(Ref<TextureRegion> region, int x, int y, int width, int height) {
  setRegion(region, x, y, width, height);
}

// ---- the whole rectangle

void TextureRegion::setRegion(Ref<Texture> whole) {
  texture = whole;
  setRegion(0, 0, texture->width(), texture->height());
}

void TextureRegion::setRegion(int x, int y, int width, int height) {
  const float across = 1 / wide(), down = 1 / high();
  setRegionUV(float(x) * across, float(y) * down, float(x + width) * across, float(y + height) * down);
  // Replaces the measured size with the exact one. For x 16 and width -16 on a texture 64 wide, u
  // is 0.25 and u2 is 0, which means flipped, and the width is 16.
  regionWidth = std::abs(width);
  regionHeight = std::abs(height);
}

void TextureRegion::setRegion(Ref<TextureRegion> region) {
  texture = region->texture;
  setRegionUV(region->u, region->v, region->u2, region->v2);
}

void TextureRegion::setRegion(Ref<TextureRegion> region, int x, int y, int width, int height) {
  texture = region->texture;
  // The part is not clipped, so it can reach beyond `region`.
  setRegion(region->getRegionX() + x, region->getRegionY() + y, width, height);
}

void TextureRegion::setRegionUV(float left, float top, float right, float bottom) {
  u = left;
  v = top;
  u2 = right;
  v2 = bottom;
  measureWidth();
  measureHeight();
  // The size is measured before the inset, so it stays 1 by 1. Pixel 10 then spans 10.25 to 10.75,
  // and getRegionX() still rounds to 10. A strip of 1 by 8 gets no inset.
  if (regionWidth != 1 || regionHeight != 1) return;
  constexpr float inset = 0.25f;  // keeps the neighbours' colours out when a single pixel is stretched
  u += inset / wide();
  u2 -= inset / wide();
  v += inset / high();
  v2 -= inset / high();
}

// ---- edges

void TextureRegion::measureWidth() { regionWidth = int(roundEven(std::abs(u2 - u) * wide())); }
void TextureRegion::measureHeight() { regionHeight = int(roundEven(std::abs(v2 - v) * high())); }
// Rounded, because a fraction made from a whole pixel can come back slightly below it.
int TextureRegion::getRegionX() const { return int(roundEven(u * wide())); }
int TextureRegion::getRegionY() const { return int(roundEven(v * high())); }

void TextureRegion::setRegionWidth(int width) {
  const float part = float(width) / wide();
  // The smaller edge stays in place, so a flipped region remains flipped.
  if (isFlipX())
    setU(u2 + part);
  else
    setU2(u + part);
}

void TextureRegion::setRegionHeight(int height) {
  const float part = float(height) / high();
  if (isFlipY())
    setV(v2 + part);
  else
    setV2(v + part);
}

void TextureRegion::flip(bool x, bool y) {
  if (x) std::swap(u, u2);
  if (y) std::swap(v, v2);
}

void TextureRegion::scroll(float xAmount, float yAmount) {
  const auto move = [](float& edge, float& opposite, float amount) {
    const float size = opposite - edge;
    // Only the first edge wraps. From 0.5 to 1, a move of 0.25 gives 0.75 to 1.25, and a move
    // below 0 stays negative, since fmod keeps the sign.
    edge = std::fmod(edge + amount, 1.f);
    opposite = edge + size;
  };
  if (xAmount != 0) move(u, u2, xAmount);
  if (yAmount != 0) move(v, v2, yAmount);
}

// ---- tiles

TextureRegion::Tiles TextureRegion::split(int tileWidth, int tileHeight) const {
  // A tile size of 0 or less gives no tiles instead of a division by zero. A region of 100 by 50
  // with tiles of 32 gives one row of three.
  const int columns = tileWidth > 0 ? regionWidth / tileWidth : 0;
  Tiles rows(tileHeight > 0 ? regionHeight / tileHeight : 0);
  for (int row = 0; row < rows.size(); ++row) {
    rows[row] = Array<Ref<TextureRegion>>(columns);
    for (int column = 0; column < columns; ++column)
      rows[row][column] = make<TextureRegion>(texture, getRegionX() + column * tileWidth,
                                              getRegionY() + row * tileHeight, tileWidth, tileHeight);
  }
  return rows;
}

TextureRegion::Tiles TextureRegion::split(Ref<Texture> texture, int tileWidth, int tileHeight) {
  return make<TextureRegion>(texture)->split(tileWidth, tileHeight);
}

}  // namespace game
