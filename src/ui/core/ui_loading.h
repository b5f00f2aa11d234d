// The busy sign that covers everything while a request is pending.
#pragma once
#include "engine/draw/widget.h"
#include "engine/scene/node.h"

namespace game {

class Label;

class UILoading : public Component {
 public:
  static inline Ptr<UILoading> instance;
  static UILoading* getInstance() { return instance.get(); }
  void setContent(const std::string& text, int64_t delay, int64_t last, bool cancellable, bool keepOpen);
  void closeDialog();
  void cancel(Node* clicked);  // called by a tap and by the back key

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  std::string content;
  int64_t delayTime = 1000;  // ms until the sign becomes visible
  int64_t lastTime = 5000;   // ms until the sign closes by itself
  bool couldCancel = false;  // whether a tap closes the sign after five seconds
  bool notAllowClose = false;
  // In ms; doesn't count the time while the game is in the background.
  double visibleTime = 0;
  // The request whose reply closes the sign. 0 if the code that opened the sign closes it.
  int awaited = 0;

 private:
  bool canBeCancelled() const;
  void showSign(bool shown);
  void turnRing();
  void turnSpinner();

  Ptr<Widget> bg_;
  Ptr<Node> rolls_;
  Ptr<Label> text_;
  Ptr<Node> spinner_;
  std::vector<Ptr<Node>> ring_;  // copies of the spinner
  int ringFrame_ = 0;
  int startAngle_ = 0;  // degrees
  int spinnerFrame_ = 0;
};

}  // namespace game
