// Pages side by side in a scroll view. Both components sit on the node whose children the pages are.
#pragma once
#include "engine/scene/node.h"

namespace game {

// After a drag the page nearest to where it would come to rest glides to the middle. The wheel turns page by page.
class CentreOnChild : public Component {
 public:
  Handlers<Node*> centred;  // another page is on its way to the middle

  Node* page() const { return page_.get(); }  // the last one sent there
  void centreOn(Node* page);
  void recentre();       // the nearest one
  void turn(int count);  // to the right or down if positive; stops at the ends

  void onStart() override;

 private:
  std::vector<Node*> pages() const;  // shown ones, in the order of the strip
  Vec2 offset(const Node* page) const;
  Node* nearest(Vec2 shift) const;
  void settle();

  Ptr<Node> page_;
};

// Lays the shown children out in a ring, `itemSize` apart: what leaves on one side comes back on the other.
class WrapContent : public Component {
 public:
  float itemSize = 100;

  void layout();  // at its start by itself: in the order of their places, the first one at 0
  void wrap();    // each frame by itself: every child to its place nearest to the window

  void onStart() override { wrap(); }
  void onLateFrame() override { wrap(); }

 private:
  bool laidOut_ = false;
};

}  // namespace game
