// The device and the place of a player. The game sends them with the registration.
#pragma once
#include "wire/pom_base_bean.h"

namespace game {

struct UserExtraInfo : PomBaseBean {
  std::string phone_no;
  std::string device_id;
  std::string imei;
  double latitude = 0;
  double lontitude = 0;
  std::string loc_desc;
  int64_t last_free_coin_roll = 0;
  int64_t last_free_crystal_roll = 0;
  int64_t last_active_time = 0;
  std::string advertise_id;
  std::string cityCode = "28760741";
  std::string ip;

  void reform();  // shortens `loc_desc` to the length that the server accepts
};

}  // namespace game
