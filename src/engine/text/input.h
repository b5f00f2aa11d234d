// A text field: the player types, and the label of the same node shows the text.
#pragma once
#include "engine/scene/node.h"
#include "engine/text/label.h"
#include "engine/touch/input.h"

namespace game {

class TextInput : public Component, public TextReceiver {
 public:
  int limit = 0;      // in UTF-16 units; 0 = none
  Handlers<> change;  // after each change by the player
  Handlers<> submit;  // Enter
  Handlers<> cancel;  // Escape

  const std::string& text() const { return text_; }
  void setText(const std::string& text);
  const std::string& placeholder() const { return placeholder_; }
  void setPlaceholder(const std::string& text);
  bool masked() const { return masked_; }
  void setMasked(bool masked);

  // A tap on it gives it the focus and places the caret. A touch elsewhere takes the focus away.
  bool focused() const { return Input::focus() == this; }
  void setFocused(bool focus);
  Ptr<Node> surroundings;    // a touch on this node, or on one below it, leaves the focus, too; may be null
  Handlers<> touchedBeside;  // called when the player has touched something else; then the focus ends
  Handlers<> focusEnded;

  void typed(const std::string& text) override;
  void composing(const std::string& unfinished) override;
  void pressed(Key key) override;
  void touched(const Node* what) override;
  void focusLost() override;

  void onCreate() override;
  void onFrame() override;
  void onHide() override;
  void copyFrom(const Component& source) override;

 private:
  void tapped(Node* node);
  void replaceChosen(const std::string& typed);
  void moveTo(int place);
  int placeUnder(Vec2 point) const;
  void show();
  void showCaret();
  Label* label() const;

  std::string text_;
  std::string placeholder_;
  std::string unfinished_;  // what an input method is still composing
  bool masked_ = false;
  bool allChosen_ = false;
  int caret_ = 0;  // number of letters before it
  int from_ = 0;   // first letter that is shown
  int blink_ = 0;
  Colour colour_;
  Ptr<Widget> line_;  // the caret's picture
};

}  // namespace game
