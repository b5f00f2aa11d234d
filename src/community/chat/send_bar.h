// The bar at the bottom of the chat, for writing, speaking and sending lines. One of its buttons depends on the
// channel.
#pragma once
#include "community/chat/message_manager.h"
#include "engine/draw/picture.h"
#include "engine/touch/collider.h"
#include "ui/blocks/cells/emoji_label.h"

namespace game {

class Chat_SendBar : public Component {
 public:
  static constexpr int TYPE_NORMAL = 0, TYPE_SELL = 1, TYPE_WORK = 2, TYPE_HONGB = 3, TYPE_HELP = 4;
  static inline const std::string colorDefulat = "[575757]";  // colour code before the text in the input

  void setType(int type);
  void addInput(const std::string& str);

  // ---- writing
  // Sets the channel and partner that the chat shows. False if no partner is chosen.
  bool address(ChatRecordBean& line) const;
  void setInput(const std::string& text);
  void showDraft();  // shows what the player has typed but not sent here

  // For a request whose reply shows another channel or friend in the chat. Call this when you send it, and ask the
  // result when the reply comes: it is false once the player has left the page or begun to write or speak there.
  static std::function<bool()> mayTurnLater();
  static bool isWritingOrSpeaking();

  void onEvent_input_click(Node* obj);
  void onEvent_clickEmoji(Node* obj);
  void onEvent_but_Send(Node* obj);

  // ---- recording spoken lines
  void onEvent_but_Voice(Node* obj, bool state);
  void sendVoice();

  // ---- the button that depends on the channel
  void onEvent_ClickAt(Node* obj);
  void onEvent_Hongbao(Node* obj);
  void onEvent_Help(Node* obj);

  void onStart() override;
  void onFrame() override { showAction(); }

  Ptr<Sprite> spriteInput;
  Ptr<Collider> inputBox;
  Ptr<UIEmojiLabel> label_Input;
  Ptr<Node> obj_At, emojiBut, obj_HongBao;
  Ptr<Sprite> spr_At;
  Ptr<Label> labelAt;
  int selLType = -1;
  ChatLines outSendmsg;  // the latest lines that were sent, to detect repetitions
  int64_t lastSendSellChat = -1, lastSendWorkChat = -1, familylastSendSellChat = -1, familylastSendWorkChat = -1;
  int64_t recordStartTime = 0;
  Ref<ChatRecordBean> spokenLine;  // being recorded, for those whom the chat showed when the recording began

 private:
  std::string input() const;
  // Returns a line to those whom the chat shows. Null if that is nobody, or if the player may not write to them yet; a
  // toast then tells why, before the player writes or speaks a whole line.
  Ref<ChatRecordBean> newLine(int type, const std::string& content) const;
  bool mayWriteHere() const;
  bool mayOfferNow(const ChatRecordBean& line);
  int64_t& lastOffer(int channel, int offerType);
  void post(const Ref<ChatRecordBean>& line, const std::function<void()>& refused);
  void showOffer(const std::string& caption, const std::string& name);
  void showAction();
  std::string offerCaption(int offerType, const std::string& whenFree);
};

}  // namespace game
