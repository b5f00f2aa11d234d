#include "engine/draw/batch.h"

#include <GLES3/gl3.h>

#include <algorithm>
#include <cmath>
#include <cstddef>
#include <string>

#include "engine/core/failure.h"
#include "engine/draw/texture.h"
#include "engine/draw/transparent_figures.h"
#include "engine/draw/widget.h"
#include "engine/draw/window.h"

namespace game {

Batch::Batch() = default;
Batch::~Batch() = default;

// ---- where and how the next quads are drawn

void Batch::beginNode(const Placing& placing, float alpha, const ClipWindow& window) {
  placing_ = placing;
  alpha_ = alpha;
  clip_ = window;
  flat_ = false;
  lastColour_ = {};
  lastInk_ = multiplied({1, 1, 1, alpha});
}

void Batch::setTexture(const Region& picture, Paint paint, const Region* mask) {
  region_ = picture;
  look_ = uint64_t(picture.version) << 32 | (mask ? mask->version << 3 : 0) | uint32_t(paint);
  adds_ = paint == Paint::added;
  next_ = {.sheet = picture.sheet, .paint = adds_ ? Paint::normal : paint};
  if (paint != Paint::masked) return;
  if (!mask) {
    next_.paint = Paint::normal;
    return;
  }
  next_.mask = mask->sheet;
  const float x = mask->width / picture.width, y = mask->height / picture.height;
  next_.maskPlace = {x, y, mask->u - picture.u * x, mask->v - picture.v * y};
}

static Ref<Texture> paintCircle() {
  constexpr int size = 256;
  Pixels pixels(size, size);
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x) {
      const float away = std::hypot(float(x) + 0.5f - size / 2, float(y) + 0.5f - size / 2);
      pixels.at(x, y) = {255, 255, 255, uint8_t(std::clamp(size / 2 - away, 0.0f, 1.0f) * 255)};
    }
  return make<Texture>(std::move(pixels));
}

static Ref<Texture> circleMask() {
  static const Ref<Texture> circle = paintCircle();
  return circle;
}

// The part of a region that a look's textureOffset and textureScale choose.
static Region shifted(Region region, Vec2 offset, Vec2 scale) {
  if (offset == Vec2{} && scale == Vec2{1, 1}) return region;
  region.u += offset.x * region.width;
  region.v += offset.y * region.height;
  region.width *= scale.x;
  region.height *= scale.y;
  if (scale.x > 0) {
    region.left = (region.left - offset.x) / scale.x;
    region.right = (region.right - offset.x) / scale.x;
  }
  if (scale.y > 0) {
    region.bottom = (region.bottom - offset.y) / scale.y;
    region.top = (region.top - offset.y) / scale.y;
  }
  return region;
}

bool Batch::setTexture(Texture* picture, const Look* look) {
  flat_ = false;
  if (!picture && look) picture = look->texture.get();
  if (!picture) return false;
  if (!look) {
    setTexture(picture->region());
    return true;
  }
  const Region region = shifted(picture->region(), look->textureOffset, look->textureScale);
  const Shading shading = game::shading(look->shader);
  switch (shading) {
    case Shading::grey: setTexture(region, Paint::grey); break;
    case Shading::added: setTexture(region, Paint::added); break;
    case Shading::silhouette: setTexture(region, Paint::silhouette); break;
    case Shading::yellow:
    case Shading::red:
      setTexture(region, Paint::silhouette);
      flat_ = true;
      flatColour_ = shading == Shading::yellow ? Colour{1, 0.812f, 0.361f} : Colour{0.949f, 0.427f, 0.427f};
      lastInk_ = multiplied({flatColour_.r, flatColour_.g, flatColour_.b, alpha_});
      break;
    case Shading::masked:
    case Shading::circle: {
      const Ref<Texture> mask = shading == Shading::circle ? circleMask() : look->mask;
      setTexture(region, Paint::masked, mask ? &mask->region() : nullptr);
      break;
    }
    case Shading::swirl:  // distorted by the Picture widget itself
    case Shading::normal:
    case Shading::none: setTexture(region); break;
  }
  return true;
}

Pixel Batch::ink(Colour colour) {
  if (colour == lastColour_) return lastInk_;
  lastColour_ = colour;
  const float alpha = std::clamp(colour.a, 0.0f, 1.0f) * alpha_;
  lastInk_ = flat_ ? multiplied({flatColour_.r, flatColour_.g, flatColour_.b, alpha})
                   : multiplied({colour.r, colour.g, colour.b, alpha});
  return lastInk_;
}

