#include "community/chat/chat_inter.h"

namespace game {

Ptr<ChatInter> Chat::buttonOn(const Node* node) { return node->get<ChatInter>(); }

}  // namespace game
