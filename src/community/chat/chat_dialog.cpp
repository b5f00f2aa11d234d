#include "community/chat/chat_dialog.h"

#include "api/feedback.h"
#include "community/chat/channel_panels.h"
#include "community/chat/conversations.h"
#include "community/chat/private_panel.h"
#include "community/chat/send_bar.h"
#include "device/sound_eventer.h"
#include "engine/motion/tween.h"
#include "engine/touch/touch.h"
#include "model/player/blocks/family.h"
#include "player/user_bean.h"
#include "ui/blocks/resources/adaptive_screen.h"
#include "ui/blocks/resources/prefab_loader.h"
#include "ui/core/ui_help.h"
#include "ui/core/user_info.h"

namespace game {

static const List<int> kChannelOfTab = {ChatRecordBean::CHANNEL_PUBLIC, ChatRecordBean::CHANNEL_PRIVATE,
                                        ChatRecordBean::CHANNEL_FAMILY, ChatRecordBean::CHANNEL_SYSTEM};

// ---- for the other features

ChatDialogInterface* UIHelp::showChatDialog() { return open<ChatDialogInterface>("Chat/ChatDialog", true, 0.01f); }

void Chat::openPrivateChat(const Ref<UserInfoBean>& partner) {
  const auto openPartnersTab = [partner, mayTurn = Chat_SendBar::mayTurnLater()](int) {
    const bool turns = mayTurn();
    ChatDialogInterface* dialog = UIHelp::showChatDialog();
    if (!dialog) return;
    if (turns) dialog->setToggle(ChatDialogInterface::TAB_PRIVATE);
    dialog->obj_Private->addFriendChat(partner, turns);
  };
  NetSender::sendAddChatSession(partner->getUserId(), false, openPartnersTab);
}

void Chat::loadRecords() { MessageManager::getInstance(); }
void Chat::markUnreadPartners() { Chat_Panel_Private::restoreNews(); }
void Chat::delChannel(int channel, int subChannel) { MessageManager::getInstance()->delChannel(channel, subChannel); }
bool Chat::isDialogVisible() { return ChatDialogInterface::instance && ChatDialogInterface::instance->isVisibleing(); }
int Chat::selectedChannel() { return ChatDialogInterface::selectedChannel; }

// The two differ if the server has refused the choice, or if the player has left a channel of players.
int Chat::fixedPublicChannel() {
  const int shown = Chat_Panel_World::selectSubChannelID;
  const bool isFixed = ChatRecordBean::isPublicSystemChannel(shown);
  return isDialogVisible() && isFixed ? shown : UserBean::own()->gameData->developerChannel;
}

void Chat::clearMessages() {
  MessageManager::clear();
  Conversations::forgetAll();
  Chat_Panel_Private::clearUser();
}

void Chat::clearFamilyMsg() {
  if (ChatDialogInterface::instance) ChatDialogInterface::instance->clearFamilyMsg();
}

void Chat::followBlockList() {
  MessageManager::followBlockList();
  Chat_Panel_Private::followBlockList();
  const Ptr<ChatDialogInterface> dialog = ChatDialogInterface::instance;
  if (!dialog) return;
  dialog->obj_Public->followBlockList();
  dialog->obj_Family->followBlockList();
}

// ---- opening and closing

void ChatDialogInterface::onCreate() {
  instance = this;
  setHideType(true);
  setAniReadyFlag(true);
  behavourMaxLoop = 5;
  for (const char* ground : {"bg/bg", "bg/bg0", "bg/bg1"})
    AdaptiveUI::adjustAdapter(node->child(ground), AdaptiveType::TYPE_IMG_HEIGHT);
  for (const char* part : {"ChannelGroup", "bg/Top"})
    AdaptiveUI::adjustAdapter(node->child(part), AdaptiveType::TYPE_TOP);
  for (const char* part : {"SendBar", "UserProtocol", "bg/Bottom"})
    AdaptiveUI::adjustAdapter(node->child(part), AdaptiveType::TYPE_DOWN);
  item_Normal = PrefabLoader::getPrefab("Chat/Item_Normal");
  tipToggle->setValue(UIUntils::isShowMiniChat);
  tipToggle->change.set(this, &ChatDialogInterface::onEvent_toggleChange);
  for (Node* panel : panels()) panel->setActive(true);
  findTabs();
  if (!UserBean::own()->gameData->familyBlock->familyOpen) hideFamilyTab();
  setToggle(TAB_PUBLIC);
}

std::array<Node*, 4> ChatDialogInterface::panels() const {
  return {obj_Public->node.get(), obj_Private->node.get(), obj_Family->node.get(), obj_System->node.get()};
}

void ChatDialogInterface::findTabs() {
  for (int index = 0; index < kChannelOfTab.size(); ++index) {
    Node* tab = node->child("ChannelGroup/ColorItem_Color" + std::to_string(index));
    toggles.add(tab->get<Toggle>());
    tipObjs.add(tab->child("New"));
    touch(tab).press.add(this, &ChatDialogInterface::onEvent_but_SwitchTab);
    SoundEventer::add_But_ClickSound(tab);
  }
}

void ChatDialogInterface::hideFamilyTab() {
  toggles[TAB_FAMILY]->node->setActive(false);
  toggles[TAB_SYSTEM]->node->setPosition(toggles[TAB_PRIVATE]->node->position());
  toggles[TAB_PRIVATE]->node->setPosition(toggles[TAB_FAMILY]->node->position());
}

void ChatDialogInterface::setVisible(bool flag) {
  constexpr float width = 744;
  DialogBehaviour::setVisible(flag);
  if (!flag) return;
  const auto edge = float(-(AdaptiveUI::UIScreenWidth / 2));
  auto* slide = node->get<PositionTween>();
  slide->from = Vec3(edge - width, 0);
  slide->to = Vec3(edge + float(AdaptiveScreen::isFringeScreen ? AdaptiveScreen::frigePixel : 0), 0);
  slide->finished.clear();
  slide->reset();
  slide->play();
}

void ChatDialogInterface::closeDialog(Node* obj) {
  auto* slide = node->get<PositionTween>();
  slide->finished.set(this, [this, clicked = Ptr(obj)] { DialogBehaviour::closeDialog(clicked.get()); });
  slide->playBack();
}

// Saves which lines have been read; otherwise they would be unread again after the next start.
void ChatDialogInterface::saveChanges() { MessageManager::saveInfo(); }

// ---- tabs

void ChatDialogInterface::onEvent_but_SwitchTab(Node* obj, bool state) {
  // Only `setToggle` may switch the tab on. By itself it would do so when the finger lifts, even if the tab was
  // refused.
  touch(obj).tapped.clear();
  if (state) setToggle(obj->name.back() - '0');
}

void ChatDialogInterface::setToggle(int index) {
  if (index == TAB_FAMILY && UserBean::own()->getFamilyId() <= 0) {
    UIHelp::showToast("尚未加入家族");
    if (selectedChannel == ChatRecordBean::CHANNEL_FAMILY) return;
    index = kChannelOfTab.indexOf(selectedChannel);
  }
  for (int tab = 0; tab < toggles.size(); ++tab) {
    toggles[tab]->setValue(tab == index);
    panels()[size_t(tab)]->setActive(false);
  }
  if (index < 0 || index >= toggles.size()) return;
  selectedChannel = kChannelOfTab[index];
  panels()[size_t(index)]->setActive(true);
  if (index != TAB_PRIVATE) sendBar->node->setActive(index != TAB_SYSTEM);
  if (index == TAB_PRIVATE || index == TAB_SYSTEM) sendBar->setType(Chat_SendBar::TYPE_NORMAL);
  sendBar->showDraft();
}

void ChatDialogInterface::uiUpdate() {
  using Store = MessageManager;
  tipObjs[TAB_PUBLIC]->setActive(Store::Channel_Public_System_NewCount + Store::Channel_Public_Config_NewCount > 0);
  tipObjs[TAB_PRIVATE]->setActive(Chat_Panel_Private::tip_Point_Count > 0);
  tipObjs[TAB_FAMILY]->setActive(Store::Channel_Family_NewCount > 0);
  tipObjs[TAB_SYSTEM]->setActive(Store::Channel_System_NewCount > 0);
}

void ChatDialogInterface::onEvent_toggleChange() { UIUntils::setShowMiniChat(tipToggle->value()); }

// ---- adding and removing lines

void ChatDialogInterface::addRecord(const Ref<ChatRecordBean>& bean) {
  switch (bean->channel) {
    case ChatRecordBean::CHANNEL_PUBLIC: return obj_Public->addRecordToChannel(bean);
    case ChatRecordBean::CHANNEL_FAMILY: return obj_Family->addRecordToChannel(bean);
    case ChatRecordBean::CHANNEL_PRIVATE: return obj_Private->refrePrivateMsg(bean->to_user_id, false);
    case ChatRecordBean::CHANNEL_SYSTEM: return obj_System->addRecord(bean);
  }
}

void ChatDialogInterface::clearFamilyMsg() {
  obj_Family->clearAllMsg();
  sendBar->showDraft();
}

}  // namespace game
