// Chat.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

// One message.
struct ChatRecordBean : PomBaseBean {
  static constexpr int CHANNEL_PUBLIC = 0;
  static constexpr int CHANNEL_FAMILY = 1;
  static constexpr int CHANNEL_PRIVATE = 2;
  static constexpr int CHANNEL_SYSTEM = 3;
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
  static constexpr int PACKAGE_LUCKY = 0;  // shares of a red packet by chance
  static constexpr int PACKAGE_NORMAL = 1;

  int64_t createTime = 0;      // creation time (epoch ms)
  int id = 0;                  // record id: server-assigned, rising within a channel
  int from_user_id = 0;        // sender's user id
  std::string from_user_nick;  // sender's nickname
  int to_user_id = 0;          // addressee of a private message
  std::string to_user_nick;    // addressee's nickname
  int gender = 0;              // sender's gender
  int channel = 0;
  int subChannel = 0;
  int family = 0;  // sender's family id
  int type = 0;
  int vipLevel = 0;  // sender's VIP level
  int64_t time = 0;  // send time
  std::string content;
  Array<byte> voice = {0};         // voice payload
  int voice_sec = 1;               // voice length in seconds
  int64_t avatar_update_time = 0;  // version time of the sender's profile picture
  int avatar_frame = 0;            // sender's profile-picture frame
  int lan = -1;
  int hbType = 0;               // red-packet kind
  int hbSum = 0;                // number of red-packet shares
  int hbTC = 0;                 // total crystals in the red packet
  int staffChipId = -1;         // staff piece asked for (-1: none)
  int staffChipWantCount = 0;   // pieces asked for
  int staffChipGiveCount = 0;   // pieces given so far
  List<int> staffChipGUserIds;  // ids of the players who gave a piece
  int updateChatId = -1;
  std::string attach;        // the goods or work places that a post offers
  int familyAdId = -1;       // advertised family's id
  std::string familyAdName;  // advertised family's name
  std::string familyAdDesc;  // advertised family's description
  bool requested = false;    // the player has already grabbed this red packet
};

// A conversation of two players.
struct ChatSessionBean : PomBaseBean {
  std::string name;
  int fromUser = 0;
  int toUser = 0;                     // the other party
  std::string fromUserName;           // nickname of `fromUser`
  std::string toUserName;             // nickname of `toUser`
  List<Ref<ChatRecordBean>> records;  // the messages, ordered by `time` ascending after every add, at most 50
};

// Somebody's share of a red packet.
struct HongbaoRecBean : PomBaseBean {
  int from_user_id = 0;  // sender of the red packet
  int type = 0;          // kind of the red packet (as `hbType`: 0 lucky, 1 normal)
  int userId = 0;        // the player who took the share
  int sum = 0;           // crystals in the share
  int64_t expire = 0;    // expiry time
  std::string name;
};

}  // namespace game
