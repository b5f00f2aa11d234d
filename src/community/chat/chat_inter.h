// The chat's button on the main screens, "Chat/IconInter": it counts what is unread, and lets new lines pass by.
#pragma once
#include "engine/motion/tween.h"
#include "ui/blocks/cells/emoji_label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/dialogs/tip.h"

namespace game {

class ChatInter : public DialogBehaviour {
 public:
  static constexpr int PLAIN_LINE = 0, SYSTEM_LINE = 3;  // places in `msgColor`
  static inline Ptr<ChatInter> instance;
  static ChatInter* getInstance() { return instance.get(); }

  static void setCount(int count);
  static void showNewMsg(int type, const std::string& text);  // unless he has switched that off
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
