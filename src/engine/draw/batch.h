// Collects the quads of one picture and draws them: neighbours of one look become one draw call.
#pragma once
#include <vector>

#include "engine/draw/clip.h"
#include "engine/draw/sheet.h"

namespace game {

struct Vertex {
  Vec2 at;       // world
  Vec2 place;    // fraction of the picture, origin bottom left
  Pixel colour;  // multiplied by alpha
};

enum class Paint : uint8_t {
  normal,
  grey,
  silhouette,  // the shape of the picture in the vertex colour
  masked,
  added  // to what lies beneath, as light
};

class Batch {
 public:
  // ---- writing: what follows is drawn with this, inside that
  void use(const Region& picture, Paint paint = Paint::normal, const Region* mask = nullptr);
  void clip(const ClipWindow& window) { clip_ = window; }
  void quad(const Vertex* corners);  // four, in order around the edge
  void triangle(const Vertex& a, const Vertex& b, const Vertex& c);

  // ---- drawing, in this order: an upload between draws would wait for the picture so far
  void upload();
  void draw(Vec2 centre, Vec2 size);  // the part of the world that fills the picture
  void clear();

  int quads() const { return int(vertices_.size() / 4); }
  int draws() const { return int(draws_.size()); }
  const std::vector<Vertex>& vertices() const { return vertices_; }  // places are those on the sheets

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
  bool whole(const Vertex* corners) const;
  void cut(const Vertex* corners);
  void fade(const Polygon& polygon, int side);
  void write(const Polygon& polygon);
  void write(const Vertex* corners);
  Draw& currentDraw();

  std::vector<Vertex> vertices_;
  std::vector<Draw> draws_;
  Draw next_;
  Region region_;
  ClipWindow clip_;
  bool adds_ = false;
};

}  // namespace game
