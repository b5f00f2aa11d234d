// A thin line or a filled box, made of the widget on its node, whose pivot is on the left.
#pragma once
#include "engine/draw/widget.h"

namespace game {

class Line : public Component {
 public:
  void setpoint(Vec3 from, Vec3 to, int width);     // a line, always one unit thick: `width` has no effect
  void setpoint(Vec3 from, int width, int height);  // a filled box
  void setdepth(int depth) { w->setDepth(depth); }

  void onCreate() override;

  Vec3 begin, end;
  Ptr<Widget> w;
};

}  // namespace game
