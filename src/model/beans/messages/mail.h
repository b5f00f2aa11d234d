// Mails, and messages left in a restaurant.
#pragma once
#include "common/tool.h"
#include "defs/server_time.h"
#include "model/beans/extra_info.h"
#include "wire/pom_base_bean.h"

namespace game {

struct RewardBean;
struct UserStaff;

// What is attached to a mail: a girl, items, a voice clip. It has an encoding of its own.
struct MailAttachment : PomBaseBean {
  Ref<UserStaff> staff;
  List<Ref<RewardBean>> reward;
  int device_type = 0;
  std::string voice;

  bool write(JavaReader& out) override;
  void read(JavaReader& in) override;
  using PomBaseBean::read;
  std::string encode();  // returns the attachment as printable text; empty if that fails
  void decode(const std::string& text);
};

// A mail to a player or to a family.
struct Mail : PomBaseBean {
  static constexpr int TYPE_SYSTEM_NOTIFY = 0;
  static constexpr int TYPE_USER_FRIENDS_MSG = 1;
  static constexpr int TYPE_SYSTEM_REWARD = 2;
  static constexpr int TYPE_SYSTEM_BORROW_STAFF = 3;
  static constexpr int TYPE_SYSTEM_REQUEST_WORK = 4;
  static constexpr int TYPE_SYSTEM_BORROW_REPLY_ACCEPTED = 5;
  static constexpr int TYPE_SYSTEM_BORROW_REPLY_REFUSED = 6;
  static constexpr int TYPE_SYSTEM_REQUEST_REPLY_ACCEPTED = 7;
  static constexpr int TYPE_SYSTEM_REQUEST_REPLY_REFUSED = 8;
  static constexpr int TYPE_SYSTEM_FLOWER_REPLY = 9;
  static constexpr int TYPE_SYSTEM_INVITE_FRIEND_REPLY = 10;
  static constexpr int TYPE_SYSTEM_USE_STAFF_REPLY = 11;
  static constexpr int TYPE_SYSTEM_SEND_GIFT_TO_FRIEND = 12;
  static constexpr int TYPE_USER_WISH_REWARD = 13;
  static constexpr int TYPE_USER_WISH_HELP = 14;
  static constexpr int TYPE_USER_HELP_RESEARCH = 15;
  static constexpr int TYPE_USER_PK = 16;
  static constexpr int TYPE_USER_REQUEST_JOIN_FAMILY = 17;
  static constexpr int TYPE_REWARD_OVERFLOW = 18;
  static constexpr int STATUS_UNREAD = 0;
  static constexpr int STATUS_READ = 1;
  static constexpr int STATUS_REWARD_OBTAINED = 2;
  static constexpr int STATUS_DELETED = 3;
  static constexpr int STATUS_BORROW_REFUSED = 5;
  static constexpr int STATUS_BORROW_ACCEPTED = 6;
  static constexpr int STATUS_REQUEST_REFUSED = 7;
  static constexpr int STATUS_REQUEST_ACCEPTED = 8;
  static constexpr int STATUS_REQUEST_CANCELLED = 9;
  static constexpr int STATUS_WISH_REFUSED = 10;

  int64_t createTime = 0;
  std::string uuid = UUID::randomUUID().tostring();
  int from_user_id = 0;
  int from_user_family = 0;
  int to_user_id = 0;  // the player who gets the mail; below 0, a family with this id
  int to_user_family = 0;
  int type = 0;
  int64_t time = ServerTime::now();
  int status = 0;
  int from_avatar_frame = 0;
  std::string from_nick;
  std::string to_nick;
  std::string title;
  std::string content;
  Ref<MailAttachment> attachment = make<MailAttachment>();
  std::string extra_info;  // use `getExtraInfo` to read this

  Mail() = default;
  explicit Mail(int64_t time) : time(time) {}
  Mail(int type, int64_t time, int from_user_id, const std::string& from_nick, int to_user_id,
       const std::string& to_nick, const std::string& title, const std::string& content, int status,
       const Ref<UserStaff>& staff, const List<Ref<RewardBean>>& reward);

  void setRead();
  static bool isInVisibleStatus(int status);
  bool isVisible() const { return isInVisibleStatus(status); }
  // Whether the mail has items to claim; a request for help with a wish only shows its item.
  bool hasClaimableItems() const;
  int statusAfterClaim() const;  // the status after claiming; a mail that consists only of its items is then deleted
  bool isExpiredRequest(int64_t now) const;  // whether the mail is a friend's request that is older than a day
  int getFamilyId() const { return -to_user_id; }
  std::string getAttachmentString() const { return attachment->encode(); }  // for scripts
  std::string toString() const;

