// Tasks, help pages and scripts send the player to a feature by a number. Only here are the numbers known.
#include <map>

#include "activity/ranks/rank_window.h"
#include "api/activity.h"
#include "api/chat.h"
#include "api/dispatch.h"
#include "api/fight.h"
#include "api/friends.h"
#include "api/help.h"
#include "api/kitchen.h"
#include "api/mail.h"
#include "api/main_screen.h"
#include "api/market.h"
#include "api/outcomes.h"
#include "api/recruitment.h"
#include "api/research.h"
#include "api/restaurant.h"
#include "api/settings.h"
#include "api/shelves.h"
#include "api/shop.h"
#include "api/staff.h"
#include "api/staff_room.h"
#include "api/story.h"
#include "api/tasks.h"
#include "api/training.h"
#include "api/visits.h"
#include "api/warehouse.h"
#include "common/logger.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "device/jni_handler.h"
#include "model/beans/deeds/activity.h"
#include "model/player/bean_instance.h"
#include "model/player/blocks.h"
#include "model/player/user_bean.h"
#include "restaurant/scene/map_layer.h"
#include "script/help/help_dialog.h"
#include "shop/furniture/shop_screen.h"
#include "staff/recruitment/recruit_screen.h"
#include "tasks/window/task_window.h"
#include "text/lan.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"

