#pragma once
#include "wire/pom_base_bean.h"

namespace game::server {

// The last code that was sent to a phone.
struct SentCode : PomBaseBean {
  std::string seal;  // hash of the phone number and the code, to check attempts
  bool isUsed = false;
  int smsType = 0;
  int64_t time = 0;
  int wrongTries = 0;
  int sentThatDay = 0;
};

}  // namespace game::server
