// Chat messages and conversations.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct GameData;
struct PomMarketItem;
struct UserInfoBean;

// A take-out counter ("vender") that is offered in a chat message: its owner looks for a girl who works there.
struct ChatVenderBean : Record {
  // Reads a text "id_uid_row"; returns null for any other text.
  static Ref<ChatVenderBean> parseVender(const std::string& code);
  void setExpired(bool flag) { isExpired = flag; }

  int id = 0;
  int64_t uid = 0;
  byte y = 0;
  bool isExpired = false;  // whether the player has already applied at this counter, successfully or not
};

// A chat message.
struct ChatRecordBean : PomBaseBean {
  static constexpr int CHANNEL_PUBLIC = 0;
  static constexpr int CHANNEL_FAMILY = 1;
  static constexpr int CHANNEL_PRIVATE = 2;
  static constexpr int CHANNEL_SYSTEM = 3;
  static constexpr int CHANNEL_PLAY = 3, CHANNEL_WORK = 4, CHANNEL_SELL = 5;  // sub-channels of `CHANNEL_PUBLIC`
  static constexpr int FAMILY_HELP = 1, FAMILY_WORK = 2, FAMILY_SELL = 3;     // sub-channels of `CHANNEL_FAMILY`
  // The public sub-channels that the game itself has. Players can make others.
  static inline const List<int> subChannels = {0, 1, 2, 3, 4, 5};
  static constexpr int TYPE_USER_TEXT = 0;
  static constexpr int TYPE_SYSTEM = 1;
  static constexpr int TYPE_USER_VOICE = 2;
  static constexpr int TYPE_USER_HONGBAO = 3;  // hongbao: a red packet with crystals
  static constexpr int TYPE_INVITE_CODE = 4;
  static constexpr int TYPE_SELL = 5;
  static constexpr int TYPE_WORK = 6;
  static constexpr int TYPE_CRYSTAL_TREE = 7;
  static constexpr int TYPE_GASHAPON_MACHINE = 8;
  static constexpr int TYPE_ADD_CHANNEL = 9;
  static constexpr int TYPE_SYSTEM_MESSAGE = 10;
  static constexpr int TYPE_FAMILY_STAFF_CHIP = 11;
  static constexpr int TYPE_FAMILY_STAFF_CHIP_UPDATE = 12;
  static constexpr int TYPE_FAMILY_AD = 13;
  static constexpr int PACKAGE_LUCKY = 0;  // the shares of a red packet are random
  static constexpr int PACKAGE_NORMAL = 1;

  int64_t createTime = 0;      // when the message was written, in epoch ms
  int id = 0;                  // id that the server has given the message; ids rise within a channel
  int from_user_id = 0;        // the sender
  std::string from_user_nick;  // the sender's name
  int to_user_id = 0;          // who gets a private message
  std::string to_user_nick;    // name of the player who gets a private message
  int gender = 0;
  int channel = 0;
  int subChannel = 0;
  int family = 0;  // id of the sender's family
  int type = 0;
  int vipLevel = 0;
  int64_t time = 0;  // when the message was sent, in epoch ms
  std::string content;
  Array<byte> voice = {0};  // the sound of a voice message
  int voice_sec = 1;        // length of the voice message in seconds
  // When the sender last changed the profile picture. It tells the cache of pictures whether its copy is out of date.
  int64_t avatar_update_time = 0;
  int avatar_frame = 0;  // frame of the sender's picture
  int lan = -1;
  int hbType = 0;               // kind of red packet: `PACKAGE_LUCKY` or with equal shares
  int hbSum = 0;                // into how many shares the red packet is divided
  int hbTC = 0;                 // crystals in the whole red packet
  int staffChipId = -1;         // the girl whose pieces the sender needs; -1 for none
  int staffChipWantCount = 0;   // how many pieces the sender needs
  int staffChipGiveCount = 0;   // how many pieces the sender has got so far
  List<int> staffChipGUserIds;  // who has given pieces
  int updateChatId = -1;
  std::string attach;        // the goods or the take-out counter that the message offers
  int familyAdId = -1;       // the family that the message advertises; -1 for none
  std::string familyAdName;  // name of the advertised family
  std::string familyAdDesc;  // introduction of the advertised family
  bool requested = false;    // whether the player has already taken a share of this red packet

