// A line, a box or the outline of a sector, made of `Line`s below the node. It is set up once by an init call and then
// moved by the matching draw call. Its colour is that of the template "line", whatever it is told.
#pragma once
#include "anim/mesh/line.h"

namespace game {

class Shape : public Component {
 public:
  void initLine(Vec3 from, Vec3 to);
  void drawLine(Vec3 from, Vec3 to);

  // From `angle` over `angle0` degrees.
  void initSolidSector(Vec3 center, float radius, float angle, float angle0, int segments, bool drawLineToCenter,
                       float scaleX, float scaleY, Colour color);
  void drawSolidSector(Vec3 center, float radius, float angle, float angle0, int segments, bool drawLineToCenter,
                       float scaleX, float scaleY, Colour color);  // for scripts

  void initfillRect(Vec3 center, int w, int h);
  void drawfillRect(Vec3 center, int w, int h);

  void drawYuan(Vec3 centre, int radius, int width, int pieces);  // yuan: circle. Never moved
  void setdepth(int depth);

  void onDestroy() override { linelist.clear(); }

  List<Ptr<Line>> linelist;

 private:
  using Points = std::vector<Vec3>;
  void removePieces();
  Line* newPiece() const;
  void addline(Vec3 from, Vec3 to, int width);
  void initPoly(const Points& corners, int width);  // both close it
  void drawPoly(const Points& corners);
};

}  // namespace game
