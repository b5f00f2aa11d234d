// Where toasts are seen.
#pragma once
#include "ui/core/sight.h"

namespace game {

// Where notices hang: a girl's room lies over a story, and both over the dialogs.
Node* parentForNotice(Node* otherwise);

// On a toast's plate. The newest hangs in the gap at the bottom edge, or as far above it as it must to cover nothing
// that is being read; the one before it makes room above it, and those before that are no longer seen.
class ToastPlace : public Component {
 public:
  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

 private:
  static inline List<Ptr<ToastPlace>> all;  // the newest is the last

  float neededRise(float least) const;

  Ptr<Widget> plate_;
  float atEdge_ = 0;  // its height in the gap
  float rise_ = 0;    // and how far it hangs above that
  Glances glances_;
  const void* window_ = nullptr;  // that it has found its place over
  int frames_ = 0;                // at this place
};

}  // namespace game
