// Handles taps in another player's restaurant. After the first help, the rest of the help there is given automatically.
#include "api/friends.h"
#include "api/kitchen.h"
#include "api/shop.h"
#include "api/staff_cards.h"
#include "api/trees.h"
#include "common/tool.h"
#include "community/visits/visit_requests.h"
#include "defs/calendar.h"
#include "defs/numbers/item_types.h"
#include "defs/rows/global.h"
#include "defs/rows/shops.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "engine/scene/scene.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/people/friends.h"
#include "model/beans/tasks/jobs.h"
#include "model/rules/visit_rules.h"
#include "player/timed_jobs.h"
#include "requests/at_logout.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/scene/actor_lists.h"
#include "restaurant/scene/bursts.h"
#include "restaurant/scene/touch_point.h"
#include "staff/cards/staff_list_given.h"
#include "text/lan.h"
#include "text/names/general.h"
#include "ui/core/scene_switches.h"
#include "ui/core/ui_feedback.h"

namespace game {

namespace {

bool popped() {
  SoundEventer::play("pop_break");
  return true;
}

// ---- helping

bool asksForHelp(const Role& actor) {
  return Bubble::isShown(actor.shejiaopaopaintnode) && actor.shejiaopaopaintnode->actionid == Bubble::opening;
}

bool showsSign(const Role& actor, BubbleIcon::Icon sign) {
  return Bubble::isShown(actor.shejiaopaopaintnode) && actor.shejiaopaopaintnodeqian->frameid == sign;
}

bool helpGirl(MapLayer& map, People& girl) {
  constexpr int luckyFrom = 96;  // of 100; from this number on the help is lucky
  if (!girl.ppbean || !asksForHelp(girl)) return false;
  girl.setshejiaopao(/*shown=*/false, Bubble::tinted, BubbleIcon::girlWantsHelp, nullptr, /*iconvisible=*/true);
  Bursts::popAndSign(&girl, BubbleIcon::girlHelped);
  const int hearts = Tool::getRandom(100) < luckyFrom ? 1 : VisitRules::kLuckyHelp;
  for (int turn = 0; turn < hearts; ++turn)
    map.addXG(FightXiaoGuo::visitReward, FightXiaoGuo::friendship, 0, &girl, nullptr, turn, 0);
  map.visit.addshejiaoaction(&girl, nullptr, hearts);
  map.visit.autoshouqu = true;
  return popped();
}

bool helpStove(MapLayer& map, JiaJu& stove) {
  if (stove.bigkind != JiaJu::JJK_CHUFANG || !asksForHelp(stove) || showsSign(stove, BubbleIcon::wantsHeat))
    return false;
  stove.setshejiaopao(/*shown=*/false, Bubble::tinted, BubbleIcon::girlWantsHelp, nullptr, /*iconvisible=*/true);
  Bursts::popAndSign(&stove, BubbleIcon::stoveHelped);
  map.addXG(FightXiaoGuo::visitReward, FightXiaoGuo::coins, 0, &stove, nullptr, 0, 0);
  map.visit.addshejiaoaction(nullptr, &stove, 1);
  map.visit.autoshouqu = true;
  return popped();
}

bool help(MapLayer& map, Role& actor) {
  if (auto* piece = dynamic_cast<JiaJu*>(&actor)) return helpStove(map, *piece);
  auto* person = dynamic_cast<People*>(&actor);
  return person && helpGirl(map, *person);
}

void noteHelp(const UserBean& host, int type, int64_t uid, bool isLucky) {
  UserBean& player = *UserBean::own();
  const auto action = make<HandleAction>(type, player.getUserId(), host.getUserId(), uid);
  action->crit = isLucky;
  player.help.addAction(action);
}

void noteHelpWithHeat(UserBean& host, int helperId, int64_t batchUid) {
  const auto help = make<PomAdjustHelp>();
  help->createTime = ServerTime::now();
  help->user_id = host.getUserId();
  help->helper_id = helperId;
  help->seq_uid = batchUid;
  host.help.adjustHelpList.add(help);
}

// ---- taps. Each function tries one kind of target, and returns whether it has used up the tap.

class VisitorsTap : public TouchPoint {
 public:
  using TouchPoint::TouchPoint;

  bool onFishBox() const;
  bool upstairs() const;
  bool inRoom() const;
  bool outdoors() const;
  bool behindHouse() const;

