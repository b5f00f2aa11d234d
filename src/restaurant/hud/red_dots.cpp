#include "restaurant/hud/red_dots.h"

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

void RedDots::bind(const Node& screen) {
  const auto dotOf = [&](const std::string& button) { return screen.child<TipPoint>(button + "/Tip"); };
  tipPoint_task = dotOf("LeftTop/Task");
  tipPoint_active = dotOf("LeftTop/Active");
  tipPoint_contract = dotOf("LeftTop/Contract");
  tipPoint_Forum = dotOf("Bottom/Normal/forum");
  tipPoint_friend = dotOf("Bottom/Normal/friend");
  tipPoint_Mail = dotOf("Bottom/Normal/mail");
  tipPoint_Market = dotOf("Bottom/Normal/market");
  tipPoint_Fight = dotOf("Bottom/Normal/fight");
  tipPoint_takeOut = dotOf("Bottom/Normal/order");
  tipPoint_publicity = dotOf("Bottom/Normal/publicity");
  tipPoint_matShop = dotOf("Bottom/Normal/TempShop");
  tipPoint_staff = dotOf("Bottom/Normal/staff");
  tipPoint_manager = dotOf("Bottom/Normal/management");
  tipPoint_leaveWord = dotOf("Bottom/Forum/TempWord");
  tipPoint_achieve = dotOf("Bottom/Manager/Achieve");
  tipPoint_Store = dotOf("Bottom/Manager/Store");
  tipPoint_Art = dotOf("Bottom/Manager/art");
  tipPoint_staffSetting = dotOf("Bottom/Staff/StaffSetting");
  tipPoint_staffCall = dotOf("Bottom/Staff/CallStaff");
  tipPoint_staffRoom = dotOf("Bottom/Staff/RoomStaff");
  // The screen is created anew when the player comes home from a visit. The messages are still unread then.
  tipPoint_leaveWord->setCount(leaveWordCount);
}

void RedDots::show(Ptr<TipPoint> RedDots::* dot, int count) {
  if (GameUIInteface::instance) (GameUIInteface::instance->dots.*dot)->setCount(count);
}

void RedDots::checkTipPointInUpdate() {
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

void RedDots::refresh_Tip_Mail() {
  const UserBean& user = *UserBean::own();
  show(&RedDots::tipPoint_Mail, Mails::countUnread(user.mail.systemMails) +
                                    Mails::countUnread(user.mail.borrowAndRequestMails) + Mails::isNoticeUnread());
}

void RedDots::refresh_Tip_Fans() { show(&RedDots::tipPoint_friend, UserBean::own()->friends.newFans.size()); }

static const AtLogout forgetCalls([] {
  RedDots::leaveWordCount = 0;
  GameUIInteface::unlockMneusDialog.clear();
});

void RedDots::refresh_Tip_LeaveWord(bool isShow, int addCount) {
  if (!GameUIInteface::instance) return;
  leaveWordCount = isShow ? leaveWordCount + addCount : 0;
  show(&RedDots::tipPoint_leaveWord, leaveWordCount);
}

void RedDots::refresh_Tip_Market() {
  sellCount0 = countOf(ownRecord().getMyMarketGoods(), [](PomMarketItem& item) { return item.isSolded(); });
  sellCount1 = countOf(ownRecord().getMyMarketWants(), [](PomMarketBuy& order) {
    return order.purchasingSum >= order.itemSum || hasPassed(order.createTime + Trade::orderLifetime());
  });
  sellCount = sellCount0 + sellCount1;
  show(&RedDots::tipPoint_Market, sellCount);
}

// ---- business

void RedDots::refresh_Tip_Publicity() {
  show(&RedDots::tipPoint_publicity, countOf(Explore::datas, [](ExploreBean& place) {
    const auto run = UserBean::own()->getExploreSequence(place.Id);
    return run && UserBean::isExploreFinished(run);
  }));
}

void RedDots::refresh_Tip_TakeOut() {
  const auto isDelivered = [](PomTakeoutOrderBean& order) { return order.isFinish(); };
  show(&RedDots::tipPoint_takeOut, countOf(ownRecord().takeoutBlock->orders, isDelivered));
}

void RedDots::refresh_Tip_MaterialShop() {
  const auto isInStock = [](PomMatshopItemBean& slot) { return !slot.isLock && hasPassed(slot.cooldownTime); };
  show(&RedDots::tipPoint_matShop,
       UIUntils::isMaterialNotice ? countOf(ownRecord().matshopBlock->items, isInStock) : 0);
}

void RedDots::refresh_Tip_Store() {
  using namespace Statics;
  constexpr int kOtherItems = 999;
  int count = 0;
  for (int kind : {TYPE_KITCHEN, TYPE_CONTAINER, TYPE_CHAIR, TYPE_TABLE, TYPE_SHELF, TYPE_F_SECONDFLOOR, TYPE_FLOOR,
                   TYPE_WALL, TYPE_WALLDECO, TYPE_DECO, TYPE_F_OUTWALL, TYPE_F_RAIL, TYPE_VENDING, kOtherItems})
    count += Warehouse::getFurnitureTipCount(kind);
  show(&RedDots::tipPoint_Store, count);
}

// ---- tasks and achievements

void RedDots::refresh_Tip_Active() {
  tipPoint_active->setCount(countOf(ownRecord().getTaskBlock()->actives, [](PomActive& active) {
    return active.isShow && active.activeType != PomActive::ACTIVE_TYPE_4 && active.isInShowTime() &&
           active.isHaveReward();
  }));
}

void RedDots::refresh_Tip_Contract() { tipPoint_contract->setCount(Tasks::getContractTipCount()); }

void RedDots::refresh_Tip_Task() { show(&RedDots::tipPoint_task, Teaching::teachflag ? 0 : Tasks::getTipCount()); }

void RedDots::refresh_Tip_Achieve() {
  show(&RedDots::tipPoint_achieve, Teaching::teachflag ? 0 : UserBean::achieveFinishFlag);
}

// ---- girls

bool RedDots::isCrystalDrawFree() {
  return hasPassed(ownRecord().lastFreeCrystalsRollTime + PellixStatic::roll_crystallFreeTime);
}

void RedDots::refresh_Tip_StaffCall() {
  show(&RedDots::tipPoint_staffCall,
       Teaching::teachflag ? 0 : UserBean::own()->isCouldFreeRoll() + isCrystalDrawFree());
}

using Girls = std::set<int>;  // ids; a girl counts once for her commissions and once more for her stories

static Girls girlsWithCommissions() {
  Girls girls;
  for (const Ref<PomTaskStaff>& commission : ownRecord().getTaskBlock()->getStaffTaskPool())
    if (commission->isShow) girls.insert(commission->staffId);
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

// Counts the girls who have a room of their own. The others offer their commissions on the map, and tell their
// stories on the girls' screen.
static int countRooms(const Girls& girls) {
  return int(std::ranges::count_if(girls, [](int id) { return hasWardrobe(*StaffDef::datas[id]); }));
}

void RedDots::refresh_Tip_StaffRoom() {
  const Girls asking = Teaching::teachflag ? Girls() : keepOwnedGirls(girlsWithCommissions());
  const Girls telling = Teaching::teachflag ? Girls() : keepOwnedGirls(girlsWithStories());
  show(&RedDots::tipPoint_staffRoom, countRooms(asking) + countRooms(telling));
  show(&RedDots::tipPoint_staffSetting, int(telling.size()) - countRooms(telling));
}

}  // namespace game
