// Collects the quads of one picture and draws them: neighbours of one look become one draw call.
#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/draw/clip.h"
#include "engine/draw/sheet.h"

namespace game {

class Glass;
class Texture;
struct Look;
struct Geometry;

struct Vertex {
  Vec2 at;       // in the units of the one whose turn it is
  Vec2 place;    // fraction of the picture, origin bottom left
  Pixel colour;  // from ink()
};

enum class Paint : uint8_t {
  normal,
  grey,
  silhouette,  // the shape of the picture in one colour
  masked,
  added  // to what lies beneath, as light
};

class Batch {
 public:
  Batch();
  ~Batch();

  // ---- whose turn it is: where it stands, how much of it shows, inside which window
  void turn(const Placing& placing, float alpha, const ClipWindow& window);
  const Placing& placing() const { return placing_; }

  // ---- what the next quads are drawn with; false if there is nothing to draw. The look's own picture serves where
  // none is given.
  bool use(Texture* picture, const Look* look = nullptr);
  void use(const Region& picture, Paint paint = Paint::normal, const Region* mask = nullptr);
  Pixel ink(Colour colour);

  // ---- writing
  void quad(const Vertex* corners);  // four, in order around the edge
  void triangle(const Vertex& a, const Vertex& b, const Vertex& c);
  void quads(const Geometry& geometry);
  // As faint as that, but as a whole: what lies behind shows through, and no part through another. `write` draws with
  // the batch and the alpha that it is given.
  void asOne(float alpha, const std::function<void(Batch&, float)>& write);

  // ---- drawing: first all uploads, then all draws, since an upload between them waits for the picture so far
  void upload();
  void draw(Vec2 centre, Vec2 size);  // the part of the world that fills the picture
  void clear();
  void add(const Batch& from, int quad);                    // one of its quads
  void add(const Batch& from, int quad, const Rect& part);  // only what lies in there

  int quadCount() const { return int(vertices_.size() / 4); }
  int drawCount() const { return int(draws_.size()); }
  const std::vector<Vertex>& vertices() const { return vertices_; }
  uint64_t fingerprint(int quad) const;  // the same only for what looks the same

  // ---- what was written from this corner on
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
    Vec4 maskPlace;  // size and shift from places on the sheet to places on the mask
    int first = 0, quads = 0;
  };
  bool outside(const Vertex* corners) const;
  bool whole(const Vertex* corners) const;
  void cut(const Vertex* corners);
  void fade(const Polygon& polygon, int side);
  void write(const Polygon& polygon);
  void write(const Vertex* corners);
  Draw& currentDraw();
  void useAs(const Batch& from, int quad);

  std::vector<Vertex> vertices_;  // in the world, with places on the sheets
  std::vector<Draw> draws_;
  std::vector<uint64_t> looks_;  // of each quad: which pictures it shows, and how
  Draw next_;
  uint64_t look_ = 0;
  Region region_;
  Placing placing_;
  float alpha_ = 1;
  ClipWindow clip_;
  bool adds_ = false;
  bool flat_ = false;  // all colours are this one
  Colour flatColour_;
  Colour lastColour_;  // neighbours mostly share theirs
  Pixel lastInk_{255, 255, 255, 255};
  std::unique_ptr<Glass> glass_;  // once something is seen through
};

}  // namespace game
