#include "community/chat/channel_panels.h"

#include "community/chat/chat_dialog.h"
#include "community/chat/chat_requests.h"
#include "community/chat/chat_row.h"
#include "community/chat/own_channels.h"
#include "community/chat/send_bar.h"
#include "engine/touch/touch.h"
#include "model/beans/lists.h"
#include "player/user_bean.h"
#include "protocol/chat.h"
#include "text/lan.h"
#include "text/names/community.h"
#include "ui/blocks/resources/adaptive_screen.h"

namespace game {

// ---- a sub-channel's button

void Channel_Item::initWidget() {
  if (isInit) return;
  isInit = true;
  sprite_Bg = node->get<Sprite>();
  label_Name = node->child<Label>("Label");
  obj_New = node->child("New");
  showNew(false);
  touch(node.get()).click.set(this, &Channel_Item::onEvent_ClickItem);
  behavourMaxLoop = 30;
  setAniReadyFlag(true);
}

void Channel_Item::setItem(int ofChannel, int ofSubChannel, const std::string& name, callbackInt onClick) {
  channel = ofChannel;
  subChannel = ofSubChannel;
  callInt = std::move(onClick);
  isSystemChannel = ChatRecordBean::isPublicSystemChannel(subChannel);
  initWidget();
  setName(name);
  if (subChannel == NO_CHANNEL) sprite_Bg->setSprite("anniu_1");
}

void Channel_Item::setItem(const Ref<PomPublicChannel>& joined, callbackInt onClick) {
  configChannel = joined;
  setItem(ChatRecordBean::CHANNEL_PUBLIC, joined->id, joined->name, std::move(onClick));
}

void Channel_Item::setName(const std::string& name) {
  label_Name->setText(name.empty() && configChannel ? std::to_string(configChannel->id) : name);
}

void Channel_Item::setSelected(bool flag) {
  sprite_Bg->setSprite(flag ? "liaotian_toumingdianji" : "liaotian_touming");
}

static bool hasNews(int channel, int subChannel) {
  return anyWith(MessageManager::channelsOf(channel, subChannel),
                 [](auto& records) { return records.isHasNewMsg() || records.isHasAtMe(); });
}

void Channel_Item::uiUpdate() { showNew(subChannel != NO_CHANNEL && hasNews(channel, subChannel)); }

void Channel_Item::onEvent_ClickItem(Node*) {
  if (callInt) callInt(subChannel);
}

// ---- a sub-channel's rows

ChannelTable::ChannelTable(Chat_Panel_Base* root, int channel, int subChannel, const Ref<ChannelRecords>& channelRecord)
    : channel(channel), subChannel(subChannel), channelRecord(channelRecord), rootObj(root) {
  Node* copy = addChild(root->node.get(), root->tableTemplate.get());
  copy->name = "Lines" + std::to_string(subChannel);
  copy->setPosition(root->tableTemplate->position());
  copy->setActive(true);
  tableAdapter = copy->child<TableAdapter>("Table");
  tableAdapter->setLimitCount(MessageManager::maxMessageCount);
  initTable(channelRecord->chatPublicLists);
}

Ref<ChannelTable> ChannelTable::addChannelTable(Chat_Panel_Base* root, int channel, int subChannel,
                                                const Ref<ChannelRecords>& channelRecord) {
  return make<ChannelTable>(root, channel, subChannel, channelRecord);
}

void ChannelTable::initTable(const ChatLines& chatLists) {
  tableAdapter->setListData(ChatItem_Data::rowsOf(chatLists), ChatDialogInterface::item_Normal.get());
  tableAdapter->toEnd();
  markReadIfSeen();
}

// Removes the rows of lines that the channel has dropped.
static void removeDropped(TableAdapter& table, const ChatLines& kept) {
  for (int slot = table.getTranData().size() - 1; slot >= 0; --slot) {
    const Ref<ChatRecordBean> line = table.getTranData()[slot].as<ChatItem_Data>()->bean;
    const bool hasNumber = line->id > 0;  // a line that only the player sees has none, and isn't in the channel
    if (hasNumber && !kept.contains(line)) table.removeItem(table.itemList[slot].get());
  }
}

void ChannelTable::addRecord(const Ref<ChatRecordBean>& bean) {
  if (ChatItem_Data::rowsOf({bean}).empty()) return;
  const bool follows = tableAdapter->isEndPosition() || isOwnLine(*bean) || !rootObj->node->activeInScene();
  removeDropped(*tableAdapter, channelRecord->chatPublicLists);
  ChatItem_Data::addTo(*tableAdapter, bean);
  if (follows) {
    tableAdapter->toEnd();
    rootObj->clearPublicNewMsg();
  } else {
    rootObj->addPublicNewMsg(bean);
  }
  markReadIfSeen();
}

void ChannelTable::followBlockList() {
  const int shown = tableAdapter->getTranData().size();
  if (ChatItem_Data::rowsOf(channelRecord->chatPublicLists).size() == shown) return;
  clear();
  initTable(channelRecord->chatPublicLists);
  rootObj->clearPublicNewMsg();  // the table has scrolled to its newest line
}

int ChannelTable::firstMention() const {
  return firstIndexWith(tableAdapter->getTranData(),
                        [](GridItem_Data& row) { return dynamic_cast<ChatItem_Data&>(row).bean->isAtmeMsgg(); });
}

void ChannelTable::showNews() const {
  const int named = firstMention();
  if (named < 0)
    tableAdapter->toEnd();
  else
    tableAdapter->toEntry(named);
}

bool ChannelTable::isNewsAbove() const {
  const int named = firstMention();
  return named >= 0 && tableAdapter->isBeforeView(named);
}

void ChannelTable::markReadIfSeen() const {
  if (tableAdapter->node->activeInScene()) channelRecord->setHasNewMsg(false);
}

// ---- what the public and the family tab share

void Chat_Panel_Base::setUp(const Array<std::string>& tabNames, callbackInt onTab) {
  tableTemplate = node->child("ScrollViewItem");
  AdaptiveUI::adjustAdapter(tableTemplate.get(), AdaptiveType::TYPE_PANELCLIP);
  for (int index = 0; index < tabNames.size(); ++index) {
    channelTabs.add(node->child<Channel_Item>("Channel/Item" + std::to_string(index)));
    channelTabs.last()->setItem(channel, ChatRecordBean::subChannels[index], tabNames[index], onTab);
  }
  AdaptiveUI::adjustAdapter(node->child("Channel"), AdaptiveType::TYPE_TOP);
  setAniReadyFlag(true);
  initNewMsg();
}

void Chat_Panel_Base::initNewMsg() {
  obj_newMsg = node->child("NewMsg");
  label_msgFlag = obj_newMsg->child<Label>("Label");
  AdaptiveUI::adjustAdapter(obj_newMsg.get(), AdaptiveType::TYPE_DOWN);
  touch(label_msgFlag->node.get()).click.set(this, [this](Node*) {
    if (channelTable) channelTable->showNews();
  });
}

void Chat_Panel_Base::showSubChannel(int subChannel) {
  initChannel(subChannel);
  for (const Ptr<Channel_Item>& tab : channelTabs) tab->setSelected(tab->subChannel == subChannel);
}

void Chat_Panel_Base::initChannel(int subChannel) {
  const Ref<ChannelRecords> records = MessageManager::getChannel(channel, subChannel);
  if (!getChannel(channel, subChannel)) {
    dropOldPublicLines(records->chatPublicLists);
    channelTables.add(ChannelTable::addChannelTable(this, channel, subChannel, records));
  }
  showChannelTable(records);
}

void Chat_Panel_Base::showChannelTable(const Ref<ChannelRecords>& msgBeans) {
  channelTable = getChannel(msgBeans->channel, msgBeans->subChannel);
  for (const Ref<ChannelTable>& table : channelTables) table->view()->setActive(table == channelTable);
  msgBeans->setHasNewMsg(false);
}

Ref<ChannelTable> Chat_Panel_Base::getChannel(int ofChannel, int subChannel) const {
  return firstRow(channelTables,
                  [=](auto& table) { return table.channel == ofChannel && table.subChannel == subChannel; });
}

void Chat_Panel_Base::addRecordToChannel(const Ref<ChatRecordBean>& bean) {
  if (const auto table = getChannel(bean->channel, bean->subChannel)) table->addRecord(bean);
}

void Chat_Panel_Base::delRecordChannel(int subChannel) {
  const Ref<ChannelTable> table = getChannel(channel, subChannel);
  if (!table) return;
  channelTables.remove(table);
  if (table == channelTable) channelTable = nullptr;
  destroyNow(table->view());
}

void Chat_Panel_Base::followBlockList() {
  for (const Ref<ChannelTable>& table : channelTables) table->followBlockList();
}

bool Chat_Panel_Base::followShownTable() {
  if (!channelTable) return false;
  ChannelRecords& records = *channelTable->channelRecord;
  if (channelTable->tableAdapter->isEndPosition()) {
    clearPublicNewMsg();
    if (records.isHasNewMsg()) records.setHasNewMsg(false);
  }
  const bool mentionsPlayer = records.isHasAtMe();
  obj_newMsg->setActive(mentionsPlayer || !newPublicMsgInfo.empty());
  label_msgFlag->setText(mentionsPlayer ? Lan::AtMe : Lan::newMsg);
  obj_newMsg->child("Arrow")->setScale({1, channelTable->isNewsAbove() ? -1.0f : 1.0f, 1});
  return mentionsPlayer;
}

void Chat_Panel_Base::setSendBarFor(int subChannel, int otherwise) const {
  Chat_SendBar& bar = *ChatDialogInterface::instance->sendBar;
  switch (ChatRecordBean::offerTypeOf(channel, subChannel)) {
    case ChatRecordBean::TYPE_SELL: return bar.setType(Chat_SendBar::TYPE_SELL);
    case ChatRecordBean::TYPE_WORK: return bar.setType(Chat_SendBar::TYPE_WORK);
    default: return bar.setType(otherwise);
  }
}

// ---- the public tab

void Chat_Panel_World::onCreate() {
  channel = ChatRecordBean::CHANNEL_PUBLIC;
  setUp(rowOf(ChatText::publicTabs), [this](int subChannel) {
    showChannel(subChannel);
    NetSender::send_Channel_SelectSystemChannel(subChannel);
  });
  for (Node* part :
       {listDialog->node.get(), detailsDialog->node.get(), searchDialog->node.get(), createDialog->node.get()})
    AdaptiveUI::adjustAdapter(part, AdaptiveType::TYPE_TOP);
  resetExtend();
  showChannel(UserBean::own()->gameData->developerChannel);
}

void Chat_Panel_World::showChannel(int subChannel) {
  NetSender::fetchNewLines(channel, subChannel, true);
  selectSubChannelID = subChannel;
  showSubChannel(selectSubChannelID);
  Channel_Item* joined = listDialog->setChannel(subChannel);
  if (joined)
    showDetails(joined);
  else
    hideDetails();
  ChatDialogInterface::instance->sendBar->showDraft();
}

void Chat_Panel_World::showChannelOfPlayers(int id) {
  extendChannel();  // opens the list of joined channels, which marks the shown one
  showChannel(id);
}

void Chat_Panel_World::uiUpdate() {
  const bool mentionsPlayer = followShownTable();
  obj_ExtendPoint->setActive(anyWith(UserBean::own()->gameData->channelList, [&](auto& joined) {
    return mentionsPlayer || MessageManager::getChannel(channel, joined.id)->isHasNewMsg();
  }));
  const bool isFixed = ChatRecordBean::isPublicSystemChannel(selectSubChannelID);
  setSendBarFor(selectSubChannelID, isFixed ? Chat_SendBar::TYPE_HONGB : Chat_SendBar::TYPE_NORMAL);
}

void Chat_Panel_World::onEvent_Extend(Node*) {
  if (isExtend)
    resetExtend();
  else
    extendChannel();
}

void Chat_Panel_World::setExtended(bool flag) {
  constexpr float arrowSize = 0.6f;
  isExtend = flag;
  obj_Arrow->setScale({flag ? arrowSize : -arrowSize, arrowSize, 1});
  listDialog->node->setActive(flag);
}

void Chat_Panel_World::extendChannel() {
  setExtended(true);
  listDialog->initChannel();
  const auto shown =
      firstRow(UserBean::own()->gameData->channelList, [](auto& joined) { return joined.id == selectSubChannelID; });
  if (shown) detailsDialog->setChannelDetails(shown);
}

void Chat_Panel_World::resetExtend() {
  setExtended(false);
  hideDetails();
}

void Chat_Panel_World::showOnly(const Component* sidePanel) {
  const Component* const all[] = {detailsDialog.get(), searchDialog.get(), createDialog.get()};
  for (const Component* one : all) one->node->setActive(one == sidePanel);
}

void Chat_Panel_World::showDetails(Channel_Item* item) {
  showOnly(detailsDialog.get());
  detailsDialog->setChannelDetails(item->configChannel);
}

void Chat_Panel_World::showCreate() { showOnly(createDialog.get()); }

void Chat_Panel_World::showSearch() {
  showOnly(searchDialog.get());
  searchDialog->initSearch();
}

// ---- the family's tab

void Chat_Panel_Family::onCreate() {
  channel = ChatRecordBean::CHANNEL_FAMILY;
  setUp(rowOf(ChatText::familyTabs), [this](int subChannel) { showChannel(subChannel); });
  showChannel(0);
}

void Chat_Panel_Family::showChannel(int subChannel) {
  NetSender::sendGetFamilyChatRecord(UserBean::own()->getFamilyId(), GetChatRecRequest::TYPE_ID, 0, 0, 0);
  selectSubChannelID = subChannel;
  showSubChannel(selectSubChannelID);
}

// The old family's lines are no longer stored, so the tables switch to the records of the new family.
void Chat_Panel_Family::clearAllMsg() {
  for (const Ref<ChannelTable>& table : channelTables) {
    table->clear();
    table->channelRecord = MessageManager::getChannel(channel, table->subChannel);
  }
}

void Chat_Panel_Family::uiUpdate() {
  followShownTable();
  const bool isForHelp = selectSubChannelID == ChatRecordBean::FAMILY_HELP;
  setSendBarFor(selectSubChannelID, isForHelp ? Chat_SendBar::TYPE_HELP : Chat_SendBar::TYPE_HONGB);
}

// ---- the system's tab

void Chat_Panel_System::onCreate() {
  AdaptiveUI::adjustAdapter(node->child("ScrollView_2"), AdaptiveType::TYPE_PANELCLIP);
  table_System = node->child<TableAdapter>("ScrollView_2/Table");
  table_System->setLimitCount(MessageManager::maxMessageCount);
  initList();
}

void Chat_Panel_System::initList() {
  ChatLines lines;
  for (const auto& records : MessageManager::channelsOf(ChatRecordBean::CHANNEL_SYSTEM))
    lines.addAll(records->chatPublicLists);
  table_System->clear();
  table_System->setListData(ChatItem_Data::rowsOf(lines), ChatDialogInterface::item_Normal.get());
  table_System->toEnd();
}

void Chat_Panel_System::addRecord(const Ref<ChatRecordBean>& bean) {
  if (!table_System || !table_System->itemPrefab) return;
  const bool follows = table_System->isEndPosition() || isOwnLine(*bean);
  ChatItem_Data::addTo(*table_System, bean);
  if (follows) table_System->toEnd();
  if (node->activeInScene()) removeNewTip();
}

void Chat_Panel_System::removeNewTip() {
  for (const auto& records : MessageManager::channelsOf(ChatRecordBean::CHANNEL_SYSTEM)) records->setHasNewMsg(false);
}

}  // namespace game