  // ---- channel and time
  static bool isPublicSystemChannel(int subChannel) { return subChannels.contains(subChannel); }
  bool isPublicSystemChannel() const { return channel == CHANNEL_PUBLIC && isPublicSystemChannel(subChannel); }
  // Returns `TYPE_SELL` or `TYPE_WORK` for the sub-channels with such offers, else `TYPE_USER_TEXT`.
  static int offerTypeOf(int channel, int subChannel);
  std::string getTimeStr();
  void setTimeStr(const std::string& value) { timeStr = value; }

  // ---- offers of goods or of work. A message without goods or a counter becomes plain text.
  // Sets the type of a message that the player is about to send by its words, and attaches the goods or the counter
  // that it offers.
  void reformTypes(const Ref<GameData>& gameData, int toChannel, int toSubChannel);
  void attachGoods(const List<Ref<PomMarketItem>>& lots);
  void attachCounter(int furnitureId, int64_t uid, int row);
  void parseAttachInfo();
  bool isOffer() const { return type == TYPE_SELL || type == TYPE_WORK; }
  List<Ref<PomMarketItem>> getGoods() const { return goods; }
  void setGoods(const List<Ref<PomMarketItem>>& list) { goods = list; }
  List<Ref<ChatVenderBean>> getVendingId() const { return vendingIds; }
  void clear() { goods.clear(); }
  bool isExpired() const { return expired; }
  void setExpired(bool flag) { expired = flag; }

  // ---- pieces of a girl ("chips"), and red packets
  void setChipBean(int chipId, int wantCount, int giveCount);
  void setRequestPiece(int chipId, int wantSum, int giveSum) { setChipBean(chipId, wantSum, giveSum); }  // for scripts
  bool isHelpChip(int userid) const { return staffChipGUserIds.contains(userid); }
  int getHongbaoId() const { return id; }
  bool isRequested() const { return requested; }
  void setRequested(bool flag) { requested = flag; }

  // ---- whether the message mentions the player of this device: "@" and the nickname
  bool checkAtFlag();
  std::string getAtAfterContent(const std::string& defaultColor) const;  // the text with the mention in colour
  bool isAtmeMsgg() const { return isAtMeMsg; }
  void setAtMeFlag(bool flag) { isAtMeMsg = flag; }

  // ---- values that are only known on this device
  bool isUpdated() const { return updateData; }  // whether the message has changed since it was shown
  void setUpdate(bool flag) { updateData = flag; }
  // Whether the message has come from the server. The player's own messages come back from there, too.
  bool isRevicedMessage() const { return isRevice; }
  void setReviceTrue() { isRevice = true; }
  void reform();
  Array<byte> takeClip();  // removes the voice clip and returns it, which makes the message small enough to be stored
  Ref<ChatRecordBean> makeCopy() const;