// ---- writing

static bool sameLook(const auto& a, const auto& b) {
  return a.sheet == b.sheet && a.mask == b.mask && a.paint == b.paint && a.maskPlace == b.maskPlace;
}

Batch::Draw& Batch::currentDraw() {
  if (draws_.empty() || !sameLook(draws_.back(), next_)) {
    draws_.push_back(next_);
    draws_.back().first = quadCount();
  }
  return draws_.back();
}

void Batch::triangle(const Vertex& a, const Vertex& b, const Vertex& c) {
  const Vertex corners[] = {a, b, c, c};
  quad(corners);
}

void Batch::quad(const Vertex* corners) {
  if (!region_.sheet) return;
  Vertex placed[4];
  for (int i = 0; i < 4; ++i) placed[i] = {placing_(corners[i].at), corners[i].place, corners[i].colour};
  if (outside(placed)) return;
  if (needsNoCut(placed))
    write(placed);
  else
    cut(placed);
}

void Batch::quads(const Geometry& geometry) {
  const size_t count = std::min({geometry.vertices.size(), geometry.places.size(), geometry.colours.size()});
  for (size_t i = 0; i + 4 <= count; i += 4) {
    Vertex corners[4];
    for (size_t k = 0; k < 4; ++k)
      corners[k] = {geometry.vertices[i + k], geometry.places[i + k], ink(geometry.colours[i + k])};
    quad(corners);
  }
}

bool Batch::outside(const Vertex* corners) const {
  const ClipWindow& c = clip_;
  return (corners[0].at.x <= c.left && corners[1].at.x <= c.left && corners[2].at.x <= c.left &&
          corners[3].at.x <= c.left) ||
         (corners[0].at.x >= c.right && corners[1].at.x >= c.right && corners[2].at.x >= c.right &&
          corners[3].at.x >= c.right) ||
         (corners[0].at.y <= c.bottom && corners[1].at.y <= c.bottom && corners[2].at.y <= c.bottom &&
          corners[3].at.y <= c.bottom) ||
         (corners[0].at.y >= c.top && corners[1].at.y >= c.top && corners[2].at.y >= c.top && corners[3].at.y >= c.top);
}

// Whether nothing of a quad has to be cut off or faded.
bool Batch::needsNoCut(const Vertex* corners) const {
  const float left = clip_.left + clip_.fadeLeft, right = clip_.right - clip_.fadeRight;
  const float bottom = clip_.bottom + clip_.fadeBottom, top = clip_.top - clip_.fadeTop;
  for (int i = 0; i < 4; ++i) {
    const auto& [at, place, colour] = corners[i];
    if (at.x < left || at.x > right || at.y < bottom || at.y > top) return false;
    if (place.x < region_.left || place.x > region_.right || place.y < region_.bottom || place.y > region_.top)
      return false;
  }
  return true;
}

void Batch::write(const Vertex* corners) {
  Draw& draw = currentDraw();
  bool solid = draw.sheet->opaque && !draw.mask;
  for (int i = 0; i < 4; ++i) {
    Vertex v = corners[i];
    v.place = {region_.u + v.place.x * region_.width, region_.v + v.place.y * region_.height};
    if (adds_) v.colour.a = 0;
    solid = solid && v.colour.a == 255;
    vertices_.push_back(v);
  }
  looks_.push_back(look_);
  if (!solid) draw.mixes = true;
  ++draw.quads;
}

// ---- cutting, at clip windows and at the transparent borders of pictures

struct Batch::Polygon {
  static constexpr int kMost = 16;  // four corners and one more for each of eight cuts, with room to spare
  Vertex corners[kMost];
  int count = 0;
  Polygon() = default;
  explicit Polygon(const Vertex* quad) : count(4) { std::copy_n(quad, 4, corners); }
  void add(const Vertex& v) {
    if (count < kMost) corners[count++] = v;
  }
};

static Vertex between(const Vertex& a, const Vertex& b, float t) {
  const auto mix = [t](uint8_t x, uint8_t y) { return uint8_t(float(x) + (float(y) - float(x)) * t + 0.5f); };
  return {a.at + (b.at - a.at) * t,
          a.place + (b.place - a.place) * t,
          {mix(a.colour.r, b.colour.r), mix(a.colour.g, b.colour.g), mix(a.colour.b, b.colour.b),
           mix(a.colour.a, b.colour.a)}};
}

