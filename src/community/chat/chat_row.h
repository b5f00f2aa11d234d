// "Chat/Item_Normal": the row for one line of any chat. Its origin is at the top, and its height is that of its
// collider.
#pragma once
#include "community/chat/message_manager.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/cells/player_head.h"
#include "ui/blocks/lists/table_adapter.h"

namespace game {

struct ChatItem_Data : GridItem_Data {
  static List<Ref<GridItem_Data>> rowsOf(const ChatLines& lines);  // skips hidden lines, and those that only carry data
  // Adds the line's row, above those that the server has numbered higher: the player's own lines are shown at once, and
  // what others had said before them arrives later.
  static void addTo(TableAdapter& table, const Ref<ChatRecordBean>& line);
  Ref<ChatRecordBean> bean;
};

class ChatItem_Normal : public GridItem {
 public:
  void initItem(const Ref<GridItem_Data>& data) override { setRecordBean(data.as<ChatItem_Data>()->bean); }
  void setRecordBean(const Ref<ChatRecordBean>& bean);
  void uiUpdate() override;

  void onEvent_but_click(Node* obj);  // a click on the avatar, which opens the writer's profile
  void onEvent_but_Voice(Node* obj);
  void onEvent_Press(Node* obj, bool state);  // a long press adds "@" and the writer's name to the input

  int rectHeight = 63;
  Ptr<Node> headIcon;
  Ptr<HeadIcon> imgNode;
  Ptr<Label> label_Title;
  Ptr<Sprite> wordRect, voiceRect, sprite_Notice;
  Ptr<UIEmojiLabel> label_Word;
  Ptr<Label> label_VoiceTime, label_NoticeTip;
  Ref<ChatRecordBean> recordBean;
  bool isPress = false;
  int64_t pressTime = 0;
  Vec2 pressVector;

 private:
  void showText();
  void showNotice(const std::string& text);
  void addBlock();
  void fitTouchArea();
  bool isInView() const;
  void followPress();

  Ptr<Node> block_;
};

}  // namespace game
