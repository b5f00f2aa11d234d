// The chat's public, family and system tabs: their sub-channels, and a list of lines for each.
#pragma once
#include "community/chat/message_manager.h"
#include "engine/draw/picture.h"
#include "engine/text/label.h"
#include "ui/blocks/dialogs/dialog_behaviour.h"
#include "ui/blocks/lists/table_adapter.h"

namespace game {

class Channel_CreateDialog;
class Channel_DetailsDialog;
class Channel_ListDialog;
class Channel_SeachDialog;
class Chat_Panel_Base;
struct PomPublicChannel;

// The button of one sub-channel, with a mark for unread lines.
class Channel_Item : public DialogBehaviour {
 public:
  static constexpr int NO_CHANNEL = -1;  // `subChannel` of the button that creates a channel

  void setItem(int ofChannel, int ofSubChannel, const std::string& name, callbackInt onClick);
  void setItem(const Ref<PomPublicChannel>& joined, callbackInt onClick);
  void initWidget();
  void setName(const std::string& name);
  void setSelected(bool flag);
  void showNew(bool flag) { obj_New->setActive(flag); }

  void uiUpdate() override;
  void onEvent_ClickItem(Node* obj);

  Ptr<Sprite> sprite_Bg;
  Ptr<Label> label_Name;
  Ptr<Node> obj_New;
  bool isSystemChannel = false;
  bool isInit = false;
  Ref<PomPublicChannel> configChannel;  // null unless players created the channel
  int channel = 0;
  int subChannel = 0;
  callbackInt callInt;  // called with `subChannel`
};

// The rows of one sub-channel.
struct ChannelTable : Record {
  ChannelTable(Chat_Panel_Base* root, int channel, int subChannel, const Ref<ChannelRecords>& channelRecord);
  static Ref<ChannelTable> addChannelTable(Chat_Panel_Base* root, int channel, int subChannel,
                                           const Ref<ChannelRecords>& channelRecord);

  void initTable(const ChatLines& chatLists);
  void addRecord(const Ref<ChatRecordBean>& bean);
  void showNews() const;  // scrolls to the first line that mentions the player, or else to the newest
  bool isNewsAbove() const;
  void clear() { tableAdapter->clear(); }
  void followBlockList();  // hides or shows lines after the player has blocked or unblocked their writer
  Node* view() const { return tableAdapter->node->parent(); }

  int channel = 0;
  int subChannel = 0;
  Ptr<TableAdapter> tableAdapter;
  Ref<ChannelRecords> channelRecord;
  Ptr<Chat_Panel_Base> rootObj;

 private:
  int firstMention() const;  // index of the first line that mentions the player, or -1
  void markReadIfSeen() const;
};

// A tab with sub-channels. The table of a sub-channel is created when it is first shown.
class Chat_Panel_Base : public DialogBehaviour {
 public:
  void initChannel(int subChannel);
  void showChannelTable(const Ref<ChannelRecords>& msgBeans);
  Ref<ChannelTable> getChannel(int ofChannel, int subChannel) const;
  void addRecordToChannel(const Ref<ChatRecordBean>& bean);
  void delRecordChannel(int subChannel);
  void followBlockList();

  // ---- lines that arrived while the player was reading older ones
  virtual void addPublicNewMsg(const Ref<ChatRecordBean>& newMsg) { newPublicMsgInfo.add(newMsg); }
  virtual void clearPublicNewMsg() { newPublicMsgInfo.clear(); }
  void initNewMsg();

  int channel = ChatRecordBean::CHANNEL_PUBLIC;
  Ptr<Node> tableTemplate;  // the copies get its position
  List<Ptr<Channel_Item>> channelTabs;
  List<Ref<ChannelTable>> channelTables;
  Ref<ChannelTable> channelTable;  // the table that is shown
  ChatLines newPublicMsgInfo;
  Ptr<Node> obj_newMsg;
  Ptr<Label> label_msgFlag;

 protected:
  void setUp(const Array<std::string>& tabNames, callbackInt onTab);
  void showSubChannel(int subChannel);
  bool followShownTable();  // returns whether an unseen line in it mentions the player
  void setSendBarFor(int subChannel, int otherwise) const;
};

class Chat_Panel_World : public Chat_Panel_Base {
 public:
  static inline int selectSubChannelID = 0;
  void showChannel(int subChannel);
  void showChannelOfPlayers(int id);

  // ---- the side panels for channels that players created
  void onEvent_Extend(Node* obj);
  void extendChannel();
  void resetExtend();
  void showDetails(Channel_Item* item);
  void hideDetails() { showOnly(nullptr); }
  void showCreate();
  void showSearch();

  void onCreate() override;
  void uiUpdate() override;

  Ptr<Node> obj_ExtendPoint, obj_Arrow;
  Ptr<Channel_ListDialog> listDialog;
  Ptr<Channel_DetailsDialog> detailsDialog;
  Ptr<Channel_SeachDialog> searchDialog;
  Ptr<Channel_CreateDialog> createDialog;
  bool isExtend = false;

 private:
  void showOnly(const Component* sidePanel);
  void setExtended(bool flag);
};

class Chat_Panel_Family : public Chat_Panel_Base {
 public:
  static inline int selectSubChannelID = 0;
  void showChannel(int subChannel);
  void clearAllMsg();

  void onCreate() override;
  void uiUpdate() override;
};

// The system tab. Only the server posts lines here.
class Chat_Panel_System : public Component {
 public:
  void initList();
  void addRecord(const Ref<ChatRecordBean>& bean);
  void removeNewTip();

  void onCreate() override;
  void onShow() override { removeNewTip(); }

  Ptr<TableAdapter> table_System;
};

}  // namespace game