// The part of a polygon on one side of a line. `depth` is a point's distance from the line, negative where it is cut
// off.
template <class Polygon, class Depth>
static Polygon kept(const Polygon& from, Depth depth) {
  Polygon result;
  for (int i = 0; i < from.count; ++i) {
    const Vertex &a = from.corners[i], &b = from.corners[(i + 1) % from.count];
    const float da = depth(a), db = depth(b);
    if (da >= 0) result.add(a);
    if ((da >= 0) != (db >= 0)) result.add(between(a, b, da / (da - db)));
  }
  return result;
}

// Cuts a polygon only if it crosses the line, which few do.
template <class Polygon, class Depth>
static void trim(Polygon& polygon, Depth depth) {
  const auto stays = [&](const Vertex& v) { return depth(v) >= 0; };
  if (!std::all_of(polygon.corners, polygon.corners + polygon.count, stays)) polygon = kept(polygon, depth);
}

template <class Polygon>
static void trim(Polygon& polygon, float left, float bottom, float right, float top) {
  trim(polygon, [=](const Vertex& v) { return v.at.x - left; });
  trim(polygon, [=](const Vertex& v) { return right - v.at.x; });
  trim(polygon, [=](const Vertex& v) { return v.at.y - bottom; });
  trim(polygon, [=](const Vertex& v) { return top - v.at.y; });
}

void Batch::cut(const Vertex* corners) {
  Polygon polygon(corners);
  const ClipWindow& c = clip_;
  const Region& r = region_;
  trim(polygon, c.left, c.bottom, c.right, c.top);
  trim(polygon, [&](const Vertex& v) { return v.place.x - r.left; });
  trim(polygon, [&](const Vertex& v) { return r.right - v.place.x; });
  trim(polygon, [&](const Vertex& v) { return v.place.y - r.bottom; });
  trim(polygon, [&](const Vertex& v) { return r.top - v.place.y; });
  if (polygon.count < 3) return;
  const bool isSoft = c.fadeLeft > 0 || c.fadeRight > 0 || c.fadeBottom > 0 || c.fadeTop > 0;
  if (isSoft)
    fade(polygon, 0);
  else
    write(polygon);
}

// How far a point lies inside one side of the clip window: 0 at the edge, 1 where the soft border ends.
static float faded(const ClipWindow& clip, int side, const Vertex& v) {
  switch (side) {
    case 0: return clip.fadeLeft > 0 ? (v.at.x - clip.left) / clip.fadeLeft : 1;
    case 1: return clip.fadeRight > 0 ? (clip.right - v.at.x) / clip.fadeRight : 1;
    case 2: return clip.fadeBottom > 0 ? (v.at.y - clip.bottom) / clip.fadeBottom : 1;
    default: return clip.fadeTop > 0 ? (clip.top - v.at.y) / clip.fadeTop : 1;
  }
}

template <class Polygon>
static Polygon paled(Polygon polygon, const ClipWindow& clip) {
  for (int i = 0; i < polygon.count; ++i) {
    Vertex& v = polygon.corners[i];
    float share = 1;
    for (int side = 0; side < 4; ++side) share *= std::clamp(faded(clip, side, v), 0.0f, 1.0f);
    if (share == 1) continue;
    const auto part = [share](uint8_t x) { return uint8_t(float(x) * share + 0.5f); };
    v.colour = {part(v.colour.r), part(v.colour.g), part(v.colour.b), part(v.colour.a)};
  }
  return polygon;
}

// Cuts the polygon where the soft border of each side begins, so that each piece fades evenly or not at all.
void Batch::fade(const Polygon& polygon, int side) {
  if (side == 4) return write(paled(polygon, clip_));
  bool outside = false, inside = false;
  for (int i = 0; i < polygon.count; ++i) {
    const float depth = faded(clip_, side, polygon.corners[i]) - 1;
    outside = outside || depth < 0;
    inside = inside || depth > 0;
  }
  if (!outside || !inside) return fade(polygon, side + 1);
  fade(kept(polygon, [&](const Vertex& v) { return faded(clip_, side, v) - 1; }), side + 1);
  fade(kept(polygon, [&](const Vertex& v) { return 1 - faded(clip_, side, v); }), side + 1);
}

void Batch::write(const Polygon& polygon) {
  for (int i = 1; i + 1 < polygon.count; i += 2) {
    const Vertex corners[] = {polygon.corners[0], polygon.corners[i], polygon.corners[i + 1],
                              polygon.corners[std::min(i + 2, polygon.count - 1)]};
    write(corners);
  }
}

// ---- transparent figures

