// Widgets that show a picture: a texture of its own, or a sprite of an atlas.
#pragma once
#include "engine/draw/atlas.h"
#include "engine/draw/texture.h"
#include "engine/draw/visible_shape.h"
#include "engine/draw/widget.h"

namespace game {

class Picture : public Widget {
 public:
  Ref<Texture> texture() const { return texture_; }
  void setTexture(Ref<Texture> texture);
  Rect uv() const { return uv_; }  // the part that is shown, as fractions, origin bottom left
  void setUv(Rect uv);
  void setOutline(const VisibleShape& outline);  // of the part that is shown; setTexture() and setUv() reset it
  // Widths of the left, bottom, right and top edges, which keep their size when the picture is stretched.
  Vec4 border() const { return border_; }
  void setBorder(Vec4 border);

  void pixelPerfect() override;
  void onFill(Geometry& quads) override;
  Texture* picture() const override { return texture_.get(); }
  void copyFrom(const Component& source) override;

 private:
  Ref<Texture> texture_;
  Rect uv_{0, 0, 1, 1};
  VisibleShape outline_;
  Vec4 border_;
};

enum class SpriteType { simple, sliced, filled };
enum class FillWay { horizontal, vertical, round };  // round: clockwise from the top
enum class Flip { none, sideways, upsideDown, both };

class Sprite : public Widget {
 public:
  Ref<Atlas> atlas() const { return atlas_; }  // null: the atlas of the interface
  void setAtlas(Ref<Atlas> atlas);             // for templates
  const std::string& sprite() const { return sprite_; }
  void setSprite(const std::string& name);  // "" or an unknown one draws nothing
  SpriteType type() const { return type_; }
  void setType(SpriteType type);

  // ---- filled: how much is shown, and how
  float amount() const { return amount_; }
  void setAmount(float amount);  // clamped to 0..1
  FillWay way() const { return way_; }
  void setWay(FillWay way);
  bool invert() const { return invert_; }  // fills from the other end
  void setInvert(bool invert);
  Flip flip() const { return flip_; }
  void setFlip(Flip flip);

  void pixelPerfect() override;
  void onFill(Geometry& quads) override;
  Texture* picture() const override;
  void copyFrom(const Component& source) override;

 private:
  const AtlasSprite* found() const;
  void fillPart(Geometry& quads) const;
  void fillRound(Geometry& quads) const;

  Ref<Atlas> atlas_;
  std::string sprite_;
  mutable Ref<AtlasSprite> found_;  // the sprite of this name, once `known_` is set
  mutable bool known_ = false;
  SpriteType type_ = SpriteType::simple;
  FillWay way_ = FillWay::horizontal;
  Flip flip_ = Flip::none;
  float amount_ = 1;
  bool invert_ = false;
};

}  // namespace game
