// Stands for the phone's keyboard: one line over the screen. 确定 and Enter end it. The back key cancels it, and so
// does a touch beside it: he has confirmed nothing.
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
  void close();  // as done
  void cancel();

  bool keepsTyped = false;  // these two only put it away: what he has typed stands in its field
  Handlers<> ended;         // in either way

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
