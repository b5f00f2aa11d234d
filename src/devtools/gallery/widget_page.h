// The gallery's page of small controls and cells.
#pragma once
#include "anim/mesh/line.h"
#include "ui/blocks/buttons/count_stepper.h"
#include "ui/blocks/buttons/popup_list.h"
#include "ui/blocks/buttons/push_button.h"
#include "ui/blocks/cells/drag_cards.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/cells/head_icon.h"
#include "ui/blocks/cells/heart_show.h"
#include "ui/blocks/cells/movers.h"
#include "ui/blocks/cells/touch_effects.h"

namespace game {

class WidgetPage : public Component {
 public:
  Ptr<CountStepper> count, price;
  Ptr<HeartShow> hearts;  // show the value of `count`
  Ptr<PellixPopupList> order;
  List<Ptr<UIPushButton>> ticks;  // of which one is selected
  Ptr<UIEmojiLabel> words;
  List<Ptr<HeadIcon>> heads;  // a still and a moving one
  Ptr<BaseBullet> bullet;
  Ptr<BezierBy> curve;
  Ptr<Node> target;
  Ptr<Line> line;
  int hits = 0;

  void onStart() override;
  void onFrame() override;

 private:
  void bindSteppers();
  void bindChoices();
  void showPictures();
  void shoot();
};

// A costume that can be dragged. Dropped on the frame, it is worn.
class GalleryCostume : public MyDragDropItem {
 public:
  void droppedOn(Node* surface) override;
};

// Sparkles under a finger.
class GalleryPad : public Component {
 public:
  void onCreate() override;

 private:
  void pressed(Node*, bool down);
  Vec3 finger() const;

  Ptr<ClickDragShow> trail_;
};

}  // namespace game