namespace game {

namespace jumps {

using Jump = std::function<void()>;
constexpr int kRating = 1000;

void offerToGoHome() {
  UIHelp::showTip_NoTitle("正在访问朋友家，无法快速查看，是否立刻返回自己的餐厅？", "是", "否", [](int button) {
    if (button == Tip::TIP_CONFIRM) NetSender::comeBack();
  });
}

// For what works on the room that is shown: activities and help pages open on a visit too.
Jump atHome(Jump jump) {
  return [=] { BeanInstance::getInstance()->isVisiting ? offerToGoHome() : jump(); };
}

// ---- a screen, turned to one of its pages

Jump cooking(int foodType) {
  return atHome([=] {
    UIHelp::showMenu(MapLayer::getInstance()->getChuFangMaxEnergy());
    Kitchen::showFoodType(foodType);
  });
}

Jump research(int foodType) {
  return atHome([=] {
    UIHelp::showMenuStudy(MapLayer::getInstance()->getChuFangMaxEnergy());
    Research::showFoodType(foodType);
  });
}

Jump recruiting(void (StaffRecruitInteface::*turn)()) {
  return [=] { (UIHelp::showStaffRecruit()->*turn)(); };
}

Jump girls(int tab) { return std::bind_front(StaffScreen::showTab, tab); }
Jump warehouse(int tab, int list) { return std::bind_front(Warehouse::showList, tab, list); }

Jump shop(int tab, int list) {
  return [=] { UIHelp::showShop()->setTypeItemID(byte(tab), list); };
}

// Only a girl's own tasks say whose; else he chooses.
Jump herRoom(int page) {
  return [=] {
    const Ref<StaffBean> girl = MonitorJumper::staffBean;
    StaffRoom::startwu(UIHelp::getUIRoot(), girl ? page : StaffRoom::CHOOSE_GIRL, girl);
  };
}

Jump friends(int tab) {
  return [=] {
    UIHelp::showFriend();
    Friends::setShowItemType(tab);
  };
}

Jump ranking(int tab) {
  return [=] {
    RankInteface* window = UIHelp::showRanking();
    start(window, window->setShowTabIndex(tab));
  };
}

Jump mailbox(int tab) {
  return [=] { Mails::showOnTab(tab); };
}

void trainFirstGirl() {
  if (const auto all = UserBean::own()->getStaffList(); !all.empty()) UIHelp::showStaffTrain(all.first());
}

// The common ones have only their level.
Jump training(int tab, const char* withoutOne = nullptr) {
  return [=] {
    const auto rare = UserBean::own()->getStaffListExtraRare(StaffRareDef::STAFF_RARE_N);
    if (rare.empty()) return withoutOne ? UIHelp::showToast(withoutOne) : void();
    UIHelp::showStaffTrain(rare.first());
    Training::showTabView(tab);
  };
}

Jump fightTraining(int type) {
  return [=] {
    if (const auto all = UserBean::own()->getStaffList(); !all.empty()) UIHelp::showFightStaffTrain(all.first(), type);
  };
}

// ---- the others

void goUpstairs() {
  MapLayer::getInstance()->settwoceng(true, true);
  HelpInteface::closeHelp();
}

void rearrange() {
  MainScreen::doShowFixup();
  MapLayer::getInstance()->setconfig(true, MapLayer::CONFIG_JIAJU);
  HelpInteface::closeHelp();
}

void visitTheMakers() {
  if (const auto makers = UserBean::own()->developer) NetSender::sendVisit(makers->getUserId(), 0, 0, {}, false);
}

void showDailyTasks() {
  UIHelp::showTask([](TaskInteface* window) { start(window, window->updataTaskItem(PellixStatic::TYPE_DAILY, 0)); });
}

void showstage() {
  const Ref<UserBean> own = UserBean::own();
  const MapLayer* map = MapLayer::getInstance();
  const bool lessonIsDue = !own->isScriptFinished("edu_fight") && map && map->gameData == own->gameData &&
                           GlobalDef::getfightisopen() && own->gameData->fightBlock->fightOpen;
  lessonIsDue ? Story::loadluajq("edu_fight.lua") : void(UIHelp::showStage());
}

void rate(const Ref<Record>& ob) {
  const auto* activity = dynamic_cast<const PomActive*>(ob.get());
  if (activity) NetSender::send_Activity_rateFeedback(activity->uid);
  const Ref<JniHandler> host = JniHandler::getInstance();
  const auto store = ChannelsDef::getChannelsDefBean(host->getUserSource());
  store ? host->updateToStore(store->package, store->storePakcage, store->toStoreUrl) : host->rateToStore();
}

struct Entry {
  std::vector<int> ids;
  Jump jump;
};

const std::vector<Entry>& table() {
  using namespace UIHelp;
  static const std::vector<Entry> entries = {
      {{20, 22}, recruiting(&StaffRecruitInteface::ImleftArrow)},
      {{21}, showStaffRecruit},
      {{23}, recruiting(&StaffRecruitInteface::move_Activity0)},
      {{24}, recruiting(&StaffRecruitInteface::move_Activity1)},
      {{30, 31}, cooking(1)},
      {{32}, cooking(2)},
      {{33}, cooking(3)},
      {{34}, cooking(4)},
      {{42}, cooking(5)},
      {{35, 36}, research(1)},
      {{37}, research(2)},
      {{38}, research(3)},
      {{39}, research(4)},
      {{43}, research(5)},
      {{40}, HelpInteface::closeHelp},
      {{46}, [] { showCustomInterface(-1); }},
      {{50}, showStaff},
      {{51}, girls(1)},
      {{52}, girls(2)},
      {{53}, girls(3)},
      {{60}, showStore},
      {{61, 63}, warehouse(5, 0)},
      {{62}, warehouse(5, 4)},
      {{64}, warehouse(5, 1)},
      {{65}, warehouse(5, 2)},
      {{66}, warehouse(2, 7)},
      {{90}, showShop},
      {{91}, shop(5, 0)},
      {{92}, shop(1, 2)},
      {{93}, shop(1, 3)},
      {{94}, shop(1, 0)},
      {{95}, shop(1, 1)},
      {{96}, shop(3, 0)},
      {{97}, shop(3, 2)},
      {{98}, shop(3, 3)},
      {{99}, shop(3, 1)},
      {{100}, shop(6, 0)},
      {{101}, shop(2, 0)},
      {{102}, shop(0, 0)},
      {{103}, shop(3, 4)},
      {{120}, goUpstairs},
      {{131, 132}, herRoom(4)},
      {{133, 137}, herRoom(6)},
      {{134, 135, 138, 139}, herRoom(2)},
      {{136}, herRoom(1)},
      {{150}, [] { showLevelWord(UserBean::own()->getMessageList(), true); }},
      {{160}, showPublicity},
      {{170, 173}, friends(0)},
      {{174}, friends(1)},
      {{175}, friends(3)},
      {{171}, friends(4)},
      {{176}, friends(5)},
      {{172}, friends(6)},
      {{178}, friends(7)},
      {{177}, friends(8)},
      {{180, 181}, showRanking},
      {{182}, ranking(1)},
      {{183}, ranking(2)},
      {{184}, ranking(3)},
      {{190}, showSettting},
      {{191}, showSetting_SystemDialog},
      {{192}, showSetting_AccountDialog},
      {{193}, showSetting_BindPhone},
      {{200}, atHome(rearrange)},
      {{210, 211}, trainFirstGirl},
      {{212}, training(1, "快去抽一个品质高的店员吧~")},
      {{213}, training(2)},
      {{214}, training(3)},
      {{215}, training(4)},
      {{216}, training(5)},
      {{220}, showChatDialog},
      {{230}, showTakeOut},
      {{240}, showMaterialShop},
      {{250}, showMarketPanel},
      {{251}, [] { showMyMarketInteface({}); }},
      {{252}, showMyWantIntefaceNoNet},
      {{260}, visitTheMakers},
      {{270}, showGoodShelf},
      {{280}, showAchieve},
      {{290}, [] { showTask({}); }},
      {{291}, showDailyTasks},
      {{300}, showMail},
      {{301}, mailbox(1)},
      {{302}, mailbox(2)},
      {{310}, showLimitShop},
      {{320}, showMagicDialog},
      {{330}, showstage},
      {{400}, showStaffFight},
      {{411}, fightTraining(0)},
      {{412}, fightTraining(1)},
      {{413}, fightTraining(2)},
  };
  return entries;
}

}  // namespace jumps

void MonitorJumper::jumpByMonitor(int id, bool fromMissionOrActivity, const Ref<StaffBean>& girl) {
  Logger::Log("跳转id====" + std::to_string(id));
  staffBean = girl;
  if (auto* tasks = TaskInteface::getInstance()) UIHelp::removeNotification(tasks);
  if (fromMissionOrActivity && BeanInstance::getInstance()->isVisiting) return jumps::offerToGoHome();
  jump_ToID(id);
  Logger::Log("执行跳转over");
}

void MonitorJumper::jump_ToID(int id, const Ref<Record>& ob) { jump_ToID(id, nullptr, ob); }

void MonitorJumper::jump_ToID(int id, const Ref<StaffBean>&, const Ref<Record>& ob) {
  if (id == jumps::kRating) jumps::rate(ob);
  for (const jumps::Entry& entry : jumps::table())
    if (std::ranges::count(entry.ids, id)) entry.jump();
  staffBean = nullptr;
}

}  // namespace game
