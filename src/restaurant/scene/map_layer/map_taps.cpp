// What a tap does in the player's own restaurant: normally, in the tutorial, and during a party.
#include "api/dispatch.h"
#include "api/family.h"
#include "api/fight.h"
#include "api/friends.h"
#include "api/help.h"
#include "api/kitchen.h"
#include "api/main_screen.h"
#include "api/outcomes.h"
#include "api/progress.h"
#include "api/research.h"
#include "api/shelves.h"
#include "api/shop.h"
#include "api/staff.h"
#include "api/staff_cards.h"
#include "api/staff_work.h"
#include "api/story.h"
#include "api/tasks.h"
#include "api/teaching.h"
#include "api/trees.h"
#include "defs/rows/global.h"
#include "defs/rows/stories.h"
#include "defs/rules/service.h"
#include "defs/server_time.h"
#include "device/sound_eventer.h"
#include "model/beans/belongings/shops.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/tasks/jobs.h"
#include "model/player/blocks/family.h"
#include "model/player/blocks/fight.h"
#include "model/player/blocks/various.h"
#include "player/user_bean.h"
#include "player/user_info_bean.h"
#include "restaurant/actors/bubble_icons.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/actors/mao.h"
#include "restaurant/effects/fight_xiao_guo.h"
#include "restaurant/events/event_helpers.h"
#include "restaurant/scene/bursts.h"
#include "restaurant/scene/free_cells.h"
#include "restaurant/scene/posts.h"
#include "restaurant/scene/touch_point.h"
#include "text/lan.h"
#include "ui/core/request_origin.h"
#include "ui/core/ui_feedback.h"

namespace game {

namespace {

// Each method tries one kind of target, and returns true if that has used the tap.
class Tap : public TouchPoint {
 public:
  using TouchPoint::TouchPoint;

  bool onStreet() const;
  bool upstairs() const;
  bool inRoom() const;
  bool onFishBox() const;
  bool behindHouse() const;
  bool sendsSelected() const;

  bool onDishBubble(JiaJu& chair) const;
  bool onCounter(JiaJu& counter) const;
  bool onTutorialTarget(JiaJu& piece) const;

 private:
  bool onSpot(int spot) const;
  bool onStreetBubble(People& person) const;
  bool onBubbleOf(People& person) const;
  bool onGirlsBubble(People& girl) const;
  bool onDozeOrQuestion(People& girl) const;
  bool onBubbleOf(JiaJu& piece) const;
  bool onStoveBubble(JiaJu& stove) const;
  bool onChairBubble(JiaJu& chair) const;
  bool onTree(JiaJu& tree) const;
  bool onBody(JiaJu& piece) const;
  bool onStove(JiaJu& stove) const;
  bool selects(Role* girl) const;
  void choose(const Ref<StaffBean>& girl) const;

