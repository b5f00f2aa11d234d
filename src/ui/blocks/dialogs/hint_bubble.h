// Base of the bubbles that explain an icon while it is held down. A bubble stays at least until it can have been read.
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

  // Starts to fade in. If the finger still rests on the icon when the bubble appears, its touch is no tap any more.
  void resetTween(Node* icon);
  void closeDialogSelf(bool isSpeedClose);

  void covered(const DialogBehaviour&) override;  // another dialog covers the icon, so the bubble closes
  void onCreate() override;
  void onStart() override;

  Ptr<Panel> panel;
  Ptr<AlphaTween> tweenAlpha;
  Ptr<Sprite> bg, Arrow;
  Ptr<Label> label_Title, label_Content;
  Ptr<UIDovPlayer> player;
  bool isClosed = false;      // the bubble has begun to fade out
  bool isClickClose = false;  // the finger has left the icon
  bool isTimeOut = false;     // the bubble is completely visible

 protected:
  void setTexts(const std::string& title, const std::string& content);
  void pointAt(Vec2 icon, float x, bool fromBelow);  // moves the middle of the bubble to `x`, and its arrow to the icon
  void fingerLeft();

 private:
  int64_t readAt_ = 0;
};

}  // namespace game
