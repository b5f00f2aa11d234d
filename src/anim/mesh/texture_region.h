// A rectangle of a texture: its corners as fractions, counted from the top left, and its size in pixels.
#pragma once
#include "engine/draw/look.h"
#include "engine/draw/texture.h"

namespace game {

class TextureRegion : public Record {
 public:
  TextureRegion() = default;
  explicit TextureRegion(Ref<Texture> texture);
  TextureRegion(Ref<Texture> texture, int width, int height) : TextureRegion(texture, 0, 0, width, height) {}
  TextureRegion(Ref<Texture> texture, int x, int y, int width, int height);
  TextureRegion(Ref<Texture> texture, Vec2 corner, Vec2 opposite);  // corners as fractions of the texture
  explicit TextureRegion(Ref<TextureRegion> region) { setRegion(region); }
  TextureRegion(Ref<TextureRegion> region, int x, int y, int width, int height);

  // ---- the whole rectangle. A negative size flips it.
  void setRegion(Ref<Texture> whole);
  void setRegion(int x, int y, int width, int height);
  void setRegion(Ref<TextureRegion> region);
  void setRegion(Ref<TextureRegion> region, int x, int y, int width, int height);  // a part of `region`
  // Named differently because a script can't tell 1 from 1.0.
  void setRegionUV(float left, float top, float right, float bottom);

  Ref<Texture> getTexture() const { return texture; }
  void setTexture(Ref<Texture> other) { texture = other; }
  void setMatrial(Ref<Look> look) { material = look; }

  // ---- one edge, as a fraction
  float getU() const { return u; }
  float getV() const { return v; }
  float getU2() const { return u2; }
  float getV2() const { return v2; }
  void setU(float value) {
    u = value;
    measureWidth();
  }
  void setV(float value) {
    v = value;
    measureHeight();
  }
  void setU2(float value) {
    u2 = value;
    measureWidth();
  }
  void setV2(float value) {
    v2 = value;
    measureHeight();
  }

  // ---- one edge, in pixels
  int getRegionX() const;
  int getRegionY() const;
  int getRegionWidth() const { return regionWidth; }
  int getRegionHeight() const { return regionHeight; }
  void setRegionX(int x) { setU(float(x) / wide()); }  // for scripts
  void setRegionY(int y) { setV(float(y) / high()); }  // for scripts
  void setRegionWidth(int width);                      // for scripts
  void setRegionHeight(int height);                    // for scripts

  bool isFlipX() const { return u > u2; }
  bool isFlipY() const { return v > v2; }
  void flip(bool x, bool y);
  void scroll(float xAmount, float yAmount);  // by fractions of the texture; wraps around at its edges

  // Rows of whole tiles. What remains at the right and at the bottom is left out.
  using Tiles = Array<Array<Ref<TextureRegion>>>;
  Tiles split(int tileWidth, int tileHeight) const;
  static Tiles split(Ref<Texture> texture, int tileWidth, int tileHeight);

  Ref<Texture> texture;
  float u = 0, v = 0, u2 = 0, v2 = 0;
  int regionWidth = 0, regionHeight = 0;
  Ref<Look> material;  // set by the owner, not used here

 private:
  float wide() const { return float(texture->width()); }
  float high() const { return float(texture->height()); }
  void measureWidth();
  void measureHeight();
};

}  // namespace game
