#include "model/beans/people/user_block_status.h"
#include "defs/server_time.h"

namespace game {

int64_t UserBlockStatusBean::now() { return ServerTime::now(); }

bool UserBlockStatusBean::isBarred(int feature, const std::string& type, int64_t active_time, int64_t time) {
  return time < active_time && feature < int(type.size()) && CharAt(type, feature) == '1';
}

bool UserBlockStatusBean::isLoginBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_LOGIN, type, active_time, time);
}
bool UserBlockStatusBean::isPublicChatBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_PUBLIC_CHAT, type, active_time, time);
}
bool UserBlockStatusBean::isVisitBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_VISIT, type, active_time, time);
}
bool UserBlockStatusBean::isMessageBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_MESSAGE, type, active_time, time);
}
bool UserBlockStatusBean::isPrivateChatBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_PRIVATE_CHAT, type, active_time, time);
}
bool UserBlockStatusBean::isSendFlowerBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_SEND_FLOWER, type, active_time, time);
}
bool UserBlockStatusBean::isRateBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_RATE, type, active_time, time);
}
bool UserBlockStatusBean::isRankBlocked(const std::string& type, int64_t active_time, int64_t time) {
  return isBarred(TYPE_RANK, type, active_time, time) || isLoginBlocked(type, active_time, time);
}

}  // namespace game
