// Tasks, help pages and scripts lead the player to a feature by a number. Only this file knows what the numbers mean.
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
#include "community/friends/lists/friend_screen.h"
#include "community/mail/mailbox.h"
#include "defs/rows/global.h"
#include "defs/rows/kitchen.h"
#include "defs/rows/staff.h"
#include "device/jni_handler.h"
#include "fight/training/fight_training.h"
#include "model/beans/tasks/activity.h"
#include "model/player/blocks/fight.h"
#include "player/bean_instance.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"
#include "restaurant/scene/map_layer.h"
#include "script/help/help_dialog.h"
#include "script/script_names.h"
#include "shop/furniture/shop_screen.h"
#include "staff/recruitment/recruit_screen.h"
#include "staff/room/wu_layer.h"
#include "staff/training/train_instance.h"
#include "tasks/window/task_window.h"
#include "ui/core/ui_feedback.h"
#include "ui/core/ui_help.h"
#include "warehouse/store_screen.h"

namespace game {

namespace jumps {

using Jump = std::function<void()>;
constexpr int kRating = 1000;

// For jumps that need the player's own restaurant: activities and help pages can be opened during a visit, too.
Jump atHome(Jump jump) { return std::bind_front(Visits::atHome, jump); }

// ---- a screen, turned to one of its pages

Jump cooking(int foodType) { return std::bind_front(Kitchen::open, foodType); }
Jump research(int foodType) { return std::bind_front(Research::open, foodType); }

Jump recruiting(void (StaffRecruitInteface::*turn)()) {
  return [=] { (UIHelp::showStaffRecruit()->*turn)(); };
}

Jump girls(int tab) { return std::bind_front(StaffScreen::showTab, tab); }
Jump warehouse(int tab, int list) {
  return [=] { MonitorJumper::jump_Store(tab, list); };
}

Jump shop(int tab, int list) {
  return [=] { MonitorJumper::jump_Shop(tab, list); };
}

// Only the tasks of a girl say whose room it is. Otherwise the player chooses.
Jump roomPage(int page) {
  return [=] { StaffRoom::startwu(UIHelp::getUIRoot(), page, MonitorJumper::staffBean); };
}

Jump friends(int tab) {
  return [=] { MonitorJumper::jump_Friend(tab); };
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

// Returns the girl in the open training screen, so that its help page leads back to her; else the first girl.
Ref<StaffBean> inTraining(const StaffList& girls) {
  const TrainInstance* screen = TrainInstance::getInstance();
  return screen && girls.contains(screen->staffBean) ? screen->staffBean : girls.first();
}

// Common girls can only be trained in their level, so the other pages need a girl who is rarer.
Jump training(int tab, const char* withoutOne = nullptr) {
  return [=] {
    const UserBean& own = *UserBean::own();
    const StaffList girls = tab == TrainInstance::Train_TYPE_LevelUp
                                ? own.girls.getStaffList()
                                : own.girls.getStaffListExtraRare(StaffRareDef::STAFF_RARE_N);
    if (girls.empty()) {
      if (withoutOne) UIHelp::showToast(withoutOne);
      return;
    }
    UIHelp::showStaffTrain(inTraining(girls));
    Training::showTabView(tab);
  };
}

Jump fightTraining(int type) {
  return [=] {
    if (const auto all = UserBean::own()->girls.getStaffList(); !all.empty())
      UIHelp::showFightStaffTrain(all.first(), type);
  };
}

// ---- other jumps

void uncoverMap() {
  UIHelp::removeAllNotification(false);
  StaffRoom::clear();
}

void showStorey(bool upstairs) {
  uncoverMap();
  MapLayer::own()->settwoceng(upstairs, true);
}

// For tasks that are done in the restaurant itself. There is no screen to open, so the player is told what to do.
Jump inRoom(const char* what) {
  return atHome([=] {
    showStorey(false);
    UIHelp::showToast(what);
  });
}

void rearrange() {
  uncoverMap();
  MainScreen::setModeIndex(MapArranging::CONFIG_JIAJU);
}

void visitTheMakers() {
  if (const auto makers = UserBean::own()->friends.developer)
    NetSender::sendVisit(makers->getUserId(), NetSender::VISIT_FOLLOW, 0, {}, false);
}

void showDailyTasks() {
  UIHelp::showTask([](TaskInteface* window) { start(window, window->updataTaskItem(PellixStatic::TYPE_DAILY, 0)); });
}

void rate(const Ref<Record>& subject) {
  const auto* activity = dynamic_cast<const PomActive*>(subject.get());
  if (activity) NetSender::send_Activity_rateFeedback(activity->uid);
  JniHandler::getInstance()->openStoreForRating();
}

struct Entry {
  std::vector<int> ids;
  Jump jump;
};

enum RestaurantList { stoves, cabinets, tables, chairs };
enum DecorationList { floors, wallpapers, wallDecorations, decorations, outerWalls, ofUse = 7 };
enum GirlsTab { atWork = 1, resting, onTasks };
enum RankGroup { likes = 1, social, restaurants };  // 0 is the ranking by flowers

const std::vector<Entry>& table() {
  using namespace UIHelp;
  using Friend = FriendInterface;
  using Mailbox = MailInteface;
  using Room = WuLayer;
  using Shop = ShopInteface;
  using Store = StoreInteface;
  using Train = TrainInstance;
  using FightTrain = FightStaffTrainInterface;
  static const std::vector<Entry> entries = {
      {{20, 22}, recruiting(&StaffRecruitInteface::ImleftArrow)},
      {{21}, showStaffRecruit},
      {{23}, recruiting(&StaffRecruitInteface::move_Activity0)},
      {{24}, recruiting(&StaffRecruitInteface::move_Activity1)},

      // ---- by kind of dish
      {{30, 31}, cooking(MenuDef::cakes)},
      {{32}, cooking(MenuDef::pastries)},
      {{33}, cooking(MenuDef::coldDesserts)},
      {{34}, cooking(MenuDef::drinks)},
      {{42}, cooking(MenuDef::partyDishes)},
      {{35, 36}, research(MenuDef::cakes)},
      {{37}, research(MenuDef::pastries)},
      {{38}, research(MenuDef::coldDesserts)},
      {{39}, research(MenuDef::drinks)},
      {{43}, research(MenuDef::partyDishes)},

      {{40}, HelpInteface::closeHelp},
      {{46}, [] { showCustomInterface(-1); }},
      {{47}, inRoom("点一下店里的店员，就能摸摸她的头")},
      {{48}, inRoom("客人走后，点一下留着空盘子的桌子")},
      {{49}, inRoom("左上角的派对条攒满后，点它就能开派对")},
      {{50}, showStaff},
      {{51}, girls(atWork)},
      {{52}, girls(resting)},
      {{53}, girls(onTasks)},
      {{60}, warehouse(-1, -1)},
      {{61, 63}, warehouse(Store::props, Store::cans)},
      {{62}, warehouse(Store::props, Store::others)},
      {{64}, warehouse(Store::props, Store::books)},
      {{65}, warehouse(Store::props, Store::packages)},
      {{66}, warehouse(Store::decoration, ofUse)},
      {{67}, warehouse(Store::restaurant, tables)},
      {{90}, shop(-1, -1)},
      {{91}, shop(Shop::expansions, 0)},
      {{92}, shop(Shop::restaurant, tables)},
      {{93}, shop(Shop::restaurant, chairs)},
      {{94}, shop(Shop::restaurant, stoves)},
      {{95}, shop(Shop::restaurant, cabinets)},
      {{96}, shop(Shop::decoration, floors)},
      {{97}, shop(Shop::decoration, wallDecorations)},
      {{98}, shop(Shop::decoration, decorations)},
      {{99}, shop(Shop::decoration, wallpapers)},
      {{100}, shop(Shop::props, 0)},
      {{101}, shop(Shop::lounge, 0)},
      {{102}, shop(Shop::novelties, 0)},
      {{103}, shop(Shop::decoration, outerWalls)},
      {{104}, shop(Shop::decoration, Shop::themes)},
      {{120}, atHome([] { showStorey(true); })},
      {{131, 132}, roomPage(Room::clothesShop)},
      {{133, 137}, roomPage(Room::furnitureShop)},
      {{134, 135, 138, 139}, roomPage(Room::nurture)},
      {{136}, roomPage(Room::information)},
      {{150}, [] { showLevelWord(UserBean::own()->mail.getMessageList(), true); }},
      {{160}, showPublicity},
      {{170, 173}, friends(Friend::TAB_FOLLOW)},
      {{174}, friends(Friend::TAB_FANS)},
      {{175}, friends(Friend::TAB_COMMAND)},
      {{171}, friends(Friend::TAB_NEAR)},
      {{176}, friends(Friend::TAB_ADD)},
      {{172}, friends(Friend::TAB_INVITE)},
      {{178}, friends(Friend::TAB_THEME)},
      {{177}, friends(Friend::TAB_BLOCK)},
      {{180, 181}, showRanking},
      {{182}, ranking(likes)},
      {{183}, ranking(social)},
      {{184}, ranking(restaurants)},
      {{190}, showSettting},
      {{191}, showSetting_SystemDialog},
      {{192}, showSetting_AccountDialog},
      {{193}, showSetting_BindPhone},
      {{200}, atHome(rearrange)},
      {{210, 211}, training(Train::Train_TYPE_LevelUp)},
      {{212}, training(Train::Train_TYPE_QualityUp, "快去抽一个品质高的店员吧~")},
      {{213}, training(Train::Train_TYPE_StarUp)},
      {{214}, training(Train::Train_TYPE_Awake)},
      {{215}, training(Train::Train_TYPE_Skill)},
      {{216}, training(Train::Train_TYPE_SkillReset)},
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
      {{301}, mailbox(Mailbox::USE_TYPE_SYS)},
      {{302}, mailbox(Mailbox::USE_TYPE_USER)},
      {{310}, showLimitShop},
      {{320}, showMagicDialog},
      {{330}, MonitorJumper::showstage},
      {{400}, showStaffFight},
      {{411}, fightTraining(FightTrain::Train_TYPE_LevelUp)},
      {{412}, fightTraining(FightTrain::Train_TYPE_Weapon)},
      {{413}, fightTraining(FightTrain::Train_TYPE_Skill)},
  };
  return entries;
}

}  // namespace jumps

static bool isChosen(int tab, int list) { return tab != -1 || list != -1; }

ShopInteface* MonitorJumper::jump_Shop(int tabIndex, int itemType) {
  ShopInteface* shop = UIHelp::showShop();
  if (isChosen(tabIndex, itemType)) shop->setTypeItemID(byte(std::max(tabIndex, 0)), std::max(itemType, 0));
  return shop;
}

StoreInteface* MonitorJumper::jump_Store(int tabIndex, int itemType) {
  StoreInteface* store = UIHelp::showStore();
  if (isChosen(tabIndex, itemType)) start(store, store->setTypeItemID(std::max(tabIndex, 0), std::max(itemType, 0)));
  return store;
}

FriendInterface* MonitorJumper::jump_Friend(int tabIndex) {
  UIHelp::showFriend();
  Friends::setShowItemType(tabIndex);
  return FriendInterface::instance.get();
}

void MonitorJumper::showstage() {
  const Ref<UserBean> own = UserBean::own();
  const bool lessonIsDue = !ScriptNames::isFinished("edu_fight") && MapLayer::own() && GlobalDef::getfightisopen() &&
                           own->gameData->fightBlock->fightOpen;
  if (lessonIsDue)
    RestaurantScene::leave([] { Story::loadluajq("edu_fight.lua"); });
  else
    UIHelp::showStage();
}

void MonitorJumper::jumpByMonitor(int id, bool fromMissionOrActivity, const Ref<StaffBean>& girl) {
  Logger::Log("跳转id====" + std::to_string(id));
  if (auto* tasks = TaskInteface::getInstance()) UIHelp::removeNotification(tasks);
  const auto jump = [id, girl] {
    staffBean = girl;
    jump_ToID(id);
  };
  if (fromMissionOrActivity)
    Visits::atHome(jump);
  else
    jump();
  Logger::Log("执行跳转over");
}

void MonitorJumper::jump_ToID(int id, const Ref<Record>& subject) { jump_ToID(id, nullptr, subject); }

void MonitorJumper::jump_ToID(int id, const Ref<StaffBean>&, const Ref<Record>& subject) {
  if (id == jumps::kRating) jumps::rate(subject);
  for (const jumps::Entry& entry : jumps::table())
    if (std::ranges::count(entry.ids, id)) entry.jump();
  staffBean = nullptr;
}

}  // namespace game
