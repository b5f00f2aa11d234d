// Features that a player is banned from.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

// The features that a player is banned from. `type` has one character for each feature: "1" if the player is banned
// from it.
struct UserBlockStatusBean : PomBaseBean {
  static constexpr int TYPE_LOGIN = 0;
  static constexpr int TYPE_PUBLIC_CHAT = 1;
  static constexpr int TYPE_VISIT = 2;
  static constexpr int TYPE_MESSAGE = 3;
  static constexpr int TYPE_PRIVATE_CHAT = 4;
  static constexpr int TYPE_SEND_FLOWER = 5;
  static constexpr int TYPE_RATE = 6;
  static constexpr int TYPE_RANK = 7;

  int userId = 0;
  int64_t block_time = 0;
  int64_t active_time = 0;  // end of the ban
  std::string reason;
  std::string type = std::string(26, '0');

  bool isLoginBlocked() const { return isLoginBlocked(type, active_time, now()); }
  bool isPublicChatBlocked() const { return isPublicChatBlocked(type, active_time, now()); }
  bool isVisitBlocked() const { return isVisitBlocked(type, active_time, now()); }
  bool isMessageBlocked() const { return isMessageBlocked(type, active_time, now()); }
  bool isPrivateChatBlocked() const { return isPrivateChatBlocked(type, active_time, now()); }
  bool isSendFlowerBlocked() const { return isSendFlowerBlocked(type, active_time, now()); }
  bool isRateBlocked() const { return isRateBlocked(type, active_time, now()); }
  // True also for a player who can't log in.
  bool isRankBlocked() const { return isRankBlocked(type, active_time, now()); }

  // The same functions for any ban and any time.
  static bool isLoginBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isPublicChatBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isVisitBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isMessageBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isPrivateChatBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isSendFlowerBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isRateBlocked(const std::string& type, int64_t active_time, int64_t time);
  static bool isRankBlocked(const std::string& type, int64_t active_time, int64_t time);
  static char CharAt(const std::string& text, int index) { return text.at(size_t(index)); }

 private:
  static int64_t now();
  static bool isBarred(int feature, const std::string& type, int64_t active_time, int64_t time);
};

}  // namespace game
