// A thin line or a filled box, made of the widget on its node, whose pivot is on the left.
#pragma once
#include "engine/draw/widget.h"

namespace game {

class Line : public Component {
 public:
  void setpoint(Vec3 b, Vec3 e, int lw);  // one unit thick, whatever `lw` says
  void setpoint(Vec3 b, int lw, int lh);  // the box
  void setdepth(int dp) { w->setDepth(dp); }

  void onCreate() override;

  Vec3 begin, end;
  Ptr<Widget> w;
};

}  // namespace game
