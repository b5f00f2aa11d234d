/*
 * Turns pictures and sprites into quads with texture coordinates. Setters store a value and set
 * changed_; onFill() then builds the geometry from the current values. A sprite looks up its name
 * in the atlas only when first needed and keeps the result until its name or atlas changes.
 * Stretched borders, partial fillings and swirls are all made by placing corners here.
 */
#include "engine/draw/picture.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/log.h"

namespace game {

// Nine quads: the corners keep their size, the edges stretch in one direction, the middle in both.
static void fillSliced(Geometry& quads, Rect area, Rect uv, Vec4 border, float width, float height, Colour colour) {
  // The borders are divided by these sizes to get texture fractions, so zero must not pass.
  if (width <= 0 || height <= 0) return;
  // Borders wider than the area are squeezed: 30 and 30 in an area 40 wide shrink by 2/3 to 20
  // each, and the middle vanishes. Their texture coordinates stay whole. The inner max() avoids a
  // division by zero without borders.
  const float shrinkX = std::min(1.0f, area.width / std::max(1.0f, border.x + border.z));
  const float shrinkY = std::min(1.0f, area.height / std::max(1.0f, border.y + border.w));
  const float xs[] = {area.x, area.x + border.x * shrinkX, area.right() - border.z * shrinkX, area.right()};
  const float ys[] = {area.y, area.y + border.y * shrinkY, area.top() - border.w * shrinkY, area.top()};
  const float us[] = {uv.x, uv.x + uv.width * border.x / width, uv.right() - uv.width * border.z / width, uv.right()};
  const float vs[] = {uv.y, uv.y + uv.height * border.y / height, uv.top() - uv.height * border.w / height, uv.top()};
  for (int row = 0; row < 3; ++row)
    for (int column = 0; column < 3; ++column) {
      const Rect part{xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]};
      if (part.width <= 0 || part.height <= 0) continue;
      quads.quad(part, {us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row]}, colour);
    }
}

// ---- picture

void Picture::copyFrom(const Component& source) {
  Widget::copyFrom(source);
  const auto& from = dynamic_cast<const Picture&>(source);
  texture_ = from.texture_;
  uv_ = from.uv_;
  outline_ = from.outline_;
  border_ = from.border_;
}

// Setting the same texture again keeps the outline. A different one drops it, so setOutline() has
// to come afterwards.
void Picture::setTexture(Ref<Texture> texture) {
  if (texture_ == texture) return;
  texture_ = texture;
  outline_ = {};
  changed_ = true;
}

void Picture::setUv(Rect uv) {
  if (uv_ == uv) return;
  uv_ = uv;
  outline_ = {};
  changed_ = true;
}

void Picture::setOutline(const VisibleShape& outline) {
  if (outline_ == outline) return;
  outline_ = outline;
  changed_ = true;
}

void Picture::setBorder(Vec4 border) {
  if (border_ == border) return;
  border_ = border;
  changed_ = true;
}

void Picture::pixelPerfect() {
  if (!texture_) return;
  // A texture 200 wide of which uv shows 0.25 gives 50. A mirrored part has a negative size, hence
  // abs().
  setSize(int(std::lround(float(texture_->width()) * std::abs(uv_.width))),
          int(std::lround(float(texture_->height()) * std::abs(uv_.height))));
}

// Cuts the picture into small cells and turns their texture coordinates around a centre: the nearer to it, the more.
static void fillSwirled(Geometry& quads, Rect area, Look& look, Colour colour) {
  // The turn is worked out only at cell corners and is straight in between, so fewer cells would
  // make the swirl angular.
  constexpr int columns = 96, rows = 54;
  // Used if the look has no such entry; try_emplace() then also stores it in the look.
  constexpr Vec4 whole{0.5f, 0.5f, 0.8f, 0.8f};
  const float angle = look.numbers["_Angle"];
  // x and y of the centre, then of the radius, as fractions of the picture.
  const Vec4 reach = look.vectors.try_emplace("_CenterRadius", whole).first->second;
  for (int i = 0; i < columns * rows; ++i) {
    const Rect cell{float(i % columns) / columns, float(i / columns) / rows, 1.f / columns, 1.f / rows};
    quads.quad({area.x + cell.x * area.width, area.y + cell.y * area.height, cell.width * area.width,
                cell.height * area.height},
               cell, colour);
  }
  // Nearness is 1 at the centre and 0 from the radius outwards. Its cube weakens the turn quickly:
  // halfway out, 0.5 leaves an eighth of the angle. This changes every place in the list, so the
  // list must hold nothing but these cells.
  for (Vec2& place : quads.places) {
    const Vec2 way = place - Vec2{reach.x, reach.y};
    const float nearness = std::max(1 - Vec2{way.x / reach.z, way.y / reach.w}.length(), 0.f);
    const float turn = angle * nearness * nearness * nearness;
    const float sine = std::sin(turn);
    const float cosine = std::cos(turn);
    // A turned place may leave the picture, so it is held at the edge.
    place = {std::clamp(reach.x + way.x * cosine - way.y * sine, 0.f, 1.f),
             std::clamp(reach.y + way.x * sine + way.y * cosine, 0.f, 1.f)};
  }
}

