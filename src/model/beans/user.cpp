#include "model/beans/user.h"

namespace game {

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

}  // namespace game
