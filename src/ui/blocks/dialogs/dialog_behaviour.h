// On the root of every dialog and full screen. UIHelp's stack shows and closes it; a dialog overrides what it needs.
#pragma once
#include "api/callback.h"
#include "engine/scene/node.h"

namespace game {

class DialogBehaviour : public Component {
 public:
  // ---- for dialogs to override
  virtual void setVisible(bool flag) { isVisible = flag; }
  virtual void backForce() {}                             // on top again: the dialog above it has closed
  virtual void uiUpdate() {}                              // every (behavourMaxLoop + 2)th frame once it has opened
  virtual void closeDialog(Node* obj);                    // asks to be closed; `obj` is what was clicked
  virtual void closeDilaogEvent() {}                      // right before it hides or ends
  virtual void clickNullZone(Node* obj);                  // a tap beside the dialog
  virtual bool takeBackKey();                             // false if the key is for the scene behind
  virtual void covered(const DialogBehaviour& opened) {}  // only for what `isPassing`

  // ---- how it behaves; set by the dialog when it is created
  void setFullState(bool state) { isFullDialog = state; }
  bool isFullState() const { return isFullDialog; }
  void setHideType(bool flag) { isHideType = flag; }
  bool isHideTypeed() const { return isHideType; }
  void setShowAnim(bool flag) { isShowAnim = flag; }
  bool getShowAnim() const { return isShowAnim; }
  void setClickOutZoneClose(bool flag) { isclickClose = flag; }
  bool isClickOutZoneClose() const { return isclickClose; }
  void addCloseButton(int x, int y);  // the standard one, which calls closeDialog

  // ---- for whoever opened it
  void setDialogCallInt(callbackInt call) { dialogCallInt = std::move(call); }
  void setCloseCallback(callbackInt call) { closeCallBack = std::move(call); }
  void excateCloseCallback();
  void setAniReadyFlag(bool flag) { isAniReadyFinish = flag; }
  void setNetReadyFlag(bool flag) { isNetReadyFinish = flag; }
  bool isReadyFlag() const { return isAniReadyFinish && isNetReadyFinish; }
  bool isVisibleing() const { return isVisible; }
  void setBlockShadow(Node* container);

  void onFrame() override;

  bool isAniReadyFinish = false;  // the opening is over
  bool isNetReadyFinish = true;   // what it waits for has arrived
  bool isFullDialog = false;      // covers the screen: nothing behind it is drawn
  bool isVisible = true;
  callbackInt dialogCallInt;  // result, called by the dialog itself
  callbackInt closeCallBack;
  bool isHideType = false;  // closing only hides it
  bool isShowAnim = false;
  bool isclickClose = true;  // a tap beside it closes it
  bool isPassing = false;    // a banner or a bubble: it comes and goes by itself, and the back key overlooks it
  int behavourMaxLoop = 0;   // frames between two updates, less 2
  int behavourDelay = 0;
  Ptr<Node> blockObject;  // the dimmed ground it stands on
  Ptr<Node> wayOut;       // what he taps to go on, where no close button leads out: the back key taps it, too

  // From the moment it begins to close until it is shown again it hears of no touch, and closing it does nothing.
  enum class Stage { open, closing, closed };
  Stage stage = Stage::open;
  int64_t openedAt = 0;  // anew each time: one that only hides is the same object when he opens it again
  void setStage(Stage next);

 private:
  Ptr<Node> closeButton_;
};

}  // namespace game
