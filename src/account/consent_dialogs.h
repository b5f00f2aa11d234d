// What the player reads, and agrees to, before his first game.
#pragma once
#include "api/account.h"
#include "engine/text/label.h"
#include "engine/web/web_view.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class PellixButton;

// "Privacy": the policy, the user agreement, or both.
class YinSiDialog : public DialogBehaviour {
 public:
  void setInfo(PolicyPage type, bool canRefuse, callbackInt callInt);  // called when he agrees; refusing ends the game
  void onclickbutongyi(Node*);                                         // "disagree"
  void onCreate() override;

  Ptr<Label> title;
  Ptr<WebView> webView;
  Ptr<PellixButton> confirmObject;
};

// "Permissions": what the game asks of the device, and why.
class QuanXianDialog : public DialogBehaviour {
 public:
  void setInfo(callbackInt callInt) { setCloseCallback(std::move(callInt)); }
  void onEvent_but_ClickLabel(Node* clicked);
  void onCreate() override;

  Ptr<Label> label_Content;
  Ptr<PellixButton> confirmObject;
};

}  // namespace game
