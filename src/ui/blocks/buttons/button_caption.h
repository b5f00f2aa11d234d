// The words on a button. They follow its ground: white with a rim on a colour, cocoa on paper, pale on what can't be
// pressed. In a template: <label style="button" text="升级"/>, on the ground, beside it or round it.
#pragma once
#include <optional>

#include "engine/draw/picture.h"
#include "engine/text/label.h"

namespace game {

class ButtonCaption : public Component {
 public:
  void follow();                                // at once; it does so by itself in every frame
  void restore() { shown_.clear(), follow(); }  // after somebody has given the letters another style

  void onCreate() override { follow(); }
  void onLateFrame() override { follow(); }

  std::optional<Colour> changedTo;  // while a finger was on the button

 private:
  const Sprite* ground() const;
  std::string shown_;  // the ground that the letters are made for
};

bool isButtonGround(const Sprite& sprite);  // of the interface's atlas, by its name

}  // namespace game
