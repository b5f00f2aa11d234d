// The chat dialog, "Chat/ChatDialog". It slides in from the left and has a tab for each kind of channel. It neither
// stores nor requests lines: the heartbeat polls the server, and `MessageManager` passes new lines on to the dialog.
// Closing only hides it.
#pragma once
#include "engine/touch/buttons.h"
#include "model/beans/messages/chat.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"

namespace game {

class Chat_Panel_Family;
class Chat_Panel_Private;
class Chat_Panel_System;
class Chat_Panel_World;
class Chat_SendBar;

class ChatDialogInterface : public DialogBehaviour {
 public:
  enum Tab { TAB_PUBLIC, TAB_PRIVATE, TAB_FAMILY, TAB_SYSTEM };
  static inline Ptr<ChatDialogInterface> instance;
  static ChatDialogInterface* getInstance() { return instance.get(); }

  void setToggle(int index);
  void addRecord(const Ref<ChatRecordBean>& bean);
  void clearFamilyMsg();

  void onEvent_but_SwitchTab(Node* obj, bool state);
  void onEvent_toggleChange();

  void onCreate() override;
  void setVisible(bool flag) override;
  void uiUpdate() override;
  void closeDialog(Node* obj) override;
  void saveChanges() override;

  static inline int selectedChannel = ChatRecordBean::CHANNEL_PUBLIC;  // the channel of the tab that was shown last
  static inline Ptr<Node> item_Normal;                                 // the template of all rows
  List<Ptr<Toggle>> toggles;  // index: `Tab`; the same for their marks in `tipObjs`
  List<Ptr<Node>> tipObjs;
  Ptr<Toggle> tipToggle;  // whether new lines are shown briefly on the main screen
  Ptr<Chat_SendBar> sendBar;
  Ptr<Chat_Panel_World> obj_Public;
  Ptr<Chat_Panel_Private> obj_Private;
  Ptr<Chat_Panel_Family> obj_Family;
  Ptr<Chat_Panel_System> obj_System;

 private:
  void findTabs();
  void hideFamilyTab();
  std::array<Node*, 4> panels() const;  // index: `Tab`
};

}  // namespace game
