// The chat's button on the main screens: "Chat/IconInter".
#pragma once
#include "api/chat.h"
#include "api/main_screen.h"
#include "engine/scene/node.h"

namespace game {

class ChatInter : public Component {
 public:
  void openChat(Node*) {
    if (!MainScreen::isPartyTime()) UIHelp::showChatDialog();
  }
};

}  // namespace game
