// The chat button on the main screens, "Chat/IconInter". It shows how much is unread, and briefly each new line.
#pragma once
#include "engine/motion/tween.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

class ChatInter : public DialogBehaviour {
 public:
  static constexpr int PLAIN_LINE = 0, SYSTEM_LINE = 3;  // indices into `msgColor`
  static inline Ptr<ChatInter> instance;
  static ChatInter* getInstance() { return instance.get(); }

  static void setCount(int count);
  static void showNewMsg(int type, const std::string& text);  // does nothing if the player has switched this off
  void showNewMsg2(int type, const std::string& text);
  void setTweenGame(bool flag) { chatSprite->node->setActive(flag); }

  void onCreate() override;
  void onFrame() override;

  Ptr<Node> chatInter;
  Ptr<TipPoint> tipPoint_Chat;
  Ptr<Sprite> chatSprite;
  Ptr<UIEmojiLabel> chatLabel;
  Ptr<AlphaTween> chatTween;
  Array<std::string> msgColor = {"[388a3e]", "[ff5757]", "[5289a0]", "[ff5757]"};
};

}  // namespace game
