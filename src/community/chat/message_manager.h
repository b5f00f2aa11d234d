// The lines of all channels as this device has them, and which of them are unread. Private conversations are kept by
// themselves (conversations.h).
#pragma once
#include "defs/rules/chat.h"
#include "model/beans/letters/chat.h"

namespace game {

using ChatLines = List<Ref<ChatRecordBean>>;

// Of what the town has said in one of its channels before he looks, the last few lines will do, unless an older one
// names him. Lines of other channels stay: polls go on after the newest, so what is dropped never comes again.
void dropOldTalk(ChatLines& lines);

// One sub-channel's newest lines, the oldest first.
struct ChannelRecords : Record {
  ChannelRecords(int channel, int subChannel) : channel(channel), subChannel(subChannel) {}
  static Ref<ChannelRecords> addChannelRecords(int channel, int subChannel);

  bool addRecord(const Ref<ChatRecordBean>& bean, bool isFlagNew);  // false: it was known, and is brought up to date
  void Clear() { chatPublicLists.clear(); }
  int getMaxId() const;  // of those that were received: polls go on from there

  bool isHasNewMsg() const { return hasNewMsg; }
  void setHasNewMsg(bool flag);
  bool isHasAtMe() const;

  void saveData(JavaReader& writer) const;
  void loadData(JavaReader& reader);  // throws on a damaged one
  void saveNews(JavaReader& writer) const;
  void loadNews(JavaReader& reader);

  int channel = 0;
  int subChannel = 0;
  ChatLines chatPublicLists;
  int maxId = 0;  // of all that it ever held
  bool hasNewMsg = false;
  bool isAddMsgByNet = false;  // something has come since it was made or loaded
};

class MessageManager : public Record {
 public:
  static constexpr int maxMessageCount = ChatRules::linesAChannel;
  static constexpr int ANY_SUB_CHANNEL = -1;
  static inline const std::string userFile = "messageManager";

  static Ref<MessageManager> getInstance();  // the first call after a login reads the player's file
  static void clear();

  // ---- lines
  bool addRecord(const Ref<ChatRecordBean>& bean);           // whether it was new; then the dialog has got it too
  void checkToPlayChannel(const Ref<ChatRecordBean>& bean);  // public red packets also show where people play
  void makeHongbaoGeted(const Ref<ChatRecordBean>& getedBean);

  // ---- channels
  static Ref<ChannelRecords> getChannel(int channel, int subChannel);  // made if there is none
  static List<Ref<ChannelRecords>> channelsOf(int channel, int subChannel = ANY_SUB_CHANNEL);
  static Ref<ChannelRecords> addRecordToChannel(int channel, int subChannel);
  static void delChannel(int channel, int subChannel);
  static int getChannelMaxId(int channel, int subChannel);
  static int getChannel_CustomMaxId();  // over the channels of players
  static void refreshNewCount();

  // ---- the file
  static void saveInfo();
  static void readInfo();

  static inline Ref<MessageManager> instance;
  static inline List<Ref<ChannelRecords>> channelsRecords;
  static inline int Channel_Public_System_NewCount = 0;  // fixed public channels in which he is named
  static inline int Channel_Public_Config_NewCount = 0;  // channels of players with news
  static inline int Channel_System_NewCount = 0;
  static inline int Channel_Family_NewCount = 0;  // 0 or 1
};

// Fills a record from the bytes of a file; throws if they are damaged.
void readStored(SerializableBean& record, std::string_view bytes);

}  // namespace game