 private:
  bool onHelpBubble(Role& actor) const { return hits(actor.shejiaopaopaintnode) && help(map, actor); }
  bool onHeatBubble(JiaJu& stove) const;
  bool onTree(JiaJu& tree) const;
  bool onCapsuleMachine(JiaJu& machine) const;
  bool onCounter(JiaJu& counter) const;

  // Whether the tap hits a bubble that offers something. A bubble that only shows a countdown doesn't count.
  bool hitsOffer(const JiaJu& piece) const {
    return Bubble::isShown(piece.shejiaopaopaintnodeqian) && hits(piece.shejiaopaopaintnode);
  }
  int hostId() const { return map.visitbean->getUserId(); }
};

const AtLogout forgetFishing([] { MapLayer::openstageflag = false; });  // the player may be logged out on the way home

void offerToFetchFish() {
  if (!GlobalDef::getfightisopen())
    return UIHelp::showToast(
        filled("小鱼干不足，餐厅{0}级开放的遗迹里能得到", GlobalDef::getValue("FIGHT_UNLOCK_LV_VALUE")));
  UIHelp::showTip("小鱼干不足，是否前往遗迹获取？", "确定", "取消", ifConfirmed([] {
                    MapLayer::openstageflag = true;
                    NetSender::comeBack();
                  }));
}

bool VisitorsTap::onFishBox() const {
  constexpr int driedFish = 125;
  if (!Bubble::isShown(map.scenery.fishbox) || !hitsOffer(*map.scenery.fishbox)) return false;
  if (UserBean::own()->getItemSum(Statics::TYPE_CONSUMABLE, driedFish) < 1)
    offerToFetchFish();
  else
    map.visit.fishboxfish();
  return popped();
}

bool VisitorsTap::upstairs() const {
  return offer<JiaJu>(map.order.upinsidepaintlist1, [&](JiaJu& piece) { return onTree(piece); });
}

bool VisitorsTap::inRoom() const {
  return offer(map.order.insidepaintlist1, [&](Role& actor) {
    auto* piece = dynamic_cast<JiaJu*>(&actor);
    return onHelpBubble(actor) || (piece && (onHeatBubble(*piece) || onTree(*piece)));
  });
}

bool VisitorsTap::outdoors() const {
  return offer(map.order.outsidepaintlist1, [&](Role& actor) {
    auto* piece = dynamic_cast<JiaJu*>(&actor);
    return piece ? onCapsuleMachine(*piece) : onHelpBubble(actor);
  });
}

bool VisitorsTap::behindHouse() const {
  return offer<JiaJu>(map.order.backwallbackpaintlist1, [&](JiaJu& piece) { return onCounter(piece); });
}

bool VisitorsTap::onHeatBubble(JiaJu& stove) const {
  constexpr int somebodyElse = 0;
  if (!showsSign(stove, BubbleIcon::wantsHeat) || !hits(stove.shejiaopaopaintnode)) return false;
  const Ref<CookingSequence> batch = stove.task.as<CookingTask>()->sequence;
  const callbackInt showHelp = Bursts::afterHelpWithHeat(&stove);
  NetSender::sendHelpAdjustDish(&stove, hostId(), batch, [=, host = map.visitbean](int code) {
    const bool hasHelped = code == Callback::SUCCESS;  // false if others have helped already, or the dish is done
    noteHelpWithHeat(*host, hasHelped ? UserBean::own()->getUserId() : somebodyElse, batch->uid);
    showHelp(code);
  });
  return true;
}

bool VisitorsTap::onTree(JiaJu& tree) const {
  const bool bearsFruit = tree.bigkind == JiaJu::JJK_TREE || tree.bigkind == JiaJu::JJK_WISHTREE;
  const bool isTapped = bearsFruit && tree.upflag == map.twocengflag && hits(tree);
  if (isTapped && !UserBean::own()->friends.isMyFolloww2(map.visitbean)) {
    UIHelp::showToast("点左上角的“关注”，就能在这里采摘和帮忙啦");
    return true;
  }
  if (tree.bigkind == JiaJu::JJK_TREE && hitsOffer(tree)) {
    NetSender::sendGetFriendMonthCardReward(tree.jjbean, Bursts::afterHarvest(&tree));
    return popped();
  }
  if (tree.bigkind != JiaJu::JJK_WISHTREE) return false;
  if (hitsOffer(tree)) {
    NetSender::sendWishTreeFriendWish(hostId(), Bursts::afterWish(&tree));
    return popped();
  }
  if (tree.upflag != map.twocengflag || !hits(tree)) return false;
  UIHelp::showWishTreeInterfaceFriend();
  return true;
}

bool VisitorsTap::onCapsuleMachine(JiaJu& machine) const {
  if (machine.bigkind != JiaJu::JJK_NIUDAN || !hitsOffer(machine)) return false;
  int theme = 0;
  for (const auto& row : ThemePoolTypeDef::datas)
    if (row->ShopId == hostId()) theme = row->Id;
  UIHelp::showFurnitureRobot(theme);
  return true;
}

void pickGirlFor(Ptr<JiaJu> counter) {
  const auto picked = [counter](const Ref<Record>& girl) {
    if (counter) counter->maplayer->visit.dagong(counter, girl.as<StaffBean>());
  };
  UIHelp::showStaffListGiven(MapVisit::getStaffListNoDaGong(), 0, GIVEN_SOLO, SHOW_TYPE_JOB, picked);
}

void offerToWithdraw(Ptr<JiaJu> counter) {
  UIHelp::showTip("是否取消打工申请？", "是", "否",
                  ifConfirmed(counter.get(), [counter] { counter->maplayer->visit.quxiaodagong(counter); }));
}

bool VisitorsTap::onCounter(JiaJu& counter) const {
  using enum CounterWork::State;
  if (counter.bigkind != JiaJu::JJK_WAIMAI || !hits(counter.work.dagongpaopaintnode)) return false;
  if (counter.work.dagongsta == offered) {
    pickGirlFor(&counter);
    return popped();
  }
  if (counter.work.dagongsta != appliedFor && counter.work.dagongsta != atWork) return false;
  const int sender = counter.work.dagongbean.first()->from_user_id;
  if (sender != UserBean::own()->getUserId()) {
    UIHelp::showPlayerInfo(sender);
    return true;
  }
  if (counter.work.dagongsta != appliedFor) return false;
  offerToWithdraw(&counter);
  return popped();
}

}  // namespace

bool MapFingers::onPressInOther(Vec3 position1) {
  const VisitorsTap tap(map, position1);
  return tap.onDrop() || tap.onFishBox() || (map.twocengflag ? tap.upstairs() : tap.inRoom()) || tap.outdoors() ||
         tap.behindHouse();
}

// ---- helping with the heat of a stove

// Whether the player may help: once for each batch, and once a day in each restaurant.
bool MapVisit::canhelp(const List<Ref<PomAdjustHelp>>& adjustHelpList, int ownId, int, int64_t squid) {
  const int64_t midnight = startOfDay(dayOf(ServerTime::now()));
  return !firstRow(adjustHelpList, [&](const PomAdjustHelp& help) {
    return help.seq_uid == squid || (help.helper_id == ownId && help.createTime >= midnight);
  });
}

// Returns a stove whose heat the player may set; null if there is none, or if today's help is used up.
static JiaJu* stoveForHeat(const MapLayer& map) {
  const UserBean &visitor = *UserBean::own(), &host = *map.visitbean;
  const int helpsToday = visitor.gameData->adjustHelpTimes->getTimes();
  if (helpsToday >= GlobalDef::getValue("HEAT_HELPS_VALUE")) return nullptr;
  if (!visitor.friends.isMyFolloww2(map.visitbean)) return nullptr;
  return firstActor(map.jjlist, [&](const JiaJu& piece) {
    const Ref<CookingTask> job = piece.task.as<CookingTask>();
    return job && !job->isFinished() &&
           MapVisit::canhelp(host.help.adjustHelpList, visitor.getUserId(), host.getUserId(), job->sequence->uid);
  });
}

// Shows the bubble that asks for heat above one stove, unless that stove asks for other help.
void MapVisit::askForHeat() {
  JiaJu* stove = stoveForHeat(map);
  for (const Ptr<JiaJu>& piece : map.jjlist)
    if (piece != stove && showsSign(*piece, BubbleIcon::wantsHeat))
      piece->setshejiaopao(/*shown=*/false, Bubble::opening, BubbleIcon::wantsHeat, nullptr, /*iconvisible=*/false);
  if (stove && !asksForHelp(*stove) && !Bubble::isShown(stove->paobaopaintnode))
    stove->setshejiaopao(/*shown=*/true, Bubble::opening, BubbleIcon::wantsHeat, nullptr, /*iconvisible=*/false);
}

// ---- helping automatically

bool MapVisit::onPressInOtherAuto() {
  const TouchPoint anywhere(map, {});
  const auto helps = [this](Role& actor) { return help(map, actor); };
  return (!map.twocengflag && anywhere.offer(map.order.insidepaintlist1, helps)) ||
         anywhere.offer<People>(map.order.outsidepaintlist1, helps);
}

// Stops as soon as the player has left. The restaurant is shown until the doors have closed, but help given then would
// never be reported to the server.
void MapVisit::autoshouinother() {
  constexpr int framesApart = 3;
  if (!autoshouqu || map.visitbean != Visits::host() || ++autodiandelay < framesApart) return;
  autodiandelay = 0;
  if (onPressInOtherAuto()) return;
  autoshouqu = false;
  Visits::sendWaitingHelp();
}

void Visits::atHome(const std::function<void()>& action) {
  if (MapLayer::own() && !isVisiting()) return action();
  const bool isInVillage = sceneName() == UIUntils::kVillageScene;
  const std::string question =
      isInVillage ? "这要在自己的餐厅里做，现在离开家族的村子回去吗？" : textOf(DialogText::goHomeToLook);
  const auto goHome = [isInVillage] {
    if (isInVillage)
      UIUntils::enterFamilyLoading(true);
    else
      NetSender::comeBack();
  };
  UIHelp::showTip_NoTitle(question, "是", "否", ifConfirmed(goHome));
}

void Visits::sendWaitingHelp() {
  const MapLayer* map = MapLayer::shown();
  if (!map || !isVisiting() || UserBean::own()->help.tempActions.empty()) return;
  NetSender::sendUploadHandle(map->visitbean->getUserId(), UserBean::own()->help.tempActions,
                              NetSender::friendKitchenSum, NetSender::friendStaffSum);
}

static void stopAskingForGirls(const List<Ptr<People>>& people) {
  for (const Ptr<People>& girl : people)
    if (UserStaff::isInShopWork(girl->bigkind) && !UserBean::own()->help.checkStaffActionStatus(girl->ppbean->getUid()))
      girl->setshejiaopao(/*shown=*/false, Bubble::opening, BubbleIcon::girlWantsHelp, nullptr, /*iconvisible=*/false);
}

static void stopAskingForStoves(const List<Ptr<JiaJu>>& furniture) {
  for (const Ptr<JiaJu>& stove : furniture) {
    if (stove->bigkind != JiaJu::JJK_CHUFANG) continue;
    const bool isAboutHeat = showsSign(*stove, BubbleIcon::wantsHeat) || showsSign(*stove, BubbleIcon::heatSet);
    if (!isAboutHeat && !UserBean::own()->help.checkKitchenActionStatus(stove->jjbean->uid))
      stove->setshejiaopao(/*shown=*/false, Bubble::opening, BubbleIcon::stoveWantsHelp, nullptr,
                           /*iconvisible=*/false);
  }
}

void Visits::noteUnfollow() {
  const Ref<UserBean> owner = host();
  const MapLayer* map = MapLayer::shown();
  if (!owner || !map) return;
  owner->friends.checkIsMyFollow(UserBean::own()->friends.follow);
  if (UserBean::own()->friends.isMyFolloww2(owner)) return;
  stopAskingForGirls(map->pplist);
  stopAskingForStoves(map->jjlist);
}

void MapVisit::addshejiaoaction(Ptr<People> staff, Ptr<JiaJu> stove, int count) {
  const GameData& own = *UserBean::own()->gameData;
  if (staff) {
    noteHelp(*map.visitbean, HandleAction::HANDLE_STAFF, staff->ppbean->getUid(), count == VisitRules::kLuckyHelp);
    map.visitbean->hosting.helpStaff();
    if (!map.visitbean->hosting.couldHandleStaff()) stopAskingForGirls(map.pplist);
    own.handleStaffDailyTimes->addOneTime();
  } else if (stove) {
    noteHelp(*map.visitbean, HandleAction::HANDLE_KITCHEN, stove->jjbean->uid, false);
    map.visitbean->hosting.handleKitchen();
    if (!map.visitbean->hosting.couldHandleKitchen()) stopAskingForStoves(map.jjlist);
    own.handleKitchenDailyTimes->addOneTime();
  }
}

}  // namespace game
