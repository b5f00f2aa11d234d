// Where each kind of reward goes.
#include "engine/core/log.h"
#include "model/beans/activity.h"
#include "model/player/user_bean.h"
#include "text/lan.h"

namespace game {

// These come as records of their own in the same reply, or only the server counts them.
static bool isBookedElsewhere(int type) {
  using namespace Statics;
  // The default branch of `addRewards` asks here before it complains, so a type listed here ends
  // without booking and without an error in the log.
  switch (type) {
    case TYPE_STAFF:
    case TYPE_SP_CUSTOMER_FAVOR:
    case TYPE_DISH_SUM_BUFF_VALUE_EXPIRED:
    case TYPE_DISH_ROTTEN_BUFF_VALUE_EXPIRED:
    case TYPE_SOCIAL_SCORE:
    case TYPE_PARTY_SCORE:
    case TYPE_FAMOUS_SCORE_EXPIRED:
    case TYPE_FAMILY_Funds:
    case TYPE_FAMILY_ITEM: return true;
    default: return false;
  }
}

// Finds the one place for a reward by trying in turn: the counters of `addCountedReward`, then the
// switch by type, and last the types that are known but need no booking. A new reward type needs a
// case in one of these, or it ends as an error in the log.
void UserBean::addRewards(const Ref<RewardBean>& reward, bool showNotify, bool isBoughtCrystals) {
  using namespace Statics;
  const int type = reward->type, id = reward->id, count = reward->getSum();
  // Zero and negative sums stop here, so the additions below can't take anything away from the
  // player.
  if (count < 1) return Log::write(Log::error, "addRewards 增加了  sum<1的物品  忽略");
  Log::write(Log::normal, "奖励" + reward->getDescription());
  // Has to come before the switch, which has no cases for the five counters: coins would fall
  // through to the default branch.
  if (addCountedReward(*reward, showNotify, isBoughtCrystals)) return;
  switch (type) {
    case TYPE_ROLL_CARD:
    case TYPE_EXP_BOOK:
    case TYPE_STAFF_PIECE:
    case TYPE_FORTUNE_CAT:
    case TYPE_GIFT_PACKAGE:
    case TYPE_POTION:
    case TYPE_CONSUMABLE:
    case TYPE_BUILDMATERIAL:
    case TYPE_HEADRECT:
    case TYPE_EXP_BOOK_FIGHT:
    case TYPE_CATBOX: addItem(type, id, count, false); break;
    // Same booking as the group above, except that the items are marked as new.
    case TYPE_DRESS:
    case TYPE_HEADWEAR:
    case TYPE_FACEWEAR:
    case TYPE_STAFF_ROOM_ITEM:
    case TYPE_FIREWORKS: addItem(type, id, count, true); break;
    case TYPE_STORAGE_DISH: addDishReward(*reward); break;
    case TYPE_DISH_MATERIAL: addStorageMaterial(make<StorageMaterial>(type, id, count)); break;
    case TYPE_UNLOCK_DISH: gameData->unlockMenu(id); break;
    case TYPE_GIFT: gameData->addGift(id, count); break;
    case TYPE_FLOWER: getUserData()->userStatus->send_free_flower_available_sum -= count; break;  // counts those sent
    case TYPE_VIP: getUserData()->vip_exp += count; break;
    case TYPE_FAMILY_MEDAL: addMedal(count); break;
    case TYPE_MIC: addMiscReward(id, count); break;
    case TYPE_SCORE:
      // No break after a hit: each activity with this score id gets the points. An activity whose
      // `scoreId` is 0 takes part in no scoring, so a reward with id 0 matches none.
      for (const auto& activity : gameData->taskBlock->actives)
        if (activity->scoreId != 0 && activity->scoreId == id) activity->score += count;
      break;
    default:
      // A type with a furniture list of its own is known too and passes silently. Only what
      // neither check recognises is logged.
      if (isBookedElsewhere(type) || !getFurnitureSetList(type).isNull()) break;
      Log::write(Log::error, "没有找到 添加的项     " + std::to_string(type) + "     " + std::to_string(id));
  }
}

// The five counters of the main screen; false for any other reward.
bool UserBean::addCountedReward(const RewardBean& reward, bool showNotify, bool isBoughtCrystals) {
  // The order matters, because the place found here also picks the text of the notice: friendship
  // stands at 2 and so takes `Lan::obtains[2]`.
  constexpr int counters[] = {Statics::TYPE_COINS, Statics::TYPE_CRYSTALS, Statics::TYPE_FRIENDSHIP,
                              Statics::TYPE_POPULARITY, Statics::TYPE_RESTAURANT_EXP};  // as in `Lan::obtains`
  const auto counter = std::ranges::find(counters, reward.type);
  if (counter == std::end(counters)) return false;
  // `addRewards` tested `getSum()`, but the amount booked and shown from here on is
  // `getItemSum()`.
  const int count = reward.getItemSum();
  // Popularity and experience must branch off before `addCurrendy`, which has no case for them and
  // would drop them without a word. Bought crystals are kept apart from earned ones because
  // `subCrystals` spends the two in a fixed order.
  if (reward.type == Statics::TYPE_POPULARITY)
    addGp(count);
  else if (reward.type == Statics::TYPE_RESTAURANT_EXP)
    addExp(count);
  else if (reward.type == Statics::TYPE_CRYSTALS && isBoughtCrystals)
    getUserData()->bought_crystals += count;
  else
    addCurrendy(reward.type, count);
  if (showNotify) onRewardNotice(filled(Lan::obtains[counter - counters], count));
  return true;
}

void UserBean::addDishReward(const RewardBean& reward) {
  // Each dish reward becomes a stack with a fresh uid. The star is taken from the reward only if
  // its dish count differs from its item sum; if both are equal, the stack keeps the star it was
  // made with.
  auto dish = make<StorageDish>(reward.id, reward.getDishCount(), gameData->getNextUID());
  if (dish->sum != reward.getItemSum()) dish->star = reward.getItemStar();
  addStorageDish(dish);
}

// Two of the odds and ends are no items: they belong to the season's contract and are lost between two seasons.
void UserBean::addMiscReward(int id, int count) {
  constexpr int contractExp = 139, contractSignature = 140;
  // Any other id of this type is an ordinary item and goes into storage.
  if (id != contractExp && id != contractSignature) return void(addItem(Statics::TYPE_MIC, id, count, false));
  const int season = gameData->contractBlock->getnowindex();
  // -1 means that no season is running. It has to be caught before it is used as an index into
  // `contractList`.
  if (season == -1) return;
  PomContract& contract = *gameData->contractBlock->contractList[season];
  // Experience adds up by `count`, while the signature is a state: it is set once, and `count`
  // plays no part.
  if (id == contractExp)
    contract.exp += count;
  else
    contract.signType = PomContract::SIGN_TYPE_SACRED;
}

}  // namespace game