  int getId() const { return id; }
  void setId(int value) { id = value; }
  int getFrom_user_id() const { return from_user_id; }
  void setFrom_user_id(int value) { from_user_id = value; }
  std::string getFrom_user_nick() const { return from_user_nick; }
  void setFrom_user_nick(const std::string& value) { from_user_nick = value; }
  int getTo_user_id() const { return to_user_id; }
  void setTo_user_id(int value) { to_user_id = value; }
  std::string getTo_user_nick() const { return to_user_nick; }
  void setTo_user_nick(const std::string& value) { to_user_nick = value; }
  int getGender() const { return gender; }
  void setGender(int value) { gender = value; }
  int getChannel() const { return channel; }
  void setChannel(int value) { channel = value; }
  int getSubChannel() const { return subChannel; }
  void setSubChannel(int value) { subChannel = value; }
  int getFamily() const { return family; }
  void setFamily(int value) { family = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getVipLevel() const { return vipLevel; }
  void setVipLevel(int value) { vipLevel = value; }
  int64_t getTime() const { return time; }
  void setTime(int64_t value) { time = value; }
  std::string getContent() const { return content; }
  void setContent(const std::string& value) { content = value; }
  Array<byte> getVoice() const { return voice; }
  void setVoice(const Array<byte>& value) { voice = value; }
  int getVoice_sec() const { return voice_sec; }
  void setVoice_sec(int value) { voice_sec = value; }
  int64_t getAvatar_update_time() const { return avatar_update_time; }
  void setAvatar_update_time(int64_t value) { avatar_update_time = value; }
  int getLan() const { return lan; }
  void setLan(int value) { lan = value; }
  int getHbType() const { return hbType; }
  void setHbType(int value) { hbType = value; }
  int getHbSum() const { return hbSum; }
  void setHbSum(int value) { hbSum = value; }
  int getHbTC() const { return hbTC; }
  void setHbTC(int value) { hbTC = value; }
  std::string getAttach() const { return attach; }
  void setAttach(const std::string& value) { attach = value; }

 private:
  void attachPiece(int64_t first, int64_t second, int64_t third);
  void parseOffer();

  std::string timeStr;
  List<Ref<ChatVenderBean>> vendingIds;
  List<Ref<PomMarketItem>> goods;
  bool expired = false;
  bool isAtMeMsg = false;
  bool updateData = false;
  bool isRevice = false;
};

// A conversation of two players.
struct ChatSessionBean : PomBaseBean {
  std::string name;
  int fromUser = 0;  // id of the other player
  int toUser = 0;
  std::string fromUserName;           // name of the other player
  std::string toUserName;             // the name of the player of this device; stored, no effect
  List<Ref<ChatRecordBean>> records;  // the newest messages, at most 50, sorted by time

  static constexpr int maxRecords = 50;
  static std::string sessionIdOf(int userId, int otherId);  // "p_7_12", the same for both players
  std::string getSessionId() const { return sessionIdOf(fromUser, toUser); }
  // Returns the conversation with this player, from memory or from its file; null if there is none.
  static Ref<ChatSessionBean> getChatRecordsBy(const Ref<UserInfoBean>& userInfo);

  // Adds a message of this player, and returns the id that the message gets.
  int addChatRecords(const Ref<ChatRecordBean>& bean);
  bool addChatRecord(const Ref<ChatRecordBean>& record);              // returns whether the message was new
  bool addAllChatRecords(const List<Ref<ChatRecordBean>>& arrivals);  // returns whether any of the messages was new
  void sortById();
  void trimTo(int sum);
  void removeRecBefore(int64_t lastChatTime);  // for scripts
  Ref<ChatSessionBean> makeCopy() const;

  int64_t getLastAddRecTime() const { return lastAddRecTime; }
  int64_t getLastSaveTime() const { return lastSaveTime; }
  void setLastSaveTime(int64_t time) { lastSaveTime = time; }

 private:
  bool addOrUpdate(const Ref<ChatRecordBean>& record);
  void sortAndTrim();

  int64_t lastAddRecTime = 0;
  int64_t lastSaveTime = 0;
};

// A player's share of a red packet.
struct HongbaoRecBean : PomBaseBean {
  int from_user_id = 0;  // who has sent the red packet; stored, no effect
  int type = 0;          // kind of red packet, like `ChatRecordBean::hbType`
  int userId = 0;        // who has taken the share
  int sum = 0;           // crystals in the share
  int64_t expire = 0;    // when the red packet expires; stored, no effect
  std::string name;

  int getFrom_user_id() const { return from_user_id; }
  void setFrom_user_id(int value) { from_user_id = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  int getSum() const { return sum; }
  void setSum(int value) { sum = value; }
  int64_t getExpire() const { return expire; }
  void setExpire(int64_t value) { expire = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
};

// A chat channel made by players.
struct PomPublicChannel : PomBaseBean {
  int id = -1;
  std::string name = "未知频道";
  std::string pwd;  // the password that players need to join
  int load = 0;
  int user_id = 0;  // who has created the channel; stored, no effect

  int getId() const { return id; }
  void setId(int value) { id = value; }
  std::string getName() const { return name; }
  void setName(const std::string& value) { name = value; }
  std::string getPwd() const { return pwd; }
  void setPwd(const std::string& value) { pwd = value; }
  int getLoad() const { return load; }
  void setLoad(int value) { load = value; }
  int getUser_id() const { return user_id; }
  void setUser_id(int value) { user_id = value; }
};

}  // namespace game
