// The player's own page: the profile that others see, and buttons that lead to all settings.
#pragma once
#include "api/settings.h"
#include "engine/text/label.h"
#include "ui/blocks/cells/personal_details.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class SettingDialog : public DialogBehaviour {
 public:
  static inline bool& isActiveSwitch = Settings::isActiveSwitch;
  static inline Ptr<SettingDialog> instance;
  static Ptr<SettingDialog> getInstance() { return instance; }

  void refreshInfo();
  void refreshHead();
  void setTip(const std::string& text);  // the line that the player has written for others
  void uiUpdate() override { refreshHead(); }

  void onEvent_buttonForeHead(Node* clicked);
  void onEvent_but_WriteFont(Node* clicked);
  void onEvent_but_Gou0(Node* clicked);  // "gou" means tick: whether others see the invite code
  void onEvent_but_Gou1(Node* clicked);  // whether others see the family
  void onEvent_but_setAccount(Node* clicked);
  void onEvent_but_yinsi(Node* clicked);  // "yinsi" means privacy
  void onEvent_but_setSys(Node* clicked);
  void onEvent_but_setSwitchCode(Node* clicked);
  void onEvent_but_switchAccount(Node* clicked);
  void onEvent_but_Close(Node* clicked);

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  Array<Ptr<ImgNode>> foreHeadTex = Array<Ptr<ImgNode>>(5);  // the player's first five pictures
  Ptr<Label> label_Tip;
  Ptr<PersonalDetails> personalDetials;
  Ptr<Node> gou0node, gou1node, gou0, gou1;
  bool logoutflag = false;

 private:
  void addDetails();
  void addButtons();
  void showTicks();
};

}  // namespace game
