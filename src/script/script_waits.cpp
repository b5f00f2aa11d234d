#include <map>

#include "api/main_screen.h"
#include "api/recruitment.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "common/logger.h"
#include "defs/rows/kitchen.h"
#include "model/beans/lists.h"
#include "model/beans/tasks/jobs.h"
#include "model/beans/tasks/takeout.h"
#include "model/player/blocks/takeout.h"
#include "player/staff_order.h"
#include "player/user_bean.h"
#include "protocol/ingredients.h"
#include "protocol/message.h"
#include "protocol/recruitment.h"
#include "protocol/staff_care.h"
#include "protocol/storage.h"
#include "protocol/takeout.h"
#include "protocol/tasks.h"
#include "restaurant/hud/game_ui.h"
#include "restaurant/scene/map_layer.h"
#include "script/script_manager.h"
#include "text/ctu_tools.h"

namespace game {

// ---- for a time

void ScriptManager::sleep(int time) {
  Logger::Log("sleep" + std::to_string(time));
  after(this, time / 1000.0, [this, script = scriptNumber_, running = thread] {
    if (running && script == scriptNumber_) continuescript();
  });
}

void ScriptManager::autoSleep(int time) {
  Logger::Log(" autoSleep" + std::to_string(time));
  after(this, time / 1000.0, [this, waited = stepNumber_] {
    if (waited != stepNumber_) return;
    dhbut->setActive(false);  // a tap that comes later mustn't end the next step
    cgnojump = false;
    continuescript();
  });
}

void ScriptManager::cgsleep(int) { waitAtPicture(); }

// ---- for the player

void ScriptManager::lockAction(const std::string&, const std::string& triggerAction) {
  constexpr int stepOfTheFirstGuest = 15;
  static const std::map<std::string, Action> actions = {{"店员设置完毕", staffAtWork},     {"做饭完毕", dishDone},
                                                        {"等待顾客进店离开", guestServed}, {"zhaohuan", girlDrawn},
                                                        {"开门动作", roomEntered},         {"进度条", progressBar}};
  const auto action = actions.find(triggerAction);
  if (lockDecoration(triggerAction) || action == actions.end()) return;
  if (action->second == guestServed) MapLayer::own()->guests.addGKTeach(stepOfTheFirstGuest);
  actionrunflag = true;
  actionid = action->second;
}

// Whether the guest has come in. Until then the view follows her.
static bool guestHasComeIn(MapLayer& map) {
  for (const Ref<CTEvent>& event : map.eventlist) {
    if (event->eid != CTEvent::EID_JINMEN) continue;
    if (event->pp) map.camera.movePMapTo(event->pp->node->worldPosition(), 1, {});
    if (event->isWalkingOn()) return true;
  }
  return false;
}

static bool isDishDone(const Ptr<Node>& stove) {
  const JiaJu* piece = stove ? stove->get<JiaJu>() : nullptr;
  return piece && piece->nowevent && piece->nowevent->isDialogOpen();
}

static bool drawCanBeClosed() {
  const Node* results = Recruitment::resultScreen();
  const Ptr<Node> button = results ? results->find("But_Big237(Clone)") : nullptr;
  return button && button->active();
}

bool ScriptManager::hasActed() {
  constexpr int cookAndWaitress = 2;
  switch (actionid) {
    case staffAtWork: return MapLayer::own()->pplist.size() >= cookAndWaitress;
    case dishDone: return isDishDone(nowobj);
    case guestServed: return guestHasComeIn(*MapLayer::own());
    case girlDrawn: return drawCanBeClosed();
    case roomEntered: return StaffRoom::hasLoaded();
    default: return false;
  }
}

void ScriptManager::checkAction() {
  static const std::map<int, std::string> traces = {{staffAtWork, "continuescript3"},
                                                    {guestServed, "continuescript5"},
                                                    {girlDrawn, "continuescript6"},
                                                    {roomEntered, "continuescript6"}};
  if (actionid == furnitureConfirmed || actionid == treePlaced || actionid == dialogReady) return checkLockWait();
  if (!hasActed()) return;
  const int done = actionid;
  actionrunflag = false;  // cleared first, because the next step may wait again
  if (traces.contains(done)) Logger::Log(traces.at(done));
  continuescript();
  if (done == dishDone) MainScreen::doShowNormal();
}

// ---- for the server

void ScriptManager::lockResponse(const std::string&, const std::string& triggerAction) {
  struct Awaited {
    const char* reply;
    const char* opens = nullptr;
  };
  static const std::map<std::string, Awaited> replies = {
      {"召唤一次完毕", {"RecruitResponse", "StaffRecruitShowInteface"}},
      {"领取奖励完毕", {"CheckMissionResponse", "UIRewardInteface"}},
      {"送礼物完毕", {"SendGiftResponse", "UIRewardInteface"}},
      {"购物车购买完毕", {"UpdateFurnituresResponse", "UIToast"}},
      {"食材窗口打开完毕", {"X10601Response"}},
      {"服务器给东西", {"X11401Response"}},
      {"订单窗口打开完毕", {"X10501Response"}}};
  Logger::Log("lockResponse");
  responselaileflag = false;
  const auto awaited = replies.find(triggerAction);
  if (awaited == replies.end()) return;
  waitingresponse = findClass(awaited->second.reply);
  if (awaited->second.opens) topdialog = findClass(awaited->second.opens);
}

void ScriptManager::responsecome(const Ref<Response>& reply) {
  if (waitingresponse && waitingresponse == &classOf(*reply)) responselaileflag = true;
}

// ---- conditions that a lesson can check

static bool hasFirstRun(bool finished) {
  for (const Ref<ExploreSequence>& run : UserBean::own()->gameData->exploreSequenceList)
    if (run->placeId == 0 && UserBean::isExploreFinished(run) == finished) return true;
  return false;
}

static bool hasIdleGirl() {
  const auto picker = make<StaffPickList>();
  for (const int work :
       {UserStaff::TYPE_REST, UserStaff::TYPE_STAFFROOM, UserStaff::TYPE_COOK, UserStaff::TYPE_PROMOTER,
        UserStaff::TYPE_WAITER, UserStaff::TYPE_TRAINING, UserStaff::TYPE_FACILITY_TRAINING, UserStaff::TYPE_BORROWED})
    picker->addType(work);
  return anyWith(picker->getStaffList(), [](auto& girl) {
    return girl.getWorkType() == UserStaff::TYPE_REST || girl.getWorkType() == UserStaff::TYPE_STAFFROOM;
  });
}

static bool staffScreenShowsOwnGirl() {
  constexpr int cellsInView = 8;
  const List<Ref<StaffBean>> girls = StaffScreen::listedGirls();
  for (int i = 0; i < std::min(girls.size(), cellsInView); ++i) {
    if (!girls[i] || girls[i]->getWorkTypeOnShow() == UserStaff::TYPE_BORROWED) continue;
    if (girls[i]->getWorkType() <= UserStaff::TYPE_PROMOTER) return true;
  }
  return false;
}

bool ScriptManager::isTrue(const std::string& text) {
  static const std::map<std::string, bool (*)()> conditions = {
      {"没有正在进行中的订单",
       [] {
         return !anyWith(UserBean::own()->gameData->takeoutBlock->orders,
                         [](auto& order) { return !order.isOrdertaking(); });
       }},
      {"玩家布置了橱柜", [] { return MapLayer::own()->getHuoJiaHavePath() != nullptr; }},
      {"蛋糕类菜品不为空", [] { return !UserBean::own()->kitchen.getShelfDishKind(MenuDef::cakes).empty(); }},
      {"该区域正在宣传", [] { return hasFirstRun(false); }},
      {"该区域宣传完成", [] { return hasFirstRun(true); }},
      {"有打工的店员", hasIdleGirl},
      {"有合适的店员", staffScreenShowsOwnGirl}};
  const auto condition = conditions.find(CTUTools::tojianti(text));
  return condition != conditions.end() && condition->second();
}

}  // namespace game
