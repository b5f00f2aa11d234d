/*
 * Reads the daily limit from the VIP row of the own player.
 */
#include "model/player/blocks/work.h"

#include "defs/rows/shops.h"
#include "model/player/user_bean.h"

namespace game {

int GameDataWorkBlock::getWrokTimes() const { return VIP::datas[UserBean::own()->getVipLevel()]->VendingNumber; }

}  // namespace game
