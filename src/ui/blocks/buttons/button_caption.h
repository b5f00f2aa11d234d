// The text on a button. Its colours follow the button's background: white with a rim on a coloured one, cocoa on paper,
// pale if the button can't be pressed. In a template: <label style="button" text="升级"/>, on the background, beside it
// or around it.
#pragma once
#include <optional>

#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

class ButtonCaption : public Component {
 public:
  void follow();   // updates the colours now; every frame does this, too
  void restore();  // call it after the label was given another style

  void onCreate() override { follow(); }
  void onLateFrame() override { follow(); }

  std::optional<Colour> changedTo;  // the new colour, if it has changed while the button was pressed

 private:
  const Sprite* ground() const;
  std::string shown_;  // the background for which the colours were set
};

// Whether the sprite is the background of a button, by its name in the interface's atlas.
bool isButtonGround(const Sprite& sprite);

}  // namespace game
