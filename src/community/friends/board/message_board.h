// A restaurant's message board ("leave word"): what visitors have written, and the owner's answers.
#pragma once
#include "engine/touch/buttons.h"
#include "model/beans/messages/mail.h"
#include "ui/blocks/buttons/pellix_button.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/grid_adapter.h"

namespace game {

// The board's dialog, "Set/LeaveWord".
class LeaveDialogInterface : public DialogBehaviour {
 public:
  static inline Ptr<LeaveDialogInterface> instance;
  static LeaveDialogInterface* getInstance() { return instance.get(); }

  void initWord(const Ref<UserMessageBean>& messageBean, bool isOwn);  // newest message first
  void insertReply(const Ref<Message>& message);
  void removeNode(const std::string& uuid);
  void removeNode(int userID);  // removes all messages of this player
  void onEvent_Premission(Node* pressed, bool down);

  void closeDialog(Node* obj) override;
  void saveChanges() override;  // tells the server who may write
  void onCreate() override;
  void onStart() override;

  Ptr<Node> item;
  Ptr<GridAdapter> grid;
  Array<Ptr<Toggle>> tooglePremissions;  // who may write: everybody, players whom the owner follows, nobody
  Ptr<Node> obj_Premission;
  bool isSelfWord = false;

 private:
  void showLines(UserMessageBean& board, bool keepsPlace);
  Ref<GridItem_Data> rowOf(const Ref<Message>& message, bool isReply) const;
  void removeRows(const std::function<bool(const Message&)>& isMeant);
};

struct LeaveDialogItem_Data : GridItem_Data {
  bool isReply = false;
  Ref<Message> message;
  bool isSelf = false;  // whether it is the player's own board
};

// A message, or the owner's answer to it.
class LeaveDialogItem : public GridItem {
 public:
  void setInfo(const Ref<Message>& line, bool isReply);

  void onEvent_ClickHead(Node*);
  void onEvent_but_Handle(Node* obj);
  void onEvent_but_Reply(Node*);

  void initItem(const Ref<GridItem_Data>& data) override;
  void uiUpdate() override;
  void onCreate() override;

  Ref<Message> message;
  bool reply = false;
  Ptr<Node> obj_Normal;
  Ptr<ImgNode> imgNode;
  Ptr<Label> label_Message, label_Name, label_Time;
  Ptr<Node> bg_ly_Normal, bg_ly_Private;  // "liuyan": the message
  Ptr<PellixButton> but_Handle, but_Reply;
  Ptr<Node> obj_reply;
  Ptr<Label> label_Reply;
  Ptr<Node> bg_rp_Normal, bg_rp_Private;
};

// "Set/LeaveWordHandle": lets the owner delete a message, and block or report its writer.
class LeaveDialogHandler : public DialogBehaviour {
 public:
  void setMessageData(Node* trans, const Ref<Message>& line, callbackInt call);

  void onEvent_but_Del(Node* obj);
  void onEvent_but_Block(Node* obj);
  void onEvent_but_Jubao(Node* obj);

  void onCreate() override { setShowAnim(true); }

  Ptr<Sprite> sprite_Bg;
  Ptr<Node> obj_Normal;
  Ref<Message> message;
  callbackInt callInt;
};

}  // namespace game
