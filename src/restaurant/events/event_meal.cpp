// A meal at the table `jjfrom`, helping by helping. The server pays for the first; each further one is a combo.
#include "api/progress.h"
#include "api/shelves.h"
#include "defs/numbers/skills.h"
#include "defs/numbers/statics.h"
#include "defs/rows/stories.h"
#include "engine/values/texts.h"
#include "model/beans/belongings/storage_furniture.h"
#include "model/beans/lists.h"
#include "model/beans/records.h"
#include "player/served_portions.h"
#include "player/storage_dish_bean.h"
#include "restaurant/actors/bubbles.h"
#include "restaurant/events/event_helpers.h"

namespace game {

namespace {
struct Meal {
  enum { eating, eaten, comboTaken, paid = 1111, wantsToTalk = 1112 };
  static constexpr int offerTicks = 300;
};
}  // namespace

bool CTEvent::isEating() const { return isAt(EID_CHI, Meal::eating); }
bool CTEvent::hasEatenUp() const { return isAt(EID_CHI, Meal::eaten) || isAt(EID_CHI, waitsForTap); }
void CTEvent::takeAnotherHelping() { runsta = Meal::comboTaken; }

void CTEvent::eid_chi_logic() {
  if (isBeginning()) return beginMeal();
  switch (runsta) {
    case Meal::eating:
      --chiwaittime;
      ++partydelay;
      if (maplayer->partyflag) payForParty();
      if (chiwaittime < 0 || lijicomboflag) endHelping();
      return;
    case waitsForReply:
      if (timeIsUp()) runsta = Meal::eaten;
      return;
    case Meal::paid: return thankForMeal();
    case Meal::wantsToTalk:
      if (isWaitSuspended() || !timeIsUp()) return;
      jjfrom->tabledechair->setshejiaopao(/*shown=*/false, Bubble::opening, BubbleIcon::wantsToTalk, nullptr,
                                          /*iconvisible=*/false);
      runsta = Meal::eaten;
      return;
    case Meal::eaten: return offerCombo();
    case waitsForTap:
      if (isWaitSuspended()) return;
      jjfrom->tabledechair->setcombopaotime(--waittime);
      if (waittime >= 0) return;
      jjfrom->tabledechair->setcombopao(1, false);
      return endMeal();
    case Meal::comboTaken: return takeCombo();
  }
}

bool CTEvent::getcombo(int combo0, Ptr<JiaJu>) {
  if (isVisiting() || maplayer->partyflag) return false;
  if (combo0 < int(combobase.size())) return chance(float(combobase.at(size_t(combo0))));
  lijicomboflag = false;
  return false;
}

// ---- eating

static void whetAppetite(People& waitress, JiaJu& chair) {
  using namespace ChanceSkill;
  for (const int skill : {praise, praiseOfAll, greed, greedOfAll}) {
    if (!waitress.haveskillcanuse(skill)) continue;
    return skill == praise || skill == greed ? chair.setskillxg(skill, 0) : chair.maplayer->alleventuseskill(skill);
  }
}

void CTEvent::beginMeal() {
  static constexpr int feverOfAMeal = 3;
  run();
  jjfrom->nowevent = Ref<CTEvent>(this);
  jjfrom->pp->caiid = caiid;
  partydelay = 0;
  beginHelping();
  if (pp) whetAppetite(*pp, *jjfrom->tabledechair);
  flyFrom(*jjfrom, FightXiaoGuo::fever, feverOfAMeal, 1);
}

void CTEvent::beginHelping() {
  static constexpr float msOfHelping = 20'000;
  jjfrom->pp->setSta(People::STA_GUKEHAPPY);
  runsta = Meal::eating;
  waittime = 0;
  chiwaittime = (msOfHelping - 1000 * chiwaitsubtime) / Statics::INTEVAL;
}

// During a party, guests also pay while they eat: a point of experience and a coin in turns.
void CTEvent::payForParty() {
  static constexpr int round = 200;
  if (partydelay % round == round / 2) {
    ++maplayer->partyexp;
    NetSender::sendPartyAction(0, 1, payFrom(jjfrom, FightXiaoGuo::experience, 1));
  } else if (partydelay % round == 0) {
    ++maplayer->partyqian;
    NetSender::sendPartyAction(1, 0, [](int) { UserBean::own()->addCoins(1); });
  }
}

// Lets the guest say that she has had her favourite dish, or that she had hoped for it. About other dishes she says
// nothing.
static void talkOfDish(People& guest, int dishId) {
  static constexpr int ticksShown = 100;
  if (dishId != guest.likecaiid && guest.wantcaiid != guest.likecaiid) return;
  const Staff_CustomerBean& row = *Staff_CustomerDef::datas[guest.visit.gukeid];
  const auto lines = split(dishId == guest.likecaiid ? row.Tip2 : row.Tip1, "|");
  guest.setduihuapao(true, 0, 0, ticksShown, lines[size_t(Random::range(0, int(lines.size())))]);
}

static bool isAnotherPlayer(const People& guest) { return guest.visit.gukeid == -1; }

void CTEvent::endHelping() {
  static constexpr int pleasedAnyway = 25;
  JiaJu& table = *jjfrom;
  People& guest = *table.pp;
  table.shengcai();
  guest.setSta(People::STA_CAZUI);
  cuichiflag = false;
  const bool wantsMore = getcombo(combo, jjfrom);
  const bool pleased =
      wantsMore || guest.visit.haopingchiflag || table.haopingflag || guest.wantcaiid == caiid || chance(pleasedAnyway);
  comboflag = (wantsMore || lijicomboflag || combochiflag) && combo < int(combobase.size()) && !isAnotherPlayer(guest);

  if (isAnotherPlayer(guest)) {
    guest.setlaifangpao(true, guest.visit.gukelaifangbean);
    table.tabledechair->setlaifangpao(true, guest.visit.gukelaifangbean);
  } else {
    talkOfDish(guest, caiid);
    const Ref<DishBean> dish = table.storageDishBean->dishBean;
    if (dish && (combo > 0 || pleased)) flyFrom(table, FightXiaoGuo::praise, dish->getGP(), 1);
  }
  runsta = Meal::eaten;
  if (combo == 0) reportMeal();
}

// ---- paying

static void showRisenFavour(People& guest, JiaJu& chair) {
  if (!guest.visit.piaoxinflag) return;
  guest.visit.piaoxinflag = false;
  if (!chair.maplayer->twocengflag) chair.addxg(FightXiaoGuo::risingAmount, FightXiaoGuo::friendship, 0, 0, 1);
}

// Reports the meal to the server. The reply decides what happens to the portion, even if it comes late and the guest
// has been sent away.
void CTEvent::reportMeal() {
  static constexpr int patience = 3600;
  waittime = patience;
  const callbackInt goOn = awaitReply(Meal::paid, Meal::paid, [table = jjfrom] {
    // The player may have put the table or its chair away meanwhile.
    if (table && table->pp && table->tabledechair) showRisenFavour(*table->pp, *table->tabledechair);
  });
  const auto paid = [goOn, eaten = std::exchange(portion, nullptr)](int code) {
    const bool isPaid = code == Callback::SUCCESS;
    Served::finishPortion(eaten, isPaid);
    if (!isPaid) Shelves::renewStock();  // the server may have fewer portions than the game
    goOn(code);
  };
  const auto earned = [table = jjfrom](int coins) {
    if (coins > 0) takePay(table, FightXiaoGuo::coins, coins);
  };
  NetSender::reportMeal(caiid, jjfrom->jjbean->uid, jjfrom->pp, earned, paid);
}

// Whether the guest offers her friendship. She can do so after any meal, once her favourite dish has been served often
// enough today, no matter to which guests of her kind.
static bool wantsToMakeFriends(const People& guest) {
  return !JiaJu::yizishejiaopaoflag && guest.visit.looksLikePortrait() &&
         guest.visit.pomcustomer->likeSweetDailyTimes->getTimes() >=
             Staff_CustomerDef::datas[guest.visit.gukeid]->UnlockTimes;
}

// A guest who is already a friend may leave a present. Another one may offer her friendship.
void CTEvent::thankForMeal() {
  People& guest = *jjfrom->pp;
  if (guest.sta != People::STA_ZUO) return;
  runsta = Meal::eaten;
  if (isAnotherPlayer(guest) || !guest.visit.pomcustomer) return;
  if (guest.visit.pomcustomer->unlock) {
    guest.visit.leavePresents(jjfrom);
  } else if (wantsToMakeFriends(guest)) {
    jjfrom->tabledechair->setshejiaopao(/*shown=*/true, Bubble::opening, BubbleIcon::wantsToTalk, nullptr,
                                        /*iconvisible=*/false);
    waittime = Meal::offerTicks;
    runsta = Meal::wantsToTalk;
  }
}

// ---- another helping

void CTEvent::offerCombo() {
  People& guest = *jjfrom->pp;
  if (guest.sta != People::STA_ZUO) return;
  lijicomboflag = combochiflag = guest.visit.kuangchiflag = guest.visit.haopingchiflag = false;
  jjfrom->tabledechair->setlaifangpao(false, nullptr);
  if (!comboflag) return endMeal();
  jjfrom->tabledechair->setcombopao(combo + 2, true);  // the number of the helping that the guest asks for
  guest.setSta(People::STA_COMBOZUO);
  waittime = Meal::offerTicks;
  waitForTap();
}

void CTEvent::takeCombo() {
  jjfrom->tabledechair->setcombopao(1, false);
  jjto->refreshcai(++combo, caiid, [table = jjfrom](int coins) { takePay(table, FightXiaoGuo::coins, coins, 3); });
  jjfrom->youcai(caiid);
  beginHelping();
  flyFrom(*jjfrom, FightXiaoGuo::fever, 1, 1);
}

void CTEvent::endMeal() {
  end();
  jjfrom->nowevent = nullptr;
  begin(EID_SONGKE, jjfrom->pp, jjfrom, nullptr, -1);
  if (showsDish(*jjfrom))
    begin(EID_SHOUSHI, nullptr, jjfrom, nullptr, -1);
  else
    jjfrom->zzreset();
}

}  // namespace game
