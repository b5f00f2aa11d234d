// The red dots on the buttons: how many things wait for the player behind each.
#include <set>

#include "api/mail.h"
#include "api/tasks.h"
#include "api/teaching.h"
#include "api/warehouse.h"
#include "defs/numbers/pellix_static.h"
#include "defs/rows/staff.h"
#include "defs/rows/tasks.h"
#include "defs/rules/trade.h"
#include "defs/server_time.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/tasks/activity.h"
#include "model/beans/tasks/goals.h"
#include "model/beans/tasks/takeout.h"
#include "model/girls/girl_care.h"
#include "model/player/blocks/material_shop.h"
#include "model/player/blocks/takeout.h"
#include "model/player/blocks/tasks.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"
#include "requests/at_logout.h"
#include "restaurant/hud/game_ui.h"
#include "ui/blocks/dialogs/tip.h"
#include "ui/core/user_info.h"

namespace game {

static GameData& ownRecord() { return *UserBean::own()->gameData; }
static bool hasPassed(int64_t time) { return time < ServerTime::now(); }

template <class Records, class Test>
static int countOf(const Records& records, Test test) {
  int count = 0;
  for (const auto& record : records) count += record && test(*record);
  return count;
}

void GameUIInteface::checkTipPointInUpdate() {
  refresh_Tip_Mail();
  refresh_Tip_Publicity();
  refresh_Tip_TakeOut();
  refresh_Tip_Fans();
  refresh_Tip_Active();
  refresh_Tip_Contract();
  refresh_Tip_MaterialShop();
  refresh_Tip_StaffCall();
  refresh_Tip_StaffRoom();
  refresh_Tip_Task();
  refresh_Tip_Achieve();
  refresh_Tip_Store();
  refresh_Tip_Market();
  tipPoint_staff->setCount(tipPoint_staffSetting->getCount() + tipPoint_staffCall->getCount() +
                           tipPoint_staffRoom->getCount());
  tipPoint_manager->setCount(tipPoint_Store->getCount() + tipPoint_achieve->getCount());
  tipPoint_Forum->setCount(tipPoint_leaveWord->getCount());
}

// ---- other players

void GameUIInteface::refresh_Tip_Mail() {
  if (!instance) return;
  const UserBean& user = *UserBean::own();
  instance->tipPoint_Mail->setCount(Mails::countUnread(user.mail.systemMails) +
                                    Mails::countUnread(user.mail.borrowAndRequestMails) + Mails::isNoticeUnread());
}

void GameUIInteface::refresh_Tip_Fans() {
  if (instance) instance->tipPoint_friend->setCount(UserBean::own()->friends.newFans.size());
}

static const AtLogout forgetCalls([] {
  GameUIInteface::leaveWordCount = 0;
  GameUIInteface::unlockMneusDialog.clear();
});

void GameUIInteface::refresh_Tip_LeaveWord(bool isShow, int addCount) {
  if (!instance) return;
  leaveWordCount = isShow ? leaveWordCount + addCount : 0;
  instance->tipPoint_leaveWord->setCount(leaveWordCount);
}

void GameUIInteface::refresh_Tip_Market() {
  sellCount0 = countOf(ownRecord().getMyMarketGoods(), [](PomMarketItem& item) { return item.isSolded(); });
  sellCount1 = countOf(ownRecord().getMyMarketWants(), [](PomMarketBuy& order) {
    return order.purchasingSum >= order.itemSum || hasPassed(order.createTime + Trade::orderLifetime());
  });
  sellCount = sellCount0 + sellCount1;
  if (instance) instance->tipPoint_Market->setCount(sellCount);
}

// ---- business

void GameUIInteface::refresh_Tip_Publicity() {
  if (!instance) return;
  instance->tipPoint_publicity->setCount(countOf(Explore::datas, [](ExploreBean& place) {
    const auto run = UserBean::own()->getExploreSequence(place.Id);
    return run && UserBean::isExploreFinished(run);
  }));
}

void GameUIInteface::refresh_Tip_TakeOut() {
  if (!instance) return;
  const auto isDelivered = [](PomTakeoutOrderBean& order) { return order.isFinish(); };
  instance->tipPoint_takeOut->setCount(countOf(ownRecord().takeoutBlock->orders, isDelivered));
}

void GameUIInteface::refresh_Tip_MaterialShop() {
  if (!instance) return;
  const auto isInStock = [](PomMatshopItemBean& slot) { return !slot.isLock && hasPassed(slot.cooldownTime); };
  instance->tipPoint_matShop->setCount(UIUntils::isMaterialNotice ? countOf(ownRecord().matshopBlock->items, isInStock)
                                                                  : 0);
}

void GameUIInteface::refresh_Tip_Store() {
  using namespace Statics;
  constexpr int kOtherItems = 999;
  if (!instance) return;
  int count = 0;
  for (int kind : {TYPE_KITCHEN, TYPE_CONTAINER, TYPE_CHAIR, TYPE_TABLE, TYPE_SHELF, TYPE_F_SECONDFLOOR, TYPE_FLOOR,
                   TYPE_WALL, TYPE_WALLDECO, TYPE_DECO, TYPE_F_OUTWALL, TYPE_F_RAIL, TYPE_VENDING, kOtherItems})
    count += Warehouse::getFurnitureTipCount(kind);
  instance->tipPoint_Store->setCount(count);
}

// ---- tasks and achievements

void GameUIInteface::refresh_Tip_Active() {
  tipPoint_active->setCount(countOf(ownRecord().getTaskBlock()->actives, [](PomActive& active) {
    return active.isShow && active.activeType != PomActive::ACTIVE_TYPE_4 && active.isInShowTime() &&
           active.isHaveReward();
  }));
}

void GameUIInteface::refresh_Tip_Contract() { tipPoint_contract->setCount(Tasks::getContractTipCount()); }

void GameUIInteface::refresh_Tip_Task() {
  if (instance) instance->tipPoint_task->setCount(Teaching::teachflag ? 0 : Tasks::getTipCount());
}

void GameUIInteface::refresh_Tip_Achieve() {
  if (instance) instance->tipPoint_achieve->setCount(Teaching::teachflag ? 0 : UserBean::achieveFinishFlag);
}

// ---- girls

bool GameUIInteface::isCrystalDrawFree() {
  return hasPassed(ownRecord().lastFreeCrystalsRollTime + PellixStatic::roll_crystallFreeTime);
}

void GameUIInteface::refresh_Tip_StaffCall() {
  if (!instance) return;
  instance->tipPoint_staffCall->setCount(
      Teaching::teachflag ? 0 : UserBean::own()->isCouldFreeRoll() + isCrystalDrawFree());
}

using Girls = std::set<int>;  // ids; a girl counts once for her favours and once more for her stories

static Girls girlsWithCommissions() {
  Girls girls;
  for (const Ref<PomTaskStaff>& favour : ownRecord().getTaskBlock()->getStaffTaskPool())
    if (favour->isShow) girls.insert(favour->staffId);
  return girls;
}

static Girls girlsWithStories() {
  Girls girls;
  for (const Ref<StaffStoryLockBean>& story : UserBean::own()->girls.staffstoryList)
    if (!story->lockflag && !story->lookoverflag) girls.insert(story->sb->getId());
  return girls;
}

// Removes the girls whom the player no longer has. The stories of a girl who was given away are kept in case she
// returns, but no screen shows them until then.
static Girls keepOwnedGirls(Girls girls) {
  std::erase_if(girls, [](int id) { return !ownRecord().getStaffById(id); });
  return girls;
}

// Counts the girls who have a room of their own. The others ask their favours on the map, and tell their stories on the
// girls' screen.
static int countRooms(const Girls& girls) {
  return int(std::ranges::count_if(girls, [](int id) { return hasWardrobe(*StaffDef::datas[id]); }));
}

void GameUIInteface::refresh_Tip_StaffRoom() {
  if (!Teaching::teachflag)
    removeAllWith(ownRecord().getTaskBlock()->claimStaffTaskList, [](PomTaskStaff& favour) {
      return favour.isShow && hasPassed(favour.overtime) && !favour.isFinish();
    });
  if (!instance) return;
  const Girls asking = Teaching::teachflag ? Girls() : keepOwnedGirls(girlsWithCommissions());
  const Girls telling = Teaching::teachflag ? Girls() : keepOwnedGirls(girlsWithStories());
  instance->tipPoint_staffRoom->setCount(countRooms(asking) + countRooms(telling));
  instance->tipPoint_staffSetting->setCount(int(telling.size()) - countRooms(telling));
}

}  // namespace game
