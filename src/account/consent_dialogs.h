// What the player reads and agrees to before the first game.
#pragma once
#include "api/account.h"
#include "engine/text/label.h"
#include "engine/web/web_view.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class PellixButton;

// Shows the privacy policy, the user agreement, or both. "YinSi" means privacy.
class YinSiDialog : public DialogBehaviour {
 public:
  // `callInt` is called when the player agrees; refusing ends the game.
  void setInfo(PolicyPage type, bool canRefuse, callbackInt callInt);
  void onclickbutongyi(Node*);  // "butongyi" means disagree
  void onCreate() override;

  Ptr<Label> title;
  Ptr<WebView> webView;
  Ptr<PellixButton> confirmObject;
};

// Tells which permissions the game needs from the device, and why. "QuanXian" means permissions.
class QuanXianDialog : public DialogBehaviour {
 public:
  void setInfo(callbackInt callInt) { setCloseCallback(std::move(callInt)); }
  void onEvent_but_ClickLabel(Node* clicked);
  void onCreate() override;

  Ptr<Label> label_Content;
  Ptr<PellixButton> confirmObject;
};

}  // namespace game
