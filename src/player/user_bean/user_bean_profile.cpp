// The player's identity, what the VIP level allows, and what is still possible today.
#include <chrono>

#include "api/avatars.h"
#include "defs/numbers/pellix_static.h"
#include "defs/numbers/statics.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "model/beans/people/friends.h"
#include "model/beans/people/user.h"
#include "model/beans/people/user_info.h"
#include "model/beans/records.h"
#include "player/user_bean.h"
#include "text/promo_code.h"

namespace game {

// ---- identity

Ref<UserStatus> UserBean::getUserStatus() const { return data().userStatus; }

Ref<UserInfo> UserBean::getMyUserInfo() const {
  const UserData& me = data();
  auto info = make<UserInfo>();
  info->userId = me.userId;
  info->nick_name = me.nick_name;
  info->cafe_name = me.cafe_name;
  info->gender = me.gender;
  info->vipExp = me.vip_exp;
  info->vending_sum = me.vending_sum;
  info->flower_score = me.flower;
  info->like_sum = me.like_sum;
  info->dislike_sum = me.dislike_sum;
  info->social_score = me.socialPt;
  info->cafe_score = me.cafeScore;
  info->followSum = friends.follow.size();
  info->fansSum = friends.fans.size();
  info->visitorSum = friends.visit.size();
  return info;
}

int UserBean::getUserId() const { return data().userId; }
std::string UserBean::getPromoCode() const { return PromoCodeGenV2::generateInviteCode(getUserId()); }
std::string UserBean::getNickName() const { return data().nick_name; }
void UserBean::setNickName(const std::string& name) { data().nick_name = name; }
std::string UserBean::getSign() const { return data().sign; }
void UserBean::setSign(const std::string& sign) { data().sign = sign; }
int UserBean::getGender() const { return data().gender; }
void UserBean::setGender(int gender) { data().gender = gender; }
int UserBean::getAvatar() const { return data().avatar; }
void UserBean::setAvatar(int avatar) { data().avatar = avatar; }

Ref<Avatar> UserBean::getAvatar(int id) {
  if (!avatarList[id])
    avatarList[id] = Avatars::getAvatar(getUserId(), Avatars::TYPE_USER, data().last_modify_avatar_time, id,
                                        Avatars::SIZE_BIG, true);
  return avatarList[id];
}

int UserBean::getFamilyId() const { return data().familyId; }

Ref<PomTutorBean> UserBean::isScriptFinished(const std::string& name) const {
  return firstRow(gameData->finishedTutor, [&](auto& lesson) { return lesson.tutor_name == name; });
}

// ---- ratings by other players

static const VIPBean& privilegesOf(const UserBean& user) { return *VIP::datas[user.getVipLevel()]; }

int UserBean::getFlowerSum() const { return data().flower; }

void UserBean::setFlower(int flower) { data().flower = flower; }

int UserBean::getWeekFlowerSum() const { return data().flower_week; }
int UserBean::getLikeSum() const { return data().like_sum; }
int UserBean::getDislikeSum() const { return data().dislike_sum; }
int UserBean::getWeekLikeSum() const { return data().like_week; }
int UserBean::getWeekDislikeSum() const { return data().dislike_week; }
int UserBean::getCafeScore() const { return data().cafeScore; }
int UserBean::getSocial() const { return data().socialPt; }

void UserBean::setSocial(int points) { gameData->setSocialPt(points); }
int UserBean::getWeekSocial() const { return data().social_week; }
bool UserBean::rated(int visitId) const { return gameData->rateRecord->rated(visitId); }

int UserBean::getRateRemain() const { return privilegesOf(*this).ThumbsUp - gameData->rateRecord->users.size(); }
int UserBean::getPKRemain() const { return Statics::MAX_DAILY_PK_TIME - gameData->pkRec.size(); }

// ---- what the VIP level allows

bool UserBean::vipGiftGetted(int vipLevel) const { return vipLevel < 1 || data().vip_reward[vipLevel]; }

bool UserBean::couldUseHeadPortrait() const { return privilegesOf(*this).HeadPortrait > 0; }
bool UserBean::couldLockVending() const { return privilegesOf(*this).Vending > 0; }
bool UserBean::couldUseAdventBullet() const { return privilegesOf(*this).Message > 0; }

int UserBean::useAdventBulletLevel() const {
  const auto first = firstRow(VIP::datas, [](auto& level) { return level.Message > 0; });
  return first ? first->ID : 0;
}

int UserBean::getDanMuStyle() {
  constexpr int styles = 3, plain = 1;
  if (danMuStyle >= styles) danMuStyle = plain;
  return danMuStyle;
}

int UserBean::getDanMuColor() {
  constexpr int colours = 8;
  if (danMuColor >= colours) danMuColor = 0;
  return danMuColor;
}

void UserBean::setDanMuSettings(int style, int color) {
  danMuStyle = style;
  danMuColor = color;
}

// ---- every day

void UserBean::setLoginRewardStatus(const std::string& status) {
  // Goes through all 31 days, because `status` is shorter in a short month.
  for (int day = 0; day < loginRewarded.size(); ++day)
    loginRewarded[day] = day < int(status.size()) && status[day] == '1';
}

bool UserBean::loginRewardAvailable() const {
  using namespace std::chrono;
  const auto playersLocalTime =
      sys_time<milliseconds>(milliseconds(ServerTime::now())) + hours(ownPlayer().gameData->getTimeZone());
  const unsigned day = unsigned(year_month_day(floor<days>(playersLocalTime)).day());
  return !loginRewarded[day - 1];
}

void UserBean::reCheckIn(bool addTime) {
  UserData& me = ownPlayer().data();
  if (addTime) ++me.recheck_time;
  if (const size_t missed = me.checkin_status.find('0'); missed != std::string::npos) me.checkin_status[missed] = '1';
  setLoginRewardStatus(me.checkin_status);
}

int UserBean::getTodayFreeCoinRollTimes() const {
  return PellixStatic::FREE_COINS_ROLL_ONE_TIMES - ownPlayer().gameData->freeCoinRollTimes->getTimes();
}

static int64_t untilFreeRoll(const GameData& data) {
  return data.todayFreeCoinRollCD + PellixStatic::FREE_COINS_ROLL_ONE_CD - ServerTime::now();
}

bool UserBean::isCouldFreeRoll() const { return getTodayFreeCoinRollTimes() > 0 && untilFreeRoll(*gameData) < 0; }

int64_t UserBean::getNextCoinRollRemainTime() const {
  return getTodayFreeCoinRollTimes() > 0 ? untilFreeRoll(*gameData) : -1;
}

// ---- special guests

void UserBean::addFavor(int customerId, float sum) {
  if (const auto guest = gameData->getSpCustomerRecord(customerId))
    guest->favorability = std::min(guest->favorability + sum, PellixStatic::FAVOR_MAX);
}

bool UserBean::favorNotFull(int customerId) const {
  const auto guest = gameData->getSpCustomerRecord(customerId);
  return guest && guest->favorability < PellixStatic::FAVOR_MAX;
}

}  // namespace game