void Batch::asOnePicture(float alpha, const std::function<void(Batch&, float)>& write) {
  const bool isSolid = alpha * alpha_ > 0.99f;
  if (isSolid || !Window::isOpen()) return write(*this, alpha);
  if (!figures_) figures_ = std::make_unique<TransparentFigures>();
  write(figures_->begin(placing_, clip_), 1);
  const std::optional<TransparentFigures::PlacedFigure> figure = figures_->end();
  if (!figure) {
    if (figures_->isFull()) write(*this, alpha);
    return;
  }

  const Placing placing = std::exchange(placing_, {});
  flat_ = false;
  setTexture(figures_->sheet()->region());
  const Pixel faint = multiplied({1, 1, 1, std::clamp(alpha, 0.0f, 1.0f) * alpha_});
  const auto& [world, sheet] = *figure;
  const Vertex corners[] = {{{world.x, world.y}, {sheet.x, sheet.y}, faint},
                            {{world.right(), world.y}, {sheet.right(), sheet.y}, faint},
                            {{world.right(), world.top()}, {sheet.right(), sheet.top()}, faint},
                            {{world.x, world.top()}, {sheet.x, sheet.top()}, faint}};
  quad(corners);
  placing_ = placing;
}

Rect Batch::bounds(size_t first, size_t end) const {
  if (first >= end) return {};
  Vec2 low = vertices_[first].at, high = low;
  for (size_t i = first; i < end; ++i) {
    const Vec2 at = vertices_[i].at;
    low = {std::min(low.x, at.x), std::min(low.y, at.y)};
    high = {std::max(high.x, at.x), std::max(high.y, at.y)};
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

void Batch::moveFrom(size_t first, Vec2 way) {
  for (size_t i = first; i < vertices_.size(); ++i) vertices_[i].at = vertices_[i].at + way;
}

void Batch::clear() {
  if (figures_) figures_->clear();
  vertices_.clear();
  draws_.clear();
  looks_.clear();
  next_ = {};
  region_ = {};
  beginNode({}, 1, {});
}

void Batch::useAs(const Batch& from, int quad) {
  if (quad < 0 || quad >= from.quadCount()) badIndex(quad, from.quadCount());
  next_ = *std::prev(std::ranges::upper_bound(from.draws_, quad, {}, &Draw::first));
  next_.quads = 0;  // write() sets this and the next
  next_.mixes = false;
  look_ = from.looks_[size_t(quad)];
  region_ = {.sheet = next_.sheet};  // the corners already have places on the sheet, not in the picture
}

void Batch::add(const Batch& from, int quad) {
  useAs(from, quad);
  write(&from.vertices_[size_t(quad) * 4]);
}

void Batch::add(const Batch& from, int quad, const Rect& part) {
  useAs(from, quad);
  Polygon polygon(&from.vertices_[size_t(quad) * 4]);
  trim(polygon, part.x, part.y, part.right(), part.top());
  write(polygon);
}

uint64_t Batch::fingerprint(int quad) const {
  const auto* corners = reinterpret_cast<const char*>(&vertices_[size_t(quad) * 4]);
  const size_t shape = std::hash<std::string_view>()({corners, 4 * sizeof(Vertex)});
  return shape ^ looks_[size_t(quad)] * 0x9E3779B97F4A7C15;
}

// ---- drawing

namespace {
struct Program {
  unsigned id = 0;
  int view = 0, maskPlace = 0;
};
struct Painter {
  Program programs[4];  // in the order of Paint
  unsigned vertices = 0, indices = 0, array = 0;
  int indexedQuads = 0;
};
Painter painter;

constexpr const char* kVertexShader = R"(#version 300 es
in vec2 at; in vec2 place; in vec4 colour;
uniform vec4 view; uniform vec4 maskPlace;
out vec2 uv; out vec2 maskUv; out vec4 tint;
void main() {
  uv = place; maskUv = place * maskPlace.xy + maskPlace.zw; tint = colour;
  gl_Position = vec4(at * view.xy + view.zw, 0.0, 1.0);
})";
constexpr const char* kFragmentHead = R"(#version 300 es
precision highp float;
in vec2 uv; in vec2 maskUv; in vec4 tint;
uniform sampler2D picture; uniform sampler2D mask;
out vec4 o;
void main() { )";
constexpr const char* kPaints[] = {
    "o = texture(picture, uv) * tint; }",
    "vec4 t = texture(picture, uv) * tint; o = vec4(vec3(dot(t.rgb, vec3(0.3, 0.59, 0.11))), t.a); }",
    "o = tint * texture(picture, uv).a; }",
    "o = texture(picture, uv) * tint * texture(mask, maskUv).a; }",
};
}  // namespace

static unsigned compile(unsigned kind, const std::string& text) {
  const unsigned shader = glCreateShader(kind);
  const char* source = text.c_str();
  glShaderSource(shader, 1, &source, nullptr);
  glCompileShader(shader);
  int good = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
  if (good) return shader;
  char message[1000] = "";
  glGetShaderInfoLog(shader, sizeof message, nullptr, message);
  fail(std::string("shader: ") + message);
}

static Program link(const char* body) {
  Program program;
  program.id = glCreateProgram();
  glAttachShader(program.id, compile(GL_VERTEX_SHADER, kVertexShader));
  glAttachShader(program.id, compile(GL_FRAGMENT_SHADER, std::string(kFragmentHead) + body));
  glBindAttribLocation(program.id, 0, "at");
  glBindAttribLocation(program.id, 1, "place");
  glBindAttribLocation(program.id, 2, "colour");
  glLinkProgram(program.id);
  program.view = glGetUniformLocation(program.id, "view");
  program.maskPlace = glGetUniformLocation(program.id, "maskPlace");
  glUseProgram(program.id);
  glUniform1i(glGetUniformLocation(program.id, "mask"), 1);
  return program;
}

static void preparePainter() {
  for (int i = 0; i < 4; ++i) painter.programs[i] = link(kPaints[i]);
  glGenVertexArrays(1, &painter.array);
  glBindVertexArray(painter.array);
  glGenBuffers(1, &painter.vertices);
  glGenBuffers(1, &painter.indices);
  glBindBuffer(GL_ARRAY_BUFFER, painter.vertices);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, painter.indices);
  glVertexAttribPointer(0, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), reinterpret_cast<void*>(offsetof(Vertex, at)));
  glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), reinterpret_cast<void*>(offsetof(Vertex, place)));
  glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex),
                        reinterpret_cast<void*>(offsetof(Vertex, colour)));
  for (unsigned i = 0; i < 3; ++i) glEnableVertexAttribArray(i);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
}

