// The dialog with the twelve switches. Four are settings of the device. The others belong to the player's record, and
// are sent to the server when the dialog closes.
#pragma once
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/core/small_widgets.h"

namespace game {

class Setting_SystemDialog : public DialogBehaviour {
 public:
  // ---- sound and display
  void onEvent_Switch_Music(Node* clicked, bool on);
  void onEvent_Switch_Sound(Node* clicked, bool on);
  void onEvent_Switch_Word(Node* clicked, bool on);  // bullet comments
  void onEvent_Switch_FireWorks(Node* clicked, bool on);
  void onEvent_Switch_Cv(Node* clicked, bool on);  // voices
  void onEvent_Switch_Cam(Node* clicked, bool on);

  // ---- which notifications the device shows
  void onEvent_Switch_Explore(Node* clicked, bool on);
  void onEvent_Switch_Power(Node* clicked, bool on);
  void onEvent_Switch_SellOut(Node* clicked, bool on);
  void onEvent_Switch_Cook(Node* clicked, bool on);

  // ---- what the restaurant does by itself
  void onEvent_Switch_OffLine(Node* clicked, bool on);
  void onEvent_Switch_GetMenu(Node* clicked, bool on);

  void onEvent_switchQuality(Node* clicked);  // for scripts; has no button, because all levels look the same
  void setQualityLevel();
  void onEvent_but_Close(Node* clicked);

  void onCreate() override;
  void onStart() override;
  void onDestroy() override;

  Ptr<UISwitchButton> musicSwitch, soundSwitch, bulletSwitch, fireWorksSwitch, cvSwitch, camSwitch;
  Ptr<UISwitchButton> exploreSwitch, powerSwitch, sellOutSwitch, cookSwitch, offLine, getMenu;
  int qualityLv = 0;
};

}  // namespace game
