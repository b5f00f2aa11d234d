// The state of fingers and keys. It comes from the window or from a test. Positions are window pixels, origin bottom
// left.
#pragma once
#include <string>
#include <vector>

#include "engine/core/core.h"
#include "engine/scene/values.h"

namespace game {

struct Finger {
  enum Phase { began, moved, still, ended };
  int id = 0;  // the left mouse button is 0
  Vec2 position;
  bool movedNow = false;  // whether it has moved in this frame
  Phase phase = began;
  bool downNow = true;  // whether it came down in this frame, even if it has been lifted again
};

enum class Key { back, enter, erase, eraseAhead, left, right, home, end, all, copy, cut, paste, letter };

class Node;
class TextReceiver;

class Input {
 public:
  // ---- fingers; one lifted in this frame is still in the list in this frame
  static const std::vector<Finger>& fingers();
  static bool down();  // short forms for the first finger
  static bool held();
  static bool up();
  static Vec2 pointer();    // while a node is told of a touch, the position of the finger that touches it
  static Vec2 lastTouch();  // also when no finger is down

  // ---- keys, true for one frame
  static bool keyUp(Key key);
  static bool devKey(char letter);  // these two are false without the setting "developer"
  static bool devKeyHeld(char letter);

  // ---- typing. Only the receiver with the focus gets what is typed.
  static void setFocus(TextReceiver* receiver);
  static TextReceiver* focus();

  // ---- events, from the window or from a test. They are passed on to the nodes at once.
  static void touchDown(int id, Vec2 position);
  static void touchMove(int id, Vec2 position);
  static void touchUp(int id, Vec2 position);
  static void wheel(Vec2 position, float steps);
  static void key(Key key, bool down, char letter = 0);
  static void text(const std::string& typed);
  static void composing(const std::string& unfinished);
  static void readWindow();  // takes all waiting events from the window
  // Called by the loop at the end of each frame. Removes lifted fingers, and resets what is only true for one frame.
  static void nextFrame();
};

// Gets what is typed while it has the focus.
class TextReceiver {
 public:
  virtual ~TextReceiver();
  virtual void typed(const std::string& text) = 0;
  virtual void composing(const std::string& unfinished) {}
  virtual void pressed(Key key) {}
  virtual void touched(const Node* what) {}  // called when a finger comes down, so before it can click anything
  virtual void focusLost() {}
};

}  // namespace game