// Prepares the indices for this many quads. Everything is drawn as quads, so all draws share them.
static void indexQuads(int quads) {
  if (quads <= painter.indexedQuads) return;
  painter.indexedQuads = std::max(quads * 2, 16384);
  std::vector<uint32_t> indices;
  indices.reserve(size_t(painter.indexedQuads) * 6);
  for (uint32_t i = 0; i < uint32_t(painter.indexedQuads) * 4; i += 4)
    indices.insert(indices.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, long(indices.size() * sizeof(uint32_t)), indices.data(), GL_STATIC_DRAW);
}

void Batch::upload() {
  for (const Draw& draw : draws_) {
    draw.sheet->upload();
    if (draw.mask) draw.mask->upload();
  }
  if (figures_) figures_->draw();
}

void Batch::draw(Vec2 centre, Vec2 size) {
  if (!painter.array) preparePainter();
  glBindVertexArray(painter.array);
  indexQuads(quadCount());
  glBindBuffer(GL_ARRAY_BUFFER, painter.vertices);
  glBufferData(GL_ARRAY_BUFFER, long(vertices_.size() * sizeof(Vertex)), vertices_.data(), GL_STREAM_DRAW);
  const Vec4 view{2 / size.x, 2 / size.y, -2 * centre.x / size.x, -2 * centre.y / size.y};
  const Program* program = nullptr;
  for (const Draw& draw : draws_) {
    const Program* wanted = &painter.programs[int(draw.paint)];
    if (program != wanted) {
      program = wanted;
      glUseProgram(program->id);
      glUniform4f(program->view, view.x, view.y, view.z, view.w);
    }
    if (draw.mask) {
      glUniform4f(program->maskPlace, draw.maskPlace.x, draw.maskPlace.y, draw.maskPlace.z, draw.maskPlace.w);
      glActiveTexture(GL_TEXTURE1);
      glBindTexture(GL_TEXTURE_2D, draw.mask->id());
      glActiveTexture(GL_TEXTURE0);
    }
    glBindTexture(GL_TEXTURE_2D, draw.sheet->id());
    if (draw.mixes)
      glEnable(GL_BLEND);
    else
      glDisable(GL_BLEND);
    glDrawElements(GL_TRIANGLES, draw.quads * 6, GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(size_t(draw.first) * 6 * sizeof(uint32_t)));
  }
}

}  // namespace game
