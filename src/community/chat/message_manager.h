// The lines of all chat channels that are stored on this device, and which of them are unread. Private conversations
// are stored separately (conversations.h).
#pragma once
#include "defs/rules/chat.h"
#include "model/beans/messages/chat.h"

namespace game {

using ChatLines = List<Ref<ChatRecordBean>>;

bool isOwnLine(const ChatRecordBean& line);  // whether the player of this device has written it

// Removes all but the last few lines of the fixed public channels, which are enough when the player opens one. If an
// older line mentions the player, it stays with all that follow it. Lines of other channels stay, too: polls only ask
// for lines after the newest one, so a removed line would never come back.
void dropOldPublicLines(ChatLines& lines);

// The newest lines of one sub-channel, in the order in which the server has numbered them.
struct ChannelRecords : Record {
  ChannelRecords(int channel, int subChannel) : channel(channel), subChannel(subChannel) {}
  static Ref<ChannelRecords> addChannelRecords(int channel, int subChannel);

  bool addRecord(const Ref<ChatRecordBean>& bean, bool isFlagNew);  // false if the line was known; it is then updated
  void Clear() { chatPublicLists.clear(); }
  int getMaxId() const;  // highest id of the received lines; the next poll starts after it

  bool isHasNewMsg() const { return hasNewMsg; }
  void setHasNewMsg(bool flag);
  void forgetHiddenNews();  // unmarks the channel if the player has blocked the writers of all unread lines
  bool isHasAtMe() const;

  void saveData(JavaReader& writer) const;
  void loadData(JavaReader& reader);  // throws if the data is damaged
  void saveNews(JavaReader& writer) const;
  void loadNews(JavaReader& reader);

  int channel = 0;
  int subChannel = 0;
  ChatLines chatPublicLists;
  int maxId = 0;  // highest id that was ever in this channel
  bool hasNewMsg = false;
  int firstNewId = 0;          // id of the first unread line; 0 after a start, when any line may be unread
  bool isAddMsgByNet = false;  // whether a line was added since this was created or loaded
};

class MessageManager : public Record {
 public:
  static constexpr int maxMessageCount = ChatRules::linesAChannel;
  static constexpr int ANY_SUB_CHANNEL = -1;
  static inline const std::string userFile = "messageManager";

  static Ref<MessageManager> getInstance();  // the first call after a login reads the player's file
  static void clear();

  // ---- lines
  bool addRecord(const Ref<ChatRecordBean>& bean);  // returns whether it was new; if so, the dialog shows it, too
  // Copies red packets from the other public channels to `CHANNEL_PLAY`, so that they show there, too.
  void checkToPlayChannel(const Ref<ChatRecordBean>& bean);
  void makeHongbaoGeted(const Ref<ChatRecordBean>& getedBean);

  // ---- channels
  static Ref<ChannelRecords> getChannel(int channel, int subChannel);  // created if there is none
  static List<Ref<ChannelRecords>> channelsOf(int channel, int subChannel = ANY_SUB_CHANNEL);
  static Ref<ChannelRecords> addRecordToChannel(int channel, int subChannel);
  static void delChannel(int channel, int subChannel);
  static int getChannelMaxId(int channel, int subChannel);
  static int getChannel_CustomMaxId();  // highest id in all channels created by players
  static void refreshNewCount();
  static void followBlockList();  // counts again after the player has blocked or unblocked somebody

  // ---- the file
  static void saveInfo();
  static void readInfo();

  static inline Ref<MessageManager> instance;
  static inline List<Ref<ChannelRecords>> channelsRecords;
  static inline List<int> unreadPartners;  // ids of the players whose private lines are unread
  // Number of fixed public channels in which a line mentions the player.
  static inline int Channel_Public_System_NewCount = 0;
  static inline int Channel_Public_Config_NewCount = 0;  // number of players' channels with unread lines
  static inline int Channel_System_NewCount = 0;
  static inline int Channel_Family_NewCount = 0;  // 1 if the family's channels have news to show, else 0
};

// Fills a record from the bytes of a file; throws if they are damaged.
void readStored(SerializableBean& record, std::string_view bytes);

}  // namespace game