  // ---- `extra_info`, a text "key=value;key=value;"
  std::string getExtraInfo() const { return extra_info; }
  std::string getExtraInfo(const std::string& name, const std::string& defaultValue) const;
  void setExtraInfo(const std::string& extraInfo);                         // for scripts
  bool appendExtraInfo(const std::string& key, const std::string& value);  // false if the key exists already
  void removeExtraInfo(const std::string& key) { dropExtraInfo(extra_info, extraInfos, key); }  // for scripts
  void reformExtraInfo() { rewriteExtraInfo(extra_info, extraInfos); }                          // for scripts
  void parseExtraInfo() const { extraInfos = extraInfosOf(extra_info); }
  // Returns the row of the take-out counter at which a friend wants to work; -1 if the mail is about something else.
  int counterRow() const;

 private:
  mutable ExtraInfos extraInfos;  // the pairs that were last read from `extra_info`
};

// A message left in a restaurant.
struct Message : PomBaseBean {
  static constexpr int TYPE_TEXT = 0;
  static constexpr int TYPE_VOICE = 1;

  std::string uuid = UUID::randomUUID().tostring();
  int fromUserId = 0;
  std::string fromUserName;
  int toUserId = 0;
  int64_t time = 0;
  std::string content;
  int style = 0;
  int color = 0;
  bool isPrivate = false;  // whether only the owner of the restaurant can read the message
  int type = TYPE_TEXT;
  Array<byte> voiceMsg;  // the clip of a voice message; `content` is its name
  int vipLevel = 0;
  std::string reply;

  Ref<Message> copy() const;  // a copy without voice clip and reply

  bool isPrivateed() const { return isPrivate; }
  void setPrivate(bool value) { isPrivate = value; }
  std::string getUuid() const { return uuid; }
  void setUuid(const std::string& value) { uuid = value; }
  int getFromUserId() const { return fromUserId; }
  void setFromUserId(int value) { fromUserId = value; }
  std::string getFromUserName() const { return fromUserName; }
  void setFromUserName(const std::string& value) { fromUserName = value; }
  int getToUserId() const { return toUserId; }
  void setToUserId(int value) { toUserId = value; }
  int64_t getTime() const { return time; }
  void setTime(int64_t value) { time = value; }
  std::string getContent() const { return content; }
  void setContent(const std::string& value) { content = value; }
  int getStyle() const { return style; }
  void setStyle(int value) { style = value; }
  int getColor() const { return color; }
  void setColor(int value) { color = value; }
  int getType() const { return type; }
  void setType(int value) { type = value; }
  int getVipLevel() const { return vipLevel; }
  void setVipLevel(int value) { vipLevel = value; }
  Array<byte> getVoiceMsg() const { return voiceMsg; }
  void setVoiceMsg(const Array<byte>& value) { voiceMsg = value; }
  std::string getReply() const { return reply; }
  void setReply(const std::string& value) { reply = value; }
};

// All messages left in one restaurant.
struct UserMessageBean : PomBaseBean {
  List<Ref<Message>> messageList;

  void add(const Ref<Message>& msg) { messageList.add(msg); }
  bool remove(const Ref<Message>& msg);                          // removes the message with the same uuid
  void removePrivateMessage();                                   // for scripts
  List<Ref<Message>> addMsg(const List<Ref<Message>>& newList);  // returns the messages that were new
  // Returns the messages that haven't scrolled over the screen of this device yet. From now on they count as shown,
  // also after a restart.
  List<Ref<Message>> checkCouldScrollMessage(const List<Ref<Message>>& list);
};

// A player's mails.
struct UserMailBean : PomBaseBean {
  int userId = 0;
  List<Ref<Mail>> userMails;

  UserMailBean() = default;
  UserMailBean(int userId, const List<Ref<Mail>>& userMails) : userId(userId), userMails(userMails) {}
  void add(const Ref<Mail>& mail) { userMails.add(mail); }

  int getUserId() const { return userId; }
  void setUserId(int value) { userId = value; }
  List<Ref<Mail>> getUserMails() const { return userMails; }
  void setUserMails(const List<Ref<Mail>>& value) { userMails = value; }
};

}  // namespace game
