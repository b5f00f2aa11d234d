// Fireworks: a dialog for their message, then rockets over a darkened screen.
#pragma once
#include "engine/draw/picture.h"
#include "engine/motion/tween.h"
#include "engine/particles/particles.h"
#include "engine/text/input.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class FireWorksCreateDialog : public DialogBehaviour {
 public:
  void setCallInt(callbackInt done) { callInt = std::move(done); }
  void onEvent_ClickItem(Node*);  // lights the fireworks
  void onCreate() override;

  Ptr<TextInput> input_Word;
  callbackInt callInt;
};

// The rockets. This is no dialog, and it ends by itself.
class FireWorksDialog : public Component {
 public:
  void End();

  void onCreate() override;
  void onFrame() override;

  List<Ptr<Particles>> particles;
};

// The darkness behind the rockets. There is at most one.
class FireWorkShodowDialog : public Component {
 public:
  static inline Ptr<FireWorkShodowDialog> instance;

  void doNewFire();  // starts to fade anew, from its present colour
  void onCreate() override;

  Ptr<Picture> uiTex;
  Ptr<ColourTween> tweenColor;
};

}  // namespace game
