// What the bubbles share that explain an icon while a finger rests on it, and at least until it can have been read.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class AlphaTween;
class Label;
class Panel;
class Sprite;
class UIDovPlayer;

class HintBubble : public DialogBehaviour {
 public:
  HintBubble() { isPassing = true; }

  void resetTween();  // it fades in
  void closeDialogSelf(bool isSpeedClose);

  void covered(const DialogBehaviour&) override;  // he has left its icon behind
  void onCreate() override;
  void onStart() override;

  Ptr<Panel> panel;
  Ptr<AlphaTween> tweenAlpha;
  Ptr<Sprite> bg, Arrow;
  Ptr<Label> label_Title, label_Content;
  Ptr<UIDovPlayer> player;
  bool isClosed = false;      // it has begun to fade
  bool isClickClose = false;  // the finger has left
  bool isTimeOut = false;     // it has come in fully

 protected:
  void setWords(const std::string& title, const std::string& content);
  void pointAt(Vec2 icon, float x, bool fromBelow);  // its middle goes to `x`, its arrow to the icon
  void fingerLeft();

 private:
  int64_t readAt_ = 0;
};

}  // namespace game