  bool hitsFromAfar(const Ptr<PaintNode>& bubble) const { return hits(bubble, Role::qipaor * map.fingers.mapscale); }
  bool hitsOnShownFloor(const JiaJu& piece) const { return piece.upflag == map.twocengflag && hits(piece); }
  void rememberStove(JiaJu& stove) const;
  void useStove(JiaJu& stove) const;
  bool openShelf(const char* sound) const;
  void giveFever(Role& from) const { map.addXG(FightXiaoGuo::reward, FightXiaoGuo::fever, 0, &from, nullptr, 1, 1); }
  void sendGirl(People& girl, int x, int y) const;
  void sendCat(Mao& cat, int x, int y) const;
};

constexpr const char *kSelect = "select", *kPop = "pop_break";
constexpr int kHelpGiven = Bubble::tinted, kStoryOffered = Bubble::opening;  // actions of a social bubble

// Plays a sound and returns true: the tap has been used.
bool playAndUseTap(const char* sound) {
  SoundEventer::play(sound);
  return true;
}

CTEvent* workAt(const JiaJu& stove) { return stove.isInUse() ? stove.nowevent.get() : nullptr; }
bool isJobRunning(const JiaJu& stove) { return workAt(stove) && workAt(stove)->isJobRunning(); }
int eventOf(const People& person) { return person.nowevent ? person.nowevent->eid : -1; }
bool isResearching(const JiaJu& stove) { return stove.nowevent->eid == CTEvent::EID_ZUOCAI2; }

void showVisitor(const Ptr<People>& guest) {
  guest->setlaifangpao(false, nullptr);
  UIHelp::showPlayerInfo(guest->visit.gukelaifangbean->getUserId());
}

void visitFamilyClub(const UserBean& player) {
  if (player.getFamilyId() >= 1)
    UIHelp::showFamilyTaskBarInteface();
  else
    UIHelp::showTip_NoTitle("加入家族后可参加家族比赛，是否申请加入一个家族？", "是", "否",
                            ifConfirmed([] { UIHelp::showFamilyCenter(""); }));
}

// ---- around the house

// Opens what belongs to a spot. Returns false for the shops, so that somebody who walks by in front of one is tapped as
// well.
bool Tap::onSpot(int spot) const {
  constexpr int jumpToPotions = 63, levelOfClub = 15;
  const UserBean& player = *UserBean::own();
  const auto isThere = [](const auto& figure) { return figure && figure->node->active(); };
  if (spot <= MapScenery::potionShop) SoundEventer::play(kSelect);
  switch (spot) {
    case MapScenery::limitShop: UIHelp::showLimitShop(); return false;
    case MapScenery::materialShop: UIHelp::showMaterialShop(); return false;
    case MapScenery::takeOutOffice: UIHelp::showTakeOut(); return false;
    case MapScenery::potionShop: MonitorJumper::jump_ToID(jumpToPotions); return false;
    case MapScenery::mage:
      if (!isThere(map.scenery.fashirenpaintnode)) return false;
      UIHelp::showMagicDialog();
      return playAndUseTap(kSelect);
    case MapScenery::familyClub:
      if (!player.gameData->familyBlock->familyOpen) return false;
      if (map.visitbean->getRestaurantLevel() < levelOfClub) {
        UIHelp::showToast(filled("家族比赛尚未开放，需要餐厅等级达到{0}级", levelOfClub));
        return false;
      }
      visitFamilyClub(player);
      return true;
    case MapScenery::mysteryVisitor:
      if (!isThere(map.scenery.shenmiren)) return false;
      UIHelp::showSecretDialog();
      return playAndUseTap(kSelect);
    default:
      if (!GlobalDef::getfightisopen() || !player.gameData->fightBlock->fightOpen) return true;
      UIHelp::showStage();
      return playAndUseTap(kSelect);
  }
}

bool Tap::onStreet() const {
  const Vec2 point = onMap();
  for (int spot = 0; spot < int(MapScenery::otherrect.size()); ++spot)
    if (MapScenery::otherrect[size_t(spot)].contains(point) && onSpot(spot)) return true;
  if (map.scenery.shenmiren && hits(map.scenery.shenmiren->paopaintnode)) {
    UIHelp::showSecretDialog();
    return playAndUseTap(kSelect);
  }
  return offer<People>(map.order.outsidepaintlist1, [&](People& person) { return onStreetBubble(person); }) ||
         offerBodies(map.order.outsidepaintlist1, [&](Role& actor) { return selects(pickedGirl(actor)); });
}

bool Tap::onStreetBubble(People& person) const {
  if (person.bigkind != People::PPK_GUKE || !hits(person.paopaintnode)) return onBubbleOf(person);
  if (eventOf(person) != CTEvent::EID_FADAN) return false;
  Story::loadwenda(&person);
  return true;
}

bool Tap::onFishBox() const {
  const JiaJu* box = map.scenery.fishbox.get();
  if (!box || !box->node->active()) return false;
  if (!hits(*box) && !(Bubble::isShown(box->shejiaopaopaintnodeqian) && hits(box->shejiaopaopaintnode))) return false;
  NetSender::sendGetFishBox([](const List<Ref<PomCatBoxLog>>& log) {
    if (!log.isNull()) UIHelp::showFishBox(log);
  });
  return true;
}

bool Tap::behindHouse() const {
  return offer(map.order.backwallbackpaintlist1, [&](Role& actor) {
    if (auto* piece = dynamic_cast<JiaJu*>(&actor)) return onCounter(*piece);
    return actor.cellkind == Role::person && selects(pickedGirl(actor));
  });
}

bool Tap::onCounter(JiaJu& counter) const {
  using enum CounterWork::State;
  if (counter.bigkind != JiaJu::JJK_WAIMAI || !hits(counter.work.dagongpaopaintnode)) return false;
  if (counter.work.dagongsta == appliedFor || counter.work.dagongsta == atWork) {
    UIHelp::showPlayerInfo(counter.work.dagongbean.first()->from_user_id);
    return true;
  }
  if (counter.work.dagongsta != done) return false;
  NetSender::send_doWork_FinishPlace(counter.jjbean->tileY, [place = Ptr(&counter)](int code) {
    if (code == Callback::SUCCESS && place) place->work.nextdagongbean();
  });
  return playAndUseTap(kPop);
}

// ---- people

// Opens the girl's row of buttons, and cancels a move that somebody else was about to make.
void Tap::choose(const Ref<StaffBean>& girl) const {
  map.yidongflag = false;
  MainScreen::doShow_Node_StaffInfo(girl);
}

bool Tap::selects(Role* girl) const {
  if (!girl) return false;
  choose(girl->ppbean);
  if (auto* cat = dynamic_cast<Mao*>(girl))
    map.setSelectMM(cat);
  else
    map.setSelectPP(dynamic_cast<People*>(girl));
  return playAndUseTap(kSelect);
}

bool Tap::onBubbleOf(People& person) const {
  if (person.ppbean) return onGirlsBubble(person);
  if (person.bigkind != People::PPK_GUKE || person.upflag || !hits(person.laifangpaopaintnode)) return false;
  showVisitor(&person);
  return true;
}

bool Tap::onGirlsBubble(People& girl) const {
  constexpr int tiredUpTo = 9;
  if (hits(girl.shejiaopaopaintnode)) {
    if (girl.shejiaopaopaintnode->actionid != kHelpGiven) return false;
    girl.setshejiaopao(/*shown=*/false, kHelpGiven, BubbleIcon::girlWantsHelp, nullptr, /*iconvisible=*/true);
    NetSender::reportHelpForGirl(girl.ppbean->getUid(), payFrom(&girl, FightXiaoGuo::friendship, 1));
    return playAndUseTap(kPop);
  }
  if (hits(girl.weituopaopaintnode)) {
    UIHelp::showStaffEntrust(girl.mts);
    return true;
  }
  if (!girl.upflag) return onDozeOrQuestion(girl);
  if (hits(girl.erloupaopaintnode)) {
    girl.seterloupao(false, -1);  // shows what she has gained
    return playAndUseTap(kPop);
  }
  if (!hits(girl.paopaintnode) || girl.ppbean->getEnergy() > tiredUpTo) return false;
  UIHelp::showPowerDialog(girl.ppbean, {});
  return playAndUseTap(kPop);
}

bool Tap::onDozeOrQuestion(People& girl) const {
  const int event = eventOf(girl);
  if (!girl.ppbean || (event != CTEvent::EID_TOULAN && event != CTEvent::EID_WENTI) || !hits(girl.paopaintnode))
    return false;
  girl.setpao(false, 0, 0);
  if (event == CTEvent::EID_WENTI) {
    Story::loadwenda(&girl);
    return true;
  }
  girl.nowevent->wakeUp();
  girl.setSta(People::STA_TOULANDA);
  giveFever(girl);
  return true;
}

// ---- the two floors. Bubbles lie over everything, so all of them are tried before the bodies

bool Tap::upstairs() const {
  const auto bubble = [&](Role& actor) {
    if (auto* piece = dynamic_cast<JiaJu*>(&actor)) return onTree(*piece);
    return actor.cellkind == Role::person && onBubbleOf(dynamic_cast<People&>(actor));
  };
  const auto body = [&](Role& actor) {
    const People* user = girlOn(actor);
    if (!user) return selects(pickedGirl(actor, true));
    map.setSelectPP(nullptr);
    map.setSelectJJ(dynamic_cast<JiaJu*>(&actor));
    choose(user->ppbean);
    return playAndUseTap(kSelect);
  };
  return offer(map.order.upinsidepaintlist1, bubble) || offerBodies(map.order.upinsidepaintlist1, body);
}

bool Tap::inRoom() const {
  const auto bubble = [&](Role& actor) {
    if (auto* piece = dynamic_cast<JiaJu*>(&actor)) return onBubbleOf(*piece);
    return actor.cellkind == Role::person && onBubbleOf(dynamic_cast<People&>(actor));
  };
  const auto body = [&](Role& actor) {
    auto* piece = dynamic_cast<JiaJu*>(&actor);
    return piece ? onBody(*piece) : selects(pickedGirl(actor));
  };
  return offer<People>(map.order.insidepaintlist1, [&](People& person) { return onDozeOrQuestion(person); }) ||
         offer(map.order.insidepaintlist1, bubble) || offerBodies(map.order.insidepaintlist1, body);
}

// ---- furniture

bool Tap::onBubbleOf(JiaJu& piece) const {
  switch (piece.bigkind) {
    case JiaJu::JJK_CHUFANG: return onStoveBubble(piece);
    case JiaJu::JJK_YIZI: return onChairBubble(piece);
    case JiaJu::JJK_HUOJIA: return hits(piece.paopaintnode) && openShelf(kPop);
    default: return onTree(piece);
  }
}

bool Tap::onBody(JiaJu& piece) const {
  if (!hitsOnShownFloor(piece)) return false;
  switch (piece.bigkind) {
    case JiaJu::JJK_CHUFANG: return onStove(piece);
    case JiaJu::JJK_HUOJIA: piece.settan(); return openShelf(kSelect);
    case JiaJu::JJK_ZHUOZI:
      if (!map.shoushibyplayer(&piece)) return false;
      giveFever(piece);
      return playAndUseTap(kSelect);
    default: return false;
  }
}

bool Tap::openShelf(const char* sound) const {
  map.nowchuguiorchufang = nullptr;
  UIHelp::showGoodShelf();
  return playAndUseTap(sound);
}

void Tap::rememberStove(JiaJu& stove) const {
  map.nowchuguiorchufang = &stove;
  map.nowchushi = stove.chufangdechushi;
}

// Returns the girl that the player probably wants as a cook: one who rests and has the most energy, or else one with
// other work. If the restaurant is full, only girls who already work there can change to a stove. Cats can't cook.
// Without this choice the screen would begin with the rarest girl, who may well be a cook already.
static Ref<StaffBean> likeliestCook() {
  using S = UserStaff;
  constexpr int notTired = 1;
  Ref<StaffBean> best;
  for (const int work : {S::TYPE_REST, S::TYPE_STAFFROOM, S::TYPE_WAITER, S::TYPE_PROMOTER}) {
    if (best) break;
    if (!UserStaff::isInShopWork(work) && Posts::isFull(Posts::restaurant)) continue;
    for (const auto& girl : UserBean::own()->girls.getStaffList(work, notTired))
      if (girl->bean->form == UserStaff::FORM_PERSON && (!best || girl->getEnergy() > best->getEnergy())) best = girl;
  }
  return best;
}

// Does what the stove's main bubble offers: adjusting the heat, collecting the dishes, choosing a cook, or opening the
// menu.
void Tap::useStove(JiaJu& stove) const {
  if (isJobRunning(stove)) return map.tiaowen(&stove);
  if (CTEvent* work = workAt(stove)) return work->takeTap();
  if (stove.isInUse()) return;
  if (stove.chufangdechushi) {
    rememberStove(stove);
    UIHelp::showMenu(&stove);
  } else {
    map.nowchufangnochushi = &stove;
    UIHelp::showStaff();
    if (const auto girl = likeliestCook()) StaffScreen::setShowStaff(girl);
  }
}

bool Tap::onStoveBubble(JiaJu& stove) const {
  if (hitsFromAfar(stove.shejiaopaopaintnode)) {
    if (stove.shejiaopaopaintnode->actionid != kHelpGiven) return false;
    stove.setshejiaopao(/*shown=*/false, kHelpGiven, BubbleIcon::girlWantsHelp, nullptr, /*iconvisible=*/true);
    NetSender::reportHelpAtStove(stove.jjbean->uid, payFrom(&stove, FightXiaoGuo::coins, kStoveHelpCoins));
    return playAndUseTap(kPop);
  }
  if (hitsFromAfar(stove.zuocaishejiaopaopaintnode)) {
    if (!isJobRunning(stove)) return false;
    if (isResearching(stove)) {
      UIHelp::showMenuUpgradingDialog(&stove);
    } else {
      rememberStove(stove);
      UIHelp::showTakeTempeDialog(&stove);
    }
    return true;
  }
  if (!hits(stove.paopaintnode)) return false;
  useStove(stove);
  return playAndUseTap(kPop);
}

bool Tap::onStove(JiaJu& stove) const {
  const CTEvent* work = workAt(stove);
  if (!work || work->isBeingCollected() || work->isWaitingForReply()) return false;
  if (work->isWaitingForTap() || (work->isJobRunning() && Bubble::isShown(stove.paopaintnode))) {
    useStove(stove);
    return true;
  }
  if (work->isJobRunning()) {
    if (isResearching(stove))
      UIHelp::showMenuUpgradingDialog(&stove);
    else if (Bubble::isShown(stove.zuocaishejiaopaopaintnode))
      UIHelp::showTakeTempeDialog(&stove);
    else
      return false;
    return true;
  }
  if (stove.getcainum() >= 1) return false;
  map.nowchuguiorchufang = &stove;
  map.setSelectJJ(&stove);
  UIHelp::showTakeTempeDialog(&stove);
  return playAndUseTap(kSelect);
}

bool Tap::onChairBubble(JiaJu& chair) const {
  if (chair.pp && hits(chair.laifangpaopaintnode)) {
    chair.setlaifangpao(false, nullptr);
    showVisitor(chair.pp);
    return true;
  }
  if (chair.pp && hits(chair.shejiaopaopaintnode)) {
    if (chair.shejiaopaopaintnode->actionid != kStoryOffered) return false;
    const People& guest = *chair.pp;
    chair.setshejiaopao(/*shown=*/false, kStoryOffered, BubbleIcon::wantsToTalk, nullptr, /*iconvisible=*/true);
    Story::loadluajq(Staff_CustomerDef::datas[guest.visit.gukeid]->Taskstage);
    Teaching::taskscriptid = guest.visit.gukeid;
    NetSender::sendTask_Customer(guest.visit.pomcustomer);
    return playAndUseTap(kPop);
  }
  if (onDishBubble(chair)) return true;
  if (!chair.combopao || !chair.combopao->activeInScene() || !isNear(*chair.combopao)) return false;
  CTEvent* meal = chair.chairdetable ? chair.chairdetable->nowevent.get() : nullptr;
  if (!meal || !meal->isWaitingForTap()) return true;
  meal->takeAnotherHelping();
  return playAndUseTap(kPop);
}

bool Tap::onDishBubble(JiaJu& chair) const {
  if (chair.bigkind != JiaJu::JJK_YIZI || !hits(chair.paopaintnode)) return false;
  chair.setcaipao(false, -1);
  giveFever(chair);
  Bursts::pop(&chair);
  return playAndUseTap(kPop);
}

// Collects the tree's crystals if they are ripe, or else the prize for the points that friends have left.
void harvestOwnTree(Ptr<JiaJu> tree) {
  const GameData& own = *UserBean::own()->gameData;
  const int64_t now = ServerTime::now();
  const Ref<PomMonthCard> card = tree->jjbean->getMonthCard();
  if (own.monthCardCD < now && card && now < card->getOvertime())
    NetSender::sendGetMonthCardReward(tree->jjbean, [tree](int) { Bursts::pop(tree); });
  else if (own.baseBlock->selfMonthCard->heapReapTimes >= GlobalDef::getValue("DIAMONDTREE_POINT_MAX_VALUE"))
    NetSender::sendMonthCardSta(
        [tree, open = unlessStale([] { UIHelp::showTreeDialog(); })](int) { Bursts::pop(tree, open); });
}

bool Tap::onTree(JiaJu& tree) const {
  if (tree.bigkind == JiaJu::JJK_WISHTREE && hitsOnShownFloor(tree)) {
    NetSender::sendGetWishTree([](int code) {
      if (code == Callback::SUCCESS) UIHelp::showWishTreeInterface();
    });
    return true;
  }
  if (tree.bigkind != JiaJu::JJK_TREE) return false;
  if (hits(tree.paopaintnode) && (!tree.upflag || Bubble::isShown(tree.paoiconpaintnode))) {
    harvestOwnTree(&tree);
    return playAndUseTap(kPop);
  }
  if (!hitsOnShownFloor(tree)) return false;
  NetSender::sendMonthCardSta([](int) { UIHelp::showTreeDialog(); });
  return true;
}

// ---- sending the selected girl or cat somewhere

void Tap::sendGirl(People& girl, int x, int y) const {
  const int there = PMap::dataArray(x, y).inorout;
  if (!girl.upflag && (there != girl.getneiwai() || (there == game::onStreet && !isPavement(x, y)))) return;
  girl.setSelect(false);
  girl.runto(x, y);
  map.addEvent(CTEvent::EID_RUNTO, &girl);
}

// Cats may go a little further into the road than girls.
void Tap::sendCat(Mao& cat, int x, int y) const {
  const int there = PMap::dataArray(x, y).inorout;
  const bool nearHouse = x <= 31 && ((x >= 27 && y > 22 && y < 42) || (x >= 8 && y >= 21 && y < 25));
  if (!cat.upflag && (there != cat.getneiwai() || (there == game::onStreet && !nearHouse))) return;
  cat.setSelect(false);
  cat.runto(x, y);
}

bool Tap::sendsSelected() const {
  if (!std::exchange(map.yidongflag, false)) return false;
  const int x = toInt(cell().x), y = toInt(cell().y);
  if (map.selectpp && map.selectpp->canyidong()) {
    if (CellGrid::has(x, y)) sendGirl(*map.selectpp, x, y);
    map.selectpp = nullptr;
  } else if (map.selectmm) {
    if (CellGrid::has(x, y)) sendCat(*map.selectmm, x, y);
    map.selectmm = nullptr;
  } else {
    return false;
  }
  MainScreen::doHideFixup();
  return true;
}

// ---- the tutorial. Taps near its targets count, too

enum TutorialTarget { stoveToBegin = 2, stoveAtWork = 3, stoveOrCabinet = 20, stoveToCollect = 30 };

bool Tap::onTutorialTarget(JiaJu& piece) const {
  constexpr float reachOfBubbles = 165, reachOfCabinets = 250;
  if (piece.bigkind == JiaJu::JJK_HUOJIA) {
    if (Teaching::teachshitubackkind != stoveOrCabinet || !isNear(*piece.node, reachOfCabinets)) return false;
    piece.settan();
    return openShelf(kSelect);
  }
  if (piece.bigkind != JiaJu::JJK_CHUFANG) return false;
  if (hits(piece.paopaintnode, reachOfBubbles)) {
    useStove(piece);
    return playAndUseTap(kPop);
  }
  if (!hits(piece.zuocaishejiaopaopaintnode, reachOfBubbles)) return false;
  rememberStove(piece);
  UIHelp::showTakeTempeDialog(&piece);
  return true;
}

}  // namespace

bool MapFingers::onPressInOwn(Vec3 position1) {
  if (!pressswitch) {  // two thumbs have lifted in the same frame
    after(&map, 0, [this, position1] { tap(position1); });
    return true;
  }
  const Tap tap(map, position1);
  pressswitch = false;
  if (tap.onDrop()) return true;
  map.setSelectPP(nullptr);
  map.setSelectJJ(nullptr);
  return tap.onStreet() || (map.twocengflag ? tap.upstairs() : tap.inRoom()) || tap.onFishBox() || tap.behindHouse() ||
         tap.sendsSelected();
}

// Unlike other taps, this also hits what the present view fades.
bool MapFingers::onPressInTeach(Vec3 position1) {
  constexpr std::array inKitchen = {stoveToBegin, stoveAtWork, stoveOrCabinet, stoveToCollect};
  const Tap tap(map, position1);
  map.setSelectPP(nullptr);
  map.setSelectJJ(nullptr);
  const bool cooks =
      !map.twocengflag && Teaching::teachflag && std::ranges::count(inKitchen, Teaching::teachshitubackkind);
  const List<Ptr<Role>> actors = cooks ? map.order.insidepaintlist1 : map.order.backwallbackpaintlist1;
  const auto offer = [&](bool emptyStoves) {
    for (int i = actors.size() - 1; i >= 0; --i) {
      auto* piece = dynamic_cast<JiaJu*>(actors[i].get());
      const bool isEmptyStove = piece && piece->bigkind == JiaJu::JJK_CHUFANG && !piece->chufangdechushi;
      if (!piece || isEmptyStove != emptyStoves) continue;
      if (cooks ? tap.onTutorialTarget(*piece) : tap.onCounter(*piece)) return true;
    }
    return false;
  };
  // Stoves with a cook come first: taps count from far away, and an empty stove may be close to the one that is meant.
  return offer(false) || offer(true);
}

void MapFingers::onPressWhenParty(Vec3 position1) {
  const Tap tap(map, position1);
  tap.offer<JiaJu>(map.order.insidepaintlist1, [&](JiaJu& piece) { return tap.onDishBubble(piece); });
}

bool MapLayer::shoushibyplayer(Ptr<JiaJu> piece) {
  for (const Ref<CTEvent>& event : eventlist.copy()) {
    if (!event->shoushibyplayer(piece)) continue;
    const bool sparesGirl = event->pp && event->pp->ppbean;  // false for the guide, who isn't one of the player's girls
    NetSender::reportAction(Monitor::tablesClearedByHand, 1, sparesGirl ? event->pp->ppbean->getId() : -1);
    return true;
  }
  return false;
}

}  // namespace game
