#include "community/chat/chat_inter.h"

#include "api/chat.h"
#include "api/main_screen.h"
#include "community/chat/message_manager.h"
#include "community/chat/private_panel.h"
#include "engine/values/texts.h"
#include "ui/core/user_info.h"

namespace game {

Ptr<ChatInter> Chat::buttonOn(const Node* node) { return node->get<ChatInter>(); }
void Chat::hideTicker(const Ptr<ChatInter>& button) { button->setTweenGame(false); }

void ChatInter::onCreate() {
  instance = this;
  behavourMaxLoop = 30;
  setAniReadyFlag(true);
  touch(chatInter.get()).click.set(this, [](Node*) {
    if (!MainScreen::isPartyTime()) UIHelp::showChatDialog();
  });
  chatTween = chatSprite->node->ensure<AlphaTween>();
  // Fades in quickly, then stays long enough to be read.
  chatTween->curve.keys = {{0, 0}, {0.08f, 1}, {0.2f, 1}, {1, 1}};
  setTweenGame(false);
}

void ChatInter::onFrame() {
  setCount(MessageManager::Channel_Public_System_NewCount + MessageManager::Channel_Public_Config_NewCount +
           Chat_Panel_Private::tip_Point_Count + MessageManager::Channel_Family_NewCount);
}

void ChatInter::setCount(int count) {
  if (instance) instance->tipPoint_Chat->setCount(count);
}

void ChatInter::showNewMsg(int type, const std::string& text) {
  if (instance && UIUntils::isShowMiniChat) instance->showNewMsg2(type, text);
}

void ChatInter::showNewMsg2(int type, const std::string& text) {
  constexpr int longestText = 40, margins = 30;
  constexpr float seconds = 3;
  setTweenGame(true);
  const std::string shown = length16(text) > longestText ? cut16(text, 0, longestText) + "..." : text;
  chatLabel->setText(msgColor[type] + shown, /*emojiEnable=*/true, /*currencyEnable=*/false);
  chatSprite->setWidth(chatLabel->width() + margins);
  chatSprite->setAlpha(0);
  tween<AlphaTween>(chatSprite->node.get(), seconds, 1.0f)->finished.set(this, [this] { setTweenGame(false); });
}

}  // namespace game
