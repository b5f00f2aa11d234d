// Finds the place of toasts on the screen.
#pragma once
#include "ui/core/sight.h"

namespace game {

// Returns the parent for notices: a girl's room if one is open, else a running story, else `otherwise`.
Node* parentForNotice(Node* otherwise);

// On the plate of a toast. The newest toast is in the gap at the lower edge, or as far above it as necessary to cover
// nothing that is being read. The toast before it is moved above it, and older ones become invisible.
class ToastPlace : public Component {
 public:
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

 private:
  static inline List<Ptr<ToastPlace>> all;  // the newest is the last

  float neededRise(float least) const;

  Ptr<Widget> plate_;
  float atEdge_ = 0;  // y in that gap
  float rise_ = 0;    // how far above the gap it is now
  LookTimer lookTimer_;
  const void* window_ = nullptr;  // the topmost window when the place was chosen
  int frames_ = 0;                // since the toast is at this place
};

}  // namespace game