void Picture::onFill(Geometry& quads) {
  // A swirl takes precedence and ignores uv, border and outline. With an angle of 0 the picture is
  // drawn in the usual way.
  if (look_ && shading(look_->shader) == Shading::swirl && look_->numbers["_Angle"] != 0)
    return fillSwirled(quads, area(), *look_, colour_);
  if (border_ == Vec4{} || !texture_) return outline_.fill(quads, area(), uv_, colour_);
  // The size passed is that of the shown part in texels. With a texture 200 wide, uv width 0.5 and
  // border 10, the border takes 0.5 * 10 / 100 = 0.05 of the texture, which is again 10 texels.
  fillSliced(quads, area(), uv_, border_, float(texture_->width()) * uv_.width, float(texture_->height()) * uv_.height,
             colour_);
}

// ---- sprite

void Sprite::copyFrom(const Component& source) {
  Widget::copyFrom(source);
  const auto& from = dynamic_cast<const Sprite&>(source);
  atlas_ = from.atlas_;
  sprite_ = from.sprite_;
  // The lookup is not copied, but done again by found() when needed.
  known_ = false;
  type_ = from.type_;
  way_ = from.way_;
  flip_ = from.flip_;
  amount_ = from.amount_;
  invert_ = from.invert_;
}

void Sprite::setAtlas(Ref<Atlas> atlas) {
  if (atlas_ == atlas) return;
  atlas_ = atlas;
  known_ = false;
  changed_ = true;
}

void Sprite::setSprite(const std::string& name) {
  if (sprite_ == name) return;
  sprite_ = name;
  known_ = false;
  changed_ = true;
}

void Sprite::setType(SpriteType type) {
  type_ = type;
  changed_ = true;
}

void Sprite::setAmount(float amount) {
  // Clamped before comparing, so that 1.5 on a full sprite counts as no change.
  amount = std::clamp(amount, 0.0f, 1.0f);
  if (amount_ == amount) return;
  amount_ = amount;
  changed_ = true;
}

void Sprite::setWay(FillWay way) {
  way_ = way;
  changed_ = true;
}

void Sprite::setInvert(bool invert) {
  invert_ = invert;
  changed_ = true;
}

void Sprite::setFlip(Flip flip) {
  flip_ = flip;
  changed_ = true;
}

const AtlasSprite* Sprite::found() const {
  // A failed lookup is remembered too, so a wrong name is searched and logged once and not at each
  // drawing. Whoever changes atlas_ or sprite_ must reset known_.
  if (!known_) {
    const Ref<Atlas> atlas = atlas_ ? atlas_ : Atlas::interface();
    found_ = atlas && !sprite_.empty() ? atlas->find(sprite_) : nullptr;
    known_ = true;
    if (!found_ && atlas && !atlas->empty() && !sprite_.empty()) Log::warnMissing("sprite " + sprite_);
  }
  return found_.get();
}

Texture* Sprite::picture() const { return found() ? found()->texture.get() : nullptr; }

void Sprite::pixelPerfect() {
  if (const AtlasSprite* shown = found()) setSize(shown->width(), shown->height());
}

void Sprite::onFill(Geometry& quads) {
  const AtlasSprite* shown = found();
  if (!shown) return;
  if (type_ == SpriteType::sliced)
    fillSliced(quads, area(), {0, 0, 1, 1}, shown->border, float(shown->width()), float(shown->height()), colour_);
  else if (type_ == SpriteType::simple)
    quads.quad(area(), {0, 0, 1, 1}, colour_);
  else if (way_ == FillWay::round)
    fillRound(quads);
  else
    fillPart(quads);
  // Only the texture coordinates are flipped, after filling. So a partly filled sprite keeps its
  // filled side on the screen, while the picture in it is mirrored.
  for (Vec2& place : quads.places) {
    if (flip_ == Flip::sideways || flip_ == Flip::both) place.x = 1 - place.x;
    if (flip_ == Flip::upsideDown || flip_ == Flip::both) place.y = 1 - place.y;
  }
}

