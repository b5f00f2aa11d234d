// "Tip/Dialog_DoWork": asks whether a friend's girl may work here. The code that opens it sets `callback`, which gets
// the answer.
#pragma once
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

struct UserInfo;

class DoWorkDialog : public DialogBehaviour {
 public:
  static constexpr int TIP_CANCEL = 0, TIP_CONFIRM = 1;

  void setBean(const Ref<UserInfo>& bean);
  void onEvent_buttonConfrim(Node*) { answer(TIP_CONFIRM); }
  void onEvent_buttonCenter(Node*) { answer(TIP_CANCEL); }

  void onCreate() override;
  void onStart() override;

  Ref<UserInfo> bean;
  callbackInt callback;
  Ptr<PellixButton> confirmObject, centleObject;

  // ---- set by the template
  Ptr<ImgNode> imgNode;
  Ptr<Label> textLabel;

 private:
  void answer(int button);
};

}  // namespace game
