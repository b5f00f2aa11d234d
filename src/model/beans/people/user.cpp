#include "model/beans/people/user.h"
#include "defs/server_time.h"
#include "model/player/game_data.h"

#include "defs/server_tool.h"
#include "engine/values/texts.h"
#include "model/beans/people/user_info.h"

namespace game {

void UserExtraInfo::reform() {
  constexpr int longestPlace = 60;
  if (length16(loc_desc) > longestPlace) loc_desc = cut16(loc_desc, 0, longestPlace);
}

// ---- the player's own data

Ref<UserData> UserData::init(int id) {
  constexpr int longestMonth = 31;
  userId = id;
  nick_name = cafe_name = sign = "";
  coinsPro = exp2 = last_login_time = 0;
  avatar = gender = reward_crystals = bought_crystals = flower = gp = friendship = cafeScore = socialPt = 0;
  fans_count = follow_count = visitor_count = recheck_time = promo_times = 0;
  checkin_status = std::string(longestMonth, '0');
  return Ref<UserData>(this);
}

Ref<UserData> UserData::setNickName(const std::string& name) {
  nick_name = name;
  return Ref<UserData>(this);
}

void UserData::load(const Ref<UserData>& other) {
  sign = other->sign;
  signType = other->signType;
  coinsPro = other->coinsPro;
  reward_crystals = other->reward_crystals;
  bought_crystals = other->bought_crystals;
  flower = other->flower;
  gp = other->gp;
  friendship = other->friendship;
  cafeScore = other->cafeScore;
  socialPt = other->socialPt;
  exp2 = other->exp2;
  userStatus = other->userStatus;
}

void UserData::resetDailyData() {
  if (ServerTool::mmToDay(ServerTime::now()) != ServerTool::mmToDay(last_login_time)) userStatus->reset();
}

Ref<UserStatistics> UserData::getStatistics() {
  if (!statistics) statistics = make<UserStatistics>();
  return statistics;
}

Ref<UserInfo> UserData::getUserInfo() const {
  auto info = make<UserInfo>();
  info->userId = userId;
  info->nick_name = nick_name;
  info->cafe_name = cafe_name;
  info->gender = gender;
  info->sign = sign;
  info->signType = signType;
  info->vipExp = vip_exp;
  info->exp2 = exp2;
  info->vending_sum = vending_sum;
  info->followSum = follow_count;
  info->fansSum = fans_count;
  info->visitorSum = visitor_count;
  info->wishesStr = wishesStr;
  info->managerStr = managerStr;
  info->favStaffStr = favStaffStr;
  info->avatar_frame = avatar_frame;
  return info;
}

int UserData::getRestaurantLevel() const { return GameData::getRestaurantLevel(exp2); }
int UserInfo::getRestaurantLevel() const { return GameData::getRestaurantLevel(exp2); }

std::string UserData::getVipRewardStr() const {
  constexpr int levels = 20;
  std::string marks;
  for (int level = 0; level < levels; ++level) marks += level < vip_reward.size() && vip_reward[level] ? '1' : '0';
  return marks;
}

}  // namespace game