// The whole picture, cut off where the filling ends.
void Sprite::fillPart(Geometry& quads) const {
  // With amount 0.3 this shows 0 to 0.3, or inverted 0.7 to 1.
  const float from = invert_ ? 1 - amount_ : 0;
  const float to = from + amount_;
  const Rect all = area();
  // Not null here, as onFill() has returned already if nothing was found.
  const AtlasSprite& shown = *found();
  Geometry whole;
  // Sliced as if full and cut afterwards, so the borders don't move while the amount changes.
  fillSliced(whole, all, {0, 0, 1, 1}, shown.border, float(shown.width()), float(shown.height()), colour_);
  const bool across = way_ == FillWay::horizontal;
  const float start = across ? all.x + from * all.width : all.y + from * all.height;
  const float end = across ? all.x + to * all.width : all.y + to * all.height;
  // Four corners make a quad. The cut needs corner 0 to be the lower left one and corner 2 its
  // opposite.
  for (size_t i = 0; i < whole.vertices.size(); i += 4) {
    const Vec2 a = whole.vertices[i], b = whole.vertices[i + 2], ua = whole.places[i], ub = whole.places[i + 2];
    const float low = across ? a.x : a.y, high = across ? b.x : b.y;
    // For a quad from 20 to 80 and a filling from 0 to 50, first is 0 and last is 0.5. A quad
    // beyond the end gets 0 for both and is left out. The divisor isn't zero, since fillSliced()
    // adds no empty quads.
    const float first = std::clamp((start - low) / (high - low), 0.0f, 1.0f);
    const float last = std::clamp((end - low) / (high - low), 0.0f, 1.0f);
    if (last <= first) continue;
    // Cuts positions and texture coordinates by the same shares, so that the picture is cut and
    // not squeezed.
    const auto part = [&](Vec2 p, Vec2 q) {
      const Vec2 way = q - p;
      return across ? Rect{p.x + way.x * first, p.y, way.x * (last - first), way.y}
                    : Rect{p.x, p.y + way.y * first, way.x, way.y * (last - first)};
    };
    quads.quad(part(a, b), part(ua, ub), colour_);
  }
}

// One quad for each quarter, clockwise from the top. Its corners: the centre, where the filling begins, the corner of
// the box, where the filling ends.
void Sprite::fillRound(Geometry& quads) const {
  // Directions from the centre, in a box from -1 to 1 with y upwards.
  constexpr Vec2 begins[] = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
  constexpr Vec2 corners[] = {{1, 1}, {1, -1}, {-1, -1}, {-1, 1}};
  const Rect all = area();
  const auto add = [&](Vec2 p) {
    // Mirrors position and texture place together: the filling runs anticlockwise, but the picture
    // stays as it is.
    if (invert_) p.x = -p.x;
    const Vec2 place{(p.x + 1) / 2, (p.y + 1) / 2};
    quads.vertices.push_back({all.x + place.x * all.width, all.y + place.y * all.height});
    quads.places.push_back(place);
    quads.colours.push_back(colour_);
  };
  for (int quarter = 0; quarter < 4; ++quarter) {
    // Amount 0.6 gives shares 1, 1 and 0.4; the fourth is negative and ends the loop.
    const float share = std::min(amount_ * 4 - float(quarter), 1.0f);
    if (share <= 0) return;
    const Vec2 begin = begins[quarter], corner = corners[quarter], end = begins[(quarter + 1) % 4];
    const float angle = share * std::numbers::pi_v<float> / 2;
    const bool pastCorner = share > 0.5f;
    // Up to 45 degrees the filling ends on the side that leads to the corner, tan(angle) along it.
    // After that it ends on the next side, measured back from its end: at 60 degrees 1 / tan is
    // 0.58. For a full quarter this is almost 0, so the last point meets the next quarter's
    // beginning.
    const Vec2 last =
        pastCorner ? end + (corner - end) * (1 / std::tan(angle)) : begin + (corner - begin) * std::tan(angle);
    add({0, 0});
    add(begin);
    // Before the corner is reached, the last point is added twice. The shape is then a triangle,
    // but still has the four corners of a quad.
    add(pastCorner ? corner : last);
    add(last);
  }
}

}  // namespace game
