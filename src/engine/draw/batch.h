// Collects the quads of one picture, e.g. a frame, and draws them. Successive quads with the same texture and paint
// become one draw call.
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/draw/clip.h"
#include "engine/draw/sheet.h"

namespace game {

class TransparentFigures;
class Texture;
struct Look;
struct Geometry;

struct Vertex {
  Vec2 at;       // in units of the node that turn() has set
  Vec2 place;    // fraction of the picture, origin bottom left
  Pixel colour;  // made by ink()
};

enum class Paint : uint8_t {
  normal,
  grey,
  silhouette,  // the shape of the picture in one colour
  masked,
  added  // adds its light to what lies beneath
};

class Batch {
 public:
  Batch();
  ~Batch();

  // ---- the node whose quads come next: its place, its alpha and its clip window
  void beginNode(const Placing& placing, float alpha, const ClipWindow& window);
  const Placing& placing() const { return placing_; }

  // ---- what the next quads are drawn with
  // False if there is nothing to draw. Without `picture` the look's own texture is used.
  bool setTexture(Texture* picture, const Look* look = nullptr);
  void setTexture(const Region& picture, Paint paint = Paint::normal, const Region* mask = nullptr);
  Pixel ink(Colour colour);

  // ---- writing
  void quad(const Vertex* corners);  // four corners, in order around the edge
  void triangle(const Vertex& a, const Vertex& b, const Vertex& c);
  void quads(const Geometry& geometry);
  // Draws a figure of many parts as if it were one transparent picture: the background shows through, but no part
  // through another. `write` must use the batch and the alpha that it is given.
  void asOnePicture(float alpha, const std::function<void(Batch&, float)>& write);

  // ---- drawing. First all uploads, then all draws: an upload in between would wait until the draws before it are done
  void upload();
  void draw(Vec2 centre, Vec2 size);  // `centre` and `size`: the part of the world to show
  void clear();
  void add(const Batch& from, int quad);                    // a quad of another batch
  void add(const Batch& from, int quad, const Rect& part);  // only what lies inside `part`

  int quadCount() const { return int(vertices_.size() / 4); }
  int drawCount() const { return int(draws_.size()); }
  const std::vector<Vertex>& vertices() const { return vertices_; }
  uint64_t fingerprint(int quad) const;  // equal only for quads that look the same

  // ---- the corners from index `first` on
  Rect boundsFrom(size_t first) const { return bounds(first, vertices_.size()); }
  Rect bounds(size_t first, size_t end) const;
  void moveFrom(size_t first, Vec2 way);

 private:
  struct Polygon;
  struct Draw {
    Sheet* sheet = nullptr;
    Sheet* mask = nullptr;
    Paint paint = Paint::normal;
    bool mixes = false;
    Vec4 maskPlace;  // scale and offset that convert places on the sheet to places on the mask
    int first = 0, quads = 0;
  };
  bool outside(const Vertex* corners) const;
  bool needsNoCut(const Vertex* corners) const;
  void cut(const Vertex* corners);
  void fade(const Polygon& polygon, int side);
  void write(const Polygon& polygon);
  void write(const Vertex* corners);
  Draw& currentDraw();
  void useAs(const Batch& from, int quad);

  std::vector<Vertex> vertices_;  // in world units, with places on the sheets
  std::vector<Draw> draws_;
  std::vector<uint64_t> looks_;  // for each quad, a number for its textures and paint
  Draw next_;
  uint64_t look_ = 0;
  Region region_;
  Placing placing_;
  float alpha_ = 1;
  ClipWindow clip_;
  bool adds_ = false;
  bool flat_ = false;  // all quads get flatColour_
  Colour flatColour_;
  Colour lastColour_;  // for ink(): successive quads mostly have the same colour
  Pixel lastInk_{255, 255, 255, 255};
  std::unique_ptr<TransparentFigures> figures_;  // created when asOnePicture() first needs it
};

}  // namespace game
