// Replaces a phone's keyboard: one line of text over the screen. 确定 and Enter confirm the text. The back key and a
// touch elsewhere cancel.
#pragma once
#include "engine/scene/handlers.h"

namespace game {

class Node;
class TextInput;

class Keyboard : public Record {
 public:
  static Ref<Keyboard> open(const std::string& text, const std::string& title = "");
  ~Keyboard();

  std::string text() const;  // may be read and written while the player types
  void setText(const std::string& text);
  bool active() const { return !done_ && !cancelled_; }
  bool done() const { return done_; }
  bool cancelled() const { return cancelled_; }
  void close();  // confirms the text
  void cancel();

  bool keepsTyped = false;  // the back key and a touch elsewhere confirm, too: the text stays in its field
  Handlers<> ended;         // called in both cases

 private:
  void show(const std::string& text, const std::string& title);
  void end(bool cancelled);

  Ptr<Node> node_;
  Ptr<TextInput> input_;
  std::string text_;
  bool done_ = false;
  bool cancelled_ = false;
};

}  // namespace game
