// Base of all dialogs and full screens; the component is on the root of the template. UIHelp shows and closes them. A
// dialog overrides what it needs.
#pragma once
#include "api/callback.h"
#include "engine/scene/node.h"

namespace game {

class DialogBehaviour : public Component {
 public:
  // ---- for dialogs to override
  virtual void setVisible(bool flag) { isVisible = flag; }
  virtual void backForce() {}             // called when the dialog above it was closed
  virtual void uiUpdate() {}              // called in every (behavourMaxLoop + 2)th frame once the dialog has opened
  virtual void closeDialog(Node* obj);    // closes the dialog; `obj` is what was tapped
  virtual void closeDilaogEvent() {}      // called just before it is hidden or destroyed
  virtual void clickNullZone(Node* obj);  // called for a tap beside the dialog
  virtual bool handleBackKey();           // returns false if the scene has to handle the key
  virtual void covered(const DialogBehaviour& opened) {}  // called if another dialog opens while this one `isPassing`
  // Sends or stores what the player has changed in the dialog. Called before it closes, however that happens, and when
  // the game goes to the background, because the device can end it there without notice.
  virtual void saveChanges() {}

  // ---- its behaviour; the dialog sets it when it is created
  void setFullState(bool state) { isFullDialog = state; }
  bool isFullState() const { return isFullDialog; }
  void setHideType(bool flag) { isHideType = flag; }
  bool isHideTypeed() const { return isHideType; }
  void setShowAnim(bool flag) { isShowAnim = flag; }
  bool getShowAnim() const { return isShowAnim; }
  void setClickOutZoneClose(bool flag) { isclickClose = flag; }
  bool isClickOutZoneClose() const { return isclickClose; }
  void addCloseButton(int x, int y);  // adds the standard button, which calls closeDialog()

  // ---- called by whoever opened the dialog
  void setDialogCallInt(callbackInt call) { dialogCallInt = std::move(call); }
  void setCloseCallback(callbackInt call) { closeCallBack = std::move(call); }
  void excateCloseCallback();
  void setAniReadyFlag(bool flag) { isAniReadyFinish = flag; }
  void setNetReadyFlag(bool flag) { isNetReadyFinish = flag; }
  bool isReadyFlag() const { return isAniReadyFinish && isNetReadyFinish; }
  bool isVisibleing() const { return isVisible; }
  void setBlockShadow(Node* container);

  void onFrame() override;
  void onPause(bool paused) override;

  bool isAniReadyFinish = false;  // whether the opening animation has ended
  bool isNetReadyFinish = true;   // whether the reply that it needs has arrived
  bool isFullDialog = false;      // whether it covers the screen, so that nothing behind it is drawn
  bool isVisible = true;
  callbackInt dialogCallInt;  // called by the dialog itself with its result
  callbackInt closeCallBack;
  bool isHideType = false;  // whether closing only hides it
  bool isShowAnim = false;
  bool isclickClose = true;  // whether a tap beside it closes it
  // For a banner or a bubble, which opens and closes by itself. The back key ignores it.
  bool isPassing = false;
  int behavourMaxLoop = 0;  // frames between two updates, minus 2
  int behavourDelay = 0;
  Ptr<Node> blockObject;  // the dimmed background that contains the dialog
  // What the player taps to go on, in a dialog without a close button. The back key taps it, too.
  Ptr<Node> wayOut;

  // A dialog that is closing or closed gets no touches, and closing it again does nothing.
  enum class Stage { open, closing, closed };
  Stage stage = Stage::open;
  // Set each time it opens. A dialog that is only hidden when it closes is the same object the next time.
  int64_t openedAt = 0;
  void setStage(Stage next);

 private:
  Ptr<Node> closeButton_;
};

}  // namespace game
