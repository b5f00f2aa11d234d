// The dialog with the player's name and profile. Closing it saves the profile.
#pragma once
#include "engine/text/label.h"
#include "engine/touch/buttons.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/buttons/push_button.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class SettingUserInfoDialog : public DialogBehaviour {
 public:
  // `confString` has a "1" or "0" for each of the five switches. Details after its end are public.
  static bool isPublish(const std::string& confString, int index);
  std::string getVisibleStr() const;

  void refreshInfo();
  void refreshNick();

  void onEvent_but_Revise(Node* clicked);
  void onSwitch_Change(Node* clicked, bool flag);
  void onEvent_but_Close(Node* clicked);
  void clickNullZone(Node* obj) override { onEvent_but_Close(obj); }

  void onCreate() override;
  void onStart() override { refreshInfo(); }

  Ptr<Label> label_Name;
  Ptr<PellixButton> but_Revise;
  Ptr<Label> label_Age, label_Phone, label_QQ, label_Mail;  // each has a `TextInput` on the same node
  Ptr<Toggle> toggle_Sex, toggle_Age, toggle_Phone, toggle_QQ, toggle_Mail;
  Ptr<UIPushButton> switch_Man, switch_Woman;

 private:
  std::array<Ptr<Toggle>, 5> toggles() const { return {toggle_Sex, toggle_Age, toggle_Phone, toggle_QQ, toggle_Mail}; }
};

}  // namespace game
