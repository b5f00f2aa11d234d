// The busy sign over everything while a request is under way.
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
  void cancel(Node* clicked);  // a tap, or the back key

  void onCreate() override;
  void onFrame() override;
  void onDestroy() override;

  std::string content;
  int64_t delayTime = 1000;  // ms until it shows itself
  int64_t lastTime = 5000;   // ms until it gives up
  bool couldCancel = false;  // a tap closes it after five seconds
  bool notAllowClose = false;
  double visibleTime = 0;  // ms that he has looked on: while his phone lay aside he hasn't waited
  int awaited = 0;         // the request whose answer ends it; 0: whoever has shown it does

 private:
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
