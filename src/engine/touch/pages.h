// Pages side by side in a scroll view. Both components belong on the node whose children are the pages.
#pragma once
#include "engine/scene/node.h"

namespace game {

// After a drag, the page that is nearest to where the view would come to rest moves to the middle. The wheel turns one
// page at a time.
class CentreOnChild : public Component {
 public:
  Handlers<Node*> centred;  // called when another page begins to move to the middle

  Node* page() const { return page_.get(); }  // the page that was moved there last
  void centreOn(Node* page);
  void recentre();       // moves the nearest page to the middle
  void turn(int count);  // to the right or down if positive; stops at the ends

  void onStart() override;

 private:
  std::vector<Node*> pages() const;  // the visible ones, in the order of the strip
  Vec2 offset(const Node* page) const;
  Node* nearest(Vec2 shift) const;
  void settle();

  Ptr<Node> page_;
};

// Arranges the visible children in a ring, `itemSize` apart: what leaves on one side comes back on the other.
class WrapContent : public Component {
 public:
  float itemSize = 100;

  void layout();  // called at the start; keeps the order of their positions, and puts the first one at 0
  void wrap();    // called in each frame; moves every child to its position nearest to the window

  void onStart() override { wrap(); }
  void onLateFrame() override { wrap(); }

 private:
  bool laidOut_ = false;
};

}  // namespace game
