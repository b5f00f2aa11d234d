// A line, a box or the outline of a sector, made of `Line`s below the node. An init call creates it, then the matching
// draw call moves it. Its colour is always that of the template "line".
#pragma once
#include "anim/mesh/line.h"

namespace game {

class Shape : public Component {
 public:
  void initLine(Vec3 from, Vec3 to);
  void drawLine(Vec3 from, Vec3 to);

  // The sector begins at `angle` and is `angle0` degrees wide.
  void initSolidSector(Vec3 center, float radius, float angle, float angle0, int segments, bool drawLineToCenter,
                       float scaleX, float scaleY, Colour color);
  void drawSolidSector(Vec3 center, float radius, float angle, float angle0, int segments, bool drawLineToCenter,
                       float scaleX, float scaleY, Colour color);  // for scripts

  void initfillRect(Vec3 center, int w, int h);
  void drawfillRect(Vec3 center, int w, int h);

  void drawYuan(Vec3 centre, int radius, int width, int pieces);  // yuan: circle. No draw call moves it
  void setdepth(int depth);

  void onDestroy() override { linelist.clear(); }

  List<Ptr<Line>> linelist;

 private:
  using Points = std::vector<Vec3>;
  void removePieces();
  Line* newPiece() const;
  void addline(Vec3 from, Vec3 to, int width);
  void initPoly(const Points& corners, int width);  // both also connect the last corner with the first
  void drawPoly(const Points& corners);
};

}  // namespace game
